import { pictures } from '../../settings'
import { CalendarPickerUtil } from './CalendarPickerUtil'
import { type CountdownDay, CountdownTimeStatus, EventDateType } from './CountdownDay'
import { readDate, weekdayOf, writeDate } from './solarDate'

export interface StatusLook {
  timeStatusType: string
  /** What the date is called. */
  bottomTip: string
  color: string
  /** Ground of a row in the list. */
  bgColor: string
  /** Picture behind the big card and the card that is shared. */
  bgImg: string
  shareBg: string
}

const WHITE = '#FFFFFF'

export const statusLooks: Record<number, StatusLook> = {
  [CountdownTimeStatus.PASSED]: {
    timeStatusType: '已经',
    bottomTip: '起始日',
    color: '#4487CE',
    bgColor: WHITE,
    bgImg: pictures.countdownCardPassed,
    shareBg: pictures.countdownShareBlue
  },
  [CountdownTimeStatus.FUTURE]: {
    timeStatusType: '还有',
    bottomTip: '目标日',
    color: '#28BECA',
    bgColor: WHITE,
    bgImg: pictures.countdownCardFuture,
    shareBg: pictures.countdownShareGreen
  },
  [CountdownTimeStatus.TODAY]: {
    timeStatusType: '就在今天哦',
    bottomTip: '目标日',
    color: '#FF7E11',
    bgColor: '#FFF2E8',
    bgImg: pictures.countdownCardToday,
    shareBg: pictures.countdownShareYellow
  }
}

export const unknownStatus: StatusLook = {
  timeStatusType: '',
  bottomTip: '',
  color: '',
  bgColor: WHITE,
  bgImg: '',
  shareBg: ''
}

/** "2024.02.10 周六" or "甲辰(2024)正月初一 周六". A day beyond the lunar tables shows its solar date. */
export function dateLineOf({ eventTime, eventDateType }: CountdownDay) {
  const date = readDate(eventTime)
  if (!date) return ''
  const lunar = eventDateType !== EventDateType.SOLAR && CalendarPickerUtil.toLunarNames(date)
  const written = lunar ? `${lunar.ganzhi}(${lunar.year})${lunar.month}月${lunar.day}` : writeDate(date, '.')
  return `${written} ${weekdayOf(date)}`
}
