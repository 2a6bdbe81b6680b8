/*
 * Drives the checkout page against a simulated shop, from the press on the pay button to the
 * cashier, the payment and the screen that follows. A typical test calls settle with a purchase, a
 * shopper and a callback that changes prices, stock or replies, then presses buttons and checks
 * what was sent and shown. The expectations read two sides: created() counts creation requests,
 * refused ones included, while ordersOf reads what the simulated service holds. Replies are
 * steered through world, whose refuse and hang return a function that ends the disturbance.
 * Waiting for a request or an enabled button between steps matters, because a submission ignores
 * presses while it runs.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { campaigns } from '../../../simulator/services/shop/campaigns'
import { shoppers } from '../../../simulator/services/shop/customers'
import { skuOf } from '../../../simulator/services/shop/goods'
import { payOrder } from '../../../simulator/services/shop/orderSteps'
import { amountDue, type Order, orderOf, ordersOf } from '../../../simulator/services/shop/orders'
import { HOUR, MINUTE } from '../../../simulator/services/world'
import {
  atPayment,
  buying,
  canPay,
  comesTo,
  created,
  eventually,
  hushFailures,
  isTicked,
  PREVIEW,
  sees,
  settle
} from '../../../simulator/testSettlement'
import { world } from '../../../simulator/testWorld'
import * as host from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { CountDownUtil } from '../../foundation/util/CountDownUtil'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import type { SceneRouter } from '../../shell/router/SceneRouter'
import { checkoutOrderType, middleType } from '../purchase'

const { member, regular } = shoppers
/**
 * An orderCode in the purchase is what makes goToPay submit a balance instead of creating an
 * order.
 */
const BALANCE = { orderCode: 'LD8801000105' }

/** They run by themselves until the test moves them on. */
const controlTimers = () =>
  vi.useFakeTimers({
    toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
    shouldAdvanceTime: true
  })

/**
 * The campaign covers the television at 1999. Its id has to equal the campaignId in the purchase
 * under test, 9001 or 9002.
 */
function startCampaign(campaignId: number, type: string) {
  // From 0 to Infinity the campaign is running wherever a test moves the clock.
  const times = { beginTime: 0, endTime: Infinity }
  campaigns.current.push({ campaignId, type, name: '电视专场', skuIds: [goods.tv.skuId], price: 1999, ...times })
}

// The order placed first is remembered with the wish it came from, so an unchanged form goes back
// to its cashier and a changed one orders anew.
test('a failed cashier is read again for the same order; other choices make another', async () => {
  const { press, pay } = await settle(buying(goods.slimFridge), regular, () => {
    skuOf(goods.slimFridge.skuId).price = 900
    world.fail(api.ACCESS_TO_CASH_REGISTER)
  })
  const cashiers = () => world.requests(api.ACCESS_TO_CASH_REGISTER).map(({ path }) => path)
  // Exactly one request per press: a cashier that fails outright is not asked again by itself,
  // unlike one that refuses because it doesn't know the order yet.
  for (const count of [1, 2]) {
    await pay()
    await eventually(() => expect(cashiers()).toHaveLength(count))
  }
  // One creation, and both cashier requests went to one path, so the second press reused the first
  // order.
  expect([created().length, new Set(cashiers()).size]).toEqual([1, 1])
  await eventually(() => expect(canPay()).toBe(true))
  // Using the coins changes the wish. It no longer matches the placed order, and the next press
  // reaches the cashier under a second path.
  await press('使用澜币')
  await pay()
  await eventually(() => expect(new Set(cashiers()).size).toBe(2))
})

// Both refusals mean that the cashier lags behind, so they are waited out in silence. The last
// column is the number of creations: 1 for new goods, 0 for a balance, whose order exists already.
test.each([
  ['a new order', buying(goods.slimFridge), regular, '订单不存在', 1],
  ['that a balance is due', BALANCE, member, '订单已支付，请勿重复支付', 0]
])('while the cashier doesn’t know %s yet the shopper waits', async (_what, params, who, desc, orders) => {
  hushFailures()
  const { press, pay } = await settle(params, who)
  const learn = world.refuse(api.ACCESS_TO_CASH_REGISTER, { desc })
  await pay()
  // More than one request after a single press shows that the cashier is asked again without the
  // shopper's help.
  await eventually(() => expect(world.requests(api.ACCESS_TO_CASH_REGISTER).length).toBeGreaterThan(1))
  // This press falls into the running submission and must neither start another nor bring up the
  // refusal. The count of creations at the end would show a second order.
  await press('去支付')
  expect(screen.queryByText(desc)).toBeNull()
  learn()
  await atPayment()
  expect(created()).toHaveLength(orders)
})

