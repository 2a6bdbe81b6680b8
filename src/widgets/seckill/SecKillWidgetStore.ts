/*
 * Fetches campaign details and hands them to the caller's callback, keeping only the answer to the
 * latest request.
 */
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { SecKillDefDetail } from './WidgetHandlerSecKill'

declare global {
  interface PortableApiResults {
    GET_DEF_DETAILS: SecKillDefDetail[] | null
  }
}

export class SecKillWidgetStore extends PortableBaseStore {
  private readonly begin = latestGuard()

  /** A failure calls nobody, and answers false. */
  async getDefDetails(defIds: string[], onResult: (details: SecKillDefDetail[]) => void) {
    // Taken before the wait, so that a later call can outdate this one.
    const isLatest = this.begin()
    const { ok, result, desc, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_DEF_DETAILS,
        queryString: { defIds },
        others: { modalLoading: false }
      })
    )
    // An outdated answer is dropped without a callback, and true keeps it from counting as a
    // failure.
    if (!isLatest()) return true
    if (ok) {
      // The callback gets an array without empty entries, even when the result is null.
      onResult(Array.isArray(result) ? result.filter(Boolean) : [])
      this._cleanError()
    } else this._handleError(desc ?? error)
    return ok
  }
}
