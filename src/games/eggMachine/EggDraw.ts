/*
 * Leads one draw at a time through the stages idle, checking, turning and result, then back to
 * idle. A press asks the store whether the shopper may draw, buys a chance with coins where that
 * is needed, fetches the prize and lets the machine turn before the prize is revealed. The store
 * keeps the prize, while the views follow the stage kept here. The draw can be ended during a
 * wait, which puts the stage back to idle, so the stage is looked at again before coins are spent
 * and before the machine turns.
 */
import { action, observable } from 'mobx'
import { createRef } from 'react'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { copyCode } from '../lottery/copyCode'
import { openCoinZone, openPrize } from '../lottery/jumps'
import type { LotteryDialog } from '../lottery/LotteryDialog'
import { PRIZES_EXHAUSTED, prizeTypeConfig } from '../lottery/LotteryEnums'
import { blankTexts } from '../lottery/prizes'
import { type SimpleCategory, SimpleReport } from '../lottery/SimpleReport'
import type { ActivityCheck, EggMachineStore } from './EggMachineStore'

/** "checking": from the accepted press until the service has named the prize. */
type Stage = 'idle' | 'checking' | 'turning' | 'result'

const PRESS_PAUSE = 2000
const TURN_TIME = 1200

/** The draws of one machine, each from the press to the closing of its result. */
export class EggDraw {
  @observable accessor stage: Stage = 'idle'

  readonly dialog = createRef<LotteryDialog>()
  private timer?: ReturnType<typeof setTimeout>

  constructor(
    private readonly store: EggMachineStore,
    private readonly layoutId?: number
  ) {}

  /** Whether the machine works, or shows what it has brought. */
  get isShowing() {
    return this.stage === 'turning' || this.stage === 'result'
  }

  /**
   * Reports even the presses that come during a draw, but only one made in idle can start
   * anything.
   */
  readonly press = () => {
    this.report(categoryConf.CLICK_RODIZEDEZ_GASHAPON_BUTTON_TWIST)
    if (this.stage === 'idle') this.start()
  }

  readonly copyCode = () => {
    copyCode(this.store.lotteryInfo?.redeemCode)
    this.reportPrize(categoryConf.CLICK_RODIZEDEZ_GASHAPON_POPUP_RESULTS_PRIZES_BUTTON_COPY)
  }

  readonly closeResult = () => {
    this.reportPrize(categoryConf.CLOSE_RODIZEDEZ_GASHAPON_POPUP_RESULTS_PRIZES)
    this.modalClosed()
  }

  /**
   * The type is read before the result closes. Closing leaves lotteryInfo in the store, so the
   * last report still finds the prize id, and one jump is reported as a close and then as a click.
   */
  readonly followPrize = () => {
    const prizeType = this.store.lotteryInfo?.prizeType
    this.closeResult()
    openPrize(prizeType, { campaignId: this.store.defId, openCoins: openCoinZone })
    this.reportPrize(categoryConf.CLICK_RODIZEDEZ_GASHAPON_POPUP_RESULTS_PRIZES_BUTTON_JUMP)
  }

  /** Ends the draw, however far it has come. */
  readonly modalClosed = () => {
    // Without this, a machine left while turning would still reveal its prize when the time is up.
    clearTimeout(this.timer)
    this.enter('idle')
  }

  report(category: SimpleCategory, more?: object) {
    SimpleReport(category, { featurepage_id: this.layoutId, act_id: this.store.defId, ...more })
  }

  private reportTask(category: SimpleCategory) {
    this.report(category, { task_id: this.store.taskId })
  }

  private reportPrize(category: SimpleCategory) {
    this.report(category, { prize_id: this.store.lotteryInfo?.prizeId })
  }

  @action private enter(stage: Stage) {
    this.stage = stage
  }

  private readonly start = ThrottleUtil.throttle(PRESS_PAUSE, async () => {
    this.enter('checking')
    const check = await this.store.checkActivity()
    // The machine may have left the page meanwhile.
    if (this.stage !== 'checking') return
    // A free chance goes straight to the draw, and the question about coins comes up only without
    // one. A refused or failed purchase falls through to explain, which has no branch for hasCoin
    // true, so the draw ends without a word.
    if (check.restChance || (check.hasCoin && (await this.buyChance()))) return this.draw()
    this.explain(check)
    this.modalClosed()
  })

