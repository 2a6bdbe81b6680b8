import { formatMillisecond, formatTimeStamp, isTime, pad2, seconds3TimeStr, stringify, type Time } from './time'
import { unreadable } from './unreadable'
import { VerifyUtil } from './VerifyUtil'

/** One place of a month's grid; -1 stands for a day of another month. */
export interface DateCell {
  dateNum: number
}

type Visitor<Cell> = (place: { item: Cell; monthTotalDays: number }) => void

export class TimeFormatUtil {
  static stringify = stringify

  static formatMillisecond = formatMillisecond

  static seconds3TimeStr = seconds3TimeStr

  static seconds2TimeStr(seconds: unknown) {
    if (!VerifyUtil.isPureNumber(seconds)) return ''
    return `${pad2(Math.floor(seconds / 60))}:${pad2(Math.floor(seconds % 60))}`
  }

  /** The weeks of a month, Sunday first. The visitor may add fields to each cell. */
  static getMonthDateList<Cell extends DateCell = DateCell>(time: Time, visit?: Visitor<Cell>) {
    const { year, month } = formatTimeStamp(time)
    const monthTotalDays = new Date(year, month, 0).getDate()
    const firstWeekday = new Date(year, month - 1, 1).getDay()
    const places = Math.ceil((monthTotalDays + firstWeekday) / 7) * 7
    return Array.from({ length: places }, (_, place) => {
      const day = place - firstWeekday + 1
      const item = { dateNum: day < 1 || day > monthTotalDays ? -1 : day } as Cell
      visit?.({ item, monthTotalDays })
      return item
    })
  }

  static leapYear(year: number) {
    return (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0 ? 1 : 0
  }

  /** Fills the first of each token: with two digits YYYY, MM, DD, hh (0 to 23), mm and ss, without zeros M, D, h, m and s. */
  static formatTime(time: Time, format = 'YYYY.MM.DD hh:mm:ss') {
    if (!isTime(time)) return unreadable(time)
    const { year, month, date, hours, minutes, seconds } = formatTimeStamp(time)
    const tokens = {
      YYYY: year,
      MM: pad2(month),
      DD: pad2(date),
      hh: pad2(hours),
      mm: pad2(minutes),
      ss: pad2(seconds),
      M: month,
      D: date,
      h: hours,
      m: minutes,
      s: seconds
    }
    return Object.entries(tokens).reduce((text, [token, value]) => text.replace(token, String(value)), format)
  }

  static time2detail(time: Time, width?: number) {
    const { year, month, date, hours, minutes, seconds } = formatTimeStamp(time)
    const write = (value: number) => TimeFormatUtil._formatComplete(value, width)
    return {
      Y: write(year),
      M: write(month),
      D: write(date),
      h: write(hours),
      m: write(minutes),
      s: write(seconds)
    }
  }

  static _formatComplete(value: number, width = 1) {
    return width === 1 ? value : pad2(value)
  }
}
