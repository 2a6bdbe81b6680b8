/*
 * Keeps what a distributor has promoted, earned and withdrawn, along with their cards and proof of
 * identity. Sample incomes are derived from sample orders, whose phase decides whether the profit
 * is pending, credited or void. Profit and balance are summed from these lists on each call, so a
 * changed entry shows in the next result without further bookkeeping.
 */
import type { PromotionOrder } from '../../../src/distribution/orders/PromotionOrderListStore'
import { statusConf } from '../../../src/distribution/wallet/authenticationStatus'
import type { IncomeEntry, WithdrawalRecord } from '../../../src/distribution/wallet/records/recordStores'
import type { IdCardInfo } from '../../../src/distribution/wallet/walletService'
import type { SavedCard } from '../../../src/distribution/wallet/withdrawal/WithDrawalStore'
import { promotedOrder } from '../samples/promotedOrders'
import { clock, DAY, HOUR } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import { minus, sumOf } from './money'

export const incomeStatus = { VOID: 0, PENDING: 1, CREDITED: 100 }
export const withdrawalStatus = { UNDER_WAY: 1, PAID: 2, FAILED: 3 }

/**
 * One object shared by customers without an application; replace a distributor's identity rather
 * than changing its fields.
 */
export const NO_APPLICATION: IdCardInfo = { status: Number(statusConf.UNKNOWN) }
export const BLURRED_PHOTO = '身份证照片模糊，请在光线充足处重新拍摄'

export type Income = IncomeEntry & { profit: number; time: number }
export type Withdrawal = WithdrawalRecord & { amount: number }

/** Each list has its newest entry first. */
export interface Distributor {
  orders: PromotionOrder[]
  incomes: Income[]
  withdrawals: Withdrawal[]
  cards: SavedCard[]
  identity: IdCardInfo
}

/**
 * Phases of the five newest sample orders, by place. Later places fall back to 已签收.
 */
const phases = ['已支付', '交付分仓发货', '已发货', '已发货', '已退款']

/**
 * Phases not listed here leave the income pending, as with 已支付 or 已发货.
 */
const incomeStates: Record<string, [status: number, desc: string]> = {
  已签收: [incomeStatus.CREDITED, '已入账'],
  已退款: [incomeStatus.VOID, '已失效']
}

/**
 * The fallback pair applies when the order's phase has no entry in incomeStates, and the
 * description joins the names of the SKUs bought.
 */
function incomeFrom({ buyerName, profit, order }: ReturnType<typeof promotedOrder>, orderTypeDesc: string): Income {
  const [profitStatus, profitStatusDesc] = incomeStates[order.dealPhaseDesc] ?? [incomeStatus.PENDING, '待入账']
  const desc = `${buyerName} 购买了 ${order.skuInfoList.map(({ name }) => name).join('、')}`
  return {
    orderId: order.orderCode,
    orderTypeDesc,
    desc,
    profit,
    profitStatus,
    profitStatusDesc,
    time: order.createdTime
  }
}

const withdrawal = (id: number, amount: number, status: number, daysAgo: number): Withdrawal => ({
  id,
  amount,
  status,
  createdTime: clock.fromStart(-daysAgo * DAY)
})

function seasoned(): Partial<Distributor> {
  // Squaring the place spreads the orders out with age: they lie 2, 5, 14 and 29 hours back at
  // first, and the last, at place 25, 1877 hours.
  const orders = Array.from({ length: 26 }, (_, place) =>
    promotedOrder(place, phases[place] ?? '已签收', clock.fromStart(-(2 + place * place * 3) * HOUR))
  )
  // Of these withdrawals the failed 300 doesn't lower the balance, while the paid 300 and 88.5
  // take 388.5 from it.
  return {
    orders,
    incomes: orders.map((order) => incomeFrom(order, '粉丝消费返佣')),
    withdrawals: [
      withdrawal(3, 300, withdrawalStatus.PAID, 21),
      withdrawal(2, 300, withdrawalStatus.FAILED, 26),
      withdrawal(1, 88.5, withdrawalStatus.PAID, 52)
    ],
    cards: [{ accountName: '林晓雨', mobile: '13800010001', cardNumber: '6200000000000010001' }],
    identity: { status: statusConf.APPROVED, realName: '林晓雨', idNumber: '310115199203150028' }
  }
}

/**
 * The buyer's name is replaced before the income is made because incomeFrom writes it into the
 * description. The order itself isn't added to the orders list, which stays empty.
 */
function beginner(): Partial<Distributor> {
  const own = { ...promotedOrder(0, '已签收', clock.fromStart(-40 * DAY)), buyerName: '陈家明' }
  return { incomes: [incomeFrom(own, '自购返佣')] }
}

const rejected = (): Partial<Distributor> => ({
  identity: { status: statusConf.REJECTED, realName: '周沐阳', idNumber: '440106199811020031', remark: BLURRED_PHOTO }
})

/** The member may withdraw, the regular customer has to prove their name first, and the newcomer has failed to. */
export const distributorOf = perCustomer(({ userId }): Distributor => {
  const samples = {
    [shoppers.member.userId]: seasoned,
    [shoppers.regular.userId]: beginner,
    [shoppers.newcomer.userId]: rejected
  }
  // The sample overrides just the fields it names. For a customer without one, the optional call
  // gives undefined, which spreads to nothing and leaves the defaults.
  return { orders: [], incomes: [], withdrawals: [], cards: [], identity: NO_APPLICATION, ...samples[userId]?.() }
})

/** What has been earned in this much time up to now, credited or not. */
export function profitOf(who: Who, span = Infinity) {
  // Void incomes don't count. The limit is exclusive: with a span of one day, an income exactly 24
  // hours old is left out.
  const counts = ({ profitStatus, time }: Income) => profitStatus !== incomeStatus.VOID && clock.now() - time < span
  return sumOf(distributorOf(who).incomes.filter(counts), ({ profit }) => profit)
}

/** A withdrawal leaves the balance when it is applied for, and comes back if it fails. */
export function balanceOf(who: Who) {
  // Pending incomes add nothing yet, whereas a withdrawal under way is already taken off.
  const { incomes, withdrawals } = distributorOf(who)
  return minus(
    sumOf(incomes, ({ profit, profitStatus }) => (profitStatus === incomeStatus.CREDITED ? profit : 0)),
    sumOf(withdrawals, ({ amount, status }) => (status === withdrawalStatus.FAILED ? 0 : amount))
  )
}

/**
 * Gives undefined when none is under way.
 */
export const openWithdrawalOf = (who: Who) =>
  distributorOf(who).withdrawals.find(({ status }) => status === withdrawalStatus.UNDER_WAY)

/**
 * Name and number from the application are kept, but an omitted remark clears the earlier one, so
 * an approval doesn't carry on the reason of a rejection.
 */
export function reviewIdentity(who: Who, status: number, remark = '') {
  const distributor = distributorOf(who)
  distributor.identity = { ...distributor.identity, status, remark }
}
