/*
 * Checks which months and days the wheels offer within a range, how a day is moved when the year
 * changes, and how chosen parts become a full date.
 */
import { expect, test } from 'vitest'
import { clampDay, type Day, dateColumns, dateOf } from './dateColumns'

/**
 * `Date` counts months from 0, so this runs from 15 March 2023, 9:30, to 10 May 2024, 18:00, while
 * the strings below count from 1.
 */
const range = { begin: new Date(2023, 2, 15, 9, 30), end: new Date(2024, 4, 10, 18) }
const june = { begin: new Date(2024, 5, 5), end: new Date(2024, 5, 20) }
const years = { begin: new Date(2020, 0, 1), end: new Date(2025, 11, 31) }
const day = (text: string): Day => {
  const [year = 0, month = 0, date = 0] = text.split('-').map(Number)
  return { year, month, day: date }
}

test.each([
  ['the first year', range, '2023-05-01', '03 12', '01 31'],
  ['the last year', range, '2024-02-01', '01 05', '01 29'],
  ['the first month', range, '2023-03-20', '03 12', '15 31'],
  ['the last month', range, '2024-05-01', '01 05', '01 10'],
  ['a range within one month', june, '2024-06-05', '06 06', '05 20'],
  ['a year between', years, '2023-02-01', '01 12', '01 28']
])('%s has its months and days', (_name, within, chosen, months, days) => {
  const { month, day: dates } = dateColumns(within, day(chosen))
  // Only the ends of each column are compared, as padded text: '03 12' means March to December.
  expect([month, dates].map((column) => `${column.at(0)?.value} ${column.at(-1)?.value}`)).toEqual([months, days])
})

// The month is clamped before the day. 30 November becomes May, the last month of 2024 in the
// range, and then the 10th, its last day; 30 April fits and stays.
test.each([
  ['2023-05-20', '2024-05-10'],
  ['2023-11-30', '2024-05-10'],
  ['2023-04-30', '2024-04-30']
])('%s goes to the nearest day of the next year', (from, to) => {
  expect(clampDay(range, { ...day(from), year: 2024 })).toEqual(day(to))
})

test('a leap day moves to the end of February, never into March', () => {
  expect(clampDay(years, { ...day('2024-02-29'), year: 2025 })).toEqual(day('2025-02-28'))
  expect(dateOf(new Date(2024, 1, 29), { year: 2025 })).toEqual(new Date(2025, 1, 28))
})

// A month without a day starts at the 1st, whereas a year alone keeps 15 March. The time stays
// 9:30 throughout.
test.each<[string, Partial<Day>, Date]>([
  ['a year', { year: 2024 }, new Date(2024, 2, 15, 9, 30)],
  ['a month', { year: 2024, month: 2 }, new Date(2024, 1, 1, 9, 30)],
  ['a day', day('2024-02-29'), new Date(2024, 1, 29, 9, 30)]
])('%s takes the rest from the first day of the range', (_name, chosen, date) => {
  expect(dateOf(range.begin, chosen)).toEqual(date)
})
