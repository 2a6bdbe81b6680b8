/*
 * Turns the replies about a coupon into rows and a title, and defines the sort fields that the
 * page and the store share.
 */
import type { ResultPage } from '../../foundation/net/results'
import { directions } from '../../kit/bars/sortSelectors'
import { pictures } from '../../settings'
import { type CouponStatusRecord, hasExpired } from '../records/couponRecords'
import { type CouponProduct, rowOf } from './productRows'

const orderByConf = { DEFAULT: 'updatedTime', PRICE: 'showPrice' } as const

/** The goods of one coupon. */
export class CouponProductHandler {
  static readonly orderByConf = orderByConf
  static readonly directions = directions

  readonly uiObj = {
    filterList: [
      { tag: '最新', defaultDirection: directions.DESC, key: orderByConf.DEFAULT },
      { tag: '价格', key: orderByConf.PRICE }
    ],
    showGoToMyCartBtn: true
  }

  getInitUIObj() {
    return this.uiObj
  }

  /**
   * A missing page or list gives no rows instead of an error.
   */
  getProductList(page?: ResultPage<CouponProduct> | null) {
    return (page?.list ?? []).map((product) => rowOf(product, product.specification, pictures.couponAddToCart))
  }

  /**
   * The caller passes the time, so the store can judge by `serverNow` and not by the device's
   * clock.
   */
  checkCouponIDStatus(status: CouponStatusRecord, now: number) {
    const isEnd = hasExpired(status, now)
    return { isEnd, currentTitle: isEnd ? '活动已结束' : '' }
  }
}
