/*
 * Reads one partner right and asks whether the shopper may exchange it. Reads may overlap: only
 * the newest one fills right or sets the error, and an overtaken one hands its caller the promise
 * of the newest. Both kinds of request pass through one counter, so isLoading covers reads and
 * checks alike. A failed read leaves the previous right in place beside the error.
 */
import { action, computed, observable, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { Id } from '../../foundation/util/ids'
import type { DifferentRightInfo, RightJumpResult } from './records'

declare global {
  interface PortableApiResults {
    DIFFERENT_RIGHT_INFO: DifferentRightInfo | null
    DIFFERENT_RIGHT_JUMP: RightJumpResult | null
  }
}

/**
 * Missing or null pictures count as an empty list. A missing plusPoints becomes NaN, and NaN >= 0
 * is false, so the reply is refused, while 0 coins pass.
 */
const isReadable = ({ imgUrls, plusPoints }: DifferentRightInfo) =>
  Array.isArray(imgUrls ?? []) && Number(plusPoints) >= 0

export class DifferentIndustryCenterStore extends PortableBaseStore {
  /** As the last good read gave it. */
  @observableRef accessor right: DifferentRightInfo | undefined
  /**
   * A count and not a flag: with two calls running, the end of the first leaves 1, and isLoading
   * stays true.
   */
  @observable private accessor calls = 0

  /** The last read, which may still be on its way. */
  newest?: Promise<DifferentRightInfo | undefined>
  private readonly begin = latestGuard()

  @computed get isLoading() {
    return this.calls > 0
  }

  @computed get isError() {
    return Boolean(this.errorMsg)
  }

  /** Answers the right as the newest read gives it, and nothing after a failure. */
  fetchData(campaignId?: Id) {
    this.newest = this.read(campaignId)
    return this.newest
  }

  private async read(campaignId?: Id): Promise<DifferentRightInfo | undefined> {
    const isLatest = this.begin()
    const call = injected.http.fetch({ url: PortableApiCatalog.DIFFERENT_RIGHT_INFO, queryString: { campaignId } })
    const { result, error } = await this.counted(outcomeOf(call))
    if (!isLatest()) return this.newest
    if (result && isReadable(result)) return this.show(result)
    this._handleError(error ?? new Error('a right without pictures or price'))
    return undefined
  }

  /** Asks whether the shopper may exchange. Answers nothing after a failure. */
  async getUserRightJump(campaignId?: Id) {
    const call = injected.http.fetch({ url: PortableApiCatalog.DIFFERENT_RIGHT_JUMP, queryString: { campaignId } })
    const { result } = await this.counted(outcomeOf(call))
    if (result) this._cleanError()
    return result
  }

  /**
   * Takes promises that settle without rejecting, as a rejection would skip the step back down and
   * leave isLoading true.
   */
  private async counted<Answer>(call: Promise<Answer>) {
    this.count(1)
    const answer = await call
    this.count(-1)
    return answer
  }

  @action private count(change: number) {
    this.calls += change
  }

  @action private show(right: DifferentRightInfo) {
    this.right = right
    this._cleanError()
    return right
  }
}
