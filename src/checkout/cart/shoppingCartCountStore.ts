import { observable, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import { loginStore } from '../../shell/login/loginStore'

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
    try {
      const reply = await httpClient.get(ApiCatalog.GET_CART_AMOUNT)
      if (reply.mobBaseRes.code === 100) return reply.mobBaseRes.result || 0
      this._handleError(reply)
    } catch (error) {
      this._handleError(error)
    } finally {
      this.isLoading = false
    }
    return undefined
  }
}

export const shoppingCartCountStore = new ShoppingCartCountStore()
