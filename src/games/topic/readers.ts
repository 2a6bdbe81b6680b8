import { TimeFormatUtil } from '../../foundation/util/TimeFormatUtil'

export const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
export const textsOf = (list: unknown) => (Array.isArray(list) ? list.map(textOf).filter(Boolean) : [])
export const countOf = (value: unknown) => Math.max(Number(value) || 0, 0)

/** Local time. A missing one is no text. */
export const timeText = (time: unknown, format: string) =>
  countOf(time) ? TimeFormatUtil.formatTime(countOf(time), format) : ''
