/**
 * The same value with three asterisks wherever a text in it holds the token, also in the form that it has inside an
 * address. Without a token nothing is masked.
 */
export function maskToken<Value extends string | object>(value: Value, token: unknown): Value {
  if (!token) return value
  const plain = String(token)
  const mask = (text: string) => text.replaceAll(plain, '***').replaceAll(encodeURIComponent(plain), '***')
  if (typeof value === 'string') return mask(value) as Value
  return JSON.parse(JSON.stringify(value, (_name, part) => (typeof part === 'string' ? mask(part) : part)))
}
