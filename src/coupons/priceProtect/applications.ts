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
  status: number
  createTime: number
  estimateAmount: number
  /** What was paid, once it is finished. */
  actualAmount?: number
  auditDisagreeReason?: string
  productList: { skuId: number; name: string; imgUrl: string; paymentPrice: number; quantity: number }[]
}
