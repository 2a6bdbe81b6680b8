import { action, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { ShortWait } from '../../foundation/stores/ShortWait'
import { AD_TYPE } from './adSlots'

export interface AdRecord {
  id: number | string
  adTitle?: string
  /** The picture's address. */
  adContent: string
  /** `content` is the JSON text of a record whose `link` is the JSON text of an action. */
  appJumpUrl?: { content?: string | null } | null
}

declare global {
  interface PortableApiResults {
    GET_ADVERTISING_MINE: AdRecord[] | null
  }
}

/** The ads of one slot. Those that it has stay when a reload fails. */
export class AdvertiseStore extends PortableBaseStore {
  @observableRef accessor adList: AdRecord[] = []
  /** For what stands below them. */
  readonly wait = new ShortWait()
  private readonly begin = latestGuard()

  async fetchAdvertise(adType: number = AD_TYPE.MINE) {
    const isLatest = this.begin()
    const { result } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_ADVERTISING_MINE, method: 'post', body: { adType } })
    )
    if (Array.isArray(result) && isLatest()) this.show(result)
    this.wait.end()
  }

  @action private show(ads: AdRecord[]) {
    this.adList = ads
  }
}
