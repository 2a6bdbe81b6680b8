/*
 * Answers the order list's questions about an order: the wording of an after-sale state, the
 * order's status, and what to ask before an operation. The goods are read from `orderSkuInfoList`.
 */
import { afterState, afterStateObj } from '../../foundation/enums/OrderEnums'
import type { OrderRecord } from '../orderRecords'
import { OrderTypeUtil } from './OrderTypeUtil'
import { commonHint, type OperationHint } from './operationHints'
import type { OperationType } from './orderOperations'
import { configType, orderStatusConfig } from './orderStatusConfig'

export class OrderListStoreHandler {
  getAfterSaleStatus(refundStatus?: number | null) {
    // A missing status is looked up as ACCIDENT. A code without a wording gives undefined, not an
    // object with an empty text.
    const statusDesc =
      refundStatus === afterState.NOAFTER ? '无售后无退款' : afterStateObj[refundStatus ?? afterState.ACCIDENT]
    return statusDesc ? { statusDesc } : undefined
  }

  /** The stage of a pre-sale doesn't count here: the list keeps the button of a balance that can't be paid yet. */
  getOrderStatus({ displayStatus, evaluateStatus, orderType, orderTypeEnum, orderSkuInfoList }: OrderRecord) {
    // INAFTERSTATE doesn't count as refunding here, though it does for the detail screen.
    const hasRefundingSku = orderSkuInfoList?.some(({ refundStatus }) => refundStatus === afterState.REFUNDOF)
    const isVirtualOrder = OrderTypeUtil.isVirtualOrder(orderType)
    return orderStatusConfig(
      { displayStatus, evaluateStatus, hasRefundingSku, isVirtualOrder, orderTypeEnum },
      configType.ORDER_LIST
    )
  }

  showHintBeforeOperation(type: OperationType, order: OrderRecord): OperationHint {
    if (type === 'DELETE') return { alert: '确定删除此订单？' }
    // An empty hint has neither `alert` nor `canOperate`, so `OrderOperationFlow` reports the
    // press and goes no further.
    if (type === 'CALL_ASSISTANCE' || type === 'REFUND') return {}
    return commonHint(type, order.orderSkuInfoList ?? [])
  }
}
