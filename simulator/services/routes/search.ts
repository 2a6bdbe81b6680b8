/*
 * Answers the search box and the result page from the in-memory goods. Suggestions, filter choices
 * and results all start from findGoods, so the same text finds the same goods in each. A search
 * works out what the shopper would pay for every good found, filters on that price, sorts, and
 * only then cuts out a page. Nothing here is stored between requests.
 */
import type { SearchFilter, SearchItem } from '../../../src/storefront/search/searchRecords'
import { portable } from '../catalog'
import { pageOf, type Route, type ServiceRequest, serve, succeed } from '../route'
import { isInStores, kinds } from '../samples/categories'
import { campaignsFor } from '../shop/campaigns'
import { customerOf } from '../shop/customers'
import { reducedPriceOf, type Sku, skusOfProduct } from '../shop/goods'
import { attributesOf, findGoods } from '../shop/search'

export const shadeWords = ['十字对开门冰箱', '洗烘套装 立省800', '扫拖机器人新品', '新一级能效空调']
export const hotWords = [
  '冰箱',
  '扫拖机器人',
  '洗碗机',
  '空调',
  '净水器',
  '洗衣机',
  '空气炸锅',
  '电视',
  '电热水器',
  '油烟机',
  '智能门锁'
]

/** What shoppers go on to type behind a word. */
const endings = ['', ' 一级能效', ' 超薄', ' 静音', ' 自清洁', ' 新品']

/** Every suggestion finds something. */
function suggestions({ query }: ServiceRequest) {
  const word = query.word?.trim() ?? ''
  // An empty word is part of every name, so it lets all kinds through.
  const kindNames = kinds.map(({ name }) => name).filter((name) => name.includes(word))
  // A phrase needs a word of at least two characters and is kept only if findGoods finds something
  // for it.
  const phrases = endings.map((ending) => word + ending).filter((one) => word.length > 1 && findGoods(one).length > 0)
  // The Set keeps the first of two equal texts, so kinds come before phrases and phrases before
  // names of goods when the list is cut to ten.
  return succeed([...new Set([...kindNames, ...phrases, ...findGoods(word).map(({ name }) => name)])].slice(0, 10))
}

function filters({ query }: ServiceRequest) {
  // The first good found decides which attributes are offered; the others only add values to
  // those.
  const found = findGoods(query.queryStr).map(attributesOf)
  const productAttrs = Object.keys(found[0] ?? {}).map((attrName) => ({
    attrName,
    attrValue: [...new Set(found.flatMap((attributes) => attributes[attrName] ?? []))]
  }))
  return succeed({ productAttrs })
}

/**
 * The caller passes the price in, so that filtering and sorting use the same one. Every chosen
 * attribute must match, but one of its values is enough. Stock counts for the whole product: a
 * sold-out SKU passes while a sibling has pieces left.
 */
function passes(sku: Sku, price: number, filter: SearchFilter) {
  const { minPrice = 0, maxPrice = Number.POSITIVE_INFINITY, productAttrs = [] } = filter
  const attributes = attributesOf(sku)
  return (
    price >= minPrice &&
    price <= maxPrice &&
    (!filter.hasStock || skusOfProduct(sku.spuId).some(({ stock }) => stock > 0)) &&
    (!filter.hasLanCoin || Boolean(sku.coins)) &&
    (!filter.isPromotion || price < sku.price || campaignsFor(undefined, sku.skuId).some(({ steps }) => steps)) &&
    (!filter.sameType || isInStores(sku)) &&
    productAttrs.every(({ attrName, attrValue }) => attrValue.some((value) => attributes[attrName]?.includes(value)))
  )
}

const resultItem = (sku: Sku): SearchItem => ({
  spuId: sku.spuId,
  spuName: sku.name,
  spuMainImg: sku.img,
  spuMinPrice: sku.price,
  plusPrice: sku.plusPrice,
  desc: sku.desc,
  sameType: Number(isInStores(sku)),
  prodSkuRecommendResp: {
    skuId: sku.skuId,
    mainImg: sku.img,
    showPrice: sku.price,
    preferentialPrice: reducedPriceOf(sku),
    preferentialDesc: sku.reduction,
    exclusivePrice: sku.newcomerPrice,
    deductPrice: sku.coins,
    campTag: sku.campaign,
    salesNum: sku.sold,
    stock: sku.stock
  }
})

/** Sorts and filters by the price that this shopper sees on the card. A page of no rows asks for the count alone. */
function search(request: ServiceRequest) {
  const { query, body, user } = request
  // A guest counts as a newcomer.
  const isNewcomer = !user || !customerOf(user).hasBought
  // The first price that exists wins, not the lowest: newcomer 1999 is taken before reduced 1899.
  const priceOf = (sku: Sku) => (isNewcomer ? sku.newcomerPrice : undefined) ?? reducedPriceOf(sku) ?? sku.price
  const sortKeys: Record<string, (sku: Sku) => number> = {
    minPrice: priceOf,
    saleNum: ({ sold }) => sold,
    publishDate: ({ skuId }) => skuId
  }
  const found = findGoods(query.queryStr).filter((sku) => passes(sku, priceOf(sku), body))
  // An unknown or missing sort field gives no key, and the order of findGoods stays.
  const keyOf = sortKeys[query.sortFiled ?? '']
  const direction = query.sortType === 'asc' ? 1 : -1
  // With direction -1, prices 100 and 300 give -1 * (100 - 300) = 200, so 300 moves ahead.
  if (keyOf) found.sort((a, b) => direction * (keyOf(a) - keyOf(b)))
  const page = body.rowsPerPage === 0 ? [] : pageOf(found, request, { page: 'currentPage', size: 'rowsPerPage' }).list
  return succeed({ spuList: page.map(resultItem), total: found.length })
}

export const routes: Route[] = [
  serve(portable.SHADE_RECOMMEND_WORD, () => succeed(shadeWords)),
  serve(portable.SEARCH_HOT_SPOT, ({ query }) => succeed(hotWords.slice(0, Number(query.quantity) || undefined))),
  serve(portable.SEARCH_SUGGEST_WORD, suggestions),
  serve(portable.PRODELASTIC_SEARCH, filters),
  serve(portable.SEARCH_PRODUCT, search)
]
