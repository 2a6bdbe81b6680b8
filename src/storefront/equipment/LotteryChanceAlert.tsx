/*
 * Asks once, on mounting, whether the signed-in user has a chance in a draw, and shows itself only
 * if so. The answer is kept in state, from which the link and the ids for the reports are read.
 * The hooks for showing and hiding report those moments, and the picture's button leads on to the
 * draw.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { ActionInfo, WidgetLink } from '../../foundation/types'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseModal, type BaseModalProps } from '../../kit/modal/BaseModal'
import { RingedClose } from '../../kit/modal/RingedClose'
import { readRecord } from '../../layout/model/attributes'
import { pictures } from '../../settings'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

interface WonChance {
  /** JSON text of a WidgetLink or an ActionInfo. */
  url?: string
  campaignId?: number | string
  taskId?: number | string
}

/**
 * Merged into the shared table of results, which types the answer to this request. It is a promise
 * to the compiler only, so `checkChance` still tests what came.
 */
declare global {
  interface ApiResults {
    LOTTERY_CHANCE: WonChance | null
  }
}

/** Congratulates a user who has won a draw by adding a device. */
export class LotteryChanceAlert extends BaseModal<object, { chance?: WonChance }> {
  static override defaultProps: BaseModalProps = { ...BaseModal.defaultProps, contentPosition: 'center' }
  private readonly widgetActionMapper = new WidgetActionMapper()

  override componentDidMount() {
    this.checkChance()
  }

  async checkChance() {
    // Visitors cause no request.
    if (!(await loginStore.checkLogin())?.isLogin) return
    const { result: chance } = await outcomeOf(httpClient.get(ApiCatalog.LOTTERY_CHANCE))
    // Null, nothing and an empty object all mean no chance. The alert waits for the callback, so
    // that `afterShow` finds the ids in the state.
    if (chance && Object.keys(chance).length > 0) this.setState({ chance }, () => this.show())
  }

  override afterShow() {
    this.report(categoryConf.LOTTERY_EQUIPMENT_ALERT_POP, 'pop')
  }

  override afterHide() {
    this.report(categoryConf.LOTTERY_EQUIPMENT_ALERT_CLOSE)
  }

  /**
   * Without a chance both ids are sent as undefined.
   */
  private report(category: string, action = 'click') {
    const { campaignId, taskId } = this.state.chance ?? {}
    reportEvent(category, action, { act_id: campaignId, task_id: taskId })
  }

  /**
   * Without a `url` nothing happens, not even a report. Text that can't be read is reported as a
   * press but leaves the alert open; only a readable link jumps and then hides it.
   */
  private readonly handleNavigateTo = () => {
    const url = this.state.chance?.url
    if (!url) return
    this.report(categoryConf.LOTTERY_EQUIPMENT_ALERT_BUTTON)
    const link = readRecord<WidgetLink | ActionInfo>(url)
    if (!link) return
    this.widgetActionMapper.jump(link)
    this.hide()
  }

  override renderModalContent() {
    return (
      <View style={styles.box}>
        <BaseImage source={pictures.lotteryChance} style={styles.picture} />
        <Text style={styles.words}>恭喜你成功绑定设备获得抽奖机会</Text>
        <TouchableOpacity accessibilityLabel="立即抽奖" style={styles.jump} onPress={this.handleNavigateTo} />
        <RingedClose size={54} style={styles.close} onPress={() => this.hide()} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center' },
  picture: { width: getPt(534), height: getPt(680) },
  words: {
    position: 'absolute',
    top: getPt(432),
    left: 0,
    right: 0,
    fontSize: FontSizes.f30,
    fontWeight: '600',
    textAlign: 'center',
    color: Colors.white
  },
  jump: { position: 'absolute', left: getPt(30), right: getPt(30), bottom: getPt(30), height: getPt(120) },
  close: { position: 'absolute', top: getPt(-78), right: 0 }
})
