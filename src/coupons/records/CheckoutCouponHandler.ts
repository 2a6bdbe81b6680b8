import { couponType } from '../../foundation/enums/CouponEnums'
import type { CouponRecord, CouponViewItem } from './couponRecords'
import { cardFace } from './couponTexts'

/** A coupon that an order's preview offers. */
export interface PreviewCouponRecord
  extends Pick<CouponRecord, 'name' | 'beginTime' | 'endTime' | 'applyUser' | 'targetSkuId' | 'excludeTargetId'> {
  id: number
  cmpnId: number
  type: string
  attrs?: { satisfyAmount?: number; reduceAmount?: number; giftGoodsImg?: string | null } | null
  /** It goes together with the member card's offer and with gift coupons. */
  stackable?: boolean
}

export interface CheckoutCouponItem extends CouponViewItem {
  id: number
  couponId: number
  cmpnId: number
  key: string
  type: string
}

function cardOf({ attrs, ...coupon }: PreviewCouponRecord): CheckoutCouponItem {
  const { id, cmpnId, type, targetSkuId, excludeTargetId, stackable } = coupon
  const { reduceAmount: couponAmount, satisfyAmount, giftGoodsImg } = attrs ?? {}
  return {
    ...cardFace({ ...coupon, couponAmount, satisfyAmount }),
    id,
    couponId: id,
    key: `${id}${cmpnId}`,
    cmpnId,
    type,
    couponAmount,
    targetSkuId,
    excludeTargetId,
    stackable,
    showUseBtn: true,
    giftSkuMainImg: giftGoodsImg || null
  }
}

const standsAlone = ({ stackable, type }: CouponViewItem) => !stackable && type !== couponType.COUPON_DELIVERY_FEE

/** The coupons to choose from at the settlement. */
export class CheckoutCouponHandler {
  getCouponList(coupons?: readonly PreviewCouponRecord[] | null) {
    return (coupons ?? []).map(cardOf)
  }

  /** True when one of the coupons can NOT be combined. */
  getCouponListHaveStackable(cards?: readonly CouponViewItem[] | null) {
    return (cards ?? []).some(standsAlone)
  }

  /** True when one of the chosen coupons can NOT be combined. */
  getSelectCouponIfStackable(chosenIds?: readonly number[] | null, cards?: readonly CouponViewItem[] | null) {
    return this.getCouponListHaveStackable(cards?.filter(({ id }) => id !== undefined && chosenIds?.includes(id)))
  }
}
