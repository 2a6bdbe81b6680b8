import { Toast } from '../../shell/overlay/Toast'

const LANDLINE = /^0\d{2,3}-?\d{7,8}$/
const MOBILE = /^1\d{10}$/

/** A caller's own pattern takes the place of the check's. A refusal is shown only when asked for. */
const check =
  (ownPattern: RegExp, message: string) =>
  (value: unknown, pattern?: RegExp | null, warn = false) =>
    FormCheckUtil.checkValid(value, pattern ?? ownPattern, warn ? message : undefined)

/** Checks of the input forms. An empty field is refused without a word. */
export class FormCheckUtil {
  static isMobileValidate = check(MOBILE, '请输入正确的手机号码')
  static isHeadlineValidate = check(LANDLINE, '请输入正确的座机号')
  static isNumber = check(/^[0-9]+$/, '请输入数字')
  static isNumAndChar = check(/^[0-9a-zA-Z]+$/, '请输入正确的内容')
  static isEmail = check(/^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+$/, '邮箱格式不正确')

  /** A mobile or a landline number. The pattern is there for the sake of the other checks' order. */
  static isPhoneValidate(value: unknown, _pattern?: RegExp | null, warn = false) {
    const valid = FormCheckUtil.isHeadlineValidate(value) || FormCheckUtil.isMobileValidate(value)
    if (!valid && warn) FormCheckUtil.showWarning('请输入正确的电话号码')
    return valid
  }

  static checkBankAccount(value: unknown) {
    return FormCheckUtil.checkValid(value, /^[0-9]{1,30}$/)
  }

  static checkTaxId(value: unknown) {
    return FormCheckUtil.checkValid(value, /^[0-9a-zA-Z]{15}$|^[0-9a-zA-Z]{18}$/)
  }

  static checkValid(value: unknown, pattern?: RegExp | null, message?: string) {
    if (!value) return false
    const valid = pattern ? pattern.test(String(value)) : true
    if (!valid) FormCheckUtil.showWarning(message)
    return valid
  }

  static showWarning(message?: string) {
    if (message) Toast.show(message)
  }
}
