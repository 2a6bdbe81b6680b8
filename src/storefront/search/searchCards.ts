import { fullReductionTags, salesVolume } from '../../layout/model/productMarks'
import type { SalesVolume } from '../../layout/model/viewModels'
import type { RecommendedSku, SearchItem } from './searchRecords'

/** What the card of one result shows. */
export interface SearchCardModel extends Omit<SearchItem, 'prodSkuRecommendResp'> {
  skuId?: number
  originPrice?: number
  deductPrice?: number
  tagList: string[]
  stock?: number
  salesVolume?: SalesVolume
  /** Leaves room for the member price that its neighbour has. */
  hasMember?: boolean
  /** Leaves room for the tags that its neighbour has. */
  tagPlaceHolder?: boolean
}

export interface SearchViewer {
  isNewbie?: boolean
  isPlusMember?: boolean
  /** The search was narrowed to what is in stock, which may be another SKU than the recommended one. */
  isStockOnly?: boolean
}

function offerOf(item: SearchItem, sku: RecommendedSku, { isNewbie, isPlusMember }: SearchViewer) {
  const { showPrice, preferentialPrice, exclusivePrice } = sku
  if (isNewbie && exclusivePrice)
    return { price: exclusivePrice, tags: ['新人专享'], plusPrice: undefined, deductPrice: undefined }
  const paysMemberPrice = isPlusMember && item.plusPrice
  return {
    price: preferentialPrice || showPrice,
    tags: paysMemberPrice ? [] : fullReductionTags(showPrice, preferentialPrice, sku.preferentialDesc),
    plusPrice: item.plusPrice,
    deductPrice: sku.deductPrice
  }
}

function cardOf({ prodSkuRecommendResp: sku, ...item }: SearchItem, viewer: SearchViewer): SearchCardModel {
  if (!sku?.mainImg) return { ...item, tagList: [] }
  const { price, tags, ...reductions } = offerOf(item, sku, viewer)
  const shown = price || item.spuMinPrice
  return {
    ...item,
    ...reductions,
    skuId: sku.skuId,
    spuMinPrice: shown,
    originPrice: shown === sku.showPrice ? undefined : sku.showPrice,
    tagList: sku.campTag ? [...tags, sku.campTag] : tags,
    salesVolume: salesVolume(sku.salesNum),
    stock: viewer.isStockOnly ? 1 : sku.stock
  }
}

const neighbourOf = (index: number) => (index % 2 === 0 ? index + 1 : index - 1)

/** The cards of a grid of two columns, in which the two of a line stay level. */
export function searchCards(items: readonly SearchItem[], viewer: SearchViewer): SearchCardModel[] {
  const cards = items.map((item) => cardOf(item, viewer))
  return cards.map((card, index) => ({
    ...card,
    hasMember: !items[index]?.plusPrice && Boolean(items[neighbourOf(index)]?.plusPrice),
    tagPlaceHolder: card.tagList.length === 0 && Boolean(cards[neighbourOf(index)]?.tagList.length)
  }))
}
