/*
 * Runs the date and time rules in a zone that changes its clocks, where counting in hours would
 * give other days than the calendar does. Where a rule depends on the present moment, the test
 * hands that moment in.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CalendarPickerUtil } from './CalendarPickerUtil'
import { CountDownFormHandler, tipType } from './CountDownFormHandler'
import { dateLineOf } from './dayStatus'

// There 10 March 2024 has 23 hours, and 3 November has 25.
beforeEach(() => void vi.stubEnv('TZ', 'America/Los_Angeles'))
afterEach(() => void vi.unstubAllEnvs())

/**
 * Text with slashes is read as local time, so these moments lie in the stubbed zone.
 */
const at = (time: string) => +new Date(`2024/${time}`)
const handler = new CountDownFormHandler()

test('west of Greenwich a stored date stays the same day', () => {
  // Makes sure that the zone has taken effect: 480 minutes are the eight hours behind universal
  // time.
  expect(new Date(at('02/10 00:00')).getTimezoneOffset()).toBe(480)
  const lines = [0, 1].map((eventDateType) => dateLineOf({ eventTime: '2024-02-10', eventDateType }))
  expect(lines).toEqual(['2024.02.10 周六', '甲辰(2024)正月初一 周六'])
})

// A quarter of an hour ahead is expected: 23:00 gives 23:15, and 01:50 gives 2:05. From 23:50 that
// would reach the next day, so the time itself is expected.
test.each([
  ['03/10 23:50', 23, 50],
  ['11/03 23:00', 23, 15],
  ['11/03 01:50', 2, 5]
])('a day that is made on %s proposes %i:%i', (time, activeHour, activeMinutes) => {
  expect(handler.getNowSelectHourAndMinute(at(time)).nowSelectTime).toMatchObject({ activeHour, activeMinutes })
})

test.each([
  [{ month: 3, day: 10 }, '03/09 09:59', true],
  [{ month: 11, day: 3 }, '11/02 10:00', false]
])('a reminder at ten on the day before %j lies ahead on %s: %s', (date, now, isAhead) => {
  const reminder = { kind: tipType.BEFORE_TIP, hours: 10, minutes: 0 }
  expect(handler.checkNowTimeThanSaveTime({ year: 2024, ...date }, reminder, at(now))).toBe(isAhead)
})

test('a day of 25 hours counts as one', () => {
  // From 00:30 to the next midnight 24.5 hours pass here, which rounding up would make two days.
  expect(CalendarPickerUtil.getDaysRemaining({ year: 2024, month: 11, day: 4 }, at('11/03 00:30'))).toEqual({
    value: 1
  })
})
