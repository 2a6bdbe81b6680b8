import { createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import type { LoginResult } from '../../foundation/types'
import { LoadingView } from '../../kit/status/LoadingView'
import { isNextUser, loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import type { RoutedPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene, pageOf } from '../../shell/page/defineScene'
import { FailedScreen } from '../../shell/pages/FailedScreen'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import type { SceneKey } from '../../shell/router/sceneTable'
import { StyleSheet, View } from '../../toolkit'
import { exitApp } from '../../toolkit/appState'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import { deviceEvents } from '../../toolkit/events'
import { drawAtOnce } from '../../toolkit/roots'
import HomePage from '../home/HomeTabPage'
import { type EmbeddedPage, embeddedPages, loadEmbeddedPage } from './embeddedPages'
import { FridgeTabBar } from './FridgeTabBar'
import { defaultTabs, type FridgeTabItem, getTabList } from './fridgeTabs'

interface FridgePageProps {
  /** The tab to show, counted from 0. */
  index?: number
}

interface FridgePageState {
  currentTabIndex: number
  refrigeratorTabArr: FridgeTabItem[]
  /** Those whose code has come. The start waits for the first only. */
  pages: Partial<Record<SceneKey, EmbeddedPage>>
  /** Its code could not be loaded. */
  failedScene?: SceneKey
}

const tabOf = ({ index }: FridgePageProps) => Number(index) || 0

/** The shop's home on a refrigerator, whose host has no tabs. Memory is short there: only the shown tab's page exists. */
class FridgePage extends BasePage<FridgePageProps, FridgePageState> {
  override state: FridgePageState = {
    currentTabIndex: tabOf(this.props),
    refrigeratorTabArr: defaultTabs,
    pages: { HomePage }
  }
  private readonly shownPage = createRef<RoutedPage>()
  private user = loginStore.userInfo

  override onLoad() {
    super.onLoad()
    this.schedule.keep(deviceEvents.addListener(EventNames.CHECK_LOGIN_STATE_RESULT, this.followLogin))
    getTabList((refrigeratorTabArr) => this.setState({ refrigeratorTabArr }))
    this.afterInteractions(this.announceShow)
    this.schedule.keep(prefetchScenes(embeddedPages.map(({ scene }) => scene)))
  }

  override onLaterShow() {
    super.onLaterShow()
    this.announceShow()
  }

  override onHide() {
    super.onHide()
    this.shownPage.current?.onTabRouterHide?.()
  }

  showNamedTab() {
    const currentTabIndex = tabOf(this.props)
    if (currentTabIndex === this.state.currentTabIndex) return
    // It belongs to the page that goes.
    hideModal()
    requestAnimationFrame(() => this.showTab(currentTabIndex))
  }

  private showTab(currentTabIndex: number) {
    // The page goes with its tab, so it can't be told by its scene, which waits for a quiet moment.
    pageOf(this.shownPage.current ?? undefined)?.onTabRouterHide?.()
    this.setState({ currentTabIndex }, this.announceShow)
  }

  /** The shown tab's scene, while its code is missing. */
  private get awaitedScene() {
    const scene = embeddedPages[this.state.currentTabIndex]?.scene
    return scene && !this.state.pages[scene] ? scene : undefined
  }

  private async loadShownPage(whenDrawn?: () => void) {
    const scene = this.awaitedScene
    if (!scene) return
    this.setState({ failedScene: undefined })
    const page = await loadEmbeddedPage(scene)
    if (scene !== this.awaitedScene) return
    if (!page) return this.setState({ failedScene: scene })
    // Code that was there already leaves no frame with the loading box.
    drawAtOnce(() => this.setState({ pages: { ...this.state.pages, [scene]: page } }, whenDrawn))
  }

  private readonly announceShow = () => {
    if (this.awaitedScene) this.loadShownPage(this.announceShow)
    else if (this.isOnTop) this.shownPage.current?.onTabRouterShow?.()
  }

  private readonly followLogin = ({ result, userInfo }: LoginResult) => {
    const { user } = this
    this.user = userInfo
    if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGOUT) exitApp()
    if (result !== EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) return
    if (isNextUser(user, userInfo)) NavigationHelper.open('EntryPage', { type: 'reset' })
    else this.beginAnew()
  }

  /** A visitor has signed in, and gets the screen that it was for: what lies over this page stays. */
  private beginAnew() {
    const place = { type: 'replace', replaces: this.props.routeKey } as const
    NavigationHelper.open('FridgePage', { ...place, index: this.state.currentTabIndex })
  }

  private readonly onTabPress = (currentTabIndex: number) => {
    if (currentTabIndex === this.state.currentTabIndex) return
    this.showTab(currentTabIndex)
    NativeInterface.requestGC()
  }

  private renderTabView(position: number) {
    const embedded = this.state.refrigeratorTabArr[position] && embeddedPages[position]
    if (!embedded) return null
    const { scene, ...props } = embedded
    const { identifier, routeKey } = this.props
    const place = { identifier, routeKey }
    const Page = this.state.pages[scene]
    if (!Page && scene === this.state.failedScene)
      return <FailedScreen status="noNetwork" canGoBack={false} onRetry={this.announceShow} />
    if (!Page) return <LoadingView fillParent />
    return (
      <ErrorBoundary
        key={position}
        fallback={(retry) => <FailedScreen status="httpError" canGoBack={false} onRetry={retry} />}
      >
        <Page {...props} {...place} ref={this.shownPage} index={position + 1} />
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
