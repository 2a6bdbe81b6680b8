/*
 * Runs an order operation for a screen, which starts it by calling `run` through a ref. The
 * screen's handler supplies a hint, `confirm` turns it into a dialog or goes straight on, and
 * `operate` hands the order to the store. The store's answer then decides on follow-up, reload and
 * toast. What differs between screens, such as the field with the goods or the report keys, comes
 * from `screen`. Dialogs are opened through refs, and those with changing content get it from the
 * state first.
 */
import { Component, createRef } from 'react'
import { showPayPopup } from '../../checkout/payment/PayPopup'
import { QrPayDialog } from '../../checkout/payment/QrPayDialog'
import { PriceProtectPopup, type PriceProtectServiceInfo } from '../../coupons/priceProtect/PriceProtectPopup'
import { ask } from '../../kit/modal/ask'
import { CheckBoxPickerDialog, type ChoiceItem } from '../../kit/modal/CheckBoxPickerDialog'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { NewStatisticsEvent, reportClick, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import type { OrderRecord, OrderSkuRecord } from '../orderRecords'
import { BuyAgainDialog } from './BuyAgainDialog'
import { joinSpecs } from './joinSpecs'
import type { OperationAnswer, OperationParams, OrderOperationStore } from './OrderOperationStore'
import type { OperationHint } from './operationHints'
import { OperationOrderObj, OperationOrderSkuObj, type OperationType } from './orderOperations'
import type { OrderScreen } from './orderScreens'

interface OrderOperationFlowProps {
  screen: OrderScreen
  store: OrderOperationStore
  /** What only this screen does after an operation has gone through. */
  followUps?: Partial<Record<OperationType, () => void>>
  onPriceProtectApply?: () => void
}

interface OrderOperationFlowState {
  /**
   * `proceed` waits here while the reasons are open, because the answer comes through
   * `onReasonsPress` and not through a promise.
   */
  choice?: { title: string; reasons: ChoiceItem[]; proceed: (params: OperationParams) => void }
  stillSold: OperationOrderSkuObj[]
}

const buyAgainButtons = [{ title: '我再想想' }, { title: '加入购物车' }]

/** Takes an operation from the press to its end: hint, report, dialog, call, follow-up. It draws only its dialogs. */
export class OrderOperationFlow extends Component<OrderOperationFlowProps, OrderOperationFlowState> {
  override state: OrderOperationFlowState = { stillSold: [] }

  private readonly reasons = createRef<CheckBoxPickerDialog>()
  private readonly buyAgain = createRef<BuyAgainDialog>()
  private readonly qrPay = createRef<QrPayDialog>()
  private readonly priceProtect = createRef<PriceProtectPopup>()
  /** An impatient second press would fill the cart twice, or be refused after the first has gone through. */
  private readonly running = new Set<string>()

  /** `reload` is called when the order has changed. The lists hear of it by themselves. */
  run(type: OperationType, order: OrderRecord, reload?: () => void) {
    // The press is reported whatever the hint says, so operations that are refused or called off
    // afterwards are counted too.
    const hint = this.props.screen.handler.showHintBeforeOperation(type, order)
    this.report(type, order)
    this.confirm(hint, async (params) => {
      const answer = await this.operate(type, order, params)
      // The answer is undefined when the same operation is still running or the store has nothing
      // to add. Follow-ups open pages and dialogs, so they need the shopper to be on this screen
      // still; reload and toast don't.
      if (answer?.ok && this.props.store.isOnTop()) this.followUp(type, order, answer)
      if (answer?.refresh) reload?.()
      if (answer?.msg) Toast.show(answer.msg)
    })
  }

  showPriceProtectPopup(info: PriceProtectServiceInfo, { orderId }: OrderRecord, { skuId }: OrderSkuRecord) {
    reportClick(this.props.screen.priceProtect.clickKey, { sku_id: skuId, order_id: String(orderId) })
    this.priceProtect.current?.show(info, { skuId })
  }

  /**
   * The goods lie in different fields of a list order and a detail order, and `screen.lines` names
   * the right one.
   */
  private linesOf(order: OrderRecord) {
    return order[this.props.screen.lines] ?? []
  }

  private report(type: OperationType, order: OrderRecord) {
    const { clickKeys } = this.props.screen
    const goods_info = this.linesOf(order).map(({ skuId, quantity }) => ({ skuid: skuId, quantity }))
    // Only a payment carries its goods. For other types the spread of false adds nothing.
    const value = { order_id: order.orderId, ...(type === 'PAY' && { goods_info }) }
    if (type in clickKeys) statisticsReporter.report(new NewStatisticsEvent(clickKeys[type], 'click', null, value))
  }

  /**
   * Without an alert, only `canOperate: true` goes on. With one, a list of reasons opens the
   * picker, and `canOperate: false` leaves just a button to acknowledge. Otherwise the shopper is
   * asked, and `canOperate: true` takes away the "no" button. So `{ alert }` alone, as for DELETE,
   * gives a question with both buttons.
   */
  private async confirm({ alert, alertList, canOperate }: OperationHint, proceed: (params?: OperationParams) => void) {
    if (!alert) {
      if (canOperate) proceed()
    } else if (alertList?.length) {
      // The picker is shown in the callback of `setState`, when it already has the new title and
      // reasons.
      this.setState({ choice: { title: alert, reasons: alertList, proceed } }, () => this.reasons.current?.show())
    } else if (canOperate === false) {
      ask(alert, { yes: '我知道了', no: null })
    } else if (await ask(alert, canOperate ? { no: null } : {})) proceed()
  }

  /**
   * Index 1 confirms, and any other button only closes. Confirming without a choice leaves the
   * picker open. The key becomes a string, so that a key of 0 arrives as "0" and passes the
   * store's check for a missing reason.
   */
  private readonly onReasonsPress = (index: number, [chosen]: ChoiceItem[]) => {
    if (index === 1 && !chosen) return Toast.show('请选择')
    this.reasons.current?.hide()
    if (index === 1) this.state.choice?.proceed({ reason: String(chosen?.key) })
  }

  private async operate(type: OperationType, order: OrderRecord, params?: OperationParams) {
    const { screen, store } = this.props
    const { orderCode, createdTime, payTime } = order
    // The key joins type and order, so only the same operation on the same order is held back.
    const key = `${type} ${orderCode}`
    if (this.running.has(key)) return undefined
    const lines = this.linesOf(order).map((line) => {
      const { skuId, quantity, name, imgUrl, specifications } = line
      return new OperationOrderSkuObj(
        skuId,
        quantity,
        name,
        imgUrl,
        joinSpecs(specifications),
        line[screen.price],
        line.type
      )
    })
    this.running.add(key)
    try {
      // The `await` matters: without it `finally` would free the key before the call has ended.
      // The key is freed after a failure as well, so the shopper can try again.
      return await store.orderOperate(type, new OperationOrderObj(orderCode, lines, createdTime, payTime), params)
    } finally {
      this.running.delete(key)
    }
  }

  private followUp(type: OperationType, order: OrderRecord, { payInfo }: OperationAnswer) {
    const { orderCode, createdTime, payTime, orderId } = order
    switch (type) {
      case 'LOGISTICS':
        return NavigationHelper.open('PackageListPage', { orderCode, createdTime, payTime, orderId })
      case 'PAY':
        // On the refrigerator the store keeps the payment data and answers without it, which leads
        // to the code dialog. Elsewhere the answer carries it to the popup.
        return payInfo ? showPayPopup(payInfo) : this.qrPay.current?.show(this.props.store.payInfo)
      case 'BUY_AGAIN':
        return this.controlShopCart()
      case 'COMMENT':
      case 'COMMENT_AGAIN':
      case 'COMMENT_DETAIL':
        return this.gotoComment(type, order)
      default:
        return this.props.followUps?.[type]?.()
    }
  }

  /**
   * Reached only when some goods can't be bought any more, since the store fills the cart itself
   * when all are still sold. With two of three left, those two are offered; with none left, there
   * is just a message.
   */
  private controlShopCart() {
    const stillSold = this.props.store.realCartLists
    if (stillSold.length > 0) this.setState({ stillSold }, () => this.buyAgain.current?.show())
    else ask('订单中的商品都卖光了，再看看', { no: null })
  }

  private readonly onBuyAgainPress = (index: number) => {
    this.buyAgain.current?.hide()
    // The lines come from the state, so what goes into the cart is what the dialog showed.
    if (index === 1) this.props.store.buyAgain(this.state.stillSold)
  }

  /**
   * Goods from `equalitySkuList` count as well: one line of the order and one from there make two,
   * which opens the product list whatever the type. A single line goes straight to its comment or
   * to the form, and an order without lines opens nothing.
   */
  private gotoComment(type: OperationType, order: OrderRecord) {
    const { orderId, orderCode, equalitySkuList } = order
    const lines = [...this.linesOf(order), ...(equalitySkuList ?? [])]
    const [line] = lines
    if (!line) return
    if (lines.length > 1) NavigationHelper.open('CommentProductListPage', { orderId, orderCode, skuInfoData: lines })
    else if (type === 'COMMENT_DETAIL') NavigationHelper.open('CommentDetailPage', { orderId, skuId: line.skuId })
    else NavigationHelper.open('CommentFormPage', { orderId, skuId: line.skuId, skuInfoData: line })
  }

  /**
   * The dialogs are mounted from the start, even without content, so that their refs are set when
   * an operation needs them.
   */
  override render() {
    const { screen, onPriceProtectApply } = this.props
    const { choice, stillSold } = this.state
    return (
      <>
        <CheckBoxPickerDialog
          ref={this.reasons}
          title={choice?.title}
          data={choice?.reasons ?? []}
          buttons={screen.reasonButtons}
          onPress={this.onReasonsPress}
        />
        <BuyAgainDialog
          ref={this.buyAgain}
          title="部分商品已卖光了，请将以下商品加入购物车"
          data={stillSold}
          buttons={buyAgainButtons}
          onPress={this.onBuyAgainPress}
        />
        <QrPayDialog ref={this.qrPay} />
        <PriceProtectPopup
          ref={this.priceProtect}
          placeKey={screen.priceProtect.placeKey}
          buttonPress={onPriceProtectApply}
          onDismiss={() => this.priceProtect.current?.hideBurying()}
        />
      </>
    )
  }
}
