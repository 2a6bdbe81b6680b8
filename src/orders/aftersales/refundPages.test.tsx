/*
 * Drives the refund pages through a simulated shop, from the order or the form to the refund's
 * detail or list. A test renders a scene or starts the shop, presses labels as a shopper would,
 * then looks at the text on show, the routes, and the requests and refunds that `world` and the
 * simulated services have recorded. Answers are refused, replaced or held back through `world`.
 * What the page's first request should meet has to be set up in `prepare`, which is passed in
 * along with the start of the scene.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { goods } from '../../../simulator/services/samples/goods'
import { addressesOf } from '../../../simulator/services/shop/addresses'
import { shoppers } from '../../../simulator/services/shop/customers'
import { orderRecordOf } from '../../../simulator/services/shop/orderRecords'
import { payOrder, placeOrder } from '../../../simulator/services/shop/orderSteps'
import { type Order, orderOf } from '../../../simulator/services/shop/orders'
import { refundsOf } from '../../../simulator/services/shop/refunds'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportAppState } from '../../toolkit/appState'
import { RefundListStore } from './RefundListStore'
import type { RefundableSku } from './refundRecords'

/**
 * A change event sets the whole value and does not append, so typing '' empties a field and a
 * second call overwrites the first.
 */
const type = (name: string, value: string) => fireEvent.change(screen.getByLabelText(name), { target: { value } })
/**
 * Waits for one element whose whole text is an amount with a nonzero first digit: ￥12.5 passes, ￥0
 * and ￥0.5 do not. The text is taken from the node, so an amount split over nested elements is
 * found too.
 */
const loaded = () => screen.findByText((_text, node) => /^￥[1-9][\d.]*$/.test(node?.textContent ?? ''))

test('an unshipped order skips the choice, and a second press while it is sent makes no second refund', async () => {
  const orderCode = 'LD8801000101'
  const scene = await renderScene('RefundTypeSelectPage', {
    params: { item: { orderCode, orderDetailCode: orderCode, orderStatus: 9 } },
    leadsTo: 'RefundSubmitPage'
  })
  await loaded()
  expect(screen.queryByText('货物状态')).toBeNull()
  expect(scene.reports.filter(({ category }) => category === categoryConf.REFUND_REFUNDS)).toHaveLength(1)
  // The answer is held back until `release` is called, which puts the second press inside the time
  // of sending.
  const release = world.hang(api.SUBMIT_REFUND_REQUEST)
  await scene.pressAll('退款原因', '拍错/多拍/不想要', '确认', '提交')
  // Without this wait the second press could come before the first request has left, and the test
  // would prove nothing.
  await vi.waitFor(() => expect(world.requests(api.SUBMIT_REFUND_REQUEST)).toHaveLength(1))
  await scene.pressAll('提交')
  release()
  await scene.opened('RefundDetailPage')
  // Matching against an array of one also fixes the number of requests, so a second submission
  // would fail here. The goods status of -1 is `NOT_RECEIVED`, which the rules settle for an
  // unshipped order without asking.
  expect(world.requests(api.SUBMIT_REFUND_REQUEST)).toMatchObject([
    { body: { orderCode, userApplyGoodsStatus: -1, refundReason: 1, vmOrderSkuItemIdList: { length: 2 } } }
  ])
})

test('a refund after shipping forgets its reason with the status, needs no proof, and may be split', async () => {
  const orderCode = 'LD8801000104'
  const scene = await renderScene('RefundSubmitPage', { params: { orderCode, orderStatus: 22 } })
  await loaded()
  // The reason is picked for goods that have not come, then the status changes. As `reasonsFor`
  // gives another list for received goods, the old reason may not survive the switch.
  await scene.pressAll('货物状态', '未收到货', '确认', '退款原因', '空包裹', '确认', '货物状态', '已经收到货', '确认')
  expect(screen.getByText('提交').closest('[aria-disabled="true"]')).not.toBeNull()
  // Only the first submission is refused, so the second press shows that the form can be sent
  // again as it stands.
  world.refuse(api.SUBMIT_REFUND_REQUEST, { once: true, code: 915, desc: '请明天再试' })
  await scene.pressAll('退款原因', '少件/漏发', '确认', '提交')
  await screen.findByText('请明天再试')
  await scene.pressAll('提交')
  await scene.opened('RefundListPage')
  // This one application makes two refunds, which is why it leads to the list and not to a single
  // detail.
  await vi.waitFor(() => expect(screen.getAllByText('退款待处理')).toHaveLength(2))
  expect(world.requests(api.USER_REFUND_LIST)[0]?.query).toMatchObject({ externalOrderNo: orderCode })
})

