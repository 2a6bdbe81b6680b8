/*
 * Shows refunds as a paged list of cards, narrowed to one order when an orderCode is passed. On
 * load it schedules the first fetch and subscribes to changes of orders; the list view then draws
 * its rows from the store. A noted change leads to a reload only if it makes a row on display out
 * of date.
 */
import { observer } from 'mobx-react'
import { whenChanged } from '../../foundation/stores/changes'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { sameId } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { PagedListView } from '../../kit/lists/PagedListView'
import { ListSkeleton } from '../../kit/status/ListSkeleton'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import noOrders from '../../sources/states/no-orders.svg'
import { StyleSheet, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { RefundCard } from './RefundCard'
import { RefundListHandler, type RefundListRow } from './RefundListHandler'
import { RefundListStore } from './RefundListStore'

/**
 * Kept outside the class, as is keyOf, so that the list gets the same functions at each render.
 */
const renderItem = ({ item }: ListRow<RefundListRow>) => <RefundCard row={item} />
const keyOf = ({ key }: RefundListRow) => String(key)

/** All refunds of the buyer, or those of one order. */
@observer
class RefundListPage extends BasePage<{ orderCode?: string }> {
  /**
   * Made per page instance together with its handler, so a list of one order and a list of all
   * refunds do not mix their rows.
   */
  private readonly store = new RefundListStore(new RefundListHandler())

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.store.fetchList(this.props.orderCode))
    const reload = () => this.store.reloadList()
    // The test looks for a loaded row with the same code but another phase. If a row holds phase
    // 2, a note of 2 for its code changes nothing, while a note of 3 asks for a reload. Refunds
    // that are not in the list are ignored.
    whenChanged(['orders'], this.schedule, reload, (code, phase) =>
      this.store.dataList.some(({ refundOrderId, dealPhase }) => sameId(refundOrderId, code) && dealPhase !== phase)
    )
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar title="退款/售后" loading={this.store.isLoading} noLine style={styles.white} />
        <PagedListView
          list={this.store}
          renderItem={renderItem}
          keyExtractor={keyOf}
          pull
          placeholder={<ListSkeleton />}
          empty={{ img: noOrders, desc: '没有相关订单' }}
          endText="-END-"
          statusProps={{ style: styles.white }}
          contentContainerStyle={styles.cards}
        />
      </View>
    )
  }
}

export default defineScene(RefundListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  cards: { paddingTop: getPt(20) }
})
