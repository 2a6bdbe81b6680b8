import type { ActionInfo, WidgetLink } from '../../foundation/types'
import type { WidgetRecord } from './layoutReply'

/** What every widget has, whatever its type. */
export interface WidgetBase {
  /** Id of the widget. */
  key: number
  type: number
  /** One colour is a plain ground, two are a gradient. */
  wrapBackgroundColorList: string[]
  /** Audience key of WidgetVisibleHandler. */
  visibleType: string
  displayStyle?: string
  visibleLoginType: number
}

export interface WidgetMarks {
  canItemPress?: boolean
  canMorePress?: boolean
  /** Counts the reloads of a widget that loads data of its own. */
  refreshFlag?: number
  /** Id of the anchor-bar entry whose range holds the widget. */
  anchoredKey?: string
  /** The widget sticks to the top of the page. */
  isAffix?: boolean
  /** The layout that it belongs to, where a tag has opened that below the page's own. */
  linkLayoutId?: number | string
}

/** Keeps the place of a widget that has nothing to show. */
interface EmptyView {
  desc: `empyt_${number}`
  isEmpty: true
}

export type WidgetView =
  | BannerView
  | LayoutBannerView
  | BrandEndorsementView
  | PictureView
  | NavigationView
  | TwoRowImagesView
  | ImageLinkageView
  | CategoryView
  | TagBarView
  | AnchorBarView
  | GroupPurchaseView
  | SecKillView
  | SeckillProductView
  | CouponView
  | CouponPackView
  | CouponUnlimitedView
  | CouponTimingView
  | GuessLikeView
  | ContentView
  | CountDownView
  | VideoView
  | DeviceView
  | PlusUserCardView
  | MyLanCoinView
  | LanCoinExchangeView
  | EquityExchangeView
  | LotteryDrawView
  | TaskView
  | LancoinLotteryView
  | TopRankView
  | ProductListView
  | TabProductView
  | ActivityView
  | DynamicView
  | FocusCarouselView
  | PlusVipView

/** One widget of a page. `desc` names its kind, and with it the fields it has. */
export type WidgetViewModel = WidgetBase & WidgetMarks & ((WidgetView & { isEmpty?: undefined }) | EmptyView)

/** What a press on a widget or an item leads to, and what its statistic tells. */
export interface WidgetLogicEntry {
  id?: number | string
  key?: number
  parentId?: number
  index?: number
  parentIndex?: number
  widgetType?: number
  parentWidgetType?: number
  content?: WidgetLink | ActionInfo | null
  widgetName?: string
  skuId?: number
  spuId?: number
  moduleName?: string
  couponId?: number
  couponPackId?: number
  linkLayoutId?: number | string
  linkAnchorIndex?: number
  labelName?: string
  pointsParams?: PointsParams
  title?: string
  type?: number
}

// Pictures and navigation

export interface BannerView {
  desc: 'banner'
  itemList: { key: number; img: string; name?: string; imgBg: string[] }[]
  /** One colour for all banners, or one for each. The page's own banners take those of its refresh header. */
  bannerBgColorArr?: string[]
}

export interface LayoutBannerView {
  desc: 'layoutBanner'
  itemList: { key: number; img: string; name?: string }[]
  headerImage?: string
  style_type: number
}

export interface BrandEndorsementView {
  desc: 'brandEndorsement'
  itemList: { key: number; img: string; name: string }[]
}

export interface PictureView {
  desc: 'picture'
  itemList: { key: number; img: string; content?: WidgetLink }[]
  isCompact: boolean
}

export interface NavigationView {
  desc: 'navigation'
  itemList: { key: number; img: string; name?: string; moduleName: string }[]
  color: string
  headerImage?: string
  showSlogan: boolean
  /** Entries in a row. */
  listsTyle?: string
}

export interface TwoRowImagesView {
  desc: 'twoRowImages'
  bannerItemList: { key: number; img?: string }[]
  productList: TwoRowImagesGroup[]
  contentBgImg: string
}

export interface TwoRowImagesGroup {
  key: number
  parTitle?: string
  parTitleColor?: string
  subTitle?: string
  subTitleColor?: string
  subImg?: string
  productItemList: {
    key: number
    img: string
    productParTitle?: string
    productParTitleColor?: string
    productSubTitle?: string
    productSubTitleColor?: string
    /** The subtitle is struck through. */
    isLine?: boolean
  }[]
}

/** The upper strip of pictures chooses what the lower one shows: the n-th picture the n-th list. */
export interface ImageLinkageView {
  desc: 'imageLinkage'
  parInfo: LinkageStrip
  subInfo: LinkageStrip
  parItemList: LinkagePicture[]
  subItemList: { parId: number; itemList: LinkagePicture[] }[]
  btnImg?: string
}

