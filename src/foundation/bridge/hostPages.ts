/*
 * Opens the host's own pages and leads back to the shop's tabs. Most entries are built by a small
 * factory that asks the ability table at each call, then leaves the shop, checks the login and
 * calls the host, as its rules demand. Where the ability is lacking, a text is shown or the shop's
 * own navigation takes over. Customer service, the web page and the shop's own screens need
 * arguments or a choice of page, so they have functions of their own.
 */
import { exitApp } from '../../toolkit/appState'
import type { HostMethods, HostModule } from '../../toolkit/hostModules'
import { ActionType } from '../enums/UserProfileEnums'
import type { ActionInfo } from '../types'
import { type Ability, AbilityId } from './AbilityId'
import { AbilityTable } from './AbilityTable'
import { callHost, isFridge, runHostCall, say, sayNotOffered, sayUsePhone, shopView } from './callHost'
import { leaveShop } from './leaveShop'
import { runForUser } from './loginGate'
import { navigation } from './navigation'

/** Host calls that need no more than the view from which they are made. */
type HostPage = {
  /**
   * Keeps a method's name if it can be called with the identifier alone, else never, which drops
   * out of the union. A method that requires a further argument therefore can't be passed to the
   * factory below. The -? keeps undefined out of the union.
   */
  [Name in keyof HostMethods]-?: HostMethods[Name] extends (identifier?: string) => void ? Name : never
}[keyof HostMethods]

interface HostPageRules {
  /** Only a signed-in user gets there. */
  forUser?: boolean
  /**
   * Calls leaveShop first, but only once the ability is confirmed.
   */
  leavesShop?: boolean
  /**
   * Replaces the usual text on a host without the ability.
   */
  instead?: () => void
}

/**
 * The rules are read once, when the entry is built, but the ability is checked at each call.
 */
function opens(ability: Ability, page: HostPage, { forUser, leavesShop, instead = sayNotOffered }: HostPageRules = {}) {
  // The identifier is read in here, not when the user taps, so after a wait for the login the call
  // goes to the view then in front.
  const open = () => runHostCall((host, identifier) => host[page](identifier))
  return () => {
    // This check must come first: otherwise videos would stop and the page would count as left
    // although no host page opens.
    if (!AbilityTable.checkAbility(ability)) return instead()
    if (leavesShop) leaveShop()
    if (forUser) runForUser(open)
    else open()
  }
}

async function openPureRN(action: ActionInfo) {
  // A truthy answer cancels the jump. Without a navigation the answer is undefined and the jump
  // goes on.
  if (await navigation.current?.checkPushIntercept()) return
  const open = (host: HostModule, identifier?: string) => {
    // Belongs to the host's branch alone, since a jump inside the shop's own stack doesn't leave
    // the shop.
    leaveShop()
    host.openPureRN(identifier, JSON.stringify(action))
  }
  // Where each screen is a view of the host, a jump would come straight back here.
  const openInside = () => (shopView.isStandAlone ? navigation.current?.jump(action) : sayNotOffered())
  callHost(AbilityId.CALL_OPEN_PURE_RN, open, openInside)
}

/** The refrigerator's home keeps a side tab for each of the host's shop tabs. */
function goToFridgeTab(index: number) {
  // On a phone that lacks the home or category ability nothing happens and the user stays on the
  // screen.
  if (!isFridge) return
  const reset = () => navigation.current?.open('FridgePage', { type: 'reset', index })
  navigation.current?.popTo('FridgePage', { index }, reset)
}

/**
 * Takes two names for one goal: the number serves openPureRN, the scene key the shop's own stack.
 * With a stack of its own, a phone opens ServicePage with type reset, while the refrigerator first
 * pops to FridgePage and then opens ServicePage without a reset.
 */
function goToShopTab(sceneKey: string, actionID: number) {
  if (!shopView.isStandAlone) return openPureRN({ actionID })
  // The refrigerator's home has no such tab: it opens over the home, and back leads there.
  if (isFridge) navigation.current?.popTo('FridgePage')
  navigation.current?.open(sceneKey, isFridge ? {} : { type: 'reset' })
}

function goToUserProfilePage(actionType?: number) {
  // Both conditions must hold. A birthday change on a host without that ability still reaches the
  // general profile page, which checks its own ability.
  if (actionType === ActionType.MODIFY_BIRTHDAY && AbilityTable.checkAbility(AbilityId.GO_USER_PROFILE_FOR_BIRTHDAY))
    runForUser(() => runHostCall((host, identifier) => host.openUserProfilePageForModify(identifier, actionType)))
  else openUserProfilePage()
}

/**
 * Defined below the function that uses it, which works because it is read only when that function
 * runs.
 */
const openUserProfilePage = opens(AbilityId.GO_USER_DATA, 'openUserProfilePage', { forUser: true })

type ServiceInfo = Record<string, string | undefined>

const sayNoService = isFridge ? sayUsePhone : say('需要更新APP版本才能体验哦～')

/** Hosts first had a customer service page for products and one for orders, later one for everything. */
const opensService =
  (early?: { ability: Ability; page: 'openQYShopDetails' | 'openQYOrderDetails' }) => (info?: ServiceInfo) => {
    // The common page wins even where the early one is offered too. An entry built without an
    // early page, such as openQYPage, has nothing to fall back on.
    const page = AbilityTable.checkAbility(AbilityId.GO_COMMON_QY_SERVICE_PAGE)
      ? 'openQYAfterSales'
      : early && AbilityTable.checkAbility(early.ability) && early.page
    // The text appears even if no info was given. With a page but without info, nothing opens.
    if (!page) sayNoService()
    else if (info) runHostCall((host, identifier) => host[page](identifier, JSON.stringify(info)))
  }

