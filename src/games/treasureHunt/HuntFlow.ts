/*
 * Decides what each press on a hunt leads to: a jump, the reminder, joining, or an invitation
 * shared through the host. It owns the store and the two sub-flows, which get this object as their
 * stage and can call back into it. The dialogs are reached through refs, so their components must
 * be mounted for anything to appear. A question goes out through confirm and its reply comes back
 * through answer.
 */
import { action, observableRef } from 'mobx'
import { createRef } from 'react'
import { nativeShareManager, type ShareCallback } from '../../foundation/bridge/nativeShareManager'
import { LancoinLotteryStatus, lancoinLotteryConfirmType } from '../../foundation/enums/WidgetEnums'
import { entryPath } from '../../shell/action/miniProgramPaths'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { LancoinLotteryConfirmDetail } from './confirmDetails'
import type { LancoinLotteryRow } from './huntRows'
import type { HuntStage } from './huntStage'
import { JoinFlow } from './JoinFlow'
import type { LancoinLotteryConfirmDialog } from './LancoinLotteryConfirmDialog'
import type { LancoinLotteryInviteModal } from './LancoinLotteryInviteModal'
import { LancoinLotteryStore } from './LancoinLotteryStore'
import { ReminderFlow } from './ReminderFlow'

const ACTIVITY_LIST = 127001
const HELP_PAGE = 127003
/** The invitation has closed before the host shows its share. */
const SHARE_DELAY = 48

/**
 * A shared card gets the success text. Otherwise a non-empty string from the host is shown, and
 * anything else gives the general failure text.
 */
const onShareResult: ShareCallback = (isShared, answer) =>
  Toast.show(isShared ? '分享成功！' : (typeof answer === 'string' && answer) || '分享失败')

/** What follows from the presses on one hunt. */
export class HuntFlow implements HuntStage {
  /**
   * Fields are set from top to bottom: the store exists when the flows below receive `this`, but
   * the refs don't yet, so a flow's constructor can't use them.
   */
  readonly store = new LancoinLotteryStore()
  readonly joining = new JoinFlow(this)
  readonly reminder = new ReminderFlow(this)
  readonly confirmDialog = createRef<LancoinLotteryConfirmDialog>()
  readonly inviteModal = createRef<LancoinLotteryInviteModal>()
  @observableRef accessor detail: LancoinLotteryConfirmDetail | undefined
  /** The names of widget and page, for the statistics. */
  place: Record<string, unknown> = {}
  private onAnswer?: (isAccepted: boolean) => void

  report(key: string, value: Record<string, unknown>) {
    // The place is spread last, so it wins over an equal key in the value.
    reportClick(key, { ...value, ...this.place })
  }

  @action confirm(detail: LancoinLotteryConfirmDetail, onAnswer: (isAccepted: boolean) => void) {
    // Detail and callback are set before the dialog is shown, so it can't be answered on behalf of
    // an earlier question.
    this.detail = detail
    this.onAnswer = onAnswer
    this.confirmDialog.current?.show()
  }

  /**
   * Button 1 accepts and any other number declines. The callback runs before the dialog is hidden.
   */
  readonly answer = (button: number) => {
    this.onAnswer?.(button === 1)
    this.confirmDialog.current?.hide()
  }

  readonly toastConfirm = (row: LancoinLotteryRow) => {
    this.report(categoryConf.CLICK_TREASURE_HUNT_BUTTON, { type_id: row.pointStatus, act_id: row.id })
    // The order matters: a pressable row with a link jumps, even if it has a toast text too. Next,
    // a toast text leads to the reminder, whether or not the row is pressable. Only then is
    // joining offered; a row that fits none of these is just reported.
    if (row.canPress && row.content) RouterMapper.jump(row.content)
    else if (row.toastDec) this.reminder.checkSubscribeStatus()
    else if (row.canPress) this.joining.offer(row)
  }

  readonly onPressWraningBar = () => this.reminder.checkSubscribeStatus(lancoinLotteryConfirmType.UNSTART_WARNING_BAR)

  readonly onPressHeader = () => {
    RouterMapper.jump({ actionID: ACTIVITY_LIST })
    const isDrawn = this.store.status !== LancoinLotteryStatus.TO_BE_AWARDED
    this.report(categoryConf.CLICK_TREASURE_HUNT_WINNER_LIST_BUTTON, { type_id: isDrawn ? 2 : 1 })
  }

  readonly handleInvitePopup = (row: LancoinLotteryRow) => {
    const { helpThreshold = 0 } = row
    // Written as a negation so that NaN is turned away as well as 0 and a missing threshold.
    if (!(helpThreshold > 0)) return
    this.inviteModal.current?.show({ helpThreshold, onInvite: () => this.toWechatInvite(row) })
    this.report(categoryConf.CLICK_TREASURE_HUNT_SHARE, { act_id: row.id })
  }

  private toWechatInvite({ id, instanceId, shareTitle, shareImgUrl }: LancoinLotteryRow) {
    const path = entryPath(HELP_PAGE, { clusterId: this.store.clusterId, campaignId: id, instanceId })
    const card = { title: shareTitle || '', desc: '', hdImageUri: shareImgUrl, path }
    // The report below doesn't wait for this timer, so it counts the press and not a completed
    // share.
    setTimeout(() => nativeShareManager.shareCard(card, onShareResult), SHARE_DELAY)
    this.report(categoryConf.CLICK_TREASURE_HUNT_POPUP_SHARE, { act_id: id })
  }
}
