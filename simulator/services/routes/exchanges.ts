/*
 * Serves what can be had for coins: coupons, and the partner rights that are paid for with coins
 * and cash. Coupon lists and details come from the current kinds, whose stock can differ from the
 * sample's. For a right, the shopper's lock and unpaid order decide what the page is told, and
 * separate routes report an obstacle or lock the stock.
 */
import { type DifferentRightInfo, RightJumpShowType } from '../../../src/membership/rights/records'
import { api, portable } from '../catalog'
import { idsIn, pageOf, Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { type CouponKind, couponKinds } from '../samples/couponKinds'
import { drawing } from '../samples/drawing'
import { kindOf, kinds } from '../shop/coupons'
import { skuOf } from '../shop/goods'
import { findRight, lockOf, lockStock, obstacleOf, rightOf, rightsLeft, unpaidOrderOf } from '../shop/partnerRights'

const EXCHANGED_BEFORE = 1260

/**
 * Adds what has left the stock since the start to an invented earlier figure that differs between
 * kinds. For a cmpnId ending in 03 with 10 coupons gone, that is 1260 + 3 × 317 + 10 = 2221. A
 * kind that is not in the sample has its present stock taken as the first, so nothing is added for
 * it.
 */
function exchangedCount({ cmpnId, stock }: CouponKind) {
  const atFirst = Object.values(couponKinds).find((kind) => kind.cmpnId === cmpnId)?.stock ?? stock
  return EXCHANGED_BEFORE + (cmpnId % 100) * 317 + atFirst - stock
}

function couponsForCoins(request: ServiceRequest) {
  // Kinds without a coin price are dropped before numbering, so place counts only the coupons on
  // offer here.
  const rows = kinds.current
    .filter(({ coins }) => coins)
    .map((kind, place) => ({
      couponDefId: kind.cmpnId,
      couponName: kind.name,
      redeemPoint: kind.coins ?? 0,
      couponAmount: kind.couponAmount,
      totalJoinCount: exchangedCount(kind),
      skuImg: drawing('coupon', 350, 350, '', place + 1)
    }))
  return succeed(pageOf(rows, request, { size: 'rows' }).list)
}

function couponDetail(_request: ServiceRequest, defId = '') {
  const { coins, type, couponAmount, satisfyAmount, skuIds, des } = kindOf(defId)
  // A kind priced at 0 coins is refused just like one with no coin price.
  if (!coins) throw new Refusal('该优惠券不可兑换')
  return succeed({ redeemPoint: coins, type, couponAmount, satisfyAmount, includeSkuIds: skuIds, usageDesc: des })
}

/**
 * Can be read without signing in; then there is neither lock nor order, and hasSubmitQualification
 * is 0. For a known user either one is enough to make it 1, and its instanceId or orderCode is
 * sent along.
 */
function rightInfo({ user, query }: ServiceRequest): DifferentRightInfo {
  const right = rightOf(query.campaignId)
  const { skuId, name, img, subType = 0, price, isOffShelf } = skuOf(right.good.skuId)
  const [lock, order] = user ? [lockOf(user, right), unpaidOrderOf(user, right)] : []
  // productPrice is the ordinary price of the good, while plusPoints and price together are what
  // the right costs. An off-shelf good gets status 0.
  return {
    ...{ skuId, name, imgUrls: [img], productType: subType, status: isOffShelf ? 0 : 1 },
    ...{ plusPoints: right.coins, price: right.cash, productPrice: price },
    exchangeType: 1,
    exchangeDescListNew: [
      { description: '1、每个账号每天限兑2次，数量有限，兑完即止。' },
      { description: '2、下单时扣除澜币，订单关闭后原路退回。', boldFont: true },
      { description: '3、虚拟商品发放后不支持退换，请仔细核对。', redFont: true }
    ],
    instructions: 1,
    instructionsListNew: [{ description: right.usage }],
    hasSubmitQualification: lock || order ? 1 : 0,
    instanceId: lock?.instanceId,
    orderCode: order?.orderCode
  }
}

/**
 * Ids that match no right are dropped by flatMap, so the answer, keyed by campaignId, may hold
 * fewer entries than were asked for.
 */
function rightsOnOffer(request: ServiceRequest) {
  const entries = idsIn(request, 'campaignIds')
    .flatMap((id) => findRight(id) ?? [])
    .map((right) => [right.campaignId, { plusPoints: right.coins, price: right.cash, productCount: rightsLeft(right) }])
  return succeed(Object.fromEntries(entries))
}

/**
 * The stars that mask a name are taken out of the picture address, so 陈** leads to portrait-陈.svg.
 * The user list route shows the last three for status 2 and the first four otherwise.
 */
const crowd = ['陈**', '周末做饭', '林**', '何晓彤', '孙**', '小鹿的家', '郑**'].map((nickname) => ({
  nickname,
  headImg: `/services/pictures/portrait-${nickname.replaceAll('*', '')}.svg`
}))

export const routes: Route[] = [
  serve(api.GET_LANCOIN_COUPON, couponsForCoins),
  serve(api.GET_LANCOIN_EXDETAIL, couponDetail),
  serve(api.GET_RIGHTS_PRODUCT_LIST, rightsOnOffer),
  serve(portable.DIFFERENT_RIGHT_INFO, (request) => succeed(rightInfo(request))),
  serve(portable.DIFFERENT_RIGHT_JUMP, (request) =>
    succeed(obstacleOf(signedIn(request), rightOf(request.query.campaignId)) ?? { showType: RightJumpShowType.NO_SHOW })
  ),
  serve(api.DIFFERENT_RIGHT_LOCKSTOCK, (request) =>
    succeed(lockStock(signedIn(request), rightOf(request.query.campaignId)))
  ),
  serve(api.DIFFERENT_RIGHT_USERLIST, ({ query }) => succeed(query.status === '2' ? crowd.slice(4) : crowd.slice(0, 4)))
]
