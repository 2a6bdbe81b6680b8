import { checkoutOrderType } from '../../checkout/purchase'
import { afterState, orderStatusTypes as status } from '../../foundation/enums/OrderEnums'
import { TimeFormatUtil } from '../../foundation/util/TimeFormatUtil'
import { DAY } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'

const { GROUP_BUY, SECKILL, BARGIN } = checkoutOrderType
const unprotectedOrders: number[] = [GROUP_BUY, SECKILL, BARGIN]
const paidStatuses: number[] = [status.ORDER_WAIT_DELIVERY, status.ORDER_WAIT_CONFIRM, status.ORDER_DONE]

/** Only the deposit of a pre-sale has been paid. */
export const depositStatuses: number[] = [
  status.ORDER_DEPOSIT_PAID,
  status.ORDER_BALANCE_TO_BE_PAID,
  status.ORDER_TRADEDEADLINE
]

export const hasAfterSale = ({ refundStatus }: OrderSkuRecord) =>
  refundStatus != null && refundStatus !== afterState.NOAFTER && refundStatus !== afterState.ACCIDENT

/**
 * The words for a line's price protection, or nothing where it has none. Its days count from `paidTime`. The title is
 * absent in a status that shows none, and once the days are over.
 */
export function protectedPeriod(
  order: OrderRecord,
  line: OrderSkuRecord,
  { paidTime, now }: { paidTime?: number; now: number }
) {
  const { priceProtectDays: days, priceProtectStartTime, priceProtectEndTime } = line.priceProtectionInfo ?? {}
  if (unprotectedOrders.includes(order.orderTypeEnum) || order.displayStatus === status.ORDER_CLOSE) return undefined
  if (!days && !(priceProtectStartTime && priceProtectEndTime)) return undefined

  const period = days && paidTime ? [paidTime, paidTime + days * DAY] : [priceProtectStartTime, priceProtectEndTime]
  const [start, end] = period
  const write = (format: string) =>
    start && end ? [start, end].map((time) => TimeFormatUtil.formatTime(time, format)).join(' - ') : undefined
  const isOver = days && order.payTime && now > Number(end)
  const dates = paidStatuses.includes(order.displayStatus) && !isOver && write('MM.DD hh:mm')
  const paidTitle = dates ? readable`${dates}期间享价保` : undefined
  return {
    title: order.displayStatus === status.ORDER_WAIT_PAY ? '价保期内商品降价，可申请补偿差价' : paidTitle,
    /** For the popup. */
    priceProtectTime: days && !order.payTime ? readable`支付后${days}天内有效` : write('YYYY.MM.DD hh:mm')
  }
}

/** What the popup needs to know of a line. */
export const protectionInfoOf = ({ displayStatus }: OrderRecord, line: OrderSkuRecord, priceProtectTime?: string) => ({
  priceProtectTime,
  orderStatus: displayStatus,
  serviceStatus: line.priceProtectionInfo?.status,
  afterStatus: line.refundStatus,
  protectDesc: line.priceProtectionInfo?.priceProtectDesc
})
