/*
 * Shows a small button with the number of draws left, and nothing for visitors or shoppers without
 * draws. Whenever the page shows, the login is checked and the number is asked for again;
 * showChances then sets the visibility, while the number itself is read from the store in render.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { cappedCount } from '../../../kit/status/CountBadge'
import { pictures } from '../../../settings'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { loginStore } from '../../../shell/login/loginStore'
import { PageLifeComponent } from '../../../shell/page/PageLifeComponent'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, TouchableOpacity } from '../../../toolkit'
import { runAfterInteractions } from '../../../toolkit/interactions'
import { LotteryChanceListStore } from '../LotteryChanceListStore'

/** Says how many draws the shopper has left, if any. */
@observer
export class MineLotteryEntry extends PageLifeComponent<object, { show: boolean }> {
  /**
   * Hidden at first, so nothing flashes up before the number is known.
   */
  override state = { show: false }
  private readonly store = new LotteryChanceListStore()

  override async pageOnShow() {
    const login = await loginStore.checkLogin()
    // Waits for running interactions, so the request doesn't compete with a page transition.
    if (login?.isLogin) runAfterInteractions(() => this.store.getTotalNum(this.showChances))
    else this.setState({ show: false })
  }

  private readonly showChances = (totalNum: number | null) => {
    // The login is read again because the shopper may have signed out since pageOnShow. A null or
    // 0 total hides the button.
    const show = Boolean(loginStore.isLogin && totalNum && totalNum > 0)
    // Reported from the callback, once the new state is applied, and only if the button shows.
    this.setState({ show }, () => show && reportEvent(categoryConf.LOTTERY_HOME_WIDGET_SHOW, 'pop'))
  }

  private readonly open = () => {
    reportClick(categoryConf.LOTTERY_HOME_WIDGET_LINK)
    RouterMapper.jump({ actionID: 121002 })
  }

  override render() {
    if (!this.state.show) return null
    return (
      <TouchableOpacity style={styles.pill} onPress={this.open}>
        <BaseImage source={pictures.lotteryWheel} size={getPt(32)} />
        <Text style={styles.words}>{readable`我的抽奖(${cappedCount(this.store.totalNum ?? 0)})`}</Text>
      </TouchableOpacity>
    )
  }
}

/**
 * The left corners have a radius of 30, half the height of 60, so that end is round while the
 * right end stays square.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(8),
    height: getPt(60),
    paddingLeft: getPt(18),
    paddingRight: getPt(14),
    borderTopLeftRadius: getPt(30),
    borderBottomLeftRadius: getPt(30),
    backgroundColor: 'rgba(255, 255, 255, 0.2)'
  },
  words: { fontSize: FontSizes.f22, color: Colors.white }
})
