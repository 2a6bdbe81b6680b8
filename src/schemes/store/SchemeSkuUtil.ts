import { figureText } from '../../foundation/util/unreadable'
import { type SkuChange, skuChangeConfig, skuStatusConfig } from './schemeConfig'
import type { CategoryProduct, ServerSku } from './schemeReplies'

/** Prices and what may be bought depend on who looks. */
export interface Identity {
  isPlusMember?: boolean
  isNewbie: boolean
}

export interface SchemeSku {
  mainImg: string
  quantity: number
  retailUnitPrice: number
  activityPrice: number | ''
  skuId: number
  skuName: string
  skuSpecification: string
  /** Why it can't be bought, as a tag and as a sentence. Both are empty where it can. */
  skuStatus: string
  skuStatusDes: string
  /** Its product page can be opened. */
  jump: boolean
  /** Only on one that comes from the dialogs for adding. */
  check?: boolean
}

type SkuFacts = Pick<ServerSku, 'skuState' | 'stock' | 'isCampaignSku' | 'isNewUserSku'>

const statuses = {
  buyable: { skuStatus: '', skuStatusDes: '', jump: true },
  soldOut: { skuStatus: '已售罄', skuStatusDes: '此商品已不能购买', jump: true },
  special: { skuStatus: '特殊活动中', skuStatusDes: '此商品暂不可参与当前套购活动', jump: true },
  offShelf: { skuStatus: '已下架', skuStatusDes: '此商品已不能购买', jump: false }
}

export class SchemeSkuUtil {
  static getActivityPrice(preferentialPrice?: number | null, plusPrice?: number | null, isPlusMember = false) {
    return (isPlusMember && plusPrice) || preferentialPrice || ''
  }

  static getSkuSpecification(values?: string[] | null) {
    return Array.isArray(values) && values.length === 1 ? figureText(values[0]) : ''
  }

  static getSkuStatusDes({ skuState, stock, isCampaignSku, isNewUserSku }: SkuFacts, isNewbie: boolean) {
    if (skuState === skuStatusConfig.SELLOUT) return statuses.soldOut
    if (skuState !== skuStatusConfig.NORMAL) return statuses.offShelf
    if (stock <= 0) return statuses.soldOut
    return isCampaignSku || (isNewUserSku && isNewbie) ? statuses.special : statuses.buyable
  }

  /** Its last place in the list, or -1. */
  static checkSkuItemInSkuList(skuId: number, list?: { skuId: number }[]) {
    return list?.map((sku) => sku.skuId).lastIndexOf(skuId) ?? -1
  }
}

export const isBuyable = ({ skuStatus }: SchemeSku) => !skuStatus

/** How many items these SKUs count as. */
export const itemsIn = (skus: SchemeSku[]) => skus.filter(isBuyable).reduce((sum, { quantity }) => sum + quantity, 0)

export function quantityAfter(before: number, { type, quantity }: Pick<SkuChange, 'type' | 'quantity'>) {
  if (type === skuChangeConfig.REDUCE) return Math.max(before - 1, 1)
  if (type === skuChangeConfig.ADD) return before + 1
  return type === skuChangeConfig.QUALITY_CHANGE ? quantity : before
}

export const readSku = (sku: ServerSku, { isPlusMember, isNewbie }: Identity): SchemeSku => ({
  mainImg: sku.mainImg,
  quantity: Number(sku.quantity) || 0,
  retailUnitPrice: sku.retailUnitPrice,
  activityPrice: SchemeSkuUtil.getActivityPrice(sku.preferentialUnitPrice, sku.plusPrice, isPlusMember),
  skuId: sku.skuId,
  skuName: sku.skuName,
  skuSpecification: SchemeSkuUtil.getSkuSpecification(sku.skuSpecificationValue),
  ...SchemeSkuUtil.getSkuStatusDes(sku, isNewbie)
})

/** The content service has its own names for the same things. */
export function readProduct(product: CategoryProduct, identity: Identity): SchemeSku {
  const sku = {
    ...product,
    mainImg: product.imageUrl,
    quantity: 1,
    retailUnitPrice: product.retailPrice,
    preferentialUnitPrice: product.salePrice,
    skuSpecificationValue: product.specifications,
    skuState: product.status,
    isCampaignSku: false
  }
  return { ...readSku(sku, identity), check: false }
}
