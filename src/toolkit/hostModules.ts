/*
 * Describes the border between the shop and its host as types, and holds the one object through
 * which the shop reaches across it. The types vanish when the code is built; the only value is an
 * empty object cast to the full shape. The compiler therefore can't notice a module that was never
 * filled in: reading it gives undefined. Answers come back by callback or by promise, and methods
 * that return void without a callback report no result to their caller.
 */
import type { ComponentType, Ref } from 'react'

/**
 * What the host app gives the shop: one module for everything the shop can't do itself, one for statistics and one for
 * the splash screen. Records cross this border as JSON text on Android and as they are on iOS.
 */
export interface HostConstants {
  sourceChannel?: number
  did?: string
  mac?: string
  imei?: string
  oaid?: string
  idfa?: string
  rnVersion?: string
  /**
   * Text or number, so a strict comparison needs a conversion first: `'1' === 1` is false.
   */
  projectMode?: string | number
  isWXAppInstalled?: boolean
  privateKey?: string
  didRefreshToken?: string
  viewWillAppear?: string
  /** Host versions name this one either way. */
  viewWillDisAppear?: string
  /**
   * A reader has to try both spellings, since either one alone may be undefined.
   */
  viewWillDisappear?: string
  receiveInfoFromH5Event?: string
  homePageScrollToTopNotifi?: string
  triggerAction?: string
  familyListModifyNotifi?: string
}

/**
 * Check with `typeof` before reading a field: `'{"bottom":34}'` must be parsed first, while `{
 * bottom: 34 }` can be read directly.
 */
export type HostRecord<T> = string | T

export interface HostUserInfo {
  token?: string
  userCode?: string
  account?: string
  channelId?: string
  headImg?: string
  nickName?: string
  mobile?: string
  userId?: string
  /** 1: the user wants recommendations of their own. */
  personalization?: number
}

export interface HostMessageSettings {
  mainSwitch: boolean
  /**
   * A record within a record: after the settings around it are parsed, this field may still be
   * text and need parsing of its own.
   */
  itemSettings: HostRecord<{ campaginMessage?: boolean; serviceMessage?: boolean }>
}

/**
 * May be undefined but can't be left out: arguments go by position, so dropping it would shift all
 * the others.
 */
type Identifier = string | undefined
/**
 * The value may be missing even on success. For numbers, test against undefined, because a plain
 * truth test would also discard 0.
 */
type Outcome<T = string> = (success: boolean, value?: T) => void

export interface HostMethods {
  getUserInfo(identifier: Identifier, callback: (user: HostRecord<HostUserInfo>) => void): void
  openLoginPage(identifier: Identifier): void
  refreshToken(identifier: Identifier): void
  getSignData(identifier: Identifier, text: string): Promise<{ SignData: string } | null>

  getInitInfo(identifier: Identifier): Promise<string | null>
  /**
   * Nothing can come back at two levels: the whole answer may be null, and a record may lack
   * `bottom`.
   */
  getNativePadding(identifier: Identifier): Promise<HostRecord<{ bottom?: number }> | null>
  openPureRN(identifier: Identifier, actionInfo: string): void
  popToNativeController(identifier: Identifier, animated: boolean): void
  backToHome(identifier: Identifier): void
  backToCategory(identifier: Identifier): void
  backToService(identifier: Identifier): void
  backToDiscovery(identifier: Identifier): void
  backToDevice(identifier: Identifier): void
  openNewHtmlPage(identifier: Identifier, title: string | undefined, address: string, needShare: boolean): void

  /**
   * The order needs care: all seven arguments before the callback accept text, so two swapped ones
   * still compile. The timestamp is text too, not a number.
   */
  wechatPay(
    identifier: Identifier,
    partnerId: string,
    prepayId: string,
    nonce: string,
    timestamp: string,
    packageText: string,
    sign: string,
    callback: (result: HostRecord<HostPayResult>) => void
  ): void
  aliPay(identifier: Identifier, order: string, callback: (result: HostRecord<HostPayResult>) => void): void
  requestShare(identifier: Identifier, type: string, target: string, share: string, callback: Outcome): void
  requestImageSave(
    identifier: Identifier,
    kind: string,
    mode: 'local' | 'album',
    address: string,
    callback: Outcome
  ): void
  /**
   * The callback promises neither a number of arguments nor their types, so each must be checked
   * before use.
   */
  launchMiniProgram(
    identifier: Identifier,
    account: string,
    path: string,
    type: number,
    callback: (...answer: unknown[]) => void
  ): void
  openAlbum(first: unknown, second: unknown, third: unknown, callback: (answer: unknown) => void): void

