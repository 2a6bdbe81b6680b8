/*
 * Puts the category tab together: a header with search and cart, the two panes, the service button
 * and the coupon popup. Loading starts the store, which fetches the first-level list, selects an
 * entry and fetches its ad and groups; the page redraws from the store's fields. A press is
 * resolved to its record in the store, reported, and then followed by a jump where it has a link.
 * The same page serves as a tab of the host, as a page with a back button, and as a part of
 * another page, and header, insets and reports differ accordingly.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { CartCountIcon } from '../../../checkout/cart/CartCountIcon'
import { AutoCouponPopup } from '../../../coupons/auto/AutoCouponPopup'
import { Colors } from '../../../foundation/theme/Colors'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { getPt } from '../../../foundation/theme/Theme'
import type { WidgetLink } from '../../../foundation/types'
import { readJson } from '../../../foundation/util/values'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { shopStaffGroupId } from '../../../settings'
import { WidgetActionMapper } from '../../../shell/action/WidgetActionMapper'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, statisticsReporter } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../../toolkit'
import { statusBar } from '../../../toolkit/StatusBar'
import { screen } from '../../../toolkit/screen'
import { SearchEntryBar } from '../../search/SearchEntryBar'
import { TabFrame } from '../../tabs/TabFrame'
import type { TabPageProps } from '../../tabs/TabPage'
import { CategoryContent } from './CategoryContent'
import type { CategoryRightPaneRef } from './CategoryRightPane'
import { CustomerServiceButton } from './CustomerServiceButton'
import type { CategoryLv1Entry } from './categoryRecords'
import { NewCategoryStore } from './NewCategoryStore'

interface CategoryTabProps extends TabPageProps {
  /** The page stands inside the refrigerator's home. */
  hideBackIcon?: boolean
}

const PAGE_NAME = 'tab-class'

/**
 * The shop's categories, each with its groups of pictures that lead to goods. Unlike the host's other tabs it reports
 * only that it has loaded, not each time that it comes and goes.
 */
@observer
class CategoryTabPage extends BasePage<CategoryTabProps, { autoCouponVisible: boolean }> {
  /**
   * While the popup is open the service button moves up, from 36 to 36 + 208 = 244 units above the
   * foot.
   */
  override state = { autoCouponVisible: false }
  /**
   * Each page has its own store, but by default the stores share one handler for the whole run.
   * Groups loaded by an earlier page are therefore at hand here; those of the category selected on
   * loading are requested again all the same.
   */
  private readonly store = new NewCategoryStore()
  private readonly widgetActionMapper = new WidgetActionMapper()
  private readonly rightPane = createRef<CategoryRightPaneRef>()
  private readonly cart = createRef<CartCountIcon>()

  override onLoad() {
    super.onLoad()
    // Waits for running interactions, so that the request and its redraws don't compete with the
    // opening of the page.
    this.afterInteractions(() => this.store.getLv1List())
    // Where isPureRN is false, loading is itself the moment to report. Otherwise a containing page
    // brings the reports about through onTabRouterShow.
    if (this.isPureRN) this.cart.current?.getCount()
    else this.reportShow()
  }

  override onShow() {
    super.onShow()
    statusBar.setStyle('dark-content')
  }

  override onLaterShow() {
    super.onLaterShow()
    this.cart.current?.getCount()
  }

  /** The refrigerator's home holds the page among tabs of its own, of which the router knows nothing. */
  override onTabRouterShow() {
    super.onTabRouterShow()
    this.reportShow()
  }

  override onTabRouterHide() {
    super.onTabRouterHide()
    statisticsReporter.simpleHideReport(this.pageName, null, this.place)
  }

  /**
   * Shared by the show report, the hide report and the popup, so that they agree on one name when
   * the containing page gives its own.
   */
  private get pageName() {
    return this.props.categoryNew ?? PAGE_NAME
  }

  private get place() {
    const { index } = this.props
    // Compared with undefined because 0 is a valid place: index 0 gives { index: 0 }, and a
    // missing index gives null.
    return index === undefined ? null : { index }
  }

  private reportShow() {
    statisticsReporter.setCurrentPage(this.pageName)
    statisticsReporter.simpleShowReport(this.pageName, this.place)
  }

  private readonly onSearchPress = () => reportClick(categoryConf.CATEGORY_SEARCHBTN, { page_name: PAGE_NAME })

  private readonly onCartPress = () => {
    // Undefined until the first-level list has arrived, since selectedKey starts at -1; a press
    // before that goes unreported.
    const category = this.store.selectedCategory
    if (category) reportClick(categoryConf.CATEGORY_CLASS_SHOPPING_CAR, { category_version_id: category.versionId })
  }

