import { vi } from 'vitest'
import { type HttpRequest, http } from '../src/toolkit/http'
import { answer, newWorld } from './services'

async function sendToServices({ method, url, headers = {}, body }: HttpRequest) {
  if (typeof body !== 'object') return answer({ method, url, headers, body })
  const form = new Response(body)
  const type = form.headers.get('content-type') ?? ''
  return answer({ method, url, headers: { ...headers, 'content-type': type }, body: await form.text() })
}

/** Lets the shop call its services without a network. They get a new world; the answer tells what was sent. */
export function connectServices() {
  newWorld()
  return vi.spyOn(http, 'send').mockImplementation(sendToServices)
}

/** For a whole file. A spy is taken off before each test, and what the shop sends then would go out to the network. */
export function replaceNetwork() {
  newWorld()
  http.send = sendToServices
}
