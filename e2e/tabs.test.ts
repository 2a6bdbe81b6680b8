import { expect, test } from 'vitest'
import { type HostKind, hosts } from '../simulator/host/settings'
import { tabs } from '../simulator/host/tabs'
import { isDrawn, openPhone } from './phone'

test.each(Object.keys(hosts) as HostKind[])('the host %s shows a shop page in each of its tabs', async (kind) => {
  const page = await openPhone({ kind })
  for (const { label, component } of tabs) {
    await page.getByRole('button', { name: label }).click()
    const view = page.locator(`[data-view="${component}"]`)
    await isDrawn(view)
    expect(await view.isVisible()).toBe(true)
  }
})
