// What the product services answer. Money is yuan and times are milliseconds, unless a field says otherwise.

import type { Id } from '../foundation/util/ids'

export interface ProductDetailReply {
  spuTradeInfo?: SpuTradeInfo | null
  skuTradeInfos?: SkuTradeInfo[] | null
  /** The SKU to show first. */
  bestSkuId?: number | null
  /** The service's time when it answered. */
  timeStamp: number
  /** Newcomer prices hold only where both of these are set. */
  minGiftPrice?: number | null
  minGiftSkuId?: number | null
}

export interface SpuTradeInfo {
  spuId: number
  spuName: string
  images?: string[] | null
  videoUrl?: string
  /** Seconds. */
  videoTime?: number | string
  /** For sharing: the picture of the card, then that of the poster. */
  marketingImgs?: string[] | null
  desc?: string
}

/** Who supplies a SKU, and on which terms. */
export interface ServiceTerms {
  /** 1 is the shop itself, anything else a brand. */
  goodsTitle?: number | string | null
  /** 0 is free for one piece; without one the shop's threshold decides. */
  deliveryFee?: number | null
  protectDays?: number | null
  /** "YYYY-MM-DD hh:mm:ss", compared as text. */
  protectStartTime?: string | null
  protectEndTime?: string | null
}

export interface SkuTradeInfo extends ServiceTerms {
  skuId: number
  name: string
  desc?: string
  specification: string
  specificationImg: string
  price: number
  /** What the customer service is told that a newcomer pays. */
  newPrice?: number
  plusPrice?: number
  /** A special price, its name and its window. */
  preferentialPrice?: number
  preferentialDesc?: string
  preferentialStartTime?: number
  preferentialEndTime?: number
  /** What loyalty coins may pay. */
  deductionPrice?: number
  /** 1 is goods with a member price, 2 goods of the members' supermarket. */
  plusType?: number
  salesNum: number
  stock: number
  /** One of productStatus, productTypeConfig and virtualTypeConfig. */
  status?: number | null
  type: number
  subType?: number
  feedbackCoins?: number
  skuCampaignInfos?: SkuCampaignInfo[] | null
  protectDesc?: string
  relatedSkuInfos?: RelatedSkuInfo[] | null
}

export interface SkuCampaignInfo {
  campaignId: number
  /** One of CampaignTypeEnums. */
  campaignType: string
  campaignName?: string
  campaignDetails?: CampaignDetail[] | null
  beginTimeTs?: number
  skuId?: number
  /** Only in a pre-sale: the windows of deposit and balance, the deposit and the saving in fen, 1 if coupons hold. */
  prePayBeginTimeTs?: number
  prePayEndTimeTs?: number
  finalPayBeginTimeTs?: number
  finalPayEndTimeTs?: number
  deposit?: number
  discount?: number
  allowCoupon?: number
}

/** One step of a campaign. */
export interface CampaignDetail {
  /** From so many pieces on, this part of the price is paid. */
  satisyCount?: number | string
  discount?: number
  /** The newcomer price, in fen. */
  price?: number
}

export interface RelatedSkuInfo {
  skuId?: number
  mainImg: string
  skuName: string
  skuPrice: number
}

export interface PreSaleInfo {
  skuId: number
  currentTimeStamp: number
  depositST: number
  depositET: number
  balanceST: number
  balanceET: number
  /** For one piece. */
  deposit: number
  balance: number
  promotion: number
  /** The rules. */
  desc?: string
  allowCoupon?: boolean
  campaignStock: number
  waitPayBalanceOrderCount?: number | string
  participantPreSaleList?: PreSaleOrderRef[] | null
  /** Reservations so far. */
  totalOrder?: number
  showImg?: string[] | null
  videoUrl?: string
  videoTime?: number | string
  detailImg?: string[] | null
  shareTitle?: string
  shareDesc?: string
  shareImage?: string
}

interface PreSaleOrderRef {
  /** One of OrderGoodsPaymentStatus. */
  status: number
  orderCode: string
}

export interface WelfareItem {
  campaignId: number
  /** One of welfareType: a number here, a text in a SKU's campaigns. */
  campaignType: number
  campaignTypeDes: string
}

export interface PlusBenefit {
  icon: string
  resourceMainName: string
  /** A badge at its corner. */
  subscriptUrl?: string | null
}

export interface PlusCardInfo {
  /** The price of the card, and what a member saves on this SKU. */
  plusPrice?: number | null
  reduceAmount?: number | null
  memberShipPrivilegesBags?: PlusBenefit[] | null
  memberShipPrivileges?: PlusBenefit[] | null
}

/** Where an advertisement leads. The editors' tool has two spellings for the categories. */
export interface AdJumpConfig {
  configTypeCode?: string
  configTypeId?: Id
  firstCateCode?: Id
  firstCategoryCode?: Id
  firstCateName?: string
  firstCategoryName?: string
  secondCateCode?: Id
  secondCategoryCode?: Id
  /** The JSON text of an action, or of a record with `url`. */
  link?: string
  /** The JSON text of such a record, in place of its fields. */
  content?: string
}

export interface AdItem {
  id: number
  adTitle?: string
  /** The text, or the address of the picture. */
  adContent?: string
  appJumpUrl?: AdJumpConfig | null
  /** The same for the mini-program. */
  mpJumpUrl?: AdJumpConfig | null
}

export interface AdSlotReply {
  adType: number
  adResult?: AdItem[] | null
}

export interface DescriptionTab {
  tabName: string
  /** One of productDescContentType. */
  contentType?: number
  list?: string[] | null
  imgs?: string[] | null
  albumnId?: number | string
  propValueId?: number | string
}

export interface ArticleEntry {
  id: number
  /** One of articleType. */
  type: number
  name: string
  imgUrl: string
  labels?: { id: number; name: string }[] | null
}

/** What a distributor earns on a SKU. */
export interface ProfitEntry {
  skuId: number
  profit: number
}

/** The best coupon of a plan, or the one that has not begun. An empty record means that there is none. */
export interface CouponPlanCoupon {
  couponAmount?: number
  satisfyAmount?: number
  /** It holds on top of a special or member price. */
  compatibleCoupon?: boolean
  /** Not given for a coupon that the user holds. */
  beginTime?: number
  endTime?: number
}
