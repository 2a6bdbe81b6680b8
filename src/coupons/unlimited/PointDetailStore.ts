/*
 * Loads the movements of one direction in pages of ten and shows them through the list adapter.
 * `fetchListData` hands the adapter the query, and raises `hasShowSkeleton` once the adapter's
 * call has resolved.
 */
import { actionBound, observable } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkPage } from '../../foundation/net/checks'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import { type PointsEntry, pointsType } from '../../membership/coins/points'

export const detailTypes = { INCOME: 1, SPENDING: -1, EXPIRY: 3 } as const

export type DetailType = (typeof detailTypes)[keyof typeof detailTypes]

const PAGE_SIZE = 10

/** The movements of the balance in one direction. */
export class PointDetailStore extends BaseListStore<PointsEntry> {
  override readonly listAdapter = new ListAdapter<PointsEntry>(this)
  /** The first load has ended, and with it the time of the placeholder. */
  @observable accessor hasShowSkeleton = false

  async fetchListData(type: DetailType = detailTypes.INCOME) {
    const query = { pointsType: pointsType.UNLIMITED_COUPONS, type }
    const url = ApiCatalog.MEMBER_GET_POINTS_DETAIL
    await this.listAdapter.fetchDataList(url, PAGE_SIZE, query, ({ result }) => result?.list, { check: checkPage })
    // The flag is still false while the first request runs. Later loads set it to true again,
    // which changes nothing.
    this.setSkeleton(true)
  }

  @actionBound setSkeleton(hasShown: boolean) {
    this.hasShowSkeleton = hasShown
  }
}
