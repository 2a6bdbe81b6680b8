/*
 * Turns withdrawal records and income entries into the one shape that both lists draw. The
 * functions only compute from their argument, so wording and flags can be tested without a page.
 */
import { TimeFormatter } from '../../../foundation/util/TimeFormatter'
import { readable } from '../../../foundation/util/unreadable'
import { asSent, timeAsSent } from '../../asSent'
import type { IncomeEntry, WithdrawalRecord } from './recordStores'

/** One movement of money, as both lists draw it. */
export interface RecordLine {
  title: string
  desc: string
  amount: string
  state: string
  /** No money has come of it. */
  isVoid: boolean
  isUnderWay: boolean
}

const FAILED = 3

/**
 * Holds the final states only. A status that isn't in here counts as under way, so 0 and 5 both
 * read '进行中'.
 */
const endings = new Map([
  [2, '交易成功'],
  [FAILED, '交易失败']
])

export const withdrawalLineOf = ({ amount, status, createdTime }: WithdrawalRecord): RecordLine => ({
  title: '零钱提现',
  desc: timeAsSent(createdTime, TimeFormatter.stringifyData),
  amount: readable`+${asSent(amount)}`,
  state: endings.get(status) ?? '进行中',
  isVoid: status === FAILED,
  isUnderWay: !endings.has(status)
})

/**
 * Only a profit above zero gets a plus: '12.50' reads '+12.50', -3 keeps its own minus, and null
 * counts as 0 and reads '--'. A `profitStatus` of 100 sets neither flag.
 */
export const incomeLineOf = (entry: IncomeEntry): RecordLine => ({
  title: asSent(entry.orderTypeDesc, ''),
  desc: asSent(entry.desc, ''),
  amount: (Number(entry.profit) > 0 ? '+' : '') + asSent(entry.profit),
  state: asSent(entry.profitStatusDesc, ''),
  isVoid: entry.profitStatus === 0,
  isUnderWay: entry.profitStatus === 1
})
