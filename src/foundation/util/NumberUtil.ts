import { type Decimal, MathUtil } from './MathUtil'
import { figureText } from './unreadable'

export class NumberUtil {
  static readonly priceUnit = { YUAN: 'yuan', FEN: 'fen' } as const

  /** A text that isn't numeric comes back as it is. */
  static removeZero<Value extends Decimal>(x: Value) {
    const value = Number(x)
    return isNaN(value) ? x : value
  }

  /** Writes zeros behind a whole number. */
  static addZero<Value extends Decimal>(x: Value, places?: number) {
    return places ? `${x}.${'0'.repeat(places)}` : x
  }

  /** Rounds halves up, or cuts what is too long. */
  static retainDecimal(x: number, places?: number, round = true) {
    if (!places) return x
    if (round) return NumberUtil._toFixed(x, places)
    return Math.trunc(MathUtil.multiply(x, 10 ** places)) / 10 ** places
  }

  static _toFixed(x: number, places: number) {
    return Math.trunc(MathUtil.multiply(x, 10 ** places) + 0.5) / 10 ** places
  }

  /** The price in yuan. */
  static formatPrice<Price extends Decimal | null>(x: Price, unit: string = NumberUtil.priceUnit.FEN) {
    const value = Number(x)
    if (isNaN(value)) return x
    if (unit === NumberUtil.priceUnit.FEN) return value / 100
    return unit === NumberUtil.priceUnit.YUAN ? value : x
  }

  /** A price in two parts, which are drawn in different sizes. */
  static separateNumber(x?: number | string | null) {
    if (!x) return null
    const [integer, decimal] = String(x).split('.')
    return { integer: integer || undefined, decimal: decimal || undefined }
  }
}

/** 123456 is 12万+. */
export function shortCount(count: number | string) {
  const digits = figureText(count)
  return digits.length < 6 ? digits : `${digits.slice(0, -4)}万+`
}
