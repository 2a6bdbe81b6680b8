/*
 * Lets a customer draw from a lottery and records what was won. A draw passes the checks on time,
 * customer and remaining prizes, then spends a chance, moves the customer's turn on, hands out
 * coins, a coupon or a new chance, and puts the win on top of the list. Turns, wins and chances
 * are kept per customer, while the record ids come from one shared counter.
 */
import type { Id } from '../../../src/foundation/util/ids'
import {
  eggCampaignStatusConfig,
  PRIZES_EXHAUSTED,
  prizeTypeConfig,
  userIdentityConfig
} from '../../../src/games/lottery/LotteryEnums'
import { Refusal } from '../route'
import { prizes, type SampleLottery, type SamplePrize, TURNTABLE } from '../samples/lotteries'
import { clock, DAY, sample } from '../world'
import { bookCoins } from './coins'
import { grantCoupon } from './coupons'
import { customerOf, isMember, perCustomer, shoppers, type Who } from './customers'
import { addChances, lotteryOf } from './lotteryChances'

export interface Win {
  winningRecordId: number
  defId: number
  winTime: number
  prizeInfo: SamplePrize
}

const lastId = sample(() => 660_000)

/**
 * Copies the prize, so that the redeem code stays off the shared sample. Record 660001 would get
 * LD2EFR26N.
 */
function win(defId: number, prize: SamplePrize, winTime: number): Win {
  const winningRecordId = ++lastId.current
  const hasCode = prize.prizeType === prizeTypeConfig.REDEEN_CODE
  const redeemCode = hasCode ? `LD${(winningRecordId * 7919).toString(36).toUpperCase()}` : undefined
  return { winningRecordId, defId, winTime, prizeInfo: { ...prize, redeemCode } }
}

const earlier = [prizes.speaker, prizes.fewCoins, prizes.smallCoupon, prizes.again]

/** The newest first. */
export const winsOf = perCustomer(({ userId }) =>
  userId === shoppers.member.userId
    ? earlier.map((prize, index) => win(TURNTABLE, prize, clock.fromStart(-(index + 1) * 1.3 * DAY)))
    : []
)

export const timesOf = ({ days: [begin, end] }: SampleLottery) => ({
  beginTime: clock.fromStart(begin * DAY),
  endTime: clock.fromStart(end * DAY)
})

/**
 * The beginning belongs to the lottery and the end doesn't: at `endTime` sharp it is over.
 */
export function statusOf(lottery: SampleLottery) {
  const { beginTime, endTime } = timesOf(lottery)
  if (clock.now() < beginTime) return eggCampaignStatusConfig.UN_START
  return clock.now() < endTime ? eggCampaignStatusConfig.IN_PROGRESS : eggCampaignStatusConfig.END
}

function mayDraw(who: Who, { targetUser }: SampleLottery) {
  if (targetUser === userIdentityConfig.NO_CONSUMPTION) return !customerOf(who).hasBought
  return targetUser !== userIdentityConfig.PLUS_CONSUMPTION || isMember(who)
}

/** For each lottery the place of the prize that comes next. They come in turn, so that a few draws show every kind. */
const turnsOf = perCustomer((): Record<number, number> => ({}))

/**
 * Finds the prize by identity, so pass the object from the lottery's own list.
 */
export function setNextPrize(who: Who, defId: number, prize: SamplePrize) {
  turnsOf(who)[defId] = lotteryOf(defId).prizes.indexOf(prize)
}

/** Uses a chance and hands out what it brings. */
export function drawPrize(who: Who, id?: Id) {
  const lottery = lotteryOf(id)
  const { defId } = lottery
  if (statusOf(lottery) !== eggCampaignStatusConfig.IN_PROGRESS) throw new Refusal('不在活动时间内')
  if (!mayDraw(who, lottery)) throw new Refusal('暂不符合参与条件')
  if (lottery.isExhausted) throw new Refusal('奖品已抽完', PRIZES_EXHAUSTED)
  // Throws when no chance is left, so it has to come before the turn moves and anything is handed
  // out.
  addChances(who, defId, -1)
  const turn = turnsOf(who)[defId] ?? 0
  turnsOf(who)[defId] = turn + 1
  // The turn keeps growing and the remainder wraps it: with 8 prizes, turn 9 brings the one at
  // index 1.
  const prize: SamplePrize = lottery.prizes[turn % lottery.prizes.length] ?? prizes.blank
  // A blank has used up the chance and the turn, but leaves no record among the wins.
  if (prize.prizeType === prizeTypeConfig.NOTHING) return prize
  if (prize.prizeType === prizeTypeConfig.PRIZE_OPPORTUNITY) addChances(who, defId)
  if (prize.coins) bookCoins(who, { name: '抽奖获得', points: prize.coins })
  if (prize.cmpnId) grantCoupon(who, prize.cmpnId)
  const won = win(defId, prize, clock.now())
  winsOf(who).unshift(won)
  return won.prizeInfo
}
