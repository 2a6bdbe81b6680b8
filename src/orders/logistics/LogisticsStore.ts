/*
 * Fetches the trace of a parcel and keeps the view that the handler makes of it, along with the
 * loading state. Each path ends in `show`, which replaces the view, or in `fail`, which keeps the
 * old one and records the error.
 */
import { action, observable, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { checkRecords } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { VerifyUtil } from '../../foundation/util/VerifyUtil'
import type { LogisticsTrace } from './logisticsRecords'
import type { LogisticsView, PackageTrackingHandler } from './PackageTrackingHandler'

/**
 * A trace without a list of steps passes as one with none.
 */
const check = ({ traceInfoBOList }: LogisticsTrace) => checkRecords(traceInfoBOList ?? [])

export class LogisticsStore extends BaseStore {
  /** Without a value until the first fetch. */
  @observable accessor isLoading: boolean | undefined
  @observableRef accessor view: LogisticsView | undefined

  constructor(private readonly handler: PackageTrackingHandler) {
    super()
  }

  /** A refusal leaves the trace that there is, else what the shop knows itself. */
  @action async fetchLogisticsData(deliveryNo?: string) {
    // Without a usable number no request is made; the handler builds the view from an empty trace.
    if (!VerifyUtil.isValid(deliveryNo)) return this.show({})
    this.isLoading = true
    const url = PortableApiCatalog.GET_LOGISTICS_DETAIL
    const { ok, kind, result, error } = await outcomeOf(
      injected.http.fetch({ url, queryString: { expressNo: deliveryNo }, others: { needEncrypt: true, check } })
    )
    // Keeps the refused fetch with its number, so that it can be made again.
    if (kind === 'refusal') this.missed(() => this.fetchLogisticsData(deliveryNo))
    // A first refusal shows a view of an empty trace; a refusal with a view present goes to
    // `fail`, as does any other failure.
    if (ok || (kind === 'refusal' && !this.view)) this.show(result ?? {})
    else this.fail(error)
  }

  /**
   * An action of its own, since code after an `await` no longer runs inside the action that began
   * it. View and loading state change together for observers.
   */
  @action private show(trace: LogisticsTrace) {
    this.view = this.handler.handleLogisticData(trace)
    this.isLoading = false
    this._cleanError()
  }

  @action private fail(error: unknown) {
    this.isLoading = false
    this._handleError(error)
  }
}
