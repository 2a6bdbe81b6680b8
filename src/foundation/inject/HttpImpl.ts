/*
 * Turns a portable request into a call of the shared HTTP client: it resolves the address for the
 * current environment, strips empty query values and dispatches on the method. Importing the
 * module fills the HTTP slot.
 */
import { httpClient } from '../net/httpClient'
import type { ReplyOf } from '../net/results'
import { addressesIn, addressOf } from '../net/runtimeEnv'
import type { FetchRequest, Query } from '../types'
import { AbstractHttp, HttpInjector, injected } from './points'

/** Takes them out of the caller's own record. */
function dropEmptyValues(query: Query = {}) {
  for (const [key, value] of Object.entries(query)) {
    // Zero and false stay: { a: 0, b: '', c: null } becomes { a: 0 }.
    if (value === undefined || value === null || value === '') delete query[key]
  }
}

export class HttpImpl extends AbstractHttp {
  static override async fetch<Url extends string>(request: FetchRequest<Url>): Promise<ReplyOf<Url> | undefined> {
    const { header = {}, method = 'get', queryString, body, others } = request
    // The portable stores hear the environment from its injection point, not from the host.
    const url = addressOf(request.url, addressesIn(injected.env.get()?.NUM)) as Url
    const options = { ...others, headers: header }
    dropEmptyValues(queryString)
    switch (method) {
      case 'get':
      case 'delete':
        return httpClient[method](url, queryString, options)
      case 'post':
      case 'put':
        // Without `rowBody` the body is spread into a new object, so a missing one goes out as {}.
        // A text must set the flag, or it would be split into characters.
        return httpClient[method](url, queryString, others?.rowBody ? body : { ...(body as object) }, options)
      case 'upload':
        return httpClient.upload(url, queryString, body as FormData, options)
      default:
        return undefined
    }
  }
}

HttpInjector.inject(HttpImpl)
