type Amount = number | string | null | undefined

const priceUnit = { FEN: 'fen', YUAN: 'yuan' } as const

/** How the distributor programme writes money: as a number, without a fixed count of decimals. */
export class PriceUtil {
  static readonly priceUnit = priceUnit

  /** In yuan. What is no number, or comes in an unknown unit, stays as it is. */
  static formatPrice(value: Amount, unit: string = priceUnit.FEN): Amount {
    const number = Number(value)
    if (Number.isNaN(number)) return value
    if (unit === priceUnit.FEN) return number / 100
    return unit === priceUnit.YUAN ? number : value
  }

  static separatePrice(value: Amount, unit: string = priceUnit.FEN) {
    const [integer, decimal] = String(PriceUtil.formatPrice(value, unit) ?? '').split('.')
    return { integer: integer || undefined, decimal: decimal || undefined }
  }
}
