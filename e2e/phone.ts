import type { Browser, Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest'
import { type HostSettings, hosts } from '../simulator/host/settings'
import { launchBrowser } from '../tools/browser.js'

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

/** Opens the phone as a shopper holds it. */
export async function openPhone(settings: Partial<HostSettings> = {}): Promise<Page> {
  const kind = settings.kind ?? 'android'
  const { width, height, newestVersion } = hosts[kind]
  const context = await browser.newContext({
    viewport: { width, height },
    hasTouch: true,
    timezoneId: 'Asia/Shanghai',
    locale: 'zh-CN'
  })
  const stored = { kind, version: newestVersion, userId: '10001', environment: '1', ...settings }
  await context.addInitScript((text) => localStorage.setItem('host', text), JSON.stringify(stored))
  const page = await context.newPage()
  page.on('pageerror', (error) => complaints.push(error.message))
  await page.goto(new URL('/phone.html', inject('address')).href)
  return page
}
