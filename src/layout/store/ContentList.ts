import { computed } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { type ContentRecord, readContentList } from '../model/contentItems'
import type { ContentItem, ContentSource, WidgetViewModel } from '../model/viewModels'
import type { WidgetHandler } from '../model/WidgetHandler'
import { type Extension, GrowingList } from './GrowingList'
import { rowBase } from './rowBase'

const PAGE_SIZE = 20

interface ContentPage {
  list?: (ContentRecord | null)[]
  totalCount?: number | null
}

declare global {
  interface ApiResults {
    GET_CONTENT_LIST_BY_IDS: ContentPage
    GET_CONTENT_LIST_BY_LABEL_IDS: ContentPage
    GET_CONTENT_LIST_BY_RECOMMEND: ContentPage
  }
}

function requestOf({ ids, labelIds }: Partial<ContentSource>) {
  if (ids) return [ApiCatalog.GET_CONTENT_LIST_BY_IDS, { ids }] as const
  if (labelIds?.length) return [ApiCatalog.GET_CONTENT_LIST_BY_LABEL_IDS, { labelIds }] as const
  return [ApiCatalog.GET_CONTENT_LIST_BY_RECOMMEND, {}] as const
}

/** Articles and videos: those that a widget names, those with the labels of a tag, or recommended ones. */
export class ContentList extends GrowingList<ContentItem | null, ContentPage> implements Extension {
  private readonly row: WidgetViewModel

  constructor(
    private readonly source: Partial<ContentSource> = {},
    /** Stands in until the first page is there. */
    private readonly before?: ContentList['items']
  ) {
    super()
    const { wrapperStyle, labelIds } = source
    this.row = { ...rowBase('CONTENT'), desc: 'content', canItemPress: true, wrapperStyle, labelIds }
  }

  /** Below a tag the list is a row of its own. */
  @computed get rows() {
    return this.items && [this.fill(this.row)]
  }

  get shownItems() {
    return this.items ?? this.before
  }

  /** A content widget with all that has been loaded for it. */
  fill(view: WidgetViewModel): WidgetViewModel {
    const { shownItems: itemList } = this
    if (view.desc !== 'content' || !itemList) return view
    return { ...view, ids: this.source.ids, itemList, firstLoadDone: true }
  }

  protected ask(pageNum: number) {
    const [address, chosen] = requestOf(this.source)
    return httpClient.post(address, null, { ...chosen, pageNum, pageSize: PAGE_SIZE }, { keepGaps: true })
  }

  protected read({ list, totalCount }: ContentPage) {
    const items = readContentList(list)
    const loaded = (this.items?.length ?? 0) + items.length
    return { items, hasMore: items.length > 0 && loaded < (totalCount ?? Number.POSITIVE_INFINITY) }
  }
}

/** The list of the content widget among the widgets that a handler has just read, in place of the list of before. */
export const contentAmong = (views: WidgetViewModel[], handler: WidgetHandler, before?: ContentList) =>
  views.some((view) => view.desc === 'content')
    ? new ContentList(handler.getContentUIObject(), before?.shownItems)
    : undefined
