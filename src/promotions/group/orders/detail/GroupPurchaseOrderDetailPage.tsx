/*
 * Shows one order of a group and keeps it current. The store loads the order after opening and at
 * each later show, and the page draws whatever order the store holds. The countdown, the retry
 * button and the payment screen all get the same `reload`. Presses lead on to the group, its
 * product, the packages or the payment, with the ids of the props and the campaign of the loaded
 * order.
 */
import { observer } from 'mobx-react'
import { getPt } from '../../../../foundation/theme/Theme'
import type { Id } from '../../../../foundation/util/ids'
import { twoDecimals } from '../../../../foundation/util/money'
import { readable } from '../../../../foundation/util/unreadable'
import { NavigationBar } from '../../../../kit/bars/NavigationBar'
import { LoadFailure } from '../../../../kit/status/LoadFailure'
import { BasePage } from '../../../../shell/page/BasePage'
import { defineScene } from '../../../../shell/page/defineScene'
import { PageLifeEnums } from '../../../../shell/page/PageLifeComponent'
import { NavigationHelper } from '../../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../../shell/statistics/categoryConf'
import { reportClick } from '../../../../shell/statistics/statisticsReporter'
import { WaitingPageReport } from '../../../../shell/statistics/WaitingPageReport'
import location from '../../../../sources/icons/location.svg'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../../toolkit'
import { screen } from '../../../../toolkit/screen'
import { groupPurchaseStatus, groupPurchaseStatusType, groupTypes } from '../../GroupPurchaseEnums'
import { openGroupProduct } from '../../groupLinks'
import { orderAmount } from '../../groupTexts'
import { RedButton, WideButton } from '../../parts/buttons'
import { GroupMemberList } from '../../parts/GroupMemberList'
import { GroupRuleNotice } from '../../parts/GroupRuleNotice'
import { looks } from '../../parts/looks'
import { LegacyOrderEnums } from '../LegacyOrderEnums'
import { IconInfoRow, LabelledRows, OrderAmountRow, OrderSkuRow } from '../orderRows'
import { GroupOrderStatusHeader } from './GroupOrderStatusHeader'
import { GroupPurchaseOrderDetailStore, UNPAID } from './GroupPurchaseOrderDetailStore'
import type { GroupOrderView } from './orderView'

const { getOrderStatusCode, orderStatusTypes } = LegacyOrderEnums
/**
 * These codes, 9 and 22, serve as thresholds. Phase 21 therefore counts as paid but shows no
 * logistics yet; from 22 on that block appears.
 */
const PAID = getOrderStatusCode(orderStatusTypes.PAYED)
const SHIPPED = getOrderStatusCode(orderStatusTypes.DELIVERED)

/** The shopper's own order in a group. */
@observer
class GroupPurchaseOrderDetailPage extends BasePage<{ groupId?: Id; orderCode?: string }> {
  override readonly reloadsAtShow = true
  private readonly store = new GroupPurchaseOrderDetailStore()
  /**
   * Takes a function because the campaign is unknown until the order has loaded; as long as the id
   * is 0 it gives undefined. This field must stay above the next two, which read from it while the
   * page is being constructed.
   */
  private readonly pageReport = new WaitingPageReport(() => (this.campaignId ? { act_id: this.campaignId } : undefined))
  readonly autoShowStatistics = this.pageReport.onShow
  readonly autoHideStatistics = this.pageReport.onHide

  /**
   * 0 stands for an order that hasn't been loaded.
   */
  private get campaignId() {
    return this.store.order?.campaignId ?? 0
  }

  private get ids() {
    const { groupId = 0, orderCode = '0' } = this.props
    return { groupId, orderCode }
  }

  override onLoad() {
    super.onLoad()
    this.afterInteractions(this.reload)
  }

  /** Like any order's detail: friends may have filled the group meanwhile. */
  override onLaterShow() {
    super.onLaterShow()
    this.afterInteractions(this.reload)
  }

  /**
   * An arrow function, as it is handed out as a bare callback and still needs `this`.
   */
  private readonly reload = async () => {
    // The call may come late, after a delay or from another screen, when this page has already
    // been unloaded.
    if (this.prePageLife === PageLifeEnums.ON_UN_LOAD) return
    const { groupId, orderCode } = this.ids
    // The report hears of a load only when it has succeeded.
    if (await this.store.fetchOrderData(groupId, orderCode)) this.pageReport.onLoaded()
  }

