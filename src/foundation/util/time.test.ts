/*
 * Checks how moments and lengths of time are written, how the two countdowns tick and stop, how
 * listeners get the server's time, and how a burst of calls is held back. The tables work out
 * their texts while the tests are collected, in real time; the tests themselves run on fake timers
 * from a fixed moment. Countdowns are followed by advancing those timers and comparing everything
 * their listeners were told.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { reportAppState } from '../../toolkit/appState'
import { CountDownUtil, type TimeData } from './CountDownUtil'
import { ThrottleUtil } from './ThrottleUtil'
import { TimeFormatter } from './TimeFormatter'
import { TimeFormatUtil } from './TimeFormatUtil'
import { TimeUtil } from './TimeUtil'

/**
 * Built from local parts, as the writers read local parts, so the expected texts hold in any time
 * zone. Month 2 is March.
 */
const march = new Date(2024, 2, 5, 9, 7, 3).getTime()
const { formatTime } = TimeFormatUtil

// A bare date has to come out as local midnight; read as UTC it would show another hour in most
// zones. MM and DD fill up to two digits, M and D don't. The escaped placeholders in the last row
// reach the method as plain text.
test.each([
  [TimeFormatter.stringify(march), '2024-03-05 09:07:03'],
  [TimeFormatter.stringify('2024-03-05'), '2024-03-05 00:00:00'],
  [TimeFormatter.stringify(march, '/', '_', '.'), '2024/03/05_09.07.03'],
  [TimeFormatter.stringifyMinute(march), '2024-03-05 09:07'],
  [TimeFormatter.stringifyData(march), '2024-03-05 '],
  [TimeUtil.stringifyData(march, '.', ''), '2024.03.05'],
  [TimeFormatter.formatTimeStampToDate(march), '2024-03-05'],
  [formatTime(march), '2024.03.05 09:07:03'],
  [formatTime(march, 'MM-DD hh:mm'), '03-05 09:07'],
  [formatTime(march, 'M/D hh:mm'), '3/5 09:07'],
  [TimeFormatter.formatTimeStampWithPlate(1, '02', '03', '04', `\${dd}天\${hh}:\${mm}:\${ss}`), '1天02:03:04']
])('a moment is written as %j', (text, expected) => expect(text).toBe(expected))

// `seconds2TimeStr` has no hours, so 3700.5 seconds are 61 minutes and 40 seconds, and it refuses
// a text. `seconds3TimeStr` adds hours when needed: 3725 is 3600 + 120 + 5.
test.each([
  [TimeFormatUtil.seconds2TimeStr(0), '00:00'],
  [TimeFormatUtil.seconds2TimeStr(3700.5), '61:40'],
  [TimeFormatUtil.seconds2TimeStr('60'), ''],
  [TimeFormatUtil.seconds3TimeStr(0), ''],
  [TimeFormatUtil.seconds3TimeStr(125), '02:05'],
  [TimeFormatUtil.seconds3TimeStr(3725), '01:02:05'],
  [TimeFormatter.formatTime(60), '01:00'],
  [TimeFormatter.formatTime(59.9), '00:59'],
  [TimeFormatter.formatTime(125, true), `02'05"`],
  [TimeFormatter.formatTime(Number.NaN), '00:00'],
  [TimeFormatter.changeTimeType('01:02:03'), 3_723_000]
])('a length of time is written as %j', (text, expected) => expect(text).toBe(expected))

// 90061 seconds are 86400 + 3600 + 60 + 1, one of each part. Fractions are cut, so 59999 ms stay
// below the minute.
test.each([
  [90_061_000, { d: 1, h: 1, m: 1, s: 1 }],
  [59_999, { d: 0, h: 0, m: 0, s: 59 }],
  [-90_000, { d: 0, h: 0, m: 0, s: -90 }]
])('%s ms are split up', (time, expected) => expect(TimeFormatter.formatMillisecond(time)).toEqual(expected))

