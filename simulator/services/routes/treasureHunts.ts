/*
 * Answers the requests of the lottery pages: a hunt with its loots, joining, the lists of hunts,
 * the winners and the start reminders. Handlers look up hunts and loots by the ids in the request
 * and read each person's entries through the shop module, which holds the state, while this code
 * turns it into the records that the app expects. What an entry has won is held back until its
 * hunt counts as drawn, so both the lists and the winners go through isDrawn.
 */
import {
  activityListAllStatus,
  activityListTab,
  activityListMineStatus as mineStatus
} from '../../../src/foundation/enums/LancoinLotteryEnums'
import { LancoinLotteryHandInType, LancoinLotteryStatus as Status } from '../../../src/foundation/enums/WidgetEnums'
import { stringify } from '../../../src/foundation/util/time'
import type { LancoinLotteryActivityRecord } from '../../../src/games/treasureHunt/lists/LancoinLotteryActivityListStore'
import { people } from '../../people'
import { portable } from '../catalog'
import { pageOf, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import type { Loot } from '../samples/treasureHunts'
import type { Who } from '../shop/customers'
import { stranger } from '../shop/groups'
import {
  type Entry,
  entriesOf,
  type Hunt,
  hasUsedOnlyJoin,
  huntOf,
  hunts,
  joinHunt,
  lootOf,
  remindersOf,
  statusOf
} from '../shop/treasureHunts'
import { clock } from '../world'

const START_REMINDER = 9

const entryOf = (who: Who | undefined, { id }: Loot) => who && entriesOf(who).get(id)
/**
 * An entry has its own code besides those from helpers, so two helpCodes make 3, and no entry
 * makes 0.
 */
const codeCount = (entry?: Entry) => (entry ? entry.helpCodes + 1 : 0)
/**
 * Cuts the last three characters, which drops the seconds only while stringify ends its text with
 * them.
 */
const drawTimeOf = ({ drawTime }: Hunt) => stringify(drawTime).slice(0, -':00'.length)
const isDrawn = (hunt: Hunt) => statusOf(hunt) === Status.AWARDED
/**
 * Redeemed and expired prizes count as won too: just 'lost' and a missing entry don't.
 */
const hasWon = (entry?: Entry) => entry !== undefined && entry.luck !== 'lost'

const others = (first: number, length: number) =>
  Array.from({ length }, (_, index) => {
    const { name, headImg } = stranger(first + index)
    return { userId: 20000 + index, nickName: name, imgUrl: headImg }
  })

function itemOf(loot: Loot, who?: Who) {
  const { id, good, price, coins, crowd } = loot
  // Without a user there is no entry: joinType and codeNum become 0 and helpCodeNum stays
  // undefined. The joinNum adds the people who have entered to the loot's crowd, so 300 and 2 make
  // 302.
  const entry = entryOf(who, loot)
  return {
    id,
    instanceId: id + 500_000,
    name: good.name,
    desc: `${coins}澜币即可参与`,
    imgUrl: good.img,
    price,
    oldPrice: good.price,
    plusPoints: coins,
    joinNum: crowd + people.filter((person) => entryOf(person, loot)).length,
    joinType: entry ? 1 : 0,
    codeNum: codeCount(entry),
    helpCodeNum: entry?.helpCodes,
    helpThreshold: 2,
    shareTitle: `帮我助力，${price}元带走${good.name}`,
    shareImgUrl: good.img
  }
}

function cluster({ query, user }: ServiceRequest) {
  const hunt = huntOf(query.clusterId)
  const { PARTICIPATE, BAN } = LancoinLotteryHandInType
  return succeed({
    status: statusOf(hunt),
    handInType: user && hasUsedOnlyJoin(user, hunt) ? BAN : PARTICIPATE,
    limitType: hunt.onlyOne ? 2 : 1,
    neverJoin: !user || entriesOf(user).size === 0,
    endTimeStamp: hunt.endTime,
    nowTimeStamp: clock.now(),
    plusPointsLootList: hunt.loots.map((loot) => itemOf(loot, user))
  })
}

function join(request: ServiceRequest) {
  const loot = lootOf(request.query.campaignId)
  const { code } = joinHunt(signedIn(request), loot, request.query.firstJoin === 'true')
  return succeed({ code, lotteryTime: drawTimeOf(huntOf(loot.clusterId)) })
}

const statusByLuck = {
  lost: mineStatus.WEI_ZHONG_JIANG,
  won: mineStatus.YI_ZHONG_JIANG,
  redeemed: mineStatus.YI_DUI_JIANG,
  expired: mineStatus.YU_QI_WEI_DUI
}

function recordOf(hunt: Hunt, { id, good }: Loot): LancoinLotteryActivityRecord {
  const lotterySatus = isDrawn(hunt) ? activityListAllStatus.YI_KAI_JIANG : activityListAllStatus.DAI_KAI_JIANG
  return { id, name: good.name, imgUrl: good.img, lotteryTime: drawTimeOf(hunt), lotterySatus }
}

function ownRecordsOf(hunt: Hunt, loot: Loot, who?: Who): LancoinLotteryActivityRecord[] {
  const entry = entryOf(who, loot)
  if (!entry) return []
  // The entry's luck is looked at only after the draw; until then the record says that it is
  // waiting, whatever the entry holds.
  const lotterySatus = isDrawn(hunt) ? statusByLuck[entry.luck] : mineStatus.DAI_KAI_JIANG
  const prizeCode = isDrawn(hunt) && hasWon(entry) ? entry.code : undefined
  // The customer's own lotterySatus must come after the spread, or the general one of recordOf
  // would stay.
  return [{ ...recordOf(hunt, loot), lotterySatus, prizeCode, codeNum: codeCount(entry) }]
}

function activities(request: ServiceRequest) {
  const isMine = Number(request.query.type) === activityListTab.MINE.type
  // Relies on the numeric order of Status: DOING and whatever ranks above it is listed.
  const begun = hunts.current.filter((hunt) => statusOf(hunt) >= Status.DOING)
  const records = begun.flatMap((hunt) =>
    hunt.loots.flatMap((loot) => (isMine ? ownRecordsOf(hunt, loot, request.user) : [recordOf(hunt, loot)]))
  )
  return succeed({ ...pageOf(records, request), nowPage: Number(request.query.pageNum) })
}

function winners({ query }: ServiceRequest) {
  const loot = lootOf(query.campaignId)
  if (!isDrawn(huntOf(loot.clusterId))) return succeed([])
  const own = people.filter((who) => hasWon(entryOf(who, loot))).map(({ userId, nickName }) => ({ userId, nickName }))
  // At most seven strangers join the real winners: a crowd of 300 gives 7, a crowd of 3 gives 3.
  return succeed([...own, ...others(loot.id, Math.min(loot.crowd, 7))])
}

function subscribe(request: ServiceRequest) {
  const [{ bizNo, msgType }] = request.body
  if (msgType !== START_REMINDER || statusOf(huntOf(bizNo)) !== Status.NOT_STARTED) return succeed(false)
  // The Set compares without conversion, so the id is stored as a number, just as the
  // HAS_SUBSCRIBE_MESSAGE route looks it up.
  remindersOf(signedIn(request)).add(Number(bizNo))
  return succeed(true)
}

export const routes: Route[] = [
  serve(portable.GET_QUERYPLUSPOINTSLOOTLIST, cluster),
  serve(portable.GET_CREATEPLUSPOINTLOCK, join),
  serve(portable.GET_LANCOIN_LOTTERY_PART_LIST, ({ query }) => succeed(others(huntOf(query.clusterId).clusterId, 6))),
  serve(portable.GET_LANCOIN_LOTTERY_ACTIVITY_LIST, activities),
  serve(portable.GET_LANCOIN_LOTTERY_WINNER_LIST, winners),
  serve(portable.HAS_SUBSCRIBE_MESSAGE, (request) =>
    succeed(remindersOf(signedIn(request)).has(Number(request.body.bizNo)))
  ),
  serve(portable.SUBSCRIBE_MESSAGE, subscribe)
]
