/*
 * Loads the goods of a coupon page by page and turns them into rows, adds single pieces to the
 * cart and asks whether the coupon has expired. Both ways of loading meet in `fetchData`, and each
 * reply goes through `listPicker` to the handler. The coupon's status is not kept here but handed
 * to the caller.
 */
import { actionBound } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ResultPage } from '../../foundation/net/results'
import type { MobBaseRes, Query } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import { serverNow } from '../../foundation/util/serverNow'
import { CouponProductHandler } from './CouponProductHandler'
import { ProductListStore, pageOptions } from './ProductListStore'
import type { CouponProduct, CouponProductRow } from './productRows'

type ProductPage = ResultPage<CouponProduct> | null

declare global {
  interface ApiResults {
    GET_COUPON_PRODUCT_LIST: ProductPage
  }
}

const { orderByConf, directions } = CouponProductHandler

export class CouponProductListStore extends ProductListStore<CouponProductRow> {
  readonly pageSize = 10

  constructor(private readonly handler: CouponProductHandler) {
    super()
  }

  fetchCouponProductList(skuIds: Id[]) {
    // The order before the shopper chooses one: cheapest first.
    return this.fetchData(skuIds, { sortField: orderByConf.PRICE, sortType: directions.ASC })
  }

  fetchData(skuIds: Id[], condition: Query) {
    const url = ApiCatalog.GET_COUPON_PRODUCT_LIST
    // The condition is spread last, so a field of the same name in it would win over the two
    // before it.
    const body = { skuIds, plateForm: 2, ...condition }
    return this.listAdapter.fetchDataListByPost(url, this.pageSize, null, body, this.listPicker, pageOptions)
  }

  addShoppingCart(skuId: number) {
    return this.followAdding(this.sendOnePiece(skuId), '已添加至购物车')
  }

  /** Without a reply nobody is called. */
  async getCouponStatus(couponId: Id, callback: (isEnd: boolean, title?: string) => void) {
    const { kind, result, error } = await outcomeOf(httpClient.get(ApiCatalog.GET_COUPON_STATUS(couponId)))
    if (kind === 'noReply') return this._handleError(error)
    const status = result && this.handler.checkCouponIDStatus(result, serverNow())
    // A reply without a result still calls back, with false and no title, so the coupon then
    // counts as not ended.
    callback(Boolean(status?.isEnd), status?.currentTitle)
  }

  /**
   * Bound because it is handed over as a bare function and needs `this`. The total is only touched
   * when the reply has a list, so an empty reply doesn't reset it.
   */
  @actionBound private listPicker({ result }: MobBaseRes<ProductPage>) {
    if (result?.list) this.totalPage = result.totalPageNum ?? 0
    return this.handler.getProductList(result)
  }
}
