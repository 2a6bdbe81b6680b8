/*
 * Serves the flash sale pages: the detail of one seckill, its participants, the purchase attempt,
 * and the venue with its time slots and products. Campaigns, stock and won qualifications live in
 * the shop modules; this code turns them into the records the pages expect. The venue works in two
 * steps: the slot list hands out a clusterId, and the page sends it back to get the products of
 * that slot. Both steps derive the id with the same function, which is what ties them together.
 */
import type { SecKillCampaign } from '../../../src/promotions/seckill/details/records'
import type { SecKillVenueCluster } from '../../../src/promotions/seckill/venues/SecKillVenuesHandler'
import { api, portable } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { providers } from '../samples/goods'
import { seckillTerms } from '../samples/offers'
import { headPicturesOf } from '../samples/productPictures'
import { type Campaign, isRunning } from '../shop/campaigns'
import { skuOf } from '../shop/goods'
import { allSeckills, audienceOf, piecesLeft, qualificationOf, seckillOf, winSeckill } from '../shop/seckills'
import { clock, DAY, HOUR } from '../world'
import { productOf } from './products'

/**
 * Up to and including this many pieces in total, the venue shows the stock.
 */
const SCARCE = 100

const rules = [
  '秒杀商品数量有限，先到先得，每次限购1件。',
  '抢购成功后资格保留5分钟，超时未支付将自动取消订单。',
  '秒杀价不与优惠券、会员价等其他优惠同享。',
  '提前设置好收货地址，可以更快完成下单。'
]

const crowd = ['王**', '李思远', '橘猫的厨房', '张**', '赵雨桐', '吴**', '徐嘉怡'].map((nickname) => ({
  nickname,
  headImg: `/services/pictures/portrait-${nickname.replaceAll('*', '')}.svg`
}))

/**
 * A seckill is shown through its first SKU; further ids in the campaign are ignored here.
 */
const skuIn = ({ skuIds }: Campaign) => skuOf(skuIds[0] ?? 0)
/**
 * Computed from the campaign alone, so the detail page and the venue show the same number.
 * Campaign 205 with 10 sold gives 120 + 5 * 37 + 10 * 9 = 395.
 */
const interestIn = ({ campaignId, quota }: Campaign) => 120 + (campaignId % 100) * 37 + (quota?.sold ?? 0) * 9

function campaignFor({ user }: ServiceRequest, campaignId = ''): SecKillCampaign {
  const campaign = seckillOf(campaignId)
  const sku = skuIn(campaign)
  const { skuId, spuId, name, desc, deliveryFee } = sku
  const { videoUrl, videoTime } = productOf({ skuId }).spuTradeInfo
  // Stays undefined for a guest. Below, no qualification becomes 0, one without an order 1, and
  // one with an order 2.
  const held = user && qualificationOf(user, campaign)
  // Earlier rounds count as one a day. With 3 of them, campaign 12 gets instanceId 1203 and idx 4,
  // and its beginTime lies 3 days before the startTime of this round. The instanceId stays
  // distinct between campaigns only while there are fewer than 100 rounds.
  const earlierRounds = seckillTerms[campaign.campaignId]?.earlierRounds ?? 0
  return {
    campaignId: campaign.campaignId,
    campaignName: campaign.name,
    instanceId: campaign.campaignId * 100 + earlierRounds,
    idx: earlierRounds + 1,
    commodity: {
      ...{ skuId, spuId, desc, deliveryFee, videoUrl, videoTime },
      skuName: name,
      imgList: headPicturesOf(sku),
      price: campaign.price,
      originalPrice: sku.price,
      stock: piecesLeft(campaign),
      goodsTitle: sku.provider === providers.own ? 1 : 2
    },
    interestNum: interestIn(campaign),
    currentTime: clock.now(),
    beginTime: campaign.beginTime - earlierRounds * DAY,
    startTime: campaign.beginTime,
    endTime: campaign.endTime,
    rules,
    shareInfo: { shareTitle: `${campaign.price}元秒杀 ${name}`, shareDesc: desc, shareImg: sku.img },
    targetUserScope: audienceOf(campaign),
    hasSubmitQualification: held ? (held.order ? 2 : 1) : 0,
    qualificationExpiredTime: held?.expires,
    orderCode: held?.order?.orderCode
  }
}

