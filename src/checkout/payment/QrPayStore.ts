import { action, observable } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { noteChange } from '../../foundation/stores/changes'
import { latestGuard } from '../../foundation/stores/latest'
import { pause } from '../../foundation/util/pause'
import { serverNow } from '../../foundation/util/serverNow'
import { Toast } from '../../shell/overlay/Toast'
import type { PayingPlace } from './afterPayment'
import { type CashierReply, type PayHandOff, saysPaid } from './payRecords'
import { askPayResult, createPayOrder, RESULT_UNREACHABLE } from './payService'

const QrPayMethod = { WECHAT: 0, ALIPAY: 1 } as const
type Method = (typeof QrPayMethod)[keyof typeof QrPayMethod]

export const qrMethods = {
  [QrPayMethod.WECHAT]: { name: '微信', payCode: 'WX_NATIVE', other: QrPayMethod.ALIPAY },
  [QrPayMethod.ALIPAY]: { name: '支付宝', payCode: 'ALI_QR', other: QrPayMethod.WECHAT }
} as const

export type QrPayInfo = Pick<PayHandOff, 'orderCode' | 'orderType'> & CashierReply

interface Code {
  busiCode: string
  order: QrPayInfo
  place: PayingPlace
  /** On the server's clock. */
  endTime: number
  isPaid?: boolean
}

const POLL_PAUSE = 2000
/** A question that is still open then is asked again. */
const PATIENCE = 10_000

interface QrPayEvents {
  /** The code may have been closed by then. */
  onPaid(code: Code): void
  /** The order's time is up, and it hasn't been paid. */
  onExpired(order: QrPayInfo): void
}

/** Gets the code by which an order is paid with a phone, and asks until it has been. */
export class QrPayStore {
  @observable accessor payType: Method = QrPayMethod.WECHAT
  @observable accessor qrCodeVal: string | undefined
  @observable accessor isLoading = false
  private readonly begin = latestGuard()
  private code?: Code
  private timer?: ReturnType<typeof setTimeout>

  constructor(private readonly events: QrPayEvents) {}

  async getQRcode(order: QrPayInfo, place: PayingPlace) {
    const isCurrent = this.stop()
    this.draw(undefined, true)
    const { payType } = this
    const { payCode } = qrMethods[payType]
    const { orderCode, orderExpiredTime } = order
    const payOrder = await createPayOrder({ sourceChannel: appConf.sourceChannel, payType, payCode, orderCode })
    if (!isCurrent()) return
    this.draw(payOrder?.qrCodeUrl, false)
    if (!payOrder) return
    // The service has just taken the order: a time that is over or missing says nothing.
    const endTime = orderExpiredTime > serverNow() ? orderExpiredTime : Infinity
    this.code = { busiCode: payOrder.busiCode, order, place, endTime }
    await this.getPayResult(this.code, isCurrent)
  }

  @action switchMethod(order: QrPayInfo, place: PayingPlace) {
    this.payType = qrMethods[this.payType].other
    return this.getQRcode(order, place)
  }

  /**
   * Ends the attempt. Its code may have been paid a moment ago, so that is asked once more. Answers the test whether no
   * attempt has begun or ended since.
   */
  stop() {
    const { code } = this
    this.forget()
    if (code) this.askOnceMore(code)
    return this.begin()
  }

  private forget() {
    clearTimeout(this.timer)
    this.code = undefined
  }

  private async getPayResult(code: Code, isCurrent: () => boolean, hasTold = false) {
    const isLast = serverNow() >= code.endTime
    const reply = await Promise.race([askPayResult(code.busiCode, { silent: true }), pause(PATIENCE)])
    if (saysPaid(reply?.result)) return this.finish(code)
    if (!isCurrent()) return
    if (isLast) {
      this.forget()
      return this.events.onExpired(code.order)
    }
    const isLost = !reply || reply.kind === 'noReply'
    if (isLost && !hasTold) Toast.show(RESULT_UNREACHABLE)
    this.timer = setTimeout(() => this.getPayResult(code, isCurrent, hasTold || isLost), POLL_PAUSE)
  }

  private async askOnceMore(code: Code) {
    const { kind, result } = await askPayResult(code.busiCode, { silent: true })
    if (saysPaid(result)) this.finish(code)
    // Nobody knows whether it was paid.
    else if (kind === 'noReply') noteChange('orders')
  }

  private finish(code: Code) {
    if (code.isPaid) return
    code.isPaid = true
    if (code === this.code) this.forget()
    this.events.onPaid(code)
  }

  @action private draw(code: string | undefined, isLoading: boolean) {
    this.qrCodeVal = code
    this.isLoading = isLoading
  }
}
