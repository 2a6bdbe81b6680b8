/*
 * Derives a customer's coin balance from a ledger of movements instead of storing it. The ledger
 * is built from the samples on first use, and reading and booking then share that one array, so a
 * booked entry counts at once.
 */
import { Refusal } from '../route'
import { clock, DAY } from '../world'
import { perCustomer, shoppers, type Who } from './customers'

/** One coin pays one yuan. */
export interface CoinEntry {
  name: string
  date: number
  /** Earned above 0, spent below. */
  points: number
  orderCode?: string
}

export const SIGN_IN = '每日签到'

/**
 * Rows run from newest to oldest because ledgerOf keeps their order. The member's add up to 3680.
 */
const samples: Record<string, [name: string, daysAgo: number, points: number, orderCode?: string][]> = {
  [shoppers.member.userId]: [
    ['完成任务', 0, 25],
    [SIGN_IN, 1, 1],
    [SIGN_IN, 2, 1],
    ['浏览会场', 5, 10],
    ['购物抵扣', 12, -100, 'LD8800900312'],
    ['兑换优惠券', 18, -30],
    ['评价晒单', 30, 50],
    [SIGN_IN, 35, 1],
    [SIGN_IN, 36, 1],
    ['完善资料', 48, 20],
    ['购物返澜币', 64, 3200, 'LD8800700158'],
    ['关注微信公众号', 100, 1],
    ['开通会员赠送', 165, 500]
  ],
  [shoppers.regular.userId]: [
    ['购物返澜币', 20, 100],
    ['完善资料', 45, 20]
  ]
}

/** The newest first. Every balance is its sum. */
export const ledgerOf = perCustomer(({ userId }): CoinEntry[] =>
  (samples[userId] ?? []).map(([name, daysAgo, points, orderCode]) => ({
    name,
    date: clock.fromStart(-daysAgo * DAY),
    points,
    orderCode
  }))
)

const total = (entries: CoinEntry[]) => entries.reduce((sum, { points }) => sum + points, 0)

export const coinsOf = (who: Who) => total(ledgerOf(who))

export function coinsEarnedToday(who: Who) {
  // setHours returns the timestamp of the last local midnight. Spending is filtered out below, so
  // it doesn't lower the day's earnings.
  const midnight = new Date(clock.now()).setHours(0, 0, 0, 0)
  return total(ledgerOf(who).filter(({ date, points }) => date >= midnight && points > 0))
}

/** Earns coins, or spends them with a negative number. */
export function bookCoins(who: Who, entry: Omit<CoinEntry, 'date'>) {
  // Checked before writing, so a refusal leaves the ledger unchanged. From 120 coins, -120 passes
  // and -121 is refused.
  if (coinsOf(who) + entry.points < 0) throw new Refusal('澜币余额不足')
  if (entry.points) ledgerOf(who).unshift({ ...entry, date: clock.now() })
}
