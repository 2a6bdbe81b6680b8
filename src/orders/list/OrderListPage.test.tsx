/*
 * Checks that a list of orders loads again when something elsewhere shows it to be out of date,
 * and doesn't when an order was merely looked at. The tests share one setup and mostly count the
 * loads of the unpaid tab: openList leaves the count at 1, then a change comes up in the detail,
 * the cashier or the pay service, and the count has to rise. The order's deadline and the
 * simulated clock decide whether it can still be paid.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { shoppers } from '../../../simulator/services/shop/customers'
import { orderOf } from '../../../simulator/services/shop/orders'
import { createPayOrder } from '../../checkout/payment/payService'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { OrderOperationStore } from '../core/OrderOperationStore'
import { OperationOrderObj } from '../core/orderOperations'

const orderCode = 'LD8801000100'

/** How often the tab of unpaid orders has loaded. */
const loads = () => world.requests(api.GET_ORDER_LIST).filter(({ query }) => query.displayStatus === '1').length

/**
 * Waits until the order's time is on screen, so the first load is done before a test changes
 * anything.
 */
async function openList() {
  vi.spyOn(console, 'warn').mockReturnValue()
  const shop = await renderScene('OrderListPage')
  await screen.findAllByText(TimeFormatter.stringify(orderOf(shoppers.member, orderCode).createdTime))
  const openOrder = async () => {
    act(() => NavigationHelper.open('CommonOrderDetailPage', { orderCode }))
    await shop.opened('CommonOrderDetailPage')
  }
  // The count is checked before the page is popped: the list must not have loaded again while
  // other pages covered it.
  const back = async () => {
    expect(loads()).toBe(1)
    act(() => NavigationHelper.pop())
    await shop.opened('OrderListPage')
  }
  return { ...shop, openOrder, back }
}

test('the list learns from the detail that the time to pay is over', async () => {
  const { openOrder, back } = await openList()
  // Set after the list has loaded, so its card still offers the payment. The deadline lies 1000
  // ahead and the clock moves by 5000, which puts it 4000 in the past.
  orderOf(shoppers.member, orderCode).deadline = world.clock.now() + 1000
  world.clock.advance(5000)
  await openOrder()
  await screen.findByText('关闭原因：超时未支付')
  await back()
  await vi.waitFor(() => expect(loads()).toBe(2))
})

test('a cancellation whose reply was lost counts, and an order that only was looked at doesn’t', async () => {
  const { openOrder, back, pressAll } = await openList()
  await openOrder()
  await screen.findByText('取消订单')
  // This visit changed nothing. Had it caused a load, the check in the second back would find 2
  // and fail.
  await back()
  await openOrder()
  world.loseReply(api.CANCEL_ORDER)
  await pressAll('取消订单', '其他原因', '确认')
  await screen.findByText('重新加载')
  await back()
  await vi.waitFor(() => expect(loads()).toBe(2))
})

test('the list learns from the cashier and from the pay service that an order can no longer be paid', async () => {
  // The list stays on top here, so its loads come without a page being popped.
  await openList()
  world.refuse(api.ACCESS_TO_CASH_REGISTER, { desc: '订单已关闭' })
  const operations = new OrderOperationStore(() => true)
  const answer = await act(() => operations.orderOperate('PAY', new OperationOrderObj(orderCode, [])))
  expect(answer).toMatchObject({ ok: false, msg: '订单已关闭', refresh: true })
  await vi.waitFor(() => expect(loads()).toBe(2))
  world.refuse(api.CREAT_PAYORDER, { desc: '订单已支付' })
  await act(() => createPayOrder({ orderCode }))
  await vi.waitFor(() => expect(loads()).toBe(3))
})

test('a list learns it also where another one has loaded since', async () => {
  const { opened, openOrder } = await openList()
  const cards = () => screen.getAllByTestId(`order-${orderCode}`)
  orderOf(shoppers.member, orderCode).deadline = world.clock.now() + 1000
  world.clock.advance(5000)
  act(() => NavigationHelper.open('OrderListPage'))
  await vi.waitFor(() => expect(loads()).toBe(2))
  await vi.waitFor(() => expect(cards().length).toBe(2))
  // The covered list still offers the payment, while the one that loaded after the deadline
  // doesn't.
  await vi.waitFor(() => expect(cards().map((card) => card.textContent?.includes('去支付'))).toEqual([true, false]))
  await openOrder()
  await screen.findByText('关闭原因：超时未支付')
  act(() => NavigationHelper.pop())
  await opened('OrderListPage')
  // Takes the second list away. The first one has to drop the payment as well, although the second
  // had already loaded the newer state.
  act(() => NavigationHelper.pop())
  await vi.waitFor(() => expect(cards().length).toBe(1))
  await vi.waitFor(() => expect(cards()[0]?.textContent).not.toContain('去支付'))
})

// The last one: two seconds after a payment the lists load once more, whatever test has come by then.
test('an order that is made and paid over the list stands in it as paid', async () => {
  const { back, press, opened } = await openList()
  act(() => NavigationHelper.open('PlusOrderPreviewPage', { skuId: specialGoods.memberCard.skuId }))
  await opened('PlusOrderPreviewPage')
  await screen.findByText(/^微信/)
  // The list beneath may have such buttons too, so the last one on screen is taken; the wait ends
  // when no disabled element encloses it.
  await vi.waitFor(() => expect(screen.getAllByText('去支付').at(-1)?.closest('[aria-disabled="true"]')).toBeNull())
  await press('去支付')
  await press('支付成功')
  await opened('PlusMemberCenterPage')
  // One pop leads from the member centre to the list, so the preview page no longer lies between
  // them.
  await back()
  await vi.waitFor(() => expect(loads()).toBe(2))
})
