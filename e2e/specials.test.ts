/*
 * Tries the special offers: coupons and their goods, a cart promotion, the unlimited coupons and a
 * task that pays coins. Carts and coupons are prepared in the simulator's records before a scene
 * opens, so the page finds them at its first load. Later the same records show whether the presses
 * took effect. Several tests wait for quiet before they move a clock or touch a page that has just
 * loaded.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { goods } from '../simulator/services/samples/goods'
import { addToCart, cartOf } from '../simulator/services/shop/cart'
import { coinsOf } from '../simulator/services/shop/coins'
import { grantCoupon } from '../simulator/services/shop/coupons'
import { shoppers } from '../simulator/services/shop/customers'
import { DAY } from '../simulator/services/world'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'

const { regular, newcomer } = shoppers

/**
 * Takes the last match in the document and doesn't ask whether it is visible.
 */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).last()

test('from a coupon to its goods: the shopper searches one, adds it and finds it in the cart', async () => {
  grantCoupon(newcomer, 7104)
  const page = await openScene('NewCouponListPage', newcomer)
  await page.getByTestId('coupon').filter({ hasText: '冰箱焕新' }).getByText('使用', { exact: true }).tap()
  await text(page, '没有更多商品了').waitFor()
  await page.getByLabel('搜索').last().tap()
  await page.locator('input').last().fill(goods.mintFridge.name)
  await page.keyboard.press('Enter')
  // The list must have shrunk to the one product searched for, as the tap that follows accepts
  // only a single match.
  await expect.poll(() => page.getByLabel('加入购物车').count()).toBe(1)
  await page.getByLabel('加入购物车').tap()
  await text(page, '已添加至购物车').waitFor()
  // An array is matched with its length, so the cart holds this line and no other.
  expect(cartOf(newcomer)).toMatchObject([{ skuId: goods.mintFridge.skuId, quantity: 1 }])
  await text(page, '去购物车').tap()
  await page.getByText(/^去结算/).waitFor()
})

test('from the promotion line of the cart to the campaign, and back with a further piece', async () => {
  // One piece leaves the shopper one short of the two that the promotion asks for.
  addToCart(newcomer, goods.brushes.skuId, 1)
  const page = await openScene('ShoppingCartPage', newcomer)
  await page.getByText(/^(去凑单|再逛逛)$/).tap()
  await text(page, '再买1件，可享受满减优惠').waitFor()
  await page.getByLabel('加入购物车').first().tap()
  await page.getByText(/^可立减￥\d+\.\d\d$/).waitFor()
  await text(page, '去购物车').tap()
  // The campaign must be out of sight before the cart's own line is read.
  await text(page, '满折活动').waitFor({ state: 'hidden' })
  await page.getByText(/^已满2件，已减/).waitFor()
})

test('a pull finds that the coupon has ended, and its goods can still be bought', async () => {
  const page = await openScene('CouponProductListPage')
  const add = page.getByLabel('加入购物车').first()
  await add.waitFor()
  await quiet(page)
  // Only the services' clock moves. The phone isn't told, so the page learns of the end through
  // the pull.
  world.clock.advance(30 * DAY)
  await drag(page, { x: 200, y: 250 }, { y: 300 })
  await text(page, '活动已结束').waitFor()
  expect(await text(page, '去购物车').count()).toBe(0)
  await add.tap()
  await text(page, '已添加至购物车').waitFor()
})

test('the way to the top tells the page of a long list while it moves', async () => {
  const page = await openScene('CouponProductListPage')
  await page.getByLabel('加入购物车').first().waitFor()
  // The wheel acts on what lies under the pointer, so the pointer must be over the list first.
  await page.mouse.move(180, 400)
  const toTop = page.getByLabel('回到顶部')
  const pagesWhileMoving = async () => {
    // The small step back keeps the list moving even at its end, where 600 further down would
    // change nothing. Elsewhere each round gains 580.
    await page.mouse.wheel(0, -20)
    await page.mouse.wheel(0, 600)
    // Reads without waiting and gives undefined while there is no button, so the poll can go on
    // scrolling.
    return (await toTop.allTextContents())[0]
  }
  await expect.poll(pagesWhileMoving).toBe('33')
  // At rest the button drops the number.
  await expect.poll(() => toTop.textContent()).toBe('')
  await toTop.tap()
  await toTop.waitFor({ state: 'detached' })
})

test('a shopper comes from a campaign to the unlimited coupons, declines the plan, and then activates it', async () => {
  const page = await openScene('SpecialPage', regular)
  // The entrance has no text of its own. It is found as the focusable element around a picture
  // whose address contains the encoded name.
  const entry = page.locator(`[tabindex="0"]:has(img[src*="${encodeURIComponent('畅思专区')}"])`).last()
  await entry.waitFor()
  await quiet(page)
  await entry.tap()
  await text(page, '暂不激活').tap()
  await text(page, '畅思活动专区').waitFor({ state: 'detached' })

  const area = await openScene('UnlimitedActivityAreaPage.plan')
  await text(area, '立即激活').tap()
  await text(area, '激活成功').waitFor()
  await text(area, '￥300').tap()
  await text(area, '发放计划：6588').waitFor()
})

test('ten seconds of browsing earn the coins, and the title bar comes back after a pull', async () => {
  const before = coinsOf(shoppers.member)
  const page = await openScene('SpecialPage.task')
  await page.getByLabel('分享').waitFor()
  await quiet(page)
  // Opacity is taken into account, because a bar that has faded out still has its place in the
  // layout.
  const isBarSeen = () =>
    page.getByLabel('分享').evaluate((button) => button.checkVisibility({ opacityProperty: true }))
  await text(page, '再浏览10s').waitFor()
  // The first touch starts the clock.
  await drag(page, { x: 120, y: 200 }, { y: 300 })
  // Only requests for a layout count: the one of the opening and the one of the pull.
  await expect.poll(() => world.requests(api.GET_WIDGET_CONFIG).filter(({ query }) => query.layoutId).length).toBe(2)
  await expect.poll(isBarSeen).toBe(true)
  await text(page, '任务完成，获得10澜币').waitFor()
  // The coins must be booked in the services too, not just announced on the screen.
  expect(coinsOf(shoppers.member)).toBe(before + 10)
  await text(page, '查看奖励').tap()
  await expect.poll(() => page.evaluate(() => globalThis.currentPageName)).toMatch(/^LanCoinDetailListPage/)
})
