/*
 * Runs the value checks and the form checks over tables of good and bad input. The tables collect
 * the values that were judged wrongly, so a failure names them. Identity numbers are also held to
 * the text they log, and the form checks to what they show through a mocked `Toast`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Toast } from '../../shell/overlay/Toast'
import { FormCheckUtil } from './FormCheckUtil'
import { VerifyUtil } from './VerifyUtil'

afterEach(() => vi.useRealTimers())

// The key type admits only members of `VerifyUtil` whose names begin with "is", so a misspelt one
// doesn't compile.
test.each<[keyof typeof VerifyUtil & `is${string}`, unknown[], unknown[]]>([
  ['isValid', [0, false, 'x'], [null, undefined, '', 'null', 'undefined']],
  ['isPhone', ['13812345678', 19812345678], ['12812345678', '1381234567', '138123456789']],
  ['isMobile', ['0532-88888888', '01088888888'], ['13812345678', '0532 88888888']],
  ['isEmail', ['a-b.c@mail.example.com'], ['a@example', 'a b@example.com']],
  ['isZH', ['海'], ['海a', '']],
  ['isAlphaNumber', ['a1', '1Ab'], ['a', '1', 'a_1']],
  ['isPureEN', ['aB'], ['a1', '']],
  ['isPureNumber', [0], [Number.NaN, '1']],
  ['isNotNumber', [Number.NaN, '1'], [0]],
  ['isEmptyStr', ['', ' \n'], ['a', undefined, 0]],
  ['isObject', [{}, [], () => 1], [null, 'a']]
])('%s tells good from bad', (name, good, bad) => {
  // The check is called apart from its class, so none in the table may rely on `this`.
  const check = VerifyUtil[name] as (value: unknown) => boolean
  expect([good.filter((value) => !check(value)), bad.filter(check)]).toEqual([[], []])
})

test.each([
  ['a good number', '11010519491231002X', []],
  ['a small x', '11010519491231002x', []],
  ['a wrong check character', '110105194912310021', ['身份证校验码不合规']],
  ['31 April', '110105199004310011', ['出生日期不合规']],
  ['29 February in a common year', '110105199902290011', ['出生日期不合规']],
  ['a birth tomorrow', '110105202001020015', ['出生日期不合规']],
  ['no such province', '99010519491231002X', ['身份证号码不合规']]
])('an identity number with %s', (_name, id, faults) => {
  // Midnight of 1 January 2020, local time. The number with 20200102 in it is then born a day
  // ahead. `serverNow` follows this date because no reply has told a time here.
  vi.setSystemTime(new Date(2020, 0, 1))
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  expect(VerifyUtil.isIdCard(id)).toBe(faults.length === 0)
  expect(log.mock.calls.flat()).toEqual(faults)
})

test('a form check speaks only when asked to, and never about an empty field', () => {
  const show = vi.spyOn(Toast, 'show').mockImplementation(() => {})
  // The names are crossed with those of `VerifyUtil`: here the mobile number goes to
  // `isMobileValidate` and the landline to `isPhoneValidate`. The first check is also looser, as
  // 12345678901 fails `VerifyUtil.isPhone`.
  const answers = [
    FormCheckUtil.isMobileValidate('12345678901'),
    FormCheckUtil.isMobileValidate('1234'),
    FormCheckUtil.isMobileValidate('', null, true),
    FormCheckUtil.isPhoneValidate('0532-88888888', null, true),
    FormCheckUtil.isNumber('ab', /^ab$/, true)
  ]
  // Of the two refusals, 1234 was checked without the third argument and the other field was
  // empty, so neither is shown.
  expect([answers, show.mock.calls]).toEqual([[true, false, false, true, true], []])
  FormCheckUtil.isMobileValidate('1234', null, true)
  FormCheckUtil.isPhoneValidate('1234', null, true)
  expect(show.mock.calls).toEqual([['请输入正确的手机号码'], ['请输入正确的电话号码']])
})

test.each([
  [
    FormCheckUtil.isEmail,
    ['first.last@my-mail.example.com', 'a_b-c@x.cn'],
    ['a@b', 'a@x.com, b', 'a..b@x.com', '@x.com']
  ],
  [FormCheckUtil.checkTaxId, ['a'.repeat(15), '1'.repeat(18)], ['1'.repeat(16), '1'.repeat(17), `${'1'.repeat(14)}-`]],
  [FormCheckUtil.checkBankAccount, ['1', '1'.repeat(30)], ['', '1'.repeat(31), '1 2']]
])('form values %#', (check, good, bad) => {
  // Both lists wrap the check, because a bare `filter` would pass the index on as a second
  // argument, and form checks can take more than one.
  expect([good.filter((value) => !check(value)), bad.filter((value) => check(value))]).toEqual([[], []])
})
