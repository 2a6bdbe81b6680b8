/*
 * Shows the order form and connects its parts: the settlement holds addresses, prices and choices,
 * the submission places the order and has it paid, and the dialogs ask the shopper. After loading,
 * the settlement calls back, and the page reports the goods and checks the address. The screen
 * goes from a skeleton to the upper sections, then to the remaining ones, while a failed load
 * replaces the form with a retry. Popups and payment controls are opened through refs, as the
 * settlement and the submission don't know them.
 */
import { when } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { PriceProtectPopup } from '../../coupons/priceProtect/PriceProtectPopup'
import { isFridge } from '../../foundation/bridge/callHost'
import { placeKey } from '../../foundation/enums/ProductEnums'
import { PATIENCE } from '../../foundation/stores/ShortWait'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { addressStore } from '../../orders/address/addressStore'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import skeleton from '../../sources/states/order-skeleton.svg'
import { Image, type ScrollEvent, ScrollView, StyleSheet, statusBar, View } from '../../toolkit'
import { InvoiceEditorDialog } from '../invoice/InvoiceEditorDialog'
import type { InvoiceEntryRow } from '../invoice/InvoiceEntryRow'
import { PaySelector } from '../payment/PaySelector'
import { QrPayDialog } from '../payment/QrPayDialog'
import { VirtualCardInfo } from '../virtual/VirtualCardInfo'
import { PreSaleRuleTip } from './presale/PreSaleRuleTip'
import { PayBar, PriceProtectNotice } from './rows/PayBar'
import { MySectionBox } from './rows/parts'
import { Settlement } from './Settlement'
import { SettlementDialogs } from './SettlementDialogs'
import { Submission } from './Submission'
import { AddressBar, AddressSection } from './sections/AddressSection'
import { GoodsSection } from './sections/GoodsSection'
import { OffersSection } from './sections/OffersSection'
import { PriceSection } from './sections/PriceSection'
import { TermsSection } from './sections/TermsSection'
import type { SettlementProps } from './settlementProps'
import { getBuryingGoodsInfo } from './store/lines'
import type { OrderSkuViewItem } from './store/previewTexts'

const PIN_ADDRESS_FROM = getPt(36)
/** By then the service has noticed the end of a reduction too. */
const AFTER_THE_END = 1000

/** The order form through which every purchase of goods passes. */
@observer
class SettlementPage extends BasePage<SettlementProps, { showAddressBar: boolean; showInvoiceFlag: boolean }> {
  /**
   * Both flags concern the display alone; what is ordered is kept in `settlement`.
   */
  override state = { showAddressBar: false, showInvoiceFlag: false }

  /**
   * The refs are empty until their component is drawn, hence the optional calls on them. The pay
   * selector in particular is drawn with the lower sections, and not at all on a fridge.
   */
  private readonly paySelector = createRef<PaySelector>()
  private readonly qrPayDialog = createRef<QrPayDialog>()
  private readonly preSaleRuleTip = createRef<PreSaleRuleTip>()
  private readonly invoiceRow = createRef<InvoiceEntryRow>()
  private readonly priceProtectPopup = createRef<PriceProtectPopup>()

  /**
   * These three fields must keep their order: the dialogs take a method of the settlement, and the
   * submission takes both. The callbacks may name fields further down because they run later.
   */
  private readonly settlement: Settlement = new Settlement(this.props, {
    onInit: () => {
      // Loading again, as after a failure, doesn't report the goods a second time.
      if (!this.goodsInfo) this.reportStaticsData()
    },
    onPriced: (isNewAddress) => this.checkAddress(isNewAddress)
  })
  /**
   * The method is handed over detached and is later called on the dialogs object, so it has to
   * stay bound to the settlement.
   */
  private readonly dialogs = new SettlementDialogs(this.settlement.updateAddress)
  private readonly submission = new Submission(this.settlement, {
    dialogs: this.dialogs,
    isOnTop: () => this.isOnTop,
    whenOnTop: (run) => this.schedule.whenShown(run),
    // This and the next two reach into the screen at the time of the call, so they find the
    // component that is drawn then.
    askForPreSaleRule: () => this.preSaleRuleTip.current?.show(),
    payThroughHost: (handOff) => this.paySelector.current?.onPay(handOff),
    payByCode: (order) => this.qrPayDialog.current?.show(order)
  })

  /**
   * Stays undefined until the first price is there. It also serves as the sign that the goods have
   * been reported.
   */
  private goodsInfo?: ReturnType<typeof getBuryingGoodsInfo>
  /**
   * The page is usually shown before its goods are known. The callback is kept so that the report
   * can be made up for as soon as they are.
   */
  private showStatisticsCallback?: ReportPage
  private cancelRefresh?: () => void

