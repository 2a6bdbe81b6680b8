import { action, observableRef } from 'mobx'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import type { RequestOptions } from '../../../foundation/types'
import { Toast } from '../../../shell/overlay/Toast'
import { type PayResultReply, payInfoStatus, saysPaid } from '../payRecords'
import { askPayResult } from '../payService'
import { PayResultHandler, type PayResultType } from './PayResultHandler'

export type PayResultView = ReturnType<PayResultHandler['getInitData']> & { resultType: PayResultType }

export class PaymentResultStore extends BaseStore {
  private readonly handler = new PayResultHandler()
  @observableRef accessor view: PayResultView
  /** The pay service has said neither that the payment has come nor that it has failed. */
  isWaiting = false

  constructor(orderCode?: string, paymentPrice?: number | string) {
    super()
    this.view = { ...this.handler.getInitData(orderCode, paymentPrice), resultType: '' }
  }

  /** Asks once. About a refusal the shopper is told here; what no reply means is the page's to decide. */
  async getPayResult(busiCode?: string, options?: RequestOptions) {
    const { kind, result, desc } = await askPayResult(busiCode, options)
    if (kind === 'noReply') return 'unreachable'
    if (result) this.show(result)
    else if (!options?.silent) Toast.show(desc || '获取支付结果失败，请联系客服')
    return result ? 'read' : 'refused'
  }

  @action private show(result: PayResultReply) {
    const hasFailed = Number(result.payInfoStatus) === payInfoStatus.PAY_FAIL
    this.isWaiting = !hasFailed && !saysPaid(result)
    const status = this.handler.handleActualPayment(result, hasFailed ? '0' : this.view.actualPayment)
    this.view = { ...this.view, ...status, resultType: this.handler.getResultType() }
  }
}
