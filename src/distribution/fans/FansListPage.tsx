/*
 * Shows a distributor's fans as a paged list under a bar of sort tabs. The page owns one store,
 * whose first fetch is started from `onLoad`; choosing a tab reports the click, scrolls to the top
 * and fetches again with new sort numbers. The store's status and rows drive the loading mark in
 * the title and the visibility of the bar, and the list view works on the same store.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { SortFilterBar } from '../../kit/bars/SortFilterBar'
import type { SortSelector } from '../../kit/bars/sortSelectors'
import { PagedListView } from '../../kit/lists/PagedListView'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import noEarnings from '../../sources/states/no-earnings.svg'
import { StyleSheet, View } from '../../toolkit'
import type { ListRef, ListRow } from '../../toolkit/List'
import { FanItem } from './FanItem'
import { type FanInfo, FansListStore } from './FansListStore'

/** The place of a tab is the service's number for its order. */
const selectBarConfig: (SortSelector & { clickKey: string })[] = [
  { tag: '时间', defaultDirection: 'desc', clickKey: categoryConf.FANLIST_TIME },
  { tag: '订单数', clickKey: categoryConf.FANLIST_ORDER },
  { tag: '我的收益', clickKey: categoryConf.FANLIST_PROFIT }
]

/**
 * Both helpers stand outside the class, so the list gets the same functions at each render of the
 * page.
 */
const renderFan = ({ item }: ListRow<FanInfo>) => <FanItem itemData={item} />
/**
 * An id may be a number or a text, while the list wants text for its keys.
 */
const keyOf = (fan: FanInfo) => String(fan.id)

/** The users whom a distributor has brought to the shop. */
@observer
class FansListPage extends BasePage {
  private readonly store = new FansListStore()
  private readonly fansList = createRef<ListRef>()

  /**
   * Called without arguments, the store asks for `sortStatus` 0 and `typeStatus` 0, which is time,
   * descending. This has to agree with the first tab and its 'desc', or the bar would mark another
   * order than the one shown.
   */
  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.store.fetchFansList())
  }

  /**
   * An arrow property, so that `this` is still the page when the bar calls it. Choosing the third
   * tab ascending gives `index` 2 and ends in `fetchFansList(1, 2)`.
   */
  private readonly onSortSelected = (index: number, isAscending: boolean) => {
    reportClick(selectBarConfig[index]?.clickKey)
    this.fansList.current?.scrollToOffset({ offset: 0, animated: true })
    this.afterInteractions(() => this.store.fetchFansList(isAscending ? 1 : 0, index))
  }

  override renderPageContent() {
    const { status, dataList } = this.store
    // The error is tested as well as the length, because rows of an earlier load may still be held
    // when a later one fails.
    const showsFans = status !== 'error' && dataList.length > 0
    return (
      <View style={styles.page}>
        <NavigationBar title="我的粉丝" loading={status === 'loading'} noLine style={styles.white} />
        {/* Hidden, not removed: after a retry it still marks the order that was asked for. */}
        <SortFilterBar
          selectorList={selectBarConfig}
          onSelected={this.onSortSelected}
          BarStyle={!showsFans && styles.hidden}
        />
        <PagedListView
          ref={this.fansList}
          list={this.store}
          renderItem={renderFan}
          keyExtractor={keyOf}
          pull
          empty={{ img: noEarnings, desc: '暂无粉丝' }}
          endText="没有更多内容"
          statusProps={{ style: styles.white, contentContainerStyle: styles.status }}
          contentContainerStyle={styles.rows}
        />
      </View>
    )
  }
}

export default defineScene(FansListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  hidden: { display: 'none' },
  status: { paddingTop: getPt(190) },
  rows: { paddingTop: getPt(12) }
})
