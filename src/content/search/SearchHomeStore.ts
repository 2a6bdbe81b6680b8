import { actionBound, observable, observableRef } from 'mobx'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'

interface SearchHomeOptions {
  GET_LIST_URL: string
  /** Throws for a result that is no list of the right kind. */
  check: (result: unknown) => void
}

const PAUSE = 200
const PAGE_SIZE = 20

/** What a service finds for the word that is being typed. */
export class SearchHomeStore<Item> extends PortableBaseListStore<Item> {
  @observableRef private accessor adapter = this.createAdapter()
  /** A word waits for the typing to pause; until then the list is that of the word before. */
  @observable accessor isWaiting = false
  private timer?: ReturnType<typeof setTimeout>

  constructor(private readonly options: SearchHomeOptions) {
    super()
  }

  override getListAdapter() {
    return this.adapter
  }

  /** A later page that fails leaves more to load. */
  get hasFailed() {
    return this.status === 'error' && !this.canLoadMore
  }

  @actionBound fetchSearchKeyList(keyword: string) {
    if (!keyword) return this.clearSearchKeyList()
    clearTimeout(this.timer)
    this.isWaiting = true
    this.timer = setTimeout(this.ask, PAUSE, keyword)
  }

  /** Neither the word that waits nor a reply on its way fills the list again. */
  @actionBound clearSearchKeyList() {
    clearTimeout(this.timer)
    this.isWaiting = false
    this.adapter = this.createAdapter()
  }

  @actionBound private ask(searchKeyWord: string) {
    this.isWaiting = false
    this.adapter.fetchDataList(this.options.GET_LIST_URL, PAGE_SIZE, { searchKeyWord }, ({ result }) => {
      this.options.check(result ?? [])
      return result as Item[] | null
    })
  }

  private createAdapter() {
    return new PortableListAdapter<Item>(this, 'currentPage')
  }
}
