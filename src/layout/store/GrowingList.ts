import { observable, observableRef, runInAction } from 'mobx'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ServerReply } from '../../foundation/types'
import type { WidgetLogicEntry, WidgetViewModel } from '../model/viewModels'

/** What a tag, or a widget without an end, puts below the widgets of its page. */
export interface Extension {
  /** Nothing until the first page is there. */
  readonly rows: WidgetViewModel[] | undefined
  readonly isLoading: boolean
  readonly canLoadMore: boolean
  /** The first page could not be loaded, and is still missing. */
  readonly hasFailed: boolean
  loadMore(): Promise<void>
  /** The shopper has scrolled on in it. */
  readonly isLong?: boolean
  /** For a layout of its own. */
  getWidgetObj?(key: number | string): WidgetLogicEntry
  /** Starts the endless lists of the widgets among the rows. */
  startLists?(): void
  initRecommend?(): void
}

interface NextPage<Item> {
  items: Item[]
  hasMore: boolean
}

/** A list that is loaded page by page. A page that failed is asked for again. */
export abstract class GrowingList<Item, Result> {
  /** Nothing until the first page is there. */
  @observableRef accessor items: Item[] | undefined
  @observable accessor isLoading = false
  @observable accessor canLoadMore = true
  /** The first page has failed. This stays so while it is asked for again. */
  @observable accessor hasFailed = false
  private pages = 0

  get isLong() {
    return this.pages > 1
  }

  /** Asks for a page; the first one is 1. */
  protected abstract ask(pageNum: number): Promise<ServerReply<Result>>
  /** Takes the page out of what the service sent, or nothing where there is none. */
  protected abstract read(result: Result): NextPage<Item> | undefined

  /** Loads the first page, unless it is there. */
  start() {
    return this.items ? undefined : this.loadMore()
  }

  async loadMore() {
    if (this.isLoading || !this.canLoadMore) return
    runInAction(() => {
      this.isLoading = true
    })
    // The client tells the shopper what went wrong.
    const { result } = await outcomeOf(this.ask(this.pages + 1))
    runInAction(() => {
      this.isLoading = false
      if (result) this.add(this.tryToRead(result))
      this.hasFailed = !this.items
    })
  }

  /** A page that can't be read counts as one that failed. */
  private tryToRead(result: Result) {
    try {
      return this.read(result)
    } catch (error) {
      console.warn('A page of a list cannot be read:', error)
      return undefined
    }
  }

  private add(page?: NextPage<Item>) {
    if (!page) return
    this.pages += 1
    this.items = [...(this.items ?? []), ...page.items]
    this.canLoadMore = page.hasMore
  }
}
