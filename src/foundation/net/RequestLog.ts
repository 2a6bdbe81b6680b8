/*
 * Collects requests with their replies and errors in `consoleLogInfos` while the stored switch is
 * on. `addRequestInfo` pushes a record; `addResponseInfo` and `addErrorInfo` find it again by key,
 * so the request has to come first, and a key without a record is passed over. The record
 * remembers the call's token from the request, because reply and error are masked with it later.
 */
import { keyValueStore } from '../../toolkit/keyValueStore'
import { BusiType } from '../enums/ImageUploadUtilEnums'
import { StorageUtilKeys } from '../storage/storageKeys'
import { stringify } from '../util/time'
import { ApiCatalog } from './ApiCatalog'
import { maskToken } from './maskToken'
import type { RequestRecord } from './RequestEngine'
import type { LoggedResponse } from './RequestLogger'

/**
 * Drops the base word: "call:crm/Api/xcxLinkage" becomes "crm/Api/xcxLinkage", which can be
 * compared with the end of a full address in any environment.
 */
const pathOf = (endpoint: string) => endpoint.replace(/^\w+:/, '')

/** Calls that carry card numbers, passwords or identity papers: their bodies and replies stay out of the log. */
const confidential = [
  ApiCatalog.DIFFERENT_RIGHT_QUERTACCOUNT,
  ApiCatalog.DIFFERENT_RIGHT_QUERTCODE,
  ApiCatalog.SUBMIT_USER_IDCARDINFO,
  ApiCatalog.QUERY_USERIDCARD_INFO,
  ApiCatalog.WITHDRAWAL_DATA,
  ApiCatalog.WITHDRAWAL_APPLY
].map(pathOf)

/** Whoever reads a membership code can redeem it. */
const withoutCode = (url: string, query: RequestRecord['urlParams']) =>
  url.endsWith(pathOf(ApiCatalog.MEMBER_BY_CODE)) ? { ...query, code: '***' } : query

export class RequestLogRecord {
  key: string | null = null
  url: string | null = null
  params: RequestRecord | null = null
  requestBody: RequestRecord['body'] | null = null
  response: LoggedResponse | null = null
  error: unknown = null
  requestTime: string | null = null
  responseTime: string | null = null
  errorTime: string | null = null
  #token: unknown
  #isConfidential = false

  setRequestInfo(key: string, url: string, { urlParams, headers, body }: RequestRecord, time: number) {
    // Token and flag come before the rest: `#mask` reads the one, and the body here and the reply
    // later depend on the other.
    this.#token = urlParams.token
    this.#isConfidential = confidential.some((path) => url.endsWith(path)) || urlParams.busiType === BusiType.IDENTITY
    this.key = key
    this.url = this.#mask(url)
    this.params = { urlParams: this.#mask(withoutCode(url, urlParams)), headers: this.#mask(headers) }
    // For a confidential call `requestBody` stays null and `params` gets no body at all; address,
    // parameters and headers are still kept.
    if (body !== undefined && !this.#isConfidential) {
      this.params.body = typeof body === 'string' ? this.#mask(body) : body
      this.requestBody = this.params.body
    }
    this.requestTime = stringify(time)
  }

  setResponseInfo(_key: string, { headers, data }: LoggedResponse, time: number) {
    this.response = this.#mask({ headers, data: this.#isConfidential ? null : data })
    this.responseTime = stringify(time)
  }

  setErrorInfo(_key: string, error: unknown, time: number) {
    // An error has no JSON text of its own.
    this.error = error instanceof Error ? this.#mask({ message: error.message }) : error
    this.errorTime = stringify(time)
  }

  #mask<Value extends string | object>(value: Value) {
    return maskToken(value, this.#token)
  }

  toJson() {
    // The spread takes the public fields only. `#token` and `#isConfidential` are private to the
    // class and so never reach the copy.
    return { ...this }
  }
}

/** The requests of this run, for the developer console. */
export const consoleLogInfos: RequestLogRecord[] = []

async function readSwitch() {
  try {
    return (await keyValueStore.get(StorageUtilKeys.SUSPENSION_IS_SHOW)) === 'true'
  } catch {
    return false
  }
}

/** Keeps requests only on devices where a developer has stored the switch. */
export class RequestLog {
  private static enabled = false
  private static reading?: Promise<void>
  private static readonly keys = new Map<string, number>()

  static async isEnable() {
    // The promise is kept, not just its result, so calls that start together wait for one read of
    // the storage. `setEnable` can be passed bare because it names the class instead of using
    // `this`.
    RequestLog.reading ??= readSwitch().then(RequestLog.setEnable)
    await RequestLog.reading
    return RequestLog.enabled
  }

  static setEnable(enabled: boolean) {
    RequestLog.enabled = enabled
  }

  static async addRequestInfo(key: string, url: string, record: RequestRecord, time: number) {
    if (!(await RequestLog.isEnable())) return
    const info = new RequestLogRecord()
    info.setRequestInfo(key, url, record, time)
    consoleLogInfos.push(info)
  }

  static async addResponseInfo(key: string, response: LoggedResponse, time: number) {
    if (await RequestLog.isEnable()) RequestLog.find(key)?.setResponseInfo(key, response, time)
  }

  static async addErrorInfo(key: string, error: unknown, time: number) {
    if (await RequestLog.isEnable()) RequestLog.find(key)?.setErrorInfo(key, error, time)
  }

  static clean() {
    // Emptied in place: whoever imported the array holds the same one and sees it empty too.
    consoleLogInfos.length = 0
    RequestLog.keys.clear()
  }

  static generateRandomKey() {
    return Array.from({ length: 8 }, () => Math.floor(Math.random() * 10)).join('')
  }

  /** The key itself, or with a number behind it where it was given before. Only a log that is on remembers keys. */
  static _createNewKey(key?: string) {
    if (!key) return '-1'
    if (!RequestLog.enabled) return key
    // The map holds the last number given. For "a" three times: -1 becomes 0 and gives "a", 0
    // becomes 1 and gives "a_1", then "a_2".
    const given = RequestLog.keys.get(key) ?? -1
    RequestLog.keys.set(key, given + 1)
    return given < 0 ? key : `${key}_${given + 1}`
  }

  private static find = (key: string) => consoleLogInfos.find((info) => info.key === key)
}
