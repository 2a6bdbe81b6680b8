import {
  LancoinLotteryHandInType as HandIn,
  LancoinLotteryJoinInType,
  lancoinLotteryAllHelpCodeNum,
  LancoinLotteryStatus as Status
} from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import type { ActionInfo } from '../../foundation/types'
import { shortCount } from '../../foundation/util/NumberUtil'
import { pictures } from '../../settings'

/** One product of a hunt. Each has a draw of its own. */
export interface LancoinLotteryItem {
  /** The service calls it `campaignId`. */
  id: number
  instanceId?: number
  name?: string
  /** Shown while the shopper holds no code. */
  desc?: string
  imgUrl?: string
  /** What a winner pays, in yuan. */
  price?: number
  oldPrice?: number
  /** The coins that joining costs. */
  plusPoints?: number
  joinNum?: number
  /** One of LancoinLotteryJoinInType. */
  joinType?: number
  codeNum?: number
  /** The codes that friends have earned for the shopper. */
  helpCodeNum?: number
  /** How many friends earn one code. Without it nobody can be invited. */
  helpThreshold?: number
  shareTitle?: string
  shareImgUrl?: string
}

/** What all products of a hunt share. */
export interface HuntTerms {
  /** One of LancoinLotteryStatus. */
  status?: number
  /** One of LancoinLotteryHandInType. */
  handInType?: number
  /** The shopper's first hunt is free. */
  neverJoin?: boolean
}

interface LancoinLotteryButtonState {
  buttonDec: string
  /** The statistics' number for this state. */
  pointStatus: number
  canPress: boolean
  opacity: number
  buttonDecColor: string
  buttonBg: string
  /** What a press opens. */
  content?: ActionInfo
  /** Set before the start, when a press offers the reminder. */
  toastDec?: string
}

export interface LancoinLotteryRow extends Omit<LancoinLotteryItem, 'joinNum'>, LancoinLotteryButtonState {
  joinNum: string
  oldPrice: number
  helpCodeNum: number
  showInviteProgress: boolean
  canInvite: boolean
  inviteProgressStatusImg?: string
}

export const winnersOf = (campaignId: number): ActionInfo => ({ actionID: 127002, campaignId })

export const isOver = (status?: number) => status === Status.TO_BE_AWARDED || status === Status.AWARDED
export const hasStarted = (status?: number) => status === Status.DOING || isOver(status)
export const isJoined = ({ joinType }: Pick<LancoinLotteryItem, 'joinType'>) =>
  joinType === LancoinLotteryJoinInType.PARTICIPATED

const notStarted: LancoinLotteryButtonState = {
  buttonDec: '未开始',
  pointStatus: 1,
  canPress: false,
  opacity: 1,
  buttonDecColor: Colors.color_CE8333,
  buttonBg: pictures.huntButtonGreen
}
const red = { ...notStarted, buttonBg: pictures.huntButtonRed }
const grey = { ...notStarted, opacity: 0.6, buttonDecColor: Colors.color_B2B2B2, buttonBg: pictures.huntButtonGrey }

const buttons = {
  soon: { ...notStarted, toastDec: '即将开始，敬请期待' },
  join: { ...red, buttonDec: '立即夺宝', pointStatus: 2, canPress: true },
  waiting: { ...red, buttonDec: '待开奖', pointStatus: 3, opacity: 0.6 },
  banned: { ...grey, buttonDec: '不可参与', pointStatus: 4 },
  ended: { ...grey, buttonDec: '已结束', pointStatus: 5 },
  result: { ...red, buttonDec: '中奖结果', pointStatus: 6, canPress: true, opacity: 0.6 },
  joinFree: { ...red, buttonDec: '首次免费夺宝', pointStatus: 7, canPress: true }
}

function handleButtonJumpConfig(item: LancoinLotteryItem, terms: HuntTerms): LancoinLotteryButtonState {
  const { status, handInType, neverJoin } = terms
  if (status === Status.NOT_STARTED) return buttons.soon
  if (status === Status.TO_BE_AWARDED) return isJoined(item) ? buttons.waiting : buttons.ended
  if (status === Status.AWARDED)
    return isJoined(item) ? { ...buttons.result, content: winnersOf(item.id) } : buttons.ended
  if (status !== Status.DOING || (handInType !== HandIn.PARTICIPATE && handInType !== HandIn.BAN)) return notStarted
  if (isJoined(item)) return buttons.waiting
  if (handInType === HandIn.BAN) return buttons.banned
  return neverJoin ? buttons.joinFree : buttons.join
}

function progressStamp(hasAllCodes: boolean, status?: number) {
  if (hasAllCodes) return pictures.huntAllCodes
  return isOver(status) ? pictures.huntHelpOver : undefined
}

export function huntRowOf(item: LancoinLotteryItem, terms: HuntTerms): LancoinLotteryRow {
  const helpCodeNum = Number(item.helpCodeNum) || 0
  const hasAllCodes = helpCodeNum >= lancoinLotteryAllHelpCodeNum.length
  const showInviteProgress = isJoined(item) && hasStarted(terms.status)
  return {
    ...item,
    ...handleButtonJumpConfig(item, terms),
    joinNum: shortCount(item.joinNum ?? 0),
    oldPrice: item.oldPrice ?? 0,
    helpCodeNum,
    showInviteProgress,
    canInvite: terms.status === Status.DOING && isJoined(item) && !hasAllCodes,
    inviteProgressStatusImg: showInviteProgress ? progressStamp(hasAllCodes, terms.status) : undefined
  }
}
