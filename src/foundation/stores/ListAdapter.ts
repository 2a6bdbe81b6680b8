import { httpClient } from '../net/httpClient'
import type { Query, RequestOptions } from '../types'
import { PagedList } from './PagedList'

/** Loads a list through the shop's own client. */
// biome-ignore lint/suspicious/noExplicitAny: many lists hold what their service sends
export class ListAdapter<Item = any> extends PagedList<Item> {
  protected send(url: string, paging: Query, options?: RequestOptions) {
    return this.method === 'post'
      ? httpClient.post(url, {}, { ...this.body, ...paging }, options)
      : httpClient.get(url, { ...this.params, ...paging }, options)
  }
}
