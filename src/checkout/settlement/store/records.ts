import type { PreviewCouponRecord } from '../../../coupons/records/CheckoutCouponHandler'
import type { BesideCode } from '../../../foundation/net/results'
import type { PurchaseItem } from '../../purchase'

// What the settlement and the order service say to each other. Amounts are yuan, times milliseconds.

/** All null where the order needs no address. */
export interface AddressFields {
  name: string | null
  phone: string | null
  address: string | null
  divisionCode: string | null
}

/** The body of the init, and of every later preview. */
export interface OrderPreviewRequest extends Partial<AddressFields> {
  /** In the init only. */
  userCode?: string
  purchases: PurchaseItem[]
  sourceChannel: number
  campaignId?: number | string | null
  instanceId?: number | null
  buyAnnualMembership: boolean
  /** The member card is bought on its own. */
  directPurchaseMember?: boolean
  campaignInfoList?: []
  useVirtualCurrency?: boolean
  coupons?: (number | null)[]
}

export interface OrderSku {
  skuId: number
  name: string
  imgUrl: string
  specifications?: string[] | null
  quantity: number
  originalPrice: number
  /** One of productTypeConfig. */
  type: number
  skuCampaignTagList?: { campaignType: string }[] | null
  /** Buying it makes the shopper a member. */
  vipUpgradeProd?: boolean
  preferentialDiscount?: number
  preferentialEndTime?: number
}

export interface SkuInfo extends OrderSku {
  priceProtectionInfo?: {
    /** One of priceProtectStatus. */
    status: number
    priceProtectDays?: number | null
    priceProtectStartTime?: number | null
    priceProtectEndTime?: number | null
    priceProtectDesc?: string
  } | null
}

export type GiftGoods = Pick<OrderSku, 'skuId' | 'imgUrl' | 'specifications' | 'originalPrice' | 'quantity'> & {
  name?: string | null
}

export interface BaseInfo {
  /** One of checkoutOrderType. */
  orderTypeEnum?: number
  skuInfoList?: SkuInfo[] | null
  prodPrice: number
  paymentPrice: number
  deliveryFee?: number
  installFee?: number
  couponDiscount?: number
  campaignDiscount?: number
  depositAmount?: number
  balancePayStartTime?: number | null
  balancePayEndTime?: number | null
}

export interface PreviewBaseInfo extends BaseInfo {
  annualMembershipFee?: number
  vipDiscount?: number
  virtualCurrencyDiscount?: number
  discountDeliveryFee?: number
  packageDiscount?: number
  /** All reductions together. */
  discount?: number
  giftGoodsDiscount?: number
  giftInfoList?: GiftGoods[] | null
  balanceAmount?: number
}

interface AddressNeed {
  /** Counts only for a single virtual product: any other order needs an address. */
  showAddress?: boolean
  addressDoc?: string | null
}

export interface PreviewResult extends AddressNeed {
  delayBeginTime?: number | null
  delayEndTime?: number | null
  delayDeliverTime?: number | null
  baseInfo?: PreviewBaseInfo | null
}

export const RESTRICTED_AREA = 2001

export interface OrderPreviewReply {
  result: PreviewResult | null
  /** 1: the order may be created. Otherwise `tips` says why not. */
  submitAble?: number
  tips?: string[] | null
  /** 1: a ZODA member. */
  userIdentity?: number
  virtualCurrencyAmount?: number
  exceptionCode?: number | null
  exceptionMsg?: string | null
  now?: number
  coupons?: PreviewCouponRecord[] | null
  giftCoupons?: PreviewCouponRecord[] | null
  /** The service's own reference, which it wants back with the order. */
  saler?: unknown
}

export interface PreSalePreviewRequest {
  orderCode: string
  couponIdList: number[]
  identity: number
  sourceChannel: number
}

interface BalanceBaseInfo extends BaseInfo {
  deliveryFeeDiscount?: number
  estimateBalanceAmount?: number
  fullDivisionName?: string
  address?: string
  linkmanPhone?: string
  linkmanName?: string
}

export interface BalanceResult extends AddressNeed {
  delayDeliverTime?: number | null
  invoiceTypeDesc?: string | null
  invoiceTitle?: string | null
  baseInfo: BalanceBaseInfo
}

interface PreSalePreviewReply {
  result: BalanceResult | null
  coupons?: PreviewCouponRecord[] | null
}

export interface OfferSku {
  skuId: number
  /** One of virtualTypeConfig for the card; whatever else there is comes with it as a gift. */
  type: number
  price: number
  skuName: string
  mainImg: string
}

export interface PlusRightsItem {
  resourceMainName: string
  icon: string
  /** A badge for the corner. */
  subscriptUrl?: string | null
}

/** What the member card would do for this order. */
export interface MemberDiscountReply {
  /** The price of the card. */
  plusPrice?: number | null
  couponDefId?: number | null
  plusDisCount?: number | null
  couponAmount?: number | null
  availableCoins?: number | null
  reduceAmount?: number | null
  skus?: OfferSku[] | null
  memberShipPrivilegesBags?: PlusRightsItem[] | null
  memberShipPrivileges?: PlusRightsItem[] | null
}

declare global {
  interface ApiResults {
    GROUP_PURCHASE_ORDER_PREVIEW: BesideCode<OrderPreviewReply>
    PREASALE_ORDER_PREVIEW: BesideCode<PreSalePreviewReply>
    GET_MEMBER_DISCOUNT_INFO: MemberDiscountReply | null
    /** One of CampaignTypeEnums for each campaign id. */
    QUERY_CAMPAIGN_TYPE: Record<string, string | number> | null
  }
}
