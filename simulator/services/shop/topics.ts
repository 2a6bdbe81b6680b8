/*
 * Holds the topic battles, in which customers take a side and argue for it. Each battle is built
 * from a sample topic, with strangers' arguments already in it, and changes through its map of
 * sides and its list of arguments. Status, votes and winner are not stored but worked out from the
 * clock, the sample votes and the sides whenever they are asked for. A customer's side has to be
 * in the map before an argument is added, because the argument copies it from there.
 */
import { articleType } from '../../../src/foundation/enums/ArticleTypeEnums'
import { battleResultEnums, sideEnum, topicCampaignStatus } from '../../../src/foundation/enums/TopicBattleEnums'
import type { Id } from '../../../src/foundation/util/ids'
import { people } from '../../people'
import { drawing } from '../samples/drawing'
import { type SampleTopic, topics } from '../samples/topics'
import { clock, DAY, HOUR, sample } from '../world'
import { shoppers, type Who } from './customers'

export interface Argument {
  id: number
  side: number
  /** A stranger has none. */
  userId?: string
  userName: string
  userImg: string
  ipAddress: string
  createdTime: number
  opinion: string
  images: string[]
  strangersLikes: number
  likedBy: Set<string>
}

export interface Battle {
  topic: SampleTopic
  beginTime: number
  endTime: number
  /** By user id. */
  sides: Map<string, number>
  /** The newest first. */
  arguments: Argument[]
}

const { PROS, CONS } = sideEnum
const names = [
  '柚子妈妈',
  '阿澈',
  '南山有猫',
  '小满',
  '老周爱下厨',
  '半糖',
  '一只想早点下班的考拉',
  '木木',
  '海风',
  '麦麦',
  '晴天'
]
const places = ['广东', '上海', '浙江', '四川', '北京', '湖北', '江苏']

/** Somebody who is none of the people who can sign in. */
export function stranger(index: number) {
  // The names repeat after eleven, so index 11 is called the same as index 0 and has the same
  // portrait.
  const userName = names[index % names.length] ?? ''
  return { userName, userImg: `/services/pictures/portrait-${userName}.svg` }
}

/**
 * One counter serves strangers and customers alike, so argument ids do not clash between battles.
 * The first one given is 90001.
 */
const lastId = sample(() => 90_000)

function strangersArguments({ opinions, subjects, days: [begin] }: SampleTopic, side: number) {
  return (opinions[side - 1] ?? []).map((opinion, index): Argument => {
    // Sides 1 and 2 get the odd and the even turns, so the two sides do not share a turn. A higher
    // turn means an older argument with fewer likes: turn 1 is written 38.7 hours after the
    // beginning and has 1400 likes, turn 2 is written after 37.4 hours and has 265.
    const turn = index * 2 + side
    // Turns 1, 4, 7 and so on have pictures: two subjects at an even index, only the second at an
    // odd one.
    const pictured = turn % 3 === 1 ? subjects.slice(index % 2, 2) : []
    return {
      id: ++lastId.current,
      side,
      ...stranger(turn),
      ipAddress: places[turn % places.length] ?? '',
      createdTime: clock.fromStart(begin * DAY + (40 - turn * 1.3) * HOUR),
      opinion,
      images: pictured.map((art) => drawing(art, 750, 750, '', turn)),
      strangersLikes: Math.floor(1400 / turn ** 2.4),
      likedBy: new Set()
    }
  })
}

/**
 * A customer who has taken no side gets sideEnum.NOT on the argument. The time is held to at most
 * an hour before the end, so that what joinPeople adds to a finished battle still falls before its
 * end.
 */
