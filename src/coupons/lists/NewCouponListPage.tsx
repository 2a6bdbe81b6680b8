/*
 * Shows the coupon lists, one per tab, under a shared sort bar, with a foot that leads to used
 * coupons and to exchanging a code. One handler turns tab and sort presses into a selection, and
 * that selection decides both which mounted list is meant and what it is asked for. Changes go
 * through reload, which stores the selection first, then clears and loads the list. The first load
 * waits for the login check and for running interactions to end. Exchanging a code goes through
 * the list that shows and ends on the first tab with its order reset.
 */
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { SortFilterBar, type SortFilterBarRef } from '../../kit/bars/SortFilterBar'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { UnderlineTabView, type UnderlineTabViewRef } from '../../kit/controls/UnderlineTabView'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { type CouponSelection, NewCouponHandler, tabKinds } from '../records/NewCouponHandler'
import { CouponExchangeModal } from './CouponExchangeModal'
import { CouponListView } from './CouponListView'
import { MessageReminderBar } from './MessageReminderBar'

interface NewCouponListPageProps {
  /** The tab to begin with. Inside the refrigerator's home it is the page's own place there, and only reported. */
  index?: number
  /** The order that the sort bar marks at first. */
  sort?: number
  /** The page stands inside the refrigerator's home, which also gives it its statistics name. */
  hideBackIcon?: boolean
  /**
   * Handed to the statistics reporter when the page shows or hides as a tab of the home; nothing
   * else here reads it.
   */
  categoryNew?: string
}

/** The coupons that the shopper can still use. */
class NewCouponListPage extends BasePage<NewCouponListPageProps, { remindedUser?: string }> {
  /**
   * Stays empty until a login is confirmed, and the reminder bar is rendered only once the user id
   * is there.
   */
  override state: { remindedUser?: string } = {}

  /**
   * The fields from here to the selection build on one another: the tabs come from the handler,
   * the first tab from the tabs, and the selection from both. Moving one above its source would
   * read undefined.
   */
  private readonly handler = new NewCouponHandler()
  private readonly tabList = this.handler.uiObj.tabListObj
  private readonly firstTab = this.findFirstTab()
  /** The tab that shows, and what its list is asked for. */
  private selection: CouponSelection = {
    selectedKey: [this.firstTab, 0],
    params: this.handler.setInitSelectedKey([this.firstTab, 0]).requestParams
  }

  private readonly titleBar = createRef<NavigationBar>()
  private readonly tabs = createRef<UnderlineTabViewRef>()
  private readonly sortBar = createRef<SortFilterBarRef>()
  /**
   * One ref per tab in the order of typeList, so a tab index picks its own list.
   */
  private readonly lists = this.tabList.typeList.map(() => createRef<CouponListView>())
  private readonly exchangeSheet = createRef<CouponExchangeModal>()

  /**
   * The login answer is awaited before anything loads, so the first request goes out with the
   * login state settled. The list loads for visitors too, while identity and reminder are only for
   * those signed in.
   */
  override async onLoad() {
    super.onLoad()
    const login = await loginStore.checkLogin({ autoPull: true })
    this.afterInteractions(() => {
      // A visitor's list keeps the request until they sign in.
      this.loadList()
      if (!login?.isLogin) return
      this.refreshIdentity()
      this.setState({ remindedUser: login.userInfo.userId })
    })
  }

  /**
   * Coming back to the page asks for the identity again, because onLoad does so just once.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.refreshIdentity()
  }

  /**
   * The current page is set before the show report, so that the report falls under this page's
   * name.
   */
  override onTabRouterShow() {
    super.onTabRouterShow()
    statisticsReporter.setCurrentPage(this.props.categoryNew)
    statisticsReporter.simpleShowReport(this.props.categoryNew, this.reportedValue)
  }

  /**
   * Sends the same value as the show report, so that the two can be matched.
   */
  override onTabRouterHide() {
    super.onTabRouterHide()
    statisticsReporter.simpleHideReport(this.props.categoryNew, null, this.reportedValue)
  }

  /**
   * Read afresh at each use, since it depends on the selection. It is undefined while the selected
   * tab's list is not mounted.
   */
  private get list() {
    return this.lists[this.selection.selectedKey[0]]?.current
  }

  /**
   * Place 2 is reported as { index: 2 }, whereas place 0 and a missing index both become a plain
   * 0.
   */
  private get reportedValue() {
    const { index } = this.props
    return index ? { index } : 0
  }

  /**
   * Falls back to the first tab when the index names no tab: a missing index becomes NaN, and with
   * three tabs an index of 5 finds nothing. Inside the home the index means something else, so it
   * is ignored there.
   */
  private findFirstTab() {
    const index = Number(this.props.index)
    return !this.props.hideBackIcon && this.tabList.typeList[index] ? index : 0
  }

  private refreshIdentity() {
    identityStore.getPlusMemberType()
    identityStore.getNewbieType()
  }

  /**
   * Only the click report is throttled. Throttling the selection as well would leave the bars and
   * the rows apart.
   */
  private readonly reportSwitch = ThrottleUtil.throttle(100, () => reportClick(categoryConf.COUPON_SWITCH))

