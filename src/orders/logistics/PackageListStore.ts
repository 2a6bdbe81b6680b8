/*
 * Fetches an order's parcels, then the goods and work-order steps behind its services, and
 * publishes both as observables. The parcels must come first, since they supply the `skuIds` and
 * `workItems` for the second stage. The handler turns raw records into entries, while this class
 * decides what survives a failed request. `getServiceList` can also be run again by itself, and
 * only the latest round publishes.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import type { PackageRecord, ServiceGoodsRecord, WorkOrderReply } from './logisticsRecords'
import type { OrderTrackingHandler, ServiceWorkOrderEntry, WorkItem } from './OrderTrackingHandler'
import { FAILED_STEP } from './workOrders'

/**
 * Absent or null lists pass as empty ones. An `itemIdList` that is a single number, for example,
 * throws and so fails the check.
 */
function check(parcels: PackageRecord[]) {
  checkRecords(parcels)
  for (const { omsSkuPackageInfoResList: lines } of parcels) {
    checkRecords(lines ?? [])
    if (lines?.some(({ itemIdList }) => !Array.isArray(itemIdList ?? []))) throw new TypeError('No list of ids')
  }
}

export class PackageListStore extends BaseStore {
  @observable accessor isLoading = true
  @observableRef accessor packages: ReturnType<OrderTrackingHandler['handlePackageData']> | undefined
  @observableRef accessor workOrders: ServiceWorkOrderEntry[] = []

  // Both are kept from round to round, so that a failed request takes no card and no step away.
  private goods: ServiceGoodsRecord[] = []
  /**
   * A stored undefined means that the service answered without a step, which differs from having
   * no entry at all.
   */
  private readonly steps = new Map<WorkItem['itemId'], WorkItem['flag']>()
  private readonly beginRound = latestGuard()

  constructor(private readonly handler: OrderTrackingHandler) {
    super()
  }

  @action async fetchPackageList(orderCode?: string) {
    this.isLoading = true
    const { result, error, envelope } = await outcomeOf(
      httpClient.get(ApiCatalog.GET_EXPRESS_INFO_NEW, { thirdOrderNo: orderCode }, { check })
    )
    runInAction(() => {
      this.isLoading = false
      // A null result counts as a failure too. Earlier `packages` are left as they were.
      if (!result) return this._handleError(error ?? envelope)
      this.packages = this.handler.handlePackageData(result)
      this._cleanError()
      // Not awaited, so the caller can redirect without waiting for the work orders.
      this.getServiceList()
    })
  }

  async getServiceList() {
    const { skuIds = [], workItems = [], packageList = [] } = this.packages ?? {}
    // Also covers a return to the app before the first parcels have arrived.
    if (skuIds.length === 0) return
    const isLatest = this.beginRound()
    const [{ result, error }, items] = await Promise.all([
      outcomeOf(httpClient.post(ApiCatalog.REQUEST_SKU_ITEM, {}, { skuIds }, { check: checkRecords })),
      Promise.all(workItems.map(this.withStep))
    ])
    // Goods are kept even from an overtaken round; only publishing is reserved for the latest.
    this.goods = [...this.goods, ...(result ?? [])]
    if (!isLatest()) return
    runInAction(() => {
      this.workOrders = this.handler.handleServiceObj(items, this.goods)
      // Beside parcels the missing cards come with the next round. Alone they would leave the page empty.
      if (this.workOrders.length + packageList.length > 0) this._cleanError()
      else this._handleError(error ?? 'no result')
    })
  }

  /**
   * Never rejects, so one failed work order can't bring down the whole `Promise.all`. If '预约' was
   * stored in one round and the next request fails, '预约' is used again; with nothing stored, the
   * item gets `FAILED_STEP`.
   */
  private readonly withStep = async (item: WorkItem): Promise<WorkItem> => {
    const { itemId } = item
    const call = httpClient.get(ApiCatalog.CTC_ORDER_LIST, { service_id: itemId }, { silent: true })
    const reply = (await call.catch(() => undefined)) as WorkOrderReply | undefined
    if (reply?.code === 0) this.steps.set(itemId, reply.data?.[0]?.flag)
    return { ...item, flag: this.steps.has(itemId) ? this.steps.get(itemId) : FAILED_STEP }
  }
}
