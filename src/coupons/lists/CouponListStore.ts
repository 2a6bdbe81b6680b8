import { actionBound } from 'mobx'
import { isFridge } from '../../foundation/bridge/callHost'
import { couponStatus } from '../../foundation/enums/CouponEnums'
import { injected } from '../../foundation/inject/points'
import { checkAmounts } from '../../foundation/net/checkAmounts'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'
import type { ActionInfo, MobBaseRes, Query, RequestOptions } from '../../foundation/types'
import { serverNow } from '../../foundation/util/serverNow'
import type { CouponPage, CouponRecord, CouponStatusRecord, CouponViewItem } from '../records/couponRecords'
import type { HeldCouponHandler } from '../records/HeldCouponHandler'

declare global {
  interface PortableApiResults {
    GET_COUPON: CouponRecord | null
    GET_COUPON_LIST: CouponPage | null
    GET_COUPON_STATUS: CouponStatusRecord | null
  }
}

const PAGE_SIZE = 20

/** Coupons of the shopper. Without a handler it can only receive and exchange them. */
export class CouponListStore extends PortableBaseListStore<CouponViewItem> {
  override readonly listAdapter = new PortableListAdapter<CouponViewItem>(this)

  constructor(private readonly couponHandler?: HeldCouponHandler) {
    super()
  }

  /** A load has ended, and brought no coupon. */
  get noCoupon() {
    return this.status === 'empty'
  }

  /** `status` is one of `couponStatus`. On the refrigerator a loading mark would cover the tabs, the only way out. */
  fetchCouponList(status: number, params?: Query, options: RequestOptions = { modalLoading: !isFridge }) {
    const query = { status, ...params }
    return this.listAdapter.fetchDataList(PortableApiCatalog.GET_COUPON_LIST, PAGE_SIZE, query, this.pickCards, {
      check: checkAmounts,
      ...options
    })
  }

  /** Telling the shopper of a failure is left to the caller, who gets the words for it. */
  async exchangeCoupon(redeemCode: string, callback: (isExchanged: boolean, message?: string) => void) {
    const { ok, desc } = await outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.EXCHANGE_COUPON,
        method: 'post',
        queryString: { redeemCode },
        others: { silent: true }
      })
    )
    callback(ok, ok ? undefined : desc || '请求失败,请重试')
  }

  /** Receives one coupon of a campaign. */
  async earnCoupon(id: number) {
    const { kind, error } = await outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON(id),
        method: 'post',
        others: { needEncrypt: true, autoDataInBody: true }
      })
    )
    if (kind === 'result') injected.hint.toast('领取成功')
    if (kind === 'noReply') this._handleError(error)
  }

  /**
   * Hands over where the coupon leads now, or nothing if it can't be used any more, and whether that is because it was
   * used. A failure calls nobody.
   */
  async getCouponStatus(couponId: number, callback: (link?: ActionInfo, isUsed?: boolean) => void) {
    const { ok, kind, result, error } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_COUPON_STATUS(couponId) })
    )
    const link = result ? this.couponHandler?.getLinkType(result, serverNow()) : undefined
    if (ok) callback(link, result?.status === couponStatus.COUPON_USE)
    if (kind === 'noReply') this._handleError(error)
  }

  @actionBound private pickCards({ result, currentTime }: MobBaseRes<CouponPage | null>) {
    if (!result?.list) return []
    return this.couponHandler?.cardsOfPage(result, currentTime)
  }
}
