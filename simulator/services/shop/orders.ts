import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { people } from '../../people'
import { Refusal } from '../route'
import { couponKinds } from '../samples/couponKinds'
import { type Good, goods } from '../samples/goods'
import { type GroupOrderSample, groupOrderSamples } from '../samples/groupOrders'
import { specialGoods } from '../samples/specialGoods'
import { clock, DAY, HOUR, MINUTE } from '../world'
import { type Address, addressesOf } from './addresses'
import { perCustomer, shoppers, type Who } from './customers'
import { type Id, isVirtual } from './goods'
import type { PricedLine } from './linePrices'
import { type Amounts, priceLines, type Quote } from './pricing'

/** Its SKU is a copy, as it was when it was ordered. */
export type OrderLine = PricedLine

export type Receiver = Omit<Address, 'id' | 'isDefault'>

export interface Payment {
  /** As the customer reads it. */
  method: string
  transactionNo: string
  amount: number
  time: number
}

/** What the customer adds to an order, and the shop only keeps. */
export interface OrderNotes {
  remark?: string
  invoice?: { typeDesc: string; title: string; [more: string]: unknown }
  delayDeliverTime?: number
  /** The group or the seckill qualification that it is bought in. */
  instanceId?: number
  /** The number or the account that a partner's right goes to. */
  rechargeAccount?: string
}

export interface Order extends Amounts, OrderNotes, Who {
  orderId: number
  orderCode: string
  /** One of orderStatusTypes. */
  status: number
  lines: OrderLine[]
  gifts: Good[]
  /** None for goods that nobody ships. */
  receiver?: Receiver
  couponIds: number[]
  /** One, or a deposit and a balance. */
  payments: Payment[]
  createdTime: number
  updatedTime: number
  /** When the present wait ends by itself: for a payment, or for the receipt. */
  deadline?: number
  shippedTime?: number
  receivedTime?: number
  closedReason?: string
}

export const TIME_TO_PAY = 30 * MINUTE
export const TIME_TO_RECEIVE = 10 * DAY

export function orderFrom({ userId }: Who, orderId: number, quote: Quote, createdTime: number): Order {
  const { goodsAmount: _goods, usableCoins: _coins, problems: _problems, lines, gifts, ...amounts } = quote
  return {
    ...amounts,
    userId,
    orderId,
    orderCode: `LD${8_800_000_000 + orderId}`,
    status: status.ORDER_WAIT_PAY,
    lines: lines.map((line) => ({ ...line, sku: structuredClone(line.sku) })),
    gifts: structuredClone(gifts),
    couponIds: [],
    payments: [],
    createdTime,
    updatedTime: createdTime,
    deadline: createdTime + TIME_TO_PAY
  }
}

export const preSaleOfOrder = ({ lines }: Order) => lines[0]?.campaign?.preSale

/** What the cashier asks for next. */
export function amountDue(order: Order) {
  if (!preSaleOfOrder(order)) return order.paymentPrice
  return order.payments.length ? order.balanceAmount : order.depositAmount
}

export function notePayment(order: Order, method: string, time: number) {
  const transactionNo = `42${order.orderId}${order.payments.length}${time}`
  order.payments.push({ method, transactionNo, amount: amountDue(order), time })
}

type Sample = [status: number, age: number, ...goods: Good[]]

const samples: Record<string, Sample[]> = {
  [shoppers.member.userId]: [
    [status.ORDER_WAIT_PAY, 0.1 * HOUR, goods.purifier],
    [status.ORDER_WAIT_DELIVERY, 5 * HOUR, goods.hood, goods.hob],
    [status.ORDER_PREPARING, DAY, goods.lock],
    [status.ORDER_DEPOSIT_PAID, 2 * DAY, specialGoods.preSaleWaiting],
    [status.ORDER_WAIT_CONFIRM, 3 * DAY, goods.vacuum, goods.brushes],
    [status.ORDER_DEPOSIT_PAID, 4 * DAY, specialGoods.preSaleBalance],
    [status.ORDER_DONE, 6 * DAY, goods.aircon],
    [status.ORDER_DONE, 9 * DAY, specialGoods.warranty],
    [status.ORDER_CLOSE, 15 * DAY, goods.projector],
    [status.ORDER_BALANCE_TO_BE_PAID, 4.5 * DAY, specialGoods.preSaleBalance],
    [status.ORDER_TRADEDEADLINE, 10 * DAY, specialGoods.preSaleOver],
    [status.ORDER_WAIT_PAY, 0.3 * HOUR, specialGoods.preSaleDeposit],
    [status.ORDER_WAIT_CONFIRM, 2.5 * DAY, goods.familyAircon, goods.fan, goods.filters, specialGoods.cleaning],
    [status.ORDER_DONE, 40 * DAY, goods.speaker, specialGoods.offShelf],
    [status.ORDER_DONE, 60 * DAY, specialGoods.cleaning],
    [status.ORDER_DONE, 165 * DAY, goods.dishwasher, specialGoods.memberCard],
    // The sample refunds belong to these three.
    [status.ORDER_DONE, 12 * DAY, goods.cooker, goods.kettle],
    [status.ORDER_DONE, 13 * DAY, goods.airFryer],
    [status.ORDER_DONE, 38 * DAY, goods.microwave]
  ],
  [shoppers.regular.userId]: [[status.ORDER_DONE, 20 * DAY, goods.slimFridge]]
}

