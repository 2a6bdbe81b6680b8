/*
 * Checks the conversion between solar and lunar dates in three ways: against written dates, by a
 * round trip over the whole range, and with dates that must be refused. The last two tests cover
 * the picker's columns and the days remaining, which take dates in the same parts.
 */
import { expect, test } from 'vitest'
import { CalendarPickerUtil } from './CalendarPickerUtil'
import { LunarCalendar } from './LunarCalendar'
import { dateOfDayNumber, dayNumberOf, type SolarDate } from './solarDate'

/**
 * A part that is left out becomes 0, so '2024-05' gets day 0, which the last test needs as an
 * incomplete date.
 */
const solar = (text: string) => {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number)
  return { year, month, day }
}

// The rows of 1933 and 2097 rest on the corrected month lengths: with 29 days, the sixth month of
// 1933 runs from 23 July and the seventh begins on 21 August.
test.each([
  ['1900-01-31', '庚子1900 正 初一'],
  ['1933-07-22', '癸酉1933 闰五 三十'],
  ['1933-07-23', '癸酉1933 六 初一'],
  ['1933-08-21', '癸酉1933 七 初一'],
  ['2017-08-21', '丁酉2017 闰六 三十'],
  ['2023-03-22', '癸卯2023 闰二 初一'],
  ['2024-01-01', '癸卯2023 冬 二十'],
  ['2024-02-02', '癸卯2023 腊 廿三'],
  ['2024-02-19', '甲辰2024 正 初十'],
  ['2027-02-06', '丁未2027 正 初一'],
  ['2033-12-22', '癸丑2033 闰冬 初一'],
  ['2097-08-06', '丁巳2097 六 廿九'],
  ['2097-08-07', '丁巳2097 七 初一'],
  ['2097-09-06', '丁巳2097 八 初一'],
  ['2100-12-31', '庚申2100 腊 初一']
])('%s is %s, and the names lead back', (date, written) => {
  const names = CalendarPickerUtil.toLunarNames(solar(date))
  expect(names && `${names.ganzhi}${names.year} ${names.month} ${names.day}`).toBe(written)
  expect(names && CalendarPickerUtil.toSolar('lunar', names)).toEqual(solar(date))
})

test('every day of the two centuries comes back as itself', () => {
  const lost: SolarDate[] = []
  for (let number = dayNumberOf(solar('1900-01-31')); number <= dayNumberOf(solar('2100-12-31')); number++) {
    const lunar = LunarCalendar.solarToLunar(dateOfDayNumber(number))
    const back = lunar && LunarCalendar.lunarToSolar(lunar)
    if (!back || dayNumberOf(back) !== number) lost.push(dateOfDayNumber(number))
  }
  expect(lost).toEqual([])
})

test('what lies beyond the tables or does not exist is not converted', () => {
  for (const date of ['1900-01-30', '2101-01-01', '2023-02-29'])
    expect(LunarCalendar.solarToLunar(solar(date)), date).toBeUndefined()
  // 2024 has no leap month, the leap second month of 2023 has only 29 days, and the last date
  // would be 2101-01-01, one day past the range.
  for (const [year, month, day] of [
    [2024, '闰二', '初一'],
    [2023, '闰二', '三十'],
    [2100, '腊', '初二']
  ] as const)
    expect(CalendarPickerUtil.toSolar('lunar', { year, month, day }), `${year}${month}${day}`).toBeUndefined()
})

test('columns convert on the way, in names or in numbers', () => {
  const years = { firstYear: 2022, lastYear: 2024, convert: true }
  const named = CalendarPickerUtil.init('lunar', { ...years, ...solar('2023-03-22'), format: 'word' })
  expect(named).toMatchObject({ yearIndex: 1, monthIndex: 2, dayIndex: 0, ganzhiArr: ['壬寅', '癸卯', '甲辰'] })
  expect(named?.months.join('')).toBe('正二闰二三四五六七八九十冬腊')
  expect(named?.days).toHaveLength(29)
  expect(CalendarPickerUtil.init('lunar', { ...years, ...solar('2023-04-20') })).toMatchObject({
    months: [1, 2, '闰2', 3, 4, 5, 6, 7, 8, 9, 10, 11, 12],
    monthIndex: 3
  })
  // The 29th of the last month of lunar 2024 is 28 January 2025. Month and day are therefore at 0
  // and 27, while 2025 lies past `lastYear` and the year index is 0.
  expect(CalendarPickerUtil.init('solar', { ...years, year: 2024, month: '腊', day: '廿九' })).toMatchObject({
    yearIndex: 0,
    monthIndex: 0,
    dayIndex: 27
  })
})

test.each([
  ['2024-05-02', { value: 1 }],
  ['2024-05-01', { value: 0 }],
  ['2024-04-01', { value: 0 }],
  ['2024-05', false]
])('at noon on 1 May the days remaining until %s are %j', (date, remaining) => {
  expect(CalendarPickerUtil.getDaysRemaining(solar(date), +new Date(2024, 4, 1, 12))).toEqual(remaining)
})