  /**
   * The subscriptions are set up before loading starts, so that no change during the load is
   * missed. What has to be stopped again is handed to `schedule.keep`.
   */
  override onLoad() {
    super.onLoad()
    statusBar.setStyle('dark-content')
    statusBar.setTranslucent(true)
    this.schedule.keep(this.settlement.followAddresses())
    this.schedule.keep(this.settlement.store.end)
    // Limits how long the lower sections can be held back: twice `PATIENCE` after the coupons are
    // there, the wait is ended even if something is still outstanding.
    const showFormSoon = () => void this.schedule.after(2 * PATIENCE, this.settlement.wait.end)
    this.schedule.keep(when(() => this.settlement.isCouponInit, showFormSoon))
    // Loading waits for the running interactions to finish. The result page is fetched after the
    // form has its data, so the two don't compete.
    this.afterInteractions(async () => {
      await this.settlement.load()
      this.schedule.keep(prefetchScenes(['PaymentResultPage']))
    })
  }

  /** Without the shopper's addresses nothing can be ordered. */
  override onLaterShow() {
    super.onLaterShow()
    addressStore.askAgain()
  }

  override onUnLoad() {
    super.onUnLoad()
    this.props.onCommonBack?.()
  }

  /**
   * Coming back from another page counts as a new view, so the goods are read from the store again
   * and reported.
   */
  override onRouterBack() {
    super.onRouterBack()
    this.reportStaticsData()
  }

  /**
   * On the first show there are no goods yet and nothing is sent; `onInit` then reports through
   * the kept callback. On a later show the goods are known and go out at once.
   */
  autoShowStatistics(report: ReportPage) {
    this.showStatisticsCallback = report
    this.reportGoods(report)
  }

  autoHideStatistics(report: ReportPage) {
    this.reportGoods(report)
  }

  private reportGoods(report?: ReportPage) {
    // `coupon_id` is the one the page was opened with, or null; a coupon chosen on the form
    // doesn't appear here.
    if (this.goodsInfo) report?.({ goods_info: this.goodsInfo, coupon_id: this.props.instanceId ?? null })
  }

  private reportStaticsData() {
    // Before the first price the store has no goods to tell of. Leaving `goodsInfo` unset lets
    // `onInit` report later.
    if (!this.settlement.isCouponInit) return
    this.goodsInfo = getBuryingGoodsInfo(this.settlement.store.order.orderSkuList)
    this.reportGoods(this.showStatisticsCallback)
  }

  /** Tells of a restricted area after every preview, and of an outdated region once for each address. */
  private checkAddress(isNewAddress: boolean) {
    // The order and address are read when the check runs, not when it is planned, so a dialog
    // speaks of the state the shopper then sees.
    const check = () => {
      const { store, currentDefalutAddress: address } = this.settlement
      // The restriction comes first because there is one dialog and a second message would replace
      // it.
      if (store.order.exceptionCode) this.dialogs.showRestriction(address?.id, store.order)
      else if (isNewAddress && address && !addressStore.isUpdateAddress(address.id))
        this.dialogs.showOutdatedAddress(address.id)
    }
    // A preview can arrive while another page covers the form. The check waits until this one is
    // shown again.
    this.afterInteractions(() => this.schedule.whenShown(check))
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    // Scroll events come in quick succession, so the state is set only when the limit is crossed,
    // not for each event.
    const showAddressBar = nativeEvent.contentOffset.y >= PIN_ADDRESS_FROM
    if (showAddressBar !== this.state.showAddressBar) this.setState({ showAddressBar })
  }

  /** The form starts at its top again. */
  private readonly retry = () => {
    // The failure view has replaced the scroll view, and a new one starts at the top without a
    // scroll event. The old flag would leave the address bar pinned there.
    this.setState({ showAddressBar: false })
    this.settlement.load()
  }

  /** An order that has been made keeps its price. */
  private get canReprice() {
    return !this.submission.isBusy && !this.submission.hasOrdered
  }

  /**
   * Several reductions can end at nearly the same time. Each one cancels the refresh planned
   * before it, so a single one remains, a second after the last.
   */
  private readonly onTimerEnd = () => {
    this.cancelRefresh?.()
    this.cancelRefresh = this.schedule.after(AFTER_THE_END, () => {
      // Asked when the delay is over, because the shopper may have pressed pay in the meantime.
      if (this.canReprice) this.settlement.onRefresh()
    })
  }

  private readonly showPriceProtection = (sku: OrderSkuViewItem) => {
    // The popup expects some of the fields under other names, hence the renaming.
    const { skuId, priceProtectTime, priceProtectDesc: protectDesc, priceProtectStatus: serviceStatus } = sku
    reportClick(categoryConf.CLICK_PRICE_PROTECTION_SETTLEMENT, { sku_id: skuId })
    this.priceProtectPopup.current?.show({ priceProtectTime, protectDesc, serviceStatus }, { skuId })
  }

  private readonly showInvoiceModel = (showInvoiceFlag: boolean) => this.setState({ showInvoiceFlag })

  /** The row is pressed again once it has been drawn with the new address. */
  private readonly showTipsModel = () =>
    this.dialogs.showMissingAddress(() => this.afterInteractions(() => this.invoiceRow.current?.press()))

  /**
   * The consent has to be recorded before `goToPay` runs, so that the payment starts with the rule
   * accepted.
   */
  private readonly acceptAndPay = () => {
    this.settlement.acceptPreSaleRule(true)
    this.submission.goToPay()
  }

