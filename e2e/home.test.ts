import { expect, test } from 'vitest'
import { closePopups, openPhone } from './phone'

test('a visitor looks around the home page, and signs in for the product that they press', async () => {
  const page = await openPhone({ userId: '' })
  const screen = page.locator('[data-view="RodizEdez"][data-state="front"]')
  const home = page.locator('[data-view="RodizEdez_Home"]')
  await closePopups(page)

  await home.getByLabel('搜索').click()
  await screen.waitFor()
  await page.keyboard.press('Escape')
  await screen.waitFor({ state: 'detached' })

  await home.getByText('澜朵 云境 520升 十字对开门冰箱').click()
  await page.getByText('周沐阳').click()
  await screen.waitFor()
  expect(await page.evaluate(() => window.host?.user?.nickName)).toBe('周沐阳')
})
