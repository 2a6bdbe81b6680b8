/*
 * Builds a tab page round a WidgetContainer, which loads the layout for the page's tabType. What
 * the container learns about the page flows through bound setters into pageParts, and from there
 * to the title, the popup and the floating entry. Scrolling, loading and popup offers come back as
 * callbacks, which the page passes on through refs. A subclass supplies tabType and may add a
 * slogan, a hint or a search bar.
 */
import { createRef, type ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { WidgetContainer } from '../../layout/container/WidgetContainer'
import type { FloatIcon } from '../../layout/page/FloatIcon'
import { GoToTop } from '../../layout/page/GoToTop'
import { MarketingPopup } from '../../layout/popup/MarketingPopup'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { type ScrollEvent, StyleSheet } from '../../toolkit'
import { FloatingEntry } from './FloatingEntry'
import { PagePartsStore } from './PagePartsStore'
import { TabFrame } from './TabFrame'
import { TabPage } from './TabPage'

/** What the layout service chooses the layout by. */
export const WidgetTabType = { SERVICE_PAGE: 2, DISCOVERY_PAGE: 3 } as const

/** A tab whose whole content is a layout, below a title bar. */
export abstract class WidgetTabPage extends TabPage {
  protected readonly refreshDelay = 180
  protected abstract readonly tabType: (typeof WidgetTabType)[keyof typeof WidgetTabType]
  /**
   * The title and the popup read this store during render, so a change redraws them only under an
   * observer, such as the one round ServiceTabPage.
   */
  protected readonly pageParts = new PagePartsStore()
  private readonly titleBar = createRef<NavigationBar>()
  private readonly container = createRef<WidgetContainer>()
  private readonly popup = createRef<MarketingPopup>()
  private readonly goToTopButton = createRef<GoToTop>()
  private readonly floatIcon = createRef<FloatIcon>()
  private hasLoaded = false
  private hasActivatePopup = false

  /** Takes the place of the title bar. */
  protected renderSlogan?(): ReactNode
  /** Between header and list. */
  protected renderContentUpdateHint?(): ReactNode
  /** Over the top of the list, which leaves room for it. */
  protected renderSearchBar?(): ReactNode

  /**
   * Worked out on demand, because a subclass assigns tabType after the fields of this class are
   * set; a field here would see undefined.
   */
  private get isDiscovery() {
    return this.tabType === WidgetTabType.DISCOVERY_PAGE
  }

  override onLoad() {
    super.onLoad()
    // The ref is empty when a subclass draws a slogan instead of the title bar, hence the optional
    // call.
    this.titleBar.current?.setLoading(true)
  }

  override onLaterShow() {
    super.onLaterShow()
    // Runs at once, without waiting for the delayed refresh that super has just scheduled.
    this.refreshCouponRemainCount()
  }

  /**
   * Reached on loading, on showing again and from the container's refresh. Calls within 180 ms end
   * in one refresh, but on the discovery page each of them is reported.
   */
  override requestRefreshableInformation() {
    super.requestRefreshableInformation()
    if (this.isDiscovery) this.reportBuryingPoint(categoryConf.CLIKC_DISCOVER_REFRES, '')
  }

  protected refresh() {
    this.getUserIdentity()
  }

  /** What was exchanged for coins meanwhile is no longer there. */
  refreshCouponRemainCount() {
    this.container.current?.refreshCouponRemainCount()
  }

  reportBuryingPoint(category: string, value: unknown, action = 'click') {
    if (category) reportEvent(category, action, value)
  }

  /** Only the first load shows in the title: later ones have the refresh header. */
  private readonly setLoading = (isLoading: boolean) => {
    // A true is ignored, since onLoad has already started the title's loading state. The first
    // false ends it, and later calls change nothing.
    if (isLoading || this.hasLoaded) return
    this.hasLoaded = true
    this.titleBar.current?.setLoading(false)
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    // Either ref may be empty: the button exists on the discovery page alone, and the picture only
    // if the layout names one.
    this.goToTopButton.current?.handleScroll(y)
    this.floatIcon.current?.setScrollY(y)
  }

  private readonly onWidgetRefresh = () => this.requestRefreshableInformation()

  /** Once for each page, however often the layout offers it. */
  private readonly activatePopup = (popupId: number) => {
    // An offer that comes before the popup is mounted doesn't use up the one chance, because the
    // flag is set after this check.
    if (this.hasActivatePopup || !this.popup.current) return
    this.hasActivatePopup = true
    this.popup.current.activatePopup(popupId)
  }

  readonly goToTop = () => {
    this.container.current?.goToTop(true)
    // Until the container has named a layout, the report carries the word undefined as text.
    const featurepage_id = this.pageParts.layoutId ?? 'undefined'
    if (this.isDiscovery) this.reportBuryingPoint(categoryConf.CLICK_DISCOVER_TOP, { featurepage_id })
  }

  private renderTitleBar() {
    return <NavigationBar ref={this.titleBar} title={this.pageParts.tabName} noLine needLeftButton={this.isPureRN} />
  }

  /**
   * The callbacks handed to the container are bound setters and arrow fields, so they stay the
   * same functions from one render to the next. Having a renderSearchBar decides both the bar and
   * the offsets that make room for it.
   */
  override renderPageContent() {
    const { pageParts } = this
    return (
      <TabFrame>
        {this.renderSlogan ? this.renderSlogan() : this.renderTitleBar()}
        {this.renderContentUpdateHint?.()}
        <WidgetContainer
          ref={this.container}
          tabType={this.tabType}
          {...(this.renderSearchBar ? searchBarRoom : usualRoom)}
          setLoading={this.setLoading}
          setTabName={pageParts.setTabName}
          setFeaturePageId={pageParts.setFeaturePageId}
          setOperationInfo={pageParts.setOperationInfo}
          setFloatIconInfo={pageParts.setFloatIconInfo}
          onScroll={this.onScroll}
          onWidgetRefresh={this.onWidgetRefresh}
          activatePopup={this.activatePopup}
        />
        {this.renderSearchBar?.()}
        {this.isDiscovery && <GoToTop ref={this.goToTopButton} style={styles.goToTop} goToTop={this.goToTop} />}
        <MarketingPopup ref={this.popup} layoutId={pageParts.layoutId} />
        <FloatingEntry pageParts={pageParts} floatIcon={this.floatIcon} />
      </TabFrame>
    )
  }
}

const usualRoom = { maxRefreshHeaderOffset: getPt(194), refreshContentOffset: 0 }
/**
 * The content offset of 92 keeps the start of the list clear of the search bar; without a bar it
 * is 0.
 */
const searchBarRoom = { maxRefreshHeaderOffset: getPt(500), refreshContentOffset: getPt(92) }

const styles = StyleSheet.create({ goToTop: { bottom: getPt(152) } })
