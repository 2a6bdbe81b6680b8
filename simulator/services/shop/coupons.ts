/*
 * Holds the coupon kinds with their stock and the coupons of each customer, and moves coupons
 * between unused, used and overdue. Redeeming a code leads into receiving, which checks the
 * conditions, charges coins, takes one from the stock and then grants. Granting itself checks
 * nothing but that the kind exists. As time passes, a hook marks unused coupons that have run out.
 */
import { couponStatus, couponUserIdentity } from '../../../src/foundation/enums/CouponEnums'
import { people } from '../../people'
import { Refusal } from '../route'
import { type CouponKind, couponKinds, couponPacks } from '../samples/couponKinds'
import { clock, DAY, HOUR, sample, whenTimePasses } from '../world'
import { bookCoins } from './coins'
import { customerOf, isMember, perCustomer, shoppers, type Who } from './customers'
import type { Id } from './goods'

/** A coupon that somebody holds. */
export interface Coupon extends CouponKind {
  couponId: number
  code: string
  /** One of couponStatus. */
  status: number
  /** Also when it was received. */
  beginTime: number
  endTime: number
}

/** The kinds of this world, whose stock changes. */
export const kinds = sample((): CouponKind[] =>
  structuredClone([...Object.values(couponKinds), ...Object.values(couponPacks).flatMap((pack) => pack.kinds)])
)

/**
 * Returns the shared object rather than a copy, so a change to its stock is seen by later callers.
 */
export function kindOf(cmpnId: Id) {
  const kind = kinds.current.find((one) => one.cmpnId === Number(cmpnId))
  if (!kind) throw new Refusal('优惠券不存在')
  return kind
}

/**
 * The clone detaches the coupon from its kind: stock taken later doesn't show in coupons already
 * issued.
 */
const issue = (kind: CouponKind, couponId: number, beginTime: number): Coupon => ({
  ...structuredClone(kind),
  couponId,
  code: `LD${kind.cmpnId}${couponId}`,
  status: couponStatus.COUPON_UNUSE,
  beginTime,
  endTime: beginTime + kind.days * DAY
})

/**
 * endsIn counts from the start of the world and is negative for coupons that have already ended.
 */
type Held = [kind: CouponKind, endsIn: number, status?: number]

function samplesOf({ userId }: Who): Held[] {
  const { over1000, small, delivery, oldGift, unlimited, gift, membersForCoins, forCoins } = couponKinds
  if (userId === shoppers.regular.userId) return [[over1000, 9 * DAY]]
  if (userId !== shoppers.member.userId) return []
  const ofEveryType = [over1000, forCoins, delivery, oldGift, unlimited, gift]
  // The position in this list becomes part of couponId: the member's twenty get 1000100 to
  // 1000119, below the 2000001 at which granted coupons start. With (days - 1) * DAY left, a
  // coupon was received one day before the start.
  return [
    [small, 5 * HOUR],
    [membersForCoins, 12 * DAY],
    ...ofEveryType.map((kind): Held => [kind, (kind.days - 1) * DAY]),
    ...ofEveryType.map((kind): Held => [kind, -10 * DAY, couponStatus.COUPON_USE]),
    ...ofEveryType.map((kind): Held => [kind, -20 * DAY, couponStatus.COUPON_OVERDUE])
  ]
}

/** In all three states. */
export const couponsOf = perCustomer((who): Coupon[] =>
  samplesOf(who).map(([kind, endsIn, status = couponStatus.COUPON_UNUSE], index) => ({
    ...issue(kind, Number(who.userId) * 100 + index, clock.fromStart(endsIn - kind.days * DAY)),
    status
  }))
)

export const unusedCouponsOf = (who: Who) => couponsOf(who).filter(({ status }) => status === couponStatus.COUPON_UNUSE)

export function couponOf(who: Who, couponId: Id) {
  const coupon = couponsOf(who).find((one) => one.couponId === Number(couponId))
  if (!coupon) throw new Refusal('优惠券不存在')
  return coupon
}

/**
 * An empty skuIds covers every SKU, and an exclusion wins over an inclusion.
 */
