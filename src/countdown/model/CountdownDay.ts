import type { Id } from '../../foundation/util/ids'

export const CountdownTimeStatus = { PASSED: 1, FUTURE: 2, TODAY: 3 } as const

/** The calendar on which a day was picked, as the service knows it. */
export const EventDateType = { SOLAR: 0, LUNAR: 1 } as const

/** The `status` of a day that the system has made. Its name and date can't be changed. */
export const PRESET_DAY = 2

export const CountdownCode = { NAME_REFUSED: [1101201, 1101202], NOT_THIS_USERS: 1101203 } as const

/** What the form sends. */
export interface CountdownDayBody {
  name: string
  /** "2024-05-01 14:31:00": always a solar date, with the time of the reminder. */
  eventTime: string
  /** The same as `eventTime`, also for a reminder on the day before. */
  remindTime: string
  eventDateType: number
  isTop: number
  /** One of `tipType`. */
  isRemind: number
  /** The refrigerators that show the day. */
  syncDidList: Id[]
}

/** A reply may leave out any field. */
export interface CountdownDay extends Partial<CountdownDayBody> {
  id?: Id
  /** The same id, under the name that requests use. */
  countDownId?: Id
  /** One of CountdownTimeStatus. */
  timeStatus?: number
  /** Since the date, or until it. */
  days?: number
  deviceName?: string
  status?: number
}

/** A refrigerator of the family that has a screen. */
export interface CountdownDevice {
  did: Id
  deviceName?: string
  deviceImage?: string
}
