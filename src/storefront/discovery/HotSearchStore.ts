import { action, observable, observableRef } from 'mobx'
import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { topicCampaignStatus } from '../../foundation/enums/TopicBattleEnums'
import { contentListStyle } from '../../foundation/enums/WidgetEnums'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { readable } from '../../foundation/util/unreadable'
import { type ContentRecord, readContent } from '../../layout/model/contentItems'
import type { ContentItem } from '../../layout/model/viewModels'
import { pictures } from '../../settings'

export interface HotContentRecord extends ContentRecord {
  labelIds?: number[]
  /** How a topic stands: a value of topicCampaignStatus. */
  status?: number
}

export interface HotContentItem extends ContentItem {
  /** The title without a topic's state. */
  name?: string
  labelIds?: number[]
}

declare global {
  interface PortableApiResults {
    GET_DISCOVERY_HOT_LIST: HotContentRecord[] | null
  }
}

const topicStates: Record<number, string | undefined> = {
  [topicCampaignStatus.GOING]: '【进行中】',
  [topicCampaignStatus.END]: '【已结束】'
}

const manuals: HotContentItem = {
  key: -1,
  img: `${pictures.hotManuals}?width=750&height=640`,
  height: 466,
  title: '产品电子说明书，即时查阅，永不过时',
  tag: [{ id: -1, name: '去看看' }],
  type: articleType.INSTRUCTIONS
}

export function readHotContent(record: HotContentRecord): HotContentItem {
  const { labelIds, type, status = 0 } = record
  const name = readable`${record.name ?? ''}`
  const state = type === articleType.TOPIC ? topicStates[status] : undefined
  return { ...readContent(record), title: state ? state + name : name, name, labelIds }
}

/** What is searched for most among the shop's contents. Each page has a store of its own. */
export class HotSearchStore extends PortableBaseStore {
  /** Ends with the way to the manuals. */
  @observableRef accessor hotList: HotContentItem[] = []
  @observableRef accessor hotListText: string[] = []
  @observable accessor firstLoadDone = false
  readonly wrapperStyle = contentListStyle.LIST

  async fetchHotList() {
    const { ok, result, error } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_DISCOVERY_HOT_LIST })
    )
    if (!ok) this._handleError(error, this.fetchHotList)
    this.handleResponse(result)
  }

  @action private handleResponse(list?: HotContentRecord[] | null) {
    this.firstLoadDone = true
    if (!Array.isArray(list) || list.length === 0) return
    const items = list.map(readHotContent)
    this.hotList = [...items, manuals]
    this.hotListText = items.map(({ name = '' }) => name)
  }
}
