/*
 * Tests what a customer can do with an order once it is placed: read its detail and get one
 * invoice for it. Requests go through `answer` with a token, as from the app, while `orderOf` and
 * `receiveOrder` reach into the shop to prepare a state that no request here would bring about.
 * Time passes only as far as a test advances the clock.
 */
import { beforeEach, expect, test } from 'vitest'
import { orderStatusTypes } from '../../src/foundation/enums/OrderEnums'
import { people, tokenOf } from '../people'
import { world } from '../testWorld'
import { api } from './catalog'
import { answer, newWorld } from './index'
import { shoppers } from './shop/customers'
import { receiveOrder } from './shop/orderSteps'
import { orderOf, ordersOf } from './shop/orders'
import { HOUR } from './world'

// The tests apply for invoices, change orders and move the clock, so each needs a world of its
// own.
beforeEach(newWorld)

const { member, regular } = shoppers

/**
 * Sends a GET, or a POST when there is a body, and returns the unwrapped reply. Refusals come back
 * as a reply too, with a `desc` to compare.
 */
async function ask(address: string, { who = member, body }: { who?: { userId: string }; body?: object } = {}) {
  const person = people.find(({ userId }) => userId === who.userId)
  // Some addresses already have a query, and there the token has to follow with "&".
  const url = `${address}${address.includes('?') ? '&' : '?'}token=${person && tokenOf(person, 0)}`
  const headers = { 'content-type': 'application/json' }
  const { text } = await answer({ method: body ? 'POST' : 'GET', url, headers, body: JSON.stringify(body) })
  return JSON.parse(text).mobBaseRes
}

/**
 * Maps each listed order to its first invoice id, or to 0 if it has none. Status 0 lists the
 * orders that can still apply, and 1 those that have applied.
 */
async function invoicesByOrder(invoiceStatus: 0 | 1) {
  const { result } = await ask(`${api.INVOICE_LIST('U')}&invoiceStatus=${invoiceStatus}&pageNum=1`)
  const entries: { order: { orderId: number }; invoiceItemIdList: number[] }[] = result.list
  return new Map(entries.map(({ order, invoiceItemIdList }) => [order.orderId, invoiceItemIdList[0] ?? 0]))
}

const applyFor = (orderId: number) =>
  ask(api.INVOICE_APPLY, { body: { orderIds: [orderId], model: 2, invoiceType: 2, header: '云栖科技', taxCode: 'X1' } })

test('every sample order has its detail, for its own customer only', async () => {
  for (const { orderCode, status, paymentPrice, lines } of ordersOf(member)) {
    const { baseInfo } = (await ask(api.ORDER_DETAIL(orderCode))).result
    // The detail splits the lines over two lists. They are joined again because the comparison
    // needs the same lines in the same order.
    expect({ ...baseInfo, lines: [...baseInfo.skuInfoList, ...baseInfo.equalitySkuList] }).toMatchObject({
      displayStatus: status,
      displayStatusDesc: expect.stringMatching(/./),
      paymentPrice,
      lines: lines.map(({ sku }) => ({ skuId: sku.skuId }))
    })
    expect(await ask(api.ORDER_DETAIL(orderCode), { who: regular })).toMatchObject({ desc: '订单不存在' })
  }
})

test('a finished order gets one invoice, which is issued after a while', async () => {
  const [orderId = 0] = (await invoicesByOrder(0)).keys()
  // The array's elements are awaited from left to right, so the second application meets the first
  // one already recorded.
  expect([(await applyFor(orderId)).code, (await applyFor(orderId)).desc]).toEqual([100, '该订单已申请过发票'])
  expect((await invoicesByOrder(0)).has(orderId)).toBe(false)

  const detail = api.INVOICE_DETAIL((await invoicesByOrder(1)).get(orderId) ?? 0)
  expect((await ask(detail)).result).toMatchObject({ status: 0, invoiceModel: 2, header: '云栖科技', taxCoder: 'X1' })
  world.clock.advance(HOUR)
  expect((await ask(detail)).result).toMatchObject({ status: 1, invoiceNo: expect.any(String) })
})

test('an invoice that was asked for with the order is the order’s one invoice', async () => {
  const order = orderOf(member, 'LD8801000104')
  expect(order.status).toBe(orderStatusTypes.ORDER_WAIT_CONFIRM)
  // Written straight into the shop's order, as if it had been asked for at checkout.
  order.invoice = { typeDesc: '增值税专用发票', title: '云栖科技', invoiceType: 2 }
  // Before the order is finished this refusal comes first, though an invoice has been asked for.
  // After `receiveOrder` the same request is refused for the other reason.
  expect((await applyFor(order.orderId)).desc).toBe('订单完成后才能申请发票')
  receiveOrder(order)
  expect((await applyFor(order.orderId)).desc).toBe('该订单已申请过发票')
  const applyId = (await invoicesByOrder(1)).get(order.orderId) ?? 0
  // Model 1 shows that this is the order's own invoice, as `applyFor` sends model 2. The order's
  // type 2 reads as 3 in the detail.
  expect((await ask(api.INVOICE_DETAIL(applyId))).result).toMatchObject({ invoiceModel: 1, invoiceType: 3 })
})
