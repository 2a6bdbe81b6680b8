/*
 * Pins down the rules for day names and kinds, the hint for the next reward, the calendar's marks
 * and the expiry warning, with fixed dates in 2026.
 */
import { expect, test } from 'vitest'
import { signDayType } from '../../../foundation/enums/LancoinZoneEnums'
import { expiryTip } from '../expiryTip'
import { calendarOf, getSignInText, signDayOf } from './signDays'

/**
 * Months count from 1 here, and noon local time keeps each date clear of midnight.
 */
const on = (month: number, day: number) => new Date(2026, month - 1, day, 12).getTime()

test.each([
  [2, false, '2天', 'COMMON', false],
  [3, false, '3天', 'DOUBLE', false],
  [7, false, '7天惊喜礼包', 'SEVEN', true],
  [7, true, '惊喜礼+大转盘', 'SEVEN_LOTTERY', true],
  [3, true, '大转盘', 'DOUBLE_LOTTERY', true],
  [12, true, '大转盘', 'LOTTERY', true]
] as const)('sign-in %i, on the last day: %s, reads %s', (cumulativeDays, lastDayOfMonth, dayText, type, canClick) => {
  const day = signDayOf({ cumulativeDays, lastDayOfMonth, points: 1, result: false, past: false })
  expect(day).toMatchObject({ dayText, dayType: signDayType[type], canClick })
  expect(day.jumpBanTips).toContain(lastDayOfMonth ? '大转盘' : '惊喜礼包')
})

// The hint turns between the 24th and the 25th, when 7 and then 6 days remain. After 7 sign-ins
// only the wheel is left to promise, even on the 8th.
test.each([
  [2, 24, '本月再来1天可得翻倍澜币'],
  [2, 25, '月末签到大转盘，开启下月好运'],
  [3, 21, '本月再来4天可得惊喜礼'],
  [7, 8, '月末签到大转盘，开启下月好运']
])('%i sign-ins on day %i of 31: %s', (count, day, text) => expect(getSignInText(count, on(8, day))).toBe(text))

test('the calendar marks sign-ins by their place in the month, and one on the last day takes the place of the waiting wheel', () => {
  const marked = (days: (number | null)[]) =>
    calendarOf(
      on(8, 1),
      days.map((day) => (day ? { date: on(8, day), points: day, result: true, lastDayOfMonth: day === 31 } : null))
    )
      .filter(({ points }) => points)
      .map(({ dateNum, points, dayType }) => [dateNum, points, dayType])
  // The null keeps its place: the 9th stands third in the list and so counts as the doubled third
  // sign-in.
  expect(marked([2, null, 9])).toEqual([
    [2, '+2', signDayType.COMMON],
    [9, '+9', signDayType.DOUBLE],
    [31, '待领取', signDayType.LOTTERY]
  ])
  // Seventh sign-in and last day coincide, so both prizes merge.
  expect(marked([1, 2, 3, 4, 5, 6, 31]).at(-1)).toEqual([31, '+31', signDayType.SEVEN_LOTTERY])
})

// Warnings appear in June and December; on 31 May, or without a time, there is none.
test.each([
  [on(6, 1), '2026年7月1日将失效2026年1月1日前到账而未使用的澜币'],
  [on(12, 31), '2027年1月1日将失效2026年7月1日前到账而未使用的澜币'],
  [on(5, 31), undefined],
  [undefined, undefined]
])('at %s the shopper is warned: %s', (time, tip) => expect(expiryTip(time)).toBe(tip))
