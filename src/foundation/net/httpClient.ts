import { isNextUser, loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { network } from '../../toolkit/network'
import { appConf } from '../bridge/appConf'
import { NativeInterface } from '../bridge/NativeInterface'
import type { Query, RequestOptions, ServerReply } from '../types'
import { HttpRequestLogger } from './HttpRequestLogger'
import { hostAddressOf } from './hostAddresses'
import { readOutcome } from './outcome'
import { RequestEngine, type RequestRecord } from './RequestEngine'
import type { ReplyOf } from './results'
import { TokenRefreshRetryer } from './TokenRefreshRetryer'
import { withLogin } from './withLogin'

type Method = 'get' | 'post' | 'put' | 'upload' | 'delete'

/**
 * Asks the host who makes a call, once: its query, headers and body speak of one user. While the login page is open that
 * takes long, and then somebody else may be there. They may read, but don't get what the last user was changing.
 */
async function askCaller(isChange: boolean) {
  const last = loginStore.userInfo
  const caller = (await loginStore.checkLogin({ quiet: true }))?.userInfo ?? {}
  if (isChange && isNextUser(last, caller)) throw new Error('Another user has signed in')
  return caller
}

function prepare(record: RequestRecord, options: RequestOptions): RequestRecord {
  if (options.modalLoading && !options.silent) options.uncover = showGlobalLoading(false)
  const userId = options.caller?.userId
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

function showRefusal(reply: ServerReply | null, { uncover, showToast, silent }: RequestOptions) {
  uncover?.()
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

function showFailure(error: unknown, { uncover, silent }: RequestOptions) {
  uncover?.()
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

  get<Url extends string>(url: Url, params?: Query | null, options?: RequestOptions): Promise<ReplyOf<Url>> {
    return this.call('get', url, params, undefined, options)
  }

  post<Url extends string>(
    url: Url,
    params?: Query | null,
    body?: unknown,
    options?: RequestOptions
  ): Promise<ReplyOf<Url>> {
    return this.call('post', url, params, body, options)
  }

  put<Url extends string>(
    url: Url,
    params?: Query | null,
    body?: unknown,
    options?: RequestOptions
  ): Promise<ReplyOf<Url>> {
    return this.call('put', url, params, body, options)
  }

  upload<Url extends string>(
    url: Url,
    params: Query | null | undefined,
    body: FormData,
    options?: RequestOptions
  ): Promise<ReplyOf<Url>> {
    return this.call('upload', url, params, body, options)
  }

  delete<Url extends string>(url: Url, params?: Query | null, options?: RequestOptions): Promise<ReplyOf<Url>> {
    return this.call('delete', url, params, undefined, options)
  }

  _getOptions(options?: RequestOptions): RequestOptions {
    return { modalLoading: false, showToast: true, ...options }
  }

  private async call(method: Method, url: string, params?: Query | null, body?: unknown, given?: RequestOptions) {
    // Coins are spent by a GET too, but only by a signed one.
    const caller = await askCaller(Boolean(method !== 'get' || given?.encrypt || given?.needEncrypt))
    const { token } = caller
    const { sourceChannel } = appConf
    // What every service expects to be told: who asks, and from which kind of device.
    const common = { ...(token && { token }), ...(sourceChannel && { sourceChannel }) }
    const address = hostAddressOf(url)
    const query = { ...params, ...common }
    const options = { ...this._getOptions(given), caller }
    if (method === 'get' || method === 'delete') return this.requestUtils[method](address, query, options)
    if (method === 'upload') return this.requestUtils.upload(address, query, body as FormData, options)
    const isFilled = options.autoDataInBody && !options.rowBody
    return this.requestUtils[method](address, query, isFilled ? { ...(body as object), ...common } : body, options)
  }
}

export const httpClient = new HttpClient()
