/*
 * Shows the products found for one keyword as a two-column grid, with a search bar and a sort bar
 * above it and a filter panel and a coupon popup beside it. The page builds one store for its
 * keyword, and the first load, sorting and filtering all end in `store.search`, which merges the
 * change into `pageInfo` and loads the first page. Rendering reads status, cards and `canLoadMore`
 * from that store and hands them to the list, whose paging and refresh callbacks lead back to the
 * same store.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { AutoCouponPopup } from '../../coupons/auto/AutoCouponPopup'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { goBack } from '../../kit/bars/goBack'
import { SortFilterBar } from '../../kit/bars/SortFilterBar'
import type { SortSelector } from '../../kit/bars/sortSelectors'
import { PagedListView, type PagedRows } from '../../kit/lists/PagedListView'
import { ListSkeleton } from '../../kit/status/ListSkeleton'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { NoMoreFooter } from '../../kit/status/NoMoreFooter'
import { identityStore } from '../../shell/identity/identityStore'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import noFound from '../../sources/states/no-found.svg'
import { StyleSheet, TouchableWithoutFeedback, View } from '../../toolkit'
import type { ListRef, ListRow } from '../../toolkit/List'
import { screen } from '../../toolkit/screen'
import { SpuItemCard, spuGrid } from '../goods/SpuItemCard'
import { SearchFilterModal } from './filter/SearchFilterModal'
import { ProductSearchBar } from './ProductSearchBar'
import { SearchResultStore } from './SearchResultStore'
import type { SearchCardModel } from './searchCards'
import { searchHistoryStore } from './searchHistoryStore'
import type { SearchFilter, SearchParams } from './searchRecords'

interface SearchResultProps {
  keyword?: string
  categoryNew?: string
}

/**
 * The sort bar reports an index into this array, so the order here is the order of the tabs and
 * the key for the lookup in `sort`. A 'common' entry isn't searched again while it is in force;
 * one without a type is, so that a repeated tap can change the direction. The first entry matches
 * the order that the store starts with and the tab that is preselected.
 */
const selectors: (SortSelector & Pick<SearchParams, 'sortFiled'> & { clickKey?: string })[] = [
  { tag: '综合', type: 'common', sortFiled: 'general', clickKey: categoryConf.SEARCH_SORT_COMPREHENSIVE },
  { tag: '最新', sortFiled: 'publishDate', clickKey: categoryConf.SEARCH_SORT_TIME },
  { tag: '价格', sortFiled: 'minPrice', clickKey: categoryConf.SEARCH_SORT_PRICE },
  { tag: '销量', type: 'common', sortFiled: 'saleNum', clickKey: categoryConf.SEARCH_SORT_SALES },
  { tag: '筛选', type: 'showPanel' }
]

/** Tells the product's page that the shopper comes from a search. */
const fromPage = 1

/** The products that were found for one word. */
@observer
class SearchResultPage extends BasePage<SearchResultProps> {
  /**
   * A missing keyword becomes an empty string here. This field must stay above `store`: field
   * initializers run from top to bottom, and the store is built from the keyword.
   */
  private readonly keyword = String(this.props.keyword ?? '')
  private readonly store = new SearchResultStore(this.keyword)
  private readonly grid = createRef<ListRef>()
  private readonly filterModal = createRef<SearchFilterModal>()

  override onLoad() {
    super.onLoad()
    // None of these calls is awaited, so the search does not wait for the member types and a slow
    // answer to one doesn't hold up the others.
    this.afterInteractions(() => {
      identityStore.getNewbieType()
      identityStore.getPlusMemberType()
      this.store.search()
      searchHistoryStore.addHistory(this.keyword)
    })
  }

  autoShowStatistics(report: ReportPage) {
    report({ keyword: this.keyword })
  }

  autoHideStatistics(report: ReportPage) {
    report({ keyword: this.keyword })
  }

  private readonly sort = (index: number, isAscending: boolean) => {
    // An index outside the list gives an empty object instead of an exception in the
    // destructuring.
    const { type, sortFiled, clickKey } = selectors[index] ?? {}
    // The grid goes back to the top first, so this happens even when a tap on the active 'common'
    // tab returns below without a search.
    this.grid.current?.scrollToOffset({ offset: 0 })
    reportClick(clickKey, { keyword: this.keyword })
    // With 'saleNum' in force, a second tap on 销量 stops here, while a second tap on 价格 goes on and
    // searches 'minPrice' again in the direction that the bar now reports.
    if (type === 'common' && sortFiled === this.store.pageInfo.sortFiled) return
    // A chosen filter survives a change of order, because `search` spreads this change over the
    // present `pageInfo` and `req` is not part of it.
    this.store.search({ sortFiled, sortType: isAscending ? 'asc' : 'desc' })
  }

