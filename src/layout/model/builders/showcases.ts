/*
 * Builds two showcases, a carousel and a member area, that share a header and two kinds of cards:
 * products and plain pictures. The widget's style or card type picks the reader; the reader files
 * an entry per card in layout.widgetLogicObj and returns the cards, and the builder then decides
 * whether there are enough of them. Product cards pass through levelPrices together, after all
 * have been read. A link on the widget itself is filed only once the view is certain.
 */
import { focusTypeEnum, PlusVipTypeEnum } from '../../../foundation/enums/WidgetEnums'
import type { ActionInfo } from '../../../foundation/types'
import { readable } from '../../../foundation/util/unreadable'
import { type Attributes, colorPair, readRecord } from '../attributes'
import { levelPrices } from '../levelPrices'
import type { CommodityItem, FocusCarouselView, PictureCard, PlusVipView, ShowcaseView } from '../viewModels'
import {
  addWidgetEntry,
  type Builder,
  childrenOf,
  type Item,
  itemsWith,
  type LayoutContext,
  linkTo,
  type WidgetToBuild
} from './builder'
import { readPrices } from './products'

/** What the price area of a card shows: the ZODA price, the coins that help to pay, or the price alone. */
function priceRows(price?: number, plusPrice?: number, deductPrice?: number) {
  // A member price comes first, even when coins could help too: price 100, plusPrice 80 and
  // deductPrice 5 give a member row with 80 above 零售价¥100. The productType tells the renderer how
  // to read the rows, as priceRow2 is a text for members and a number of coins for deductions.
  if (plusPrice)
    return {
      productType: 'member',
      priceRow1: plusPrice,
      priceRow2: price ? readable`零售价¥${price}` : undefined
    } as const
  if (deductPrice) return { productType: 'deduction', priceRow1: price, priceRow2: deductPrice } as const
  return { productType: 'common', priceRow1: price } as const
}

/**
 * Takes the module name and the member mark from the widget, the rest from the product. The tag
 * needs both the widget's goodsRemark and a member price or deduction on the product.
 */
function readCommodity({ record, attrs }: Item<'img'>, widget: Attributes): CommodityItem {
  const { sku_id: skuId, prod_name: name, img: image, plusPrice, deductPrice } = attrs
  const { price, originPrice: deletePrice } = readPrices(attrs)
  return {
    key: record.id,
    skuId,
    name,
    image,
    price,
    deletePrice,
    plusVIPPrice: plusPrice,
    plusVIPDeduction: deductPrice,
    showPlusTag: widget.goodsRemark === 'plusMember' && Boolean(plusPrice || deductPrice),
    moduleName: widget.module_name ?? '',
    ...priceRows(price, plusPrice, deductPrice)
  }
}

/** Product cards. Those of the member supermarket carry their logic entries for the statistic. */
function readCommodities(widget: WidgetToBuild, layout: LayoutContext, isMemberMarket: boolean) {
  const cards = itemsWith('img', childrenOf(widget.record)).map((item) => {
    const { sku_id, prod_name, priceUnitYuan } = item.attrs
    const { id } = item.record
    // Outside the member market, false is spread here, which adds no key, so pointsParams is
    // absent rather than undefined.
    const entry = {
      id,
      content: linkTo('product', sku_id),
      widgetName: widget.record.widgetName,
      ...(isMemberMarket && { pointsParams: { sku_id, prod_name, priceUnitYuan } })
    }
    layout.widgetLogicObj[id] = entry
    // In the member market the fields of the entry are copied onto the card, so the card can
    // report them without a lookup. Carousel cards stay without them.
    return { ...readCommodity(item, widget.attrs), ...(isMemberMarket && entry) }
  })
  // Works on the full list, since levelling compares cards with one another.
  return levelPrices(cards)
}

