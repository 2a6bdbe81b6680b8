import type { Browser, Locator, Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest'
import { type HostSettings, hosts } from '../simulator/host/settings'
import { succeed } from '../simulator/services/route'
import { launchBrowser } from '../tools/browser.js'

/** Whether a popup comes at the first show depends on how soon the layout does, so there is none until a test asks. */
const POPUP_SERVICE = '**/popup/def/*'

let browser: Browser
const complaints: string[] = []

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser?.close())
afterEach(async () => {
  for (const context of browser.contexts()) await context.close()
  expect(complaints.splice(0), 'the page raises no errors').toEqual([])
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
  await context.route(POPUP_SERVICE, (route) => route.fulfill({ json: succeed(null) }))
  const page = await context.newPage()
  page.on('pageerror', (error) => complaints.push(error.message))
  await page.goto(new URL(path, inject('address')).href)
  return page
}

/** A shop view has drawn its page. */
export const isDrawn = (view: Locator) => expect.poll(() => view.innerText()).not.toBe('')

/** From now on the services have campaigns with popups. */
export const startCampaigns = (page: Page) => page.context().unroute(POPUP_SERVICE)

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
