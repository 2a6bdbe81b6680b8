import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'
import { StringUtil } from '../../foundation/util/StringUtil'
import {
  isAmount,
  LEAST_AMOUNT,
  MOST_AMOUNT,
  refuse,
  WRONG_CARD_NUMBER,
  WRONG_FORMAT,
  WRONG_ID_NUMBER
} from './WithdrawalCheckUtil'

const MONTH_AND_DAY = '(0[1-9]|1[0-2])(0[1-9]|[12]\\d|3[01])'

/** Area, birthday and a serial number. The older form has no century and no check character. */
const identityNumbers = [
  new RegExp(`^[1-9]\\d{5}(18|19|[23]\\d)\\d{2}${MONTH_AND_DAY}\\d{3}[\\dXx]$`),
  new RegExp(`^[1-9]\\d{5}\\d{2}${MONTH_AND_DAY}\\d{3}$`)
]

/** Card and identity numbers are checked and sent in this form. */
export const withoutSpace = (text: string) => StringUtil.filterSpace(text, true)

interface WithdrawalEntries {
  amount: string
  mobile: string
  cardNumber: string
  /** The balance. Where it isn't known, only the service can refuse an amount for it. */
  profitAmount?: number
}

/** The checks of a whole form. Those that answer false have told the user why. */
export class WithdrawalFormCheck {
  /** Whether everything has been filled in. Says nothing. */
  static checkSaveEnable(record: object = {}) {
    const values = Object.values(record)
    return values.length > 0 && values.every(Boolean)
  }

  static checkVerifyInput({ amount, mobile, cardNumber, profitAmount = Infinity }: WithdrawalEntries) {
    if (!isAmount(amount)) return refuse(WRONG_FORMAT)
    if (Number(amount) > profitAmount) return refuse('提现金额不能大于账户余额')
    if (!FormCheckUtil.isMobileValidate(mobile)) return refuse('手机号码格式错误，请重新填写')
    return FormCheckUtil.checkBankAccount(withoutSpace(cardNumber)) || refuse(WRONG_CARD_NUMBER)
  }

  /** Answers with the bound that the amount breaks, for a dialog. */
  static checkVerifyRule({ amount }: Pick<WithdrawalEntries, 'amount'>) {
    if (Number(amount) < LEAST_AMOUNT) return '可提现金额≥10元才能申请提现'
    return Number(amount) > MOST_AMOUNT ? '最高单笔日限额≤1000元' : undefined
  }

  static checkInputForm({ identityNum }: { identityNum: string }) {
    return identityNumbers.some((form) => form.test(withoutSpace(identityNum))) || refuse(WRONG_ID_NUMBER)
  }
}
