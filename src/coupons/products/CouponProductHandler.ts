import { couponStatus } from '../../foundation/enums/CouponEnums'
import type { ResultPage } from '../../foundation/net/results'
import { directions } from '../../kit/bars/sortSelectors'
import { pictures } from '../../settings'
import type { CouponStatusRecord } from '../records/couponRecords'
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

  getProductList(page?: ResultPage<CouponProduct> | null) {
    return (page?.list ?? []).map((product) => rowOf(product, product.specification, pictures.couponAddToCart))
  }

  checkCouponIDStatus({ status, endTime }: CouponStatusRecord, now: number) {
    const isEnd = status === couponStatus.COUPON_OVERDUE || (endTime != null && now > endTime)
    return { isEnd, currentTitle: isEnd ? '活动已结束' : '' }
  }
}
