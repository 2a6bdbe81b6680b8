/*
 * Connects the engine's logging hooks to RequestLog. Request, response and error of one exchange
 * are filed under the key that the engine passes along, so the address and record need to be
 * stored with the request alone.
 */
import type { RequestRecord } from './RequestEngine'
import { RequestLog } from './RequestLog'
import { type LoggedResponse, RequestLogger } from './RequestLogger'

/** Hands what the engine tells to the request log. */
export class HttpRequestLogger extends RequestLogger {
  override handleRequest(url: string, record: RequestRecord, key: string, time: number) {
    RequestLog.addRequestInfo(key, url, record, time)
  }

  override handleResponse(_url: string, _record: RequestRecord, response: LoggedResponse, key: string, time: number) {
    RequestLog.addResponseInfo(key, response, time)
  }

  override handleError(_url: string, _record: RequestRecord, error: unknown, key: string, time: number) {
    RequestLog.addErrorInfo(key, error, time)
  }
}
