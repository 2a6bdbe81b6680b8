/*
 * Sums up the SKU's offers as small tags in one box under the price: the special price first, then
 * coupons, then what coins may pay. The whole box is a single button that opens the promotion
 * sheet at tab 2, so the hint to receive coupons at its end has no press of its own. With nothing
 * to offer, no box is drawn.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { readable } from '../../../foundation/util/unreadable'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Arrow } from '../../components/InfoRow'
import { DeductionTag } from './coins'

interface PromotionSectionProps {
  /**
   * Coupons are shown only where this is true, whatever showCouponList holds.
   */
  allowCoupon?: boolean
  showCouponList?: readonly { key: Id; text: string }[]
  showReceiveCouponIcon?: boolean
  deductionPrice?: number
  /** The name of a special price, what it takes off, and whether that is shown. */
  preferentialDesc?: string
  reductPrice?: number
  couponShow?: boolean
  onShowPromotionSection?: (tab: 2) => void
}

/**
 * Without a kind the coloured part in front is left out. A text too long for the line is cut
 * short.
 */
function OfferTag({ kind, text }: { kind?: string; text: string }) {
  return (
    <View style={styles.tag}>
      {kind ? <Text style={[styles.tagText, styles.kind]}>{kind}</Text> : null}
      <Text numberOfLines={1} style={styles.tagText}>
        {text}
      </Text>
    </View>
  )
}

/** The SKU's offers in short, under its price. */
export function PromotionSection(props: PromotionSectionProps) {
  const { allowCoupon, showCouponList = [], deductionPrice, preferentialDesc, reductPrice, couponShow } = props
  // Emptying the list here lets the check for an empty box and the drawing below agree.
  const coupons = allowCoupon ? showCouponList : []
  if (coupons.length === 0 && !couponShow && !deductionPrice) return null
  // With coupons not allowed, a special price 直降 of 20 and a deduction of 5, the box reads 直降减20
  // and 澜币抵5.
  return (
    <TouchableOpacity style={styles.box} onPress={() => props.onShowPromotionSection?.(2)}>
      <View style={styles.tags}>
        {couponShow && reductPrice ? <OfferTag kind={preferentialDesc} text={readable`减${reductPrice}`} /> : null}
        {coupons.map(({ key, text }) => (
          <OfferTag key={key} kind="券" text={text} />
        ))}
        {deductionPrice && deductionPrice > 0 ? <DeductionTag amount={deductionPrice} /> : null}
      </View>
      {props.showReceiveCouponIcon && (
        <View style={styles.receive}>
          <Text style={styles.receiveText}>领券</Text>
          <Arrow size={24} color={Colors.priceRed} />
        </View>
      )}
    </TouchableOpacity>
  )
}

/**
 * The tags' greatest height of 80 is exactly two rows of 36 with a gap of 8; further rows are
 * hidden. Changing a tag's height or the row gap means changing this figure too, or a row would
 * show in part. A tag's line height equals its height, which centres the text.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(16),
    marginHorizontal: getPt(32),
    marginTop: getPt(20),
    padding: getPt(16),
    borderRadius: getPt(12),
    backgroundColor: Colors.color_FEF5F3
  },
  tags: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: getPt(12),
    rowGap: getPt(8),
    maxHeight: getPt(80),
    overflow: 'hidden'
  },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    height: getPt(36),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#F7A3A3',
    borderRadius: getPt(6),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  tagText: { paddingHorizontal: getPt(8), fontSize: getPt(22), lineHeight: getPt(36), color: Colors.priceRed },
  kind: { backgroundColor: Colors.color_FEE5E5 },
  receive: { flexDirection: 'row', alignItems: 'center' },
  receiveText: { fontSize: getPt(24), fontWeight: '500', color: Colors.priceRed }
})
