import type { Browser, Locator } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect, inject } from 'vitest'
import { type HostSettings, hosts } from '../simulator/host/settings'
import { portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { newWorld } from '../simulator/services/world'
import { world } from '../simulator/testWorld'
import { launchBrowser } from '../tools/browser.js'
import { serveShop } from './shopServer'

export { world }

let browser: Browser
let server: Awaited<ReturnType<typeof serveShop>>
let popupsHeld: (() => void)[] = []
const complaints: string[] = []

beforeAll(async () => {
  server = await serveShop(inject('address'), (error) => complaints.push(error.message))
  browser = await launchBrowser()
})
afterAll(async () => {
  await browser?.close()
  server?.close()
})
beforeEach(() => {
  newWorld()
  // Whether a popup comes at the first show depends on how soon the layout does, so there is none until a test asks.
  popupsHeld = [
    world.replace(serve(portable.POPUP_INFO, () => succeed(null))),
    world.replace(serve(portable.POPUP_INFO_BY_ID, () => succeed(null)))
  ]
})
afterEach(async () => {
  for (const context of browser.contexts()) await context.close()
  expect(complaints.splice(0), 'neither the page nor a service raises an error').toEqual([])
})

async function open(path: string, viewport: { width: number; height: number }, settings: Partial<HostSettings>) {
  const kind = settings.kind ?? 'android'
  const context = await browser.newContext({
    viewport,
    hasTouch: path.startsWith('/phone'),
    timezoneId: 'Asia/Shanghai',
    locale: 'zh-CN'
  })
  const stored = { kind, version: hosts[kind].newestVersion, userId: '10001', environment: '1', ...settings }
  // A frame and a reload find what the host has changed since.
  await context.addInitScript((text) => {
    if (!localStorage.getItem('host')) localStorage.setItem('host', text)
  }, JSON.stringify(stored))
  const page = await context.newPage()
  page.on('pageerror', (error) => complaints.push(error.message))
  await page.goto(new URL(path, server.address).href)
  return page
}

/** A shop view has drawn its page. */
export const isDrawn = (view: Locator) => expect.poll(() => view.innerText()).not.toBe('')

/** From now on the services have campaigns with popups. */
export function startCampaigns() {
  for (const release of popupsHeld) release()
}

/** Opens the phone as a shopper holds it. */
export async function openPhone(settings: Partial<HostSettings> = {}) {
  const { width, height } = hosts[settings.kind ?? 'android']
  const page = await open('/phone.html', { width, height }, settings)
  await isDrawn(page.locator('.shop-view').first())
  return page
}

/** Opens the desk: the phone, and beside it what the host does and hears. */
export async function openDesk(settings: Partial<HostSettings> = {}, place = '') {
  const page = await open(`/${place}`, { width: 1000, height: 900 }, settings)
  const phone = page.frameLocator('iframe')
  await isDrawn(phone.locator('.shop-view').first())
  return {
    page,
    phone,
    press: (label: string) => page.getByRole('button', { name: label }).click(),
    async runAction(action: object) {
      await page.getByLabel('动作').fill(JSON.stringify(action))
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
