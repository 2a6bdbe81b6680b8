/*
 * Turns a press inside a widget into what the page does about it, which is mostly to follow a link
 * and report a statistic. WidgetRow picks the function by type, calls it with the row whenever it
 * draws, and spreads the result over the common props of the renderer. The handlers keep that row
 * and look up links and names by key in its page at the moment of the press. Small helpers shared
 * by several types decide from `canItemPress` and `canMorePress` whether there is a handler at
 * all.
 */
import { twoRowImagesClickArea } from '../../foundation/enums/WidgetEnums'
import type { ActionInfo, WidgetLink } from '../../foundation/types'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { readRecord } from '../model/attributes'
import type { ProductVariant, WidgetBase, WidgetMarks } from '../model/viewModels'
import type { PageActions } from './PageActions'
import type { ShowcasePress, WidgetBindings, WidgetType, WidgetViews } from './renderer'
import type { StickyBars } from './StickyBars'

/** One widget in its place on the page. */
export interface Row<Type extends WidgetType = WidgetType> {
  view: WidgetBase & WidgetMarks & WidgetViews[Type]
  /** Its place among all widgets of the page. */
  index: number
  /**
   * WidgetRow puts in what `page.of(view)` gives for this widget, so a handler has to take the
   * page from its own row.
   */
  page: PageActions
  bars: StickyBars
  routerBackRefreshCount?: number
}

const EQUITY_EXCHANGE_PAGE = 103007

/** Items without a link can't be pressed. */
const ifItems = <Press>({ view }: Row, press: Press) => (view.canItemPress ? press : undefined)

/** The header of a widget, or its "more", opens the widget's own link. */
const openWidget = ({ view, page }: Row) => (view.canMorePress ? () => page.jump(view.key) : undefined)

/**
 * The place in the list is ignored. The link is found by the key of the item alone.
 */
const openItem = (row: Row) => ifItems(row, (_index: number, { key }: { key: number }) => row.page.jump(key))

/**
 * Doesn't look at `canItemPress`. A type whose items may be without a link wraps this in
 * `ifItems`, as CATEGORY does.
 */
const openKey =
  ({ page }: Row) =>
  (key: number | string) =>
    page.jump(key)

/**
 * Serves BANNER and LAYOUT_BANNER, so both report under the same category.
 */
const openBanner = (row: Row) =>
  ifItems(row, ({ item: { key, name } }: { item: { key: number; name?: string } }) => {
    const { page } = row
    page.jump(key)
    page.report(categoryConf.HOMEPAGE_BANNER, { banner_name: name, jump_instruction: page.entryOf(key).content })
  })

interface NamedItem {
  key: number
  name?: string
  moduleName: string
}

/**
 * Asks for no flag either: NAVIGATION adds `ifItems` around it, while the items of ACTIVITY can be
 * pressed in any case.
 */
const openNamedItem =
  ({ page }: Row, category: string) =>
  (_index: number, { key, name, moduleName }: NamedItem) => {
    page.jump(key)
    page.report(category, { box_name: name, module_name: moduleName })
  }

/** A showcase says itself what the statistic tells of a card. */
const openCard = (row: Row, category: string) =>
  ifItems(row, ({ key, CatogoryEntryName: _same, ...told }: ShowcasePress) => {
    // A card without a key, or with key 0, opens nothing but is still reported. From { key: 5,
    // title: 'a' } the page jumps to 5 and reports { title: 'a' }.
    if (key) row.page.jump(key)
    row.page.report(category, told)
  })

const openShowcase = ({ view, page }: Row<'FOCUS_CAROUSEL' | 'PLUS_VIP'>, category: string, moduleName?: string) =>
  view.canMorePress
    ? () => {
        page.jump(view.key)
        // An entry without content is reported as an empty string, so the field is present either
        // way.
        const config_info = page.entryOf(view.key).content ?? ''
        page.report(category, { box_name: view.widgetTitle, module_name: moduleName, config_info })
      }
    : undefined

/** By the number of pictures in the row. */
const pictureCategories: Record<number, string> = {
  1: categoryConf.HOMEPAGE_INDEXBIGSALE,
  2: categoryConf.HOMEPAGE_PICTURE_TWO,
  3: categoryConf.HOMEPAGE_PICTURE_THREE,
  4: categoryConf.HOMEPAGE_PICTURE_FOUR
}