/** The order of this good comes with a gift, and with all that a customer can add. */
const withExtras = goods.hood

const extrasOf = (createdTime: number): OrderNotes => ({
  remark: '厨房还在装修，送货前请先电话联系',
  invoice: { typeDesc: '电子普通发票', title: '林晓雨' },
  delayDeliverTime: createdTime + 14 * DAY
})

/** Where a sample order has got to since it was placed. */
function progress(order: Order, reached: number): Partial<Order> {
  const after = (distance: number) => order.createdTime + distance
  switch (reached) {
    case status.ORDER_WAIT_PAY:
      // It outlasts a working day at the desk.
      return { deadline: after(DAY) }
    case status.ORDER_CLOSE:
      return { closedReason: '超时未支付', updatedTime: after(TIME_TO_PAY) }
    case status.ORDER_DEPOSIT_PAID:
    case status.ORDER_BALANCE_TO_BE_PAID:
      return { deadline: preSaleOfOrder(order)?.balanceUntil }
    case status.ORDER_TRADEDEADLINE:
      return { closedReason: '未支付尾款', updatedTime: preSaleOfOrder(order)?.balanceUntil }
    case status.ORDER_WAIT_CONFIRM:
      return { shippedTime: after(DAY), updatedTime: after(DAY), deadline: after(DAY + TIME_TO_RECEIVE) }
    case status.ORDER_DONE:
      return { shippedTime: after(DAY), receivedTime: after(3 * DAY), updatedTime: after(3 * DAY) }
    default:
      return {}
  }
}

function sampleOrder(who: Who, [reached, age, ...bought]: Sample, index: number): Order {
  const at = clock.fromStart(-age)
  const wanted = bought.map(({ skuId }) => ({ skuId, quantity: 1 }))
  const hasExtras = bought.includes(withExtras)
  const quote = priceLines(who, wanted, { at, coupons: hasExtras ? [couponKinds.gift] : [] })
  const order = { ...orderFrom(who, Number(who.userId) * 100 + index, quote, at), ...(hasExtras && extrasOf(at)) }
  if (reached !== status.ORDER_WAIT_PAY && reached !== status.ORDER_CLOSE) notePayment(order, '微信支付', at + MINUTE)
  const receiver = needsAddress(order.lines) ? structuredClone(addressesOf(who)[0]) : undefined
  return { ...order, status: reached, receiver, deadline: undefined, ...progress(order, reached) }
}

/** A group order that is closed was paid, and the money has gone back. */
function sampleGroupOrder(who: Who, { groupId, offer, age, reached }: GroupOrderSample): Order {
  const at = clock.fromStart(-age)
  const line = { skuId: offer.good.skuId, quantity: 1, campaignId: offer.campaignId }
  const order = orderFrom(who, 1_000_000 + groupId, priceLines(who, [line], { at }), at)
  if (reached !== status.ORDER_WAIT_PAY) notePayment(order, '微信支付', at + MINUTE)
  const refund = { closedReason: '拼团结束，已退款', updatedTime: at + DAY }
  const since = reached === status.ORDER_CLOSE ? refund : progress(order, reached)
  const receiver = structuredClone(addressesOf(who)[0])
  return { ...order, status: reached, instanceId: groupId, receiver, deadline: undefined, ...since }
}

export const needsAddress = (lines: PricedLine[]) => lines.some(({ sku }) => !isVirtual(sku))

/** What has been ordered in this world stands first, the newest on top. A sample's place makes its id. */
export const ordersOf = perCustomer((who): Order[] => [
  ...(samples[who.userId] ?? []).map((one, index) => sampleOrder(who, one, index)),
  ...(who.userId === shoppers.member.userId ? groupOrderSamples : []).map((one) => sampleGroupOrder(who, one))
])

const tabStatuses: Record<number, number[] | undefined> = {
  [status.ORDER_WAIT_PAY]: [status.ORDER_WAIT_PAY, status.ORDER_DEPOSIT_PAID, status.ORDER_BALANCE_TO_BE_PAID],
  [status.ORDER_WAIT_DELIVERY]: [status.ORDER_WAIT_DELIVERY, status.ORDER_PREPARING]
}

/** The orders under a status tab, the newest first. Without a status, all. */
export const ordersInTab = (who: Who, tab?: number) =>
  ordersOf(who)
    .filter((order) => !tab || (tabStatuses[tab] ?? [tab]).includes(order.status))
    .sort((a, b) => b.createdTime - a.createdTime)

/** For who acts without the customer: a payment app, the warehouse. */
export const allOrders = () => people.flatMap(ordersOf)

/** By its code or its id, and only the customer's own. */
export function orderOf(who: Who, key: Id) {
  const order = ordersOf(who).find(({ orderCode, orderId }) => orderCode === key || orderId === Number(key))
  if (!order) throw new Refusal('订单不存在')
  return order
}