// The wait for a new order has a limit. Once it is over the refusal is shown and the button works
// again.
test('a cashier that goes on refusing a new order is heard', async () => {
  hushFailures()
  const { pay } = await settle(buying(goods.slimFridge), regular)
  world.refuse(api.ACCESS_TO_CASH_REGISTER, { desc: '订单已关闭' })
  await pay()
  // The first request has to be out before the clock jumps, so that the five seconds pass within
  // the wait and not before it.
  await eventually(() => expect(world.requests(api.ACCESS_TO_CASH_REGISTER)).not.toEqual([]))
  vi.setSystemTime(Date.now() + 5000)
  await sees('订单已关闭')
  await eventually(() => expect(canPay()).toBe(true))
})

// The service has made the order, but the page never learns its code. It can't go to the cashier,
// and a silent second try could order twice, so the shopper is asked.
test('after a creation whose answer was lost the shopper is led to the order, and makes another only on purpose', async () => {
  hushFailures()
  const { press, pay } = await settle(buying(goods.slimFridge), regular, () => {
    // Too cheap for a coupon, which the first order would use up.
    skuOf(goods.slimFridge.skuId).price = 900
    world.loseReply(api.CREAT_ORDER, { once: true })
  })
  const count = ordersOf(regular).length
  await pay()
  await sees('网络异常，请重试或联系客服')
  // With open mocked the form stays on screen, and the same page can be pressed again below.
  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  await pay()
  await press('查看订单')
  // Still one order more than before: the second press asked its question before sending anything.
  expect([open.mock.calls, ordersOf(regular).length]).toEqual([[['OrderListPage', { type: 'replace' }]], count + 1])
  await pay()
  await press('继续提交')
  await atPayment()
  expect(ordersOf(regular)).toHaveLength(count + 2)
})

// The memory of a doubtful order has to outlive the page, since leaving and coming back builds a
// new form. It is tied to the goods, so the television is ordered without a question.
test('goods that may have been ordered are asked about on a new page too, and other goods are not', async () => {
  hushFailures()
  const { press, pay, opened } = await settle(buying(goods.slimFridge), regular, () => {
    skuOf(goods.slimFridge.skuId).price = 900
  })
  // This reply is a success without an order code, which leaves open whether the order exists.
  world.replace(
    serve(api.CREAT_ORDER, () => succeed(undefined, { paymentPrice: 900 }) as never),
    { once: true }
  )
  await pay()
  await sees('支付失败，请联系客服')

  // Replacing the page by another scene first removes the old form, so the second preview starts
  // with nothing of its own.
  const openAnew = async (good: typeof goods.tv) => {
    act(() => NavigationHelper.open('MiddlePage', { type: 'replace' }))
    await opened('MiddlePage')
    act(() => NavigationHelper.open('GroupPurchaseOrderPreview', buying(good)))
    await opened('GroupPurchaseOrderPreview')
    await pay()
  }
  await openAnew(goods.slimFridge)
  await press('继续提交')
  await atPayment()
  await press('支付成功')
  await opened('PaymentResultPage')
  await openAnew(goods.tv)
  await atPayment()
  // Three requests: the one without a code, the refrigerator confirmed by the shopper, and the
  // television.
  expect(created()).toHaveLength(3)
})

