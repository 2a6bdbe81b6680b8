/*
 * Maps numeric action ids to what they open, split by who may open it. RouterMapper looks an id up
 * in the public table first, then in the login-only one, and tells the kinds of route apart by
 * their JavaScript type: a string is a scene as it stands, a function works out the scene from the
 * action's parameters, and an object is run for its effect on the host. Routes get the action
 * without its `actionID`. What a function route throws is caught by the router, and its message
 * goes to the jump's error callback.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { SHARE_DOMAIN } from '../../foundation/net/hostAddresses'
import { UrlUtil } from '../../foundation/util/UrlUtil'
import { questionnaireAddress } from '../../settings'
import type { SceneKey } from '../router/sceneTable'
import { type ActionParameters, miniProgramPaths } from './miniProgramPaths'

/**
 * The parameters win over fields of the same name in the action and give way to the jump's extra
 * ones. A key set here to undefined therefore hides the action's own value too.
 */
interface SceneTarget {
  scene: SceneKey
  /** Set besides those of the action. */
  parameters?: ActionParameters
}

/** An action opens a scene, a scene that its parameters decide, or something outside the shop's screens. */
export type ActionRoute = SceneKey | ((parameters: ActionParameters) => SceneTarget) | HostRoute

/**
 * Has to be an object: the router calls a bare function to get a scene from it, and would read
 * `scene` from whatever the host call returned.
 */
interface HostRoute {
  run: (parameters: ActionParameters) => unknown
}

const host = (run: HostRoute['run']): HostRoute => ({ run })

/**
 * The id is repeated as an argument because a route isn't told under which id it was found. The
 * path is built when the action runs; without one the launch still happens, with undefined.
 */
const miniProgram = (actionID: number) =>
  host((parameters) => NativeInterface.launchMiniProgram(miniProgramPaths[actionID]?.(parameters)))

/** Nothing where the address has no whole number, so that the screen's own default holds. */
const wholeNumber = (text?: string) => {
  // parseInt takes the leading digits, so `12` and `12a` both give 12, and a missing parameter
  // gives NaN. Zero is a number and is kept.
  const number = Number.parseInt(text ?? '', 10)
  return Number.isNaN(number) ? undefined : number
}

/** Pages of the shop's older web site have screens of their own here; every other address is shown as a web page. */
function sceneOfAddress({ url }: ActionParameters): SceneTarget {
  // Thrown rather than returned, so that nothing opens and the caller's error callback gets this
  // text.
  if (!url) throw new Error('没有url信息')
  const { url: page, query } = UrlUtil.parseUrl(url)
  const numberOf = (name: string) => wholeNumber(query[name])
  if (page === '/kinds.html') return { scene: 'CategoryPage', parameters: { catalogId: numberOf('catalogId') } }
  if (page === '/subkinds.html') {
    // Each number goes out under two names: `catalog=3&initCatalogId=31` gives `catalog` and
    // `lv1CategoryId` 3, `initCatalogId` and `lv2CategoryId` 31.
    const [catalog, initCatalogId] = [numberOf('catalog'), numberOf('initCatalogId')]
    const parameters = { catalog, initCatalogId, lv1CategoryId: catalog, lv2CategoryId: initCatalogId }
    return { scene: 'SubCategoryPage', parameters }
  }
  if (page === '/detail.html')
    return { scene: 'DetailsPage', parameters: { spuId: numberOf('spuId'), skuId: numberOf('skuId') } }
  // The title stays text and arrives already decoded, unlike the id beside it.
  if (page === '/indexColumn.html')
    return { scene: 'SpecialPage', parameters: { layoutId: numberOf('layoutId'), title: query.title } }
  // Passes on the whole address, not `page`, which has lost its query.
  return { scene: 'WebViewPage', parameters: { sourceUrl: url } }
}

/**
 * Both values are encoded because they become path segments: a hash of `../x` turns into `..%2Fx`
 * and can't climb to another path.
 */
const questionnaire = ({ sid, hash }: ActionParameters): SceneTarget => ({
  scene: 'WebViewPage',
  parameters: { sourceUrl: `${questionnaireAddress}/s2/${UrlUtil.encode(sid)}/${UrlUtil.encode(hash)}/` }
})

/**
 * The action's title has to be read here: these parameters are laid over the action's, so a fixed
 * default would replace it.
 */
const turntable = ({ title }: ActionParameters): SceneTarget => ({
  scene: 'WebViewPage',
  parameters: { title: title || '大转盘抽奖', sourceUrl: `${SHARE_DOMAIN}act/bigWheel/dist/index.html#/` }
})

/**
 * Being listed here lets a visitor through without waiting for the login answer, except for 100004
 * when the action sets `needLogin` to true. An id in both tables would count as public.
 */
