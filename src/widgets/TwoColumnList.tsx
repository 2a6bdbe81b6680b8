import { useMemo } from 'react'
import { ImageFlatList } from '../kit/images/ImageFlatList'
import { StyleSheet, View } from '../toolkit'
import type { ListProps } from '../toolkit/List'

/** A product has a SKU, anything else a key. A missing item keeps its place. */
type FeedItem = { skuId?: number; key?: number | string } | null

interface TwoColumnListProps<Item> {
  column?: number
  itemList: readonly Item[]
  /** Gets the place within the column. Keep the function the same: a new one draws all items anew. */
  renderItem: ListProps<Item>['renderItem']
  /** Tells this list from the others of its page. */
  listIndex?: number | string
  onEndReached?: () => void
}

export const feedKeyOf = (item: FeedItem, index: number) => `${item?.skuId ?? item?.key}_${index}`

/** How a list without an end lies inside its page. */
export const endlessInPage = { followPage: true, windowSize: 7, onEndReachedThreshold: 1.5 }

/** Cards of different heights, dealt to the columns in turn. The first column says when the end is near. */
export function TwoColumnList<Item extends FeedItem>(props: TwoColumnListProps<Item>) {
  const { column: count = 2, itemList, renderItem, listIndex, onEndReached } = props
  const columns = useMemo(
    () => Array.from({ length: count }, (_none, column) => itemList.filter((_item, at) => at % count === column)),
    [itemList, count]
  )
  return (
    <View style={styles.columns}>
      {columns.map((items, column) => (
        <ImageFlatList
          key={column}
          {...endlessInPage}
          listKey={`list_${listIndex}_${column}`}
          data={items}
          keyExtractor={feedKeyOf}
          renderItem={renderItem}
          onEndReached={column === 0 ? onEndReached : undefined}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' }
})

/** At the foot of a page the list takes over the loading of more. */
export { TwoColumnList as HijackWidgetList }
