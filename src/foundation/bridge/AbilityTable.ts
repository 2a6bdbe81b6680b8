import { AbilityChecker } from './AbilityChecker'
import { type Ability, AbilityId } from './AbilityId'
import { appConf } from './appConf'
import { SourceChannel } from './SourceChannel'

/** The first host version with each ability: refrigerator, Android phone, iPhone. Null: never offered there. */
const firstVersions: Record<keyof typeof AbilityId, [string | null, string | null, string | null]> = {
  CALL_IDENTIFIER: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_OPEN_PURE_RN: [null, '3.2.8', '3.2.8'],
  GET_NATIVE_PADDING: [null, '3.2.8', '3.2.8'],
  GET_INIT_INFO: ['0.0.1', '3.2.8', '3.2.8'],
  GET_CHECK_HAS_WECHAT: [null, '3.2.8', '3.2.8'],
  CALL_REQUIRE_SHARE: [null, '3.2.8', '3.2.8'],
  CALL_CLOSE_RN: [null, '3.2.8', '3.2.8'],
  GO_LOGIN_PAGE: ['0.0.1', '3.2.8', '3.2.8'],
  GO_BACK_TO_SHOP_HOME: [null, '3.2.8', '3.2.8'],
  GO_BACK_TO_SHOP_CATEGORY: [null, '3.2.8', '3.2.8'],
  GO_DEVICE_PAGE: [null, '3.2.8', '3.2.8'],
  CALL_REPORT_EVENT: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_REFRESH_TOKEN: ['0.0.1', '3.2.8', '3.2.8'],
  GO_MESSAGE_CENTER_PAGE: [null, '3.2.8', '3.2.8'],
  GET_UNREAD_MESSAGE_COUT: [null, '3.2.8', '3.2.8'],
  GO_SCAN_CODE_PAGE: [null, '3.2.8', '3.2.8'],
  GET_CAN_TAKE_MODAL: ['2.0.1', '3.2.8', '3.2.8'],
  SET_SHOW_FAST_TOP_ICON: [null, '3.2.8', '3.2.8'],
  GO_SYSTEM_SETTING_PAGE: ['0.0.1', '3.2.8', '3.2.8'],
  GO_DETAILS_QY_SERVICE_PAGE: [null, '3.3.0', '3.3.0'],
  GO_ORDER_QY_SERVICE_PAGE: [null, '3.3.0', '3.3.0'],
  GET_IOT_DEVICE_INFO: ['0.0.1', null, null],
  GET_USER_INFO: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_ALIPAY: [null, '3.2.8', '3.2.8'],
  CALL_WECHATPAY: [null, '3.2.8', '3.2.8'],
  GET_PROJECT_MODE: ['0.0.1', '3.2.8', '3.2.8'],
  CALL_IMAGE_SAVE: [null, '3.2.8', '3.2.8'],
  SET_SPLASH_SCREEN_VISIBLE: ['0.0.1', null, null],
  GO_COMMON_QY_SERVICE_PAGE: [null, '3.4.0', '3.4.0'],
  CALL_ALBUM: [null, '3.5.0', '3.5.0'],
  LAUNCH_MINI_PROGRAM: [null, '3.7.0', '3.7.0'],
  GO_BACK_TO_SHOP_SERVICE: [null, '3.9.0', '3.9.0'],
  GO_BACK_TO_SHOP_DISCOVERY: [null, '4.2.0', '4.2.0'],
  INTERACTIVE_POP_GESTURE: ['0.0.1', '4.4.0', '4.4.0'],
  OPEN_FAMILY_HOMEPAGE: [null, '4.6.0', '4.6.0'],
  OPEN_ADD_DEVICE_CONTROLLER: [null, '4.6.0', '4.6.0'],
  SHOW_MORE_MODULES_POPUP_VIEW: [null, '4.6.0', '4.6.0'],
  GET_FAMILY_NAME: [null, '4.6.0', '4.6.0'],
  GET_USER_DEVICE_COUNT: [null, '4.6.0', '4.6.0'],
  GET_FAMILY_LIST: [null, '5.2.0', '5.2.0'],
  SET_FAMILY: [null, '5.2.0', '5.2.0'],
  GO_MESSAGE_CENTER_SETTING: [null, '5.2.0', '5.2.0'],
  GET_MESSAGE_CENTER_SETTING_PARAM: [null, '5.2.0', '5.2.0'],
  CALL_GC: ['2.0.0', null, null],
  CAN_CAPTURE_HORIZONTAL_TOUCH_EVENT: ['0.0.1', '5.6.0', '3.2.8'],
  GO_USER_DATA: [null, '5.6.0', '5.6.0'],
  GO_NEARBY_STORES: ['0.0.1', '5.6.0', '5.6.0'],
  GO_WATER_QUALITY_DATA_PAVILION: ['0.0.1', '5.6.0', '5.6.0'],
  GO_THIRD_PARTY_PLATFORM: ['0.0.1', '5.6.0', '5.6.0'],
  GO_SHARED_DEVICES: ['0.0.1', '5.6.0', '5.6.0'],
  GO_APPLE_WIDGETS: ['0.0.1', '5.6.0', '5.6.0'],
  GO_VIDEOCALL: ['0.0.1', '5.6.0', '5.6.0'],
  GO_MSGBOARD: ['0.0.1', '5.6.0', '5.6.0'],
  GO_APP_SETTING: ['0.0.1', '5.6.0', '5.6.0'],
  GO_USER_PROFILE_FOR_BIRTHDAY: [null, '5.10.0', '5.10.0'],
  WX_SHARE_HTML_OR_VIDEO: [null, '5.10.0', '5.10.0'],
  GET_ENCRYPT_KEY: ['0.0.1', '5.11.0', '5.11.0'],
  GET_SIGN_FROM_NATIVE: ['2.1.2', '5.13.0', '5.13.0'],
  GO_VOICE_SKILL_HOME: [null, '5.19.0', '5.19.0'],
  GO_VOICE_SKILL_DEVICE: [null, '5.19.0', '5.19.0']
}

const columns: Record<number, 0 | 1 | 2 | undefined> = {
  [SourceChannel.ANDROID_FRIDGE_X]: 0,
  [SourceChannel.ANDROID_MOBILE]: 1,
  [SourceChannel.IOS_MOBILE]: 2
}

export function buildAbilityTable(channel: number, version: string) {
  const checker = new AbilityChecker(channel, version)
  const column = columns[channel]
  if (column === undefined) return checker
  for (const [name, versions] of Object.entries(firstVersions)) {
    const since = versions[column]
    if (since) checker.setAblityVersion(AbilityId[name as keyof typeof AbilityId], since)
  }
  return checker
}

const running = buildAbilityTable(appConf.sourceChannel, appConf.version)

/** Answers for the host that runs the shop. A host on an unknown channel stops the shop's code from loading. */
export const AbilityTable = { checkAbility: (id: Ability) => running.checkAbility(id) }