test('who applies from one line applies for that line, and lands on its refund with no choice behind it', async () => {
  const orderCode = 'LD8801000104'
  const scene = await renderScene('CommonOrderDetailPage', { params: { orderCode } })
  const { lines } = orderOf(shoppers.member, orderCode)
  // Every line of the order offers its own button, so the pages must remember which one was
  // pressed.
  expect(await screen.findAllByText('申请退款')).toHaveLength(lines.length)
  await scene.pressAll('申请退款', '我要退款（无需退货）')
  await loaded()
  await scene.pressAll('货物状态', '未收到货', '确认', '退款原因', '空包裹', '确认', '提交')
  await scene.opened('RefundDetailPage')
  // The refund must hold the last line and nothing else; `slice(-1)` keeps it in an array for the
  // comparison.
  expect(refundsOf(shoppers.member)[0]?.lines).toEqual(lines.slice(-1))
  // Neither the choice nor the form may stay in the stack, or going back from the detail would
  // reach a form already sent.
  expect(NavigationHelper.router?.navigation.routes.map(({ routeName }) => routeName)).toEqual([
    'CommonOrderDetailPage',
    'RefundDetailPage'
  ])
})

test("a new refund has its own detail, though another one's lies below", async () => {
  const scene = await renderScene('RefundDetailPage')
  act(() =>
    NavigationHelper.open('RefundSubmitPage', { orderCode: 'LD8801000101', orderStatus: 9, userApplyServiceType: 9 })
  )
  await loaded()
  await scene.pressAll('退款原因', '拍错/多拍/不想要', '确认', '提交')
  // `refundsOf` is read anew at each try, because the new refund heads the list only once the
  // application has gone through. The detail below shows another refund, so `showRefund` has to
  // replace the form instead of popping to it.
  await vi.waitFor(() =>
    expect(scene.top().params).toMatchObject({ refundOrderId: refundsOf(shoppers.member)[0]?.code })
  )
  expect(scene.top().scene).toBe('RefundDetailPage')
})

test('an application that goes through under another screen leads to its refund when the form shows again', async () => {
  const scene = await renderScene('RefundSubmitPage', { params: { orderCode: 'LD8801000101', orderStatus: 9 } })
  await loaded()
  const release = world.hang(api.SUBMIT_REFUND_REQUEST)
  await scene.pressAll('退款原因', '拍错/多拍/不想要', '确认', '提交')
  await vi.waitFor(() => expect(world.requests(api.SUBMIT_REFUND_REQUEST)).toHaveLength(1))
  act(() => NavigationHelper.open('OrderListPage'))
  // One for each tab.
  const lists = () => world.requests(api.GET_ORDER_LIST).length
  // The five first requests must all be out before the release, so that the count of ten below can
  // only come from a reload.
  await vi.waitFor(() => expect(lists()).toBe(5))
  release()
  // Each of the five tabs loads once more after the application, 5 + 5 = 10. This also shows that
  // the answer has been dealt with before the list is left.
  await vi.waitFor(() => expect(lists()).toBe(10))
  act(() => NavigationHelper.pop())
  await scene.opened('RefundDetailPage')
})