test('who has left for a tab before the order is made reads that it is there, and is led to it', async () => {
  // This host comes from the rendered scene and hides the imported module of the same name, as it
  // does in other tests that take host from settle.
  const { host, press, pressAll, opened } = await renderScene('MineNewPage', { user: regular.userId })
  host.runAction(JSON.stringify({ actionID: 102002, ...buying(goods.tv) }))
  await opened('GroupPurchaseOrderPreview')
  const answer = world.hang(api.CREAT_ORDER)
  await eventually(() => expect(canPay()).toBe(true))
  await press('去支付')
  // The request must have gone out before the page is left. Otherwise the test would not reach the
  // case of an answer that finds its form gone.
  await eventually(() => expect(created()).toHaveLength(1))
  act(() => host.views.close())
  await opened('MineNewPage')
  answer()
  await sees('您的订单已经生成，可以在“我的订单”中付款')
  await pressAll('查看订单')
  await opened('OrderListPage')
})

// The first order is placed but its cashier fails, so the page still holds it when its time runs
// out. The shopper has to confirm before a second one is made.
test('an order whose time has run out gives way to a new one', async () => {
  hushFailures()
  const { press, pay } = await settle(buying(goods.tv), regular, () =>
    world.fail(api.ACCESS_TO_CASH_REGISTER, { once: true })
  )
  await pay()
  await sees('网络异常，请重试或联系客服')
  world.clock.advance(HOUR)
  await pay()
  await press('继续提交')
  await atPayment()
  expect(created()).toHaveLength(2)
})

// A busy cashier says nothing about the order itself, so the order is kept and no new one is
// offered. The next press finds it paid and leads to its details.
test('an order whose cashier is busy is neither made again nor given up', async () => {
  hushFailures()
  const { pay, opened } = await settle(buying(goods.tv), regular, () =>
    world.fail(api.ACCESS_TO_CASH_REGISTER, { once: true })
  )
  await pay()
  await sees('网络异常，请重试或联系客服')
  const mend = world.refuse(api.ACCESS_TO_CASH_REGISTER, { desc: '系统繁忙' })
  await pay()
  await sees('系统繁忙')
  // The button returns once the submission has ended, which gives meaning to the missing question
  // on the next line.
  await eventually(() => expect(canPay()).toBe(true))
  expect(screen.queryByText('继续提交')).toBeNull()
  mend()
  // Meanwhile it is paid on another phone.
  payOrder(ordersOf(regular)[0] as Order)
  await pay()
  await sees('该订单已支付过')
  await opened('CommonOrderDetailPage')
  expect(created()).toHaveLength(1)
})

// With a price of 0 the code payment is skipped: pay marks the order as paid, shows the message
// and opens the orders. A price other than 0 would go to payByCode.
test('on the refrigerator an order with nothing to pay needs no code, and leads to the orders', async () => {
  const { pay, opened } = await settle(buying(specialGoods.warranty), regular, () => {
    skuOf(specialGoods.warranty.skuId).price = 0
    vi.spyOn(host, 'isFridge', 'get').mockReturnValue(true)
  })
  await comesTo('应付：¥0')
  await pay()
  await sees('订单已提交，无需支付')
  await opened('OrderListPage')
  expect(ordersOf(regular)[0]?.status).toBe(orderStatusTypes.ORDER_DONE)
})

// Two refusals at different moments. The first comes from the preview and stops the order before
// any request, the second from the service after the stock has changed behind the form.
test('an order that the preview forbids is not sent, and one that is sold out meanwhile leads back', async () => {
  const sku = () => skuOf(goods.slimFridge.skuId)
  const { press, pay } = await settle(buying(goods.slimFridge), member, () => Object.assign(sku(), { stock: 0 }))
  await pay()
  await sees(/库存不足/)
  expect(created()).toEqual([])
  // Closing the box reloads the form, whatever the preview had said.
  await press('确定')
  await comesTo('应付：¥1619')

  sku().stock = 1
  // The coins bring a new preview, which sees the stock of 1 and allows the order. They take 50
  // off: 1619 becomes 1569.
  await press('使用澜币')
  await comesTo('应付：¥1569')
  // The form still holds the preview that allowed the order, so this time the creation is sent and
  // the service turns it down.
  sku().stock = 0
  await pay()
  await sees('返回修改')
})

/** The air conditioner costs 300 less for this long. */
const reducedFor = (time: number) => () => {
  // The time counts from when settle runs the returned function, not from the call of reducedFor.
  skuOf(goods.aircon.skuId).reducedUntil = world.clock.now() + time
}

