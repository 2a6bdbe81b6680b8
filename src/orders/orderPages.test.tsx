/*
 * Runs the order pages against simulated services and presses their buttons as a shopper would. A
 * test opens a scene, often with a `prepare` callback that changes the sample order or a service,
 * then waits for texts and looks at the requests, reports or scenes that followed. Sample orders
 * are changed in place, and the clock is moved by hand where buttons or deadlines depend on it.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../simulator/complaints'
import { renderScene } from '../../simulator/renderScene'
import { api } from '../../simulator/services/catalog'
import { serve, succeed } from '../../simulator/services/route'
import { goods } from '../../simulator/services/samples/goods'
import { shoppers } from '../../simulator/services/shop/customers'
import { skuOf } from '../../simulator/services/shop/goods'
import { orderRecordOf } from '../../simulator/services/shop/orderRecords'
import { orderOf } from '../../simulator/services/shop/orders'
import { takeWorkStep, workOrdersOf } from '../../simulator/services/shop/parcels'
import { world } from '../../simulator/testWorld'
import { DAY, formatTimeStampToDate } from '../foundation/util/time'
import { loginStore } from '../shell/login/loginStore'
import { categoryConf } from '../shell/statistics/categoryConf'
import { reportAppState } from '../toolkit/appState'
import { OrderTrackingHandler } from './logistics/OrderTrackingHandler'

/**
 * The number after `LD880` is the order's id: LD8801000100 is reported as 1000100.
 */
const codes = {
  unpaid: 'LD8801000100',
  shipped: 'LD8801000104',
  done: 'LD8801000106',
  mixed: 'LD8801000112',
  old: 'LD8801000113'
}
/**
 * Gives the simulated shop's own order, so writing to its fields changes what the pages are told.
 */
const sample = (orderCode: string) => orderOf(shoppers.member, orderCode)
const openDetail = (orderCode: string, prepare?: () => void) =>
  renderScene('CommonOrderDetailPage', { params: { orderCode }, prepare })
/**
 * Waits for the text and accepts several matches; it rejects if none turns up.
 */
const see = (text: string | RegExp) => screen.findAllByText(text)
/**
 * Moves the date on by a second without firing timers, so that a button pressed a moment ago takes
 * the next press.
 */
const letButtonsRest = () => vi.setSystemTime(Date.now() + 1000)

test('an order is cancelled only with a reason, and then shows it', async () => {
  const { press, reports } = await openDetail(codes.unpaid)
  await press('取消订单')
  // No reason has been chosen yet, so this press only brings up the request for one.
  await press('确认')
  await see('请选择')
  await press('其他原因')
  letButtonsRest()
  await press('确认')
  await see('关闭原因：其他原因')
  // The array must match in length, which also proves that the confirmation without a reason sent
  // nothing.
  expect(world.requests(api.CANCEL_ORDER)).toMatchObject([
    { query: { cancelReason: '10' }, body: { orderCode: codes.unpaid } }
  ])
  expect(reports.filter(({ category }) => category === categoryConf.ORDER_DEL_CANCEL)).toMatchObject([
    { value: { order_id: 1000100 } }
  ])
})

test('one SKU in two lines is bought again without a question, and once however often the shopper presses', async () => {
  // Appends the order's lines to themselves, so that its one line is there twice.
  const { press, opened } = await openDetail(codes.done, () =>
    sample(codes.done).lines.push(...sample(codes.done).lines)
  )
  // Holding the reply back makes the second press fall into the first one's run. As the clock has
  // moved on as well, it isn't just the button's rest that stops the repeat.
  const release = world.hang(api.QUERY_SKU_BASICINFO)
  await press('再次购买')
  letButtonsRest()
  await press('再次购买')
  release()
  await opened('ShoppingCartPage')
  const line = { skuId: goods.aircon.skuId, quantity: 1 }
  // One request with two lines: the equal SKUs are not merged into a quantity of 2.
  expect(world.requests(api.BUY_AGAIN).map(({ body }) => body)).toEqual([[line, line]])
})

test('a delivery day that was changed without a reply is read from the order', async () => {
  const order = () => sample('LD8801000101')
  const { pressAll } = await openDetail('LD8801000101', () => {
    order().delayDeliverTime = order().createdTime
  })
  const before = formatTimeStampToDate(order().createdTime)
  await see(before)
  // The change takes effect and only its reply is lost, so the new day can reach the page only by
  // reading the order again.
  world.loseReply(api.PUT_DELAY_DELIVERY_TIME)
  await pressAll(before, '确认')
  await see(formatTimeStampToDate(order().createdTime + DAY))
})

