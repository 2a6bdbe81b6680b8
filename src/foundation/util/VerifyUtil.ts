/*
 * Judges single values by form, type or time and answers true or false. Form checks such as the
 * phone number's are a pattern handed to one helper, while others look at the type first. An
 * identity number goes through `idCardFault`, which stops at the first fault; that text goes to
 * the console and the caller gets only false. What depends on the present goes by `serverNow`.
 */
import { serverNow } from './serverNow'
import { readTime, type Time } from './time'

const ID_CARD =
  /^(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12])\d{4}(19\d{2}|2\d{3})(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dxX]$/
const ID_CARD_WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]
const ID_CARD_CHECKS = '10X98765432'

const matches = (pattern: RegExp) => (value: unknown) => pattern.test(String(value))

/** Answers without a word to the user. Patterns are tested against the value's text, so that numbers do as well. */
export class VerifyUtil {
  /** 0 and false are valid. */
  static isValid<Value>(value: Value): value is NonNullable<Value> {
    return value !== null && value !== undefined && value !== '' && value !== 'undefined' && value !== 'null'
  }

  static isPhone = matches(/^1[3-9]\d{9}$/)

  /** A landline number, in spite of the name. */
  static isMobile = matches(/^0\d{2,3}-?\d{7,8}$/)

  static isEmail = matches(/^\w+([-.]\w+)*@[A-Za-z0-9]+(\.[A-Za-z0-9]+)+$/)

  static isZH = matches(/^[\u4E00-\u9FA5]+$/)

  /** Letters and digits, at least one of each. */
  static isAlphaNumber = matches(/^(?=.*\d)(?=.*[a-z])[a-z\d]+$/i)

  /**
   * Takes strings only: tested by its text, null would pass as the letters "null".
   */
  static isPureEN(value: unknown) {
    return typeof value === 'string' && /^[a-zA-Z]+$/.test(value)
  }

  static isEmptyStr(value: unknown) {
    return typeof value === 'string' && value.trim() === ''
  }

  static isArray(value: unknown): value is unknown[] {
    return Array.isArray(value)
  }

  static isObject(value: unknown): value is object {
    return (typeof value === 'object' && value !== null) || typeof value === 'function'
  }

  static isPureNumber(value: unknown): value is number {
    return typeof value === 'number' && !isNaN(value)
  }

  static isNotNumber(value: unknown) {
    return !VerifyUtil.isPureNumber(value)
  }

  /**
   * Both ends belong to the span. A time that can't be read gives NaN, and comparing with NaN is
   * false.
   */
  static isDuringDate(start: Time, end: Time) {
    const now = serverNow()
    return readTime(start).getTime() <= now && now <= readTime(end).getTime()
  }

  /** A resident identity number of 18 characters (GB 11643). */
  static isIdCard(value: unknown) {
    const id = String(value)
    const fault = idCardFault(id)
    if (fault) console.log(fault)
    return !fault
  }
}

function idCardFault(id: string) {
  // Has to come first: the slices and the sum below count on 18 places with digits in the first
  // 17.
  if (!ID_CARD.test(id)) return '身份证号码不合规'

  const [year = 0, month = 0, day = 0] = [id.slice(6, 10), id.slice(10, 12), id.slice(12, 14)].map(Number)
  // Date rolls an impossible day over: 31 April becomes 1 May, and 1 is not 31.
  const birth = new Date(year, month - 1, day)
  if (birth.getDate() !== day || birth.getTime() > serverNow()) return '出生日期不合规'

  // For 11010519491231002X the products add up to 167; 167 % 11 is 2, and place 2 of
  // `ID_CARD_CHECKS` is X.
  const sum = ID_CARD_WEIGHTS.reduce((total, weight, place) => total + weight * Number(id[place]), 0)
  return ID_CARD_CHECKS[sum % 11] === id[17]?.toUpperCase() ? undefined : '身份证校验码不合规'
}
