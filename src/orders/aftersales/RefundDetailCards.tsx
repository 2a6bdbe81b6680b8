/*
 * Draws the cards of a refund's detail page from its store: status with the next steps,
 * guarantees, goods, and the facts of the refund. The observers read the store while rendering, so
 * they follow its changes without being handed new props. Which sections of the status card appear
 * is decided by flags in the store's state, while the helpers below it are plain components that
 * get ready values.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { ServiceGuaranteeStrip } from '../../kit/cards/ServiceGuaranteeStrip'
import serviceIcon from '../../sources/icons/customer-service.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import type { RefundDetailStore } from './RefundDetailStore'
import { completed } from './RefundGoodsBlock'
import { RefundProcess } from './RefundProcess'
import type { WarehouseInfo } from './refundRecords'

interface CardProps {
  store: RefundDetailStore
}

/** What has happened, and what comes next. */
export const RefundStatusCard = observer(function RefundStatusCard({ store }: CardProps) {
  // The refund is null until it is loaded, and the card then stays away altogether. The hooks of
  // the observer aren't affected, as the component calls none itself.
  const { state, refund, showTotalRefundPrice, amountText } = store
  if (!refund) return null
  // Missing company or number becomes an empty text. The line is built on every render but shown
  // only when the state says that goods are sent back.
  const shipment = readable`退货物流: ${refund.refundExpressCompanyName ?? ''} (运单号 ${refund.refundExpressSn ?? ''} )`
  return (
    <View style={[styles.card, styles.sections]}>
      <View style={styles.statusLine}>
        <RefundStatusTexts texts={state.itemStatusDesc} />
        {showTotalRefundPrice && <Price value={amountText} size={32} />}
      </View>
      {state.refundOrderNeedReturnGoods && <ReturnAddress {...refund.csWarehouseInfo} />}
      {state.sendBackItems && <Text style={[styles.section, styles.plain]}>{shipment}</Text>}
      {state.succeedImage && <RefundProcess style={styles.section} />}
      {state.itemTips && <RefundTipList tips={state.itemTips} />}
    </View>
  )
})

/**
 * The text itself is the key, so the texts of one refund have to differ from each other.
 */
function RefundStatusTexts({ texts }: { texts: string[] }) {
  return (
    <View style={[styles.wide, styles.lines]}>
      {texts.map((text) => (
        <Text key={text} style={styles.status}>
          {text}
        </Text>
      ))}
    </View>
  )
}

/**
 * Every part may be missing. Spreading an absent warehouse record into the props passes nothing at
 * all, which ends in no lines and so in no section.
 */
function ReturnAddress({ linkmanName, linkmanPhone, fullDivisionName, address }: WarehouseInfo) {
  // Filtering before joining avoids a stray blank when only the name or only the phone is there.
  const person = [linkmanName, linkmanPhone].filter(Boolean).join(' ')
  // Blanks are dropped from the region name only, the address keeps its own: 'A B C' and 'Road 1'
  // become 'ABCRoad 1'.
  const place = (fullDivisionName ?? '').replaceAll(' ', '') + (address ?? '')
  const lines = [person, place].filter(Boolean)
  if (lines.length === 0) return null
  return (
    <View style={[styles.section, styles.row]}>
      <Text style={styles.plain}>收货人地址：</Text>
      <View style={[styles.wide, styles.lines]}>
        {lines.map((line) => (
          <Text key={line} selectable numberOfLines={2} style={styles.plain}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  )
}

/**
 * Each tip sits beside a dot of its own. The text takes the remaining width, so the further lines
 * of a long tip start under its first and not under the dot. Tips are keys too and must not
 * repeat.
 */
function RefundTipList({ tips }: { tips: string[] }) {
  return (
    <View style={[styles.section, styles.lines]}>
      {tips.map((tip) => (
        <View key={tip} style={styles.row}>
          <View style={styles.dot} />
          <Text style={[styles.wide, styles.tip]}>{tip}</Text>
        </View>
      ))}
    </View>
  )
}

export function Guarantees() {
  return (
    <View style={[styles.card, styles.strip]}>
      <ServiceGuaranteeStrip list={[4, 5, 6]} />
    </View>
  )
}

/**
 * Gives an array of cards, one for each item, with no wrapper, so they stand in the page's column
 * like the other cards. No goods means no cards, and then no service row either.
 */
export const RefundGoodsCards = observer(function RefundGoodsCards(props: CardProps & { onService: () => void }) {
  const goods = props.store.goods.map(completed)
  // The place serves as key, so the same goods may occur twice in a refund.
  return goods.map(({ mainImg, name, specification }, index) => (
    <View key={index} style={[styles.card, styles.sections]}>
      <OrderGoodsItem img={mainImg} name={name} attrs={specification} />
      {index === goods.length - 1 && (
        <TouchableOpacity activeOpacity={0.6} style={[styles.section, styles.service]} onPress={props.onService}>
          <Image source={serviceIcon} style={styles.icon} />
          <Text style={styles.plain}>在线客服</Text>
        </TouchableOpacity>
      )}
    </View>
  ))
})

/**
 * The store's label and value pairs are spread into an array to be mapped. Labels are the keys and
 * therefore have to be unique; the order of the pairs is the order on screen.
 */
export const RefundInfoCard = observer(function RefundInfoCard({ store }: CardProps) {
  return (
    <View style={[styles.card, styles.facts]}>
      <Text style={styles.status}>退款信息</Text>
      {[...store.refundOrderInfo].map(([label, value]) => (
        <Text key={label} numberOfLines={1} style={styles.tip}>{`${label}  ${value}`}</Text>
      ))}
    </View>
  )
})

/**
 * One inset for the card's padding, the gap between sections and the space under a section's
 * dividing line, so the line lies midway between its neighbours.
 */
const INSET = getPt(28)

const styles = StyleSheet.create({
  card: {
    marginHorizontal: getPt(24),
    marginBottom: getPt(20),
    padding: INSET,
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  sections: { gap: INSET },
  section: { paddingTop: INSET, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.divider.dividerGray },
  strip: { alignItems: 'center', paddingVertical: getPt(22) },
  facts: { gap: getPt(14) },
  row: { flexDirection: 'row' },
  wide: { flex: 1 },
  lines: { gap: getPt(8) },
  statusLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  status: { fontSize: FontSizes.f28, lineHeight: getPt(42), fontWeight: '500', color: Colors.text.titleGray },
  plain: { fontSize: FontSizes.f26, lineHeight: getPt(38), color: Colors.text.titleGray },
  tip: { fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.text.tipsGray },
  dot: {
    width: getPt(8),
    height: getPt(8),
    marginTop: getPt(14),
    marginRight: getPt(14),
    borderRadius: getPt(4),
    backgroundColor: Colors.color_C8C8C8
  },
  service: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(10) },
  icon: { width: getPt(32), height: getPt(32) }
})