test('of goods that are sold out only the rest is offered', async () => {
  // The sample cart has a campaign that it doesn't reckon with.
  allowWarning(/^没有这个活动类型 => 1901$/)
  const { press, opened } = await openDetail(codes.old, () => Object.assign(skuOf(goods.speaker.skuId), { stock: 0 }))
  await press('再次购买')
  await see('订单中的商品都卖光了，再看看')
  await press('确定')
  // With one speaker back in stock the order can be bought in part, and the request at the end
  // must name that SKU alone.
  skuOf(goods.speaker.skuId).stock = 1
  letButtonsRest()
  await press('再次购买')
  await press('加入购物车')
  await opened('ShoppingCartPage')
  expect(world.requests(api.BUY_AGAIN).map(({ body }) => body)).toEqual([[{ skuId: goods.speaker.skuId, quantity: 1 }]])
})

test('an operation without a reply ends in the error view, whose button brings the order back', async () => {
  // Keeps the provoked failure from writing warnings into the test output.
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await openDetail(codes.shipped, () => world.fail(api.CONFIRM_RECEIVE))
  await press('确认收货')
  await press('确定')
  await press('重新加载')
  // The receipt was never confirmed, so the order comes back in the state it had before.
  await see('待收货')
})

test('after-sales begin with the line, once the service allows them', async () => {
  // The refusal holds for a single request, so the second press meets the usual service and gets
  // through.
  const { press, opened, top } = await openDetail(codes.done, () =>
    world.replace(
      serve(api.REFUND_VALIDATE, () => succeed(false)),
      { once: true }
    )
  )
  await press('申请售后')
  await see('该订单不符合申请退款条件')
  letButtonsRest()
  await press('申请售后')
  await opened('RefundTypeSelectPage')
  const { skuId } = goods.aircon
  // The space at the end of the specification is part of the expected value.
  expect(top().params).toMatchObject({
    item: { orderDetailCode: codes.done, orderStatus: 100, skuId, skuList: [{ skuId, specification: ['珍珠白 '] }] }
  })
})

test('when the time for after-sales is over, nothing is asked', async () => {
  const { press } = await openDetail(codes.old)
  await press('申请售后')
  await see('无法申请售后')
  // The page refuses by itself, without asking the service for its verdict.
  expect(world.requests(api.REFUND_VALIDATE)).toEqual([])
})

test.each([
  ['one refund', 'LD8801000118', 'RefundDetailPage'],
  ['two refunds', 'LD8801000117', 'RefundListPage']
] as const)('a line with %s in order %s leads to %s', async (_name, orderCode, scene) => {
  const { press, opened } = await openDetail(orderCode)
  // The button's words depend on the kind of refund and on how far it is, so the pattern takes all
  // four combinations.
  await press(/^(退款|售后)(中|成功)$/)
  await opened(scene)
  expect(world.requests(api.USER_REFUND_LIST)[0]?.query).toMatchObject({ externalOrderNo: orderCode })
})

// `[{}, {}]` fixes only the number of entries, two, and leaves their contents open.
test.each([
  ['one line', codes.done, 'CommentFormPage', { orderId: 1000106, skuId: goods.aircon.skuId }],
  ["a line and a member's right", 'LD8801000115', 'CommentProductListPage', { orderId: 1000115, skuInfoData: [{}, {}] }]
] as const)('%s of order %s: the evaluation begins at %s', async (_name, orderCode, scene, params) => {
  const { press, opened, top } = await openDetail(orderCode)
  await press('立即评价')
  await opened(scene)
  expect(top().params).toMatchObject(params)
})

test('at the end of the time to pay the order is read again', async () => {
  await openDetail(codes.unpaid, () => {
    // `shouldAdvanceTime` lets the fake clock run along with real time, so waiting for texts still
    // works.
    vi.useFakeTimers({ shouldAdvanceTime: true })
    sample(codes.unpaid).deadline = world.clock.now() + 60_000
  })
  // Some seconds may have passed already, so the pattern leaves the end of the countdown open.
  await see(/待付款 剩余00:0/)
  // Five seconds beyond the deadline of 60 leave room for the order to be read again.
  await act(() => vi.advanceTimersByTimeAsync(65_000))
  await see('关闭原因：超时未支付')
})