test('only small parts are filled with zeros', () =>
  expect(TimeFormatter.addZero({ d: '1', h: '5', m: '12', s: '0' })).toEqual({ d: 1, h: '05', m: 12, s: '00' }))

test('a month is a grid of weeks that begin on Sunday', () => {
  // Day 15 stands for the month, and -1 marks a cell outside it. February 2026 begins on a Sunday
  // and fills four weeks exactly; March leaves four cells after the 31st, and April, which begins
  // on a Wednesday, three before the 1st.
  const days = (month: number) => TimeFormatUtil.getMonthDateList(new Date(2026, month, 15)).map((cell) => cell.dateNum)
  expect(days(1)).toEqual(Array.from({ length: 28 }, (_, day) => day + 1))
  expect(days(2).slice(-5)).toEqual([31, -1, -1, -1, -1])
  expect(days(3).slice(0, 4)).toEqual([-1, -1, -1, 1])
  // A century is a leap year only when 400 divides it: 2000 is, 1900 isn't.
  expect([2000, 2024, 1900, 2023].map(TimeFormatUtil.leapYear)).toEqual([1, 1, 0, 0])
})

beforeEach(() => {
  vi.useFakeTimers()
  vi.setSystemTime(1_700_000_000_000)
})
afterEach(() => vi.useRealTimers())

test('the text countdown stops once the end has passed', () => {
  const texts: string[] = []
  TimeFormatter.timeCountdown(Date.now() + 2500, (text) => texts.push(text))
  vi.advanceTimersByTime(10_000)
  // The first text comes after a second, with 1500 ms left and cut to 1. The next has 500 ms left,
  // and the last is written once the end has passed.
  expect(texts).toEqual(['00:00:01', '00:00:00', '00:00:00'])
})

test('the text countdown names the days and can be stopped by its caller', () => {
  const texts: string[] = []
  // When the first text is written 183845 seconds are left: two days, three hours, four minutes
  // and five seconds. The listener then stops the timer it was handed.
  TimeFormatter.timeCountdown(Date.now() + 183_846_000, (text, timer) => {
    texts.push(text)
    clearInterval(timer)
  })
  // Stopped through the returned timer before its first tick, so it adds no text.
  clearInterval(TimeFormatter.timeCountdown(Date.now() + 5000, (text) => texts.push(text)))
  vi.advanceTimersByTime(5000)
  expect(texts).toEqual(['2天03:04:05'])
})

/**
 * The end goes in as a text, and NaN becomes the text "NaN". The list of ticks goes on filling
 * after it is returned.
 */
function countDown(left: number) {
  const ticks: TimeData[] = []
  const countdown = new CountDownUtil()
  countdown.initTimer(String(Date.now() + left), (tick) => ticks.push(tick))
  return { countdown, ticks }
}

test('a countdown tells days, all hours and the hours of the day', () => {
  const { countdown, ticks } = countDown(90_061_000)
  // The first tick comes at once, without any time passing. `h` counts all 25 hours, `dayAfterH`
  // only the one beyond the full day.
  expect(ticks).toEqual([{ isEnd: false, day: 1, h: '25', m: '01', s: '01', dayAfterH: '01' }])
  countdown.clearTimer()
})

// 1500 ms show as 02 here, where the text countdown shows 01 for the same time left.
test.each([
  ['with time left reports its end once, when it has come', 1500, ['02', '01', 'end']],
  ['in the past reports its end at once and once more', -1000, ['end', 'end']],
  ['without an end time is over', Number.NaN, ['end', 'end']]
])('a countdown %s', (_name, end, expected) => {
  const { ticks } = countDown(end)
  vi.advanceTimersByTime(10_000)
  expect(ticks.map((tick) => (tick.isEnd ? 'end' : tick.s))).toEqual(expected)
  // Nobody called `clearTimer`: a countdown that is over must release its timer itself.
  expect(vi.getTimerCount()).toBe(0)
})