test('at the end of a countdown the new price comes, and not before the service has it too', async () => {
  controlTimers()
  // The extra 900 ms put the end between two whole seconds. A countdown that dropped the fraction
  // would ask too early and get the old price again.
  await settle(buying(goods.aircon), regular, reducedFor(MINUTE + 900))
  await comesTo('应付：¥2219')
  const { reducedUntil } = skuOf(goods.aircon.skuId)
  const asked = world.requests(PREVIEW).length
  // Time now moves only by the explicit steps, so the check 50 ms before the end can't be overrun.
  // The interval mode is restored afterwards for the waiting helpers.
  vi.setTimerTickMode('manual')
  await act(() => vi.advanceTimersByTimeAsync(reducedUntil - Date.now() - 50))
  expect(world.requests(PREVIEW)).toHaveLength(asked)
  await act(() => vi.advanceTimersByTimeAsync(2000))
  vi.setTimerTickMode('interval')
  await comesTo('应付：¥2519')
})

test('a price that has run out while the timers slept is shown anew, and only then ordered', async () => {
  // On a busy machine the countdown would bring the new price before the press, or take the second press.
  vi.spyOn(CountDownUtil.prototype, 'initTimer').mockReturnValue()
  const { pay } = await settle(buying(goods.aircon), regular, reducedFor(HOUR))
  await comesTo('应付：¥2219')
  vi.setSystemTime(Date.now() + HOUR)
  // The lapsed price makes createOrder refresh the form and stop, so this press orders nothing.
  // The next one orders at 2519, which is 2219 plus the lost 300.
  await pay()
  await comesTo('应付：¥2519')
  expect(created()).toEqual([])
  await pay()
  await atPayment()
  expect(ordersOf(regular)[0]?.paymentPrice).toBe(2519)
})

// The cancellation arrives while the shop is covered, so the popup is kept back until the page is
// on top again. Giving up a group purchase leads to the group orders instead of the general list.
test('a group purchase that is cancelled behind the payment app gets its popup, and is given up among the groups', async () => {
  const group = { ...buying(goods.tv, 9002), campaignId: 9002, instanceId: null }
  const { press, pay, host } = await settle(group, regular, () => startCampaign(9002, CampaignTypeEnums.GROUP_PURCHASE))
  await pay()
  await atPayment()
  // The app answers while the host still covers the shop.
  const cover = vi.spyOn(host.views, 'cover').mockReturnValue()
  await press('取消支付')
  // The payment step has ended and the button is free, although the popup is still waiting for the
  // host.
  await eventually(() => expect(canPay()).toBe(true))
  cover.mockRestore()
  act(() => host.views.cover(false))
  await sees('确认支付')

  const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  await press('关闭')
  await press('放弃')
  expect([open.mock.calls, created().length]).toEqual([[['MyGroupPurchaseOrder', { type: 'replace' }]], 1])
})

// The order list is already open below the form with another tab chosen. It has to switch to all
// orders, or the unpaid order might not be in view.
test('who gives up a payment sees all orders, also above a list that shows others', async () => {
  const { press, opened } = await renderScene('OrderListPage', { user: regular.userId, params: { index: 4 } })
  act(() => NavigationHelper.open('GroupPurchaseOrderPreview', buying(goods.slimFridge)))
  await opened('GroupPurchaseOrderPreview')
  await comesTo('应付：¥1619')
  // The button takes a press one turn after it is drawn as enabled.
  await new Promise(setImmediate)
  await press('去支付')
  await atPayment()
  await press('取消支付')
  await sees('确认支付')
  await press('关闭')
  await press('放弃')
  await opened('OrderListPage')
  await eventually(() => expect(screen.getByRole('tab', { selected: true }).textContent).toBe('全部'))
})

test('an order that is paid in the popup closes the form, also where no other screen takes its place', async () => {
  controlTimers()
  const { press, pay } = await settle(buying(goods.slimFridge))
  await pay()
  await press('取消支付')
  // The pattern takes 2 or 3 as the first digit after the hour, so 00:30 and 00:29 both match
  // while the countdown runs.
  await sees(/支付剩余时间：00:[23]/)
  await press('确认支付')
  await atPayment()
  // Nothing takes the form's place here, so the popup has to close by itself and the paid state
  // alone has to keep the button disabled.
  const open = vi.spyOn(NavigationHelper.router as SceneRouter, 'open').mockReturnValue()
  await press('支付成功')
  await eventually(() => expect(screen.queryByText('确认支付')).toBeNull())
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect([open.mock.calls[0]?.[0], canPay()]).toEqual(['PaymentResultPage', false])
})

