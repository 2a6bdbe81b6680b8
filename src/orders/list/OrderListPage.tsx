/*
 * Shows the orders of the user as one list for each status tab and runs what is asked of an order
 * in a row. Every tab gets the same reload schedule and the same callbacks: a press in a row
 * travels up through the tab to the one `OrderOperationFlow` mounted beside the tabs, and the
 * first load of a tab drives the spinner of the shared title bar. Shown as a tab inside another
 * page, it also reports its own showing and hiding.
 */
import { createRef } from 'react'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../kit/controls/UnderlineTabView'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { OrderOperationFlow } from '../core/OrderOperationFlow'
import { OrderOperationStore } from '../core/OrderOperationStore'
import { orderScreens } from '../core/orderScreens'
import { OrderTabList } from './OrderTabList'

interface OrderListPageProps {
  /** The tab that shows first. Where there is no such tab, the first one does. */
  index?: number
  hideBackIcon?: boolean
  /** The name under which it is reported as a tab inside another page. */
  categoryNew?: string
}

/**
 * The place in this array is what the `index` prop counts, so a new entry in the middle shifts the
 * tab that callers open. The labels serve as React keys too and must differ from each other.
 */
const orderListTabArr = [
  { label: '全部', displayStatus: null },
  { label: '待支付', displayStatus: orderStatusTypes.ORDER_WAIT_PAY },
  { label: '待发货', displayStatus: orderStatusTypes.ORDER_WAIT_DELIVERY },
  { label: '待收货', displayStatus: orderStatusTypes.ORDER_WAIT_CONFIRM },
  { label: '已完成', displayStatus: orderStatusTypes.ORDER_DONE }
]

class OrderListPage extends BasePage<OrderListPageProps> {
  /**
   * Passes a function, not a value, so that the store can ask at any later moment whether this
   * page is on top.
   */
  private readonly store = new OrderOperationStore(() => this.isOnTop)
  private readonly titleBar = createRef<NavigationBar>()
  private readonly flow = createRef<OrderOperationFlow>()

  override onLoad() {
    super.onLoad()
    // Waits for running interactions, so that the sign-in check and the prefetch do not compete
    // with the opening of the page.
    this.afterInteractions(() => {
      loginStore.checkLogin()
      this.schedule.keep(prefetchScenes(['CommonOrderDetailPage']))
    })
  }

  override onTabRouterShow() {
    super.onTabRouterShow()
    const { categoryNew } = this.props
    // Without a name of its own the page is not reported here.
    if (!categoryNew) return
    statisticsReporter.setCurrentPage(categoryNew)
    statisticsReporter.simpleShowReport(categoryNew, this.reportedValue)
  }

  override onTabRouterHide() {
    super.onTabRouterHide()
    statisticsReporter.simpleHideReport(this.props.categoryNew, null, this.reportedValue)
  }

  /**
   * Tells with which tab the page was opened, not which one is selected now. An `index` of 2 gives
   * `{ index: 2 }`, while 0 or a missing one gives plain 0.
   */
  private get reportedValue() {
    const { index = 0 } = this.props
    return index && { index }
  }

  private readonly onListLoading = (isLoading: boolean) => this.titleBar.current?.setLoading(isLoading)

  override renderPageContent() {
    // Turns text into a number, so '2' opens the third tab. A missing index becomes NaN and 7 has
    // no entry in the array; both fail the `in` test below and fall back to 0.
    const index = Number(this.props.index)
    return (
      <View style={styles.page}>
        <NavigationBar
          ref={this.titleBar}
          title="我的订单"
          noLine
          needLeftButton={!this.props.hideBackIcon}
          style={styles.white}
        />
        <UnderlineTabView initialPage={index in orderListTabArr ? index : 0} styles={styles.white}>
          {orderListTabArr.map(({ label, displayStatus }) => (
            <OrderTabList
              key={label}
              tabLabel={label}
              type={displayStatus}
              schedule={this.schedule}
              onLoading={this.onListLoading}
              onOrderOperationPress={(type, order) => this.flow.current?.run(type, order)}
              showPriceProtectPopup={(info, order, line) => this.flow.current?.showPriceProtectPopup(info, order, line)}
            />
          ))}
        </UnderlineTabView>
        <OrderOperationFlow ref={this.flow} screen={orderScreens.list} store={this.store} />
      </View>
    )
  }
}

export default defineScene(OrderListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white }
})
