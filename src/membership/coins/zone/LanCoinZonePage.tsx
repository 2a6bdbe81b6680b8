/*
 * Runs the coin screen: it makes sure the shopper is logged in, loads the month's sign-ins through
 * LanCoinZoneStore and draws them as the header of a widget layout or of a plain scroll view. A
 * load started by the page also asks whether the calendar may open by itself; a day still unsigned
 * is then signed by the store, whose second load can move continueDays and so refresh the
 * calendar. The bar's back button and the back key share one handler, which may first ask the
 * shopper to stay. Popups are reached through refs, which are empty while the failure view
 * replaces the zone.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { goBack } from '../../../kit/bars/goBack'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { shareAction } from '../../../kit/modal/ShareUtil'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { WidgetContainer } from '../../../layout/container/WidgetContainer'
import { pictures } from '../../../settings'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import shareIcon from '../../../sources/icons/share.svg'
import { Image, ScrollView, StyleSheet, statusBar, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { LanCoinRulesModal } from '../../widgets/LanCoinRulesModal'
import { LanCoinZoneHeader, ZONE_COLOR } from './LanCoinZoneHeader'
import { LanCoinZoneModal } from './LanCoinZoneModal'
import { LanCoinZoneStore } from './LanCoinZoneStore'
import { takeRetainOffer } from './retainOffer'
import { SignInCalendarModal } from './SignInCalendarModal'

interface LanCoinZoneProps {
  /** Where the shopper came from, for the statistics. */
  source?: number
}

/** Where the shopper collects coins. Opening it is the day's sign-in. */
@observer
class LanCoinZonePage extends BasePage<LanCoinZoneProps, { routerBackRefreshCount: number }> {
  override state = { routerBackRefreshCount: 0 }

