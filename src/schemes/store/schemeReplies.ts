import type { PreviewCouponRecord } from '../../coupons/records/CheckoutCouponHandler'
import type { BesideCode } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'

/** From so many items and so much money, so much is taken off. The service sends fen; the store keeps yuan. */
export interface LadderDiscount {
  idx?: number
  number: number
  amountLimit: number
  amountDiscount: number
}

export interface SchemeShareInfo {
  pageTitle?: string
  shareDesc?: string
  shareImgUrl?: string
}

/** An official set, as the editors have configured it. */
export interface PurchaseSet {
  arbitrageInfo?: {
    campaignId?: number
    discountData?: { contentImgUrl?: string; titleImgUrl?: string } | null
    ladderList?: LadderDiscount[] | null
  } | null
  carousel?: { carouselImages?: { imageUrl: string; title?: string; jumpConfig?: string }[] | null } | null
  shareInfo?: SchemeShareInfo | null
  jumpConfig?: unknown
  statusBarFontIconColor?: string
}

export interface ServerSku {
  skuId: number
  skuName: string
  mainImg: string
  quantity: number
  retailUnitPrice: number
  preferentialUnitPrice?: number | null
  plusPrice?: number | null
  skuSpecificationValue?: string[] | null
  /** One of skuStatusConfig. */
  skuState: number
  stock: number
  isCampaignSku?: boolean
  isNewUserSku?: boolean
}

export interface ServerCategory {
  categoryId: number
  categoryName: string
  categoryTitle?: string
  contentImgUrl?: string
  categoryForwardConf?: string
  skuList?: ServerSku[] | null
}

export interface ServerSpace {
  spaceId: number
  spaceName: string
  totalSkuNum?: number | null
  categorySkuList?: ServerCategory[] | null
}

/** The goods of an official set, or a user's saved copy of them. */
export interface PurchaseScheme {
  /** None for the official set. */
  programmeId?: Id | null
  programmeName?: string
  setsId: Id
  owner?: boolean
  bySpace?: boolean
  categorySkuList?: ServerCategory[] | null
  spaceCategorySkuList?: ServerSpace[] | null
  /** Set: the scheme has been deleted. */
  schemeStatus?: unknown
}

export interface CategoryEntry {
  categoryId: number
  categoryName: string
  displayContent?: boolean
  categoryContent?: { imgUrl?: string; jumpConfig?: string } | null
}

export interface CategoryProduct {
  skuId: number
  skuName: string
  imageUrl: string
  retailPrice: number
  salePrice?: number | null
  plusPrice?: number | null
  specifications?: string[] | null
  /** One of skuStatusConfig. */
  status: number
  stock: number
  isNewUserSku?: boolean
}

export interface CategoryProductsReply {
  categoryId: number
  /** One of categoryStatusConfig. */
  categoryStatus: number
  products?: CategoryProduct[] | null
}

export interface SchemeSkuQuantity {
  skuId: number
  quantity: number
}

/** What is saved of a category. A space without any is saved as its id alone. */
export interface SavedCategory {
  spaceId?: number
  categoryId?: number
  skuList?: SchemeSkuQuantity[]
}

declare global {
  interface PortableApiResults {
    PURCHASE_ACTIVITY_DETAIL: PurchaseSet | null
    PURCHASE_CATEGORY_DETAIL: PurchaseScheme | null
    PURCHASE_CATEGORY_LIST: CategoryEntry[] | null
    PURCHASE_PRODUCT_BY_CATEGORY: CategoryProductsReply | null
    /** The id of the new scheme. */
    PURCHASE_SCHEME_SAVE: Id | null
    PURCHASE_SCHEME_EDIT: boolean | null
    PURCHASE_SCHEME_ORDER_INIT: BesideCode<{ coupons?: PreviewCouponRecord[] | null }>
  }
}
