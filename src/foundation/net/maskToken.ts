/**
 * The same value with three asterisks wherever the token stood, also in the form it has inside an address. A record is
 * masked as a whole; without a token nothing is.
 */
export function maskToken<Value extends string | object>(value: Value, token: unknown): Value {
  if (!token) return value
  if (typeof value !== 'string') return JSON.parse(maskToken(JSON.stringify(value), token))
  const plain = String(token)
  return value.replaceAll(plain, '***').replaceAll(encodeURIComponent(plain), '***') as Value
}
