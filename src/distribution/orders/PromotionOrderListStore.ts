/*
 * Describes the promotion orders as they are sent and loads them by the page. The store itself
 * adds only the endpoint, the page size and the filter; the fetching is left to a ListAdapter that
 * is built around the store.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import type { ResultPage } from '../../foundation/net/results'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import { VerifyUtil } from '../../foundation/util/VerifyUtil'
import type { Figure } from '../asSent'

interface PromotedSku {
  /**
   * The one field that is always expected, because goodsLinesOf builds the row's key from it.
   */
  skuId: number | string
  name?: string
  imgUrl?: string
  specifications?: string[] | null
  quantity?: Figure
  /** The price of one piece. */
  originPrice?: Figure
}

export interface PromotedOrder {
  orderCode?: string
  createdTime?: number
  dealPhaseDesc?: string
  skuInfoList?: PromotedSku[] | null
  prodPrice?: Figure
  deliveryFee?: Figure
  discount?: Figure
  installFee?: Figure
  paymentPrice?: Figure
}

/** An order of somebody whom the distributor has brought to the shop. */
export interface PromotionOrder {
  buyerName?: string | null
  /** What the distributor can expect from it. */
  profit?: Figure
  order?: PromotedOrder | null
}

declare global {
  interface ApiResults {
    GET_PROMOTION_ORDER_LIST: ResultPage<PromotionOrder> | null
  }
}

const PAGE_SIZE = 10

export class PromotionOrderListStore extends BaseListStore<PromotionOrder> {
  override readonly listAdapter = new ListAdapter<PromotionOrder>(this)

  fetchOrderList() {
    // A null result or one without a list becomes an empty array. Invalid entries are dropped
    // here, since keyOf takes the order out of each record and would throw on null.
    return this.listAdapter.fetchDataList(ApiCatalog.GET_PROMOTION_ORDER_LIST, PAGE_SIZE, null, ({ result }) =>
      Array.isArray(result?.list) ? result.list.filter(VerifyUtil.isValid) : []
    )
  }
}
