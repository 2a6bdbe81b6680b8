import type { JSXElementConstructor, Ref } from 'react'
import type { ActionInfo, WidgetLink } from '../../foundation/types'
import type { StyleProp, ViewStyle } from '../../toolkit'
import type * as views from '../model/viewModels'
import type { GroupPurchaseItemStore, LanCoinExchangeListStore } from '../store/widgetStores'

/**
 * What the page hands to the renderer of each type of widget, and what it asks of those that it steers. A handler that
 * is missing means: not pressable.
 */

/** The view model of each type. */
export interface WidgetViews {
  FOCUS_CAROUSEL: views.FocusCarouselView
  COUPON: views.CouponView
  COUPON_PACK: views.CouponPackView
  GUESSLIKE: views.GuessLikeView
  DYNAMIC_VIEW: views.DynamicView
  BANNER: views.BannerView
  GROUP_PURCHASE: views.GroupPurchaseView
  PICTURE: views.PictureView
  TOP_RANK: views.TopRankView
  PRODUCT: views.ProductListView
  SEC_KILL: views.SecKillView
  NAVIGATION: views.NavigationView
  ACTIVITY: views.ActivityView
  TAG_BAR: views.TagBarView
  PLUS_VIP: views.PlusVipView
  ANCHOR_BAR: views.AnchorBarView
  BRAND_ENDORSEMENT: views.BrandEndorsementView
  LAYOUT_BANNER: views.LayoutBannerView
  COUNT_DOWN: views.CountDownView
  TAB_PRODUCT: views.TabProductView
  VIDEO: views.VideoView
  PLUS_USER_CARD: views.PlusUserCardView
  DEVICE: views.DeviceView
  CONTENT: views.ContentView
  CATEGORY: views.CategoryView
  LOTTERY_DRAW: views.LotteryDrawView
  LAN_COIN_EXCHANGE: views.LanCoinExchangeView
  COUPON_TIMING: views.CouponTimingView
  EQUITY_EXCHANGE: views.EquityExchangeView
  SECKILL_PRODUCT: views.SeckillProductView
  MYLANCOIN: views.MyLanCoinView
  IMAGE_LINKAGE: views.ImageLinkageView
  TWO_ROW_IMAGES: views.TwoRowImagesView
  TASK: views.TaskView
  LANCOIN_LOTTERY: views.LancoinLotteryView
  EGG_MACHINE: views.LotteryDrawView
}

export type WidgetType = keyof WidgetViews

type ItemOf<Type extends WidgetType> = WidgetViews[Type] extends { itemList?: (infer Item)[] } ? Item : never

type ItemPress<Type extends WidgetType> = { onItemPress?: (index: number, item: ItemOf<Type>) => void }
type KeyPress = { onItemPress: (key: number | string) => void }
type HeaderPress = { onHeaderItemPress?: () => void }
type MorePress = { onMorePress?: () => void }

/** Loads again when the number changes: the shopper has come back from another page. */
type ReturnCount = { routerBackRefreshCount?: number }

/** The fields of a press beside the key are sent with its statistic. */
export interface ShowcasePress {
  key?: number
  /** Names the statistic, which the page knows by itself. */
  CatogoryEntryName?: string
  [field: string]: unknown
}

interface LinkPress {
  key: number | string
  content?: WidgetLink | ActionInfo | null
}

/** A list without an end inside its row. It says when its own end comes near. */
interface GrowingListProps {
  onCreated: () => void
  onEndReached: () => void
}

