/*
 * Serves three paged lists of goods: those for a coupon, those of a step discount and those of a
 * rebate. Each passes through goodsOf, which looks up, filters and sorts, and through recordOf,
 * which shapes the shared fields. The coupon list takes its ids from the request body, the other
 * two from the campaign they find, whose status and terms they send beside the page.
 */
import { CAMPAIGN_STATUS } from '../../../src/coupons/products/productRows'
import { api } from '../catalog'
import { pageOf, Refusal, type Route, type ServiceRequest, serve, succeed } from '../route'
import { type Campaign, findCampaign, isRunning } from '../shop/campaigns'
import { kindOf } from '../shop/coupons'
import { findSku, type Id, reducedPriceOf, type Sku } from '../shop/goods'
import { clock, DAY } from '../world'

/**
 * The common form of two ways of asking: the coupon list sends showPrice in its body, the campaign
 * lists send price in their query.
 */
interface Wish {
  name?: string
  byPrice: boolean
  sortType?: string
}

/** A higher id is a newer good. Without a direction they rise. */
function goodsOf(skuIds: Id[], { name = '', byPrice, sortType }: Wish) {
  // Sorts by the reduced price where there is one, so a good of 100 reduced to 80 comes before one
  // of 90 when prices rise.
  const rank = (sku: Sku) => (byPrice ? (reducedPriceOf(sku) ?? sku.price) : sku.skuId)
  // An id without a SKU drops out through the empty array instead of failing the list. A blank
  // name matches each good.
  return skuIds
    .flatMap((skuId) => findSku(skuId) ?? [])
    .filter((sku) => !sku.isOffShelf && sku.name.toLowerCase().includes(name.trim().toLowerCase()))
    .toSorted((a, b) => (sortType === 'desc' ? -1 : 1) * (rank(a) - rank(b)))
}

const recordOf = (sku: Sku) => ({
  ...{ skuId: sku.skuId, spuId: sku.spuId, name: sku.name, mainImg: sku.img, stock: sku.stock },
  preferentialPrice: reducedPriceOf(sku),
  priceUnitYuan: sku.price
})

function couponGoods(request: ServiceRequest) {
  const { skuIds = [], skuName: name, sortField, sortType } = request.body
  const found = goodsOf(skuIds, { name, byPrice: sortField === 'showPrice', sortType })
  const records = found.map((sku) => ({ ...recordOf(sku), specification: Object.values(sku.specs).join(' ') }))
  return succeed(pageOf(records, request))
}

function statusOf(campaign: Campaign) {
  // Once isRunning has said no, a campaign whose beginTime has come counts as finished.
  if (isRunning(campaign)) return CAMPAIGN_STATUS.VALID
  return clock.now() < campaign.beginTime ? CAMPAIGN_STATUS.WAITING : CAMPAIGN_STATUS.FINISHED
}

function campaignPage(campaign: Campaign, request: ServiceRequest) {
  const { name, orderBy, sortType } = request.query
  const found = goodsOf(campaign.skuIds, { name, byPrice: orderBy === 'price', sortType })
  return pageOf(
    found.map((sku) => ({ ...recordOf(sku), specifications: Object.values(sku.specs) })),
    request
  )
}

function discountGoods(request: ServiceRequest, id = '') {
  const campaign = findCampaign(id)
  // A campaign without steps is refused like an unknown one, as the settings below are built from
  // them. The rebate list does the same with a campaign that has no rebate.
  if (!campaign?.steps) throw new Refusal('活动不存在')
  const discountSettings = campaign.steps.map(({ count, factor }) => ({ satisyCount: count, discount: factor }))
  return succeed(campaignPage(campaign, request), { status: statusOf(campaign), discountSettings })
}

const DAYS_TO_RECEIVE = 15

function rebateGoods(request: ServiceRequest, id = '') {
  const campaign = findCampaign(id)
  if (!campaign?.rebate) throw new Refusal('活动不存在')
  const { type, beginTime, endTime, rebate } = campaign
  // The reward is read from the coupon kind that the rebate names, so the amount shown follows
  // that kind. completeOrderTime lies 15 days after the campaign's end.
  return succeed(campaignPage(campaign, request), {
    ...{ type, beginTime, endTime },
    status: statusOf(campaign),
    currentTime: clock.now(),
    satisfyAmount: rebate.threshold,
    rewardAmount: kindOf(rebate.cmpnId).couponAmount,
    completeOrderTime: endTime + DAYS_TO_RECEIVE * DAY,
    competeOrderDays: 7
  })
}

export const routes: Route[] = [
  serve(api.GET_COUPON_PRODUCT_LIST, couponGoods),
  serve(api.GET_BARGAIN_LIST, discountGoods),
  serve(api.GET_REBATE_BY_PRICE_LIST, rebateGoods)
]
