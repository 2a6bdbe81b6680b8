/*
 * Runs an HTTP call from query, body and options to a parsed reply. Each call builds a record and
 * then loops: request interceptors, sending, parsing, noting the server's time, and asking the
 * retryer whether to go again. Response interceptors see just the final reply, while reject
 * interceptors get the failure of an exchange, which ends the call. Logger, retryer and
 * interceptors are kept on the engine, so they must be set before the calls that need them.
 */
import { type HttpRequest, type HttpResponse, http } from '../../toolkit/http'
import type { Query, RequestOptions } from '../types'
import { type Moment, noteServerTime, thisMoment } from '../util/serverNow'
import { withQuery } from './query'
import { RequestLog } from './RequestLog'
import type { RequestLogger } from './RequestLogger'
import { type RequestRetryer, type RetryRequest, resultCode } from './RequestRetryer'

/** What goes out. Interceptors answer with a new one and never change the one they get. */
export interface RequestRecord {
  urlParams: Query
  headers: Record<string, string>
  /** JSON text, unless its caller sends a text or form of its own. */
  body?: string | FormData
}

// biome-ignore lint/suspicious/noExplicitAny: each caller knows what its service answers
type Reply = any
type Method = HttpRequest['method']
type RequestInterceptor = (record: RequestRecord, options: RequestOptions) => RequestRecord | Promise<RequestRecord>
type ResponseInterceptor = (reply: Reply, options: RequestOptions) => Reply
type RejectInterceptor = (error: unknown, options: RequestOptions) => unknown

const isRaw = (body: unknown): body is string | FormData => typeof body === 'string' || body instanceof FormData

function recordOf(urlParams: Query, { headers = {}, rowBody }: RequestOptions, body?: unknown): RequestRecord {
  if (body === undefined || body === null) return { urlParams, headers }
  // The flag alone isn't enough: an object sent with `rowBody` still becomes JSON.
  if (rowBody && isRaw(body)) return { urlParams, headers, body }
  // The caller's headers come last, so its own 'Content-Type' wins.
  const typed = { 'Content-Type': 'application/json; charset=utf-8', ...headers }
  return { urlParams, headers: typed, body: JSON.stringify(body) }
}

/** Drops the nulls from all lists. */
function closeGaps(value: Reply): Reply {
  // Works at each depth: [1, null, { a: [null, 2], b: null }] becomes [1, { a: [2], b: null }]. A
  // null outside a list stays, and objects are changed in place.
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(closeGaps)
  if (value && typeof value === 'object') for (const key of Object.keys(value)) value[key] = closeGaps(value[key])
  return value
}

/** A refusal may come with an error status. Any other page of an error, such as a gateway's, is no reply. */
function readReply({ status, text }: HttpResponse, { keepGaps }: RequestOptions): Reply {
  // Parsed before the status is looked at, so a page that isn't JSON throws here, whatever its
  // status.
  const reply = JSON.parse(text)
  if (status >= 400 && !reply?.mobBaseRes) throw new Error(`HTTP status ${status}`)
  return keepGaps ? reply : closeGaps(reply)
}

/** Some replies tell the time themselves. The header of all others has whole seconds only. */
function noteTimeOf({ headers }: HttpResponse, reply: Reply, askedAt: Moment) {
  const { sysTime, serverTimestamp, now, currentTime, result } = reply?.mobBaseRes ?? {}
  // The first field that is neither null nor undefined wins, and those of the envelope come before
  // those of its result.
  const exact = sysTime ?? serverTimestamp ?? now ?? currentTime ?? result?.currentTime ?? result?.now
  if (exact) noteServerTime(exact, askedAt)
  else noteServerTime(Date.parse(headers.date ?? ''), askedAt, 1000)
}

/**
 * Shared by all engines of the module, so no two calls get the same retry id.
 */
let callCount = 0

/** Sends requests through interceptors, in the order in which these were added. */
export class RequestEngine {
  private logger?: RequestLogger
  private retryer?: RequestRetryer
  private readonly requestInterceptors: RequestInterceptor[] = []
  private readonly responseInterceptors: ResponseInterceptor[] = []
  private readonly rejectInterceptors: RejectInterceptor[] = []

