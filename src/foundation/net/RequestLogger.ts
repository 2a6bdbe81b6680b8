import type { RequestRecord } from './RequestEngine'

export interface LoggedResponse {
  headers: Record<string, string>
  data: unknown
}

/** What the engine tells about its requests. The key tells one request from another; times are in milliseconds. */
export class RequestLogger {
  handleRequest(_url: string, _record: RequestRecord, _key: string, _time: number) {}
  handleResponse(_url: string, _record: RequestRecord, _response: LoggedResponse, _key: string, _time: number) {}
  handleError(_url: string, _record: RequestRecord, _error: unknown, _key: string, _time: number) {}
}
