/*
 * Answers the order detail screen's questions about one order: which status it has, and what to
 * ask before an operation. Both answers rest on the goods in `skuInfoList`, and a missing list
 * counts as an empty one.
 */
import { afterState } from '../../foundation/enums/OrderEnums'
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'
import { OrderTypeUtil } from './OrderTypeUtil'
import { commonHint, type OperationHint } from './operationHints'
import type { OperationType } from './orderOperations'
import { configType, orderStatusConfig } from './orderStatusConfig'

export class OrderDetailStoreHandler {
  hasRefundingSku(lines: OrderSkuRecord[]) {
    return lines.some(
      ({ refundStatus }) => refundStatus === afterState.REFUNDOF || refundStatus === afterState.INAFTERSTATE
    )
  }

  getOrderStatus(order: OrderRecord) {
    const hasRefundingSku = this.hasRefundingSku(order.skuInfoList ?? [])
    const isVirtualOrder = OrderTypeUtil.isVirtualOrder(order.orderType)
    // The two flags stand after the spread, so they win over fields of the same name in the order.
    return orderStatusConfig({ ...order, hasRefundingSku, isVirtualOrder }, configType.ORDER_DETAIL)
  }

  showHintBeforeOperation(type: OperationType, order: OrderRecord): OperationHint {
    return type === 'DELETE' ? { alert: '删除后，将不再显示该订单' } : commonHint(type, order.skuInfoList ?? [])
  }
}
