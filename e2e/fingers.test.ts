/*
 * Checks how lists, swipers and tabs answer to fingers and the wheel: which way a movement counts,
 * and where things come to rest. Most tests use samples from the kit, opened by openSamples, and
 * compare the height of a known text before and after a drag. The paged list runs on a real screen
 * instead, where the requests tell which pages were loaded. Positions are polled, since lists go
 * on moving after the finger has left.
 */
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { drag } from './drag'
import { openPhone, openScene, world } from './phone'

async function openSamples(family: string, text: string) {
  const page = await openPhone()
  await page.goto(`${page.url()}#kit/${family}`)
  // A change of the part behind # alone does not load the page again, so the reload makes it start
  // with the sample.
  await page.reload()
  const sample = page.getByText(text, { exact: true }).first()
  await sample.scrollIntoViewIfNeeded()
  // The distance of the text from the top of the screen, not its size. Without a box it is NaN,
  // which passes no comparison with a number.
  const heightOf = async () => Math.round((await sample.boundingBox())?.y ?? Number.NaN)
  return { page, heightOf }
}

test('a list is pulled down to refresh from its top only', async () => {
  const { page, heightOf } = await openSamples('refresh', '第 1 件商品')
  const top = await heightOf()
  const finger = { x: 180, y: top + 220 }
  await drag(page, finger, { y: -200 })
  await expect.poll(heightOf).toBeLessThan(top - 100)
  // The list was scrolled by up to 200, so this pull first brings it back to its top.
  await drag(page, finger, { y: 300 })
  await expect.poll(heightOf).toBe(top)

  await drag(page, finger, { y: 200 })
  // While it refreshes, the list rests 80 lower, and then returns.
  await expect.poll(heightOf).toBe(top + 80)
  await expect.poll(heightOf).toBe(top)
})

test('a paged list starts anew at a pull, and loads on at its end', async () => {
  const page = await openScene('FansListPage')
  const pagesAsked = () => world.requests(api.GET_FANS_LIST).map(({ body }) => body.currentPage)
  // Also leaves the mouse above the list, where the wheel turns later.
  await page.getByText('贡献收益').first().click()
  await drag(page, { x: 180, y: 250 }, { y: 300 })
  await expect.poll(pagesAsked).toEqual([1, 1])

  // Turns the wheel at each poll, so the list is driven on until its end shows.
  const scrollOn = async () => {
    await page.mouse.wheel(0, 2000)
    return page.getByText('没有更多内容').count()
  }
  await expect.poll(scrollOn).toBe(1)
  // Pages 2 and 3 are asked for once each, however often the wheel turned.
  expect(pagesAsked()).toEqual([1, 1, 2, 3])
})

test('a swiper turns under a finger that goes aside, and lets the others scroll', async () => {
  const { page, heightOf } = await openSamples('swipers', '第 1 页，回到第一页')
  const finger = { x: 300, y: (await heightOf()) - 60 }
  await drag(page, finger, { x: -200, y: 20 })
  await page.getByText('第 2 页，回到第一页').waitFor()
  // Goes 200 up and only 10 aside, so the swiper must stay on its second page.
  await drag(page, finger, { x: 10, y: -200 })
  await page.getByText('第 2 页，回到第一页').click()
  await page.getByText('第 1 页，回到第一页').waitFor()
})

test('a finger that goes aside turns from the list of a tab to the next, and then scrolls that', async () => {
  const { page, heightOf } = await openSamples('tabs', '待付款 1')
  const top = await heightOf()
  const finger = { x: 300, y: top + 80 }
  await drag(page, finger, { x: -200, y: 10 })
  const row = page.getByText('待发货 1', { exact: true })
  // At x 0 the next list fills the screen, with its first row as high as that of the list before.
  await expect.poll(() => row.boundingBox()).toMatchObject({ x: 0, y: top })
  expect(await page.getByRole('tab', { selected: true }).first().innerText()).toBe('待发货')
  await drag(page, finger, { x: 10, y: -60 })
  await expect.poll(async () => (await row.boundingBox())?.y).toBeLessThan(top - 20)
})

test('a shorter list that comes into the place of a long one stays where it is while it loads on', async () => {
  const { page, heightOf } = await openSamples('lists', '第 1 批 1')
  await page.mouse.move(180, (await heightOf()) + 20)
  const row = (name: string) => page.getByText(name, { exact: true })
  // A batch comes in steps of 30 rows. Seeing row 31 after row 30 proves that the next step has
  // loaded.
  for (const last of [30, 60, 90]) {
    await page.mouse.wheel(0, 10_000)
    await row(`第 1 批 ${last}`).waitFor()
    await row(`第 1 批 ${last + 1}`).waitFor()
  }
  await row('换一批').click()
  // Taken before the following rows arrive. If the list kept the scroll position of the long one,
  // or jumped while loading, this height would change.
  const { y } = (await row('第 2 批 30').boundingBox()) ?? {}
  await row('第 2 批 31').waitFor()
  expect(await row('第 2 批 30').boundingBox()).toMatchObject({ y })
})
