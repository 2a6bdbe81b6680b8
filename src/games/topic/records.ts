import type { ResultPage } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'

/** A question with two answers: the red side (pros) and the blue side (cons). Times are milliseconds since the epoch. */
export interface TopicBattleCampaign {
  /** One of topicCampaignStatus. */
  status: number
  contentTitle?: string
  mainImg?: string
  pros?: string
  cons?: string
  beginTime?: number
  endTime?: number
  systemTime?: number
  joinNum?: number
  prosNum?: number
  consNum?: number
  rule?: string[] | null
}

export interface CommentLikeState {
  isGood?: boolean
  goodNum?: number
}

/** One argument. */
export interface TopicBattleComment extends CommentLikeState {
  id?: Id
  side?: number
  userImg?: string
  userName?: string
  createdTime?: number
  opinion?: string
  images?: string[] | null
  /** The author's place. */
  ipAddress?: string
}

/** How the user stands in a battle. */
export interface TopicBattlePlayer {
  side?: number
  /** One of standInStatusEnum. */
  standInResult?: number
  /** One of campaignChanceEnum. */
  campaignChance?: number
  /** The battle's lottery, its state, and the jump record that leads to it. */
  campaignId?: Id
  campaignStatus?: number
  jumpConfig?: string
  ownComment?: TopicBattleComment | null
}

export interface TopicShareTexts {
  shareTitle?: string
  shareDesc?: string
  shareImgUrl?: string
}

export interface TopicCommentAddRequest {
  cid?: Id
  images: string[]
  opinion: string
}

export interface TopicBattleResult {
  /** One of battleResultEnums. There is no result without it. */
  winSide?: number | null
  winView?: string
  winNum?: number
  contentTitle?: string
}

export interface TopicBattleWinner {
  userId?: Id
  userName?: string
  userHeadImg?: string
  isOwn?: boolean
  prizeInfo?: { prizeName?: string } | null
  winTime?: number
}

declare global {
  interface PortableApiResults {
    GET_CMS_TOPIC_DETAIL: TopicBattleCampaign | null
    GET_CMS_TOPIC_USER_BEHAVIOR: TopicBattlePlayer | null
    GET_CMS_TOPIC_COMMENT_PAGE: ResultPage<TopicBattleComment> | null
    GET_CMS_TOPIC_SHARE: TopicShareTexts | null
    /** Anything that is not empty: the side was taken. */
    GET_CMS_TOPIC_CLICK_TAKE_SIDE: unknown
    GET_CMS_TOPIC_COMMENT_ADD: unknown
    GET_TOPIC_WIN: TopicBattleResult | null
    GET_WIN_RECORDS: ResultPage<TopicBattleWinner> | null
  }
}
