/*
 * Leads a shopper from a press to a subscription: sign in, ask about the host's notifications,
 * then subscribe at once or put the question in the stage's dialog. If the notifications are off,
 * accepting opens the host's settings and sets a flag, and finishAfterSettings completes the work
 * when the page shows again.
 */
import { sayUsePhone } from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { lancoinLotteryConfirmType } from '../../foundation/enums/WidgetEnums'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { TemplateID } from '../../settings'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { askNotifications } from '../campaignMessages'
import { reminderDetailOf } from './confirmDetails'
import { buttonNumber, type HuntStage } from './huntStage'

const sayFailed = () => Toast.show('开启提醒失败')

/** The reminder of a hunt's start. It needs the host's notifications, so the way may lead through the host's settings. */
export class ReminderFlow {
  /** The shopper was sent to switch the notifications on. */
  private goToMessageSwitch = false

  constructor(private readonly stage: HuntStage) {}

  /** `opener` is one of lancoinLotteryConfirmType. */
  async checkSubscribeStatus(opener?: number) {
    if (!(await loginStore.signIn())) return
    const isNotified = await askNotifications()
    // Undefined is a third answer beside on and off, and ends the way without a dialog.
    if (isNotified === undefined) return sayUsePhone()
    if (isNotified && opener === lancoinLotteryConfirmType.UNSTART_WARNING_BAR) await this.subscribe()
    else this.unStartSubscribeConfirm(!isNotified, opener)
  }

  /** The page shows again. */
  readonly finishAfterSettings = async () => {
    if (!this.goToMessageSwitch || this.stage.store.startSubscribe) return
    const isNotified = await askNotifications()
    // The flag stays set here, so the next time the page shows the question is asked again.
    if (isNotified === undefined) return
    // Cleared before subscribing, so one trip to the settings leads to one outcome.
    this.goToMessageSwitch = false
    if (isNotified) await this.subscribe()
    else sayFailed()
  }

  private unStartSubscribeConfirm(needOpenSwitch: boolean, opener?: number) {
    const { stage } = this
    const detail = reminderDetailOf({ startSubscribe: stage.store.startSubscribe, needOpenSwitch, opener })
    stage.confirm(detail, (isAccepted) => {
      // Without a pointType the dialog was only a notice. The store is read again because the
      // subscription may have come through while the dialog was open.
      if (!detail.pointType || stage.store.startSubscribe) return
      if (!isAccepted) sayFailed()
      else if (needOpenSwitch) this.openSettings()
      else this.subscribe()
      // Declining the question of type 2 reports type_id 1 with popup_type 2; accepting it reports
      // 2 and 2.
      const value = { type_id: buttonNumber(isAccepted), popup_type: detail.pointType }
      stage.report(categoryConf.CLICK_TREASURE_HUNT_POPUP_SUBSCRIBE, value)
    })
  }

  private openSettings() {
    this.goToMessageSwitch = true
    NativeInterface.goToMessageCenterSetting()
  }

  private readonly subscribe = oneAtATime(() =>
    this.stage.store.fetchSubScribeMessage(TemplateID.LANCOIN_LOTTERY_UNSTART)
  )
}
