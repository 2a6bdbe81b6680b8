/*
 * Holds the tests of the seven tabs for any kind of host, along with the finders they share with
 * other tests. A table gives each tab something to press and the number of the action it should
 * open. Both tests go through the tabs in order, look up the target within that tab's own view and
 * compare it with the last action noted by the host. The visitor's test expects the login instead,
 * except where searching is free.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { HostKind } from '../simulator/host/settings'
import { tabs } from '../simulator/host/tabs'
import { goods } from '../simulator/services/samples/goods'
import { BIRTHDAY_GIFT_LAYOUT } from '../simulator/services/shop/birthdays'
import { customerOf, shoppers } from '../simulator/services/shop/customers'
import { isDrawn, noteActions, openPhone, quiet } from './phone'

/**
 * Of several visible matches the first is taken. A pattern may match a part of the text, whereas a
 * string must match the whole.
 */
export const text = (place: Page | Locator, words: string | RegExp) =>
  place.getByText(words, { exact: true }).filter({ visible: true }).first()
export const hostPage = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })
const leave = (dialog: Locator) => dialog.getByRole('button', { name: '返回' }).click()

/** Something to press in each tab, and the action that it opens. No two neighbours open the same. */
const presses: Record<(typeof tabs)[number]['label'], (view: Locator) => [Locator, number]> = {
  首页: (view) => [view.getByLabel('搜索', { exact: true }), 102003],
  服务: (view) => [text(view, '电子说明书'), 120007],
  发现: (view) => [text(view, '食材保鲜'), 120011],
  分类: (view) => [view.getByLabel('搜索', { exact: true }), 102003],
  // Either product will do, whichever the shopper's cart holds.
  购物车: (view) => [text(view, new RegExp(`${goods.fridge.name}|${goods.heater.name}`)), 102016],
  设备: (view) => [text(view, '说明书'), 120007],
  我的: (view) => [text(view, '待收货'), 102006]
}

/** The seven tabs of a phone. Each host has a file of its own, so that they run side by side. */
export function testTabs(kind: HostKind) {
  test.each(['regular', 'member'] as const)(`on ${kind} a %s shopper presses through all seven tabs`, async (who) => {
    customerOf(shoppers[who]).upgrade = undefined
    const page = await openPhone({ kind, ...shoppers[who] })
    const lastAction = await noteActions(page)
    for (const { label, component } of tabs) {
      await page.locator('.host-tabs').getByRole('button', { name: label }).click()
      // The search stays within the tab's own view, since the same label can occur in several
      // tabs.
      const [target, actionID] = presses[label](page.locator(`[data-view="${component}"]`))
      await target.waitFor()
      await quiet(page)
      await target.click()
      // Only the last action is compared. It can't be left over from the tab before, because
      // neighbours open different ones.
      await expect.poll(lastAction, { message: label }).toMatchObject({ actionID })
    }
    // The loop ends on the mine tab, where a member is offered another service line than a regular
    // shopper.
    await text(page, who === 'member' ? '专属客服' : '在线客服').waitFor()
  })

  test(`on ${kind} a visitor searches freely, meets the login elsewhere, and signs in`, async () => {
    const page = await openPhone({ kind, userId: '' })
    const lastAction = await noteActions(page)
    const login = hostPage(page, '登录')
    for (const { label, component } of tabs) {
      await page.locator('.host-tabs').getByRole('button', { name: label }).click()
      const view = page.locator(`[data-view="${component}"]`)
      await isDrawn(view)
      await quiet(page)
      const [target, actionID] = presses[label](view)
      // What one tab has kept for the session must not influence how the next one treats the
      // visitor.
      await page.evaluate(() => sessionStorage.clear())
      // The mine tab asks for the login by itself.
      if (label !== '我的') await (label === '购物车' ? text(view, '去登录') : target).click()
      // The two tabs whose target is the search open it without a login. Elsewhere the login must
      // appear, and it is closed so that the next tab can be pressed.
      if (label === '首页' || label === '分类')
        await expect.poll(lastAction, { message: label }).toMatchObject({ actionID })
      else await leave(login)
    }
    // The visitor sees a placeholder for the coins. The login is then opened once more, this time
    // to sign in.
    await text(page, '当前澜币:--').waitFor()
    await text(page, '新用户登录即可领取大礼包').click()
    await login.getByText('林晓雨').click()
    await text(page, '3 台智能设备').waitFor()
    await text(page, '生日礼包').click()
    await expect.poll(lastAction).toMatchObject({ actionID: 102008, layoutId: BIRTHDAY_GIFT_LAYOUT })
  })
}
