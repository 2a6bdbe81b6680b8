/*
 * Shows the products of a first-level catalogue in tabs under a title bar with the cart's count.
 * The page's own store loads only the children that become tabs; each tab loads its products into
 * a store of its own and tells the page when a load begins and ends. The page turns those calls
 * into the title bar's loading sign and a throttled update of the cart count. The sort order is
 * fetched on opening and reaches the tabs through the page's state.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { CartCountIcon } from '../../../checkout/cart/CartCountIcon'
import { businessConfigStore, ConfigEnums, type SortRecord } from '../../../foundation/stores/businessConfigStore'
import { Colors } from '../../../foundation/theme/Colors'
import type { Id } from '../../../foundation/util/ids'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { TrailingThrottle } from '../../../kit/controls/TrailingThrottle'
import { UnderlineTabView } from '../../../kit/controls/UnderlineTabView'
import { ListSkeleton } from '../../../kit/status/ListSkeleton'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { BasePage } from '../../../shell/page/BasePage'
import type { ReportPage } from '../../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../../toolkit'
import { NoGoodsYet } from '../statusViews'
import { CategoryStore, placeOf } from './CategoryStore'
import { SubCategorySpuList } from './SubCategorySpuList'

interface SubCategoryPageProps {
  lv1CategoryId: Id
  /** The title. */
  lv1CategoryDesc?: string
  /** The tab to open with. */
  lv2CategoryId?: Id
}

const CART_COUNT_PAUSE = 3000

/** The products of one first-level catalogue, with a tab for each of its children. */
@observer
class SubCategoryPage extends BasePage<SubCategoryPageProps, SortRecord> {
  /**
   * The state is the sort order itself. While it is empty, the product request carries no order
   * fields.
   */
  override state: SortRecord = {}

  private readonly store = new CategoryStore()
  private readonly titleBar = createRef<NavigationBar>()
  private readonly cart = createRef<CartCountIcon>()
  /**
   * Every load in a tab calls this twice, at its start and its end, hence the throttle. The ref is
   * read when the call runs, so one that comes after the icon has gone does nothing.
   */
  private readonly getCount = TrailingThrottle.throttle(CART_COUNT_PAUSE, () => this.cart.current?.getCount())

  override onLoad() {
    super.onLoad()
    this.findOrder()
    this.afterInteractions(this.getLv2Arr)
  }

  private get statisticsValue() {
    // The child that the page was opened with, not the tab that shows now: changes of tab don't
    // reach the page.
    return { class_id: this.props.lv2CategoryId }
  }

  autoShowStatistics(report: ReportPage) {
    report(this.statisticsValue)
  }

  autoHideStatistics(report: ReportPage) {
    report(this.statisticsValue)
  }

  /** The products don't wait for it: an order that comes late is that of their next load. */
  private async findOrder() {
    // Without a setting an empty record is merged, which changes no field.
    this.setState((await businessConfigStore.getBusinessConfig(ConfigEnums.STORE_SAMETYPE)) ?? {})
  }

  private readonly getLv2Arr = () => this.store.getLv2(this.props.lv1CategoryId)

  /**
   * Must stay the same function between renders. The tabs' effect depends on it, and a new one
   * during a load would report an end and another beginning.
   */
  private readonly onListLoading = (isLoading: boolean) => {
    this.getCount()
    // Goes through the ref and not the page's state, so a load in one tab doesn't render the page
    // again.
    this.titleBar.current?.setLoading(isLoading)
  }

  private readonly goShoppingCart = () => reportClick(categoryConf.CATEGORY_CLASS_SHOPPING_CAR, this.statisticsValue)

  private renderTabs() {
    const { lv1CategoryId, lv2CategoryId } = this.props
    const { items = [], isLoading, errorMsg } = this.store.lv2
    // Also true before the first load, when `isLoading` is undefined; otherwise the empty view
    // would show before anything was asked for.
    if (isLoading !== false) return <ListSkeleton kind="products" />
    if (errorMsg) return <LoadFailure onRetry={this.getLv2Arr} style={styles.white} />
    if (items.length === 0) return <NoGoodsYet style={styles.white} />
    // With children 31, 32 and 33 and an `lv2CategoryId` of 33 the view opens at index 2; an id
    // that isn't among them gives 0.
    return (
      <UnderlineTabView initialPage={placeOf(items, lv2CategoryId)} styles={styles.white}>
        {items.map(({ catalogId, value }) => (
          <SubCategorySpuList
            key={catalogId}
            tabLabel={value}
            lv1CategoryId={lv1CategoryId}
            lv2CategoryId={catalogId}
            order={this.state}
            onLoading={this.onListLoading}
          />
        ))}
      </UnderlineTabView>
    )
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar
          ref={this.titleBar}
          title={this.props.lv1CategoryDesc}
          loading={this.store.lv2.isLoading !== false}
          noLine
          style={styles.white}
          rightButton={<CartCountIcon ref={this.cart} onGoCart={this.goShoppingCart} />}
        />
        {this.renderTabs()}
      </View>
    )
  }
}

export default defineScene(SubCategoryPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white }
})
