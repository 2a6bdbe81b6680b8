/*
 * Frames a list of goods with a title bar, a banner and a bottom bar, and leaves the content of
 * each to its subclass. A sort or search is kept in `condition`, and `loadList` must read it from
 * there. The grid gets its actions from here: adding signs the shopper in first, a pull runs
 * `refresh`, and the reload button runs only `loadList`. The store's loading state is passed on to
 * the title bar.
 */
import { reaction } from 'mobx'
import { type ComponentRef, createRef, type ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { SearchSortTitleBar, type SearchSortTitleBarProps, type SortOperation } from '../../kit/bars/SearchSortTitleBar'
import { GradientButton } from '../../kit/controls/GradientButton'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { StyleSheet, View } from '../../toolkit'
import type { ListRef } from '../../toolkit/List'
import { screen } from '../../toolkit/screen'
import type { GridActions } from './CouponProductGrid'

/** The frame of the goods of a coupon or a campaign: search and sort, its terms, the goods, and the way to the cart. */
export abstract class ProductListPage<Props, State = object> extends BasePage<Props, State> {
  /**
   * `isLoading` must be observable, or the reaction in `onLoad` never fires.
   */
  protected abstract readonly store: { readonly isLoading?: boolean }
  protected abstract readonly titleBarProps: Pick<SearchSortTitleBarProps, 'title' | 'selectorList'>
  /**
   * Reported both when the page shows and when it hides.
   */
  protected abstract readonly statisticsValue: object
  /** The last sort or search. */
  protected condition?: SortOperation
  private readonly titleBar = createRef<ComponentRef<typeof SearchSortTitleBar>>()
  private readonly list = createRef<ListRef>()

  /** Asks for the first page under `condition`. */
  protected abstract loadList(): void
  /**
   * Called only after a successful sign-in, so it need not check for one.
   */
  protected abstract addOnePiece(skuId: number): void
  protected abstract renderBanner(): ReactNode
  protected abstract renderGoods(actions: GridActions): ReactNode
  protected abstract renderBottomBar(): ReactNode

  override onLoad() {
    super.onLoad()
    const followLoading = (isLoading?: boolean) => this.titleBar.current?.setLoading(isLoading)
    // A reaction runs on changes only, so it is set up before the first load starts.
    this.schedule.keep(reaction(() => this.store.isLoading, followLoading))
    this.afterInteractions(() => this.loadList())
  }

  autoShowStatistics(report: ReportPage) {
    report(this.statisticsValue)
  }

  autoHideStatistics(report: ReportPage) {
    report(this.statisticsValue)
  }

  /** At a pull. */
  protected refresh() {
    this.loadList()
  }

  private readonly onOperation = (condition: SortOperation) => {
    // Set before `loadList`, which reads it. Being a plain field it triggers no redraw, hence the
    // `forceUpdate` at the end.
    this.condition = condition
    // Jumps without animation, as the rows on show are about to give way to others.
    this.list.current?.scrollToOffset({ offset: 0 })
    this.loadList()
    // The empty view tells whether something was searched.
    this.forceUpdate()
  }

  /**
   * A field and not a method: the same function at every render keeps the grid from redrawing its
   * rows.
   */
  private readonly addShoppingCart = async (skuId: number) => {
    if (await loginStore.signIn()) this.addOnePiece(skuId)
  }

  private readonly goToCart = async () => {
    const login = await loginStore.checkLogin({ autoPull: true })
    // The shopper may have left this page while the login was open, and must not be pulled to the
    // cart then. If the cart can't be returned to, the last argument opens it anew.
    if (login?.isLogin && this.isOnTop)
      NavigationHelper.popTo('ShoppingCartPage', null, undefined, () => NavigationHelper.open('ShoppingCartPage'))
  }

  /** The button stands at the right end, unless it is wide. */
  protected renderCartBar({ beside, isWide }: { beside?: ReactNode; isWide?: boolean } = {}) {
    return (
      <View style={styles.bar}>
        {beside}
        <GradientButton desc="去购物车" containerStyle={isWide && styles.wide} onPress={this.goToCart} />
      </View>
    )
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <SearchSortTitleBar ref={this.titleBar} {...this.titleBarProps} onOperation={this.onOperation} />
        {this.renderBanner()}
        {this.renderGoods({
          listRef: this.list,
          currentKeyword: this.condition?.name,
          addShoppingCart: this.addShoppingCart,
          // Called through `this`, so a subclass that overrides `refresh` has its additional
          // requests run at a pull.
          onRefresh: () => this.refresh(),
          onReload: () => this.loadList(),
          onScrollToTop: () => this.list.current?.scrollToOffset({ offset: 0, animated: true })
        })}
        {this.renderBottomBar()}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: getPt(24),
    paddingTop: getPt(12),
    paddingBottom: getPt(12) + screen.bottomInset,
    paddingHorizontal: getPt(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  wide: { flex: 1 }
})