test('a countdown that ended while the phone slept is over when it wakes', () => {
  const { ticks } = countDown(5000)
  // Moves the clock without running any timer, as sleep does. The next tick must reckon from the
  // clock; counting ticks would leave four seconds to go.
  vi.setSystemTime(Date.now() + 3_600_000)
  vi.advanceTimersByTime(1000)
  expect(ticks.map(({ isEnd }) => isEnd)).toEqual([false, true])
  expect(vi.getTimerCount()).toBe(0)
})

test('a countdown started anew by its own listener runs one timer', () => {
  const countdown = new CountDownUtil()
  const later = vi.fn()
  countdown.refreshTimer(later)
  expect(later).not.toHaveBeenCalled()
  // The first end is already due, so the listener runs inside `initTimer` and starts the second
  // countdown there. The outer call must not leave a timer of its own behind.
  countdown.initTimer(Date.now(), () => countdown.initTimer(Date.now() + 9000, later))
  vi.advanceTimersByTime(2500)
  countdown.refreshTimer()
  // Ticks at 0, 1 and 2 seconds, then the refresh at 2.5, when 6.5 seconds are left and show as 07
  // again. A second timer would add entries.
  expect(later.mock.calls.map(([tick]) => tick.s)).toEqual(['09', '08', '07', '07'])
  countdown.clearTimer()
  expect(vi.getTimerCount()).toBe(0)
})

test('who counts on the server time hears it when the app comes back', async () => {
  // The first request fails; that must neither reach the listeners nor stop later requests.
  const source = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(5_000_000)
  TimeUtil.injectTimestampFunc(source)
  const heard = vi.fn()
  const leaves = vi.fn()
  const subscription = TimeUtil.addListener(TimeUtil.keys.SHOWN_ONLY, heard)
  const comeBack = async () => {
    reportAppState('background')
    reportAppState('active')
    // Advances by nothing, only to let the promises settle.
    await vi.advanceTimersByTimeAsync(0)
  }
  await comeBack()
  expect(heard).not.toHaveBeenCalled()
  TimeUtil.addListener(TimeUtil.keys.SHOWN_ONLY, leaves).remove()
  await comeBack()
  // The listener gets the server's time and the phone's; the latter can be compared exactly
  // because the fake clock stands still.
  expect(heard.mock.calls).toEqual([[5_000_000, Date.now()]])
  subscription.remove()
  await comeBack()
  // The source is asked on all three returns, even the last, when no listener is left.
  expect([heard.mock.calls.length, leaves.mock.calls.length, source.mock.calls.length]).toEqual([1, 0, 3])
})

test('the last call of a burst runs, with its own arguments', () => {
  const run = vi.fn()
  const search = ThrottleUtil.debounce(500, run)
  // Each call starts the 500 ms again, so even the 499 after the last word are too short; one more
  // millisecond runs it.
  for (const [word, pause] of [
    ['a', 200],
    ['ab', 200],
    ['abc', 499]
  ] as const) {
    search(word)
    vi.advanceTimersByTime(pause)
  }
  expect(run).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(run.mock.calls).toEqual([['abc']])
})

// true and null need a check of their own, since `Date` would turn them into moments at the start
// of 1970.
test.each([
  ['abc', 1],
  [{ a: 1 }, 1],
  [true, 1],
  [null, 0],
  [undefined, 0]
])('%j is written as no time, and logged unless it is absent', (value, logs) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const writers = [
    formatTime,
    TimeFormatter.stringify,
    TimeFormatter.stringifyMinute,
    TimeFormatter.formatTimeStampToDate
  ]
  expect(writers.map((write) => write(value as never))).toEqual(['--', '--', '--', '--'])
  // Four writers get each value, so one that is logged gives four complaints.
  expect(logged).toHaveBeenCalledTimes(logs * writers.length)
})
