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
  forCoins: direct(7301, '20元无门槛券', 20),
  membersForCoins: over(7302, '会员满500减60', 500, 60, forMembers)
} satisfies Record<string, CouponKind>
