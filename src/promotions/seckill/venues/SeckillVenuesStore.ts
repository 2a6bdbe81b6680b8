/*
 * Fetches the slots, or the products of one slot, and has a handler turn the answers into tabs and
 * rows. One class plays both parts: as the store of the slots it fills `tabList` and
 * `currentIndex`, as the store of a slot's products it fills `dataList`. A good answer clears the
 * error. A failed one goes to `_handleError` and leaves the earlier tabs or rows in place.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { injected } from '../../../foundation/inject/points'
import { checkRecords } from '../../../foundation/net/checks'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../../foundation/stores/latest'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import type { RequestOptions } from '../../../foundation/types'
import { pictures } from '../../../settings'
import type { SeckillModuleProduct } from '../../../widgets/seckill/WidgetHandlerSecKill'
import {
  type SecKillVenueCluster,
  type SecKillVenueProduct,
  type SecKillVenueRow,
  SecKillVenuesHandler,
  type VenueTab
} from './SecKillVenuesHandler'

declare global {
  interface PortableApiResults {
    SECKILL_VENUES_LIST: SecKillVenueCluster[] | null
    /** The widget of seckill products reads it too. */
    SECKILL_VENUES_PRODUCT_LIST: (SecKillVenueProduct & SeckillModuleProduct)[] | null
  }
}

/**
 * The caller's `options` are spread after this, so they win where the keys are the same.
 */
const RECORDS = { check: checkRecords }

/** The venue's slots and which is chosen, or the products of one slot. */
export class SeckillVenuesStore extends PortableBaseStore {
  /** Whether the slots are loading. It says nothing of the products. */
  @observable accessor isLoading: boolean | undefined = undefined
  /**
   * Undefined until the first good answer, and an empty array after one without slots. `isEmpty`
   * is true for both.
   */
  @observableRef accessor tabList: VenueTab[] | undefined = undefined
  @observableRef accessor dataList: SecKillVenueRow[] = []
  @observable accessor currentIndex = 0
  readonly posterImg = pictures.venuePoster

  private readonly handler = new SecKillVenuesHandler()
  private readonly begin = latestGuard()

  get isEmpty() {
    return !this.tabList?.length
  }

  /**
   * Undefined when the index lies past the end, which `showSlots` uses to notice that the chosen
   * position is gone.
   */
  get clusterId() {
    return this.tabList?.[this.currentIndex]?.clusterId
  }

  get status() {
    return this.getVenueObjById(this.clusterId)?.status
  }

  getVenueObjById(clusterId?: number) {
    return this.handler._getVenueObjById(clusterId)
  }

  /** Answers nothing unless there are slots. `isChangeIndex`: the chosen one has gone, and the first is chosen. */
  async fetchTabList(options?: RequestOptions) {
    const isLatest = this.begin()
    this.setLoading(true)
    const { ok, result, error } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.SECKILL_VENUES_LIST, others: { ...RECORDS, ...options } })
    )
    // An overtaken call leaves `isLoading` alone too, since the newer call has still to settle it.
    if (!isLatest()) return undefined
    // One action for both changes: observers would otherwise see the loading over with neither
    // slots nor error there yet.
    return runInAction(() => {
      this.isLoading = false
      return ok ? this.showSlots(result) : void this._handleError(error)
    })
  }

  async fetchProductList(clusterId?: number, status?: number, options?: RequestOptions) {
    if (!clusterId) return
    const { ok, result, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.SECKILL_VENUES_PRODUCT_LIST,
        queryString: { clusterId },
        others: { ...RECORDS, ...options }
      })
    )
    if (!ok) return this._handleError(error)
    runInAction(() => {
      this._cleanError()
      this.dataList = this.handler.getVenueList(result, clusterId, status) ?? []
    })
  }

  @action onChangeTab(index: number) {
    if (!this.isEmpty) this.currentIndex = index
  }

  private showSlots(slots: SecKillVenueCluster[] | null) {
    this._cleanError()
    this.handler.resetData()
    this.tabList = this.handler.getVenueObj(slots) ?? []
    if (this.isEmpty) return undefined
    // The position is kept, not the id. With index 1, a change from 1, 2, 3 to 2, 3 now chooses 3
    // and gives false. A list of just 4 has nothing at index 1, so the index returns to 0.
    const isChangeIndex = !this.clusterId
    if (isChangeIndex) this.currentIndex = 0
    return { isChangeIndex }
  }

  @action private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}
