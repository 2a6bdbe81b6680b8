/*
 * Draws the coupons of a claimed pack as a scrolling list over a picture, with a close button
 * above and a link to all coupons below. It holds no state: presses go straight to the caller's
 * callbacks, and closing the dialog is up to the caller too.
 */
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import { RingedClose } from '../../../kit/modal/RingedClose'
import { ScrollView, StyleSheet, View } from '../../../toolkit'
import type { CouponPackCoupon } from './CouponPackHandler'
import { AllCouponsLink, PackCoupon } from './PackCoupon'

interface ClaimedPackDialogProps {
  ground?: string
  coupons: CouponPackCoupon[]
  onUse: (key: number) => void
  onShowAll: () => void
  onClose: () => void
}

export function ClaimedPackDialog({ ground, coupons, onUse, onShowAll, onClose }: ClaimedPackDialogProps) {
  return (
    <View pointerEvents="box-none" style={styles.dialog}>
      <RingedClose size={56} style={styles.close} onPress={onClose} />
      <View style={styles.panel}>
        <BaseImage source={ground} resizeMode="cover" style={styles.panel} />
        <View style={styles.lower}>
          <ScrollView style={styles.list} contentContainerStyle={styles.coupons}>
            {coupons.map((coupon) => (
              <PackCoupon key={coupon.key} coupon={coupon} layout="horizontal" onUse={onUse} />
            ))}
          </ScrollView>
          <AllCouponsLink style={styles.all} onPress={onShowAll} />
        </View>
      </View>
    </View>
  )
}

/**
 * The lower block takes 634 of the panel's 800, so the top 166 of the picture stays free. In the
 * list's 490, three rows of 132 with gaps of 12 need 420, and a fourth shows in part. The link
 * fills the remaining 144.
 */
const styles = StyleSheet.create({
  dialog: { alignSelf: 'center', marginBottom: getPt(250) },
  close: { alignSelf: 'flex-end', marginBottom: getPt(20) },
  panel: { width: getPt(600), height: getPt(800), borderRadius: getPt(12) },
  lower: { position: 'absolute', bottom: 0, left: getPt(20), width: getPt(560), height: getPt(634) },
  list: { flexGrow: 0, height: getPt(490) },
  coupons: { rowGap: getPt(12) },
  all: { flex: 1 }
})
