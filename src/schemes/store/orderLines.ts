import type { PurchaseItem } from '../../checkout/purchase'
import type { SchemeSkuQuantity } from './schemeReplies'

const NONE = -1

/** The lines for an estimate of the price. Here a coupon has no `instanceType`. */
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

/** The lines for the settlement. */
export const boughtLines = (skus: SchemeSkuQuantity[], campaignId?: number): PurchaseItem[] =>
  skus.map(({ quantity, skuId }) => ({ quantity, skuId, instanceId: NONE, campaignId: campaignId || NONE }))
