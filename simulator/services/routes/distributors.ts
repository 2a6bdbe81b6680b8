/*
 * Gives a distributor the figures for today's fans and orders, the paged list of promoted orders
 * and the gift pack to share. Fans come from the sample that the fan list also reads, so both
 * speak of the same people.
 */
import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { drawing } from '../samples/drawing'
import { distributorOf } from '../shop/distributors'
import { clock, DAY } from '../world'
import { fans } from './fans'

/** The sample fans have no dates: this many of the newest count as today's. */
const FANS_OF_TODAY = 2

/**
 * A distributor with 45 fans gets 2, one with a single fan gets 1, and a user without an entry
 * gets 0.
 */
const countFans = (request: ServiceRequest) =>
  succeed(Math.min(FANS_OF_TODAY, fans.current[signedIn(request).userId]?.length ?? 0))

const ordersOf = (request: ServiceRequest) => distributorOf(signedIn(request)).orders

/**
 * Counts orders younger than DAY, a span that moves with the simulated clock and does not start at
 * midnight. An order without createdTime gives NaN, which fails the comparison, so it is left out.
 */
const countOrders = (request: ServiceRequest) =>
  succeed(ordersOf(request).filter(({ order }) => clock.now() - Number(order?.createdTime) < DAY).length)

const giftPack = {
  shareTitle: '送你一个180元新人大礼包',
  shareDesc: '智能家电，一站购齐',
  shareImg: drawing('cooker', 500, 400, '新人大礼包|注册即领180元')
}

export const routes: Route[] = [
  serve(api.GET_DISTRIBUTION_FANS, countFans),
  serve(api.GET_DISTRIBUTION_ORDER, countOrders),
  serve(api.GET_PROMOTION_ORDER_LIST, (request) => succeedWithPage(ordersOf(request), request)),
  serve(api.GET_INVITE_GIFT_PACK, () => succeed(giftPack))
]
