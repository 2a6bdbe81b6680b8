/*
 * Turns the records of four picture widgets into view objects and files what their pictures open
 * in layout.widgetLogicObj, a table shared with the other builders. Entries are filed under record
 * ids, and the views carry the same ids, so a press on a drawn picture can be led back to its
 * entry. Each builder first reads the children and gives undefined when too little is there to
 * draw, otherwise it returns a new object marked by desc. Sizes of linkage pictures are taken from
 * the query of their addresses, so no picture has to be loaded for them.
 */
import { UrlUtil } from '../../../foundation/util/UrlUtil'
import { pictures } from '../../../settings'
import { colorPair, readAttributes, wholeNumber } from '../attributes'
import type { WidgetRecord } from '../layoutReply'
import type {
  CategoryView,
  ImageLinkageView,
  LayoutBannerView,
  LinkagePicture,
  LinkageStrip,
  TwoRowImagesGroup,
  TwoRowImagesView
} from '../viewModels'
import { widgetTypeConfig } from '../widgetTypes'
import {
  addItemEntry,
  addWidgetEntry,
  type Builder,
  childrenOf,
  grandchildrenOf,
  type Item,
  itemsWith,
  type LayoutContext,
  someLink,
  type WidgetToBuild
} from './builder'

/** Banners on one side, groups of products on the other. */
export const buildTwoRowImages: Builder<TwoRowImagesView> = (widget, layout) => {
  const bannerItemList: TwoRowImagesView['bannerItemList'] = []
  const productList: TwoRowImagesGroup[] = []
  // The place counts over the raw children, gaps and banners included, and becomes the type of a
  // group. With a banner, a null and a group, the group gets type 2; dropping the gaps before
  // counting would give it 1.
  for (const [place, child] of (widget.record.children ?? []).entries()) {
    if (!child) continue
    // Both readers return arrays, so one child may add several banners, one group or nothing.
    if (child.widgetType === widgetTypeConfig.LAYOUT_BANNER) bannerItemList.push(...readBanners(child, widget, layout))
    else productList.push(...readGroup(child, place, widget, layout))
  }
  // One filled side is enough for a view. Entries that readGroup filed for groups without products
  // stay in the layout even when the widget is given up here.
  if (!bannerItemList.length && !productList.length) return undefined
  return {
    desc: 'twoRowImages',
    wrapBackgroundColorList: colorPair(widget.attrs.bk_gradient_color, ['#f6f7f8', '#f6f7f8']),
    bannerItemList,
    productList,
    contentBgImg: widget.attrs.img || pictures.twoRowImagesGround
  }
}

/**
 * Banners are not tested for an img, so the result has one element for each record that childrenOf
 * gives. The title in the entry is the name of the link content, undefined when there is none.
 */
function readBanners(child: WidgetRecord, widget: WidgetToBuild, layout: LayoutContext) {
  return childrenOf(child).map(({ id, attrs }) => {
    const { img, content } = readAttributes(attrs)
    layout.widgetLogicObj[id] = { content, moduleName: widget.attrs.module_name, title: content?.name }
    return { key: id, img }
  })
}

/** One group, or none for a child without products. */
function readGroup(child: WidgetRecord, type: number, widget: WidgetToBuild, layout: LayoutContext) {
  const moduleName = widget.attrs.module_name
  const { content, parTitle, parTitleColor, subTitle, subTitleColor, subImg } = readAttributes(child.attrs)
  // The group's own entry is filed before its products are counted, so it exists for a group that
  // is then left out.
  layout.widgetLogicObj[child.id] = { content, moduleName, title: parTitle, type }
  const products = childrenOf(child)
  // This looks at the products before itemsWith selects among them. A group with products stays
  // even if that selection leaves productItemList empty.
  if (!products.length) return []
  const productItemList = itemsWith('img', products).map(({ record, attrs }) => {
    // Products take the type of their group, not their own position, so a group and its products
    // share one number in the entries.
    layout.widgetLogicObj[record.id] = { content: attrs.content, moduleName, title: attrs.parTitle, type }
    return {
      key: record.id,
      img: attrs.img,
      productParTitle: attrs.parTitle,
      productParTitleColor: attrs.productParTitleColor,
      productSubTitle: attrs.subTitle,
      productSubTitleColor: attrs.productSubTitleColor,
      isLine: attrs.isLine
    }
  })
  return [{ key: child.id, parTitle, parTitleColor, subTitle, subTitleColor, subImg, productItemList }]
}

