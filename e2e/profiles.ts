import type { BrowserContext, Page } from 'playwright-core'

interface Profile {
  context: BrowserContext
  hasTouch: boolean
  /** Keeps the browser's process for the shop, which would end with its last page. */
  keeper: Page
}

let rested: Profile[] = []
let used: Profile[] = []

async function create(hasTouch: boolean, address: string): Promise<Profile> {
  const context = await browser.newContext({ hasTouch, timezoneId: 'Asia/Shanghai', locale: 'zh-CN' })
  context.setDefaultTimeout(60_000)
  const keeper = await context.newPage()
  await keeper.goto(new URL('first-screen.json', address).href)
  return { context, hasTouch, keeper }
}

/** All that a page may store, except what its local storage holds: the browser would tell the pages of that too late. */
const storageTypes = 'cookies,indexeddb,cache_storage,file_systems,service_workers'

async function empty({ context, keeper }: Profile) {
  await keeper.evaluate(() => localStorage.clear())
  const devtools = await context.newCDPSession(keeper)
  await devtools.send('Storage.clearDataForOrigin', { origin: new URL(keeper.url()).origin, storageTypes })
  await devtools.detach()
}

/**
 * A page on a device that remembers nothing, and that no other page of this test is on. Tests that follow each other get
 * the same profile with its storage emptied: it has loaded and compiled the scripts, which is half of what a phone costs.
 */
export async function openPage(address: string, { hasTouch, host }: { hasTouch: boolean; host: string }) {
  rested = rested.filter(({ context }) => context.browser()?.isConnected())
  const known = rested.find((profile) => profile.hasTouch === hasTouch)
  rested = rested.filter((profile) => profile !== known)
  const profile = known ?? (await create(hasTouch, address))
  used.push(profile)
  await profile.keeper.evaluate((text) => localStorage.setItem('host', text), host)
  return profile.context.newPage()
}

/** Ends all pages of a test, also those that it has opened by itself. A profile on which something went wrong ends too. */
export async function closePages(hasFailed: boolean) {
  const profiles = hasFailed ? [] : used
  used = []
  for (const profile of profiles) {
    const { context, keeper } = profile
    for (const page of context.pages()) if (page !== keeper) await page.close()
    await context.setOffline(false)
    await empty(profile)
    rested.push(profile)
  }
  for (const context of browser.contexts())
    if (!rested.some((profile) => profile.context === context)) await context.close()
}
