/*
 * Shows the coin entries of one tab as a paged list. The tab brings its own store; once
 * interactions are over, the list has it fetch the entries of the tab's type, and it redraws rows
 * and footer as the store changes.
 */
import { observer } from 'mobx-react'
import { useEffect } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { PagedListView } from '../../../kit/lists/PagedListView'
import { LoadingFooter } from '../../../kit/status/LoadingFooter'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { runAfterInteractions } from '../../../toolkit/interactions'
import type { ListRow } from '../../../toolkit/List'
import { timeOf } from '../lists/monthLines'
import type { PointsEntry } from '../points'
import type { LanCoinDetailListStore } from './LanCoinDetailListStore'

/**
 * Also the props of LanCoinDetailList, which reads type and store but not tabLabel.
 */
export interface CoinTab {
  tabLabel: string
  type: number
  store: LanCoinDetailListStore
}

function renderEntry({ item }: ListRow<PointsEntry>) {
  // Zero counts as income and shows as +0. A negative number brings its own sign: 20 becomes +20,
  // while -20 is shown as it is, in grey.
  const isIncome = item.points >= 0
  return (
    <View style={styles.entry}>
      <View style={styles.line}>
        <Image source={pictures.coin} style={styles.icon} />
        <View style={styles.subject}>
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
          <Text style={styles.time}>{timeOf(item)}</Text>
        </View>
        <Text style={[styles.amount, !isIncome && styles.spent]}>
          {isIncome ? readable`+${item.points}` : item.points}
        </Text>
      </View>
    </View>
  )
}

export const LanCoinDetailList = observer(function LanCoinDetailList({ type, store }: CoinTab) {
  // The cancel function is the effect's cleanup: if the tab goes, or gets another store or type,
  // before interactions are over, the waiting fetch is dropped. React calls it without its object,
  // so it must not depend on this.
  useEffect(() => runAfterInteractions(() => store.fetchLanCoinDetailList(type)).cancel, [store, type])
  // While more can be loaded the footer shows its loading sign, and after the last page the words
  // that nothing follows.
  return (
    <PagedListView
      list={store}
      renderItem={renderEntry}
      empty={{ desc: '无积分记录' }}
      ListFooterComponent={
        store.canLoadMore ? <LoadingFooter /> : <LoadingFooter showLoading={false} desc="没有更多内容" />
      }
      contentContainerStyle={styles.rows}
    />
  )
})

/**
 * The side padding belongs to entry and the border to line, so the divider starts 32 from the
 * edge. In the amount's style list spent comes second, so its grey wins.
 */
const styles = StyleSheet.create({
  rows: { paddingTop: getPt(10) },
  entry: { paddingHorizontal: getPt(32), backgroundColor: Colors.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(20),
    paddingVertical: getPt(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  icon: { width: getPt(40), height: getPt(40) },
  subject: { flex: 1, gap: getPt(8) },
  name: { maxWidth: getPt(550), fontSize: FontSizes.f28, color: Colors.text.titleGray },
  time: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  amount: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  spent: { color: Colors.text.tipsGray }
})