  /**
   * While an order is being placed the sections stay visible but take no presses, so what is
   * ordered can't change under way. The address and goods are drawn first; the remaining sections
   * come together once the wait is over, so that they don't jump as late answers arrive.
   */
  private renderSections() {
    const { settlement, invoiceRow, showInvoiceModel, showTipsModel } = this
    const { productType, rechargeAccount } = this.props
    return (
      <View style={this.submission.isBusy && styles.frozen}>
        <AddressSection settlement={settlement} />
        <GoodsSection
          settlement={settlement}
          onTimerEnd={this.onTimerEnd}
          onPriceProtectPress={this.showPriceProtection}
        />
        {settlement.wait.isOver && (
          <>
            <OffersSection settlement={settlement} />
            <PriceSection settlement={settlement} />
            <TermsSection {...{ settlement, invoiceRow, showInvoiceModel, showTipsModel }} />
            <MySectionBox>
              {productType ? <VirtualCardInfo {...{ productType, rechargeAccount }} /> : null}
            </MySectionBox>
            <MySectionBox>
              {!isFridge && <PaySelector ref={this.paySelector} onPaid={this.submission.onPaid} />}
            </MySectionBox>
          </>
        )}
      </View>
    )
  }

  private renderForm() {
    const { settlement, submission } = this
    const { store, hasOrderCode, isPreSale } = settlement
    const { showAddressBar } = this.state
    // An order that already has a code is at its second payment, otherwise the deposit is due. The
    // word reaches the pay bar for a pre-sale only.
    const part = hasOrderCode ? '尾款' : '定金'
    return (
      <>
        <NavigationBar
          title={hasOrderCode ? '确认订单' : '填写订单'}
          loading={store.isLoading}
          noLine
          style={showAddressBar ? styles.white : styles.clear}
        />
        <View style={styles.fill}>
          <ScrollView bounces={false} scrollEventThrottle={16} onScroll={this.onScroll}>
            {settlement.isCouponInit ? this.renderSections() : <Image source={skeleton} style={styles.skeleton} />}
          </ScrollView>
          <View style={[styles.pinned, submission.isBusy && styles.frozen]}>
            {showAddressBar && <AddressBar settlement={settlement} />}
          </View>
        </View>
        {store.order.hasPriceProtectService && <PriceProtectNotice />}
        <PayBar
          part={isPreSale ? part : undefined}
          amount={settlement.isCouponInit ? store.order.baseInfoPaymentPrice : undefined}
          enable={settlement.canPay && !submission.isBusy}
          onPress={() => submission.goToPay()}
        />
      </>
    )
  }

  /**
   * Takes the place of the form including its pay bar, so nothing can be ordered until a retry has
   * succeeded.
   */
  private renderFailure() {
    return (
      <>
        <NavigationBar title="填写订单" noLine style={styles.clear} />
        <LoadFailure onRetry={this.retry} />
      </>
    )
  }

  /**
   * Without a wanted invoice the editor gets undefined and not false or an empty value. It is
   * mounted just while it is open, so it starts from the current invoice each time.
   */
  private renderInvoiceEditor() {
    const { invoice, currentDefalutAddress } = this.settlement
    return (
      <InvoiceEditorDialog
        invoiceObj={(invoice.isWanted && invoice.invoiceForm) || undefined}
        invoiceAddressType={invoice.invoiceAddressType}
        otherAddressId={invoice.otherAddressId}
        currentAddress={currentDefalutAddress}
        editInvoiceForm={invoice.editInvoiceForm}
        hideOperation={() => this.showInvoiceModel(false)}
      />
    )
  }

  /**
   * The dialogs stand beside the form, not in it. They stay mounted when a failure replaces the
   * form, and their refs remain usable. Payment by code and through the selector end in the same
   * `onPaid`.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        {this.settlement.store.errorMsg ? this.renderFailure() : this.renderForm()}
        <MyMessageDialog ref={this.dialogs.messageDialog} canBackgroundDismiss={false} />
        <PreSaleRuleTip ref={this.preSaleRuleTip} confirms={this.acceptAndPay} />
        <QrPayDialog
          ref={this.qrPayDialog}
          instanceId={this.props.instanceId}
          onCancel={this.submission.onCancelPay}
          onPaid={this.submission.onPaid}
        />
        <PriceProtectPopup
          ref={this.priceProtectPopup}
          placeKey={placeKey.PREVIEW}
          onDismiss={() => this.priceProtectPopup.current?.hideBurying()}
        />
        {this.state.showInvoiceFlag && this.renderInvoiceEditor()}
      </View>
    )
  }
}

export default defineScene(SettlementPage, {
  own: ['couponData', 'rechargeAccount'],
  chosen: ['initialAddress', 'isEstimated', 'hasSubmitQualification']
})

/**
 * `pinned` lies over the form, so the address bar doesn't push the content down when it appears.
 * `frozen` blocks presses without changing the look.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  fill: { flex: 1 },
  white: { backgroundColor: Colors.white },
  clear: { backgroundColor: 'transparent' },
  pinned: { position: 'absolute', left: 0, right: 0 },
  frozen: { pointerEvents: 'none' },
  skeleton: { width: '100%', height: getPt(1036) }
})
