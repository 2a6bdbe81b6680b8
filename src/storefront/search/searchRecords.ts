/** The SKU that stands for a product in the results. Prices in yuan. */
export interface RecommendedSku {
  skuId?: number
  mainImg?: string
  showPrice?: number
  preferentialPrice?: number
  preferentialDesc?: string
  /** What newcomers pay. */
  exclusivePrice?: number
  /** What loyalty coins can pay. */
  deductPrice?: number
  campTag?: string
  salesNum?: number
  stock?: number
}

/** One product as the search service finds it. */
export interface SearchItem {
  spuId?: number
  spuName?: string
  spuMainImg?: string
  spuMinPrice?: number
  plusPrice?: number
  desc?: string
  /** 1: the stores sell the same model. */
  sameType?: number
  prodSkuRecommendResp?: RecommendedSku | null
}

export type ServiceField = 'hasStock' | 'hasLanCoin' | 'isPromotion' | 'sameType'

export interface ProductAttribute {
  attrName: string
  attrValue: string[]
}

/** What narrows a search. Prices in whole yuan. */
export type SearchFilter = Partial<Record<ServiceField | 'minPrice' | 'maxPrice', number>> & {
  productAttrs?: ProductAttribute[]
}

export interface FilterOption {
  title: string
  isActive?: boolean
  /** A service filter is sent under this name with this value. */
  fieldName?: ServiceField
  value?: number
}

export interface FilterGroup {
  attrName: string
  attrValue: FilterOption[]
}

export interface SearchParams {
  queryStr: string
  sortFiled?: 'general' | 'publishDate' | 'minPrice' | 'saleNum'
  sortType?: 'asc' | 'desc'
  req?: SearchFilter
  /** 0 asks for the number of results alone. */
  pageSize?: number
}
