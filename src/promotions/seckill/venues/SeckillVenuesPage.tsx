/*
 * Shows the day's slots as tabs under a title bar, with pull to refresh, a skeleton, and layouts
 * for errors and for no slots. The data lives in a `Venue`: its `store` knows the slots and the
 * chosen index, its `slots` carry the products. `refresh` reloads that venue in place, while
 * `onOutdated` fills a second one unseen and swaps it in once it is complete. Statistics name the
 * chosen slot, so the index has to be set before a report goes out.
 */
import { when } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import type { CartCountIcon } from '../../../checkout/cart/CartCountIcon'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { UnderlineTabView, type UnderlineTabViewRef } from '../../../kit/controls/UnderlineTabView'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import { RefreshHeader } from '../../../kit/status/RefreshHeader'
import { BasePage } from '../../../shell/page/BasePage'
import type { ReportPage } from '../../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import skeleton from '../../../sources/states/page-skeleton.svg'
import { Image, StyleSheet, View } from '../../../toolkit'
import { RefreshLayout, type RefreshLayoutRef } from '../../../toolkit/RefreshLayout'
import { SecKillVenuesStatus } from './SecKillVenuesHandler'
import { SeckillVenueProductList, type SlotPageProps } from './SeckillVenueProductList'
import { Venue } from './Venue'
import { VenueShare } from './VenueShare'
import { RedGround, SlotTab, VenueTitleBar } from './venueHead'

const { END } = SecKillVenuesStatus

const CART_COUNT_DELAY = 180

/**
 * Gets the props of a tab's page, so tab and list are drawn from the same slot.
 */
const renderTab = ({ slot }: SlotPageProps, _index: number, isActive: boolean) => (
  <SlotTab {...slot} isActive={isActive} />
)

/** The flash sales of the day, by their time slots. */
@observer
class SeckillVenuesPage extends BasePage {
  /**
   * The field itself is not observable, though its contents are. Whoever replaces the venue must
   * force an update, as `onOutdated` does.
   */
  private venue = new Venue()
  private readonly cart = createRef<CartCountIcon>()
  private readonly share = createRef<VenueShare>()
  private readonly tabs = createRef<UnderlineTabViewRef>()
  private readonly refreshLayout = createRef<RefreshLayoutRef>()
  private readonly refreshHeader = createRef<RefreshHeader>()
  /**
   * Kept from the latest show, so that `refresh` can report once more when the first slots arrive.
   */
  private reportShow?: ReportPage
  private hasHadSlots = false

  override onLoad() {
    super.onLoad()
    this.refresh()
    // Waits for the delay and not for `refresh`, so the count is asked for even if the slots fail
    // to load.
    this.schedule.after(CART_COUNT_DELAY, () => this.cart.current?.getCount())
  }

  /** All of it at once, or nothing. The shopper stays in their round, unless it has ended meanwhile. */
  override async onOutdated() {
    // The venue on screen is left alone meanwhile and goes on answering presses.
    const next = new Venue()
    await next.load({ silent: true })
    // `load` resolves as soon as the slots are known, with their products still under way. Without
    // this wait `hasFailed` would be read before a product request could have failed.
    await when(() => !next.isLoading)
    if (next.hasFailed) return false
    // Read after the waiting, because the shopper may have changed the tab in the meantime.
    const { clusterId, status } = this.store
    // The slot is sought by its id, since its position may have moved. If 7 was chosen and the new
    // slots are 5 and 7, the index becomes 1. If they are 5 and 6, `findIndex` gives -1 and
    // `Math.max` makes it 0.
    const place = next.slots.findIndex((slot) => slot.clusterId === clusterId)
    next.store.onChangeTab(Math.max(place, 0))
    // Someone who was already looking at an ended slot stays there. The page turns just when the
    // slot ended between the two venues.
    const hasEnded = status !== END && next.store.status === END
    this.venue = next
    // The callback runs after the new venue is drawn, so `goToPage` meets the new tabs.
    this.forceUpdate(() => hasEnded && this.tabs.current?.goToPage(0))
    return true
  }

  autoShowStatistics(report: ReportPage) {
    this.reportShow = report
    report(this.session)
  }

