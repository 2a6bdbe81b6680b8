/*
 * Keeps the user's balance in one shared observable store. A reply passes through ReplyOrder
 * before it is shown or turns the balance back to unknown, and a change of user forgets it too.
 */
import { actionBound, observable } from 'mobx'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { ReplyOrder } from '../../foundation/stores/latest'
import { askBalance, pointsType, whenUserChanges } from './points'

export const UNKNOWN = '--'

/** The money from which the user exchanges unlimited coupons. */
class AccountStore extends BaseStore {
  /** Yuan. "--" until a good reply, and again after a failure. */
  @observable accessor balance: number | string = UNKNOWN
  private readonly replies = new ReplyOrder()

  async getBalance() {
    // Taken before the await, so that a reply is ranked by when it was asked for.
    const mayShow = this.replies.ask()
    const outcome = await askBalance({ pointsType: pointsType.UNLIMITED_COUPONS })
    if (!outcome) return
    const { result, error, envelope } = outcome
    // 0 is a known balance; null, undefined and '' are not.
    const isKnown = result != null && result !== ''
    if (!mayShow(isKnown)) return
    if (!isKnown) {
      this._handleError(error ?? envelope, this.getBalance)
      this.forget()
    } else this.show(result)
  }

  /**
   * Bound, because whenUserChanges gets it as a bare function.
   */
  @actionBound forget() {
    this.balance = UNKNOWN
  }

  @actionBound private show(balance: number | string) {
    this._cleanError(this.getBalance)
    this.balance = balance
  }
}

export const accountStore = new AccountStore()

whenUserChanges(accountStore.forget)
