/*
 * Pins down exact decimal arithmetic, the rounding and writing of prices and counts, and sentences
 * built around figures that may be missing or nonsense. The first three tables work out their
 * results while the tests are collected. The last one also counts complaints on the console, so
 * its sentence is built inside the test, after the spy is in place.
 */
import { expect, test, vi } from 'vitest'
import { MathUtil } from './MathUtil'
import { NumberUtil, shortCount } from './NumberUtil'
import { readable } from './unreadable'

/**
 * Taken off the class, so these four have to work without `this`.
 */
const { add, subtract, multiply, divide } = MathUtil

test.each([
  ['0.1 + 0.2', add(0.1, 0.2), 0.3],
  ['0.1 + 0.02', add(0.1, 0.02), 0.12],
  ['1 - 0.9', subtract(1, 0.9), 0.1],
  ['a text less a number', subtract('12.5', 2), 10.5],
  ['0.1 × 0.2', multiply(0.1, 0.2), 0.02],
  ['-0.1 × 3', multiply(-0.1, 3), -0.3],
  ['1.15 × 100', multiply(1.15, 100), 115],
  ['0.3 ÷ 0.1', divide(0.3, 0.1), 3],
  ['1.1 ÷ 100', divide(1.1, 100), 0.011],
  ['1 ÷ 0', divide(1, 0), Number.POSITIVE_INFINITY],
  ['numbers written with an exponent', add(1e-7, 2.5e-8), 1.25e-7],
  ['an absent operand', add(1, undefined), Number.NaN]
])('%s is exact', (_name, result, expected) => expect(result).toBe(expected))

// Binary fractions are the trap here: 1.005 * 100 gives 100.49999999999999, which would round to 1
// instead of 1.01, and 1.15 * 100 gives 114.99999999999999, which would be cut to 1.14.
test.each([
  [2.345, 2, true, 2.35],
  [1.005, 2, true, 1.01],
  [1.255, 2, true, 1.26],
  [-1.26, 1, true, -1.2],
  [2.349, 2, false, 2.34],
  [1.15, 2, false, 1.15],
  [12345, 2, false, 12345],
  [2.345, 0, true, 2.345]
])('%s to %s places, rounded: %s', (value, places, round, expected) =>
  expect(NumberUtil.retainDecimal(value, places, round)).toBe(expected)
)

// A price counts as fen unless told otherwise, so 1990 becomes 19.9; an unknown unit or a word
// comes back unchanged. 123456 is cut to 12 whole ten-thousands, while 99999 is still written out.
test.each([
  [NumberUtil.formatPrice('1990'), 19.9],
  [NumberUtil.formatPrice('1990', 'yuan'), 1990],
  [NumberUtil.formatPrice('1990', 'jiao'), '1990'],
  [NumberUtil.formatPrice('面议'), '面议'],
  [NumberUtil.removeZero('12.50'), 12.5],
  [NumberUtil.removeZero(''), 0],
  [NumberUtil.addZero(5, 2), '5.00'],
  [NumberUtil.addZero(5), 5],
  [NumberUtil.separateNumber(12.5), { integer: '12', decimal: '5' }],
  [NumberUtil.separateNumber('12'), { integer: '12', decimal: undefined }],
  [NumberUtil.separateNumber(0), null],
  [shortCount(99999), '99999'],
  [shortCount(123456), '12万+']
])('a price or count is shown as %j', (shown, expected) => expect(shown).toEqual(expected))

// The last column counts the logged errors. NaN and its text "NaN" are logged once each, which
// makes 2; null and undefined are not logged.
test.each<[string, unknown, unknown, string, number]>([
  ['figures and their texts', 3000, '20.50', '满3000减20.50', 0],
  ['what is absent', null, undefined, '满--减--', 0],
  ['what was reckoned from nonsense', Number('abc') - 1, Number('abc').toFixed(2), '满--减--', 2],
  ['nonsense itself', { a: 1 }, true, '满--减--', 2],
  ['a count of nonsense', shortCount('7'), () => shortCount({ a: 1 } as never), '满7减--', 1]
])('a sentence stays readable around %s', (_name, amount, reduction, expected, complaints) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  // A function delays `shortCount` until the spy listens. Its one complaint is the only one, since
  // the "--" it returns is a text that `figureText` lets through.
  const last = typeof reduction === 'function' ? reduction() : reduction
  expect(readable`满${amount as number}减${last as number}`).toBe(expected)
  expect(logged).toHaveBeenCalledTimes(complaints)
})
