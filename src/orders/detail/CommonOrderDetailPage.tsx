/*
 * Shows one order's page, from its skeleton through loading and reloading to the operations on it.
 * The page holds an OrderDetailStore, and every load goes through fetchOrderData, which fills the
 * store; as an observer the page then draws the skeleton, the failure or the order from it.
 * Presses on the buttons go through operate to OrderOperationFlow, whose callback plans a reload.
 * Besides that, the page loads again when it shows again, after a countdown has ended, and by
 * quiet looks while the order is overdue. The store is shared by the sections, which read it
 * themselves.
 */
import { observer } from 'mobx-react'
import { createRef, type ReactNode, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { sameId } from '../../foundation/util/ids'
import { serverNow } from '../../foundation/util/serverNow'
import { FadingTitleBar, followScroll } from '../../kit/bars/FadingTitleBar'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import skeleton from '../../sources/states/order-detail-skeleton.svg'
import { Animated, Image, ScrollView, StyleSheet, statusBar, View } from '../../toolkit'
import { FailedDetail } from '../core/FailedDetail'
import { NoticeStrip } from '../core/NoticeStrip'
import { OrderOperationFlow } from '../core/OrderOperationFlow'
import type { OperationType } from '../core/orderOperations'
import { orderScreens } from '../core/orderScreens'
import { protectionInfoOf } from '../core/protectedPeriod'
import type { OrderSkuRecord } from '../orderRecords'
import { AfterSalesEntry } from './AfterSalesEntry'
import { FactsSection } from './FactsSection'
import { GoodsSection } from './GoodsSection'
import { periodOf } from './goodsLine'
import { OperationBar } from './OperationBar'
import { OrderDetailStore } from './OrderDetailStore'
import { StatusHead } from './StatusHead'
import { StatusSection } from './StatusSection'
import { isOverdue } from './statusView'

interface OrderDetailProps {
  orderCode?: string | number
  /** Called when the page goes. */
  onCommonBack?: () => void
}

const TITLE = '订单详情'

// The order service needs a moment before it tells of a change.
const PAUSE_AFTER_OPERATION = 200
/**
 * Used by onTimeEnd: the load that follows a countdown's end starts this many milliseconds later.
 */
const PAUSE_AFTER_DEADLINE = 2000
/**
 * The first pause of followOverdueOrder, which doubles it each time: looks come after 5000, then
 * 10000, then 20000 ms, each counted from the end of the look before.
 */
const PAUSE_BEFORE_LOOK = 5000

@observer
class CommonOrderDetailPage extends BasePage<OrderDetailProps, { isRouterBack: boolean }> {
  /**
   * Turns true at the first later show and stays so. Until then a reload puts the skeleton in
   * place of the order; afterwards renderLook keeps the known order in view while the new one
   * loads.
   */
  override state = { isRouterBack: false }

  override readonly reloadsAtShow = true
  /**
   * The store gets a function and not a value, so that it learns whether the page is on top at the
   * time it asks. Fields are set from top to bottom: afterSales needs this store and followUps
   * reads afterSales, so their order must stay.
   */
  private readonly store = new OrderDetailStore(() => this.isOnTop)
  private readonly afterSales = new AfterSalesEntry(this.store)
  private readonly flow = createRef<OrderOperationFlow>()
  private readonly followUps = { REFUND: this.afterSales.refundAction, DELETE: () => NavigationHelper.pop() }
  /** Ends the wait behind a deadline, while there is one. */
  private endDeadlinePause?: () => void
  /**
   * Drops the look that is planned. Each call of followOverdueOrder uses it first, so that two
   * chains of looks never run side by side.
   */
  private cancelLook?: () => void
  /**
   * The line whose price protection popup was opened last. It carries the line from
   * showPriceProtectPopup over to goPriceProtectPage, which is called without one.
   */
  private protectedLine?: OrderSkuRecord

  private get orderCode() {
    return this.props.orderCode ?? 0
  }

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    this.fetchOrderData()
  }

  override onLaterShow() {
    super.onLaterShow()
    // Set before the load begins, so that the order on show isn't swapped for the skeleton as soon
    // as isLoading turns true.
    this.setState({ isRouterBack: true })
    this.fetchOrderData()
  }

  override onUnLoad() {
    super.onUnLoad()
    // Leaving during the pause after a deadline must stop its timer and take the loading cover
    // away, or the cover would outlive the page that put it up.
    this.endDeadlinePause?.()
    this.props.onCommonBack?.()
  }

  /**
   * Follows up after every load, failed ones included, since the store may still hold an order
   * whose time is up. The follow-up starts again from the shortest pause.
   */
  private readonly fetchOrderData = () =>
    this.afterInteractions(async () => {
      await this.store.fetchOrderData(this.orderCode)
      this.followOverdueOrder()
    })

  /** The service may still be about to end a wait whose time is up. Each look comes after twice the pause of the last. */
  private followOverdueOrder(pause = PAUSE_BEFORE_LOOK) {
    this.cancelLook?.()
    const { order, orderStatusConf } = this.store
    // The chain ends here once a look or a load has brought a state that is no longer overdue.
    if (!isOverdue(order, orderStatusConf)) return
    this.cancelLook = this.schedule.after(pause, async () => {
      // A page that is covered loads when it shows again.
      if (!this.isOnTop) return
      // A failed look leaves the store as it was, so the order still counts as overdue and the
      // next line plans another look at twice the pause.
      await this.store.lookAgain(this.orderCode)
      this.followOverdueOrder(2 * pause)
    })
  }

  /**
   * An arrow function in a field, so it can be handed to the sections and taken out of the page
   * without losing its this. Before an order is known a press does nothing.
   */
  private readonly operate = (type: OperationType) => {
    const order = this.store.order.baseInfo
    if (!order) return
    this.flow.current?.run(type, order, () => {
      // A page that is covered reloads when it shows again, and a deleted order's page is leaving.
      if (this.isOnTop && type !== 'DELETE') this.schedule.after(PAUSE_AFTER_OPERATION, this.fetchOrderData)
    })
  }

  /** Head and status row may count to the same end. */
  private readonly onTimeEnd = () => {
    // The function in endDeadlinePause doubles as the mark that a pause is running, so a second
    // countdown reaching the same end starts no second cover or timer.
    if (this.endDeadlinePause || !this.isOnTop) return
    const uncover = showGlobalLoading()
    const timer = setTimeout(() => {
      this.endDeadlinePause?.()
      this.fetchOrderData()
    }, PAUSE_AFTER_DEADLINE)
    // Clears itself when called, so that the next deadline can start a pause and onUnLoad finds
    // nothing left to end. When the timer itself calls it, clearTimeout on the fired timer has no
    // effect.
    this.endDeadlinePause = () => {
      clearTimeout(timer)
      uncover()
      this.endDeadlinePause = undefined
    }
  }

  /** The row may hand over its line as it was before a reload. */
  private readonly showPriceProtectPopup = (pressed: OrderSkuRecord) => {
    const order = this.store.order.baseInfo
    if (!order) return
    const line =
      order.skuInfoList?.find((one) => sameId(one.skuId, pressed.skuId) && one.sumPrice === pressed.sumPrice) ?? pressed
    // The period is worked out for the server's time at the press. If there is none, the protect
    // time is handed on as undefined.
    const info = protectionInfoOf(order, line, periodOf(order, line, serverNow())?.priceProtectTime)
    // This is the store's present line if one has the same skuId and sumPrice. The price is
    // compared too because one SKU may stand in several lines. If none matches, it is the pressed
    // line itself.
    this.protectedLine = line
    this.flow.current?.showPriceProtectPopup({ ...info, orderCode: order.orderCode }, order, line)
  }

  private readonly goPriceProtectPage = () => {
    if (!this.protectedLine) return
    const { quantity, sumPrice, paymentPrice, name: skuName, skuId, imgUrl } = this.protectedLine
    const orderCode = String(this.props.orderCode)
    NavigationHelper.open('PriceProtectListFromPage', {
      quantity,
      sumPrice,
      paymentPrice,
      orderCode,
      skuName,
      skuId,
      imgUrl
    })
  }

  private renderSkeleton() {
    return (
      <UnderTitleBar key="skeleton" loading={!this.store.order.baseInfo}>
        <StatusHead conf={this.store.orderStatusConf}>
          <Image source={skeleton} style={styles.skeleton} />
        </StatusHead>
      </UnderTitleBar>
    )
  }

  private renderOrder() {
    const { store, afterSales, operate } = this
    const { orderId, hasPlusUpgradeProd } = store.order.baseInfo ?? {}
    return (
      <>
        <UnderTitleBar title={TITLE}>
          <StatusSection store={store} operate={operate} onTimeEnd={this.onTimeEnd}>
            <GoodsSection {...{ store, afterSales, operate }} onPriceProtectPress={this.showPriceProtectPopup} />
            <FactsSection store={store} onlineService={afterSales.onlineService} />
          </StatusSection>
        </UnderTitleBar>
        {hasPlusUpgradeProd ? <NoticeStrip>商品发货后立即升级为PLUS会员</NoticeStrip> : null}
        {store.isVirtualOrder && <NoticeStrip>服务商品售后服务请联系在线客服</NoticeStrip>}
        <OperationBar
          buttons={store.orderStatusConf.operButtons}
          operate={operate}
          onMenuOpen={() => reportClick(categoryConf.ORDER_DEL_MORE, { order_id: orderId })}
        />
      </>
    )
  }

  private renderLook() {
    // Loading is asked for first, so an error left from the load before doesn't cover the skeleton
    // while a retry runs.
    const { isLoading, errorMsg, refusal, order } = this.store
    // Until an order has come there is nothing that could stay in view.
    if (isLoading) return this.state.isRouterBack && order.baseInfo ? this.renderOrder() : this.renderSkeleton()
    if (errorMsg) return <FailedDetail title={TITLE} desc={refusal} onRetry={this.fetchOrderData} />
    return this.renderOrder()
  }

  /**
   * The flow stands beside the look and not inside it, so it stays mounted while skeleton, failure
   * and order take turns, and this.flow keeps pointing to the same instance.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        {this.renderLook()}
        <OrderOperationFlow
          ref={this.flow}
          screen={orderScreens.detail}
          store={this.store}
          followUps={this.followUps}
          onPriceProtectApply={this.goPriceProtectPage}
        />
      </View>
    )
  }
}

/**
 * The scroll view writes its position into offset and the title bar reads it, which ties the
 * fading to the scrolling. The value is made once per mount, so a new look starts again at 0.
 */
function UnderTitleBar({ title, loading, children }: { title?: string; loading?: boolean; children: ReactNode }) {
  const [offset] = useState(() => new Animated.Value(0))
  return (
    <>
      <FadingTitleBar {...{ offset, title, loading }} />
      <ScrollView bounces={false} scrollEventThrottle={16} onScroll={followScroll(offset)}>
        {children}
      </ScrollView>
    </>
  )
}

export default defineScene(CommonOrderDetailPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  skeleton: { width: getPt(750), height: getPt(1104) }
})
