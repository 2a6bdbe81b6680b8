/*
 * Shows the income figures and tools of a distributor to a user who is signed in. Opening the page
 * first settles the login, then lets the store load; the content appears when the store has a
 * complete `profile`, with a skeleton in its place until then. The cards and the grid report a
 * press through `open`, which checks the login again before moving on.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { DataErrorLayouts } from '../../kit/status/DataErrorLayouts'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import skeleton from '../../sources/states/distributor-skeleton.svg'
import { Image, ScrollView, StyleSheet, statusBar, Text, View } from '../../toolkit'
import { DistributionCenterStore, type DistributorProfile } from './DistributionCenterStore'
import { DistributionToolsGrid, type ToolScene } from './DistributionToolsGrid'
import { TodayFiguresRow, TotalIncomeCard } from './IncomeFigures'

const CLOSING_NOTICE = '【重要通知】推广中心业务将于2023年6月31日下线，请尽快申请提现，逾期清零，不予返还！敬请谅解!'

/**
 * `autoPull` brings up the login page for a visitor, so the answer may be long in coming. A check
 * that yields nothing gives `undefined`, which callers treat as not signed in.
 */
const isSignedIn = async () => (await loginStore.checkLogin({ autoPull: true }))?.isLogin

/** The entrance of the distributor programme: what has been earned, and the way to each tool. */
@observer
class DistributionCenterPage extends BasePage {
  private readonly store = new DistributionCenterStore()

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    // Someone who declines to sign in is taken off the page, since it has nothing to show without
    // an account. `isOnTop` is tested first because the page may have been left during the login,
    // and `pop` would then close a different one.
    this.afterInteractions(async () => {
      if (await isSignedIn()) this.store.fetchData()
      else if (this.isOnTop) NavigationHelper.pop()
    })
  }

  private readonly open = async (scene: ToolScene) => {
    // The login can have lapsed since the page opened, so it is checked on each press. If the user
    // has moved elsewhere meanwhile, the tool does not open.
    if ((await isSignedIn()) && this.isOnTop) NavigationHelper.open(scene)
  }

  /**
   * Takes the profile as an argument, so the parts below can rely on it being there.
   */
  private renderContent(profile: DistributorProfile) {
    return (
      <ScrollView>
        <TotalIncomeCard profile={profile} onOpen={this.open} />
        <Text style={styles.notice}>{CLOSING_NOTICE}</Text>
        <TodayFiguresRow profile={profile} onOpen={this.open} />
        <DistributionToolsGrid onOpen={this.open} />
      </ScrollView>
    )
  }

  override renderPageContent() {
    // The error and the skeleton do not exclude each other: when a first load fails there is no
    // profile, so the error view stands with the skeleton.
    const { isLoading, hasDataError, profile, refreshData } = this.store
    return (
      <View style={styles.page}>
        <NavigationBar title="推广中心" theme="dark" iconType="white" loading={isLoading} noLine />
        {hasDataError && <DataErrorLayouts refreshData={refreshData} />}
        {profile ? this.renderContent(profile) : <Image source={skeleton} style={styles.skeleton} />}
      </View>
    )
  }
}

export default defineScene(DistributionCenterPage)

/**
 * The notice is positioned absolutely inside the scrolled content, so it moves along with it but
 * takes up no room: the row of today's figures follows the income card directly. Coming after the
 * card, it is drawn over it, and with `pointerEvents` set to none a press on the notice reaches
 * what lies beneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  skeleton: { width: getPt(750), height: getPt(880) },
  notice: {
    position: 'absolute',
    top: getPt(195),
    left: getPt(20),
    right: getPt(20),
    paddingVertical: getPt(10),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(12),
    fontSize: FontSizes.f22,
    lineHeight: getPt(32),
    color: Colors.priceRed,
    backgroundColor: Colors.color_FEF5F3,
    pointerEvents: 'none'
  }
})