// The free gift adds up to 0 and still opens the form, while the item priced 5 is barred by its
// `serviceOrderId`.
test.each<[string, RefundableSku['skuItemList'], boolean]>([
  ['a free gift can be sent back', [{ vmOrderSkuItemId: 1, paymentPrice: 0, deliveryPrice: 0 }], true],
  [
    'what belongs to a refund already cannot',
    [{ vmOrderSkuItemId: 1, serviceOrderId: 'R1', paymentPrice: 5, deliveryPrice: 0 }],
    false
  ]
])(
  'the goods decide whether there is something to apply for, not the amount: %s',
  async (_name, skuItemList, isOpen) => {
    // The second SKU has null for its items and must count as nothing to apply for, without
    // breaking the form.
    const skuList = [
      { skuId: 1, name: '水壶', quantity: 1, skuItemList },
      { skuId: 2, name: '滤芯', quantity: 1, skuItemList: null }
    ]
    await renderScene('RefundSubmitPage', {
      prepare: () => world.replace(serve(api.GRT_REFUNDORDER_LIST, () => succeed({ skuList })))
    })
    // `loaded` would not do here, since it never matches an amount of zero.
    await screen.findByText(isOpen ? '水壶' : '该订单不符合申请退款条件')
  }
)

test('a form whose goods could not be loaded keeps what has been typed until they are there', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  let release = () => {}
  const scene = await renderScene('RefundSubmitPage', {
    prepare: () => {
      // Refusal and delay act on the same first request: it fails, but not before `release`, which
      // leaves time to type into the form.
      world.refuse(api.GRT_REFUNDORDER_LIST, { once: true })
      release = world.hang(api.GRT_REFUNDORDER_LIST)
    }
  })
  type('退款说明', '漏水')
  release()
  await screen.findByText('查看退款失败，接口返回错误，请联系客服')
  await vi.waitFor(() => expect(screen.queryByRole('button', { name: '提交' })).toBeNull())
  await scene.pressAll('重新加载')
  await loaded()
  // `getByDisplayValue` throws when nothing matches, so this line is a check although it has no
  // `expect`.
  screen.getByDisplayValue('漏水')
  // The question shows that the typed text still counts as an unsaved change after the reload.
  await scene.pressAll('返回')
  await screen.findByText('修改还未保存，确定现在返回吗？')
})

test('a return shipment checks phone and waybill, and opened alone it gives way to the detail', async () => {
  const scene = await renderScene('RefundLogisticsPage')
  await screen.findByDisplayValue('13800010001')
  // The companies may not have arrived at the first press, so press and lookup are repeated
  // together until the name is there.
  await vi.waitFor(async () => {
    await scene.pressAll('物流公司')
    screen.getByText('四海快递')
  })
  // The first 确认 comes before a company has been picked. The company can still be pressed
  // afterwards, so confirming without a choice must not close the picker.
  await scene.pressAll('确认', '四海快递', '确认')
  type('联系电话', '')
  // An emptied phone field has to stay empty; the number filled in at the start may not return.
  expect(screen.queryByDisplayValue('13800010001')).toBeNull()
  type('联系电话', '12345')
  type('物流单号', 'SH-1')
  // Phone and waybill are both wrong at this point, and the message is about the phone, so that is
  // checked first.
  await scene.pressAll('提交')
  await screen.findByText('请输入正确的电话号码')
  type('联系电话', '020-1234567')
  await scene.pressAll('提交')
  await screen.findByText('请输出正确的物流单号')
  expect(world.requests(api.POST_REFUND_EXPRESS_INFO)).toEqual([])
  type('物流单号', 'SH1')
  type('退货说明', '已 寄出')
  await scene.pressAll('提交')
  await scene.opened('RefundDetailPage')
  // The blank typed inside the description is gone, while the one after the comma, which
  // `expressInfoOf` puts there, remains.
  expect(refundsOf(shoppers.member)[1]?.shipment).toMatchObject({ remark: '联系人020-1234567, 说明：已寄出' })
})

test('a detail leaves out times that are missing, and hands its card to online service', async () => {
  const purchaseList = [{ id: 1, skuId: 1, skuName: '水壶', quantity: 3 }]
  // Phase 5 is `REFUNDED`, and 990 fen must read 9.90. A creation time of 0 would print as a day
  // in 1970 if it were taken for a real time.
  const paid = { code: 'R1', orderCode: 'O1', dealPhase: 5, serviceType: 3, refundShouldAmount: 990, createdTime: 0 }
  const scene = await renderScene('RefundDetailPage', {
    prepare: () => world.replace(serve(api.USER_REFUND_DETAILS, () => succeed({ ...paid, purchaseList })))
  })
  await screen.findByText('退款金额： ¥9.90')
  screen.getByText('申请件数： 3')
  expect(screen.queryByText(/null|undefined|NaN|1970/)).toBeNull()
  const open = vi.spyOn(NativeInterface, 'openQYPage').mockReturnValue()
  await scene.press('在线客服')
  expect(open.mock.calls).toMatchObject([[{ workOrder: 'R1', title: '水壶', actionID: '104003' }]])
})

