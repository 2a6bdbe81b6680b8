import { identityStore } from '../../shell/identity/identityStore'
import { BasePage } from '../../shell/page/BasePage'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { runAfterInteractions } from '../../toolkit/interactions'
import { type StatusBarStyle, statusBar } from '../../toolkit/StatusBar'

export interface TabPageProps {
  /** Statistics name. */
  categoryNew?: string
  /** Place in the host's tab bar, counted from 1. */
  index?: number
}

/**
 * A page that stands in one of the host's tabs. Whenever it shows it reports so, sets the status bar, and a moment later
 * brings up to date what may have changed elsewhere.
 */
export abstract class TabPage<State = object, Props = object> extends BasePage<TabPageProps & Props, State> {
  /** Milliseconds until the page brings itself up to date. */
  protected abstract readonly refreshDelay: number
  protected readonly currentStatusBarStyle: StatusBarStyle = 'dark-content'
  private refreshTimer?: ReturnType<typeof setTimeout>

  protected abstract refresh(): void

  override onLoad() {
    super.onLoad()
    this.appear()
  }

  override onLaterShow() {
    super.onLaterShow()
    this.appear()
  }

  override onHide() {
    super.onHide()
    clearTimeout(this.refreshTimer)
    if (!this.isPureRN) this.reportHide()
  }

  override onUnLoad() {
    super.onUnLoad()
    clearTimeout(this.refreshTimer)
  }

  /** The refrigerator's home holds the page among tabs of its own, of which the router knows nothing. */
  override onTabRouterShow() {
    super.onTabRouterShow()
    this.reportShow()
  }

  override onTabRouterHide() {
    super.onTabRouterHide()
    this.reportHide()
  }

  /** Several requests within the delay are one. */
  requestRefreshableInformation() {
    this.refreshAfter(this.refreshDelay, () => this.refresh())
  }

  /** Takes the place of the refresh that is waiting. A page that hides first drops it. */
  protected refreshAfter(delay: number, refresh: () => void) {
    clearTimeout(this.refreshTimer)
    this.refreshTimer = setTimeout(refresh, delay)
  }

  protected getUserIdentity(force = false) {
    runAfterInteractions(() => {
      identityStore.getNewbieType()
      identityStore.getPlusMemberType(force)
    })
  }

  private appear() {
    statusBar.setStyle(this.currentStatusBarStyle)
    this.requestRefreshableInformation()
    // On a stack of its own the shop's router reports every screen.
    if (!this.isPureRN) this.reportShow()
  }

  private get place() {
    const { index } = this.props
    return index === undefined ? null : { index }
  }

  private reportShow() {
    statisticsReporter.simpleShowReport(this.props.categoryNew, this.place)
  }

  private reportHide() {
    statisticsReporter.simpleHideReport(this.props.categoryNew, null, this.place)
  }
}
