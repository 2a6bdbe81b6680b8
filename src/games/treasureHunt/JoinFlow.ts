/*
 * Leads a shopper from the press on a product through login, balance and confirmation to a code,
 * or to the coin zone when the coins don't suffice. The stage supplies the store, the dialog and
 * the statistics, while the result modal is reached through a ref. Asking and paying are guarded
 * separately, because the first is over as soon as the dialog has been requested.
 */
import { createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { askNotifications } from '../campaignMessages'
import { openCoinZone } from '../lottery/jumps'
import { type JoinDetail, joinDetailOf } from './confirmDetails'
import type { LancoinLotteryRow } from './huntRows'
import { buttonNumber, type HuntStage } from './huntStage'
import type { LancoinLotteryResultModal } from './LancoinLotteryResultModal'
import type { LancoinLotteryJoinResult } from './LancoinLotteryStore'

const answerKeys: Record<JoinDetail['offer'], string> = {
  free: categoryConf.CLICK_TREASURE_HUNT_POPUP_FREE,
  enough: categoryConf.CLICK_TREASURE_HUNT_POPUP_ENOUGH,
  tooFewCoins: categoryConf.CLICK_TREASURE_HUNT_POPUP_DEFICIENCY
}

/** From the press on a product to its code. */
export class JoinFlow {
  readonly resultModal = createRef<LancoinLotteryResultModal>()

  constructor(private readonly stage: HuntStage) {}

  readonly offer = oneAtATime(async (row: LancoinLotteryRow) => {
    const { store } = this.stage
    // A payment outlasts `offer` and includes reading the hunt again, so until then a press opens
    // no new dialog.
    if (this.join.isRunning) return
    const login = await loginStore.checkLogin({ autoPull: true })
    // Whoever has only just signed in has pressed a visitor's button. Their own may differ.
    if (!login?.isLogin || login.result === EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) return
    const { neverJoin } = store
    // A free join needs no balance. For a paid one a failed read ends here, or an outdated amount
    // could pass for a lack of coins.
    if (!neverJoin && !(await store.getPoint())) return
    const detail = joinDetailOf(row, { neverJoin, showOnlyOne: store.showOnlyOne, tovraCoin: store.tovraCoin })
    this.stage.confirm(detail, (isAccepted) => {
      if (isAccepted) this.accept(row, detail)
      this.stage.report(answerKeys[detail.offer], { type_id: buttonNumber(isAccepted), act_id: row.id })
    })
  })

  /** On the terms that the dialog showed, whatever a reload has brought meanwhile. */
  private accept(row: LancoinLotteryRow, { offer }: JoinDetail) {
    if (offer === 'tooFewCoins') openCoinZone()
    else this.join(row, offer === 'free')
  }

  private readonly join = oneAtATime((row: LancoinLotteryRow, isFree: boolean) =>
    this.stage.store.payPointsLottery(row.id, isFree, (result) => {
      // A refusal gives false and an empty reply null. Neither opens the modal, nor does a result
      // without a code.
      if (result !== false && result?.code) this.showLancoinLotteryModal(row, result)
    })
  )

  private async showLancoinLotteryModal({ id, imgUrl }: LancoinLotteryRow, result: LancoinLotteryJoinResult) {
    const showMessage = !(await askNotifications())
    // The result is spread first, so the fields set here win over any of the same name.
    this.resultModal.current?.show({
      ...result,
      imgUrl,
      showMessage,
      onClose: (how) => this.stage.report(categoryConf.CLICK_TREASURE_HUNT_POPUP_SUCCEED, { type_id: how, act_id: id })
    })
  }
}
