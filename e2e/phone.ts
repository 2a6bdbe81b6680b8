import type { BrowserContext, ConsoleMessage, Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { type HostSettings, hosts } from '../simulator/host/settings'
import { api, portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { layoutPage } from '../simulator/services/routes/layout'
import { newWorld } from '../simulator/services/world'
import { world } from '../simulator/testWorld'
import { watchRequests } from '../tools/quiet.js'
import { startBrowser } from './environment'
import { closePages, openPage } from './profiles'
import { serveShop } from './shopServer'

export { world }

let popupsHeld: (() => void)[] = []
const complaints: string[] = []
let expected: RegExp[] = []
const requestsOf = new WeakMap<Page, ReturnType<typeof watchRequests>>()
const server = await serveShop((error) => complaints.push(error.message))

export async function startTest() {
  // The test before may have crashed it.
  if (!browser.isConnected()) await startBrowser()
  expected = []
  newWorld()
  // Whether a popup comes at the first show depends on how soon the layout does, so there is none until a test asks.
  popupsHeld = [
    world.replace(serve(portable.POPUP_INFO, () => succeed(null))),
    world.replace(serve(portable.POPUP_INFO_BY_ID, () => succeed(null)))
  ]
}

export async function endTest(hasFailed: boolean) {
  if (hasFailed) for (const context of browser.contexts()) await printPhones(context)
  await closePages(hasFailed)
  const unexpected = complaints.splice(0).filter((text) => !expected.some((pattern) => pattern.test(text)))
  expect(unexpected, 'nothing raises or logs an error, and every request is answered').toEqual([])
}

/** Tells what stood on the screens, for a failure that may not come again. */
async function printPhones(context: BrowserContext) {
  for (const frame of context.pages().flatMap((page) => page.frames()))
    for (const words of await frame.locator('#phone').allInnerTexts()) console.log(`The phone shows:\n${words}`)
}

/** The test brings this error about itself. */
export const allowError = (pattern: RegExp) => expected.push(pattern)

/** The browser logs every request that fails, also those that a test lets fail. */
const isError = (message: ConsoleMessage) =>
  message.type() === 'error' && !message.text().startsWith('Failed to load resource')

/** In the page: its clock is ahead by what `moveClock` has added. */
function runAhead() {
  const RealDate = Date
  const now = () => RealDate.now() + Number(sessionStorage.getItem('ahead'))
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, parts) => Reflect.construct(RealDate, parts.length ? parts : [now()]),
    get: (target, key) => (key === 'now' ? now : Reflect.get(target, key))
  })
}

/**
 * Moves the page's clock on. Playwright's own clock replaces the frames too: animations would stand still between two
 * real ones, and a tap would take what still moves for something at rest.
 */
export const moveClock = (page: Page, milliseconds: number) =>
  page.evaluate(
    (by) => sessionStorage.setItem('ahead', String(Number(sessionStorage.getItem('ahead')) + by)),
    milliseconds
  )

async function open(path: string, viewport: { width: number; height: number }, settings: Partial<HostSettings>) {
  const kind = settings.kind ?? 'android'
  const host = { kind, version: hosts[kind].newestVersion, userId: '10001', environment: '1', ...settings }
  const page = await openPage(server.address, { hasTouch: path.startsWith('/phone'), host: JSON.stringify(host) })
  await page.setViewportSize(viewport)
  await page.addInitScript(runAhead)
  page.on('pageerror', (error) => complaints.push(error.message))
  page.on('console', (message) => isError(message) && complaints.push(message.text()))
  page.on('response', (reply) => reply.status() === 404 && complaints.push(`nothing answers ${reply.url()}`))
  requestsOf.set(page, watchRequests(page))
  await page.goto(new URL(path, server.address).href)
  return page
}

/** A shop view has drawn its page. */
export const isDrawn = (view: Locator) => expect.poll(() => view.innerText()).not.toBe('')

/** From now on the services have campaigns with popups. */
export function startCampaigns() {
  for (const release of popupsHeld) release()
}

/** From now on the tabs show this layout instead of their own. */
export const publishLayout = (layoutId: number) =>
  world.replace(
    serve(api.GET_WIDGET_CONFIG, ({ query }) =>
      layoutPage({ query: { ...query, layoutId: query.layoutId || String(layoutId) } })
    )
  )

/** From now on the host only notes what the shop asks it to open. Answers how to read the last of these. */
export async function noteActions(page: Page) {
  await page.evaluate(() => {
    if (window.host) window.host.views.open = (action) => sessionStorage.setItem('action', action)
  })
  return () => page.evaluate(() => JSON.parse(sessionStorage.getItem('action') ?? 'null'))
}

/** Opens the phone as a shopper holds it. */
export async function openPhone(settings: Partial<HostSettings> = {}) {
  const { width, height } = hosts[settings.kind ?? 'android']
  const page = await open('/phone.html', { width, height }, settings)
  await isDrawn(page.locator('.shop-view').first())
  return page
}

/** Opens the phone on a sample of simulator/scenes/, like "DetailsPage.soldOut"; `params` are added to its own. */
export function openScene(id: string, { params = {}, ...settings }: Partial<HostSettings> & { params?: object } = {}) {
  const { width, height } = hosts[settings.kind ?? 'android']
  const user = settings.userId === undefined ? {} : { user: settings.userId || '-' }
  const changes = new URLSearchParams({ params: JSON.stringify(params), ...user } as Record<string, string>)
  return open(`/phone.html#scene/${id}?${changes}`, { width, height }, settings)
}

/** The page has stopped asking. Answers the requests that never ended. */
export const quiet = (page: Page) => requestsOf.get(page)?.quiet()

/** Opens the desk: the phone, and beside it what the host does and hears. */
export async function openDesk(settings: Partial<HostSettings> = {}, place = '') {
  const page = await open(`/${place}`, { width: 1000, height: 1040 }, settings)
  const phone = page.frameLocator('iframe')
  await isDrawn(phone.locator('.shop-view').first())
  return {
    page,
    phone,
    press: (label: string) => page.getByRole('button', { name: label }).click(),
    async runAction(action: object) {
      const [field, text] = [page.getByLabel('动作'), JSON.stringify(action)]
      const type = () => field.fill(text).then(() => field.inputValue())
      // A window that opens on the phone takes the keyboard, and with it what is being typed.
      await expect.poll(type).toBe(text)
      await page.getByRole('button', { name: '打开', exact: true }).click()
    },
    /** What the shop has reported about these, the oldest first. */
    async reports(about: RegExp) {
      const texts = await page.locator('.statistics li').allInnerTexts()
      return texts
        .reverse()
        .map((text) => text.replace(/^\S+\s+/, '').replace(/\s+/g, ' '))
        .filter((text) => about.test(text))
    }
  }
}
