/*
 * Lets the shopper pick one gift coupon in a sheet, or drop the one picked. The choice is kept as
 * a draft inside the sheet, changed by presses on the cards, and reaches the caller only on
 * confirming. If the order's other coupons rule a gift out, the same list is shown with a note on
 * the conflict and with the cards' buttons turned off.
 */
import { useState } from 'react'
import { CouponCardItem } from '../../../coupons/card/CouponCardItem'
import { couponControls } from '../../../coupons/card/CouponControl'
import type { CheckoutCouponItem } from '../../../coupons/records/CheckoutCouponHandler'
import { getPt } from '../../../foundation/theme/Theme'
import { ScrollView, StyleSheet, Text } from '../../../toolkit'
import { texts } from '../rows/parts'
import { Sheet } from '../Sheet'
import type { CouponChoice } from '../store/lines'
import { afterPress } from './couponChoice'
import { NoCoupons } from './NoCoupons'

export interface GiftCouponChooserProps {
  giftCouponList: CheckoutCouponItem[]
  /** The chosen one, if any. */
  selectGiftCouponList: CouponChoice[]
  /** The order's other coupons allow a gift. */
  nowSelectCouponType: boolean
  /**
   * After a drop the choice holds only the coupon's type, and if nothing was ever picked it is {}.
   * The receiver must be ready for a missing id.
   */
  onCouponSelected: (choice: CouponChoice) => void
}

export function GiftCouponChooser(props: GiftCouponChooserProps) {
  const { giftCouponList, nowSelectCouponType: isAllowed } = props
  // Only the last entry counts, as an order takes one gift. With an empty list the draft is {},
  // whose missing id matches no card.
  const [selectCoupon, setSelectCoupon] = useState(props.selectGiftCouponList.at(-1) ?? {})

  const onCouponSubmit = () => {
    props.onCouponSelected(selectCoupon)
    hideModal()
  }
  return (
    <Sheet title={`可用赠品券(${giftCouponList.length})`} onClose={() => hideModal()} onConfirm={onCouponSubmit}>
      {giftCouponList.length ? (
        <ScrollView contentContainerStyle={styles.cards}>
          <Text style={texts.note}>
            {isAllowed ? '每单最多选择1件赠品随单发货' : '以下券与当前使用的优惠券互斥，使用需先更改优惠券'}
          </Text>
          {giftCouponList.map((coupon) => (
            <CouponCardItem
              key={coupon.id}
              coupon={coupon}
              type={couponControls.TICK}
              showDesc={false}
              selected={coupon.id === selectCoupon.id}
              showBtn={isAllowed}
              nowCouponType={coupon.type}
              leftImgSrc={coupon.giftSkuMainImg}
              onItemPress={() => setSelectCoupon(afterPress(selectCoupon, coupon))}
            />
          ))}
        </ScrollView>
      ) : (
        <NoCoupons />
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  cards: { gap: getPt(20), paddingHorizontal: getPt(32), paddingBottom: getPt(16) }
})
