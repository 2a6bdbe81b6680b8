/*
 * Shows the order form for a year card and takes it through to payment. Loading fills a
 * `CardOrder`, and the sections and the pay bar draw from it. A press on the bar places the order,
 * has the shopper agree if the price differs, and then pays by QR code on a fridge or through the
 * `PaySelector` elsewhere. A payment through the selector leads back to the member centre, while a
 * failure shows its reason and closes the page after a delay. Placing and paying are each guarded
 * against running twice.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { isFridge } from '../../foundation/bridge/callHost'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { LoadFailure } from '../../kit/status/LoadFailure'
import type { PlusPrivilegeItem } from '../../membership/plus/NewPlusMemberHandler'
import { identityStore } from '../../shell/identity/identityStore'
import { isNextUser, loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import skeleton from '../../sources/states/order-skeleton.svg'
import { Image, ScrollView, StyleSheet, statusBar, View } from '../../toolkit'
import { PaySelector } from '../payment/PaySelector'
import type { CashierReply } from '../payment/payRecords'
import { QrPayDialog } from '../payment/QrPayDialog'
import { type CreateOrderReply, NOTHING_TO_PAY, payAsShown } from '../settlement/OrderPlacer'
import { PayBar } from '../settlement/rows/PayBar'
import { MySectionBox } from '../settlement/rows/parts'
import { CardOrder } from './CardOrder'
import { CardBanner, CardGoods, CardSummary, GiftPack } from './CardSections'

interface PlusOrderPreviewProps {
  skuId: number | string
  /** The gifts that come with the card, and their worth in yuan. */
  memberShipYearPrivileges?: PlusPrivilegeItem[]
  value?: number
  memberShipPrivileges?: PlusPrivilegeItem[]
}

/** Time to read why it failed. */
const LEAVE_DELAY = 2000

/**
 * Both ways to the centre, going back to it or opening it in place of this page, carry the same
 * mark of success.
 */
function returnToCentre() {
  const paid = { successOpen: '1' }
  const replace = () => NavigationHelper.open('PlusMemberCenterPage', { ...paid, type: 'replace' })
  NavigationHelper.popTo('PlusMemberCenterPage', paid, undefined, replace)
}

const leave = () => NavigationHelper.pop()
const seeOrders = () => NavigationHelper.open('OrderListPage', { type: 'replace' })

