import type { Query } from '../types'

type Pair = [key: string, value: string | null]

/** The keys in ascending order. A list counts as its values under the same key; a missing value as no key at all. */
export const queryPairs = (query: Query): Pair[] =>
  Object.keys(query)
    .sort()
    .flatMap((key) => [query[key]].flat().map((value) => [key, value] as const))
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => [key, value === null ? null : String(value)])

/** Half a character, as a text cut off in an emoji has it, would throw. */
const encode = (text: string) =>
  encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\uFFFD')).replace(
    /[!'()*]/g,
    (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`
  )

/** The one form in which a query is sent and signed: the services sign it again and compare. */
export const encodeQuery = (query: Query) =>
  queryPairs(query)
    .map(([key, value]) => (value === null ? encode(key) : `${encode(key)}=${encode(value)}`))
    .join('&')

/** The address may have a query of its own, or end with an open one. */
export function withQuery(address: string, query: Query) {
  const text = encodeQuery(query)
  if (!text) return address
  if (/[?&]$/.test(address)) return address + text
  return `${address}${address.includes('?') ? '&' : '?'}${text}`
}
