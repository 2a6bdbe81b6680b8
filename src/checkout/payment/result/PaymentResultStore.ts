import { action, observableRef } from 'mobx'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { Toast } from '../../../shell/overlay/Toast'
import type { PayResultReply } from '../payRecords'
import { askPayResult } from '../payService'
import { PayResultHandler, type PayResultType } from './PayResultHandler'

export type PayResultView = ReturnType<PayResultHandler['getInitData']> & { resultType: PayResultType }

export class PaymentResultStore extends BaseStore {
  private readonly handler = new PayResultHandler()
  @observableRef accessor view: PayResultView

  constructor(orderCode?: string, paymentPrice?: number | string) {
    super()
    this.view = { ...this.handler.getInitData(orderCode, paymentPrice), resultType: '' }
  }

  /** Asks once. About a refusal the shopper is told here; what no reply means is the page's to decide. */
  async getPayResult(busiCode?: string) {
    const { kind, result, desc } = await askPayResult(busiCode)
    if (kind === 'noReply') return 'unreachable'
    if (result) this.show(result)
    else Toast.show(desc || '获取支付结果失败，请联系客服')
    return result ? 'read' : 'refused'
  }

  @action private show(result: PayResultReply) {
    this.view = { ...this.view, ...this.handler.handleActualPayment(result), resultType: this.handler.getResultType() }
  }
}
