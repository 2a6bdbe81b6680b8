/*
 * Samples of the flash-sale pages, with one offer for each state of a sale, and of the coupon page
 * that is opened with its coupon as a parameter. The `page` helper covers the detail page, while
 * the objects built above the list are the larger parameters of the other two.
 */
import { couponKinds } from '../services/samples/couponKinds'
import { goods } from '../services/samples/goods'
import { type Offer, seckillOffers as offers } from '../services/samples/offers'
import type { SceneSample } from './samples'

const [member, regular, visitor] = ['10001', '10002', null]

function page(name: string, { campaignId }: Offer, user: string | null, shows: string): SceneSample {
  return { scene: 'SecKillDetailPage', name, params: { campaignId }, user, shows, hosts: ['android'] }
}

const crowded = offers.jadeCooker
/**
 * Ties the good to the campaign of the same offer, so both have to come from `crowded`.
 */
const line = { skuId: crowded.good.skuId, quantity: 1, campaignId: crowded.campaignId }

const { cmpnId, name, couponAmount } = couponKinds.unlimited
/**
 * Handed to the page whole, so name, amount and definition id are taken from the coupon kind to
 * agree with it. The id has to become a string here. The end is counted from when this module is
 * loaded, 20 hours or 72,000,000 ms ahead.
 */
const couponData = {
  skuId: goods.speaker.skuId,
  instanceId: 1000106,
  received: true,
  couponDefId: String(cmpnId),
  couponName: name,
  couponDesc: '无金额门槛',
  couponAmount,
  couponInvalidTime: Date.now() + 20 * 60 * 60 * 1000
}

export const samples: SceneSample[] = [
  { scene: 'SecKillDetailPage', params: { campaignId: offers.miniWasher.campaignId }, shows: '立即抢购' },
  page('coming', offers.projector, regular, '即将开抢'),
  page('nextRound', offers.floorWasher, regular, '距下一场活动开始'),
  page('soldOut', offers.soundbar, regular, '已售罄'),
  page('over', offers.gasHeater, regular, '秒杀已结束'),
  page('members', offers.wineCabinet, regular, '开通PLUS会员'),
  page('newcomers', offers.coffeeMachine, visitor, '新人享大额红包，首单低至5折起'),
  // The qualification lapses five minutes after the services have started.
  page('unpaid', offers.champagneLock, member, '待付款'),
  {
    scene: 'SeckillMiddlePage',
    params: { item: { purchaseList: [line], middlePageType: '1' } },
    shows: '当前秒杀商品太火爆了，请稍后重试',
    isEmpty: true
  },
  { scene: 'SeckillVenuesPage', shows: '离本场结束' },
  { scene: 'CouponDetailsPage', params: { skuId: couponData.skuId, couponData }, user: member, shows: '立即购买' }
]
