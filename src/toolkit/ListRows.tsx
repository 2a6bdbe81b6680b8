import {
  type CSSProperties,
  Fragment,
  memo,
  type ReactNode,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState
} from 'react'
import type { ListProps, ListRow } from './List'
import { RowWindow, type View } from './RowWindow'
import { RowPlaces, type Rows } from './rowPlaces'

/** Rows are about this high, as far as anybody knows before the first ones are drawn. */
const FIRST_GUESS = 150

interface CellProps {
  item: unknown
  index: number
  renderItem: (row: ListRow<never>) => ReactNode
}

/** Scrolling draws the rows again and again, but an item only when it has changed. */
const Cell = memo(({ item, index, renderItem }: CellProps) => renderItem({ item: item as never, index }))

/** One key for each row; a row holds as many items as there are columns. */
function useRowKeys<Item>({ data, keyExtractor, numColumns = 1 }: ListProps<Item>) {
  return useMemo(() => {
    const firstItems = Array.from({ length: Math.ceil(data.length / numColumns) }, (_none, row) => row * numColumns)
    const seen = new Set<string>()
    return firstItems.map((index) => {
      const key = keyExtractor?.(data[index] as Item, index) ?? String(index)
      // Rows whose ids a service has left out or repeated would be taken for one.
      const own = seen.has(key) ? `${key}/${index}` : key
      seen.add(own)
      return own
    })
  }, [data, keyExtractor, numColumns])
}

/** Tells the list's owner what came into view, and when the end is near. */
function useReports<Item>(props: ListProps<Item>, places: RowPlaces) {
  const latest = useRef(props)
  latest.current = props
  const inView = useRef<ListRow<Item>[]>([])
  const askedAt = useRef(0)
  const wasAtEnd = useRef(false)

  return ({ from, to }: View) => {
    const { data, numColumns = 1, onViewableItemsChanged, onEndReached, onEndReachedThreshold = 1 } = latest.current
    const { first, end } = places.between(from, to)
    const start = first * numColumns
    const before = inView.current
    inView.current = data.slice(start, end * numColumns).map((item, at) => ({ item, index: start + at }))
    const isSame = ({ item, index }: ListRow<Item>, at: number) =>
      before[at]?.item === item && before[at]?.index === index
    if (inView.current.length !== before.length || !inView.current.every(isSame))
      onViewableItemsChanged?.(inView.current)

    const left = places.startOf(places.count) - to
    const isNearEnd = left < onEndReachedThreshold * (to - from)
    // Who comes to the very end is still waiting: what was asked for may have failed.
    const comesToEnd = left < 1 && !wasAtEnd.current
    wasAtEnd.current = left < 1
    if (!isNearEnd) askedAt.current = 0
    else if (askedAt.current !== data.length || comesToEnd) {
      askedAt.current = data.length
      if (data.length > 0) onEndReached?.()
    }
  }
}

/** Rows near the frame, the titles that stick, and those that stay drawn since they were there. */
function useDrawnRows<Item>(props: ListProps<Item>, keys: string[], near: Rows) {
  const { data, numColumns = 1, keepMounted, stickyTop } = props
  const kept = useRef(new Set<string>())
  return keys.flatMap((key, row) => {
    const isNear = row >= near.first && row < near.end
    const index = row * numColumns
    if (isNear && keepMounted?.(data[index] as Item, index)) kept.current.add(key)
    const sticksAbove = row < near.first && stickyTop?.(data[index] as Item) !== undefined
    return isNear || sticksAbove || kept.current.has(key) ? [row] : []
  })
}

type ListRowsProps<Item> = ListProps<Item> & { getScroller: () => HTMLElement | null | undefined }

/** The rows of a list that are drawn, with room for the others between them. */
export function ListRows<Item>(props: ListRowsProps<Item>) {
  const { getScroller, numColumns = 1, guessHeight, windowSize = 11, ref } = props
  const keys = useRowKeys(props)
  const [places] = useState(() => new RowPlaces(FIRST_GUESS))
  places.setKeys(keys)
  places.guessHeight = guessHeight && ((row) => guessHeight(row * numColumns))

  const [near, redraw] = useState<Rows>({ first: 0, end: 0 })
  const rows = useDrawnRows(props, keys, near)
  const onLook = useReports(props, places)
  const [rowWindow] = useState(() => new RowWindow({ places, getScroller, redraw, onLook }))
  rowWindow.reach = (windowSize - 1) / 2
  useLayoutEffect(() => rowWindow.settle())
  useEffect(() => rowWindow.connect(), [rowWindow])

  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated }) => rowWindow.scrollTo(() => offset, animated),
    scrollToIndex: ({ index, animated, viewOffset = 0 }) =>
      rowWindow.scrollToRow(Math.floor(index / numColumns), viewOffset, animated),
    scrollToEnd: ({ animated } = {}) => rowWindow.scrollTo(() => rowWindow.end, animated),
    rowAt: (distance) => rowWindow.rowAt(distance) * numColumns
  }))

  const gap = (after = -1, before = keys.length) => {
    const height = places.startOf(before) - places.startOf(after + 1)
    return height > 0 && <div style={{ height }} />
  }
  return (
    <div ref={rowWindow.hold} style={styles.rows}>
      {rows.map((row, at) => (
        <Fragment key={keys[row]}>
          {gap(rows[at - 1], row)}
          <div data-row={row} ref={rowWindow.watchRow} style={styleOf(props, row)}>
            {drawItems(props, row, row === keys.length - 1)}
          </div>
        </Fragment>
      ))}
      {gap(rows.at(-1))}
    </div>
  )
}

function styleOf<Item>({ data, numColumns = 1, stickyTop }: ListProps<Item>, row: number): CSSProperties {
  const top = stickyTop?.(data[row * numColumns] as Item)
  return top === undefined ? styles.row : { ...styles.row, position: 'sticky', top, zIndex: 1 }
}

function drawItems<Item>(props: ListProps<Item>, row: number, isLast: boolean) {
  const { data, renderItem, numColumns = 1, ItemSeparatorComponent: Separator } = props
  const start = row * numColumns
  const cells = data
    .slice(start, start + numColumns)
    .map((item, column) => <Cell key={column} item={item} index={start + column} renderItem={renderItem} />)
  return (
    <>
      {numColumns > 1 ? <div style={styles.columns}>{cells}</div> : cells}
      {Separator && !isLast && <Separator />}
    </>
  )
}

const styles = {
  rows: { flexShrink: 0 },
  row: { display: 'flex', flexDirection: 'column' },
  columns: { display: 'flex' }
} satisfies Record<string, CSSProperties>
