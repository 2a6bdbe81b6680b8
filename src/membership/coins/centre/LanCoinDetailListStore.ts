/*
 * Loads one kind of coin movement, fifteen to a page, through the adapter that works on this
 * store.
 */
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkPage } from '../../../foundation/net/checks'
import { BaseListStore } from '../../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../../foundation/stores/ListAdapter'
import type { PointsEntry } from '../points'

const PAGE_SIZE = 15

/** The movements of one tab of the older list. */
export class LanCoinDetailListStore extends BaseListStore<PointsEntry> {
  override readonly listAdapter = new ListAdapter<PointsEntry>(this)

  /**
   * A reply without a result yields undefined as its list, and doesn't throw.
   */
  fetchLanCoinDetailList(type: number) {
    return this.listAdapter.fetchDataList(
      ApiCatalog.GET_LAN_COIN_DETAIL_LIST,
      PAGE_SIZE,
      { type },
      ({ result }) => result?.list,
      { check: checkPage }
    )
  }
}
