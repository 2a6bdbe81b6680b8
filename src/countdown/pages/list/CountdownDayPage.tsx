/*
 * Shows the user's days from a shared store and leads on to the form for a new one. A full load
 * fetches the list, then offers the guide and reports the show. Coming back to the page, a change
 * of the data or a login starts further fetches. Ids of new, edited or deleted days wait in the
 * store until the page has dealt with them: a new day grows in, an edited one is scrolled to.
 * Ending the guide can make the tip of the add button due.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { EventNames } from '../../../foundation/bridge/EventNames'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { StorageUtilKeys } from '../../../foundation/storage/storageKeys'
import { whenChanged } from '../../../foundation/stores/changes'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { LoginResult, RequestOptions } from '../../../foundation/types'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { pictures } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { Animated, Image, StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { deviceEvents } from '../../../toolkit/events'
import type { ListRef } from '../../../toolkit/List'
import { countdownDayStore as store } from '../../model/countdownDayStore'
import { isFirstShow, noteShown, wasShown } from '../../model/shownOnce'
import { AddDayButton } from './AddDayButton'
import { CountdownGuideDialog } from './CountdownGuideDialog'
import { DayList, TITLE } from './DayList'
import { centreRow } from './DayRow'
import { NoDays } from './NoDays'

/** The entry of a new day, in milliseconds after the list has come. */
const ENTRY = { scrollsAt: 600, growsAt: 1100, duration: 400, restsFor: 1000 }

/** The user's countdown days, and the way to a new one. */
@observer
class CountdownDayPage extends BasePage<object, { isTipDue: boolean }> {
  override state = { isTipDue: false }

  private readonly list = createRef<ListRef>()
  private readonly guide = createRef<CountdownGuideDialog>()
  /** How far the row of a new day has grown in, from 0 to 1. */
  private readonly entry = new Animated.Value(0)
  /**
   * Cancels the steps of the latest entry, so that another load can start them afresh.
   */
  private entrySteps: (() => void)[] = []

  override onLoad() {
    super.onLoad()
    this.begin()
    const login = deviceEvents.addListener(EventNames.CHECK_LOGIN_STATE_RESULT, this.followLogin)
    this.schedule.keep(login)
    // A change of the days made elsewhere fetches them again, without the guide or the report of a
    // full load.
    whenChanged(['countdownDays'], this.schedule, () => this.fetchList({ silent: true }))
  }

  override onLaterShow() {
    super.onLaterShow()
    // The first id that is not null decides. With no new day and `editId` 1706 the result is 1706,
    // so the changes are shown. With all three null the list is as it was, and just the show is
    // reported.
    if ((store.newAddListId ?? store.editId ?? store.deleteId) === null) this.reportShow()
    else this.showChanges()
  }

  override onOutdated() {
    return this.fetchList({ silent: true })
  }

  override onHide() {
    super.onHide()
    reportEvent(categoryConf.HIDE_COUNTDOWN_LIST, 'hide', {})
  }