  private readonly openGroup = () => {
    reportClick(categoryConf.PINTUAN_ORDER_DETAIL, { act_id: this.campaignId })
    NavigationHelper.open('GroupPurchaseDetail', { groupId: this.ids.groupId })
  }

  private readonly openPackages = () =>
    NavigationHelper.open('PackageListPage', { orderCode: this.ids.orderCode, payTime: this.store.order?.payTime })

  /**
   * The button for this is drawn only for a loaded, unpaid order, so the campaign comes from that
   * order and not from the fallback 0. `reload` goes along to fetch the phase again after the
   * shopper's return.
   */
  private readonly openPayment = () => {
    const { ids, campaignId } = this
    NavigationHelper.open('OrderDetail', { type: 'replace', ...ids, campaignId, onCommonBack: this.reload })
  }

  /**
   * Without goods the amounts are left out too. The index is the key because nothing here
   * guarantees that a sku occurs only once. All rows open the same product, that of the campaign.
   * A price of 59.5 reads ¥59.50, a missing one ¥0.
   */
  private renderGoods({ orderSkuList, orderDealStatus, orderPaymentPrice, orderDeliveryFee }: GroupOrderView) {
    if (orderSkuList.length === 0) return null
    return (
      <View style={looks.block}>
        {orderSkuList.map((sku, index) => (
          <TouchableOpacity key={index} onPress={() => openGroupProduct(this.campaignId)}>
            <OrderSkuRow sku={sku} />
          </TouchableOpacity>
        ))}
        <OrderAmountRow
          desc={orderDealStatus >= PAID ? '实付金额：' : '应付金额：'}
          price={readable`¥${orderAmount(orderPaymentPrice)}`}
          extraFee={readable`（运费${twoDecimals(orderDeliveryFee)}元）`}
        />
      </View>
    )
  }

  private renderOrder(order: GroupOrderView) {
    const { name, phone, division, address } = order.orderReceiveInfo
    // An unknown group status gives undefined here, and so no button to the group.
    const isGoingOn = groupPurchaseStatus[order.groupStatus]?.type === groupPurchaseStatusType.GOING_ON
    // Groups of type YIFEN don't get the note about automatic refunds.
    const refundNote = order.groupType === groupTypes.YIFEN ? undefined : '拼团不成功自动退款'
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <View style={looks.white}>
          <GroupOrderStatusHeader order={order} onTimeEnd={this.reload} />
          <GroupMemberList groupMemberList={order.groupMemberList} groupRemainNumber={order.groupRemainNumber}>
            {isGoingOn && <RedButton title="拼团详情" isOutlined onPress={this.openGroup} />}
          </GroupMemberList>
          <IconInfoRow
            imgSource={location}
            imgStyle={styles.location}
            topInfo={`${name} ${phone}`}
            bottomInfo={`${division} ${address}`}
          />
        </View>
        {order.orderDealStatus >= SHIPPED && (
          <View style={[looks.block, looks.line]}>
            <Text style={looks.label}>物流信息</Text>
            <RedButton title="查看物流" isOutlined onPress={this.openPackages} />
          </View>
        )}
        {this.renderGoods(order)}
        <View style={looks.block}>
          <GroupRuleNotice ruleList={order.ruleList} showRule rightText={refundNote} />
        </View>
        <LabelledRows rows={order.orderDetailInfo} />
      </ScrollView>
    )
  }

  override renderPageContent() {
    // The order is tested before the error, so a failed reload leaves the loaded order on screen;
    // the failure view appears only when there is none. The payment button stands outside the
    // scrolling content and stays in view.
    const { order, errorMsg, isLoading } = this.store
    return (
      <View style={looks.page}>
        <NavigationBar title="订单详情" loading={isLoading} style={looks.white} />
        {order ? this.renderOrder(order) : errorMsg ? <LoadFailure onRetry={this.reload} /> : null}
        {order?.orderDealStatus === UNPAID && <WideButton title="立即支付" onPress={this.openPayment} />}
      </View>
    )
  }
}

export default defineScene(GroupPurchaseOrderDetailPage)

const styles = StyleSheet.create({
  content: { paddingBottom: screen.bottomInset + getPt(16) },
  location: { width: getPt(41), height: getPt(41) }
})
