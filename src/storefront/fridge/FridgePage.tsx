import { type ComponentType, createRef, type Ref } from 'react'
import ShoppingCartPage from '../../checkout/cart/ShoppingCartPage'
import NewCouponListPage from '../../coupons/lists/NewCouponListPage'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import type { LoginResult } from '../../foundation/types'
import OrderListPage from '../../orders/list/OrderListPage'
import { BasePage, type PageProps } from '../../shell/page/BasePage'
import type { RoutedPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { FailedScreen } from '../../shell/pages/FailedScreen'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { StyleSheet, View } from '../../toolkit'
import { exitApp } from '../../toolkit/appState'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import NewCategoryPage from '../category/tab/CategoryTabPage'
import HomePage from '../home/HomeTabPage'
import type { TabPageProps } from '../tabs/TabPage'
import { FridgeTabBar } from './FridgeTabBar'
import { defaultTabs, type FridgeTabItem, getTabList } from './fridgeTabs'

type EmbeddedPage = ComponentType<PageProps & TabPageProps & { hideBackIcon?: boolean; ref?: Ref<RoutedPage> }>

/** By their place in the bar. */
const embeddedPages = [
  { Page: HomePage, categoryNew: 'tab-index' },
  { Page: NewCategoryPage, categoryNew: 'tab-class', hideBackIcon: true },
  { Page: ShoppingCartPage, categoryNew: 'shoppingcart', hideBackIcon: true },
  { Page: NewCouponListPage, categoryNew: 'me-coupon', hideBackIcon: true },
  { Page: OrderListPage, categoryNew: 'me-order-all', hideBackIcon: true }
] as { Page: EmbeddedPage; categoryNew: string; hideBackIcon?: boolean }[]

interface FridgePageProps {
  /** The tab to show, counted from 0. */
  index?: number
}

interface FridgePageState {
  currentTabIndex: number
  refrigeratorTabArr: FridgeTabItem[]
}

const tabOf = ({ index }: FridgePageProps) => Number(index) || 0

/** The shop's home on a refrigerator, whose host has no tabs. Memory is short there: only the shown tab's page exists. */
class FridgePage extends BasePage<FridgePageProps, FridgePageState> {
  override state = { currentTabIndex: tabOf(this.props), refrigeratorTabArr: defaultTabs }
  private readonly shownPage = createRef<RoutedPage>()
  private login?: Subscription

  override onLoad() {
    super.onLoad()
    this.login = deviceEvents.addListener(EventNames.CHECK_LOGIN_STATE_RESULT, this.followLogin)
    getTabList((refrigeratorTabArr) => this.setState({ refrigeratorTabArr }))
    this.afterInteractions(this.announceShow)
  }

  override onLaterShow() {
    super.onLaterShow()
    this.announceShow()
  }

  override onHide() {
    super.onHide()
    this.shownPage.current?.onTabRouterHide?.()
  }

  override onUnLoad() {
    super.onUnLoad()
    this.login?.remove()
  }

  showNamedTab() {
    const currentTabIndex = tabOf(this.props)
    if (currentTabIndex !== this.state.currentTabIndex) requestAnimationFrame(() => this.setState({ currentTabIndex }))
  }

  private readonly announceShow = () => {
    if (this.isOnTop) this.shownPage.current?.onTabRouterShow?.()
  }

  private readonly followLogin = ({ result }: LoginResult) => {
    if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) NavigationHelper.open('EntryPage', { type: 'reset' })
    if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGOUT) exitApp()
  }

  private readonly onTabPress = (currentTabIndex: number) => {
    if (currentTabIndex === this.state.currentTabIndex) return
    this.setState({ currentTabIndex }, () => {
      this.announceShow()
      NativeInterface.requestGC()
    })
  }

  private renderTabView(position: number) {
    const embedded = this.state.refrigeratorTabArr[position] && embeddedPages[position]
    if (!embedded) return null
    const { Page, ...props } = embedded
    return (
      <ErrorBoundary
        key={position}
        fallback={(retry) => <FailedScreen status="httpError" canGoBack={false} onRetry={retry} />}
      >
        <Page {...props} ref={this.shownPage} identifier={this.props.identifier} index={position + 1} />
      </ErrorBoundary>
    )
  }

  override renderPageContent() {
    const { currentTabIndex, refrigeratorTabArr } = this.state
    return (
      <View style={styles.page}>
        <View style={styles.tabView}>{this.renderTabView(currentTabIndex)}</View>
        <FridgeTabBar tabs={refrigeratorTabArr} chosen={currentTabIndex} onTabPress={this.onTabPress} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  tabView: { flex: 1, overflow: 'hidden' }
})

/**
 * A screen that goes back to a tab may name the same one as last time, which the page couldn't tell from a change of its
 * own state. The scene around it is drawn anew only for new parameters.
 */
export default class FridgeScene extends defineScene(FridgePage) {
  override componentDidUpdate() {
    if (this.target instanceof FridgePage) this.target.showNamedTab()
  }
}
