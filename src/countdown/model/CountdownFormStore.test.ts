/*
 * Drives the form store from `start` to `check`, comparing the texts it shows and the body it
 * would send. `open` builds a form at a given time and hands it the answers about notifications;
 * the tests then pick dates, reminders or devices. The time is passed to both `start` and `check`,
 * so the results don't hang on the real clock, and a later time at `check` lets a reminder run
 * out.
 */
import { expect, test } from 'vitest'
import type { CountdownDay } from './CountdownDay'
import { CountdownFormStore } from './CountdownFormStore'

const at = (time: string) => +new Date(`2024/05/01 ${time}`)
const NOW = at('14:16:40')
const TOO_LATE = { problem: '当前时间已超过提醒时间，请重新设置' }

const stored = {
  name: '生日',
  remindTime: '2024-05-12 08:30:00',
  eventDateType: 1,
  isRemind: 2,
  isTop: 1,
  syncDidList: ['b']
}

/**
 * An empty `switches` leaves the form without an answer from the host, which `check` treats
 * differently from false. A new form needs a name, or `check` would refuse it before looking at
 * the reminder.
 */
function open({ record, now = NOW, switches = [true] }: { record?: CountdownDay; now?: number; switches?: boolean[] }) {
  const form = new CountdownFormStore(record)
  form.start(now)
  for (const isOn of switches) form.takeSwitch(isOn)
  if (!record) form.setName('生日')
  return form
}

function chooseMay(form: CountdownFormStore, day: number, year = 2024) {
  const date = { year, month: 5, day, solarYear: year, solarMonth: 5, solarDay: day }
  form.chooseDate({ ...date, lunarType: 'solar', ganzhi: '' })
}

test.each([
  ['14:16:40', '14:31', { hours: 14, minutes: 17 }],
  ['23:43:00', '23:58', { hours: 23, minutes: 44 }],
  ['23:50:00', '23:50', { hours: 23, minutes: 50 }]
])('a new day at %s proposes %s', (time, proposed, earliest) => {
  const form = open({ now: at(time) })
  expect([form.dateText, form.reminderText]).toEqual(['2024.05.01 周三', `当天提醒 ${proposed}`])
  expect(form.window).toMatchObject({ nowSelectTime: earliest, afterSelectTime: { type: false } })
  const body = { eventTime: `2024-05-01 ${proposed}:00`, isRemind: 1, eventDateType: 0 }
  // At 23:50 the proposal is the present minute, and a reminder has to lie in a later one: 1430 >
  // 1430 fails.
  expect(form.check(at(time))).toMatchObject(time.startsWith(proposed) ? TOO_LATE : { body })
})

test('every date resets the reminder, and one on the day before has to lie ahead too', () => {
  const form = open({})
  chooseMay(form, 9)
  expect([form.reminderText, form.window?.afterSelectTime]).toEqual([
    '当天提醒 10:00',
    { hours: 0, minutes: 0, type: true }
  ])
  chooseMay(form, 2)
  expect(form.window?.afterSelectTime).toEqual({ hours: 14, minutes: 17, type: true })
  form.chooseReminder({ kind: 2, hours: 14, minutes: 20 })
  // The day before 2 May is today, so minutes are compared: 14:20 is 860, ahead of 859 at 14:19:59
  // but not of 860 one second later.
  expect(form.check(at('14:19:59'))).toMatchObject({ body: { remindTime: '2024-05-02 14:20:00', isRemind: 2 } })
  expect([form.check(at('14:20:00')), form.selectTimeError]).toEqual([TOO_LATE, true])

  chooseMay(form, 2, 2020)
  expect([form.reminderText, form.window]).toEqual(['不提醒', undefined])
  expect(form.check(NOW)).toMatchObject({ body: { eventTime: '2020-05-02 14:20:00', isRemind: 0 } })
})

test('an edited day comes back as it was, also when the devices could not be loaded', () => {
  const form = open({ record: stored })
  form.takeDevices(undefined)
  expect([form.dateText, form.reminderText]).toEqual(['甲辰 (2024)四月初五 周日', '前一天提醒 08:30'])
  expect(form.check(NOW)).toEqual({ body: { ...stored, eventTime: stored.remindTime } })
})

// Once the switch has been on, the form's own reminder is sent. While its state is unknown, the
// stored one goes out if the date is the same and the reminder still lies ahead: confirming 12 May
// resets the form to 10:00, yet 08:30 is sent.
test.each([
  ['is on', [true], {}, '08:30', 2],
  ['was on, and is off again', [true, false], {}, '08:30', 2],
  ['is off', [false], {}, '08:30', 0],
  ['is on, and the day has passed', [true], { now: +new Date('2024/05/13') }, '08:30', 0],
  ['is unknown', [], {}, '08:30', 2],
  ['is unknown, and the same date is confirmed', [], { day: 12 }, '08:30', 2],
  ['is unknown, and another date is chosen', [], { day: 13 }, '10:00', 0],
  ['is unknown, and the reminder has passed', [], { now: +new Date('2024/05/11 09:00') }, '08:30', 0]
])('the reminder of an edited day when the switch %s', (_what, switches, change, time, isRemind) => {
  const { now = NOW, day }: { now?: number; day?: number } = change
  const form = open({ record: stored, now, switches })
  if (day) chooseMay(form, day)
  expect(form.check(now)).toMatchObject({ body: { remindTime: `2024-05-${day ?? 12} ${time}:00`, isRemind } })
})

test('only confirmed ticks count', () => {
  const form = open({ record: stored })
  form.takeDevices([{ did: 'a' }, { did: 'b' }])
  form.tickDevice(false, 1)
  expect(form.deviceText).toBe('已同步1台设备')
  // This brings back the tick of b; without it only a would be confirmed.
  form.dropDeviceTicks()
  form.tickDevice(true, 0)
  form.confirmDevices()
  expect(form.check(NOW)).toMatchObject({ body: { syncDidList: ['a', 'b'] } })
})