  /**
   * The entry for 筛选 has no `clickKey`, so its click is reported here. The panel takes the filter
   * in force from its props at the moment it is shown.
   */
  private readonly openFilter = () => {
    reportClick(categoryConf.SEARCH_SORT_FILTER, { keyword: this.keyword })
    this.filterModal.current?.show()
  }

  /**
   * The new filter replaces the former one as a whole, while the order and its direction stay as
   * they are.
   */
  private readonly filter = (req: SearchFilter) => this.store.search({ req })

  private openProduct({ spuId, skuId }: SearchCardModel) {
    reportClick(categoryConf.SEARCH_PRODUCT, { keyword: this.keyword, spu_id: spuId, sku_id: skuId })
    // `spuId` wins when a card has both ids. A card with neither opens nothing, although its click
    // has been reported already.
    if (spuId) NavigationHelper.open('DetailsPage', { spuId, fromPage })
    else if (skuId) NavigationHelper.open('DetailsPage', { skuId, fromPage })
  }

  /**
   * Being a field and not an inline arrow, it stays the same function on every render of the page.
   * An empty or missing lowest price is shown as '--'.
   */
  private readonly renderCard = ({ item }: ListRow<SearchCardModel>) => (
    <SpuItemCard
      img={item.spuMainImg}
      name={item.spuName}
      price={item.spuMinPrice || '--'}
      originPrice={item.originPrice}
      plusPrice={item.plusPrice}
      plusDeductPrice={item.deductPrice}
      hasMember={item.hasMember}
      desc={item.desc}
      stock={item.stock}
      sales={item.salesVolume}
      tags={item.tagList}
      tagPlaceHolder={item.tagPlaceHolder}
      sameType={item.sameType}
      onPress={() => this.openProduct(item)}
    />
  )

  private renderGrid() {
    const { store } = this
    const { status, cards, canLoadMore } = store
    const rows: PagedRows<SearchCardModel> = {
      status,
      dataList: cards,
      canLoadMore,
      // The arrows keep `store` as the receiver when the list calls these methods.
      loadMore: () => store.loadMore(),
      refreshList: () => store.refreshList(),
      renewList: () => store.renewList()
    }
    return (
      <PagedListView
        ref={this.grid}
        list={rows}
        renderItem={this.renderCard}
        numColumns={2}
        bounces={false}
        pull
        placeholder={<ListSkeleton kind="products" />}
        empty={{ img: noFound, desc: '没有您需要搜索的内容~' }}
        statusProps={{ style: styles.white }}
        ListFooterComponent={canLoadMore ? <LoadingFooter /> : <NoMoreFooter />}
        contentContainerStyle={[spuGrid, styles.grid]}
      />
    )
  }

  /**
   * The search bar only displays the keyword here. The touchable after it fills the same box and
   * takes the taps, which lead back to the previous page; it has to come after the bar to lie on
   * top of it.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        <View>
          <ProductSearchBar defaultValue={this.keyword} showClearBtn={false} />
          <TouchableWithoutFeedback accessibilityLabel="返回" style={StyleSheet.absoluteFill} onPress={goBack} />
        </View>
        <SortFilterBar
          selectorList={selectors}
          conditionTabSelectArr={[0]}
          onSelected={this.sort}
          openOrClosePanel={this.openFilter}
        />
        {this.renderGrid()}
        <AutoCouponPopup page={this.props.categoryNew ?? 'search-result'} style={styles.coupon} />
        <SearchFilterModal
          ref={this.filterModal}
          queryStr={this.keyword}
          req={this.store.pageInfo.req}
          confirm={this.filter}
        />
      </View>
    )
  }
}

export default defineScene(SearchResultPage)

/**
 * The page leaves no room at the bottom itself, so the grid and the coupon popup each add the
 * bottom inset on their own.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  grid: { paddingBottom: getPt(10) + screen.bottomInset },
  coupon: { marginBottom: screen.bottomInset }
})
