import { idsOf, type Route, refuse, resetSamples, type ServiceRequest, servicePath, userOf } from './route'
import { isOutdated } from './tokens'

const modules = import.meta.glob<{ routes: Route[] }>('./routes/*.ts', { eager: true })
const routes = Object.values(modules).flatMap((module) => module.routes)

for (const [index, route] of routes.entries()) {
  const twin = routes.findIndex((other) => other.name === route.name)
  if (twin !== index) throw new Error(`two services answer ${route.name}`)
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

const json = (status: number, value: unknown): RawReply => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8' },
  text: JSON.stringify(value)
})

/** Only a whole address counts as a picture from the network, also inside the JSON texts of a reply. */
const withWholePictures = (reply: RawReply, host?: string): RawReply =>
  host ? { ...reply, text: reply.text.replaceAll('/services/pictures/', `http://${host}/services/pictures/`) } : reply

function readBody(text?: string) {
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Answers one call of the shop: over HTTP behind `npm start`, and directly in tests. */
export async function answer({ method, url, headers, body }: RawRequest): Promise<RawReply> {
  const [address = '', search = ''] = url.split('?')
  const path = servicePath(address)
  const params = new URLSearchParams(search)
  const query = Object.fromEntries(params)
  if (isOutdated(query.token)) return json(200, refuse(919, '登录已过期，请重新登录'))
  const queryLists = Object.fromEntries([...params.keys()].map((key) => [key, params.getAll(key)]))
  for (const route of routes) {
    const ids = idsOf(route, path, query)
    if (!ids) continue
    const request: ServiceRequest = {
      method,
      path,
      query,
      queryLists,
      headers,
      body: readBody(body),
      user: userOf(query)
    }
    const reply = await route.answer(request, ...ids)
    return isRawReply(reply) ? reply : withWholePictures(json(200, reply), headers.host)
  }
  return json(404, { message: `no service answers ${path}` })
}

const isRawReply = (reply: unknown): reply is RawReply =>
  typeof reply === 'object' && reply !== null && 'status' in reply && 'text' in reply

/** All sample data as it was at the start. */
export const resetServices = resetSamples
