/*
 * Holds the fixed list of screens and turns it into the entries a `SceneRouter` works with. The
 * keys of the list give both the type `SceneKey` and the runtime `sceneKeys`, so a screen is added
 * in one place. An entry joins a screen's facts with its loader from `scenePages`, either for the
 * whole list or for the single screen of a host tab. Loaders are looked up while an entry is
 * built, so `scenePages` has to be filled before `sceneTable` or `tabScene` is called.
 */
import type { ComponentType } from 'react'
import { scenePages } from './scenePages'

/**
 * Facts travel to the page as ordinary parameters. A statistics name need not be unique:
 * `CouponListPage` and `NewCouponListPage` share "me-coupon", so no screen can be found by it.
 */
interface SceneFacts {
  /** The screen's statistics name. Without one its show and hide are not reported. */
  categoryNew?: string
  /**
   * Comes from the list for a stack (5 for `MineNewPage`) and from the host's tab number for a
   * tab.
   */
  index?: number
  /**
   * Stands on the two content search screens, which have no `categoryNew`.
   */
  category?: string
}

/** Every screen of the shop that can stand on its own stack. The stack starts with the first. */
const scenes = {
  EntryPage: {},
  MiddlePage: {},
  MyGroupPurchaseOrder: { categoryNew: 'activity-pintuan-order' },
  ProductDetail: { categoryNew: 'activity-pintuan-producedetail' },
  NewCategoryPage: { categoryNew: 'tab-class' },
  CategoryPage: { categoryNew: 'sort' },
  SubCategoryPage: { categoryNew: 'class-spulist' },
  GroupPurchaseOrderPreview: { categoryNew: 'settlement' },
  GroupPurchaseDetail: { categoryNew: 'activity-pintuan-sharepintuan' },
  GroupPurchaseOrderDetail: { categoryNew: 'activity-pintuan-orderdetails' },
  OrderListPage: { categoryNew: 'me-order-all' },
  LogisticsDetail: { categoryNew: 'me-order-orderdetail-logistics' },
  OrderDetail: { categoryNew: 'activity-pintuan-order-detail' },
  Queue: { categoryNew: 'queue' },
  AddressManagerPage: { categoryNew: 'me-myadress' },
  AddOrEditAddressPage: { categoryNew: 'me-myadress-edit' },
  CouponListPage: { categoryNew: 'me-coupon' },
  NewCouponListPage: { categoryNew: 'me-coupon' },
  CouponProductListPage: { categoryNew: 'me-coupon-productlis' },
  WebViewPage: { categoryNew: 'webview' },
  CheckInPage: { categoryNew: 'me-lan' },
  LanCoinDetailListPage: { categoryNew: 'me-lan-detail' },
  CommonOrderDetailPage: { categoryNew: 'me-order-orderdetail' },
  RefundTypeSelectPage: { categoryNew: 'me-order-orderdetail-refund' },
  PaymentResultPage: { categoryNew: 'settlement-payresult' },
  RefundSubmitPage: { categoryNew: 'me-order-orderdetail-refund-refunds' },
  RefundLogisticsPage: { categoryNew: 'refund-logistics' },
  RefundDetailPage: { categoryNew: 'me-refundorderd-refunddetail' },
  RefundListPage: { categoryNew: 'me-refundorder' },
  SearchHomePage: { categoryNew: 'search' },
  SearchResultPage: { categoryNew: 'search-result' },
  SecKillDetailPage: { categoryNew: 'activity-spike-producedetail' },
  BargainByQuantityListPage: { categoryNew: 'activity-discount' },
  RebateByPriceListPage: { categoryNew: 'activity-rebate' },
  PackageListPage: { categoryNew: 'me-order-orderdetail-packlist' },
  ShoppingCartPage: { categoryNew: 'shoppingcart' },
  PromotionOrderListPage: { categoryNew: 'member-orderlist' },
  PromotionOrderDetail: { categoryNew: 'member-orderlist-details' },
  DistributionCenterPage: { categoryNew: 'personalcenter-Distributor-center' },
  FansListPage: { categoryNew: 'member-fanslist' },
  MemberRightsPage: { categoryNew: 'personalcenter-My-privilege' },
  GrowthValueListPage: { categoryNew: 'personalcenter-My-privilege-Growth-Value-Details' },
  LevelDescriptionPage: { categoryNew: 'personalcenter-My-privilege-Member-Level-Rules' },
  RightsDescriptionPage: { categoryNew: 'personalcenter-My-privilege-Entitlements' },
  MywalletPage: { categoryNew: 'member-mywallet' },
  WithDrawalPage: { categoryNew: 'personalcenter-Distributor-center-my-wallets-Withdraw-now' },
  WithDrawalRecordPage: { categoryNew: 'personalcenter-Distributor-center-my-wallets-withdraw-records' },
  IncomeListPage: { categoryNew: 'personalcenter-Distributor-center-my-wallets-incomes-records' },
  AuthenticationFormPage: { categoryNew: 'personalcenter-Distributor-center-my-wallets-Verified' },
  AuthenticationResultPage: { categoryNew: 'authentication-result' },
  ProtocolPage: { categoryNew: 'protocal' },
  InviteFriendsPage: { categoryNew: 'member-invite' },
  InvoiceListPage: { categoryNew: 'personalcenter-Invoice-management' },
  InvoiceDetailPage: { categoryNew: 'personalcenter-Invoice-management-invoice-details' },
  InvoicePaperPage: { categoryNew: 'invoice-paper' },
  DetailsPage: { categoryNew: 'productdetails' },
  CouponDetailsPage: { categoryNew: 'productdetails-infinity' },
  CreditsExchangePage: {},
  CommentProductListPage: { categoryNew: 'comment-product-list' },
  CommentFormPage: { categoryNew: 'me-order-evaluate-fillin' },
  CommentDetailPage: { categoryNew: 'me-order-evaluate-details' },
  CommentListsPage: { categoryNew: 'comment-lists' },
  SpecialPage: {},
  HomePage: { categoryNew: 'tab-index' },
  PlusMemberCenterPage: {},
  MembershipPrivilegesPage: { categoryNew: 'plusmember-center-welfaredetails' },
  TovraCoinListPage: { categoryNew: 'plusmember-center-tovracurrencylist' },
  LanCoinZonePage: { categoryNew: 'viparea' },
  FridgePage: { categoryNew: 'refrigeratorAppPage' },
  PointsDetailPage: { categoryNew: 'infinity-balance' },
  ConsolePage: {},
  TestPage: {},
  UnlimitedActivityAreaPage: { categoryNew: 'activity-infinity' },
  PlusOrderPreviewPage: {},
  ServicePage: { categoryNew: 'tovracare' },
  DiscoveryPage: { categoryNew: 'discover' },
  SeckillMiddlePage: {},
  SeckillVenuesPage: { categoryNew: 'activity-spike' },
  ArticlePage: {},
  EquipmentPage: {},
  LotteryRecordListPage: { categoryNew: 'turntable-record' },
  LotteryChanceListPage: {},
  VideoPage: {},
  PriceProtectListPage: {},
  PriceProtectListFromPage: {},
  CountdownDayPage: {},
  CountdownDayFormPage: {},
  CountdownDayDetailsPage: {},
  AgreementDetailPage: {},
  DifferentIndustryPage: {},
  PurchaseSchemePage: {},
  MyPurchaseSchemePage: {},
  ContentLabelPage: {},
  MineNewPage: { categoryNew: 'me', index: 5 },
  TopicBattlePage: {},
  TopicBattleCommentPage: {},
  TopicBattleRewardsListPage: {},
  LancoinLotteryActivityListPage: {},
  LancoinLotteryWinnerListPage: {},
  InstructionsPage: {},
  InstructionSearchPage: {},
  InstructionDetailPage: {},
  PdfViewerPage: {},
  ContentSearchPage: { category: 'content_search' },
  ContentSearchResultPage: { category: 'content_search_result' }
} satisfies Record<string, SceneFacts>

