import { expect, test } from 'vitest'
import { openPhone } from './phone'

test('a screen opens over the tab, and the back key returns to it', async () => {
  const page = await openPhone()
  const tabs = page.getByRole('navigation')
  await tabs.waitFor()
  await page.evaluate(() => window.host?.runAction('{"actionID":102007}'))
  const view = page.locator('[data-view="RodizEdez"][data-state="front"]')
  await view.waitFor()
  expect(await tabs.isVisible()).toBe(false)
  await page.keyboard.press('Escape')
  await tabs.waitFor()
  await view.waitFor({ state: 'detached' })
})
