/*
 * Draws the goods of a coupon or a campaign as a paged list with a button back to the top. The
 * store supplies the items, `toRow` turns each into the data of a card, and the page's actions
 * handle adding, pulling and reloading. Scrolling feeds back into the store: the offset and the
 * measured row height give the page in view, which the button then shows. CampaignProductList is
 * the same grid with the row function and status of a campaign filled in.
 */
import { observer } from 'mobx-react'
import { type Ref, useCallback, useRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { UpToTopList } from '../../kit/bars/UpToTopList'
import { ProductItemCard } from '../../kit/cards/ProductItemCard'
import { PagedListView } from '../../kit/lists/PagedListView'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { joinSpecs } from '../../orders/core/joinSpecs'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import promotionAdd from '../../sources/icons/promotion-add.svg'
import { type LayoutChangeEvent, type ScrollEvent, StyleSheet, View } from '../../toolkit'
import type { ListRef, ListRow } from '../../toolkit/List'
import type { CampaignProductStore, ProductListStore } from './ProductListStore'
import { type CampaignProduct, type CouponProductRow, isOver, rowOf } from './productRows'

/** What the page around the goods does for them. */
export interface GridActions {
  currentKeyword?: string
  /** Keep the function the same: a new one draws all rows anew. */
  addShoppingCart: (skuId: number) => void
  /** A pull. */
  onRefresh: () => void
  /** The button of the empty view and of the error view. */
  onReload: () => void
  onScrollToTop: () => void
  listRef: Ref<ListRef>
}

interface CouponProductGridProps<Item> extends GridActions {
  store: ProductListStore<Item>
  /**
   * Keep this function the same as well, best outside any component, since `renderItem` depends on
   * it.
   */
  toRow: (item: Item) => CouponProductRow
  /** Nothing can be put into the cart. */
  isEnd?: boolean
  campaignStatus?: number
}

const keyOf = ({ skuId }: { skuId: number }) => String(skuId)

function ProductRow({ row, onAdd }: { row: CouponProductRow; onAdd?: (skuId: number) => void }) {
  // These three are taken out because the card knows them under other names or needs them in its
  // handlers. All other fields go to the card unchanged.
  const { skuId, mainImg, bargainPrice, ...card } = row
  return (
    <ProductItemCard
      {...card}
      image={mainImg}
      price={bargainPrice}
      btnLabel="加入购物车"
      onBtnPress={onAdd ? () => onAdd(skuId) : null}
      onItemPress={row.disabled ? null : () => NavigationHelper.open('DetailsPage', { skuId })}
    />
  )
}

function NoGoods({ currentKeyword, onReload }: GridActions) {
  // The retry button appears in each of these views. The keyword decides whether the emptiness is
  // put down to the search or to the list itself.
  const retry = { btnDesc: '重新加载', onBtnPress: onReload }
  return (
    <InvalidLayout
      status={currentKeyword ? statusType.SEARCH_NO_DATA : statusType.EMPTY}
      contentConf={{
        empty: () => ({ ...retry, desc: '暂无相关商品~' }),
        searchNoData: () => retry,
        noNetwork: () => retry
      }}
    />
  )
}

/** The goods of a coupon or a campaign. While they move, the way back to their top tells the page that shows. */
export const CouponProductGrid = observer(function CouponProductGrid<Item extends { skuId: number }>(
  props: CouponProductGridProps<Item>
) {
  const { store, toRow, isEnd, campaignStatus, addShoppingCart } = props
  const frame = useRef<UpToTopList>(null)
  // A ref and not state, since a new height needs no redraw: the next scroll event reads it.
  const rowHeight = useRef(0)
  // Looked up at each use, because the icon is not there before the frame is mounted.
  const icon = () => frame.current?.upToTopIconRef.current

  // Stays the same between renders, so the store's changes don't redraw every row. It must change
  // with `isEnd`, or rows already drawn would keep a working cart button.
  const renderItem = useCallback(
    ({ item, index }: ListRow<Item>) => {
      // Only the first row is measured, and its height is taken for all of them. A height of 0 is
      // ignored in favour of the last known one.
      const measure = ({ nativeEvent }: LayoutChangeEvent) => {
        rowHeight.current = nativeEvent.layout.height || rowHeight.current
      }
      return (
        <View onLayout={index === 0 ? measure : undefined}>
          <ProductRow row={toRow(item)} onAdd={isEnd ? undefined : addShoppingCart} />
        </View>
      )
    },
    [toRow, isEnd, addShoppingCart]
  )
  const follow = ({ nativeEvent: { contentOffset, layoutMeasurement } }: ScrollEvent) => {
    if (contentOffset.y > 0) icon()?.showIcon()
    else icon()?.hideIcon()
    // Before the first row is measured the division below would be by zero.
    if (!rowHeight.current) return
    const seen = contentOffset.y + layoutMeasurement.height
    // The lower edge of the view counts. With 10 rows of 100 to a page, an offset of 1500 and a
    // view of 800 reach 2300, and 2300 / 1000 rounds up to page 3.
    store.setCurrentPageFromScroll(Math.ceil(seen / (store.pageSize * rowHeight.current)))
    icon()?.showNumber(store.currentPage, store.totalPage)
  }
  // False while the campaign is not over, and spreading false into the list's props adds nothing.
  const tooLate = isOver(campaignStatus) && {
    ListFooterComponent: <LoadingFooter showLoading={false} desc="客官您来晚了一步，活动已经结束啦~" />
  }
  return (
    <UpToTopList
      ref={frame}
      showUpToTopIcon={store.dataList.length > 0}
      touchUpList={props.onScrollToTop}
      style={styles.toTop}
    >
      <PagedListView
        ref={props.listRef}
        list={store}
        renderItem={renderItem}
        keyExtractor={keyOf}
        pull
        // Only after a later page: behind a failed first one lie the rows of another sort or search.
        keepsRowsOnError={store.canLoadMore}
        error={{ onBtnPress: props.onReload }}
        onRefresh={props.onRefresh}
        renderEmpty={() => <NoGoods {...props} />}
        loadingText="正在加载…"
        endText="没有更多商品了"
        {...tooLate}
        onScroll={follow}
        onSettled={() => icon()?.hideNumber()}
      />
    </UpToTopList>
  )
})

/**
 * Defined once out here so that `toRow`, and with it `renderItem`, keeps its identity.
 */
const campaignRow = (product: CampaignProduct) => rowOf(product, joinSpecs(product.specifications), promotionAdd)

export const CampaignProductList = observer(function CampaignProductList(
  props: GridActions & { store: CampaignProductStore; isEnd: boolean }
) {
  return <CouponProductGrid {...props} toRow={campaignRow} campaignStatus={props.store.campaignStatus} />
})

const styles = StyleSheet.create({ toTop: { right: getPt(112), bottom: getPt(40) } })
