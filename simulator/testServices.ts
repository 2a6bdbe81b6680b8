import { vi } from 'vitest'
import { http } from '../src/toolkit/http'
import { answer, newWorld } from './services'

/** Lets the shop call its services without a network. They get a new world; the answer tells what was sent. */
export function connectServices() {
  newWorld()
  return vi.spyOn(http, 'send').mockImplementation(async ({ method, url, headers = {}, body }) => {
    if (typeof body !== 'object') return answer({ method, url, headers, body })
    const form = new Response(body)
    const type = form.headers.get('content-type') ?? ''
    return answer({ method, url, headers: { ...headers, 'content-type': type }, body: await form.text() })
  })
}