test('an order whose time is up is looked at ever more rarely until the service has closed it', async () => {
  const order = () => sample(codes.unpaid)
  let close = () => {}
  await openDetail(codes.unpaid, () => {
    vi.useFakeTimers({ shouldAdvanceTime: true })
    // Until `close` is called, the service goes on reporting an unpaid order whose deadline passed
    // a millisecond ago, so the page has reason to keep asking.
    close = world.replace(
      serve(api.ORDER_DETAIL, () => {
        const now = world.clock.now()
        return succeed({ baseInfo: { ...orderRecordOf(order()), displayStatus: 1 }, now, deadline: now - 1 })
      })
    )
  })
  // Goes in steps of ten seconds, each in its own `act`, so that replies and renders can settle
  // before the next timers run. 200 seconds make 20 steps.
  const wait = async (seconds: number) => {
    for (let passed = 0; passed < seconds; passed += 10) await act(() => vi.advanceTimersByTimeAsync(10_000))
  }
  await see('待付款 剩余0天')
  await wait(200)
  await see('待付款 剩余0天')
  // A range, because the exact number depends on how the steps fall against the page's pauses.
  expect(world.requests(api.ORDER_DETAIL).length).toBeOneOf([5, 6, 7])
  // The order itself has to be overdue before the usual service returns, or the next read would
  // find it still open.
  order().deadline = world.clock.now() - 1
  close()
  await wait(200)
  await see('关闭原因：超时未支付')
})

test('an order that the service refuses to show says why, and none of its rows', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await openDetail('LD1')
  // The same words may also appear in a passing status message, so at least one match must lie
  // outside of it.
  await vi.waitFor(() =>
    expect(screen.getAllByText('订单不存在').some((text) => !text.closest('[role=status]'))).toBe(true)
  )
  expect(screen.queryByText('--')).toBeNull()
})

test('every tab loads once the visitor has signed in, and a user never sees the orders of the last one', async () => {
  const { host } = await renderScene('OrderListPage', { user: null })
  await see('请先登录')
  // Changes the user on the host's side first, then has the login store look again, as it doesn't
  // hear of the change otherwise in this test.
  const signIn = async (userId: string) => {
    host.change({ userId })
    await act(() => loginStore.checkLogin())
  }
  await signIn('10001')
  // One request for each of the five tabs; a query without a status counts as 0. `sort` without a
  // comparer orders numbers as text, which is why 100 stands before 22 and 9.
  await vi.waitFor(() =>
    expect(
      world
        .requests(api.GET_ORDER_LIST)
        .map(({ query }) => Number(query.displayStatus) || 0)
        .sort()
    ).toEqual([0, 1, 100, 22, 9])
  )
  await see(goods.purifier.name)
  await signIn('10002')
  await see(goods.slimFridge.name)
  expect(screen.queryByText(goods.purifier.name)).toBeNull()
})

test('back from the mini-program, a work order shows how far it is', async () => {
  await renderScene('PackageListPage')
  await see('2个包裹已发出')
  await see('待服务')
  workOrdersOf(sample(codes.mixed)).forEach(takeWorkStep)
  // Goes through the background first, as a real visit to the mini-program would; the page's
  // listener reacts only to 'active'.
  const comeBack = () =>
    act(() => {
      reportAppState('background')
      reportAppState('active')
    })
  comeBack()
  await see('服务中')

  world.fail(api.CTC_ORDER_LIST)
  // '服务中' is on the screen before this round starts, so seeing it proves nothing by itself. The
  // spy still runs the real method and tells when the round with the failed request has been
  // worked in.
  const answered = vi.spyOn(OrderTrackingHandler.prototype, 'handleServiceObj')
  comeBack()
  await vi.waitFor(() => expect(answered).toHaveBeenCalled())
  await see('服务中')
})

// This order has no parcels to show, so missing goods leave the page without cards and the store
// reports an error. Each fault applies once, so the retry meets the usual service.
test.each([
  ['could not be loaded', () => world.refuse(api.REQUEST_SKU_ITEM, { once: true })],
  [
    'are missing',
    () =>
      world.replace(
        serve(api.REQUEST_SKU_ITEM, () => succeed([])),
        { once: true }
      )
  ]
])('work orders alone whose goods %s can be asked for again', async (_name, prepare) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('PackageListPage', { params: { orderCode: 'LD8801000114' }, prepare })
  await press('重新加载')
  // This button belongs to a work order that is under way or done, so its card has been drawn with
  // goods and step.
  await see('查看详情')
})
