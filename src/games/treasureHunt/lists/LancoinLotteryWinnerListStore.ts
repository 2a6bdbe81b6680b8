/*
 * Loads the winners of one campaign and holds them for observers. getList raises isLoading, awaits
 * the request and hands its outcome to endLoad, which lowers isLoading and then stores the
 * winners, toasts or passes on the error.
 */
import { action, observable, observableRef } from 'mobx'
import { injected } from '../../../foundation/inject/points'
import { checkRecords } from '../../../foundation/net/checks'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import type { Id } from '../../../foundation/util/ids'

interface LancoinLotteryWinner {
  userId?: Id
  nickName?: string
}

declare global {
  interface PortableApiResults {
    GET_LANCOIN_LOTTERY_WINNER_LIST: LancoinLotteryWinner[] | null
  }
}

export class LancoinLotteryWinnerListStore extends PortableBaseStore {
  @observableRef accessor list: LancoinLotteryWinner[] = []
  /** Without a value until the first load. */
  @observable accessor isLoading: boolean | undefined

  @action async getList(campaignId?: Id) {
    this.isLoading = true
    this._cleanError()
    const { result, error, envelope } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_LANCOIN_LOTTERY_WINNER_LIST,
        queryString: { campaignId },
        others: { check: checkRecords }
      })
    )
    this.endLoad(result, error ?? envelope)
  }

  /**
   * An action of its own, since what follows the await in getList runs outside that action. A null
   * or missing result is an error; an empty array only toasts. In both cases the former list
   * stays.
   */
  @action private endLoad(winners: LancoinLotteryWinner[] | null | undefined, error: unknown) {
    this.isLoading = false
    if (!winners) this._handleError(error)
    else if (winners.length > 0) this.list = winners
    else injected.hint.toast('暂无数据')
  }
}
