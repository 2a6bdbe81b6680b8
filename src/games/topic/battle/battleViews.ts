/*
 * Turns the service's campaign and player records into the plain values that the battle components
 * draw. Everything is computed from the arguments, with no state between calls. A player's view is
 * built in layers: the bystander gives the defaults, a verdict overrides some of them, and the
 * jump and side are set last.
 */
import {
  campaignChanceEnum,
  lotteryCampaignStatus,
  playerStatusEnum,
  sideEnum,
  standInStatusEnum,
  topicCampaignStatus
} from '../../../foundation/enums/TopicBattleEnums'
import type { ActionInfo } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { countOf, textOf } from '../../../foundation/util/readers'
import { pictures } from '../../../settings'
import { readJumpRecord } from '../../../shell/action/jumpRecord'
import type { TopicBattleCampaign, TopicBattlePlayer } from '../records'

/**
 * Taken from the function's result, so a field added there reaches the components' props without a
 * second declaration.
 */
export type TopicBattleCampaignView = ReturnType<typeof campaignViewOf>

export interface TopicBattlePlayerView {
  /** One of playerStatusEnum. */
  playerStatus: number
  descText?: string
  buttonText: string
  campaignJumpConfig?: ActionInfo
  goToLottery?: boolean
  side: number
}

export interface SideEmoji {
  src: string
  /** In design units. */
  style: { width: number; height: number; bottom: number }
}

const { NOT_START, GOING, END } = topicCampaignStatus
const WINNERS_PAGE = 120006
/** A crowd up to this size is not mentioned. */
const SMALL_CROWD = 50

/**
 * A going battle counts down to endTime, a coming one to beginTime. With times 100 and 200 the
 * view's endTime is thus 100 before the start, 200 during the battle and undefined after it.
 */
export function campaignViewOf(campaign: TopicBattleCampaign) {
  const { status } = campaign
  const showCountDown = status === NOT_START || status === GOING
  return {
    contentTitle: textOf(campaign.contentTitle),
    mainImg: textOf(campaign.mainImg),
    prosTitle: textOf(campaign.pros),
    consTitle: textOf(campaign.cons),
    showJoinNum: status !== NOT_START && countOf(campaign.joinNum) > SMALL_CROWD,
    showCountDown,
    endTime: showCountDown ? campaign[status === NOT_START ? 'beginTime' : 'endTime'] : undefined
  }
}

/**
 * With nobody joined both sides get 50, which also avoids dividing by zero. Otherwise 1 of 8 is
 * 12.5 and rounds to 13, and 5 of 4, from counts that disagree, is held at 100.
 */
export const prosPercentageOf = (prosNum: number, joinNum: number) =>
  joinNum === 0 ? 50 : Math.min(Math.round((100 * prosNum) / joinNum), 100)

/** At half and half both sides are ahead. */
export function sideEmojiOf(status: number, side: number, percentage: number): SideEmoji | undefined {
  // Before the start no face is worn, whatever the percentage.
  if (status !== GOING && status !== END) return undefined
  if (percentage < 50) return { src: pictures.topicFaceSad, style: { width: 88, height: 88, bottom: 8 } }
  const [redFace, blueFace] =
    status === END
      ? [pictures.topicFaceWinnerRed, pictures.topicFaceWinnerBlue]
      : [pictures.topicFaceHappyRed, pictures.topicFaceHappyBlue]
  return { src: side === sideEnum.PROS ? redFace : blueFace, style: { width: 124, height: 124, bottom: 0 } }
}

/** Somebody of whom the service has said nothing yet. */
export const bystander: TopicBattlePlayerView = {
  playerStatus: playerStatusEnum.NOT_IN,
  buttonText: '中奖名单公示中，去看看',
  side: sideEnum.NOT
}

/**
 * Entries without a buttonText keep the bystander's, so only mayDraw changes the button.
 */
const verdicts = {
  lost: { playerStatus: playerStatusEnum.LOSE, descText: '抱歉！站队失败，你未获得抽奖资格' },
  mayDraw: {
    playerStatus: playerStatusEnum.WIN_HAS_CHANCE,
    descText: '站队胜利！恭喜你获取抽奖资格',
    buttonText: '立即抽奖'
  },
  tooLate: { playerStatus: playerStatusEnum.END, descText: '抱歉，你来晚啦' },
  keptSilent: { playerStatus: playerStatusEnum.NOT_COMMENT, descText: '站队胜利！你与抽奖只差一个【论点】' },
  hasDrawn: { playerStatus: playerStatusEnum.WIN_HAS_USE_CHANCE, descText: '站队胜利！你已抽奖成功' }
}

/**
 * A lost battle is settled before the chance is looked at. Any other result than WIN, or a chance
 * code outside the three cases, gives undefined, which adds nothing when playerViewOf spreads it.
 */
function verdictOf({ standInResult, campaignChance, campaignStatus }: TopicBattlePlayer) {
  if (standInResult === standInStatusEnum.LOSE) return verdicts.lost
  if (standInResult !== standInStatusEnum.WIN) return undefined
  switch (campaignChance) {
    case campaignChanceEnum.HAS:
      return campaignStatus === lotteryCampaignStatus.GOING ? verdicts.mayDraw : verdicts.tooLate
    case campaignChanceEnum.NOT:
      return verdicts.keptSilent
    case campaignChanceEnum.USED:
      return verdicts.hasDrawn
  }
}

/** A chance leads to the lottery whatever the verdict says. */
export function playerViewOf(player: TopicBattlePlayer, articleId: Id): TopicBattlePlayerView {
  const goToLottery = player.campaignChance === campaignChanceEnum.HAS
  const winners = { actionID: WINNERS_PAGE, articleId, campaignId: player.campaignId }
  // The order matters: the verdict must come after the bystander to replace its playerStatus, and
  // the side after both, or the bystander's NOT would remain.
  return {
    ...bystander,
    ...verdictOf(player),
    campaignJumpConfig: goToLottery ? readJumpRecord(player.jumpConfig) : winners,
    goToLottery,
    side: countOf(player.side)
  }
}
