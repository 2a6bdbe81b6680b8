import { readable } from '../../../foundation/util/unreadable'
import { selectCouponTypeConfig } from '../store/CheckoutMemberHandler'
import type { UnlimitedCoupon } from '../store/GroupPurchaseOrderPreviewStore'
import type { CouponChoice } from '../store/lines'

export const getReduceAmount = (choice?: CouponChoice) => Number.parseFloat(String(choice?.couponAmount)) || 0

/** A press picks a coupon, or drops the picked one and leaves only its kind. */
export const afterPress = (picked: CouponChoice, pressed: CouponChoice): CouponChoice =>
  pressed.id === picked.id ? { type: pressed.type } : pressed

/** What a goods coupon does to the promotions is said when it differs from what the picked one did. */
export function stackNotice(picked: { stackable?: boolean } | undefined, pressed: { stackable?: boolean }) {
  if (picked && picked.stackable === pressed.stackable) return undefined
  return pressed.stackable ? '所选券有可叠加促销活动，已为您叠加优惠' : '所选券与促销活动互斥，已为您切换价格'
}

export interface CouponRowFacts {
  /** No coupon can be used. */
  disable?: boolean
  availableCoupons?: unknown[]
  currentCoupon?: CouponChoice[]
  couponData?: UnlimitedCoupon
  /** What the last preview took off for coupons, with two decimals. */
  actualCouponDiscount: string
  /** One of selectCouponTypeConfig. */
  currentCouponType?: number
}

export function couponRowOf(facts: CouponRowFacts) {
  const { disable, availableCoupons = [], currentCoupon = [], couponData, actualCouponDiscount } = facts
  const reduction = readable`-¥${actualCouponDiscount}`
  if (couponData) return { kind: 'fixed', text: readable`-${couponData.couponAmount}` } as const
  if (facts.currentCouponType === selectCouponTypeConfig.MEMBER) return { kind: 'member', text: reduction } as const
  if (disable || !availableCoupons.length) return { kind: 'none', text: '暂无可用' } as const
  const isUsed = currentCoupon.length > 0 && Number(actualCouponDiscount) > 0
  return { kind: 'own', text: isUsed ? reduction : `${availableCoupons.length}张可用` } as const
}
