/*
 * Throws a TypeError for a value that can't be used as a countdown day, a list of them or a list
 * of devices. A list goes through checkRecords first, and its entries are looked at after that.
 */
import { checkRecords } from '../../foundation/net/checks'
import type { CountdownDay, CountdownDevice } from './CountdownDay'

const isTextOrAbsent = (value: unknown) => value == null || typeof value === 'string'

/** Any field may be missing, but one that is drawn or edited has to be of its kind. */
export function checkDay(result: unknown) {
  // null passes this line, as its type is 'object' too, but then the destructuring throws a
  // TypeError.
  if (typeof result !== 'object' || Array.isArray(result)) throw new TypeError('No countdown day')
  const { name, deviceName, days, syncDidList } = result as CountdownDay
  // A missing days counts as 0 and a missing syncDidList as an empty list, so absence passes.
  const isReadable =
    [name, deviceName].every(isTextOrAbsent) && typeof (days ?? 0) !== 'object' && Array.isArray(syncDidList ?? [])
  if (!isReadable) throw new TypeError('Unreadable countdown day')
}

export function checkDays(result: unknown) {
  checkRecords(result)
  for (const day of result as unknown[]) checkDay(day)
}

export function checkDevices(result: unknown) {
  checkRecords(result)
  // Unlike the name, did has to be there.
  if ((result as CountdownDevice[]).some(({ did, deviceName }) => did == null || !isTextOrAbsent(deviceName)))
    throw new TypeError('Unreadable device')
}