function participants({ query }: ServiceRequest, campaignId = '') {
  const campaign = seckillOf(campaignId)
  // Status 2 shows no more people than pieces sold, and at most three.
  if (query.status === '2') return crowd.slice(0, Math.min(3, campaign.quota?.sold ?? 0))
  // Before and after the sale only the last four of the crowd appear.
  return isRunning(campaign) ? crowd : crowd.slice(3)
}

/**
 * The percentage is rounded down, so it cannot reach 100 while a piece is left: 30 pieces with 7
 * left give floor(100 * 23 / 30) = 76. Without a quota the divisor becomes 1, which avoids a
 * division by zero.
 */
export function seckillProductOf(campaign: Campaign) {
  const { skuId, name, desc, img, price } = skuIn(campaign)
  const [allCount, productCount] = [campaign.quota?.count ?? 0, piecesLeft(campaign)]
  return {
    ...{ skuId, allCount, productCount },
    campaignId: campaign.campaignId,
    productName: name,
    sellPoint: desc,
    imgUrl: img,
    seckillPrice: campaign.price ?? price,
    originalPrice: price,
    showStock: Number(allCount <= SCARCE),
    seckillPercentage: Math.floor((100 * (allCount - productCount)) / (allCount || 1)),
    interestNum: interestIn(campaign),
    targetUserScope: audienceOf(campaign)
  }
}

/** The seckills that begin in one hour make a slot. */
const slotIdOf = ({ beginTime }: Campaign) => Math.floor(beginTime / HOUR)

/** In the order of the tabs. */
const phases = [
  { status: 2, clusterStatusName: '抢购中', holds: (campaign: Campaign) => isRunning(campaign) },
  { status: 1, clusterStatusName: '即将开始', holds: ({ beginTime }: Campaign) => clock.now() < beginTime },
  { status: 4, clusterStatusName: '已结束', holds: ({ endTime }: Campaign) => clock.now() >= endTime }
]

function slots(): SecKillVenueCluster[] {
  // The Map keeps one campaign for each slot, the last one listed. Its times then decide the phase
  // and the clock time shown for the whole slot. Begin times of 2.5 and 2.9 hours both fall into
  // slot 2.
  const leaders = [...new Map(allSeckills().map((one) => [slotIdOf(one), one])).values()]
  leaders.sort((a, b) => a.beginTime - b.beginTime)
  // Taking holds out of the phase keeps the test function out of the response. Inside each phase
  // the leaders stay in order of begin time, as sorted above.
  return phases.flatMap(({ holds, ...phase }) =>
    leaders.filter(holds).map((campaign) => ({
      ...phase,
      clusterId: slotIdOf(campaign),
      beginTime: new Date(campaign.beginTime).toTimeString().slice(0, 5),
      beginTimeStamp: campaign.beginTime,
      endTimeStamp: campaign.endTime,
      nowTimeStamp: clock.now()
    }))
  )
}

/** What is sold out stands last. */
const productsIn = (clusterId: number) =>
  allSeckills()
    .filter((campaign) => slotIdOf(campaign) === clusterId)
    .map(seckillProductOf)
    .sort((a, b) => Math.sign(b.productCount) - Math.sign(a.productCount))

/**
 * The clusterId arrives as text and is compared strictly with a number, so it has to be converted
 * first.
 */
export const routes: Route[] = [
  serve(portable.SECKILL_INITDATA, (request, campaignId) => succeed(campaignFor(request, campaignId))),
  serve(api.SEC_KILL_USER, (request, campaignId) => succeed(participants(request, campaignId))),
  serve(api.SECKILL_LIMITING, (_request, campaignId) => {
    const campaign = seckillOf(campaignId)
    return succeed({ status: seckillTerms[campaign.campaignId]?.isCrowded ? 1 : 0 })
  }),
  serve(api.SNAPPEDPIMMEDIATELY, (request, campaignId) => {
    // The resultCode below is fixed; a failed attempt can reach the page only as an error thrown
    // from this line.
    winSeckill(signedIn(request), seckillOf(campaignId))
    return succeed({ resultCode: 1 })
  }),
  serve(portable.SECKILL_VENUES_LIST, () => succeed(slots())),
  serve(portable.SECKILL_VENUES_PRODUCT_LIST, ({ query }) => succeed(productsIn(Number(query.clusterId))))
]
