import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'

/** Coupons of the shopper. */
export class CouponListStore extends PortableBaseListStore {
  /** Receives one coupon of a campaign. */
  async earnCoupon(id: number) {
    const { kind, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON(id),
        method: 'post',
        others: { needEncrypt: true, autoDataInBody: true }
      })
    )
    if (kind === 'result') injected.hint.toast('领取成功')
    if (kind === 'noReply') this._handleError(error)
  }
}
