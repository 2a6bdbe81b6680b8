/*
 * Lists the distributor's promotion orders and opens the detail of the one that is pressed. The
 * page asks its store for orders once it has opened, and hands the store itself to RecordList as
 * the source of the rows. A press passes the whole record on, so the detail needs no request.
 */
import { observer } from 'mobx-react'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import noOrders from '../../sources/states/no-orders.svg'
import type { ListRow } from '../../toolkit/List'
import { RecordList } from '../RecordList'
import { TitledPage } from '../TitledPage'
import { PromotionOrderItem } from './PromotionOrderItem'
import { type PromotionOrder, PromotionOrderListStore } from './PromotionOrderListStore'

function goToOrderDetail(orderData: PromotionOrder) {
  reportClick(categoryConf.PROMOTION_ORDERS)
  NavigationHelper.open('PromotionOrderDetail', { orderData })
}

/**
 * Needs nothing from the page and stands outside it, so the list gets the same function at every
 * render.
 */
const renderItem = ({ item }: ListRow<PromotionOrder>) => (
  <PromotionOrderItem order={item} onItemPress={goToOrderDetail} />
)
/**
 * A record without an order code falls back to its position: at place 3 its key is '3'. The
 * position starts at 0.
 */
const keyOf = ({ order }: PromotionOrder, place: number) => String(order?.orderCode ?? place)

/** What a distributor's fans have ordered, and what each order will earn. */
@observer
class PromotionOrderListPage extends BasePage {
  private readonly store = new PromotionOrderListStore()

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.store.fetchOrderList())
  }

  override renderPageContent() {
    return (
      <TitledPage title="推广订单" loading={this.store.isLoading}>
        <RecordList
          list={this.store}
          renderItem={renderItem}
          keyExtractor={keyOf}
          pull
          empty={{ img: noOrders, desc: '没有相关订单' }}
          endText="没有更多订单了"
        />
      </TitledPage>
    )
  }
}

export default defineScene(PromotionOrderListPage)
