import { beforeEach, expect, test } from 'vitest'
import { couponStatus } from '../../../src/foundation/enums/CouponEnums'
import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { type CouponKind, couponKinds } from '../samples/couponKinds'
import { type Good, goods } from '../samples/goods'
import { specialGoods } from '../samples/specialGoods'
import { clock, DAY, HOUR, newWorld } from '../world'
import { addAddress, addressesOf, removeAddress } from './addresses'
import { campaignIds, phaseOf, preSaleOf } from './campaigns'
import { addToCart, cartOf, changeCartLine, piecesInCart } from './cart'
import { coinsOf } from './coins'
import { couponsOf, receiveCoupon, redeemCoupon, unusedCouponsOf } from './coupons'
import { isMember, shoppers, type Who } from './customers'
import { skuOf } from './goods'
import type { Line } from './linePrices'
import { minus, plus } from './money'
import { closeOrder, confirmBalance, payOrder, placeOrder, receiveOrder, shipOrder, type Wish } from './orderSteps'
import { allOrders, amountDue, ordersOf } from './orders'
import { type Amounts, type Choices, priceLines, usableCoupons } from './pricing'

beforeEach(newWorld)

const { member, regular, newcomer } = shoppers
const { descaler, memberCard, preSaleDeposit } = specialGoods
const line = ({ skuId }: Good, quantity = 1, campaignId?: number): Line => ({ skuId, quantity, campaignId })
const using = (...coupons: CouponKind[]) => ({ coupons })
const held = (who: Who, kind: CouponKind) => unusedCouponsOf(who).filter(({ cmpnId }) => cmpnId === kind.cmpnId)
const order = (who: Who, wish: Wish) => placeOrder(who, { receiver: addressesOf(member)[0], ...wish })

function expectToAddUp(sum: Amounts) {
  const charged = plus(sum.prodPrice, sum.deliveryFee, sum.installFee, sum.annualMembershipFee)
  const onGoods = plus(sum.campaignDiscount, sum.vipDiscount, sum.couponDiscount, sum.giftGoodsDiscount)
  expect(minus(charged, onGoods, sum.discountDeliveryFee, sum.virtualCurrencyDiscount)).toBe(sum.paymentPrice)
}

test.each<[string, Who | undefined, Line[], Choices, number]>([
  ['the reduced price', regular, [line(goods.fridge)], {}, 4599],
  ['the member price', member, [line(goods.fridge)], {}, 4499],
  ['the member price with the card', regular, [line(goods.fridge), line(memberCard)], {}, 4698],
  ['the newcomer price, also for a visitor', undefined, [line(goods.cooker)], {}, 399],
  ['no newcomer price for who asks twice', regular, [line(goods.cooker, 1, campaignIds.newcomer)], {}, 429],
  ['no coupon on a newcomer price', newcomer, [line(goods.cooker)], using(couponKinds.small), 399],
  ['the promotion that was chosen', newcomer, [line(goods.detergent, 2, campaignIds.supplies)], {}, 106.2],
  ['the highest step, without a broken fen', regular, [line(descaler, 3)], {}, 56.75],
  ['a step reached by two lines', regular, [line(descaler), line(goods.detergent)], {}, 71.01],
  ['delivery for each provider', regular, [line(descaler), line(goods.heater)], {}, 1224.9],
  ['a delivery coupon', regular, [line(descaler)], using(couponKinds.delivery), 19.9],
  ['a delivery coupon beside a newcomer price', newcomer, [line(goods.detergent)], using(couponKinds.delivery), 39],
  ['fees of their own', regular, [line(goods.wineCabinet), line(goods.standAircon)], {}, 9098],
  ['a stackable coupon', member, [line(goods.fridge)], using(couponKinds.over3000), 4199],
  ['a coupon in place of other prices', member, [line(goods.fridge)], using(couponKinds.fridges), 4399],
  ['a threshold that is missed', regular, [line(goods.washer)], using(couponKinds.over3000), 2699],
  ['a coupon above the price', regular, [line(descaler)], using(couponKinds.byCode), 6],
  ['a gift', regular, [line(goods.washer)], using(couponKinds.gift), 2699],
  ['coins as far as the goods allow', member, [line(goods.washer, 2)], { useCoins: true }, 5198],
  ['coins as far as the balance goes', regular, [line(goods.washer, 2)], { useCoins: true }, 5278],
  ['a pre-sale', member, [line(preSaleDeposit)], {}, 8399]
])('lines cost %s', (_name, who, lines, choices, expected) => {
  const quote = priceLines(who, lines, choices)
  expect(quote.paymentPrice).toBe(expected)
  expectToAddUp(quote)
  const paid = plus(...quote.lines.map((one) => one.paid), quote.deliveryFee, quote.installFee)
  expect(minus(paid, quote.discountDeliveryFee)).toBe(expected)
})

const records = () => structuredClone([skuOf(goods.washer.skuId), couponsOf(member), coinsOf(member)])