/** What a renderer gets beside its view model. */
export interface WidgetBindings {
  FOCUS_CAROUSEL: HeaderPress & { onItemPress?: (press: ShowcasePress) => void }
  COUPON: ItemPress<'COUPON'>
  COUPON_PACK: MorePress & { onItemPress?: (item: { key: number }) => void }
  GUESSLIKE: GrowingListProps & { businessType?: number; onItemPress: (skuId: number) => void }
  DYNAMIC_VIEW: Partial<KeyPress>
  BANNER: {
    bannerBgImg?: string
    bannerBgColorArr?: string[]
    /** Where the banners stand while they are swiped: 1.5 is half-way from the second to the third. */
    onScroll: (position: number) => void
    onItemPress?: (press: { index: number; item: ItemOf<'BANNER'> }) => void
  }
  GROUP_PURCHASE: ItemPress<'GROUP_PURCHASE'> & MorePress & { groupPurchaseItemStore?: GroupPurchaseItemStore }
  PICTURE: { onItemPress?: (index: number, item: ItemOf<'PICTURE'>, count: number) => void }
  TOP_RANK: ItemPress<'TOP_RANK'> & HeaderPress
  PRODUCT: HeaderPress & { onItemPress?: (index: number, product: views.ProductVariant) => void }
  SEC_KILL: MorePress & { onItemPress?: (campaignId: string) => void }
  NAVIGATION: ItemPress<'NAVIGATION'>
  ACTIVITY: ItemPress<'ACTIVITY'>
  TAG_BAR: TagBarBindings
  PLUS_VIP: HeaderPress & { onItemPress?: (press: ShowcasePress) => void }
  ANCHOR_BAR: AnchorBarBindings
  BRAND_ENDORSEMENT: object
  LAYOUT_BANNER: {
    styleType: number
    onItemPress?: (press: { index: number; item: ItemOf<'LAYOUT_BANNER'> }) => void
  }
  COUNT_DOWN: HeaderPress
  TAB_PRODUCT: {
    ref?: Ref<TabProductRef>
    onTabItemPress: (index: number, tab?: ItemOf<'TAB_PRODUCT'>) => void
    productItemPress?: (index: number, product: views.ProductVariant, tabId: number) => void
  }
  VIDEO: {
    onManualPlay: (video: { id: string }) => void
    onManualPause: (video: { id: string; stopTime: number }) => void
    onManualFullScreen: (video: { id: string; isFullScreen: boolean }) => void
  }
  PLUS_USER_CARD: KeyPress
  DEVICE: { ref?: Ref<DeviceRef>; onAdHide: () => void; onAdPress: (key: string) => void }
  CONTENT: GrowingListProps & {
    onItemPress?: (id: number | string, type?: number) => void
    onItemJump: (press?: object) => void
  }
  CATEGORY: HeaderPress & Partial<KeyPress>
  LOTTERY_DRAW: ReturnCount
  LAN_COIN_EXCHANGE: {
    lanCoinExchangeListStore?: LanCoinExchangeListStore
    /** Asks how many of these coupons are left. */
    onCreated: (couponIds: string[]) => void
    onItemPress: (couponId: string) => void
  }
  COUPON_TIMING: KeyPress
  EQUITY_EXCHANGE: HeaderPress & { onItemPress: (campaignId: string) => void }
  SECKILL_PRODUCT: { onOtherPress?: (key: string) => void }
  MYLANCOIN: { onItemPress: (key: string, entry?: views.WidgetLogicEntry) => void }
  IMAGE_LINKAGE: KeyPress
  /** The area is a value of twoRowImagesClickArea. */
  TWO_ROW_IMAGES: { onBannerPress: (key: number, area: string) => void }
  TASK: ReturnCount & { onItemPress: (press: LinkPress) => void }
  LANCOIN_LOTTERY: ReturnCount & { componentsBgImg?: string; onItemPress: (press: LinkPress) => void }
  EGG_MACHINE: ReturnCount
}

interface TagBarBindings {
  ref?: Ref<TagBarRef>
  /** The tag chosen at first. */
  defaultCurrent?: number
  /** The copy over the top of the page: it doesn't report its first tag, and may offer all tags at once. */
  tagBarAbsolute?: boolean
  /** Style of the row of tags. */
  style?: StyleProp<ViewStyle>
  /** What the tag opens may have failed. */
  onPressAgain?: () => void
  /** The chosen tag: reported by the bar on the page when it is mounted, and by both when it changes. */
  onItemPress: (index: number, tag: views.TagBarItem) => void
}

export interface TagBarRef {
  /** Chooses a tag and reports it, unless it is chosen already. */
  triggerPress(index: number): void
  /** Reports the chosen tag once more. */
  triggle(): void
  /** Shows the tags and colours of another widget. */
  resetData(view: Pick<views.TagBarView, 'itemList' | 'styleObj'>, current: number): void
}

export interface TabProductRef {
  /** Chooses a tab, as a press on it does. */
  tabPress(index: number, tab: ItemOf<'TAB_PRODUCT'>): void
}

interface AnchorBarBindings {
  ref?: Ref<AnchorBarRef>
  /** The copy over the top of the page starts without height. */
  defaultShow?: boolean
  onTabChange: (previous: number, index: number, tabs: ItemOf<'ANCHOR_BAR'>[]) => void
}

export interface AnchorBarRef {
  /** Whether the bar lies at the top of the page, where it has another picture. */
  setSticked(isStuck: boolean): void
  /** Without height while it doesn't show. */
  show(isShown: boolean): void
  /** Follows the page. Ignored for a moment after a press on a tab, whose section the page is still scrolling to. */
  setIndex(index: number): void
}

export interface DeviceRef {
  refreshData(): void
}

type Kept = 'key' | 'type' | 'desc' | 'canItemPress' | 'canMorePress' | 'isEmpty'

/** What every renderer gets. */
interface CommonProps extends Omit<views.WidgetBase & views.WidgetMarks, Kept> {
  /** Id of the layout, for statistics. */
  layoutId?: number
  /** Id of the widget. */
  listKey: number
  /** Place of the widget on the page. */
  listIndex: number
}

export type RendererProps<Type extends WidgetType> = Omit<WidgetViews[Type], Kept> & CommonProps & WidgetBindings[Type]

/** Refuses what React's own `lazy` makes, which would not follow the observables that it reads. */
type NotLazy = { _result?: never }

/** The components that a subsystem draws widgets with, loaded with the page or by `lazyRenderer`. */
export type Renderers = { [Type in WidgetType]?: JSXElementConstructor<RendererProps<Type>> & NotLazy }
