import { act } from '@testing-library/react'
import { vi } from 'vitest'

/** Stands in for the page in a web view, which unit tests don't load. Call it before the view is drawn. */
export function fakeWebPage() {
  const { settings } = (window as unknown as { happyDOM: { settings: { fetch: object } } }).happyDOM
  Object.assign(settings.fetch, { interceptor: { beforeAsyncRequest: async () => new Response('') } })
  /** What the shop has posted to it. */
  const heard: unknown[] = []
  const source = Object.assign(new EventTarget(), { postMessage: (text: string) => heard.push(JSON.parse(text)) })
  vi.spyOn(HTMLIFrameElement.prototype, 'contentWindow', 'get').mockReturnValue(source as unknown as Window)
  const address = () => document.querySelector('iframe')?.getAttribute('src')
  return {
    heard,
    /** Waits for the view to have one. */
    address: () => vi.waitUntil(address, { timeout: 20_000, interval: 5 }),
    /** A text goes out as it is. */
    say(message: object | string, origin = location.origin) {
      const data = typeof message === 'string' ? message : JSON.stringify(message)
      return act(
        async () =>
          void dispatchEvent(new MessageEvent('message', { data, origin, source: source as unknown as Window }))
      )
    }
  }
}
