import { actionBound, observable, observableRef } from 'mobx'
import { readOutcome } from '../net/outcome'
import type { EnvelopeOf } from '../net/results'
import type { MobBaseRes, Query, RequestOptions, ServerReply } from '../types'
import { BaseStore } from './BaseStore'
import { latestGuard } from './latest'

const PAGE_SIZE = 10
/** What `running` says while all pages load once more. */
const ALL_PAGES = 'all pages'
/** A longer list is too much to load when nobody has asked for it. */
const MOST_PAGES_TO_RENEW = 3

// biome-ignore lint/suspicious/noExplicitAny: each list knows what its service answers
export type Reply = MobBaseRes<any>

/** Takes the items of one page out of a reply. */
type ListPicker<Item, Envelope = Reply> = (reply: Envelope) => Item[] | null | undefined

/** What can't hold a list would otherwise look like an empty one. */
function checkResult(result: Reply['result']) {
  if (typeof (result ?? {}) !== 'object' || !Array.isArray(result?.list ?? [])) throw new TypeError('No list')
}

/** One list that is loaded page by page. Each adapter knows how to ask for a page. */
export abstract class PagedList<Item> extends BaseStore {
  /** Without a value until the first load: a list page draws nothing before it. */
  @observable accessor isLoading: boolean | undefined
  /** Replaced, never changed in place: nobody would hear of that. */
  @observableRef accessor dataList: Item[] = []
  @observable accessor canLoadMore = true
  @observable accessor netWorkFail: boolean | undefined
  @observable accessor pageNum = 1

  url: string | null = null
  /** Sent with every page; a store may change it between two. */
  params: Query | null = null
  body: Query | null = null
  pageSize = PAGE_SIZE
  listPicker: ListPicker<Item> | null = null
  options: RequestOptions | null = null
  method: 'get' | 'post' = 'get'

  private readonly begin = latestGuard()
  /** What the running load asked for. */
  private running: string | null = null
  /** Ends with the last load of a page 1. */
  private firstPage = Promise.resolve()
  /** Ends with the last load of all pages. */
  private allPages?: Promise<unknown>

  constructor(
    _owner?: unknown,
    readonly pageNumName = 'pageNum',
    readonly pageSizeName = 'pageSize'
  ) {
    super()
  }

  /** Asks for the page that `paging` names. Nothing, when there is no service to ask. */
  protected abstract send(
    url: string,
    paging: Query,
    options?: RequestOptions
  ): Promise<ServerReply | undefined> | undefined

  @actionBound fetchDataList<Url extends string>(
    url: Url,
    pageSize?: number | null,
    params?: Query | null,
    listPicker?: ListPicker<Item, EnvelopeOf<Url>> | null,
    options?: RequestOptions | null
  ) {
    this.method = 'get'
    this.body = null
    this.keep(url, params, listPicker, options)
    this.pageSize = pageSize || PAGE_SIZE
    return this.loadFirstPage()
  }

  @actionBound fetchDataListByPost<Url extends string>(
    url: Url,
    pageSize?: number | null,
    params?: Query | null,
    body?: Query | null,
    listPicker?: ListPicker<Item, EnvelopeOf<Url>> | null,
    options?: RequestOptions | null
  ) {
    this.method = 'post'
    this.body = body ?? null
    this.keep(url, params, listPicker, options)
    this.pageSize = this.postPageSize(pageSize)
    return this.loadFirstPage()
  }

  @actionBound async refreshDataList() {
    if (!this.url) return
    this.canLoadMore = true
    await this.loadFirstPage()
  }

  /** Whatever is on its way no longer counts. A new load has to follow. */
  drop() {
    this.begin()
    this.running = null
  }

  /**
   * For a change at the service: a page that was asked for before it shows how things were. The shopper keeps their place,
   * but not rows that may no longer be true.
   */
  @actionBound async reloadDataList() {
    this.drop()
    if (this.dataList.length === 0 || !(await this.loadAllPages())) await this.refreshDataList()
  }

  /** For a list that has become old. A long one stays until it is pulled. Answers as `loadAllPages` does. */
  async renewDataList() {
    return this.dataList.length > MOST_PAGES_TO_RENEW * this.pageSize || this.loadAllPages()
  }

  /**
   * Loads all that is there once more, and shows it at once: the shopper keeps their place. After a failure everything
   * stays, without a word. Answers whether there was none.
   */
  @actionBound private async loadAllPages() {
    // A later page on its way says nothing of the pages before it.
    if (this.running !== null || !this.url) return this.pageNum === 1
    const isLatest = this.begin()
    this.running = ALL_PAGES
    const length = Math.ceil(this.dataList.length / this.pageSize) || 1
    const calls = Array.from({ length }, async (_page, index) => this.ask(index + 1, { silent: true }))
    const load = Promise.all(calls).catch(() => [undefined])
    this.allPages = load
    const replies = await load
    if (!isLatest()) return true
    const isGood = replies.every((reply) => readOutcome(reply).ok)
    this.finish(() => {
      if (!isGood) return
      for (const [index, reply] of replies.entries()) {
        this.pageNum = index + 1
        this.show(reply)
      }
    })
    return isGood
  }

