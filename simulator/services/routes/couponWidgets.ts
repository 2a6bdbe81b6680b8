/*
 * Serves the coupon blocks of a page: how many of certain coupons the customer holds, packs and
 * their claiming, unlimited coupons for goods, and the stock that remains. What is held is read
 * from the customer's unused coupons, while claimed packs are remembered separately in
 * claimedPacksOf. A pack therefore stays claimed after its coupons have been used.
 */
import { couponType } from '../../../src/foundation/enums/CouponEnums'
import type { Id } from '../../../src/foundation/util/ids'
import { api, portable } from '../catalog'
import { idsIn, Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { type CouponKind, couponPacks } from '../samples/couponKinds'
import { covers, hourOf, kindOf, kinds, receiveCoupon, unusedCouponsOf } from '../shop/coupons'
import { perCustomer, type Who } from '../shop/customers'
import { clock, DAY } from '../world'

const ALREADY_CLAIMED = 1213
const RUN_OUT = -1

const claimedPacksOf = perCustomer(() => new Set<number>())

function packOf(id: Id) {
  const pack = Object.values(couponPacks).find(({ packId }) => packId === Number(id))
  if (!pack) throw new Refusal('券包不存在')
  return pack
}

/**
 * Used coupons don't count as held, so a customer who has used one is back at zero.
 */
const heldOf = (who: Who, cmpnId: Id) => unusedCouponsOf(who).filter((coupon) => coupon.cmpnId === Number(cmpnId))

/** Only of a coupon of the hour does the service say that it has run out. */
function heldCount(who: Who, cmpnId: Id) {
  const { hour, stock } = kindOf(cmpnId)
  // Holding one comes before the stock: with one in hand the answer is 1 even if none are left.
  // With none in hand, a coupon of the hour without stock gives -1 and any other coupon 0.
  return heldOf(who, cmpnId).length || (hour !== undefined && stock < 1 ? RUN_OUT : 0)
}

function heldCoupons(request: ServiceRequest) {
  const counts = idsIn(request, 'defIds').map((id) => [id, heldCount(signedIn(request), id)] as const)
  // Answers with the mobBaseRes part alone, which is built from pairs of id and count, such as 31
  // with 1 and 32 with -1.
  return succeed(Object.fromEntries(counts)).mobBaseRes
}

/**
 * Both times stay undefined for a kind to which hourOf gives no hour.
 */
const definitionOf = (kind: CouponKind) => ({
  couponDefId: kind.cmpnId,
  couponName: kind.name,
  couponAmount: kind.couponAmount,
  satisfyAmount: kind.satisfyAmount,
  type: kind.type,
  beginTimeStamp: hourOf(kind)?.from,
  endTimeStamp: hourOf(kind)?.until
})

function packInfo({ user }: ServiceRequest, id = '') {
  const pack = packOf(id)
  // A pack can be viewed without signing in, and then counts as not yet received.
  const hasRecived = user !== undefined && claimedPacksOf(user).has(pack.packId)
  return succeed({ couponDefList: pack.kinds.map(definitionOf), ruleList: pack.rules, hasRecived })
}

/** Once for each customer, who gets those of its coupons that are left. */
function claimPack(request: ServiceRequest) {
  const who = signedIn(request)
  const pack = packOf(request.body?.packId)
  if (claimedPacksOf(who).has(pack.packId)) throw new Refusal('您已领取过该券包', ALREADY_CLAIMED)
  // A coupon that is out of stock or already held is passed over without a refusal. The pack
  // counts as claimed even if that leaves nothing to receive.
  for (const { cmpnId } of pack.kinds)
    if (kindOf(cmpnId).stock > 0 && !heldOf(who, cmpnId).length) receiveCoupon(who, cmpnId)
  // Marked last, so the pack stays open if receiveCoupon throws. The next attempt then passes over
  // the coupons already received, because they are held.
  claimedPacksOf(who).add(pack.packId)
  return succeed()
}

function unlimitedCoupons({ user, body }: ServiceRequest) {
  const entries = (body.skuIds as number[]).flatMap((skuId) => {
    const kind = kinds.current.find((one) => one.type === couponType.COUPON_UNLIMITED && covers(one, skuId))
    // A good that no unlimited coupon covers gets no entry, so the answer can be shorter than the
    // list of ids.
    if (!kind) return []
    const [held] = user ? heldOf(user, kind.cmpnId) : []
    // A held coupon shows its own end. Otherwise it is the end that one received now would have,
    // so with 7 days it is a week from now.
    const couponInvalidTime = held?.endTime ?? clock.now() + kind.days * DAY
    const { cmpnId: couponDefId, name: couponName, couponAmount } = kind
    return { skuId, couponDefId, couponName, couponAmount, couponInvalidTime, instanceId: held?.couponId }
  })
  return succeed(entries, { sysTime: clock.now() })
}

export const routes: Route[] = [
  serve(api.GET_RECEIVED_LIST, heldCoupons),
  serve(api.GET_COUPON_PACK_INFO, packInfo),
  serve(portable.GET_COUPON_PACK_RECEIVE, claimPack),
  serve(api.GET_COUPON_INFINITE, unlimitedCoupons),
  serve(portable.GET_REMAIN_TOTAL_COUNT, (request) =>
    succeed(idsIn(request, 'defIds').map((id) => ({ defId: Number(id), remains: kindOf(id).stock })))
  )
]
