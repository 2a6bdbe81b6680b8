/*
 * Covers what single tabs do beyond their first press: loading anew at a pull, changing with a
 * first device, and the refrigerator's own row of tabs. Counts of requests are taken once the page
 * is quiet, so that a later increase belongs to the gesture under test. Pages that the host itself
 * opens are found as dialogs by their names.
 */
import { expect, test } from 'vitest'
import { api, portable } from '../simulator/services/catalog'
import { goods } from '../simulator/services/samples/goods'
import { cartOf } from '../simulator/services/shop/cart'
import { shoppers } from '../simulator/services/shop/customers'
import { drag } from './drag'
import { openPhone, openScene, quiet, world } from './phone'
import { hostPage, text } from './tabPresses'

test("the mine tab leads to the addresses through the host's settings", async () => {
  const page = await openScene('MineNewPage')
  await page.getByLabel('设置', { exact: true }).click()
  await hostPage(page, '设置').getByText('收货地址').click()
  await text(page, '新增收货地址').waitFor()
})

test('a first device takes the place of map and ad, and the bar comes back after a pull', async () => {
  const page = await openScene('EquipmentPage.noDevices', { kind: 'ios' })
  // The advertisement has to be there first, or its absence later would prove nothing.
  await page.getByLabel('广告').waitFor({ state: 'attached' })
  await page.getByLabel('添加', { exact: true }).click()
  await text(page, '添加设备').click()
  await hostPage(page, '添加设备').getByText('净水器').click()
  await text(page, '水质优').waitFor()
  await page.getByLabel('广告').waitFor({ state: 'detached' })

  await quiet(page)
  // Adding the device may load the page as well, so the count starts only after that has settled.
  const loads = world.requests(api.GET_WIDGET_CONFIG).length
  // The bar is the button's grandparent, two levels up. A change in that nesting would make the
  // test watch another element.
  const bar = page.getByLabel('添加', { exact: true }).locator('../..')
  const opacity = () => bar.evaluate((element) => getComputedStyle(element).opacity)
  await drag(page, { x: 180, y: 400 }, { y: 300 })
  await expect.poll(() => world.requests(api.GET_WIDGET_CONFIG).length).toBeGreaterThan(loads)
  // Both polls are needed in this order: the bar first vanishes during the pull and then returns
  // in full.
  await expect.poll(opacity).toBe('0')
  await expect.poll(opacity).toBe('1')
})

test('a pull loads the mine tab anew, and ends', async () => {
  const page = await openScene('MineNewPage')
  const name = text(page, '林晓雨')
  await text(page, '专属客服').waitFor()
  await quiet(page)
  // The shopper's name moves with the content, so its height shows whether the page is still
  // pulled down.
  const top = async () => (await name.boundingBox())?.y
  const rest = await top()
  const loads = world.requests(portable.GET_ORDERSUMMARY_MINE).length
  await drag(page, { x: 180, y: 400 }, { y: 300 })
  // Exactly one further load is accepted.
  await expect.poll(() => world.requests(portable.GET_ORDERSUMMARY_MINE).length).toBe(loads + 1)
  // The pull has ended when the name is back precisely where it was.
  await expect.poll(top).toBe(rest)
})

test('on the refrigerator a shopper goes through its five tabs, into a product and back home', async () => {
  // Goods of two merchants can't be settled together.
  for (const line of cartOf(shoppers.member)) line.selected = line.skuId === goods.fridge.skuId
  const page = await openPhone({ kind: 'fridge' })
  const bar = page.getByTestId('fridge-tabs')
  // The order matters: the tabs are pressed as listed, and the cart comes last because the
  // settlement starts from it.
  const sights = { 分类: '热门分类', 优惠券: '无门槛券', 订单: '待收货', 首页: '冰箱冷柜', 购物车: goods.fridge.name }
  for (const [name, sight] of Object.entries(sights)) {
    await bar.getByRole('tab', { name }).click()
    await page.getByText(sight).first().waitFor()
    await quiet(page)
    // The tabs are roots, so none of them may show a way back. The name tells which tab failed.
    expect(await page.getByLabel('返回', { exact: true }).count(), name).toBe(0)
  }
  await text(page, /^去结算/).click()
  await text(page, '填写订单').waitFor()
  await page.getByLabel('返回', { exact: true }).click()
  await text(page, '填写订单').waitFor({ state: 'hidden' })
  await quiet(page)
  await page.getByText(goods.fridge.name).first().click()
  await text(page, '加入购物车').waitFor()
  await quiet(page)
  await page.getByLabel('更多', { exact: true }).click()
  await text(page, '首页').click()
  // It isn't enough that the tab exists: it must be the selected one after the menu has led home.
  await bar.getByRole('tab', { name: '首页', selected: true }).waitFor()
  await text(page, '冰箱冷柜').waitFor()
})

test('the refrigerator starts without the code of its other tabs, and a tab that was cut off goes on with a press', async () => {
  const page = await openPhone({ kind: 'fridge' })
  // The flag is read at each request, so clearing it later lets the same route through without
  // removing it.
  let isCut = true
  await page.route(/OrderListPage.*\.js/, (route) => (isCut ? route.abort() : route.continue()))
  // The first opening was not cut off, so the page starts again with the route in place.
  await page.reload()
  // The home page is drawn although the code of the order list can't be fetched, so the start
  // doesn't depend on it.
  await text(page, '冰箱冷柜').waitFor()
  await quiet(page)
  await page.getByRole('tab', { name: '订单' }).click()
  await text(page, '重新加载').waitFor()
  // Cleared before the press, so that the second attempt gets the code.
  isCut = false
  await text(page, '重新加载').click()
  await text(page, '待收货').waitFor()
})
