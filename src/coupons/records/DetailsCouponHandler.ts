/*
 * Prepares what a product's page shows about coupons: the cards of the sheet, up to three short
 * texts beside the price, and the outcome of a coupon plan. The two list methods build cards
 * through listOf and then let summarize merge the arriving records into logicObj, which holds the
 * lists of a single SKU. Offered and held coupons may thus arrive in either order, and the summary
 * covers whatever has come so far. The plan methods use none of this state and depend only on
 * their arguments.
 */
import { couponType, recommendCouponStatus } from '../../foundation/enums/CouponEnums'
import { readable } from '../../foundation/util/unreadable'
import { pictures } from '../../settings'
import type { CouponPage, CouponRecord, CouponViewItem } from './couponRecords'
import { cardFace, endsWithinADay, hasThreshold, largeTagOf, reductionText } from './couponTexts'
import { DetailsCouponConfig } from './DetailsCouponConfig'

const { couponTypeConfig, queryCouponStatusConfig, queryCouponTypeConfig, receiveCouponTypeConfig, toastConfig } =
  DetailsCouponConfig

type CouponKind = (typeof couponTypeConfig)[keyof typeof couponTypeConfig]
type SkuId = number | string

export interface CouponListResult {
  couponList: CouponViewItem[]
  /** The short texts beside the price. They and the icon count only with `refreshShowCouponList`. */
  showCouponList: { key: number; text: string }[]
  showReceiveCouponIcon: boolean
  refreshShowCouponList: boolean
}

export interface CouponPlanCoupon {
  couponAmount: number
  satisfyAmount: number
  /** It goes together with a reduced price or a member's price. */
  compatibleCoupon: boolean
  beginTime?: number
  endTime?: number
}

/** One entry of the plan that the service proposes for a SKU. */
export interface CouponPlan extends CouponPlanCoupon {
  couponDefId: number
  /** One of `recommendCouponStatus`. */
  campaignStatus: number
  hasReceived: boolean
}

export interface CouponPlanOptions {
  shouldQuery?: boolean
  skuId?: SkuId
  count?: number
  price?: number | string
  attendReduce?: boolean
  isReducePrice?: boolean
}

export interface CouponPlanResult {
  toastContent: string
  refreshAfterCouponPrice: boolean
  /** One of `queryCouponStatusConfig`. */
  bestCouponStatus: number
  bestCoupon?: CouponPlanCoupon
  /** A coupon whose campaign is still to come. */
  attractCoupon?: CouponPlanCoupon
  /** The definition to receive before the purchase. */
  couponId?: number
}

const SUMMARY_LENGTH = 3

const receiveToasts: Record<number, string> = {
  [receiveCouponTypeConfig.COUPON_SHADOW]: toastConfig.COUPON_SHADOW_RECEIVED,
  [receiveCouponTypeConfig.BUY]: toastConfig.BUY_RECEIVED
}

/**
 * A coupon of the threshold type that has no threshold reads like an unconditional one. Types not
 * listed here get a general text; summarize leaves delivery-fee coupons out before they get this
 * far.
 */
function summaryText(coupon: CouponRecord) {
  const unconditional = readable`${coupon.couponAmount}无门槛`
  switch (coupon.type) {
    case couponType.COUPON_DISCOUNT:
      return unconditional
    case couponType.COUPON_SATISFY_DISCOUNT:
      return hasThreshold(coupon) ? reductionText(coupon) : unconditional
    case couponType.COUPON_GIFT:
      return '赠品券'
    default:
      return '未知类型券'
  }
}

