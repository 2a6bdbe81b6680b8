/*
 * Draws the price block of reduced goods: a coloured ground with the member or regular price, the
 * number sold and the offer's timing on top, and below them the estimated price of one piece
 * written out as a sum. Without an estimate the whole block gives way to OrdinaryPriceSection,
 * which gets the same props. It keeps no state: figures come in through the props, and presses go
 * out through the callbacks.
 */
import { Fragment } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { TimeFormatUtil } from '../../../foundation/util/TimeFormatUtil'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { PlusPriceLabel } from '../../components/PlusPriceLabel'
import type { FormulaItem, PriceUiObj } from '../../viewModels'
import { OrdinaryPriceSection } from './OrdinaryPriceSection'
import { Deadline, onGround, PriceGround } from './PriceGround'

interface StraightDownPriceSectionProps extends Partial<PriceUiObj> {
  /** The estimate of what one piece will cost. */
  afterPrice?: number | null
  formulaList?: FormulaItem[] | null
  onPriceLabelPress?: () => void
  onShowPromotionSection?: (tab: 1) => void
}

/**
 * Before the start it shows the opening day and hour, from the start on a countdown. One
 * millisecond short of 1 June, 9:00, it reads 06月01日 and 09:00开始; at the start itself the
 * comparison below already holds and Deadline takes over.
 */
function OfferTime({ startTime, endTime, serviceTime, countDownDesc }: StraightDownPriceSectionProps) {
  // A time of 0 counts as unknown, like a missing one.
  if (!serviceTime || !startTime || !endTime) return null
  if (serviceTime >= startTime) return <Deadline text={countDownDesc} endTime={endTime} />
  return (
    <View style={onGround.corner}>
      <Text style={onGround.small}>{TimeFormatUtil.formatTime(startTime, 'MM月DD日')}</Text>
      <Text style={onGround.small}>{readable`${TimeFormatUtil.formatTime(startTime, 'hh:mm')}开始`}</Text>
    </View>
  )
}

/** By the number of terms, in design units. */
const termWidths: Record<number, number | undefined> = { 3: 126, 4: 84 }

/** So many digits fit into the formula's line in the larger type. */
const MOST_DIGITS = 16

/**
 * Continues the line after the result: the first term follows '=', the later ones '-', so 87.5
 * with the terms 100 and 12.5 reads 87.5 = 100 - 12.5. The descriptions serve as keys and must
 * therefore differ within one formula.
 */
function Terms({ result, terms }: { result: number; terms: FormulaItem[] }) {
  // Decimal points count too: 87.5, 100 and 12.5 join to 11 characters, within the 16 of the
  // larger type.
  const digits = [result, ...terms.map(({ price }) => price)].join('').length
  const minWidth = getPt(termWidths[terms.length] ?? 180)
  // A fourth term or a seventeenth character brings the smaller type. descSize is split off for
  // the description, since the rest is spread into Price.
  const { descSize, ...sizes } =
    terms.length > 3 || digits > MOST_DIGITS
      ? { descSize: 16, size: 22, signSize: 12 }
      : { descSize: 20, size: 30, signSize: 24 }
  // When the line is too narrow, the first term keeps its width and the deductions give way.
  return terms.map(({ desc, price }, index) => (
    <Fragment key={desc}>
      <Text style={styles.operator}>{index === 0 ? '=' : '-'}</Text>
      <View style={[styles.term, { minWidth, flexShrink: index === 0 ? 0 : 1 }]}>
        <Text numberOfLines={1} style={[styles.desc, { fontSize: getPt(descSize) }]}>
          {desc}
        </Text>
        <Price sign="￥" value={price} {...sizes} style={styles.termPrice} />
      </View>
    </Fragment>
  ))
}

/** The price of goods with a special price or a coupon, and how it comes about. */
export function StraightDownPriceSection(props: StraightDownPriceSectionProps) {
  const { oriPrice, plusPrice, salesNum, afterPrice, formulaList, onPriceLabelPress, onShowPromotionSection } = props
  // The loose comparison catches null and undefined but lets 0 through, as an estimate of 0 is
  // still shown.
  if (afterPrice == null) return <OrdinaryPriceSection {...props} />
  return (
    <View style={styles.section}>
      <PriceGround picture={pictures.straightDownGround} color="#F64A40" height={186} style={onGround.rounded}>
        <View style={styles.topLine}>
          {plusPrice ? (
            <PlusPriceLabel plusPrice={plusPrice} priceColor={styles.listPrice} onPriceLabelPress={onPriceLabelPress} />
          ) : (
            <Price sign="￥" value={oriPrice} size={30} signSize={24} style={styles.listPrice} />
          )}
          {salesNum ? <Text style={[onGround.small, onGround.faint]}>{readable`已售${salesNum}`}</Text> : null}
          <OfferTime {...props} />
        </View>
        <View style={styles.formula}>
          <View style={styles.result}>
            <Text style={styles.desc}>预估到手单价</Text>
            <Price sign="￥" value={afterPrice} size={48} signSize={24} decimalSize={24} style={styles.estimate} />
          </View>
          <Terms result={afterPrice} terms={formulaList ?? []} />
          <TouchableOpacity
            accessibilityLabel="优惠明细"
            hitSlop={getPt(28)}
            style={styles.details}
            onPress={() => onShowPromotionSection?.(1)}
          >
            <BaseImage source={pictures.discountDetails} style={styles.detailsIcon} />
          </TouchableOpacity>
        </View>
      </PriceGround>
    </View>
  )
}

/**
 * The formula's negative margin is offset by equal padding, so its background reaches 20 units
 * further on both sides while its contents stay in line with the row above. The automatic left
 * margin pushes the details icon to the far end.
 */
const styles = StyleSheet.create({
  section: { backgroundColor: Colors.white },
  topLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(80) },
  listPrice: { fontWeight: '500', color: Colors.white },
  formula: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(6),
    height: getPt(94),
    marginHorizontal: -getPt(20),
    paddingHorizontal: getPt(20),
    paddingTop: getPt(4),
    borderRadius: getPt(16),
    backgroundColor: '#FFF6F3'
  },
  desc: { fontSize: getPt(20), lineHeight: getPt(28), color: Colors.priceRed },
  result: { marginRight: getPt(8) },
  estimate: { height: getPt(54), lineHeight: getPt(52) },
  operator: { marginTop: getPt(28), fontSize: getPt(26), color: Colors.priceRed },
  term: { alignItems: 'center' },
  termPrice: { height: getPt(54), lineHeight: getPt(56), fontWeight: '500' },
  details: { marginLeft: 'auto' },
  detailsIcon: { width: getPt(36), height: getPt(32) }
})
