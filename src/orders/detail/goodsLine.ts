/*
 * Works out what one goods line of an order shows: its button, its note on price protection, and
 * its texts and picture. The functions keep no state; they read the order, the line and, for the
 * protection, a given now, and return plain values. Undefined or an empty object means there is
 * nothing to show. Recharge orders take their own way through both the button and the texts.
 */
import {
  afterState,
  afterStateObj,
  BACK_STATUS,
  goodsTypeDesc,
  orderStatusTypes as status,
  thirdOrderStatus,
  virtualGoodsBtnDesc
} from '../../foundation/enums/OrderEnums'
import { priceProtectStatus } from '../../foundation/enums/ProductEnums'
import { Colors } from '../../foundation/theme/Colors'
import { readable } from '../../foundation/util/unreadable'
import { joinSpecs } from '../core/joinSpecs'
import { OrderTypeUtil } from '../core/OrderTypeUtil'
import { depositStatuses, hasAfterSale, protectedPeriod } from '../core/protectedPeriod'
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'

interface LineButton {
  text: string
  action: 'apply' | 'seeRefund' | 'seeService'
}

const seeService: LineButton = { text: virtualGoodsBtnDesc.DEFAULT, action: 'seeService' }
/**
 * Both apply buttons start the same action; only the wording differs, 申请退款 before the order is
 * done and 申请售后 afterwards or after a failed recharge.
 */
const applyForRefund: LineButton = { text: BACK_STATUS[0], action: 'apply' }
const applyAfterSale: LineButton = { text: BACK_STATUS[1], action: 'apply' }

/**
 * Before shipping, a refund gets a button only in these states. The unknown element type lets
 * includes take any refundStatus.
 */
const refundStates: unknown[] = [afterState.REFUNDOF, afterState.RARTIALREFUNDSUCCESSFUL, afterState.REFUNDSUCCESSFUL]

const { isRecharge, isVirtualGoods } = OrderTypeUtil

/**
 * The possible buttons are prepared first, each undefined if it doesn't apply, and the status then
 * decides which of them goes first. A virtual line of a done order without an after-sale, for
 * example, passes the refund check and gets 查看服务.
 */
export function lineButtonOf(order: OrderRecord, line: OrderSkuRecord): LineButton | undefined {
  const text = hasAfterSale(line) && afterStateObj[Number(line.refundStatus)]
  const seeRefund: LineButton | undefined = text ? { text, action: 'seeRefund' } : undefined
  const hasFailed = isRecharge(order) && order.thirdOrderInfo?.thirdOrderStatus === thirdOrderStatus.FAILURE
  const forFailure = hasFailed ? applyAfterSale : undefined
  const forService = !isRecharge(order) && isVirtualGoods(line.type) ? seeService : undefined
  switch (order.displayStatus) {
    case status.ORDER_WAIT_DELIVERY:
    case status.ORDER_PREPARING:
      return refundStates.includes(line.refundStatus) ? seeRefund : (forFailure ?? forService)
    case status.ORDER_WAIT_CONFIRM:
    case status.ORDER_DONE:
      // A recharge order leaves here, before refunds and services are looked at, so after shipping
      // it has a button only if it failed.
      if (isRecharge(order)) return forFailure
      // Any state but NOAFTER ends the choice, even one without a text: a refundStatus of -100
      // gives no button rather than a new application.
      if (line.refundStatus !== afterState.NOAFTER) return seeRefund
      return forService ?? (order.displayStatus === status.ORDER_DONE ? applyAfterSale : applyForRefund)
    case status.ORDER_CLOSE:
      // The outcome of a refund goes before the failure, so a failed recharge that was refunded
      // shows 退款成功.
      return seeRefund ?? forFailure
    default:
      return undefined
  }
}

/**
 * A pre-sale counts from its balance payment; a missing or zero balance time falls back to
 * payTime.
 */
export const periodOf = (order: OrderRecord, line: OrderSkuRecord, now: number) =>
  protectedPeriod(order, line, { paidTime: order.balancePayTime || order.payTime, now })

const protectionStates: Record<
  number,
  { priceProtectStatusText: string; priceProtectStatusColor: string } | undefined
> = {
  [priceProtectStatus.WAIT_WORK]: { priceProtectStatusText: '待生效', priceProtectStatusColor: Colors.priceRed },
  [priceProtectStatus.WORKING]: { priceProtectStatusText: '生效中', priceProtectStatusColor: Colors.priceRed },
  [priceProtectStatus.NOT_WORKING]: {
    priceProtectStatusText: '已失效',
    priceProtectStatusColor: Colors.text.tipsGrayLight
  }
}

export function protectionLineOf(order: OrderRecord, line: OrderSkuRecord, now: number) {
  // A line without a status is looked up under NaN, which no entry has, and so ends with an empty
  // object below.
  const state = protectionStates[line.priceProtectionInfo?.status ?? Number.NaN]
  const period = periodOf(order, line, now)
  if (!state || !period || depositStatuses.includes(order.displayStatus)) return {}
  // This comes after the checks above, so that only a line which had protection is said to have
  // lost it.
  if (hasAfterSale(line))
    return { priceProtectTitle: '商品发生了售后，不可同享价保', priceProtectTitleColor: Colors.priceRed }
  // An unpaid order shows the period without a state; spreading false adds nothing.
  return {
    priceProtectTitle: period.title,
    priceProtectTitleColor: Colors.text.titleGray,
    ...(order.displayStatus !== status.ORDER_WAIT_PAY && state)
  }
}

/** A member's right shows what was paid for it, other goods their list price. */
export function goodsTextsOf(order: OrderRecord, line: OrderSkuRecord, isMemberRight: boolean) {
  const price = readable`¥${isMemberRight ? line.paymentPrice : line.originalPrice}`
  return {
    img: line.imgUrl,
    name: line.name,
    attrs: joinSpecs(line.specifications),
    count: readable`x${line.quantity}`,
    price: isRecharge(order) ? readable`${order.virtualCurrencyDiscount ?? 0}澜币+¥${line.paymentPrice}` : price,
    goodsTypeDesc: isRecharge(order) ? undefined : goodsTypeDesc[line.type]
  }
}
