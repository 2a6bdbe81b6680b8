import { injected } from '../../foundation/inject/points'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'

/** Coupons of the shopper. */
export class CouponListStore extends PortableBaseListStore {
  /** Receives one coupon of a campaign. */
  async earnCoupon(id: number) {
    try {
      const reply = await injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON(id),
        method: 'post',
        others: { needEncrypt: true, autoDataInBody: true }
      })
      if (reply?.mobBaseRes.code === 100) injected.hint.toast('领取成功')
    } catch (error) {
      this._handleError(error)
    }
  }
}
