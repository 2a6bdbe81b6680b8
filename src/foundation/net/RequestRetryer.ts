/*
 * Decides whether a call is repeated and counts its repeats. `requestRetry` asks `needRetry`
 * first, and only a yes opens or draws on the budget in `retryMap`; the result code tells the
 * caller how it stands. This base class never asks for a repeat, so a subclass overrides
 * `needRetry` and `beforeRetry`.
 */
import type { RequestOptions } from '../types'
import type { RequestRecord } from './RequestEngine'

export const resultCode = {
  NEED_RETRY: 100,
  NEED_RETRY_HAS_REMAIN_TIMES: 101,
  NEED_RETRY_NO_REMAIN_TIMES: 102,
  NOT_NEED_RETRY: -100
} as const

export interface RetryRequest {
  url: string
  requestParams: RequestRecord
}

/** Keeps a budget of repeats for each call. Which reply asks for a repeat, subclasses say. */
export class RequestRetryer {
  /** Repeats left by retry id; each call has one id for all its repeats. */
  readonly retryMap = new Map<string, number>()

  constructor(readonly retryTimes: number) {}

  setRetryId(id?: string) {
    if (id && !this.retryMap.has(id)) this.retryMap.set(id, this.retryTimes)
  }

  removeRetryId(id: string) {
    this.retryMap.delete(id)
  }

  consumeRetryById(id: string) {
    const left = this.retryMap.get(id)
    if (left === undefined) return -1
    this.retryMap.set(id, left - 1)
    return left - 1
  }

  requestRetry(url: string, record: RequestRecord, reply: unknown, id: string, options: RequestOptions) {
    if (!this.needRetry(url, record, reply, id, options)) return resultCode.NOT_NEED_RETRY
    const isFirst = !this.retryMap.has(id)
    this.setRetryId(id)
    // With `retryTimes` 2 the replies give 100 (1 left), 101 (0 left), then 102 at -1. The id is
    // forgotten there, so using it again would open a full budget. An empty id has no entry and
    // gets 102 at once.
    if (this.consumeRetryById(id) < 0) {
      this.removeRetryId(id)
      return resultCode.NEED_RETRY_NO_REMAIN_TIMES
    }
    return isFirst ? resultCode.NEED_RETRY : resultCode.NEED_RETRY_HAS_REMAIN_TIMES
  }

  needRetry(_url: string, _record: RequestRecord, _reply: unknown, _id?: string, _options?: RequestOptions) {
    return false
  }

  async beforeRetry(
    _url: string,
    _record: RequestRecord,
    _reply: unknown,
    _options: RequestOptions
  ): Promise<RetryRequest | null> {
    return null
  }

  onRetrySuccess() {}
  onRetryFail() {}
}
