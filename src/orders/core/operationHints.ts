import { afterState, shippingStatus } from '../../foundation/enums/OrderEnums'
import type { OrderSkuRecord } from '../orderRecords'
import type { OperationType } from './orderOperations'
import { cancelReasonArr, type Reason } from './reasons'

/** What the shopper has to read or choose before an operation. */
export interface OperationHint {
  alert?: string
  /** Choices, with `alert` as their title. */
  alertList?: Reason[]
  /** Absent: the shopper decides. */
  canOperate?: boolean
}

function receiptObstacle({ expressStatus, refundStatus }: OrderSkuRecord) {
  if (expressStatus === shippingStatus.TO_BE_HANDLED || expressStatus === shippingStatus.OUT_OF_WAREHOUSE)
    return '该订单中包含尚未发货的商品，\n\r请等待发货完成。'
  if (refundStatus === afterState.REFUNDOF) return '该订单中存在有退款中的商品，\n\r无法确认收货。'
  if (refundStatus === afterState.INAFTERSTATE) return '该订单中存在有售后中的商品，\n\r无法确认收货。'
  return undefined
}

/** Where list and detail agree. */
export function commonHint(type: OperationType, lines: OrderSkuRecord[]): OperationHint {
  switch (type) {
    case 'CANCEL':
      return { alert: '取消原因', alertList: cancelReasonArr }
    case 'CONFIRM_RECEIVED': {
      const obstacle = lines.map(receiptObstacle).find(Boolean)
      return obstacle ? { alert: obstacle, canOperate: false } : { alert: '确认货物已签收吗？' }
    }
    case 'DELAY_DELIVERY':
      return {}
    default:
      return { canOperate: true }
  }
}
