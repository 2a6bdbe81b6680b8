import { idsOf, type Route, resetSamples, type ServiceRequest, servicePath, userOf } from './route'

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
}

const json = (status: number, value: unknown): RawReply => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8' },
  text: JSON.stringify(value)
})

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
    return isRawReply(reply) ? reply : json(200, reply)
  }
  return json(404, { message: `no service answers ${path}` })
}

const isRawReply = (reply: unknown): reply is RawReply =>
  typeof reply === 'object' && reply !== null && 'status' in reply && 'text' in reply

/** All sample data as it was at the start. */
export const resetServices = resetSamples
