import { SHARE_DOMAIN } from '../../foundation/net/hostAddresses'
import { UrlUtil } from '../../foundation/util/UrlUtil'
import { contentAddress, ownWebSites } from '../../settings'
import { schemeOf, webAddress } from '../../toolkit/WebView'

/** Over plain http anybody on the way could read the token. The shop's own server knows it anyway. */
const isSafe = (origin: string) => origin.startsWith('https:') || origin === webAddress('/')?.origin

export const ownOrigins = () =>
  [...ownWebSites, SHARE_DOMAIN, ...Object.values(contentAddress)]
    .flatMap((site) => webAddress(site)?.origin ?? [])
    .filter(isSafe)

/** Only these pages learn who is signed in, and only they are obeyed. */
export const isOwnPage = (address?: string) => isOwnOrigin(webAddress(address)?.origin ?? '')

/** An origin is no address: that of a "data:" page is "null", which would be read as a path on the shop's host. */
export const isOwnOrigin = (origin: string) => ownOrigins().includes(origin)

/** An old link to one of the own pages: over plain http it would not know the shopper. */
export function securePage(address: string) {
  const secure = address.replace(/^\s*http:/i, 'https:')
  return !isOwnPage(address) && isOwnPage(secure) ? secure : address
}

/** These would run, or show local files, in the shop's name. */
const BARRED_SCHEMES = ['javascript', 'data', 'blob', 'file', 'about']

/** Who gets an address: the web view, another app by way of the system, or nobody. */
export function openerOf(address: string) {
  const scheme = schemeOf(address)
  if (scheme === 'http' || scheme === 'https') return 'webView'
  return !scheme || BARRED_SCHEMES.includes(scheme) ? 'nobody' : 'system'
}

/** A page that routes by its fragment ("#/…") reads its query there; any other fragment stays at the end. */
export function appendFields(address: string, fields: object) {
  const [, start = '', anchor = ''] = /^([^#]*(?:#\/.*)?)(.*)$/s.exec(address) ?? []
  const query = Object.entries(fields)
    .filter(([, value]) => value != null)
    .map(([name, value]) => `${name}=${UrlUtil.encode(value)}`)
  const hasQuery = start.slice(start.indexOf('#') + 1).includes('?')
  return `${start}${hasQuery ? '&' : '?'}${query.join('&')}${anchor}`
}
