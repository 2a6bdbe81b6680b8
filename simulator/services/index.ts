import {
  idsOf,
  type RawReply,
  type RawRequest,
  Refusal,
  type Route,
  refuse,
  type ServiceRequest,
  servicePath,
  userOf
} from './route'
import { isOutdated } from './tokens'
import { isAt, noteCall, troubles } from './traffic'
import { clock, letTimePass } from './world'

export { newWorld } from './world'

const files = import.meta.glob<{ routes: Route[] }>(['./routes/*.ts', '!**/*.test.ts'], { eager: true })

const idsInPath = ({ name }: Route) => name.split('*').length - 1

/** Where several fit a path, the first counts: "orders/count.json" stands before "orders/*.json". */
export const routes = Object.entries(files)
  .flatMap(([file, module]) => module.routes.map((route) => ({ ...route, file })))
  .sort((a, b) => idsInPath(a) - idsInPath(b) || b.name.length - a.name.length)

/** The catalogues know some paths by two names, but a path has one owner. */
export const ownersOf = ({ name }: Route) => routes.filter((other) => other.name === name).map(({ file }) => file)

function routeOf(path: string) {
  const route = routes.find((one) => one.path.test(path))
  const owners = route ? ownersOf(route) : []
  if (owners.length > 1) throw new Error(`${path} is answered by ${owners.join(' and ')}`)
  return route
}

const json = (status: number, value: unknown): RawReply => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8' },
  text: JSON.stringify(value)
})

/** An address that a shopper has sent back, such as that of an upload, has its host already. */
const PICTURES = /(http:\/\/[\w.:-]+)?\/services\/pictures\//g

/** Only a whole address counts as a picture from the network, also inside the JSON texts of a reply. */
const withWholePictures = (reply: RawReply, host?: string): RawReply =>
  host ? { ...reply, text: reply.text.replaceAll(PICTURES, `http://${host}/services/pictures/`) } : reply

function readBody(text?: string) {
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

function read({ method, url, headers, body }: RawRequest): ServiceRequest {
  const [address = '', search = ''] = url.split('?')
  const params = new URLSearchParams(search)
  const query = Object.fromEntries(params)
  const queryLists = Object.fromEntries([...params.keys()].map((key) => [key, params.getAll(key)]))
  return { method, path: servicePath(address), query, queryLists, headers, body: readBody(body), user: userOf(query) }
}

async function run(route: Route | undefined, request: ServiceRequest): Promise<RawReply> {
  const { path, query, headers } = request
  if (isOutdated(query.token)) return json(200, refuse(919, '登录已过期，请重新登录'))
  if (!route) return json(404, { message: `no service answers ${path}` })
  try {
    // Only a service that waits is waited for: the records may have changed again by the next turn.
    const answered = route.answer(request, ...(idsOf(route, path, query) ?? []))
    const reply = answered instanceof Promise ? await answered : answered
    return isRawReply(reply) ? reply : withWholePictures(json(200, reply), headers.host)
  } catch (error) {
    if (error instanceof Refusal) return json(200, refuse(error.code, error.message))
    throw error
  }
}

/** Answers one call of the shop: over HTTP behind `npm start` and in browser tests, and directly in unit tests. */
export async function answer(raw: RawRequest): Promise<RawReply> {
  letTimePass()
  const request = read(raw)
  const route = routeOf(request.path)
  const trouble = troubles.current.filter(({ at }) => isAt(at, { request, route: route?.name })).at(-1)
  noteCall({ request, route: (route ?? trouble?.at)?.name })
  const pass = (by: Route | undefined = route) => run(by, request)
  const date = new Date(clock.now()).toUTCString()
  const reply = await (trouble ? trouble.meet(pass) : pass())
  return { ...reply, headers: { ...reply.headers, date } }
}

const isRawReply = (reply: unknown): reply is RawReply =>
  typeof reply === 'object' && reply !== null && 'status' in reply && 'text' in reply
