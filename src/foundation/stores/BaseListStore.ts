import { computed } from 'mobx'
import { BaseStore } from './BaseStore'
import type { PagedList } from './PagedList'

/**
 * How a list stands. "loading" is a first page, also a new one behind rows that still show; "error" is the last load,
 * of whichever page.
 */
export type ListStatus = 'idle' | 'loading' | 'loadingMore' | 'error' | 'empty' | 'ready'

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
  readonly listAdapter?: PagedList<Item>

  /** A store with several adapters answers with the one that shows. */
  getListAdapter(): PagedList<Item> | undefined {
    return this.listAdapter
  }

  @computed get status(): ListStatus {
    const list = this.getListAdapter()
    if (list?.isLoading === undefined) return 'idle'
    if (list.isLoading) return list.pageNum > 1 ? 'loadingMore' : 'loading'
    if (list.errorMsg) return 'error'
    return list.dataList.length > 0 ? 'ready' : 'empty'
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

  /** Also for a list of which nothing has come. */
  override askAgain() {
    super.askAgain()
    if (this.listError && this.dataList.length === 0) this.refreshList()
  }

  loadMore() {
    return this.getListAdapter()?.fetchMoreList()
  }
  refreshList(): Promise<unknown> | undefined {
    return this.getListAdapter()?.refreshDataList()
  }
  reloadList() {
    return this.getListAdapter()?.reloadDataList()
  }
  renewList(): Promise<unknown> | undefined {
    return this.getListAdapter()?.renewDataList()
  }
}
