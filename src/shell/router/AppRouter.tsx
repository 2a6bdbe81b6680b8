import { Component, createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { navigation } from '../../foundation/bridge/navigation'
import { onBackKey } from '../../toolkit/backKey'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import { statusBar } from '../../toolkit/StatusBar'
import { RootContext } from '../../toolkit/windowLayer'
import { RouterMapper } from '../action/RouterMapper'
import { joinViews } from '../frontView'
import { loginStore } from '../login/loginStore'
import { statisticsReporter } from '../statistics/statisticsReporter'
import { NavigationHelper } from './NavigationHelper'
import { reportPage } from './reportPage'
import { type Opening, SceneRouter, type StackState } from './SceneRouter'
import { type SceneKey, sceneTable, tabScene } from './sceneTable'

export interface AppRouterProps {
  /** The registered root component. */
  app?: string
  identifier?: string
  tabIndex?: number
  onRouterInited?: () => void
}

/** Pages too heavy to lie on one of their own kind where memory is short. */
const heavyScenes = ['SpecialPage', 'DetailsPage']

/** The navigation root of a shop view: one screen in a tab of the host, else the whole shop on a stack of its own. */
export class AppRouter extends Component<AppRouterProps> {
  static override contextType = RootContext
  declare context: { id?: string } | undefined

  /** Screens that demand a login before any further screen opens, for every shop view alike. */
  private static readonly __pushInterceptor = { keep: new Set<string>(), ignore: false }

  static pushIntercept(key: string) {
    AppRouter.__pushInterceptor.keep.add(key)
  }

  static cleanPushIntercept(key: string) {
    AppRouter.__pushInterceptor.keep.delete(key)
  }

  /** Lets exactly one screen open without a login. */
  static ignoreOnce() {
    AppRouter.__pushInterceptor.ignore = true
  }

  /** Whether the next screen must not open. */
  static async checkPushIntercept() {
    const interceptor = AppRouter.__pushInterceptor
    if (interceptor.ignore) {
      interceptor.ignore = false
      return false
    }
    if (interceptor.keep.size === 0) return false
    try {
      const answer = await loginStore.checkLogin({ autoPull: true })
      return answer?.isLogin === false
    } catch {
      return false
    }
  }

  private readonly router = createRef<SceneRouter>()
  private readonly tab = tabScene(this.props.app, this.props.identifier, this.props.tabIndex)
  private readonly scenes = this.tab ? [this.tab] : sceneTable(this.props.identifier)
  private last: { index: number; key?: string; categoryNew?: string } = { index: 0 }
  private isReady = false
  /** The first page seen at the bottom of the stack. */
  private firstPageFlag?: string
  private enableGesture?: boolean
  /** The bridge has reported the hide of the page on top. */
  private isLeft = false
  private subscriptions: Subscription[] = []
  private releases: (() => void)[] = []

  /** Key of the top entry of the stack. */
  get currentScreenName() {
    return this.router.current?.top?.key
  }

  /** Statistics name of the screen on top. A tab's page reports for itself. */
  private get currentScreenCategoryNew() {
    return this.tab ? undefined : (this.router.current?.top?.params.categoryNew as string | undefined)
  }

  /** The scene component on top. */
  getCurrentPage() {
    const { current } = this.router
    return current?.refOf(current.top?.key)
  }

  override componentDidMount() {
    deviceEvents.emit(EventNames.VIDEO_PLAY, {})
    this.subscriptions = [
      deviceEvents.addListener(EventNames.CHECK_LOGIN_STATE_RESULT, this.announceTopPage),
      deviceEvents.addListener(EventNames.RN_VIEW_WILL_DISAPPEAR, this.viewWillDisappear)
    ]
    this.releases = [
      joinViews(this.props.identifier, this.takeOver, () => this.viewWillDisappear(this.props)),
      onBackKey(this.pressBack, 'router', this.context?.id)
    ]
    // A tab has one screen, which never changes; a stack is ready once its first real screen takes the entry's place.
    if (this.tab) this.getReady()
    else statusBar.setTranslucent(true)
  }

  override componentWillUnmount() {
    for (const subscription of this.subscriptions) subscription.remove()
    // Some hosts don't tell that the view disappears.
    if (NavigationHelper.router === this.router.current) this.viewWillDisappear(this.props)
    if (!this.isLeft) reportPage('hide', this.getCurrentPage(), this.currentScreenCategoryNew)
    for (const release of this.releases) release()
  }

  override render() {
    return (
      <SceneRouter
        ref={this.router}
        scenes={this.scenes}
        isTab={Boolean(this.tab)}
        isRefused={AppRouter.checkPushIntercept}
        beforeOpening={this.beforeOpening}
        onStateChange={this.handleRouter}
        onSwipeBackChange={this.followGesture}
      />
    )
  }

  private announceTopPage = () => {
    const topRouteName = this.currentScreenName
    if (topRouteName) deviceEvents.emit(EventNames.PAGE_WILL_APPEAR, { topRouteName })
  }

  private viewWillDisappear = ({ identifier }: { identifier?: string }) => {
    if (identifier === this.props.identifier) this.isLeft = !statisticsReporter.getCurrentPage()
  }

  /** This view is the one in front now. */
  private takeOver = () => {
    this.isLeft = false
    const { current } = this.router
    NavigationHelper.router = current ?? undefined
    // The host may say only later that the view has appeared.
    NativeInterface.setIdentifier(this.props.identifier)
    NativeInterface.setPureRN(!this.tab)
    // Going back ends the loading mark of a call that hangs, but a tab can only be left for another one.
    if (this.tab) hideGlobalLoading(true)
    statisticsReporter.setCurrentPage(this.currentScreenCategoryNew)
    globalThis.currentPageName = this.currentScreenName
    if (!current?.top) return
    current.wakeTop()
    // A screen may have come while another view was in front.
    if (current.top.key !== this.last.key) this.changePage(current.navigation.index)
  }

  private getReady() {
    if (this.isReady) return
    this.isReady = true
    this.props.onRouterInited?.()
  }

  private pressBack = () => {
    hideModal()
    hideGlobalLoading(true)
    NavigationHelper.pop()
    return true
  }

  private beforeOpening = ({ kind, routeName, params }: Opening) => {
    const top = this.router.current?.top
    if (kind === 'push' && routeName === 'DetailsPage' && top) {
      params.__metaLastPage = top.routeName
      if (top.routeName === 'SpecialPage') params.__metaLayoutId = top.params.layoutId
    }
    this.getCurrentPage()?.onRouterGo?.()
    const isTooMuch =
      kind === 'push' && appConf.isLowMemoryDevice && routeName === top?.routeName && heavyScenes.includes(routeName)
    // The shopper may go back in the same moment. The screen below has to stay.
    const openUnlessLeft = () => this.router.current?.top === top && this.openInPlace(routeName, params)
    if (isTooMuch) setTimeout(openUnlessLeft)
    return !isTooMuch
  }

  /** The screen on top goes before its successor comes, so the two never need memory together. */
  private openInPlace(routeName: string, params: object) {
    this.router.current?.open('MiddlePage', { type: 'replace', __pageName: routeName, __originParams: { ...params } })
  }

  private handleRouter = ({ index, isTransitioning }: StackState) => {
    this.getReady()
    // The shopper may have left the view while its next screen was loading.
    if (NavigationHelper.router !== this.router.current) return
    if (isTransitioning) this.changePage(index)
    globalThis.currentPageName = this.currentScreenName
    this.followGesture()
  }

  private changePage(index: number) {
    const { last, currentScreenName: key, currentScreenCategoryNew: categoryNew } = this
    reportPage('hide', this.router.current?.refOf(last.key), last.categoryNew)
    statisticsReporter.setCurrentPage(categoryNew)
    reportPage('show', this.getCurrentPage(), categoryNew)
    if (index < last.index) this.getCurrentPage()?.onRouterBack?.()
    if (index <= last.index) NativeInterface.requestGC()
    this.last = { index, key, categoryNew }
  }

  /** The host's own swipe closes the whole shop view, so it works on the first page only. */
  private followGesture = () => {
    const { current } = this.router
    if (!appConf.isiOS || !current?.top) return
    if (current.navigation.index === 0) this.firstPageFlag ??= current.top.key
    const isWanted = current.top.key === this.firstPageFlag && !current.isSwipeBackPaused
    if (isWanted === this.enableGesture) return
    this.enableGesture = isWanted
    NativeInterface.interactivePopGesture(isWanted)
  }
}

navigation.current = {
  checkPushIntercept: AppRouter.checkPushIntercept,
  jump: (action) => RouterMapper.jump(action),
  popTo: (sceneKey: SceneKey, refresh, notInStack) => NavigationHelper.popTo(sceneKey, refresh, undefined, notInStack),
  open: (sceneKey: SceneKey, params) => NavigationHelper.open(sceneKey, params)
}
