/*
 * Plays whole payments against a simulated shop, host and pay service, from the choice of a method
 * to the screen that follows. Helpers start the shop and place the selector, the popup or the QR
 * dialog; the tests then press buttons by their text, move a fake clock and disturb single
 * services through `world`. Where a payment app has to be silent or late, its native call is
 * mocked and its callback kept, to be called when the test wants it. What counts in the end is the
 * requests sent, the payments recorded on the order and the routes left open.
 */
import { act, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import type { Host } from '../../../simulator/host/Host'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { shoppers } from '../../../simulator/services/shop/customers'
import { closeOrder, payOrder } from '../../../simulator/services/shop/orderSteps'
import { type Order, orderOf } from '../../../simulator/services/shop/orders'
import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { reportAppState } from '../../toolkit/appState'
import { checkoutOrderType } from '../purchase'
import { isGroupPayment } from './afterPayment'
import { type PayPopupProps, showPayPopup } from './PayPopup'
import { PaySelector } from './PaySelector'
import { QrPayDialog } from './QrPayDialog'

const { GROUP_BUY, SECKILL } = checkoutOrderType

/** The sample member's unpaid order. */
const orderCode = 'LD8801000100'
/**
 * What the simulated shop has booked on the order. `payOrders` below lists the requests for a pay
 * order instead, whether or not money followed, so the two differ after a cancelled attempt.
 */
const payments = () => orderOf(shoppers.member, orderCode).payments.map(({ method }) => method)
const payOrders = () => world.requests(api.CREAT_PAYORDER).map(({ body }) => body)
const routes = () => NavigationHelper.router?.navigation.routes.map(({ routeName }) => routeName)
/**
 * The async variant lets promises settle between the timers, which chains such as "wait, ask, wait
 * again" need; `act` lets React apply the updates before the next check.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))

/**
 * The shop starts on real timers, and only then are they replaced. With `shouldAdvanceTime` the
 * fake clock also runs along with the real one, so that `findBy…` and `vi.waitFor` keep polling.
 * Times checked later can thus be slightly further on than the sum of the `pass` calls.
 */
async function start(prepare?: () => void) {
  const shop = await startShop({ prepare })
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
    shouldAdvanceTime: true
  })
  return shop
}

/**
 * Waits until a method is on the screen before it hands out `onPay`, so the tests don't pay before
 * the methods have been loaded.
 */
async function placeSelector(props: { noGoToPaymentResultPage?: boolean } = {}) {
  const shop = await start()
  const selector = createRef<PaySelector>()
  act(() => showModal(<PaySelector ref={selector} {...props} />))
  await screen.findByText('支付宝')
  return { ...shop, onPay: (selector.current as PaySelector).onPay }
}

/**
 * The world's clock is set back 50 hours before the start, so a countdown reckoned on the device's
 * own clock would be over at once. The deadline lies 93,784,900 ms ahead on the world's clock: 1
 * day, 2 hours, 3 minutes and 4.9 seconds.
 */
async function openPopup(props: Partial<PayPopupProps> = {}) {
  const shop = await start(() => world.clock.advance(-50 * 3_600_000))
  act(() => showPayPopup({ orderCode, paymentPrice: 9.9, orderExpiredTime: world.clock.now() + 93_784_900, ...props }))
  await screen.findByText('支付宝')
  return shop
}

// An order type that is given decides alone, and 0 counts as given. The campaign matters only
// where the type is missing.
test.each([
  [{ orderType: GROUP_BUY }, true],
  [{ campaignId: 7 }, true],
  [{ campaignId: 7, orderType: SECKILL }, false],
  [{ campaignId: 7, orderType: 0 }, false],
  [{ campaignId: '' }, false]
])('%o is a group payment: %s', (order, expected) => expect(isGroupPayment(order)).toBe(expected))

