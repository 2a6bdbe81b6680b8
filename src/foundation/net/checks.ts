import type { ResultPage } from './results'

/** For the `check` of a request whose result is a list with entries of this type. */
const listOf = (type: 'object' | 'string') => (result: unknown) => {
  if (!Array.isArray(result) || result.some((entry) => typeof entry !== type))
    throw new TypeError(`No list of ${type}s`)
}

export const checkRecords = listOf('object')
export const checkTexts = listOf('string')

export function checkRecord(result: unknown) {
  if (typeof result !== 'object' || Array.isArray(result)) throw new TypeError('No record')
}

/** The parts that are written behind one another where goods are to be delivered. */
export const checkAddress = (record: object) => {
  const { fullDivisionName, newFullDivisionName, address } = record as Record<string, unknown>
  checkTexts([fullDivisionName ?? '', newFullDivisionName ?? '', address ?? ''])
}

/** A page without a list is an empty one. */
export const checkPage = (result: unknown) => checkRecords((result as ResultPage<unknown>).list ?? [])

export function checkCount(result: unknown) {
  if (typeof result === 'object' || !(Number(result) >= 0)) throw new TypeError('No count')
}
