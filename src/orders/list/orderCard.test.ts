/*
 * Checks what `orderCardOf` makes of price protection and of pre-sales, with the current time
 * passed in, so that no case depends on the real clock.
 */
import { expect, test } from 'vitest'
import { lineWith, orderWith, PAID_AT } from '../core/testOrders'
import { orderCardOf } from './orderCard'

/**
 * Milliseconds, as the times of an order are counted.
 */
const DAY = 86_400_000
/**
 * Seven days of protection: 3 days after payment lie inside, 10 days lie past the end.
 */
const week = { priceProtectDays: 7, status: 1 }

test.each([
  ['unpaid', { displayStatus: 1, payTime: undefined }, {}, 0, '价保期内商品降价，可申请补偿差价', '支付后7天内有效'],
  [
    'within its days',
    { displayStatus: 100 },
    {},
    3,
    '03.01 10:00 - 03.08 10:00期间享价保',
    '2031.03.01 10:00 - 2031.03.08 10:00'
  ],
  ['past its days', { displayStatus: 100 }, {}, 10, undefined, undefined],
  ['being refunded', {}, { refundStatus: 1 }, 0, undefined, undefined],
  ['applied for', {}, { priceProtectionInfo: { ...week, status: -4 } }, 0, undefined, undefined],
  ['of a seckill', { orderTypeEnum: 3 }, {}, 0, undefined, undefined]
])('the price protection of a line that is %s', (_name, change, line, daysLater, title, time) => {
  // The fields of the case come after `week`, so a case can replace the protection, as the one
  // with status -4 does.
  const order = orderWith(change, [lineWith({ priceProtectionInfo: week, ...line })])
  const { protection } = orderCardOf(order, PAID_AT + daysLater * DAY).lines[0] ?? {}
  expect([protection?.title, protection?.info.priceProtectTime]).toEqual([title, time])
})

// Quantity 2 and the default line make 3 pieces. The time passed is 0, because the lock follows
// from `presaleOrderTip` and not from the clock. No start time is set, so nothing stands before
// the dash.
test('a pre-sale shows its balance and its window, and is locked until that opens', () => {
  const preSale = {
    orderTypeEnum: 1,
    displayStatus: 7,
    presaleOrderTip: 2,
    balanceAmount: 60,
    balancePayEndTime: PAID_AT
  }
  expect(
    orderCardOf(orderWith({ ...preSale, deliveryFee: 6 }, [lineWith({ quantity: 2 }), lineWith()]), 0)
  ).toMatchObject({
    total: '共3件商品 实付：¥ ',
    amount: '60',
    freight: '(含运费¥6)',
    note: '尾款支付时间\n-2031.03.01 10:00',
    isLocked: true
  })
})
