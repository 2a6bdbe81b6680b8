import { virtualTypeConfig } from '../../foundation/enums/ProductEnums'
import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'
import { readable } from '../../foundation/util/unreadable'
import type { DifferentRightInfo } from './records'

type RechargeTarget = 'phone' | 'account'

/** What has to be typed for a kind of right, and its code in the statistics. */
export const rightKinds: Record<number, { equityType: number; target?: RechargeTarget } | undefined> = {
  [virtualTypeConfig.CALLS_CARD]: { equityType: 1, target: 'phone' },
  [virtualTypeConfig.VIDEO_MEMBER_CARD]: { equityType: 2, target: 'account' },
  [virtualTypeConfig.POINT_CARD]: { equityType: 3 },
  [virtualTypeConfig.LIFE_CARD]: { equityType: 4, target: 'account' }
}

export const targetOf = ({ productType }: Pick<DifferentRightInfo, 'productType'>) => rightKinds[productType]?.target

/** What is wrong with the number or the account. */
export function inputProblem(target: RechargeTarget | undefined, typed: string) {
  if (target === 'account') return typed.trim() ? undefined : '充值账号不能为空'
  if (target !== 'phone') return undefined
  if (!typed) return '充值手机号不能为空'
  return FormCheckUtil.isMobileValidate(typed) ? undefined : '手机号格式不正确'
}

export const confirmationOf = (right: DifferentRightInfo, typed: string) =>
  targetOf(right) === 'phone'
    ? readable`确认要给手机号${typed}充值${right.productPrice ?? 0}元吗`
    : readable`确认要给账号${typed}充值吗`

/** The service writes a line break as a backslash and an n. A toast has room for two lines. */
export const toastTextOf = (msg: string) => msg.split(/\\n+/).slice(0, 2).join('\n')

const PHONE_DIGITS = 11

/** The digits of a typed or pasted text, which may hold blanks, dashes and words. `last` is what the field held before. */
export function phoneDigitsOf(text: string, last = '') {
  const digits = text.replace(/\D/g, '')
  // One more digit in a full number would push out its last, and leave the number of somebody else.
  const isOneTooMany = last.length === PHONE_DIGITS && digits.length === PHONE_DIGITS + 1
  return isOneTooMany ? last : digits.slice(0, PHONE_DIGITS)
}

export const inGroups = (digits: string) =>
  [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join(' ')