  /**
   * Fields are compared with false because undefined means that the check had nothing to say on
   * that point. With { hasTask: false, text } the text is shown and one report sent, while { goOn:
   * false } or {} passes every branch in silence.
   */
  private explain({ isLogin, targetUser, hasTask, taskRemain, text, hasCoin }: ActivityCheck) {
    // This status gets a toast alone, with neither dialog nor report.
    if (targetUser?.status === -1) return Toast.show(targetUser.text)
    const notice = targetUser?.text ?? text
    if (notice) this.dialog.current?.showNotice(notice)
    if (targetUser) this.report(categoryConf.POP_RODIZEDEZ_GASHAPON_POPUP_RESTRICTION_IDENTITY)
    else if (hasTask === false) this.report(categoryConf.POP_RODIZEDEZ_GASHAPON_POPUP_RESTRICTION_QUANTITY)
    else if (taskRemain === false) this.reportTask(categoryConf.POP_RODIZEDEZ_GASHAPON_TOAST_CONFIRMATION_TASK)
    else if (hasCoin === false) this.tellOfMissingCoins()
    else if (isLogin === false) {
      loginStore.checkLogin({ autoPull: true })
      this.report(categoryConf.CLICK_RODIZEDEZ_GASHAPON_BUTTON_TWIST_LOGIN)
    }
  }

  private async tellOfMissingCoins() {
    this.reportTask(categoryConf.POP_RODIZEDEZ_GASHAPON_POPUP_REMINDER_INSUFFICIENTCOINS)
    // Without a mounted dialog the answer is undefined, and then neither a refusal nor a jump is
    // reported.
    const answer = await this.dialog.current?.offerToEarnCoins()
    if (answer === false) this.reportTask(categoryConf.CLICK_RODIZEDEZ_GASHAPON_POPUP_REMINDER_INSUFFICIENTCOINS_REFUSE)
    if (answer) this.reportTask(categoryConf.CLICK_RODIZEDEZ_GASHAPON_POPUP_REMINDER_INSUFFICIENTCOINS_BUTTON_JUMP)
  }

  private async buyChance() {
    this.reportTask(categoryConf.POP_RODIZEDEZ_GASHAPON_POPUP_CONFIRMATION_PAYCIONS)
    const answer = await this.dialog.current?.askToSpendCoins(this.store.plusPoints)
    if (answer === false)
      this.reportTask(categoryConf.CLICK_RODIZEDEZ_GASHAPON_POPUP_CONFIRMATION_PAYCIONS_BUTTON_REFUSE)
    // The draw may have ended while the question stood open, and then no coins may be spent.
    if (!answer || this.stage !== 'checking') return false
    this.reportTask(categoryConf.CLICK_RODIZEDEZ_GASHAPON_POPUP_CONFIRMATION_PAYCIONS_BUTTON_SURE)
    return this.store.fetchPlusPointsLottery()
  }

  private async draw() {
    const reply = await this.store.fetchLotteryResult()
    // Whatever came back, chances and coins may have changed.
    this.store.getRestTimes()
    identityStore.getPlusMemberType(true)
    // The store already holds the prize here, as fetchLotteryResult puts it there before it
    // answers. If the draw has ended meanwhile, the machine doesn't turn and the stage stays idle.
    if (reply?.result && this.stage === 'checking') {
      this.enter('turning')
      this.timer = setTimeout(this.reveal, TURN_TIME)
      return
    }
    if (reply?.code === PRIZES_EXHAUSTED) {
      this.dialog.current?.showPrizesExhausted()
      this.report(categoryConf.POP_RODIZEDEZ_GASHAPON_POPUP_RESTRICTION_PRIZES)
    }
    if (reply?.kind === 'noReply') this.dialog.current?.showLostResult()
    this.modalClosed()
  }

  private readonly reveal = () => {
    const prize = this.store.lotteryInfo
    // Only a prize with both a type and an id opens the result view. Without one of them a toast
    // takes its place and the draw ends at once.
    if (prize?.prizeType && prize.prizeId) {
      this.enter('result')
      return this.reportPrize(categoryConf.POP_RODIZEDEZ_GASHAPON_POPUP_RESULTS_PRIZES)
    }
    const isBlank = prize?.prizeType === prizeTypeConfig.NOTHING
    Toast.show(isBlank ? blankTexts.named : blankTexts.unnamed)
    if (isBlank) this.reportPrize(categoryConf.POP_RODIZEDEZ_GASHAPON_TOAST_RESULTS_PRIZES)
    this.modalClosed()
  }
}
