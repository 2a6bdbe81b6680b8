import { getCommonQuery } from '../net/commonQuery'
import { httpClient } from '../net/httpClient'
import type { FetchRequest, Query, ServerReply } from '../types'
import { AbstractHttp, HttpInjector } from './points'

/** Takes them out of the caller's own record. */
function dropEmptyValues(query: Query = {}) {
  for (const [key, value] of Object.entries(query)) {
    if (value === undefined || value === null || value === '') delete query[key]
  }
}

async function bodyOf({ method, body, others }: FetchRequest) {
  if (method === 'upload' || others?.rowBody) return body
  return { ...(body as object), ...(others?.autoDataInBody && (await getCommonQuery())) }
}

export class HttpImpl extends AbstractHttp {
  // biome-ignore lint/suspicious/noExplicitAny: each caller knows what its service answers
  static override async fetch<Reply = ServerReply<any>>(request: FetchRequest): Promise<Reply | undefined> {
    const { url, header = {}, method = 'get', queryString } = request
    const options = { ...request.others, headers: header }
    dropEmptyValues(queryString)
    switch (method) {
      case 'get':
      case 'delete':
        return httpClient[method]<Reply>(url, queryString, options)
      case 'post':
      case 'put':
        return httpClient[method]<Reply>(url, queryString, await bodyOf(request), options)
      case 'upload':
        return httpClient.upload<Reply>(url, queryString, request.body as FormData, options)
      default:
        return undefined
    }
  }
}

HttpInjector.inject(HttpImpl)
