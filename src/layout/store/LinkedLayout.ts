/*
 * Loads a second layout page by page and presents it, with any endless list it contains, as rows
 * below the main page. WidgetPages fetches a page and hands the reply back to LinkedLayout, whose
 * handler turns it into widgets and is then passed to onPage. Loading goes on in one list at a
 * time: the widgets, or the content list once there is one, and after their end the
 * recommendations, if some were asked for.
 */
import { action, computed, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { lacksBuilders, loadRarerBuilders } from '../model/builders/loadBuilders'
import type { LayoutReply } from '../model/layoutReply'
import type { WidgetViewModel } from '../model/viewModels'
import { WidgetHandler } from '../model/WidgetHandler'
import { type ContentList, contentAmong } from './ContentList'
import { type Extension, GrowingList } from './GrowingList'
import { layoutQuery } from './layoutQuery'
import { Recommendations } from './Recommendations'

const PAGE_SIZE = 10

class WidgetPages extends GrowingList<WidgetViewModel, LayoutReply> {
  constructor(
    private readonly layoutId: number | string,
    private readonly analyse: (reply: LayoutReply) => WidgetViewModel[]
  ) {
    super()
  }

  protected async ask(pageNum: number) {
    const query = { ...layoutQuery(this.layoutId), pageNum, pageSize: PAGE_SIZE }
    const reply = await httpClient.get(ApiCatalog.GET_WIDGET_CONFIG, query, { keepGaps: true })
    // The reply is read as soon as this resolves, so the builders must be there before it is
    // returned.
    if (lacksBuilders(reply.mobBaseRes?.result)) await loadRarerBuilders()
    return reply
  }

  protected read(reply: LayoutReply) {
    // Nothing returned counts as a failed page, so the same page number is asked for again.
    if (!Array.isArray(reply.widgets)) return undefined
    const items = this.analyse(reply)
    const loaded = (this.items?.length ?? 0) + items.length
    // With a total of 25, pages of 10, 10 and 5 end the list. Without a total it ends after this
    // page.
    return { items, hasMore: items.length > 0 && loaded < (reply.totalCount ?? 0) }
  }
}

/** A further layout that a tag shows below the page. */
export class LinkedLayout implements Extension {
  private readonly handler = Object.assign(new WidgetHandler(), { isLinked: true })
  private readonly widgets: WidgetPages
  /** A content widget has no end: nothing of the layout comes after it. */
  @observableRef private accessor content: ContentList | undefined
  /** What a guess-you-like widget of the layout has asked for. It stands below all others. */
  @observableRef private accessor recommendations: Recommendations | undefined

  constructor(
    private readonly layoutId: number | string,
    private readonly onPage: (handler: WidgetHandler) => void
  ) {
    this.widgets = new WidgetPages(layoutId, (reply) => this.analyse(reply))
  }

  get isLoading() {
    return this.widgets.isLoading || this.growing.isLoading
  }
  get canLoadMore() {
    return this.growing.canLoadMore
  }
  get hasFailed() {
    return this.widgets.hasFailed
  }
  loadMore() {
    return this.growing.loadMore()
  }

  @computed get rows() {
    const { content, recommendations, growing } = this
    const rows = content ? this.widgets.items?.map((view) => content.fill(view)) : this.widgets.items
    // Recommendations that were loaded early stay out of the rows until the widgets have ended.
    return growing === recommendations && rows ? [...rows, ...(growing.rows ?? [])] : rows
  }

  getWidgetObj(key: number | string) {
    return this.handler.getWidgetLogicObj(key)
  }

  startLists() {
    this.content?.start()
    this.recommendations?.start()
  }

  @action initRecommend() {
    this.recommendations ??= new Recommendations()
    this.startLists()
  }

  private get growing() {
    const { content, widgets, recommendations } = this
    // A content list takes over at once, even when the total promises further widgets.
    const own = content ?? widgets
    return recommendations && !own.canLoadMore ? recommendations : own
  }

  private analyse(reply: LayoutReply) {
    const { handler } = this
    // While the first page is read the items are still unset, so it starts the handler's list and
    // later pages extend it.
    const views = this.widgets.items
      ? handler.concatWidgetList(reply)
      : handler.setWidgetList({ ...reply, localTime: Date.now() })
    for (const view of views) view.linkLayoutId = this.layoutId
    this.content ??= contentAmong(views, handler)
    this.onPage(handler)
    return views
  }
}
