/*
 * Builds product cards for a list of records, whether they belong to a whole widget or to one tab.
 * buildList files a link for each product, reads each into two looks, one for buyers who have
 * ordered before and one for those who have not, and then levels the cards row by row. Levelling
 * writes into the variants, so it has to follow the reading and come before the view is handed
 * out. The helpers for entries and press checks also serve the other product builders.
 */
import { ArrayUtil } from '../../../foundation/util/ArrayUtil'
import type { Attributes } from '../attributes'
import type { WidgetRecord } from '../layoutReply'
import { fullReductionTags, salesVolume } from '../productMarks'
import type { ProductEntry, ProductExposure, ProductListView, ProductVariant } from '../viewModels'
import {
  addItemEntry,
  addMoreLink,
  type Builder,
  type Built,
  grandchildrenOf,
  type Item,
  itemsWith,
  type LayoutContext,
  linkTo,
  type WidgetToBuild
} from './builder'

/**
 * The spu link wins over the sku link. When linkTo gives nothing for either id, an empty object
 * stands in, so the content of a product entry is always an object.
 */
const productLink = ({ spu_id, sku_id }: Attributes) => linkTo('productSpu', spu_id) ?? linkTo('product', sku_id) ?? {}

export function addProductEntry(layout: LayoutContext, widget: WidgetToBuild, item: Item) {
  const { sku_id: skuId, spu_id: spuId } = item.attrs
  addItemEntry(layout, widget, item, { content: productLink(item.attrs), skuId, spuId })
}

export const someProduct = (items: Item[]) => items.some(({ attrs }) => attrs.sku_id || attrs.spu_id)

/**
 * Absent values become empty texts, except sku_id, which is passed as it is. A price of 0 is kept,
 * because only null and undefined are replaced.
 */
const exposure = (attrs: Attributes): ProductExposure => ({
  sku_id: attrs.sku_id,
  prod_name: attrs.prod_name ?? '',
  prod_real_price: attrs.prod_real_price ?? '',
  deductPrice: attrs.deductPrice ?? '',
  market_price: attrs.market_price ?? '',
  priceUnitYuan: attrs.priceUnitYuan ?? '',
  prod_show_price: attrs.prod_show_price ?? '',
  product_show_platform: attrs.product_show_platform ?? ''
})

/**
 * With priceUnitYuan 100, preferentialPrice 90 and exclusivePrice 80, consumedProduct costs 90,
 * while unconsumedProduct costs 80 with 100 as its deletePrice. Without an exclusivePrice both
 * looks hold the same values.
 */
function readProduct({ record, attrs }: Item<'img'>): ProductEntry {
  const { stock, campTag, exclusivePrice, preferentialPrice, priceUnitYuan, plusPrice, deductPrice } = attrs
  const reduction = fullReductionTags(priceUnitYuan, preferentialPrice, attrs.preferentialDesc)
  const camp = campTag ? [campTag] : []
  // A preferentialPrice of 0 counts as absent here, as it does for the label below, which further
  // needs a stock above 0.
  const price = preferentialPrice || priceUnitYuan
  const consumedProduct: ProductVariant = {
    key: record.id,
    skuId: attrs.sku_id ?? '',
    desc: attrs.desc,
    name: attrs.prod_name,
    image: attrs.img,
    bgImg: attrs.botImg,
    hasHandPriceLabel: Boolean(preferentialPrice && stock && stock > 0),
    price,
    plusVIPPrice: plusPrice,
    plusVIPDeduction: deductPrice,
    tagList: [...reduction, ...camp],
    plusTagList: [...(plusPrice ? [] : reduction), ...camp],
    usePlusTagList: false,
    salesVolume: salesVolume(attrs.salesNum),
    stock
  }
  const newUserTags = ['新人专享', ...camp]
  // The keys set to undefined are needed: spread over consumedProduct, they wipe its member price
  // and deduction, which would otherwise remain in the new user's look.
  const newUserLook: Partial<ProductVariant> = {
    hasHandPriceLabel: false,
    price: exclusivePrice,
    deletePrice: priceUnitYuan,
    plusVIPPrice: undefined,
    plusVIPDeduction: undefined,
    tagList: newUserTags,
    plusTagList: newUserTags
  }
  // unconsumedProduct is a new object even when nothing differs, so the marks that levelRow sets
  // on one look don't reach the other.
  return {
    unconsumedProduct: { ...consumedProduct, ...(exclusivePrice ? newUserLook : {}) },
    consumedProduct,
    exposureBuryingObj: exposure(attrs)
  }
}

type Mark = 'plusPlaceHolder' | 'tagPlaceHolder' | 'plusTagPlaceHolder'

/**
 * Each mark is paired with the test for the content it keeps room for. A further feature needs
 * only a line here and its name in Mark.
 */
const features: [mark: Mark, has: (variant: ProductVariant) => boolean][] = [
  ['plusPlaceHolder', ({ plusVIPPrice, plusVIPDeduction }) => Boolean(plusVIPPrice || plusVIPDeduction)],
  ['tagPlaceHolder', ({ tagList }) => tagList.length > 0],
  ['plusTagPlaceHolder', ({ plusTagList }) => plusTagList.length > 0]
]

/** What one card of a row has, the others leave room for. */
function levelRow(row: ProductVariant[]) {
  // If one card of three has tags, it gets false and the other two get true. When no card has the
  // feature, the mark stays unset and no room is kept.
  for (const [mark, has] of features) if (row.some(has)) for (const variant of row) variant[mark] = !has(variant)
}

function levelRows(entries: ProductEntry[], numberOfRow = 0) {
  // Without a row size, or with fewer products than fill one row, the cards stay unmarked. With 2
  // per row, a single product is left alone.
  if (numberOfRow < 1 || entries.length < numberOfRow) return
  for (const row of ArrayUtil.group(entries, numberOfRow)) {
    // The two looks are levelled apart, since a new user's price can remove the member price from
    // one look while the other keeps it.
    levelRow(row.map((entry) => entry.unconsumedProduct))
    levelRow(row.map((entry) => entry.consumedProduct))
  }
}

/** The products of the widget or, with attributes of its own, of one of its tabs. */
export function buildList(
  widget: WidgetToBuild,
  layout: LayoutContext,
  records: WidgetRecord[],
  { btnDesc, title }: Attributes
): Built<ProductListView> | undefined {
  const { img, picsnum } = widget.attrs
  const items = itemsWith('img', records)
  if (!items.length) return undefined
  for (const item of items) addProductEntry(layout, widget, item)
  const itemList = items.map(readProduct)
  // An absent picsnum falls to the default of 0 and so skips levelling, while numberOfRow in the
  // view stays undefined.
  levelRows(itemList, picsnum)
  return {
    desc: 'productList',
    canItemPress: someProduct(items),
    canMorePress: addMoreLink(layout, widget),
    itemList,
    headerImage: img,
    numberOfRow: picsnum,
    btnDesc: btnDesc || '立即购买',
    title
  }
}

/**
 * The widget is its own source of title and button text here; a tab passes its own attributes
 * instead.
 */
export const buildProduct: Builder<ProductListView> = (widget, layout) =>
  buildList(widget, layout, grandchildrenOf(widget.record), widget.attrs)