  autoHideStatistics(report: ReportPage) {
    report(this.session)
  }

  private get store() {
    return this.venue.store
  }

  /**
   * The id is undefined until the slots have been loaded.
   */
  private get session() {
    return { session_id: this.store.clusterId }
  }

  private readonly refresh = async () => {
    const answer = await this.venue.load()
    // There is no answer when the load failed, was overtaken by a newer one or brought no slots.
    if (!answer) return
    if (answer.isChangeIndex) {
      // The statistics count both: the change of the tab, and the reload that has caused it.
      this.onChangeTab(0)
      this.reportSlot()
    }
    // The first show was reported before there was a slot to name.
    if (!this.hasHadSlots) this.reportShow?.(this.session)
    this.hasHadSlots = true
  }

  /** The header plays one round. The title bar's mark shows how long the load takes. */
  private readonly onPull = () => {
    this.refreshHeader.current?.startRefresh()
    this.refreshHeader.current?.stopRefresh()
    this.refresh()
  }

  /**
   * The store comes first, because `reportSlot` reads the chosen slot from it.
   */
  private readonly onChangeTab = (index: number) => {
    this.store.onChangeTab(index)
    this.reportSlot()
  }

  private reportSlot() {
    reportClick(categoryConf.SECKILL_VENUES_CHANGE_TAB, { ...this.session, session_status: this.store.status })
  }

  /**
   * The joined ids serve as the key of the tab view. If the slots 1, 2, 3 become 2, 3, the key
   * goes from "1,2,3" to "2,3" and a new view starts at `currentIndex`. With the same ids the view
   * stays as it is, and `initialPage` doesn't move it.
   */
  private renderSlots() {
    const { slots } = this.venue
    return (
      <RefreshLayout ref={this.refreshLayout} onRefresh={this.onPull}>
        <RefreshHeader
          ref={this.refreshHeader}
          headerFlag
          animationTheme="light"
          onFinish={() => this.refreshLayout.current?.stopRefresh()}
        />
        <UnderlineTabView<SlotPageProps>
          ref={this.tabs}
          key={slots.map(({ clusterId }) => clusterId).join()}
          initialPage={this.store.currentIndex}
          renderTab={renderTab}
          styles={styles.tabs}
          tabBarUnderlineStyle={styles.clear}
          onTabPress={this.onChangeTab}
        >
          {slots.map((slot) => (
            <SeckillVenueProductList key={slot.clusterId} slot={slot} />
          ))}
        </UnderlineTabView>
      </RefreshLayout>
    )
  }

  private renderWithoutSlots() {
    // Before the first load `isLoading` is undefined, which must show the skeleton too and not the
    // empty layout. A retry sets it to true and brings the skeleton back.
    if (this.store.isLoading !== false) return <Image source={skeleton} resizeMode="cover" style={styles.skeleton} />
    return (
      <InvalidLayout
        status={this.venue.hasFailed ? statusType.HTTP_ERROR : statusType.EMPTY}
        contentConf={{
          httpError: () => ({ onBtnPress: this.refresh }),
          empty: () => ({ desc: '暂无秒杀商品，去商城逛逛吧' })
        }}
      />
    )
  }

  override renderPageContent() {
    const { slots, hasFailed, isLoading } = this.venue
    const showsSlots = slots.length > 0 && !hasFailed
    return (
      <View style={[styles.page, !showsSlots && styles.white]}>
        {showsSlots && <RedGround />}
        <VenueTitleBar
          look={showsSlots ? 'onRed' : 'plain'}
          loading={isLoading}
          cart={this.cart}
          onShare={() => this.share.current?.open()}
        />
        {showsSlots ? this.renderSlots() : this.renderWithoutSlots()}
        <VenueShare ref={this.share} session={this.session} posterImg={this.store.posterImg} />
      </View>
    )
  }
}

export default defineScene(SeckillVenuesPage)

/**
 * The underline is made transparent because `SlotTab` marks the active tab itself.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  tabs: { marginBottom: getPt(14), backgroundColor: Colors.transparent100 },
  clear: { backgroundColor: Colors.transparent100 },
  skeleton: { width: getPt(750), height: getPt(1624) }
})