export interface LinkageStrip {
  img?: string
  module_name?: string
  moduleNameColor?: string
  subTitle?: string
  subTitleColor?: string
  bgImgHeight?: number
}

export interface LinkagePicture {
  key: number
  img: string
  title?: string
  type: 'switch' | 'action'
  titleColor?: string
  content?: WidgetLink
  imgWidth?: number
  imgHeight?: number
}

export interface CategoryView {
  desc: 'category'
  itemList: WidgetRecord[]
  content?: WidgetLink
  titleName?: string
  moduleName?: string
  rightShow: boolean
}

// Sticky bars

export interface TagBarView {
  desc: 'tagBar'
  itemList: TagBarItem[]
  styleObj: TagBarColors
}

export interface TagBarItem {
  key: number
  title: string
  subTitle?: string
  linkLayoutId?: number | string
  /** What the page shows below its widgets: a value of linkExtendsType. */
  extendsType?: string
}

export interface TagBarColors {
  color: string
  selectColor: string
  subTitleColor: string
  selectSubTitleColor: string
  tabColor: string
}

export interface AnchorBarView {
  desc: 'anchorBar'
  itemList: { key: number; title: string; targetKey?: number }[]
  headerImage?: string
  headerImageOnTop?: string
  color?: string
  selectColor?: string
  tabColor: string
  selectTabColor?: string
}

// Campaigns

export interface GroupPurchaseView {
  desc: 'groupPurchase'
  itemList: {
    key: number
    campaignId?: number
    name?: string
    img: string
    price: number
    priceDesc: string
    stamp: string
  }[]
  widgetTitle?: string
}

export interface SecKillView {
  desc: 'seckill'
  /** Campaign ids. */
  itemList: string[]
  contentObj: Record<string, { name?: string; img?: string; skuId?: number; moduleName: string }>
  headerImage?: string
}

export interface SeckillProductView {
  desc: 'seckill_product'
  campaignIds: string[]
  recommendType?: string
  contrastType?: string
  moduleName?: string
  moduleNameColor?: string
  subTitle?: string
  subTitleColor?: string
  moreDesc?: string
  moreDescImg?: string
  moreDescColor?: string
  wrapBackgroundImgList?: { img1?: string; img2?: string }
  widgetName?: string
  seckillProductKey: string
  parentId: number
}

// Coupons

export interface CouponView {
  desc: 'coupon'
  itemList: { key: number; couponId: number; afterImg?: string; beforeImg?: string; hasReceived: boolean }[]
  couponIdList: number[]
  isCompact: boolean
}

export interface CouponPackView {
  desc: 'couponPack'
  itemList: { key: number; couponId: number }[]
  /** A value of couponPackTypeConf. */
  couponPackType?: number
  couponPackId?: number
  unReceivedMainImg?: string
  unReceivedSubImg?: string
  receivedImg?: string
}

export interface CouponUnlimitedView {
  desc: 'couponUnlimited'
  itemList: { key: number; skuId: number; name?: string; img?: string; bgImg?: string; price: number }[]
  couponType?: number
}

export interface CouponTimingView {
  desc: 'couponTiming'
  afterImg?: string
  beforeImg?: string
  couponPackId?: number
  couponTimingKey: string
}

// Lists that grow below the page

export interface GuessLikeView {
  desc: 'guesslike'
  /** All products so far. The widget of the layout has none: they come as a row of their own. */
  itemList?: RecommendRecord[]
}

/** A product as the recommendation service sends it. */
export interface RecommendRecord {
  skuId: number
  name?: string
  desc?: string
  mainImg?: string
  bgImg?: string
  showPrice?: number
  /** Price for who has never bought. */
  exclusivePrice?: number
  /** Price after all discounts, and what they are called. */
  preferentialPrice?: number
  preferentialDesc?: string
  plusPrice?: number
  /** What coins pay of it, in yuan. */
  deductPrice?: number
  campTag?: string
  salesNum?: number
  stock?: number
  showSource?: string
  source?: string
}

export interface ContentView {
  desc: 'content'
  /** A value of contentListStyle. */
  wrapperStyle?: number
  /** What the list was asked for by. */
  ids?: (number | string)[]
  labelIds?: (number | string)[]
  /** All articles so far. A missing one keeps its place. */
  itemList?: (ContentItem | null)[]
  firstLoadDone?: boolean
}

