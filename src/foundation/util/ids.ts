/** The services send one and the same id as a number here and as a text there. */
export type Id = number | string

/** Compares two ids by their text. One that is absent equals nothing. */
export const sameId = (a?: Id | null, b?: Id | null) => a != null && b != null && String(a) === String(b)
