/*
 * Shows one refund and offers the steps its state allows: withdrawing it, changing the
 * application, entering the return shipment or asking for help. The store loads the refund at each
 * showing, and the page, its cards and the bottom buttons are drawn from that store. Withdrawing
 * goes to the server from here and then loads again, while changing and shipping open other pages
 * with data taken from the loaded refund.
 */
import { observer } from 'mobx-react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { FadingTitleBar, followScroll } from '../../kit/bars/FadingTitleBar'
import { TopImagePageContainer } from '../../kit/bars/TopImagePageContainer'
import { ask } from '../../kit/modal/ask'
import { callHotline } from '../../kit/modal/callHotline'
import { afterSalesStaffGroupId } from '../../settings'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import closed from '../../sources/refunds/closed.svg'
import ground from '../../sources/refunds/ground.svg'
import success from '../../sources/refunds/success.svg'
import waiting from '../../sources/refunds/waiting.svg'
import skeleton from '../../sources/states/order-detail-skeleton.svg'
import { Animated, Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { askOrder } from '../core/askOrder'
import { FailedDetail } from '../core/FailedDetail'
import { OrderOperationButton } from '../core/OrderOperationButton'
import { hostTakesCard } from '../core/serviceCard'
import { userCodeAtPress } from './askUserCode'
import { GiftNotice } from './GiftNotice'
import { Guarantees, RefundGoodsCards, RefundInfoCard, RefundStatusCard } from './RefundDetailCards'
import { RefundDetailStore } from './RefundDetailStore'
import { completed } from './RefundGoodsBlock'
import { linesOf } from './refundRecords'

const TITLE = '售后详情'
const OPEN_THIS_PAGE = '104003'

/**
 * The keys are the values that statusIcon in the store's state can take; a new one there needs its
 * picture here.
 */
const statusIcons = { waiting, success, closed }

/** How far one refund has come, and what the buyer can do about it. */
@observer
class RefundDetailPage extends BasePage<{ refundOrderId?: string }> {
  override readonly reloadsAtShow = true
  private readonly store = new RefundDetailStore()
  /**
   * The scroll handler writes this value and the title bar reads it. It has to be declared before
   * scrollEvt, because fields are initialised in order and followScroll receives it at once.
   */
  private readonly offset = new Animated.Value(0)
  private readonly scrollEvt = followScroll(this.offset)

  override onShow() {
    super.onShow()
    this.getData()
  }

  autoShowStatistics(report: ReportPage) {
    report({ refund_id: this.props.refundOrderId })
  }

  autoHideStatistics(report: ReportPage) {
    report({ refund_id: this.props.refundOrderId })
  }

  /**
   * The fetch waits for running interactions, so that it doesn't compete with them. An arrow field
   * keeps its `this` when handed over as the retry handler.
   */
  private readonly getData = () => {
    this.afterInteractions(() => this.store.fetchData(this.props.refundOrderId ?? ''))
  }

  /**
   * Nothing is sent unless the shopper confirms.
   */
  private readonly onCancelRefund = async () => {
    if (await ask('你将撤销本次申请，如果问题未解决， 您可以再次发起', { title: '撤销申请' }))
      this.refundRequest(this.props.refundOrderId ?? '')
  }

  private readonly refundRequest = oneAtATime(async (code: string) => {
    // The user's code is asked for when the request starts, not when the page is built.
    const address = ApiCatalog.CANCEL_REFUND_REQUEST(userCodeAtPress(), code)
    const { kind, ok, desc } = await outcomeOfChange('orders', httpClient.put(address))
    // A missing reply gets no words from here. Otherwise success has a fixed text, and a failure
    // shows the server's description or, if that is empty, the advice to contact service.
    if (kind !== 'noReply') Toast.show(ok ? '操作成功！' : desc || '请联系客服。')
    // After a refusal the refund on show still holds. After a success it has changed, and without
    // a reply it may have, so both load it again.
    if (kind !== 'refusal') this.getData()
  })

  /**
   * Changing the application needs the order's present state, which the refund doesn't carry, so
   * the order is asked for first and the type selection opens with data from both.
   */
  private readonly resetApply = oneAtATime(async () => {
    if (!this.store.refund) return
    const { orderCode, code } = this.store.refund
    const { result } = await askOrder(orderCode)
    // Without a display status there is nothing to go on with. The shopper may also have left
    // while the order was loading, and the selection must not open over another page.
    if (!result?.baseInfo.displayStatus || !this.isOnTop) return
    const { displayStatus: orderStatus, orderTypeEnum, orderCode: orderDetailCode } = result.baseInfo
    // Renames the goods to the fields the selection page is given. The specification is one text
    // here and goes over as a list with one entry.
    const skuList = this.store.goods.map(completed).map(({ key, name, mainImg, specification, count }) => ({
      skuId: key,
      skuName: name,
      productUrl: mainImg,
      specification: [specification],
      quantity: count
    }))
    // Two order codes travel together: orderCode is the one the refund names, orderDetailCode the
    // one the loaded order gives.
    const item = { orderCode, orderDetailCode, orderStatus, code, orderTypeEnum, skuList }
    NavigationHelper.open('RefundTypeSelectPage', { item })
  })

  /**
   * Does nothing before the refund is loaded, as both the service order's code and the purchase
   * lines come from it.
   */
  private readonly openLogistics = () => {
    if (!this.store.refund) return
    const { refund } = this.store
    NavigationHelper.open('RefundLogisticsPage', { serviceOrderCode: refund.code, purchaseList: linesOf(refund) })
  }

  private readonly onQYService = () => {
    const code = this.store.refund?.code
    // Only the first item's name and picture stand for the whole refund on the card, and both stay
    // undefined when there are no goods.
    const [first] = this.store.goods.map(completed)
    const card = {
      workOrder: String(code),
      title: first?.name,
      thumbImageUrl: first?.mainImg,
      actionID: OPEN_THIS_PAGE
    }
    // Spreading false adds nothing, so when hostTakesCard declines the code, the chat opens with
    // the staff group alone.
    NativeInterface.openQYPage({ staffGroupId: afterSalesStaffGroupId, ...(hostTakesCard(code) && card) })
  }

  override renderPageContent() {
    // What is on show stays when a later load fails.
    if (this.store.errorMsg && !this.store.refund)
      return <FailedDetail title={TITLE} canRefresh onRetry={this.getData} />
    const { store } = this
    // Read even before the refund is there, as the head and the bottom bar are drawn during
    // loading; the state has to answer without a refund.
    const { statusIcon, refundOrderStatusDesc } = store.state
    // The title bar shows loading until the first refund arrives, and again while a withdrawal or
    // the question for the order runs. A later reload alone doesn't count, since the old refund
    // stays on show.
    const isBusy = !store.refund || this.refundRequest.isRunning || this.resetApply.isRunning
    return (
      <View style={styles.page}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={this.scrollEvt}
        >
          <View style={styles.header}>
            <TopImagePageContainer
              icon={statusIcon && statusIcons[statusIcon]}
              desc={store.refund && refundOrderStatusDesc}
              needBgIcon={ground}
            />
          </View>
          {store.refund ? (
            <View style={store.endTime ? styles.fromTime : styles.fromCard}>
              {store.endTime && <Text style={styles.time}>{store.endTime}</Text>}
              <RefundStatusCard store={store} />
              <Guarantees />
              <RefundGoodsCards store={store} onService={this.onQYService} />
              <RefundInfoCard store={store} />
            </View>
          ) : (
            <Image source={skeleton} style={[styles.fromCard, styles.skeleton]} />
          )}
        </ScrollView>
        <GiftNotice />
        {this.renderDetailBottom()}
        <FadingTitleBar offset={this.offset} title={TITLE} loading={isBusy} />
      </View>
    )
  }

  /**
   * The hotline is offered in every state. The other three hang on separate flags, so several can
   * stand side by side. They are drawn outside the scroll view and stay in place while the cards
   * move.
   */
  private renderDetailBottom() {
    const { canCancelRefund, refundOrderNeedReturnGoods, canResetRefund } = this.store.state
    return (
      <View style={styles.bottom}>
        <OrderOperationButton desc="联系客服" onPress={() => callHotline()} />
        {canCancelRefund && <OrderOperationButton accent desc="撤销申请" onPress={this.onCancelRefund} />}
        {refundOrderNeedReturnGoods && <OrderOperationButton accent desc="填写物流" onPress={this.openLogistics} />}
        {canResetRefund && <OrderOperationButton accent desc="修改申请" onPress={this.resetApply} />}
      </View>
    )
  }
}

export default defineScene(RefundDetailPage)

/**
 * The head is positioned absolutely and takes no room in the scroll view, so the content makes its
 * own with a top margin: 306 when it begins with a card, 290 when the line with the end time comes
 * first. The bottom bar adds the screen's inset to its padding of 20, which keeps the buttons
 * clear of the lower edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  fromCard: { marginTop: getPt(306) },
  fromTime: { marginTop: getPt(290) },
  // Above the head's fading edge.
  skeleton: { position: 'relative', width: getPt(750), height: getPt(1104) },
  time: { marginBottom: getPt(24), fontSize: FontSizes.f24, textAlign: 'center', color: Colors.white },
  bottom: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: getPt(12),
    paddingTop: getPt(20),
    paddingHorizontal: getPt(24),
    paddingBottom: getPt(20) + screen.bottomInset,
    backgroundColor: Colors.white
  }
})
