export type Id = string | number

/**
 * An id may come from a link: written raw, "../" in it reaches any path of the gateway. Half a character would throw, and
 * a browser climbs at ".." also when it is encoded, so such an id names nothing.
 */
export function encoded(id: Id) {
  const text = String(id).replace(/\p{Surrogate}/gu, '\uFFFD')
  return /^\.{1,2}$/.test(text) ? '' : encodeURIComponent(text)
}
