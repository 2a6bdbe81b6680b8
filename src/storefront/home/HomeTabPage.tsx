/*
 * Runs the shop's front page by joining the scrolling widgets, the top bar and the overlays.
 * WidgetContainer reports scrolling, pulling, loading and the facts of the layout through
 * callbacks; the page passes them on by refs and an animated value, and keeps just popupId and
 * Overlays in its state. The layout's id lives in the store pageParts, which the overlays read
 * too. The overlays' code is imported late, so calls on their refs must allow for null.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { pageParam } from '../../foundation/enums/ParentPageParam'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { WidgetContainer } from '../../layout/container/WidgetContainer'
import type { FloatIcon } from '../../layout/page/FloatIcon'
import type { GuideAndGoTop } from '../../layout/page/GuideAndGoTop'
import { defineScene } from '../../shell/page/defineScene'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposurePage } from '../../shell/statistics/exposure'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Animated, type ScrollEvent, StyleSheet } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { screen } from '../../toolkit/screen'
import { PagePartsStore } from '../tabs/PagePartsStore'
import { TabFrame } from '../tabs/TabFrame'
import { TabPage } from '../tabs/TabPage'
import type { HomeOverlays } from './HomeOverlays'
import { type HomeSlogan, HomeTopBar } from './HomeTopBar'
import { HomeWidgetHandler } from './HomeWidgetHandler'

const { NavBarHeight, TotalNavHeight } = NavBarStyles.General

const MAX_PULL = getPt(500)
/** The banners have gone, and with them the ground of the bar. */
const BAR_FILLS_AT = getPt(304)
/**
 * The top bar's refreshY: pulled this far, the bar is invisible; at half the way its opacity is
 * 0.5.
 */
const FADED_AT = getPt(-128)
/** From here on the host's tab bar offers the way back to the top. */
const FAST_TOP_FROM = 1.5 * screen.height

/** Where shoppers go from here, the likeliest first. */
const NEXT_SCENES = ['DetailsPage', 'SpecialPage', 'SearchHomePage', 'NewCategoryPage', 'ShoppingCartPage'] as const

interface HomeTabState {
  popupId?: number
  Overlays?: typeof HomeOverlays
}

/** The shop's front page. */
class HomeTabPage extends TabPage<HomeTabState> {
  override state: HomeTabState = {}
  protected readonly refreshDelay = 800
  protected override readonly currentStatusBarStyle = 'light-content'
  private readonly pageParts = new PagePartsStore()
  private readonly widgetHandler = new HomeWidgetHandler()
  private readonly top = new Animated.Value(0)
  private readonly container = createRef<WidgetContainer>()
  private readonly topBar = createRef<HomeTopBar>()
  private readonly guide = createRef<GuideAndGoTop>()
  private readonly floatIcon = createRef<FloatIcon>()
  /**
   * Empty until the layout delivers its parameters, so a refresh before that passes undefined for
   * the forced fetch.
   */
  private parentParam: Record<string, boolean> = {}
  private offset = 0
  /**
   * What the host was last told about its button, save for the moments after a press on it.
   */
  private goToTopFlag = false
  private fastTopTimer?: ReturnType<typeof setTimeout>
  private stopPrefetching?: () => void

  override onLoad() {
    super.onLoad()
    this.schedule.keep(deviceEvents.addListener(EventNames.HOME_TO_TOP, this.leaveDepths))
  }

  override onLaterShow() {
    super.onLaterShow()
    this.container.current?.refreshCouponRemainCount()
    this.loadOverlays()
  }

  override onUnLoad() {
    super.onUnLoad()
    this.stopPrefetching?.()
    clearTimeout(this.fastTopTimer)
  }

  protected refresh() {
    NativeInterface.getUnreadMessageCount((count = 0) => this.topBar.current?.setUnreadMsg(count))
    this.topBar.current?.getCount()
    this.getUserIdentity(this.parentParam[pageParam.FORCE_FETCH_IDENTITY])
  }

  /**
   * Acts at the end of each loading, but the prefetch starts once: ??= keeps the first stop
   * function, which onUnLoad calls.
   */
  private readonly followLoading = (isLoading: boolean) => {
    if (isLoading) return
    this.loadOverlays()
    this.stopPrefetching ??= prefetchScenes(NEXT_SCENES)
  }

  /** They follow the layout. A page that has hidden meanwhile, or is cut off, gets them at its next show. */
  private async loadOverlays() {
    if (this.state.Overlays) return
    const loaded = await import('./HomeOverlays').catch(console.warn)
    if (loaded && this.prePageLife !== PageLifeEnums.ON_HIDE) this.setState({ Overlays: loaded.HomeOverlays })
  }

  private report(category: string, value: unknown) {
    reportClick(category, value)
  }

  private readonly onWidgetRefresh = () => {
    this.requestRefreshableInformation()
    this.report(categoryConf.HOMEPAGE_REFRES, '')
  }