function readPictures(widget: WidgetToBuild, layout: LayoutContext): PictureCard[] {
  return itemsWith('img', childrenOf(widget.record)).map(({ record: { id }, attrs }) => {
    // The link is read as an action record; null marks a picture that opens nothing.
    const content = readRecord<ActionInfo>(attrs.content?.link) ?? null
    const entry = { id, content, widgetName: widget.record.widgetName }
    layout.widgetLogicObj[id] = entry
    return { img: attrs.img, desc: attrs.desc, title: attrs.title, moduleName: widget.attrs.module_name, ...entry }
  })
}

/** A colour left empty is the header's grey. One never configured is left to the renderer. */
const headerColor = (color?: string) => (color === '' || color === 'undefined' ? '#999999' : color)

/**
 * Spread first in both builders, so that their own fields win. buildPlusVip relies on this to
 * replace an undefined moduleName with an empty text.
 */
function readHeader({ attrs }: WidgetToBuild): ShowcaseView {
  return {
    headerImage: attrs.img,
    componentBgColor: colorPair(attrs.com_color),
    widgetTitle: attrs.parTitle,
    subTitle: attrs.subTitle,
    moreDesc: attrs.desc,
    titleColor: attrs.parTitleColor,
    subTitleColor: headerColor(attrs.subTitleColor),
    moreDescColor: headerColor(attrs.descColor),
    moduleName: attrs.module_name
  }
}

/**
 * A focusStyle that is absent means products. Picture cards come without a key, so the record id
 * is copied into it.
 */
export const buildFocusCarousel: Builder<FocusCarouselView> = (widget, layout) => {
  const { content, focusStyle = focusTypeEnum.COMMODITY_MODEL } = widget.attrs
  const itemList =
    focusStyle === focusTypeEnum.COMMODITY_MODEL
      ? readCommodities(widget, layout, false)
      : readPictures(widget, layout).map((card) => ({ ...card, key: card.id }))
  // A carousel needs at least three cards. Two are given up, though the entries their reader filed
  // remain in the layout.
  if (itemList.length < 3) return undefined
  if (content) addWidgetEntry(layout, widget, content)
  return {
    ...readHeader(widget),
    desc: 'focusCarousel',
    canItemPress: true,
    canMorePress: Boolean(content),
    itemList,
    focusStyle,
    content
  }
}

/**
 * Any card type other than the commodity one is read as pictures. The mapping fills in an absent
 * module name, so both branches give cards with a text there.
 */
function readMemberCards(widget: WidgetToBuild, layout: LayoutContext, cardType: number) {
  if (cardType === PlusVipTypeEnum.COMMODITY_MODEL) return readCommodities(widget, layout, true)
  return readPictures(widget, layout).map((card) => ({ ...card, moduleName: card.moduleName ?? '' }))
}

/**
 * Card widths by columnStyle for picture cards. Other styles miss the table and fall to 200 in
 * buildPlusVip, which product cards use in every style.
 */
const pictureWidths: Record<number, number> = { 1: 620, 2: 306 }

export const buildPlusVip: Builder<PlusVipView> = (widget, layout) => {
  const { content, cardType = PlusVipTypeEnum.COMMODITY_MODEL, style, label_ids, module_name } = widget.attrs
  // A style of 0 counts as absent and becomes 4 too.
  const columnStyle = style || 4
  // The renderer loads recommended content by itself.
  const loadsContent = cardType === PlusVipTypeEnum.GOODS_MODE
  const itemList = loadsContent ? [] : readMemberCards(widget, layout, cardType)
  // An empty list is a reason to give up only when the cards were to come from the record. When
  // the renderer loads them, the view goes out with an empty list, and morePressModuleName is then
  // an empty text.
  if (!loadsContent && !itemList.length) return undefined
  if (content) addWidgetEntry(layout, widget, content)
  return {
    ...readHeader(widget),
    desc: 'plusVIP',
    canItemPress: true,
    canMorePress: Boolean(content),
    itemList,
    cardType,
    columnStyle,
    columnWidth: (cardType !== PlusVipTypeEnum.COMMODITY_MODEL && pictureWidths[columnStyle]) || 200,
    morePressModuleName: itemList[0]?.moduleName ?? '',
    labelIds: label_ids,
    parentContent: content,
    moduleName: module_name ?? ''
  }
}
