/**
 * Reduce unknown values to harmless defaults: countOf makes 'x' and -3 zero.
 */
export const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
export const textsOf = (list: unknown) => (Array.isArray(list) ? list.map(textOf).filter(Boolean) : [])
export const countOf = (value: unknown) => Math.max(Number(value) || 0, 0)
