/*
 * Turns an order record into the texts and flags that its card needs, without changing the record.
 * The order status picks the configuration, each line gets its goods and, where it applies, its
 * price protection, and the totals and the note are then derived from those lines and the status.
 * The current time is a parameter, so the same order and time lead to the same protection.
 */
import { checkoutOrderType } from '../../checkout/purchase'
import { afterState, PRE_SALE_ORDER_TIP, orderStatusTypes as status } from '../../foundation/enums/OrderEnums'
import { priceProtectStatus } from '../../foundation/enums/ProductEnums'
import { stringify } from '../../foundation/util/time'
import { timeText } from '../../foundation/util/timeText'
import { figureText, readable } from '../../foundation/util/unreadable'
import { joinSpecs } from '../core/joinSpecs'
import { orderScreens } from '../core/orderScreens'
import { depositStatuses, hasAfterSale, protectedPeriod, protectionInfoOf } from '../core/protectedPeriod'
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'

const { handler } = orderScreens.list

/**
 * Gives a title and the data for the popup, or undefined when the line has nothing to show. The
 * tests run from the order to the line, and the period is worked out last, for lines that passed
 * them all.
 */
function protectionOf(order: OrderRecord, line: OrderSkuRecord, now: number) {
  const state = line.priceProtectionInfo?.status
  // A pre-sale in one of the deposit statuses shows no protection, whatever its lines say.
  if (order.orderTypeEnum === checkoutOrderType.PRESALE && depositStatuses.includes(order.displayStatus))
    return undefined
  if (state !== priceProtectStatus.WAIT_WORK && state !== priceProtectStatus.WORKING) return undefined
  // A line with an unknown refund status is treated like one with an after-sale case: both show no
  // protection.
  if (line.refundStatus == null || hasAfterSale(line)) return undefined
  const period = protectedPeriod(order, line, { paidTime: order.payTime, now })
  return period?.title
    ? { title: period.title, info: protectionInfoOf(order, line, period.priceProtectTime) }
    : undefined
}

/**
 * The status text stays empty when there is no after-sale case. Otherwise it comes from the
 * handler, and is undefined if the handler has no entry for that status.
 */
const goodsOf = (line: OrderSkuRecord) => ({
  img: line.imgUrl,
  name: line.name,
  count: readable`x${line.quantity}`,
  price: readable`¥${line.paymentPrice}`,
  attrs: joinSpecs(line.specifications),
  status: line.refundStatus === afterState.NOAFTER ? '' : handler.getAfterSaleStatus(line.refundStatus)?.statusDesc
})

/**
 * Either end may be missing and the dash still stands: with only an end time, the second line
 * reads like '-2031.03.01 10:00'.
 */
function balanceWindowOf({ balancePayStartTime, balancePayEndTime }: OrderRecord) {
  const write = (time?: number) => timeText(time, 'YYYY.MM.DD hh:mm')
  return readable`尾款支付时间\n${write(balancePayStartTime)}-${write(balancePayEndTime)}`
}

/** What the card of an order shows at this time. */
export function orderCardOf(order: OrderRecord, now: number) {
  const { displayStatus, deliveryFee, createdTime } = order
  const conf = handler.getOrderStatus(order)
  const lines = (order.orderSkuInfoList ?? []).map((line) => ({
    line,
    goods: goodsOf(line),
    protection: protectionOf(order, line, now)
  }))
  // Counts pieces, not lines: two lines with quantities 2 and 1 give 3. `Number` keeps a quantity
  // that arrives as text from being joined on instead of added.
  const pieces = lines.reduce((sum, { line }) => sum + Number(line.quantity), 0)
  // In these two statuses the card shows the balance in place of the payment price.
  const isBalanceDue = displayStatus === status.ORDER_DEPOSIT_PAID || displayStatus === status.ORDER_BALANCE_TO_BE_PAID
  // One protected line is enough for the hint, but only before payment. The hint gives way to the
  // balance window when the configuration asks for that.
  const offersProtection = displayStatus === status.ORDER_WAIT_PAY && lines.some(({ protection }) => protection)
  const hint = offersProtection ? '限时享价格保护服务，降价可补偿' : undefined
  return {
    conf,
    lines,
    time: createdTime ? stringify(createdTime) : '',
    total: readable`共${pieces}件商品 实付：¥ `,
    amount: figureText(isBalanceDue ? order.balanceAmount : order.paymentPrice),
    freight: deliveryFee ? readable`(含运费¥${deliveryFee})` : '',
    /** Stands in red before the buttons. */
    note: conf.showPreSaleTime ? balanceWindowOf(order) : hint,
    isLocked: order.presaleOrderTip === PRE_SALE_ORDER_TIP.BALANCE_AMOUNT_WAIT_PAY_NO_START
  }
}
