/*
 * Runs the year card's order page against the simulated shop, from the first price to the end of a
 * payment. `pay` brings each test to the press on the pay button, and the tests differ in what the
 * services answer and what the shopper does next. They check the requests, the words shown and
 * `identityStore.mayBuyCard`, which says whether another card may be offered.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { couponKinds } from '../../../simulator/services/samples/couponKinds'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { grantCoupon } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { skuOf } from '../../../simulator/services/shop/goods'
import { ordersOf } from '../../../simulator/services/shop/orders'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { payInfoStatus } from '../payment/payRecords'

/**
 * Finds the disabled element around the words, so null means that the button can be pressed. It
 * throws if the words aren't on the page at all.
 */
const payButton = () => screen.getByText('去支付').closest('[aria-disabled="true"]')

/**
 * Waits for the payment methods and for an enabled button before pressing, since the button is
 * disabled while a price is being worked out.
 */
async function pay() {
  await screen.findByText(/^微信/)
  await vi.waitFor(() => expect(payButton()).toBeNull())
  // A button takes presses only once the effects of its drawing have run.
  await act(async () => {})
  fireEvent.click(screen.getByText('去支付'))
}

test('a second press while the order is being made orders nothing', async () => {
  // The order request gets no answer, which keeps the first press under way during the second.
  const { press } = await renderScene('PlusOrderPreviewPage', { prepare: () => world.hang(api.CREAT_ORDER) })
  await pay()
  await vi.waitFor(() => expect(world.requests(api.CREAT_ORDER)).toHaveLength(1))
  // A second passes, so that it is the running order that stops the press and not its closeness to
  // the first one.
  vi.setSystemTime(Date.now() + 1000)
  await press('去支付')
  expect(payButton()).not.toBeNull()
  expect(world.requests(api.CREAT_ORDER).map(({ body }) => body)).toMatchObject([
    { buyAnnualMembership: true, directPurchaseMember: true, purchases: [{ quantity: 1 }] }
  ])
})

test('a refused order is told, and takes no further press while the page is about to go', async () => {
  const prepare = () => world.refuse(api.CREAT_ORDER, { code: 603, desc: '年卡已售罄' })
  await renderScene('PlusOrderPreviewPage', { prepare })
  await pay()
  await screen.findByText('年卡已售罄')
  // The button stays disabled after the refusal, because the page is waiting to leave.
  expect(payButton()).not.toBeNull()
})

test('a chosen coupon lowers the price, and the order is made with it', async () => {
  // The granted coupon is rewritten to fit the card: 30 off, with no minimum amount.
  const forCard = { name: '年卡立减30', couponAmount: 30, satisfyAmount: 0, skuIds: [specialGoods.memberCard.skuId] }
  const { press } = await renderScene('PlusOrderPreviewPage', {
    prepare: () => Object.assign(grantCoupon(shoppers.regular, couponKinds.over1000.cmpnId), forCard)
  })
  await press('1张可用')
  await press(/年卡立减30/)
  await press(/^确定/)
  await screen.findByText('-¥30.00')
  await pay()
  // 199 less 30 makes 169, so the coupon has reached the order and not just the display.
  await vi.waitFor(() => expect(ordersOf(shoppers.regular)[0]).toMatchObject({ paymentPrice: 169 }))
})

test('a card that has become dearer is paid only once the shopper agrees', async () => {
  const { press } = await renderScene('PlusOrderPreviewPage')
  await screen.findByText('去支付')
  await vi.waitFor(() => expect(payButton()).toBeNull())
  // The price rises after the page has shown 199. The page doesn't know of it until the order
  // comes back with 299.
  skuOf(specialGoods.memberCard.skuId).price = 299
  await pay()
  await screen.findByText(/页面显示¥199，订单实际需支付¥299/)
  // Before the shopper agrees, no payment may have been requested.
  expect(world.requests(api.CREAT_PAYORDER)).toEqual([])
  vi.setSystemTime(Date.now() + 1000)
  await press('继续支付')
  await screen.findByText('向澜朵商城付款')
})

// The columns are the button pressed in the payment app, the words then shown, the status the pay
// service reports, and whether another card is offered. The last two rows press the same button: a
// status of `PAY_FAIL` settles the matter, while 0 leaves open whether the money still comes.
test.each([
  ['is cancelled', '取消支付', '已取消支付', 0, true],
  ['has failed', '支付失败', '支付失败', payInfoStatus.PAY_FAIL, true],
  ['may still come', '支付失败', '支付失败', 0, false]
])('before the page goes it tells of a payment that %s', async (_end, button, words, status, isOffered) => {
  const { press } = await renderScene('PlusOrderPreviewPage')
  const toast = vi.spyOn(Toast, 'show')
  world.replace(serve(api.GET_PAYRESULT, () => succeed({ payInfoStatus: status, respAmount: 19900 })))
  await pay()
  // The pay service has a second to answer. These timers give it that on a busy machine too.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  await press(button)
  // The payment app's button may still show the same words.
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith(words))
  // The first value shows that the pay button is disabled while the page waits to leave.
  expect([payButton() !== null, identityStore.mayBuyCard], 'whether the centre offers another').toEqual([
    true,
    isOffered
  ])
})

test('who leaves before the payment has ended isn’t offered another card', async () => {
  const { press, host } = await renderScene('PlusOrderPreviewPage')
  await pay()
  await press('直接切回商城')
  // While the page is still open the offer stands. Leaving it during the payment is what withdraws
  // it.
  expect(identityStore.mayBuyCard).toBe(true)
  act(host.pressBack)
  await vi.waitFor(() => expect(identityStore.mayBuyCard).toBe(false))
})

test('who signs in during somebody else’s payment is offered a card', async () => {
  const { press, host } = await renderScene('PlusOrderPreviewPage')
  await pay()
  await press('直接切回商城')
  // The payment belongs to the first shopper, so its unknown end must not count against the
  // newcomer.
  host.change({ userId: shoppers.newcomer.userId })
  await act(async () => void (await loginStore.checkLogin()))
  expect(identityStore.mayBuyCard).toBe(true)
})
