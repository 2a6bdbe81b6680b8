import type { ResultPage } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'

export interface LotteryPrize {
  prizeId?: Id | null
  /** May carry a claim code behind an "@": see `getPrizeShowName`. */
  prizeName?: string
  /** One of prizeTypeConfig. */
  prizeType?: number
  prizeImg?: string
}

export interface LotteryCampaign {
  defId: Id
  /** The task through which coins buy a chance. */
  taskId?: Id | null
  /** Clockwise on a wheel. */
  prizeInfoList?: LotteryPrize[] | null
  ruleStr?: string[] | null
  beginTime?: number
  /** Without one the campaign has no end. */
  endTime?: number | null
  /** One of userIdentityConfig. */
  targetUser?: number
  /** The coins that one chance costs. */
  plusPoints?: number | null
  /** One of eggCampaignStatusConfig. */
  status?: number
}

/** A blank may come without an id. */
export interface LotteryDrawResult extends LotteryPrize {
  redeemCode?: string
  prizeToastDesc?: string
}

/** A draw as its card shows it. */
export interface LotteryDrawInfo extends LotteryPrize {
  redeemCode?: string
  prizeDesc: string
}

export interface WinningPrizeInfo extends LotteryPrize {
  redeemCode?: string
  /** How the prize is issued, line by line. */
  provideInfo?: string[] | null
}

export interface LotteryWinningRecord {
  winningRecordId?: Id
  winTime?: number
  userName?: string
  userHeadImg?: string
  prizeInfo?: WinningPrizeInfo | null
}

/** Someone who looks at a campaign that has not begun. */
export interface InvolvedUser {
  userId?: Id
  headImg?: string
  nickname?: string
}

declare global {
  interface ApiResults {
    LOTTERY_INIT: LotteryCampaign | null
    GET_LOTTERY_REST_TIMES: number | null
    LOTTERY_DRAW: LotteryDrawResult | null
    LOTTERY_RECORD_LIST: ResultPage<LotteryWinningRecord> | null
  }
  interface PortableApiResults {
    /** How many more chances a task sells. */
    GET_TASK_REMAIN: number | null
    /** Whether the coins are enough for one. */
    CHECK_PLUS_POINTS: boolean | null
    GET_BROWSE_USER_LIST: InvolvedUser[] | null
  }
}
