import { HttpInstanceGetter } from '../inject/points'
import type { Query, RequestOptions } from '../types'
import { VerifyUtil } from '../util/VerifyUtil'
import { PagedList } from './PagedList'

/** Loads a list through the injected HTTP service, with the page in query and body alike. */
// biome-ignore lint/suspicious/noExplicitAny: many lists hold what their service sends
export class PortableListAdapter<Item = any> extends PagedList<Item> {
  /** A size out of a link is a text, which doesn't count. 0 asks for the number of items alone. */
  protected override postPageSize(pageSize?: number | null) {
    return VerifyUtil.isPureNumber(pageSize) ? pageSize : super.postPageSize()
  }

  protected send(url: string, paging: Query, others?: RequestOptions) {
    // Without a service nothing is asked, which is no failure.
    return HttpInstanceGetter.getInstance()?.fetch({
      method: this.method,
      url,
      body: { ...this.body, ...paging },
      queryString: { ...this.params, ...paging },
      others
    })
  }
}
