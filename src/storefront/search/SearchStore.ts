/*
 * Fetches hot words, suggestions, filter attributes and products from the search service and keeps
 * them for the screens. The first three go through `ask`, which records a failure as the store's
 * error and returns the result; products go through the list adapter, which calls `listPicker` to
 * get the rows out of a reply. Suggestions and attributes each have a guard, so that an answer is
 * written only while its request is still the latest.
 */
import { actionBound, observable, observableRef, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { checkTexts } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'
import type { MobBaseRes, Query } from '../../foundation/types'
import { shortCount } from '../../foundation/util/NumberUtil'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import type { FilterGroup, ProductAttribute, SearchItem, SearchParams } from './searchRecords'

/**
 * Adds the search results to the global type table. Each can be null, so the callers below handle
 * a reply without a result.
 */
declare global {
  interface PortableApiResults {
    SEARCH_HOT_SPOT: string[] | null
    SEARCH_SUGGEST_WORD: string[] | null
    PRODELASTIC_SEARCH: FilterReply | null
    SEARCH_PRODUCT: { spuList?: SearchItem[]; total?: number } | null
  }
}

/** This app, as the search service numbers the shop's programs. */
const platForm = 2
const HOT_WORDS = 11
const PAGE_SIZE = 35
const TYPING_PAUSE = 100

/**
 * Fixed filters, shown ahead of the attributes that the service sends. A chosen option sets the
 * request field in `fieldName` to its `value`: 仅看有货 gives `hasStock: 1`. Options of an attribute
 * have only a title.
 */
const serviceFilters: FilterGroup = {
  attrName: '服务/折扣',
  attrValue: [
    { title: '仅看有货', fieldName: 'hasStock', value: 1 },
    { title: '可抵扣澜币', fieldName: 'hasLanCoin', value: 1 },
    { title: '促销', fieldName: 'isPromotion', value: 1 },
    { title: '门店同款', fieldName: 'sameType', value: 1 }
  ]
}

interface FilterReply {
  productAttrs: ProductAttribute[]
}

/** Product search. Each screen that searches has a store of its own. */
export class SearchStore extends PortableBaseListStore<SearchItem> {
  @observableRef accessor searchHotSpot: string[] = []
  /** Without a value until the first load. */
  @observable accessor isHotLoading: boolean | undefined
  /** Suggestions for the word that is being typed. */
  @observableRef accessor recommendWordList: string[] = []
  @observableRef accessor productAttrs: FilterGroup[] = []
  readonly serviceList = serviceFilters
  /** Number of results, ready to be shown. */
  @observable accessor total = '0'

  /**
   * The two names are the request fields for the page number and the page size.
   */
  override readonly listAdapter = new PortableListAdapter<SearchItem>(this, 'currentPage', 'rowsPerPage')
  /**
   * Calling a guard starts a new turn and returns a check that holds until the next call. With two
   * guards, a new filter request doesn't outdate the suggestions.
   */
  private readonly beginSuggestions = latestGuard()
  private readonly beginFilters = latestGuard()

  @actionBound async fetchHotSpotList() {
    this.isHotLoading = true
    const words = await this.ask(PortableApiCatalog.SEARCH_HOT_SPOT, { quantity: HOT_WORDS }, checkTexts)
    if (!words) this.missed(this.fetchHotSpotList)
    // Code after an `await` no longer runs inside the action, so these changes need one of their
    // own. An empty list is a valid answer and changes no words. Without an answer, the message
    // set by `ask` stays, and the general one fills in only if there is none.
    runInAction(() => {
      if (words?.length) this.searchHotSpot = words
      else if (!words && !this.errorMsg) this._handleError('数据错误')
      this.isHotLoading = false
    })
  }

  fetchSearchKeyList(word: string) {
    // The turn starts at the keystroke and not after the pause, so an older answer is outdated as
    // soon as the word changes.
    this.suggest(word, this.beginSuggestions())
  }

  @actionBound clearSearchKeyList() {
    // The returned check is not needed: starting a turn is enough to keep a pending suggestion
    // from filling the list again.
    this.beginSuggestions()
    this.recommendWordList = []
  }

  /** While a filter is in force, the attributes stay those that it was chosen from. */
  async fetchFilterList(queryStr: string, isFiltered: boolean) {
    if (isFiltered) return
    const isLatest = this.beginFilters()
    // `ask` records a failed request itself. The catch is for a reply that `showFilters` cannot
    // read, such as one without `productAttrs`.
    try {
      const found = await this.ask(PortableApiCatalog.PRODELASTIC_SEARCH, { queryStr, platForm })
      if (found && isLatest()) this.showFilters(found)
    } catch (error) {
      this._handleError(error)
    }
  }

  searchProduct({ queryStr, sortFiled, sortType, req, pageSize = PAGE_SIZE }: SearchParams) {
    // An empty sort field or direction is left out of the query altogether instead of being sent
    // without a value.
    const query = { queryStr, platForm, ...(sortFiled && { sortFiled }), ...(sortType && { sortType }) }
    const options = { modalLoading: true }
    return this.listAdapter.fetchDataListByPost(
      PortableApiCatalog.SEARCH_PRODUCT,
      pageSize,
      query,
      req,
      this.listPicker,
      options
    )
  }

  @actionBound private showFilters({ productAttrs }: FilterReply) {
    // Whatever the service sends, the filters of the last word go.
    this.productAttrs = []
    // The service sends plain titles, which become options that are not active. A missing
    // `attrValue` gives a group without options, which the panel doesn't draw.
    this.productAttrs = productAttrs.map(({ attrValue, ...group }) => ({
      ...group,
      attrValue: (attrValue ?? []).map((title) => ({ title, isActive: false }))
    }))
  }

  /**
   * It is handed to the adapter as a bare function, so it must be bound. A result without `total`
   * counts as 0; a reply without a result leaves the former number.
   */
  @actionBound private listPicker({ result }: MobBaseRes<PortableApiResults['SEARCH_PRODUCT']>) {
    if (result) this.total = shortCount(result.total ?? 0)
    return result?.spuList
  }

  private readonly suggest = ThrottleUtil.debounce(TYPING_PAUSE, async (word: string, isLatest: () => boolean) => {
    const words = word ? await this.ask(PortableApiCatalog.SEARCH_SUGGEST_WORD, { word }, checkTexts) : []
    // Undefined stands for a failed request and leaves the old suggestions, whereas null empties
    // the list. The check comes after the request because the word may have changed meanwhile.
    if (words !== undefined && isLatest())
      runInAction(() => {
        this.recommendWordList = words ?? []
      })
  })

  /** Nothing after a failure, which is kept as the store's error. */
  private async ask<Url extends string>(url: Url, queryString: Query, check?: typeof checkTexts) {
    // The store has a single error, so a success here also clears one that another request left
    // behind.
    const outcome = await outcomeOf(injected.http.fetch({ url, queryString, others: { check } }))
    if (outcome.ok) this._cleanError()
    else this._handleError(outcome.error)
    return outcome.result
  }
}