/** The order form for the year card on its own. */
@observer
class PlusOrderPreviewPage extends BasePage<PlusOrderPreviewProps, { isLeaving: boolean }> {
  /**
   * Set by `ifPayFail` and not taken back: the page is about to close.
   */
  override state = { isLeaving: false }
  /**
   * The user at the time the page was made. `onUnLoad` compares it with the current one.
   */
  private readonly user = loginStore.userInfo
  /**
   * The callbacks are arrow functions because they use fields that are set later. Passing
   * `this.onSelectPayType` itself would hand over undefined, as that field has no value yet.
   */
  private readonly cardOrder = new CardOrder(Number(this.props.skuId), {
    isOnTop: () => this.isOnTop,
    seeOrders,
    orderAgain: () => this.onSelectPayType(),
    onPaid: () => this.cardOrder.onPaid()
  })
  private readonly paySelector = createRef<PaySelector>()
  private readonly qrPayDialog = createRef<QrPayDialog>()

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('dark-content')
    this.schedule.keep(this.cardOrder.store.end)
    this.afterInteractions(this.onRefresh)
  }

  /** Who leaves during a payment may have paid. The page also ends where somebody else signs in, who has not. */
  override onUnLoad() {
    super.onUnLoad()
    const hasLeft = !isNextUser(this.user, loginStore.userInfo)
    // A payment that has been reported is left out, since `CardOrder.onPaid` has already called
    // `awaitMembership`.
    if (hasLeft && this.pay.isRunning && !this.cardOrder.isPaid) identityStore.awaitMembership()
  }

  private readonly onRefresh = () => this.cardOrder.getData()

  /**
   * The order of the checks matters: first whether paying is possible at all, then whether the
   * offer has lapsed, which reloads the page's data and orders nothing, then whether the shop
   * accepts the order, whose tip is shown if not. The order is placed after all three have passed.
   */
  private readonly onSelectPayType = oneAtATime(async () => {
    const { cardOrder } = this
    // Read before the order is placed, so that `payAsShown` compares the order's price with the
    // one on the page: 199 shown against 299 ordered makes it ask first.
    const { orderCanSubmit, submitTips, hasLapsed, baseInfoPaymentPrice } = cardOrder.store.order
    if (!cardOrder.canPay || this.pay.isRunning) return
    if (hasLapsed) return cardOrder.getData()
    if (!orderCanSubmit) return myAlert(submitTips)
    const placement = await cardOrder.place()
    if (placement.kind === 'refused') {
      // An empty description falls back to the general message too, because of `||`.
      Toast.show(placement.desc || '支付失败，请联系客服')
      this.ifPayFail()
    } else if (placement.kind === 'payable' && this.isOnTop) {
      const pay = () => this.pay(placement.order, placement.cashier)
      await payAsShown(baseInfoPaymentPrice, placement.order.paymentPrice, { pay, seeOrders })
    }
  })

  /**
   * On a fridge the dialog reports a payment through its own `onPaid`. Elsewhere the selector's
   * answer decides: paid ends here, and anything else tells the reason and closes the page.
   */
  private readonly pay = oneAtATime(async (order: CreateOrderReply, { orderExpiredTime }: CashierReply) => {
    if (isFridge) {
      // The price may be text, and '0.00' is truthy, hence the conversion. With nothing to pay no
      // code is shown, and the order counts as paid at once.
      if (Number(order.paymentPrice)) return this.qrPayDialog.current?.show({ ...order, orderExpiredTime })
      this.cardOrder.onPaid()
      Toast.show(NOTHING_TO_PAY)
      return returnToCentre()
    }
    const answer = await this.paySelector.current?.onPay({ orderCode: order.orderCode })
    // The follow-up to a success is in `onPaidByApp`, which the selector calls as its `onPaid`.
    if (answer?.paid) return
    // The bank may be late, and the centre would sell a second card.
    if (answer?.mayFollow) identityStore.awaitMembership()
    // The payment app may answer before the host has brought the shop back to the front.
    this.schedule.whenShown(() => Toast.show(answer?.reason ?? ''))
    this.ifPayFail()
  })

  /**
   * The paid mark is set at once, even while the shop is in the background, so that leaving now
   * isn't taken for an open payment. The move to the centre waits until the page is shown.
   */
  private readonly onPaidByApp = () => {
    this.cardOrder.onPaid()
    this.schedule.whenShown(returnToCentre)
  }

  /**
   * Covers both stages, placing the order and paying for it.
   */
  private get isBusy() {
    return this.onSelectPayType.isRunning || this.pay.isRunning
  }

  /** No new attempt starts meanwhile: the page would go in the middle of its payment. */
  private ifPayFail() {
    // Disables the pay bar before the delay begins. After it the page closes once it is shown, so
    // the message isn't lost behind the payment app.
    this.setState({ isLeaving: true })
    this.schedule.after(LEAVE_DELAY, () => this.schedule.whenShown(leave))
  }

  /**
   * The sections take no touches while an order or payment runs or once the card is paid, so
   * neither the coupon nor the payment method can change under it. On a fridge there is no
   * `PaySelector`, which is why `pay` takes the QR way there.
   */
  private renderSections() {
    const { cardOrder } = this
    const { memberShipPrivileges, memberShipYearPrivileges, value } = this.props
    return (
      <View style={(this.isBusy || cardOrder.isPaid) && styles.frozen}>
        <CardGoods cardOrder={cardOrder} />
        <CardBanner privilegeCount={memberShipPrivileges?.length} price={cardOrder.store.order.baseInfoPaymentPrice} />
        <GiftPack gifts={memberShipYearPrivileges} value={value} />
        <CardSummary cardOrder={cardOrder} />
        <MySectionBox>
          {!isFridge && <PaySelector ref={this.paySelector} noGoToPaymentResultPage onPaid={this.onPaidByApp} />}
        </MySectionBox>
      </View>
    )
  }

  /**
   * Until the first preview starts there is a skeleton and a bar without an amount. `canPay`
   * covers the state of the order, and the page adds its own: busy or leaving.
   */
  private renderForm() {
    const { isCouponInit, canPay, store } = this.cardOrder
    return (
      <>
        <ScrollView bounces={false}>
          {isCouponInit ? this.renderSections() : <Image source={skeleton} style={styles.skeleton} />}
        </ScrollView>
        <PayBar
          amount={isCouponInit ? store.order.baseInfoPaymentPrice : undefined}
          enable={canPay && !this.isBusy && !this.state.isLeaving}
          onPress={this.onSelectPayType}
        />
      </>
    )
  }

  /**
   * A load error replaces the form, and retrying runs `getData`, which also drops the chosen
   * coupons. The QR dialog stands outside that choice, so its ref stays valid when the form goes.
   * Cancelling it leaves at once, without the delay of a failure.
   */
  override renderPageContent() {
    const { store, onPaid } = this.cardOrder
    return (
      <View style={styles.page}>
        <NavigationBar title="填写订单" loading={store.isLoading} noLine style={styles.clear} />
        {store.errorMsg ? <LoadFailure onRetry={this.onRefresh} /> : this.renderForm()}
        <QrPayDialog ref={this.qrPayDialog} onCancel={leave} onPaid={onPaid} />
      </View>
    )
  }
}

export default defineScene(PlusOrderPreviewPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  clear: { backgroundColor: 'transparent' },
  frozen: { pointerEvents: 'none' },
  skeleton: { width: '100%', height: getPt(1036) }
})
