/*
 * Walks through the purchase schemes as a shopper does, from an official set to a paid order, and
 * then through the scheme page's own editing. Steps are taken on the phone's page, while the
 * outcome of the payment is read directly from the order records of the simulated services. Both
 * tests must tap through the guide before they can use the page. Each wait for a text also holds
 * back the next step until the page has caught up.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goods } from '../simulator/services/samples/goods'
import { shoppers } from '../simulator/services/shop/customers'
import { ordersOf } from '../simulator/services/shop/orders'
import { drag } from './drag'
import { openPhone, openScene } from './phone'
import { field, press, text } from './presses'

const labelled = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true })

/**
 * A step that doesn't appear makes the tap time out, so this also checks that the guide is shown.
 */
async function passGuide(page: Page) {
  for (let step = 0; step < 3; step++) await labelled(page, '下一步').tap()
}

const runAction = (page: Page, action: object) =>
  page.evaluate((json) => window.host?.runAction(json), JSON.stringify(action))

test('a visitor changes an official set, signs in, saves it, finds it again and buys it with its discount', async () => {
  const page = await openPhone({ userId: '' })
  await runAction(page, { actionID: 124002, sId: 12 })
  await passGuide(page)
  await labelled(page, '增加数量').first().tap()
  await text(page, '立即购买(6件商品)').waitFor()

  await press(page, '保存方案')
  await field(page, '方案名称').fill('婚房')
  await press(page, '保存')
  await press(page, '陈家明')
  await text(page, '婚房').waitFor()
  // The guide is met a second time here, now on the saved scheme.
  await passGuide(page)
  await text(page, '再买2件凑单至25000元，即可再减700元').waitFor()
  await labelled(page, '返回').tap()
  await text(page, '婚房').waitFor({ state: 'hidden' })

  await runAction(page, { actionID: 102008, layoutId: 12078 })
  // The entrance is a picture, known by the words that are drawn on it.
  await page.locator(`img[src*="${encodeURIComponent('我的方案')}"]`).tap()
  await press(page, '婚房(6件商品)')
  // At reduced prices 18394, less 800 of the ladder, a coupon of 80 and 100 coins, which the settlement has ticked.
  await text(page, '¥17414').waitFor()
  await press(page, '立即购买(6件商品)')
  await text(page, '应付：¥17414').waitFor()
  // Counted before the payment, so that only one further order ends the poll, whatever orders
  // there were already.
  const before = ordersOf(shoppers.regular).length
  await press(page, '去支付')
  await expect.poll(() => ordersOf(shoppers.regular).length).toBe(before + 1)
  // The new order is expected at the head of the list.
  const [order] = ordersOf(shoppers.regular)
  expect(order).toMatchObject({ packageDiscount: 800, paymentPrice: 17_414 })
  expect(order?.lines[0]).toMatchObject({ sku: { skuId: goods.fridge.skuId }, quantity: 2 })
})

test('a row is swiped away; the tabs lead to their categories, and to one that has just been added', async () => {
  const page = await openScene('PurchaseSchemePage')
  const tab = (name: string) => page.getByRole('tab', { name })
  const top = (name: string) => page.getByRole('heading', { name }).evaluate((one) => one.getBoundingClientRect().top)
  await passGuide(page)
  await drag(page, { x: 240, y: 370 }, { x: -80 })
  await press(page, '删除')
  await press(page, '确定')
  await text(page, '立即购买(4件商品)').waitFor()

  await tab('空调').tap()
  // The poll waits out the scrolling until the heading is less than 140 pixels from the top. The
  // check after it fails if the heading went too far, to 112 or above.
  await expect.poll(() => top('空调')).toBeLessThan(140)
  expect(await top('空调')).toBeGreaterThan(112)

  await labelled(page, '添加品类').tap()
  await press(page, '净水')
  await labelled(page, `选择${goods.waterPurifier.name}`).tap()
  await press(page, '确定')
  await expect.poll(() => top('净水')).toBeLessThan(600)
})