const areaCategories: Record<string, string> = {
  [twoRowImagesClickArea.BANNER]: categoryConf.CLICK_MULTI_GRAPH_ROTATION,
  [twoRowImagesClickArea.BLANK]: categoryConf.CLICK_MULTI_GRAPH_BACKGROUND,
  [twoRowImagesClickArea.PRODUCT_IMG]: categoryConf.CLICK_MULTI_GRAPH_PICTURE
}

/**
 * A press on the banner tells its title as pic_name; the other areas tell type and title. An area
 * that is not in `areaCategories` is not reported, though the caller still jumps.
 */
function reportArea({ page }: Row, key: number, area: string) {
  const { moduleName: module_name, title, type, content: jump_instruction } = page.entryOf(key)
  const told = area === twoRowImagesClickArea.BANNER ? { pic_name: title } : { type, title }
  const category = areaCategories[area]
  if (category) page.report(category, { module_name, ...told, jump_instruction })
}

/** The exchange of a coupon wants to know the layout it was opened from. */
function exchangeCoins({ page }: Row, couponId: string) {
  // Kept on the store, which outlives this press, and set even when the coupon turns out to have
  // no link.
  page.store.couponDefId = couponId
  page.report(categoryConf.CLICK_LAN_COIN_EXCHANGE, { prize_type: 1, prize_id: couponId })
  const link = page.entryOf(couponId).content as WidgetLink | null | undefined
  const action = readRecord<ActionInfo>(link?.link)
  // The layout is written last and so replaces a layoutId that the link may bring. Coupon 7301 of
  // the sample layout opens its action 103006 with the layoutId added; coupon 1, which has no
  // entry there, is reported but opens nothing.
  if (action) page.open({ ...action, layoutId: page.store.getLayoutId() })
}

function reportVideo({ page }: Row, category: string, id: string, told?: object) {
  // The renderer's id is a key for the lookup, and the id in the entry is what gets reported. An
  // unknown video has none and is passed over.
  const { id: video_id } = page.entryOf(id)
  if (video_id) page.reportAlone(category, { video_id, ...told })
}

