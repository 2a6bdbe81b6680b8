import { type Duration, dateText, formatMillisecond, pad2, readTime, stringify, type Time } from './time'

const SECOND = 1000

export class TimeFormatter {
  static formatMillisecond = formatMillisecond

  static stringify = stringify

  static stringifyMinute(time: Time, dateSeparator = '-', middle = ' ', timeSeparator = ':') {
    const date = readTime(time)
    return dateText(date, dateSeparator) + middle + pad2(date.getHours()) + timeSeparator + pad2(date.getMinutes())
  }

  /** Ends in a blank unless another tail is given. */
  static stringifyData(time: Time, separator = '-', tail = ' ') {
    return dateText(time, separator) + tail
  }

  static formatTimeStampToDate(time: Time, separator = '-') {
    return dateText(time, separator)
  }

  static formatTimeStamp(time: Time) {
    const date = readTime(time)
    return {
      year: date.getFullYear(),
      month: date.getMonth() + 1,
      date: date.getDate(),
      hours: date.getHours(),
      minutes: date.getMinutes(),
      seconds: date.getSeconds()
    }
  }

  /** Fills the hours, minutes and seconds below 10; everything else stays a number. */
  static addZero(duration: Record<keyof Duration, number | string>) {
    const [d, h, m, s] = [duration.d, duration.h, duration.m, duration.s].map((part) =>
      Number.parseInt(String(part), 10)
    ) as [number, number, number, number]
    const fill = (part: number) => (part < 10 ? pad2(part) : part)
    return { d, h: fill(h), m: fill(m), s: fill(s) }
  }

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

  /** Ticks once a second on the server's clock and stops by itself past the end. The caller can stop it earlier with the timer it gets. */
  static timeCountdown(
    serverNow: number | string,
    endTime: number | string,
    onTick: (text: string, timer: ReturnType<typeof setInterval>) => void
  ) {
    const ahead = Date.now() - Number(serverNow)
    const timer = setInterval(() => {
      const remaining = Number(endTime) - (Date.now() - ahead)
      if (remaining < 0) clearInterval(timer)
      const { d, h, m, s } = formatMillisecond(remaining)
      const clock = [h, m, s].map((part) => pad2(Math.max(part, 0))).join(':')
      onTick(d ? `${d}天${clock}` : clock, timer)
    }, SECOND)
  }

  /** Milliseconds of hours, minutes and seconds joined by ":". */
  static changeTimeType(text: string) {
    const [hours, minutes, seconds] = text.split(':').map((part) => Number.parseInt(part, 10))
    if (hours === undefined || minutes === undefined || seconds === undefined) {
      console.log('数据格式有误, 请检查')
      return null
    }
    return (hours * 3600 + minutes * 60 + seconds) * SECOND
  }

  /** Length of a video: 02:05, with marks 02'05". */
  static formatTime(seconds: number, marks = false) {
    const total = Math.trunc(seconds)
    const [minutes, rest] = [pad2(Math.trunc(total / 60)), pad2(total % 60)]
    return marks ? `${minutes}'${rest}"` : `${minutes}:${rest}`
  }
}
