import { DAY, pad2 } from '../../foundation/util/time'

/** A day of the Gregorian calendar, wherever the device is. Months count from 1. */
export interface SolarDate {
  year: number
  month: number
  day: number
}

export interface TimeOfDay {
  hours: number
  minutes: number
}

const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

export function solarDateAt(time: number | Date): SolarDate {
  const date = new Date(time)
  return { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() }
}

/** Days since 1970-01-01. Counted in universal time, where no day is longer than another. */
export const dayNumberOf = ({ year, month, day }: SolarDate) => Date.UTC(year, month - 1, day) / DAY

/** From the local day of this moment; negative for a date that has passed. */
export const daysUntil = (date: SolarDate, time: number) => dayNumberOf(date) - dayNumberOf(solarDateAt(time))

export function dateOfDayNumber(dayNumber: number): SolarDate {
  const date = new Date(dayNumber * DAY)
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() }
}

export function isRealDate(date: SolarDate) {
  const { year, month, day } = dateOfDayNumber(dayNumberOf(date))
  return year === date.year && month === date.month && day === date.day
}

export const weekdayOf = (date: SolarDate) =>
  (isRealDate(date) && weekdays[new Date(dayNumberOf(date) * DAY).getUTCDay()]) || ''

export const writeDate = ({ year, month, day }: SolarDate, separator: string) =>
  [year, pad2(month), pad2(day)].join(separator)

/** Reads "2024-05-01 14:31:00" or "2024/5/1" by its parts: the platform would take some such texts for universal time. */
export function readDate(text: unknown): (SolarDate & TimeOfDay) | undefined {
  const parts = typeof text === 'string' && /^(\d{4})[-/](\d\d?)[-/](\d\d?)(?: (\d\d?):(\d\d))?/.exec(text)
  if (!parts) return undefined
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0] = parts.slice(1).map((part) => Number(part ?? 0))
  const date = { year, month, day, hours, minutes }
  return isRealDate(date) ? date : undefined
}
