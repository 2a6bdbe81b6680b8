/*
 * Shows the coin movements grouped by month, with a filter above them, all read from the one
 * TovraCoinListStore it is given. While the store is idle it draws just a blank card at the list's
 * position; afterwards it hands the grouped lines, the load state and the loading callbacks to
 * ValueList. Picking a filter calls the store, whose observable changes render this component
 * again. The only state kept here is whether the list has scrolled past a fixed offset, which
 * decides the filter's rounding.
 */
import { observer } from 'mobx-react'
import { useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { StyleSheet, View } from '../../../toolkit'
import type { ListRow } from '../../../toolkit/List'
import { VALUE_LIST_TOP, ValueList, valueCardTop } from '../../grades/ValueList'
import { type CoinLine, isMonthTitle } from './monthLines'
import { FILTER_HEIGHT, TovraCoinFilter } from './TovraCoinFilter'
import { TovraCoinItem, TovraCoinMonthTitle } from './TovraCoinItem'
import type { TovraCoinListStore } from './TovraCoinListStore'

/** Design units. */
const TOP_BELOW_TIP = 292

/**
 * Stands outside the component, so the list gets the same function at every render. The title
 * check also narrows the type, which leaves a PointsEntry for TovraCoinItem.
 */
const renderLine = ({ item }: ListRow<CoinLine>) =>
  isMonthTitle(item) ? <TovraCoinMonthTitle name={item.name} /> : <TovraCoinItem entry={item} />

/**
 * A month title gets the filter's height as its offset, so that it sticks below the filter and not
 * behind it. Entries get undefined.
 */
const stickyTop = (line: CoinLine) => (isMonthTitle(line) ? FILTER_HEIGHT : undefined)

/** The filter and the movements by month, over the balance. */
export const TovraCoinList = observer(function TovraCoinList({ store }: { store: TovraCoinListStore }) {
  // Starts false, so the filter is rounded until a scroll event reports an offset of at least 292
  // design units.
  const [isAtTop, setAtTop] = useState(false)
  const { status, canLoadMore, dataListOwnDate: dataList } = store
  // An expiry tip needs room above the list, so its presence picks the offset. The blank card and
  // the spacer in the head share this value and therefore start at the same height.
  const top = getPt(store.outDateDec ? TOP_BELOW_TIP : VALUE_LIST_TOP)
  if (status === 'idle') return <View style={[styles.blank, valueCardTop, { marginTop: top }]} />

  const refreshList = () => store.refreshList()
  // Counts titles too, but grouping drops no entry and adds no title without one, so this is false
  // exactly when the store holds no entries. ValueList gets the ungrouped count beside the lines:
  // three entries in two months make five lines but an entryCount of 3.
  const hasLines = dataList.length > 0
  // The arrows keep the store as `this`. The filter can take fetchTovraCoinList bare because that
  // method is bound.
  const loads = { refreshList, renewList: () => store.renewList(), loadMore: () => store.loadMore() }
  // A failure with rows present shows here, between the filter and the rows, so both stay usable.
  const head = (
    <>
      <View style={{ height: top }} />
      <TovraCoinFilter
        selectedType={store.selectedType}
        isRounded={!hasLines || !isAtTop}
        changeFilter={store.fetchTovraCoinList}
      />
      {hasLines && status === 'error' && (
        <View style={styles.error}>
          <LoadFailure
            canRefresh
            onRetry={refreshList}
            contentContainerStyle={styles.errorContent}
            imageStyle={styles.errorPicture}
          />
        </View>
      )}
    </>
  )
  return (
    <>
      {!hasLines && head}
      <ValueList<CoinLine>
        list={{ status, canLoadMore, dataList, ...loads }}
        entryCount={store.dataList.length}
        renderItem={renderLine}
        stickyTop={stickyTop}
        emptyText="暂无澜币明细"
        statusTop={0}
        keepsRowsOnError
        ListHeaderComponent={head}
        contentContainerStyle={styles.rows}
        onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y >= getPt(TOP_BELOW_TIP))}
      />
    </>
  )
})

const styles = StyleSheet.create({
  blank: { height: getPt(100), backgroundColor: Colors.white },
  // The view inside lifts itself over its neighbours, and must stay under the filter.
  error: { zIndex: 0, height: getPt(500), backgroundColor: Colors.white },
  errorContent: { paddingTop: getPt(24) },
  errorPicture: { width: getPt(260), height: getPt(260) },
  rows: { paddingBottom: getPt(88) }
})
