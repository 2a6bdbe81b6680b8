import { Component, type ReactNode } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { type AppStateName, appState } from '../../toolkit/appState'
import { deviceEvents } from '../../toolkit/events'
import { runAfterInteractions } from '../../toolkit/interactions'
import { type StatusBarStyle, statusBar } from '../../toolkit/StatusBar'
import { isCovered } from '../frontView'
import { NavigationHelper } from '../router/NavigationHelper'
import { type PageLife, PageLifeEnums, type PageLifeEvent, PageTimeStampContext } from './PageLifeComponent'
import { PageSchedule } from './PageSchedule'

/** What every page gets besides its own parameters. */
export interface PageProps {
  /** The host's identifier of the shop view that the page lives in. */
  identifier?: string
  /** The page's place in the stack, named by PAGE_WILL_APPEAR as `topRouteName`. */
  routeKey?: string
  /** The parameters were chosen by the user before. */
  isInherited?: boolean
}

interface HostViewEvent {
  identifier?: string
}

let lastTimeStamp = 0

/** Pages tell their events apart by it, and tracked lists too, so two of one millisecond must differ. */
export function nextTimeStamp() {
  lastTimeStamp = Math.max(Date.now(), lastTimeStamp + 1)
  return lastTimeStamp
}

/**
 * The base of every page. It turns all that covers and uncovers a page (other screens, pages of the host, the app in the
 * background) into one life: onLoad, onShow, onLaterShow, onHide, onUnLoad. A page that overrides a step calls the
 * base's step first.
 */
export class BasePage<Props = object, State = object> extends Component<Props & PageProps, State> {
  readonly pageTimeStamp = nextTimeStamp()
  prePageLife: PageLife = PageLifeEnums.INIT
  identifier?: string
  isPureRN = NativeInterface.getPureRN()
  /** Whether the host shows the view of this page. */
  isOriginalShow = true
  /** The host covered the view with a page of its own while this page was the current one. */
  goToNativeFromRN = false
  /** Goes on when the page is back, and ends when it goes. */
  readonly schedule = new PageSchedule(() => this.isOnTop)
  private appState?: AppStateName
  private showCount = 0
  private styleWhenHidden?: StatusBarStyle

  /**
   * Whether the shopper is still here. An answer that comes late asks this before it opens or leaves a screen; `onHide`
   * would tell too late, when the next screen has slid in.
   */
  get isOnTop() {
    if (!this.isOriginalShow || this.prePageLife === PageLifeEnums.ON_UN_LOAD) return false
    const { routeKey } = this.props
    // A page that stands as a tab inside another has no place of its own in the stack.
    if (!routeKey) return globalThis.currentPageTimeStamp === this.pageTimeStamp
    return NavigationHelper.router?.top?.key === routeKey
  }

