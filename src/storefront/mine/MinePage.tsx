/*
 * Puts together the shopper's own tab: user card, membership, orders, services and tools, with a
 * dialog and a popup above them. What it shows comes from MineStore and identityStore, which it
 * observes while rendering, and from native callbacks that fill its state. Both onLoad and
 * onLaterShow go through loadPage, the latter after a delay that onHide cancels, while a pull asks
 * for the data anew through pullRefreshPage. The refresh header, the scroller and the dialog are
 * driven through refs.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { GoToTop } from '../../layout/page/GoToTop'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposureContainer, exposurePage } from '../../shell/statistics/exposure'
import { reportClick, reportEvent, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import {
  Animated,
  Image,
  type ScrollEvent,
  ScrollView,
  type ScrollViewRef,
  StyleSheet,
  statusBar,
  View
} from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import { AdvertiseBanner } from '../ads/AdvertiseBanner'
import { AD_TYPE } from '../ads/adSlots'
import { TabFrame } from '../tabs/TabFrame'
import type { TabPageProps } from '../tabs/TabPage'
import { BirthdayPopup } from './BirthdayPopup'
import { MineMemberCard } from './cards/MineMemberCard'
import { MineOrderCard } from './cards/MineOrderCard'
import { MineServiceCard } from './cards/MineServiceCard'
import { MineToolsCard } from './cards/MineToolsCard'
import { MineUserCard } from './cards/MineUserCard'
import { MineHeader } from './MineHeader'
import { MineStore } from './MineStore'
import type { MineEntry } from './mineEntries'
import {
  clickPlusTag,
  goToPlusCenter,
  iconJump,
  onMemberCardList,
  openBirthdayGift,
  openMemberCentre
} from './minePresses'
import { PlusKefuDialog } from './PlusKefuDialog'
import { getUserCartUI } from './userCartUI'

const { StatusBarHeight, TotalNavHeight } = NavBarStyles.General
/**
 * Beyond this offset the title appears and the status bar turns dark, before MineHeader is fully
 * white at getPt(175).
 */
const TITLE_FROM = getPt(80)
/**
 * Whoever leaves the page again within this second causes no reload, as onHide clears the timer.
 */
const LATER_LOAD_DELAY = 1000
const DIALOG_DELAY = 200

/**
 * Made once for the module. Wrapping inside a render would give React a new component type each
 * time, which would mount the scroller afresh and lose its position.
 */
const PageScroller = exposureContainer(ScrollView)

interface MineState {
  deviceCount: number
  messageNum: number
  titleLabel: string
  /** While the refresh header plays it keeps clear of the status bar. */
  addPaddingTop: boolean
  birthdayNewTip: boolean
}

/** The shopper's own corner: account, orders, services and tools. */
class MinePage extends BasePage<TabPageProps, MineState> {
  override state: MineState = {
    deviceCount: 0,
    messageNum: 0,
    titleLabel: '',
    addPaddingTop: false,
    birthdayNewTip: false
  }
  private readonly mineStore = new MineStore()
  private readonly offsetY = new Animated.Value(0)
  private readonly refreshLayout = createRef<RefreshLayoutRef>()
  private readonly refreshHeader = createRef<RefreshHeader>()
  private readonly scroller = createRef<ScrollViewRef>()
  private readonly goToTopButton = createRef<GoToTop>()
  private readonly kefuDialog = createRef<PlusKefuDialog>()
  private readonly ads = createRef<AdvertiseBanner>()
  private pageTimer?: ReturnType<typeof setTimeout>
  private dialogTimer?: ReturnType<typeof setTimeout>

  override onLoad() {
    super.onLoad()
    const { mineStore } = this
    // Runs when isLoading changes and stops the header once it is no longer true, whether a pull
    // or another load set it.
    const followLoading = (isLoading?: boolean) => isLoading || this.refreshHeader.current?.stopRefresh()
    // The listener and the reaction stand before the login check and the first load, so that
    // neither a change of user nor the end of loading is missed.
    this.schedule.keep(mineStore.addLoginListener())
    this.schedule.keep(reaction(() => mineStore.isLoading, followLoading))
    // Not awaited, so the page starts loading beside the check.
    loginStore.checkLogin({ autoPull: true })
    this.loadPage(() => mineStore.initPage())
    this.appear()
  }

  override onLaterShow() {
    super.onLaterShow()
    // Showing the page again restarts the wait, so no more than one reload is pending.
    clearTimeout(this.pageTimer)
    this.pageTimer = setTimeout(() => this.loadPage(() => this.mineStore.fetchData()), LATER_LOAD_DELAY)
    this.appear()
  }

  override onHide() {
    super.onHide()
    this.clearTimers()
    statisticsReporter.simpleHideReport(this.props.categoryNew, null, this.place)
  }

  override onUnLoad() {
    super.onUnLoad()
    this.clearTimers()
  }

