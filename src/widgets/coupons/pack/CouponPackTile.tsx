/*
 * Draws a pack as a panel with a background picture, a claim button, the rules, a row of coupon
 * cards and a link to all coupons. The claimed flag picks the picture and decides whether the
 * claim button is there. A skeleton lies over the panel until the picture has finished loading,
 * which is the one piece of state kept here. Presses go to the caller's callbacks, and a finished
 * claim comes back as a new pack.
 */
import { useState } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import type { CouponPackView } from '../../../layout/model/viewModels'
import skeleton from '../../../sources/states/coupon-pack-skeleton.svg'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { CouponRules } from '../CouponRules'
import type { CouponPackUiObj } from './CouponPackWidgetStore'
import { AllCouponsLink, PackCoupon } from './PackCoupon'

interface CouponPackTileProps extends Pick<CouponPackView, 'unReceivedMainImg' | 'unReceivedSubImg' | 'receivedImg'> {
  /** Nothing after a load that has failed. */
  pack?: CouponPackUiObj
  onClaim: () => void
  onUse: (key: number) => void
  onShowAll: () => void
}

/** A pack that shows its coupons on the page, before and after the claim. */
export function CouponPackTile({ pack, onClaim, onUse, onShowAll, ...images }: CouponPackTileProps) {
  // Stays true once set, so the change of picture after a claim does not bring the skeleton back.
  const [hasLoaded, setHasLoaded] = useState(false)
  const ground = pack?.hasReceived ? images.receivedImg : images.unReceivedMainImg
  const showSkeleton = !hasLoaded && Boolean(ground)
  // After a failed load the skeleton stays if a picture is configured and none has loaded yet;
  // otherwise the panel disappears.
  if (!pack && !showSkeleton) return null
  // hasReceived is absent before the first answer, so the strict test for false keeps the claim
  // button away until then.
  return (
    <View style={styles.panel}>
      {pack && (
        <>
          <BaseImage source={ground} style={styles.ground} onLoadEnd={() => setHasLoaded(true)} />
          {pack.hasReceived === false && (
            <View style={[styles.strip, styles.middle]}>
              <BaseImage source={images.unReceivedSubImg} style={styles.strip} />
              <TouchableOpacity accessibilityLabel="领取券包" style={styles.claim} onPress={onClaim} />
            </View>
          )}
          <CouponRules ruleList={pack.ruleList} style={styles.rules} />
          <ScrollView horizontal style={styles.scroller} contentContainerStyle={styles.cards}>
            {pack.coupons.map((coupon) => (
              <PackCoupon key={coupon.key} coupon={coupon} layout="simple" onUse={onUse} />
            ))}
          </ScrollView>
          <AllCouponsLink style={styles.all} onPress={onShowAll} />
        </>
      )}
      {showSkeleton && <Image source={skeleton} style={styles.skeleton} />}
    </View>
  )
}

const WIDTH = getPt(710)
const LEAST_HEIGHT = getPt(408)

/**
 * Four cards just fill the row: 4 × 162, three gaps of 8 and twice 19 of padding make 710. With
 * fewer, flexGrow stretches the content to the full width so that they can be centred.
 */
const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    minHeight: LEAST_HEIGHT,
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    borderRadius: getPt(12)
  },
  ground: { width: WIDTH },
  skeleton: { position: 'absolute', width: WIDTH, height: LEAST_HEIGHT },
  strip: { position: 'absolute', bottom: 0, width: WIDTH, height: getPt(168) },
  middle: { alignItems: 'center', justifyContent: 'center' },
  claim: { width: getPt(402), height: getPt(90) },
  rules: { bottom: getPt(6), left: getPt(19) },
  scroller: { position: 'absolute', top: getPt(142), width: WIDTH },
  cards: { flexGrow: 1, justifyContent: 'center', columnGap: getPt(8), paddingHorizontal: getPt(19) },
  all: { position: 'absolute', right: getPt(14), bottom: getPt(6), height: getPt(36) }
})
