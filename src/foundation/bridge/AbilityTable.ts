/*
 * Answers whether the running host offers an ability. A fixed table gives the first version for
 * each kind of host; the column for the running channel is copied into a checker once, while the
 * module loads. Each later question compares versions and then looks whether the host really has
 * the method. Callers use the answer to choose between a host call and a fallback.
 */
import { type HostMethods, NativeModules } from '../../toolkit/hostModules'
import { AbilityChecker } from './AbilityChecker'
import { type Ability, AbilityId } from './AbilityId'
import { appConf } from './appConf'
import { SourceChannel } from './SourceChannel'

/**
 * A null is never copied into the checker, so the ability is refused at every version.
 */
type Version = string | null

/**
 * The first host version with each ability: refrigerator, Android phone, iPhone. Null: never offered there. Then the
 * method that the host has for it.
 */
const abilities: Record<keyof typeof AbilityId, [Version, Version, Version, (keyof HostMethods)?]> = {
  CALL_IDENTIFIER: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_OPEN_PURE_RN: [null, '3.2.8', '3.2.8', 'openPureRN'],
  GET_NATIVE_PADDING: [null, '3.2.8', '3.2.8', 'getNativePadding'],
  GET_INIT_INFO: ['0.0.1', '3.2.8', '3.2.8', 'getInitInfo'],
  GET_CHECK_HAS_WECHAT: [null, '3.2.8', '3.2.8'],
  CALL_REQUIRE_SHARE: [null, '3.2.8', '3.2.8', 'requestShare'],
  CALL_CLOSE_RN: [null, '3.2.8', '3.2.8', 'popToNativeController'],
  GO_LOGIN_PAGE: ['0.0.1', '3.2.8', '3.2.8', 'openLoginPage'],
  GO_BACK_TO_SHOP_HOME: [null, '3.2.8', '3.2.8', 'backToHome'],
  GO_BACK_TO_SHOP_CATEGORY: [null, '3.2.8', '3.2.8', 'backToCategory'],
  GO_DEVICE_PAGE: [null, '3.2.8', '3.2.8', 'backToDevice'],
  CALL_REPORT_EVENT: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_REFRESH_TOKEN: ['0.0.1', '3.2.8', '3.2.8', 'refreshToken'],
  GO_MESSAGE_CENTER_PAGE: [null, '3.2.8', '3.2.8', 'openMessageCenterPage'],
  GET_UNREAD_MESSAGE_COUT: [null, '3.2.8', '3.2.8', 'getUnreadMsgCount'],
  GO_SCAN_CODE_PAGE: [null, '3.2.8', '3.2.8', 'openScanCodePage'],
  GET_CAN_TAKE_MODAL: ['2.0.1', '3.2.8', '3.2.8', 'getCurrentShouldShowNewUserPackage'],
  SET_SHOW_FAST_TOP_ICON: [null, '3.2.8', '3.2.8', 'showFastTopIcon'],
  GO_SYSTEM_SETTING_PAGE: ['0.0.1', '3.2.8', '3.2.8', 'openAppSystemSettingPage'],
  GO_DETAILS_QY_SERVICE_PAGE: [null, '3.3.0', '3.3.0', 'openQYShopDetails'],
  GO_ORDER_QY_SERVICE_PAGE: [null, '3.3.0', '3.3.0', 'openQYOrderDetails'],
  GET_IOT_DEVICE_INFO: ['0.0.1', null, null, 'getIOTDeviceInfo'],
  GET_USER_INFO: ['0.0.1', '3.2.8', '3.2.8', 'getUserInfo'],
  CALL_ALIPAY: [null, '3.2.8', '3.2.8', 'aliPay'],
  CALL_WECHATPAY: [null, '3.2.8', '3.2.8', 'wechatPay'],
  GET_PROJECT_MODE: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_IMAGE_SAVE: [null, '3.2.8', '3.2.8', 'requestImageSave'],
  SET_SPLASH_SCREEN_VISIBLE: ['0.0.1', null, null],
  GO_COMMON_QY_SERVICE_PAGE: [null, '3.4.0', '3.4.0', 'openQYAfterSales'],
  CALL_ALBUM: [null, '3.5.0', '3.5.0', 'openAlbum'],
  LAUNCH_MINI_PROGRAM: [null, '3.7.0', '3.7.0', 'launchMiniProgram'],
  GO_BACK_TO_SHOP_SERVICE: [null, '3.9.0', '3.9.0', 'backToService'],
  GO_BACK_TO_SHOP_DISCOVERY: [null, '4.2.0', '4.2.0', 'backToDiscovery'],
  INTERACTIVE_POP_GESTURE: ['0.0.1', '4.4.0', '4.4.0', 'interactivePopGesture'],
  OPEN_FAMILY_HOMEPAGE: [null, '4.6.0', '4.6.0', 'openFamilyHomePage'],
  OPEN_ADD_DEVICE_CONTROLLER: [null, '4.6.0', '4.6.0', 'openAddDeviceController'],
  SHOW_MORE_MODULES_POPUP_VIEW: [null, '4.6.0', '4.6.0', 'showMoreModulesPopupView'],
  GET_FAMILY_NAME: [null, '4.6.0', '4.6.0', 'getFamilyName'],
  GET_USER_DEVICE_COUNT: [null, '4.6.0', '4.6.0', 'getUserDeviceCount'],
  GET_FAMILY_LIST: [null, '5.2.0', '5.2.0', 'getFamilyList'],
  SET_FAMILY: [null, '5.2.0', '5.2.0', 'switchFamily'],
  GO_MESSAGE_CENTER_SETTING: [null, '5.2.0', '5.2.0', 'goToMessageCenterSetting'],
  GET_MESSAGE_CENTER_SETTING_PARAM: [null, '5.2.0', '5.2.0', 'getMessageCenterSettingParam'],
  CALL_GC: ['2.0.0', null, null, 'requestGC'],
  CAN_CAPTURE_HORIZONTAL_TOUCH_EVENT: ['0.0.1', '5.6.0', '3.2.8'],
  GO_USER_DATA: [null, '5.6.0', '5.6.0', 'openUserProfilePage'],
  GO_NEARBY_STORES: ['0.0.1', '5.6.0', '5.6.0', 'openNearbyStoresPage'],
  GO_WATER_QUALITY_DATA_PAVILION: ['0.0.1', '5.6.0', '5.6.0', 'openWaterMapPage'],
  GO_THIRD_PARTY_PLATFORM: ['0.0.1', '5.6.0', '5.6.0', 'openPartnerMapPage'],
  GO_SHARED_DEVICES: ['0.0.1', '5.6.0', '5.6.0', 'openShareDevicePage'],
  GO_APPLE_WIDGETS: ['0.0.1', '5.6.0', '5.6.0', 'openAppleWidgetPage'],
  GO_VIDEOCALL: ['0.0.1', '5.6.0', '5.6.0', 'openVideoCallPage'],
  GO_MSGBOARD: ['0.0.1', '5.6.0', '5.6.0', 'openMsgBoardPage'],
  GO_APP_SETTING: ['0.0.1', '5.6.0', '5.6.0', 'openAppSettingPage'],
  GO_USER_PROFILE_FOR_BIRTHDAY: [null, '5.10.0', '5.10.0', 'openUserProfilePageForModify'],
  WX_SHARE_HTML_OR_VIDEO: [null, '5.10.0', '5.10.0'],
  GET_ENCRYPT_KEY: ['0.0.1', '5.11.0', '5.11.0'],
  GET_SIGN_FROM_NATIVE: ['2.1.2', '5.13.0', '5.13.0', 'getSignData'],
  GO_VOICE_SKILL_HOME: [null, '5.19.0', '5.19.0', 'toSpeechSkillCenter'],
  GO_VOICE_SKILL_DEVICE: [null, '5.19.0', '5.19.0', 'toSpeechDeviceSkillList']
}

