import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { network } from '../../toolkit/network'
import { NativeInterface } from '../bridge/NativeInterface'
import type { Query, RequestOptions, ServerReply } from '../types'
import { getCommonQuery } from './commonQuery'
import { HttpRequestLogger } from './HttpRequestLogger'
import { hostAddressOf } from './hostAddresses'
import { readOutcome } from './outcome'
import { RequestEngine, type RequestRecord } from './RequestEngine'
import type { ReplyOf } from './results'
import { TokenRefreshRetryer } from './TokenRefreshRetryer'
import { withLogin } from './withLogin'

async function prepare(record: RequestRecord, { modalLoading }: RequestOptions): Promise<RequestRecord> {
  const answer = await loginStore.checkLogin({ quiet: true })
  if (modalLoading) showGlobalLoading(false)
  const userId = answer?.userInfo.userId
  const headers = {
    ...record.headers,
    'v-d-region': NativeInterface.isTestEnv() ? 'dev' : 'prod',
    ...(userId && { 'v-d-user-id': userId })
  }
  return { ...record, headers }
}

/** Few calls are signed, so what signs them loads with the first one. A call that can't be signed goes out as it is. */
const signWith =
  (part: 'signQuery' | 'addSignature', option: 'encrypt' | 'needEncrypt') =>
  async (record: RequestRecord, options: RequestOptions): Promise<RequestRecord> => {
    if (!options[option]) return record
    try {
      const signing = await import('./requestSigning')
      return await signing[part](record, httpClient)
    } catch {
      return record
    }
  }

function showRefusal(reply: ServerReply | null, { modalLoading, showToast, silent }: RequestOptions) {
  if (modalLoading) hideGlobalLoading()
  // The refusal of a flat reply is its caller's to show.
  if (!reply?.mobBaseRes) return reply
  const { ok, code, desc } = readOutcome(reply)
  if (showToast && !silent && !ok && code !== 603) Toast.show(desc || '接口错误，请重试或联系客服')
  return reply
}

async function showNetworkFailure() {
  const { type } = await network.read()
  const isOffline = type === 'none' || type === 'unknown'
  Toast.show(isOffline ? '当前网络环境较差，请稍后再试' : '网络异常，请重试或联系客服')
}

function showFailure(error: unknown, { modalLoading, silent }: RequestOptions) {
  // The overlay guards ordering and paying: a call behind it must not lift it.
  if (modalLoading) hideGlobalLoading()
  if (!silent) showNetworkFailure()
  return error
}

function checkResult(reply: ServerReply | null, options: RequestOptions) {
  const { result } = readOutcome(reply)
  try {
    if (result != null) options.check?.(result)
  } catch (error) {
    console.error('Unreadable reply:', error)
    throw showFailure(error, options)
  }
  return reply
}

/**
 * The way to the shop's services. A refusal of a service is an ordinary reply; only a failed transport or `check`
 * rejects, after the user has read about it. Callers read both through `outcomeOf`.
 */
class HttpClient {
  readonly requestUtils = Object.assign(new RequestEngine(), { withLogin })

  constructor() {
    const engine = this.requestUtils
    engine.setLogger(new HttpRequestLogger())
    engine.setRetryer(new TokenRefreshRetryer(1))
    engine.useRequestInterceptors(prepare)
    engine.useRequestInterceptors(signWith('signQuery', 'encrypt'))
    engine.useRequestInterceptors(signWith('addSignature', 'needEncrypt'))
    engine.useResponseInterceptors(checkResult)
    engine.useResponseInterceptors(showRefusal)
    engine.useRejectInterceptors(showFailure)
  }

  async get<Url extends string>(url: Url, params?: Query | null, options?: RequestOptions): Promise<ReplyOf<Url>> {
    return this.requestUtils.get(hostAddressOf(url), await this.addCommonQuery(params), this._getOptions(options))
  }

  async post<Url extends string>(
    url: Url,
    params?: Query | null,
    body?: unknown,
    options?: RequestOptions
  ): Promise<ReplyOf<Url>> {
    return this.requestUtils.post(
      hostAddressOf(url),
      await this.addCommonQuery(params),
      body,
      this._getOptions(options)
    )
  }

  async put<Url extends string>(
    url: Url,
    params?: Query | null,
    body?: unknown,
    options?: RequestOptions
  ): Promise<ReplyOf<Url>> {
    return this.requestUtils.put(hostAddressOf(url), await this.addCommonQuery(params), body, this._getOptions(options))
  }

  async upload<Url extends string>(
    url: Url,
    params: Query | null | undefined,
    body: FormData,
    options?: RequestOptions
  ): Promise<ReplyOf<Url>> {
    return this.requestUtils.upload(
      hostAddressOf(url),
      await this.addCommonQuery(params),
      body,
      this._getOptions(options)
    )
  }

  async delete<Url extends string>(url: Url, params?: Query | null, options?: RequestOptions): Promise<ReplyOf<Url>> {
    return this.requestUtils.delete(hostAddressOf(url), await this.addCommonQuery(params), this._getOptions(options))
  }

  _getOptions(options?: RequestOptions): RequestOptions {
    return { modalLoading: false, showToast: true, ...options }
  }

  private async addCommonQuery(params?: Query | null): Promise<Query> {
    return { ...params, ...(await getCommonQuery()) }
  }
}

export const httpClient = new HttpClient()