const publicRoutes: Record<number, ActionRoute> = {
  100004: 'WebViewPage',
  100005: sceneOfAddress,
  100007: 'NewCategoryPage',
  100008: host(() => NativeInterface.backToShopHome()),
  100009: questionnaire,
  100013: host(() => NativeInterface.goToDevicePage()),
  102001: 'DetailsPage',
  102003: 'SearchHomePage',
  102004: 'SearchResultPage',
  102007: 'ShoppingCartPage',
  102008: 'SpecialPage',
  102012: 'FridgePage',
  102016: 'DetailsPage',
  102017: miniProgram(102017),
  103002: turntable,
  103007: 'DifferentIndustryPage',
  105000: 'SecKillDetailPage',
  105001: 'SeckillVenuesPage',
  107000: 'CategoryPage',
  107001: 'SubCategoryPage',
  108006: 'AgreementDetailPage',
  108007: 'CountdownDayPage',
  113001: 'MembershipPrivilegesPage',
  115001: miniProgram(115001),
  116001: miniProgram(116001),
  116002: host(() => NativeInterface.backToShopService()),
  116009: miniProgram(116009),
  116010: miniProgram(116010),
  116011: miniProgram(116011),
  117001: host(() => NativeInterface.backToShopDiscovery()),
  120001: 'ArticlePage',
  120002: 'VideoPage',
  120003: 'ContentLabelPage',
  120004: 'TopicBattlePage',
  120005: 'TopicBattleCommentPage',
  120006: 'TopicBattleRewardsListPage',
  120008: 'InstructionSearchPage',
  120009: 'InstructionDetailPage',
  120010: 'ContentSearchPage',
  120011: 'ContentSearchResultPage',
  124002: 'PurchaseSchemePage',
  125001: host(() => NativeInterface.goToNearbyStoresPage()),
  125006: host(() => NativeInterface.goToAppleWidgetPage()),
  125007: host(() => NativeInterface.goToWaterMapPage()),
  126001: miniProgram(126001),
  127001: 'LancoinLotteryActivityListPage',
  127002: 'LancoinLotteryWinnerListPage'
}

/**
 * A jump to one of these waits for the next login result. A signed-in user goes on at once; a
 * visitor is sent through the host's login first, and the same jump is carried out afterwards if
 * that succeeds.
 */
const loginOnlyRoutes: Record<number, ActionRoute> = {
  100011: host(() => NativeInterface.goToPartnerMapPage()),
  100014: host(() => NativeInterface.openFamilyHomePage()),
  101001: 'MyGroupPurchaseOrder',
  101002: 'ProductDetail',
  102002: 'GroupPurchaseOrderPreview',
  102005: 'CommonOrderDetailPage',
  102006: 'OrderListPage',
  103000: 'CheckInPage',
  103001: 'LanCoinDetailListPage',
  103003: 'PointsDetailPage',
  103004: 'UnlimitedActivityAreaPage',
  103005: 'CouponDetailsPage',
  103006: 'CreditsExchangePage',
  104000: 'RefundListPage',
  104003: 'RefundDetailPage',
  106000: 'BargainByQuantityListPage',
  108001: 'AddressManagerPage',
  108002: 'NewCouponListPage',
  108004: 'CouponProductListPage',
  108005: 'CouponListPage',
  108008: 'CountdownDayDetailsPage',
  109000: 'RebateByPriceListPage',
  110000: 'InvoiceListPage',
  111000: 'DistributionCenterPage',
  111001: 'MywalletPage',
  111002: 'MemberRightsPage',
  111003: 'InviteFriendsPage',
  113000: 'PlusMemberCenterPage',
  113002: 'LanCoinZonePage',
  113003: 'TovraCoinListPage',
  113004: miniProgram(113004),
  114000: 'CommentProductListPage',
  114001: 'CommentFormPage',
  114003: 'CommentDetailPage',
  116007: miniProgram(116007),
  116008: miniProgram(116008),
  116012: miniProgram(116012),
  116013: miniProgram(116013),
  118002: host(() => NativeInterface.openAddDeviceController()),
  120007: 'InstructionsPage',
  121001: 'LotteryRecordListPage',
  121002: 'LotteryChanceListPage',
  122002: host(() => NativeInterface.goToVoiceSkillHome()),
  122003: host(({ model, name }) => NativeInterface.goToVoiceSkillDevice(model, name)),
  124001: 'MyPurchaseSchemePage',
  125002: host(() => NativeInterface.goToShareDevicePage()),
  125003: host(() => NativeInterface.goToVideoCallPage()),
  125004: host(() => NativeInterface.goToMsgBoardPage()),
  125005: host(() => NativeInterface.goToPartnerMapPage()),
  125008: host(() => NativeInterface.openQYPage({})),
  125009: host(({ actionType }) => NativeInterface.goToUserProfilePage(actionType))
}

/** Where an action leads. Anyone may take the public routes, only a signed-in user the others. */
export const ActionRouteTable = { public: publicRoutes, loginOnly: loginOnlyRoutes }
