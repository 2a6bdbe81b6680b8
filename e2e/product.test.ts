/*
 * These tests walk through the product page as different shoppers: browsing, picking SKU and
 * region, receiving coupons, and buying or adding to the cart. They act on the screen through
 * small locators and then read carts, coupons and recorded requests straight from the simulated
 * world that answers the page. Each test starts from its own scene. Where something moves or
 * loads, it waits for a text, a polled value or the end of the requests before it looks.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { couponKinds } from '../simulator/services/samples/couponKinds'
import { goods } from '../simulator/services/samples/goods'
import { specialGoods } from '../simulator/services/samples/specialGoods'
import { campaignIds } from '../simulator/services/shop/campaigns'
import { cartOf } from '../simulator/services/shop/cart'
import { unusedCouponsOf } from '../simulator/services/shop/coupons'
import { shoppers } from '../simulator/services/shop/customers'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'

/**
 * Of several matches the last visible one in document order is taken. `exact` has no bearing on a
 * regular expression.
 */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).locator('visible=true').last()
const inSheet = (page: Page, words: string) => page.getByRole('dialog').getByText(words, { exact: true }).last()
/**
 * Answers for this very moment: `isVisible` does not wait for the state to come.
 */
const isBlocked = (page: Page, words: string) => page.locator('[aria-disabled=true]', { hasText: words }).isVisible()
/**
 * Reads the simulated services, not the screen, and only for the regular shopper.
 */
const holds = (cmpnId: number) => unusedCouponsOf(shoppers.regular).some((coupon) => coupon.cmpnId === cmpnId)

/**
 * The bar and the sheet may name their buttons differently, as with the pre-sale, where 立即预定 opens
 * a sheet that says 立即购买.
 */
async function confirm(page: Page, inBar: string, button = inBar) {
  await text(page, inBar).tap()
  // The sheet's button lies where the bar's was, and drops the second half of a double tap.
  await quiet(page)
  await inSheet(page, button).tap()
}

/** The lines that the settlement first asked its price for. */
async function settled() {
  // Without the wait the list could still be empty. Later previews are left aside, since they may
  // already reflect changes made on the form.
  await expect.poll(() => world.requests(api.GROUP_PURCHASE_ORDER_PREVIEW).length).toBeGreaterThan(0)
  return JSON.stringify(world.requests(api.GROUP_PURCHASE_ORDER_PREVIEW)[0]?.body)
}

test('a visitor swipes, reads, changes SKU and region, and signs in on the way to the cart', async () => {
  const page = await openScene('DetailsPage.visitor')
  await text(page, '预估到手¥4299起').waitFor()
  await drag(page, { x: 320, y: 250 }, { x: -260 })
  await text(page, '2/4').waitFor()
  await text(page, /%好评$/).scrollIntoViewIfNeeded()
  await text(page, '商品详情').waitFor()

  // Each level of the region appears once the one above is chosen, so the order matters.
  for (const step of ['北京市 东城区', '西藏自治区', '拉萨市', '城关区']) await text(page, step).tap()
  await text(page, '当前地区无货').waitFor()
  expect(await isBlocked(page, '立即购买')).toBe(true)
  await page.getByText('西藏自治区 拉萨市 城关区').tap()
  // The sheet still stands at the old choice, so its province is tapped first to put another in
  // its place.
  for (const step of ['西藏自治区', '广东省', '深圳市', '南山区']) await inSheet(page, step).tap()
  await text(page, '有货').waitFor()

  await text(page, '珍珠白，1件').tap()
  expect(await isBlocked(page, '石墨灰')).toBe(true)
  await inSheet(page, '星河银').tap()
  await text(page, '已选：星河银').waitFor()
  // The choice began at 1件, so one tap makes the quantity of 2 that the cart is checked for.
  await page.getByLabel('增加数量').tap()
  await inSheet(page, '加入购物车').tap()
  // The visitor becomes this shopper here, which is why the cart is read from `shoppers.regular`.
  await text(page, '陈家明').tap()
  await text(page, '已添加至购物车').waitFor()
  const line = cartOf(shoppers.regular).find(({ skuId }) => skuId === specialGoods.silverFridge.skuId)
  expect(line?.quantity).toBe(2)
  // The page is now that of somebody who has bought before, and the picked region has stayed.
  await text(page, '新人礼').waitFor({ state: 'detached' })
  await page.getByText('广东省 深圳市 南山区').waitFor()
})

test('a shopper receives a coupon, makes a poster, and is given the best coupon when buying', async () => {
  const { fridge } = goods
  const page = await openScene('DetailsPage', { userId: shoppers.regular.userId })
  await text(page, '领券').tap()
  await page
    .getByTestId('coupon')
    .filter({ hasText: couponKinds.fridges.name })
    .getByText('领取', { exact: true })
    .tap()
  await text(page, '领取成功').waitFor()
  // Only the coupon received by hand is held yet. The other one must come with the purchase, as
  // the last check of this test shows.
  expect([holds(couponKinds.fridges.cmpnId), holds(couponKinds.over3000.cmpnId)]).toEqual([true, false])
  await page.getByLabel('关闭').tap()

  await page.getByLabel('分享').tap()
  await text(page, '长按识别查看商品').waitFor()
  // Until the request is made the value is undefined and the check fails, which polling simply
  // repeats.
  await expect.poll(() => world.requests(api.GET_MINI_CODE)[0]?.body.scene).toContain(`102016&skuId=${fridge.skuId}`)
  await text(page, '保存到手机').tap()
  await text(page, '保存成功！').waitFor()
  await page.keyboard.press('Escape')

  await confirm(page, '立即购买')
  expect(await settled()).toContain(`"skuId":${fridge.skuId}`)
  // `settled` has waited for the price request, so the coupon must have been given by the time the
  // settlement asks.
  expect(holds(couponKinds.over3000.cmpnId)).toBe(true)
})

