/*
 * Shows an unpaid group order and starts its payment. The store loads the order by its code; until
 * then the page draws the store's placeholders. A press on the pay button asks for the cashier
 * data first and then opens either the QR dialog or the payment popup. If the cashier refuses, the
 * shopper sees the reason and is taken away from this page.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { popToMyGroupPurchaseOrder } from '../../../../checkout/payment/afterPayment'
import { showPayPopup } from '../../../../checkout/payment/PayPopup'
import type { CashierReply } from '../../../../checkout/payment/payRecords'
import { QrPayDialog } from '../../../../checkout/payment/QrPayDialog'
import { checkoutOrderType } from '../../../../checkout/purchase'
import { isFridge } from '../../../../foundation/bridge/callHost'
import { ApiCatalog } from '../../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../../foundation/net/httpClient'
import { outcomeOf } from '../../../../foundation/net/outcome'
import { noteChange } from '../../../../foundation/stores/changes'
import { oneAtATime } from '../../../../foundation/stores/oneAtATime'
import { Colors } from '../../../../foundation/theme/Colors'
import type { Id } from '../../../../foundation/util/ids'
import { readable } from '../../../../foundation/util/unreadable'
import { NavigationBar } from '../../../../kit/bars/NavigationBar'
import { LoadFailure } from '../../../../kit/status/LoadFailure'
import { OrderAddressBlock } from '../../../../orders/address/OrderAddressBlock'
import { Toast } from '../../../../shell/overlay/Toast'
import { BasePage } from '../../../../shell/page/BasePage'
import { defineScene } from '../../../../shell/page/defineScene'
import { ScrollView, StyleSheet, Text, View } from '../../../../toolkit'
import { timeLine } from '../../groupTexts'
import { WideButton } from '../../parts/buttons'
import { looks } from '../../parts/looks'
import { LabelledRows, OrderSkuRow } from '../orderRows'
import { GroupOrderPaymentStore } from './GroupOrderPaymentStore'

interface GroupOrderPaymentPageProps {
  orderCode?: string
  groupId?: Id
  campaignId?: Id | null
  /** Called when the page goes. */
  onCommonBack?: () => void
}

/** An unpaid order of a group, and the way to pay it. */
@observer
class GroupOrderPaymentPage extends BasePage<GroupOrderPaymentPageProps> {
  private readonly store = new GroupOrderPaymentStore()
  private readonly qrPayDialog = createRef<QrPayDialog>()

  /**
   * Loading and paying both take the code from here, so they always mean the same order. Without
   * the parameter both use '0'.
   */
  private get orderCode() {
    return this.props.orderCode ?? '0'
  }

  override onLoad() {
    super.onLoad()
    this.afterInteractions(this.load)
  }

  /**
   * Reloads silently, as the order is usually on the screen already.
   */
  override onOutdated() {
    return this.store.fetchList(this.orderCode, { silent: true })
  }

  override onUnLoad() {
    super.onUnLoad()
    this.props.onCommonBack?.()
  }

  /**
   * An arrow function, so it keeps its this when handed on as a callback, both for the first load
   * and for the retry button.
   */
  private readonly load = () => this.store.fetchList(this.orderCode)

  private readonly onPay = oneAtATime(async () => {
    const cashier = await outcomeOf(httpClient.get(ApiCatalog.ACCESS_TO_CASH_REGISTER(this.orderCode)))
    // Tested after the wait, because the page may have been covered or left in the meantime, and a
    // payment window must not open over another screen. A request without a reply ends here too,
    // with no message from this page.
    if (!this.isOnTop || cashier.kind === 'noReply') return
    if (cashier.ok) return this.startPayment(cashier.envelope)
    // An empty description also gives way to the general text, since || is used and not ??.
    Toast.show(cashier.desc || '支付失败，请联系客服')
    // MyGroupPurchaseOrderPage listens for changes of 'orders', so the change is noted before the
    // shopper is sent on.
    noteChange('orders')
    popToMyGroupPurchaseOrder()
  })

  /**
   * The price and the expiry time come from the cashier's reply and not from the loaded order, so
   * they are as fresh as the press.
   */
  private startPayment({ paymentPrice, orderExpiredTime }: CashierReply) {
    const { campaignId, groupId } = this.props
    const order = { orderCode: this.orderCode, paymentPrice, orderExpiredTime, orderType: checkoutOrderType.GROUP_BUY }
    // The dialog is reached through its ref and does nothing if it isn't mounted. Just the popup
    // is told the campaign and the group.
    if (isFridge) this.qrPayDialog.current?.show(order)
    else showPayPopup({ ...order, campaignId, instanceId: groupId })
  }

  private renderOrder() {
    // Before the first reply the order is null: the number then comes from the page's own code,
    // and the products and amounts are placeholders.
    const { order, orderAddress, orderSkuList, orderPreviewInfo } = this.store
    return (
      <>
        <ScrollView>
          <View style={[looks.line, looks.white, looks.ruled]}>
            <Text style={looks.label}>{readable`订单编号：${order?.orderCode ?? this.orderCode}`}</Text>
            <Text style={[looks.label, styles.phase]}>{order?.dealPhaseDesc}</Text>
          </View>
          {/* Without an address the block would show the user's default one as if it were the order's. */}
          {orderAddress && <OrderAddressBlock initialAddress={orderAddress} />}
          <View style={looks.block}>
            {orderSkuList.map((sku, index) => (
              <OrderSkuRow key={index} sku={sku} />
            ))}
          </View>
          <LabelledRows rows={orderPreviewInfo} isRed />
          <View style={looks.line}>
            <Text style={looks.note}>{timeLine('订单创建时间：', order?.createdTime)}</Text>
          </View>
        </ScrollView>
        <WideButton title="立即支付" onPress={() => this.onPay()} />
      </>
    )
  }

  override renderPageContent() {
    // The failure view appears only while there is no order, so a failed reload leaves the last
    // good order on the screen. The QR dialog stands outside this choice and stays mounted in both
    // cases.
    const { order, errorMsg, isLoading } = this.store
    return (
      <View style={looks.page}>
        <NavigationBar title="澜朵商城·拼团" loading={isLoading} style={looks.white} />
        {errorMsg && !order ? <LoadFailure onRetry={this.load} /> : this.renderOrder()}
        <QrPayDialog ref={this.qrPayDialog} />
      </View>
    )
  }
}

export default defineScene(GroupOrderPaymentPage)

const styles = StyleSheet.create({ phase: { color: Colors.priceRed } })
