import { pad2, readInteger } from '../../foundation/util/time'
import { LunarCalendar, type LunarDate, type LunarMonth } from './LunarCalendar'
import { daysUntil, type SolarDate } from './solarDate'

export type CalendarKind = 'solar' | 'lunar'

/** A month or a day: its number, or on the lunar calendar its name, like "闰二" and "初五". */
export type DatePart = number | string

export interface PickedDate {
  year: number
  month: DatePart
  day: DatePart
}

export interface ColumnsRequest extends PickedDate {
  firstYear: number
  lastYear: number
  /** The date is one of the other calendar. */
  convert?: boolean
  /** How lunar months and days are given. */
  format?: 'number' | 'word'
}

/** What the three wheels of a date picker offer, and where a date stands on them. */
export interface CalendarColumns {
  years: number[]
  /** 0 for a year that isn't among them. */
  yearIndex: number
  months: DatePart[]
  monthIndex: number
  days: DatePart[]
  dayIndex: number
  range: [years: number[], months: DatePart[], days: DatePart[]]
  /** Lunar: the name of each of the years. */
  ganzhiArr: string[]
}

interface ColumnEntry {
  key: string
  value: string
}

const LEAP = '闰'

export const numbersFrom = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, place) => first + place)

const placeIn = <Entry>(list: Entry[], entry: Entry) => Math.max(0, list.indexOf(entry))

function toLowerMonth(name: string) {
  return name === '一' ? 1 : numbersFrom(1, 12).find((month) => LunarCalendar.chineseMonthName(month) === name)
}

const toLowerDay = (name: string) => numbersFrom(1, 29).find((day) => LunarCalendar.chineseDayName(day) === name) ?? 30

function readLunar({ year, month, day }: PickedDate): LunarDate {
  const plain = String(month).replace(LEAP, '')
  return {
    year: readInteger(year),
    month: toLowerMonth(plain) ?? Number(plain),
    isLeap: String(month).startsWith(LEAP),
    day: Number(day) || toLowerDay(String(day))
  }
}

const readSolar = ({ year, month, day }: PickedDate) => ({
  year: readInteger(year),
  month: Number(month),
  day: Number(day)
})

/** The day that a date of either calendar means; nothing for a lunar date that doesn't exist. */
const toSolar = (kind: CalendarKind, date: PickedDate): SolarDate | undefined =>
  kind === 'lunar' ? LunarCalendar.lunarToSolar(readLunar(date)) : readSolar(date)

/** A day by its lunar names. Early in a solar year the lunar year is still the one before. */
function toLunarNames(date: SolarDate) {
  const lunar = LunarCalendar.solarToLunar(date)
  return (
    lunar && {
      year: lunar.year,
      month: LunarCalendar.chineseMonthName(lunar.month, lunar.isLeap),
      day: LunarCalendar.chineseDayName(lunar.day),
      ganzhi: LunarCalendar.ganZhiYearName(lunar.year)
    }
  )
}

function columnsAt(date: PickedDate, range: CalendarColumns['range'], ganzhiArr: string[] = []): CalendarColumns {
  const [years, months, days] = range
  const places = {
    yearIndex: placeIn(years, date.year),
    monthIndex: placeIn(months, date.month),
    dayIndex: placeIn(days, date.day)
  }
  return { years, months, days, ...places, range, ganzhiArr }
}

function solarColumns(date: SolarDate, { firstYear, lastYear }: Pick<ColumnsRequest, 'firstYear' | 'lastYear'>) {
  const days = numbersFrom(1, LunarCalendar.solarMonthDays(date.year, date.month))
  return columnsAt(date, [numbersFrom(firstYear, lastYear), numbersFrom(1, 12), days])
}

function calendarSolar(request: ColumnsRequest) {
  const date = toSolar(request.convert ? 'lunar' : 'solar', request)
  return date && solarColumns(date, request)
}

const formats = {
  word: {
    month: ({ month, isLeap }: LunarMonth) => LunarCalendar.chineseMonthName(month, isLeap),
    day: LunarCalendar.chineseDayName
  },
  number: { month: ({ month, isLeap }: LunarMonth) => (isLeap ? LEAP + month : month), day: (day: number) => day }
}

function calendarLunar(request: ColumnsRequest) {
  const date = request.convert ? LunarCalendar.solarToLunar(readSolar(request)) : readLunar(request)
  if (!date) return undefined
  const write = formats[request.format ?? 'number']
  const years = numbersFrom(request.firstYear, request.lastYear)
  const months = LunarCalendar.monthsOf(date.year).map((month) => write.month(month))
  const days = numbersFrom(1, LunarCalendar.lengthOf(date.year, date)).map((day) => write.day(day))
  const written = { year: date.year, month: write.month(date), day: write.day(date.day) }
  return columnsAt(written, [years, months, days], years.map(LunarCalendar.ganZhiYearName))
}

/** The columns of a solar or lunar date picker. There are none for a date that can't be converted. */
export const CalendarPickerUtil = {
  init: (kind: CalendarKind, request: ColumnsRequest) => (kind === 'lunar' ? calendarLunar : calendarSolar)(request),
  calendarSolar,
  calendarLunar,
  solarColumns,
  toLowerMonth,
  toLowerDay,
  toSolar,
  toLunarNames,

  getValArr: (list: DatePart[], suffix = ''): ColumnEntry[] =>
    list.map((entry, place) => {
      const shown = typeof entry === 'number' ? pad2(entry) : entry
      return { key: `c_${place}${shown}`, value: shown + suffix }
    }),

  /** A part of a day counts as a whole one; today and what has passed give 0. */
  getDaysRemaining({ year, month, day }: Partial<SolarDate>, now: number) {
    if (!year || !month || !day) return false
    return { value: Math.max(0, daysUntil({ year, month, day }, now)) }
  }
}