test('the hotline can be called before the refund is there', async () => {
  let release = () => {}
  await renderScene('RefundDetailPage', {
    prepare: () => {
      release = world.hang(api.USER_REFUND_DETAILS)
    }
  })
  // Looked up at once and not awaited, because the refund is still held back at this moment.
  screen.getByText('联系客服')
  expect(screen.queryByText('撤销申请')).toBeNull()
  release()
  await screen.findByText('撤销申请')
})

test('a refund stays on show when it cannot be loaded again', async () => {
  const failures = vi.spyOn(console, 'warn').mockReturnValue()
  await renderScene('RefundDetailPage')
  await screen.findByText('撤销申请')
  // Without `once` the refusal lasts, so the reload on coming back to the foreground fails.
  world.refuse(api.USER_REFUND_DETAILS)
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  await vi.waitFor(() => expect(failures).toHaveBeenCalled())
  // Lets updates that are still pending reach the page; otherwise the last check could pass on
  // what was shown before the failure.
  await act(async () => {})
  screen.getByText('撤销申请')
})

test('the record of a line names the price of one piece, and its refund is for all of them', async () => {
  const { member } = shoppers
  let order = {} as Order
  await startShop({
    prepare() {
      const lines = [{ skuId: goods.kettle.skuId, quantity: 3 }]
      order = placeOrder(member, { lines, receiver: addressesOf(member)[0] })
      payOrder(order)
    }
  })
  // Can only be read after `startShop`, since `prepare` is what fills `order`.
  const { orderCode, status: orderStatus, paymentPrice, deliveryFee } = order
  act(() => NavigationHelper.open('RefundSubmitPage', { orderCode, orderStatus, userApplyServiceType: 9 }))
  await screen.findByText((_text, node) => node?.textContent === `￥${paymentPrice}`)
  // The delivery fee is taken off before the division: 100 paid with 10 for delivery would make 30
  // a piece. The comparison is approximate because a third may not be exact.
  expect(orderRecordOf(order).skuInfoList?.[0]?.paymentPrice).toBeCloseTo((paymentPrice - deliveryFee) / 3)
})

test('a split application is listed under the code that the refund service has for the order', async () => {
  // Both refunds carry A100, which differs from the order code that the form was opened with.
  const made = ['R1', 'R2'].map((code) => ({ code, orderCode: 'A100' }))
  const scene = await renderScene('RefundSubmitPage', {
    params: { orderCode: 'LD8801000101', orderStatus: 9 },
    prepare: () => world.replace(serve(api.SUBMIT_REFUND_REQUEST, () => succeed(made)))
  })
  await loaded()
  await scene.pressAll('退款原因', '拍错/多拍/不想要', '确认', '提交')
  // The empty list is expected, as the simulated shop has no refunds under A100. What counts is
  // the code in the query.
  await screen.findByText('没有相关订单')
  expect(world.requests(api.USER_REFUND_LIST)[0]?.query).toMatchObject({ orderCode: 'A100' })
})

test('a single picture goes up as "image", and a refusal is told', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop({ prepare: () => world.replace(serve(api.UPLOAD_FILE, () => succeed([{ id: 5 }]))) })
  // A response body can be read only once, so each call gets a new `Response`.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('picture'))
  const upload = () => new RefundListStore().uploadImage({ filePath: 'blob:1', fileName: 'proof.jpg' })
  expect(await upload()).toEqual({ id: 5 })
  expect(world.requests(api.UPLOAD_FILE)[0]?.body).toContain('name="image"')
  world.refuse(api.UPLOAD_FILE, { desc: '文件过大' })
  // A refusal resolves to undefined and does not reject; the shopper learns of it from the message
  // alone.
  expect(await upload()).toBeUndefined()
  await screen.findByText('上传图片失败，文件过大')
})
