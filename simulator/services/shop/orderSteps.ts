/*
 * Takes an order through its life: placing, paying, shipping, receiving, closing and deleting.
 * Each step first checks the status it may start from, then books stock, coupons and coins, and
 * passes through `move`, which sets the new status and ends the old wait. An order is one object
 * changed in place, shared with the customer's list, so callers must pass that object and not a
 * copy. Waits that run out are ended by the callback at the bottom, through the same steps a
 * customer would take.
 */
import { couponStatus, couponType } from '../../../src/foundation/enums/CouponEnums'
import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { Refusal } from '../route'
import { type CouponKind, couponKinds } from '../samples/couponKinds'
import { clock, sample, whenTimePasses } from '../world'
import { phaseOf } from './campaigns'
import { removeFromCart } from './cart'
import { bookCoins } from './coins'
import { type Coupon, couponOf, covers, grantCoupon, returnCoupon } from './coupons'
import { customerOf, grantMembership, isMember, type Who } from './customers'
import { isMemberCard, skuOf, takeStock } from './goods'
import { type Line, takeOff } from './linePrices'
import { minus, plus, sumOf } from './money'
import {
  allOrders,
  amountDue,
  needsAddress,
  notePayment,
  type Order,
  type OrderNotes,
  orderFrom,
  ordersOf,
  preSaleOfOrder,
  type Receiver,
  TIME_TO_RECEIVE
} from './orders'
import { couponProblem, priceLines } from './pricing'

export interface Wish extends OrderNotes {
  lines: Line[]
  /** Of `couponOf`; and `couponKinds.withCard` itself, where the lines hold the member card. */
  coupons?: (Coupon | CouponKind)[]
  useCoins?: boolean
  receiver?: Receiver
  fromCart?: boolean
}

const lastId = sample(() => 2_000_000)

/**
 * Only a coupon that a customer holds has a `couponId`; a mere kind has none.
 */
const isHeld = (coupon: Coupon | CouponKind): coupon is Coupon => 'couponId' in coupon
const buysCard = ({ lines }: Pick<Order, 'lines'>) => lines.some(({ sku }) => isMemberCard(sku))

/**
 * Used both to take stock and to give it back, so that closing an order returns exactly what
 * placing it took, gifts included.
 */
const piecesOf = ({ lines, gifts }: Pick<Order, 'lines' | 'gifts'>) => [
  ...lines.map(({ sku, quantity }) => ({ skuId: sku.skuId, quantity })),
  ...gifts.map(({ skuId }) => ({ skuId, quantity: 1 }))
]

/** What partners' rights cost beside their cash. */
export const coinPriceOf = ({ lines }: Order) =>
  sumOf(lines, ({ campaign, quantity }) => (campaign?.coins ?? 0) * quantity)

/**
 * Marks the objects it is given, so they must be the customer's own from `couponOf`. The ids stay
 * with the order, because `closeOrder` needs them to return the coupons.
 */
function spend(order: Order, coupons: Coupon[]) {
  for (const coupon of coupons) coupon.status = couponStatus.COUPON_USE
  order.couponIds.push(...coupons.map(({ couponId }) => couponId))
}

/** Orders that have used the coupon of their member card in advance. */
const usedCardCoupon = sample(() => new Set<Order>())

/** Takes stock, coupons, coins and the cart's lines: all of them, or none and refuses. */
export function placeOrder(who: Who, { lines, coupons = [], useCoins, receiver, fromCart, ...notes }: Wish) {
  const quote = priceLines(who, lines, { coupons, useCoins, divisionCode: receiver?.divisionCode })
  const held = coupons.filter(isHeld).map(({ couponId }) => couponOf(who, couponId))
  const unheld = coupons.filter((coupon) => !isHeld(coupon))
  if (!lines.length) throw new Refusal('请选择商品')
  if (quote.problems[0]) throw new Refusal(quote.problems[0].text)
  if (quote.gifts.some(({ skuId }) => skuOf(skuId).stock < 1)) throw new Refusal('赠品已送完')
  if (!receiver && needsAddress(quote.lines)) throw new Refusal('请选择收货地址')
  // The one coupon that may be used before it is held is the member card's, and only in an order
  // that buys the card.
  if (unheld.some(({ cmpnId }) => cmpnId !== couponKinds.withCard.cmpnId || !buysCard(quote)))
    throw new Refusal('优惠券不存在')

  // Bookings start below and nothing here undoes them, so a new check belongs above this line. The
  // receiver is cloned to keep later changes of the address out of the order.
  const made = orderFrom(who, ++lastId.current, quote, clock.now())
  const order: Order = { ...made, ...notes, receiver: structuredClone(receiver) }
  bookCoins(who, { name: '权益兑换', points: -coinPriceOf(order), orderCode: order.orderCode })
  bookCoins(who, { name: '购物抵扣', points: -order.virtualCurrencyDiscount, orderCode: order.orderCode })
  for (const { skuId, quantity } of piecesOf(order)) takeStock(skuId, quantity)
  spend(order, held)
  // Has to be noted before `payIfFree`, since `payOrder` looks it up and would otherwise grant the
  // card's coupon a second time.
  if (unheld.length) usedCardCoupon.current.add(order)
  const skuIds = lines.map(({ skuId }) => skuId)
  if (fromCart) removeFromCart(who, skuIds)
  ordersOf(who).unshift(order)
  payIfFree(order)
  return order
}

