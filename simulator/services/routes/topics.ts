/*
 * Runs the topic battles, in which shoppers take one of two sides, argue for it, like arguments
 * and may win a prize. Battles are shared objects of the shop module, and the writing routes
 * change them in place, so later reads see the votes, arguments and likes. A shopper has to take a
 * side before arguing, and both steps need a running battle. Results and winners are derived from
 * the battle at the time of the request.
 */
import {
  lotteryCampaignStatus,
  sideEnum,
  standInStatusEnum,
  topicCampaignStatus
} from '../../../src/foundation/enums/TopicBattleEnums'
import type { Id } from '../../../src/foundation/util/ids'
import type { TopicBattleComment } from '../../../src/games/topic/records'
import { contentAddress } from '../../../src/settings'
import { portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { topicRules } from '../samples/topics'
import type { Who } from '../shop/customers'
import { GAMES_PAGE } from '../shop/lotteryChances'
import { campaignIdOf, chanceIn, winnersOf } from '../shop/topicRewards'
import {
  type Argument,
  addArgument,
  argumentBy,
  battles,
  findBattle,
  hasWon,
  pictureOfTopic,
  sideOf,
  statusOfBattle,
  votesFor,
  winSideOf
} from '../shop/topics'
import { webPage } from '../web/page'
import { clock } from '../world'

const { PROS, CONS, NOT } = sideEnum
/**
 * The link is JSON text inside JSON text, so its reader has to parse twice.
 */
const toLottery = JSON.stringify({ link: JSON.stringify({ actionID: 102008, layoutId: GAMES_PAGE }) })

function battleOf(id?: Id) {
  const battle = findBattle(id)
  if (!battle) throw new Refusal('话题不存在')
  return battle
}

/**
 * Used by the steps that are open only while the battle goes on; reading uses battleOf, which
 * accepts any phase.
 */
function runningBattle(id?: Id) {
  const battle = battleOf(id)
  if (statusOfBattle(battle) !== topicCampaignStatus.GOING) throw new Refusal('不在活动时间内')
  return battle
}

function detail({ query }: ServiceRequest) {
  const battle = findBattle(query.id)
  // A missing battle is reported as a deleted one, so the page can show that state; the other
  // routes refuse.
  if (!battle) return succeed({ status: topicCampaignStatus.DELETE })
  const { topic, beginTime, endTime } = battle
  // Everyone who joined has taken a side, so joinNum is the sum of both: 320 and 280 make 600.
  const [prosNum, consNum] = [votesFor(battle, PROS), votesFor(battle, CONS)]
  return succeed({
    status: statusOfBattle(battle),
    contentTitle: topic.title,
    mainImg: pictureOfTopic(topic),
    pros: topic.answers[0],
    cons: topic.answers[1],
    beginTime,
    endTime,
    systemTime: clock.now(),
    joinNum: prosNum + consNum,
    prosNum,
    consNum,
    rule: topicRules
  })
}

/**
 * Takes the author's id and the set of likers out of the record before it is sent. The set cannot
 * go into JSON usefully, so it is reduced to a count and a flag for this reader: 40 likes of
 * strangers plus 3 likers give 43.
 */
function recordOf({ userId, strangersLikes, likedBy, ...argument }: Argument, reader?: Who): TopicBattleComment {
  return { ...argument, isGood: likedBy.has(reader?.userId ?? ''), goodNum: strangersLikes + likedBy.size }
}

function player({ query, user }: ServiceRequest) {
  const battle = battleOf(query.id)
  const side = sideOf(battle, user)
  const own = argumentBy(battle, user)
  // Without a winner this falls to LOSE, so it is used below only when the shopper has a side and
  // the battle has a winning one. Otherwise the result is UNKNOWN.
  const verdict = hasWon(battle, user) ? standInStatusEnum.WIN : standInStatusEnum.LOSE
  return succeed({
    side,
    standInResult: side !== NOT && winSideOf(battle) ? verdict : standInStatusEnum.UNKNOWN,
    campaignChance: chanceIn(battle, user),
    campaignId: campaignIdOf(battle),
    campaignStatus: lotteryCampaignStatus.GOING,
    jumpConfig: toLottery,
    ownComment: own && recordOf(own, user)
  })
}

function argumentPage(request: ServiceRequest) {
  const { query, user } = request
  // The side comes from the query as text and must become a number for the strict comparison.
  const ofSide = battleOf(query.id).arguments.filter(({ side }) => side === Number(query.side))
  return succeedWithPage(
    ofSide.map((argument) => recordOf(argument, user)),
    request
  )
}

function takeSide(request: ServiceRequest) {
  const who = signedIn(request)
  const { id, side } = request.body
  const battle = runningBattle(id)
  if (side !== PROS && side !== CONS) throw new Refusal('请选择红方或蓝方')
  // A side is final. Choosing again answers false and leaves the first choice in place.
  if (sideOf(battle, who) !== NOT) return succeed(false)
  battle.sides.set(who.userId, side)
  return succeed(true)
}

function argue(request: ServiceRequest) {
  const who = signedIn(request)
  const { cid, opinion, images } = request.body
  const battle = runningBattle(cid)
  // The side is checked first because an argument speaks for the side its author took. After that,
  // each shopper gets one argument for a battle.
  if (sideOf(battle, who) === NOT) throw new Refusal('请先站队')
  if (argumentBy(battle, who)) throw new Refusal('你已发表过论点')
  return succeed(addArgument(battle, who, { opinion, images }).id)
}

function like(request: ServiceRequest) {
  const { userId } = signedIn(request)
  const { tid, status } = request.body
  // The request names only the argument, so all current battles are searched, running or not. The
  // comparison is strict, so tid must have the same type as the id.
  const argument = battles.current.flatMap((battle) => battle.arguments).find(({ id }) => id === tid)
  if (!argument) throw new Refusal('论点不存在')
  // Likes form a set of user ids, so liking twice counts once and taking back a missing like
  // changes nothing. Any status but 1 takes the like back.
  if (status === 1) argument.likedBy.add(userId)
  else argument.likedBy.delete(userId)
  return succeed()
}

function result({ query }: ServiceRequest) {
  const battle = battleOf(query.topicId)
  const { title, answers } = battle.topic
  const winSide = winSideOf(battle)
  // Sides are numbered from 1 and answers from 0, so side 2 reads answers[1].
  const winView = answers[(winSide ?? NOT) - 1]
  return succeed({ winSide, winView, winNum: winnersOf(battle).length, contentTitle: title })
}

function winners(request: ServiceRequest) {
  // The winners page knows only the campaign id, so the battle is found by deriving that id from
  // each one.
  const battle = battles.current.find((one) => campaignIdOf(one) === Number(request.query.campaignId))
  if (!battle) throw new Refusal('活动不存在')
  return succeedWithPage(winnersOf(battle, request.user), request)
}

/** What a friend sees who follows a share in the moments. */
function sharedPage({ query }: ServiceRequest) {
  const battle = battleOf(query.articleId)
  const { topic } = battle
  // The index plus one is the side number: the first answer shows the votes of side 1.
  const sides = topic.answers.map((answer, index) => `<h2>${answer}</h2><p>${votesFor(battle, index + 1)}人站队</p>`)
  return webPage(
    topic.title,
    `<img src="${pictureOfTopic(topic)}" alt=""><main><h1>${topic.title}</h1>${sides.join('')}</main>`
  )
}

/**
 * The last route answers with a web page for a shared link; the others return data records.
 */
export const routes: Route[] = [
  serve(portable.GET_CMS_TOPIC_DETAIL, detail),
  serve(portable.GET_CMS_TOPIC_USER_BEHAVIOR, player),
  serve(portable.GET_CMS_TOPIC_COMMENT_PAGE, argumentPage),
  serve(portable.GET_CMS_TOPIC_SHARE, ({ query }) =>
    succeed({ shareDesc: battleOf(query.id).topic.answers.join(' VS ') })
  ),
  serve(portable.GET_CMS_TOPIC_CLICK_TAKE_SIDE, takeSide),
  serve(portable.GET_CMS_TOPIC_COMMENT_ADD, argue),
  serve(portable.GET_CMS_TOPIC_CLICK_LIKE, like),
  serve(portable.GET_TOPIC_WIN, result),
  serve(portable.GET_WIN_RECORDS, winners),
  serve(`${contentAddress.production}topicBattle`, sharedPage)
]
