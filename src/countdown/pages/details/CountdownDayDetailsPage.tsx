/*
 * Shows one countdown day, found by the id in the props, and leads on to deleting, sharing and
 * editing it. The day is loaded through a shared store at the first show and at later ones, kept
 * in the state as a record, and turned into the texts and colours of the card at each rendering.
 * Loading and failure are read from the store, not from the state. A finished deletion is noted in
 * a field, so that a page that was covered at that moment can still leave when it is shown again.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { ask } from '../../../kit/modal/ask'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportEvent } from '../../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { CountDownDetailsHandler } from '../../model/CountDownDetailsHandler'
import type { CountdownDay } from '../../model/CountdownDay'
import { countdownDayStore as store } from '../../model/countdownDayStore'
import { CountdownShareDialog } from './CountdownShareDialog'
import { DayActions } from './DayActions'
import { DayCard } from './DayCard'

/**
 * The id from the props is laid over the loaded record, so deleting and editing don't depend on
 * the store's answer containing it.
 */
type LoadedDay = CountdownDay & { countDownId: Id }

/**
 * Looked up by the way that the share dialog hands over, so a new way needs an entry here.
 */
const shareKeys = {
  friend: categoryConf.CLICK_COUNTDOWN_DETAILS_SHARE_FRIEND,
  moments: categoryConf.CLICK_COUNTDOWN_DETAILS_SHARE_CIRCLE,
  save: categoryConf.CLICK_COUNTDOWN_DETAILS_SHARE_DOWNLOAD
}

const goHome = () => NativeInterface.backToShopHome()

/** One day on a big card, to be deleted, shared or edited. */
@observer
class CountdownDayDetailsPage extends BasePage<{ countDownId?: Id }, { detailData?: LoadedDay }> {
  override state: { detailData?: LoadedDay } = {}

  override readonly reloadsAtShow = true
  private readonly countDownDetailsHandler = new CountDownDetailsHandler()
  /**
   * Empty until a day is loaded, since the dialog isn't rendered before.
   */
  private readonly shareDialog = createRef<CountdownShareDialog>()
  /**
   * A plain field and not state, as nothing that is drawn depends on it.
   */
  private isDeleted = false

  override onLoad() {
    super.onLoad()
    this.enter()
  }

  override onLaterShow() {
    super.onLaterShow()
    // Gets here if the deletion ended while another page lay on top. Loading again would ask for a
    // day that no longer exists.
    if (this.isDeleted) this.afterInteractions(() => NavigationHelper.pop())
    else this.enter()
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_COUNTDOWN_DETAILS, 'hide')
  }

  private report(key: string, action: string) {
    reportEvent(key, action, { event_id: this.props.countDownId })
  }

  private enter() {
    // Not awaited, so the show event is reported at once, whether or not the day can be loaded.
    this.load()
    this.report(categoryConf.SHOW_COUNTDOWN_DETAILS, 'show')
  }

  /**
   * An arrow function, because the failure view passes it on as a handler and it needs its own
   * this.
   */
  private readonly load = async () => {
    const { countDownId } = this.props
    if (!countDownId) return
    const day = await store.getCountDownDetailDay(countDownId)
    // Without an answer the state stays as it was, so a day that was loaded earlier isn't wiped
    // out.
    if (day) this.setState({ detailData: { ...day, countDownId } })
  }

  private async askToDelete({ countDownId }: LoadedDay) {
    this.report(categoryConf.POP_COUNTDOWN_DETAILS_DELETE_TIP, 'pop')
    // The card stays as it is while the question is open, and nothing is sent to the store before
    // a yes.
    if (await ask('删除事件将无法恢复，是否确定删除？')) {
      this.report(categoryConf.CLICK_COUNTDOWN_DETAILS_DELETE_SURE, 'click')
      this.delete(countDownId)
    }
    this.report(categoryConf.CLOSE_COUNTDOWN_DETAILS_DELETE_CANCEL, 'close')
  }

  private readonly delete = oneAtATime(async (countDownId: Id) => {
    // The result is stored before the page is popped, because onLaterShow relies on it if the page
    // is covered by now. A false result leaves the page and its card in place.
    this.isDeleted = await store.deleteCountDownDay({ countDownId })
    // Popping while another page is on top would take away that page instead of this one.
    if (this.isDeleted && this.isOnTop) NavigationHelper.pop()
  })

  private readonly share = () => {
    this.shareDialog.current?.show()
    this.report(categoryConf.POP_COUNTDOWN_DETAILS_SHARE, 'pop')
  }

  /**
   * Hands over the loaded record with its id, not the version made for the card, whose texts are
   * only for display.
   */
  private edit(editData: LoadedDay) {
    NavigationHelper.open('CountdownDayFormPage', { editData })
    this.report(categoryConf.CLICK_COUNTDOWN_DETAILS_EDIT_BTN, 'click')
  }

  private renderFailure() {
    // With this flag another try is not offered: both the button and the arrow of the bar lead to
    // the shop's home. Otherwise the button loads again, and the bar gets no handler from here.
    const isForeign = store.noUserdetailsError
    const button = isForeign ? { btnDesc: '回到首页', onBtnPress: goHome } : { onBtnPress: this.load }
    return (
      <View style={[styles.page, styles.white]}>
        <NavigationBar noLine style={styles.white} onLeftPress={isForeign ? goHome : undefined} />
        <InvalidLayout
          status={statusType.HTTP_ERROR}
          contentConf={{ httpError: () => button }}
          contentContainerStyle={styles.failure}
        />
      </View>
    )
  }

  override renderPageContent() {
    // The store's flags may still tell of another day when this page has none to load.
    if (store.detailsPageError && this.props.countDownId) return this.renderFailure()
    const { detailData } = this.state
    // Undefined until the first load is done. The card is drawn even then, without a day, while
    // the buttons and the share dialog wait for it.
    const day = detailData && this.countDownDetailsHandler.getCountDownList(detailData)
    return (
      <View style={styles.page}>
        <NavigationBar noLine loading={store.isLoading} style={styles.ground} />
        <ScrollView contentContainerStyle={styles.content}>
          <DayCard day={day} look="big" />
          {day && (
            <DayActions
              color={day.color}
              onDelete={() => this.askToDelete(detailData)}
              onShare={this.share}
              onEdit={() => this.edit(detailData)}
            />
          )}
        </ScrollView>
        {day && (
          <CountdownShareDialog
            ref={this.shareDialog}
            day={day}
            onWayChosen={(way) => this.report(shareKeys[way], 'click')}
            onDismiss={() => this.report(categoryConf.CLOSE_COUNTDOWN_DETAILS_SHARE, 'close')}
          />
        )}
      </View>
    )
  }
}

export default defineScene(CountdownDayDetailsPage, { own: ['countDownId'] })

/**
 * The content fills the screen but stops at 1240 units. The row of buttons grows inside it, so the
 * buttons stand in the middle of what the card leaves free, and on a tall screen they don't drift
 * far down. The bottom inset is added to the padding to keep them clear of the edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  ground: { backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  content: { flexGrow: 1, maxHeight: getPt(1240), paddingBottom: getPt(24) + screen.bottomInset },
  failure: { marginTop: getPt(135) }
})