export const covers = ({ skuIds, excludedSkuIds }: CouponKind, skuId: Id) =>
  (!skuIds.length || skuIds.includes(Number(skuId))) && !excludedSkuIds.includes(Number(skuId))

/** Why this customer is not of a coupon's audience. A visitor counts as a newcomer. */
export function audienceProblem({ audience }: CouponKind, who?: Who, asMember = isMember(who)) {
  if (audience === couponUserIdentity.NO_CONSUMPTION && who && customerOf(who).hasBought) return '该券仅限新用户专享'
  // Without a customer isMember gives false, so a visitor is refused here unless the caller passes
  // asMember.
  if (audience === couponUserIdentity.PLUS_CONSUMPTION && !asMember) return '该券仅限ZODA会员专享'
}

const lastId = sample(() => 2_000_000)

/** The shop gives a coupon, without conditions. */
export function grantCoupon(who: Who, cmpnId: Id) {
  const coupon = issue(kindOf(cmpnId), ++lastId.current, clock.now())
  couponsOf(who).unshift(coupon)
  return coupon
}

/** When a coupon of the hour can be received. */
export function hourOf({ hour }: CouponKind) {
  if (hour === undefined) return undefined
  // Counts whole hours from the one in which the world started. With a start at 10:20 UTC, hour 0
  // runs from 10:00 to 11:00 and hour 1 from 11:00 to 12:00.
  const from = (Math.floor(clock.fromStart(0) / HOUR) + hour) * HOUR
  return { from, until: from + HOUR }
}

const ALREADY_HELD = 915
const NONE_LEFT = 1203

/** The customer takes a coupon: one of a kind at a time, while the stock lasts. */
export function receiveCoupon(who: Who, cmpnId: Id) {
  const kind = kindOf(cmpnId)
  const problem = audienceProblem(kind, who)
  if (problem) throw new Refusal(problem)
  // A used or overdue coupon doesn't stand in the way of a new one, and kinds bought with coins
  // may be held several times.
  if (!kind.coins && unusedCouponsOf(who).some((held) => held.cmpnId === kind.cmpnId))
    throw new Refusal('您已领取过该优惠券', ALREADY_HELD)
  // A kind without an hour gets a window from 0 to Infinity, so both time checks pass.
  const { from = 0, until = Infinity } = hourOf(kind) ?? {}
  if (clock.now() < from) throw new Refusal('本场还未开始，请稍后再来')
  if (clock.now() >= until) throw new Refusal('本场已结束')
  if (kind.stock < 1) throw new Refusal('优惠券已抢光', NONE_LEFT)
  // Throws when the coins don't suffice. It has to come before the stock is lowered, or a refused
  // purchase would use up a coupon.
  if (kind.coins) bookCoins(who, { name: '兑换优惠券', points: -kind.coins })
  kind.stock -= 1
  return grantCoupon(who, cmpnId)
}

/** A code works once for each customer. */
export function redeemCoupon(who: Who, code: string) {
  // The input is trimmed and put in upper case, so a redeemCode with lower-case letters would not
  // be found.
  const kind = kinds.current.find(({ redeemCode }) => redeemCode === code.trim().toUpperCase())
  if (!kind) throw new Refusal('兑换码无效')
  // Looks at coupons in any state, unlike receiveCoupon, so using up the coupon doesn't free the
  // code again.
  if (couponsOf(who).some(({ cmpnId }) => cmpnId === kind.cmpnId)) throw new Refusal('该兑换码已使用')
  return receiveCoupon(who, kind.cmpnId)
}

/** From an order that came to nothing. */
export function returnCoupon(coupon: Coupon) {
  // The hook below passes over used coupons, so one that ran out while tied to an order is marked
  // overdue here. The exact endTime already counts as overdue in both places.
  coupon.status = clock.now() < coupon.endTime ? couponStatus.COUPON_UNUSE : couponStatus.COUPON_OVERDUE
}

whenTimePasses((now) => {
  for (const coupon of people.flatMap(unusedCouponsOf))
    if (now >= coupon.endTime) coupon.status = couponStatus.COUPON_OVERDUE
})
