import { action, observable, observableRef } from 'mobx'
import { createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import type { Id } from '../../foundation/util/ids'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { ChanceCount } from '../lottery/ChanceCount'
import { type DrawGate, NO_CHANCE } from '../lottery/drawGate'
import { findDrawGate } from '../lottery/findDrawGate'
import type { LotteryDialog } from '../lottery/LotteryDialog'
import { PRIZES_EXHAUSTED } from '../lottery/LotteryEnums'
import type { LotteryCampaign, LotteryPrize } from '../lottery/lotteryRecords'
import { lotteryService } from '../lottery/lotteryService'
import { LotteryDrawHandler } from './LotteryDrawHandler'

/** One turntable: its campaign, and the way from a press to the angle of a prize. */
export class WidgetLotteryDrawStore extends BaseStore {
  @observableRef accessor prizeList: LotteryPrize[] = []
  @observableRef accessor ruleStr: string[] = []
  @observable accessor lotteryBtnImg = ''
  @observable accessor restDes = ''
  @observable accessor lanCoinText = ''

  layoutId?: number
  /** From a press until it is refused, or until the widget has shown the result. */
  isInLottery = false
  readonly dialog = createRef<LotteryDialog>()
  readonly lotteryDrawHandler = new LotteryDrawHandler()

  private readonly chances = new ChanceCount((count) => this.showRestTimes(count))
  private readonly begin = latestGuard()

  /** A failure leaves what shows. */
  async getInitData(campaignId: Id | undefined, layoutId?: number) {
    this.layoutId = layoutId
    if (!campaignId) return
    const isLatest = this.begin()
    const { result } = await lotteryService.campaign(campaignId)
    if (!result || !isLatest()) return
    // With less than two prizes the wheel goes, and would take the card of the one that was drawn with it.
    if (!this.isInLottery || (result.prizeInfoList ?? []).length > 1) this.showCampaign(result)
    await this.getRestTimes()
  }

  /** With the id of another campaign it does nothing. */
  async getRestTimes(defId?: Id) {
    const own = this.lotteryDrawHandler.getCampaignId()
    if (own && this.lotteryDrawHandler.handleIsSameDef(defId)) await this.chances.read(own)
  }

  /** `lotterySuccess` gets the angle of the prize, and has to end the draw with `setLotteryStatus`. */
  async lotteryDrawTap(lotterySuccess: (angle: number) => void) {
    this.reportTap()
    const defId = this.lotteryDrawHandler.getCampaignId()
    if (this.isInLottery || !defId) return
    this.isInLottery = true
    const angle = (await this.obtainChance(defId)) ? await this.fetchLotteryDrawResult(defId) : undefined
    if (angle === undefined) return this.setLotteryStatus(false)
    lotterySuccess(angle)
    reportClick(categoryConf.LOTTERY_DRAW_SUCCESS, this.place)
  }

  setLotteryStatus(isInLottery: boolean) {
    this.isInLottery = isInLottery
  }

  getCurrentLotteryInfo() {
    return this.lotteryDrawHandler.getCurrentLotteryInfo()
  }

  private get place() {
    return { featurepage_id: this.layoutId, act_id: this.lotteryDrawHandler.getCampaignId() }
  }

  private readonly reportTap = ThrottleUtil.throttle(1000, () =>
    reportClick(categoryConf.LOTTERY_DRAW_BUTTON_CLICK, this.place)
  )

  /** Answers whether there is a chance to draw with. Where there is none, the shopper has been told why. */
  private async obtainChance(defId: Id) {
    if (!(await loginStore.signIn())) return false
    const obstacle = this.lotteryDrawHandler.campaignStatusCheck()
    if (obstacle) {
      Toast.show(obstacle)
      return false
    }
    const gate = await findDrawGate(this.chances, defId, () => this.lotteryDrawHandler.logicObj)
    // The shopper may have left the page meanwhile.
    if (!gate || !this.isInLottery) return false
    if (gate.way === 'buy') return (await this.checkCoin(gate.taskId)) && this.chances.buy(defId, gate.taskId)
    this.explain(gate)
    return gate.way === 'draw'
  }

  private explain(gate: DrawGate) {
    if (gate.way === 'noChance') this.showPopup(NO_CHANCE, categoryConf.LOTTERY_NO_CHANCE_POP)
    if (gate.way !== 'refuse') return
    if (gate.status === -1) Toast.show(gate.text)
    else this.showPopup(gate.text, categoryConf.LOTTERY_IDENTITY_POP)
  }

  private showPopup(message: string, category: string) {
    this.dialog.current?.showNotice(message)
    reportEvent(category, 'pop', this.place)
  }

  /** Answers whether the shopper can pay for a chance, and wants to. */
  private async checkCoin(taskId: Id) {
    const hasCoins = await lotteryService.hasCoins(taskId)
    // The shopper may have left the page meanwhile.
    if (!this.isInLottery) return false
    if (hasCoins === false) this.toastTaskCoinInsufficientConfirm(taskId)
    return hasCoins === true && this.toastTaskConfirm(taskId)
  }

  private async toastTaskConfirm(taskid: Id) {
    const value = { ...this.place, taskid }
    reportEvent(categoryConf.POP_TASK_COIN, 'pop', value)
    const isAgreed = Boolean(await this.dialog.current?.askToSpendCoins(this.lotteryDrawHandler.getPlusPoints()))
    if (isAgreed) reportClick(categoryConf.CLICK_TASK_COIN_COSUME, value)
    else reportEvent(categoryConf.CLICK_TASK_COIN_CLOSE, 'close', value)
    return isAgreed
  }

  private async toastTaskCoinInsufficientConfirm(taskid: Id) {
    const value = { act_id: this.place.act_id, taskid }
    reportEvent(categoryConf.LOTTERY_COIN_INSUFFICIENT_POP, 'pop', value)
    if (await this.dialog.current?.offerToEarnCoins()) reportClick(categoryConf.LOTTERY_COIN_INSUFFICIENT_CLICK, value)
    else reportEvent(categoryConf.LOTTERY_COIN_INSUFFICIENT_CLOSE, 'close', value)
  }

  /** Answers with the wheel's angle, or with nothing for a draw without a result. */
  private async fetchLotteryDrawResult(defId: Id) {
    const body = { sourceChannel: appConf.sourceChannel }
    const { kind, result, code } = await this.chances.change(lotteryService.draw(defId, { body }))
    // Coins may have been won, or paid.
    identityStore.getPlusMemberType(true)
    if (result) return this.lotteryDrawHandler.handleLotteryResult(result)
    if (code === PRIZES_EXHAUSTED) this.dialog.current?.showPrizesExhausted()
    if (kind === 'noReply') this.dialog.current?.showLostResult()
    this.getRestTimes()
    return undefined
  }

  @action private showCampaign(campaign: LotteryCampaign) {
    const shown = this.lotteryDrawHandler.handleInitInfo(campaign)
    if (!shown) return
    this.prizeList = shown.prizeList
    this.ruleStr = shown.ruleStr ?? []
    this.lotteryBtnImg = shown.lotteryBtnImg
  }

  @action private showRestTimes(count?: number) {
    const handler = this.lotteryDrawHandler
    const { restDes, lanCoinText } = count === undefined ? handler.setUnLoginRestTimes() : handler.setRestTimes(count)
    this.restDes = restDes
    this.lanCoinText = lanCoinText
  }
}