  /**
   * The timers lead to requests, a dialog and reports that belong to a page in view, so both
   * leaving and unloading end them.
   */
  private clearTimers() {
    clearTimeout(this.pageTimer)
    clearTimeout(this.dialogTimer)
  }

  /**
   * An index of 0 gives null, just as a missing one does.
   */
  private get place() {
    const { index } = this.props
    return index ? { index } : null
  }

  private appear() {
    this.setStatusBar()
    statusBar.setTranslucent(true)
    statisticsReporter.setCurrentPage(this.props.categoryNew)
    statisticsReporter.simpleShowReport(this.props.categoryNew, this.place)
  }

  /**
   * Light signs stand on the coloured ground at the top and dark ones on the white bar. It reads
   * the state, so after a change of title it has to run as the callback of setState, which is why
   * it is an arrow field.
   */
  private readonly setStatusBar = () => statusBar.setStyle(this.state.titleLabel ? 'dark-content' : 'light-content')

  private async getUserIdentity() {
    await identityStore.getNewbieType()
    await identityStore.getPlusMemberType(true)
  }

  /** Only the birthday's gift waits for the identity: it is for members. */
  private async loadPage(loadStore: () => unknown) {
    // Neither the store nor the native counts are awaited, so orders and devices can appear while
    // the membership is still on its way. The caller chooses the load: initPage for the first
    // time, fetchData for later ones.
    loadStore()
    this.fetchPageData()
    await this.getUserIdentity()
    // Not awaited, so the question about the tip doesn't hold up the one about the birthday.
    this.isShowBirthdayGiftNewTip()
    if (await this.mineStore.getUserBirthdayInfo()) reportEvent(categoryConf.POP_PLUS_BIRTHDAYGIFTS, 'pop')
  }

  private async isShowBirthdayGiftNewTip() {
    // The comparison with true also shuts out a membership that is not known yet. Without a
    // membership the store isn't asked. The state is set once, after the answer.
    this.setState({
      birthdayNewTip: identityStore.isPlusMember === true && (await this.mineStore.showBirthdayGiftNewTip())
    })
  }

  private fetchPageData() {
    NativeInterface.getUnreadMessageCount((count) => this.setState({ messageNum: count || 0 }))
    // A failed call counts as no devices: false with 3 gives 0, true with 3 gives 3, and true
    // without a count gives 0.
    NativeInterface.getUserDeviceCount((success, count) => this.setState({ deviceCount: (success && count) || 0 }))
  }

  /**
   * The header starts first, because the reaction set up in onLoad stops it when the store has
   * finished loading. The other requests run alongside and have no say in that. The birthday and
   * its tip are not asked for again here, unlike in loadPage.
   */
  private readonly pullRefreshPage = () => {
    this.refreshHeader.current?.startRefresh()
    this.getUserIdentity()
    this.ads.current?.getAdInfo()
    this.mineStore.pullRefresh()
    this.fetchPageData()
    reportClick(categoryConf.CLICK_ME_REFRESH)
  }

  private readonly lowerHeader = () => this.setState({ addPaddingTop: true })

  /**
   * A refresh ends in two steps. The reaction stops the header, and the header's onFinish then
   * leads here, where the padding goes and the layout itself is released.
   */
  private readonly closeHeader = () => {
    this.setState({ addPaddingTop: false })
    this.refreshLayout.current?.stopRefresh()
  }

