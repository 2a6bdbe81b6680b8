/*
 * Builds the texts and buttons of the confirm dialog from plain values, for joining a draw and for
 * the start reminder. Beside the texts, each result carries a tag, `offer` or `pointType`, so that
 * callers can tell the cases apart without comparing titles.
 */
import { lancoinLotteryConfirmType } from '../../foundation/enums/WidgetEnums'
import { readable } from '../../foundation/util/unreadable'
import type { LancoinLotteryRow } from './huntRows'

/** What the confirm dialog shows. */
export interface LancoinLotteryConfirmDetail {
  title: string
  message: string
  /** The buttons, from left to right. */
  getButtonDesc: string[]
  /** The product, shown when it has both. */
  name?: string
  imgUrl?: string
  showLancoin?: boolean
  tovraCoin?: number
}

interface JoinTerms {
  neverJoin: boolean
  showOnlyOne: boolean
  /** The shopper's coins. */
  tovraCoin: number
}

export interface JoinDetail extends LancoinLotteryConfirmDetail {
  offer: 'free' | 'enough' | 'tooFewCoins'
}

/**
 * The free offer is tested before the balance, so it holds even with 0 coins. At a cost of 100, a
 * shopper with 100 coins has enough, and one with 30 is told that 70.0 are lacking.
 */
export function joinDetailOf(row: LancoinLotteryRow, { neverJoin, showOnlyOne, tovraCoin }: JoinTerms): JoinDetail {
  const cost = row.plusPoints ?? 0
  const question = {
    name: row.name,
    imgUrl: row.imgUrl,
    tovraCoin,
    showLancoin: !neverJoin,
    message: showOnlyOne ? '参与后将不可参加本期其他夺宝活动' : '',
    getButtonDesc: ['我再想想', '确定参与']
  }
  if (neverJoin) return { ...question, offer: 'free', title: '确认免费参与该商品夺宝？' }
  if (cost <= tovraCoin) return { ...question, offer: 'enough', title: readable`确定消耗${cost}澜币参与该商品夺宝？` }
  // The keys after the spread replace the common message and buttons, so the warning about joining
  // only one hunt gives way to the missing amount.
  return {
    ...question,
    offer: 'tooFewCoins',
    title: '抱歉，你的澜币不足',
    message: readable`你还需${(cost - tovraCoin).toFixed(1)}个澜币才可参与该商品夺宝`,
    getButtonDesc: ['取消', '去赚澜币']
  }
}

interface ReminderDetail extends LancoinLotteryConfirmDetail {
  /** The statistics' number for the question. A shopper who has subscribed is asked none. */
  pointType?: 1 | 2 | 3
}

interface ReminderTerms {
  startSubscribe: boolean
  /** The host's notifications are off. */
  needOpenSwitch: boolean
  /** One of lancoinLotteryConfirmType. */
  opener?: number
}

/**
 * An existing subscription outranks all else and leaves a single button. The opener matters only
 * while the notifications are off.
 */
export function reminderDetailOf({ startSubscribe, needOpenSwitch, opener }: ReminderTerms): ReminderDetail {
  if (startSubscribe)
    return {
      title: '活动还未开始',
      message: '您已开启活动提醒，活动开始后会第一时间通知您',
      getButtonDesc: ['我知道了']
    }
  const question = { title: '开启提醒', getButtonDesc: ['取消', '去开启'] }
  if (!needOpenSwitch)
    return { ...question, pointType: 1, message: '活动暂未开始，你可开启活动提醒，先人一步，参与夺宝活动' }
  if (opener === lancoinLotteryConfirmType.UNSTART_WARNING_BAR)
    return { ...question, pointType: 3, message: '暂未开启“促销活动”通知，无法成功提醒到您，先去开启吧' }
  return { ...question, pointType: 2, message: '活动暂未开始，你可开启“促销活动”通知，先人一步，参与夺宝活动' }
}
