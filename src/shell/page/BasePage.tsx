import { Component, type ReactNode } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { serverNow } from '../../foundation/util/serverNow'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { DAY, HOUR } from '../../foundation/util/time'
import { type AppStateName, appState } from '../../toolkit/appState'
import { onBackKey } from '../../toolkit/backKey'
import { deviceEvents } from '../../toolkit/events'
import { runAfterInteractions } from '../../toolkit/interactions'
import { network } from '../../toolkit/network'
import { type StatusBarStyle, statusBar } from '../../toolkit/StatusBar'
import type { HostViewEvent } from '../frontView'
import { NavigationHelper } from '../router/NavigationHelper'
import { type PageLife, PageLifeEnums, type PageLifeEvent, PageTimeStampContext } from './PageLifeComponent'
import { PageSchedule } from './PageSchedule'

/** What every page gets besides its own parameters. */
export interface PageProps {
  /** The host's identifier of the shop view that the page lives in. */
  identifier?: string
  /** The page's place in the stack, named by PAGE_WILL_APPEAR as `topRouteName`. */
  routeKey?: string
}

/** The shop's day begins at midnight in Beijing. */
const dayOf = (time: number) => Math.floor((time + 8 * HOUR) / DAY)
const isLongAgo = (time: number) => serverNow() - time >= HOUR || dayOf(serverNow()) !== dayOf(time)

/** Before an old page that couldn't load asks again, in milliseconds. Each further pause is twice as long. */
const FIRST_PAUSE = 5000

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
  /** For a page that asks anew by itself whenever it shows. Its error view then leaves that to it. */
  readonly reloadsAtShow: boolean = false
  readonly identifier = this.props.identifier
  readonly isPureRN = NativeInterface.getPureRN()
  /** The host covered the view with a page of its own while this page was the current one. */
  goToNativeFromRN = false
  /** Goes on when the page is back, and ends when it goes. */
  readonly schedule = new PageSchedule(() => this.isOnTop)
  /** Another tab of the page around this one is chosen. */
  private isTabAway = false
  private appState?: AppStateName
  private showCount = 0
  private hiddenAt = 0
  private isOutdated = false
  private isRenewing = false
  private stopRetry?: () => void
  private styleWhenHidden?: StatusBarStyle

  /**
   * Whether the shopper is still here. An answer that comes late asks this before it opens or leaves a screen; `onHide`
   * would tell too late, when the next screen has slid in.
   */
  get isOnTop() {
    return this.prePageLife !== PageLifeEnums.ON_UN_LOAD && !this.isTabAway && NavigationHelper.isOnTop(this.props)
  }

  /** Its scene makes the page only when the shopper can see it. */
  override componentDidMount() {
    if (this.isPureRN) startStatusBar(this.props.routeKey)
    this.onLoad()
    this.checkShow()
    this.schedule.keep(appState.addListener(this.followAppState))
    this.schedule.keep(deviceEvents.addListener(EventNames.RN_VIEW_WILL_DISAPPEAR, this.viewWillDisappear))
    this.schedule.keep(deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, this.viewDidAppear))
  }

  override componentWillUnmount() {
    try {
      this.onUnLoad()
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

  /**
   * The page is back after an hour or on another date, and may show a price, a group or a day that is over. Here it loads
   * what a pull would load, unless it does so at every return. Lists and layouts load by themselves. Nobody has asked for
   * it: a failure shows nothing and answers false, and what the shopper chooses meanwhile stays.
   */
  onOutdated?(): unknown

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
    this.hiddenAt = serverNow()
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
    this.isTabAway = false
    this.checkShow()
  }

  onTabRouterHide() {
    this.isTabAway = true
    this.checkHide()
  }

  /** Hears the system's back key for as long as this page is on top. What answers true ends the press. */
  protected onBackKey(run: () => boolean) {
    this.schedule.keep(onBackKey(run, 'page', this.props.routeKey))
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

  private take(step: PageLife) {
    this.prePageLife = step
    this.announce(step)
  }

  private announce(type: PageLife, loads?: unknown[]) {
    const event: PageLifeEvent = { time: this.pageTimeStamp, type, reloads: this.reloadsAtShow, loads }
    deviceEvents.emit(EventNames.PAGE_LIFE, event)
  }

  /** All that may have brought the page into sight leads here. */
  private checkShow() {
    const isBack = this.prePageLife === PageLifeEnums.ON_HIDE
    if (!this.isOnTop || !(isBack || this.prePageLife === PageLifeEnums.ON_LOAD)) return
    this.onShow()
    this.isOutdated ||= isBack && isLongAgo(this.hiddenAt)
    if (this.isOutdated) this.renew()
  }

  /** What fails is tried again while the page stays in front, and at its next show. */
  private async renew(pause = FIRST_PAUSE) {
    if (this.isRenewing) return
    this.isRenewing = true
    this.stopRetry?.()
    // A phone that has just woken up may have none yet, or a bad one.
    await network.online()
    if (await TimeUtil.getServerTimestamp({ silent: true }).catch(() => false)) {
      await new Promise<void>((resolve) => this.schedule.whenShown(resolve))
      this.isOutdated = false
      const isNew = await this.loadAnew()
      this.isOutdated ||= !isNew
    }
    this.isRenewing = false
    if (!this.isOutdated) return
    this.stopRetry = this.schedule.after(pause, () => {
      if (this.prePageLife !== PageLifeEnums.ON_HIDE) this.renew(2 * pause)
    })
  }

  private async loadAnew() {
    const loads: unknown[] = [this.onOutdated?.()]
    this.announce(PageLifeEnums.ON_OUTDATED, loads)
    return !(await Promise.all(loads)).includes(false)
  }

  private checkHide(isByHost = false) {
    if (this.prePageLife !== PageLifeEnums.ON_SHOW && this.prePageLife !== PageLifeEnums.ON_LATER_SHOW) return
    this.goToNativeFromRN ||= isByHost
    this.onHide()
  }

  private viewWillDisappear = ({ identifier }: HostViewEvent) => {
    if (identifier && identifier === this.identifier) this.checkHide(true)
  }

  private viewDidAppear = ({ identifier }: HostViewEvent) => {
    if (identifier && identifier === this.identifier) this.checkShow()
  }

  private followAppState = (state: AppStateName) => {
    const before = this.appState
    this.appState = state
    if (state === before) return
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
  // The last user's page may have been covered in its place.
  if (page) delete globalThis.statusBarSet[page]
  setStatusBar('dark-content')
}
