/*
 * Spends a shopper's coins on coupons and on rights of partners, and checks the price, the stock
 * and the entries in both lists of coins. Pages are driven by their words, while balances, orders,
 * stock and requests are read or changed in the simulated services. The first test is one chain of
 * sums, in which each amount rests on the exchange before it. The others look at goods that are
 * sold out, and at stock that changes while the page is open.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { couponKinds } from '../simulator/services/samples/couponKinds'
import { partnerRights } from '../simulator/services/samples/partnerRights'
import { coinsOf } from '../simulator/services/shop/coins'
import { unusedCouponsOf } from '../simulator/services/shop/coupons'
import { shoppers } from '../simulator/services/shop/customers'
import { skuOf } from '../simulator/services/shop/goods'
import { ordersOf } from '../simulator/services/shop/orders'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'

const { regular } = shoppers

const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()

async function press(page: Page, words: string) {
  // The words are looked up again for the click, so it goes to the element that stands there once
  // the page is quiet.
  await text(page, words).waitFor()
  await quiet(page)
  await text(page, words).click()
}

test('a shopper signs in, exchanges a coupon and a phone top-up, and finds all three in both lists', async () => {
  const page = await openScene('LanCoinZonePage', regular)
  await page.getByText('本月已累计签到').first().waitFor()
  await page.getByLabel('关闭').click()
  // The balance to start from: 121 - 18 for the coupon = 103, and 103 - 20 for the top-up = 83 at
  // the end.
  await text(page, '121').waitFor()
  await text(page, '今日剩余200').waitFor()

  await press(page, couponKinds.forCoins.name)
  await press(page, '立即兑换')
  await text(page, '确定花18币兑换？').waitFor()
  await press(page, '确定兑换')
  await press(page, '我知道了')
  await text(page, '今日剩余199').waitFor()
  await text(page, '103').waitFor()
  expect(unusedCouponsOf(regular)[0]?.cmpnId).toBe(couponKinds.forCoins.cmpnId)

  await press(page, partnerRights.topUp.good.name)
  const field = page.getByPlaceholder('请输入充值手机号')
  await field.focus()
  // Goes in at once, like a paste. Only the digits 1, 0001 and 0002 may stay in the field.
  await page.keyboard.insertText('手机 1 - 0001 - 0002')
  // Puts the caret behind the first digit. The field regroups the digits at each key, and the
  // caret must stay behind the 3 so that the 8 follows it: 1, 13, 138.
  await field.evaluate((input: HTMLInputElement) => input.setSelectionRange(1, 1))
  await page.keyboard.type('38')
  expect(await field.inputValue()).toBe('138 0001 0002')
  await text(page, '正在兑换该商品').waitFor()
  // This right costs coins and money together, so paying follows the confirmation. The order later
  // shows both parts.
  await press(page, '20澜币+8元兑换')
  await text(page, '确认要给手机号13800010002充值30元吗').waitFor()
  await press(page, '确定')
  await text(page, '使用澜币20个').waitFor()
  await press(page, '去支付')
  await page.getByRole('button', { name: '支付成功', exact: true }).click()
  await text(page, /实付 ¥8/).waitFor()

  // The newest order stands first.
  const params = { orderCode: ordersOf(regular)[0]?.orderCode }
  const detail = await openScene('CommonOrderDetailPage', { ...regular, params })
  await text(detail, '充值号码：13800010002').waitFor()
  await text(detail, '20澜币+¥8').waitFor()
  await text(detail, '充值已完成，欢迎你再次光临').waitFor()

  for (const scene of ['TovraCoinListPage', 'LanCoinDetailListPage']) {
    const list = await openScene(scene, regular)
    // Each exchange has to appear with its name and its amount, and the daily sign-in with its
    // single coin.
    for (const words of ['每日签到', '+1', '兑换优惠券', '-18', '权益兑换', '-20']) await text(list, words).waitFor()
  }
  expect(coinsOf(regular)).toBe(83)
})

test('a right that is sold out takes no press, and a coupon that has run out can be looked at', async () => {
  const page = await openScene('SpecialPage', { ...regular, params: { layoutId: 10869 } })
  await expect.poll(() => page.getByText('已售罄').count()).toBe(2)
  await press(page, partnerRights.soldOut.good.name)
  await press(page, couponKinds.runOutForCoins.name)
  await text(page, '本商品为澜朵商城200元优惠券，订单满2000元可用。').waitFor()
  // Checked after the coupon has opened, when a request caused by the press on the sold-out right
  // would have been recorded.
  expect(world.requests(api.DIFFERENT_RIGHT_INFO)).toEqual([])
})

test('a pull asks anew what is left of the coupons and the rights', async () => {
  const page = await openScene('SpecialPage', { ...regular, params: { layoutId: 10869 } })
  const soldOut = () => page.getByText('已售罄').count()
  await expect.poll(soldOut).toBe(2)
  await quiet(page)
  // Changes the stock behind the page's back. The third mark can appear only if the pull asks the
  // service again.
  skuOf(partnerRights.topUp.good.skuId).stock = 0
  await drag(page, { x: 120, y: 200 }, { y: 300 })
  await expect.poll(soldOut).toBe(3)
  // Once at the opening, once at the pull.
  await expect.poll(() => world.requests(api.GET_REMAIN_TOTAL_COUNT)).toHaveLength(2)
})