test('the selector pays once with the chosen method, and holds the shopper until the result', async () => {
  const { onPay, press, top, opened, host } = await placeSelector()
  await press('支付宝')
  // Both calls are made before either can end. The second leaves out the order type, so the single
  // request below, with `orderType: 0`, shows that it joined the first attempt. A third call, made
  // after the first has been answered, gets the same answer without another pay order.
  const answers = [onPay({ orderCode, orderType: 0 }), onPay({ orderCode })]
  await press('支付成功')
  expect(await Promise.all([...answers, answers[0]?.then(() => onPay({ orderCode }))])).toEqual(
    Array(3).fill({ paid: true })
  )
  expect(payOrders()).toEqual([{ sourceChannel: 3, payType: 1, payCode: 'ALI_APP', orderCode, orderType: 0 }])
  expect(payments()).toEqual(['支付宝'])

  // Between the payment and its result page the back key must not take the shopper away.
  act(host.pressBack)
  expect(top().scene).toBe('MiddlePage')
  await pass(2000)
  await opened('PaymentResultPage')
  await screen.findByText(`实付 ¥${orderOf(shoppers.member, orderCode).paymentPrice}`)
})

// `reasonOf` names a cancellation only outside group purchases. `mayFollow` is set for the failure
// alone: a cancellation ends the attempt at once, while after a failure the pay service is asked
// first, and here it doesn't know the end yet.
test.each([
  ['取消支付', undefined, '已取消支付', undefined],
  ['取消支付', GROUP_BUY, '支付失败', undefined],
  ['支付失败', undefined, '支付失败', true]
])('"%s" for order type %s is answered with "%s"', async (button, orderType, reason, mayFollow) => {
  const { onPay, press } = await placeSelector()
  const answer = onPay({ orderCode, orderType })
  await press(button)
  expect(await answer).toEqual({ paid: false, reason, mayFollow })
  expect(payments()).toEqual([])
})

test('a refused or lost pay order, a host that can’t pay and an unreadable answer each end the attempt', async () => {
  const { onPay } = await placeSelector()
  world.refuse(api.CREAT_PAYORDER, { desc: '订单已关闭', once: true })
  // No reason comes back, since `createPayOrder` has shown its toast already; a reason would make
  // the caller tell the shopper twice.
  expect(await onPay({ orderCode })).toEqual({ paid: false })
  screen.getByText('订单已关闭')
  world.fail(api.CREAT_PAYORDER, { once: true })
  expect(await onPay({ orderCode })).toEqual({ paid: false })
  screen.getByText('网络异常，请重试或联系客服。')

  // The seventh argument is the callback. The broken JSON makes the outcome `unreadable`, which is
  // treated like a failure: the pay service is asked, and the payment may still follow.
  vi.spyOn(NativeInterface, 'wechatPay').mockImplementationOnce((...given) => given[6]?.('{'))
  expect(await onPay({ orderCode })).toEqual({ paid: false, reason: '支付失败', mayFollow: true })

  // Taken before the spy replaces it, so that the mock can still ask the real table about the
  // other abilities.
  const { checkAbility } = AbilityTable
  vi.spyOn(AbilityTable, 'checkAbility').mockImplementation(
    (ability) => ability !== AbilityId.CALL_WECHATPAY && checkAbility.call(AbilityTable, ability)
  )
  // The host shows its own notice here, so the outcome is `notStarted` and carries no reason.
  expect(await onPay({ orderCode })).toEqual({ paid: false })
  screen.getByText('请使用手机app发起支付')
})

test('a page that asks for it stays after the payment', async () => {
  const { onPay, press, top } = await placeSelector({ noGoToPaymentResultPage: true })
  const answer = onPay({ orderCode })
  await press('支付成功')
  expect(await answer).toEqual({ paid: true })
  // As long as the other tests wait for the result page, so it would have opened by now.
  await pass(2000)
  expect(top().scene).toBe('MiddlePage')
})

test('without a usable method the page stays, and the payment asks for them again', async () => {
  // Only the first request for the methods gets an empty list. The one that `onPay` sends finds
  // the usual methods again, and the payment goes on with WeChat Pay without a choice by the
  // shopper.
  await start(
    () =>
      void world.replace(
        serve(api.GET_PAYTYPE, () => succeed([])),
        { once: true }
      )
  )
  const selector = createRef<PaySelector>()
  act(() => showModal(<PaySelector ref={selector} />))
  await screen.findByText('网络异常，获取有效支付方式失败，请重试或联系客服')
  act(() => void selector.current?.onPay({ orderCode }))
  await screen.findByText('向澜朵商城付款')
  expect(payOrders()).toMatchObject([{ payCode: 'WX_APP' }])
})

