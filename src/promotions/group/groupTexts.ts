import { twoDecimals } from '../../foundation/util/money'
import { type Duration, pad2, stringify } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'

/** In orders nothing is written as a bare 0. */
export const orderAmount = (yuan?: number | null) => (yuan ? twoDecimals(yuan) : '0')

/** A time behind its label; without a time, no label either. */
export const timeLine = (label: string, time?: number | null) => (time ? label + stringify(time) : '')

/** Without the whole days. */
export const clockText = ({ h, m, s }: Duration) => [h, m, s].map(pad2).join(':')

/** 01:05:09, or 2天01:05:09. */
export const timeLeftText = (left: Duration) => (left.d > 0 ? readable`${left.d}天` : '') + clockText(left)

/** 剩余05:09, 剩余01:05:09 or 剩余2天:01:05:09. */
export function rowTimeText(left: Duration) {
  if (left.d > 0) return readable`剩余${left.d}天:${clockText(left)}`
  return readable`剩余${left.h > 0 ? clockText(left) : `${pad2(left.m)}:${pad2(left.s)}`}`
}
