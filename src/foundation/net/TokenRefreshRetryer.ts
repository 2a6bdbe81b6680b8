import { loginStore } from '../../shell/login/loginStore'
import { deviceEvents } from '../../toolkit/events'
import { AbilityId } from '../bridge/AbilityId'
import { AbilityTable } from '../bridge/AbilityTable'
import { EventNames } from '../bridge/EventNames'
import { NativeInterface } from '../bridge/NativeInterface'
import type { RequestOptions, ServerReply } from '../types'
import { DAY } from '../util/time'
import type { RequestRecord } from './RequestEngine'
import { RequestRetryer, type RetryRequest } from './RequestRetryer'

const TOKEN_EXPIRED = 919
const REFRESH_FAILED = -1
const LONGEST_WAIT = 15_000

/** Asks the host for a new token. A host that can't, or that stays silent, has failed. */
function askHostForToken() {
  return new Promise<number>((resolve) => {
    const finish = (errorCode: number) => {
      clearTimeout(timer)
      subscription.remove()
      resolve(errorCode)
    }
    const timer = setTimeout(finish, LONGEST_WAIT, REFRESH_FAILED)
    const subscription = deviceEvents.addListener<{ errorCode?: number }>(EventNames.TOKEN_REFRESH, (answer) =>
      finish(Number(answer?.errorCode ?? 0))
    )
    NativeInterface.refreshToken()
  })
}

/** Repeats a call whose token has run out, once the host has refreshed it or the same user has signed in again. */
export class TokenRefreshRetryer extends RequestRetryer {
  /** The least time between two refreshes. */
  static readonly ONE_DAY = DAY

  private lastToggleTokenRefresh?: number
  /** Whether the last refresh gave a usable token. Calls that arrive meanwhile wait for it. */
  private tokenRefreshResult = Promise.resolve(false)

  override needRetry(_url: string, _record: RequestRecord, reply?: Partial<ServerReply>) {
    return reply?.mobBaseRes?.code === TOKEN_EXPIRED
  }

  /** The body carries the token too where its service wants it there. */
  getRetryRequestObj(url: string, { urlParams, headers, body }: RequestRecord, token?: string): RetryRequest {
    const expired = urlParams.token
    const requestParams = { urlParams: { ...urlParams }, headers: { ...headers }, body }
    if (expired) {
      requestParams.urlParams.token = token
      if (token && typeof body === 'string') requestParams.body = body.replaceAll(String(expired), () => token)
    }
    return { url, requestParams }
  }

  override async beforeRetry(url: string, record: RequestRecord, _reply: unknown, options: RequestOptions) {
    const { uncover, caller } = options
    uncover?.()
    const isRefreshed = await this.refreshOnceADay(record.urlParams.token)
    const user = (await loginStore.checkLogin({ quiet: true }))?.userInfo
    // A visitor's call names nobody, and goes out again as it was.
    const isTheirs = !caller?.userCode || caller.userCode === user?.userCode
    return isRefreshed && isTheirs ? this.getRetryRequestObj(url, record, user?.token) : null
  }

  private refreshOnceADay(expired: unknown) {
    const now = Date.now()
    const last = this.lastToggleTokenRefresh
    if (last === undefined || last + TokenRefreshRetryer.ONE_DAY <= now) {
      this.lastToggleTokenRefresh = now
      this.tokenRefreshResult = this.refresh(expired)
    }
    return this.tokenRefreshResult
  }

  private async refresh(expired: unknown) {
    let errorCode = REFRESH_FAILED
    if (AbilityTable.checkAbility(AbilityId.CALL_REFRESH_TOKEN)) {
      const uncover = showGlobalLoading()
      errorCode = await askHostForToken()
      uncover()
    }
    const answer = await loginStore.checkLogin({ quiet: true, autoPull: errorCode === REFRESH_FAILED })
    return Boolean(answer?.isLogin && answer.userInfo.token !== expired)
  }
}
