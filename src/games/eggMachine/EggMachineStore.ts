/*
 * Loads one campaign and keeps what the views show of it, together with the shopper's chances and
 * the last prize drawn. fetchInitData has to bring a campaign first, because the other requests do
 * nothing without its id. Counts of chances come back through the ChanceCount callback, which
 * renews both the number used by the check and the text on the button. Replies that can overtake
 * one another are held back by guards, one for each kind of request, so a new list of participants
 * doesn't cancel a campaign still loading.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { type Id, sameId } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import { sameByJson } from '../../foundation/util/values'
import { loginStore } from '../../shell/login/loginStore'
import { ChanceCount } from '../lottery/ChanceCount'
import { NO_CHANCE } from '../lottery/drawGate'
import { findDrawGate } from '../lottery/findDrawGate'
import type { BarrageItem } from '../lottery/LotteryBarrageHandler'
import { eggCampaignStatusConfig } from '../lottery/LotteryEnums'
import type { LotteryCampaign, LotteryPrize } from '../lottery/lotteryRecords'
import { lotteryService } from '../lottery/lotteryService'
import { withShowName } from '../lottery/prizes'
import { type ButtonLook, buttonOf, type EggPrizeInfo, eggPrizeOf } from './eggLooks'

/** Holds only what the check that stopped has to say, and nothing where a service could not be asked. */
export interface ActivityCheck {
  isLogin?: false
  goOn?: false
  targetUser?: { isTargetUser: false; status: number; text: string }
  restChance?: true
  hasTask?: false
  taskRemain?: false
  text?: string
  hasCoin?: boolean
}

const { UN_START, IN_PROGRESS } = eggCampaignStatusConfig

/** One egg machine: its campaign, the shopper's chances, and who else takes part. */
export class EggMachineStore extends PortableBaseStore {
  /** The last reply was a campaign with prizes. */
  @observable accessor initFlag = false
  @observable accessor defId: Id | null = null
  @observable accessor taskId: Id | null = null
  @observable accessor plusPoints: number | null = null
  /**
   * Observed by reference only: a change is noticed when the whole value is replaced, not when
   * something inside it is altered.
   */
  @observableRef accessor ruleStr: string[] = []
  @observableRef accessor lotteryList: LotteryPrize[] = []
  @observableRef accessor lotteryBtnImg: ButtonLook | null = null
  @observable accessor restDes = ''
  /**
   * Stays filled after a draw has closed, and late reports rely on that. The next prize replaces
   * it.
   */
  @observableRef accessor lotteryInfo: EggPrizeInfo | null = null
  @observableRef accessor participationList: BarrageItem[] = []

  /**
   * Neither this nor the two fields below are observable, so a change to them alone redraws
   * nothing.
   */
  private campaignStatus?: number
  private targetUser?: number
  private restTimes = 0
  private readonly chances = new ChanceCount((count) => this.setRestTimes(count))
  private readonly beginLoad = latestGuard()
  private readonly beginText = latestGuard()
  private readonly beginLines = latestGuard()

  async fetchInitData(lotteryId?: Id) {
    if (!lotteryId) return
    const isLatest = this.beginLoad()
    const { ok, result } = await lotteryService.campaign(lotteryId)
    // A failed or outdated reply leaves the campaign shown so far untouched.
    if (!ok || !isLatest()) return
    this.showCampaign(result)
    if (this.initFlag) this.getRestTimes()
  }

  /** With the id of another campaign it does nothing. */
  async getRestTimes(defId?: Id) {
    if (this.defId && (!defId || sameId(defId, this.defId))) await this.chances.read(this.defId)
  }

