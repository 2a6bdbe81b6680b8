import { type ComponentType, createContext, type ReactNode, useCallback, useContext, useSyncExternalStore } from 'react'
import type { ListProps } from '../../toolkit/List'
import { WatchedOnScreen } from '../../toolkit/WatchedOnScreen'

/** Whether the pictures that stand here may be drawn now. Outside a lazily loading list they always may. */
const PicturesContext = createContext(true)

export interface PictureVisibility {
  imageVisible: boolean
}

/** Tells a picture component whether it may draw. */
export function imageWrapper<Props extends object>(Picture: ComponentType<Props & PictureVisibility>) {
  return function VisiblePicture(props: Props) {
    return <Picture {...props} imageVisible={useContext(PicturesContext)} />
  }
}

interface PictureLoading<Item> {
  /** Rows whose pictures load at start; absent: all that are drawn. */
  initNumber?: number
  /** Rows before the visible ones that keep their pictures. */
  stickNumber?: number
  /** Rows after the visible ones whose pictures load ahead. */
  prepareNumber?: number
  /** Rows that always keep their pictures. */
  stickNumberIntercepter?: (row: Item) => boolean
}

/** Loads and releases the pictures of one list's rows by visibility. The list's owner says which rows are visible. */
export class PerformanceFlatList<Item> {
  private range = { first: 0, last: Number.POSITIVE_INFINITY }
  private readonly listeners = new Set<() => void>()

  private readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  imageFlatlistWrapper(List: ComponentType<ListProps<Item>>, options: PictureLoading<Item> = {}) {
    const { initNumber = Number.POSITIVE_INFINITY, stickNumberIntercepter: staysLoaded } = options
    const { stickNumber = 0, prepareNumber = 0 } = options
    this.range.last = initNumber - 1 - prepareNumber
    const mayDraw = (index: number) =>
      index >= this.range.first - stickNumber && index <= this.range.last + prepareNumber

    const Row = ({ item, index, children }: { item: Item; index: number; children: ReactNode }) => {
      const draws = useSyncExternalStore(this.subscribe, () => Boolean(staysLoaded?.(item)) || mayDraw(index))
      return <PicturesContext.Provider value={draws}>{children}</PicturesContext.Provider>
    }

    return function ImageList({ onListHeaderComponentVisible: onHeaderVisible, ...rest }: ImageListProps<Item>) {
      const { renderItem, ListHeaderComponent: Header } = rest
      const drawRow = useCallback(
        (row: { item: Item; index: number }) => <Row {...row}>{renderItem(row)}</Row>,
        [renderItem]
      )
      const header = typeof Header === 'function' ? <Header /> : Header
      const watched = header && onHeaderVisible && (
        <WatchedOnScreen onChange={onHeaderVisible}>{header}</WatchedOnScreen>
      )
      return <List {...rest} ListHeaderComponent={watched || header} renderItem={drawRow} />
    }
  }

  readonly imageFlatlistOnViewableItemsChanged = ({ viewableItems }: { viewableItems: { index: number }[] }) => {
    const rows = viewableItems.map(({ index }) => index)
    // A fast fling reports moments without any visible row.
    if (rows.length === 0) return
    this.range = { first: Math.min(...rows), last: Math.max(...rows) }
    for (const listener of this.listeners) listener()
  }
}

export interface ImageListProps<Item> extends ListProps<Item> {
  onListHeaderComponentVisible?: (visible: boolean) => void
}
