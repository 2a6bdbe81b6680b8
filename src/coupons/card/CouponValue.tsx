/*
 * Draws the left part of a coupon card in one of two forms: the amount with its threshold below,
 * or, for a gift, the picture. The caller chooses form and colours, the coupon brings texts and
 * tags, and a large tag is added under either form.
 */
import type { CouponLook } from '../../foundation/enums/CouponEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../../toolkit'
import type { CouponViewItem } from '../records/couponRecords'

interface CouponValueProps {
  coupon: CouponViewItem
  look: CouponLook
  isGift: boolean
  /**
   * A gift without one shows neither picture nor amount, and the column keeps its width.
   */
  giftPicture?: string | null
}

/** The left of a card: the amount with its threshold, or the gift. */
export function CouponValue({ coupon, look, isGift, giftPicture }: CouponValueProps) {
  const { couponAmountObj, amountRules, largeTag, plusTag, newTag } = coupon
  const ink = { color: look.couponTxtStyle.color }
  // Joins the parts without adding a point: '12' and '.5' give '12.5'. A missing part counts as
  // empty text, so that 'undefined' never shows.
  const amount = `${couponAmountObj?.integer ?? ''}${couponAmountObj?.decimals ?? ''}`
  return (
    <View style={[styles.value, isGift && styles.gift, Boolean(largeTag && (plusTag || newTag)) && styles.belowTag]}>
      {isGift && giftPicture ? <BaseImage source={giftPicture} needDefault style={styles.picture} /> : null}
      {!isGift && (
        <>
          <Price value={amount} size={56} signSize={28} decimalSize={28} style={[styles.amount, ink]} />
          <Text numberOfLines={1} style={[styles.rule, ink]}>
            {amountRules}
          </Text>
        </>
      )}
      {largeTag ? <Text style={[styles.large, Boolean(plusTag) && styles.largeGold]}>{largeTag}</Text> : null}
    </View>
  )
}

/**
 * Later entries win. A gift is 180 wide with a margin of 30, which takes the same 210 as an
 * amount. With a second tag beside the large one, the top padding grows from 12 to 38.
 */
const styles = StyleSheet.create({
  value: { alignItems: 'center', justifyContent: 'center', width: getPt(210), paddingTop: getPt(12) },
  belowTag: { paddingTop: getPt(38) },
  gift: { width: getPt(180), marginRight: getPt(30) },
  picture: { position: 'absolute', top: 0, left: 0, width: getPt(180), height: getPt(180) },
  amount: { lineHeight: getPt(60) },
  rule: { fontSize: FontSizes.f22, lineHeight: getPt(30) },
  large: {
    marginTop: getPt(4),
    paddingHorizontal: getPt(12),
    borderRadius: getPt(14),
    fontSize: FontSizes.f18,
    lineHeight: getPt(28),
    color: Colors.priceRed,
    backgroundColor: Colors.color_FEE5E5
  },
  largeGold: { color: Colors.color_A15849, backgroundColor: Colors.color_FFD8C1 }
})