  setLogger(logger: RequestLogger) {
    this.logger = logger
  }

  setRetryer(retryer: RequestRetryer) {
    this.retryer = retryer
  }

  useRequestInterceptors(interceptor: RequestInterceptor) {
    this.requestInterceptors.push(interceptor)
  }

  useResponseInterceptors(interceptor: ResponseInterceptor) {
    this.responseInterceptors.push(interceptor)
  }

  useRejectInterceptors(interceptor: RejectInterceptor) {
    this.rejectInterceptors.push(interceptor)
  }

  get(url: string, query: Query, options: RequestOptions) {
    return this.call('GET', url, recordOf(query, options), options)
  }

  post(url: string, query: Query, body: unknown, options: RequestOptions) {
    return this.call('POST', url, recordOf(query, options, body), options)
  }

  put(url: string, query: Query, body: unknown, options: RequestOptions) {
    return this.call('PUT', url, recordOf(query, options, body), options)
  }

  upload(url: string, query: Query, body: FormData, options: RequestOptions) {
    // The record is built without the body, so the form gets no JSON content type; the form is
    // added afterwards.
    return this.call('POST', url, { ...recordOf(query, options), body }, options)
  }

  delete(url: string, query: Query, options: RequestOptions) {
    return this.call('DELETE', url, recordOf(query, options), options)
  }

  private async call(method: Method, url: string, record: RequestRecord, options: RequestOptions) {
    const retryId = `${++callCount}`
    let request: RetryRequest | null = { url, requestParams: record }
    let reply: Reply
    try {
      while (request) {
        // Runs at least once, as `request` starts filled. A repeat replaces the earlier reply, and
        // null ends the loop.
        reply = await this.exchange(method, request, options)
        request = await this.askForRepeat(request, reply, retryId, options)
      }
    } finally {
      // Also reached when an exchange throws, so the retryer can let go of the id in either case.
      this.retryer?.removeRetryId(retryId)
    }
    // Runs once, after the last repeat, and each interceptor gets what the one before it returned.
    return this.responseInterceptors.reduce((passed, intercept) => intercept(passed, options), reply)
  }

  private async exchange(method: Method, { url, requestParams }: RetryRequest, options: RequestOptions) {
    let record = requestParams
    // Runs again for each repeat, on the record that beforeRetry gave. The loop keeps the record
    // from before the interceptors, so their additions don't pile up by themselves.
    for (const intercept of this.requestInterceptors) record = await intercept(record, options)
    // A new key for each attempt, so a repeated call appears in the log once per exchange.
    const key = RequestLog._createNewKey(RequestLog.generateRandomKey())
    this.logger?.handleRequest(url, record, key, Date.now())
    try {
      const { urlParams, headers, body } = record
      // Taken right before sending, after the interceptors, so their waiting isn't counted in the
      // clock comparison.
      const askedAt = thisMoment()
      const response = await http.send({ method, url: withQuery(url, urlParams), headers, body })
      const data = readReply(response, options)
      noteTimeOf(response, data, askedAt)
      this.logger?.handleResponse(url, record, { headers: response.headers, data }, key, Date.now())
      return data
    } catch (error) {
      this.logger?.handleError(url, record, error, key, Date.now())
      let failure = error
      // Each interceptor may replace the failure for the next one, but returning can't turn it
      // into a success: the last value is thrown.
      for (const intercept of this.rejectInterceptors) failure = await intercept(failure, options)
      throw failure
    }
  }

  private async askForRepeat({ url, requestParams }: RetryRequest, reply: Reply, id: string, options: RequestOptions) {
    // Only a reply gets here; a failed exchange has already left the loop. Without a retryer the
    // answer is undefined, which means no repeat.
    const answer = this.retryer?.requestRetry(url, requestParams, reply, id, options)
    const repeats = answer === resultCode.NEED_RETRY || answer === resultCode.NEED_RETRY_HAS_REMAIN_TIMES
    // beforeRetry supplies the next request. If it gives nothing, the present reply stands as the
    // result.
    return (repeats && this.retryer?.beforeRetry(url, requestParams, reply, options)) || null
  }
}
