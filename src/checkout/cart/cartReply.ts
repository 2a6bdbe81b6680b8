/** The cart as its service sends it. Amounts are yuan, times milliseconds since the epoch. */
export interface CartDetailReply {
  cartInfos?: CartProviderInfo[] | null
  invalidProdInfo?: { invalidSkuList?: InvalidSkuInfo[] | null } | null
  /** 1 for a ZODA member. */
  userIdentify?: number
}

export type CampaignId = number | string

/** What one seller has in the cart. */
export interface CartProviderInfo {
  provider: string
  cartItems?: CartItem[] | null
  /** The campaigns that its lines can join. */
  cartCampaignInfoBeans?: CartCampaignInfo[] | null
}

/** A line whose goods the service doesn't know must not take the others with it. */
export const itemsOf = (provider?: CartProviderInfo) =>
  (provider?.cartItems ?? []).filter(({ skuInfoBean }) => skuInfoBean?.skuId)

export interface CartItem {
  quantity: number
  /** 1 or 0. */
  selected: number
  updateTime?: number
  skuInfoBean: CartSkuInfo
}

export interface CartSkuInfo {
  skuId: number
  spuId: number | string
  name: string
  /** Shown on the line, and the base of campaigns. */
  showPrice: number
  /** Counts towards free delivery. */
  price: number
  /** The price for newcomers. */
  giftPrice?: number | null
  mainImg: string
  specificationMap?: Record<string, string | null>[] | null
  /** The campaigns that the line may join. */
  campaignIds?: CampaignId[] | null
  /** The first is the one that it has joined. */
  currentCampaigns?: CurrentCampaign[] | null
  stock?: number
  hasPlusPrice?: boolean
  /** Buying it makes a member. */
  vipUpgradeProd?: boolean
}

interface CurrentCampaign {
  id: CampaignId
  instanceId?: number | '' | null
  createdTime?: number
  skuId?: number | ''
  skuName?: string
  skuNum?: number | ''
}

export interface CartCampaignInfo {
  campaignId: CampaignId
  /** One of CampaignTypeEnums. */
  campaignType: string
  campaignName: string
  createdTime: number
  /** The steps, for the cart's own sums. */
  campaignPromotions?: CartCampaignPromotion[] | null
  /** The steps, for the campaign's description. */
  campaignDetails?: CartCampaignPromotion[] | null
  skuDetailBeans?: ChosenGift[] | null
}

export interface CartCampaignPromotion {
  /** Pieces required. The service spells it so. */
  satisyCount?: number | string | null
  /** The part of the price that is paid: 0.9 reads "9折". */
  discount?: number | string | null
  /** Pieces or yuan from which a gift is given. */
  satisfyAmount?: number | null
  giftCount?: number | null
}

export interface ChosenGift {
  detailsBean: Pick<CartSkuInfo, 'name' | 'skuId' | 'spuId' | 'mainImg'>
  skuNum: number
  /** 1: it can no longer be given. */
  status?: number
}

export interface InvalidSkuInfo extends Pick<CartSkuInfo, 'skuId' | 'spuId' | 'name' | 'price' | 'mainImg'> {
  /** 1 no stock, 2 off the shelves, 3 sold out, -1 no longer valid. */
  status: number
}

/** The campaign that a line is to take. The empty text takes its campaign away. */
export interface CartCampaignChange {
  skuId: number
  campaignId: CampaignId
}

export interface PreviewPriceReply {
  price: number
  discount: number
  paymentPrice: number
}

declare global {
  interface ApiResults {
    GET_CART_DETAIL: CartDetailReply | null
    PREVIEW_PRICE: PreviewPriceReply | null
  }
}
