import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkRecords } from '../../../foundation/net/checks'
import { BaseListStore } from '../../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../../foundation/stores/ListAdapter'
import type { Id } from '../../../foundation/util/ids'

export interface LanCoinCouponRow {
  couponDefId: Id
  couponName: string
  /** Its price in coins. */
  redeemPoint: number
  /** Its value in yuan. */
  couponAmount: number
  /** How many have been exchanged. */
  totalJoinCount: number
  skuImg?: string
}

declare global {
  interface ApiResults {
    GET_LANCOIN_COUPON: LanCoinCouponRow[] | null
  }
}

const PAGE_SIZE = 10

/** The coupons that coins can buy. */
export class LanCoinCouponStore extends BaseListStore<LanCoinCouponRow> {
  override readonly listAdapter = new ListAdapter<LanCoinCouponRow>(this, 'pageNum', 'rows')

  fetchCouponList() {
    return this.listAdapter.fetchDataList(
      ApiCatalog.GET_LANCOIN_COUPON,
      PAGE_SIZE,
      { dataStatus: 1 },
      ({ result }) => result,
      { check: checkRecords }
    )
  }

  /** A later page names the coupon that it follows. */
  override loadMore() {
    const last = this.dataList.at(-1)
    if (!last) return undefined
    this.listAdapter.params = { dataStatus: 0, currentId: last.couponDefId }
    return super.loadMore()
  }
}