/** A side of a picture in design units, as its address tells. */
const side = (img: string | undefined, name: 'width' | 'height') =>
  wholeNumber(UrlUtil.parseUrl(img, { decode: false }).query[name] ?? '')

/**
 * Copies the strip and leaves the widget's attributes as they were, adding only the height that
 * the address of its picture carries.
 */
const withGroundHeight = (strip: LinkageStrip) => ({ ...strip, bgImgHeight: side(strip.img, 'height') })

/**
 * Serves both strips: upper pictures are made with 'switch', lower ones with 'action', and the
 * caller adds the content for the latter.
 */
const linkagePicture = ({ record, attrs }: Item<'img'>, type: LinkagePicture['type']): LinkagePicture => ({
  key: record.id,
  img: attrs.img,
  title: attrs.title,
  type,
  titleColor: attrs.titleColor,
  imgWidth: side(attrs.img, 'width'),
  imgHeight: side(attrs.img, 'height')
})

/** A strip of pictures that switch, above a strip of pictures that open something. */
export const buildImageLinkage: Builder<ImageLinkageView> = (widget, layout) => {
  const { parInfo, subInfo, btnImg, bk_gradient_color } = widget.attrs
  const children = childrenOf(widget.record)
  // Both strips must be configured, since withGroundHeight reads the img of each; the pictures
  // alone are not enough.
  if (!children.length || !parInfo || !subInfo) return undefined
  // Upper pictures without a usable picture below are dropped before either list is made. Both
  // lists therefore have the same length and order: if A has two pictures below, B none and C one,
  // parItemList and subItemList both hold A and C, tied by key and parId.
  const linked = itemsWith('img', children)
    .map((item) => ({ item, actions: itemsWith('img', childrenOf(item.record)) }))
    .filter(({ actions }) => actions.length > 0)
  // Only the lower pictures are filed. The upper ones switch the lower strip and have no content
  // to open.
  for (const { record, attrs } of linked.flatMap(({ actions }) => actions))
    layout.widgetLogicObj[record.id] = { id: record.id, content: attrs.content }
  return {
    desc: 'imageLinkage',
    wrapBackgroundColorList: colorPair(bk_gradient_color),
    parInfo: withGroundHeight(parInfo),
    subInfo: withGroundHeight(subInfo),
    parItemList: linked.map(({ item }) => linkagePicture(item, 'switch')),
    subItemList: linked.map(({ item, actions }) => ({
      parId: item.record.id,
      itemList: actions.map((action) => ({ ...linkagePicture(action, 'action'), content: action.attrs.content }))
    })),
    btnImg
  }
}

/**
 * Nothing is filed for a widget that is given up, because the empty check comes before the
 * entries. An absent style counts as 1, while a style of 0 is kept.
 */
export const buildLayoutBanner: Builder<LayoutBannerView> = (widget, layout) => {
  const items = itemsWith('img', childrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) addItemEntry(layout, widget, item)
  return {
    desc: 'layoutBanner',
    canItemPress: someLink(items),
    canMorePress: false,
    itemList: items.map(({ record, attrs }) => ({ key: record.id, img: attrs.img, name: attrs.content?.name })),
    headerImage: widget.attrs.img,
    style_type: widget.attrs.style ?? 1
  }
}

/**
 * Here itemList holds the records themselves rather than mapped cards, so a change to a record
 * shows in the view too. The link content of the widget decides both canMorePress and rightShow.
 */
export const buildCategory: Builder<CategoryView> = (widget, layout) => {
  const { record, attrs } = widget
  const { content, module_name: moduleName } = attrs
  // The test is on the children, while the list holds the records one level below. A category
  // whose children are empty still gives a view, with an empty itemList.
  if (!childrenOf(record).length) return undefined
  const entries = grandchildrenOf(record)
  if (content) addWidgetEntry(layout, widget, content, { moduleName: moduleName ?? '' })
  // The attrs in this loop are those of the record and hide the widget's, which titleName below
  // uses again. An absent module name becomes an empty text in the entries but stays undefined in
  // the view.
  for (const { id, attrs } of entries)
    layout.widgetLogicObj[id] = { id, content: readAttributes(attrs).content, moduleName: moduleName ?? '' }
  return {
    desc: 'category',
    canItemPress: true,
    canMorePress: Boolean(content),
    itemList: entries,
    content,
    titleName: attrs.name,
    moduleName,
    rightShow: Boolean(content)
  }
}
