import { observable, observableRef, runInAction } from 'mobx'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import { type AuthenticationStatus, statusConf } from './authenticationStatus'
import { askAccountInfo, askIdCardInfo, type WalletAccountInfo } from './walletService'

export class MyWalletStore extends BaseStore {
  @observable accessor status: AuthenticationStatus = statusConf.UNKNOWN
  @observableRef accessor walletData: WalletAccountInfo = {}
  /** The figures are loading. */
  @observable accessor isLoading = false

  /** Whether the last answer has come, and was a good one. */
  private hasStatus = false
  private hasAccount = false
  private readonly beginAccountQuery = latestGuard()
  private readonly beginStatusQuery = latestGuard()

  async queryAccountInfo() {
    const isLatest = this.beginAccountQuery()
    // The figures on show may be older than a withdrawal.
    this.hasAccount = false
    runInAction(() => {
      this.isLoading = true
    })
    const { ok, result, error } = await outcomeOf(askAccountInfo())
    if (!isLatest()) return
    runInAction(() => {
      this.isLoading = false
      this.hasAccount = ok
      if (!ok) return this._handleError(error, this.queryAccountInfo)
      if (result) this.walletData = result
      this._cleanError(this.queryAccountInfo)
    })
  }

  async queryUserIdCardInfo() {
    const isLatest = this.beginStatusQuery()
    const { ok, result, error } = await outcomeOf(askIdCardInfo())
    if (!isLatest()) return
    this.hasStatus = ok
    if (!ok) return this._handleError(error, this.queryUserIdCardInfo)
    runInAction(() => {
      if (result) this.status = result.status === Number(statusConf.UNKNOWN) ? statusConf.UNKNOWN : result.status
      this._cleanError(this.queryUserIdCardInfo)
    })
  }

  /**
   * Asks again for what a withdrawal depends on, where the services haven't told it yet or may say otherwise by now: a
   * review ends while the wallet is open. Answers whether it is known now.
   */
  async prepareWithdrawal() {
    if (!this.hasStatus || this.status !== statusConf.APPROVED) await this.queryUserIdCardInfo()
    if (this.status !== statusConf.APPROVED) return this.hasStatus
    if (!this.hasAccount) await this.queryAccountInfo()
    return this.hasAccount
  }
}
