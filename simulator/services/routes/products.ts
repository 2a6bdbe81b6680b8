/*
 * Builds the product page's data from the shop's goods, campaigns and orders. productOf gathers
 * all the skus of one product, and skuInfo adds to each its running campaigns, reduced price and
 * related goods. A pre-sale has an answer of its own, which also looks at the orders placed under
 * it. Times come from the simulated clock, and nothing here changes the shop's state.
 */
import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import type { PreSaleInfo, ProductDetailReply, SkuCampaignInfo, SkuTradeInfo } from '../../../src/product/records'
import { OrderGoodsPaymentStatus } from '../../../src/product/tables'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, succeed } from '../route'
import { goods, providers } from '../samples/goods'
import { descriptionPicturesOf, headPicturesOf, marketingPicturesOf } from '../samples/productPictures'
import { type Campaign, campaigns, findCampaign, isRunning, phaseOf } from '../shop/campaigns'
import {
  isVirtual,
  listedSkus,
  reaches,
  reducedPriceOf,
  type Sku,
  skuOf,
  skusOfProduct,
  statusOfSku
} from '../shop/goods'
import { minus, plus, toFen } from '../shop/money'
import { allOrders, ordersOf } from '../shop/orders'
import { clock } from '../world'

const videos: Record<number, { videoUrl: string; videoTime: number }> = {
  [goods.frenchFridge.spuId]: { videoUrl: '/services/videos/french-fridge.mp4', videoTime: 9 }
}

const protectDesc =
  '价保期内，同一商品在本商城出现降价，可在订单详情申请补偿差价；秒杀、拼团等限量活动价不在价保范围内。'

/**
 * Amounts leave here in fen, unlike the sku's own prices, which skuInfo passes on unconverted.
 */
function campaignInfo(campaign: Campaign, sku: Sku): SkuCampaignInfo {
  const { campaignId, type, name, beginTime, endTime, steps, preSale } = campaign
  // The shape depends on the type: a newcomer campaign carries one price, falling back to the
  // normal one, while others list their steps. A campaign without steps leaves this undefined.
  const campaignDetails =
    type === CampaignTypeEnums.NEW_USER
      ? [{ price: toFen(sku.newcomerPrice ?? sku.price) }]
      : steps?.map(({ count, factor }) => ({ satisyCount: count, discount: factor }))
  // The discount includes the deposit: a deposit of 100 that saves 200 more gives a discount of
  // 300, sent as fen. Without a pre-sale this is undefined, and spreading it below adds no fields.
  const windows = preSale && {
    prePayBeginTimeTs: beginTime,
    prePayEndTimeTs: endTime,
    finalPayBeginTimeTs: preSale.balanceFrom,
    finalPayEndTimeTs: preSale.balanceUntil,
    deposit: toFen(preSale.deposit),
    discount: toFen(plus(preSale.deposit, preSale.saving)),
    allowCoupon: Number(preSale.allowsCoupons)
  }
  const facts = { campaignId, campaignType: type, campaignName: name, beginTimeTs: beginTime, skuId: sku.skuId }
  return { ...facts, campaignDetails, ...windows }
}

/** The same for everybody: the page decides who is a newcomer. Group and seckill prices have pages of their own. */
const campaignsOf = ({ skuId }: Sku) =>
  campaigns.current.filter(
    (one) => one.skuIds.includes(skuId) && one.price === undefined && (one.preSale || isRunning(one))
  )

/** Others of its kind first, then its neighbours on the shelf. */
function relatedTo(sku: Sku) {
  // Its own kind gets 0, and others get the gap between the ids, so 103 seen from 100 is 3.
  // Different ids are at least 1 apart, which keeps every other kind behind.
  const distance = (other: Sku) => (other.art === sku.art ? 0 : Math.abs(other.skuId - sku.skuId))
  // The filter makes a new array, so sorting it leaves the shop's list in order. Sorting is
  // stable: goods at an equal distance keep their shelf order. Other variants of the same product
  // are excluded by spuId, and virtual goods are only related to virtual ones.
  return listedSkus()
    .filter((other) => other.spuId !== sku.spuId && other.stock > 0 && isVirtual(other) === isVirtual(sku))
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, 6)
    .map((one) => ({
      skuId: one.skuId,
      mainImg: one.img,
      skuName: one.name,
      skuPrice: reducedPriceOf(one) ?? one.price
    }))
}

function skuInfo(sku: Sku): SkuTradeInfo {
  const { skuId, name, desc, price, plusPrice, stock, type, subType, feedbackCoins, deliveryFee, protectDays } = sku
  const isOwn = sku.provider === providers.own
  // Without a reduced price this is falsy and its spread adds nothing, so the page finds no
  // preferential fields at all. With one, the description and the period come along with the
  // price.
  const special = reducedPriceOf(sku) && {
    preferentialPrice: sku.reduced,
    preferentialDesc: sku.reduction,
    preferentialStartTime: sku.reducedFrom,
    preferentialEndTime: sku.reducedUntil
  }
  return {
    ...{ skuId, name, desc, price, plusPrice, stock, type, subType, feedbackCoins, deliveryFee, protectDays },
    ...special,
    specification: Object.values(sku.specs).join(' '),
    specificationImg: sku.img,
    newPrice: sku.newcomerPrice,
    deductionPrice: sku.coins,
    plusType: isOwn ? 1 : 2,
    goodsTitle: isOwn ? 1 : 2,
    salesNum: sku.sold,
    status: statusOfSku(sku),
    protectDesc: protectDays ? protectDesc : undefined,
    skuCampaignInfos: campaignsOf(sku).map((campaign) => campaignInfo(campaign, sku)),
    relatedSkuInfos: relatedTo(sku)
  }
}

