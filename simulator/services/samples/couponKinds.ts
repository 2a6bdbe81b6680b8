import { couponType, couponUserIdentity } from '../../../src/foundation/enums/CouponEnums'
import { type Good, goods } from './goods'
import { specialGoods } from './specialGoods'

/** What all coupons of one campaign have in common. Amounts in yuan. */
export interface CouponKind {
  cmpnId: number
  /** One of couponType. */
  type: string
  name: string
  des: string
  couponAmount: number
  /** What its goods must cost together; 0 is no threshold. */
  satisfyAmount: number
  /** The only goods that it is for; none is all. */
  skuIds: number[]
  excludedSkuIds: number[]
  /** Who may receive and use it: one of couponUserIdentity. */
  audience: string
  /** One that isn't stackable takes the place of reduced prices, member prices and campaigns on its goods. */
  stackable: boolean
  /** How long it lasts once it is received. */
  days: number
  /** How many can still be received. */
  stock: number
  /** Anyone of its audience may take it from a product's page. */
  isOnOffer?: boolean
  /** Its campaign has not begun: nobody can receive it, and only a product's plan tells of it. */
  isComing?: boolean
  /** It can be received during one hour only: the one that begins so many hours after the world's first. */
  hour?: number
  /** What it costs. Such a coupon can be had as often as it is paid for. */
  coins?: number
  redeemCode?: string
  giftSkuId?: number
}

type Extras = Partial<CouponKind>

const kind = (cmpnId: number, type: string, name: string, couponAmount: number, extras: Extras): CouponKind => ({
  cmpnId,
  type,
  name,
  des: '每笔订单限用一张，不找零，不兑现。',
  couponAmount,
  satisfyAmount: 0,
  skuIds: [],
  excludedSkuIds: [],
  audience: couponUserIdentity.ALL,
  stackable: true,
  days: 14,
  stock: 5000,
  ...extras
})

const direct = (cmpnId: number, name: string, amount: number, extras: Extras = {}) =>
  kind(cmpnId, couponType.COUPON_DISCOUNT, name, amount, extras)

const over = (cmpnId: number, name: string, satisfyAmount: number, amount: number, extras: Extras = {}) =>
  kind(cmpnId, couponType.COUPON_SATISFY_DISCOUNT, name, amount, { satisfyAmount, ...extras })

const idsOf = (...some: Good[]) => some.map(({ skuId }) => skuId)
const forMembers = { audience: couponUserIdentity.PLUS_CONSUMPTION }

export const couponKinds = {
  over1000: over(7101, '全场满1000减80', 1000, 80, { isOnOffer: true }),
  over3000: over(7102, '全场满3000减300', 3000, 300, { isOnOffer: true }),
  newcomer: direct(7103, '新人专享50元券', 50, { audience: couponUserIdentity.NO_CONSUMPTION, isOnOffer: true }),
  fridges: over(7104, '冰箱焕新满4000减600', 4000, 600, {
    skuIds: idsOf(goods.fridge, specialGoods.silverFridge, goods.frenchFridge, goods.mintFridge),
    stackable: false,
    des: '仅限指定冰箱使用，不与直降、会员价及其他活动同享。',
    isOnOffer: true,
    stock: 36
  }),
  runOut: direct(7105, '扫拖机器人200元券', 200, { skuIds: idsOf(goods.vacuum), isOnOffer: true, stock: 0 }),
  delivery: kind(7106, couponType.COUPON_DELIVERY_FEE, '运费券', 6, { des: '可抵扣订单运费。' }),
  oldGift: kind(7107, couponType.COUPON_GIFT, '洗衣液赠品券', 0, { giftSkuId: goods.detergent.skuId }),
  unlimited: kind(7108, couponType.COUPON_UNLIMITED, '智能音箱无门槛券', 100, {
    skuIds: idsOf(goods.speaker),
    days: 3
  }),
  gift: kind(7109, couponType.COUPON_GIFT2, '恒温电水壶赠品券', 0, {
    satisfyAmount: 2000,
    giftSkuId: goods.kettle.skuId,
    excludedSkuIds: idsOf(goods.tv, goods.largeTv),
    des: '下单时使用，赠品随订单发出。'
  }),
  rebate: over(7110, '满返100元券', 500, 100, { days: 30 }),
  byCode: direct(7111, '兑换码专享30元券', 30, { redeemCode: 'LANDUO30' }),
  small: direct(7112, '5.5元无门槛券', 5.5),
  /** Comes with the member card, and can be used on the order that buys the card. */
  withCard: over(7113, '开卡礼满1000减100', 1000, 100, { ...forMembers, days: 30 }),
  coming: over(7114, '年货节洗护满2000减400', 2000, 400, { skuIds: idsOf(goods.washer), isComing: true }),
  forCoins: direct(7301, '20元无门槛券', 20, { coins: 18, stock: 200 }),
  membersForCoins: over(7302, '会员满500减60', 500, 60, { ...forMembers, coins: 30, stock: 80 }),
  newcomersForCoins: direct(7303, '新人5元无门槛券', 5, {
    audience: couponUserIdentity.NO_CONSUMPTION,
    coins: 1,
    stock: 500
  }),
  runOutForCoins: over(7304, '满2000减200', 2000, 200, { coins: 100, stock: 0 })
} satisfies Record<string, CouponKind>

export interface CouponPack {
  packId: number
  kinds: CouponKind[]
  rules: string[]
}

const usageRules = [
  '2. 优惠券自领取之日起14天内有效，可在“我的 - 优惠券”中查看。',
  '3. 每笔订单限用一张商品券，不找零，不兑现；拼团、秒杀商品不可用券。',
  '4. 订单取消后，未过期的优惠券将退回账户。'
]
const packRules = ['1. 每个账号限领一次，券包内的优惠券数量有限，领完即止。', ...usageRules]

const ofTheHour = (hour: number) => [
  over(7400 + 2 * hour, '整点券 满999可用', 999, 120 + 10 * hour, { hour, stock: 200 }),
  over(7401 + 2 * hour, '整点券 满299可用', 299, 40, { hour, stock: 500 })
]

export const couponPacks = {
  renewal: {
    packId: 7201,
    rules: packRules,
    kinds: [
      direct(7121, '焕新礼包8.8元券', 8.8),
      over(7122, '焕新礼包满599减50', 599, 50),
      over(7123, '焕新礼包满1999减200', 1999, 200),
      over(7124, '焕新礼包满4999减500', 4999, 500, { stock: 0 })
    ]
  },
  hourly: {
    packId: 7202,
    rules: ['1. 每个整点开抢，每场每种限领一张，抢完即止。', ...usageRules],
    kinds: [0, 1, 2, 3, 4, 5, 6, 7].flatMap(ofTheHour)
  },
  care: {
    packId: 7203,
    rules: packRules,
    kinds: [
      over(7125, '保养礼包满99减15', 99, 15),
      over(7126, '保养礼包满299减40', 299, 40),
      kind(7127, couponType.COUPON_DELIVERY_FEE, '耗材运费券', 6, { des: '可抵扣订单运费。' })
    ]
  }
} satisfies Record<string, CouponPack>
