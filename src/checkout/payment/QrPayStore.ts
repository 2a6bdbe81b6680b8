import { action, observable } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { latestGuard } from '../../foundation/stores/latest'
import { Toast } from '../../shell/overlay/Toast'
import { payInfoStatus } from './payRecords'
import { askPayResult, createPayOrder, RESULT_UNREACHABLE } from './payService'

const QrPayMethod = { WECHAT: 0, ALIPAY: 1 } as const
type Method = (typeof QrPayMethod)[keyof typeof QrPayMethod]

export const qrMethods = {
  [QrPayMethod.WECHAT]: { name: '微信', payCode: 'WX_NATIVE', other: QrPayMethod.ALIPAY },
  [QrPayMethod.ALIPAY]: { name: '支付宝', payCode: 'ALI_QR', other: QrPayMethod.WECHAT }
} as const

const POLL_PAUSE = 2000

/** Gets the code by which an order is paid with a phone, and asks until it has been. Only the newest code counts. */
export class QrPayStore {
  @observable accessor payType: Method = QrPayMethod.WECHAT
  @observable accessor qrCodeVal: string | undefined
  @observable accessor isLoading = false
  private readonly begin = latestGuard()
  private timer?: ReturnType<typeof setTimeout>

  constructor(private readonly onPaid: (busiCode: string) => void) {}

  async getQRcode(orderCode?: string) {
    const isCurrent = this.stop()
    this.draw(undefined, true)
    const { payType } = this
    const { payCode } = qrMethods[payType]
    const payOrder = await createPayOrder({ sourceChannel: appConf.sourceChannel, payType, payCode, orderCode })
    if (!isCurrent()) return
    this.draw(payOrder?.qrCodeUrl, false)
    if (payOrder) await this.getPayResult(payOrder.busiCode, isCurrent)
  }

  @action switchMethod(orderCode?: string) {
    this.payType = qrMethods[this.payType].other
    return this.getQRcode(orderCode)
  }

  /** Ends the attempt, also for replies that are on their way. Answers the test whether none has begun or ended since. */
  stop() {
    clearTimeout(this.timer)
    return this.begin()
  }

  private async getPayResult(busiCode: string, isCurrent: () => boolean) {
    const { kind, result } = await askPayResult(busiCode)
    if (!isCurrent()) return
    if (result?.payInfoStatus === payInfoStatus.PAY_SUCCESS) this.onPaid(busiCode)
    else if (result || kind === 'refusal')
      this.timer = setTimeout(() => this.getPayResult(busiCode, isCurrent), POLL_PAUSE)
    else Toast.show(RESULT_UNREACHABLE)
  }

  @action private draw(code: string | undefined, isLoading: boolean) {
    this.qrCodeVal = code
    this.isLoading = isLoading
  }
}
