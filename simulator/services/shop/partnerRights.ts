/*
 * Lets a customer exchange coins for a partner's right in two moves: `lockStock` sets a piece
 * aside for five minutes, and `fromLockedStock` turns that lock into an order. Running locks are
 * taken off the stock that others see. They end by the clock alone, being filtered whenever they
 * are read, so no timer is needed. Once the order is paid, `rechargeOf` reports the recharge as
 * done.
 */
import { orderStatusTypes, thirdOrderStatus } from '../../../src/foundation/enums/OrderEnums'
import { thirdOrderInfo, virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import { type RightJumpResult, RightJumpShowType } from '../../../src/membership/rights/records'
import type { OrderRecord } from '../../../src/orders/orderRecords'
import { Refusal } from '../route'
import { type PartnerRight, partnerRights } from '../samples/partnerRights'
import { clock, MINUTE, sample } from '../world'
import { coinsOf } from './coins'
import type { Who } from './customers'
import { type Id, skuOf } from './goods'
import { minus } from './money'
import { type Order, ordersOf } from './orders'

/** A piece that is set aside until it is ordered. */
interface Lock extends Who {
  campaignId: number
  instanceId: number
  /**
   * The lock has ended when the clock reaches this moment, not after it.
   */
  until: number
}

const LOCK_LASTS = 5 * MINUTE
const DAILY_LIMIT = 2

/**
 * Ended locks stay in the list, since new ids are counted from its length.
 */
const locks = sample((): Lock[] => [])

/**
 * Ids may arrive as text, hence `Number`. A missing id becomes NaN, which equals no campaign.
 */
export const findRight = (campaignId?: Id | null): PartnerRight | undefined =>
  Object.values(partnerRights).find((one) => one.campaignId === Number(campaignId))

export function rightOf(campaignId?: Id) {
  const right = findRight(campaignId)
  if (!right) throw new Refusal('活动不存在')
  return right
}

const locksOn = ({ campaignId }: PartnerRight) =>
  locks.current.filter((lock) => lock.campaignId === campaignId && clock.now() < lock.until)

export const lockOf = (who: Who, right: PartnerRight) => locksOn(right).find(({ userId }) => userId === who.userId)

/**
 * A stock of 3 with two running locks leaves 1. The customer's own lock counts too.
 */
export const rightsLeft = (right: PartnerRight) => skuOf(right.good.skuId).stock - locksOn(right).length

/**
 * The campaign is read from the first line. Closed orders are left out, so a cancelled exchange
 * gives back its place in the daily limit.
 */
const ordersFor = (who: Who, { campaignId }: PartnerRight) =>
  ordersOf(who).filter(
    ({ lines, status }) => lines[0]?.campaign?.campaignId === campaignId && status !== orderStatusTypes.ORDER_CLOSE
  )

export const unpaidOrderOf = (who: Who, right: PartnerRight) =>
  ordersFor(who, right).find(({ status }) => status === orderStatusTypes.ORDER_WAIT_PAY)

/** Why the customer can't have the right now. */
export function obstacleOf(who: Who, right: PartnerRight): (RightJumpResult & { msg: string }) | undefined {
  const { TOAST_NO_EXCHANGE, TOAST_NO_NUMBER, TOAST_NO_DAY_NUMBER, SHOW_ORIGINAL } = RightJumpShowType
  // Midnight in local time, in milliseconds like `createdTime`.
  const midnight = new Date(clock.now()).setHours(0, 0, 0, 0)
  const today = ordersFor(who, right).filter(({ createdTime }) => createdTime >= midnight)
  const lacking = minus(right.coins, coinsOf(who))
  // The first obstacle found is the one told, so a lack of coins comes up when nothing else stands
  // in the way. With a price of 300 and 180 coins, 120 are lacking.
  if (skuOf(right.good.skuId).isOffShelf) return { showType: TOAST_NO_EXCHANGE, msg: '该权益已下架' }
  if (rightsLeft(right) < 1) return { showType: TOAST_NO_NUMBER, msg: '来晚一步，已经兑完啦' }
  if (today.length >= DAILY_LIMIT) return { showType: TOAST_NO_DAY_NUMBER, msg: '今日兑换次数已用完，明天再来吧' }
  if (lacking > 0) return { showType: SHOW_ORIGINAL, msg: `你还需要${lacking}个澜币才可兑换` }
}

/** Who holds a lock keeps it. Answers its id. */
export function lockStock(who: Who, right: PartnerRight) {
  // This comes before the obstacles: the customer's own lock may hold the last piece, and
  // `obstacleOf` would then call the right sold out.
  const held = lockOf(who, right)
  if (held) return held.instanceId
  const obstacle = obstacleOf(who, right)
  if (obstacle) throw new Refusal(obstacle.msg)
  // The first lock gets 6000001, the second 6000002.
  const instanceId = 6_000_001 + locks.current.length
  locks.current.push({ userId: who.userId, campaignId: right.campaignId, instanceId, until: clock.now() + LOCK_LASTS })
  return instanceId
}

/** The order of a right takes the place of its lock. Any other order is placed as it is. */
export function fromLockedStock(who: Who, campaignId: Id | null | undefined, place: () => Order) {
  const right = findRight(campaignId)
  if (!right) return place()
  const lock = lockOf(who, right)
  if (!lock) throw new Refusal('兑换资格已失效，请重新兑换', 603)
  // The lock ends after the order is placed. If `place` throws, the lock keeps running and the
  // customer can try again in the time left.
  const order = place()
  lock.until = clock.now()
  return order
}

const rechargeTypes: Record<number, number | undefined> = {
  [virtualTypeConfig.CALLS_CARD]: thirdOrderInfo.MOBILE_RECHARGE,
  [virtualTypeConfig.POINT_CARD]: thirdOrderInfo.CARD_RECHARGE
}

/** The partner delivers as soon as it is paid. */
export function rechargeOf({ lines: [line], rechargeAccount, payments }: Order): OrderRecord['thirdOrderInfo'] {
  if (!line?.campaign?.coins) return undefined
  // Sub types outside the table count as a recharge of an account.
  const rechargeType = rechargeTypes[line.sku.subType ?? 0] ?? thirdOrderInfo.ACCOUNT_RECHARGE
  const isPaid = payments.length > 0
  return {
    rechargeType,
    rechargeAccount,
    thirdProdName: line.sku.name,
    thirdOrderStatus: isPaid ? thirdOrderStatus.SUCCESS : thirdOrderStatus.UNKOWN,
    cardAccount: isPaid && rechargeType === thirdOrderInfo.CARD_RECHARGE ? '620088*******' : undefined
  }
}
