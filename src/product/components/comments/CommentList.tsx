/*
 * Draws the store's evaluations under their tabs, with a status panel for a list that came back
 * empty or failed. The component observes the store, so rows, tabs and panel follow its loads
 * without props changing. List and panel are decided separately: on an empty tab the header stays
 * above the panel, so another tab can still be pressed. Reaching the end of the rows asks the
 * store for more.
 */
import { observer } from 'mobx-react'
import { useCallback, useMemo } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import { NoMoreFooter } from '../../../kit/status/NoMoreFooter'
import type { CommentListHandler } from '../../../orders/evaluations/CommentListHandler'
import type { ProdEvaluate } from '../../../orders/evaluations/records'
import noComments from '../../../sources/states/no-comments.svg'
import { StyleSheet } from '../../../toolkit'
import { List, type ListRow } from '../../../toolkit/List'
import { screen } from '../../../toolkit/screen'
import type { CommentListsStore } from './CommentListsStore'
import { CommentTabsHeader } from './CommentTabsHeader'
import { LIST_ROW, ProductCommentItem } from './ProductCommentItem'

interface CommentListProps {
  store: CommentListsStore
  handler: CommentListHandler
  onTabPress: (status: number) => void
  onRetry: () => void
}

const keyOf = ({ id }: ProdEvaluate) => String(id)

/** All evaluations of a product, tab by tab. */
export const CommentList = observer(function CommentList({ store, handler, onTabPress, onRetry }: CommentListProps) {
  const { evaluateds, tabList, hasClick, dataList, canLoadMore, isLoading, errorMsg, listError } = store
  const comments = useMemo(() => handler.getCommentList(dataList), [handler, dataList])
  // With 10 rows `last` is 9, so rows 0 to 8 get a border and row 9 none. When more rows arrive,
  // `renderItem` changes with `last` and row 9 gains its border.
  const last = comments.length - 1
  const renderItem = useCallback(
    ({ item, index }: ListRow<ProdEvaluate>) => (
      <ProductCommentItem comment={item} source={LIST_ROW} hasBorder={index < last} />
    ),
    [last]
  )
  // One flag keeps three things in step: the list shrinks to its header, the footer goes, and the
  // panel may show.
  const isEmpty = comments.length === 0
  return (
    <>
      {hasClick && evaluateds?.total ? (
        <List
          data={comments}
          renderItem={renderItem}
          keyExtractor={keyOf}
          style={isEmpty && styles.headerOnly}
          contentContainerStyle={!isEmpty && styles.aboveInset}
          ListHeaderComponent={<CommentTabsHeader {...{ evaluateds, tabList, onTabPress }} />}
          ListFooterComponent={isEmpty ? null : <NoMoreFooter textVal={canLoadMore ? '' : '暂无更多内容'} />}
          onEndReachedThreshold={0.3}
          onEndReached={() => store.loadMore()}
        />
      ) : null}
      {isLoading === false && isEmpty && (
        <InvalidLayout
          status={errorMsg || listError ? statusType.HTTP_ERROR : statusType.EMPTY}
          contentConf={{
            httpError: () => ({ onBtnPress: onRetry }),
            empty: () => ({ img: noComments, desc: '暂无相应评价' })
          }}
          contentContainerStyle={styles.status}
        />
      )}
    </>
  )
})

/**
 * `headerOnly` fixes the height and forbids growing, which leaves the space below the tabs to the
 * panel.
 */
const styles = StyleSheet.create({
  headerOnly: { flexGrow: 0, flexShrink: 0, height: getPt(286) },
  aboveInset: { paddingBottom: screen.bottomInset },
  status: { paddingTop: getPt(120) }
})
