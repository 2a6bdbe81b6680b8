/*
 * Wraps the paged list with white status views, row padding and a footer that stays empty while
 * more can be loaded and then shows the end text.
 */
import { observer } from 'mobx-react'
import { Colors } from '../foundation/theme/Colors'
import { getPt } from '../foundation/theme/Theme'
import { PagedListView, type PagedListViewProps } from '../kit/lists/PagedListView'
import { LoadingFooter } from '../kit/status/LoadingFooter'
import { StyleSheet } from '../toolkit'

/** A list whose title bar shows every load, so that its footer only tells of the end. */
export const RecordList = observer(function RecordList<Item>(props: PagedListViewProps<Item>) {
  // The props are spread after the defaults, so a caller that passes its own `statusProps` or
  // footer replaces the default whole; the two are not merged.
  const { list, endText = '没有更多内容' } = props
  return (
    <PagedListView
      statusProps={{ style: styles.white, contentContainerStyle: styles.status }}
      contentContainerStyle={styles.rows}
      ListFooterComponent={<LoadingFooter showLoading={false} desc={list.canLoadMore ? '' : endText} />}
      {...props}
    />
  )
})

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white },
  status: { paddingTop: getPt(190) },
  rows: { paddingTop: getPt(10) }
})
