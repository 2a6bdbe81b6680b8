// Refunds as the services tell them. Amounts are fen, times are milliseconds since the epoch.

import { submitType } from '../../foundation/enums/RefundEnums'
import { checkAddress, checkRecords } from '../../foundation/net/checks'
import type { ResultPage } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'

export const REFUND_ONLY = submitType.REFUND_ONLY.key
export const RETURN = submitType.RETURN.key

export const dealPhases = { REFUSED: -2, CLOSED: -1, WAITING: 1, REFUNDED: 5, RETURNING: 6, EXCHANGED: 22 } as const

/** Who has closed an application. */
export const closingRoles = { SYSTEM: -1, MERCHANT: 10, BUYER: 20 } as const

export interface RefundPurchaseLine {
  /** The id of the line inside its refund. */
  id: Id
  skuId: Id
  quantity: number
  orderSkuId?: Id
  skuName?: string
  productUrl?: string
  specification?: string[] | null
  skuItemList?: { vmOrderSkuItemId: Id }[] | null
}

/** Where returned goods go. */
export interface WarehouseInfo {
  fullDivisionName?: string | null
  address?: string | null
  linkmanName?: string | null
  linkmanPhone?: string | null
}

export interface RefundRecord {
  code: string
  orderCode: string
  /** One of `dealPhases`. */
  dealPhase: number
  /** What the service has settled on. The shopper applied for `userApplyServiceType`. */
  serviceType?: number
  userApplyServiceType?: number
  /** One of `returnStatusType`. */
  refundGoodsStatus?: number
  refundPayStatus?: number
  /** One of `statusTypeNew`. */
  refundAfterSaleStatus?: number
  approveDisagreeReason?: string
  /** One of `closingRoles`. */
  cancelOptorRoleTypeModel?: number
  refundReasonDesc?: string
  /** What has been refunded. */
  serviceTotalFree?: number
  refundShouldAmount?: number
  createdTime: number
  refundSucPaytime?: number
  cancelTime?: number
  refundExpressCompanyName?: string
  refundExpressSn?: string
  csWarehouseInfo?: WarehouseInfo | null
  purchaseList?: RefundPurchaseLine[] | null
}

export type RefundPage = ResultPage<RefundRecord> & { nowPage?: number }

export interface RefundableSku {
  skuId: Id
  name: string
  quantity: number
  productUrl?: string
  specification?: string[] | null
  skuItemList?:
    | {
        vmOrderSkuItemId: Id
        /** Present when the item belongs to a refund already. */
        serviceOrderId?: Id | null
        paymentPrice: number
        deliveryPrice: number
      }[]
    | null
}

export interface RefundableGoods {
  skuList?: RefundableSku[] | null
}

declare global {
  interface ApiResults {
    USER_REFUND_LIST: RefundPage | null
    USER_REFUND_DETAILS: RefundRecord | null
    GRT_REFUNDORDER_LIST: RefundableGoods | null
  }
}

export const linesOf = ({ purchaseList }: RefundRecord) => purchaseList ?? []

/** What the buyer has applied for goes before what the service has made of it. */
export const serviceTypeOf = (refund: Pick<RefundRecord, 'userApplyServiceType' | 'serviceType'>) =>
  refund.userApplyServiceType || refund.serviceType

export function checkRefund(result: unknown) {
  const { purchaseList, csWarehouseInfo } = result as RefundRecord
  checkRecords(purchaseList ?? [])
  checkAddress(csWarehouseInfo ?? {})
}

export function checkRefundableGoods(result: unknown) {
  const skuList = (result as RefundableGoods).skuList ?? []
  checkRecords(skuList)
  for (const { skuItemList } of skuList) checkRecords(skuItemList ?? [])
}
