import { observable, observableRef, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { ContentRecord } from '../../layout/model/contentItems'

type RecommendedRecord = ContentRecord & { desc?: string }

declare global {
  interface PortableApiResults {
    PLUS_VIP_RECOMMEND: RecommendedRecord[] | null
  }
}

/** An article or a video on a card. */
export interface RecommendedContent extends ContentRecord {
  title?: string
  img?: string
}

/** The description is too long for a card. */
const readContent = ({ desc: _left, ...record }: RecommendedRecord): RecommendedContent => ({
  ...record,
  title: record.name,
  img: record.imgUrl
})

/** The content that a member block recommends by its labels. A failure leaves what it has. */
export class PlusVipWidgetStore extends PortableBaseStore {
  labelIds: (number | string)[] = []
  @observableRef accessor contentList: RecommendedContent[] = []
  /** A load has ended, in whatever way. */
  @observable accessor isInit = false

  private readonly begin = latestGuard()

  /** Answers false after a failure. */
  async fetchcontentListData(labelIds = this.labelIds) {
    this.labelIds = labelIds
    const isLatest = this.begin()
    const { result, error, envelope } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.PLUS_VIP_RECOMMEND, method: 'post', body: { labelIds } })
    )
    if (!isLatest()) return true
    runInAction(() => {
      if (Array.isArray(result)) this.contentList = result.filter(Boolean).map(readContent)
      else this._handleError(error ?? envelope)
      this.isInit = true
    })
    return Array.isArray(result)
  }
}
