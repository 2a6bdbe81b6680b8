import { type Id, sameId } from '../../foundation/util/ids'
import { serverNow } from '../../foundation/util/serverNow'
import { pad2 } from '../../foundation/util/time'
import { type CalendarKind, CalendarPickerUtil, type DatePart } from './CalendarPickerUtil'
import { type CountdownDay, type CountdownDevice, EventDateType } from './CountdownDay'
import type { ConfirmedDate } from './dateWheels'
import { daysUntil, readDate, type SolarDate, solarDateAt, type TimeOfDay, weekdayOf } from './solarDate'

export const dateType = { SOLAR: 'solar', LUNAR: 'lunar' } as const

/** No reminder, one on the day itself, one on the day before. */
export const tipType = { NO_TIP: 0, TOADY_TIP: 1, BEFORE_TIP: 2 } as const
export type TipType = (typeof tipType)[keyof typeof tipType]

export interface Reminder extends TimeOfDay {
  kind: TipType
}

/** A date as the form shows it, on the calendar on which it was picked. */
export interface FormDate {
  lunarType: CalendarKind
  year: number
  month: string
  day: string
  week: string
  ganzhi: string
  solar: SolarDate
}

/** The earliest times that a reminder of a date can have. */
export interface ReminderWindow {
  /** On the day itself, with the time that the form proposes. */
  nowSelectTime: TimeOfDay & { activeHour: number; activeMinutes: number }
  /** On the day before; `type` says whether that is still possible. */
  afterSelectTime: (TimeOfDay & { type: true }) | { hours: null; minutes: null; type: false }
}

export interface DeviceChoice {
  did: Id
  /** The day is to be shown there. */
  type: boolean
}

const MIDNIGHT = { hours: 0, minutes: 0 }

// Times are reckoned in minutes on the face of the clock: with daylight saving, a day may have 23 or 25 hours.
const minuteOf = ({ hours, minutes }: TimeOfDay) => hours * 60 + minutes
const timeOf = (minute: number): TimeOfDay => ({ hours: Math.floor(minute / 60), minutes: minute % 60 })

function minuteAt(time: number) {
  const date = new Date(time)
  return minuteOf({ hours: date.getHours(), minutes: date.getMinutes() })
}

/** The dates, reminders and devices of the form. */
export class CountDownFormHandler {
  static readonly dateType = dateType
  static readonly tipType = tipType

  /** The moment at which the form opened. For the reminder windows it stays the present. */
  readonly logicObj = { timesStamp: 0 }

  getDefaultDate(timeStamp?: number | null): FormDate {
    this.logicObj.timesStamp = timeStamp || serverNow()
    return this.showDate(solarDateAt(this.logicObj.timesStamp), dateType.SOLAR)
  }

  dataPickerSelectVal(picked: ConfirmedDate): FormDate {
    const { lunarType, year, ganzhi } = picked
    const solar = { year: picked.solarYear, month: picked.solarMonth, day: picked.solarDay }
    const month = this._checkDay(lunarType, picked.month) + (lunarType === dateType.LUNAR ? '月' : '')
    return { lunarType, year, month, day: this._checkDay(lunarType, picked.day), week: weekdayOf(solar), ganzhi, solar }
  }

  /** Solar months and days have two digits. */
  _checkDay(kind: CalendarKind, value: DatePart) {
    return kind === dateType.SOLAR && typeof value === 'number' ? pad2(value) : String(value)
  }

  /** The window of a date that is today. */
  getNowSelectHourAndMinute(timeStamp: number): ReminderWindow {
    // Later than this, the proposed quarter of an hour would come too near to the next day.
    const hasRoom = timeStamp < new Date(timeStamp).setHours(23, 43, 59, 999)
    const earliest = timeOf(minuteAt(timeStamp) + (hasRoom ? 1 : 0))
    const proposed = timeOf(minuteAt(timeStamp) + (hasRoom ? 15 : 0))
    return {
      nowSelectTime: { ...earliest, activeHour: proposed.hours, activeMinutes: proposed.minutes },
      afterSelectTime: { hours: null, minutes: null, type: false }
    }
  }

  /** The window of any date. One that has passed has none. */
  getPateChangeHourAndMinute(date: SolarDate): ReminderWindow | undefined {
    const { timesStamp } = this.logicObj
    const daysAhead = daysUntil(date, timesStamp)
    if (daysAhead < 0) return undefined
    const today = this.getNowSelectHourAndMinute(timesStamp)
    if (daysAhead === 0) return today
    const { hours, minutes } = daysAhead === 1 ? today.nowSelectTime : MIDNIGHT
    return {
      nowSelectTime: { ...MIDNIGHT, activeHour: 10, activeMinutes: 0 },
      afterSelectTime: { hours, minutes, type: true }
    }
  }

  getAddDevList(devices: CountdownDevice[]): DeviceChoice[] {
    return devices.map(({ did }) => ({ did, type: true }))
  }

  /** Date and reminder of a stored day; nothing when it has no date. One that has passed has lost its reminder. */
  initEditTimePicker(timeStamp: number | null, record: CountdownDay) {
    this.logicObj.timesStamp = timeStamp || serverNow()
    const stored = readDate(record.remindTime) ?? readDate(record.eventTime)
    if (!stored) return undefined
    const { hours, minutes, ...solar } = stored
    const window = this.getPateChangeHourAndMinute(solar)
    const kind = (window && Object.values(tipType).find((one) => one === record.isRemind)) ?? tipType.NO_TIP
    const date = this.showDate(solar, record.eventDateType === EventDateType.SOLAR ? dateType.SOLAR : dateType.LUNAR)
    return { date, window, reminder: { kind, hours, minutes } satisfies Reminder }
  }

  initSetDevList(chosen: Id[] | null | undefined, devices: CountdownDevice[]): DeviceChoice[] {
    return devices.map(({ did }) => ({ did, type: (chosen ?? []).some((one) => sameId(one, did)) }))
  }

  /** Whether the moment of the reminder still lies ahead. */
  checkNowTimeThanSaveTime(date: SolarDate, reminder: Reminder, now: number) {
    const daysAhead = daysUntil(date, now) - (reminder.kind === tipType.BEFORE_TIP ? 1 : 0)
    return daysAhead === 0 ? minuteOf(reminder) > minuteAt(now) : daysAhead > 0
  }

  private showDate(solar: SolarDate, kind: CalendarKind) {
    const lunar = kind === dateType.LUNAR && CalendarPickerUtil.toLunarNames(solar)
    const shown = lunar ? { ...lunar, lunarType: kind } : { ...solar, ganzhi: '', lunarType: dateType.SOLAR }
    return this.dataPickerSelectVal({ ...shown, solarYear: solar.year, solarMonth: solar.month, solarDay: solar.day })
  }
}
