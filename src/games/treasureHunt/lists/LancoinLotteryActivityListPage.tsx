/*
 * A page of two tabs, the shopper's own hunts and all hunts, each with a store that lives as long
 * as the page. If the first load of the own tab finds nothing, the page moves to the other tab by
 * itself. A visitor's sign-in reloads only the own list, and `isManual` keeps the page's own move
 * out of the click statistics.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { activityListTab } from '../../../foundation/enums/LancoinLotteryEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { ThrottleUtil } from '../../../foundation/util/ThrottleUtil'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { UnderlineTabView, type UnderlineTabViewRef } from '../../../kit/controls/UnderlineTabView'
import { loginStore } from '../../../shell/login/loginStore'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../../toolkit'
import { LancoinLotteryActivityList } from './LancoinLotteryActivityList'
import { LancoinLotteryActivityListStore } from './LancoinLotteryActivityListStore'

/**
 * The position of the second child of the tab view below; it must change if the tabs are
 * reordered.
 */
const ALL_TAB = 1
const TAB_PAUSE = 300

/** Past and running treasure hunts: those that the shopper has joined, and all. */
@observer
class LancoinLotteryActivityListPage extends BasePage {
  private readonly mine = new LancoinLotteryActivityListStore(activityListTab.MINE)
  private readonly all = new LancoinLotteryActivityListStore(activityListTab.ALL)
  private readonly tabs = createRef<UnderlineTabViewRef>()
  /** The next change of tab counts as the shopper's. The first never does: it may be the page's own. */
  private isManual = false

  override onLoad() {
    super.onLoad()
    // A reaction doesn't run for the value present at the start, only for changes, and passes the
    // new value before the previous one.
    const follow = (isLogin: boolean | null, wasLogin: boolean | null) => {
      // Only a change from false to true counts. From null, when the login state wasn't known yet,
      // to true no visitor's list needs replacing.
      if (isLogin && wasLogin === false) this.mine.reloadList()
    }
    // Whoever looked at the page as a visitor may sign in on any screen.
    this.schedule.keep(reaction(() => loginStore.isLogin, follow))
  }

  override reportPageShow() {
    reportEvent(categoryConf.SHOW_TREASURE_HUNT_WINNER_LIST, 'show', {})
  }

  override reportPageHide() {
    reportEvent(categoryConf.HIDE_TREASURE_HUNT_WINNER_LIST, 'hide', {})
  }

  private readonly showAll = () => {
    // Cleared before the move, so that the change of tab it causes isn't reported as a click.
    this.isManual = false
    this.tabs.current?.goToPage(ALL_TAB)
  }

  private readonly onTabChange = ThrottleUtil.throttle(TAB_PAUSE, (index: number) => {
    // Tabs are numbered from 1 in the statistics: index 0 is reported as 1, index 1 as 2.
    if (this.isManual) reportClick(categoryConf.CLICK_TREASURE_HUNT_WINNER_TAB, { type_id: index + 1 })
    // Set after each handled change, so clearing the flag silences just one.
    this.isManual = true
  })

  /**
   * The bar shows loading while either store loads, whichever tab is in front. Only the own list
   * gets onEmpty, as the other has no tab to fall back on.
   */
  override renderPageContent() {
    const { mine, all } = this
    return (
      <View style={styles.page}>
        <NavigationBar title="中奖名单" noLine loading={mine.isLoading || all.isLoading} style={styles.white} />
        <UnderlineTabView ref={this.tabs} initialPage={0} styles={styles.white} onTabPress={this.onTabChange}>
          <LancoinLotteryActivityList tabLabel={mine.tab.text} store={mine} onEmpty={this.showAll} />
          <LancoinLotteryActivityList tabLabel={all.tab.text} store={all} />
        </UnderlineTabView>
      </View>
    )
  }
}

export default defineScene(LancoinLotteryActivityListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white }
})
