import { unreadable } from './unreadable'

/** In milliseconds. */
export const HOUR = 3_600_000
export const DAY = 24 * HOUR

/** Milliseconds, or a date text. */
export type Time = number | string | Date

export interface Duration {
  d: number
  h: number
  m: number
  s: number
}

export const pad2 = (value: number) => String(value).padStart(2, '0')

/** The services send some numbers as texts. */
export const readInteger = (value: number | string) => Number.parseInt(String(value), 10)

/** A date text without a zone means local time; with hyphens the platform reads it as UTC or not at all. */
export function readTime(time: Time) {
  return new Date(typeof time === 'string' && !time.includes('T') ? time.replaceAll('-', '/') : time)
}

export const isTime = (time: Time) =>
  time !== null && typeof time !== 'boolean' && !Array.isArray(time) && !Number.isNaN(readTime(time).getTime())

export function formatTimeStamp(time: Time) {
  const date = readTime(time)
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    date: date.getDate(),
    hours: date.getHours(),
    minutes: date.getMinutes(),
    seconds: date.getSeconds()
  }
}

export function formatTimeStampToDate(time: Time, separator = '-') {
  if (!isTime(time)) return unreadable(time)
  const { year, month, date } = formatTimeStamp(time)
  return [year, pad2(month), pad2(date)].join(separator)
}

/** Ends in a blank unless another tail is given. */
export const stringifyData = (time: Time, separator = '-', tail = ' ') => formatTimeStampToDate(time, separator) + tail

export function stringify(time: Time, dateSeparator = '-', middle = ' ', timeSeparator = ':') {
  if (!isTime(time)) return unreadable(time)
  const { hours, minutes, seconds } = formatTimeStamp(time)
  return formatTimeStampToDate(time, dateSeparator) + middle + [hours, minutes, seconds].map(pad2).join(timeSeparator)
}

/** Hours only when there are any; an empty text for no time at all. */
export function seconds3TimeStr(seconds?: number | string | null) {
  if (!Number(seconds)) return ''
  const total = Math.floor(Number(seconds))
  const hours = Math.floor(total / 3600)
  const parts = [Math.floor(total / 60) % 60, total % 60]
  return (hours > 0 ? [hours, ...parts] : parts).map(pad2).join(':')
}

/** Whole seconds, split up. Less than nothing stays in the seconds. */
export function formatMillisecond(milliseconds: number): Duration {
  const total = Math.trunc(milliseconds / 1000)
  if (total < 60) return { d: 0, h: 0, m: 0, s: total }
  const [minutes, hours] = [Math.trunc(total / 60), Math.trunc(total / 3600)]
  return { d: Math.trunc(hours / 24), h: hours % 24, m: minutes % 60, s: total % 60 }
}
