/*
 * Ten runs buy the same washer by different ways, on different hosts and with different endings,
 * and each must leave exactly one order. A run opens the form from the product page or the cart,
 * changes its choices, presses the pay button while every step is held back, and then plays one
 * ending. What the screen showed is compared with the simulated world: order, coins, stock,
 * coupons and cart. Both tables are keyed by words that also make up the names of the runs.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import type { HostKind } from '../simulator/host/settings'
import { api, portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { cartOf, changeCartLine } from '../simulator/services/shop/cart'
import { coinsOf } from '../simulator/services/shop/coins'
import { unusedCouponsOf } from '../simulator/services/shop/coupons'
import { shoppers } from '../simulator/services/shop/customers'
import { skuOf } from '../simulator/services/shop/goods'
import { ordersOf } from '../simulator/services/shop/orders'
import { orderStatusTypes } from '../src/foundation/enums/OrderEnums'
import { moveClock, openScene, quiet, world } from './phone'

const { member } = shoppers
const { skuId } = goods.washer

/**
 * Taken afresh before each test, so the final checks can compare differences and need not know the
 * member's starting figures.
 */
let before: { orders: number; coins: number; stock: number }

beforeEach(() => {
  // The coupon on offer would slide over the buttons at a moment of its own.
  world.replace(serve(portable.COUPON_RECOMMEND_BY_IDENTITY, () => succeed(null)))
  before = { orders: ordersOf(member).length, coins: coinsOf(member), stock: skuOf(skuId).stock }
})

const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()
const press = (page: Page, words: string | RegExp) => text(page, words).click()
/**
 * The newest orders stand first: with 5 before and 6 now, the slice takes the first one. With
 * nothing new it is empty.
 */
const newOrders = () => ordersOf(member).slice(0, ordersOf(member).length - before.orders)

/**
 * Both ways end on the order form with just the washer on it, which the prices in `fillIn` rely
 * on.
 */
const ways = {
  async product(kind: HostKind) {
    const page = await openScene('DetailsPage', { kind, userId: member.userId, params: { skuId } })
    await press(page, '立即购买')
    await page.getByRole('dialog').getByText('立即购买').click()
    return page
  },
  async cart(kind: HostKind) {
    // Whatever else is selected would be settled too and change the price.
    for (const line of cartOf(member)) if (line.selected) changeCartLine(member, line.skuId, { selected: false })
    changeCartLine(member, skuId, { selected: true })
    const page = await openScene(kind === 'fridge' ? 'ShoppingCartPage' : 'ShoppingCartPage.tab', {
      kind,
      userId: member.userId
    })
    await press(page, '去结算')
    return page
  }
}

/** The form shows this, and its last preview has come: until then the loading overlay takes the presses. */
async function priced(page: Page, words: string) {
  await text(page, words).waitFor()
  // A trial click does all the waiting of a real one without pressing, so it holds until nothing
  // covers the button.
  await text(page, '去支付').click({ trial: true })
  await quiet(page)
}

/** Changes every choice of the form, and answers the day that it shows. */
async function fillIn(page: Page) {
  await priced(page, '应付：¥2619')
  await press(page, '林晓雨')
  await press(page, '林建国')
  await priced(page, '浙江省 杭州市 西湖区 桂雨路16号 云栖苑3幢501')

  // The price follows the coupon: 2619 with 80 off means 2699 without it, and 60 off that gives
  // 2639. The coins then take off 100, which leaves the 2539 that the rest of the run expects.
  await press(page, '-¥80.00')
  await press(page, /会员满500减60/)
  await press(page, '确定')
  await priced(page, '应付：¥2639')
  await page.getByLabel('使用澜币').click()
  await priced(page, '应付：¥2539')

  await press(page, '延迟发货')
  await press(page, '完成')
  await press(page, '发票')
  await page.getByPlaceholder('请输入发票抬头').fill('林建国')
  await page.getByPlaceholder('请输入发票接收邮箱地址').fill('lin@mail.example')
  await press(page, '确定')
  await text(page, /电子普通发票-林建国/).waitFor()
  // The day is read from the screen, since it depends on when the test runs. The order is later
  // held against it.
  return text(page, /^\d{4}-\d\d-\d\d$/).innerText()
}

/** Taps wherever the button is, whatever lies over it, until its own pause between two presses is long past. */
async function tapImpatiently(page: Page, spot: { x: number; y: number }) {
  // Three rounds move the page's clock on by 1500 milliseconds. `touchscreen.tap` hits the spot
  // without checking what is there, unlike a locator's tap.
  for (const _ of [1, 2, 3]) {
    await moveClock(page, 500)
    await page.touchscreen.tap(spot.x, spot.y)
  }
}

/** Each step on the way to the payment takes its time, and the shopper taps on meanwhile. */
async function orderOnSlowLine(page: Page, kind: HostKind) {
  // The refrigerator goes without the pay order, so it has two steps where the phones have three.
  const steps = [api.CREAT_ORDER, api.ACCESS_TO_CASH_REGISTER, ...(kind === 'fridge' ? [] : [api.CREAT_PAYORDER])]
  // All steps are hung before the first press, so none can slip through unheld.
  const releases = steps.map((step) => world.hang(step))
  // Measured while the button is still free to be found. The taps fall on the upper left corner of
  // its box.
  const { x = 0, y = 0 } = (await text(page, '去支付').boundingBox()) ?? {}
  await press(page, '去支付')
  for (const [index, step] of steps.entries()) {
    await expect.poll(() => world.requests(step).length).toBe(1)
    await tapImpatiently(page, { x, y })
    // Only this answer lets the next step begin, so the releases must go in the order of the
    // steps.
    releases[index]?.()
  }
}

