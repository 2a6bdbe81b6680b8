import { act, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { shoppers } from '../../../simulator/services/shop/customers'
import { orderOf } from '../../../simulator/services/shop/orders'
import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { checkoutOrderType } from '../purchase'
import { isGroupPayment } from './afterPayment'
import { PaymentStore } from './PaymentStore'
import { type PayPopupProps, showPayPopup } from './PayPopup'
import { PaySelector } from './PaySelector'
import { QrPayDialog } from './QrPayDialog'

const { GROUP_BUY, SECKILL } = checkoutOrderType

/** The sample member's unpaid order. */
const orderCode = 'LD8801000100'
const payments = () => orderOf(shoppers.member, orderCode).payments.map(({ method }) => method)
const payOrders = () => world.requests(api.CREAT_PAYORDER).map(({ body }) => body)
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))

async function start(prepare?: () => void) {
  const shop = await startShop({ prepare })
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
    shouldAdvanceTime: true
  })
  // A login check whose timer is dropped would never end, in the following tests either.
  onTestFinished(async () => void (await pass(100)))
  return shop
}

async function placeSelector(props: { noGoToPaymentResultPage?: boolean } = {}) {
  const shop = await start()
  const selector = createRef<PaySelector>()
  act(() => showModal(<PaySelector ref={selector} {...props} />))
  await screen.findByText('支付宝')
  return { ...shop, onPay: (selector.current as PaySelector).onPay }
}

async function openPopup(props: Partial<PayPopupProps> = {}) {
  const shop = await start(() => world.clock.advance(-50 * 3_600_000))
  act(() => showPayPopup({ orderCode, paymentPrice: 9.9, orderExpiredTime: world.clock.now() + 93_784_900, ...props }))
  await screen.findByText('支付宝')
  return shop
}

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
  const answers = [onPay({ orderCode, orderType: 0 }), onPay({ orderCode })]
  await press('支付成功')
  expect(await Promise.all([...answers, answers[0]?.then(() => onPay({ orderCode }))])).toEqual(
    Array(3).fill({ paid: true })
  )
  expect(payOrders()).toEqual([{ sourceChannel: 3, payType: 1, payCode: 'ALI_APP', orderCode, orderType: 0 }])
  expect(payments()).toEqual(['支付宝'])

  act(host.pressBack)
  expect(top().scene).toBe('MiddlePage')
  await pass(2000)
  await opened('PaymentResultPage')
  await screen.findByText(`实付 ¥${orderOf(shoppers.member, orderCode).paymentPrice}`)
})

test.each([
  ['取消支付', undefined, '已取消支付'],
  ['取消支付', GROUP_BUY, '支付失败'],
  ['支付失败', undefined, '支付失败']
])('"%s" for order type %s is answered with "%s"', async (button, orderType, reason) => {
  const { onPay, press } = await placeSelector()
  const answer = onPay({ orderCode, orderType })
  await press(button)
  expect(await answer).toEqual({ paid: false, reason })
  expect(payments()).toEqual([])
})

test('a refused or lost pay order, a host that can’t pay and an unreadable answer each end the attempt', async () => {
  const { onPay } = await placeSelector()
  world.refuse(api.CREAT_PAYORDER, { desc: '订单已关闭', once: true })
  expect(await onPay({ orderCode })).toEqual({ paid: false })
  screen.getByText('订单已关闭')
  world.fail(api.CREAT_PAYORDER, { once: true })
  expect(await onPay({ orderCode })).toEqual({ paid: false })
  screen.getByText('网络异常，请重试或联系客服。')

  vi.spyOn(NativeInterface, 'wechatPay').mockImplementationOnce((...given) => given[6]?.('{'))
  expect(await onPay({ orderCode })).toEqual({ paid: false, reason: '支付失败' })

  const { checkAbility } = AbilityTable
  vi.spyOn(AbilityTable, 'checkAbility').mockImplementation(
    (ability) => ability !== AbilityId.CALL_WECHATPAY && checkAbility.call(AbilityTable, ability)
  )
  expect(await onPay({ orderCode })).toEqual({ paid: false })
  screen.getByText('请使用手机app发起支付')
})

test('a page that asks for it stays after the payment', async () => {
  const { onPay, press, top } = await placeSelector({ noGoToPaymentResultPage: true })
  const answer = onPay({ orderCode })
  await press('支付成功')
  expect(await answer).toEqual({ paid: true })
  await pass(2000)
  expect(top().scene).toBe('MiddlePage')
})

