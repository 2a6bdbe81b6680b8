/*
 * Keeps the campaign, the chances left and the last draw of one turntable, and derives texts,
 * button picture and wheel angle from them. handleInitInfo has to come first, because the other
 * methods read the dates, the price and the prizes it stores. The state of the campaign is worked
 * out anew from the clock at each question, so it can change between two calls.
 */
import { type Id, sameId } from '../../foundation/util/ids'
import { serverNow } from '../../foundation/util/serverNow'
import { readable } from '../../foundation/util/unreadable'
import { pictures } from '../../settings'
import { campaignStatusConfig } from '../lottery/LotteryEnums'
import type { LotteryCampaign, LotteryDrawInfo, LotteryDrawResult, LotteryPrize } from '../lottery/lotteryRecords'
import { drawInfoOf, withShowName } from '../lottery/prizes'

const { UN_START, IN_PROGRESS, END } = campaignStatusConfig

const ENDED = '抱歉，活动已结束~'
const EXTRA_TURNS = 3

interface Logic
  extends Partial<Pick<LotteryCampaign, 'defId' | 'taskId' | 'beginTime' | 'endTime' | 'targetUser' | 'plusPoints'>> {
  restTimes: number
  lotteryInfo?: LotteryDrawInfo
}

/** What one turntable decides without asking anybody. */
export class LotteryDrawHandler {
  readonly logicObj: Logic = { restTimes: 0 }
  readonly uiObj = { prizeList: [] as LotteryPrize[] }

  constructor(private readonly now = serverNow) {}

  handleInitInfo(campaign?: LotteryCampaign | null) {
    if (!campaign) return undefined
    const { defId, taskId, beginTime, endTime, targetUser, plusPoints, prizeInfoList, ruleStr } = campaign
    // Stored before the button picture is chosen, since getCampaignStatus reads the dates from
    // logicObj.
    Object.assign(this.logicObj, { defId, taskId, beginTime, endTime, targetUser, plusPoints })
    this.uiObj.prizeList = (prizeInfoList ?? []).map(withShowName)
    const lotteryBtnImg = this.getCampaignStatus() === IN_PROGRESS ? pictures.wheelButton : pictures.wheelButtonGrey
    return { prizeList: this.uiObj.prizeList, ruleStr, lotteryBtnImg }
  }

  getCampaignStatus() {
    // A missing begin becomes NaN, which fails both comparisons below and so counts as ended. A
    // missing end never comes. The begin belongs to the campaign and the end does not: from 100 to
    // 200, 100 is in progress and 200 is over.
    const { beginTime = Number.NaN, endTime } = this.logicObj
    const now = this.now()
    if (beginTime > now) return UN_START
    return beginTime <= now && now < (endTime ?? Infinity) ? IN_PROGRESS : END
  }

  getCampaignId = () => this.logicObj.defId
  getTargetUser = () => this.logicObj.targetUser
  getTaskId = () => this.logicObj.taskId
  getPlusPoints = () => this.logicObj.plusPoints

  /**
   * A missing id counts as the same campaign.
   */
  handleIsSameDef(defId?: Id) {
    return !defId || sameId(defId, this.logicObj.defId)
  }

  /** Why nobody can draw now. */
  campaignStatusCheck() {
    return { [UN_START]: '活动暂未开始，敬请期待~', [IN_PROGRESS]: undefined, [END]: ENDED }[this.getCampaignStatus()]
  }

  restChanceCheck() {
    return this.logicObj.restTimes > 0
  }

  /** Keeps a draw, and answers with the angle at which the wheel shows its prize. */
  handleLotteryResult(result?: LotteryDrawResult | null) {
    if (!result) return 0
    this.logicObj.lotteryInfo = drawInfoOf(result)
    return this.getAnimationDeg(result.prizeId)
  }

  getCurrentLotteryInfo() {
    return this.logicObj.lotteryInfo && withShowName(this.logicObj.lotteryInfo)
  }

  setRestTimes(count?: number | null) {
    // Set before the texts are made, as both of them read it. An unknown count is taken as none.
    this.logicObj.restTimes = count ?? 0
    return { restDes: this.getRestDes(), lanCoinText: this.getLanCoinText() }
  }

  setUnLoginRestTimes() {
    return { ...this.setRestTimes(0), lanCoinText: '' }
  }

  private getAnimationDeg(prizeId?: Id | null) {
    const { prizeList } = this.uiObj
    const slot = prizeId ? prizeList.findLastIndex((prize) => sameId(prize.prizeId, prizeId)) : -1
    // Brings the middle of the slot to the top after three full turns and a part of a fourth. With
    // 8 prizes a slot spans 45 degrees, so slot 2 gives 1440 - 2.5 * 45 = 1327.5. A prize that is
    // not on the wheel gives 0.
    return slot < 0 ? 0 : 360 * (EXTRA_TURNS + 1) - ((slot + 0.5) * 360) / prizeList.length
  }

  private getRestDes() {
    const { restTimes } = this.logicObj
    return {
      [UN_START]: readable`活动即将开始，你的抽奖机会为${restTimes}次`,
      [IN_PROGRESS]: readable`剩余抽奖机会${restTimes}次`,
      [END]: ENDED
    }[this.getCampaignStatus()]
  }

  private getLanCoinText() {
    const { plusPoints } = this.logicObj
    return plusPoints && !this.restChanceCheck() ? readable`投入${plusPoints}澜币` : ''
  }
}
