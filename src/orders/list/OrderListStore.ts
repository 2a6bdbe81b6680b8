/*
 * Fetches the orders of one status for a list and has every order in an answer checked before use.
 * The paging itself is left to the list adapter, which gets the endpoint, the page size, the
 * filter and a way to find the list in the answer.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import type { ResultPage } from '../../foundation/net/results'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import { checkOrder } from '../core/checkOrder'
import type { OrderRecord } from '../orderRecords'

declare global {
  interface ApiResults {
    GET_ORDER_LIST: ResultPage<OrderRecord> | null
  }
}

const PAGE_SIZE = 10

/**
 * An answer without a list passes as an empty one. The records are checked as a whole first, then
 * order by order.
 */
function check({ list }: ResultPage<OrderRecord>) {
  checkRecords(list ?? [])
  list?.forEach(checkOrder)
}

export class OrderListStore extends BaseListStore<OrderRecord> {
  override readonly listAdapter = new ListAdapter<OrderRecord>(this)

  /** Null asks for the orders of every status. */
  fetchOrderList(displayStatus: number | null) {
    return this.listAdapter.fetchDataList(
      ApiCatalog.GET_ORDER_LIST,
      PAGE_SIZE,
      { displayStatus },
      ({ result }) => result?.list,
      { check }
    )
  }
}
