/*
 * Reads facts from the host and has it pay, share, save images and switch settings while the shop
 * stays open. Nearly all calls pass through the ability check. A host without the ability yields a
 * neutral value, a callback with neutral arguments, a short text or silence, and which of these
 * applies matters to callers that wait for a callback. Payment, sharing and similar calls prepare
 * a host call first and hand it over together with its replacement.
 */
import { miniProgramAccount, shopWebPage } from '../../settings'
import {
  type HostMessageSettings,
  type HostPayResult,
  type HostRecord,
  type HostUserInfo,
  NativeModules
} from '../../toolkit/hostModules'
import { runAfterInteractions } from '../../toolkit/interactions'
import { RUNTIME_ENV } from '../net/runtimeEnv'
import { type Ability, AbilityId } from './AbilityId'
import { AbilityTable } from './AbilityTable'
import { appConf } from './appConf'
import { callHost, type HostCall, isFridge, say, sayNotOffered, sayUpdateNeeded, sayUsePhone } from './callHost'
import { hostPages } from './hostPages'

/** Versions of the mini-program. */
export const WECHAT_ENV = { RELEASE: 0, TEST: 1, PREVIEW: 2 } as const

type Callback<Answer extends unknown[]> = (...answer: Answer) => void
/**
 * On failure the value may still carry something to use, such as a text for the user or a default
 * name.
 */
type Outcome = Callback<[success: boolean, value?: string]>

/**
 * Serves both as the default callback, so callers may omit theirs, and as the silent replacement
 * for a lacking ability.
 */
const nothing = () => {}

/** Reads something off the host; one that doesn't know it leaves the neutral answer. */
const read = <Answer>(ability: Ability, call: HostCall<Answer>, neutral: Answer) =>
  callHost(ability, call, () => neutral)

/** The same for an answer that comes through a callback. */
const ask = <Answer extends unknown[]>(
  ability: Ability,
  call: HostCall<void>,
  callback: Callback<Answer>,
  ...neutral: Answer
) => callHost(ability, call, () => callback(...neutral))

/**
 * A host that reports no mode counts as production, just like one without the ability. Other modes
 * are turned into text, so a number 1 is compared as '1'.
 */
const getRuntimeEnv = () =>
  read<string>(AbilityId.GET_PROJECT_MODE, (host) => String(host.projectMode ?? RUNTIME_ENV.PROD), RUNTIME_ENV.PROD)
/**
 * Anything but production counts as a test environment, including a mode unknown to the shop.
 */
const isTestEnv = () => getRuntimeEnv() !== RUNTIME_ENV.PROD
const checkHasWechat = () => read(AbilityId.GET_CHECK_HAS_WECHAT, (host) => Boolean(host.isWXAppInstalled), false)

const sayPayOnPhone = say('请使用手机app发起支付')
const sayNoWechat = say('请先安装微信')

