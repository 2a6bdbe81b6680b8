import { observable, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkCount } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import { loginStore } from '../../shell/login/loginStore'

declare global {
  interface ApiResults {
    GET_CART_AMOUNT: number | null
  }
}

/** How much lies in the shopper's cart, for every icon that leads there. */
class ShoppingCartCountStore extends BaseStore {
  @observable accessor count = 0
  private isLoading = false
  private readonly begin = latestGuard()

  async getCount() {
    const login = await loginStore.checkLogin()
    if (login?.isLogin && this.isLoading) return
    // An answer that is still on its way is none of a visitor's.
    const isLatest = this.begin()
    const count = login?.isLogin ? await this.fetchCount() : 0
    if (count === undefined || !isLatest()) return
    runInAction(() => {
      this.count = count
    })
  }

  /** Nothing after a failure. */
  private async fetchCount(): Promise<number | undefined> {
    this.isLoading = true
    const { ok, result, error } = await outcomeOf(
      httpClient.get(ApiCatalog.GET_CART_AMOUNT, null, { check: checkCount })
    )
    this.isLoading = false
    if (ok) return result || 0
    this._handleError(error)
    return undefined
  }
}

export const shoppingCartCountStore = new ShoppingCartCountStore()
