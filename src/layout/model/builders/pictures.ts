/*
 * Builds the views of banners, brand pictures, plain pictures and navigation. Apart from the brand
 * pictures, which are fixed, the builders select the records that have an img, give undefined if
 * none is left, file an entry for each through addItemEntry and then map the same items into
 * itemList. Since entries and cards come from one list, no card is drawn without its entry. The
 * banner builder also leaves its colours in layout.widgetOtherUIObj for use outside its own view.
 */
import { pictures } from '../../../settings'
import { readAttributes, withoutGaps } from '../attributes'
import type { WidgetRecord } from '../layoutReply'
import type { BannerView, BrandEndorsementView, NavigationView, PictureView } from '../viewModels'
import { addItemEntry, type Builder, childrenOf, grandchildrenOf, itemsWith, someLink } from './builder'

/** One colour when all banners begin with the same, none when one of them has no colour. */
function bannerColors(banners: WidgetRecord[]) {
  // Takes the first colour of each banner once gaps are removed. Red, red gives a list with red
  // alone; red, blue gives both in banner order; red and a banner without colours gives undefined,
  // so a reader never meets a hole in the list.
  const colors = banners.map((banner) => withoutGaps(readAttributes(banner.attrs).bk_gradient_color)[0])
  if (!colors.every((color) => color !== undefined)) return undefined
  return new Set(colors).size === 1 ? colors.slice(0, 1) : colors
}

export const buildBanner: Builder<BannerView> = (widget, layout) => {
  const banners = childrenOf(widget.record)
  if (!banners.length) return undefined
  const bannerBgColorArr = bannerColors(banners)
  // Set before the pictures are checked, so the refresh colours are written even when no banner
  // has an img and the builder returns undefined. They are read from all banners, not just the
  // drawn ones.
  layout.widgetOtherUIObj.refreshInfo = { bgColorArr: bannerBgColorArr }
  const items = itemsWith('img', banners)
  if (!items.length) return undefined
  for (const item of items) addItemEntry(layout, widget, item)
  return {
    desc: 'banner',
    canItemPress: someLink(items),
    canMorePress: false,
    itemList: items.map(({ record, attrs }) => ({
      key: record.id,
      img: attrs.img,
      name: attrs.content?.name,
      imgBg: withoutGaps(attrs.bk_gradient_color)
    })),
    bannerBgColorArr
  }
}

/**
 * Needs nothing from the record's children and files no entries, hence no press. An empty colour
 * list of the widget is replaced by white.
 */
export const buildBrandEndorsement: Builder<BrandEndorsementView> = ({ base }) => ({
  desc: 'brandEndorsement',
  canItemPress: false,
  canMorePress: false,
  wrapBackgroundColorList: base.wrapBackgroundColorList.length ? base.wrapBackgroundColorList : ['#ffffff'],
  itemList: [
    { key: 0, img: pictures.brandLife, name: '让家更懂生活' },
    { key: 1, img: pictures.brandSmart, name: '智慧家电品牌' },
    { key: 2, img: pictures.brandQuality, name: '品牌实力质保' }
  ]
})

export const buildPicture: Builder<PictureView> = (widget, layout) => {
  const items = itemsWith('img', childrenOf(widget.record))
  if (!items.length) return undefined
  // The module name is taken from the picture itself, not from the widget, and handed over as an
  // empty text when absent.
  for (const item of items) addItemEntry(layout, widget, item, { moduleName: item.attrs.module_name ?? '' })
  return {
    desc: 'picture',
    canItemPress: someLink(items),
    canMorePress: false,
    itemList: items.map(({ record, attrs }) => ({ key: record.id, img: attrs.img, content: attrs.content })),
    isCompact: widget.attrs.overspread === 1
  }
}

/**
 * The items lie two levels below the widget, unlike those of the banner. Only a showSlogan of
 * exactly 1 turns the slogan on, and a style is passed on as text, so 2 becomes '2'.
 */
export const buildNavigation: Builder<NavigationView> = (widget, layout) => {
  const { titleColor, img, showSlogan, style } = widget.attrs
  const items = itemsWith('img', grandchildrenOf(widget.record))
  if (!items.length) return undefined
  for (const item of items) addItemEntry(layout, widget, item)
  return {
    desc: 'navigation',
    canItemPress: someLink(items),
    canMorePress: false,
    itemList: items.map(({ record, attrs }) => ({
      key: record.id,
      img: attrs.img,
      name: attrs.content?.name,
      moduleName: attrs.module_name ?? ''
    })),
    color: titleColor || '#000000',
    headerImage: img,
    showSlogan: showSlogan === 1,
    listsTyle: style?.toString()
  }
}