/** What the host knows and does for the shop without leaving it. */
export const hostServices = {
  getRuntimeEnv,
  isTestEnv,
  isGrayEnv: () => false,
  checkHasWechat,
  /** What the host's own bar covers at the bottom of the view. */
  getNativePadding: async () =>
    read(AbilityId.GET_NATIVE_PADDING, (host, identifier) => host.getNativePadding(identifier), null),
  /** The action that started this view, as JSON text. */
  getInitInfo: async () => read(AbilityId.GET_INIT_INFO, (host, identifier) => host.getInitInfo(identifier), null),

  // Without the ability the callback is never called, so nothing may depend on its answer.
  getUserInfo: (callback: Callback<[user: HostRecord<HostUserInfo>]> = nothing) =>
    callHost(AbilityId.GET_USER_INFO, (host, identifier) => host.getUserInfo(identifier, callback), nothing),
  /** The host answers with the event TOKEN_REFRESH. */
  refreshToken: () =>
    callHost(AbilityId.CALL_REFRESH_TOKEN, (host, identifier) => host.refreshToken(identifier), nothing),

  /** The host's private key, for signing requests and for nothing else. */
  getEncryptKey: () => read(AbilityId.GET_ENCRYPT_KEY, (host) => host.privateKey ?? null, null),
  // Being async, it gives a promise on every host, also for the neutral null, and a host call that
  // throws becomes a rejection.
  getSignData: async (text: string) =>
    read(AbilityId.GET_SIGN_FROM_NATIVE, (host, identifier) => host.getSignData(identifier, text), null),

  // The host takes these values by position, so their order here must match the call below.
  wechatPay(
    partnerid: string,
    prepayid: string,
    noncestr: string,
    timestamp: string,
    packageStr: string,
    sign: string,
    callback: Callback<[result: HostRecord<HostPayResult>]> = nothing
  ) {
    const pay: HostCall<void> = (host, identifier) =>
      host.wechatPay(identifier, partnerid, prepayid, noncestr, timestamp, packageStr, sign, callback)
    // A host that can't pay shows the text and leaves the callback uncalled; aliPay does the same.
    callHost(AbilityId.CALL_WECHATPAY, pay, sayPayOnPhone)
  },
  aliPay: (orderString: string, callback: Callback<[result: HostRecord<HostPayResult>]> = nothing) =>
    callHost(
      AbilityId.CALL_ALIPAY,
      (host, identifier) => host.aliPay(identifier, orderString, callback),
      sayPayOnPhone
    ),

  // The extra fields are spread last and win over the defaults: in a test environment
  // miniProgramType is 1, but an extra of { miniProgramType: 2 } sends 2. A field given as
  // undefined also replaces its default and then vanishes from the JSON text.
  requireShare(type: string, target: string, extra?: object, callback: Outcome = nothing) {
    const share = {
      webPageUrl: shopWebPage,
      userName: miniProgramAccount,
      withShareTicket: true,
      miniProgramType: isTestEnv() ? 1 : 0,
      ...extra
    }
    const request: HostCall<void> = (host, identifier) =>
      host.requestShare(identifier, type, target, JSON.stringify(share), callback)
    // The text goes to the callback and isn't shown here, so the caller decides what the user
    // sees.
    ask(AbilityId.CALL_REQUIRE_SHARE, request, callback, false, '请使用手机app分享')
  },
  /** Answers with the path of a local file, or saves into the photo album. */
  requestImageSave(kind: 'url', mode: 'local' | 'album', uri: string, callback: Outcome = nothing) {
    const save: HostCall<void> = (host, identifier) => host.requestImageSave(identifier, kind, mode, uri, callback)
    // As with sharing, a lacking ability is reported as false plus a text.
    ask(AbilityId.CALL_IMAGE_SAVE, save, callback, false, '请使用手机app操作')
  },
  launchMiniProgram(
    path = '',
    callback: Callback<unknown[]> = nothing,
    type: number = WECHAT_ENV.RELEASE,
    account = miniProgramAccount
  ) {
    // WeChat is looked for only after the host has proved able to launch, so an old host asks for
    // an update and not for WeChat. In neither case is the callback called.
    const launch: HostCall<void> = (host, identifier) =>
      checkHasWechat() ? host.launchMiniProgram(identifier, account, path, type, callback) : sayNoWechat()
    callHost(AbilityId.LAUNCH_MINI_PROGRAM, launch, sayNotOffered)
  },
  // The first three arguments are passed on untouched and without an identifier. Lacking the
  // ability, the refrigerator shows a text and skips the callback, while other hosts answer null.
  openAlbum: (first?: unknown, second?: unknown, third?: unknown, callback: Callback<[answer: unknown]> = nothing) =>
    callHost(
      AbilityId.CALL_ALBUM,
      (host) => host.openAlbum(first, second, third, callback),
      () => (isFridge ? sayUsePhone() : callback(null))
    ),

  /** Whether the shop may show a popup of its own now. */
  canTakeModal: (callback: Callback<[may: boolean]> = nothing) =>
    ask(
      AbilityId.GET_CAN_TAKE_MODAL,
      (host, identifier) => host.getCurrentShouldShowNewUserPackage(identifier, callback),
      callback,
      true
    ),
  // Hosts that can't count answer 0, which looks the same as having no unread messages.
  getUnreadMessageCount: (callback: Callback<[count: number]> = nothing) =>
    ask(
      AbilityId.GET_UNREAD_MESSAGE_COUT,
      (host, identifier) => host.getUnreadMsgCount(identifier, callback),
      callback,
      0
    ),
  // The neutral answer is a lone 0 in the place of success, with count undefined. Callers should
  // test the first argument before using the second.
  getUserDeviceCount: (callback: Callback<[success: boolean | 0, count?: number]> = nothing) =>
    ask(
      AbilityId.GET_USER_DEVICE_COUNT,
      (host, identifier) => host.getUserDeviceCount(identifier, callback),
      callback,
      0
    ),
  // The neutral answer pairs false with a default name, so the value can be displayed although
  // success is false.
  getFamilyName: (callback: Outcome = nothing) =>
    ask(
      AbilityId.GET_FAMILY_NAME,
      (host, identifier) => host.getFamilyName(identifier, callback),
      callback,
      false,
      '澜朵'
    ),
  /** The list comes as JSON text. Hosts without it show their page of families instead. */
  getFamilyList(callback: Callback<[isLogin: boolean, familyId?: number, list?: string]> = nothing) {
    // The callback gets true alone, without familyId or list, before the page opens. Callers must
    // therefore cope with a missing list. The page then runs its own ability and login checks.
    const showPage = () => {
      callback(true)
      hostPages.openFamilyHomePage()
    }
    callHost(AbilityId.GET_FAMILY_LIST, (host, identifier) => host.getFamilyList(identifier, callback), showPage)
  },
  // Where switching isn't offered, the user reads the update text and the callback stays silent.
  setFamily: (familyId: number, callback: Callback<[success: boolean]> = nothing) =>
    callHost(
      AbilityId.SET_FAMILY,
      (host, identifier) => host.switchFamily(identifier, familyId, callback),
      sayUpdateNeeded
    ),
  // No neutral value is given, so the callback runs without arguments and settings is undefined.
  getMessageCenterSettingParam: (callback: Callback<[settings?: HostRecord<HostMessageSettings>]> = nothing) =>
    ask(
      AbilityId.GET_MESSAGE_CENTER_SETTING_PARAM,
      (host, identifier) => host.getMessageCenterSettingParam(identifier, callback),
      callback
    ),
  // Answers null on a host without the ability, so the callback runs there too.
  getIOTDeviceInfo: (callback: Callback<[info: unknown]> = nothing) =>
    ask(
      AbilityId.GET_IOT_DEVICE_INFO,
      (host, identifier) => host.getIOTDeviceInfo(identifier, callback),
      callback,
      null
    ),

  setSplashScreenVisible(visible: boolean) {
    // The splash screen is a host module of its own and needs no identifier. If it is absent, the
    // call does nothing.
    const set = () => (visible ? NativeModules.SplashScreen?.show() : NativeModules.SplashScreen?.hide())
    callHost(AbilityId.SET_SPLASH_SCREEN_VISIBLE, set, nothing)
  },
  // Called without an argument, it passes false to the host.
  showFastTopIcon: (show = false) =>
    callHost(AbilityId.SET_SHOW_FAST_TOP_ICON, (host, identifier) => host.showFastTopIcon(identifier, show), nothing),
  /** The iPhone's swipe from the edge that closes the shop view. */
  interactivePopGesture(enabled = false) {
    // Other systems stop here, before the ability is even asked.
    if (!appConf.isiOS) return
    const set: HostCall<void> = (host, identifier) => host.interactivePopGesture(identifier, enabled)
    callHost(AbilityId.INTERACTIVE_POP_GESTURE, set, nothing)
  },
  /** The refrigerator's host collects memory once the screen has come to rest. */
  requestGC() {
    // Checked before the timer is set, so hosts without the ability don't schedule anything.
    if (!AbilityTable.checkAbility(AbilityId.CALL_GC)) return
    // Waits two seconds and then for running interactions to end, so the collection doesn't
    // compete with an animation. The host module is looked up only then, and a missing method is
    // skipped.
    setTimeout(() => runAfterInteractions(() => NativeModules.DEZoduROR?.requestGC?.()), 2000)
  }
}
