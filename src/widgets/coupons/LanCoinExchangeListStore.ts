import { observableRef, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { Id } from '../../foundation/util/ids'

declare global {
  interface PortableApiResults {
    GET_REMAIN_TOTAL_COUNT: { defId: Id; remains: number }[] | null
  }
}

/** How many of the coupons that coins can buy are left for today. A failure leaves the counts that it has. */
export class LanCoinExchangeListStore extends PortableBaseStore {
  /** By the coupon's id as a text, as the layout has it. */
  @observableRef accessor couponDefRemainCount: ReadonlyMap<string, { remains: number }> = new Map()

  async fetchCouponDefInfo(defIds?: Id[]) {
    if (!Array.isArray(defIds) || !defIds.length) return
    const { result } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_REMAIN_TOTAL_COUNT, queryString: { defIds: defIds.join(',') } })
    )
    if (!Array.isArray(result)) return
    const counts = result.filter(Boolean).map(({ defId, remains }) => [String(defId), { remains }] as const)
    runInAction(() => {
      this.couponDefRemainCount = new Map([...this.couponDefRemainCount, ...counts])
    })
  }
}
