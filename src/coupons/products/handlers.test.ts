/*
 * Checks the handlers and ruleText as plain functions, without rendering a page. Each table pairs
 * an input with the exact text or flags expected, so a changed wording fails here. Times are fixed
 * values, either built in local time or passed in as the current moment, so the results don't
 * depend on when the tests run.
 */
import { expect, test } from 'vitest'
import { CouponProductHandler } from './CouponProductHandler'
import { DiscountListHandler } from './DiscountListHandler'
import { ruleText } from './RebateByPriceStore'

const steps = [
  { satisyCount: 3, discount: 0.85 },
  { satisyCount: 2, discount: 0.9 }
]

const line = (quantity: number, priceUnitYuan: number, selected = 1, preferentialPrice = 0) => ({
  selected,
  quantity,
  skuInfoBean: { preferentialPrice, priceUnitYuan }
})

// Unticked lines stay out of the sum, so the second case has 50 and not 90. Two pieces at the
// reduced 50 make 100, and 10% off is 10.00; three at 59.9 make 179.7, and 15% off is 26.955,
// shown as 26.96.
test.each([
  ['nothing ticked', [line(5, 10, 0)], 0, '快去选购商品参加促销活动吧'],
  ['one piece', [line(1, 50), line(4, 10, 0)], 50, '再买1件，可享受满减优惠'],
  ['the lower step, at a reduced price', [line(2, 80, 1, 50)], 100, '可立减￥10.00'],
  ['the higher step', [line(3, 59.9)], 179.7, '可立减￥26.96']
])('the bar for %s is the same in whichever order the steps come', (_name, lines, sum, discountText) => {
  // The steps are frozen, so sorting them in place would throw.
  for (const discountSettings of [steps, steps.toReversed()]) {
    const handler = new DiscountListHandler()
    handler.getUIObj({ status: 2, discountSettings: Object.freeze(discountSettings) as typeof steps })
    expect(handler.getBottomBarInfo(lines)).toEqual({ sum, discountText })
  }
})

test.each([
  [2, '限时促销：满2件总价9折，满3件总价8.5折', false],
  [0, '活动预热', false],
  [1, '活动预热', false],
  [3, '活动已结束', true],
  [9, '', true]
])('a discount with status %i says "%s"', (status, discountDesc, isInvalid) => {
  const handler = new DiscountListHandler()
  expect(handler.getUIObj({ status, discountSettings: steps })).toMatchObject({ discountDesc, isInvalid })
  expect(handler.getUIObj({ status: 2 }).isInvalid).toBe(isInvalid)
})

test.each([
  ['1901', '满额返券：以下商品，满199元返20元优惠券；\n\r（请在2024-06-18 23:59:59前确认支付）'],
  ['1902', '满额返券：以下商品，满199元返20元优惠券；\n\r（请在2024-07-01 08:05:00前确认收货，优惠券7天后到账）'],
  ['1601', '']
])('the rule of a rebate of type %s', (type, text) => {
  const endTime = new Date(2024, 5, 18, 23, 59, 59).getTime()
  const completeOrderTime = new Date(2024, 6, 1, 8, 5).getTime()
  const rule = { type, satisfyAmount: 199, rewardAmount: 20, endTime, completeOrderTime, competeOrderDays: 7 }
  expect(ruleText(rule)).toBe(text)
  // Without either time the text must drop the date altogether, not print a placeholder.
  expect(ruleText({ ...rule, endTime: null, completeOrderTime: null })).not.toContain('--')
})

test('a row has the reduced price where there is one, and tells that it is sold out', () => {
  const product = { skuId: 1, name: '水壶', priceUnitYuan: 99 }
  // '0.00' is a truthy string but zero as a number, so the second row falls back to 99.
  const list = [
    { ...product, stock: 3, preferentialPrice: 79 },
    { ...product, stock: 0, preferentialPrice: '0.00' }
  ]
  expect(new CouponProductHandler().getProductList({ list })).toMatchObject([
    { bargainPrice: 79, disabled: false, disabledTag: '' },
    { bargainPrice: 99, disabled: true, disabledTag: '已售罄', disabledDesc: '此商品已不能购买' }
  ])
})

test.each([
  [0, 2000, false],
  [0, 999, true],
  [-1, 2000, true]
])('at 1000, a coupon with status %i that ends at %i has ended: %s', (status, endTime, isEnd) => {
  expect(new CouponProductHandler().checkCouponIDStatus({ id: 1, status, endTime }, 1000).isEnd).toBe(isEnd)
})
