import type { PurchaseItem } from '../../checkout/purchase'
import type { PreviewCouponRecord } from '../../coupons/records/CheckoutCouponHandler'
import { couponType } from '../../foundation/enums/CouponEnums'
import type { SchemeSkuQuantity } from './schemeReplies'

const NONE = -1

const reducingTypes: string[] = [couponType.COUPON_SATISFY_DISCOUNT, couponType.COUPON_DISCOUNT]

/** The first that goes together with the ladder, in the service's order: not the best. */
export const chooseCoupon = (coupons?: Pick<PreviewCouponRecord, 'id' | 'type' | 'stackable'>[] | null) =>
  Array.isArray(coupons)
    ? coupons.find(({ id, type, stackable }) => id && stackable && reducingTypes.includes(String(type)))?.id
    : undefined

/** For the estimate. Here a coupon has no `instanceType`. */
export function pricedLines(skus: SchemeSkuQuantity[], campaignId?: number, couponId?: number): PurchaseItem[] {
  const campaignInfoList = [
    ...(campaignId && campaignId !== NONE ? [{ campaignId, instanceId: NONE }] : []),
    ...(couponId ? [{ campaignId: NONE, instanceId: couponId }] : [])
  ]
  return skus.map(({ quantity, skuId }) => ({
    quantity,
    skuId,
    ...(campaignInfoList.length > 0 && { campaignInfoList })
  }))
}

/** For the settlement. */
export const boughtLines = (skus: SchemeSkuQuantity[], campaignId?: number): PurchaseItem[] =>
  skus.map(({ quantity, skuId }) => ({ quantity, skuId, instanceId: NONE, campaignId: campaignId || NONE }))
