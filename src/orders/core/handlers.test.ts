/*
 * Pins down what list and detail make of the same order: the buttons they offer, the words for a
 * paid recharge and the hint before a receipt is confirmed. Each case changes a few fields of the
 * ordinary paid order from `orderWith` and asks the handlers, which all cases share.
 */
import { expect, test } from 'vitest'
import type { OrderRecord } from '../orderRecords'
import { OrderDetailStoreHandler } from './OrderDetailStoreHandler'
import { OrderListStoreHandler } from './OrderListStoreHandler'
import { lineWith, orderWith } from './testOrders'

const list = new OrderListStoreHandler()
const detail = new OrderDetailStoreHandler()

// The last two columns are the button types in their order on screen, first for the list, then for
// the detail. An empty text means no buttons, whether the handler gives an empty list or none.
test.each<[string, Partial<OrderRecord>, string, string]>([
  ['unpaid', { displayStatus: 1 }, 'PAY', 'CANCEL CALL_ASSISTANCE PAY'],
  ['paid', {}, '', 'REFUND CALL_ASSISTANCE'],
  ['paid, a line in after-sale', { skuInfoList: [lineWith({ refundStatus: 11 })] }, '', 'CALL_ASSISTANCE'],
  ['paid, a line refunded', { skuInfoList: [lineWith({ refundStatus: 5 })] }, '', 'REFUND CALL_ASSISTANCE'],
  ['paid and virtual', { orderType: 21 }, '', 'CALL_ASSISTANCE'],
  [
    'evaluated',
    { displayStatus: 100, evaluateStatus: 2 },
    'LOGISTICS BUY_AGAIN',
    'DELETE CALL_ASSISTANCE COMMENT_DETAIL BUY_AGAIN'
  ],
  [
    'done and virtual',
    { displayStatus: 100, evaluateStatus: 0, orderType: 25 },
    'LOGISTICS COMMENT',
    'DELETE CALL_ASSISTANCE COMMENT'
  ],
  ['a closed pre-sale', { displayStatus: -1, orderTypeEnum: 1 }, 'BUY_AGAIN', 'DELETE CALL_ASSISTANCE'],
  [
    'before the balance opens',
    { displayStatus: 7, orderTypeEnum: 1, presaleOrderTip: 2 },
    'PRE_SALE_PAY',
    'CALL_ASSISTANCE'
  ],
  ['an unpaid recharge', { displayStatus: 1, orderTypeEnum: 13 }, '', 'CANCEL CALL_ASSISTANCE PAY'],
  ['a finished recharge', { displayStatus: 100, orderTypeEnum: 13 }, '', 'CALL_ASSISTANCE'],
  ['in an unknown status', { displayStatus: -4 }, '', '']
])('the buttons of an order that is %s', (_name, change, inList, inDetail) => {
  const types = [list, detail].map((handler) =>
    (handler.getOrderStatus(orderWith(change)).operButtons ?? []).map(({ type }) => type).join(' ')
  )
  expect(types).toEqual([inList, inDetail])
})

// These orders keep the default status of `orderWith`, so only the recharge state decides the
// text. Without a state, the recharge counts as still being processed.
test.each([
  [undefined, '订单支付成功，充值处理中'],
  ['03', '订单充值失败，请申请售后退款'],
  ['04', '订单支付成功，充值过程有点小问题，建议联系在线客服反馈处理']
])('a paid recharge in state %s says so', (thirdOrderStatus, desc) => {
  expect(
    detail.getOrderStatus(orderWith({ orderTypeEnum: 13, thirdOrderInfo: { thirdOrderStatus } })).statusDetailConf?.desc
  ).toBe(desc)
})

// Within one line a missing shipment is named before a refund, as the second case shows. Between
// lines the first obstacle wins: in the third case the after-sale of line one hides the unshipped
// line two.
test.each([
  [[{}, { refundStatus: 5 }], '确认货物已签收吗？', undefined],
  [[{}, { expressStatus: 0, refundStatus: 1 }], '尚未发货', false],
  [[{ refundStatus: 11 }, { expressStatus: 1 }], '售后中', false],
  [[{ refundStatus: 1 }], '退款中', false]
])('the receipt of %j', (lines, alert, canOperate) => {
  const hint = list.showHintBeforeOperation('CONFIRM_RECEIVED', orderWith({}, lines.map(lineWith)))
  // `toEqual` treats an undefined property like an absent one, so the first case also passes for a
  // hint without `canOperate`.
  expect(hint).toEqual({ alert: expect.stringContaining(alert), canOperate })
})
