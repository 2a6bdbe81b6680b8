/*
 * Gives the event names under which the shop's parts and the host reach each other. Some are fixed
 * texts, others are read from the host's constants. A key and its text can differ, as with
 * TOGGLE_SUSPENSION and "ToggleSuspension", so senders and listeners should both use the constant.
 */
import { device } from '../../toolkit/device'
import { NativeModules } from '../../toolkit/hostModules'

/**
 * Read once, while the module loads, so the host's constants must be in place before. Without a
 * host module the empty record keeps the reads below from throwing.
 */
const host = NativeModules.DEZoduROR ?? {}

/** Events of the app-wide channel. The host names its own through constants; one that it doesn't name reaches nobody. */
export const EventNames = {
  PAGE_WILL_APPEAR: 'PAGE_WILL_APPEAR',
  CHECK_LOGIN_STATE_RESULT: 'CHECK_LOGIN_STATE_RESULT',
  LOGIN_STATE_CHANGE_TO_LOGIN: 'CHANGE_TO_LOGIN',
  LOGIN_STATE_CHANGE_TO_LOGOUT: 'CHANGE_TO_LOGOUT',
  LOGIN_STATE_NO_CHANGE: 'NO_CHANGE',
  DEVICE_WIDGET_HEIGHT_CHANGED: 'DEVICE_WIDGET_HEIGHT_CHANGED',
  DEVICE_COUNT_CHANGED: 'DEVICE_COUNT_CHANGED',
  DEVICE_WIDGET_AD_HIDE: 'DEVICE_WIDGET_AD_HIDE',
  LOGIN_TOKEN: 'LOGIN_TOKEN',
  EXPOSURE_ACTION: 'EXPOSURE_ACTION',
  TOGGLE_SUSPENSION: 'ToggleSuspension',
  COMPONENT_WILL_UNMUONT: 'COMPONENT_WILL_UNMOUNT',
  /** Followed by "_" and the key of the list that scrolled. */
  TRIGGER_SCROLL_STATISTICS: 'TRIGGER_SCROLL_STATISTICS',
  VIDEO_PLAY: 'VIDEO_PLAY',
  PAGE_LIFE: 'PAGE_LIFE',

  TOKEN_REFRESH: host.didRefreshToken ?? '',
  RN_VIEW_DID_APPEAR: device.os === 'ios' ? 'sv_rn_event_viewDidAppear' : (host.viewWillAppear ?? ''),
  RN_VIEW_WILL_DISAPPEAR: host.viewWillDisAppear ?? host.viewWillDisappear ?? '',
  REMOTE_EVENT_FROM_H5: host.receiveInfoFromH5Event ?? '',
  HOME_TO_TOP: host.homePageScrollToTopNotifi ?? '',
  TRIGGER_ACTION: host.triggerAction ?? '',
  FAMILY_LIST_MODIFY: host.familyListModifyNotifi ?? ''
} as const

/**
 * Fixed names, the same as React Native's keyboard events; the host's constants play no part in
 * them.
 */
export const KeyboardEventName = {
  KEYBOARD_WILL_SHOW: 'keyboardWillShow',
  KEYBOARD_DID_SHOW: 'keyboardDidShow',
  KEYBOARD_WILL_HIDE: 'keyboardWillHide',
  KEYBOARD_DID_HIDE: 'keyboardDidHide',
  KEYBOARD_WILL_CHANGE_FRAME: 'keyboardWillChangeFrame',
  KEYBOARD_DID_CHANGE_FRAME: 'keyboardDidChangeFrame'
} as const
