import { couponStatus, couponType, linkType } from '../../foundation/enums/CouponEnums'
import type { ActionInfo } from '../../foundation/types'
import { readable } from '../../foundation/util/unreadable'
import {
  type CouponData,
  type CouponLinkRecord,
  type CouponPage,
  type CouponRecord,
  type CouponStatusRecord,
  type CouponViewItem,
  hasExpired
} from './couponRecords'
import { hasThreshold, reductionText } from './couponTexts'

export const isForAllGoods = ({ excludeTargetId }: CouponRecord) => Boolean(excludeTargetId?.includes(-1))

export const isGift = ({ type }: CouponRecord) => type === couponType.COUPON_GIFT2

export const isUnlimited = ({ type }: CouponRecord) => type === couponType.COUPON_UNLIMITED

export const isUnused = ({ status }: CouponRecord) => status === couponStatus.COUPON_UNUSE

/** What the shopper's own coupons show beyond the face of every card. */
export const heldDetails = (coupon: CouponRecord) => ({
  type: coupon.type,
  des: [coupon.des, isGift(coupon) && '可兑换数：1件', readable`券编号：${coupon.code ?? ''}`]
    .filter(Boolean)
    .join('\n'),
  skuMainImg: coupon.skuMainImg,
  giftSkuMainImg: coupon.giftSkuMainImg,
  showUseBtn: isUnused(coupon)
})

export function productListLink(coupon: CouponLinkRecord): ActionInfo {
  const offer = hasThreshold(coupon) ? readable`${reductionText(coupon)}的` : readable`${coupon.couponAmount}元`
  return {
    actionID: linkType.LINK_TO_PRODUCTLIST,
    couponId: coupon.couponId,
    skuId: coupon.targetSkuId,
    title: readable`限时促销：以下商品可使用${offer}优惠券`
  }
}

function unlimitedLink(coupon: CouponLinkRecord): ActionInfo | undefined {
  const skuId = coupon.targetSkuId?.[0]
  if (skuId === undefined) return undefined
  const { endTime, couponId, code, couponAmount, couponName, couponDesc } = coupon
  const couponData: CouponData = {
    couponInvalidTime: endTime,
    skuId,
    instanceId: couponId,
    received: true,
    couponDefId: code,
    couponAmount,
    couponName,
    couponDesc
  }
  return { actionID: linkType.LINK_TO_INFINITE_DETAILS_PAGE, skuId, couponData }
}

/** The base of the handlers whose lists show the shopper's own coupons. */
export abstract class HeldCouponHandler {
  private readonly linkRecords = new Map<number | undefined, CouponLinkRecord>()

  /** The cards of a page as it arrives. */
  abstract cardsOfPage(page: CouponPage, serviceTime?: number): CouponViewItem[]

  protected abstract cardOf(coupon: CouponRecord): CouponViewItem

  /** Where a coupon leads that is valid, and no unlimited one. */
  protected abstract goodsLinkOf(coupon: CouponLinkRecord): ActionInfo

  handleCouponList(page?: CouponPage | null) {
    const coupons = (page?.list ?? []).filter((coupon) => coupon && coupon.type !== couponType.COUPON_GIFT)
    for (const { name, des, ...coupon } of coupons)
      this.linkRecords.set(coupon.couponId, { ...coupon, couponName: name, couponDesc: des })
    return coupons.map((coupon) => this.cardOf(coupon))
  }

  getLogicObj(couponId?: number) {
    return couponId ? this.linkRecords.get(couponId) : undefined
  }

  /** Where the coupon's button leads. Nowhere once it is used or has expired, be it since the service was asked. */
  getLinkType(status: CouponStatusRecord, now: number) {
    const coupon = this.getLogicObj(status.id)
    if (!coupon || !isUnused(status) || hasExpired(status, now)) return undefined
    return isUnlimited(coupon) ? unlimitedLink(coupon) : this.goodsLinkOf(coupon)
  }

  /** Forgets the cards that the handler keeps, if it keeps any. */
  resetList() {}
}
