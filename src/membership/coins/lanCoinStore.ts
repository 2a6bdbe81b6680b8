import { actionBound, observable } from 'mobx'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { ReplyOrder } from '../../foundation/stores/latest'
import { MathUtil } from '../../foundation/util/MathUtil'
import { askBalance, type BalanceOutcome, whenUserChanges } from './points'

/** The user's coins, as the older coin centre shows them. Other screens read `points` of the identity. */
class LanCoinStore extends BaseStore {
  /** Without a value after a good reply that had none. */
  @observable accessor totalCoin: number | undefined = 0
  @observable accessor isLoading: boolean | undefined
  private readonly replies = new ReplyOrder()

  async fetchTotalLanCoin() {
    const mayShow = this.replies.ask()
    this.setLoading(true)
    const outcome = await askBalance()
    if (outcome && mayShow(outcome.ok)) this.show(outcome)
    this.setLoading(false)
  }

  @actionBound updateCoin(coins?: number) {
    this.totalCoin = coins
  }

  @actionBound addCoin(coins: number) {
    this.totalCoin = MathUtil.add(this.totalCoin ?? 0, coins)
  }

  private show({ ok, result, error }: BalanceOutcome) {
    if (!ok) return this._handleError(error)
    this.updateCoin(result == null ? undefined : Number(result))
    this._cleanError()
  }

  @actionBound private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}

export const lanCoinStore = new LanCoinStore()

whenUserChanges(() => lanCoinStore.updateCoin(0))