  override componentDidMount() {
    if (this.props.identifier) this.identifier = this.props.identifier
    // A page whose code took long may come to a view that the shopper has left. It begins when they are back.
    this.isOriginalShow = !isCovered(this.identifier)
    if (this.isOriginalShow) this.begin()
    this.schedule.keep(appState.addListener(this.followAppState))
    this.schedule.keep(deviceEvents.addListener(EventNames.RN_VIEW_WILL_DISAPPEAR, this.viewWillDisappear))
    this.schedule.keep(deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, this.viewDidAppear))
  }

  override componentWillUnmount() {
    try {
      if (this.prePageLife !== PageLifeEnums.INIT) this.onUnLoad()
    } catch (error) {
      // The screen's error boundary goes with it, so this would take down the screens that stay.
      console.error(error)
    }
    this.schedule.end()
  }

  /** For a page that reports its visits under keys of its own: called at each show … */
  reportPageShow?(): void
  /** … at each hide, and once more when the page goes. */
  reportPageHide?(): void

  onLoad() {
    this.take(PageLifeEnums.ON_LOAD)
  }

  onShow() {
    this.take(PageLifeEnums.ON_SHOW)
    this.showCount++
    this.reportPageShow?.()
    if (this.showCount > 1) this.onLaterShow()
  }

  /** Every show but the first. */
  onLaterShow() {
    this.take(PageLifeEnums.ON_LATER_SHOW)
    this.restoreStatusBar()
    this.afterInteractions(() => this.schedule.resume())
  }

  onHide() {
    this.take(PageLifeEnums.ON_HIDE)
    this.styleWhenHidden = statusBar.style
    this.reportPageHide?.()
  }

  onUnLoad() {
    this.take(PageLifeEnums.ON_UN_LOAD)
    this.reportPageHide?.()
  }

  /** The page above has gone. */
  onRouterBack() {
    this.checkShow()
  }

  /** Another screen covers this page or takes its place. */
  onRouterGo() {
    this.checkHide()
  }

  /** For pages that stand as tabs inside another one, which calls this on the tab that comes. */
  onTabRouterShow() {
    globalThis.currentPageTimeStamp = this.pageTimeStamp
    this.checkShow()
  }

  onTabRouterHide() {
    this.checkHide()
  }

  /** For work that would make the page's slide or another animation stutter. It is dropped when the page goes first. */
  afterInteractions(run: () => void) {
    const task = runAfterInteractions(() => {
      forget()
      run()
    })
    const forget = this.schedule.keep(task.cancel)
  }

  renderPageContent(): ReactNode {
    return null
  }

  override render(): ReactNode {
    return <PageTimeStampContext value={this.pageTimeStamp}>{this.renderPageContent()}</PageTimeStampContext>
  }

  private begin() {
    if (this.isPureRN) startStatusBar(this.props.routeKey)
    globalThis.currentPageTimeStamp = this.pageTimeStamp
    this.onLoad()
    this.checkShow()
  }

  private take(step: PageLife) {
    this.prePageLife = step
    const event: PageLifeEvent = { time: this.pageTimeStamp, type: step }
    deviceEvents.emit(EventNames.PAGE_LIFE, event)
  }

  private checkShow() {
    if (this.prePageLife === PageLifeEnums.ON_LOAD || this.prePageLife === PageLifeEnums.ON_HIDE) this.onShow()
  }

  private checkHide() {
    if (this.prePageLife === PageLifeEnums.ON_SHOW || this.prePageLife === PageLifeEnums.ON_LATER_SHOW) this.onHide()
  }

  /** In a view with a stack all pages share the view's identifier; there the time stamp names the one on top. */
  private isCurrent(event?: HostViewEvent) {
    if (!this.isOriginalShow) return false
    if (!this.isPureRN && event?.identifier) return event.identifier === this.identifier
    return globalThis.currentPageTimeStamp === this.pageTimeStamp
  }

  private viewWillDisappear = (event: HostViewEvent) => {
    if (!this.identifier || event.identifier !== this.identifier) return
    if (this.isCurrent(event)) {
      this.goToNativeFromRN = true
      this.checkHide()
    }
    this.isOriginalShow = false
  }

  private viewDidAppear = (event: HostViewEvent) => {
    if (!this.identifier || event.identifier !== this.identifier) return
    this.isOriginalShow = true
    // The flag speaks for the view in front: a page that was made behind another view learns its own only now.
    this.isPureRN = NativeInterface.getPureRN()
    if (this.prePageLife === PageLifeEnums.INIT) return this.begin()
    if (!this.isPureRN) globalThis.currentPageTimeStamp = this.pageTimeStamp
    if (this.isCurrent(event)) this.checkShow()
  }

  private followAppState = (state: AppStateName) => {
    const before = this.appState
    this.appState = state
    if (state === before || !this.isCurrent()) return
    if (state === 'background') this.checkHide()
    else if (state === 'active' && before === 'background') this.checkShow()
  }

  private restoreStatusBar() {
    if (this.styleWhenHidden && (!this.isPureRN || this.goToNativeFromRN)) {
      setStatusBar(this.styleWhenHidden)
      this.goToNativeFromRN = false
    }
    const covered = globalThis.currentPageName
    const style = covered && globalThis.statusBarSet?.[covered]
    if (!this.isPureRN || !covered || !style) return
    setStatusBar(style)
    delete globalThis.statusBarSet?.[covered]
  }
}

function setStatusBar(style: StatusBarStyle) {
  statusBar.setTranslucent(true)
  statusBar.setStyle(style)
}

/** A new page starts with a dark bar; the page that it covers gets its own style back when it shows again. */
function startStatusBar(page?: string) {
  const covered = globalThis.currentPageName
  globalThis.statusBarSet ??= {}
  // A page that begins late is the current one already.
  if (covered && covered !== page) globalThis.statusBarSet[covered] ??= statusBar.style
  setStatusBar('dark-content')
}