/**
 * Takes either id, and skuId wins if both are given.
 */
export function productOf({ skuId, spuId = '' }: { skuId?: number | string; spuId?: number | string }) {
  // A sku id is first turned into its product's id, so that the answer holds all the variants and
  // not just the one asked for.
  const skus = skusOfProduct(skuId ? skuOf(skuId).spuId : spuId)
  // The first variant speaks for the product: its name, description and pictures become the shared
  // ones. If there is none, the product does not exist.
  const [first] = skus
  if (!first) throw new Refusal('商品不存在')
  // The variant with the lowest newcomer price: of 1999 and 1799, the second. Filtering copies the
  // list, so the sort does not change the order of skuTradeInfos. If no variant has such a price,
  // gift is undefined and both minGift fields stay empty.
  const [gift] = skus
    .filter((sku) => sku.newcomerPrice)
    .sort((a, b) => Number(a.newcomerPrice) - Number(b.newcomerPrice))
  // bestSkuId is the first variant in stock. When all are sold out it falls back to the first one,
  // so it is never empty.
  return {
    spuTradeInfo: {
      spuId: first.spuId,
      spuName: first.name,
      desc: first.desc,
      images: headPicturesOf(first),
      marketingImgs: marketingPicturesOf(first),
      ...videos[first.spuId]
    },
    skuTradeInfos: skus.map(skuInfo),
    bestSkuId: (skus.find(({ stock }) => stock > 0) ?? first).skuId,
    timeStamp: clock.now(),
    minGiftPrice: gift?.newcomerPrice,
    minGiftSkuId: gift?.skuId
  } satisfies ProductDetailReply
}

/**
 * Covers the states up to the open balance. Any other state is answered with the fallback that
 * preSaleInfo gives.
 */
const paymentOf: Record<number, number> = {
  [orderStatusTypes.ORDER_WAIT_PAY]: OrderGoodsPaymentStatus.TO_PAY_DEPOSIT,
  [orderStatusTypes.ORDER_DEPOSIT_PAID]: OrderGoodsPaymentStatus.HAVE_TO_PAY_DEPOSIT,
  [orderStatusTypes.ORDER_BALANCE_TO_BE_PAID]: OrderGoodsPaymentStatus.HAVE_BEEN_CONFIRMED_FOR_PAYMENT
}

function preSaleInfo({ query, user }: ServiceRequest): PreSaleInfo | null {
  const [sku, campaign] = [skuOf(query.skuId ?? ''), findCampaign(query.campaignId)]
  // An unknown campaign, or one that is no pre-sale, is answered with null and not refused.
  if (!campaign?.preSale) return null
  const { deposit, saving, balanceFrom, balanceUntil, allowsCoupons } = campaign.preSale
  // An order belongs to the campaign of its first line. Closed orders count neither in the total
  // nor among the customer's own.
  const all = allOrders().filter(
    ({ lines, status }) =>
      lines[0]?.campaign?.campaignId === campaign.campaignId && status !== orderStatusTypes.ORDER_CLOSE
  )
  // includes compares objects by identity, so this works only while ordersOf and allOrders hand
  // out the same order objects. A visitor who is not signed in has no orders here.
  const own = user ? ordersOf(user).filter((order) => all.includes(order)) : []
  // For a price of 5000, a deposit of 100 and a saving of 200, promotion is 300 and balance 4700.
  // Exactly one payment means that the deposit is paid and the balance still open. Before the
  // campaign begins totalOrder is 0; afterwards the orders are added to a base of 326, so three
  // make 329.
  return {
    skuId: sku.skuId,
    currentTimeStamp: clock.now(),
    depositST: campaign.beginTime,
    depositET: campaign.endTime,
    balanceST: balanceFrom,
    balanceET: balanceUntil,
    deposit,
    promotion: plus(deposit, saving),
    balance: minus(sku.price, deposit, saving),
    desc: '定金支付后不可退，请在尾款时间内完成支付，付清后7天内发货',
    allowCoupon: allowsCoupons,
    campaignStock: sku.stock,
    waitPayBalanceOrderCount: own.filter(({ payments }) => payments.length === 1).length,
    participantPreSaleList: own.map(({ orderCode, status }) => ({
      orderCode,
      status: paymentOf[status] ?? OrderGoodsPaymentStatus.HAVE_TO_PAY_BALANCE_PAYMENT
    })),
    totalOrder: phaseOf(campaign) === 'coming' ? 0 : 326 + all.length,
    showImg: headPicturesOf(sku).slice(1),
    detailImg: descriptionPicturesOf(sku),
    shareTitle: `${campaign.name} ${sku.name}`,
    shareDesc: sku.desc,
    shareImage: marketingPicturesOf(sku)[0]
  }
}

export const routes: Route[] = [
  serve(api.PRODUCT_DETAIL, ({ query }) => succeed(productOf(query))),
  serve(api.CAN_BE_SELLABLE, ({ body }, divisionCode) => {
    // Every sku must be deliverable to the division; a single one out of reach gives '1002'. An
    // empty list passes, because every is true for no elements.
    const isReached = body.skuIds.every((skuId: number) => reaches(skuOf(skuId), divisionCode))
    return succeed({ code: isReached ? '1001' : '1002' })
  }),
  serve(api.PRE_SALE_PRODUCT_INFO, (request) => succeed(preSaleInfo(request)))
]