  private readonly onLeftItemPress = ({ key }: CategoryLv1Entry) => {
    // A press on the selected tab must neither scroll, request the ad again nor count as a click.
    if (key === this.store.selectedKey) return
    // Needed where the next category's groups are already held: the scroll view then stays mounted
    // and would keep the old offset. During a skeleton there is no pane, hence the optional call.
    this.rightPane.current?.scrollToTop()
    this.store.lv1CategoryPress(key)
    // Read after the press, when the store has already moved its selection, so the report names
    // the new category and not the one left behind.
    const category = this.store.selectedCategory
    if (!category) return
    reportClick(categoryConf.CATEGORY_CLASS_ONE, {
      category_page_id: category.pageId,
      category_version_id: category.versionId,
      class_id: category.id,
      class_name: category.cateName
    })
  }

  private readonly onRightItemPress = (key: string) => {
    // The record joins the ids for the report with the link, and so goes to the mapper whole.
    const cell = this.store.cellOf(key)
    if (!cell) return
    reportClick(categoryConf.CATEGORY_CLASS_THREE, {
      category_page_id: cell.pageId,
      category_version_id: cell.versionId,
      class_id: cell.cateId
    })
    this.widgetActionMapper.jump(cell)
  }

  private readonly onAdPress = () => {
    const { shownAd, selectedKey } = this.store
    // The ad may have gone from the view since it was drawn, as a later reply can clear it.
    if (!shownAd) return
    reportClick(categoryConf.CATEGORY_TOPSOLE_BANNER, { class_id: selectedKey, banner_name: shownAd.name })
    // The ad's link is kept as text and read at the press, while a cell's link is parsed when its
    // groups are stored. Broken ad text therefore doesn't fail the loading.
    this.widgetActionMapper.jump(readJson<WidgetLink>(shownAd.content))
  }

  private renderHeader() {
    const header = (
      <View style={styles.header}>
        <SearchEntryBar onSearch={this.onSearchPress} style={styles.search} />
        <CartCountIcon ref={this.cart} onGoCart={this.onCartPress} />
      </View>
    )
    // Without a navigation bar the plain one has to leave room for the status bar itself, through
    // its top padding.
    if (!this.hasBackButton) return <View style={styles.bar}>{header}</View>
    return <NavigationBar noLine style={styles.titleBar} rightButton={header} />
  }

  /**
   * Also decides on the bottom inset: a page with a back button has no tab bar beneath it.
   */
  private get hasBackButton() {
    return this.isPureRN && !this.props.hideBackIcon
  }

  /**
   * CategoryContent is no observer, so the store's fields are read here and handed down as plain
   * props. A field that was read only inside it would not redraw it on change. The retry for the
   * groups reads selectedKey at the press, and so loads the category chosen by then.
   */
  override renderPageContent() {
    const { store } = this
    // Under a tab the bar of the host, or of the refrigerator's home, keeps the foot of the screen free.
    const aboveInset = this.hasBackButton && styles.aboveInset
    return (
      <TabFrame>
        {this.renderHeader()}
        <View style={styles.body}>
          <CategoryContent
            ref={this.rightPane}
            selectedKey={store.selectedKey}
            categoryLv1Arr={store.categoryLv1Arr}
            categorySubLvArr={store.categorySubLvArr}
            adImg={store.adImg}
            categoryError={store.categoryError}
            subCategoryError={store.subCategoryError}
            showLeftSkeleton={store.showLeftSkeleton}
            showRightSkeleton={store.showRightSkeleton}
            onLeftItemPress={this.onLeftItemPress}
            onRightItemPress={this.onRightItemPress}
            onAdPress={this.onAdPress}
            onCategoryRefresh={store.getLv1List}
            onSubCategoryRefresh={() => store.getSubList(store.selectedKey)}
          />
          <CustomerServiceButton
            params={{ staffGroupId: shopStaffGroupId }}
            style={[styles.service, this.state.autoCouponVisible && styles.aboveCoupon, aboveInset]}
          />
          <AutoCouponPopup
            page={this.pageName}
            style={aboveInset}
            onPop={() => this.setState({ autoCouponVisible: true })}
            onClose={() => this.setState({ autoCouponVisible: false })}
          />
        </View>
      </TabFrame>
    )
  }
}

export default defineScene(CategoryTabPage)

/**
 * Has to stand before the styles, which use both values as soon as the module is evaluated.
 */
const { StatusBarHeight, TotalNavHeight } = NavBarStyles.General

/**
 * Later entries in a style list win: aboveCoupon replaces the bottom of service, while aboveInset
 * sets a margin and so adds to either bottom.
 */
const styles = StyleSheet.create({
  bar: {
    height: TotalNavHeight,
    paddingTop: StatusBarHeight,
    paddingHorizontal: getPt(12),
    backgroundColor: Colors.white
  },
  titleBar: { paddingRight: getPt(12), backgroundColor: Colors.white },
  header: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: getPt(12), paddingHorizontal: getPt(8) },
  search: { flex: 1, backgroundColor: Colors.background },
  body: { flex: 1, overflow: 'hidden' },
  service: { position: 'absolute', right: getPt(32), bottom: getPt(36), zIndex: 1000 },
  aboveCoupon: { bottom: getPt(36 + 208) },
  aboveInset: { marginBottom: screen.bottomInset }
})
