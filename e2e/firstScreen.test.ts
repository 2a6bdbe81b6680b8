/*
 * Shows that the home page needs no script beyond those listed in `first-screen.json`. A route
 * holds back the later scripts while the first banner image and a category name must appear. Once
 * they are let through, the banner strip has to start moving.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type { FirstScreen } from '../tools/chunks'
import { openPhone } from './phone'
import { BUILD } from './shopServer'

test('the home page shows with the scripts that the size check weighs, and its banners turn once the rest has come', async () => {
  const { files, hostFiles }: FirstScreen = JSON.parse(readFileSync(`${BUILD}/first-screen.json`, 'utf8'))
  const weighed = [...Object.keys(files), ...hostFiles]
  const page = await openPhone()
  const isLater = ({ pathname }: URL) => pathname.endsWith('.js') && !weighed.includes(pathname.slice(1))
  let letThrough = () => {}
  // One promise gates the held requests: `letThrough` frees those that wait, and a script asked
  // for later passes at once.
  const held = new Promise<void>((resolve) => {
    letThrough = resolve
  })
  await page.route(isLater, (route) => held.then(() => route.continue()))
  // A first visit again: the stored copy of the layout may wait for scripts that the device has by then.
  const devtools = await page.context().newCDPSession(page)
  const { origin, href } = new URL(page.url())
  // The JSON runs no script of the shop but has its origin, so IndexedDB can be cleared there
  // while nothing uses it.
  await page.goto(`${origin}/first-screen.json`)
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' })
  await page.goto(href, { waitUntil: 'commit' })

  const banners = page.locator('[data-view="RodizEdez_Home"] [data-row] [data-pager="x"] > *').first()
  await banners.locator('img').first().waitFor()
  await page.getByText('冰箱冷柜').first().waitFor()
  // `e` is the horizontal shift in pixels: 0 on the first banner, negative once the strip has
  // moved left.
  const place = () => banners.evaluate((pages) => new DOMMatrix(pages.style.transform).e)
  expect(await place()).toBe(0)
  letThrough()
  await expect.poll(place).toBeLessThan(0)
})
