import { PRE_SALE_ORDER_TIP, orderStatusTypes as status } from '../../foundation/enums/OrderEnums'
import { type Duration, pad2, stringify } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'
import { OrderTypeUtil } from '../core/OrderTypeUtil'
import type { OperationType } from '../core/orderOperations'
import { COUNT_DOWN, type OrderDetailConf, REASON } from '../core/orderStatusConfig'
import type { OrderDetailReply } from '../orderRecords'

type Reply = Partial<OrderDetailReply>

const balanceStatuses: unknown[] = [status.ORDER_DEPOSIT_PAID, status.ORDER_BALANCE_TO_BE_PAID]
const payableStatuses: unknown[] = [status.ORDER_WAIT_PAY, ...balanceStatuses]
const waitingStatuses: unknown[] = [...payableStatuses, status.ORDER_WAIT_CONFIRM]
const untrackedStatuses: unknown[] = [...payableStatuses, status.ORDER_CLOSE, status.ORDER_TRADEDEADLINE, undefined]

/** Milliseconds until the present wait ends; nothing where the order waits for no time. */
function getCD(desc: string, { baseInfo: order, now, deadline }: Reply) {
  if (!desc || !order || !now) return undefined
  // Before the deposit and after shipping, a pre-sale waits like any other order.
  const hasOwnWait =
    order.presaleOrderTip === PRE_SALE_ORDER_TIP.DEPOSIT_AMOUNT_WAIT_PAY ||
    order.displayStatus === status.ORDER_WAIT_CONFIRM
  const ownEnd = desc.includes(COUNT_DOWN) && (order.payTime || order.createdTime) ? deadline : undefined
  const end = (!hasOwnWait && order.balancePayEndTime) || ownEnd
  return end ? Math.max(end - now, 0) : undefined
}

/** The time is up, and the service hasn't ended the wait yet. */
export const isOverdue = (reply: Reply, { status: code, statusDetailConf }: OrderDetailConf) =>
  waitingStatuses.includes(code) && getCD(statusDetailConf?.desc ?? '', reply) === 0

/** Leaves out the part of a line that tells the time, with the mark before it. */
const withoutTime = (line: string) => line.replace(/[ ，][^ ，]*\$\{countDown\}[^，]*/, '')

export const formatDate = ({ d, h, m, s }: Duration) => `${d ? readable`${d}天` : ''}${[h, m, s].map(pad2).join(':')}`

/** What the head and the status row say. While `left` is above 0, their lines keep the place for the running time. */
export function statusViewOf(reply: Reply, conf: OrderDetailConf) {
  const { desc = '', appendDesc, needTimeStamp } = conf.statusDetailConf ?? {}
  const { presaleOrderTip, updatedTime, balancePayEndTime } = reply.baseInfo ?? {}
  const countDown = getCD(desc, reply)
  const left = countDown ?? 0
  const line = desc.replace(REASON, () => reply.orderClosedReason ?? '')
  const isUnpaid = conf.status === status.ORDER_WAIT_PAY
  const time = countDown === 0 && conf.status === status.ORDER_TRADEDEADLINE ? balancePayEndTime : updatedTime
  const isOpen = presaleOrderTip !== PRE_SALE_ORDER_TIP.BALANCE_AMOUNT_WAIT_PAY_NO_START
  const payment: OperationType = conf.status === status.ORDER_DEPOSIT_PAID ? 'PRE_SALE_PAY' : 'PAY'
  const title = countDown === undefined ? withoutTime(line) : line
  const row = {
    title: (left > 0 ? title : title.replace(COUNT_DOWN, '0天')) || '--',
    suffix: left > 0 ? conf.appendStatusDesc : undefined,
    time: needTimeStamp && time ? stringify(time) : undefined,
    leadsToLogistics: !untrackedStatuses.includes(conf.status) && !OrderTypeUtil.isRecharge(reply.baseInfo ?? {})
  }
  return {
    left,
    headLine: left > 0 ? (isUnpaid ? line : appendDesc) : undefined,
    /** What the button in the head does. */
    payment: left > 0 && isOpen && payableStatuses.includes(conf.status) ? payment : undefined,
    row: left > 0 && isUnpaid ? undefined : row
  }
}