function cardOf(coupon: CouponRecord, kind: CouponKind, now?: number): CouponViewItem {
  const isHeld = kind === couponTypeConfig.COUPON_CODE
  const endsSoon = endsWithinADay(coupon, now)
  // Without a current time the comparison is with NaN and therefore false, so only an unlimited
  // coupon counts down then.
  const hasBegun = Number(coupon.beginTime) <= Number(now)
  const stamp = endsSoon ? pictures.couponEndsSoon : pictures.couponReceived
  return {
    ...cardFace(coupon),
    cmpnId: coupon.cmpnId,
    largeTag: largeTagOf(coupon),
    couponTag: isHeld ? stamp : '',
    showUseBtn: !isHeld,
    countDown: (hasBegun && endsSoon) || coupon.type === couponType.COUPON_UNLIMITED,
    stock: coupon.couponDefAvailableCount,
    receiveUser: coupon.receiveUser,
    receiveFail: coupon.receiveFail
  }
}

const termsOf = ({ couponAmount, satisfyAmount, compatibleCoupon }: CouponPlan) => ({
  couponAmount,
  satisfyAmount,
  compatibleCoupon
})

/**
 * Serves the price display: the running coupon gives the estimated price, and one still to come is
 * passed on separately.
 */
function planForPrice(running?: CouponPlan, coming?: CouponPlan) {
  const { OTHER_HAS_AFTER_PRICE, OTHER_NO_AFTER_PRICE } = queryCouponStatusConfig
  // The validity times are passed on only for a coupon not yet received. In the other cases this
  // is false or undefined, and spreading that adds nothing.
  const times = running && !running.hasReceived && { beginTime: running.beginTime, endTime: running.endTime }
  return {
    bestCouponStatus: running ? OTHER_HAS_AFTER_PRICE : OTHER_NO_AFTER_PRICE,
    bestCoupon: running && { ...termsOf(running), ...times },
    attractCoupon: coming && termsOf(coming)
  }
}

/**
 * Only a coupon still to be received carries a couponId; one already held brings a toast instead.
 */
function planForPurchase(running?: CouponPlan) {
  const { BUY_NO_PLAN, BUY_HAS_PLAN_RECEIVED, BUY_HAS_PLAN_UN_RECEIVED } = queryCouponStatusConfig
  if (!running) return { bestCouponStatus: BUY_NO_PLAN }
  return running.hasReceived
    ? { bestCouponStatus: BUY_HAS_PLAN_RECEIVED, toastContent: toastConfig.BUY_HAS_PLAN_RECEIVED }
    : { bestCouponStatus: BUY_HAS_PLAN_UN_RECEIVED, couponId: running.couponDefId }
}

/** The coupons of a product's page: those on offer, the shopper's own, and the best one for a purchase. */
export class DetailsCouponHandler {
  /** The shopper's own coupons (`couponCodeList`) and those on offer, always of one and the same SKU. */
  logicObj: { currentSkuId?: SkuId; couponCodeList: CouponRecord[]; couponIdList: CouponRecord[] } = {
    couponCodeList: [],
    couponIdList: []
  }
  /**
   * Counts on over all lists and calls, so keys stay distinct when pages are joined: coupon0,
   * coupon1, then recommend2. The price is that the same coupon gets a new key whenever it is
   * loaded again.
   */
  private cardsMade = 0

  /**
   * Undefined means that there was no page or no SKU, while a page without a list still gives a
   * result with no cards.
   */
  handleUserCouponList(page?: CouponPage | null, systemTime?: number, skuId?: SkuId | null) {
    if (!page || !skuId) return undefined
    const couponCodeList = page.list ?? []
    const result = this.listOf(couponCodeList, couponTypeConfig.COUPON_CODE, systemTime)
    // Only the first page feeds the summary. Later pages carry refreshShowCouponList as false, so
    // their empty showCouponList must not replace the texts on screen.
    return page.nowPage === 1 ? { ...result, ...this.summarize(skuId, { couponCodeList }) } : result
  }

  handleRecommendCouponList(couponIdList?: CouponRecord[] | null, systemTime?: number, skuId?: SkuId | null) {
    if (!couponIdList || !skuId) return undefined
    const result = this.listOf(couponIdList, couponTypeConfig.COUPON_ID, systemTime)
    return { ...result, ...this.summarize(skuId, { couponIdList }) }
  }

