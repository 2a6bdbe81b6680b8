/*
 * Checks the strings that analysisOrderData makes for the detail page, above all for orders with
 * gaps: missing, null, empty and negative values.
 */
import { expect, test } from 'vitest'
import type { PromotedOrder } from './PromotionOrderListStore'
import { analysisOrderData, type OrderInfoRow } from './promotionOrderLines'

/**
 * One joined string fixes the values and their order together; the labels are not compared.
 */
const valuesOf = (rows: OrderInfoRow[]) => rows.map(({ value }) => value).join(' ')

// A null prodPrice still counts as priced, since Number(null) is 0. A missing or negative one
// turns all the lines into dashes, even a paymentPrice of 5.
test.each<[PromotedOrder, string]>([
  [
    { prodPrice: 12.5, deliveryFee: 6, discount: 1, installFee: 2, paymentPrice: '19.50' },
    '￥12.5 +￥6 -￥1 +￥2 ￥19.50'
  ],
  [{ prodPrice: null, deliveryFee: 0, installFee: '' }, '￥0 +￥0 -￥0 +￥0 ￥0'],
  [{ paymentPrice: 5 }, '-- -- -- -- --'],
  [{ prodPrice: -1, paymentPrice: 5 }, '-- -- -- -- --']
])('the price lines of %o', (order, lines) => expect(valuesOf(analysisOrderData(order).orderPrice)).toBe(lines))

/**
 * Months count from 0, so 4 is May.
 */
const createdTime = new Date(2026, 4, 8, 9, 5, 7).getTime()

test.each<[PromotedOrder, string]>([
  [{ orderCode: 'TG1', createdTime }, 'TG1 2026-05-08 09:05:07'],
  [{ orderCode: 'TG1' }, 'TG1 --'],
  [{ createdTime }, '-- --']
])('the payment lines of %o', (order, lines) => expect(valuesOf(analysisOrderData(order).orderPayment)).toBe(lines))

test('an order that the warehouse has taken over still reads as paid', () =>
  expect(analysisOrderData({ dealPhaseDesc: '交付分仓发货' })).toEqual(analysisOrderData({ dealPhaseDesc: '已支付' })))

test('one SKU on two lines has two keys, and missing figures read as dashes', () => {
  const skuInfoList = [{ skuId: 1, specifications: ['白', '4升'], originPrice: 0, quantity: 2 }, { skuId: 1 }]
  const [first, second] = analysisOrderData({ skuInfoList }).orderSkuList
  expect(first).toMatchObject({ attrs: '白 4升 ', price: '¥0', count: 'x2' })
  expect(second).toMatchObject({ attrs: '', price: '¥--', count: 'x--' })
  // The position tells them apart: the keys are 1-0 and 1-1.
  expect(first?.key).not.toBe(second?.key)
})
