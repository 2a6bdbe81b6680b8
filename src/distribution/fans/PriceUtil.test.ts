/*
 * Checks from one table how an amount and its unit become a price, and how that price splits at
 * the decimal point.
 */
import { expect, test } from 'vitest'
import { PriceUtil } from './PriceUtil'

// Without a unit the amount counts as fen, so 1234 gives 12.34. '12.50' in yuan becomes the number
// 12.5 and leaves the decimal '5', while the unknown 'jiao' keeps the text and its '50'.
test.each([
  [1234, undefined, 12.34, '12', '34'],
  [10, 'fen', 0.1, '0', '1'],
  [100, 'fen', 1, '1', undefined],
  [' 12.50 ', 'yuan', 12.5, '12', '5'],
  ['', 'yuan', 0, '0', undefined],
  [null, 'yuan', 0, '0', undefined],
  ['待结算', 'fen', '待结算', '待结算', undefined],
  ['12.50', 'jiao', '12.50', '12', '50'],
  [undefined, 'yuan', undefined, undefined, undefined]
])('%j in %s is written as %j', (value, unit, price, integer, decimal) => {
  expect(PriceUtil.formatPrice(value, unit)).toBe(price)
  expect(PriceUtil.separatePrice(value, unit)).toEqual({ integer, decimal })
})
