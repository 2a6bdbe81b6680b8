/*
 * Tests the date wheels and the time wheels through the functions that pages would call: build the
 * wheels, turn or switch them, then read off the date or time. Wheels are never changed in place,
 * so a test can go on using an earlier set.
 */
import { expect, test } from 'vitest'
import { confirmDateWheels, type DateWheels, solarWheelsAt, switchCalendar, turnDateWheels } from './dateWheels'
import { minutesOf, timeOfWheels, timeWheelsFrom, turnTimeWheels } from './timeWheels'

/**
 * Fixed, so that the years on offer run from 2004 to 2044 whenever the tests run, unless the date
 * itself lies outside.
 */
const THIS_YEAR = 2024
const solar = (year: number, month: number, day: number) => solarWheelsAt({ year, month, day }, THIS_YEAR)
const lunar = (year: number, month: number, day: number) => switchCalendar(solar(year, month, day), 'lunar', THIS_YEAR)
const toYear = (wheels: DateWheels, year: number) => turnDateWheels(wheels, { yearIndex: wheels.years.indexOf(year) })

function read(wheels: DateWheels) {
  const date = confirmDateWheels(wheels)
  // Both calendars stand in the line, so a wrong conversion shows as well as a wrong wheel. A
  // solar date has an empty ganzhi and begins with the year.
  return (
    date &&
    `${date.ganzhi}${date.year} ${date.month} ${date.day} = ${date.solarYear}-${date.solarMonth}-${date.solarDay}`
  )
}

// Places are kept, not names. The third month of 2022 has index 2, where 2023 has its leap second
// month. The last month of 2023 has index 12, which 2024 lacks, so its last month is taken, and
// day 30 becomes 29 there.
test.each([
  ['a switch of calendars', lunar(2024, 5, 12), '甲辰2024 四 初五 = 2024-5-12'],
  ['a switch back from a leap month', switchCalendar(lunar(2023, 3, 22), 'solar', THIS_YEAR), '2023 3 22 = 2023-3-22'],
  ['a year that puts its leap month in the place', toYear(lunar(2022, 4, 1), 2023), '癸卯2023 闰二 初一 = 2023-3-22'],
  ['a year without a 13th month', toYear(lunar(2024, 2, 9), 2024), '甲辰2024 腊 廿九 = 2025-1-28'],
  ['a shorter month', turnDateWheels(solar(2023, 1, 31), { monthIndex: 1 }), '2023 2 28 = 2023-2-28'],
  ['a year without 29 February', toYear(solar(2024, 2, 29), 2025), '2025 2 28 = 2025-2-28'],
  ['a lunar year before those on offer', lunar(2004, 1, 5), '癸未2003 腊 十四 = 2004-1-5'],
  ['a birthday long ago', solar(1958, 7, 9), '1958 7 9 = 1958-7-9'],
  ['a day that has no lunar date', lunar(1899, 7, 9), '1899 7 9 = 1899-7-9']
])('the date wheels after %s', (_what, wheels, date) => expect(read(wheels)).toBe(date))

test('the time wheels offer nothing before the earliest time, and stay while that does', () => {
  const first = turnTimeWheels(timeWheelsFrom({ hours: 14, minutes: 17 }), { minuteIndex: 3 })
  expect(timeOfWheels(first)).toEqual({ hours: 14, minutes: 20 })
  // Place 3 meant 17 + 3 = 20 in the earliest hour. In the next hour the minutes start at 0, so
  // the same place means 3.
  const later = turnTimeWheels(first, { hourIndex: 1 })
  expect([timeOfWheels(later), minutesOf(later).length]).toEqual([{ hours: 15, minutes: 3 }, 60])
  const back = turnTimeWheels(later, { hourIndex: 0 })
  // Minutes 17 to 59 are 43.
  expect([timeOfWheels(back), minutesOf(back).length]).toEqual([{ hours: 14, minutes: 17 }, 43])

  // toBe asks for the same object, not just an equal one.
  expect(timeWheelsFrom({ hours: 14, minutes: 17 }, later)).toBe(later)
  expect(timeOfWheels(timeWheelsFrom({ hours: 0, minutes: 0 }, later))).toEqual({ hours: 0, minutes: 0 })
})
