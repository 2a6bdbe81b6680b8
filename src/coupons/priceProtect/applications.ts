/** An application for a difference, as its form sends it. Amounts are yuan. */
export interface PriceProtectApplyRequest {
  /** The lower price of one piece that the shopper claims. */
  actualCampaignPrice: number
  /** What the shopper expects back for all pieces. */
  applyAmount: number
  orderCode: string
  /** The uploaded screenshots. */
  picIdList: (number | string)[]
  quantity: number
  receiptAccount: string
  receiptAccountName: string
  /** 21, to an Alipay account, is the only way. */
  receiptType: number
  remark: string
  skuId: number
  sourceChannel: number
}

/** An application as the service keeps it. */
export interface PriceProtectApplyRecord
  extends Pick<PriceProtectApplyRequest, 'orderCode' | 'remark' | 'receiptAccount' | 'receiptAccountName'> {
  code: string
  /** One of PriceProtectApplyStatus. */
  status: number
  createTime: number
  estimateAmount: number
  /** What was paid, once it is finished. */
  actualAmount?: number
  auditDisagreeReason?: string
  productList: { skuId: number; name: string; imgUrl: string; paymentPrice: number; quantity: number }[]
}

export const PriceProtectApplyStatus = {
  UNKNOWN: -100,
  /** Waits for customer service, and then for the accounts. */
  UN_CS_AUDIT: 10,
  UN_ACCOUNTANT_AUDIT: 20,
  AUDITING: 31,
  ACCOUNTANT_AUDIT_PASS: 21,
  FINISHED: 5,
  CANCLED: -1,
  CS_AUDIT_NOTPASS: -10,
  ACCOUNTANT_AUDIT_NOTPASS: -20,
  NOT_PASS: -2
} as const