/** The last payment app's way to answer. */
function muteWechat() {
  // The call returns without ever using its callback, like an app that says nothing. The callback
  // is looked up only when the answer is given, so it belongs to the latest attempt made by then.
  const pay = vi.spyOn(NativeInterface, 'wechatPay').mockReturnValue()
  return (errNo: string, errMsg = '') => act(() => pay.mock.lastCall?.[6]?.(JSON.stringify({ errNo, errMsg })))
}

test('a payment app that stays silent ends the attempt once the shopper is back, and may still say that it is paid', async () => {
  const { press, opened } = await openPopup()
  const answer = muteWechat()
  await press('确认支付')
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  // In the background the timer of `whenInFrontFor` is cleared, so even ten minutes don't end the
  // attempt. It starts anew once the app is active, and 3100 ms exceed its 3000.
  act(() => reportAppState('background'))
  await pass(10 * 60_000)
  expect(screen.queryByText('暂未收到支付结果')).toBeNull()
  act(() => reportAppState('active'))
  await pass(3100)
  await screen.findByText('暂未收到支付结果')
  // 1 day 02:03:04.9 less 10 minutes and 3.1 seconds leaves 01:53:01.8 beyond the day. The clock
  // also runs on between the steps, so the minute may have turned to 52.
  screen.getByText(/^支付剩余时间：1天01:5[23]:\d\d$/)

  // The attempt's promise has long been resolved as unpaid. It is `onPaid` that carries the late
  // payment to the popup.
  answer('0')
  await vi.waitFor(() => expect(screen.queryByText('确认支付')).toBeNull())
  await pass(2000)
  await opened('PaymentResultPage')
})

test('an app that answers for a silent attempt and the next one at once tells of one payment', async () => {
  const { press, opened } = await openPopup({ campaignId: 7, orderType: GROUP_BUY })
  // `muteWechat` reaches only the last call; here the callbacks of both attempts are needed.
  const pay = vi.spyOn(NativeInterface, 'wechatPay').mockReturnValue()
  const toast = vi.spyOn(Toast, 'show')
  await press('确认支付')
  await vi.waitFor(() => expect(pay).toHaveBeenCalledTimes(1))
  // Covers the 3000 ms of patience and the up to 1000 ms given to the pay service, so the first
  // attempt has ended before its popup is closed.
  await pass(4100)
  await press('关闭')
  await press('放弃')
  act(() => showPayPopup({ orderCode, paymentPrice: 9.9, orderExpiredTime: Infinity, campaignId: 7 }))
  await press('确认支付')
  await vi.waitFor(() => expect(pay).toHaveBeenCalledTimes(2))
  // The first callback belongs to the popup that was given up, the second to the one that is open.
  // Each reports the payment, yet there must be one success toast and one page.
  for (const [, , , , , , hear] of pay.mock.calls) act(() => hear?.('{"errNo":"0"}'))
  await pass(2000)
  await opened('MyGroupPurchaseOrder')
  expect([toast.mock.calls, routes()]).toEqual([[['暂未收到支付结果'], ['支付成功']], ['MyGroupPurchaseOrder']])
})

test('a payment that is told late closes the popup that its order has by then on another screen', async () => {
  const { press, opened } = await openPopup()
  const answer = muteWechat()
  await press('确认支付')
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  await pass(4100)
  await press('关闭')
  await press('放弃')
  act(() => NavigationHelper.open('TestPage'))
  await opened('TestPage')
  act(() => showPayPopup({ orderCode, paymentPrice: 9.9, orderExpiredTime: Infinity }))
  await screen.findByText('确认支付')
  // The second popup hasn't started a payment, so this answers the attempt of the first. The
  // popups share only the order, and that must be enough to close the open one.
  answer('0')
  await pass(2000)
  await opened('PaymentResultPage')
  expect(screen.queryByText('确认支付')).toBeNull()
})

