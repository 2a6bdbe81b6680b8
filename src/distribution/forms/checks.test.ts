/*
 * Puts the same kinds of entry through the checks for leaving a field and those for submitting a
 * form, and compares the messages as well as the verdicts. `Toast.show` is replaced before each
 * test, and `complaintOf` reads its last message back from there.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Toast } from '../../shell/overlay/Toast'
import { WithdrawalCheckUtil } from './WithdrawalCheckUtil'
import { WithdrawalFormCheck } from './WithdrawalFormCheck'

beforeEach(() => {
  vi.spyOn(Toast, 'show').mockReturnValue()
})

/** What a check has told the user. It fails exactly when it tells something. */
function complaintOf(passed: boolean) {
  // The check has already run as this function's argument, so the last call is its message.
  // Clearing it afterwards keeps it from being taken for that of the next check in the same test.
  const complaint = vi.mocked(Toast.show).mock.lastCall?.[0]
  vi.mocked(Toast.show).mockClear()
  expect(passed).toBe(!complaint)
  return complaint
}

/**
 * Passes the form's checks as it stands, so a complaint comes from the entry that a row changes.
 */
const entries = { amount: '10', mobile: '13800010001', cardNumber: '620000000001', profitAmount: 2000 }
const WRONG_FORMAT = '格式不正确, 请重新输入'
const ABOVE_BALANCE = '提现金额不能大于账户余额'

// The two moments test in a different order: 1500 with a balance of 800 breaks the limit of 1000
// first in the field, but the balance first in the form. An undefined balance counts as unlimited
// in both.
test.each([
  ['10', 2000, undefined, undefined],
  ['1000.00', 1000, undefined, undefined],
  ['9.99', 2000, '最低提现金额10.00元', '可提现金额≥10元才能申请提现'],
  ['1000.01', 2000, '单笔提现不得超过1000元', '最高单笔日限额≤1000元'],
  ['1500', 800, '单笔提现不得超过1000元', ABOVE_BALANCE],
  ['800.01', 800, '超出可提现金额', ABOVE_BALANCE],
  ['20', 0, undefined, ABOVE_BALANCE],
  ['20', undefined, undefined, undefined],
  ...['1.2.3', '10.005', '1e2', '0x20', ' 20', '-20'].map(
    (amount) => [amount, 2000, WRONG_FORMAT, WRONG_FORMAT] as const
  )
] as const)('"%s" of a balance of %s, on leaving the field and on submitting', (amount, balance, onLeave, onSubmit) => {
  expect(complaintOf(WithdrawalCheckUtil.checkAmount(amount, balance))).toBe(onLeave)
  const form = { ...entries, amount, profitAmount: balance }
  // The bounds are looked at only when the input has no complaint: 9.99 passes `checkVerifyInput`,
  // and `checkVerifyRule` then returns its text without showing it.
  expect(complaintOf(WithdrawalFormCheck.checkVerifyInput(form)) ?? WithdrawalFormCheck.checkVerifyRule(form)).toBe(
    onSubmit
  )
})

// Spaces are removed from the card number but not from the mobile number, where ten digits and a
// space are refused.
test.each([
  [{ mobile: '1380001000 ' }, '手机号码格式错误，请重新填写'],
  [{ cardNumber: '6200-0001' }, '银行账号必须为16或19位'],
  [{ cardNumber: '   ' }, '银行账号必须为16或19位'],
  [{ cardNumber: '6200 0001' }, undefined]
])('a withdrawal with %o', (change, complaint) =>
  expect(complaintOf(WithdrawalFormCheck.checkVerifyInput({ ...entries, ...change }))).toBe(complaint)
)

// The field tests little more than the number of digits, so month 13, day 32 and a leading 0 fail
// in the form alone. Spaces are the reverse: the form removes them first, the field doesn't.
test.each([
  ['31011519920315002x', true, true],
  ['310115920315002', true, true],
  ['310115 920315 002', false, true],
  ['31011519921315002x', true, false],
  ['310115199203320028', true, false],
  ['010115199203150028', true, false],
  ['3101151992031500', false, false]
])('the identity number %s passes the field: %s, and the form: %s', (identityNum, inField, inForm) => {
  expect(WithdrawalCheckUtil.check(identityNum, 'idCardNumber')).toBe(inField)
  expect(WithdrawalFormCheck.checkInputForm({ identityNum })).toBe(inForm)
})
