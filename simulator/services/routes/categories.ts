/*
 * Serves the categories in two forms: a catalogue asked level by level with its products, and a
 * layout of entries with cells and an advertisement. Goods are gathered on each request by
 * goodsOf, and its order by sales also decides which picture stands for a kind, which goods count
 * as popular and which good shows a series. The layout and ad handlers find a category by
 * computing its entryId or adCode again, so these have to match what firstLevel handed out.
 */
import type { SpuDisplayItem } from '../../../src/storefront/category/catalog/CategoryStore'
import type { CellJump } from '../../../src/storefront/category/tab/categoryRecords'
import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { type Category, categories, isInStores, type Kind, kinds, seriesOf } from '../samples/categories'
import { drawing } from '../samples/drawing'
import { toProduct } from '../samples/layoutRecords'
import { listedSkus, reducedPriceOf, type Sku } from '../shop/goods'

/**
 * As parentId this asks for the first level. Other values are looked up as the id of a category.
 */
const ROOT_CATALOG = '304'
const versionId = 12

/** The layout service and the ad service have ids of their own for a category. */
const entryId = ({ id }: Category) => 800 + id
/**
 * Category 3, for example, is 803 to the layout service and C3 to the ad service.
 */
const adCode = ({ id }: Category) => `C${id}`

/** The best-selling first. */
const goodsOf = (...shelves: Kind[]) =>
  listedSkus()
    .filter((sku) => shelves.some(({ holds }) => holds(sku)))
    .sort((a, b) => b.sold - a.sold)

function catalogs({ query }: ServiceRequest) {
  if (query.parentId === ROOT_CATALOG)
    return succeed(categories.map(({ id, name }) => ({ catalogId: id, value: name })))
  // An unknown parent has no children and gives an empty list. A kind without goods is still
  // listed, just without a picture.
  const children = categories.find(({ id }) => id === Number(query.parentId))?.kinds ?? []
  return succeed(children.map((kind) => ({ catalogId: kind.id, value: kind.name, catalogPic: goodsOf(kind)[0]?.img })))
}

const displayItem = (sku: Sku): SpuDisplayItem => ({
  spuId: sku.spuId,
  spuName: sku.name,
  spuMainImg: sku.img,
  spuPrice: reducedPriceOf(sku) ?? sku.price,
  oriPrice: sku.price,
  plusPrice: sku.plusPrice,
  sameType: Number(isInStores(sku))
})

function products({ query }: ServiceRequest) {
  // An unknown catalogId leaves no kinds, and without shelves goodsOf finds no goods.
  const goods = goodsOf(...kinds.filter(({ id }) => id === Number(query.catalogId)))
  // The sort is stable, so the goods in stores move to the front and both groups stay ordered by
  // sales.
  if (query.sortBySameType === 'true') goods.sort((a, b) => Number(isInStores(b)) - Number(isInStores(a)))
  return succeed(goods.map(displayItem))
}

function firstLevel() {
  const categoryList = categories.map((one) => ({ id: entryId(one), name: one.name, cateId: adCode(one), versionId }))
  return succeed({ pageId: 61, categoryList })
}

/**
 * Where the cell leads is packed as JSON text in app, so a reader has to parse it separately from
 * the reply.
 */
const cell = (id: number, name: string, picture: string | undefined, jump: CellJump) => ({
  id,
  name,
  picture,
  versionId,
  app: JSON.stringify({ appConfigTypeName: name, ...jump })
})

const kindCell = (parent: Category, kind: Kind) =>
  cell(kind.id, kind.name, goodsOf(kind)[0]?.img, {
    appconfigType: 'categorylist',
    appFirstCategoryCode: String(parent.id),
    appFirstCategoryName: parent.name,
    appSecondCategoryCode: String(kind.id)
  })

/** The longest word of a name says best what the product is. */
function productCell({ spuId, name, img }: Sku) {
  // Latin letters, digits, underscores, plus signs and dots don't count towards the length. In '澜朵
  // Pro500 净水器' the words count 2, 0 and 3, so 净水器 is chosen. Of equally long words the first
  // wins.
  const [word = name] = name
    .split(' ')
    .sort((a, b) => b.replace(/[\w+.]/g, '').length - a.replace(/[\w+.]/g, '').length)
  return cell(spuId, word, img, { appconfigType: 'productSpu', appskuId: String(spuId) })
}

/** Each series is shown by its best seller. */
function seriesCells(goods: Sku[]) {
  return goods.flatMap((sku) => {
    const series = seriesOf(sku)
    // Relies on goods being sorted by sales: find then gives the best seller of the series, and
    // the other goods of that series differ from it and drop out.
    if (!series || goods.find((other) => seriesOf(other) === series) !== sku) return []
    return [cell(sku.skuId, `${series}系列`, sku.img, { appconfigType: 'searchresult', appskuId: series })]
  })
}

function groups({ query }: ServiceRequest) {
  const category = categories.find((one) => entryId(one) === Number(query.categoryId))
  if (!category) return succeed([])
  const goods = goodsOf(...category.kinds)
  return succeed([
    { id: 1, name: '热门分类', children: category.kinds.map((kind) => kindCell(category, kind)) },
    { id: 2, name: '人气单品', children: goods.slice(0, 6).map(productCell) },
    { id: 3, name: '按系列选', children: seriesCells(goods) }
  ])
}

function advertisements({ query }: ServiceRequest) {
  const category = categories.find((one) => adCode(one) === query.code)
  if (!category) return succeed({ list: [] })
  const { id, ad, kinds: shelves } = category
  const [art, words] = ad
  // Looks for the best seller that has the advertised picture. Without one, content stays
  // undefined and the advertisement is sent all the same.
  const good = goodsOf(...shelves).find((sku) => sku.art === art)
  const content = good && JSON.stringify(toProduct(good))
  const mediaUrl = drawing(art, 538, 188, words, id - 1)
  // The words are separated by bars and the first becomes the name, so 'A|B|C' is named A.
  return succeed({
    list: [{ id, name: words.split('|')[0], mediaType: 1, mediaUrl, categoryAdConfigType: { content } }]
  })
}

export const routes: Route[] = [
  serve(api.GET_CATEGORY, catalogs),
  serve(api.GET_SPU_BY_CATEGORY, products),
  serve(api.GET_FIRST_CATEGORY, firstLevel),
  serve(api.GET_SUB_CATEGORY, groups),
  serve(api.GET_AD_INFO, advertisements)
]
