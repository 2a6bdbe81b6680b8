/*
 * Draws one coupon of a pack as a small upright card or as a wide row, and also the link to all
 * coupons that the tile and the dialog share. Both layouts use the same elements and differ in
 * sizes, alignment and the dotted line, which only the card has. The coupon comes ready from
 * CouponPackHandler: which seal it bears and whether it can be pressed are not decided here.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Price } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../../toolkit'
import type { CouponPackCoupon } from './CouponPackHandler'
import { DottedLine } from './DottedLine'

interface PackCouponProps {
  coupon: CouponPackCoupon
  /** A card of the panel, or a line of the dialog. */
  layout: 'simple' | 'horizontal'
  /**
   * Gets the key of the configured item, not the id of the coupon.
   */
  onUse: (key: number) => void
}

export function PackCoupon({ coupon, layout, onUse }: PackCouponProps) {
  // The handler splits the amount into two parts, which are joined again for Price.
  const { key, leftCouponAmount, rightCouponAmount, couponName, statusImg, canPress } = coupon
  const isCard = layout === 'simple'
  return (
    <View style={[styles.coupon, isCard ? styles.card : styles.line]}>
      {statusImg ? <BaseImage source={statusImg} size={getPt(72)} style={styles.seal} /> : null}
      <View style={isCard ? styles.cardTexts : styles.lineTexts}>
        <Price
          sign="￥"
          value={leftCouponAmount + rightCouponAmount}
          size={isCard ? 42 : 52}
          signSize={24}
          decimalSize={28}
          style={isCard && styles.belowSeal}
        />
        <Text numberOfLines={1} style={styles.name}>
          {couponName}
        </Text>
      </View>
      {isCard && <DottedLine width={getPt(142)} color={Colors.color_C8C8C8} />}
      <TouchableOpacity
        disabled={!canPress}
        style={[styles.use, !canPress && styles.dimmed]}
        onPress={() => onUse(key)}
      >
        <Text style={styles.light}>去使用</Text>
      </TouchableOpacity>
    </View>
  )
}

/**
 * The text is white, so the link needs a darker ground behind it. The caller's style comes last
 * and wins over the link's own.
 */
export const AllCouponsLink = ({ style, onPress }: { style: StyleProp<ViewStyle>; onPress: () => void }) => (
  <TouchableOpacity style={[styles.link, style]} onPress={onPress}>
    <Text style={styles.light}>查看全部优惠券</Text>
    <BaseImage source={pictures.couponPackArrow} size={getPt(24)} />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  coupon: { overflow: 'hidden', borderRadius: getPt(12), backgroundColor: Colors.white },
  card: { alignItems: 'center', width: getPt(162), height: getPt(212) },
  cardTexts: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', maxWidth: '100%', paddingBottom: getPt(4) },
  belowSeal: { lineHeight: getPt(40) },
  line: { flexDirection: 'row', alignItems: 'flex-end', width: getPt(560), height: getPt(132) },
  lineTexts: { alignSelf: 'center', width: getPt(402), paddingHorizontal: getPt(24) },
  seal: { position: 'absolute', top: 0, right: 0 },
  name: { maxWidth: '100%', fontSize: FontSizes.f22, lineHeight: getPt(28), color: Colors.text.contentGrayLight },
  use: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(142),
    height: getPt(48),
    marginVertical: getPt(12),
    borderRadius: getPt(24),
    backgroundColor: Colors.color_f84C4C
  },
  dimmed: { opacity: 0.4 },
  light: { fontSize: FontSizes.f22, color: Colors.white },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }
})