  getCurrentShouldShowNewUserPackage(identifier: Identifier, callback: (may: boolean) => void): void
  getUnreadMsgCount(identifier: Identifier, callback: (count: number) => void): void
  getUserDeviceCount(identifier: Identifier, callback: Outcome<number>): void
  getFamilyName(identifier: Identifier, callback: Outcome): void
  /**
   * Unlike an `Outcome`, the first argument tells of the login. The list is typed as text only,
   * never as a ready object.
   */
  getFamilyList(identifier: Identifier, callback: (isLogin: boolean, familyId?: number, list?: string) => void): void
  switchFamily(identifier: Identifier, familyId: number, callback: (success: boolean) => void): void
  getMessageCenterSettingParam(
    identifier: Identifier,
    callback: (settings: HostRecord<HostMessageSettings>) => void
  ): void
  getIOTDeviceInfo(identifier: Identifier, callback: (info: unknown) => void): void

  openMessageCenterPage(identifier: Identifier): void
  goToMessageCenterSetting(identifier: Identifier): void
  openScanCodePage(identifier: Identifier): void
  openAppSystemSettingPage(identifier: Identifier): void
  openAppSettingPage(identifier: Identifier): void
  showMoreModulesPopupView(identifier: Identifier): void
  openAddDeviceController(identifier: Identifier): void
  openFamilyHomePage(identifier: Identifier): void
  openUserProfilePage(identifier: Identifier): void
  openUserProfilePageForModify(identifier: Identifier, actionType: number): void
  openNearbyStoresPage(identifier: Identifier): void
  openWaterMapPage(identifier: Identifier): void
  openPartnerMapPage(identifier: Identifier): void
  openShareDevicePage(identifier: Identifier): void
  openAppleWidgetPage(identifier: Identifier): void
  openVideoCallPage(identifier: Identifier): void
  openMsgBoardPage(identifier: Identifier): void
  toSpeechSkillCenter(identifier: Identifier): void
  toSpeechDeviceSkillList(identifier: Identifier, model: string, name: string): void
  openQYAfterSales(identifier: Identifier, info: string): void
  openQYShopDetails(identifier: Identifier, info: string): void
  openQYOrderDetails(identifier: Identifier, info: string): void

  showFastTopIcon(identifier: Identifier, show: boolean): void
  interactivePopGesture(identifier: Identifier, enabled: boolean): void
  /**
   * Optional, so a call needs `?.` or a check first.
   */
  requestGC?(): void
}

/** `errNo` "0" or "9000" means paid, "-2" cancelled. */
export interface HostPayResult {
  /**
   * Text, so compare with `'0'`, not 0, and accept both paid codes.
   */
  errNo: string
  errMsg?: string
}

export type HostModule = HostConstants & HostMethods

/** In points. The cards of the user's devices lie below the map; without devices their height is 0. */
export interface DeviceHomeHeights {
  homeMapHeight: number
  deviceCardHeight: number
}

export interface DeviceHomeViewRef {
  refreshData(): void
}

export interface DeviceHomeViewProps {
  layoutId?: number
  style: { width: number; height: number; marginTop: number }
  onDeviceHomeViewHeightChange: (heights: DeviceHomeHeights) => void
  onRefreshDataFinish?: () => void
  ref?: Ref<DeviceHomeViewRef>
}

export interface HostModules {
  /**
   * The only module typed as required; the other three may be absent and need a check before use.
   */
  DEZoduROR: HostModule
  RADivuzuridORO?: { reportEventV2(payload: string, flag: boolean): void }
  SplashScreen?: { show(): void; hide(): void }
  DeviceHomeView?: ComponentType<DeviceHomeViewProps>
}

/** The host fills this before the shop loads. */
export const NativeModules = {} as HostModules
