import tables from 'solarlunar'
import { dateOfDayNumber, dayNumberOf, isRealDate, type SolarDate } from './solarDate'

export interface LunarMonth {
  /** 1 to 12. A leap month has the number of the month that it repeats. */
  month: number
  isLeap: boolean
}

export interface LunarDate extends LunarMonth {
  year: number
  day: number
}

const FIRST_YEAR = 1900
const LAST_YEAR = 2100

/**
 * Twice the library puts a new moon on the wrong side of midnight, and so has the lengths of two months swapped.
 * The moon of 1933 came on 23 July at 00:03; that of 2097 is expected on 7 August, less than a minute before midnight.
 */
const correctedLengths: Record<string, number> = { '1933-leap': 30, '1933-6': 29, '2097-6': 29, '2097-7': 30 }

const monthNames = '正二三四五六七八九十冬腊'
const digits = '一二三四五六七八九十'
const stems = '甲乙丙丁戊己庚辛壬癸'
const branches = '子丑寅卯辰巳午未申酉戌亥'

/** The day number of each lunar new year. */
const newYears = new Map<number, number>()
for (let year = FIRST_YEAR, start = dayNumberOf({ year, month: 1, day: 31 }); year <= LAST_YEAR; year++) {
  newYears.set(year, start)
  start += tables.lYearDays(year)
}

const isSameMonth = (a: LunarMonth, b: LunarMonth) => a.month === b.month && a.isLeap === b.isLeap

/**
 * The Chinese calendar from 1900-01-31 to the end of 2100; outside of that a conversion answers nothing. The library
 * gives the lengths of years and months, and the days are counted here: its own way back fails on the 30th of leap months.
 */
export const LunarCalendar = {
  solarToLunar(date: SolarDate): LunarDate | undefined {
    const dayNumber = dayNumberOf(date)
    const year = dayNumber < (newYears.get(date.year) ?? 0) ? date.year - 1 : date.year
    const newYear = newYears.get(year)
    if (newYear === undefined || !isRealDate(date)) return undefined
    let rest = dayNumber - newYear
    for (const month of LunarCalendar.monthsOf(year)) {
      const length = LunarCalendar.lengthOf(year, month)
      if (rest < length) return { year, ...month, day: rest + 1 }
      rest -= length
    }
    return undefined
  },

  lunarToSolar(date: LunarDate): SolarDate | undefined {
    const { year, day } = date
    const newYear = newYears.get(year)
    if (newYear === undefined) return undefined
    const months = LunarCalendar.monthsOf(year)
    const place = months.findIndex((month) => isSameMonth(month, date))
    if (place < 0 || !(day >= 1 && day <= LunarCalendar.lengthOf(year, date))) return undefined
    let dayNumber = newYear + day - 1
    for (const month of months.slice(0, place)) dayNumber += LunarCalendar.lengthOf(year, month)
    const solar = dateOfDayNumber(dayNumber)
    return solar.year <= LAST_YEAR ? solar : undefined
  },

  /** The 12 or 13 months of a year, in their order. */
  monthsOf(year: number): LunarMonth[] {
    const months = [...monthNames].map((_, place) => ({ month: place + 1, isLeap: false }))
    const leap = LunarCalendar.leapMonthOf(year)
    if (leap) months.splice(leap, 0, { month: leap, isLeap: true })
    return months
  },

  lengthOf: (year: number, { month, isLeap }: LunarMonth): number =>
    isLeap ? LunarCalendar.leapMonthDays(year) : LunarCalendar.lunarMonthDays(year, month),

  /** The month that the year repeats, or 0. */
  leapMonthOf: (year: number): number => tables.leapMonth(year),
  leapMonthDays: (year: number): number => correctedLengths[`${year}-leap`] ?? tables.leapDays(year),
  lunarMonthDays: (year: number, month: number): number =>
    correctedLengths[`${year}-${month}`] ?? tables.monthDays(year, month),
  solarMonthDays: (year: number, month: number): number => tables.solarDays(year, month),

  /** Without "月". */
  chineseMonthName: (month: number, isLeap = false) => `${isLeap ? '闰' : ''}${monthNames.charAt(month - 1)}`,

  chineseDayName(day: number) {
    if (day === 20) return '二十'
    if (day === 30) return '三十'
    return '初十廿'.charAt(Math.floor((day - 1) / 10)) + digits.charAt((day - 1) % 10)
  },

  /** The year's name in the cycle of sixty. */
  ganZhiYearName: (year: number) => stems.charAt((year - 4) % 10) + branches.charAt((year - 4) % 12)
}
