/*
 * Serves the customer's coupons and the kinds on offer, both for the coupon pages and for a single
 * product. A received coupon has the fields of its kind and some of its own, so recordOf, planOf
 * and timesOf take either and tell them apart by fields such as couponId and endTime. Offers are
 * narrowed in steps: offersTo leaves out what the customer holds, and receivableBy also what is
 * out of stock or meant for others. Handlers that read user instead of calling signedIn also
 * answer without a customer.
 */
import type { CouponRecord } from '../../../src/coupons/records/couponRecords'
import type { CouponPlan } from '../../../src/coupons/records/DetailsCouponHandler'
import { couponType, couponUserIdentity, recommendCouponStatus } from '../../../src/foundation/enums/CouponEnums'
import { api, portable } from '../catalog'
import { pageOf, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import type { CouponKind } from '../samples/couponKinds'
import {
  audienceProblem,
  type Coupon,
  couponOf,
  couponsOf,
  covers,
  kinds,
  receiveCoupon,
  redeemCoupon,
  unusedCouponsOf
} from '../shop/coupons'
import type { Who } from '../shop/customers'
import { skuOf } from '../shop/goods'
import { priceLines } from '../shop/pricing'
import { clock, DAY } from '../world'

/**
 * As couponType this asks for coupons of each type, and it is assumed when none is sent.
 */
const ALL_TYPES = '11'

/**
 * An audience without an entry here gives undefined, so its records carry no refusal text.
 */
const refusals: Record<string, string> = {
  [couponUserIdentity.NO_CONSUMPTION]: '该券仅限新用户专享',
  [couponUserIdentity.PLUS_CONSUMPTION]: '该券仅限ZODA会员专享'
}

/** A kind on offer has begun before any page asked, and shows the end that a coupon received now would have. */
const timesOf = (coupon: Coupon | CouponKind) =>
  'endTime' in coupon
    ? { beginTime: coupon.beginTime, endTime: coupon.endTime }
    : { beginTime: clock.fromStart(0), endTime: clock.now() + coupon.days * DAY }

function recordOf(coupon: Coupon | CouponKind): CouponRecord {
  const { cmpnId, type, name, des, couponAmount, satisfyAmount, skuIds, excludedSkuIds, audience, giftSkuId } = coupon
  // A picture is shown for a coupon that is good for exactly one SKU. With several or none there
  // is no single good to show.
  const [onlySku] = skuIds.length === 1 ? skuIds : []
  // A received coupon brings its own id, code and status, a kind its remaining stock instead. If
  // no SKU is named or excluded, excludeTargetId is [-1], not an empty list.
  return {
    ...{ cmpnId, type, name, des, couponAmount, satisfyAmount },
    ...('couponId' in coupon
      ? { couponId: coupon.couponId, code: coupon.code, status: coupon.status }
      : { couponDefAvailableCount: coupon.stock }),
    ...timesOf(coupon),
    targetSkuId: skuIds,
    excludeTargetId: skuIds.length || excludedSkuIds.length ? excludedSkuIds : [-1],
    skuMainImg: onlySku ? skuOf(onlySku).img : undefined,
    giftSkuMainImg: giftSkuId ? skuOf(giftSkuId).img : undefined,
    applyUser: audience,
    applyFail: refusals[audience],
    receiveUser: audience,
    receiveFail: refusals[audience]
  }
}

function couponPage(coupons: Coupon[], request: ServiceRequest) {
  const page = { ...pageOf(coupons.map(recordOf), request), nowPage: Number(request.query.pageNum) }
  return succeed(page, { currentTime: clock.now() })
}

const newestFirst = (a: Coupon, b: Coupon) => b.beginTime - a.beginTime
const largestFirst = (a: CouponKind, b: CouponKind) => b.couponAmount - a.couponAmount

/**
 * Keyed by the sortType of the request: 2 puts the nearest end first, 3 the largest amount. Other
 * values fall back to newestFirst in ownCoupons.
 */
const orders: Record<string, typeof newestFirst> = { 2: (a, b) => a.endTime - b.endTime, 3: largestFirst }

function ownCoupons(request: ServiceRequest) {
  const { status, couponType: wanted = ALL_TYPES, sortType = '' } = request.query
  // A request without a status finds nothing, since NaN equals no status.
  const found = couponsOf(signedIn(request)).filter(
    (coupon) => coupon.status === Number(status) && (wanted === ALL_TYPES || coupon.type === wanted)
  )
  return couponPage(found.toSorted(orders[sortType] ?? newestFirst), request)
}

/**
 * Without a customer nothing is held, so offersTo then keeps all that is on offer.
 */
const heldBy = (who?: Who) => (who ? unusedCouponsOf(who) : [])

/** What the customer doesn't hold yet, be it for them and in stock or not. */
const offersTo = (who?: Who) =>
  kinds.current.filter(({ isOnOffer, cmpnId }) => isOnOffer && !heldBy(who).some((held) => held.cmpnId === cmpnId))

/**
 * The one list whose kinds this customer could receive now, so planForProduct and automaticOffer
 * draw from it.
 */
const receivableBy = (who?: Who) => offersTo(who).filter((kind) => kind.stock > 0 && !audienceProblem(kind, who))

/**
 * Delivery coupons aren't among these. ownForProduct therefore admits them separately, and
 * planForProduct doesn't weigh them.
 */
const takesOffThePrice = ({ type }: CouponKind) =>
  type === couponType.COUPON_DISCOUNT || type === couponType.COUPON_SATISFY_DISCOUNT

function ownForProduct(request: ServiceRequest) {
  const found = heldBy(signedIn(request)).filter(
    (coupon) =>
      (takesOffThePrice(coupon) || coupon.type === couponType.COUPON_DELIVERY_FEE) &&
      covers(coupon, request.query.skuId ?? '')
  )
  return couponPage(found, request)
}

function offersForProduct({ user, query: { skuId = '', couponType: wanted } }: ServiceRequest) {
  // Built on offersTo, so a kind that is out of stock or for another audience still appears. Its
  // record carries the stock and the refusal text to explain that.
  const found = offersTo(user).filter((kind) => covers(kind, skuId) && (!wanted || kind.type === wanted))
  return succeed(found.map(recordOf), { currentTime: clock.now() })
}

/** The coupon, held or on offer, with which the purchase costs least. Of two that are as good, the held one. Then those to come. */
function planForProduct({ user, query: { skuId = '', quantity } }: ServiceRequest) {
  // A missing, zero or unreadable quantity counts as one piece.
  const lines = [{ skuId, quantity: Number(quantity) || 1 }]
  // Called without a coupon it gives the price that a coupon has to beat.
  const costWith = (...coupons: CouponKind[]) => priceLines(user, lines, { coupons }).paymentPrice
  // Held coupons stand first and the sort is stable, which is what lets them win a tie. If the
  // purchase costs 300 without a coupon, 280 with one, 260 with another and 300 with a third, the
  // third is dropped as useless and the second is best.
  const [best] = [...heldBy(user), ...receivableBy(user)]
    .filter((coupon) => takesOffThePrice(coupon) && costWith(coupon) < costWith())
    .toSorted((a, b) => costWith(a) - costWith(b))
  // The status and beginTime follow the spread because they have to override those from planOf,
  // which describes a kind that has begun. The start is always a day after the request.
  const coming = kinds.current
    .filter((kind) => kind.isComing && covers(kind, skuId))
    .map((kind) => ({ ...planOf(kind), campaignStatus: recommendCouponStatus.NOTSTART, beginTime: clock.now() + DAY }))
  return succeed([...(best ? [planOf(best)] : []), ...coming])
}

const planOf = (coupon: Coupon | CouponKind): CouponPlan => ({
  couponDefId: coupon.cmpnId,
  couponAmount: coupon.couponAmount,
  satisfyAmount: coupon.satisfyAmount,
  compatibleCoupon: coupon.stackable,
  campaignStatus: recommendCouponStatus.START,
  hasReceived: 'couponId' in coupon,
  ...timesOf(coupon)
})

/** One for the customer's own audience comes before the largest for everybody. */
function automaticOffer({ user }: ServiceRequest) {
  // Keeps the kinds that aren't tied to certain SKUs, since no product is known here.
  const offers = receivableBy(user)
    .filter(({ skuIds }) => !skuIds.length)
    .toSorted(largestFirst)
  // The offers are already sorted by amount, so find gives the largest for a particular audience.
  // With 100 for everybody and 50 for members, a member is offered the 50. Without such a kind it
  // is the largest of all, and with no offers the answer is null.
  const offer = offers.find(({ audience }) => audience !== couponUserIdentity.ALL) ?? offers[0]
  return succeed(offer ? recordOf(offer) : null)
}

export const routes: Route[] = [
  serve(portable.GET_COUPON_LIST, ownCoupons),
  serve(portable.GET_COUPON, (request, cmpnId) =>
    succeed(recordOf(receiveCoupon(signedIn(request), cmpnId)), { desc: '领取成功' })
  ),
  serve(portable.EXCHANGE_COUPON, (request) => {
    redeemCoupon(signedIn(request), request.query.redeemCode ?? '')
    return succeed()
  }),
  serve(portable.GET_COUPON_STATUS, (request, id) => {
    const { couponId, status, endTime } = couponOf(signedIn(request), id)
    return succeed({ id: couponId, status, endTime })
  }),
  serve(portable.COUPON_RECOMMEND_BY_IDENTITY, automaticOffer),
  serve(api.GET_DETAILPAGE_COUPON, ownForProduct),
  serve(api.GET_DETAILPAGE_RECOMMEND_COUPON, offersForProduct),
  serve(api.GET_DETAILPAGE_COUPON_RECOMMEND, planForProduct)
]
