/*
 * Shows the layout of one privilege on a dark page, with a bar that sells the year card to those
 * who lack it. Two independent loads feed it through `newPlusMemberStore`: the package, which lets
 * the layout appear, and the member's status, which decides on the bar. Both start when the page
 * loads. A later show asks for the package again, and for the status only while that is still
 * unknown.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { PlusMemberType } from '../../foundation/enums/IdentityEnums'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { WidgetContainer } from '../../layout/container/WidgetContainer'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposurePage } from '../../shell/statistics/exposure'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, statusBar, View } from '../../toolkit'
import { DarkTitleBar } from '../DarkTitleBar'
import { newPlusMemberStore } from './newPlusMemberStore'
import { OPEN_CARD_BAR_ROOM, OpenCardBar } from './OpenCardBar'

interface MembershipPrivilegesProps {
  /** The layout that describes the privilege. */
  layoutId?: number
  resourceMainName?: string
}

interface PrivilegesState {
  isReady: boolean
  /** Nothing until the membership is known. */
  lacksCard?: boolean
}

/** One privilege of the membership, with the offer of the year card under it. */
class MembershipPrivilegesPage extends BasePage<MembershipPrivilegesProps, PrivilegesState> {
  /**
   * `lacksCard` has three states: left out while unknown, false for a holder of the year card,
   * true for everybody else. Only true shows the bar.
   */
  override state: PrivilegesState = { isReady: false }
  private readonly container = createRef<WidgetContainer>()

  /**
   * None of these calls is awaited, so the replies may come in either order; each sets its own
   * field of the state.
   */
  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    this.initData()
    this.showPackage()
    // The package that was kept may name an old price.
    newPlusMemberStore.fetchPackage()
  }

  override onLaterShow() {
    super.onLaterShow()
    statusBar.setStyle('light-content')
    // There is no container until the page is ready and has a layout, hence the optional call.
    this.container.current?.refreshCouponRemainCount()
    this.showPackage()
    if (this.state.lacksCard === undefined) this.initData()
  }

  /**
   * The package is awaited only for its timing; rendering reads it from the store.
   */
  private async showPackage() {
    await newPlusMemberStore.getPlusPackage()
    this.setState({ isReady: true })
  }

  /**
   * Without an answer `lacksCard` stays undefined, which keeps the bar hidden and lets the next
   * show try again.
   */
  private async initData() {
    const answer = await newPlusMemberStore.queryUserInfoStatus({ refreshLinks: false })
    if (answer) this.setState({ lacksCard: answer.status !== PlusMemberType.YEAR_CARD_PLUS_MEMBER })
  }

  private readonly upgradePlus = oneAtATime(async () => {
    const login = await loginStore.checkLogin({ autoPull: true })
    // Read after the login has been awaited, so the order opens with the package the store holds
    // by then.
    const { plusPackage, upgradeSaveLayoutId } = newPlusMemberStore
    if (!login?.isLogin || !plusPackage?.skuId) return
    NavigationHelper.open('PlusOrderPreviewPage', { skuId: plusPackage.skuId })
    // The click is reported only where the store has a layout for the offer, but the order page
    // opens either way.
    if (upgradeSaveLayoutId)
      reportClick(categoryConf.PLUS_WELF_UPGRADEPLUS, { welfarename: this.props.resourceMainName })
  })

  /**
   * Without a `layoutId` the title bar stands alone, even once the package has arrived.
   */
  override renderPageContent() {
    const { layoutId } = this.props
    const { isReady, lacksCard } = this.state
    return (
      <View style={styles.page}>
        <DarkTitleBar title="会员特权" loading={!isReady} />
        {isReady && layoutId ? (
          <View style={styles.sheet}>
            <WidgetContainer
              ref={this.container}
              layoutId={layoutId}
              refreshEnable={false}
              contentContainerStyle={styles.aboveBar}
            />
            {lacksCard && <OpenCardBar plusPackage={newPlusMemberStore.plusPackage} onPress={this.upgradePlus} />}
          </View>
        ) : null}
      </View>
    )
  }
}

export default defineScene(observer(exposurePage(MembershipPrivilegesPage)))

/**
 * The hidden overflow cuts the layout to the rounded corners, and the bottom padding lets its end
 * scroll clear of the bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.black },
  sheet: {
    flex: 1,
    borderTopLeftRadius: getPt(28),
    borderTopRightRadius: getPt(28),
    overflow: 'hidden',
    backgroundColor: Colors.white
  },
  aboveBar: { paddingTop: getPt(20), paddingBottom: OPEN_CARD_BAR_ROOM }
})
