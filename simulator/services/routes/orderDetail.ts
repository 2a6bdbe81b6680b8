/*
 * Shows one order in detail, lets its delivery day be changed a few times, and hands out card
 * numbers and codes for paid orders. Each request finds the order through the signed-in customer.
 * The number of day changes is kept beside the orders, by order code, and detail reports it along
 * with the chosen day.
 */
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { refundSupportType } from '../../../src/foundation/enums/RefundEnums'
import { readTime } from '../../../src/foundation/util/time'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { orderRecordOf } from '../shop/orderRecords'
import { type Order, orderOf } from '../shop/orders'
import { clock, DAY, sample } from '../world'

const MAX_DAY_CHANGES = 3

/** How often the delivery day of an order has been changed, by its code. */
export const dayChanges = sample((): Record<string, number> => ({}))

/**
 * Counted from the moment of ordering: the first day offered is one day later, the last 90 days
 * later.
 */
const deliveryWindow = ({ createdTime }: Order) => ({
  delayBeginTime: createdTime + DAY,
  delayEndTime: createdTime + 90 * DAY
})

function detail(request: ServiceRequest, orderCode = '') {
  const order = orderOf(signedIn(request), orderCode)
  // The period starts with receipt, so an order not yet received is never past it. At exactly 15
  // days a refund is still allowed; one millisecond later it isn't.
  const isPastAfterSales = order.receivedTime !== undefined && clock.now() > order.receivedTime + 15 * DAY
  return succeed({
    baseInfo: orderRecordOf(order),
    orderClosedReason: order.closedReason,
    invoiceTitle: order.invoice?.title,
    invoiceTypeDesc: order.invoice?.typeDesc,
    now: clock.now(),
    deadline: order.deadline,
    delayDeliverTime: order.delayDeliverTime,
    ...deliveryWindow(order),
    delayDeliverTimes: dayChanges.current[order.orderCode] ?? 0,
    refundSupport: isPastAfterSales ? refundSupportType.NOT_ALLOWED : refundSupportType.ALLOWED
  })
}

const orderInQuery = (request: ServiceRequest) => orderOf(signedIn(request), request.query.orderCode ?? '')

function changeDay(request: ServiceRequest) {
  const order = orderInQuery(request)
  const changes = dayChanges.current[order.orderCode] ?? 0
  // A missing or unreadable date gives NaN here and is refused below, after the checks of status
  // and count.
  const day = readTime(request.query.delayDeliverTime ?? '').getTime()
  if (order.status !== orderStatusTypes.ORDER_WAIT_DELIVERY) throw new Refusal('当前订单状态不支持修改发货时间')
  // Counts of 0, 1 and 2 pass, so the fourth change is refused.
  if (changes >= MAX_DAY_CHANGES) throw new Refusal('修改次数已用完')
  if (Number.isNaN(day)) throw new Refusal('发货日期不正确')
  // Written after the last check, so a refused request neither moves the day nor uses up a change.
  order.delayDeliverTime = day
  dayChanges.current[order.orderCode] = changes + 1
  return succeed()
}

/** A partner issues a card once it is paid. */
const cardText = (textOf: (order: Order) => string) => (request: ServiceRequest) => {
  const order = orderInQuery(request)
  // Any payment is enough, a first instalment included; the status of the order isn't looked at.
  if (order.payments.length === 0) throw new Refusal('卡券尚未发放')
  return succeed(textOf(order))
}

/**
 * Account and code both follow from the orderId, so asking again gives the same values. For
 * orderId 1 the account is 6200881 and the code is 7654321 in base 36, "4K241".
 */
export const routes: Route[] = [
  serve(api.ORDER_DETAIL, detail),
  serve(api.PUT_DELAY_DELIVERY_TIME, changeDay),
  serve(
    api.DIFFERENT_RIGHT_QUERTACCOUNT,
    cardText(({ orderId }) => `620088${orderId}`)
  ),
  serve(
    api.DIFFERENT_RIGHT_QUERTCODE,
    cardText(({ orderId }) => (orderId * 7_654_321).toString(36).toUpperCase())
  )
]
