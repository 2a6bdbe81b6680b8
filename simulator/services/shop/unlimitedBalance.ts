import { clock, DAY } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import { sumOf } from './money'

/** As the service names its three lists. */
export const movements = { income: 1, spending: -1, expiry: 3 } as const

/** Yuan; below 0 for what was spent or has expired. */
export interface BalanceEntry {
  type: (typeof movements)[keyof typeof movements]
  name: string
  points: number
  /** The coupon that was bought, else the plan. */
  orderId: string
  expiredDate: number
}

/** Money that comes with a purchase and waits to be activated. */
export interface Plan {
  planId: number
  name: string
  amount: number
  isActivated: boolean
  endTime: number
}

export const SAMPLE_PLAN = 6588

type Sample = [type: BalanceEntry['type'], name: string, points: number, orderId: string, endsInDays: number]

const { income, spending, expiry } = movements

const samples: Sample[] = [
  [spending, '兑换智能音箱无门槛券', -100, 'LD71081000106', 2],
  [income, '购洗烘套装赠畅思余额', 300, '6588', 120],
  [spending, '兑换恒温电水壶无门槛券', -30, 'LD71081000112', -10],
  [income, '购十字门冰箱赠畅思余额', 88, '6570', 45],
  [expiry, '春季焕新余额到期', -20, '6512', -60],
  [spending, '兑换净水滤芯无门槛券', -80, 'LD71081000118', -75],
  [income, '春季焕新赠畅思余额', 100, '6512', -60]
]

/** The newest first. The balance is its sum. */
export const balanceEntriesOf = perCustomer(({ userId }): BalanceEntry[] =>
  (userId === shoppers.member.userId ? samples : []).map(([type, name, points, orderId, days]) => ({
    ...{ type, name, points, orderId },
    expiredDate: clock.fromStart(days * DAY)
  }))
)

export const balanceOf = (who: Who) => sumOf(balanceEntriesOf(who), ({ points }) => points)

/** The member has activated the plan, the regular customer not yet, and the newcomer has none. */
export const plansOf = perCustomer(({ userId }): Plan[] => {
  if (userId === shoppers.newcomer.userId) return []
  const isActivated = userId === shoppers.member.userId
  return [
    { planId: SAMPLE_PLAN, name: '购洗烘套装赠畅思余额', amount: 300, isActivated, endTime: clock.fromStart(90 * DAY) }
  ]
})