/** What it takes to load a content list: the widget's article ids, or the label ids of a tag. */
export interface ContentSource extends Partial<WidgetBase>, WidgetMarks {
  /** Device time of the analysis: a new key for every fresh layout. */
  key: number
  type: number
  desc?: 'content'
  wrapperStyle?: number
  ids?: (number | string)[]
  labelIds?: (number | string)[]
}

export interface ContentItem {
  key: number | string
  img?: string
  title?: string
  tag?: { id: number; name: string }[]
  /** A value of articleType. */
  type?: number
  /** Height of the cover in design units. */
  height: number
  videoTime?: string
  isNew?: boolean
  isTop10?: boolean
}

// Media and device

export interface CountDownView {
  desc: 'countDown'
  content?: WidgetLink
  borderColor: string
  countingImg?: string
  endImg?: string
  endTime?: number
  textColor: string
  boxDefaultHeight: number
  isCompact: boolean
}

export interface VideoView {
  desc: 'video'
  id: string
  videoUrl?: string
  poster?: string
  /** A value of videoTypeConf. */
  playType?: number
  videoTime?: number
  /** Sizes in design units. */
  videoWidth: number
  videoHeight?: number
  aspectRatio?: number
  isCompact: boolean
}

export interface DeviceView {
  desc: 'device'
  adImg?: string
  deviceImg?: string
  deviceWidgetId: string
  /** Colours of the refresh header. */
  resColor: string[]
}

// Membership and coins

export interface PlusUserCardView {
  desc: 'plusUserCard'
  rightList: RightGroup[]
  couponInfoImgArr: { key: string; src: string; couponInfoContent?: WidgetLink; id: string }[]
  onOpenPlusAction: string
  coinInfo: LinkedBox
  activityInfo: LinkedBox
  module_name?: string
}

/** The rights of one member grade. */
export interface RightGroup extends Omit<WidgetRecord, 'children'> {
  type?: string
  children?: MemberRight[]
}

export interface MemberRight extends WidgetRecord {
  img?: string
  title?: string
  desc?: string
  fatherId: number
}

export interface LinkedBox {
  id: string
  img?: string
  content?: WidgetLink
}

export interface MyLanCoinView {
  desc: 'MYLANCOIN'
  bgImg?: string
  content?: WidgetLink
  customText?: string
  isChange?: string
  ruleImg?: string
  ruleStyle?: number
  bgColor: string[]
  coinTextColor: string
  customTextColor: string
  myLancoinKey: string
}

export interface LanCoinExchangeView {
  desc: 'lanCoinExchange'
  itemList: { key: string; title?: string; img?: string; applyUser?: string; lanCoin?: string }[]
  ids: string[]
}

export interface EquityExchangeView {
  desc: 'equity_exchange'
  itemList: { key: string; name?: string; img?: string }[]
  ids: string[]
  headerImage?: string
}

// Games and tasks

/** A turntable or an egg machine. */
export interface LotteryDrawView {
  desc: 'lotteryDraw'
  lotteryId?: string
  moduleName?: string
  bgImg?: string
  /** In design units. */
  bgImgHeight: number
}

export interface TaskView {
  desc: 'task'
  taskKey: string
  taskSetId?: string
  isFold?: boolean
  foldRow?: number
}

export interface LancoinLotteryView {
  desc: 'lancoinLottery'
  lancoinLotteryKey: string
  clusterId?: string
  countDownBorderColor?: string
  countDownNumberColor?: string
  bgTextColor?: string
  countDownTextColor?: string
  remindBgColor?: string
  bgImg?: string
  module_name?: string
  countDownImg?: string
  remindTextColor?: string
  resultTextColor?: string
}

// Products

export interface TopRankView {
  desc: 'topRank'
  itemList: { key: number; name?: string; desc?: string; img: string; price?: number; originPrice?: number }[]
}

export interface ProductListView {
  desc: 'productList'
  itemList: ProductEntry[]
  headerImage?: string
  numberOfRow?: number
  btnDesc: string
  title?: string
}

/** One product in two looks: for who has not bought yet, and for everybody else. */
export interface ProductEntry {
  unconsumedProduct: ProductVariant
  consumedProduct: ProductVariant
  exposureBuryingObj: ProductExposure
}

export interface ProductVariant {
  key: number
  skuId: number | ''
  desc?: string
  name?: string
  image: string
  /** Picture behind the product's own. */
  bgImg?: string
  hasHandPriceLabel: boolean
  price?: number | string
  /** Struck-through price. */
  deletePrice?: number
  plusVIPPrice?: number
  plusVIPDeduction?: number
  tagList: string[]
  /** The tags that a ZODA member sees. */
  plusTagList: string[]
  usePlusTagList: boolean
  salesVolume: SalesVolume
  stock?: number
  /** Keeps the cards of a row level: true leaves room for what a neighbour has and this product lacks. */
  plusPlaceHolder?: boolean
  tagPlaceHolder?: boolean
  plusTagPlaceHolder?: boolean
}

