/*
 * Scrolls the long home page in two ways: to the tags that stick to its top, and down to its end
 * through a failed request. The page grows while it loads, so no single distance is sure to
 * arrive. Both tests therefore scroll inside a poll, until the tag or the end is reached.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openPhone, quiet } from './phone'

const middle = { x: 180, y: 500 }

/**
 * A wheel event goes to whatever lies under the pointer, so the pointer is put over the page
 * first.
 */
async function scroll(page: Page, distance: number) {
  await page.mouse.move(middle.x, middle.y)
  await page.mouse.wheel(0, distance)
}

test('the tags of a page stay at its top, and what they open begins right below', async () => {
  const page = await openPhone()
  const tag = page.getByRole('tab', { name: '厨卫' }).last()
  const topOf = async (text: string) => (await page.getByText(text).last().boundingBox())?.y ?? Number.NaN

  const scrollOn = async () => {
    await scroll(page, 800)
    // Asked for its place, a tag that is not drawn yet would be waited for, and nobody would scroll.
    return (await tag.count()) > 0 ? (await tag.boundingBox())?.y : undefined
  }
  await expect.poll(scrollOn).toBeLessThan(100)
  // Widgets above still load and grow.
  await quiet(page)
  await expect.poll(scrollOn).toBeLessThan(100)
  await tag.click()
  await expect.poll(() => topOf('澜朵 焙香 蒸烤炸一体机 50升')).toBeLessThan(400)
  expect((await tag.boundingBox())?.y).toBeLessThan(100)

  await page.getByLabel('回到顶部').click()
  await expect.poll(() => topOf('冰箱冷柜')).toBeGreaterThan(100)
})

test('a long page loads on until its end, also after the network has failed', async () => {
  const page = await openPhone()
  // The first layout must not count among those that are asked for below.
  await page.getByText('冰箱冷柜').first().waitFor()
  const asked: (string | null)[] = []
  await page.route('**/showHomePageRefactor*', (route) => {
    const url = new URL(route.request().url())
    url.searchParams.set('layoutId', '9003')
    asked.push(url.searchParams.get('pageNum'))
    // The second request, which is the first for page 2, is cut off. The page must ask for 2 again
    // and then go on, which gives 1, 2, 2, 3 and so on.
    return asked.length === 2 ? route.abort() : route.continue({ url: url.href })
  })
  await page.reload()
  const end = page.getByText('没有更多内容')
  await expect
    .poll(async () => {
      // At the very bottom a wheel turned down moves nothing. Going up 300 first makes sure that
      // there is a new scroll to react to.
      await scroll(page, -300)
      await scroll(page, 6000)
      return asked.includes('6') && end.isVisible()
    })
    .toBe(true)
  expect(asked).toEqual(['1', '2', '2', '3', '4', '5', '6'])
})