test('the result of what is paid under another view waits there for the shopper', async () => {
  const { press, host, opened } = await openPopup()
  const answer = muteWechat()
  await press('确认支付')
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  // Another host view now covers the one that pays. The answer comes while it is covered, and
  // closing the upper view must reveal the result page.
  act(() => host.views.open(JSON.stringify({ actionID: 102006 })))
  await opened('OrderListPage')
  answer('0')
  await pass(2000)
  act(() => host.views.close())
  await opened('PaymentResultPage')
})

// With no delay the pay service already knows when the patience of 3000 ms ends. With 5000 the
// attempt has ended unpaid by then, and the first later question, about 3000 ms after that end,
// finds the payment: near 6 seconds, within the 8.1 that pass.
test.each([
  ['knows', 0],
  ['hears a little later', 5000]
])('the pay service %s of a payment about which the app stays silent', async (_when, delay) => {
  const { press, opened } = await openPopup()
  muteWechat()
  await press('确认支付')
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  await pass(delay)
  // The status is a text on purpose, against its type, hence `as never`; `saysPaid` has to turn it
  // into a number.
  world.replace(serve(api.GET_PAYRESULT, () => succeed({ payInfoStatus: '100', respAmount: 990 } as never)))
  await pass(3100)
  await vi.waitFor(() => expect(screen.queryByText('确认支付')).toBeNull())
  await pass(2000)
  await opened('PaymentResultPage')
  await screen.findByText('支付成功')
})

// The pay service outranks the app's report only when it knows of a payment. With 0 it hasn't
// decided and with -100 it agrees, so in both cases the app's own message is shown.
test.each([
  ['says that it has it', 100, '支付成功'],
  ['knows nothing of it', 0, '网络中断'],
  ['confirms it', -100, '网络中断']
])('a payment app reports a failure, and the pay service %s', async (_knowledge, payInfoStatus, message) => {
  const { press } = await openPopup()
  const answer = muteWechat()
  const toast = vi.spyOn(Toast, 'show')
  await press('确认支付')
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  world.replace(serve(api.GET_PAYRESULT, () => succeed({ payInfoStatus, respAmount: 990 })))
  answer('-1', '网络中断')
  // Compares the whole list of toasts, so a second message about the same attempt would fail the
  // test.
  await vi.waitFor(() => expect(toast.mock.calls).toEqual([[message]]))
  // Only a payment closes the popup; otherwise it stays for another try.
  expect(Boolean(screen.queryByText('确认支付'))).toBe(payInfoStatus !== 100)
})

test.each([
  ['paid', '待发货', (order: Order) => payOrder(order)],
  ['closed', '交易关闭', (order: Order) => closeOrder(order, '不想要了')]
])('an order that was %s elsewhere is opened instead of asked for again', async (_state, status, change) => {
  const { press, opened } = await openPopup()
  // Refused on both presses, so what differs at the second is only the order's state. While the
  // order is still due the popup stays; once it is paid or closed, its detail page takes over.
  world.refuse(api.CREAT_PAYORDER, { desc: '系统繁忙' })
  await press('确认支付')
  await screen.findByText('系统繁忙')
  await pass(1000)
  screen.getByText('确认支付')

  change(orderOf(shoppers.member, orderCode))
  await press('确认支付')
  await opened('CommonOrderDetailPage')
  await screen.findByText(status)
  expect(screen.queryByText('确认支付')).toBeNull()
})

test('the result shows the amount at once, and no status until it has been read', async () => {
  const { press, opened } = await openPopup()
  // The payment still ends, because the app's "paid" is believed without asking the pay service.
  // Only the result page is left waiting, and shows the price handed to it by the popup.
  const answer = world.hang(api.GET_PAYRESULT)
  await press('确认支付')
  await press('支付成功')
  await pass(2000)
  await opened('PaymentResultPage')
  await screen.findByText('实付 ¥9.9')
  expect(screen.queryByText('--')).toBeNull()
  answer()
  await screen.findByText('支付成功')
})

