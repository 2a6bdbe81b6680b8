/*
 * Loads one invoice application for the detail page and keeps it with its loading and error state.
 * fetchData sends the request and hands the outcome to finish; a failed load leaves an earlier
 * detail in place.
 */
import { action, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import type { Id } from '../../foundation/util/ids'
import { type InvoiceApplyDetail, invoiceModels, invoiceStates } from './invoiceRecords'

declare global {
  interface ApiResults {
    INVOICE_DETAIL: InvoiceApplyDetail | null
  }
}

/**
 * typeof null is 'object', so a null result passes here and is turned into an error by finish.
 */
function check(result: unknown) {
  if (typeof result !== 'object' || Array.isArray(result)) throw new TypeError('No invoice')
}

/** One application for an invoice. */
export class InvoiceDetailStore extends BaseStore {
  @observable accessor isLoading = false
  @observableRef accessor detail: InvoiceApplyDetail | undefined

  get hasDocument() {
    return this.detail?.invoiceModel === invoiceModels.ELECTRONIC && this.detail.status === invoiceStates.ISSUED
  }

  @action async fetchData(applyId: Id) {
    this.isLoading = true
    this._cleanError()
    const { result, error } = await outcomeOf(httpClient.get(ApiCatalog.INVOICE_DETAIL(applyId), null, { check }))
    this.finish(result, error)
  }

  /**
   * An action of its own, because what follows an await no longer runs inside fetchData's action.
   */
  @action private finish(detail: InvoiceApplyDetail | null | undefined, error: unknown) {
    this.isLoading = false
    if (detail) this.detail = detail
    else this._handleError(error ?? 'no result')
  }
}
