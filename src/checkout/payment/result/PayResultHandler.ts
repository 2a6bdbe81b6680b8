import { figureText } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { type PayResultReply, payInfoStatus, saysPaid } from '../payRecords'

const UNKNOWN = '--'

const statusTexts: Record<number, string | undefined> = {
  [payInfoStatus.WAIT_PAY]: '待支付',
  [payInfoStatus.PAY_FAIL]: '支付失败',
  [payInfoStatus.PAY_SUCCESS]: '支付成功'
}

/** Empty until a result has been read. A payment that still waits counts as failed. */
export type PayResultType = 'success' | 'fail' | ''

/** Turns what the pay service says about a payment into the words of the result page. */
export class PayResultHandler {
  readonly logicObj: { orderCode?: string; payStatusText: string; resultType: PayResultType } = {
    payStatusText: '',
    resultType: ''
  }

  /** The status is left out until it has been read. The amount is the one that the shopper has confirmed. */
  getInitData(orderCode?: string, paymentPrice?: number | string) {
    this.logicObj.orderCode = orderCode
    return {
      paySuccessImg: pictures.paySuccess,
      payStatusText: this.logicObj.payStatusText,
      actualPayment: paymentPrice == null ? UNKNOWN : figureText(Number(paymentPrice)),
      safeMessageImg: pictures.paySafety,
      safeMessageTitle: '安全提醒：',
      safeMessage: '澜朵不会通过任何非官方电话、QQ、微信与你联系，也不会要求您点击链接进行退款或取消订单。'
    }
  }

  /** `known` stays until the pay service says what it has received. */
  handleActualPayment(result?: PayResultReply | null, known = UNKNOWN) {
    const payStatusText = result ? (statusTexts[result.payInfoStatus] ?? '处理中') : UNKNOWN
    this.logicObj.payStatusText = payStatusText
    this.logicObj.resultType = saysPaid(result) ? 'success' : 'fail'
    return { payStatusText, actualPayment: result?.respAmount ? figureText(result.respAmount / 100) : known }
  }

  getResultType() {
    return this.logicObj.resultType
  }

  getOrderCode() {
    return this.logicObj.orderCode
  }
}
