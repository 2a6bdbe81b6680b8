import type { PurchaseItem } from '../../../src/checkout/purchase'
import { couponType } from '../../../src/foundation/enums/CouponEnums'
import type { CouponKind } from '../samples/couponKinds'
import { couponOf, kindOf } from './coupons'
import type { Who } from './customers'
import type { Line } from './linePrices'

export const isGiftCoupon = ({ type }: CouponKind) =>
  type === couponType.COUPON_GIFT || type === couponType.COUPON_GIFT2

/** Once a line has entries, its own ids may be those of a coupon: its campaign is the entry without a type. */
function lineOf({ skuId, quantity, campaignId, campaignInfoList }: PurchaseItem): Line {
  const own = campaignInfoList?.find(({ instanceType }) => !instanceType)
  return { skuId, quantity, campaignId: campaignInfoList ? own?.campaignId : campaignId }
}

/** The lines and coupons of a preview or an order. A coupon that excludes promotions leaves no room for a gift. */
export function readPurchases(who: Who, purchases: PurchaseItem[] = []) {
  // A scheme's estimate gives its coupon no type: there it follows the set's campaign.
  const entries = purchases.flatMap(({ campaignInfoList = [] }) =>
    campaignInfoList.filter((one, index) => one.instanceType || (index > 0 && one.campaignId === -1))
  )
  // The coupon of the member card belongs to nobody yet.
  const named = entries.map(({ campaignId, instanceId }) =>
    instanceId === -1 ? kindOf(campaignId) : couponOf(who, instanceId)
  )
  const allowsGift = named.every(({ stackable }) => stackable)
  const coupons = [...new Set(named)].filter((coupon) => allowsGift || !isGiftCoupon(coupon))
  return { lines: purchases.map(lineOf), coupons }
}
