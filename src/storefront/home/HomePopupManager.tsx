/*
 * Decides which popup may open on the home page and opens it once the host has the screen free. A
 * mount or a return of the page starts a run that checks the login, waits, chooses a popup and
 * then asks the host until it agrees. Hiding or unmounting ends the run: the guard makes it stale
 * and its timer is cleared. isGreetingDue outlasts a run; it stays set until a greeting has shown
 * or turns out not to exist.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { latestGuard } from '../../foundation/stores/latest'
import { MarketingPopup } from '../../layout/popup/MarketingPopup'
import { loginStore } from '../../shell/login/loginStore'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { runAfterInteractions } from '../../toolkit/interactions'
import { findLoginGuide, type LoginGuideCrowd, type LoginGuidePopupInfo } from './loginGuide'
import { MemberUpgradePopup } from './MemberUpgradePopup'
import { MemberUpgradePopupStore } from './MemberUpgradePopupStore'

interface HomePopupManagerProps {
  layoutId?: number
  /** The id of the layout's own popup. */
  popupId?: number
}

const START_DELAY = 800
const HOST_RETRY = 300

const guideCategories: Record<LoginGuideCrowd, { shown: string; closed: string }> = {
  device: {
    shown: categoryConf.SHOW_RODIZEDEZ_INDEX_EQUIPMENT_POP_UP,
    closed: categoryConf.CLICK_RODIZEDEZ_INDEX_EQUIPMENT_POP_UP
  },
  new: {
    shown: categoryConf.SHOW_RODIZEDEZ_INDEX_NEWBIE_POP_UP,
    closed: categoryConf.CLICK_RODIZEDEZ_INDEX_NEWBIE_POP_UP
  }
}

const isScreenFree = () => new Promise<boolean>(NativeInterface.canTakeModal)

/**
 * Shows one popup at most whenever the home page appears: what greets a shopper who has just logged in, else the notice of
 * an upgraded membership, else the popup of the layout.
 */
@observer
export class HomePopupManager extends PageLifeComponent<HomePopupManagerProps> {
  private readonly upgradeStore = new MemberUpgradePopupStore()
  private readonly loginGuide = createRef<MarketingPopup>()
  private readonly upgradeNotice = createRef<MemberUpgradePopup>()
  private readonly layoutPopup = createRef<MarketingPopup>()
  /**
   * Each call makes the checks handed out by earlier calls fail.
   */
  private readonly begin = latestGuard()
  private timer?: ReturnType<typeof setTimeout>
  /** A login waits for its greeting, also while the page is hidden. */
  private isGreetingDue = false
  private crowd?: LoginGuideCrowd

  override componentDidMount() {
    super.componentDidMount()
    this.run()
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    this.stop()
  }

  override pageOnHide() {
    this.stop()
  }

  override pageOnLaterShow() {
    this.run()
  }

  private stop() {
    // The new check is dropped, so that no run counts as the latest.
    this.begin()
    clearTimeout(this.timer)
  }

  private async run() {
    this.stop()
    const isLatest = this.begin()
    // A greeting still owed skips the login check, whose answer could overwrite the flag with
    // false.
    if (!this.isGreetingDue) {
      const login = await loginStore.checkLogin()
      this.isGreetingDue = login?.result === EventNames.LOGIN_STATE_CHANGE_TO_LOGIN
    }
    // Tested after the flag is set, so a login noticed while the page was hiding still gets its
    // greeting at a later show.
    if (!isLatest()) return
    await this.wait(START_DELAY)
    const open = await this.choosePopup(isLatest)
    if (!open) return
    // After a refusal the question is repeated every 300 ms. The guard is tested before each
    // question and once more before opening, because the page may hide while the host's answer is
    // pending.
    while (isLatest() && !(await isScreenFree())) await this.wait(HOST_RETRY)
    if (isLatest()) open()
  }

  /** Never ends once the page has hidden. */
  private wait(milliseconds: number) {
    return new Promise<void>((resolve) => {
      this.timer = setTimeout(resolve, milliseconds)
    })
  }

  /** Answers what opens it. */
  private async choosePopup(isLatest: () => boolean) {
    // A guide wins. null means there is none and settles the greeting; undefined leaves it owed
    // for a later show, while this run goes on to the other popups.
    const guide = this.isGreetingDue ? await findLoginGuide() : undefined
    if (guide) return () => this.greet(guide)
    if (guide === null) this.isGreetingDue = false
    await new Promise<void>(runAfterInteractions)
    // The service is asked once in a month: not for a page that nobody sees.
    const isUpgraded = isLatest() ? await this.upgradeStore.fetchPopupInfo() : undefined
    if (isUpgraded) return () => this.closeOthers(this.upgradeNotice.current)?.show()
    // undefined opens nothing, not even the layout's popup; that one needs an explicit false.
    return isUpgraded === false ? this.openLayoutPopup : undefined
  }

  /**
   * Returns its argument, so that the call which opens the popup can be chained; a null ref passes
   * through and opens nothing.
   */
  private closeOthers<Popup extends MarketingPopup | MemberUpgradePopup>(popup: Popup | null) {
    for (const { current } of [this.upgradeNotice, this.layoutPopup, this.loginGuide])
      if (current !== popup) current?.hide()
    return popup
  }

  /**
   * The id is read when opening, not when choosing, so one that arrives during the waits still
   * counts.
   */
  private readonly openLayoutPopup = () => {
    const { popupId } = this.props
    if (popupId) this.closeOthers(this.layoutPopup.current)?.activatePopup(popupId)
  }

  private greet({ crowd, ...extraParam }: LoginGuidePopupInfo) {
    // Set before the popup is activated, since successCallback needs the crowd for its report.
    this.crowd = crowd
    this.closeOthers(this.loginGuide.current)?.activatePopup({ businessType: 'common', extraParam })
  }

  private reportGreeting(moment: 'shown' | 'closed', action: string, value: unknown) {
    if (!this.crowd) return
    reportEvent(guideCategories[this.crowd][moment], action, value)
  }

  /**
   * Without this call the greeting stays due and is tried again at the next show.
   */
  private readonly successCallback = () => {
    this.isGreetingDue = false
    this.reportGreeting('shown', 'show', '')
  }

  private readonly closePopupCallback = ({ closeType: type }: { closeType: number }) =>
    this.reportGreeting('closed', 'click', { type })

  override render() {
    return (
      <>
        <MemberUpgradePopup ref={this.upgradeNotice} popupInfo={this.upgradeStore.popupInfo} />
        <MarketingPopup
          ref={this.layoutPopup}
          layoutId={this.props.layoutId}
          showCategory={categoryConf.HOMEPAGE_SHOW_POPUP}
          clickCategory={categoryConf.HOMEPAGE_POPUP_JUMP}
          closeCategory={categoryConf.HOMEPAGE_POPUP_CLOSE}
        />
        <MarketingPopup
          ref={this.loginGuide}
          needReport={false}
          successCallback={this.successCallback}
          closePopupCallback={this.closePopupCallback}
        />
      </>
    )
  }
}
