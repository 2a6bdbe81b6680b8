interface Options {
  encode?: boolean
}

interface Address {
  url?: unknown
  query?: unknown
  options?: Options
}

/** Addresses and their queries. Keys stand in an address as they are; only values are encoded. */
export class UrlUtil {
  static parseUrl(address: unknown, { decode = true } = {}) {
    if (typeof address !== 'string') return { url: '', query: {} as Record<string, string> }
    const [url = '', search = ''] = address.split('?')
    const pairs = search
      .split('&')
      .filter(Boolean)
      .map((piece) => {
        const [key = '', value = ''] = piece.split('=')
        return [key, decode ? UrlUtil.decode(value) : value]
      })
    return { url, query: Object.fromEntries(pairs) as Record<string, string> }
  }

  /** Appends the query to what the address has already. Answers nothing without an address or for another kind of query. */
  static stringifyUrl(address: Address & { url: string; query?: object }, options?: Options): string
  static stringifyUrl(address: Address, options?: Options): string | undefined
  static stringifyUrl({ url, query = {}, options: own }: Address, options?: Options) {
    if (typeof url !== 'string' || !UrlUtil._isJson(query)) return undefined
    const { encode } = { encode: true, ...own, ...options }
    const pairs = Object.entries(query).map(([key, value]) => `&${key}=${encode ? UrlUtil.encode(value) : value}`)
    const [path, search] = url.split('?')
    return search === undefined ? `${path}?${pairs.join('').slice(1)}` : `${path}?${search}${pairs.join('')}`
  }

  /** Half a character, as a text cut off in an emoji has it, would throw. */
  static encode(value: unknown) {
    return encodeURIComponent(String(value).replace(/\p{Surrogate}/gu, '\uFFFD'))
  }

  /** A text with a broken escape comes back as it is. */
  static decode(value: string) {
    try {
      return decodeURIComponent(value)
    } catch {
      return value
    }
  }

  static _isJson(value: unknown): value is Record<string, unknown> {
    return Object.prototype.toString.call(value) === '[object Object]'
  }
}

/** Gives a function that appends parameters, in their order. */
export const urlHandler = (url: string) => (parameters: object) => UrlUtil.stringifyUrl({ url, query: parameters })

/** The services write a picture's size into its address. Answers nothing unless both sides are there. */
export function imageSizeFromUrl(url: unknown) {
  const { width, height } = UrlUtil.parseUrl(url).query
  const size = { width: Number(width), height: Number(height) }
  return size.width > 0 && size.height > 0 ? size : undefined
}
