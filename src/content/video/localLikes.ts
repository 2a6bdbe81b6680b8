import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import type { Id } from '../../foundation/util/ids'
import { DAY } from '../../foundation/util/time'

const KEY = StorageUtilKeys.USER_VIDEO_COLLECT
const LIFETIME = 30 * DAY

/** The videos that a visitor has liked on this device, in the order of the likes. */
export async function loadLocalLikes(mustRead = false): Promise<Id[]> {
  const stored = await storageUtil.load(KEY, () => [], { mustRead, syncInBackground: false })
  return Array.isArray(stored) ? stored : []
}

async function change(id: Id, doLike: boolean) {
  const before = await loadLocalLikes(true)
  const after = doLike ? [...new Set([...before, id])] : before.filter((liked) => liked !== id)
  if (after.length) storageUtil.save(KEY, after, LIFETIME)
  else storageUtil.remove(KEY)
}

let changes = Promise.resolve()

/** One after the other: two changes that read the same list would lose the first. */
export function keepLocalLike(id: Id, doLike: boolean) {
  changes = changes.then(() => change(id, doLike)).catch(console.warn)
  return changes
}