  private readonly store = new LanCoinZoneStore()
  /**
   * Filled only while the store has a layoutId and no error, hence the optional call in
   * onLaterShow.
   */
  private readonly container = createRef<WidgetContainer>()
  private readonly calendar = createRef<SignInCalendarModal>()
  private readonly rules = createRef<LanCoinRulesModal>()
  private readonly retainPopup = createRef<LanCoinZoneModal>()
  /**
   * Set when the page is shown again, handed to the calendar as `force` at its next opening and
   * then cleared, so a return to the page forces one opening at most.
   */
  private forceUpdateSignInfo = false

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    // Answers true at once, without waiting for onBackButtonPress, which may still have to read
    // the storage before it decides.
    this.onBackKey(() => {
      this.onBackButtonPress()
      return true
    })
    const refreshCalendar = () => this.calendar.current?.refresh()
    // A MobX reaction does not run at set-up, only when the count changes. If the reload after a
    // sign-in moves it from 4 to 5, the calendar fetches its month again; a reload that finds the
    // same count leaves it alone.
    this.schedule.keep(reaction(() => this.store.continueDays, refreshCalendar))
    this.afterInteractions(async () => {
      const login = await loginStore.checkLogin({ autoPull: true })
      // The login check can outlast the shopper's stay here. Without isOnTop, the pop could take
      // away a screen opened meanwhile instead of this one.
      if (login?.isLogin) this.getAllData()
      else if (this.isOnTop) NavigationHelper.pop()
    })
  }

  override reportPageShow() {
    reportEvent(categoryConf.LANCOIN_SHOW, 'show', { source: this.props.source || 1 })
  }

  override onLaterShow() {
    super.onLaterShow()
    // The updater form builds on the latest state. The count goes to WidgetContainer as a prop, so
    // that each return gives it a new value.
    this.setState(({ routerBackRefreshCount }) => ({ routerBackRefreshCount: routerBackRefreshCount + 1 }))
    this.container.current?.refreshCouponRemainCount()
    this.forceUpdateSignInfo = true
    // A visitor is back from the login page, and about to leave.
    if (!loginStore.isLogin) return
    this.getAllData()
    // The screens that the zone leads to spend and win coins.
    identityStore.getPlusMemberType(true)
  }

  override reportPageHide() {
    reportEvent(categoryConf.LANCOIN_HIDE, 'hide', {})
  }

  /** What opens once a month or a day is not spent on a shopper who has gone on to another screen. */
  private readonly canOpenModal = () => this.isOnTop && !this.store.errorMsg

  /**
   * Takes no argument, so it can serve as onRetry as well. The store calls the callback after a
   * successful load but before it starts a sign-in, so the calendar may open with today still
   * unsigned and be refreshed by the reaction in onLoad.
   */
  private readonly getAllData = () => this.store.fetchSignInfo(this.autoShowCalenDarModal)

  /** Not behind the question whether to stay, which is open if the shopper has pressed back meanwhile. */
  private readonly canOpenCalendar = () => this.canOpenModal() && !this.retainPopup.current?.state.showModal

  private readonly autoShowCalenDarModal = oneAtATime(async () => {
    // The condition goes in as a function because the store asks it twice: before it writes the
    // month down and again after that wait. If the second answer is no, the month is removed again
    // and the calendar can open at a later load.
    if (await this.store.checkToAutoShowCalendar(this.canOpenCalendar)) this.showCalenDarModal()
  })

  private readonly showCalenDarModal = () => {
    // Without a mounted calendar nothing is reported and the force flag stays set for the next
    // opening.
    if (!this.calendar.current) return
    reportEvent(categoryConf.POP_RODIZEDEZ_TASK_SIGN_POPUP_CALENDAR, 'pop', {})
    this.calendar.current.showModal(this.store.currentTime, this.forceUpdateSignInfo)
    this.forceUpdateSignInfo = false
  }

  /**
   * Runs one at a time, because the wait for the stored day leaves room for a second press, which
   * could otherwise leave the page while the question is about to open.
   */
  private readonly onBackButtonPress = oneAtATime(async () => {
    reportClick(categoryConf.LANCOIN_LANCOIN_QUIT, {})
    // A screen that is about to cover this one is called off at once.
    if (!this.canOpenModal()) return goBack()
    // The first leave of a day gets true and is counted at once; a second one on the same day gets
    // false and goes straight back.
    const asksToStay = await takeRetainOffer()
    // Checked again because the screen can change during the wait. If an error has come up
    // meanwhile the popup is not mounted, so the page goes back, provided it is still on top.
    if (asksToStay && this.canOpenModal()) {
      this.retainPopup.current?.show()
      reportEvent(categoryConf.LANCOIN_LANCOIN_RETAIN, 'pop', {})
    } else if (this.isOnTop) goBack()
  })

  /**
   * The popup's way out. It goes back directly, since onBackButtonPress would start the question
   * anew.
   */
  private readonly leave = () => {
    goBack()
    reportClick(categoryConf.LANCOIN_LANCOIN_RETAIN_CRUEL_LEAVE, {})
  }

  /** Answers whether a card went out. */
  private async sendCard() {
    const login = await loginStore.checkLogin()
    if (!login?.isLogin) return false
    // Read after the login check, so the card carries the figures of that moment: 5 days and 80
    // give 连签5天 and 80%用户 in the title.
    const { continueDays, defeatQuantity } = this.store
    const shareTitle = readable`我已经连签${continueDays}天，打败了${defeatQuantity}%用户。快来和我一起赚澜币兑豪礼~`
    const action = { actionID: 113002, shareUserId: login.userInfo.userId, source: 2 }
    shareAction({ shareTitle, shareImg: pictures.coinZoneShare }, action)
    return true
  }

  private readonly share = async () => {
    // Counts the click only if a card went out, unlike shareLancoins, which reports without
    // waiting for the answer.
    if (await this.sendCard()) reportClick(categoryConf.LANCOIN_SHARE, { consecutive_days: this.store.continueDays })
  }

  private readonly shareLancoins = () => {
    this.sendCard()
    reportClick(categoryConf.LANCOIN_SIGNIN, { consecutive_days: this.store.continueDays })
  }

  private readonly tapCoinDetail = () => {
    NavigationHelper.open('TovraCoinListPage')
    reportClick(categoryConf.LANCOIN_MY, {})
  }

  private readonly tapCoinRule = () => {
    this.rules.current?.show()
    reportClick(categoryConf.LANCOIN_RULE, {})
  }

  private renderZone() {
    const { store } = this
    const { userCoin, outDateDec, signInfoList, defeatQuantity, continueDays, currentTime, layoutId } = store
    const header = (
      <LanCoinZoneHeader
        {...{ userCoin, outDateDec, signInfoList, defeatQuantity, continueDays, currentTime }}
        isReady={store.isInitSign}
        tapCoinDetail={this.tapCoinDetail}
        tapCoinRule={this.tapCoinRule}
        showCalenDarModal={this.showCalenDarModal}
        btnShare={this.shareLancoins}
      />
    )
    // No layoutId is known until the first load has ended, and a page may come without one. The
    // header then stands alone and the container ref stays empty.
    if (!layoutId) return <ScrollView>{header}</ScrollView>
    return (
      <WidgetContainer
        ref={this.container}
        layoutId={layoutId}
        listHeaderComponent={header}
        keepsHeader
        routerBackRefreshCount={this.state.routerBackRefreshCount}
        statusStyle={styles.layoutStatus}
        contentContainerStyle={styles.aboveInset}
      />
    )
  }

  private renderModals() {
    return (
      <>
        <SignInCalendarModal
          ref={this.calendar}
          onDismiss={() => reportEvent(categoryConf.CLOSE_RODIZEDEZ_TASK_SIGN_POPUP_CALENDAR, 'close', {})}
        />
        <LanCoinRulesModal ref={this.rules} customRuleInfo ruleInfo={this.store.signRuleDesc} />
        <LanCoinZoneModal
          ref={this.retainPopup}
          goBack={this.leave}
          onRetainLeave={() => reportClick(categoryConf.LANCOIN_LANCOIN_RETAIN_CRUEL_LOOK, {})}
          iconClose={() => reportClick(categoryConf.LANCOIN_LANCOIN_RETAIN_CRUEL_CLOSE, {})}
        />
      </>
    )
  }

  override renderPageContent() {
    // The bar shows its spinner for the first load only. Afterwards isInitSign is true or false,
    // so reloads and retries run without it.
    const { errorMsg, isMainLoading, isInitSign } = this.store
    // The bar stays outside the choice, so the shopper can leave a failed page too. With an error
    // set, canOpenModal is false and back works without the question.
    return (
      <View style={styles.page}>
        <NavigationBar
          title="澜币中心"
          theme="dark"
          iconType="white"
          noLine
          loading={isMainLoading && isInitSign === undefined}
          style={styles.bar}
          onLeftPress={this.onBackButtonPress}
          rightButton={
            <TouchableOpacity accessibilityLabel="分享" onPress={this.share}>
              <Image source={shareIcon} style={styles.share} />
            </TouchableOpacity>
          }
        />
        {errorMsg ? (
          <LoadFailure style={styles.white} onRetry={this.getAllData} />
        ) : (
          <>
            {this.renderZone()}
            {this.renderModals()}
          </>
        )}
      </View>
    )
  }
}

export default defineScene(LanCoinZonePage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  bar: { backgroundColor: ZONE_COLOR },
  share: { width: getPt(56), height: getPt(56), tintColor: Colors.white },
  white: { backgroundColor: Colors.white },
  layoutStatus: { marginTop: getPt(20) },
  aboveInset: { paddingBottom: screen.bottomInset }
})
