/** What a record may lack, or hold in another kind: then these answer something empty. */
export const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
export const listOf = <Entry>(value?: Entry[] | null) => (Array.isArray(value) ? value.filter(Boolean) : [])
export const textsOf = (list: unknown) => (Array.isArray(list) ? list.map(textOf).filter(Boolean) : [])
export const countOf = (value: unknown) => Math.max(Number(value) || 0, 0)
