import type { CashierReply } from '../../checkout/payment/payRecords'
import { isFridge } from '../../foundation/bridge/callHost'
import { goodsTypes } from '../../foundation/enums/OrderEnums'
import { productStatus } from '../../foundation/enums/ProductEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { type Outcome, outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { noteChange, outcomeOfChange } from '../../foundation/stores/changes'
import type { ServerReply } from '../../foundation/types'
import { sameId } from '../../foundation/util/ids'
import { pause } from '../../foundation/util/pause'
import { callHotline } from '../../kit/modal/callHotline'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { device } from '../../toolkit/device'
import { OperationOrderObj, OperationOrderSkuObj, type OperationType } from './orderOperations'

declare global {
  interface ApiResults {
    QUERY_SKU_BASICINFO: { id: number; stock: number; status: number }[] | null
  }
}

export interface OperationAnswer {
  /** It went through, or the screen may carry on. */
  ok: boolean
  /** For a toast. */
  msg?: string
  /** The order has changed. */
  refresh?: boolean
  /** For the payment popup. The refrigerator finds its own in the store. */
  payInfo?: CashierReply & { orderCode: string }
}

export interface OperationParams {
  /** The key of the reason for a cancellation. */
  reason?: string
}

function checkOperand(order: unknown) {
  if (!(order instanceof OperationOrderObj)) throw '请使用OperationOrderObj实例进行订单操作'
  if (!order.orderSkuInfoList.every((line) => line instanceof OperationOrderSkuObj))
    throw 'OperationOrderObj的orderSkuInfoList请使用OperationOrderSkuObj实例'
}

/** Carries out what a shopper does with an order, for list and detail. */
export class OrderOperationStore extends BaseStore {
  /** The goods of the last "buy again" that are still sold, where some are not. */
  realCartLists: OperationOrderSkuObj[] = []
  /** What the refrigerator's code is to pay. */
  payInfo?: OperationAnswer['payInfo']

  /** `isOnTop` tells whether the shopper is still on the screen that owns the store. */
  constructor(readonly isOnTop: () => boolean) {
    super()
  }

  /** Answers nothing where the screen has nothing left to do. */
  async orderOperate(
    type: OperationType,
    order: OperationOrderObj,
    { reason }: OperationParams = {}
  ): Promise<OperationAnswer | undefined> {
    checkOperand(order)
    const { orderCode } = order
    switch (type) {
      case 'PAY':
        return this.askCashier(orderCode)
      case 'PRE_SALE_PAY':
        NavigationHelper.open('GroupPurchaseOrderPreview', { orderCode })
        return undefined
      case 'CANCEL':
        if (!reason) return { ok: false, msg: '请选择取消原因' }
        return this.change(httpClient.put(ApiCatalog.CANCEL_ORDER, { cancelReason: reason }, { orderCode }), '取消成功')
      case 'CONFIRM_RECEIVED':
        return this.change(httpClient.post(ApiCatalog.CONFIRM_RECEIVE, { orderCode }), '收货成功')
      case 'DELETE':
        return this.change(httpClient.post(ApiCatalog.DELETE_ORDER, { orderCode }), '删除成功')
      case 'BUY_AGAIN':
        return this.beforeBuyAgain(order)
      case 'REMIND_DELIVERY': {
        const uncover = showGlobalLoading()
        await pause(1000)
        uncover()
        return { ok: true, msg: '提醒成功，请耐心等待' }
      }
      case 'CALL_ASSISTANCE':
        callHotline()
        return undefined
      case 'DELAY_DELIVERY':
        return undefined
      default:
        return { ok: true }
    }
  }

  /** Puts the lines into the cart and opens it. Only a failure is answered. */
  async buyAgain(lines: OperationOrderSkuObj[]): Promise<OperationAnswer | undefined> {
    const items = lines.map(({ skuId, quantity }) => ({ skuId, quantity }))
    const { ok, desc } = await outcomeOf(httpClient.post(ApiCatalog.BUY_AGAIN(), {}, items))
    if (!ok) return { ok, msg: desc }
    Toast.show('已添加至购物车')
    // An iPhone can't slide a screen in while a dialog is closing.
    await pause(device.os === 'ios' ? 300 : 0)
    if (this.isOnTop())
      NavigationHelper.popTo('ShoppingCartPage', null, undefined, () => NavigationHelper.open('ShoppingCartPage'))
    return undefined
  }

  private async beforeBuyAgain({ orderSkuInfoList }: OperationOrderObj): Promise<OperationAnswer | undefined> {
    this.realCartLists = []
    const lines = orderSkuInfoList.filter(({ type }) => type === goodsTypes.PHYSICAL)
    const body = { skuIds: lines.map(({ skuId }) => skuId) }
    const { result } = await outcomeOf(
      httpClient.post(ApiCatalog.QUERY_SKU_BASICINFO, {}, body, { check: checkRecords })
    )
    if (!result) return undefined
    const onSale = result.filter(({ stock, status }) => stock !== 0 && status === productStatus.HOT_SALE)
    const left = lines.filter(({ skuId }) => onSale.some(({ id }) => sameId(id, skuId)))
    if (left.length === lines.length) return this.buyAgain(lines)
    this.realCartLists = left
    return { ok: true }
  }

  private async askCashier(orderCode: string): Promise<OperationAnswer> {
    const outcome = await outcomeOf(httpClient.get(ApiCatalog.ACCESS_TO_CASH_REGISTER(orderCode)))
    const { envelope } = outcome
    const isPaid = Boolean(envelope && 'paymentResult' in envelope && envelope.paymentResult)
    // It has been paid or closed since the screen showed it.
    const refresh = isPaid || outcome.kind === 'refusal'
    if (refresh) noteChange('orders')
    if (isPaid) return { ok: false, msg: '该订单已支付过', refresh }
    if (!outcome.ok) return { ...this.failure(outcome), refresh }
    const { paymentPrice, orderExpiredTime } = outcome.envelope
    const payInfo = { orderCode, paymentPrice, orderExpiredTime }
    if (!isFridge) return { ok: true, payInfo }
    this.payInfo = payInfo
    return { ok: true }
  }

  private async change(call: Promise<ServerReply>, msg: string): Promise<OperationAnswer> {
    const outcome = await outcomeOfChange('orders', call)
    if (!outcome.ok) return this.failure(outcome)
    return { ok: true, msg, refresh: true }
  }

  private failure({ kind, desc, error }: Outcome): OperationAnswer {
    if (kind === 'noReply') this._handleError(error)
    return { ok: false, msg: desc }
  }
}
