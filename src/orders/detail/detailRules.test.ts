/*
 * Checks the rules that turn an order into the texts of its detail page: price and payment rows,
 * the status view, the button of a goods line and its price protection. Most cases sit in tables
 * that give only what matters to them, and orderWith or lineWith makes the full record, so an
 * expected result rests on the defaults of those helpers too.
 */
import { expect, test } from 'vitest'
import { OrderDetailStoreHandler } from '../core/OrderDetailStoreHandler'
import { lineWith, orderWith, PAID_AT } from '../core/testOrders'
import type { OrderRecord } from '../orderRecords'
import { lineButtonOf, protectionLineOf } from './goodsLine'
import { paymentRows, priceRows } from './infoRows'
import { statusViewOf } from './statusView'

/**
 * The numbers differ from each other so that a deposit, a balance and an estimate can't be
 * mistaken for one another in the expected texts.
 */
const preSale = {
  orderTypeEnum: 1,
  depositAmount: 20,
  balanceAmount: 70,
  estimateBalanceAmount: 75,
  transactionNo: 'T1'
}

// Opening rows need an amount above 0, so the vipDiscount of 0 gives none, while closing rows
// appear even as ¥0. The closed pre-sale keeps transactionNo T1 and therefore shows the estimated
// balance, although it has a balance number as well.
test.each<[string, Partial<OrderRecord>, string]>([
  [
    'ordinary',
    { deliveryFee: 6, vipDiscount: 0, couponDiscount: 16 },
    '商品总价¥100 运费+¥6 商品优惠券-¥16 活动优惠-¥0 套购优惠-¥0 应付总额¥90'
  ],
  ['recharge', { orderTypeEnum: 13, virtualCurrencyDiscount: 50 }, '兑换扣减澜币-50澜币 套购优惠-¥0 应付总额¥90'],
  ['unpriced', { prodPrice: undefined }, '活动优惠-- 套购优惠-- 应付总额--'],
  [
    'deposit due',
    { ...preSale, displayStatus: 1, presaleOrderTip: 1, transactionNo: undefined },
    '商品总价¥100 定金¥20 应付定金¥20'
  ],
  ['deposit paid', { ...preSale, displayStatus: 7 }, '商品总价¥100 定金¥20 尾款预估¥75 应付尾款¥70'],
  ['balance confirmed', { ...preSale, displayStatus: 8 }, '商品总价¥100 定金¥20 尾款¥70 应付尾款¥70'],
  ['balance paid', { ...preSale, balanceTransactionNo: 'T2' }, '商品总价¥100 定金¥20 活动优惠-¥0 尾款¥70 应付总额¥90'],
  [
    'closed pre-sale',
    { ...preSale, displayStatus: -1, balanceTransactionNo: 'T2' },
    '商品总价¥100 定金¥20 尾款预估¥75 应付尾款¥70'
  ]
])('the prices of an order: %s', (_name, change, rows) => {
  // Joining keys and values into one string checks names, amounts and order at once.
  expect(
    priceRows(orderWith(change))
      .map(({ key, value }) => key + value)
      .join(' ')
  ).toBe(rows)
})

test('each payment has its number, and an unpaid order none', () => {
  const keysOf = (change: Partial<OrderRecord>) => paymentRows(orderWith(change)).map(({ key }) => key)
  expect(keysOf({})).toEqual(['订单编号', '下单时间'])
  expect(keysOf({ ...preSale, payTypeDesc: '支付宝', balanceTransactionNo: 'T2' }).join()).toBe(
    '订单编号,支付方式,定金支付交易单号,尾款支付交易号,下单时间'
  )
})

/**
 * The type forbids null as a deadline, so a double cast is needed to try a reply that has none.
 */
const NONE = null as unknown as number

