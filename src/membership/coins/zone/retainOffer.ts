import { StorageUtilKeys } from '../../../foundation/storage/storageKeys'
import { storageUtil } from '../../../foundation/storage/storageUtil'
import { DAY, formatTimeStampToDate } from '../../../foundation/util/time'

/** A leaving shopper is asked to stay once a day. Answers whether that is now, and then counts today as used. */
export async function takeRetainOffer() {
  const key = StorageUtilKeys.LANCOIN_POPUP
  const today = formatTimeStampToDate(Date.now())
  try {
    const lastDay = await storageUtil.load<string>(key, () => undefined, { syncInBackground: false })
    if (lastDay && today <= lastDay) return false
    await storageUtil.save(key, today, DAY)
    return true
  } catch {
    // A value that the device refused would still be remembered for this run.
    storageUtil.remove(key)
    return false
  }
}
