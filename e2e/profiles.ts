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
  const keeper = await context.newPage()
  await keeper.goto(new URL('first-screen.json', address).href)
  return { context, hasTouch, keeper }
}

/** Runs in the keeper. */
async function forgetAll() {
  localStorage.clear()
  for (const { name = '' } of await indexedDB.databases())
    await new Promise((resolve, reject) =>
      Object.assign(indexedDB.deleteDatabase(name), { onsuccess: resolve, onerror: reject })
    )
}

/**
 * A page on a device that remembers nothing, and that no other page of this test is on. Tests that follow each other get
 * the same profile with its storage emptied: it has loaded and compiled the scripts, which is half of what a phone costs.
 */
export async function openPage(address: string, { hasTouch, host }: { hasTouch: boolean; host: string }) {
  const known = rested.find((profile) => profile.hasTouch === hasTouch)
  rested = rested.filter((profile) => profile !== known)
  const profile = known ?? (await create(hasTouch, address))
  used.push(profile)
  await profile.keeper.evaluate((text) => localStorage.setItem('host', text), host)
  return profile.context.newPage()
}

/** Ends all pages of a test. A profile on which something went wrong ends with them. */
export async function closePages(hasFailed: boolean) {
  const profiles = used
  used = []
  for (const { context, hasTouch, keeper } of profiles) {
    if (hasFailed) {
      await context.close()
      continue
    }
    for (const page of context.pages()) if (page !== keeper) await page.close()
    await context.setOffline(false)
    await keeper.evaluate(forgetAll)
    rested.push({ context, hasTouch, keeper })
  }
}
