import { injected } from '../../foundation/inject/points'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../foundation/stores/changes'
import type { Query } from '../../foundation/types'
import { Toast } from '../../shell/overlay/Toast'
import { fetchHeldCoupons, type HeldCoupons } from './heldCoupons'

/** The base of the widgets whose coupons are claimed one by one. */
export class CouponClaimStore extends BaseStore {
  private readonly claiming = new Set<number>()
  /** Since the held coupons were last asked for: the answer may not know of them yet. */
  private claimed: HeldCoupons = {}

  /** Nothing if the service doesn't say. */
  protected async askHeld(defIds: string | null) {
    this.claimed = {}
    const { ok, kind, result, error } = await fetchHeldCoupons(defIds)
    if (kind === 'noReply') this._handleError(error)
    if (!ok) return undefined
    this._cleanError()
    return { ...result, ...this.claimed }
  }

  /** Tells the user what the service says. Answers nothing where it said nothing, and for a second press meanwhile. */
  protected async claim(couponId: number, queryString?: Query): Promise<'claimed' | 'refused' | undefined> {
    if (this.claiming.has(couponId)) return undefined
    this.claiming.add(couponId)
    const { kind, ok, desc, error } = await outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON(couponId),
        method: 'post',
        queryString,
        others: { autoDataInBody: true, needEncrypt: true }
      })
    )
    this.claiming.delete(couponId)
    if (kind === 'noReply') return void this._handleError(error)
    Toast.show(desc || (ok ? '' : '接口错误，请联系客服'))
    if (!ok) return desc ? 'refused' : undefined
    this.claimed[couponId] = 1
    return 'claimed'
  }
}
