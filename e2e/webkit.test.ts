import { afterAll, beforeAll, beforeEach, expect, inject, test } from 'vitest'
import { sceneSamples } from '../simulator/scenes/samples'
import { newWorld } from '../simulator/services/world'
import { faultsOf } from './screenFaults'
import { serveShop } from './shopServer'
import { launchWebKit } from './webKit'

/** Without a graphics processor WebKit draws slowly, above all where other work runs. */
const PATIENCE = 60_000

/** The samples that a phone opens. */
const stops = sceneSamples
  .filter(({ hosts }) => hosts?.join() !== 'fridge')
  .map((sample) => ({ ...sample, kind: sample.hosts?.includes('android') ? 'android' : 'ios' }))
  .filter((_, index) => index % inject('legs') === inject('leg'))

/** Runs in the phone before the shop: a new phone, which keeps its errors. */
function startUp() {
  const complaints: string[] = []
  Object.assign(window, { complaints })
  // The browser's word for a size that changed once more while it was being told. It tells the rest in the next frame.
  const isNotice = (message: string) => message.startsWith('ResizeObserver loop')
  addEventListener('error', ({ message }) => isNotice(message) || complaints.push(message))
  addEventListener('unhandledrejection', ({ reason }) => complaints.push(String(reason)))
  console.error = (...words: unknown[]) => complaints.push(words.join(' '))
  localStorage.clear()
  const kind = new URLSearchParams(location.search).get('kind')
  localStorage.setItem('host', JSON.stringify({ kind, version: '5.19.0', userId: '10001' }))
}

let webKit: Awaited<ReturnType<typeof launchWebKit>>
let server: Awaited<ReturnType<typeof serveShop>>
const refusals: string[] = []

beforeAll(async () => {
  server = await serveShop((error) => refusals.push(error.message), startUp)
  webKit = await launchWebKit()
})
afterAll(async () => {
  await webKit?.close()
  server?.close()
})
beforeEach(newWorld)

/** Runs in the phone. */
const countRequests = () => performance.getEntriesByType('resource').length

async function untilQuiet() {
  let before = -1
  const hasAsked = async () => {
    const now = await webKit.run(countRequests)
    const isMore = now !== before
    before = now
    return isMore
  }
  await expect.poll(hasAsked, { interval: 500, timeout: PATIENCE }).toBe(false)
}

/** Runs in the phone: how far the page has scrolled. Only what fills most of the screen is the page. */
const startOf = () =>
  Math.max(
    ...[...document.querySelectorAll('.shop-view[data-state="front"] *')]
      .filter(({ clientHeight, clientWidth }) => clientHeight > innerHeight / 2 && clientWidth > innerWidth / 2)
      .map(({ scrollTop }) => scrollTop)
  )

const complaintsOf = () => (window as unknown as { complaints: string[] }).complaints

test.each(stops)(
  '$id opens in WebKit',
  async (stop) => {
    await webKit.open(`${server.address}phone.html?kind=${stop.kind}&${stop.id}#scene/${stop.id}`)
    const faults = () => expect.poll(() => faultsOf(webKit.run, stop), { timeout: PATIENCE })
    await faults().toEqual([])
    await untilQuiet()
    await faults().toEqual([])
    expect(await webKit.run(complaintsOf)).toEqual([])
    expect(refusals.splice(0)).toEqual([])
    expect(await webKit.run(startOf), 'the page starts at its top').toBe(0)
  },
  3 * PATIENCE
)