  /** Every press counts, however fast: the bars already mark it, and the rows have to match them. */
  private select(index: number, kind: number) {
    this.reportSwitch()
    const selection = this.handler.changeSelectedTab(index, kind)
    // Without a new selection the rows stay as they are and nothing is requested.
    if (!selection) return
    // A new tab starts with the sort bar reset, whereas a press on the sort bar itself must keep
    // its mark.
    if (kind === tabKinds.TYPE) this.sortBar.current?.reset()
    this.reload(selection)
  }

  private reload(selection: CouponSelection) {
    // Has to come first, because the list getter below looks up the list by this selection.
    this.selection = selection
    // A tab that is pressed while the page still slides in has no list yet.
    if (!this.list) return this.afterInteractions(() => this.loadList())
    // Clearing precedes the request, so that rows of the former order do not stand under the new
    // one.
    this.list.clearList()
    this.loadList()
  }

  /**
   * Reads the selection when it runs, not when it was scheduled. After two early presses both
   * delayed calls therefore ask for the later choice. Without a mounted list it does nothing.
   */
  private loadList() {
    this.list?._getCouponLists(this.selection.params)
  }

  /**
   * The login is checked at each press, and the sheet stays closed unless the shopper is signed
   * in.
   */
  private readonly openExchange = async () => {
    const login = await loginStore.checkLogin({ autoPull: true })
    if (login?.isLogin) this.exchangeSheet.current?.show()
  }

  /**
   * The sheet is emptied and closed on success and on failure alike, but only a success moves to
   * the newest coupons. A failure shows the list's message, or an empty text if none came.
   */
  private readonly exchange = (code: string) =>
    this.list?.exchangeCoupon(code, (isExchanged, message = '') => {
      this.exchangeSheet.current?.clearInputText()
      this.exchangeSheet.current?.hide()
      Toast.show(isExchanged ? '兑换成功!' : message)
      if (isExchanged) this.showNewest()
    })

  private showNewest() {
    // Turning the page loads the first list as a press on its tab does.
    if (this.selection.selectedKey[0] !== 0) return this.tabs.current?.goToPage(0)
    // On the first tab no page turns, so the bar and the handler's selection are reset by hand
    // before loading.
    this.sortBar.current?.reset()
    this.reload(this.handler.resetSelectedKey())
  }

  /**
   * The position in typeList ties each list to its ref, so both must keep the same order. The page
   * is passed as a function for isOnTop, so a list gets the value of the moment it asks and not
   * that of the last render.
   */
  private renderLists() {
    return this.tabList.typeList.map(({ key, desc }, index) => (
      <CouponListView
        key={key}
        ref={this.lists[index]}
        tabLabel={desc}
        desc={index === 0 ? undefined : desc}
        handler={this.handler}
        controlByOutside
        disabledRefresh
        isOnTop={() => this.isOnTop}
        schedule={this.schedule}
        onLoading={(isLoading) => this.titleBar.current?.setLoading(isLoading)}
        style={styles.list}
      />
    ))
  }

  /**
   * The sort bar follows the tab view inside the same container, which puts it above the lists
   * that it overlays.
   */
  override renderPageContent() {
    const { hideBackIcon, sort = 0 } = this.props
    const { remindedUser } = this.state
    return (
      <View style={styles.page}>
        <NavigationBar ref={this.titleBar} title="优惠券" needLeftButton={!hideBackIcon} noLine style={styles.white} />
        <View style={styles.page}>
          <UnderlineTabView
            ref={this.tabs}
            initialPage={this.firstTab}
            styles={styles.tabBar}
            onTabPress={(index) => this.select(index, tabKinds.TYPE)}
          >
            {this.renderLists()}
          </UnderlineTabView>
          <SortFilterBar
            ref={this.sortBar}
            selectorList={this.tabList.sortType.map(({ tag, type }) => ({ tag, type }))}
            conditionTabSelectArr={[sort]}
            BarStyle={styles.sortBar}
            onSelected={(index) => this.select(index, tabKinds.SORT)}
          />
        </View>
        <View style={styles.foot}>
          <CenterTouchable style={styles.action} onPress={() => NavigationHelper.open('CouponListPage')}>
            <Text style={styles.actionText}>优惠券使用记录</Text>
          </CenterTouchable>
          <View style={styles.divider} />
          <CenterTouchable style={styles.action} onPress={this.openExchange}>
            <Text style={styles.actionText}>兑换优惠券</Text>
          </CenterTouchable>
        </View>
        {remindedUser ? <MessageReminderBar userId={remindedUser} /> : null}
        <CouponExchangeModal ref={this.exchangeSheet} submitFunc={this.exchange} />
      </View>
    )
  }
}

export default defineScene(NewCouponListPage)

const TAB_BAR_HEIGHT = getPt(88)
/**
 * Serves as the bar's height and as the lists' top margin, so the first row begins right below the
 * bar.
 */
const SORT_BAR_HEIGHT = getPt(88)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  tabBar: { height: TAB_BAR_HEIGHT },
  // It stands still while the lists slide by beneath it.
  sortBar: { position: 'absolute', top: TAB_BAR_HEIGHT, left: 0, right: 0, height: SORT_BAR_HEIGHT },
  list: { marginTop: SORT_BAR_HEIGHT },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: screen.bottomInset,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  action: { flex: 1, height: getPt(100) },
  actionText: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  divider: { width: StyleSheet.hairlineWidth, height: getPt(32), backgroundColor: Colors.divider.dividerGray }
})
