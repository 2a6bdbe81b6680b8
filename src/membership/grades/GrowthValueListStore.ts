/*
 * Keeps two things that load independently: the pages of growth value entries, which go through
 * the list adapter, and the current growth value with its own error flag. A failed read of the
 * value raises the flag but leaves the last known value in place.
 */
import { action, observable } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import { latestGuard } from '../../foundation/stores/latest'
import { fetchRightsInfo, type GrowthInfo, type GrowthValueDetail } from './growthService'

const PAGE_SIZE = 10

export class GrowthValueListStore extends BaseListStore<GrowthValueDetail> {
  override readonly listAdapter = new ListAdapter<GrowthValueDetail>(this, 'page')
  /** Undefined until it has been read. */
  @observable accessor growthValue: number | undefined
  /** The growth value could not be read. The list tells of its own failures. */
  @observable accessor dataError = false
  /**
   * Lets a slow earlier answer be dropped once a newer read has begun.
   */
  private readonly begin = latestGuard()

  fetchGrowthValueList() {
    const query = { platform: 1 }
    // An answer without a result yields undefined here instead of throwing.
    return this.listAdapter.fetchDataList(ApiCatalog.GET_RROWTH_VALUE, PAGE_SIZE, query, ({ result }) => result?.list)
  }

  @action async fetchGrowthValueInfo() {
    const isLatest = this.begin()
    this.dataError = false
    const { result } = await fetchRightsInfo()
    // MobX ends the action at the first `await`, so the changes after it go through `show`, an
    // action of its own.
    if (isLatest()) this.show(result)
  }

  @action private show(growth?: GrowthInfo | null) {
    this.dataError = !growth
    if (growth) this.growthValue = growth.growthValue
  }
}