// Now is 1000 in each case, so a deadline of 1500 leaves 500. One of 900 has passed: left is 0 and
// the title reads 0天. With null there is no countdown at all, and the time is cut out of the
// title. A pre-sale that waits for its balance counts to balancePayEndTime instead, 9000 - 1000 =
// 8000, but not before its deposit or after shipping.
test.each<[string, Partial<OrderRecord>, number, object]>([
  ['unpaid', { displayStatus: 1 }, 1500, { left: 500, payment: 'PAY', row: undefined }],
  ['unpaid, without a deadline', { displayStatus: 1 }, NONE, { payment: undefined, row: { title: '待付款' } }],
  ['shipped, without a deadline', { displayStatus: 22 }, NONE, { row: { title: '商家已发货，请尽快收货' } }],
  ['unpaid for too long', { displayStatus: 1 }, 900, { payment: undefined, row: { title: '待付款 剩余0天' } }],
  ['due for its deposit', { displayStatus: 1, presaleOrderTip: 1, balancePayEndTime: 9000 }, 1500, { left: 500 }],
  [
    'due for its balance',
    { displayStatus: 7, presaleOrderTip: 3, balancePayEndTime: 9000 },
    1500,
    { left: 8000, payment: 'PRE_SALE_PAY' }
  ],
  [
    'not yet due',
    { ...preSale, displayStatus: 7, presaleOrderTip: 2, balancePayEndTime: 9000 },
    1500,
    { payment: undefined, headLine: '' }
  ],
  [
    'a shipped pre-sale',
    { ...preSale, displayStatus: 22, balancePayEndTime: 10 },
    1500,
    { left: 500, row: { leadsToLogistics: true } }
  ],
  ['closed', { displayStatus: -1 }, 1500, { left: 0, row: { title: '关闭原因：$& 缺货', leadsToLogistics: false } }],
  ['in an unknown status', { displayStatus: -4 }, 1500, { row: { title: '--', leadsToLogistics: false } }]
])('the status of an order that is %s', (_name, change, deadline, view) => {
  const baseInfo = orderWith(change)
  const conf = new OrderDetailStoreHandler().getOrderStatus(baseInfo)
  // The reason contains $&, which a plain replacement string would expand to the matched mark; the
  // case fails if statusViewOf stops passing a function. toMatchObject compares only the fields a
  // case names.
  expect(statusViewOf({ baseInfo, now: 1000, deadline, orderClosedReason: '$& 缺货' }, conf)).toMatchObject(view)
})

/**
 * A recharge order that failed, which earns an after-sale button where a recharge otherwise has
 * none.
 */
const failed = { orderTypeEnum: 13, thirdOrderInfo: { thirdOrderStatus: '03' } }

// The same refund code can count in one status and not in another: 11 gives 售后中 on an order of
// status 100 but no button on one of status 9.
test.each([
  [{ displayStatus: 9 }, {}, undefined],
  [{ displayStatus: 9 }, { refundStatus: 11 }, undefined],
  [{ displayStatus: 20 }, { type: 21 }, '查看服务'],
  [{ displayStatus: 20 }, { type: 21, refundStatus: 1 }, '退款中'],
  [{ displayStatus: 22 }, {}, '申请退款'],
  [{ displayStatus: 100 }, {}, '申请售后'],
  [{ displayStatus: 100 }, { refundStatus: 11 }, '售后中'],
  [{ displayStatus: 100 }, { refundStatus: -100 }, undefined],
  [{ displayStatus: 100 }, { type: 22 }, '查看服务'],
  [{ displayStatus: 100, orderTypeEnum: 13 }, { type: 25 }, undefined],
  [{ displayStatus: 9, ...failed }, { type: 25 }, '申请售后'],
  [{ displayStatus: -1, ...failed }, { refundStatus: 5 }, '退款成功']
])('in %j a line with %j offers %s', (order, line, text) => {
  expect(lineButtonOf(orderWith(order), lineWith(line))?.text).toBe(text)
})

// payTime is 1 here, so a period starting on 03.01 proves that balancePayTime was used; seven days
// later it ends on 03.08 at the same hour.
test('price protection counts from the balance, and ends with an after-sale', () => {
  const order = orderWith({ payTime: 1, balancePayTime: PAID_AT })
  const line = lineWith({ priceProtectionInfo: { priceProtectDays: 7, status: 1 } })
  expect(protectionLineOf(order, line, PAID_AT)).toMatchObject({
    priceProtectTitle: '03.01 10:00 - 03.08 10:00期间享价保',
    priceProtectStatusText: '生效中'
  })
  expect(protectionLineOf(order, { ...line, refundStatus: 5 }, PAID_AT).priceProtectTitle).toBe(
    '商品发生了售后，不可同享价保'
  )
  expect(protectionLineOf({ ...order, displayStatus: 8 }, line, PAID_AT)).toEqual({})
})
