import { TimeFormatUtil } from '../../../foundation/util/TimeFormatUtil'
import { pad2 } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'
import type { HeldCoupons } from '../heldCoupons'
import type { CouponPackInfoReply } from '../packInfo'

/** DONE is sold out, COMMON can be claimed now. */
export const status = { DONE: -1, COMMON: 0, RECEIVED: 1, TIMEOUT: 4, NOSTART: 5 } as const
export const tabStatus = { START: 1, NOSTART: 2 } as const

export interface CouponTimingItem {
  couponDefId: number
  desc?: string
  couponAmount?: number
  beginTime: number
  endTime: number
  startText: string
  endText: string
  itemStatus?: (typeof status)[keyof typeof status]
}

interface Hour {
  /** When it begins. */
  timeStamps: number
  tabText: string
  itemList: CouponTimingItem[]
}

export interface CouponTimingTab extends Hour {
  tabStatus: (typeof tabStatus)[keyof typeof tabStatus]
  tabStatusText: string
}

const MOST_TABS = 3
const started = { tabStatus: tabStatus.START, tabStatusText: '热抢中' }
const coming = { tabStatus: tabStatus.NOSTART, tabStatusText: '即将开抢' }

const timeText = (time: number) => TimeFormatUtil.formatTime(time, 'YYYY-MM-DD hh:mm')
const startOfHour = (time: number) => new Date(time).setMinutes(0, 0, 0)
const isNow = (hour: Hour | undefined, now: number) => hour?.timeStamps === startOfHour(now)

function statusOf({ itemStatus, beginTime, endTime }: CouponTimingItem, hour: Hour, now: number) {
  if (itemStatus === status.RECEIVED || itemStatus === status.DONE) return itemStatus
  if (endTime < now) return status.TIMEOUT
  if (isNow(hour, now)) return status.COMMON
  return beginTime > now ? status.NOSTART : itemStatus
}

/** Sorts the coupons of a pack into the hours at which they begin. `now` is the device's time, in whole seconds. */
export class CouponTimingHandler {
  private list: CouponTimingItem[] = []

  getCouponPackUiObj(reply?: CouponPackInfoReply | null) {
    if (!reply) return null
    this.list = (reply.couponDefList ?? []).flatMap((definition) => {
      const {
        couponDefId,
        couponName: desc,
        couponAmount,
        beginTimeStamp: beginTime,
        endTimeStamp: endTime
      } = definition
      if (!beginTime || !endTime || endTime < beginTime) return []
      const texts = { desc, startText: timeText(beginTime), endText: timeText(endTime) }
      return { couponDefId: Number(couponDefId), couponAmount, beginTime, endTime, ...texts }
    })
    return { newList: this.list, ruleList: reply.ruleList ?? [] }
  }

  getCouponReceivedParams() {
    return this.list.map(({ couponDefId }) => couponDefId).join(',') || null
  }

  updateCouponPackUI(held: HeldCoupons) {
    for (const coupon of this.list) {
      const count = Number(held[coupon.couponDefId])
      if (count > 0) coupon.itemStatus = status.RECEIVED
      else if (count === status.DONE) coupon.itemStatus = status.DONE
    }
  }

  /** Every hour that has coupons, the earliest first. */
  getSplicingList() {
    const hours: Hour[] = []
    for (const coupon of [...this.list].sort((a, b) => a.beginTime - b.beginTime)) {
      const begin = new Date(coupon.beginTime)
      const tabText = readable`${pad2(begin.getDate())}日${pad2(begin.getHours())}点`
      if (!isNow(hours.at(-1), coupon.beginTime))
        hours.push({ timeStamps: startOfHour(coupon.beginTime), tabText, itemList: [] })
      hours.at(-1)?.itemList.push(coupon)
    }
    return hours
  }

  /** The current hour while it has a coupon left, and those to come. When all are past, the last one. */
  getNowSelctList(now: number): CouponTimingTab[] {
    const hours = this.getSplicingList()
    const ahead = hours.filter((hour) =>
      isNow(hour, now) ? this.checkCouponListBeoverdue(hour.itemList, now) : hour.timeStamps > now
    )
    return (ahead.length ? ahead.slice(0, MOST_TABS) : hours.slice(-1)).map((hour) => ({
      ...hour,
      ...(hour.timeStamps <= now ? started : coming),
      itemList: hour.itemList.map((coupon) => ({ ...coupon, itemStatus: statusOf(coupon, hour, now) }))
    }))
  }

  /** Whether one of the coupons has NOT ended yet. */
  checkCouponListBeoverdue(list: CouponTimingItem[], now: number) {
    return list.some(({ endTime }) => endTime > now)
  }

  /** What a tick of the clock makes of the shown tabs, and whether they have to be chosen anew or will change no more. */
  getTick(tabs: CouponTimingTab[], now: number): { tabs: CouponTimingTab[]; next?: 'rebuild' | 'stop' } {
    const [first, ...later] = tabs
    if (!first) return { tabs, next: 'stop' }
    const itemList = first.itemList.map((coupon) =>
      coupon.endTime < now && coupon.itemStatus !== status.RECEIVED ? { ...coupon, itemStatus: status.TIMEOUT } : coupon
    )
    // The phone may have slept since the last tick, and all through an hour.
    const hasBegun = (hour?: Hour) => hour !== undefined && hour.timeStamps <= now
    const begins = hasBegun(first) && first.tabStatus !== tabStatus.START
    const ticked = [{ ...first, ...(begins && started), itemList }, ...later]
    if (begins || hasBegun(later[0])) return { tabs: ticked, next: 'rebuild' }
    if (itemList.some(({ endTime }) => endTime >= now)) return { tabs: ticked }
    return { tabs: ticked, next: later.length ? 'rebuild' : 'stop' }
  }
}
