import { compareStructural } from 'mobx'
import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
import { AbstractLogin } from '../../foundation/inject/points'
import type { LoginCheckOptions, LoginResult, UserInfo } from '../../foundation/types'
import { deviceEvents } from '../../toolkit/events'
import { NativeModules } from '../../toolkit/hostModules'
import { type HostViewEvent, isCovered } from '../frontView'

const {
  LOGIN_STATE_CHANGE_TO_LOGIN: CHANGE_TO_LOGIN,
  LOGIN_STATE_CHANGE_TO_LOGOUT: CHANGE_TO_LOGOUT,
  LOGIN_STATE_NO_CHANGE: NO_CHANGE
} = EventNames

/** Milliseconds. A login page that hasn't covered the shop by then is one whose end the host won't report. */
let patience = 3000
// A host that tells of the shop's views will tell of that end too, however slowly the page comes.
deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, () => {
  patience = 10_000
})

const isSignedIn = ({ token, userCode }: UserInfo) =>
  [token, userCode].every((value) => Boolean(value) && value !== '-1')

/**
 * The shop keeps no sign-in of its own: it asks the host, tells everybody who waits, and announces the answer. Checks
 * that arrive while one is running share its answer.
 */
class LoginStateManager extends AbstractLogin {
  /** What was last told. A change is a change against this. */
  private told: { isLogin?: boolean; userInfo: UserInfo } = { userInfo: {} }
  private waiting: ((answer: LoginResult) => void)[] = []
  private wantsLoginPage = false
  private wantsAnnouncement = false
  /** Also while the host's login page is open. */
  isAsking = false

  override checkLogin({ autoPull, quiet, callBack }: LoginCheckOptions = {}) {
    if (typeof callBack === 'function') this.waiting.push(callBack)
    if (autoPull) this.wantsLoginPage = true
    if (!quiet) this.wantsAnnouncement = true
    if (!this.isAsking) this.askHost()
  }

  private askHost() {
    this.isAsking = true
    NativeModules.DEZoduROR.getUserInfo('identifier', (user) => {
      const answer = this.compare(parseHostRecord(user))
      const isPulled = !answer.isLogin && this.wantsLoginPage && this.openLoginPage()
      if (!isPulled) this.tell(answer)
    })
  }

  private compare(user?: UserInfo): LoginResult {
    const { isLogin = false, userInfo } = this.told
    if (!user) return { isLogin, userInfo, result: NO_CHANGE }
    // Whatever draws from the record is drawn anew when another one takes its place.
    if (!isSignedIn(user))
      return isLogin
        ? { isLogin: false, userInfo: {}, result: CHANGE_TO_LOGOUT }
        : { isLogin, userInfo, result: NO_CHANGE }
    if (!isLogin || user.userId !== userInfo.userId)
      return { isLogin: true, userInfo: { ...user }, result: CHANGE_TO_LOGIN }
    // The host may have renewed the token of the same user.
    return { isLogin, userInfo: compareStructural(user, userInfo) ? userInfo : { ...user }, result: NO_CHANGE }
  }

  private tell(answer: LoginResult) {
    const callers = this.waiting
    const isAnnounced = this.wantsAnnouncement || answer.result !== NO_CHANGE
    this.told = answer
    this.waiting = []
    this.wantsLoginPage = false
    this.wantsAnnouncement = false
    this.isAsking = false
    setTimeout(() => {
      // One by one, so that a caller that fails doesn't keep the answer from the others.
      for (const callBack of callers) queueMicrotask(() => callBack(answer))
      if (isAnnounced) queueMicrotask(() => deviceEvents.emit(EventNames.CHECK_LOGIN_STATE_RESULT, answer))
    }, 0)
  }

  /** Those who wait are answered once the shop is back in front. Answers whether the host has a login page. */
  private openLoginPage() {
    const canOpen = AbilityTable.checkAbility(AbilityId.GO_LOGIN_PAGE)
    if (canOpen) this.awaitReturn()
    NativeInterface.goToLoginPage()
    return canOpen
  }

  private awaitReturn() {
    let hasLeft = isCovered(NativeInterface.getIdentifier())
    const goOn = () => {
      leaving.remove()
      returning.remove()
      this.wantsLoginPage = false
      this.isAsking = false
      this.checkLogin()
    }
    // The view below may be reported as covered only now, while this one still slides in.
    const leaving = deviceEvents.addListener<HostViewEvent>(EventNames.RN_VIEW_WILL_DISAPPEAR, ({ identifier }) => {
      hasLeft ||= !identifier || identifier === NativeInterface.getIdentifier()
    })
    // A view that still slides in appears once more before the login page covers it.
    const returning = deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, () => hasLeft && goOn())
    setTimeout(() => hasLeft || goOn(), patience)
  }
}

export const loginStateManager = new LoginStateManager()
