import { signDayType } from '../../../foundation/enums/LancoinZoneEnums'
import { type DateCell, TimeFormatUtil } from '../../../foundation/util/TimeFormatUtil'
import { formatTimeStamp } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'

const { COMMON, DOUBLE, SEVEN, LOTTERY, SEVEN_LOTTERY, DOUBLE_LOTTERY } = signDayType

export type DayType = (typeof signDayType)[keyof typeof signDayType]

/** Sign-ins are counted within a month, whether or not they follow each other. */
const DOUBLING_DAY = 3
const GIFT_DAY = 7

export interface SignRewardInfo {
  /** A jump record: where the reward is collected. */
  actionURL?: string
  points: number
  /** The day is signed. */
  result: boolean
  past: boolean
  lastDayOfMonth: boolean
  /** Which sign-in of the month this is. */
  cumulativeDays: number
}

/** One cell of the strip. */
export interface SignDayItem extends Pick<SignRewardInfo, 'actionURL' | 'points' | 'result' | 'past'> {
  dayText: string
  dayType: DayType
  canClick: boolean
  jumpBanTips: string
}

export interface MonthSignRecord {
  date: number | string
  points: number
  result: boolean
  lastDayOfMonth: boolean
}

export interface CalendarCell extends DateCell {
  lastDayOfMonth?: boolean
  result?: boolean
  points?: string
  dayType?: DayType
}

function dayTypeOf(count: number, isLastDay: boolean): DayType {
  if (count === DOUBLING_DAY) return isLastDay ? DOUBLE_LOTTERY : DOUBLE
  if (count === GIFT_DAY) return isLastDay ? SEVEN_LOTTERY : SEVEN
  return isLastDay ? LOTTERY : COMMON
}

const dayTexts: Partial<Record<DayType, string>> = {
  [SEVEN]: '7天惊喜礼包',
  [SEVEN_LOTTERY]: '惊喜礼+大转盘',
  [DOUBLE_LOTTERY]: '大转盘',
  [LOTTERY]: '大转盘'
}

export function signDayOf({ cumulativeDays, lastDayOfMonth, ...reward }: SignRewardInfo): SignDayItem {
  const dayType = dayTypeOf(cumulativeDays, lastDayOfMonth)
  return {
    ...reward,
    dayType,
    dayText: dayTexts[dayType] ?? readable`${cumulativeDays}天`,
    canClick: cumulativeDays === GIFT_DAY || Boolean(lastDayOfMonth),
    jumpBanTips: lastDayOfMonth ? '每月最后一天签到，才能开启大转盘哦' : '每月累计签到7天，才能领取惊喜礼包哦'
  }
}

/** The strip's title names the next reward, and in a month's last week the wheel. */
export function getSignInText(continueDays: number, time: number) {
  const { year, month, date } = formatTimeStamp(time)
  const daysLeft = new Date(year, month, 0).getDate() - date
  if (daysLeft < 7 || continueDays >= GIFT_DAY) return '月末签到大转盘，开启下月好运'
  return continueDays < DOUBLING_DAY
    ? readable`本月再来${DOUBLING_DAY - continueDays}天可得翻倍澜币`
    : readable`本月再来${GIFT_DAY - continueDays}天可得惊喜礼`
}

export const monthOf = (time: number) => TimeFormatUtil.formatTime(time, 'YYYY.MM')

/** The weeks of a month with its sign-ins, which come in the order in which they were made. */
export function calendarOf(time: number, records: readonly (MonthSignRecord | null)[]) {
  const signed = new Map<number, Partial<CalendarCell>>()
  for (const [place, record] of records.entries()) {
    if (!record) continue
    const { date, points, result, lastDayOfMonth } = record
    const dayType = dayTypeOf(place + 1, lastDayOfMonth)
    signed.set(formatTimeStamp(date).date, { result, lastDayOfMonth, dayType, points: readable`+${points}` })
  }
  return TimeFormatUtil.getMonthDateList<CalendarCell>(time, ({ item, monthTotalDays }) => {
    const wheelDay = { lastDayOfMonth: true, result: false, points: '待领取', dayType: LOTTERY }
    Object.assign(item, item.dateNum === monthTotalDays && wheelDay, signed.get(item.dateNum))
  })
}
