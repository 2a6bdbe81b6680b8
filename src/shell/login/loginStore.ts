import { actionBound, observable, observableRef } from 'mobx'
import { type AbstractLogin, LoginInstanceGetter } from '../../foundation/inject/points'
import type { LoginCheckOptions, LoginResult, UserInfo } from '../../foundation/types'

type CallBack = (answer: LoginResult) => void

/** A visitor who signs in is no other user. */
export const isNextUser = (last?: UserInfo | null, now?: UserInfo | null) =>
  Boolean(last?.userCode && now?.userCode && last.userCode !== now.userCode)

/** Who is signed in, as the last check found it. Null: not known yet. */
class LoginStore {
  @observable accessor isLogin: boolean | null = null
  @observableRef accessor userInfo: UserInfo | null = null
  private implementation?: AbstractLogin

  /**
   * Asks the host who is signed in. The answer goes to `callBack`, or without one completes the returned promise. There
   * is neither while no login implementation is registered.
   */
  checkLogin(options: LoginCheckOptions & { callBack: CallBack }): undefined
  checkLogin(options?: LoginCheckOptions): Promise<LoginResult> | undefined
  checkLogin({ autoPull, quiet, callBack }: LoginCheckOptions = {}) {
    const implementation = this.findImplementation()
    if (!implementation) return undefined
    const ask = (answerTo: CallBack) =>
      implementation.checkLogin({ autoPull: autoPull === true, quiet, callBack: this.follow(answerTo) })
    if (typeof callBack !== 'function') return new Promise<LoginResult>(ask)
    ask(callBack)
    return undefined
  }

  /**
   * For a press that changes something: answers with its user, who as a visitor meets the host's login page first. Nothing
   * for whoever declines, and where somebody else signs in than the last user: their page begins anew without the press.
   */
  async signIn() {
    const last = this.userInfo
    const login = await this.checkLogin({ autoPull: true })
    return login?.isLogin && !isNextUser(last, login.userInfo) ? login.userInfo : undefined
  }

  checkLogout({ callBack }: LoginCheckOptions = {}) {
    this.findImplementation()?.checkLogout({ callBack: this.follow((answer) => callBack?.(answer)) })
  }

  private findImplementation() {
    this.implementation ??= LoginInstanceGetter.getInstance()
    return this.implementation
  }

  private follow = (next: CallBack) => (answer: LoginResult) => {
    this.keep(answer)
    next(answer)
  }

  @actionBound private keep({ isLogin, userInfo }: LoginResult) {
    this.isLogin = isLogin
    this.userInfo = userInfo
  }
}

export const loginStore = new LoginStore()