  async checkActivity(): Promise<ActivityCheck> {
    const login = await loginStore.checkLogin()
    if (!login?.isLogin) return { isLogin: false }
    // Read after the login check, since a campaign may have arrived during that wait.
    const { defId, targetUser, taskId } = this
    if (!defId || this.campaignStatus !== IN_PROGRESS) return { goOn: false }
    // The count is handed over inside a function, so it is read when the gate asks for it and not
    // before.
    const gate = await findDrawGate(this.chances, defId, () => ({ targetUser, taskId, restTimes: this.restTimes }))
    if (!gate) return {}
    if (gate.way === 'refuse') return { targetUser: { isTargetUser: false, status: gate.status, text: gate.text } }
    if (gate.way === 'draw') return { restChance: true }
    if (gate.way === 'noChance') return { hasTask: false, text: NO_CHANCE }
    // Reached only when the gate neither refuses, draws nor finds the chances used up: what
    // remains is to pay with coins. That needs a purchase still open in the task, and then enough
    // coins.
    if (!(await this.getTaskRemainTimes())) return { taskRemain: false, text: NO_CHANCE }
    return { hasCoin: await lotteryService.hasCoins(gate.taskId) }
  }

  /** Buys one chance, and answers whether that worked. */
  async fetchPlusPointsLottery() {
    if (!this.defId || !this.taskId) return false
    return this.chances.buy(this.defId, this.taskId)
  }

  async fetchLotteryResult() {
    if (!this.defId) return undefined
    const others = { modalLoading: true, autoDataInBody: true }
    const reply = await this.chances.change(lotteryService.draw(this.defId, { others }))
    // Stored before the reply is returned, because the caller starts the turning at once and the
    // result view needs the prize from then on.
    if (reply.result) this.showDraw(eggPrizeOf(reply.result))
    return reply
  }

  /** Equal lines are left alone, or they would begin to roll anew. */
  async getParticipationList() {
    if (!this.defId) return
    const isLatest = this.beginLines()
    // Before the campaign starts there are no winners to show, so its browsers take their place.
    const lines = await lotteryService[this.campaignStatus === UN_START ? 'browsers' : 'winners'](this.defId)
    if (!lines || !isLatest() || sameByJson(lines, this.participationList)) return
    runInAction(() => {
      this.participationList = lines
    })
  }

  /** A visitor has no count. */
  private async setRestTimes(count?: number) {
    // Set before any wait, so that a check made meanwhile already works with the new number.
    this.restTimes = count ?? 0
    if (this.campaignStatus !== UN_START && this.campaignStatus !== IN_PROGRESS) return
    const isLatest = this.beginText()
    // With a count of 0, a price of 50 and purchases left, the text offers the draw for 50 coins.
    // With a count of 0 and no price it says that 0 chances remain, with 3 it says 3, and with
    // undefined it shows two asterisks.
    const isForSale = count === 0 && this.plusPoints && (await this.getTaskRemainTimes())
    // A newer count may have come in while the task was asked, and its text must stand.
    if (!isLatest()) return
    runInAction(() => {
      this.restDes = isForSale ? readable`投入${this.plusPoints}澜币` : readable`剩余${count ?? '**'}次机会`
    })
  }

  private async getTaskRemainTimes() {
    if (!this.taskId) return 0
    const { envelope, error } = await lotteryService.taskRemain(this.taskId)
    if (error) this._handleError(error)
    // A missing or unreadable number counts as 0, so '3' gives 3 while undefined becomes NaN and
    // then 0.
    return Number(envelope?.result) || 0
  }

  @action private showCampaign(campaign?: LotteryCampaign | null) {
    this.initFlag = Boolean(campaign?.prizeInfoList?.length)
    // A reply without prizes only lowers initFlag. The old campaign stays in place, so a draw
    // under way can still finish with it.
    if (!campaign?.prizeInfoList?.length) return
    this.defId = campaign.defId
    this.taskId = campaign.taskId ?? null
    this.plusPoints = campaign.plusPoints ?? null
    this.ruleStr = campaign.ruleStr ?? []
    this.lotteryList = campaign.prizeInfoList.map(withShowName)
    this.lotteryBtnImg = buttonOf(campaign.status)
    this.campaignStatus = campaign.status
    this.targetUser = campaign.targetUser
  }

  @action private showDraw(prize: EggPrizeInfo) {
    this.lotteryInfo = prize
  }
}
