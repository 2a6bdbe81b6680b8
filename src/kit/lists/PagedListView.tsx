import { observer } from 'mobx-react'
import { type ReactElement, type ReactNode, useMemo, useRef } from 'react'
import type { ListStatus } from '../../foundation/stores/BaseListStore'
import { getPt } from '../../foundation/theme/Theme'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { usePageStep } from '../../shell/usePageStep'
import { StyleSheet, View } from '../../toolkit'
import { List, type ListProps } from '../../toolkit/List'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import { screen } from '../../toolkit/screen'
import { InvalidLayout, type InvalidLayoutProps, statusType } from '../status/InvalidLayout'
import { LoadingFooter } from '../status/LoadingFooter'
import type { StatusContent } from '../status/statusContent'

/** What the view needs of a list. Every `BaseListStore` is one. */
export interface PagedRows<Item> {
  readonly status: ListStatus
  readonly dataList: readonly Item[]
  readonly canLoadMore: boolean
  loadMore(): unknown
  refreshList(): unknown
  /** Loads its pages again, when they have become old. Answers false after a failure. */
  renewList(): unknown
}

export interface PagedListViewProps<Item>
  extends Omit<ListProps<Item>, 'data' | 'onEndReached' | 'ListEmptyComponent'> {
  list: PagedRows<Item>
  /** Stands in until the first rows are there. Most screens show the load in their title bar instead. */
  placeholder?: ReactNode
  /** Picture, text and button of the empty view. It has a button only with `onBtnPress`. */
  empty?: StatusContent
  /** Draws an empty list in a way of the screen's own. */
  renderEmpty?: () => ReactNode
  /** What differs from the usual error view, whose button loads the first page again. */
  error?: StatusContent
  /** Rows stay after a failed load; reaching their end asks again. */
  keepsRowsOnError?: boolean
  /** For the empty view and the error view. */
  statusProps?: Omit<InvalidLayoutProps, 'status' | 'contentConf'>
  loadingText?: string
  /** Under the last page; nothing without it. `ListFooterComponent` replaces the footer in all states. */
  endText?: string
  /** Lets the shopper pull down. With "spinner" the rows stay down under a mark until the first page is there. */
  pull?: boolean | 'spinner'
  /** Takes the place of the list's `refreshList`, for pull and retry. */
  onRefresh?: () => unknown
}

/** A list that loads page by page, in all of its states. What else `List` takes is passed on, the reference too. */
export const PagedListView = observer(function PagedListView<Item>(props: PagedListViewProps<Item>) {
  const {
    list,
    placeholder,
    empty,
    renderEmpty,
    error,
    keepsRowsOnError,
    statusProps,
    loadingText,
    endText,
    pull,
    onRefresh,
    ...listProps
  } = props
  const { status, dataList } = list
  // Services leave holes in their lists now and then.
  const rows = useMemo(() => dataList.filter((item) => item != null), [dataList])
  const refresh = () => (onRefresh ? onRefresh() : list.refreshList())
  usePageStep(PageLifeEnums.ON_OUTDATED, ({ loads }) => loads?.push(list.renewList()))

  const renderStatus = (shown: InvalidLayoutProps['status']) => (
    <InvalidLayout
      status={shown}
      contentConf={{ empty: () => empty, httpError: () => ({ onBtnPress: refresh, ...error }) }}
      canRefresh={Boolean(pull)}
      onRefresh={refresh}
      {...statusProps}
    />
  )

  if (status === 'error' && !(keepsRowsOnError && rows.length > 0)) return renderStatus(statusType.HTTP_ERROR)
  if (rows.length === 0) {
    if (status !== 'empty' && status !== 'ready') return placeholder
    return renderEmpty ? renderEmpty() : renderStatus(statusType.EMPTY)
  }
  const content = (
    <List
      onEndReachedThreshold={0.3}
      ListFooterComponent={footerOf(props)}
      {...listProps}
      contentContainerStyle={[!props.followPage && styles.aboveInset, props.contentContainerStyle]}
      data={rows}
      onEndReached={() => list.loadMore()}
    />
  )
  if (!pull) return content
  return (
    <Pull hasSpinner={pull === 'spinner'} onRefresh={refresh}>
      {content}
    </Pull>
  )
})

function footerOf<Item>({ list, loadingText, endText }: PagedListViewProps<Item>) {
  if (list.status === 'loadingMore') return <LoadingFooter desc={loadingText} />
  // The place is kept, so that the mark comes into view without a further scroll.
  if (list.canLoadMore) return <View style={styles.footerPlace} />
  return endText ? <LoadingFooter showLoading={false} desc={endText} /> : null
}

const Spinner = (_props: { headerFlag: true }) => <LoadingFooter desc="" />

interface PullProps {
  hasSpinner: boolean
  onRefresh: () => unknown
  children: ReactElement
}

function Pull({ hasSpinner, onRefresh, children }: PullProps) {
  const layout = useRef<RefreshLayoutRef>(null)
  const refresh = async () => {
    try {
      const load = onRefresh()
      if (hasSpinner) await load
    } finally {
      layout.current?.stopRefresh()
    }
  }
  return (
    <RefreshLayout ref={layout} onRefresh={refresh}>
      {hasSpinner && <Spinner headerFlag />}
      {children}
    </RefreshLayout>
  )
}

const styles = StyleSheet.create({
  aboveInset: { paddingBottom: screen.bottomInset },
  footerPlace: { height: getPt(98) }
})
