/*
 * Draws the store's widgets as rows of one list and keeps the bars in step with it. The list
 * component is built once per mount, with picture loading and exposure tracking wrapped around the
 * plain List. Scrolling and changes in the rows in view both end in `bars.follow`, which looks up
 * positions through the ref set here.
 */
import { observer } from 'mobx-react'
import { useCallback, useState } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { type ImageListProps, PerformanceFlatList } from '../../kit/images/PerformanceFlatList'
import { exposureContainer } from '../../shell/statistics/exposure'
import type { ScrollEvent } from '../../toolkit'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import { List } from '../../toolkit/List'
import { usePageScroller } from '../../toolkit/ScrollView'
import type { WidgetViewModel } from '../model/viewModels'
import { refreshableWidget, widgetTypeConfig as types } from '../model/widgetTypes'
import { type PageActions, PageContext, rowKey } from './PageActions'
import type { StickyBars } from './StickyBars'
import { type GetItemStyle, WidgetRow } from './WidgetRow'

type WidgetListProps = Omit<ImageListProps<WidgetViewModel>, 'data' | 'renderItem'> & {
  page: PageActions
  bars: StickyBars
  getItemStyle?: GetItemStyle
  routerBackRefreshCount?: number
}

/** Films play on, the bars answer for their copies, and others would lose a choice, or collapse and load their data again. */
const lastingTypes = new Set<number>([
  ...refreshableWidget,
  types.VIDEO,
  types.DEVICE,
  types.TAG_BAR,
  types.TAB_PRODUCT,
  types.ANCHOR_BAR,
  types.PLUS_VIP,
  types.IMAGE_LINKAGE
])

/**
 * On a device low in memory the three numbers are left out altogether, since spreading `false`
 * adds nothing.
 */
const pictureLoading = {
  ...(!appConf.isLowMemoryDevice && { initNumber: 5, stickNumber: 3, prepareNumber: 3 }),
  stickNumberIntercepter: ({ type }: WidgetViewModel) => type === types.VIDEO
}

/**
 * Called through `useState`, because a component type made during each draw would be a new one to
 * React, which would unmount all rows. Each list also gets its own picture tracker.
 */
function createList() {
  const pictures = new PerformanceFlatList<WidgetViewModel>()
  return { pictures, PageList: exposureContainer(pictures.imageFlatlistWrapper(List, pictureLoading)) }
}

const isLasting = ({ type }: WidgetViewModel) => lastingTypes.has(type)

/** The widgets of a page, one below the other. Inside a page that scrolls by itself they move along with it. */
export const WidgetList = observer(function WidgetList(props: WidgetListProps) {
  // `onScroll` is taken out because the list's own handler calls it. The remaining props are
  // spread first, so those set below win over a caller's.
  const { page, bars, getItemStyle, routerBackRefreshCount, onScroll, ...list } = props
  const [{ pictures, PageList }] = useState(createList)
  const followPage = usePageScroller() !== undefined

  // The widget is the reset key, so a row that failed is tried again once fresh data bring a new
  // object.
  const renderItem = useCallback(
    ({ item, index }: { item: WidgetViewModel; index: number }) => (
      <ErrorBoundary resetKey={item}>
        <WidgetRow view={item} {...{ index, page, bars, getItemStyle, routerBackRefreshCount }} />
      </ErrorBoundary>
    ),
    [page, bars, getItemStyle, routerBackRefreshCount]
  )
  const scroll = (event: ScrollEvent) => {
    onScroll?.(event)
    bars.follow()
  }
  // Rows can come into view without a scroll, for instance when widgets are added, so the bars
  // follow here as well.
  const follow = (rows: { index: number }[]) => {
    pictures.imageFlatlistOnViewableItemsChanged({ viewableItems: rows })
    bars.follow()
  }
  return (
    <PageContext value={page}>
      <PageList
        {...list}
        ref={bars.list}
        data={page.store.widgetList}
        keyExtractor={rowKey}
        renderItem={renderItem}
        keepMounted={isLasting}
        followPage={followPage}
        onScroll={scroll}
        onViewableItemsChanged={follow}
        onListHeaderComponentVisible={bars.showHeader}
        onEndReachedThreshold={1.5}
        onEndReached={page.reachEnd}
      />
    </PageContext>
  )
})
