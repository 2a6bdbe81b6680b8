import { actionBound, observable } from 'mobx'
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
  /** Whose count this is. */
  private shopper?: string
  private isLoading = false
  private readonly begin = latestGuard()

  /** Pages that show together ask once. After a change `afresh` asks anew: an answer on its way doesn't know of it. */
  async getCount({ afresh = false } = {}) {
    const login = await loginStore.checkLogin()
    const shopper = login?.isLogin ? login.userInfo.userCode : undefined
    const isSame = shopper === this.shopper
    if (isSame && this.isLoading && !afresh) return
    const isLatest = this.begin()
    this.shopper = shopper
    this.isLoading = shopper !== undefined
    // Nothing that is known of one user may be shown to the next.
    if (!isSame) this.show(0)
    if (!shopper) return
    const { ok, result, error } = await outcomeOf(
      httpClient.get(ApiCatalog.GET_CART_AMOUNT, null, { check: checkCount })
    )
    if (!isLatest()) return
    this.isLoading = false
    if (ok) this.show(result || 0)
    else this._handleError(error)
  }

  @actionBound private show(count: number) {
    this.count = count
  }
}

export const shoppingCartCountStore = new ShoppingCartCountStore()
