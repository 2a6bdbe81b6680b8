/*
 * Checks an order for the fields that its way of paying needs, hands it to the host and sorts the
 * answer into the success or failure callback. A type other than ALI_APP is treated as WeChat, and
 * an incomplete order ends in a toast without either callback.
 */
import type { HostPayResult, HostRecord } from '../../toolkit/hostModules'
import { NativeInterface } from '../bridge/NativeInterface'
import { parseHostRecord } from '../bridge/parseHostRecord'
import { HintImpl } from './HintImpl'
import { AbstractPay, PayInjector, type PayRequest } from './points'

const PAID = ['0', '9000']

export class PayImpl extends AbstractPay {
  static override pay({ type, successCB, failCB, ...order }: PayRequest) {
    const finish = (answer: HostRecord<HostPayResult>) => {
      const result = parseHostRecord(answer)
      // Compared as text, so 0 and '0' both count as paid. A result without errNo becomes
      // 'undefined' and goes to failCB.
      if (PAID.includes(String(result?.errNo))) successCB?.(result)
      else failCB?.(result)
    }
    const { sign, partnerid, prepayid, noncestr, timestamp, packageStr } = order
    if (type === 'ALI_APP') {
      if (!sign) return HintImpl.toast('支付宝支付入参错误')
      return NativeInterface.aliPay(sign, finish)
    }
    if (!sign || !partnerid || !prepayid || !noncestr || !timestamp || !packageStr)
      return HintImpl.toast('微信支付入参错误')
    NativeInterface.wechatPay(partnerid, prepayid, noncestr, timestamp, packageStr, sign, finish)
  }
}

PayInjector.inject(PayImpl)