/** What the page hands to the renderer of each type, and what follows when it is pressed. */
export const widgetBindings: { [Type in WidgetType]: (row: Row<Type>) => WidgetBindings[Type] } = {
  // On a linked page the two background fields are left out altogether, because spreading false
  // adds nothing.
  BANNER: (row) => {
    const { store, isLinked, bgColorAnimate } = row.page
    const { headerInfoObj, refreshInfo } = store
    return {
      ...(!isLinked && { bannerBgImg: headerInfoObj.bannerBgImg, bannerBgColorArr: refreshInfo.bgColorArr }),
      onScroll: (position) => bgColorAnimate.setValue(position),
      onItemPress: openBanner(row)
    }
  },
  LAYOUT_BANNER: (row) => ({ styleType: row.view.style_type, onItemPress: openBanner(row) }),
  BRAND_ENDORSEMENT: () => ({}),
  NAVIGATION: (row) => ({ onItemPress: ifItems(row, openNamedItem(row, categoryConf.HOMEPAGE_KINDBOX)) }),
  ACTIVITY: (row) => ({ onItemPress: openNamedItem(row, categoryConf.HOMEPAGE_CHANNELBOX) }),
  PICTURE: (row) => ({
    onItemPress: ifItems(row, (_index, { key }, count) => {
      const { page, index } = row
      page.jump(key)
      const { widgetName, moduleName, content } = page.entryOf(key)
      const told = { pic_name: widgetName, rank_id: index, module_name: moduleName, jump_instruction: content }
      // Two pictures give HOMEPAGE_PICTURE_TWO. With five there is no category, so the link is
      // followed without a statistic. The rank_id above is the place of the widget on the page,
      // not that of the picture in its row.
      const category = pictureCategories[count]
      if (category) page.report(category, told)
    })
  }),
  TWO_ROW_IMAGES: (row) => ({
    onBannerPress: (key, area) => {
      // Reports before it jumps, the other way round from PICTURE. The tests hold on to this
      // order.
      reportArea(row, key, area)
      row.page.jump(key)
    }
  }),
  IMAGE_LINKAGE: (row) => ({ onItemPress: openKey(row) }),
  CATEGORY: (row) => ({ onItemPress: ifItems(row, openKey(row)), onHeaderItemPress: openWidget(row) }),

  TAG_BAR: ({ bars, view, index }) => bars.tagBarProps(view, index),
  ANCHOR_BAR: ({ bars }) => bars.anchorBarProps(),
  TAB_PRODUCT: (row) => ({
    ...row.bars.tabProductProps(row.view),
    productItemPress: ifItems(row, (_index: number, { key, skuId }: ProductVariant, tabId: number) => {
      const { page } = row
      page.jump(key)
      // The names in the statistic are those of the tab, while the link belongs to the product. If
      // the tab has no id, the product still opens but nothing is reported.
      const { id, labelName, moduleName } = page.entryOf(tabId)
      if (id)
        page.report(categoryConf.PRODUCT_TAB_SKU, { label_name: labelName, module_name: moduleName, sku_id: skuId })
    })
  }),

  PRODUCT: (row) => ({
    onItemPress: ifItems(row, (_index: number, { key, skuId }: ProductVariant) => {
      row.page.jump(key)
      row.page.report(categoryConf.CLICK_PRODUCT_WIDGET_CONTENT, { sku_id: skuId })
    }),
    onHeaderItemPress: openWidget(row)
  }),
  TOP_RANK: (row) => ({ onItemPress: openItem(row), onHeaderItemPress: openWidget(row) }),
  DYNAMIC_VIEW: (row) => ({ onItemPress: ifItems(row, openKey(row)) }),
  FOCUS_CAROUSEL: (row) => ({
    onItemPress: openCard(row, categoryConf.HOMEPAGE_FOCUS_PIC),
    onHeaderItemPress: openShowcase(row, categoryConf.HOMEPAGE_FOCUS_TITLE, row.view.moduleName)
  }),
  PLUS_VIP: (row) => ({
    onItemPress: openCard(row, categoryConf.HOMEPAGE_PICTURE_PRODUCT),
    onHeaderItemPress: openShowcase(row, categoryConf.HOMEPAGE_RECOMMENDBOX, row.view.morePressModuleName)
  }),

  GROUP_PURCHASE: (row) => ({
    groupPurchaseItemStore: row.page.store.groupPurchaseItemStore,
    onItemPress: openItem(row),
    onMorePress: openWidget(row)
  }),
  SEC_KILL: (row) => ({
    onItemPress: ifItems(row, (id: string) => {
      row.page.jump(id)
      // A campaign without an entry in `contentObj` is still opened and reported, with act_id as
      // its one known field.
      const { name, skuId, moduleName } = row.view.contentObj[id] ?? {}
      row.page.report(categoryConf.HOMEPAGE_SEC_KILL, {
        act_id: id,
        sku_id: skuId,
        goods_name: name,
        module_name: moduleName
      })
    }),
    onMorePress: openWidget(row)
  }),
  // The flag of the widget's own link decides here, yet the handler opens whatever key the
  // renderer passes.
  SECKILL_PRODUCT: (row) => ({ onOtherPress: row.view.canMorePress ? openKey(row) : undefined }),
  COUNT_DOWN: (row) => ({
    onHeaderItemPress: row.view.canMorePress
      ? () => {
          const { view, page } = row
          page.jump(view.key)
          const { moduleName, widgetName } = page.entryOf(view.key)
          page.report(categoryConf.HOMEPAGE_COUNT_DOWN, { module_name: moduleName, widget_name: widgetName })
        }
      : undefined
  }),

  // No `ifItems` here: a coupon stays pressable even when `canItemPress` is false.
  COUPON: ({ page }) => ({ onItemPress: (_index, { key }) => page.jump(key) }),
  COUPON_PACK: (row) => ({
    onItemPress: ifItems(row, ({ key }: { key: number }) => row.page.jump(key)),
    onMorePress: openWidget(row)
  }),
  COUPON_TIMING: (row) => ({ onItemPress: openKey(row) }),

  PLUS_USER_CARD: (row) => ({ onItemPress: openKey(row) }),
  // A renderer that passes an entry has that one opened. The lookup by key runs when the entry is
  // undefined.
  MYLANCOIN: ({ page }) => ({ onItemPress: (key, entry = page.entryOf(key)) => page.open(entry.content) }),
  LAN_COIN_EXCHANGE: (row) => ({
    lanCoinExchangeListStore: row.page.store.getLanCoinExchangeListStore(),
    onCreated: (couponIds) => void row.page.store.fetchLanCoinRemainData(couponIds),
    onItemPress: (couponId) => exchangeCoins(row, couponId)
  }),
  EQUITY_EXCHANGE: (row) => ({
    // The action is built from the campaign and doesn't use the widget's link, which belongs to
    // the header. Campaign 7401 opens { actionID: 103007, campaignId: '7401' } with the id of the
    // layout.
    onItemPress: (campaignId) =>
      row.page.open({ actionID: EQUITY_EXCHANGE_PAGE, campaignId, layoutId: row.page.store.getLayoutId() }),
    onHeaderItemPress: openWidget(row)
  }),

  // Like EGG_MACHINE it gets no press handler from the page, just the count that makes it load
  // again.
  LOTTERY_DRAW: ({ routerBackRefreshCount }) => ({ routerBackRefreshCount }),
  EGG_MACHINE: ({ routerBackRefreshCount }) => ({ routerBackRefreshCount }),
  TASK: ({ page, routerBackRefreshCount }) => ({
    routerBackRefreshCount,
    // The press brings its link along, so nothing is looked up by key.
    onItemPress: ({ content }) => page.open(content)
  }),
  LANCOIN_LOTTERY: ({ page, view, routerBackRefreshCount }) => ({
    routerBackRefreshCount,
    componentsBgImg: view.bgImg,
    onItemPress: ({ content }) => page.open(content)
  }),

  VIDEO: (row) => ({
    onManualPlay: ({ id }) => reportVideo(row, categoryConf.HOMEPAGE_VIDEO_MANUAL_PLAY, id),
    onManualPause: ({ id, stopTime }) =>
      reportVideo(row, categoryConf.HOMEPAGE_VIDEO_MANUAL_STOP_PLAY, id, { stop_time: stopTime }),
    onManualFullScreen: ({ id, isFullScreen }) => {
      if (isFullScreen) reportVideo(row, categoryConf.HOMEPAGE_VIDEO_MANUAL_FS_PLAY, id)
    }
  }),
  // `holdDevice` is handed over as it is. A function made anew at each draw would have React
  // detach and attach the ref every time.
  DEVICE: ({ page }) => ({
    ref: page.holdDevice,
    onAdHide: () => page.store.deviceWidgetAdHide(),
    onAdPress: (key) => {
      page.jump(key)
      page.report(categoryConf.CLICK_ACCESSORIES_AD)
    }
  }),
  // `onLoadMore` is passed on without its page, here and in CONTENT, so it must not depend on
  // being called as a method.
  GUESSLIKE: ({ page }) => ({
    businessType: page.businessType,
    onCreated: () => void page.initRecommend(),
    onEndReached: page.onLoadMore,
    onItemPress: (skuId) => page.report(categoryConf.HOMEPAGE_GUESS_LIKE_SKU, { label_name: '猜你喜欢', skuId })
  }),
  CONTENT: (row) => ({
    onCreated: () => void row.page.store.initContentList(),
    onEndReached: row.page.onLoadMore,
    onItemPress: ifItems(row, (id: number | string) => {
      // Reports the article but doesn't open it. The statistic carries the id from the entry, and
      // without one it is dropped.
      const { id: articleId, widgetName } = row.page.entryOf(id)
      if (articleId) row.page.report(categoryConf.WIDGET_CONTENT, { articleId, module_name: widgetName })
    }),
    // Called without details, this does nothing.
    onItemJump: (told) => {
      if (told) row.page.reportAlone(categoryConf.CLICK_VIDEO_ARTICLE_CONTENT_TAG, told)
    }
  })
}
