import { storageUtil } from '../../foundation/storage/storageUtil'

/** Whether the guide or hint with this storage key has ever been shown on this device. */
export const wasShown = async (key: string) => (await storageUtil.load(key).catch(() => undefined)) === 1

export const noteShown = (key: string) => void storageUtil.save(key, 1, null)

/** Answers yes once on each device. */
export async function isFirstShow(key: string) {
  if (await wasShown(key)) return false
  noteShown(key)
  return true
}