/**
 * These two constants let the rules below be written in short form, as { forUser, leavesShop }.
 */
const leavesShop = true
const forUser = true

export const hostPages = {
  openPureRN,
  closeRN: (animated = true) =>
    callHost(
      AbilityId.CALL_CLOSE_RN,
      (host, identifier) => {
        // Must precede the pop, so that the page is reported while it is still the current one.
        leaveShop()
        host.popToNativeController(identifier, animated)
      },
      exitApp
    ),

  backToShopHome: opens(AbilityId.GO_BACK_TO_SHOP_HOME, 'backToHome', { leavesShop, instead: () => goToFridgeTab(0) }),
  backToShopCategory: opens(AbilityId.GO_BACK_TO_SHOP_CATEGORY, 'backToCategory', {
    leavesShop,
    instead: () => goToFridgeTab(1)
  }),
  backToShopService: opens(AbilityId.GO_BACK_TO_SHOP_SERVICE, 'backToService', {
    leavesShop,
    instead: () => goToShopTab('ServicePage', 116002)
  }),
  backToShopDiscovery: opens(AbilityId.GO_BACK_TO_SHOP_DISCOVERY, 'backToDiscovery', {
    leavesShop,
    instead: () => goToShopTab('DiscoveryPage', 117001)
  }),
  goToDevicePage: opens(AbilityId.GO_DEVICE_PAGE, 'backToDevice', { leavesShop, instead: sayUsePhone }),

  /** Opens a web page in the host's own web view. */
  goToH5Page(title: string | undefined, url: string, needShare = false, params?: object) {
    // All params travel as one JSON text: { id: 7 } adds ?JParams=%7B%22id%22:7%7D. The question
    // mark is added without a look at the url, so with params the url must not bring a query of
    // its own.
    const address = params ? `${url}?JParams=${encodeURI(JSON.stringify(params))}` : url
    // No ability is asked here; whether the host has the method decides.
    runHostCall((host, identifier) =>
      host.openNewHtmlPage ? host.openNewHtmlPage(identifier, title, address, needShare) : sayNotOffered()
    )
  },

  goToMessageCenter: opens(AbilityId.GO_MESSAGE_CENTER_PAGE, 'openMessageCenterPage', {
    forUser,
    leavesShop,
    instead: sayUsePhone
  }),
  goToMessageCenterSetting: opens(AbilityId.GO_MESSAGE_CENTER_SETTING, 'goToMessageCenterSetting', {
    forUser,
    leavesShop
  }),
  openScanCodePage: opens(AbilityId.GO_SCAN_CODE_PAGE, 'openScanCodePage', { forUser, instead: sayUsePhone }),
  openAppSystemSettingPage: opens(AbilityId.GO_SYSTEM_SETTING_PAGE, 'openAppSystemSettingPage', {
    instead: sayUsePhone
  }),
  goToAppSettingPage: opens(AbilityId.GO_APP_SETTING, 'openAppSettingPage'),
  showMoreModulesPopupView: opens(AbilityId.SHOW_MORE_MODULES_POPUP_VIEW, 'showMoreModulesPopupView'),
  openAddDeviceController: opens(AbilityId.OPEN_ADD_DEVICE_CONTROLLER, 'openAddDeviceController', { forUser }),
  openFamilyHomePage: opens(AbilityId.OPEN_FAMILY_HOMEPAGE, 'openFamilyHomePage', { forUser }),
  goToUserProfilePage,
  goToNearbyStoresPage: opens(AbilityId.GO_NEARBY_STORES, 'openNearbyStoresPage'),
  goToWaterMapPage: opens(AbilityId.GO_WATER_QUALITY_DATA_PAVILION, 'openWaterMapPage'),
  goToPartnerMapPage: opens(AbilityId.GO_THIRD_PARTY_PLATFORM, 'openPartnerMapPage', { forUser }),
  goToShareDevicePage: opens(AbilityId.GO_SHARED_DEVICES, 'openShareDevicePage', { forUser }),
  goToAppleWidgetPage: opens(AbilityId.GO_APPLE_WIDGETS, 'openAppleWidgetPage'),
  goToVideoCallPage: opens(AbilityId.GO_VIDEOCALL, 'openVideoCallPage', { forUser }),
  goToMsgBoardPage: opens(AbilityId.GO_MSGBOARD, 'openMsgBoardPage', { forUser }),
  goToVoiceSkillHome: opens(AbilityId.GO_VOICE_SKILL_HOME, 'toSpeechSkillCenter'),
  // Needs the model and name besides the identifier, so it can't be built by the factory.
  goToVoiceSkillDevice: (model: string, name: string) =>
    callHost(
      AbilityId.GO_VOICE_SKILL_DEVICE,
      (host, identifier) => host.toSpeechDeviceSkillList(identifier, model, name),
      sayNotOffered
    ),

  openQYPage: opensService(),
  openQYShopDetails: opensService({ ability: AbilityId.GO_DETAILS_QY_SERVICE_PAGE, page: 'openQYShopDetails' }),
  openQYOrderDetails: opensService({ ability: AbilityId.GO_ORDER_QY_SERVICE_PAGE, page: 'openQYOrderDetails' })
}
