/*
 * Checks which addresses the web view opens and whose messages reach `onMessage`. The table needs
 * `webAddress` alone, while the second test renders the view and sends message events to the
 * window it listens on.
 */
import { render } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { WebView, webAddress } from './WebView'

test.each([
  ['https://shop.example/a?b=1', 'https://shop.example/a?b=1'],
  ['/services/page', `${location.origin}/services/page`],
  ['javascript:alert(1)', undefined],
  ['data:text/html,x', undefined],
  ['', undefined]
])('the address "%s" opens %s', (url, opened) => {
  expect(webAddress(url)?.href).toBe(opened)
})

test('only the page in the frame is heard, and only while it is the one that was opened', () => {
  const frame = new EventTarget() as Window
  // The view compares each message's source with `contentWindow`, so the getter must return the
  // same object that `say` passes.
  vi.spyOn(HTMLIFrameElement.prototype, 'contentWindow', 'get').mockReturnValue(frame)
  const { settings } = (window as unknown as { happyDOM: { settings: { fetch: object } } }).happyDOM
  // An empty answer keeps the frame's request off the network.
  Object.assign(settings.fetch, { interceptor: { beforeAsyncRequest: async () => new Response('') } })
  const heard: unknown[] = []
  render(<WebView url="https://shop.example/a" onMessage={(message) => heard.push(message)} />)
  const say = (data: string, source: Window, origin: string) =>
    window.dispatchEvent(new MessageEvent('message', { data, source, origin }))
  say('page', frame, 'https://shop.example')
  say('another window', window, 'https://shop.example')
  say('another page', frame, 'https://elsewhere.example')
  expect(heard).toEqual(['page'])
})
