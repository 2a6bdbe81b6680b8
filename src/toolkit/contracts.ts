import type { ComponentType, ReactElement, ReactNode, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { AnimatedValue } from './animated'
import type { ScrollEvent } from './ScrollView'

/**
 * What the platform's larger components take and offer. Each component stands in a file of its own name and takes its
 * types from here, so that screens can be written against one before it is finished.
 */

export interface ListProps<Item> {
  data: readonly Item[]
  renderItem: (row: { item: Item; index: number }) => ReactNode
  keyExtractor?: (item: Item, index: number) => string
  numColumns?: number
  horizontal?: boolean
  /** Rows that stay at the top while their section is on the screen. */
  stickyIndices?: number[]
  /** Rows that stay mounted while they are scrolled away: videos, games. */
  keepMounted?: (item: Item, index: number) => boolean
  /** A guess in layout units; rows are measured once they are drawn. */
  estimatedItemSize?: number
  ListHeaderComponent?: ReactElement | ComponentType | null
  ListFooterComponent?: ReactElement | ComponentType | null
  ListEmptyComponent?: ReactElement | ComponentType | null
  ItemSeparatorComponent?: ComponentType
  /** How near the end, in screens, the list asks for more. */
  onEndReachedThreshold?: number
  onEndReached?: () => void
  onScroll?: (event: ScrollEvent) => void
  onSettled?: (event: ScrollEvent) => void
  /** Follows the scroll offset. */
  offset?: AnimatedValue
  onViewableItemsChanged?: (rows: { item: Item; index: number }[]) => void
  /** Scrolls with the page around it instead of by itself. */
  followPage?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  testID?: string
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

export interface TabViewProps {
  page?: number
  initialPage?: number
  /** Pages change by the labels only. */
  locked?: boolean
  tabs: string[]
  renderTab?: (tab: { label: string; index: number; chosen: boolean }) => ReactNode
  /** Every press on a label, also on the chosen one. */
  onTabPress?: (index: number) => void
  onChangeTab?: (index: number) => void
  tabBarStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** All pages stay mounted. */
  children?: ReactNode
}

export interface PdfViewProps {
  source: string
  onLoad?: (pages: number) => void
  onPageChange?: (page: number) => void
  onError?: () => void
  style?: StyleProp<ViewStyle>
}

export interface QrCodeProps {
  value: string
  size: number
  color?: string
}