test('a newcomer puts goods into the cart at the newcomer’s price', async () => {
  const page = await openScene('DetailsPage.newcomer')
  await text(page, '仅首单可享').waitFor()
  await confirm(page, '加入购物车')
  await text(page, '已添加至购物车').waitFor()
  // An array must match in length too, so this also says that the cart holds nothing else.
  expect(cartOf(shoppers.newcomer)).toMatchObject([{ skuId: goods.cooker.skuId, campaignId: campaignIds.newcomer }])
})

test('on an iPhone the count stays above the keyboard, and a double tap confirms it once and presses nothing below', async () => {
  const page = await openScene('DetailsPage.newcomer', { kind: 'ios' })
  // Takes the height that stays visible, not the part that is covered: 476 brings the keyboard up,
  // and 812 takes it away again.
  const coverFrom = (height: number) =>
    page.evaluate((value) => {
      Object.defineProperty(visualViewport, 'height', { value, configurable: true })
      visualViewport?.dispatchEvent(new Event('resize'))
    }, height)
  const field = page.getByLabel('购买数量')
  const bottomOfField = () => field.evaluate((element) => element.getBoundingClientRect().bottom)
  await text(page, '加入购物车').tap()
  await field.tap()
  await field.fill('2')
  await coverFrom(476)
  await expect.poll(bottomOfField).toBeLessThan(476)
  await coverFrom(812)
  // Lying below 476 again shows that the field had really been lifted, and was not that high all
  // along.
  await expect.poll(bottomOfField).toBeGreaterThan(476)

  // Below the button's left end stands the customer service.
  await inSheet(page, '加入购物车').hover()
  // A click at bare coordinates waits for nothing. The hover before it does: it holds until the
  // button has stopped moving and can be reached.
  await page.mouse.dblclick(30, 745)
  await text(page, '已添加至购物车').waitFor()
  await quiet(page)
  expect(await page.getByText('客服小朵').count()).toBe(0)
  // The 2 is the count typed in, not one for each click.
  expect(cartOf(shoppers.newcomer)).toMatchObject([{ skuId: goods.cooker.skuId, quantity: 2 }])
})

test('a member sees their own price, and on the refrigerator reserves a pre-sale', async () => {
  const phone = await openScene('DetailsPage')
  await text(phone, '预估到手¥4199起').waitFor()
  await text(phone, '会员价').waitFor()

  // The first page still occupies its profile, so this one gets another, with a host and storage
  // of its own.
  const fridge = await openScene('DetailsPage.deposit', { kind: 'fridge', userId: shoppers.member.userId })
  await text(fridge, '定金 ¥200').waitFor()
  await confirm(fridge, '立即预定', '立即购买')
  // The first page never went on to buy, so the first price request in the shared world is the
  // refrigerator's.
  expect(await settled()).toContain('5302')
})

test('the video rests when it is swiped away, and its badge leads back to it', async () => {
  const page = await openScene('DetailsPage.video')
  const video = page.locator('video')
  // On a slow machine its end would close it meanwhile.
  await video.evaluate((element: HTMLVideoElement) => {
    element.loop = true
  })
  const isPaused = () => video.evaluate((element: HTMLVideoElement) => element.paused)
  await expect.poll(isPaused).toBe(false)
  await drag(page, { x: 320, y: 250 }, { x: -260 })
  await text(page, '2/5').waitFor()
  await expect.poll(isPaused).toBe(true)
  await page.getByLabel('播放视频').tap()
  await expect.poll(isPaused).toBe(false)
  // The badge belongs to the pictures: it read 2/5 after the swipe and must be gone once the video
  // plays again.
  expect(await text(page, /^\d\/5$/).count()).toBe(0)
})

test.each(['android', 'fridge'] as const)(
  'a product’s coupons stand above its title, also when they come late: %s',
  async (kind) => {
    // Held back before the page opens, so that its very first requests already wait. Each entry is
    // a function that lets the answer go.
    const late = [api.GET_DETAILPAGE_COUPON_RECOMMEND, api.GET_DETAILPAGE_RECOMMEND_COUPON].map((endpoint) =>
      world.hang(endpoint)
    )
    const page = await openScene('DetailsPage.reduced', { kind })
    const placeOf = async (words: string) => Number((await text(page, words).boundingBox())?.y)
    await text(page, '商品详情').waitFor()
    const button = await placeOf('立即购买')
    for (const answer of late) answer()
    await text(page, '领券').waitFor()
    // Positions count downwards, so the smaller one stands higher.
    expect(await placeOf('领券')).toBeLessThan(await placeOf(goods.washer.name))
    // The late coupons may push the content about, but must not shift the button that a finger may
    // be aiming at.
    expect(await placeOf('立即购买')).toBe(button)
  }
)
