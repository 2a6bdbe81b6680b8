/*
 * Holds four service answers side by side and derives from them one profile of display strings, a
 * loading flag and an error flag. Each answer keeps its own result and failure, so one service can
 * fail or be asked again without disturbing what the others hold. `fetchData` asks all four and
 * `refreshData` those marked as failed; both go through the same private `fetch`, which ends the
 * loading state as soon as one answer has settled.
 */
import { computed, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkCount, checkRecord } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import type { ServerReply } from '../../foundation/types'
import { asSent } from '../asSent'
import { askAccountInfo } from '../wallet/walletService'

declare global {
  interface ApiResults {
    GET_DISTRIBUTION_FANS: number | null
    GET_DISTRIBUTION_ORDER: number | null
  }
}

export type DistributorProfile = Record<'totalProfit' | 'todayProfit' | 'fansCount' | 'orderCount', string>

const TODAY = 1

/** The answer of one service. It arrives or fails on its own, and can be asked for again on its own. */
class Answer<Result> {
  @observableRef accessor result: Result | undefined
  @observable accessor hasFailed = false

  constructor(
    private readonly store: BaseStore,
    private readonly ask: () => Promise<ServerReply<Result | null>>
  ) {}

  async fetch() {
    runInAction(() => {
      this.hasFailed = false
    })
    const { result, error } = await outcomeOf(this.ask())
    if (error) this.store._handleError(error)
    runInAction(() => {
      // A failed repeat keeps the earlier result: with 5 held and null coming back, `result` stays
      // 5 while `hasFailed` turns true. A count of 0 is stored as it is, since `??` passes over
      // null and undefined alone.
      this.result = (result ?? this.result) as Result | undefined
      this.hasFailed = result == null
    })
  }
}

export class DistributionCenterStore extends BaseStore {
  /** Until the first of the four services has answered or failed. */
  @observable accessor isLoading = true

  private readonly profit = new Answer(this, askAccountInfo)
  private readonly fans = new Answer(this, () =>
    httpClient.get(ApiCatalog.GET_DISTRIBUTION_FANS, { time: TODAY }, { check: checkCount })
  )
  private readonly orders = new Answer(this, () =>
    httpClient.get(ApiCatalog.GET_DISTRIBUTION_ORDER, { type: TODAY }, { check: checkCount })
  )
  private readonly rights = new Answer(this, () =>
    httpClient.get(ApiCatalog.GET_MEMBER_RIGHTS, { platform: 1, readNext: true }, { check: checkRecord })
  )
  private readonly answers = [this.fans, this.profit, this.orders, this.rights]

  /** Nothing until all four answers are there. */
  @computed get profile(): DistributorProfile | undefined {
    // Compares with undefined instead of testing for a falsy value, so that a count of 0 is taken
    // as an answer.
    if (this.answers.some(({ result }) => result === undefined)) return undefined
    return {
      totalProfit: asSent(this.profit.result?.totalProfit, '0'),
      todayProfit: asSent(this.profit.result?.todayProfit, '0'),
      fansCount: asSent(this.fans.result, '0'),
      orderCount: asSent(this.orders.result, '0')
    }
  }

  @computed get hasDataError() {
    return this.answers.some(({ hasFailed }) => hasFailed)
  }

  readonly fetchData = () => this.fetch(this.answers)

  /** Asks only the services that have failed. */
  readonly refreshData = () => this.fetch(this.answers.filter(({ hasFailed }) => hasFailed))

  private async fetch(answers: { fetch(): Promise<void> }[]) {
    // The race cancels nothing. The slower services go on and write their own results later, so
    // `isLoading` can already be false while `profile` is still undefined.
    await Promise.race(answers.map((answer) => answer.fetch()))
    runInAction(() => {
      this.isLoading = false
    })
  }
}
