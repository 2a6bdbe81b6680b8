import { BaseStore } from './BaseStore'
import type { PagedList } from './PagedList'

function stateOf<Item, Field extends keyof PagedList<Item>, Absent>(
  adapter: PagedList<Item> | undefined,
  field: Field,
  absent: Absent
) {
  return adapter ? adapter[field] : absent
}

/** A store with one paged list. Its adapter loads the list; the store shows how it stands. */
// biome-ignore lint/suspicious/noExplicitAny: many lists hold what their service sends
export class BaseListStore<Item = any> extends BaseStore {
  getListAdapter(): PagedList<Item> | undefined {
    return undefined
  }

  get listError() {
    return stateOf(this.getListAdapter(), 'errorMsg', false)
  }
  get dataList(): Item[] {
    return stateOf(this.getListAdapter(), 'dataList', [])
  }
  get isLoading() {
    return stateOf(this.getListAdapter(), 'isLoading', false)
  }
  get pageNum() {
    return stateOf(this.getListAdapter(), 'pageNum', false)
  }
  get canLoadMore() {
    return stateOf(this.getListAdapter(), 'canLoadMore', false)
  }
  get netWorkFail() {
    return stateOf(this.getListAdapter(), 'netWorkFail', false)
  }

  loadMore() {
    return this.getListAdapter()?.fetchMoreList()
  }
  refreshList() {
    return this.getListAdapter()?.refreshDataList()
  }
}
