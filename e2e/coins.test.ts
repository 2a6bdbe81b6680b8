/*
 * Signs a shopper in on chosen days and follows the coins into the calendar, the lists and the
 * gifts. The simulator's clock is set before a page opens, because the day decides what a sign-in
 * brings. `signInOn` books the earlier days directly in the shop and leaves the last to the page
 * itself. The final test fills two months with bookings to watch the headings while the list
 * scrolls.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { bookCoins } from '../simulator/services/shop/coins'
import { shoppers } from '../simulator/services/shop/customers'
import { signIn } from '../simulator/services/shop/signIns'
import { openScene, quiet, world } from './phone'

const { newcomer } = shoppers

const text = (page: Page, words: string) => page.getByText(words, { exact: true }).last()
/**
 * Months are given as people count them, and `Date` counts from 0, so 8 becomes 7 for August. Noon
 * keeps the time well away from either end of the day.
 */
const goToDay = (month: number, day: number) => world.clock.set(new Date(2027, month - 1, day, 12).getTime())

/** Opens the zone on the last of these days of August, after sign-ins on the others. */
async function signInOn(...days: number[]) {
  // The last day given is the one on which the page signs in by itself, so the days have to be in
  // ascending order. For 2, 3 and 9 the shop gets two sign-ins, and the page then shows three.
  for (const day of days) {
    goToDay(8, day)
    if (day !== days.at(-1)) signIn(newcomer)
  }
  const page = await openScene('LanCoinZonePage', newcomer)
  await page.getByText(`本月已累计签到${days.length}天`).waitFor()
  await page
    .getByLabel(`${days.at(-1)}日`, { exact: true })
    .getByText(/^\+/)
    .waitFor()
  return page
}

test('the third sign-in is doubled, and its coins show in the calendar, the zone, both lists and the widget', async () => {
  const page = await signInOn(2, 3, 9)
  // One coin for each of the first two days and two for the third make 4. The days have a gap, so
  // the total of the month counts and not an unbroken run.
  await text(page, '签到累计澜币4个').waitFor()
  await page.getByLabel('关闭').tap()
  await page.getByLabel('3天，已签到').getByText('+2').waitFor()
  await page.getByLabel('7天惊喜礼包，未签到').tap()
  await text(page, '每月累计签到7天，才能领取惊喜礼包哦').waitFor()
  await text(page, '4').tap()
  await text(page, '2027年8月').waitFor()
  await page
    .getByText(/^2027\.08\.09 12:/)
    .locator('..')
    .getByText('+2')
    .waitFor()

  const centre = await openScene('CheckInPage', newcomer)
  await text(centre, '4').tap()
  await centre.getByText('+2', { exact: true }).first().waitFor()
  await text(await openScene('SpecialPage.myCoins', newcomer), '4').waitFor()
})

test('the seventh sign-in leads to the gift', async () => {
  const page = await signInOn(1, 2, 4, 8, 9, 12, 13)
  await page.getByLabel('关闭').tap()
  // The gift can be opened from the seventh sign-in on; with three, the same place only explained
  // the condition.
  await page.getByLabel('7天惊喜礼包，已签到').tap()
  await page.getByLabel('澜币规则').tap()
  await text(page, '一、澜币获取').waitFor()
})

test('a sign-in on the last day of the month leads to the wheel', async () => {
  // Again seven sign-ins, but the last falls on the 31st, and then the calendar offers the wheel
  // as well as the gift.
  const page = await signInOn(1, 2, 4, 8, 9, 12, 31)
  await page.getByLabel('关闭').tap()
  await page.getByLabel('惊喜礼+大转盘，已签到').tap()
  await page.locator('iframe[src*="bigWheel"]').waitFor()
})

test('the header stays while the layout fails, and the first leaving is held up', async () => {
  // The refusal stays in force for the whole test. The sign-in still has to work, as the helper
  // waits for its result.
  world.refuse(api.GET_WIDGET_CONFIG)
  const page = await signInOn(5)
  await page.getByLabel('关闭').tap()
  await text(page, '加载失败，请重新加载').waitFor()
  await text(page, '规则').tap()
  await text(page, '确定').tap()
  // The first try to leave opens a dialog; the answer to it is what closes the screen.
  await page.getByLabel('返回').last().tap()
  await text(page, '明天再来').tap()
  await text(page, '澜币中心').waitFor({ state: 'detached' })
})

test('the filter stays at the top of a long list, and under it the title of the month that passes', async () => {
  // Later bookings come first in the list: 任务8-25 is at the top, and July begins only after 25
  // rows of August.
  for (const month of [7, 8]) {
    goToDay(month, 20)
    for (let count = 1; count <= 25; count++) bookCoins(newcomer, { name: `任务${month}-${count}`, points: 1 })
  }
  const page = await openScene('TovraCoinListPage', newcomer)
  await text(page, '任务8-25').waitFor()
  await quiet(page)
  await page.mouse.move(180, 500)
  // Scrolls on in steps until the row is near the top. A row that isn't on the page yet counts as
  // 999, so the scrolling goes on until it appears.
  const scrollTo = (name: string) =>
    expect
      .poll(async () => {
        await page.mouse.wheel(0, 300)
        return page.getByText(name, { exact: true }).evaluateAll(([row]) => row?.getBoundingClientRect().top ?? 999)
      })
      .toBeLessThan(100)
  // Asks the browser what is really on top at two points, one 10 pixels inside the bar and one 10
  // pixels below it. A title that is there but covered by rows would not pass.
  const underFilter = () =>
    page
      .getByRole('tablist')
      .last()
      .evaluate((bar) => {
        const { top, bottom } = bar.getBoundingClientRect()
        return [top + 10, bottom + 10].map((y) => document.elementFromPoint(60, y)?.textContent)
      })
  await scrollTo('任务8-22')
  await expect.poll(underFilter).toEqual(['全部', '2027年8月'])
  await scrollTo('任务7-22')
  await expect.poll(underFilter).toEqual(['全部', '2027年7月'])
})
