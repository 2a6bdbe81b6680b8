/** A figure of a reply. The programme's amounts are yuan. */
export type Figure = number | string | null

/** A figure or a text of a reply, unconverted and unrounded. What is missing, or is neither, reads as `absent`. */
export const asSent = (value: unknown, absent = '--') =>
  Number.isFinite(value) || (typeof value === 'string' && value !== '') ? String(value) : absent

/** A time of a reply in this format, or "--". */
export const timeAsSent = (time: unknown, format: (time: number) => string) =>
  Number(time) > 0 ? format(Number(time)) : '--'
