/*
 * Builds the views that show products in other shapes: a ranking, tabs, activity cards and a view
 * keyed by product. Ranking and tabs reuse the entries and lists of the product list, and
 * readPrices settles for several of them which price is paid and which is struck out. The tab
 * builder takes part in the rule that keeps sticky bars from piling up: it reads and sets flags on
 * the shared layout, so its result depends on which widgets were built before it. Widgets with
 * nothing to show give undefined.
 */
import { MathUtil } from '../../../foundation/util/MathUtil'
import { readable } from '../../../foundation/util/unreadable'
import { type Attributes, colorPair, readAttributes } from '../attributes'
import type { WidgetRecord } from '../layoutReply'
import type { ActivityView, DynamicView, TabProductEntry, TabProductView, TopRankView } from '../viewModels'
import {
  actionIds,
  actionLink,
  addItemEntry,
  addMoreLink,
  addWidgetEntry,
  type Builder,
  childrenOf,
  grandchildrenOf,
  type Item,
  itemsOf,
  itemsWith,
  type LayoutContext,
  type WidgetToBuild
} from './builder'
import { addProductEntry, buildList, someProduct } from './productList'
import { barGround, tagBarColors } from './stickyBars'

/**
 * Products are filed as in a product list, so they open the same links. The prices are spread in
 * last and add price and originPrice to each card.
 */
export const buildTopRank: Builder<TopRankView> = (widget, layout) => {
  const items = itemsWith('img', grandchildrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) addProductEntry(layout, widget, item)
  return {
    desc: 'topRank',
    canItemPress: someProduct(items),
    canMorePress: addMoreLink(layout, widget),
    itemList: items.map(({ record, attrs }) => ({
      key: record.id,
      name: attrs.prod_name,
      desc: attrs.desc,
      img: attrs.img,
      ...readPrices(attrs)
    }))
  }
}

/** The price to pay, and the full one where it differs. */
export function readPrices({ preferentialPrice, priceUnitYuan }: Attributes) {
  // With 90 preferred and 100 normal, the price is 90 and originPrice 100. With no preferred
  // price, or an equal one, originPrice is undefined, so the same number isn't shown twice.
  const price = preferentialPrice || priceUnitYuan
  return { price, originPrice: price === priceUnitYuan ? undefined : priceUnitYuan }
}

function readTab({ record, attrs }: Item, widget: WidgetToBuild, layout: LayoutContext): TabProductEntry {
  const list = buildList(widget, layout, grandchildrenOf(record), attrs)
  const productBgColors = colorPair(attrs.bk_gradient_color)
  // A tab without usable products still gives an entry with its tabId and colours, so productData
  // keeps one element per tab in the order of itemList. Where there is a list, its fields win over
  // those of the widget's base.
  return { ...(list && { ...widget.base, ...list }), tabId: record.id, productBgColors }
}

export const buildTabProduct: Builder<TabProductView> = (widget, layout) => {
  const tabs = itemsWith('parTitle', childrenOf(widget.record))
  // Gives way to a tag bar or anchor bar built earlier, before any entry is filed.
  if (layout.hasAffixWidget || !tabs.length) return undefined
  for (const tab of tabs) {
    const { parTitle, module_name } = tab.attrs
    addItemEntry(layout, widget, tab, { content: undefined, labelName: parTitle, moduleName: module_name ?? '' })
  }
  const productData = tabs.map((tab) => readTab(tab, widget, layout))
  // Follows the reading of the tabs, because buildList calls addMoreLink for this same widget once
  // per tab with products.
  addWidgetEntry(layout, widget, undefined)
  const ground = barGround(widget.base)
  // Set only once the view is certain; buildTagBar reads it and then builds nothing.
  layout.hasProductTabAffixWidget = true
  return {
    desc: 'tabProduct',
    isAffix: true,
    canItemPress: true,
    wrapBackgroundColorList: ground,
    itemList: tabs.map(({ record, attrs }) => ({ key: record.id, title: attrs.parTitle, subTitle: attrs.subTitle })),
    productData,
    styleObj: tagBarColors(widget.attrs, ground)
  }
}

export const buildActivity: Builder<ActivityView> = (widget, layout) => {
  // Cards without products are dropped after itemsOf has numbered them, so index keeps the earlier
  // position while place below counts the remaining cards.
  const cards = itemsOf(grandchildrenOf(widget.record)).filter(({ record }) => childrenOf(record).length > 0)
  if (!cards.length) return undefined
  for (const card of cards) addItemEntry(layout, widget, card)
  // Gives -1 when no card has content, and then no card can be pressed. If the second of three
  // cards is the first with content, the second and third can be pressed.
  const firstLinked = cards.findIndex(({ attrs }) => attrs.content)
  return {
    desc: 'activity',
    itemList: cards.map(({ record, attrs, index }, place) => ({
      key: record.id,
      headerImage: attrs.img,
      title: attrs.parTitle,
      name: attrs.parTitle,
      subTitle: attrs.subTitle,
      moduleName: attrs.module_name ?? '',
      canItemPress: firstLinked >= 0 && place >= firstLinked,
      itemList: childrenOf(record).map((product) => readCardProduct(product, attrs.priceTag, record, index))
    }))
  }
}

/**
 * The key joins card and product, so a product shown in two cards keeps distinct keys. The colour
 * goes by the card's index from before the empty cards were dropped: the first two positions are
 * red, later ones dark. A missing or zero price gives an empty text.
 */
function readCardProduct(product: WidgetRecord, priceTag: string | undefined, card: WidgetRecord, cardIndex: number) {
  const { sku_id, img, ...attrs } = readAttributes(product.attrs)
  const { price } = readPrices(attrs)
  return {
    key: `${card.id}_${sku_id}`,
    image: img,
    priceTag,
    priceText: price ? readable`¥${price}` : '',
    color: cardIndex < 2 ? '#EE3333' : '#2C2C2C'
  }
}

/** One line of promotion: the campaign, else the reduction, else the coins that help to pay. */
function promotion({ campTag, preferentialPrice, priceUnitYuan, preferentialDesc, deductPrice }: Attributes) {
  if (campTag) return campTag
  if (preferentialPrice && priceUnitYuan) {
    // With 100 and 85.5 the text reads 直降14.5元: toFixed limits the result to two decimals, and
    // Number then drops trailing zeros, so 14.50 isn't shown.
    const reduction = MathUtil.subtract(priceUnitYuan, preferentialPrice)
    return readable`${preferentialDesc || '直降'}${Number(reduction.toFixed(2))}元`
  }
  return deductPrice ? readable`澜币减${deductPrice}元` : ''
}

export const buildDynamicView: Builder<DynamicView> = (widget, layout) => {
  const { img, module_name: moduleName = '' } = widget.attrs
  const items = itemsWith('sku_id', childrenOf(widget.record))
  if (!items.length) return undefined
  for (const { attrs } of items) {
    const skuId = attrs.sku_id
    // Filed under the sku_id, not the record id, and the key of the card matches it. Two records
    // of one product share a single entry, the later one replacing the former.
    layout.widgetLogicObj[skuId] = { id: skuId, content: actionLink({ actionID: actionIds.product, skuId }) }
  }
  return {
    desc: 'dynamicView',
    canItemPress: true,
    canMorePress: false,
    itemList: items.map(({ attrs }) => ({
      key: attrs.sku_id,
      skuId: attrs.sku_id,
      goodsImg: attrs.img,
      activityDesc: promotion(attrs),
      price: attrs.plusPrice || attrs.preferentialPrice || attrs.priceUnitYuan || 0,
      moduleName
    })),
    labelImages: img
  }
}
