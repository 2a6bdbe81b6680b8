import { action, observable, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'

/** A lottery in which the shopper has draws left. */
export interface LotteryChance {
  campaignId: number | string
  campaignName?: string
  chanceCount: number
  /** JSON text of a WidgetLink or an ActionInfo. */
  url?: string
}

interface LotteryChances {
  chanceList?: LotteryChance[] | null
  chanceCount?: number | null
}

declare global {
  interface PortableApiResults {
    LOTTERY_CHANCE_LIST: LotteryChances | null
  }
}

/** The draws that the shopper has left. Each reader has a store of its own; a failure leaves what is known. */
export class LotteryChanceListStore extends PortableBaseStore {
  /** Null: never asked. */
  @observable accessor isLoading: boolean | null = null
  @observableRef accessor list: LotteryChance[] | null = null
  @observable accessor totalNum: number | null = null

  /** Returns at once while a request runs. */
  @action async fetchData() {
    if (this.isLoading) return
    this.isLoading = true
    const { result, error } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.LOTTERY_CHANCE_LIST }))
    this.finish(result, error)
  }

  async getTotalNum(callback: (totalNum: number | null) => void) {
    await this.fetchData()
    callback(this.totalNum)
  }

  @action private finish(chances: LotteryChances | null | undefined, error: unknown) {
    this.isLoading = false
    if (!chances) return this._handleError(error ?? 'no chances in the reply')
    this.list = Array.isArray(chances.chanceList) ? chances.chanceList : []
    this.totalNum = Number(chances.chanceCount) || 0
    this._cleanError()
  }
}
