import type { Id } from '../../../src/foundation/util/ids'
import { Refusal } from '../route'
import { lotteries, TURNTABLE } from '../samples/lotteries'
import { perCustomer, shoppers, type Who } from './customers'

export { EGG_MACHINE, GAMES_PAGE, TURNTABLE } from '../samples/lotteries'

export function lotteryOf(defId?: Id) {
  const lottery = lotteries.find((one) => one.defId === Number(defId))
  if (!lottery) throw new Refusal('活动不存在')
  return lottery
}

const samples: Record<string, Record<number, number>> = {
  [shoppers.member.userId]: { [TURNTABLE]: 3, 8207: 1 },
  [shoppers.newcomer.userId]: { 8208: 1 }
}

const heldBy = perCustomer(({ userId }) => ({ ...samples[userId] }))

export const chancesOf = (who: Who, defId?: Id) => heldBy(who)[lotteryOf(defId).defId] ?? 0

/** Gives chances, or uses them with a negative number. */
export function addChances(who: Who, defId?: Id, count = 1) {
  const left = chancesOf(who, defId) + count
  if (left < 0) throw new Refusal('抽奖机会已用完')
  heldBy(who)[Number(defId)] = left
}

/** Adding a device earns a draw on the turntable. `isNews`: the customer hasn't been told of the last one. */
export const deviceDrawsOf = perCustomer(() => ({ isNews: false }))
