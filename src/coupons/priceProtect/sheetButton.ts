import { afterState, orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { placeKey, priceProtectStatus } from '../../foundation/enums/ProductEnums'

const { WAIT_WORK, WORKING, NOT_WORKING, APPLIED, AFTERSALE } = priceProtectStatus

/** The protection of one SKU, as far as the screen that opens the sheet knows it. */
export interface PriceProtectServiceInfo {
  priceProtectTime?: string
  protectDesc?: string
  /** One of `orderStatusTypes`. */
  orderStatus?: number | null
  /** One of `priceProtectStatus`. */
  serviceStatus?: number | null
  /** One of `afterState`. */
  afterStatus?: number | null
  orderCode?: string
}

/** Without an action it can't be pressed. */
export interface SheetButton {
  text: string
  action?: 'close' | 'apply'
}

const understood: SheetButton = { text: '知道了', action: 'close' }
const afterSales: SheetButton = { text: '商品发生售后，不可同享价保' }

const byService: Record<string, { button: SheetButton; reportedStatus: number }> = {
  [WORKING]: { button: { text: '申请价保补偿', action: 'apply' }, reportedStatus: 1 },
  [WAIT_WORK]: { button: { text: '待生效' }, reportedStatus: 2 },
  [NOT_WORKING]: { button: { text: '已失效' }, reportedStatus: 3 }
}

/** What the order service may know better than the opener. */
export const buttonByApplyStatus: Record<string, SheetButton> = {
  [APPLIED]: { text: '已申请' },
  [AFTERSALE]: afterSales
}

/** What the foot of the sheet offers at this place, and the status under which the statistics count it. */
export function footOfSheet(place: number, { orderStatus, serviceStatus, afterStatus }: PriceProtectServiceInfo) {
  const { button = understood, reportedStatus } = byService[String(serviceStatus)] ?? {}
  const isBeforePurchase = place === placeKey.DETAIL_PAGE || place === placeKey.PREVIEW
  const isUnpaid =
    orderStatus === orderStatusTypes.ORDER_WAIT_PAY && (serviceStatus === WAIT_WORK || serviceStatus === WORKING)
  if (isBeforePurchase || isUnpaid) return { button: understood, reportedStatus, offersRecords: false }
  const offersRecords = place === placeKey.ORDER_DETAIL
  if (afterStatus && afterStatus !== afterState.NOAFTER) return { button: afterSales, reportedStatus: 4, offersRecords }
  return { button, reportedStatus, offersRecords }
}
