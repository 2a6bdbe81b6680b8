/*
 * Keeps one coupon record per product id for a page. The ids come in through the two setters, the
 * base class calls `fetchBatch` for them, and `receiveACoupon` marks a record after a claim.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { Stamped } from '../../layout/store/widgetStores'
import { type Batch, BatchedRecordsStore } from '../BatchedRecordsStore'

interface UnlimitedCouponEntry {
  skuId: number
  couponDefId: number
  couponName?: string
  couponAmount?: number
  couponInvalidTime?: number
  /** The id of the coupon that the user holds. */
  instanceId?: number | null
}

declare global {
  interface ApiResults {
    GET_COUPON_INFINITE: UnlimitedCouponEntry[] | null
  }
}

/**
 * `received` and `couponDesc` aren't in the service's answer; `fetchBatch` adds them.
 */
export interface UnlimitedCoupon extends UnlimitedCouponEntry, Stamped {
  received: boolean
  couponDesc: string
}

/** The unlimited coupon that the user holds or can get for each product of one page. */
export class CouponUnlimitedStore extends BatchedRecordsStore<UnlimitedCoupon> {
  get coupons() {
    return this.records
  }

  setCouponSkuIds(skuIds?: number[]) {
    this.setIds(skuIds)
  }

  concatCouponSkuIds(skuIds?: number[]) {
    this.concatIds(skuIds)
  }

  receiveACoupon(skuId: number, fields: Partial<UnlimitedCoupon>) {
    const coupon = this.records.get(skuId)
    // Writes a new object instead of changing the old one. `received` comes last, so `fields`
    // can't unset it. An unknown product is ignored.
    if (coupon) this.write([[skuId, { ...coupon, ...fields, received: true }]])
  }

  protected override async fetchBatch(skuIds: number[]): Promise<Batch<UnlimitedCoupon>> {
    const { result, error, envelope } = await outcomeOf(
      httpClient.post(ApiCatalog.GET_COUPON_INFINITE, null, { skuIds })
    )
    // An answer without a list, null included, counts as a failure of the batch.
    if (!Array.isArray(result)) return { error: error ?? envelope }
    const common = { couponDesc: '无金额门槛' }
    // The key is made a number so that `records.get(skuId)` finds it. `!= null` treats a missing
    // `instanceId` like null.
    return {
      records: result
        .filter(Boolean)
        .map((entry) => [Number(entry.skuId), { ...entry, ...common, received: entry.instanceId != null }])
    }
  }
}