test('a payment that is told late closes the popup, and its result takes the place of the form under another screen', async () => {
  controlTimers()
  // The payment app stays silent. After a little over three seconds the page stops waiting and
  // offers the popup.
  const wechatPay = vi.spyOn(NativeInterface, 'wechatPay').mockReturnValue()
  const { pay, opened, host, top } = await settle(buying(goods.slimFridge))
  await pay()
  await eventually(() => expect(wechatPay).toHaveBeenCalledOnce())
  await act(() => vi.advanceTimersByTimeAsync(3100))
  await sees('确认支付')
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  // The seventh argument is the callback for the app's answer. Calling it now plays a success that
  // comes after the popup and after another screen was opened.
  act(() => wechatPay.mock.lastCall?.[6]?.('{"errNo":"0"}'))
  await act(() => vi.advanceTimersByTimeAsync(2000))
  await opened('PaymentResultPage')
  expect(screen.queryByText('去支付')).toBeNull()
  act(host.pressBack)
  expect(top().scene).toBe('TestPage')
})

// Closing the tip leaves the box unticked and orders nothing. Agreeing in it does both steps, so
// the shopper need not press the pay button again.
test('a deposit needs the agreement, and accepting it in the tip ticks it and orders', async () => {
  const { press, pay } = await settle(buying(specialGoods.preSaleDeposit, 5302))
  await comesTo('应付定金：¥200')
  await pay()
  await press('我知道了')
  expect([created(), isTicked('同意预售服务协议')]).toEqual([[], false])
  await pay()
  await press('同意并继续下单')
  await atPayment()
  expect([created().length, isTicked('同意预售服务协议')]).toEqual([1, true])
})

// The first press fixes the balance and then loses the cashier. The second submission is answered
// as already submitted, which counts as good enough to go on to the cashier.
test('a balance takes the best coupon, creates no order, and is paid although it was submitted before', async () => {
  hushFailures()
  const { press, pay } = await settle(BALANCE, member, () =>
    world.refuse(api.PREASALE_ORDER_PREVIEW, { desc: '', once: true })
  )
  await press('重新加载')
  await comesTo('应付尾款：¥2819')
  world.fail(api.ACCESS_TO_CASH_REGISTER, { once: true })
  await pay()
  await sees('网络异常，请重试或联系客服')
  await pay()
  await atPayment()
  // The amount due is the one with the coupon, so the choice reached the service when the balance
  // was submitted.
  expect([created(), amountDue(orderOf(member, BALANCE.orderCode))]).toEqual([[], 2819])
})

test('a success that names no order is told as a failure, and no cashier is asked', async () => {
  const { pay } = await settle(buying(goods.tv), regular)
  // The reply calls itself a success, yet without an order code there is nothing to pay. Its own
  // text 成功 must not be shown, hence the general failure message.
  world.replace(serve(api.CREAT_ORDER, () => succeed(undefined, { desc: '成功', paymentPrice: 1 }) as never))
  await pay()
  await sees('支付失败，请联系客服')
  expect(world.requests(api.ACCESS_TO_CASH_REGISTER)).toEqual([])
})