  /**
   * A login starts a whole new visit. A logout empties the list and drops the new day's id, so
   * nothing of the former user stays on the page. Other results change nothing.
   */
  private readonly followLogin = ({ result }: LoginResult) => {
    if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) this.begin()
    if (result !== EventNames.LOGIN_STATE_CHANGE_TO_LOGOUT) return
    store.emptyList()
    store.emptyNewId()
  }

  private begin() {
    store.beginVisit()
    this.load()
  }

  /**
   * Also serves as retry and as pull to refresh. The fetch has to end first, since the guide
   * depends on its error and the report on its ids.
   */
  private readonly load = async () => {
    await this.fetchList()
    this.offerGuide()
    this.reportShow()
  }

  /** Whichever load first brings a new day lets it grow in: until then its row has no height. */
  private async fetchList(options?: RequestOptions) {
    const isNew = await store.getCountDownList(options)
    const index = store.getSelectIdIndex()
    // No new day is in the list, so there is nothing to let in.
    if (index < 0) return isNew
    // A second load during an entry would otherwise leave two sets of timers at work on the same
    // value.
    for (const cancel of this.entrySteps) cancel()
    this.entry.setValue(0)
    const { scrollsAt, growsAt, duration, restsFor } = ENTRY
    // The list goes to the place at 600, the row grows from 1100 to 1500, and at 2500 the id is
    // dropped. From then on the row is drawn at its fixed height, without the animated value.
    this.entrySteps = [
      this.schedule.after(scrollsAt, () => this.list.current?.scrollToIndex(centreRow(index))),
      this.schedule.after(growsAt, Animated.timing(this.entry, { toValue: 1, duration }).start),
      this.schedule.after(growsAt + duration + restsFor, store.emptyNewId)
    ]
    return isNew
  }

  private async showChanges() {
    await this.fetchList()
    // The rows have to be drawn before the list can go to one.
    this.forceUpdate(() => {
      const index = store.getEditIdIndex()
      // Without the row or a mounted list the id stays in the store, so a later return can still
      // go to it.
      if (index < 0 || !this.list.current) return
      this.list.current.scrollToIndex(centreRow(index))
      store.emptyEditId()
    })
  }

  private reportShow() {
    reportEvent(categoryConf.SHOW_COUNTDOWN_LIST, 'show', { event_id: store.countDownDaylist.map(({ id }) => id) })
  }

  /**
   * A failed load offers no guide. Closing the guide with the back key leaves no note, so the next
   * full load offers it again.
   */
  private async offerGuide() {
    if (store.errorMsg || (await wasShown(StorageUtilKeys.COUNT_DOWN_DAY_ZHIYIN))) return
    // A reload may end while the guide is open, and must not open and report it a second time.
    if (!this.guide.current?.state.showModal) this.openGuide()
  }

  private readonly openGuide = () => {
    reportEvent(categoryConf.POP_COUNTDOWN_BEGINGUIDE, 'pop', {})
    this.guide.current?.show()
  }

  /**
   * Noted as shown whether it was skipped or read to the end. The tip is due just the first time,
   * so ending a reopened guide also takes away a tip that is still showing.
   */
  private readonly endGuide = async (isSkipped: boolean) => {
    noteShown(StorageUtilKeys.COUNT_DOWN_DAY_ZHIYIN)
    reportClick(
      isSkipped ? categoryConf.CLIKCK_COUNTDOWN_BUTTON_JUMP : categoryConf.CLIKCK_COUNTDOWN_BUTTON_UNDERSTOOD,
      {}
    )
    this.setState({ isTipDue: await isFirstShow(StorageUtilKeys.COUNT_DOWN_DAY_BUBBLE) })
  }

  private readonly add = async () => {
    reportClick(categoryConf.CLICK_COUNTDOWN_LIST_ADD_BTN, {})
    const login = await loginStore.checkLogin()
    // The login check takes time, and the user may have gone to another page meanwhile.
    if (!this.isOnTop) return
    if (login?.isLogin) NavigationHelper.open('CountdownDayFormPage')
    else NativeInterface.goToLoginPage()
  }

  private renderBody() {
    const { isInited, isLoading, errorMsg, countDownDaylist, newAddListId } = store
    const guideButton = (
      <TouchableOpacity accessibilityLabel="什么是倒数日" hitSlop={getPt(24)} onPress={this.openGuide}>
        <Image source={pictures.countdownHelp} style={styles.guideIcon} />
      </TouchableOpacity>
    )
    // Days at hand come before an error: the failure is drawn just when there are none to show.
    if (isInited && countDownDaylist.length > 0)
      return (
        <DayList
          days={countDownDaylist}
          listRef={this.list}
          newId={newAddListId}
          entry={this.entry}
          bar={{ loading: isLoading, rightButton: guideButton }}
          onRefresh={this.load}
        />
      )
    return (
      <>
        <NavigationBar
          title={isInited ? TITLE : ''}
          loading={isLoading}
          rightButton={!errorMsg && guideButton}
          noLine
          style={styles.white}
        />
        {this.renderWithoutDays()}
      </>
    )
  }

  /**
   * The order keeps a list that hasn't come, and one that failed, from passing for an empty one.
   */
  private renderWithoutDays() {
    if (!store.isInited) return <Image source={pictures.countdownSkeleton} style={styles.skeleton} />
    if (store.errorMsg) return <LoadFailure contentContainerStyle={styles.failure} onRetry={this.load} />
    return <NoDays />
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        {this.renderBody()}
        {store.isInited && !store.errorMsg && <AddDayButton isTipDue={this.state.isTipDue} onPress={this.add} />}
        <CountdownGuideDialog ref={this.guide} onEnd={this.endGuide} />
      </View>
    )
  }
}

export default defineScene(CountdownDayPage)

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  guideIcon: { width: getPt(44), height: getPt(44), marginRight: getPt(6), tintColor: Colors.text.titleGray },
  skeleton: { width: getPt(750), height: getPt(1500) },
  failure: { marginTop: getPt(135) }
})