/** Empty for a product without sales. */
export interface SalesVolume {
  num?: string
  hotIcon?: boolean
}

export interface ProductExposure {
  sku_id?: number
  prod_name: string
  prod_real_price: number | ''
  deductPrice: number | ''
  market_price: number | ''
  priceUnitYuan: number | ''
  prod_show_price: number | ''
  product_show_platform: string
}

export interface TabProductView {
  desc: 'tabProduct'
  itemList: { key: number; title: string; subTitle?: string }[]
  /** One for every tab, in the same order. */
  productData: TabProductEntry[]
  styleObj: TagBarColors
}

/** The product list of a tab. A tab without products has its id and colours alone. */
export interface TabProductEntry extends Partial<WidgetBase>, WidgetMarks, Partial<ProductListView> {
  tabId: number
  productBgColors: string[]
}

export interface ActivityView {
  desc: 'activity'
  itemList: ActivityCard[]
}

interface ActivityCard {
  key: number
  headerImage?: string
  title?: string
  name?: string
  subTitle?: string
  moduleName: string
  canItemPress: boolean
  itemList: { key: string; image?: string; priceTag?: string; priceText: string; color: string }[]
}

export interface DynamicView {
  desc: 'dynamicView'
  itemList: {
    key: number
    skuId: number
    goodsImg?: string
    activityDesc: string
    price: number
    moduleName: string
  }[]
  labelImages?: string
}

export interface ShowcaseView {
  headerImage?: string
  componentBgColor: string[]
  widgetTitle?: string
  subTitle?: string
  moreDesc?: string
  titleColor?: string
  subTitleColor?: string
  moreDescColor?: string
  moduleName?: string
}

export interface FocusCarouselView extends ShowcaseView {
  desc: 'focusCarousel'
  itemList: CommodityItem[] | PictureCard[]
  /** A value of focusTypeEnum. */
  focusStyle: number
  content?: WidgetLink
}

export interface PlusVipView extends ShowcaseView {
  desc: 'plusVIP'
  itemList: CommodityItem[] | PictureCard[]
  /** A value of PlusVipTypeEnum. */
  cardType: number
  columnStyle: number
  /** In design units. */
  columnWidth: number
  morePressModuleName: string
  labelIds?: (number | string)[]
  parentContent?: WidgetLink
}

export interface CommodityItem {
  key: number
  skuId?: number
  name?: string
  image: string
  price?: number
  deletePrice?: number
  plusVIPPrice?: number
  plusVIPDeduction?: number
  showPlusTag: boolean
  productType: 'member' | 'deduction' | 'common'
  priceRow1?: number
  priceRow2?: number | string
  moduleName: string
  /** Leaves room for the second price row that a neighbour has. */
  needMovePriceUI?: boolean
  deletePriceHolder?: boolean
  /** A member-supermarket card also carries its own logic entry. */
  id?: number
  content?: WidgetLink
  widgetName?: string
  pointsParams?: PointsParams
}

/** What the statistic of a pressed product tells. */
interface PointsParams {
  sku_id?: number
  prod_name?: string
  priceUnitYuan?: number
}

export interface PictureCard {
  id: number
  key?: number
  img: string
  title?: string
  desc?: string
  content: ActionInfo | null
  widgetName?: string
  moduleName?: string
}

// The page around the widgets

export interface HeadInfo {
  sloganImg?: string
  content?: WidgetLink
  statusBgImg?: string
  bannerBgImg?: string
}

export interface ShareInfo {
  showShareBtn?: boolean
  title?: string
  desc?: string
  posterImage?: string
  cardImage?: string
}

export interface OperationInfo {
  /** JSON text of a WidgetLink. */
  hoverButtonContent?: string
  hoverButtonImg?: string
  hoverButtonName?: string
  showCart?: boolean
  showHoverButton?: boolean
  /** A value of actionBarTypeEnum. */
  actionBarType?: number
  initialIconColor?: string
  initialBackgroundColor?: string
  initialBackgroundImg?: string
  targetBackgroundColor?: string
  targetBackgroundImg?: string
  targetIconColor?: string
}

export interface FloatIconInfo {
  newUserImg?: string
  oldUserImg?: string
  touristImg?: string
  newUserJumpConfig?: WidgetLink
  oldUserJumpConfig?: WidgetLink
  touristJumpConfig?: WidgetLink
}

export interface RefreshInfo {
  /** Colours behind the pull-to-refresh area. */
  bgColorArr?: string[]
}
