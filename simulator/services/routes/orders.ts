/*
 * Lists a customer's orders and lets them be cancelled, received or deleted, and tells the stock
 * and status of SKUs. The handlers find the order through the signed-in customer, then leave the
 * change itself to the shop's order steps.
 */
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { cancelReason } from '../../../src/orders/core/reasons'
import { api } from '../catalog'
import { pageOf, Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { findSku, type Id, statusOfSku } from '../shop/goods'
import { orderRecordOf } from '../shop/orderRecords'
import { closeOrder, deleteOrder, receiveOrder } from '../shop/orderSteps'
import { type Order, orderOf, ordersInTab } from '../shop/orders'

function list(request: ServiceRequest) {
  // The page is cut first, so records are built just for the orders that are sent.
  const page = pageOf(ordersInTab(signedIn(request), Number(request.query.displayStatus)), request)
  return succeed({ ...page, list: page.list.map(orderRecordOf) })
}

function cancel(request: ServiceRequest) {
  const order = orderOf(signedIn(request), request.body.orderCode)
  // The reason comes as a key in the query, while the order code is in the body.
  const reason = cancelReason[request.query.cancelReason ?? '']
  if (!reason) throw new Refusal('请选择取消原因')
  // Checked against the order as it is now, since it may have been paid or closed after the
  // customer's list was loaded.
  if (order.status !== orderStatusTypes.ORDER_WAIT_PAY) throw new Refusal('订单状态已变化，请刷新后重试')
  closeOrder(order, reason)
  return succeed()
}

/**
 * Turns an order step into a handler. The step has to throw when it can't be done, because a plain
 * return is answered with success.
 */
const taking = (step: (order: Order) => void) => (request: ServiceRequest) => {
  step(orderOf(signedIn(request), request.query.orderCode ?? ''))
  return succeed()
}

function basicInfo(skuId: Id) {
  const sku = findSku(skuId)
  // An unknown id adds nothing to the list instead of failing the whole request.
  return sku ? [{ id: sku.skuId, stock: sku.stock, status: statusOfSku(sku) }] : []
}

export const routes: Route[] = [
  serve(api.GET_ORDER_LIST, list),
  serve(api.CANCEL_ORDER, cancel),
  serve(api.CONFIRM_RECEIVE, taking(receiveOrder)),
  serve(api.DELETE_ORDER, taking(deleteOrder)),
  serve(api.QUERY_SKU_BASICINFO, ({ body }) => succeed(body.skuIds.flatMap(basicInfo)))
]
