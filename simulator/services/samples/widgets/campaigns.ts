import { DAY } from '../../world'
import { drawing } from '../drawing'
import { type Good, goods } from '../goods'
import { group, item, toAction, toLayout, widget } from '../layoutRecords'

const grouped = (good: Good, campaignId: number, price: number, people: number) =>
  item({ img: good.img, name: good.name, act_id: campaignId, grouponPirce: price, groupPersonCount: people })

export const groupPurchases = widget('GROUP_PURCHASE', '拼团更划算', { displayStyle: '2' }, [
  group(
    grouped(goods.cooker, 6101, 369, 3),
    grouped(goods.humidifier, 6102, 259, 2),
    grouped(goods.speaker, 6103, 169, 5)
  )
])

const onSale = (good: Good, campaignId: number) =>
  item({ seckill_campaign_id: campaignId, skuName: good.name, img: good.img, sku_id: good.skuId })

export const seckill = widget(
  'SEC_KILL',
  '整点秒杀',
  { img: drawing('coupon', 710, 96, '整点秒杀', 1), module_name: '整点秒杀', content: toLayout(9002) },
  [onSale(goods.miniWasher, 6201), onSale(goods.heater, 6202)]
)

export const seckillProducts = widget(
  'SECKILL_PRODUCT',
  '秒杀好物',
  {
    module_name: '秒杀好物',
    subTitle: '低至5折',
    desc: '更多秒杀',
    displayType: '1',
    recommendStyle: '1',
    imgs: { img1: drawing('home', 710, 420, '', 1), img2: drawing('home', 710, 260, '', 1) },
    content: toLayout(9002)
  },
  [item({ id: '6201' }), item({ id: '6202' }), item({ id: '6203' })]
)

export const countDown = widget('COUNT_DOWN', '大促倒计时', {
  bgImg: drawing('gift', 750, 160, '焕新季|距活动结束', 1),
  endImg: drawing('gift', 750, 160, '活动已结束', 2),
  endTime: String(Date.now() + 3 * DAY),
  module_name: '大促倒计时',
  content: toLayout(9002)
})

const coupon = (couponId: number, words: string) =>
  item({
    couponId,
    beforeImg: drawing('coupon', 348, 160, words, 1),
    afterImg: drawing('coupon', 348, 160, '去使用', 2),
    content: toLayout(9002)
  })

export const coupons = widget('COUPON', '满减神券', { overspread: '0' }, [
  coupon(7101, '满1000减80'),
  coupon(7102, '满3000减300')
])

export const couponPack = widget(
  'COUPON_PACK',
  '新人券包',
  {
    style: '1',
    couponPackId: '7201',
    unReceivedImg: {
      img1: drawing('coupon', 750, 420, '1288元新人券包', 1),
      img2: drawing('gift', 750, 120, '一键领取', 1)
    },
    receivedImg: drawing('coupon', 750, 420, '我的券包', 2)
  },
  [item({ couponId: 7101, content: toLayout(9002) }), item({ couponId: 7103, content: toLayout(9002) })]
)

export const couponHours = widget('COUPON_TIMING', '整点抢券', {
  couponPackId: '7202',
  beforeImg: drawing('coupon', 670, 160, '', 1),
  afterImg: drawing('coupon', 670, 160, '', 2),
  content: toAction(108002)
})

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
