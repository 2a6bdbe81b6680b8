import { actionBound, observable } from 'mobx'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { MathUtil } from '../../foundation/util/MathUtil'
import { askBalance, whenUserChanges } from './points'

/** The user's coins, as the older coin centre shows them. Other screens read `points` of the identity. */
class LanCoinStore extends BaseStore {
  /** Without a value after a good reply that had none. */
  @observable accessor totalCoin: number | undefined = 0
  @observable accessor isLoading: boolean | undefined

  async fetchTotalLanCoin() {
    this.setLoading(true)
    const outcome = await askBalance()
    if (outcome?.ok) {
      this.updateCoin(outcome.result == null ? undefined : Number(outcome.result))
      this._cleanError()
    } else if (outcome) this._handleError(outcome.error)
    this.setLoading(false)
  }

  @actionBound updateCoin(coins?: number) {
    this.totalCoin = coins
  }

  @actionBound addCoin(coins: number) {
    this.totalCoin = MathUtil.add(this.totalCoin ?? 0, coins)
  }

  @actionBound private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}

export const lanCoinStore = new LanCoinStore()

whenUserChanges(() => lanCoinStore.updateCoin(0))