function expectStatus(order: Order, ...allowed: number[]) {
  if (!allowed.includes(order.status)) throw new Refusal('订单状态已变化，请刷新后重试')
}

/**
 * Clears the deadline unless `more` brings one, so a step that starts or continues a wait must
 * pass it.
 */
function move(order: Order, to: number, more: Partial<Order> = {}) {
  Object.assign(order, { status: to, updatedTime: clock.now(), deadline: undefined }, more)
}

/** What is left to pay of a pre-sale with this coupon. It changes nothing. */
export function priceBalance(order: Order, coupon?: Coupon) {
  const { balanceAmount, paymentPrice } = order
  if (!coupon) return { balanceAmount, paymentPrice, couponDiscount: order.couponDiscount }
  const reducesGoods = coupon.couponAmount > 0 && coupon.type !== couponType.COUPON_DELIVERY_FEE
  const isAllowed = preSaleOfOrder(order)?.allowsCoupons && coupon.stackable && reducesGoods
  const fits = isAllowed && order.lines.some(({ sku }) => covers(coupon, sku.skuId))
  const buyer = { who: order, asMember: isMember(order), at: clock.now() }
  const problem = couponProblem(coupon, fits ? paymentPrice : undefined, buyer)
  if (problem) return { balanceAmount, paymentPrice, couponDiscount: order.couponDiscount, problem }
  // The coupon can't reach the deposit already paid: with a balance of 80, a coupon of 100 takes
  // off 80 and leaves 0 to pay.
  const couponDiscount = Math.min(coupon.couponAmount, balanceAmount)
  return {
    balanceAmount: minus(balanceAmount, couponDiscount),
    paymentPrice: minus(paymentPrice, couponDiscount),
    couponDiscount
  }
}

/** Fixes the balance of a pre-sale, so that it can be paid. */
export function confirmBalance(order: Order, coupon?: Coupon) {
  expectStatus(order, status.ORDER_DEPOSIT_PAID)
  const campaign = order.lines[0]?.campaign
  if (!campaign || phaseOf(campaign) !== 'balance') throw new Refusal('未到尾款支付时间')
  const { problem, ...amounts } = priceBalance(order, coupon)
  if (problem) throw new Refusal(problem)
  if (coupon) spend(order, [couponOf(order, coupon.couponId)])
  // Lowers `paid` on the lines too, so that rebates and the price per piece reckon with the
  // coupon.
  takeOff(order.lines, amounts.couponDiscount)
  // The deadline is handed over because `move` would clear it, and the balance would then never
  // run out. The new status must be set before `payIfFree`, as `payOrder` refuses
  // ORDER_DEPOSIT_PAID.
  move(order, status.ORDER_BALANCE_TO_BE_PAID, { ...amounts, deadline: order.deadline })
  payIfFree(order)
}

/**
 * Adds up what was paid per campaign, after coupons and coins. Two lines of 300 and 250 yuan in
 * one campaign reach a threshold of 500 together and bring one coupon.
 */
function giveRebates(order: Order) {
  for (const campaign of new Set(order.lines.map((line) => line.campaign))) {
    const paid = sumOf(order.lines, (line) => (line.campaign === campaign ? line.paid : 0))
    if (campaign?.rebate && paid >= campaign.rebate.threshold) grantCoupon(order, campaign.rebate.cmpnId)
  }
}