// A won seckill is kept through refusals for five minutes. Winning it again for each press would
// be needless, and holding on to it afterwards would have every press refused.
test('a seckill is won before it is ordered, and again only where its order is refused after its five minutes', async () => {
  const seckill = { ...buying(goods.tv, 9001), campaignId: 9001, middlePageType: middleType.SECKILL, idx: 2 }
  const { press, pay } = await settle(seckill, regular, () => startCampaign(9001, CampaignTypeEnums.SECKILL))
  await comesTo('应付：¥1999')
  expect(screen.queryByText('开通会员专享')).toBeNull()
  // The lost attempt shows its reason and leaves the shopper unqualified, so no creation is sent.
  world.refuse(api.SNAPPEDPIMMEDIATELY, { desc: '人太多了', once: true })
  await pay()
  await press('确定')
  expect(created()).toEqual([])

  world.replace(serve(api.SNAPPEDPIMMEDIATELY, () => succeed({ resultCode: 1 })))
  const accept = world.refuse(api.CREAT_ORDER, { desc: '请稍后再试' })
  // The count stays at 2, one lost and one won. Even the third press uses the old win, since it is
  // dropped only when a refusal arrives at or after its end. The press after the loop wins anew
  // and makes it 3.
  for (const [index, wait] of [0, 0, 5 * MINUTE].entries()) {
    vi.setSystemTime(Date.now() + wait)
    await pay()
    await eventually(() => expect(created()).toHaveLength(index + 1))
    expect(world.requests(api.SNAPPEDPIMMEDIATELY)).toHaveLength(2)
  }
  accept()
  await pay()
  await atPayment()
  expect([world.requests(api.SNAPPEDPIMMEDIATELY).length, ordersOf(regular)[0]?.paymentPrice]).toEqual([3, 1999])
})

// Both values count as already won for a seckill. The expiry then comes from the purchase, here
// one minute, instead of the five minutes that start with a win on this page.
test.each([1, 2])(
  'who comes with the qualification %i wins the seckill again only once it has lapsed',
  async (hasSubmitQualification) => {
    const seckill = { ...buying(goods.tv, 9001), campaignId: 9001, middlePageType: middleType.SECKILL, idx: 2 }
    const held = { hasSubmitQualification, qualificationExpiredTime: Date.now() + MINUTE }
    const { pay } = await settle({ ...seckill, ...held }, regular, () => startCampaign(9001, CampaignTypeEnums.SECKILL))
    await comesTo('应付：¥1999')
    world.replace(serve(api.SNAPPEDPIMMEDIATELY, () => succeed({ resultCode: 1 })))
    const accept = world.refuse(api.CREAT_ORDER)
    // The refusal at once keeps the qualification, the one after a minute drops it. No win is
    // asked for until the last press, which makes the single request.
    for (const [index, wait] of [0, MINUTE].entries()) {
      vi.setSystemTime(Date.now() + wait)
      await pay()
      await eventually(() => expect(created()).toHaveLength(index + 1))
    }
    expect(world.requests(api.SNAPPEDPIMMEDIATELY)).toEqual([])
    accept()
    await pay()
    await atPayment()
    expect(world.requests(api.SNAPPEDPIMMEDIATELY)).toHaveLength(1)
  }
)

// The stock is locked before the order is created, and the id of the lock replaces the instanceId
// of -1 in the purchase and appears in its campaign entry too.
test('a partner’s right is ordered from its locked stock', async () => {
  const right = { campaignId: '77', productType: 5, plusPoints: 300, rechargeAccount: '13800010001' }
  const purchaseList = [{ skuId: specialGoods.warranty.skuId, quantity: 1, campaignId: '77', instanceId: -1 }]
  const { pay } = await settle({ ...right, purchaseList }, member, () => {
    const skuInfoList = [{ skuId: 1, name: '话费', imgUrl: '', quantity: 1, originalPrice: 50, type: 2 }]
    const baseInfo = {
      orderTypeEnum: checkoutOrderType.THIRD_CHARGE_ORDER,
      prodPrice: 50,
      paymentPrice: 99,
      skuInfoList
    }
    world.replace(serve(PREVIEW, () => succeed({ baseInfo })))
    world.replace(serve(api.DIFFERENT_RIGHT_LOCKSTOCK, () => succeed(4242)))
  })
  await sees('300澜币+¥99')
  // A partner's right offers no coupon, invoice or delayed delivery, and the order below carries
  // no address.
  expect(['优惠券', '发票', '延迟发货'].filter((row) => screen.queryByText(row))).toEqual([])
  await pay()
  await atPayment()
  expect(created()).toMatchObject([
    {
      purchases: [{ instanceId: 4242, campaignInfoList: [{ campaignId: '77', instanceId: 4242 }] }],
      rechargeAccount: '13800010001',
      address: null
    }
  ])
})