  readonly goToTop = () => {
    this.container.current?.goToTop(true)
    this.report(categoryConf.CLICK_SHOP_TOP, { featurepage_id: this.pageParts.layoutId ?? 'undefined' })
  }

  /** The host's own button was pressed. */
  private readonly leaveDepths = () => {
    this.goToTop()
    NativeInterface.showFastTopIcon(false)
    // goToTopFlag keeps its value for 200 ms more. The way up still passes deep offsets, and with
    // the flag down at once the next scroll event there would bring the host's button back. A
    // second press restarts the delay.
    clearTimeout(this.fastTopTimer)
    this.fastTopTimer = setTimeout(() => {
      this.goToTopFlag = false
    }, 200)
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    // Set first, as fillTopBar reads the offset. Nothing here sets the page's state, so scrolling
    // doesn't render it.
    this.offset = y
    this.top.setValue(y)
    this.offerFastTop(y >= FAST_TOP_FROM)
    this.fillTopBar()
    this.guide.current?.setScrollY(y)
    this.floatIcon.current?.setScrollY(y)
  }

  private offerFastTop(isDeep: boolean) {
    // Scroll events come in quick succession, and the host needs telling only when the limit is
    // crossed. With a screen 800 high the limit is 1200: going from 1190 to 1210 calls the host
    // once, and 1250 doesn't call it again.
    if (isDeep === this.goToTopFlag) return
    this.goToTopFlag = isDeep
    NativeInterface.showFastTopIcon(isDeep)
  }

  /** The bar has no ground of its own over the banners. */
  private fillTopBar() {
    // Without a layout there are no banners to show through, so the bar is filled whatever the
    // offset.
    this.topBar.current?.setBgColorFix(!this.pageParts.layoutId || this.offset >= BAR_FILLS_AT)
  }

  /** Who scrolls on while the page refreshes keeps the bar. */
  private readonly onRefreshHeaderOffsetChange = (pulled: number) => {
    // A pull arrives as a positive distance, and the bar wants a negative offset: 40 pulled sets
    // top to -40. From MAX_PULL less TotalNavHeight on, top keeps its last value.
    if (this.offset <= 0 && pulled < MAX_PULL - TotalNavHeight) this.top.setValue(-pulled)
  }

  private readonly setFeaturePageId = (layoutId: number) => {
    // The store comes first, since fillTopBar looks at its layoutId. The bar is updated here as
    // well because a layout can arrive without a scroll event.
    this.pageParts.setFeaturePageId(layoutId)
    this.fillTopBar()
  }

  private readonly getParentParam = (parameters: Record<string, boolean>) => {
    this.parentParam = parameters
  }

  private readonly setSlogan = (slogan: HomeSlogan) => this.topBar.current?.setSlogan(slogan)
  /**
   * Kept in state, so an id that comes before the overlays' code is still there when they mount.
   */
  private readonly activatePopup = (popupId: number) => this.setState({ popupId })
  /**
   * A function rather than a value: the bar asks at the moment of a press, and gets the current id
   * without being rendered for it.
   */
  private readonly getLayoutId = () => this.pageParts.layoutId

  override renderPageContent() {
    // layoutId also decides the container's style: belowTopBar until there is an id, none from
    // then on.
    const { pageParts } = this
    const { Overlays, popupId } = this.state
    return (
      <TabFrame>
        <WidgetContainer
          ref={this.container}
          widgetHandler={this.widgetHandler}
          maxRefreshHeaderOffset={MAX_PULL}
          refreshContentOffset={TotalNavHeight}
          animationTheme="light"
          refreshBarHeightPercent={1}
          onScroll={this.onScroll}
          onRefreshHeaderOffsetChange={this.onRefreshHeaderOffsetChange}
          onWidgetRefresh={this.onWidgetRefresh}
          setLoading={this.followLoading}
          setSlogan={this.setSlogan}
          getParentParam={this.getParentParam}
          setFeaturePageId={this.setFeaturePageId}
          setOperationInfo={pageParts.setOperationInfo}
          setFloatIconInfo={pageParts.setFloatIconInfo}
          activatePopup={this.activatePopup}
          style={pageParts.layoutId ? undefined : styles.belowTopBar}
        />
        <HomeTopBar ref={this.topBar} offsetY={this.top} refreshY={FADED_AT} getLayoutId={this.getLayoutId} />
        {Overlays && (
          <Overlays
            pageParts={pageParts}
            popupId={popupId}
            guide={this.guide}
            floatIcon={this.floatIcon}
            goToTop={this.goToTop}
          />
        )}
      </TabFrame>
    )
  }
}

const styles = StyleSheet.create({
  /** Skeleton and failure take the whole page, and would cover the bar. */
  belowTopBar: { marginTop: TotalNavHeight + NavBarHeight, zIndex: 0 }
})

export default defineScene(observer(exposurePage(HomeTabPage)))
