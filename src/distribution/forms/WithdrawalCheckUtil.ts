import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'

export const regTypeConf = {
  CHECKAMOUNT: 'checkAmount',
  BANKNUMBER: 'bankNumber',
  IDCARDNUMBER: 'idCardNumber'
} as const

export type RegType = (typeof regTypeConf)[keyof typeof regTypeConf]

const checkReg: Partial<Record<RegType, RegExp>> = {
  bankNumber: /^\d{1,30}$/,
  idCardNumber: /^(\d{15}|\d{17}[\dXx])$/
}

/** The bounds of one withdrawal, in yuan. */
export const LEAST_AMOUNT = 10
export const MOST_AMOUNT = 1000

export const WRONG_FORMAT = '格式不正确, 请重新输入'
export const WRONG_CARD_NUMBER = '银行账号必须为16或19位'
export const WRONG_ID_NUMBER = '身份证号格式错误'

export const isAmount = (text: string) => /^\d+(\.\d{1,2})?$/.test(text)

/** Tells the user why, and answers with the false of a failed check. */
export function refuse(message: string) {
  WithdrawalCheckUtil.showWarning(message)
  return false
}

/** The checks of a single field, made when it is left. */
export class WithdrawalCheckUtil {
  static showWarning = FormCheckUtil.showWarning

  static checkAmount(value: string, balance?: number) {
    if (!isAmount(value)) return refuse(WRONG_FORMAT)
    const amount = Number(value)
    if (amount < LEAST_AMOUNT) return refuse('最低提现金额10.00元')
    if (amount > MOST_AMOUNT) return refuse('单笔提现不得超过1000元')
    if (balance && amount > balance) return refuse('超出可提现金额')
    return true
  }

  static check(value: string, kind: RegType, message?: string) {
    return checkReg[kind]?.test(value) || refuse(message || WRONG_FORMAT)
  }
}
