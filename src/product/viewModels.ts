// What the handlers make of the records, and the sections of the product page draw. Money is yuan.
import type { AdJumpConfig, ArticleEntry, PlusBenefit, RelatedSkuInfo, ServiceTerms, SkuTradeInfo } from './records'

export interface HeadImgUiObj {
  topImgs: string[]
  videoUrl?: string
  /** Seconds. */
  videoTime?: number
}

export interface PriceUiObj {
  oriPrice: number
  salesNum: number
  serviceTime: number
  plusPrice?: number
  newPrice?: number
  preferentialPrice?: number
  preferentialDesc?: string
  /** The window of what decides the price: a special price, a coupon, or the phase of a pre-sale. */
  startTime?: number
  endTime?: number
  countDownDesc?: string
  deposit?: number
  balance?: number
  promotion?: number
  preRules?: string
  /** The window of the balance, as "MM-DD hh:mm". */
  preStartTime?: string
  preEndTime?: string
}

export interface PromotionUiObj {
  allowCoupon: boolean
  /** The regular price in whole yuan, and what the special price takes off it. */
  price: number
  reductPrice?: number
  preferentialDesc?: string
  deductionPrice?: number
  plusType?: number
}

export interface TitleAndDecUiObj {
  productName: string
  productDesc?: string
  marketLabelText: string
}

export interface CampaignEntry {
  tag: string
  desc?: string
  campaignId: number
  campaignType: string
  campaignName?: string
}

export interface ActivityUiObj {
  isShow: boolean
  cmps?: CampaignEntry[]
  feedbackCoins?: number
}

export interface WelfareEntry {
  tag: string
  desc: string
  iconUrl: string
  textColor: string
  campaignType: number
  campaignId: number
  orderIndex: number
  /** An unknown kind of campaign has no action. */
  jumpObj: { actionID?: number; campaignId?: number; layoutId?: number }
}

export interface WelfareUiObj {
  isShow: boolean
  welfareList: WelfareEntry[]
}

export interface PlusCardUiObj {
  isShow: boolean
  isVirtual: boolean
  benefitsImgs?: PlusBenefit[]
  plusCardPrice?: number
  plusReduceAmount?: number
}

export interface SizeDialogUiObj {
  newPrice?: number
  plusPrice?: number
  addCartEnable: boolean
  buyEnable: boolean
  isShowAdd: boolean
}

export type SkuChoice = Pick<
  SkuTradeInfo,
  'skuId' | 'specification' | 'specificationImg' | 'stock' | 'price' | 'salesNum'
>

export interface AddressUiObj extends Omit<ServiceTerms, 'deliveryFee'> {
  isShow: boolean
  timeStamp: number
}

export interface GoodsUiObj extends ServiceTerms {
  timeStamp: number
  protectDesc?: string
}

export interface ShareObj {
  title?: string
  desc?: string
  posterImg?: string
  shareImg?: string
}

export interface RelationProductUiObj {
  title: string
  relationProductList: RelatedSkuInfo[]
}

export interface ArticleUiObj {
  isShow: boolean
  articleInfo: ArticleEntry[]
}

export interface ButtonConfig {
  isShow: boolean
  buttonText: string
  /** Why it can't be bought. */
  disabledText?: string
  disabledAdd: boolean
  disabledBuy: boolean
  isShowAdd: boolean
  showPlusUI: boolean
  /** For a pre-sale: the reservations so far, and what is to pay now under which name. */
  totalOrder?: number
  price: number
  preDec: string
}

export interface BottomTipUiObj {
  isShowTip: boolean
  dec: string
  reduceAmountDes?: number
}

export interface AdStatistics {
  parameter?: { 'ads-id': number; 'ads-title'?: string }
  /** Empty where nothing is reported. */
  buriedPointType?: 'PRODUCT_DETAIL_TEXT_AD' | 'PRODUCT_DETAIL_IMG_AD' | ''
}

export interface AdInfo {
  textAdText: string
  textAdUrl: AdJumpConfig
  textBuriedPointObj: AdStatistics
  imgAdImg: string
  imgAdUrl: AdJumpConfig
  imgBuriedPointObj: AdStatistics
}

/** One term of the estimated price. */
export interface FormulaItem {
  desc: string
  price: number
  /** The threshold from which it holds; 0 is "no threshold", and most terms have none. */
  addedPrice?: number
}

/** A guarantee in a list. */
export interface GuaranteeEntry {
  icon: string
  title: string
  des?: string
  /** One of desKey. */
  key?: string
}

/** A line with a bordered tag. */
export interface TaggedNote {
  iconText: string
  desc: string
  key?: string
}

export interface BusinessCardUiObj {
  cardTitle: string
  titleImage: string
  titleColor: string
  titleLeftText: string
  titleLeftBgColor: string
  desList: GuaranteeEntry[]
  cardUiBottomDesList: TaggedNote[]
}

export interface BusinessDialogUiObj {
  title: string
  headerList: { id: string; imgUrl: string; textList: string[] }[]
  businessImage: string
  desList: GuaranteeEntry[]
  freeBuyImage: string
  freeBuyDesList: GuaranteeEntry[]
}
