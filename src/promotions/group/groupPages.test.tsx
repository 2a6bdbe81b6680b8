/*
 * Runs the group pages against a simulated shop and checks them through texts, requests and
 * reports. Most tests open a scene with `renderScene`, press their way through it, and change the
 * shop in between by failing a request, moving its clock or running a desk action. The order of
 * those steps matters, since a page learns of a change only when it loads again. The last tests
 * check the amounts and the scrolling row without a scene.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { steps } from '../../../simulator/services/desk/groups'
import { serve, succeed } from '../../../simulator/services/route'
import { shoppers } from '../../../simulator/services/shop/customers'
import { ordersOf } from '../../../simulator/services/shop/orders'
import { DAY } from '../../../simulator/services/world'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { noteChange } from '../../foundation/stores/changes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { AutoScrollRow } from './detail/AutoScrollRow'
import { amountRowsOf } from './orders/payment/GroupOrderPaymentStore'

test('a group reports its show once it knows its campaign, and is shared under its id', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockResolvedValue(undefined as never)
  // Only the first request fails, so the retry below succeeds.
  const prepare = () => void world.fail(api.GROUP_PURCHASE_DETAIL, { once: true })
  const { press, reports } = await renderScene('GroupPurchaseDetail', { prepare })
  const shows = () => reports.filter(({ category }) => category === 'show-tovramall-activity-pintuan-sharepintuan')
  await screen.findByText('重新加载')
  // The failed load has brought no campaign id, so nothing may be reported yet.
  expect(shows()).toEqual([])

  await press('重新加载')
  await press('分享')
  // Matching an array also checks its length: two attempts to load give exactly one show.
  expect(shows()).toMatchObject([{ value: { act_id: 6112 } }])
  // Three members and two empty places make up a group of five.
  expect([screen.getAllByTestId('member').length, screen.getAllByAltText('空位').length]).toEqual([3, 2])
  await vi.waitFor(() => expect(shareCard.mock.calls[0]?.[0]?.path).toMatch(/&actionID=101003&groupId=8202$/))
})

test('a lottery group without a lottery has no button for it', async () => {
  // The reply has neither a lottery id nor share data, which is what the two nulls below rest on.
  const groupInfo = { campaignId: 1, groupStatus: 1, remainingNumber: 0, endTime: 2 }
  // The rule can't be empty: `readGroup` would then ignore the group type, and the button would be
  // missing for another reason.
  const reply = { currentTime: 1, groupInfo, grouponDefinition: { grouponType: '03', rule: ['规则'] } }
  const prepare = () => void world.replace(serve(api.GROUP_PURCHASE_DETAIL, () => succeed(undefined, reply)))
  await renderScene('GroupPurchaseDetail', { prepare })
  await screen.findByText('拼团成功，待发货')
  expect([screen.queryByText('马上参加抽奖 >'), screen.queryByLabelText('分享')]).toEqual([null, null])
})

test('each return to my orders loads all tabs anew', async () => {
  const { press, opened } = await renderScene('MyGroupPurchaseOrder')
  // One request per tab; the undefined one is the tab that asks for no particular status.
  const asked = () => world.requests(api.MY_GROUP_PURCHASE_LIST).map(({ query }) => query.userGroupStatus)
  await vi.waitFor(() => expect(asked()).toEqual([undefined, '1', '2', '3', '4']))

  // After someone joins, both orders still invite friends, which the second round needs to start
  // from. After the expiry none does.
  for (const [deskAction, shown] of [
    ['参团', 2],
    ['到期', 0]
  ] as const) {
    vi.setSystemTime(Date.now() + 1000)
    await vi.waitFor(() => expect(screen.getAllByText('邀请好友拼团')).toHaveLength(2))
    await press('邀请好友拼团')
    await opened('GroupPurchaseDetail')
    await screen.findAllByTestId('member')
    steps(shoppers.member)
      .find(({ action }) => action === deskAction)
      ?.run()
    // Counted after the desk action and just before going back, so that the slice holds only the
    // requests of this return.
    const before = asked().length
    await press('我的拼团')
    await vi.waitFor(() => expect(asked().slice(before)).toEqual([undefined, '1', '2', '3', '4']))
    await vi.waitFor(() => expect(screen.queryAllByText('邀请好友拼团')).toHaveLength(shown))
  }
})

test('an order shows what its group has become, once that has been seen', async () => {
  const params = { groupId: 8202, orderCode: 'LD8801008202' }
  const { press, opened } = await renderScene('GroupPurchaseOrderDetail', { params })
  await screen.findByText('拼团中，还差2人')
  // The group lacks two people, so two joins complete it. The subject is checked too, as the desk
  // may offer the same action for other groups.
  for (const _friend of [1, 2])
    steps(shoppers.member)
      .find(({ action, subject }) => action === '参团' && subject.includes('8202'))
      ?.run()
  await press('拼团详情')
  await opened('GroupPurchaseDetail')
  await screen.findByText('拼团成功，待发货')
  // `act` lets React finish the updates of a navigation that no press has started.
  act(() => NavigationHelper.pop())
  await opened('GroupPurchaseOrderDetail')
  // Nothing here touches the order page itself; it must drop its old text because the group page
  // has loaded the finished group.
  await vi.waitFor(() => expect(screen.queryByText(/^拼团中/)).toBeNull())
})

test('my orders learn from an order that the time to pay for it is over', async () => {
  const { press, opened } = await renderScene('MyGroupPurchaseOrder', { params: { initialIndex: 1 } })
  await screen.findAllByText('去支付')
  // The list was loaded before this, so it still offers payment for an order whose time is over,
  // and the press goes through that outdated row.
  world.clock.advance(DAY)
  await press('去支付')
  await opened('GroupPurchaseOrderDetail')
  await screen.findByText(/^拼团失败：/)
  act(() => NavigationHelper.pop())
  await opened('MyGroupPurchaseOrder')
  await vi.waitFor(() => expect(screen.queryByText('去支付')).toBeNull())
})

test('the product page shows the open groups as they are after an order, also where its own reload fails', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press, opened } = await renderScene('ProductDetail')
  // Counts the requests for the open groups, which are separate from those for the product.
  const loads = () => world.requests(api.CURRENT_GROUP_PURCHASE_LIST).length
  await vi.waitFor(() => expect(loads()).toBe(1))
  act(() => NavigationHelper.open('MyGroupPurchaseOrder'))
  await opened('MyGroupPurchaseOrder')
  // Noted while the product page lies beneath another, so it has to catch up on return.
  act(() => noteChange('orders'))
  // Set before the pop, because the return itself sets off the reload that has to fail.
  world.fail(api.GROUP_PURCHASE_PRODUCT_DETAIL, { once: true })
  act(() => NavigationHelper.pop())
  await opened('ProductDetail')
  await vi.waitFor(() => expect(loads()).toBe(2))
  await screen.findByText('获取数据有误，请刷新重试…')
  // `getByText` throws if the text is gone: the product loaded earlier must stay visible beside
  // the error.
  screen.getByText('5人拼团·已拼13825人')
  await press('刷新')
  await vi.waitFor(() => expect(screen.queryByLabelText('刷新')).toBeNull())
})

test('an order to pay that could not be loaded can be loaded again', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const prepare = () => void world.fail(api.ORDER_DETAIL, { once: true })
  const { press } = await renderScene('OrderDetail', { prepare })
  await screen.findByText('加载失败，请重新加载')
  // Without the order there must be nothing to pay.
  expect(screen.queryByText('立即支付')).toBeNull()
  await press('重新加载')
  await screen.findByText('立即支付')
})

test('an order that the cashier refuses leads to my orders', async () => {
  const params = { groupId: 8201, orderCode: 'LD8801008201' }
  const { press, opened, top } = await renderScene('GroupPurchaseOrderDetail', { params })
  // Accepts 04 or 05 minutes, since seconds may pass before the text is read.
  await screen.findByText(/^剩余时间：00时0[45]分/)
  await press('立即支付')
  await opened('OrderDetail')
  // The order page receives the given ids plus the campaign, which wasn't among the parameters and
  // so comes from the loaded group.
  expect(top().params).toMatchObject({ ...params, campaignId: 6105 })
  await screen.findByText('- ¥250.00')

  // The first press only opens the order; the second asks the cashier, so the refusal is set
  // between them.
  world.refuse(api.ACCESS_TO_CASH_REGISTER, { desc: '' })
  await press('立即支付')
  await screen.findByText('支付失败，请联系客服')
  await opened('MyGroupPurchaseOrder')
})

test('the sample group orders stand in the order list, and are refunded there, before anyone asks for a group', async () => {
  await startShop()
  const order = ordersOf(shoppers.member).find(({ instanceId }) => instanceId === 8202)
  expect(order).toMatchObject({ paymentPrice: 229.5, status: orderStatusTypes.ORDER_WAIT_DELIVERY })
  world.clock.advance(DAY)
  // The same object is read again, so the shop has changed the order in place as its clock moved,
  // without any request for a group.
  expect(order?.closedReason).toBe('拼团结束，已退款')
})

test('the amounts of an order add up its lines, also those that arrive as texts, and an order without one of them cannot be read', () => {
  // The lines are 99 and 198 as texts. Added as numbers they give 297, and 297 + 0 - 10 = 287;
  // joined as texts they would give 99198. The cast lets texts through where the type wants
  // numbers.
  const skuInfoList = [1, 2].map((quantity) => ({ quantity, sumPrice: String(99 * quantity) })) as never
  const order = { skuInfoList, deliveryFee: 0, discount: 10, paymentPrice: 287 }
  expect(Object.values(amountRowsOf(order))).toEqual(['x 3件', '+ ¥0.00', '¥297.00', '- ¥10.00', '¥287.00'])
  // The explicit undefined overrides the spread discount of 10.
  expect(() => amountRowsOf({ ...order, discount: undefined })).toThrow()
})

test('the recommendations go round, rest under a finger, and snap to the nearest card', () => {
  vi.useFakeTimers()
  const { container } = render(<AutoScrollRow list={[1, 2, 3]} itemWidth={300} renderRow={() => null} />)
  const row = container.firstElementChild as HTMLElement
  const stops: number[] = []
  // Replaces the element's scrolling and records each target as an item index, by dividing it by
  // the width of one item.
  row.scroll = (({ left = 0 }: ScrollToOptions) => void stops.push(left / getPt(300))) as never
  // Three intervals of 3000 ms make three steps, the last one back to the start. `splice(0)` also
  // empties the list for the checks below.
  act(() => vi.advanceTimersByTime(9000))
  expect(stops.splice(0)).toEqual([1, 2, 0])

  const finger = { touches: [{ identifier: 0 }], changedTouches: [{ identifier: 0 }] }
  fireEvent.touchStart(row, finger)
  fireEvent.touchMove(row, finger)
  // One and a half items along, a tie that rounds up to index 2.
  fireEvent.scroll(row, { target: { scrollLeft: getPt(450) } })
  // Longer than an interval, so an empty list proves that the timer has stopped. The row also
  // settles in this time, which leaves the lift as the last condition for the snap.
  act(() => vi.advanceTimersByTime(5000))
  expect(stops).toEqual([])
  fireEvent.touchEnd(row, { ...finger, touches: [] })
  // The lift snaps to 2 at once and restarts the timer; one full interval later the row wraps to
  // 0.
  act(() => vi.advanceTimersByTime(3000))
  expect(stops).toEqual([2, 0])
  vi.useRealTimers()
})