test('without a usable method the page is left with an alert', async () => {
  await start(() => world.replace(serve(api.GET_PAYTYPE, () => succeed([]))))
  const close = vi.spyOn(NativeInterface, 'closeRN').mockImplementation(() => undefined)
  act(() => showModal(<PaySelector />))
  await screen.findByText('网络异常，获取有效支付方式失败，请重试或联系客服')
  expect(close).toHaveBeenCalledOnce()
})

test('methods that fail late close no screen that was opened meanwhile', async () => {
  const { opened, top } = await start()
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  world.replace(serve(api.GET_PAYTYPE, () => released.then(() => succeed([]))))
  act(() => void new PaymentStore().getPayType())
  act(() => NavigationHelper.open('AddressManagerPage'))
  await opened('AddressManagerPage')
  release()
  await screen.findByText('网络异常，获取有效支付方式失败，请重试或联系客服')
  await pass(1000)
  expect(top().scene).toBe('AddressManagerPage')
})

test('the popup counts down on the server’s clock and stays for another try', async () => {
  const { press, opened } = await openPopup({ campaignId: 7, orderType: SECKILL })
  await pass(1000)
  screen.getByText(/^支付剩余时间：1天02:03:0[34]$/)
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
  expect(payOrders().map(({ payCode }) => payCode)).toEqual(['WX_APP', 'ALI_APP'])
  expect(payments()).toEqual(['支付宝'])
})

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
  const release = world.hang(api.CREAT_PAYORDER)
  await press('确认支付')
  act(host.pressBack)
  await press('继续支付')
  expect(giveUpToPay).not.toHaveBeenCalled()
  await press('关闭')
  await press('放弃')
  release()
  await pass(100)
  expect([giveUpToPay.mock.calls.length, payOrders().length, host.pages.stack]).toEqual([1, 1, []])
})

async function placeQrDialog() {
  const shop = await start()
  const [dialog, onCancel] = [createRef<QrPayDialog>(), vi.fn()]
  act(() => showModal(<QrPayDialog ref={dialog} onCancel={onCancel} />))
  const show = () => act(() => dialog.current?.show({ orderCode, paymentPrice: 9.9 }))
  return { ...shop, show, onCancel }
}

const code = () => screen.queryByLabelText('付款二维码')?.getAttribute('data-qr-code')
const polls = () => world.requests(api.GET_PAYRESULT).length

test('a code is asked about until it is paid, through refusals too', async () => {
  const { show, press, host, opened } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(code()).toContain('WX_NATIVE'))
  await press('支付宝支付')
  await vi.waitFor(() => expect(code()).toContain('ALI_QR'))
  world.refuse(api.GET_PAYRESULT, { once: true })
  await pass(2000)
  await host.scanCode()
  await pass(4000)
  await opened('PaymentResultPage')
  expect(payments()).toEqual(['支付宝'])
})

test('what is paid below another screen leaves that one alone, and gives way to the result there', async () => {
  const { show, host, top, opened } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(polls()).toBe(1))
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  await host.scanCode()
  await pass(2000)
  await vi.waitFor(() => expect(NavigationHelper.router?.navigation.routes[0]?.routeName).toBe('PaymentResultPage'))
  expect(top().scene).toBe('TestPage')
  act(host.pressBack)
  await screen.findByText(`实付 ¥${orderOf(shoppers.member, orderCode).paymentPrice}`)
})

test('late replies of a closed dialog neither draw, ask again nor navigate', async () => {
  const { show, press, host, top, onCancel } = await placeQrDialog()
  show()
  await vi.waitFor(() => expect(polls()).toBe(1))
  await host.scanCode()
  const releaseResult = world.hang(api.GET_PAYRESULT)
  await pass(2000)
  act(host.pressBack)
  releaseResult()

  show()
  expect(code()).toBeUndefined()
  await press('放弃支付')
  await pass(6000)
  expect([polls(), top().scene, onCancel.mock.calls.length]).toEqual([2, 'MiddlePage', 1])
})

test('the code of an older attempt never stands under a newer one', async () => {
  const { show, press } = await placeQrDialog()
  const release = world.hang(api.CREAT_PAYORDER, { once: true })
  show()
  await vi.waitFor(() => expect(payOrders()).toHaveLength(1))
  await press('支付宝支付')
  await vi.waitFor(() => expect(polls()).toBe(1))
  release()
  await pass(100)
  expect([code(), polls()]).toEqual([expect.stringContaining('ALI_QR'), 1])

  world.fail(api.GET_PAYRESULT)
  await pass(2000)
  await screen.findByText('网络异常，获取支付结果失败，请重试或联系客服')
  await pass(6000)
  expect(polls()).toBe(2)
})
