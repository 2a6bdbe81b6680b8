/*
 * Follows a visitor and a returning shopper over the home page. The visitor opens a view and
 * leaves it, then has to choose a user before the pressed product shows. The shopper meets a
 * campaign's popup on the way back from another tab and closes it.
 */
import { expect, test } from 'vitest'
import { openPhone, startCampaigns } from './phone'

test('a visitor looks around the home page, and signs in for the product that they press', async () => {
  const page = await openPhone({ userId: '' })
  const screen = page.locator('[data-view="RodizEdez"][data-state="front"]')
  const home = page.locator('[data-view="RodizEdez_Home"]')

  await home.getByLabel('搜索').click()
  await screen.waitFor()
  await page.keyboard.press('Escape')
  // Were the first view still there, it would satisfy the wait after the sign-in.
  await screen.waitFor({ state: 'detached' })

  await home.getByText('澜朵 云境 520升 十字对开门冰箱').click()
  await page.getByText('周沐阳').click()
  await screen.waitFor()
  expect(await page.evaluate(() => window.host?.user?.nickName)).toBe('周沐阳')
})

test('who comes back to the home page finds the popup of a campaign there, and can close it', async () => {
  const page = await openPhone()
  await page.getByText('冰箱冷柜').first().waitFor()
  await page.getByRole('button', { name: '分类', exact: true }).click()
  // The campaigns start while another tab is open, so the popup has to come from the return.
  startCampaigns()
  await page.getByRole('button', { name: '首页' }).click()
  const popup = page.getByRole('dialog')
  await popup.getByLabel('查看活动').waitFor()
  await popup.getByLabel('关闭').click()
  await popup.waitFor({ state: 'detached' })
})
