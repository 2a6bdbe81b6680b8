import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { SearchBar } from '../../kit/bars/SearchBar'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { defineScene } from '../../shell/page/defineScene'
import { AppRouter } from '../../shell/router/AppRouter'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposurePage } from '../../shell/statistics/exposure'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated, Easing, StyleSheet, View } from '../../toolkit'
import { WidgetTabPage, WidgetTabType } from '../tabs/WidgetTabPage'
import { ContentUpdateHint } from './ContentUpdateHint'
import { HotSearchStore } from './HotSearchStore'
import { announceNewContents } from './newContents'

/** How the content search and the statistics know this page. */
const SOURCE = 1
const CHECK_DELAY = 1000
const HINT_TIME = 3000

/** The shop's articles, videos and topics. */
class DiscoveryTabPage extends WidgetTabPage {
  override state: { updateCount?: number } = {}
  protected readonly tabType = WidgetTabType.DISCOVERY_PAGE
  private readonly hotSearchStore = new HotSearchStore()
  private readonly hintFade = new Animated.Value(0)
  private pageTimer?: ReturnType<typeof setTimeout>
  private hintShowTimer?: ReturnType<typeof setTimeout>

  override onLoad() {
    super.onLoad()
    this.checkContentUpdate()
    this.hotSearchStore.fetchHotList()
  }

  override onLaterShow() {
    super.onLaterShow()
    this.hotSearchStore.askAgain()
    clearTimeout(this.pageTimer)
    this.pageTimer = setTimeout(this.checkContentUpdate, CHECK_DELAY)
  }

  override onHide() {
    super.onHide()
    clearTimeout(this.pageTimer)
  }

  override onUnLoad() {
    super.onUnLoad()
    clearTimeout(this.pageTimer)
    clearTimeout(this.hintShowTimer)
  }

  override reportBuryingPoint(category: string, value?: unknown, action?: string) {
    super.reportBuryingPoint(category, { ...(value as object), type: SOURCE }, action)
  }

  private readonly checkContentUpdate = () => announceNewContents(this.hintShow)

  private readonly hintShow = (updateCount: number) => {
    this.setState({ updateCount })
    this.hintFade.setValue(0)
    const fadeOut = Animated.timing(this.hintFade, { toValue: 1, duration: 500, easing: Easing.linear })
    clearTimeout(this.hintShowTimer)
    this.hintShowTimer = setTimeout(fadeOut.start, HINT_TIME)
    reportEvent(categoryConf.POP_CONTENT_TOAST_NUM, 'pop', { num: updateCount })
  }

  private readonly onSearchPress = (keyword?: string) => {
    this.reportBuryingPoint(categoryConf.CLICK_CONTENT_SEARCH_INPUT)
    AppRouter.ignoreOnce()
    RouterMapper.jump({ actionID: 120010, keyword, source: SOURCE })
  }

  private readonly onSearchButtonConfirm = (keyword?: string) => {
    this.reportBuryingPoint(categoryConf.CLICK_CONTENT_SEARCH_BUTTON)
    if (keyword) RouterMapper.jump({ actionID: 120011, keyword, source: SOURCE })
  }

  protected override renderSlogan() {
    const slogan = <BaseImage source={pictures.discoverySlogan} style={styles.sloganPicture} />
    // The refrigerator has no tab for the page, which needs a way back there.
    if (this.isPureRN) return <NavigationBar noLine titleView={slogan} style={styles.white} />
    return <View style={[styles.slogan, styles.white]}>{slogan}</View>
  }

  protected override renderContentUpdateHint() {
    const { updateCount } = this.state
    return updateCount ? <ContentUpdateHint count={updateCount} fade={this.hintFade} /> : null
  }

  protected override renderSearchBar() {
    return (
      <View style={styles.search}>
        <SearchBar
          showConfirmBtn
          searchBannerList={this.hotSearchStore.hotListText}
          onSearch={this.onSearchPress}
          onButtonConfirm={this.onSearchButtonConfirm}
        />
      </View>
    )
  }
}

const { StatusBarHeight, TotalNavHeight } = NavBarStyles.General

const styles = StyleSheet.create({
  slogan: {
    justifyContent: 'center',
    height: TotalNavHeight,
    paddingTop: StatusBarHeight
  },
  white: { backgroundColor: Colors.white },
  sloganPicture: { width: getPt(434), height: getPt(64), marginLeft: getPt(20) },
  search: {
    position: 'absolute',
    top: TotalNavHeight,
    left: 0,
    right: 0,
    height: getPt(92),
    paddingTop: getPt(8),
    paddingHorizontal: getPt(20),
    backgroundColor: Colors.white
  }
})

export default defineScene(observer(exposurePage(DiscoveryTabPage)))
