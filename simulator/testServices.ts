import { vi } from 'vitest'
import { http } from '../src/toolkit/http'
import { answer, resetServices } from './services'

/** Lets the shop call its services without a network. The answer tells what was sent. */
export function connectServices() {
  resetServices()
  return vi
    .spyOn(http, 'send')
    .mockImplementation(({ method, url, headers = {}, body }) =>
      answer({ method, url, headers, body: typeof body === 'string' ? body : undefined })
    )
}