/**
 * The union of the literal keys above. It stays that narrow because the list uses `satisfies`; a
 * `Record<string, SceneFacts>` annotation would widen it to any string, and a misspelt key would
 * compile.
 */
export type SceneKey = keyof typeof scenes

// biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own
export type SceneLoader = () => Promise<{ default: ComponentType<any> }>

/** What a subsystem exports as `scenes` from its `scenes.ts`. */
export type ScenePages = Partial<Record<SceneKey, SceneLoader>>

/**
 * What the router needs to open a screen. Parameters given at opening are spread over `params` in
 * `routeOf`, so they win over a fact of the same name.
 */
export interface SceneEntry {
  /**
   * Compared with the `routeName` asked for; the router ignores an opening whose key is in none of
   * its entries.
   */
  key: string
  /**
   * Called when the screen is opened, not when the entry is built. If it fails, the router shows
   * an `UnloadedPage` with a retry instead.
   */
  load: SceneLoader
  /** What the screen gets besides the parameters with which it is opened. */
  params: SceneFacts & { identifier?: string }
}

/**
 * `Object.keys` keeps the order in which the list is written, so `EntryPage` has to stay first
 * there for a stack to start with it.
 */
export const sceneKeys = Object.keys(scenes) as SceneKey[]

/**
 * Copies the loader as it is at this moment. A page put into `scenePages` afterwards does not
 * reach an entry that already exists.
 */
