import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { figureText, readable } from '../../foundation/util/unreadable'
import { PagedListView, type PagedListViewProps } from '../../kit/lists/PagedListView'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import noEntries from '../../sources/states/no-earnings.svg'
import { StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

/** Design units from the top of a `GrowthValueHeader` to where its list begins. */
export const VALUE_LIST_TOP = 258

export const valueCardTop = { borderTopLeftRadius: getPt(24), borderTopRightRadius: getPt(24) }

/** "+12", "0", "-5". */
export const signedAmount = (amount: number) => (amount > 0 ? readable`+${amount}` : figureText(amount))

interface ValueListProps<Item> extends PagedListViewProps<Item> {
  emptyText: string
  /** Design units above the empty view and the error view. */
  statusTop?: number
  /** Where some rows are no entries, such as month titles. */
  entryCount?: number
}

/** The movements of a balance, on a white card that scrolls up over the `GrowthValueHeader` before it. */
export const ValueList = observer(function ValueList<Item>(props: ValueListProps<Item>) {
  const { list, emptyText, statusTop = VALUE_LIST_TOP, entryCount = list.dataList.length, ...rest } = props
  // A short list is filled up, so that the card covers the foot of the header.
  const filler = entryCount <= 3 ? getPt((5 - entryCount) * 100) : 0
  return (
    <PagedListView
      list={list}
      empty={{ img: noEntries, desc: emptyText }}
      statusProps={{
        canRefresh: true,
        style: [styles.card, valueCardTop, { marginTop: getPt(statusTop) }],
        contentContainerStyle: styles.status
      }}
      ListHeaderComponent={<View style={{ height: getPt(VALUE_LIST_TOP) }} />}
      ListFooterComponent={
        <View style={[styles.card, { minHeight: filler + screen.bottomInset }]}>
          {list.status === 'loadingMore' && !filler && <LoadingFooter />}
        </View>
      }
      contentContainerStyle={styles.rows}
      {...rest}
    />
  )
})

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.white },
  status: { paddingTop: getPt(100) },
  rows: { paddingBottom: 0 }
})
