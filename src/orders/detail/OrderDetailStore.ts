import { action, computed, observable, observableRef } from 'mobx'
import { noteState } from '../../foundation/stores/changes'
import { latestGuard } from '../../foundation/stores/latest'
import { askOrder } from '../core/askOrder'
import { OrderOperationStore } from '../core/OrderOperationStore'
import { OrderTypeUtil } from '../core/OrderTypeUtil'
import { orderScreens } from '../core/orderScreens'
import type { OrderDetailConf } from '../core/orderStatusConfig'
import type { OrderDetailReply, OrderRecord } from '../orderRecords'
import { invoiceRows, paymentRows, priceRows } from './infoRows'

/** One order, and what can be done with it. */
export class OrderDetailStore extends OrderOperationStore {
  @observableRef accessor order: Partial<OrderDetailReply> = {}
  /** A load runs, or none has ended yet. */
  @observable accessor isLoading = true

  private readonly begin = latestGuard()

  @action async fetchOrderData(orderCode: string | number) {
    const isLatest = this.begin()
    this.isLoading = true
    const { kind, result, error } = await askOrder(orderCode)
    if (isLatest()) this.finish(result, kind === 'noReply' && error)
  }

  /** After a refusal all stays as it was. */
  @action private finish(order: OrderDetailReply | null | undefined, error: unknown) {
    this.isLoading = false
    if (error) this._handleError(error)
    if (!order) return
    this.order = order
    this._cleanError()
    noteState('orders', order.baseInfo.orderCode, order.baseInfo.displayStatus)
  }

  private get base(): Partial<OrderRecord> {
    return this.order.baseInfo ?? {}
  }

  @computed get orderStatusConf(): OrderDetailConf {
    const { baseInfo } = this.order
    return baseInfo ? orderScreens.detail.handler.getOrderStatus(baseInfo) : {}
  }

  get orderSkuList() {
    return this.base.skuInfoList ?? []
  }

  get orderGiftSkuList() {
    return this.base.giftInfoList ?? []
  }

  /** Goods that are rights of the membership. */
  get equalitySkuList() {
    return this.base.equalitySkuList ?? []
  }

  /** An order that isn't known yet counts as one: it has no address to show. */
  get isVirtualOrder() {
    return !this.order.baseInfo || OrderTypeUtil.isVirtualOrder(this.base.orderType)
  }

  get isRecharge() {
    return OrderTypeUtil.isRecharge(this.base)
  }

  @computed get orderAddress() {
    const { linkmanName, linkmanPhone, fullDivisionName, address } = this.base
    return { name: linkmanName, phone: linkmanPhone, fullDivisionName, address }
  }

  get showAddress() {
    return OrderTypeUtil.needShowAddressInfo(this.orderAddress)
  }

  get showBalanceAmountCouponTip() {
    return OrderTypeUtil.showBalanceAmountCouponTip(this.base.presaleOrderTip)
  }

  get orderPrice() {
    return priceRows(this.base)
  }

  get orderInvoice() {
    return invoiceRows(this.order)
  }

  get orderPayment() {
    return paymentRows(this.base)
  }
}
