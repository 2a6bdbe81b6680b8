/*
 * Takes refunds from the application to their end: paid back, exchanged or closed. The moves of
 * buyer and shop go through `step`, which checks the present state and stamps `updatedTime`. As
 * time passes, that stamp decides when a silent side has lost its turn and `endWait` acts in its
 * place. The order doesn't record which lines are taken: this is found by searching the customer's
 * refunds.
 */
import { afterState, orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { returnStatusType } from '../../../src/foundation/enums/RefundEnums'
import { closingRoles, dealPhases, REFUND_ONLY, RETURN } from '../../../src/orders/aftersales/refundRecords'
import { people } from '../../people'
import { Refusal } from '../route'
import { type Good, goods } from '../samples/goods'
import { clock, DAY, HOUR, sample, whenTimePasses } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import { type Id, isMemberCard } from './goods'
import { shareOut, toFen } from './money'
import { closeOrder } from './orderSteps'
import { type Order, type OrderLine, ordersOf } from './orders'

/** What the buyer has entered. */
export interface RefundWish {
  serviceType: number
  goodsStatus: number
  reason: number
  description: string
  pictureIds: Id[]
}

export interface Refund extends RefundWish {
  code: string
  order: Order
  /**
   * The order's own line objects. `refundOfLine` compares them by identity, so a copy would not be
   * found.
   */
  lines: OrderLine[]
  /** One of `dealPhases`. */
  phase: number
  /** One of `returnStatusType`. */
  returnStatus: number
  createdTime: number
  /** Of the last step. */
  updatedTime: number
  /**
   * One of `closingRoles`, set when the refund is closed.
   */
  closedBy?: number
  refusedBecause?: string
  shipment?: { company: string; waybill: string; remark: string; pictureIds: Id[] }
}

const { WAITING, RETURNING, REFUSED, REFUNDED, CLOSED, EXCHANGED } = dealPhases
const NOTHING_TO_RETURN = returnStatusType.ITEM_NO_NEED.key
const TO_SEND = returnStatusType.ITEM_WAIT.key
const SENT = returnStatusType.ITEM_RETURNING.key
const STOCKED = returnStatusType.ITEM_RETURN.key

/** After this, whoever has kept the other waiting gives way. */
const TIME_TO_ANSWER = 7 * DAY

/**
 * Starts above the samples, which are numbered from 260000001, so the first new code is
 * RF260000101.
 */
const lastNumber = sample(() => 260_000_100)

function refundFrom(number: number, order: Order, lines: OrderLine[], wish: RefundWish, time: number): Refund {
  const start = { phase: WAITING, returnStatus: NOTHING_TO_RETURN, createdTime: time, updatedTime: time }
  return { ...wish, ...start, code: `RF${number}`, order, lines }
}

/**
 * What is given here replaces the defaults of the wish and of a new refund.
 */
const samples: [bought: Good, age: number, Partial<Refund>][] = [
  [goods.airFryer, 3 * HOUR, { serviceType: REFUND_ONLY, reason: 11 }],
  [goods.cooker, DAY, { phase: RETURNING, returnStatus: TO_SEND }],
  [goods.airFryer, 5 * DAY, { phase: CLOSED, closedBy: closingRoles.BUYER, reason: 100 }],
  [goods.microwave, 34 * DAY, { phase: REFUNDED, returnStatus: STOCKED, reason: 14 }]
]

/** The newest first. */
export const refundsOf = perCustomer((who): Refund[] => {
  if (who.userId !== shoppers.member.userId) return []
  const wish = { serviceType: RETURN, goodsStatus: 2, reason: 12, description: '', pictureIds: [] }
  return samples.flatMap(([bought, age, reached], index) => {
    // Both air fryer entries find the same order. They don't clash, because the older one is
    // closed.
    const order = ordersOf(who).findLast(({ lines }) => lines[0]?.sku.skuId === bought.skuId)
    if (!order) return []
    const refund = refundFrom(260_000_001 + index, order, order.lines, wish, clock.fromStart(-age))
    // `reached` comes after `refund` so that its phase wins. The last step is set two hours after
    // the application, and the seven days run from there.
    return { ...refund, ...reached, updatedTime: refund.createdTime + 2 * HOUR }
  })
})

export function refundOf(who: Who, code: string) {
  const refund = refundsOf(who).find((one) => one.code === code)
  if (!refund) throw new Refusal('售后单不存在')
  return refund
}

/** A closed refund sets its goods free again. */
export const refundOfLine = (order: Order, line: OrderLine) =>
  refundsOf(order).find(({ lines, phase }) => phase !== CLOSED && lines.includes(line))

/**
 * The second line of order 1234 is 123401. `applyForRefund` finds lines by the same number, so the
 * place of a line in its order must not change.
 */
export const itemIdOf = (order: Order, line: OrderLine) => order.orderId * 100 + order.lines.indexOf(line)

/** In fen: what was paid for a line, and its share of the delivery. */
export function pricesOf(order: Order, line: OrderLine) {
  const weights = order.lines.map(({ paid }) => paid)
  // Shares out what was really charged: a fee of 6 with 2 off leaves 4, weighted by what was paid
  // for the lines.
  const shares = shareOut(order.deliveryFee - order.discountDeliveryFee, weights)
  return { paymentPrice: toFen(line.paid), deliveryPrice: toFen(shares[order.lines.indexOf(line)] ?? 0) }
}

const isUnshipped = (order: Order) =>
  order.status === status.ORDER_WAIT_DELIVERY || order.status === status.ORDER_PREPARING

/** A member card is used from the moment it is paid. */
export function refundableLines(order: Order) {
  // Orders that await payment or are closed have nothing to refund.
  const isPaid = isUnshipped(order) || order.status === status.ORDER_WAIT_CONFIRM || order.status === status.ORDER_DONE
  return isPaid ? order.lines.filter(({ sku }) => !isMemberCard(sku)) : []
}

export const openLines = (order: Order) => refundableLines(order).filter((line) => !refundOfLine(order, line))

/** One of `afterState`, for a line of the order's record. */
export function refundStatusOf(order: Order, { skuId }: Good) {
  const line = order.lines.find(({ sku }) => sku.skuId === skuId)
  const refund = line && refundOfLine(order, line)
  // A product that isn't among the order's lines, such as a gift, ends here too.
  if (!refund) return afterState.NOAFTER
  const isDone = refund.phase === REFUNDED || refund.phase === EXCHANGED
  // The same progress has other names once the order has shipped. A refused refund still counts as
  // going on, since the buyer can change it.
  if (order.shippedTime) return isDone ? afterState.AFTERSALESUCCESS : afterState.INAFTERSTATE
  return isDone ? afterState.REFUNDSUCCESSFUL : afterState.REFUNDOF
}

/** Each provider handles its own goods, so an application may become several refunds. */
export function applyForRefund(order: Order, itemIds: Id[], wish: RefundWish) {
  const lines = openLines(order).filter((line) => itemIds.map(Number).includes(itemIdOf(order, line)))
  // All or nothing: if two ids are sent and one line is already in a refund, one line is found for
  // two ids and no refund is made. An id sent twice is refused for the same reason.
  if (lines.length === 0 || lines.length < itemIds.length) throw new Refusal('商品已在售后处理中，请勿重复申请', 915)
  const made = [...new Set(lines.map(({ sku }) => sku.provider))].map((provider) => {
    const own = lines.filter(({ sku }) => sku.provider === provider)
    return refundFrom(++lastNumber.current, order, own, wish, clock.now())
  })
  // Put in front to keep the newest first.
  refundsOf(order).unshift(...made)
  return made
}

export const isWaiting = ({ phase }: Refund) => phase === WAITING
export const isToSend = ({ phase, returnStatus }: Refund) => phase === RETURNING && returnStatus === TO_SEND
export const isSent = ({ phase, returnStatus }: Refund) => phase === RETURNING && returnStatus === SENT
/**
 * A refusal isn't the end: the buyer may still amend the application or withdraw it.
 */
const isUndecided = ({ phase }: Refund) => phase === WAITING || phase === REFUSED

/**
 * The check comes first, so a refused move leaves the refund as it was. A move that succeeds
 * starts the seven days again.
 */
function step(refund: Refund, isPossible: (refund: Refund) => boolean, change: Partial<Refund>) {
  if (!isPossible(refund)) throw new Refusal('售后单状态已变化，请刷新后重试')
  Object.assign(refund, change, { updatedTime: clock.now() })
}

/**
 * Sends a refused application back to the shop and clears the old reason, which would otherwise
 * stay on the record.
 */
export const changeRefund = (refund: Refund, wish: RefundWish) =>
  step(refund, isUndecided, { ...wish, phase: WAITING, refusedBecause: undefined })

export const withdrawRefund = (refund: Refund) =>
  step(refund, isUndecided, { phase: CLOSED, closedBy: closingRoles.BUYER })

export const sendBack = (refund: Refund, shipment: Refund['shipment']) =>
  step(refund, isToSend, { returnStatus: SENT, shipment })

export const refuseRefund = (refund: Refund, refusedBecause = '凭证不足以说明问题，请补充商品照片') =>
  step(refund, isWaiting, { phase: REFUSED, refusedBecause })

/** An order that is refunded whole before it has left is over. */
export function agreeToRefund(refund: Refund) {
  // With a return, the money waits until the goods are back: `sendBack` and then `receiveReturn`
  // follow.
  if (refund.serviceType === RETURN) return step(refund, isWaiting, { phase: RETURNING, returnStatus: TO_SEND })
  // Must precede the check below, which reads the phase of this refund as well.
  step(refund, isWaiting, { phase: REFUNDED })
  const { order } = refund
  // With goods of two providers, agreeing to the first refund leaves the order open and agreeing
  // to the second closes it. Member cards aren't counted, so they don't keep it open.
  const isAllRefunded = refundableLines(order).every((line) => refundOfLine(order, line)?.phase === REFUNDED)
  if (isUnshipped(order) && isAllRefunded) closeOrder(order, '退款成功')
}

export const receiveReturn = (refund: Refund) => step(refund, isSent, { phase: REFUNDED, returnStatus: STOCKED })

export const exchangeInstead = (refund: Refund) => step(refund, isSent, { phase: EXCHANGED, returnStatus: STOCKED })

/**
 * If the shop has kept the buyer waiting, the buyer gets the money, or the next step towards it.
 * If the buyer hasn't sent the goods or answered a refusal, the refund is closed. Finished refunds
 * match no branch and stay as they are.
 */
function endWait(refund: Refund) {
  if (isWaiting(refund)) agreeToRefund(refund)
  else if (isSent(refund)) receiveReturn(refund)
  else if (isToSend(refund) || refund.phase === REFUSED)
    Object.assign(refund, { phase: CLOSED, closedBy: closingRoles.SYSTEM, updatedTime: clock.now() })
}

// Each refund moves at most one step per call, because the step sets `updatedTime` to now. An
// application for a return that is agreed to here gives the buyer seven new days to send the
// goods.
whenTimePasses((now) => {
  for (const refund of people.flatMap(refundsOf)) if (now >= refund.updatedTime + TIME_TO_ANSWER) endWait(refund)
})
