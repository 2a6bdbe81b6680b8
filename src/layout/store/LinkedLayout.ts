import { computed, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { lacksBuilders, loadRarerBuilders } from '../model/builders/loadBuilders'
import type { LayoutReply } from '../model/layoutReply'
import type { WidgetViewModel } from '../model/viewModels'
import { WidgetHandler } from '../model/WidgetHandler'
import { type ContentList, contentAmong } from './ContentList'
import { type Extension, GrowingList } from './GrowingList'
import { layoutQuery } from './layoutQuery'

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
    if (lacksBuilders(reply.mobBaseRes?.result)) await loadRarerBuilders()
    return reply
  }

  protected read(reply: LayoutReply) {
    if (!Array.isArray(reply.widgets)) return undefined
    const items = this.analyse(reply)
    const loaded = (this.items?.length ?? 0) + items.length
    return { items, hasMore: items.length > 0 && loaded < (reply.totalCount ?? 0) }
  }
}

/** A further layout that a tag shows below the page. */
export class LinkedLayout implements Extension {
  private readonly handler = new WidgetHandler()
  private readonly widgets: WidgetPages
  /** A content widget has no end: nothing of the layout comes after it. */
  @observableRef accessor content: ContentList | undefined

  constructor(
    layoutId: number | string,
    private readonly onPage: (handler: WidgetHandler) => void
  ) {
    this.widgets = new WidgetPages(layoutId, (reply) => this.analyse(reply))
  }

  get isLoading() {
    return this.widgets.isLoading || Boolean(this.content?.isLoading)
  }
  get canLoadMore() {
    return (this.content ?? this.widgets).canLoadMore
  }
  loadMore() {
    return (this.content ?? this.widgets).loadMore()
  }

  @computed get rows() {
    const { content } = this
    return content ? this.widgets.items?.map((view) => content.fill(view)) : this.widgets.items
  }

  getWidgetObj(key: number | string) {
    return this.handler.getWidgetLogicObj()[key]
  }

  private analyse(reply: LayoutReply) {
    const { handler } = this
    const views = this.widgets.items
      ? handler.concatWidgetList(reply)
      : handler.setWidgetList({ ...reply, localTime: Date.now() })
    this.content ??= contentAmong(views, handler)
    this.onPage(handler)
    return views
  }
}
