/*
 * Loads the products of one second-level catalogue and shows them in two columns. Each mounted
 * list has its own store, of which it uses only the third level, so neighbouring tabs can't
 * replace each other's products. The first load waits for running interactions; later ones come
 * from a pull or from a retry after a failure. The parent hears of each load through `onLoading`.
 */
import { observer } from 'mobx-react'
import { useEffect, useRef, useState } from 'react'
import type { SortRecord } from '../../../foundation/stores/businessConfigStore'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { ListSkeleton } from '../../../kit/status/ListSkeleton'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { NoMoreFooter } from '../../../kit/status/NoMoreFooter'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { StyleSheet } from '../../../toolkit'
import { runAfterInteractions } from '../../../toolkit/interactions'
import { List, type ListRow } from '../../../toolkit/List'
import { RefreshLayout, type RefreshLayoutRef } from '../../../toolkit/RefreshLayout'
import { SpuItemCard, spuGrid } from '../../goods/SpuItemCard'
import { NoGoodsYet } from '../statusViews'
import { CategoryStore, type SpuDisplayItem } from './CategoryStore'

interface SubCategorySpuListProps {
  /** For the tab view around it. */
  tabLabel: string
  lv1CategoryId: Id
  lv2CategoryId: Id
  order: SortRecord
  /** Hears when a load begins, and when it ends. */
  onLoading: (isLoading: boolean) => void
}

function renderCard({ item }: ListRow<SpuDisplayItem>) {
  // A `spuPrice` that is zero or missing gives way to `oriPrice`, and without either the card gets
  // 0. The original price is passed on only beside a different selling price: 80 and 100 give
  // both, 100 and 100 give one, and a missing price with 100 gives 100 alone.
  const { spuId, spuPrice, oriPrice } = item
  return (
    <SpuItemCard
      img={item.spuMainImg}
      name={item.spuName}
      sameType={item.sameType}
      price={spuPrice || oriPrice || 0}
      originPrice={spuPrice && spuPrice !== oriPrice ? oriPrice : null}
      plusPrice={item.plusPrice}
      onPress={() => NavigationHelper.open('DetailsPage', { spuId })}
    />
  )
}

const keyOf = ({ spuId }: SpuDisplayItem) => String(spuId)

/** The products of one second-level catalogue. They come in one reply. */
export const SubCategorySpuList = observer(function SubCategorySpuList(props: SubCategorySpuListProps) {
  const { lv1CategoryId, lv2CategoryId, order, onLoading } = props
  // The function makes the store once per mounted list; a plain `new` as the argument would build
  // one on every render.
  const [store] = useState(() => new CategoryStore())
  const refresher = useRef<RefreshLayoutRef>(null)
  const { items, isLoading, errorMsg } = store.lv3
  const getLv3Arr = () => store.getLv3(lv1CategoryId, lv2CategoryId, order)

  // Runs once, with the order of the first render; an order that changes later starts no load by
  // itself. The returned `cancel` drops the scheduled load if the list goes first.
  useEffect(() => runAfterInteractions(getLv3Arr).cancel, [])
  // Pairs each beginning with an end: the cleanup reports false when the load is over, and also
  // when the list unmounts in the middle of one, so the title bar doesn't go on loading.
  useEffect(() => {
    if (!isLoading) return
    onLoading(true)
    return () => onLoading(false)
  }, [isLoading, onLoading])

  if (errorMsg) return <LoadFailure onRetry={getLv3Arr} style={styles.white} />
  // Asks for items and not for `isLoading`, so a stored copy shows while the service's list is
  // still on its way.
  if (!items) return <ListSkeleton kind="products" />
  if (items.length === 0) return <NoGoodsYet style={styles.white} />
  // The load shows in the title bar.
  const pull = () => {
    getLv3Arr()
    // Not held back until the load ends, or two signs would run for the same load.
    refresher.current?.stopRefresh()
  }
  return (
    <RefreshLayout ref={refresher} onRefresh={pull}>
      <List
        data={items}
        renderItem={renderCard}
        keyExtractor={keyOf}
        numColumns={2}
        ListFooterComponent={isLoading ? null : <NoMoreFooter />}
        contentContainerStyle={[spuGrid, styles.grid]}
      />
    </RefreshLayout>
  )
})

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white },
  grid: { paddingBottom: getPt(64) }
})
