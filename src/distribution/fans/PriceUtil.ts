import { NumberUtil } from '../../foundation/util/NumberUtil'

type Amount = number | string | null | undefined

/** How the distributor programme writes money: as a number, without a fixed count of decimals. */
export class PriceUtil {
  static readonly priceUnit = NumberUtil.priceUnit

  /** In yuan. What is no number, or comes in an unknown unit, stays as it is. */
  static formatPrice(value: Amount, unit?: string) {
    return NumberUtil.formatPrice(value, unit)
  }

  static separatePrice(value: Amount, unit?: string) {
    const [integer, decimal] = String(PriceUtil.formatPrice(value, unit) ?? '').split('.')
    return { integer: integer || undefined, decimal: decimal || undefined }
  }
}