/**
 * Position of a channel's version in the table's rows. It must follow the order refrigerator,
 * Android phone, iPhone; a changed order would hand one host the versions of another.
 */
const columns: Record<number, 0 | 1 | 2 | undefined> = {
  [SourceChannel.ANDROID_FRIDGE_X]: 0,
  [SourceChannel.ANDROID_MOBILE]: 1,
  [SourceChannel.IOS_MOBILE]: 2
}

/**
 * Builds a checker for any host, not just the running one. For an iPhone at 5.1.0, GET_FAMILY_NAME
 * (4.6.0) is offered and GET_FAMILY_LIST (5.2.0) is not. On the refrigerator both are null and so
 * refused.
 */
export function buildAbilityTable(channel: number, version: string) {
  const checker = new AbilityChecker(channel, version)
  const column = columns[channel]
  // Compared with undefined because 0 is a real column, the refrigerator's. A known channel
  // without a column gets a checker that offers nothing; an unknown one has already thrown in the
  // constructor.
  if (column === undefined) return checker
  for (const [name, versions] of Object.entries(abilities)) {
    const since = versions[column]
    // The checker stores versions by number, so the row's name is turned into its id first.
    if (since) checker.setAblityVersion(AbilityId[name as keyof typeof AbilityId], since)
  }
  return checker
}

/**
 * Channel and version are read here once; a later change of either isn't noticed.
 */
const running = buildAbilityTable(appConf.sourceChannel, appConf.version)

/**
 * Maps ability ids to host methods by taking the fourth item of each row. Rows without one give
 * undefined, and for these the version alone decides.
 */
const methodOf = Object.fromEntries(
  Object.entries(abilities).map(([name, [, , , method]]) => [AbilityId[name as keyof typeof AbilityId], method])
)

/**
 * Answers for the host that runs the shop. A host on an unknown channel stops the shop's code from loading. One that
 * lacks a method counts as too old for it.
 */
export const AbilityTable = {
  checkAbility(id: Ability) {
    // Undefined for abilities that name no host method.
    const method = methodOf[id]
    // The version is asked first, then the method. The host module is looked up at each call, not
    // kept, so a module that was replaced after loading is the one that counts. Without a host
    // module, each ability that names a method is refused. An Android host at 5.19.0 that lacks
    // getFamilyList is refused GET_FAMILY_LIST, although 5.2.0 would be enough.
    return running.checkAbility(id) && (!method || Boolean(NativeModules.DEZoduROR?.[method]))
  }
}