export function addArgument(battle: Battle, { userId }: Who, said: Pick<Argument, 'opinion' | 'images'>) {
  const { nickName = '', headImg = '' } = people.find((one) => one.userId === userId) ?? {}
  const argument: Argument = {
    id: ++lastId.current,
    side: sideOf(battle, { userId }),
    userId,
    userName: nickName,
    userImg: headImg,
    ipAddress: '上海',
    createdTime: Math.min(clock.now(), battle.endTime - HOUR),
    ...said,
    strangersLikes: 0,
    likedBy: new Set()
  }
  battle.arguments.unshift(argument)
  return argument
}

/** In the battle that has ended the member and the regular have argued for the winners; the newcomer has lost. */
function joinPeople(battle: Battle) {
  const { member, regular, newcomer } = shoppers
  // The sides come first, since addArgument reads them.
  battle.sides.set(member.userId, PROS).set(regular.userId, PROS).set(newcomer.userId, CONS)
  addArgument(battle, member, { opinion: '机器人管地面，吸尘器管其余的一切。', images: [] })
  addArgument(battle, regular, { opinion: '车里的脚垫总不能让机器人去吸吧。', images: [] })
}

function battleAbout(topic: SampleTopic) {
  const battle: Battle = {
    topic,
    beginTime: clock.fromStart(topic.days[0] * DAY),
    endTime: clock.fromStart(topic.days[1] * DAY),
    sides: new Map(),
    arguments: [PROS, CONS].flatMap((side) => strangersArguments(topic, side))
  }
  if (topic === topics.ended) joinPeople(battle)
  return battle
}

export const battles = sample(() => Object.values(topics).map(battleAbout))

/**
 * An undefined id becomes NaN, which equals no topic id, so nothing is found.
 */
export const findBattle = (id?: Id) => battles.current.find(({ topic }) => topic.id === Number(id))

/**
 * The beginning belongs to the battle, the end does not: at exactly endTime it is over.
 */
export function statusOfBattle({ beginTime, endTime }: Battle) {
  if (clock.now() < beginTime) return topicCampaignStatus.NOT_START
  return clock.now() < endTime ? topicCampaignStatus.GOING : topicCampaignStatus.END
}

export function sideOf(battle: Battle, who?: Who) {
  return (who && battle.sides.get(who.userId)) ?? sideEnum.NOT
}

export const argumentBy = (battle: Battle, who?: Who) =>
  who && battle.arguments.find(({ userId }) => userId === who.userId)

/**
 * Adds the customers' sides to the sample's votes. The map holds one side for each user, so
 * changing sides moves a vote and does not add one.
 */
export const votesFor = ({ topic, sides }: Battle, side: number) =>
  (topic.votes[side - 1] ?? 0) + [...sides.values()].filter((taken) => taken === side).length

/** One of battleResultEnums, once the battle has ended. */
export function winSideOf(battle: Battle) {
  if (statusOfBattle(battle) !== topicCampaignStatus.END) return undefined
  const lead = votesFor(battle, PROS) - votesFor(battle, CONS)
  if (lead === 0) return battleResultEnums.BOTH
  return lead > 0 ? battleResultEnums.PROS : battleResultEnums.CONS
}

/**
 * Sides and results are compared as plain values, so both enums must use the same ones for PROS
 * and CONS. A draw is won by everyone who took a side. Until the battle ends the result falls back
 * to NOT, which matches no side taken.
 */
export function hasWon(battle: Battle, who?: Who) {
  const side = sideOf(battle, who)
  return side !== sideEnum.NOT && [side, battleResultEnums.BOTH].includes(winSideOf(battle) ?? sideEnum.NOT)
}

export const pictureOfTopic = ({ art, id }: SampleTopic, width = 750, height = 640) =>
  drawing(art, width, height, '', id)

/** The battles as the content service lists them. */
export const topicContents = () =>
  battles.current.map((battle) => ({
    id: battle.topic.id,
    name: battle.topic.title,
    imgUrl: pictureOfTopic(battle.topic, 350, 300),
    labels: [battle.topic.label],
    type: articleType.TOPIC,
    status: statusOfBattle(battle)
  }))
