/** A number or its text, as the services send amounts. An absent one makes the result NaN. */
export type Decimal = number | string | undefined

/** Arithmetic on decimals as on paper: 0.1 + 0.2 is 0.3. */
export class MathUtil {
  static add(a: Decimal, b: Decimal) {
    return MathUtil._operation(a, b, 'add')
  }

  static subtract(a: Decimal, b: Decimal) {
    return MathUtil._operation(a, b, 'subtract')
  }

  static multiply(a: Decimal, b: Decimal) {
    return MathUtil._operation(a, b, 'multiply')
  }

  static divide(a: Decimal, b: Decimal) {
    return MathUtil._operation(a, b, 'divide')
  }

  static _isInteger(x: number) {
    return Math.floor(x) === x
  }

  /** The whole number `num` that is `times` as large. */
  static _toInteger(x: Decimal) {
    const value = Number(x)
    if (MathUtil._isInteger(value)) return { times: 1, num: value }
    const [digits = '', exponent = '0'] = String(value).split('e')
    const decimals = (digits.split('.')[1]?.length ?? 0) - Number(exponent)
    const times = 10 ** decimals
    return { times, num: Math.sign(value) * Math.trunc(Math.abs(value) * times + 0.5) }
  }

  static _operation(a: Decimal, b: Decimal, kind: 'add' | 'subtract' | 'multiply' | 'divide') {
    const { times: ta, num: na } = MathUtil._toInteger(a)
    const { times: tb, num: nb } = MathUtil._toInteger(b)
    const scale = Math.max(ta, tb)
    switch (kind) {
      case 'add':
        return (na * (scale / ta) + nb * (scale / tb)) / scale
      case 'subtract':
        return (na * (scale / ta) - nb * (scale / tb)) / scale
      case 'multiply':
        return (na * nb) / (ta * tb)
      case 'divide':
        return (na * tb) / (nb * ta)
    }
  }
}
