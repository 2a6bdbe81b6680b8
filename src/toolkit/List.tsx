import {
  type ComponentType,
  type CSSProperties,
  memo,
  type ReactElement,
  type ReactNode,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState
} from 'react'
import { View } from 'react-native'
import type { ListProps } from './contracts'
import { type View as ListView, RowWindow } from './RowWindow'
import { RowPlaces, type Rows } from './rowPlaces'
import { ScrollView, type ScrollViewRef, usePageScroller } from './ScrollView'

const FIRST_GUESS = 150

interface CellProps {
  item: unknown
  index: number
  renderItem: (row: { item: never; index: number }) => ReactNode
}

/** Keeps scrolling cheap: an item is drawn anew only when it or the way to draw it has changed. */
const Cell = memo(function Cell({ item, index, renderItem }: CellProps) {
  return renderItem({ item: item as never, index })
})

function draw(part?: ReactElement | ComponentType | null) {
  if (typeof part !== 'function') return part
  const Part = part
  return <Part />
}

/** Keys of the rows; a row holds as many items as there are columns. */
function useRowKeys<Item>({ data, keyExtractor, numColumns = 1 }: ListProps<Item>) {
  return useMemo(() => {
    const keys: string[] = []
    for (let index = 0; index < data.length; index += numColumns)
      keys.push(keyExtractor?.(data[index] as Item, index) ?? String(index))
    return keys
  }, [data, keyExtractor, numColumns])
}

/** Tells the owner what came into view, and when the end is near. */
function useReports<Item>(props: ListProps<Item>, places: RowPlaces) {
  const latest = useRef(props)
  latest.current = props
  const [reports] = useState(() => {
    let inView: { item: Item; index: number }[] = []
    let askedAt = -1
    return (view: ListView) => {
      const { data, numColumns = 1, onViewableItemsChanged, onEndReached, onEndReachedThreshold = 1 } = latest.current
      const { first, end } = places.between(view.from, view.to)
      const now = data
        .slice(first * numColumns, end * numColumns)
        .map((item, at) => ({ item, index: first * numColumns + at }))
      const isSame =
        now.length === inView.length &&
        now.every(({ item, index }, at) => inView[at]?.item === item && inView[at].index === index)
      inView = now
      if (!isSame) onViewableItemsChanged?.(now)

      const left = places.startOf(places.count) - view.to
      if (left >= onEndReachedThreshold * (view.to - view.from)) askedAt = -1
      else if (data.length > 0 && askedAt !== data.length) {
        askedAt = data.length
        onEndReached?.()
      }
    }
  })
  return reports
}

/** Long lists draw only what is near the frame. */
export function List<Item>(props: ListProps<Item>) {
  const {
    data,
    renderItem,
    numColumns = 1,
    horizontal = false,
    followPage,
    estimatedItemSize = FIRST_GUESS,
    offset
  } = props
  const { stickyIndices, keepMounted, ItemSeparatorComponent: Separator, ref } = props
  const own = useRef<ScrollViewRef>(null)
  const pageScroller = usePageScroller()
  const [drawn, redraw] = useState<Rows>({ first: 0, end: 0 })
  const [places] = useState(() => new RowPlaces(estimatedItemSize))
  const keys = useRowKeys(props)
  places.setKeys(keys)
  const report = useReports(props, places)
  const [rowWindow] = useState(
    () =>
      new RowWindow({
        direction: horizontal ? 'horizontal' : 'vertical',
        places,
        getScroller: () => (followPage ? pageScroller?.() : own.current?.getScrollableNode()),
        redraw,
        onLook: (view) => {
          offset?.setValue(view.offset)
          report(view)
        }
      })
  )
  useLayoutEffect(() => rowWindow.settle())
  useEffect(() => rowWindow.connect(), [rowWindow])

  useImperativeHandle(ref, () => ({
    scrollToOffset: (place) => rowWindow.scrollTo(() => place.offset, place.animated),
    scrollToIndex: ({ index, animated, viewOffset = 0 }) =>
      rowWindow.scrollTo(() => rowWindow.placeOf(Math.floor(index / numColumns)) - viewOffset, animated),
    scrollToEnd: (options) => rowWindow.scrollTo(() => rowWindow.end, options?.animated),
    rowAt: (distance) => rowWindow.rowAt(distance) * numColumns
  }))

  const kept = useRef(new Set<string>())
  const shown = rowsToDraw()
  function rowsToDraw() {
    const { first, end } = drawn
    const last = Math.min(end, keys.length)
    const rows = Array.from({ length: Math.max(0, last - first) }, (_none, row) => first + row)
    if (!keepMounted && !stickyIndices) return rows
    for (const row of rows) if (keepMounted?.(data[row] as Item, row)) kept.current.add(keys[row] as string)
    const stuck = stickyIndices?.findLast((row) => row <= first)
    const away = keys.flatMap((key, row) =>
      (row < first || row >= last) && (kept.current.has(key) || row === stuck) ? [row] : []
    )
    return [...away, ...rows].sort((a, b) => a - b)
  }

  const elements: ReactNode[] = []
  let reached = 0
  const skipTo = (row: number, key: string) => {
    const size = places.startOf(row) - places.startOf(reached)
    if (size > 0) elements.push(<div key={key} style={horizontal ? { width: size } : { height: size }} />)
    reached = row
  }
  for (const row of shown) {
    const key = keys[row] as string
    skipTo(row, row === drawn.first ? 'before' : `before ${key}`)
    const start = row * numColumns
    elements.push(
      <div
        key={`row ${key}`}
        data-row={row}
        ref={rowWindow.watchRow}
        style={stickyIndices?.includes(row) ? styles.sticky : numColumns > 1 ? styles.columns : styles.row}
      >
        {data.slice(start, start + numColumns).map((item, column) => (
          <Cell key={column} item={item} index={start + column} renderItem={renderItem} />
        ))}
        {Separator && row < keys.length - 1 && <Separator />}
      </div>
    )
    reached = row + 1
  }
  skipTo(keys.length, 'after')

  const content = (
    <>
      {draw(props.ListHeaderComponent)}
      {data.length === 0 && draw(props.ListEmptyComponent)}
      <div
        ref={(box) => {
          rowWindow.box = box
        }}
        style={horizontal ? styles.horizontal : styles.vertical}
      >
        {elements}
      </div>
      {draw(props.ListFooterComponent)}
    </>
  )
  if (followPage)
    return (
      <View style={[props.style, props.contentContainerStyle]} testID={props.testID}>
        {content}
      </View>
    )
  return (
    <ScrollView
      ref={own}
      horizontal={horizontal}
      style={props.style}
      contentContainerStyle={props.contentContainerStyle}
      testID={props.testID}
      onScroll={props.onScroll}
      onSettled={props.onSettled}
    >
      {content}
    </ScrollView>
  )
}

const row: CSSProperties = { display: 'flex', flexDirection: 'column', flexShrink: 0 }
const styles = {
  vertical: { flexShrink: 0 },
  horizontal: { display: 'flex', flexShrink: 0 },
  row,
  columns: { ...row, flexDirection: 'row' },
  sticky: { ...row, position: 'sticky', top: 0, zIndex: 1 }
} satisfies Record<string, CSSProperties>