  getCouponUIList(recommended: readonly CouponViewItem[] = [], held: readonly CouponViewItem[] = []) {
    // Each card is copied one level deep, so setting a field on a result leaves the source lists
    // as they were.
    return [...recommended, ...held].map((card) => ({ ...card }))
  }

  shouldQueryCouponPlan(options: CouponPlanOptions = {}, type: number = queryCouponTypeConfig.OTHER) {
    const { shouldQuery, price, skuId, count, attendReduce, isReducePrice } = options
    // Only a purchase asks for the real count: with a count of 3 it queries 3, while the price
    // display queries 1.
    const queryCount = type === queryCouponTypeConfig.BUY ? count : 1
    return { shouldQuery, price, skuId, queryCount, attendReduce, isReducePrice }
  }

  handleCouponPlan(plans?: CouponPlan[] | null, type: number = queryCouponTypeConfig.OTHER): CouponPlanResult {
    const unknown = {
      toastContent: '',
      refreshAfterCouponPrice: true,
      bestCouponStatus: queryCouponStatusConfig.UNKNOWN
    }
    // No plans at all leaves the status UNKNOWN, whereas an empty array goes on and ends as
    // BUY_NO_PLAN or OTHER_NO_AFTER_PRICE.
    if (!plans || !type) return unknown
    // If several entries share a status, the last one wins, so the order of the service's list
    // matters.
    const last = (status: number) => plans.findLast(({ campaignStatus }) => campaignStatus === status)
    const running = last(recommendCouponStatus.START)
    // The defaults come first, so each plan overrides just the fields that it sets.
    return type === queryCouponTypeConfig.BUY
      ? { ...unknown, refreshAfterCouponPrice: false, ...planForPurchase(running) }
      : { ...unknown, ...planForPrice(running, last(recommendCouponStatus.NOTSTART)) }
  }

  getReceiveCouponToast(type: number = receiveCouponTypeConfig.COUPON_SHADOW) {
    return receiveToasts[type] ?? ''
  }

  private listOf(coupons: CouponRecord[], kind: CouponKind, systemTime?: number): CouponListResult {
    return {
      couponList: coupons.map((coupon) => ({ ...cardOf(coupon, kind, systemTime), key: `${kind}${this.cardsMade++}` })),
      showCouponList: [],
      showReceiveCouponIcon: false,
      refreshShowCouponList: false
    }
  }

  /**
   * Must run for every first page or offer that arrives, as it replaces one list and keeps the
   * other. An offer for SKU 5 followed by held coupons for '5' leaves both in logicObj; held
   * coupons for SKU 6 would drop the offer.
   */
  private summarize(skuId: SkuId, arrived: Partial<DetailsCouponHandler['logicObj']>) {
    // Compared as strings, because a SKU may come as a number or as text.
    const isSameSku = String(skuId) === String(this.logicObj.currentSkuId)
    const kept = isSameSku ? this.logicObj : { couponCodeList: [], couponIdList: [] }
    this.logicObj = { ...kept, ...arrived, currentSkuId: skuId }
    const { couponIdList, couponCodeList } = this.logicObj
    // Offered coupons take the first places. The cut to three comes before delivery-fee coupons
    // are dropped, so the summary may be shorter: of discount, delivery fee, gift, discount it
    // shows keys 0 and 2, and the fourth doesn't move up.
    const showCouponList = [...couponIdList, ...couponCodeList]
      .slice(0, SUMMARY_LENGTH)
      .flatMap((coupon, key) =>
        coupon.type === couponType.COUPON_DELIVERY_FEE ? [] : { key, text: summaryText(coupon) }
      )
    return { showCouponList, showReceiveCouponIcon: couponIdList.length > 0, refreshShowCouponList: true }
  }
}