const answerHost = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * The name carries meaning: the test takes an ending that starts with "failed" for unpaid, and any
 * other for paid. A new ending has to keep to that.
 */
const endings = {
  paid: (page: Page) => answerHost(page, '支付成功'),
  async 'cancelled, then paid in the popup'(page: Page) {
    await answerHost(page, '取消支付')
    await text(page, '已取消支付').waitFor()
    await text(page, '¥2539').waitFor()
    // Accepts 20:00 to 29:59 minutes left, so a slow run does not fail.
    await text(page, /支付剩余时间：00:2\d:\d\d/).waitFor()
    await press(page, '确认支付')
    await answerHost(page, '支付成功')
  },
  async 'left without a word, then paid in the popup'(page: Page) {
    await answerHost(page, '直接切回商城')
    await text(page, '确认支付').click()
    await answerHost(page, '支付成功')
  },
  async 'paid, with a result that is lost at first'(page: Page) {
    // Only the first question about the result fails, so the retry gets the real answer.
    world.fail(api.GET_PAYRESULT, { once: true })
    await answerHost(page, '支付成功')
    await text(page, '网络异常，获取支付结果失败，请重试或联系客服').waitFor()
    await press(page, '重试')
  },
  async 'failed and given up'(page: Page) {
    await answerHost(page, '支付失败')
    await text(page, '确认支付').waitFor()
    await page.getByLabel('关闭').filter({ visible: true }).last().click()
    await press(page, '放弃')
  },
  async scanned(page: Page) {
    await page.getByLabel('付款二维码').waitFor()
    await page.evaluate(() => window.host?.scanCode())
  },
  async 'failed at the code'(page: Page) {
    await page.getByLabel('付款二维码').waitFor()
    world.replace(serve(api.GET_PAYRESULT, () => succeed({ payInfoStatus: -100 })))
    // Counted after the answer was replaced. One request more is therefore sure to have met the
    // new answer.
    const asked = world.requests(api.GET_PAYRESULT).length
    await expect.poll(() => world.requests(api.GET_PAYRESULT).length).toBeGreaterThan(asked)
    await press(page, '放弃支付')
  }
}

test.each<[keyof typeof ways, HostKind, keyof typeof endings]>([
  ['product', 'android', 'paid'],
  ['product', 'ios', 'cancelled, then paid in the popup'],
  ['product', 'android', 'failed and given up'],
  ['product', 'fridge', 'scanned'],
  ['product', 'android', 'left without a word, then paid in the popup'],
  ['cart', 'ios', 'paid'],
  ['cart', 'ios', 'paid, with a result that is lost at first'],
  ['cart', 'android', 'cancelled, then paid in the popup'],
  ['cart', 'ios', 'failed and given up'],
  ['cart', 'fridge', 'failed at the code']
])('from the %s on %s, %s: one order, as the screen showed it', async (way, kind, ending) => {
  const page = await ways[way](kind)
  const day = await fillIn(page)
  await orderOnSlowLine(page, kind)
  await endings[ending](page)
  const isPaid = !ending.startsWith('failed')
  if (isPaid) await text(page, /实付 ¥2539/).waitFor()
  else await page.getByText('填写订单').waitFor({ state: 'detached' })

  // The list must match in length, so a second order from the impatient taps would fail here.
  expect(newOrders()).toMatchObject([
    {
      status: isPaid ? orderStatusTypes.ORDER_WAIT_DELIVERY : orderStatusTypes.ORDER_WAIT_PAY,
      paymentPrice: 2539,
      payments: isPaid ? [{ amount: 2539 }] : [],
      receiver: { name: '林建国', fullDivisionName: '浙江省 杭州市 西湖区', address: '桂雨路16号 云栖苑3幢501' },
      invoice: { title: '林建国', invoiceEmail: 'lin@mail.example' },
      gifts: [{ skuId: goods.kettle.skuId }]
    }
  ])
  // The Swedish format writes year-month-day as the form does, and the fixed time zone keeps the
  // day from slipping on a machine elsewhere.
  expect(new Date(newOrders()[0]?.delayDeliverTime ?? 0).toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' })).toBe(
    day
  )
  // Holds for unpaid runs too: coins and stock are taken with the order, not with the payment.
  expect([coinsOf(member), skuOf(skuId).stock]).toEqual([before.coins - 100, before.stock - 1])
  // The coupon of 60 went into the order, and the one of 80, dropped in the form, is still there.
  expect(unusedCouponsOf(member).filter(({ name }) => /减60|减80/.test(name))).toMatchObject([{ couponAmount: 80 }])
  // The washer was in the cart from the start. Buying from the product page leaves that line
  // alone, while settling the cart removes it.
  expect(cartOf(member).some((line) => line.skuId === skuId)).toBe(way === 'product')
})
