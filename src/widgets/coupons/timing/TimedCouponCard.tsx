/*
 * Draws one coupon as a pressable card: a picture as its ground, then the amount, the description
 * and the times. The parent picks the picture and handles the press. The card takes a single thing
 * from the coupon's status, namely whether it has yet to start, which dims the ground and adds a
 * corner mark.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { Price } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { type CouponTimingItem, status } from './CouponTimingHandler'

interface TimedCouponCardProps {
  coupon: CouponTimingItem
  /**
   * The widget passes a different picture for a coupon that is already held.
   */
  ground?: string
  onPress: () => void
}

export function TimedCouponCard({ coupon, ground, onPress }: TimedCouponCardProps) {
  const isComing = coupon.itemStatus === status.NOSTART
  // Only the layer behind the words is dimmed, so the text keeps its full strength. That layer
  // comes first in order to lie beneath the rest. A coupon that has not started can still be
  // pressed.
  return (
    <TouchableOpacity style={styles.card} onPress={onPress}>
      <View style={[StyleSheet.absoluteFill, isComing && styles.dimmed]}>
        <BaseImage source={ground} resizeMode="stretch" style={styles.ground} />
      </View>
      <View style={styles.head}>
        <Price value={coupon.couponAmount} size={56} signSize={28} style={styles.amount} />
        <Text numberOfLines={1} style={styles.desc}>
          {coupon.desc}
        </Text>
      </View>
      <Text numberOfLines={1} style={styles.times}>
        {coupon.startText} - {coupon.endText}
      </Text>
      {isComing && <BaseImage source={pictures.couponNotStarted} size={getPt(76)} style={styles.corner} />}
    </TouchableOpacity>
  )
}

/**
 * Shared by the card and its picture, so the stretched picture fills the card exactly. The
 * paddings leave 710 - 200 - 32 = 478 units for the words.
 */
const ground = { width: getPt(710), height: getPt(152) }

/**
 * In the head only the description may shrink, so a long one is cut short before the amount loses
 * any room.
 */
const styles = StyleSheet.create({
  card: {
    ...ground,
    justifyContent: 'center',
    overflow: 'hidden',
    // The right part is the picture's button.
    paddingRight: getPt(200),
    paddingLeft: getPt(32),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  ground,
  dimmed: { opacity: 0.4 },
  head: { flexDirection: 'row', alignItems: 'baseline', columnGap: getPt(16) },
  amount: { flexShrink: 0 },
  desc: { flexShrink: 1, fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  times: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  corner: { position: 'absolute', top: 0, right: 0 }
})
