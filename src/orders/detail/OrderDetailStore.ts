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
  /** Why the service doesn't show the order, in its own words. */
  @observable accessor refusal: string | undefined

  private readonly begin = latestGuard()

  @action async fetchOrderData(orderCode: string | number) {
    const isLatest = this.begin()
    this.isLoading = true
    const outcome = await askOrder(orderCode)
    if (isLatest()) this.finish(outcome)
  }

  /** For a look that nobody has asked for: a failure shows nothing and changes nothing. */
  async lookAgain(orderCode: string | number) {
    if (this.isLoading) return
    const isLatest = this.begin()
    const { result } = await askOrder(orderCode, { silent: true })
    if (result && isLatest()) this.show(result)
  }

  /** An order that is on show stays after a refusal. */
  @action private finish({ kind, result, desc, error }: Awaited<ReturnType<typeof askOrder>>) {
    this.isLoading = false
    if (result) return this.show(result)
    if (kind === 'refusal' && this.order.baseInfo) return
    this.refusal = desc
    this._handleError(error ?? 'no result')
  }

  @action private show(order: OrderDetailReply) {
    this.order = order
    this.refusal = undefined
    this._cleanError()
    noteState('orders', order.baseInfo.orderCode, order.baseInfo.displayStatus)
  }

  private get base(): Partial<OrderRecord> {
    return this.order.baseInfo ?? {}
  }

  get orderStatusConf(): OrderDetailConf {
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
