// Orders as the order service tells them. Amounts are yuan, times are milliseconds since the epoch.

export interface OrderSkuRecord {
  skuId: number
  name: string
  imgUrl: string
  specifications?: string[] | null
  quantity: number
  /** What was paid for one piece of the line. */
  paymentPrice: number
  originalPrice: number
  sumPrice: number
  /** One of `goodsTypes`. */
  type: number
  /** One of `afterState`. */
  refundStatus?: number
  /** One of `shippingStatus`. */
  expressStatus?: number
  evaluateStatus?: number
  priceProtectionInfo?: {
    priceProtectDays?: number
    priceProtectStartTime?: number
    priceProtectEndTime?: number
    status?: number
    priceProtectDesc?: string
  } | null
}

export interface OrderRecord {
  orderId: number
  orderCode: string
  /** The kind of goods, one of `orderTypes`. */
  orderType: number
  /** The way of buying, one of `checkoutOrderType`. */
  orderTypeEnum: number
  /** One of `orderStatusTypes`. */
  displayStatus: number
  displayStatusDesc?: string
  /** An older count of the status, which the screens of a group purchase read: see `LegacyOrderEnums`. */
  dealPhase?: number
  dealPhaseDesc?: string
  evaluateStatus?: number
  /** One of `PRE_SALE_ORDER_TIP`. */
  presaleOrderTip?: number

  createdTime: number
  updatedTime?: number
  payTime?: number
  balancePayStartTime?: number
  balancePayEndTime?: number
  balancePayTime?: number

  paymentPrice: number
  prodPrice?: number
  deliveryFee?: number
  installFee?: number
  annualMembershipFee?: number
  /** All reductions together. */
  discount?: number
  vipDiscount?: number
  couponDiscount?: number
  giftGoodsDiscount?: number
  discountDeliveryFee?: number
  campaignDiscount?: number
  packageDiscount?: number
  depositAmount?: number
  balanceAmount?: number
  estimateBalanceAmount?: number
  /** For a recharge it is the number of coins. */
  virtualCurrencyDiscount?: number

  payTypeDesc?: string
  transactionNo?: string
  balancePayTypeDesc?: string
  balanceTransactionNo?: string

  linkmanName?: string
  linkmanPhone?: string
  division?: string
  fullDivisionName?: string
  address?: string
  remark?: string

  hasPlusUpgradeProd?: boolean
  thirdOrderInfo?: {
    rechargeType?: number
    rechargeAccount?: string
    thirdProdName?: string
    thirdOrderStatus?: string
    cardAccount?: string
  } | null
  /** The lines, in a list of orders. */
  orderSkuInfoList?: OrderSkuRecord[]
  /** The lines, in the detail. */
  skuInfoList?: OrderSkuRecord[]
  giftInfoList?: OrderSkuRecord[]
  equalitySkuList?: OrderSkuRecord[]
}

export interface OrderDetailReply {
  baseInfo: OrderRecord
  orderClosedReason?: string
  invoiceTitle?: string
  invoiceTypeDesc?: string
  /** The server's time. */
  now: number
  /** When the present wait ends: for the payment, or for the receipt. */
  deadline?: number
  delayDeliverTime?: number
  delayBeginTime?: number
  delayEndTime?: number
  delayDeliverTimes?: number
  /** One of `refundSupportType`. */
  refundSupport?: number
}

declare global {
  interface ApiResults {
    ORDER_DETAIL: OrderDetailReply | null
  }
}
