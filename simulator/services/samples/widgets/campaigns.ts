/*
 * Builds the promotional widgets of sample pages: group purchases, seckills, a countdown and
 * coupons. Small helpers turn an offer, a coupon or a pack into items, and `widget` joins these to
 * a title and settings. Ids and prices are read from the shared offers, so a widget names the same
 * campaigns as the rest of the samples. Everything is built once, when the module loads.
 */
import { DAY } from '../../world'
import { type CouponKind, type CouponPack, couponKinds, couponPacks } from '../couponKinds'
import { drawing } from '../drawing'
import { goods } from '../goods'
import { type GroupOffer, groupOffers } from '../groupOffers'
import { group, item, toAction, toLayout, widget } from '../layoutRecords'
import { type Offer, seckillOffers } from '../offers'

/**
 * `grouponPirce` is the price for the group, taken from the offer and not from the good.
 */
const grouped = ({ good, campaignId, price, people }: GroupOffer) =>
  item({ img: good.img, name: good.name, act_id: campaignId, grouponPirce: price, groupPersonCount: people })

const { humidifier, fan, camera, smartScreen, dehumidifier, waterDispenser } = groupOffers

/**
 * The offers are wrapped in one `group`, so the widget's list has a single entry; the seckill and
 * coupon widgets list their items directly.
 */
export const groupPurchases = widget('GROUP_PURCHASE', '拼团更划算', { displayStyle: '2' }, [
  group(grouped(humidifier), grouped(fan), grouped(camera), grouped(smartScreen))
])

export const groupStrip = widget('GROUP_PURCHASE', '拼团更划算', { displayStyle: '3' }, [
  group(grouped(fan), grouped(humidifier), grouped(camera), grouped(dehumidifier), grouped(waterDispenser))
])

export const neighbourGroups = widget('GROUP_PURCHASE', '邻里拼团', { displayStyle: '1' }, [
  group(grouped(waterDispenser), grouped(dehumidifier))
])

const onSale = ({ good, campaignId }: Offer) =>
  item({ seckill_campaign_id: campaignId, skuName: good.name, img: good.img, sku_id: good.skuId })

/**
 * The three offers differ in state: the washer is partly sold, the projector starts two hours
 * after the world does, and all 50 soundbars are gone.
 */
export const seckill = widget(
  'SEC_KILL',
  '整点秒杀',
  {
    img: drawing('flash', 710, 120, '整点秒杀|限时限量 先到先得', 1),
    module_name: '整点秒杀',
    content: toLayout(9002)
  },
  [seckillOffers.miniWasher, seckillOffers.projector, seckillOffers.soundbar].map(onSale)
)

/**
 * Shared by both product widgets. They spread it first, so their own keys win: `seckillVenue`
 * replaces the link to layout 9002 with an action.
 */
const seckillBlock = {
  moduleNameColor: '#D73C39',
  subTitleColor: '#A15849',
  desc: '更多秒杀',
  descColor: '#A15849',
  imgs: { img1: drawing('glow', 710, 460), img2: drawing('glow', 710, 270) },
  content: toLayout(9002)
}

/**
 * Items carry the campaign id alone, without the name, picture and SKU that `onSale` writes.
 */
export const seckillProducts = widget(
  'SECKILL_PRODUCT',
  '秒杀好物',
  { ...seckillBlock, module_name: '秒杀好物', subTitle: '限量抢购', displayType: '2', recommendStyle: '1' },
  [seckillOffers.stickVacuum, seckillOffers.robot, seckillOffers.jadeCooker].map(({ campaignId }) =>
    item({ id: campaignId })
  )
)

/** The service chooses the products. */
export const seckillVenue = widget('SECKILL_PRODUCT', '限时秒杀', {
  ...seckillBlock,
  module_name: '限时秒杀',
  subTitle: '本场正在疯抢',
  content: toAction(105001),
  displayType: '1',
  recommendStyle: '2'
})

/**
 * `endTime` is milliseconds as a string, set three days after the module loads. It doesn't move
 * with later requests, so a process that runs longer shows the countdown as over.
 */
export const countDown = widget('COUNT_DOWN', '大促倒计时', {
  bgImg: drawing('gift', 750, 160, '焕新季|距活动结束', 1),
  endImg: drawing('gift', 750, 160, '活动已结束', 2),
  endTime: String(Date.now() + 3 * DAY),
  module_name: '大促倒计时',
  content: toLayout(9002)
})

/**
 * Draws the same amount and condition twice, on a ticket to claim and on one already held, so both
 * pictures follow the coupon's figures.
 */
const coupon = ({ cmpnId, couponAmount, satisfyAmount }: CouponKind) =>
  item({
    couponId: cmpnId,
    beforeImg: drawing('ticket', 350, 140, `立即领取|${couponAmount}|满${satisfyAmount}元可用`),
    afterImg: drawing('heldTicket', 350, 140, `去使用|${couponAmount}|满${satisfyAmount}元可用`),
    content: toLayout(9002)
  })

export const coupons = widget(
  'COUPON',
  '满减神券',
  { overspread: '0' },
  [couponKinds.over1000, couponKinds.over3000].map(coupon)
)

/**
 * Items of a pack have no pictures, since the pack is drawn as a whole.
 */
const itemsOf = ({ kinds }: CouponPack) =>
  kinds.map(({ cmpnId }) => item({ couponId: cmpnId, content: toLayout(9002) }))

/**
 * This style has two pictures before the claim, a panel and its button; the care pack's style has
 * one banner.
 */
export const couponPack = widget(
  'COUPON_PACK',
  '焕新券包',
  {
    style: '1',
    couponPackId: couponPacks.renewal.packId,
    unReceivedImg: {
      img1: drawing('packPanel', 710, 520, '焕新大礼包|大额神券 一键全领'),
      img2: drawing('packButton', 710, 168, '一键领取')
    },
    receivedImg: drawing('packPanel', 710, 408, '礼包已到账|下单时自动抵扣')
  },
  itemsOf(couponPacks.renewal)
)

/**
 * The banner's "3 coupons, 61 yuan in all" is plain text. It has to be changed by hand when the
 * kinds in the care pack change.
 */
export const carePack = widget(
  'COUPON_PACK',
  '保养券包',
  {
    style: '2',
    couponPackId: couponPacks.care.packId,
    unReceivedImg: { img1: drawing('packBanner', 750, 200, '家电保养礼包|3张券共61元 点击领取') },
    receivedImg: drawing('packPanel', 600, 800, '领取成功|已放入你的账户')
  },
  itemsOf(couponPacks.care)
)

/**
 * Has no items: the coupons are reached through the pack's id.
 */
export const couponHours = widget('COUPON_TIMING', '整点抢券', {
  couponPackId: couponPacks.hourly.packId,
  bk_gradient_color: ['#F2553F', '#FF8A70'],
  beforeImg: drawing('ticket', 710, 152, '立即抢'),
  afterImg: drawing('heldTicket', 710, 152, '去使用'),
  content: toAction(108002)
})

/**
 * Shows the goods' full `price`, in yuan, and not a reduced one.
 */
export const unlimitedCoupons = widget('COUPON_UNLIMITED', '无限券专区', { style: '1' }, [
  item({
    sku_id: goods.cooker.skuId,
    name: goods.cooker.name,
    img: goods.cooker.img,
    priceUnitYuan: goods.cooker.price
  }),
  item({
    sku_id: goods.speaker.skuId,
    name: goods.speaker.name,
    img: goods.speaker.img,
    priceUnitYuan: goods.speaker.price
  })
])
