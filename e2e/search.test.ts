/*
 * Follows shoppers to goods by way of the search, the category tab and the home page, mostly once
 * for each kind of host. The prices that a list should show are worked out from the simulator's
 * goods and compared with those read from the cards. The recorded requests prove what was really
 * searched, which the screen alone can't tell.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { listedSkus, reducedPriceOf } from '../simulator/services/shop/goods'
import { openPhone, openScene, world } from './phone'

const hostKinds = ['android', 'ios', 'fridge'] as const

const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()
const cards = (page: Page) => page.getByTestId('spu').filter({ visible: true })
/**
 * Takes the first amount after a ¥ on each card, so "¥1299.5" gives 1299.5. A card without one
 * gives NaN, which matches no expected price.
 */
const prices = async (page: Page) =>
  (await cards(page).allInnerTexts()).map((card) => Number(/¥([\d.]+)/.exec(card)?.[1]))

async function openSearch(page: Page) {
  await page.getByLabel('搜索', { exact: true }).tap()
  await text(page, '热门推荐').waitFor()
}

test.each(hostKinds)('on %s a shopper types, takes a suggestion, sorts, filters and pages to the end', async (kind) => {
  const page = await openPhone({ kind })
  await openSearch(page)
  await page.locator('input:focus').waitFor()
  // Composition events are sent over the DevTools protocol, which ties this test to a Chromium
  // browser.
  const inputMethod = await page.context().newCDPSession(page)
  await inputMethod.send('Input.imeSetComposition', { text: 'lan duo', selectionStart: 7, selectionEnd: 7 })
  // This key belongs to the input method, and starts no search.
  await inputMethod.send('Input.dispatchKeyEvent', { type: 'keyDown', key: 'Enter', windowsVirtualKeyCode: 229 })
  await inputMethod.send('Input.insertText', { text: '澜朵' })
  // The pattern is anchored, as longer suggestions may contain the same word.
  await page
    .getByTestId('suggestion')
    .filter({ hasText: /^澜朵$/ })
    .tap()
  await cards(page).first().waitFor()
  // A single request with the finished word shows that neither the letters being composed nor the
  // Enter key searched.
  expect(world.requests(portable.SEARCH_PRODUCT).map(({ query }) => query.queryStr)).toEqual(['澜朵'])

  // The reduced price counts where there is one. The comparing function is needed because a plain
  // sort would order numbers as strings, with 1000 before 500.
  const all = listedSkus()
    .map((sku) => reducedPriceOf(sku) ?? sku.price)
    .sort((a, b) => a - b)
  await text(page, '价格').tap()
  await expect.poll(async () => (await prices(page)).slice(0, 4)).toEqual(all.slice(0, 4))

  const wanted = all.filter((price) => price >= 500 && price <= 5000)
  await text(page, '筛选').tap()
  // The bounds are entered the wrong way round on purpose. The list must still hold the prices
  // from 500 to 5000, and the request must carry 500 as its minimum.
  await page.getByLabel('最低价').fill('5000')
  await page.getByLabel('最高价').fill('500')
  await text(page, '价格区间').tap()
  // The button bears the number of matches, so this tap waits until the filter has counted as many
  // as the test did.
  await text(page, `(${wanted.length}件商品)`).tap()
  await expect.poll(async () => (await prices(page)).slice(0, 4)).toEqual(wanted.slice(0, 4))

  await expect
    .poll(async () => {
      // Every round brings the last card into view, so that the list goes on loading.
      await cards(page)
        .last()
        .evaluate((card) => card.scrollIntoView())
      // Gives false until the end of the list is announced, so the last four prices are compared
      // only then.
      return (await text(page, '没有更多商品了').isVisible()) && (await prices(page)).slice(-4)
    })
    .toEqual(wanted.slice(-4))
  expect(world.requests(portable.SEARCH_PRODUCT).at(-1)?.body).toMatchObject({ currentPage: 2, minPrice: 500 })

  // The word must outlast a reload: it is tapped on the search page without being typed again.
  await page.reload()
  await openSearch(page)
  await text(page, '澜朵').tap()
  await cards(page).first().waitFor()
})

test('a long history is folded to two lines', async () => {
  const page = await openScene('SearchHomePage')
  const field = page.locator('input').first()
  for (const word of [
    '十字对开门冰箱 一级能效 超薄嵌入',
    '直驱滚筒洗衣机 智能投放 除菌除螨',
    '自清洁扫拖机器人 热水洗布 自动集尘'
  ]) {
    await field.fill(word)
    await field.press('Enter')
    await cards(page).first().waitFor()
    await page.getByLabel('返回').tap()
    // The results must be gone before the next word is filled in, since the field is simply the
    // first input of the page.
    await text(page, '综合').waitFor({ state: 'detached' })
  }
  await page.getByLabel('清除').tap()
  // The heading stands below the history, so its height on the screen tells how many lines the
  // history takes.
  const hotWordsTop = async () => (await text(page, '热门推荐').boundingBox())?.y ?? 0
  await text(page, '展开全部').waitFor()
  const folded = await hotWordsTop()
  await text(page, '展开全部').tap()
  await text(page, '收起').waitFor()
  expect(await hotWordsTop()).toBeGreaterThan(folded)
})

test.each(hostKinds)('on %s the category tab leads to goods', async (kind) => {
  const page = await openScene(kind === 'fridge' ? 'NewCategoryPage.onStack' : 'NewCategoryPage', { kind })
  await text(page, '清洁电器').tap()
  await text(page, '洗地机').tap()
  await cards(page).filter({ hasText: '双滚刷洗地机' }).tap()
  await text(page, '加入购物车').waitFor()
})

test.each(hostKinds)('on %s an icon of the home page leads through the catalogue to goods', async (kind) => {
  const page = await openPhone({ kind })
  await text(page, '厨房小电').tap()
  await text(page, '咖啡机').tap()
  await cards(page).filter({ hasText: '全自动咖啡机' }).tap()
  await text(page, '加入购物车').waitFor()
})
