import { type Id, sameId } from '../../foundation/util/ids'
import type {
  ArticleEntry,
  CouponPlanCoupon,
  DescriptionTab,
  PlusCardInfo,
  PreSaleInfo,
  ProductDetailReply,
  SkuTradeInfo,
  SpuTradeInfo,
  WelfareItem
} from '../records'
import { errorTypeEnum } from '../tables'

/** A reply that a page can be drawn from. */
export interface Product extends ProductDetailReply {
  spuTradeInfo: SpuTradeInfo
  skuTradeInfos: [SkuTradeInfo, ...SkuTradeInfo[]]
}

export interface Identity {
  isPlus: boolean
  isNew: boolean
}

/** All that is known about one SKU. What is optional arrives after the product, in any order. */
export interface SkuFacts {
  product: Product
  sku: SkuTradeInfo
  /** The service's time at its last answer. */
  now: number
  identity?: Identity
  preSaleInfo?: PreSaleInfo
  /** The last request for it has failed. */
  isPreSaleMissed?: boolean
  /** The best coupon, where it lowers the price. */
  coupon?: CouponPlanCoupon
  plusCard?: PlusCardInfo
  welfare?: WelfareItem[]
  articles?: ArticleEntry[]
  description?: DescriptionTab[]
}

/** A SKU is chosen and bought by its id: one without would leave the page nothing to show. */
export const isUsable = (reply?: ProductDetailReply | null): reply is Product =>
  Boolean(reply?.spuTradeInfo && reply.skuTradeInfos?.length && reply.skuTradeInfos.every(({ skuId }) => skuId))

export const findSku = (product: Product, skuId?: Id | null) =>
  product.skuTradeInfos.find((sku) => sameId(sku.skuId, skuId))

/** The first of these SKUs that the product has; else its best one. */
export const chooseSku = (product: Product, ...wanted: (Id | null | undefined)[]) =>
  [...wanted, product.bestSkuId].map((skuId) => findSku(product, skuId)).find(Boolean) ?? product.skuTradeInfos[0]

/** Whether a reply lists the SKUs that it has to, and what the operations team is told if not. */
export function checkProduct(product: Product, openedSkuId?: Id | null) {
  const lacks = (skuId?: Id | null) => Boolean(skuId) && !findSku(product, skuId)
  const { bestSkuId } = product
  const errorType = lacks(bestSkuId) || lacks(openedSkuId) ? errorTypeEnum.DATA_ERROR : errorTypeEnum.NORMAL
  if (lacks(openedSkuId))
    return { errorType, errorMsg: `数据异常,在返回的列表数据里面没有未包含跳转携带的skuid${openedSkuId}` }
  if (lacks(bestSkuId) && !openedSkuId)
    return { errorType, errorMsg: `数据异常,在返回的列表数据里面没有未包含最佳skuid${bestSkuId}` }
  return { errorType }
}
