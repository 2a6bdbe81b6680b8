/*
 * Loads a product's evaluation figures and the pages of one rating, and holds them for the views
 * to observe. Figures come from a request or are handed straight to `initStatistics`; either way
 * the handler derives the tabs from them. Choosing a tab takes two calls, `updateTabList` for the
 * mark and `getProdEvaluateList2C` for the rows, as neither does the other's work.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import type { ResultPage } from '../../../foundation/net/results'
import { BaseListStore } from '../../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../../foundation/stores/ListAdapter'
import { latestGuard } from '../../../foundation/stores/latest'
import type { Id } from '../../../foundation/util/ids'
import type { CommentListHandler, CommentTabItem } from '../../../orders/evaluations/CommentListHandler'
import { checkEvaluations, type EvaluateStatistics, type ProdEvaluate } from '../../../orders/evaluations/records'

const STATISTICS = { check: ({ prodEvaluates }: EvaluateStatistics) => checkEvaluations(prodEvaluates) }
const PAGE = { check: ({ list }: ResultPage<ProdEvaluate>) => checkEvaluations(list) }

declare global {
  interface ApiResults {
    PROD_EVALUATE_STATISTICS: EvaluateStatistics | null
    PROD_EVALUATE_LIST2C: ResultPage<ProdEvaluate> | null
  }
}

const PAGE_SIZE = 10

/** The evaluations of one product: their figures, and the list of the chosen tab. */
export class CommentListsStore extends BaseListStore<ProdEvaluate> {
  override readonly listAdapter = new ListAdapter<ProdEvaluate>(this)

  @observableRef accessor evaluateds: EvaluateStatistics | undefined
  /** Without a value where the figures were handed in. */
  @observable accessor isLoadingProd: boolean | undefined
  @observableRef accessor tabList: CommentTabItem[] = []
  /** A list has arrived, so the tabs can be offered. */
  @observable accessor hasClick = false

  private readonly begin = latestGuard()

  constructor(private readonly handler: CommentListHandler) {
    super()
  }

  /**
   * The guard is taken before the request, so that a later call can overtake this one.
   */
  @action async getProdEvaluateStatistics(spuId: Id) {
    const isLatest = this.begin()
    this.isLoadingProd = true
    const { ok, result, envelope, error } = await outcomeOf(
      httpClient.get(ApiCatalog.PROD_EVALUATE_STATISTICS, { spuId }, STATISTICS)
    )
    // An overtaken answer changes nothing, not even `isLoadingProd`, which now belongs to the
    // newer request.
    if (!isLatest()) return
    if (!ok) this.missed(() => this.getProdEvaluateStatistics(spuId))
    // Code after an `await` is no longer inside the action, so these writes need their own.
    // Figures and the end of loading then reach observers together.
    runInAction(() => {
      if (result) this.initStatistics(result)
      else if (error && !envelope) this._handleError(error)
      this.isLoadingProd = false
    })
  }

  @action initStatistics(statistics: EvaluateStatistics) {
    const { tabList, evaluateds } = this.handler.initTabList(statistics)
    this.tabList = tabList
    this.evaluateds = evaluateds
  }

  /**
   * The old rows are cleared first, so they don't stand under the newly chosen tab while its own
   * are loading.
   */
  @action getProdEvaluateList2C(spuId: Id, rating: number) {
    const query = { spuId, rating, totalPageNum: 100 }
    this.listAdapter.clearDataList()
    const pick = ({ result }: { result?: ResultPage<ProdEvaluate> | null }) => this.listPicker(result)
    return this.listAdapter.fetchDataList(ApiCatalog.PROD_EVALUATE_LIST2C, PAGE_SIZE, query, pick, PAGE)
  }

  @action updateTabList(status: number) {
    // The tabs are observed by reference: a new array is needed, as changing `selected` in place
    // would redraw nothing.
    this.tabList = this.tabList.map((tab) => ({ ...tab, selected: tab.status === status }))
  }

  @action private listPicker(page?: ResultPage<ProdEvaluate> | null) {
    // An empty list counts as arrived too; a missing one leaves the flag as it was.
    if (page?.list) this.hasClick = true
    return page?.list?.filter(Boolean)
  }
}