test('the popup counts down on the server’s clock and stays for another try', async () => {
  // A seckill isn't a group payment even with a campaign, so the cancellation below is told as
  // such and the payment leads to the ordinary result page.
  const { press, opened } = await openPopup({ campaignId: 7, orderType: SECKILL })
  await pass(1000)
  // 3.9 seconds are left over after one second; the range leaves room for rounding and for the
  // clock's own progress.
  screen.getByText(/^支付剩余时间：1天02:03:0[3-5]$/)
  await press('确认支付')
  await press('取消支付')
  await screen.findByText('已取消支付')

  await pass(1000)
  await press('支付宝')
  await press('确认支付')
  await press('支付成功')
  await vi.waitFor(() => expect(screen.queryByText('确认支付')).toBeNull())
  await pass(2000)
  await opened('PaymentResultPage')
  // Another try creates its own pay order with the newly chosen method, and only the completed one
  // is booked.
  expect(payOrders().map(({ payCode }) => payCode)).toEqual(['WX_APP', 'ALI_APP'])
  expect(payments()).toEqual(['支付宝'])
})

// A known group is opened itself; without one the shopper lands on the list of group purchases.
test.each([
  [8101, 'GroupPurchaseDetail', { groupId: 8101 }],
  [undefined, 'MyGroupPurchaseOrder', {}]
] as const)('a group purchase of group %s leads to %s', async (instanceId, scene, params) => {
  const { press, opened, top } = await openPopup({ campaignId: 7, instanceId })
  await press('确认支付')
  await press('支付成功')
  await vi.waitFor(() => expect(screen.queryByText('确认支付')).toBeNull())
  await pass(2000)
  await opened(scene)
  expect(top().params).toMatchObject(params)
})

test('the back key asks before giving up, and a pay order that arrives afterwards opens no payment app', async () => {
  const giveUpToPay = vi.fn()
  const { press, host } = await openPopup({ giveUpToPay })
  // Holds back the reply to the pay order, so that the popup can be given up while the request is
  // under way.
  const release = world.hang(api.CREAT_PAYORDER)
  await press('确认支付')
  act(host.pressBack)
  await press('继续支付')
  expect(giveUpToPay).not.toHaveBeenCalled()
  await press('关闭')
  await press('放弃')
  release()
  await pass(100)
  // Giving up is reported once, and the late reply neither repeats the request nor puts a payment
  // app on the host's stack.
  expect([giveUpToPay.mock.calls.length, payOrders().length, host.pages.stack]).toEqual([1, 1, []])
})

/**
 * Without an argument `show` sets a deadline that never comes, so that only the test about the
 * order's time has the code expire.
 */
async function placeQrDialog() {
  const shop = await start()
  const [dialog, onCancel] = [createRef<QrPayDialog>(), vi.fn()]
  act(() => showModal(<QrPayDialog ref={dialog} onCancel={onCancel} />))
  const show = (orderExpiredTime = Infinity) =>
    act(() => dialog.current?.show({ orderCode, paymentPrice: 9.9, orderExpiredTime }))
  return { ...shop, show, onCancel }
}

/**
 * The content of the code on the screen, or undefined while none is shown. It contains the pay
 * code, by which the tests tell the methods apart.
 */
const code = () => screen.queryByLabelText('付款二维码')?.getAttribute('data-qr-code')
const polls = () => world.requests(api.GET_PAYRESULT).length

test('a code is asked about until it is paid, through refusals too', async () => {
  const { show, press, host, opened } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(code()).toContain('WX_NATIVE'))
  await press('支付宝支付')
  await vi.waitFor(() => expect(code()).toContain('ALI_QR'))
  // One refused answer must not stop the asking: the code is scanned only after it, and the
  // payment has to be noticed all the same.
  world.refuse(api.GET_PAYRESULT, { once: true })
  await pass(2000)
  await host.scanCode()
  await pass(4000)
  await opened('PaymentResultPage')
  expect(payments()).toEqual(['支付宝'])
})

