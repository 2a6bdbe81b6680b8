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
  timer?: ReturnType<typeof setTimeout>
}

const POLL_PAUSE = 2000
/** A question that is still open then is asked again. */
const PATIENCE = 10_000

interface QrPayEvents {
  /** The code may have been closed by then. */
  onPaid(code: Code): void
  /** The order's time is up, and none of its codes has been paid. */
  onExpired(order: QrPayInfo): void
}

/** Gets the code by which an order is paid with a phone, and asks until it has been. */
export class QrPayStore {
  @observable accessor payType: Method = QrPayMethod.WECHAT
  @observable accessor qrCodeVal: string | undefined
  @observable accessor isLoading = false
  private readonly begin = latestGuard()
  /** All since the dialog opened: the first may have been scanned before the shopper switched to the other method. */
  private codes: Code[] = []
  private hasToldOfLoss = false

  constructor(private readonly events: QrPayEvents) {}

  async getQRcode(order: QrPayInfo, place: PayingPlace) {
    const isCurrent = this.begin()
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
    const code = { busiCode: payOrder.busiCode, order, place, endTime }
    this.codes.push(code)
    await this.getPayResult(code)
  }

  @action switchMethod(order: QrPayInfo, place: PayingPlace) {
    this.payType = qrMethods[this.payType].other
    return this.getQRcode(order, place)
  }

  /** Its codes may have been paid a moment ago, so that is asked once more. */
  stop() {
    this.begin()
    for (const code of this.forget()) this.askOnceMore(code)
  }

  private forget() {
    const { codes } = this
    for (const { timer } of codes) clearTimeout(timer)
    this.codes = []
    this.hasToldOfLoss = false
    return codes
  }

  private async getPayResult(code: Code) {
    const isLast = serverNow() >= code.endTime
    const reply = await Promise.race([askPayResult(code.busiCode, { silent: true }), pause(PATIENCE)])
    if (saysPaid(reply?.result)) return this.finish(code)
    if (!this.codes.includes(code)) return
    if (isLast) {
      this.forget()
      return this.events.onExpired(code.order)
    }
    if (!reply || reply.kind === 'noReply') this.tellOfLoss()
    code.timer = setTimeout(() => this.getPayResult(code), POLL_PAUSE)
  }

  private tellOfLoss() {
    if (!this.hasToldOfLoss) Toast.show(RESULT_UNREACHABLE)
    this.hasToldOfLoss = true
  }

  private async askOnceMore(code: Code) {
    const { kind, result } = await askPayResult(code.busiCode, { silent: true })
    if (saysPaid(result)) this.finish(code)
    // Nobody knows whether it was paid.
    else if (kind === 'noReply') noteChange('orders')
  }

  private finish(code: Code) {
    this.forget()
    this.events.onPaid(code)
  }

  @action private draw(code: string | undefined, isLoading: boolean) {
    this.qrCodeVal = code
    this.isLoading = isLoading
  }
}
