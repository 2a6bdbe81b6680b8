import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import type { ResultPage } from '../../foundation/net/results'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'

/** A user whom the distributor has brought to the shop. */
export interface FanInfo {
  id: number | string
  headImg: string
  nickname: string
  orderNumber: number
  /** What the fan's orders have earned the distributor, in yuan. */
  earnings: number | string | null
}

declare global {
  interface ApiResults {
    GET_FANS_LIST: ResultPage<FanInfo> | null
  }
}

const PAGE_SIZE = 20

export class FansListStore extends BaseListStore<FanInfo> {
  override readonly listAdapter = new ListAdapter<FanInfo>(this, 'currentPage')

  /** `sortStatus` 1 is ascending; `typeStatus` sorts by time (0), orders (1) or earnings (2). */
  fetchFansList(sortStatus = 0, typeStatus = 0) {
    const body = { sortStatus, typeStatus }
    return this.listAdapter.fetchDataListByPost(
      ApiCatalog.GET_FANS_LIST,
      PAGE_SIZE,
      null,
      body,
      ({ result }) => result?.list
    )
  }
}
