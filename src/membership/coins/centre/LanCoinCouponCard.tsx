/*
 * Draws one coupon as a picture, three lines of text and a button. It holds no state: the list
 * says where the card stands, and a press goes back to the caller. The cards leave no gap between
 * them, so a whole list looks like one white sheet that is round at its two ends.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { LanCoinCouponRow } from './LanCoinCouponStore'

interface LanCoinCouponCardProps {
  coupon: LanCoinCouponRow
  /**
   * With a single coupon both flags are true, and all four corners are round.
   */
  isFirst: boolean
  isLast: boolean
  onButtonPress: () => void
}

export function LanCoinCouponCard({ coupon, isFirst, isLast, onButtonPress }: LanCoinCouponCardProps) {
  const { skuImg, couponName, redeemPoint, couponAmount, totalJoinCount } = coupon
  // A picture of the product fills its square and may be cropped; the default picture, used for a
  // missing or empty skuImg, is shown whole. The value stands struck through after the price: with
  // 500 coins and 10 yuan the line reads 500澜币 ¥10.
  return (
    <View style={[styles.card, isFirst && styles.first, isLast && styles.last]}>
      <BaseImage
        source={skuImg || pictures.coinCoupon}
        size={getPt(140)}
        resizeMode={skuImg ? 'cover' : 'contain'}
        style={styles.picture}
      />
      <View style={styles.lines}>
        <Text numberOfLines={2} style={styles.name}>
          {couponName}
        </Text>
        <Text style={styles.price}>
          {readable`${redeemPoint}澜币  `}
          <Text style={styles.value}>{readable`¥${couponAmount}`}</Text>
        </Text>
        <Text style={styles.tag}>{readable`已兑换${totalJoinCount ?? 0}件`}</Text>
      </View>
      <GradientButton
        desc="去兑换"
        containerStyle={styles.button}
        textStyle={styles.buttonText}
        onPress={onButtonPress}
      />
    </View>
  )
}

/**
 * Has to stand above the styles, which read it as soon as the module loads.
 */
const CORNER = getPt(20)

/**
 * The value is nested in the price's text and would inherit its weight, hence 'normal'. The lines
 * take all the width that picture and button leave, so a long name wraps instead of pushing the
 * button out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    marginHorizontal: getPt(20),
    padding: getPt(24),
    backgroundColor: Colors.white
  },
  first: { borderTopLeftRadius: CORNER, borderTopRightRadius: CORNER },
  last: { borderBottomLeftRadius: CORNER, borderBottomRightRadius: CORNER },
  picture: { borderRadius: getPt(12) },
  lines: { flex: 1, alignItems: 'flex-start', gap: getPt(8) },
  name: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  price: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.priceRed },
  value: {
    fontSize: FontSizes.f22,
    fontWeight: 'normal',
    textDecorationLine: 'line-through',
    color: Colors.text.tipsGray
  },
  tag: {
    paddingHorizontal: getPt(10),
    borderRadius: getPt(6),
    fontSize: FontSizes.f20,
    lineHeight: getPt(32),
    color: Colors.color_CE8333,
    backgroundColor: Colors.color_FFF7E5
  },
  button: { minWidth: getPt(140), height: getPt(56), borderRadius: getPt(28) },
  buttonText: { fontSize: FontSizes.f26 }
})