test.each<[string, () => Partial<Wish>]>([
  ['库存不足', () => ({ lines: [line(goods.washer, 100), line(goods.washer, 21)] })],
  ['已下架', () => ({ lines: [line(goods.washer), line(specialGoods.offShelf)] })],
  ['暂不支持配送', () => ({ receiver: addressesOf(member)[2] })],
  ['请选择收货地址', () => ({ receiver: undefined })],
  ['需单独下单', () => ({ lines: [line(goods.washer), line(preSaleDeposit)] })],
  ['已结束', () => ({ lines: [line(specialGoods.preSaleWaiting, 1, 5303)] })],
  ['优惠券不存在', () => using(couponKinds.over1000)],
  ['优惠券不存在', () => using(...held(regular, couponKinds.over1000))],
  ['限用一张', () => using(...held(member, couponKinds.over1000), ...held(member, couponKinds.small))]
])('an order that is refused with %s takes nothing', (reason, change) => {
  const before = [records(), ordersOf(member).length]
  expect(() => order(member, { lines: [line(goods.washer)], useCoins: true, ...change() })).toThrow(reason)
  expect([records(), ordersOf(member).length]).toEqual(before)
})

test('an order takes stock, coupon, coins and cart lines; left unpaid, it gives back all but the lines', () => {
  const before = records()
  const coupons = held(member, couponKinds.over1000)
  const placed = order(member, { lines: [line(goods.washer)], coupons, useCoins: true, fromCart: true })
  expect([placed.paymentPrice, skuOf(goods.washer.skuId).stock, coinsOf(member)]).toEqual([2519, 119, 3580])
  expect([coupons[0]?.status, piecesInCart(member)]).toEqual([couponStatus.COUPON_USE, 5])
  expect(() => order(member, { lines: [line(goods.washer)], coupons })).toThrow('已使用')
  clock.advance(HOUR)
  expect([placed.status, records()]).toEqual([status.ORDER_CLOSE, before])
  expect(() => payOrder(placed)).toThrow('订单状态已变化')
})

test('a paid order makes a customer and a member, and earns its rebate and its coins once', () => {
  const placed = order(newcomer, { lines: [line(goods.washer), line(memberCard)], ...using(couponKinds.withCard) })
  payOrder(placed)
  expect(() => payOrder(placed)).toThrow()
  expect([placed.payments[0]?.amount, isMember(newcomer)]).toEqual([2798, true])
  expect(couponsOf(newcomer).map(({ cmpnId }) => cmpnId)).toEqual([couponKinds.rebate.cmpnId])
  expect(priceLines(newcomer, [line(goods.cooker)]).paymentPrice).toBe(429)
  shipOrder(placed)
  expect(() => closeOrder(placed, '不想要了')).toThrow()
  receiveOrder(placed)
  clock.advance(366 * DAY)
  expect([coinsOf(newcomer), isMember(newcomer), unusedCouponsOf(newcomer)]).toEqual([40, false, []])
})

test('a pre-sale is paid in two parts, the second in its window and with a coupon', () => {
  const placed = order(member, { lines: [line(preSaleDeposit)] })
  payOrder(placed)
  expect(() => confirmBalance(placed)).toThrow('未到尾款支付时间')
  clock.advance(5 * DAY)
  confirmBalance(placed, held(member, couponKinds.over1000)[0])
  expect(amountDue(placed)).toBe(8119)
  payOrder(placed)
  expect([placed.status, placed.payments.map(({ amount }) => amount)]).toEqual([
    status.ORDER_WAIT_DELIVERY,
    [200, 8119]
  ])
  expectToAddUp(placed)
})

test('the samples hold every phase of a pre-sale, every coupon in every state, and orders that add up', () => {
  const phases = Object.values(specialGoods).flatMap(({ skuId }) => [preSaleOf(skuId) ?? []].flat())
  expect(phases.map((one) => phaseOf(one))).toEqual(['coming', 'deposit', 'waiting', 'balance', 'over'])
  expect(new Set(couponsOf(member).map((one) => `${one.type} ${one.status}`)).size).toBe(18)
  for (const one of allOrders()) expectToAddUp(one)
  const deposits = ordersOf(member).filter((one) => one.status === status.ORDER_DEPOSIT_PAID)
  expect(deposits.map(amountDue)).toEqual([2599, 2899])
  clock.advance(30 * DAY)
  expect(deposits.map((one) => one.status)).toEqual([status.ORDER_TRADEDEADLINE, status.ORDER_TRADEDEADLINE])
})

test('coupons are received by their audience, once, while they last, and offered best first', () => {
  expect(() => receiveCoupon(regular, couponKinds.newcomer.cmpnId)).toThrow('新用户')
  expect(() => receiveCoupon(regular, couponKinds.over1000.cmpnId)).toThrow('已领取')
  expect(() => receiveCoupon(regular, couponKinds.runOut.cmpnId)).toThrow('已抢光')
  redeemCoupon(regular, ' landuo30')
  expect(() => redeemCoupon(regular, 'LANDUO30')).toThrow('已使用')
  receiveCoupon(regular, couponKinds.over3000.cmpnId)
  expect(usableCoupons(regular, [line(goods.washer)]).map(({ couponAmount }) => couponAmount)).toEqual([80, 30])
})

test('a cart joins equal SKUs and keeps within the stock; one address is the default', () => {
  const { skuId } = specialGoods.lastPieces
  addToCart(newcomer, skuId)
  addToCart(newcomer, String(skuId))
  expect(() => addToCart(newcomer, skuId)).toThrow('库存不足')
  expect(() => changeCartLine(newcomer, skuId, { quantity: 0 })).toThrow('数量有误')
  expect(cartOf(newcomer)).toMatchObject([{ skuId, quantity: 2 }])

  const [first] = addressesOf(regular)
  if (!first) throw new Error('no sample address')
  const second = addAddress(regular, { ...first, name: '陈小明' })
  expect(addressesOf(regular).map(({ isDefault }) => isDefault)).toEqual([false, true])
  expect(() => removeAddress(member, second.id)).toThrow('地址不存在')
})
