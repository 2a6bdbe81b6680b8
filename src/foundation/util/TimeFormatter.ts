import { serverNow } from './serverNow'
import {
  type Duration,
  formatMillisecond,
  formatTimeStamp,
  formatTimeStampToDate,
  isTime,
  pad2,
  readInteger,
  stringify,
  stringifyData,
  type Time
} from './time'
import { unreadable } from './unreadable'

const SECOND = 1000

export class TimeFormatter {
  static formatMillisecond = formatMillisecond
  static formatTimeStamp = formatTimeStamp
  static formatTimeStampToDate = formatTimeStampToDate
  static stringify = stringify
  static stringifyData = stringifyData

  static stringifyMinute(time: Time, dateSeparator = '-', middle = ' ', timeSeparator = ':') {
    if (!isTime(time)) return unreadable(time)
    const { hours, minutes } = formatTimeStamp(time)
    return formatTimeStampToDate(time, dateSeparator) + middle + pad2(hours) + timeSeparator + pad2(minutes)
  }

  /** Hours, minutes and seconds below 10 become texts; everything else is a number. */
  static addZero({ d, h, m, s }: Record<keyof Duration, number | string>) {
    const fill = (part: number | string) => {
      const value = readInteger(part)
      return value < 10 ? pad2(value) : value
    }
    return { d: readInteger(d), h: fill(h), m: fill(m), s: fill(s) }
  }

  /** Fills ${dd}, ${hh}, ${mm} and ${ss} in the template. */
  static formatTimeStampWithPlate(
    days: number | string,
    hours: number | string,
    minutes: number | string,
    seconds: number | string,
    template: string
  ) {
    const fields = { dd: days, hh: hours, mm: minutes, ss: seconds }
    return Object.entries(fields).reduce((text, [name, value]) => text.replace(`\${${name}}`, String(value)), template)
  }

  /**
   * Ticks once a second on the server's clock and stops by itself past the end. The caller can stop it earlier: each tick
   * hands over the timer, and so does the call, because a screen may go before the first tick.
   */
  static timeCountdown(
    endTime: number | string,
    onTick: (text: string, timer: ReturnType<typeof setInterval>) => void
  ) {
    const timer = setInterval(() => {
      const remaining = readInteger(endTime) - serverNow()
      if (remaining < 0) clearInterval(timer)
      const { d, h, m, s } = formatMillisecond(remaining)
      const clock = [h, m, s].map((part) => pad2(Math.max(part, 0))).join(':')
      onTick(d ? `${d}天${clock}` : clock, timer)
    }, SECOND)
    return timer
  }

  /** Milliseconds of hours, minutes and seconds joined by ":". */
  static changeTimeType(text: string) {
    const [hours, minutes, seconds] = text.split(':').map(readInteger)
    if (hours === undefined || minutes === undefined || seconds === undefined) {
      console.log('数据格式有误, 请检查')
      return null
    }
    return (hours * 3600 + minutes * 60 + seconds) * SECOND
  }

  /** The length of a video: 02:05, or with marks 02'05". One that isn't known yet reads 00:00. */
  static formatTime(seconds: number, marks = false) {
    const total = Math.trunc(seconds) || 0
    const [minutes, rest] = [pad2(Math.trunc(total / 60)), pad2(total % 60)]
    return marks ? `${minutes}'${rest}"` : `${minutes}:${rest}`
  }
}