function finish(order: Order) {
  const points = plus(...order.lines.map(({ sku, quantity }) => (sku.feedbackCoins ?? 0) * quantity))
  bookCoins(order, { name: '购物返澜币', points, orderCode: order.orderCode })
  move(order, status.ORDER_DONE, { receivedTime: clock.now() })
}

/** Pays `amountDue`. Goods that nobody ships are there at once. */
export function payOrder(order: Order, method = '微信支付') {
  expectStatus(order, status.ORDER_WAIT_PAY, status.ORDER_BALANCE_TO_BE_PAID)
  // Comes first because the amount due depends on how many payments there are. The test below then
  // counts this one: a single payment on a pre-sale is the deposit, and membership, coupons and
  // rebates wait for the balance.
  notePayment(order, method, clock.now())
  customerOf(order).hasBought = true
  const preSale = preSaleOfOrder(order)
  if (preSale && order.payments.length === 1)
    return move(order, status.ORDER_DEPOSIT_PAID, { deadline: preSale.balanceUntil })
  for (const { sku, quantity } of order.lines) if (isMemberCard(sku)) grantMembership(order, 365 * quantity)
  if (buysCard(order) && !usedCardCoupon.current.has(order)) grantCoupon(order, couponKinds.withCard.cmpnId)
  giveRebates(order)
  if (needsAddress(order.lines)) move(order, status.ORDER_WAIT_DELIVERY)
  else finish(order)
}

/** A wallet moves no ¥0. */
function payIfFree(order: Order) {
  // An order or balance that costs nothing would otherwise wait for a payment that nobody makes.
  if (amountDue(order) === 0) payOrder(order, '无需支付')
}

export function prepareOrder(order: Order) {
  expectStatus(order, status.ORDER_WAIT_DELIVERY)
  move(order, status.ORDER_PREPARING)
}

export function shipOrder(order: Order) {
  expectStatus(order, status.ORDER_WAIT_DELIVERY, status.ORDER_PREPARING)
  // This wait ends in the customer's favour of having it done: when the deadline passes, `endWait`
  // receives the order for them.
  move(order, status.ORDER_WAIT_CONFIRM, { shippedTime: clock.now(), deadline: clock.now() + TIME_TO_RECEIVE })
}

export function receiveOrder(order: Order) {
  expectStatus(order, status.ORDER_WAIT_CONFIRM)
  finish(order)
}

/** Before it is shipped. Stock, coupons and coins go back. */
export function closeOrder(order: Order, closedReason: string) {
  const { ORDER_WAIT_PAY, ORDER_DEPOSIT_PAID, ORDER_BALANCE_TO_BE_PAID, ORDER_WAIT_DELIVERY, ORDER_PREPARING } = status
  const unpaid = [ORDER_WAIT_PAY, ORDER_DEPOSIT_PAID, ORDER_BALANCE_TO_BE_PAID]
  expectStatus(order, ...unpaid, ORDER_WAIT_DELIVERY, ORDER_PREPARING)
  for (const { skuId, quantity } of piecesOf(order)) takeStock(skuId, -quantity)
  for (const couponId of order.couponIds) returnCoupon(couponOf(order, couponId))
  // Both kinds of coins go back in one booking: those used as a discount and those that were the
  // price of a partner's right.
  const points = plus(order.virtualCurrencyDiscount, coinPriceOf(order))
  bookCoins(order, { name: '订单关闭退回', points, orderCode: order.orderCode })
  move(order, status.ORDER_CLOSE, { closedReason })
}

export function deleteOrder(order: Order) {
  expectStatus(order, status.ORDER_CLOSE, status.ORDER_DONE, status.ORDER_TRADEDEADLINE)
  ordersOf(order).splice(ordersOf(order).indexOf(order), 1)
}

function endWait(order: Order) {
  if (order.status === status.ORDER_WAIT_CONFIRM) return receiveOrder(order)
  if (order.status === status.ORDER_WAIT_PAY) return closeOrder(order, '超时未支付')
  // What remains is a pre-sale with an unpaid balance. Closing returns stock, coupons and coins
  // and sets the reason; the second move only replaces the status, so the two can't be swapped.
  closeOrder(order, '未支付尾款')
  move(order, status.ORDER_TRADEDEADLINE)
}

whenTimePasses((now) => {
  // An order without a deadline never matches. Each way through `endWait` clears the deadline, so
  // an order isn't ended twice.
  for (const order of allOrders()) if (now >= (order.deadline ?? Infinity)) endWait(order)
})
