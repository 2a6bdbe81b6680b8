/*
 * Shows a layout of widgets and ties it to what lies over it: the title bar, the box of a browse
 * task, the button to the top, a popup and a floating entry. What the layout reports of itself
 * (title, share data, operation info, loading) goes into the page's store, from which the title
 * bar is drawn. Scrolling takes another way: onScroll hands the offset to an animated value, the
 * store and several refs, so the page itself need not render for it. Each ref is read with `?.`,
 * since its part may not be mounted yet, or not at all.
 */
import { reaction, when } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import type { CartCountIcon } from '../../checkout/cart/CartCountIcon'
import { TaskType } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { TaskStore } from '../../games/tasks/TaskStore'
import { shareAction } from '../../kit/modal/ShareUtil'
import { WidgetContainer } from '../../layout/container/WidgetContainer'
import type { FloatIcon } from '../../layout/page/FloatIcon'
import { GoToTop } from '../../layout/page/GoToTop'
import { MarketingPopup } from '../../layout/popup/MarketingPopup'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposurePage } from '../../shell/statistics/exposure'
import { reportClick, reportEvent, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { FloatingEntry } from '../../storefront/tabs/FloatingEntry'
import { Animated, type ScrollEvent, StyleSheet, statusBar, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { BrowseTaskBox } from './BrowseTaskBox'
import { SpecialPageStore } from './SpecialPageStore'
import { MAX_PULL, SpecialTitleBar } from './SpecialTitleBar'

/**
 * Only `layoutId` is required. Without a `taskId` the page neither reports a visit nor shows the
 * browse box, whatever the other task fields hold.
 */
interface SpecialPageProps {
  layoutId: number
  isPreview?: boolean
  /** The tag that the layout's tag bar begins with, counted from 1. */
  tabIndex?: number
  /** The task that has led here, and its reward. */
  taskId?: Id
  /**
   * Compared through `Number`, so the text '5' and the number 5 mean the same. Missing, it counts
   * as a visit in reportVisitTask, but gives no box in renderBrowseBox, where it becomes NaN.
   */
  taskType?: Id
  prizeType?: Id
  prizeCount?: Id
  defId?: Id
  /** How often the user has done the task. */
  afterComplete?: number
}

const { TotalNavHeight } = NavBarStyles.General

const STATISTICS_NAME = 'featurepage'
const OPEN_SPECIAL_PAGE = 102008
/**
 * Calls that follow each other faster than this end in a single count.
 */
const CART_COUNT_DELAY = 180

/** A campaign that the shop's editors have put together, under a title bar in its own colours. */
class SpecialPage extends BasePage<SpecialPageProps, { routerBackRefreshCount: number }> {
  override state = { routerBackRefreshCount: 0 }
  private readonly store = new SpecialPageStore()
  private readonly top = new Animated.Value(0)
  private readonly container = createRef<WidgetContainer>()
  private readonly cartIcon = createRef<CartCountIcon>()
  private readonly browseBox = createRef<BrowseTaskBox>()
  private readonly goToTopButton = createRef<GoToTop>()
  private readonly popup = createRef<MarketingPopup>()
  private readonly floatIcon = createRef<FloatIcon>()
  /**
   * The last scroll offset as a plain number. It is kept beside `top` because `top` also takes
   * negative pull distances, and onRefreshHeaderOffsetChange has to know whether the page is at
   * its upper end.
   */
  private offset = 0
  private hasActivatedPopup = false
  private cancelCartCount?: () => void

  private get pageValue() {
    return { featurepage_id: this.props.layoutId }
  }

  override onLoad() {
    super.onLoad()
    this.refreshCartCount()
    this.reportVisitTask()
    this.store.setFeaturePageId(this.props.layoutId)
    statusBar.setTranslucent(true)
    // Needed beside the reaction below, which runs on a change only: a plain page has
    // 'dark-content' from beginning to end, so the reaction alone would never set it.
    statusBar.setStyle('dark-content')
    this.schedule.keep(reaction(() => this.store.statusBarStyle, this.tintStatusBar))
    // The icon comes with the layout, which may take longer than the first refresh waits.
    this.schedule.keep(when(() => Boolean(this.store.operationInfo.showCart), this.refreshCartCount))
  }

  /**
   * Brings up to date what may have changed while another screen was on top. The tint is set by a
   * direct call, because the store's style is the same as before and the reaction stays silent.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.tintStatusBar()
    this.refreshCartCount()
    this.container.current?.refreshCouponRemainCount()
    // A counter and not a flag: the container gets a new value at each return, 1 and then 2, where
    // a second `true` would look unchanged.
    this.setState(({ routerBackRefreshCount }) => ({ routerBackRefreshCount: routerBackRefreshCount + 1 }))
  }

  override reportPageShow() {
    statisticsReporter.simpleShowReport(STATISTICS_NAME, this.pageValue)
  }

  override reportPageHide() {
    statisticsReporter.simpleHideReport(STATISTICS_NAME, null, this.pageValue)
  }

  /**
   * A task without a type falls back to BROWSE_PAGE and is reported as soon as the page loads.
   * With taskType 5 nothing is sent from here, and the browse box takes over.
   */
  private reportVisitTask() {
    const { layoutId: pageId, taskId: taskConfigId, taskType, prizeType, defId } = this.props
    const type = TaskType.BROWSE_PAGE
    if (taskConfigId && Number(taskType || type) === type)
      new TaskStore().reportBrowerTask({ pageId, taskConfigId, type, prizeType, defId })
  }

  /** A layout that comes late leaves the status bar of the next screen alone. */
  private readonly tintStatusBar = () => {
    if (this.isOnTop) statusBar.setStyle(this.store.statusBarStyle)
  }

  /**
   * Each call cancels the waiting count and starts the delay anew, so a load, a return and a
   * widget refresh that come close together cost one count. The ref is read when the delay is
   * over, which gives the icon time to mount; if there is still no icon, nothing is counted.
   */
  private readonly refreshCartCount = () => {
    this.cancelCartCount?.()
    this.cancelCartCount = this.schedule.after(CART_COUNT_DELAY, () => this.cartIcon.current?.getCount())
  }

  /**
   * Runs for each scroll event, so what it calls must bear repetition: goToStart is called again
   * while the countdown runs, and followScroll changes its flag only where the threshold is
   * crossed.
   */
  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    this.offset = y
    this.top.setValue(y)
    this.startBrowsing()
    this.goToTopButton.current?.handleScroll(y)
    this.store.followScroll(y)
    this.floatIcon.current?.setScrollY(y)
  }

  /** A short page never scrolls, but it is touched. */
  private readonly startBrowsing = () => this.browseBox.current?.goToStart()

  /** Follows a released pull too, or the bar would stay hidden. Once the page is scrolled, the scroll decides. */
  private readonly onRefreshHeaderOffsetChange = (pulled: number) => {
    // `pulled` grows as the page is drawn down and is negated to fit the scale of `top`: a pull of
    // getPt(10) makes a styled bar fully transparent, and 0 brings it back. From MAX_PULL -
    // TotalNavHeight upwards nothing is written, and `top` keeps its last value.
    if (this.offset <= 0 && pulled < MAX_PULL - TotalNavHeight) this.top.setValue(-pulled)
  }

  /**
   * Only the first call in the life of this page gets through. Later ones are ignored, even with
   * another `popupId`, so a layout that reports its popup again does not open it twice.
   */
  private readonly activatePopup = (popupId: number) => {
    if (this.hasActivatedPopup) return
    this.hasActivatedPopup = true
    this.popup.current?.activatePopup(popupId)
  }

  private readonly share = () => {
    // The layout gets this method too, as `imgShare`, and may call it while the title bar has no
    // share button. The check therefore stands here and not only at the button.
    if (!this.store.canShare) return
    const { title, desc, cardImage } = this.store.shareInfo
    const { layoutId, taskId } = this.props
    const action = { actionID: OPEN_SPECIAL_PAGE, layoutId, taskId: taskId || undefined }
    shareAction({ shareTitle: title, shareDesc: desc, shareImg: cardImage }, action)
    reportClick(categoryConf.WIDGET_CONTAINER_SHARE)
  }

  private readonly goToTop = () => {
    this.container.current?.goToTop(true)
    reportClick(categoryConf.CLICK_FEATURE_PAGE_TOP, this.pageValue)
  }

  /**
   * The box needs a `taskType` of BROWSE_VENUE, while the visit is reported for BROWSE_PAGE or no
   * type. One task thus goes one way or the other, never both.
   */
  private renderBrowseBox() {
    const { layoutId, isPreview, taskId, taskType, prizeType, prizeCount, defId, afterComplete } = this.props
    if (isPreview || !taskId || Number(taskType) !== TaskType.BROWSE_VENUE) return null
    const { pageValue } = this
    return (
      <BrowseTaskBox
        ref={this.browseBox}
        {...{ prizeType, prizeCount, taskType, defId }}
        pageId={layoutId}
        taskConfigId={taskId}
        onShow={() => reportEvent(categoryConf.POP_BROWSE_TIMER, 'pop', pageValue)}
        taskOver={() =>
          reportClick(categoryConf.LANCOIN_BROWSE_PRODUCTS_COUNTDOWN, { ...pageValue, browse_times: afterComplete })
        }
        onTaskBoxPress={(jump) =>
          reportClick(categoryConf.CLICK_TASK_BROWSE_TIMER, { ...pageValue, jump_instruction: jump })
        }
        style={styles.browseBox}
      />
    )
  }

  /**
   * `tabIndex` is counted from 1 in the props and from 0 in the container: 3 becomes 2, while a
   * missing value, 0 and -4 all become 0. Touches bubble to the outer View, wherever they land,
   * and start the browse task there. The parts after the container are drawn over it, so their
   * order counts.
   */
  override renderPageContent() {
    const { store } = this
    const { layoutId, isPreview, tabIndex } = this.props
    return (
      <View style={styles.page} onTouchStart={this.startBrowsing}>
        <WidgetContainer
          ref={this.container}
          layoutId={layoutId}
          isPreview={isPreview}
          tabIndex={Math.max(Number(tabIndex) || 1, 1) - 1}
          routerBackRefreshCount={this.state.routerBackRefreshCount}
          animationTheme={store.animationTheme}
          maxRefreshHeaderOffset={MAX_PULL}
          refreshContentOffset={TotalNavHeight}
          setTitle={store.setTitle}
          setShareObj={store.setShareObj}
          setLoading={store.setLoading}
          setOperationInfo={store.setOperationInfo}
          setFloatIconInfo={store.setFloatIconInfo}
          activatePopup={this.activatePopup}
          imgShare={this.share}
          onWidgetRefresh={this.refreshCartCount}
          onScroll={this.onScroll}
          onRefreshHeaderOffsetChange={this.onRefreshHeaderOffsetChange}
          statusStyle={styles.belowTitleBar}
          contentContainerStyle={styles.aboveInset}
        />
        <SpecialTitleBar
          store={store}
          offset={this.top}
          cartIcon={this.cartIcon}
          onGoCart={() => reportClick(categoryConf.WIDGET_CONTAINER_SHOPPING_CAR, this.pageValue)}
          onShare={this.share}
        />
        {isPreview ? <Text style={styles.preview}>页面为预览状态，请勿分享!</Text> : null}
        {this.renderBrowseBox()}
        <GoToTop ref={this.goToTopButton} style={styles.goToTop} goToTop={this.goToTop} />
        <MarketingPopup ref={this.popup} layoutId={layoutId} />
        <FloatingEntry pageParts={store} floatIcon={this.floatIcon} />
      </View>
    )
  }
}

export default defineScene(observer(exposurePage(SpecialPage)))

/**
 * The title bar covers the upper TotalNavHeight of the page, so `belowTitleBar` and `preview` both
 * begin there and have to change together. The preview strip takes no touches, which leaves the
 * widgets under it usable.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  belowTitleBar: { marginTop: TotalNavHeight, zIndex: 0 },
  aboveInset: { paddingBottom: screen.bottomInset },
  preview: {
    position: 'absolute',
    top: TotalNavHeight,
    left: 0,
    right: 0,
    fontSize: FontSizes.f24,
    lineHeight: getPt(60),
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.transparent60,
    pointerEvents: 'none'
  },
  browseBox: { position: 'absolute', right: getPt(20), bottom: getPt(516) },
  goToTop: { bottom: getPt(60) }
})
