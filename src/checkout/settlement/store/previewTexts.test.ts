/*
 * Checks the texts built from a preview: price lines by order type, price protection by type and
 * state, and the delivery days of a pre-sale.
 */
import { expect, test } from 'vitest'
import { checkoutOrderType as type } from '../../purchase'
import { orderLines, preSaleDaysOf, skuViewsOf } from './previewTexts'
import type { SkuInfo } from './records'

/**
 * The delivery fee of 0 is deliberate input: it must read as free delivery, where other amounts of
 * 0 drop their line.
 */
const amounts = { prodPrice: 99.9, paymentPrice: 20, deliveryFee: 0, campaignDiscount: 5, annualMembershipFee: 199 }

test.each([
  [type.ORDINARY, true, ['商品金额 ¥99.90', '运费 免运费', '会员年费 ¥199.00', '活动优惠 -¥5.00']],
  [type.PRESALE, false, ['商品金额 ¥99.90']],
  [type.THIRD_CHARGE_ORDER, false, ['应付金额 ¥20.00', '运费 免运费']]
])('the price lines of order type %i', (orderTypeEnum, withAnnualFee, expected) => {
  // Flattens the three groups into pairs of label and text, in drawing order; the next line drops
  // those whose text is false.
  const lines = Object.values(orderLines({ ...amounts, orderTypeEnum }, { withAnnualFee })).flatMap(Object.entries)
  expect(lines.filter(([, text]) => text).map((line) => line.join(' '))).toEqual(expected)
})

/**
 * Months count from 0, so this is a day in January 2026 at 08:05 local time.
 */
const day = (date: number) => new Date(2026, 0, date, 8, 5).getTime()
const forDays = { status: 0, priceProtectDays: 7 }
const over = { status: -1, priceProtectStartTime: day(1), priceProtectEndTime: day(9) }

test.each([
  ['an ordinary order', type.ORDINARY, false, forDays, [true, '支付后7天内有效']],
  ['one that is not in force', type.ORDINARY, false, over, [false, '2026.01.01 08:05 - 2026.01.09 08:05']],
  ['a seckill', type.SECKILL, false, forDays, [false, undefined]],
  ['a deposit', type.PRESALE, false, forDays, [false, undefined]],
  ['a balance', type.PRESALE, true, forDays, [true, '支付后7天内有效']]
])('price protection of %s', (_name, orderType, isBalance, priceProtectionInfo, expected) => {
  const [view] = skuViewsOf([{ skuId: 1, priceProtectionInfo } as SkuInfo], orderType, isBalance)
  // The title is checked for presence alone, since it depends on the status, while the time text
  // is built for a protection no longer in force as well.
  expect([Boolean(view?.priceProtectTitle), view?.priceProtectTime]).toEqual(expected)
})

test('a pre-sale offers days only where its balance leaves some within 30 days', () => {
  const daysWith = (due: number) =>
    preSaleDaysOf({ ...amounts, orderTypeEnum: type.PRESALE, balancePayEndTime: day(due) }, day(1))
  // Due on the 10th, delivery starts two days later, on the 12th, and ends 30 days after the 1st,
  // on the 31st. Due on the 29th, both ends fall on the 31st at the same minute, which leaves no
  // day.
  expect(daysWith(10)).toEqual({ preSaleStartDate: '2026-01-12', preSaleEndDate: '2026-01-31' })
  expect(daysWith(29)).toBeNull()
})
