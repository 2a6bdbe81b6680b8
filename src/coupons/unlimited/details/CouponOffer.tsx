/*
 * Draws a coupon's offer: a band with the price before and after the coupon, and a box with the
 * coupon and the time it has left. Both take their data as props. The countdown keeps its own time
 * and tells the page through `onTimerEnd` when it has run out.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { type CountDownTimes, useCountDown } from '../../../kit/countdown/useCountDown'
import { onGround, PriceGround } from '../../../product/sections/prices/PriceGround'
import { pictures } from '../../../settings'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { CouponData } from '../../records/couponRecords'

/**
 * Tested against undefined, not for truth, so that an after-coupon price of 0 is still shown.
 */
export function PriceBand({ price, couponAfterPrice }: { price?: number; couponAfterPrice?: number }) {
  return (
    <PriceGround picture={pictures.unlimitedPriceGround} color={Colors.priceRed} height={120} style={styles.band}>
      <Price label="零售价 " value={price} size={48} signSize={24} decimalSize={28} style={onGround.white} />
      {couponAfterPrice !== undefined && (
        <Price label="券后价 " value={couponAfterPrice} size={36} signSize={24} decimalSize={24} style={styles.after} />
      )}
    </PriceGround>
  )
}

/**
 * A component of its own, because `CouponBox` can return early and a hook must not be called after
 * that. Without an end time there is nothing to count and nothing is drawn.
 */
function CouponExpiryCountDown(times: CountDownTimes) {
  const left = useCountDown(times)
  if (!left) return null
  // From one day up only whole days are named: a day and five hours reads "1天后失效". Below that the
  // clock form runs down to 00:00:00.
  return (
    <Text style={styles.expiry}>{left.day > 0 ? readable`${left.day}天` : `${left.h}:${left.m}:${left.s}`}后失效</Text>
  )
}

/** The coupon that the shopper holds, and how long it does. */
export function CouponBox({ coupon, onTimerEnd }: { coupon?: CouponData; onTimerEnd: () => void }) {
  // Either an end time or `received` is enough. A received coupon without an end is shown without
  // a countdown.
  if (!coupon?.couponInvalidTime && !coupon?.received) return null
  return (
    <View style={styles.ground}>
      <View style={styles.box}>
        <Price value={coupon.couponAmount} size={48} signSize={26} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {coupon.couponName}
          </Text>
          <Text numberOfLines={1} style={styles.desc}>
            {coupon.couponDesc}
          </Text>
        </View>
        <CouponExpiryCountDown endTime={coupon.couponInvalidTime ?? undefined} onTimerEnd={onTimerEnd} />
      </View>
    </View>
  )
}

/**
 * `words` takes the free width and so keeps the expiry at the right edge. Its `tabular-nums` gives
 * the digits equal width, so the text doesn't shift at each second.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: getPt(24) },
  after: {
    paddingHorizontal: getPt(24),
    paddingVertical: getPt(4),
    borderRadius: getPt(40),
    backgroundColor: Colors.white
  },
  ground: { paddingTop: getPt(24), paddingHorizontal: getPt(32), backgroundColor: Colors.white },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    paddingHorizontal: getPt(24),
    paddingVertical: getPt(20),
    borderRadius: getPt(12),
    backgroundColor: Colors.color_FEF5F3
  },
  words: { flex: 1, gap: getPt(4) },
  name: { fontSize: FontSizes.f26, fontWeight: '500', color: Colors.text.titleGray },
  desc: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  expiry: { fontSize: FontSizes.f24, fontVariant: ['tabular-nums'], color: Colors.priceRed }
})
