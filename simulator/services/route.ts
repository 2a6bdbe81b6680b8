import { type Person, readToken } from '../people'

/** One request as a service sees it. */
export interface ServiceRequest {
  method: string
  /** Path without base address and query. */
  path: string
  query: Record<string, string>
  /** Keys that were sent more than once. */
  queryLists: Record<string, string[]>
  headers: Record<string, string>
  // biome-ignore lint/suspicious/noExplicitAny: each service reads its own body
  body: any
  user?: Person
}

type Answer = (request: ServiceRequest, ...ids: string[]) => unknown

/** An address of an endpoint catalogue, or the operation that builds it from ids. */
type Endpoint = string | ((...ids: string[]) => string)

export interface Route {
  name: string
  path: RegExp
  /** Where each id of the endpoint stands: in the path in this order, or under a key of the query. */
  ids: (string | number)[]
  answer: Answer
}

const MARKS = ['~0~', '~1~']

/** "/services/prod/mall/orders/7.json" is "mall/orders/7.json" in every environment. */
export const servicePath = (address: string) =>
  address.replace(/^(https?:\/\/[^/]+)?\/services\/(prod|dev|uat|sit)\//, '')

const literal = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

export function serve(endpoint: Endpoint, answer: Answer): Route {
  const address = typeof endpoint === 'string' ? endpoint : endpoint(...MARKS)
  const [path = '', query = ''] = servicePath(address).split('?')
  const inQuery = new URLSearchParams(query)
  const inPath: string[] = path.match(/~\d~/g) ?? []
  const ids = MARKS.flatMap((mark): (string | number)[] => {
    if (inPath.includes(mark)) return [inPath.indexOf(mark)]
    const key = [...inQuery].find(([, value]) => value === mark)?.[0]
    return key ? [key] : []
  })
  return { name: path, path: new RegExp(`^${literal(path).replace(/~\d~/g, '([^/]+)')}$`), ids, answer }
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

export const succeed = (result?: unknown, more?: object) => ({ mobBaseRes: { code: 100, desc: '', result, ...more } })
export const refuse = (code: number, desc: string) => ({ mobBaseRes: { code, desc, result: null } })

/** A drawing as an address that a reply can carry. */
export const pictureAddress = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`

/** One page of a list, as the list stores read it. */
export function succeedWithPage<Item>(all: Item[], { query, body }: ServiceRequest) {
  const asked = { ...query, ...(body && typeof body === 'object' ? body : {}) }
  const size = Number(asked.pageSize) || 10
  const page = Number(asked.pageNum) || 1
  const list = all.slice((page - 1) * size, page * size)
  return succeed({ list, totalCount: all.length, totalPageNum: Math.ceil(all.length / size) })
}

const samples = new Set<() => void>()

/** Sample data that requests change. A reset makes it anew. */
export function sample<Data>(make: () => Data) {
  const held = { current: make() }
  samples.add(() => {
    held.current = make()
  })
  return held
}

export function resetSamples() {
  for (const reset of samples) reset()
}

export const userOf = (query: Record<string, string>) => readToken(query.token)?.who