const sceneEntry = (key: SceneKey, params: SceneEntry['params']): SceneEntry => ({ key, load: scenePages[key], params })

/**
 * Builds new parameter objects at each call, so the `identifier` of one shop view never gets into
 * the shared list or another view's entries. `MineNewPage`, for example, gets `categoryNew` "me",
 * `index` 5 and the identifier.
 */
export const sceneTable = (identifier?: string) =>
  sceneKeys.map((key) => sceneEntry(key, { ...scenes[key], identifier }))

/**
 * Keyed by the `app` name the host passes. Each tab states its statistics name itself, since
 * `tabScene` does not read the facts in `scenes`; a name changed there has to be changed here too.
 */
const tabScenes: Record<string, { key: SceneKey; categoryNew: string }> = {
  RodizEdez_Equipment: { key: 'EquipmentPage', categoryNew: 'tab-accessories' },
  RodizEdez_Home: { key: 'HomePage', categoryNew: 'tab-index' },
  RodizEdez_Service: { key: 'ServicePage', categoryNew: 'tovracare' },
  RodizEdez_Discovery: { key: 'DiscoveryPage', categoryNew: 'discover' },
  RodizEdez_Category: { key: 'NewCategoryPage', categoryNew: 'tab-class' },
  RodizEdez_ShoppingCart: { key: 'ShoppingCartPage', categoryNew: 'shoppingcart' },
  RodizEdez_Mine: { key: 'MineNewPage', categoryNew: 'me' }
}

/** The one screen of a host tab; nothing for a root with a stack of its own. */
export function tabScene(app: string | undefined, identifier?: string, tabIndex?: number) {
  // `Object.hasOwn` keeps inherited names out: a plain lookup of "constructor" would find a
  // function and pass for a tab.
  const tab = app && Object.hasOwn(tabScenes, app) ? tabScenes[app] : undefined
  if (!tab) return undefined
  // Counts from one where the host counts from zero: tab 0 gives 1, tab 4 gives 5. A missing or
  // fractional number gives undefined, and the 5 that `scenes` holds for `MineNewPage` does not
  // step in. `Number` is there for the type, as `isInteger` does not rule out undefined for the
  // compiler.
  const index = Number.isInteger(tabIndex) ? Number(tabIndex) + 1 : undefined
  return sceneEntry(tab.key, { categoryNew: tab.categoryNew, identifier, index })
}
