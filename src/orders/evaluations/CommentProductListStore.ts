import { action, observable, observableRef } from 'mobx'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import { askOrder } from '../core/askOrder'
import type { OrderSkuRecord } from '../orderRecords'
import { linesOf } from './orderLines'

/** The lines of one order, each with how far it has been evaluated. */
export class CommentProductListStore extends BaseStore {
  /** Without a value until the first load. */
  @observable accessor isLoading: boolean | undefined
  @observableRef accessor orderSkuList: OrderSkuRecord[] = []
  orderId?: number

  private readonly begin = latestGuard()

  @action async fetchOrderData(orderCode: string) {
    const isLatest = this.begin()
    this.isLoading = true
    const outcome = await askOrder(orderCode)
    if (isLatest()) this.finish(outcome)
  }

  /** A refusal leaves the lines as they were. */
  @action private finish({ kind, result, error }: Awaited<ReturnType<typeof askOrder>>) {
    this.isLoading = false
    if (kind === 'noReply') this._handleError(error)
    if (!result) return
    this.orderSkuList = linesOf(result.baseInfo)
    this.orderId = result.baseInfo.orderId
    this._cleanError()
  }
}