test('the result of what is paid below another screen lies over that one, and the screen that paid is gone', async () => {
  const { show, host, top, opened } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(polls()).toBe(1))
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  await host.scanCode()
  await pass(2000)
  await opened('PaymentResultPage')
  await screen.findByText(`实付 ¥${orderOf(shoppers.member, orderCode).paymentPrice}`)
  // The screen with the dialog has left the stack, so the back key leads to the page that was
  // opened over it and not to a code already paid.
  expect(routes()).toEqual(['TestPage', 'PaymentResultPage'])
  act(host.pressBack)
  expect(top().scene).toBe('TestPage')
})

// The last column counts the calls of `onCancel`: the button reports a cancellation, the back key
// doesn't.
test.each([
  ['the back key', (host: Host) => act(host.pressBack), 0],
  ['"放弃支付"', () => act(() => screen.getByText('放弃支付').click()), 1]
])('a code that is closed by %s is asked about once more', async (_name, close, cancelled) => {
  const { show, host, opened, onCancel } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(polls()).toBe(1))
  close(host)
  await vi.waitFor(() => expect(polls()).toBe(2))
  await pass(6000)
  // One question while the code was open and one at its closing; the 6 seconds show that no more
  // follow.
  expect([polls(), onCancel.mock.calls.length]).toEqual([2, cancelled])

  // Now the code is scanned right before it is closed. Only that closing question can still find
  // the payment.
  show()
  await vi.waitFor(() => expect(polls()).toBe(3))
  await host.scanCode()
  close(host)
  await opened('PaymentResultPage')
})

test('the code goes when the order’s time is up; back on its screen the shopper reads it, and is led to the orders', async () => {
  const { show, press, host, opened } = await placeQrDialog()
  // Five seconds on the world's clock, of which eight are let pass while another page lies on top.
  show(world.clock.now() + 5000)
  await vi.waitFor(() => expect(polls()).toBe(1))
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  await pass(8000)
  expect(code()).toBeUndefined()
  // The notice already exists below the other page, but as part of an inert screen it can't be
  // used until the shopper is back.
  expect(screen.getByText('支付时间已结束').closest('[inert]')).not.toBeNull()
  act(host.pressBack)
  await press('查看订单')
  await opened('OrderListPage')
  expect(routes()).toEqual(['OrderListPage'])
})

test('a code that was scanned before the shopper switched to the other method is still heard of', async () => {
  const { show, press, host, opened } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(code()).toContain('WX_NATIVE'))
  // Kept because the dialog shows the Alipay code by the time this one is paid. The older pay
  // order must still be asked about, and the payment is booked under its method.
  const scanned = String(code())
  await press('支付宝支付')
  await vi.waitFor(() => expect(code()).toContain('ALI_QR'))
  await pass(6000)
  await host.scanCode(scanned)
  await pass(2000)
  await opened('PaymentResultPage')
  expect(payments()).toEqual(['微信支付'])
})

test('the code of an older attempt never stands under a newer one', async () => {
  const { show, press } = await placeQrDialog()
  // Only the first pay order hangs, so the one for the other method overtakes it. When the older
  // reply comes, it must neither replace the code nor start asking about its own.
  const release = world.hang(api.CREAT_PAYORDER, { once: true })
  show()
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  await press('支付宝支付')
  await vi.waitFor(() => expect(polls()).toBe(1))
  release()
  await pass(100)
  expect([code(), polls()]).toEqual([expect.stringContaining('ALI_QR'), 1])
})

test('lost answers are told once, and the code is asked about until one comes', async () => {
  const { show, host, opened } = await placeQrDialog()
  const toast = vi.spyOn(Toast, 'show')
  // Each question fails until `restore` is called. Several fall into the 6 seconds, yet a single
  // toast may appear.
  const restore = world.fail(api.GET_PAYRESULT)
  show()
  await vi.waitFor(() => expect(polls()).toBe(1))
  await pass(6000)
  expect(toast.mock.calls).toEqual([['网络异常，获取支付结果失败，请重试或联系客服']])
  restore()
  await host.scanCode()
  await pass(2000)
  await opened('PaymentResultPage')
})
