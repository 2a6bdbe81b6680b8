import type { AddressOf, IsDeclared, ReplyOf } from '../../src/foundation/net/results'
import { addressOf } from '../../src/foundation/net/runtimeEnv'
import { serviceAddresses } from '../../src/settings'
import { type Person, readToken } from '../people'

/** One request as a service sees it. */
export interface ServiceRequest {
  method: string
  /** Path without base address and query. */
  path: string
  query: Record<string, string>
  /** All values of each key, for one that is sent more than once. */
  queryLists: Record<string, string[]>
  headers: Record<string, string>
  // biome-ignore lint/suspicious/noExplicitAny: each service reads its own body
  body: any
  user?: Person
}

export interface RawRequest {
  method: string
  /** Address with its query. */
  url: string
  headers: Record<string, string>
  body?: string
}

export interface RawReply {
  status: number
  headers: Record<string, string>
  text: string
  /** "latin1" for a file whose text has one character for each byte. */
  encoding?: BufferEncoding
}

type Answer<Reply = unknown> = (request: ServiceRequest, ...ids: string[]) => Reply | Promise<Reply>

/** The mark is a type only. Without it `succeed(null)` would pass for a refusal. */
type Refused = { mobBaseRes: { code: number; desc: string; result: null; isRefusal: true } }

/** What the shop has declared for an address is what its service has to answer, unless it refuses. */
type Served<Url> = IsDeclared<Url> extends true ? ReplyOf<Url> | Refused | Refused['mobBaseRes'] | RawReply : unknown

/** An address of an endpoint catalogue, or the operation that builds it from ids. */
type Endpoint = string | ((...ids: string[]) => string)

export interface Route {
  /** The path, with * for each id. */
  name: string
  path: RegExp
  /** Where each id of the endpoint stands: in the path in this order, or under a key of the query. */
  ids: (string | number)[]
  answer: Answer
}

const MARKS = ['~0~', '~1~']

/** "/services/prod/mall/orders/7.json" is "mall/orders/7.json" in every environment. */
export const servicePath = (address: string) =>
  addressOf(address, serviceAddresses.PROD).replace(/^(https?:\/\/[^/]+)?\/services\/(prod|dev|uat|sit)\//, '')

const literal = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

export const serve = <Named extends Endpoint>(endpoint: Named, answer: Answer<Served<AddressOf<Named>>>): Route => ({
  ...patternOf(endpoint),
  answer
})

/** How the requests of an endpoint are known. */
export function patternOf(endpoint: Endpoint): Omit<Route, 'answer'> {
  const address = typeof endpoint === 'string' ? endpoint : endpoint(...MARKS)
  const [path = '', query = ''] = servicePath(address).split('?')
  const inQuery = new URLSearchParams(query)
  const inPath: string[] = path.match(/~\d~/g) ?? []
  const ids = MARKS.flatMap((mark): (string | number)[] => {
    if (inPath.includes(mark)) return [inPath.indexOf(mark)]
    const key = [...inQuery].find(([, value]) => value === mark)?.[0]
    return key ? [key] : []
  })
  const pattern = new RegExp(`^${literal(path).replace(/~\d~/g, '([^/]+)')}$`)
  return { name: path.replace(/~\d~/g, '*'), path: pattern, ids }
}

/** The ids of an address that this route answers, decoded and in the order of its endpoint. */
export function idsOf(route: Route, path: string, query: Record<string, string>) {
  const found = route.path.exec(path)
  return (
    found &&
    route.ids.map((place) =>
      typeof place === 'string' ? (query[place] ?? '') : decodeURIComponent(found[place + 1] ?? '')
    )
  )
}

type Succeeded<Result, More = unknown> = { mobBaseRes: { code: number; desc: string; result: Result } & More }

/** `more` stands beside the result. The `mobBaseRes` of this alone is a flat reply. */
export function succeed(): Succeeded<undefined>
export function succeed<Result>(result: Result): Succeeded<Result>
export function succeed<Result, More extends object>(result: Result, more: More): Succeeded<Result, More>
export function succeed(result?: unknown, more?: object) {
  return { mobBaseRes: { code: 100, desc: '', result, ...more } }
}

export const refuse = (code: number, desc: string) => ({ mobBaseRes: { code, desc, result: null } }) as Refused

/** Thrown at any depth of a service, it reaches the shop as a refusal. */
export class Refusal extends Error {
  constructor(
    desc: string,
    readonly code = 500
  ) {
    super(desc)
  }
}

/** Who asks, for a service that refuses visitors. */
export function signedIn({ user }: Pick<ServiceRequest, 'user'>) {
  if (!user) throw new Refusal('请先登录', 401)
  return user
}

/** The ids under a key of the query, be they joined with commas or sent one by one. */
export const idsIn = ({ queryLists }: ServiceRequest, key: string) =>
  (queryLists[key] ?? []).flatMap((ids) => ids.split(',')).filter(Boolean)

/** A drawing as an address that a reply can carry. */
export const pictureAddress = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`

/** What a service calls the number and the size of a page, in the query or the body. */
export interface PageKeys {
  page?: string
  size?: string
  /** The number of the first page. */
  first?: number
}

/** The page of a list that a request asks for, with the counters that the list stores read. */
export function pageOf<Item>(all: Item[], { path, query, body }: ServiceRequest, keys: PageKeys = {}) {
  const { page: pageKey = 'pageNum', size: sizeKey = 'pageSize', first = 1 } = keys
  const asked = { ...query, ...(body && typeof body === 'object' ? body : {}) }
  // Answering with the first page would hide that the shop and the service name the page differently.
  if (asked[pageKey] === undefined) throw new Error(`${path} was asked without ${pageKey}`)
  const size = Number(asked[sizeKey]) || 10
  const start = Math.max(0, Number(asked[pageKey]) - first) * size
  return { list: all.slice(start, start + size), totalCount: all.length, totalPageNum: Math.ceil(all.length / size) }
}

export const succeedWithPage = <Item>(all: Item[], request: ServiceRequest, keys?: PageKeys) =>
  succeed(pageOf(all, request, keys))

export const userOf = (query: Record<string, string>) => readToken(query.token)?.who