  @actionBound async fetchMoreList() {
    // A list tells only once that its end has been reached.
    if (this.running === ALL_PAGES) await this.allPages
    if (this.running !== null || !this.canLoadMore || !this.url) return
    this.pageNum++
    await this.load()
  }

  @actionBound clearDataList() {
    this.dataList = []
  }

  /** Shows a list from elsewhere, such as a stored copy, as page 1. */
  @actionBound initDataList<Url extends string>(
    url: Url,
    pageSize: number,
    params: Query | null,
    list: Item[],
    listPicker?: ListPicker<Item, EnvelopeOf<Url>> | null,
    options?: RequestOptions | null
  ) {
    this.keep(url, params, listPicker, options)
    // The same page 1 may be under way and still replaces the copy. Any other load belongs to the list that was.
    if (!this.isUnderWay()) this.drop()
    this.pageNum = 1
    this.canLoadMore = list.length >= pageSize
    this.dataList = list
    this.isLoading = false
  }

  /** Takes over the same items in a new look. */
  @actionBound __setDataList(list: Item[]) {
    if (list.length === this.dataList.length) this.dataList = list
  }

  protected postPageSize(pageSize?: number | null) {
    return pageSize || PAGE_SIZE
  }

  private keep(
    url: string,
    params?: Query | null,
    listPicker?: ListPicker<Item, never> | null,
    options?: RequestOptions | null
  ) {
    this.url = url
    this.params = params ?? null
    this.listPicker = (listPicker ?? null) as ListPicker<Item> | null
    this.options = options ?? null
  }

  private asked() {
    return JSON.stringify([this.method, this.url, this.pageSize, this.params, this.body])
  }

  /** Whether this very page 1 is on its way. */
  private isUnderWay() {
    return this.pageNum === 1 && this.running === this.asked()
  }

  /**
   * The same page 1 again waits for the one that runs, also behind a stored copy. Anything else under way, be it a later
   * page of the same list, gives way.
   */
  private loadFirstPage() {
    if (this.isUnderWay()) this.isLoading = true
    else {
      this.pageNum = 1
      this.firstPage = this.load()
    }
    return this.firstPage
  }

  private ask(pageNum: number, options?: RequestOptions) {
    const paging = { [this.pageNumName]: pageNum, [this.pageSizeName]: this.pageSize }
    return this.send(this.url ?? '', paging, { ...this.options, ...options })
  }

  private async load() {
    const isLatest = this.begin()
    this.running = this.asked()
    this.isLoading = true
    let apply = () => {}
    try {
      const call = this.ask(this.pageNum)
      const reply = await call
      if (call) apply = () => this.show(reply)
    } catch (error) {
      apply = () => this.fail(error, true)
    }
    if (isLatest()) this.finish(apply)
  }

  /** One change for whoever draws the list. */
  @actionBound private finish(apply: () => void) {
    this.running = null
    try {
      apply()
    } catch (error) {
      this.fail(error, true)
    }
    this.isLoading = false
  }

  protected show(reply: ServerReply | undefined) {
    const { ok, envelope: answer, error } = readOutcome(reply)
    if (!ok) return this.fail(error, false)
    checkResult(answer.result)
    const items = [...(this.listPicker?.(answer) ?? [])]
    if (this.pageNum > 1) this.dataList = [...this.dataList, ...items]
    else if (JSON.stringify(items) !== JSON.stringify(this.dataList)) this.dataList = items
    this.canLoadMore = this.hasMore(answer.result, items.length)
    this.netWorkFail = false
    this._cleanError()
    if (!this.canLoadMore) this.stepBack()
  }

  private hasMore(result: Reply['result'], received: number) {
    const { totalPageNum, totalCount, count } = result ?? {}
    if (totalPageNum != null) return this.pageNum < totalPageNum
    const total = totalCount ?? count
    return total == null ? received >= this.pageSize : this.dataList.length < total
  }

  protected fail(error: unknown, netWorkFail: boolean) {
    if (!netWorkFail && this.pageNum === 1) this.dataList = []
    this.canLoadMore = this.pageNum > 1
    this.netWorkFail = netWorkFail
    this._handleError(error)
    this.stepBack()
  }

  /** A failed page is asked for again; behind the last page there is none. */
  private stepBack() {
    if (this.pageNum > 1) this.pageNum--
  }
}
