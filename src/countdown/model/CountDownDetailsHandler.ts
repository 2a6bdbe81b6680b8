/*
 * Joins one day's record with the texts, colour and images of its status for the cards.
 */
import type { CountdownDay } from './CountdownDay'
import { dateLineOf, type StatusLook, statusLooks, unknownStatus } from './dayStatus'

export interface CountdownDetails extends CountdownDay, Pick<StatusLook, 'bottomTip' | 'color' | 'bgImg' | 'shareBg'> {
  tips: string
  times: string
}

export class CountDownDetailsHandler {
  readonly uiObj = statusLooks

  /** What the big card and the shared card of one day show. */
  getCountDownList(day: CountdownDay): CountdownDetails {
    // A status that has no look of its own takes unknownStatus, so the fields read here exist for
    // any record.
    const { timeStatusType, bottomTip, color, bgImg, shareBg } = this.uiObj[Number(day.timeStatus)] ?? unknownStatus
    return { tips: timeStatusType, bottomTip, times: dateLineOf(day), color, bgImg, shareBg, ...day }
  }
}