  /**
   * Scroll events come in quick succession, so the offset goes straight to the animated value and
   * the button. The page's state changes only when y crosses TITLE_FROM, in either direction.
   */
  private readonly listenerEvt = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    this.offsetY.setValue(y)
    this.goToTopButton.current?.handleScroll(y)
    const titleLabel = y > TITLE_FROM ? '我的' : ''
    if (titleLabel !== this.state.titleLabel) this.setState({ titleLabel }, this.setStatusBar)
  }

  private readonly goToTop = () => {
    requestAnimationFrame(() => this.scroller.current?.scrollTo({ y: 0, animated: true }))
    reportClick(categoryConf.CLICK_ME_BACKTOP)
  }

  /**
   * Only the store learns of the press. The tip in the state stays as it is until loadPage asks
   * the store again.
   */
  private readonly tapNewTip = () => {
    this.mineStore.clickBirthdayGiftNewTip()
    openMemberCentre()
  }

  /**
   * An entry may name a method of this page, so openPlusKefuModal has no direct caller here, and
   * its name must match the one in the entries. It merely sets a timer, so iconJump runs before
   * the dialog shows.
   */
  private readonly servicePress = (entry: MineEntry) => {
    if (entry.func) this[entry.func]()
    iconJump(entry)
  }

  private openPlusKefuModal() {
    clearTimeout(this.dialogTimer)
    // The report sits inside the timer, so a dialog that onHide cancels is not counted as shown.
    this.dialogTimer = setTimeout(() => {
      this.kefuDialog.current?.show()
      reportEvent(categoryConf.POP_ME_CUSTSERVICE, 'pop')
    }, DIALOG_DELAY)
  }

  private readonly closePlusKefuModal = () => this.kefuDialog.current?.hide()
  /**
   * The dialog's onDismiss leads here, and this is where the close is reported. Code that hides
   * the dialog must not report it too, or one close would count twice.
   */
  private readonly onPlusKefuModal = () => reportEvent(categoryConf.CLOSE_ME_CUSTSERVICE, 'close')

  private readonly goToOnline = () => {
    reportClick(categoryConf.CLICK_ME_ONLINECUSTSERVICE)
    RouterMapper.jump({ actionID: 125008 })
    this.closePlusKefuModal()
  }

  /**
   * Without a contact the press does nothing and the dialog stays open.
   */
  private readonly goToAddSerivceWechat = () => {
    const contact = this.mineStore.serviceWechatParams
    if (!contact) return
    reportClick(categoryConf.CLICK_ME_CUSTSERVICE)
    this.closePlusKefuModal()
    RouterMapper.jump({ actionID: 113004, codeUrl: contact.codeUrl, name: contact.name, status: contact.status })
  }

  private renderCards() {
    const { mineStore: store } = this
    // Read while rendering so that the observer follows them. The user card gets the grade only
    // once plusMemberInfo is there, whereas renderPageContent uses the grade directly for the
    // ground and the icons.
    const { plusMemberInfo, userGradeType } = identityStore
    const { nickName, headImg } = store.userPlusCartUiObj
    return (
      <View style={styles.cards}>
        <MineUserCard
          {...{ nickName, headImg, clickPlusTag }}
          getUserCartUI={getUserCartUI(plusMemberInfo ? userGradeType : undefined)}
          deviceCount={this.state.deviceCount}
          upperRightUiObj={store.upperRightEntrance}
          upperRightEntranceTap={() => openBirthdayGift(store.upperRightEntrance)}
        />
        <MineMemberCard
          {...{ plusMemberInfo, goToPlusCenter, onMemberCardList }}
          memberCardList={store.memberCardList}
          birthdayNewTip={this.state.birthdayNewTip}
          tapNewTip={this.tapNewTip}
        />
        <MineOrderCard orderList={store.orderList} orderNavList={store.orderNavList} navOnPress={iconJump} />
        <AdvertiseBanner ref={this.ads} adType={AD_TYPE.MINE} />
        <MineServiceCard
          serverList={store.serverList}
          serverNavList={store.serverNavList}
          servicePress={this.servicePress}
        />
        <MineToolsCard toolsPress={iconJump} />
      </View>
    )
  }

  /**
   * MineHeader comes after the scroller, so it is drawn over the cards that pass beneath it.
   * Dialog, button and popup stand outside RefreshLayout and so are not part of what a pull moves.
   */
  override renderPageContent() {
    const { titleLabel, messageNum, addPaddingTop } = this.state
    const { nickName, headImg } = this.mineStore.userPlusCartUiObj
    const { userCartBg, statusColor, iconColor } = getUserCartUI(identityStore.userGradeType)
    return (
      <TabFrame>
        <RefreshLayout
          ref={this.refreshLayout}
          maxRefreshHeaderOffset={getPt(200) + StatusBarHeight}
          refreshContentOffset={addPaddingTop ? StatusBarHeight : 0}
          onRefresh={this.pullRefreshPage}
        >
          <RefreshHeader
            ref={this.refreshHeader}
            headerFlag
            animationTheme="light"
            headerBgColor={statusColor}
            onStart={this.lowerHeader}
            onFinish={this.closeHeader}
          />
          <PageScroller ref={this.scroller} bounces={false} onScroll={this.listenerEvt}>
            <View style={styles.ground}>
              <Image source={userCartBg} resizeMode="stretch" style={styles.fill} />
              <Gradient colors={[statusColor, Colors.transparent100]} style={styles.shade} />
            </View>
            {this.renderCards()}
          </PageScroller>
          <MineHeader offsetY={this.offsetY} title={titleLabel} {...{ headImg, iconColor, messageNum }} />
        </RefreshLayout>
        <PlusKefuDialog
          ref={this.kefuDialog}
          showOnline
          userPlusDetail={{ nickName }}
          onDismiss={this.onPlusKefuModal}
          closePlusKefuModal={this.closePlusKefuModal}
          goToOnline={this.goToOnline}
          goToAddPlusKefu={this.goToAddSerivceWechat}
        />
        <GoToTop ref={this.goToTopButton} style={styles.goToTop} goToTop={this.goToTop} />
        <BirthdayPopup store={this.mineStore} />
      </TabFrame>
    )
  }
}

/**
 * The ground lies absolutely inside the scroller, so it scrolls along behind the cards without
 * taking up room. The margin of the cards keeps the first of them clear of the floating header.
 */
const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: getPt(640) },
  cards: { marginTop: TotalNavHeight },
  shade: { height: getPt(240) },
  goToTop: { bottom: getPt(152) }
})

export default defineScene(observer(exposurePage(MinePage)))
