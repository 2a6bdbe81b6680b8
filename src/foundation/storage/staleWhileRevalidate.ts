import type { StorageKey } from '../inject/points'
import { storageUtil } from './storageUtil'

/**
 * Shows the stored copy at once, then the fresh value, which becomes the next copy once `apply` has taken it without an
 * error. A fetch that answers nothing leaves the copy as it is; one that fails passes its failure on. `isWanted` tells
 * whether the page still waits for this very value.
 */
export async function staleWhileRevalidate<Value>(
  key: StorageKey,
  fetch: () => Promise<Value | undefined>,
  apply: (value: Value, isStored: boolean) => void,
  isWanted = () => true
) {
  const stored = await storageUtil.load<Value>(key, () => undefined)
  if (!isWanted()) return
  const fetching = fetch()
  if (stored !== undefined) tryCopy(() => apply(stored, true))
  const fresh = await fetching
  if (fresh === undefined || !isWanted()) return
  const copy = structuredClone(fresh)
  apply(fresh, false)
  storageUtil.cache(key, copy)
}

/** A copy that an older version of the shop has stored may not fit any more. The fresh value is on its way. */
function tryCopy(show: () => void) {
  try {
    show()
  } catch {}
}
