/*
 * Wraps the three requests of price protection and sorts each outcome into success, refusal or no
 * reply. Success and refusal go to the caller's callbacks, while for an application or a status a
 * missing reply goes to the inherited error handling. `isLoading` follows submissions alone.
 */
import { actionBound, observable } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import type { PriceProtectApplyRequest } from './applications'

declare global {
  interface ApiResults {
    /** Yuan. */
    QUERT_SKUPRICE: number
    /** One of `priceProtectStatus`. */
    QUERT_APPLY_STATUS: number
  }
}

/** The services of price protection. A call that gets no reply calls nobody back. */
export class PriceProtectStore extends BaseStore {
  @observable accessor isLoading = false

  async sumbitData(request: PriceProtectApplyRequest, onSuccess?: () => void, onFailure?: () => void) {
    const call = httpClient.post(ApiCatalog.ORDER_PRICE_PROTECT_APPLY, null, request)
    const { ok, kind, error } = await this.whileLoading(outcomeOf(call))
    if (ok) onSuccess?.()
    else if (kind === 'refusal') onFailure?.()
    else this._handleError(error)
  }

  /** The price that the SKU has now. */
  async getSkuapplyAmount(skuId: number | string, onPrice: (price: number) => void, onFailure?: () => void) {
    const { ok, kind, result } = await outcomeOf(httpClient.get(ApiCatalog.QUERT_SKUPRICE, { skuId }))
    if (ok) return onPrice(result)
    // Runs for a refusal as well as for no reply. The repeat leaves out `onFailure`, so the caller
    // is not told of a failure twice.
    this.missed(() => this.getSkuapplyAmount(skuId, onPrice))
    if (kind === 'refusal') onFailure?.()
  }

  /** A refusal is told as the empty text. */
  async getPriceProtectApplyStatus(
    query: { orderCode: string; skuId: number | string },
    onStatus: (status: number | '') => void
  ) {
    const call = httpClient.get(ApiCatalog.QUERT_APPLY_STATUS, query, { modalLoading: true })
    const { kind, result, error } = await outcomeOf(call)
    if (kind === 'noReply') this._handleError(error)
    else onStatus(result ?? '')
  }

  private whileLoading<Answer>(call: Promise<Answer>) {
    this.setLoading(true)
    // `finally` lowers the flag on rejection as well and passes the outcome on.
    return call.finally(() => this.setLoading(false))
  }

  @actionBound private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}
