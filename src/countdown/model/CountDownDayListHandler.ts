/*
 * Turns countdown records into list items by adding a title, texts and colours for their status.
 * Records without an eventTime are dropped, and a missing list gives an empty one.
 */
import type { CountdownDay } from './CountdownDay'
import { dateLineOf, statusLooks, unknownStatus } from './dayStatus'

export interface CountdownListItem extends CountdownDay {
  /** The name, behind that of its device. */
  newTitle: string
  tips: string
  bottomTip: string
  times: string
  leftBgColor: string
  bgColor: string
}

const LONGEST_DEVICE_NAME = 7

function titleOf({ deviceName, name }: CountdownDay) {
  // Spread into code points, so that cutting can't halve a surrogate pair. Seven characters stay
  // whole; eight become the first six and "...".
  const device = [...(deviceName ?? '')]
  return (device.length > LONGEST_DEVICE_NAME ? `${device.slice(0, 6).join('')}...` : device.join('')) + (name ?? '')
}

export class CountDownDayListHandler {
  readonly uiObj = statusLooks

  /** A record without a date is left out. */
  getCountDownList(days?: CountdownDay[] | null): CountdownListItem[] {
    return (days ?? [])
      .filter((day) => day.eventTime)
      .map((day) => {
        const { timeStatusType, bottomTip, color, bgColor } = this.uiObj[Number(day.timeStatus)] ?? unknownStatus
        const texts = { newTitle: titleOf(day), tips: timeStatusType, bottomTip, times: dateLineOf(day) }
        // The record is spread last, so its own fields win over derived ones of the same name.
        return { ...texts, leftBgColor: color, bgColor, ...day }
      })
  }
}
