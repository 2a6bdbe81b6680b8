import { campaignChanceEnum } from '../../../src/foundation/enums/TopicBattleEnums'
import { prizeTypeConfig } from '../../../src/games/lottery/LotteryEnums'
import { getPrizeShowName } from '../../../src/games/lottery/prizes'
import type { TopicBattleWinner } from '../../../src/games/topic/records'
import { people } from '../../people'
import { topics } from '../samples/topics'
import { clock, HOUR } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import { addChances, chancesOf, TURNTABLE } from './lotteryChances'
import { type Win, winsOf } from './lotteryDraws'
import { argumentBy, type Battle, hasWon, stranger } from './topics'

/** A battle's winners draw on the turntable, under a campaign number of the battle's own. */
const CAMPAIGN_OFFSET = 3100
export const campaignIdOf = ({ topic }: Battle) => topic.id + CAMPAIGN_OFFSET

interface Grant {
  time: number
  /** How many chances the customer held with it. */
  held: number
}

/** By topic. A chance is handed over when its owner first looks at the result. */
const grantsOf = perCustomer(() => new Map<number, Grant>())

const hasDrawnEarlier = ({ topic }: Battle, who: Who) =>
  topic === topics.ended && who.userId === shoppers.regular.userId

/** A further draw only gives the chance back. */
const isTurntablePrize = ({ defId, prizeInfo }: Win) =>
  defId === TURNTABLE && prizeInfo.prizeType !== prizeTypeConfig.PRIZE_OPPORTUNITY

function winFrom(battle: Battle, who: Who) {
  if (hasDrawnEarlier(battle, who)) return { winTime: battle.endTime + 39 * HOUR, prizeName: '50澜币' }
  const since = grantsOf(who).get(battle.topic.id)?.time ?? Infinity
  const win = winsOf(who).findLast((one) => isTurntablePrize(one) && one.winTime >= since)
  return win && { winTime: win.winTime, prizeName: getPrizeShowName(win.prizeInfo.prizeName) }
}

/** One of campaignChanceEnum. */
export function chanceIn(battle: Battle, who?: Who) {
  if (!who || !hasWon(battle, who) || !argumentBy(battle, who)) return campaignChanceEnum.NOT
  if (winFrom(battle, who)) return campaignChanceEnum.USED
  const grant = grantsOf(who).get(battle.topic.id)
  if (grant) return chancesOf(who, TURNTABLE) < grant.held ? campaignChanceEnum.USED : campaignChanceEnum.HAS
  addChances(who, TURNTABLE)
  grantsOf(who).set(battle.topic.id, { time: clock.now(), held: chancesOf(who, TURNTABLE) })
  return campaignChanceEnum.HAS
}

const prizeNames = ['20澜币', '30元优惠券', '50澜币', '20澜币', '智能音箱']

/** Strangers have drawn only in the battle that was over from the start. */
const strangersWins = ({ topic, endTime }: Battle) =>
  Array.from({ length: topic === topics.ended ? 22 : 0 }, (_, index) => {
    const { userName, userImg } = stranger(index)
    const prizeInfo = { prizeName: prizeNames[index % prizeNames.length] }
    const winTime = Math.round(endTime + (42 - index * 1.873) * HOUR)
    return { userId: userName, userName, userHeadImg: userImg, prizeInfo, winTime }
  })

/** The newest first. */
export function winnersOf(battle: Battle, reader?: Who): TopicBattleWinner[] {
  const known = people.flatMap(({ userId, nickName: userName, headImg: userHeadImg }) => {
    const win = winFrom(battle, { userId })
    if (!win) return []
    const { winTime, prizeName } = win
    return { userId, userName, userHeadImg, isOwn: userId === reader?.userId, prizeInfo: { prizeName }, winTime }
  })
  return [...known, ...strangersWins(battle)].sort((a, b) => b.winTime - a.winTime)
}
