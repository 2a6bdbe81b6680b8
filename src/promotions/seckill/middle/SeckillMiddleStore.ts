/*
 * Asks whether a campaign takes another buyer and keeps the outcome for the page. A question ends
 * in one of three ways: go on, too busy, or an error.
 */
import { action, observable } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import type { Id } from '../../../foundation/util/ids'

declare global {
  interface ApiResults {
    /** 0: the campaign takes another buyer. */
    SECKILL_LIMITING: { status: number } | null
  }
}

export class SeckillMiddleStore extends BaseStore {
  @observable accessor isLoading: boolean | undefined = undefined
  @observable accessor isTooBusy = false

  /** Answers whether the buyer may go on. */
  async queryIsSeckillLimiting(campaignId: Id) {
    this._cleanError()
    this.show({ isLoading: true })
    const { result, error, envelope } = await outcomeOf(httpClient.get(ApiCatalog.SECKILL_LIMITING(campaignId)))
    if (!result) this._handleError(error ?? envelope)
    const mayGoOn = result?.status === 0
    // A failed request is not "too busy": with no result both flags are false and the error
    // speaks. Status 0 lets the buyer on, and another status, say 1, sets `isTooBusy`.
    this.show({ isTooBusy: Boolean(result) && !mayGoOn })
    return mayGoOn
  }

  /**
   * A flag that is left out is reset to false, so loading and too busy are not carried over.
   */
  @action private show({ isLoading = false, isTooBusy = false }) {
    this.isLoading = isLoading
    this.isTooBusy = isTooBusy
  }
}
