import { vi } from 'vitest'
import { http } from '../src/toolkit/http'
import { answer, resetServices } from './services'

/** Lets the shop call its services without a network. The answer tells what was sent. */
export function connectServices() {
  resetServices()
  return vi.spyOn(http, 'send').mockImplementation(async ({ method, url, headers = {}, body }) => {
    if (typeof body !== 'object') return answer({ method, url, headers, body })
    const form = new Response(body)
    const type = form.headers.get('content-type') ?? ''
    return answer({ method, url, headers: { ...headers, 'content-type': type }, body: await form.text() })
  })
}
