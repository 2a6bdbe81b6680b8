/*
 * Checks the pure helpers behind the recharge field and the toasts, with the expected text written
 * out for each input.
 */
import { expect, test } from 'vitest'
import { inGroups, inputProblem, phoneDigitsOf, toastTextOf } from './rightRules'

test.each([
  ['phone', '', '充值手机号不能为空'],
  ['phone', '1380001000', '手机号格式不正确'],
  ['phone', '23800010001', '手机号格式不正确'],
  ['phone', '13800010001', undefined],
  ['account', '  ', '充值账号不能为空'],
  ['account', 'a b', undefined],
  [undefined, '', undefined]
] as const)('for a %s, "%s" gives %s', (target, typed, problem) => expect(inputProblem(target, typed)).toBe(problem))

// The last row holds twelve digits. With no earlier value given, the text is simply cut after the
// eleventh.
test.each([
  ['138 ', '138'],
  ['1380', '138 0'],
  ['电话: 138 - 0001 - 0001', '138 0001 0001'],
  ['138 0001 00019', '138 0001 0001']
])('"%s" shows as "%s"', (text, shown) => expect(inGroups(phoneDigitsOf(text))).toBe(shown))

test('a full number takes no further digit, and another one takes its place', () => {
  // The first text has twelve digits, a 9 slipped into a full number, so the old value stays. The
  // second has exactly eleven and replaces it.
  const last = '13800010001'
  expect(phoneDigitsOf('138 09001 0001', last)).toBe(last)
  expect(phoneDigitsOf('139-0001-0002', last)).toBe('13900010002')
})

test('a toast keeps two lines of the service’s message', () => {
  // `String.raw` keeps the backslash and the n as two characters, as the service sends them. The
  // doubled n counts as part of one break.
  expect(toastTextOf(String.raw`一\nn二\n三`)).toBe('一\n二')
})
