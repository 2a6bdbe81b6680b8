/*
 * Keeps a ledger of growth movements per customer and derives the grade from its sum. growthOf
 * finds the grade reached and the next one, and reachNextGrade books the difference between them
 * as a new entry, so the grade rises without being set.
 */
import type { GradeInfo, GrowthInfo, GrowthValueDetail } from '../../../src/membership/grades/growthService'
import { clock, DAY } from '../world'
import { perCustomer, shoppers, type Who } from './customers'

/**
 * Must ascend, and each grade must equal its index, because growthOf finds the next one at grade +
 * 1.
 */
export const grades: GradeInfo[] = [
  { grade: 0, gradeName: '普通', gradeValue: 0 },
  { grade: 1, gradeName: '白银', gradeValue: 2000 },
  { grade: 2, gradeName: '黄金', gradeValue: 10000 },
  { grade: 3, gradeName: '白金', gradeValue: 30000 }
]

type Movement = [eventName: string, growthValue: number]

const season: Movement[] = [
  ['订单签收', 399],
  ['粉丝消费', 1299],
  ['订单签收', 2699],
  ['退货扣减', -159],
  ['粉丝消费', 89],
  ['粉丝消费', 249]
]

/**
 * The member's movements add up to 18727, which is grade 2, and the regular customer's to 5798,
 * grade 1.
 */
const samples: Record<string, Movement[]> = {
  [shoppers.member.userId]: [...season, ...season, ...season, ['历史消费计入', 4999]],
  [shoppers.regular.userId]: [
    ['订单签收', 399],
    ['历史消费计入', 5399]
  ]
}

/** The newest first. The growth value is its sum. */
export const growthLedgerOf = perCustomer(({ userId }): GrowthValueDetail[] =>
  (samples[userId] ?? []).map(([eventName, growthValue], place) => ({
    eventName,
    growthValue,
    eventTime: clock.fromStart(-Math.round((place + 0.3) * 9.137 * DAY))
  }))
)

export function growthOf(who: Who): GrowthInfo {
  const growthValue = growthLedgerOf(who).reduce((sum, entry) => sum + entry.growthValue, 0)
  // The last threshold not above the value wins, so exactly 2000 is grade 1. A negative sum falls
  // back to 0.
  const grade = grades.findLast(({ gradeValue }) => gradeValue <= growthValue)?.grade ?? 0
  const next = grades[grade + 1]
  // At the top grade the next is reported as -1 with a value of 0.
  return { grade, growthValue, nextGrade: next?.grade ?? -1, nextGrowthValue: next?.gradeValue ?? 0 }
}

/** A fan spends just what the next grade takes. */
export function reachNextGrade(who: Who) {
  const { growthValue, nextGrowthValue } = growthOf(who)
  // From 5798 to 10000, 4202 are missing. At the top grade the result is negative and nothing is
  // booked.
  const missing = nextGrowthValue - growthValue
  if (missing > 0) growthLedgerOf(who).unshift({ eventName: '粉丝消费', eventTime: clock.now(), growthValue: missing })
}
