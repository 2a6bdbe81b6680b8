import { type ComponentType, type ReactElement, type ReactNode, type Ref, useRef } from 'react'
import { View } from 'react-native'
import { ListRows } from './ListRows'
import { ScrollView, type ScrollViewProps, type ScrollViewRef, usePageScroller } from './ScrollView'

export interface ListRow<Item> {
  item: Item
  index: number
}

type Part = ReactElement | ComponentType | null

export interface ListProps<Item> extends Omit<ScrollViewProps, 'ref' | 'children' | 'horizontal'> {
  data: readonly Item[]
  /** Keep the function the same: a new one draws all rows anew. */
  renderItem: (row: ListRow<Item>) => ReactNode
  keyExtractor?: (item: Item, index: number) => string
  numColumns?: number
  /** Items that stay drawn when they are scrolled away: videos, games. */
  keepMounted?: (item: Item, index: number) => boolean
  /** For a title: how far below the frame's upper edge it stays, until the next title covers it. */
  stickyTop?: (item: Item) => number | undefined
  /** How high the row of an item will be, where that is known before it is drawn. */
  guessHeight?: (index: number) => number | undefined
  /** How many screens' worth of rows are drawn. */
  windowSize?: number
  ListHeaderComponent?: Part
  ListFooterComponent?: Part
  ListEmptyComponent?: Part
  ItemSeparatorComponent?: ComponentType
  /** How near the end, in screens, the list asks for more. */
  onEndReachedThreshold?: number
  /** Called again when the shopper comes to the very end: owners ignore it while they load. */
  onEndReached?: () => void
  /** Tells all items of which any part is in view. */
  onViewableItemsChanged?: (rows: ListRow<Item>[]) => void
  /** Scrolls with the page around it instead of by itself, and then has no scroll events of its own. */
  followPage?: boolean
  ref?: Ref<ListRef>
}

export interface ListRef {
  scrollToOffset(place: { offset: number; animated?: boolean }): void
  /** Exact also for rows that were never drawn. */
  scrollToIndex(place: { index: number; animated?: boolean; viewOffset?: number }): void
  scrollToEnd(options?: { animated?: boolean }): void
  /** The item that lies this far below the upper edge of what is in view, or the one nearest to that. */
  rowAt(distance: number): number
}

const drawPart = (Part?: Part) => (typeof Part === 'function' ? <Part /> : Part)

/** A list of any length: it draws what is near the frame. */
export function List<Item>(props: ListProps<Item>) {
  const { ListHeaderComponent, ListFooterComponent, ListEmptyComponent, followPage, ref: _ref, ...scrolling } = props
  const own = useRef<ScrollViewRef>(null)
  const getPageScroller = usePageScroller()
  const getScroller = followPage ? getPageScroller : () => own.current?.getScrollableNode()
  const content = (
    <>
      {drawPart(ListHeaderComponent)}
      {props.data.length === 0 && drawPart(ListEmptyComponent)}
      <ListRows {...props} getScroller={() => getScroller?.()} />
      {drawPart(ListFooterComponent)}
    </>
  )
  if (followPage)
    return (
      <View style={[props.style, props.contentContainerStyle]} testID={props.testID}>
        {content}
      </View>
    )
  return (
    <ScrollView {...scrolling} ref={own}>
      {content}
    </ScrollView>
  )
}
