import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
import type { HostPayResult, HostRecord } from '../../toolkit/hostModules'
import type { PayOrderReply } from './payRecords'

/** How an attempt to pay ended. Why one was `notStarted` the shopper has been told. */
export type PayOutcome =
  { kind: 'paid'; busiCode: string } | { kind: 'cancelled' | 'failed' | 'unreadable' | 'notStarted'; errMsg?: string }

const PAID = ['0', '9000']
const CANCELLED = '-2'

function readHostAnswer(answer: HostRecord<HostPayResult>, busiCode: string): PayOutcome {
  const result = parseHostRecord(answer)
  if (!result) return { kind: 'unreadable' }
  const errNo = String(result.errNo)
  if (PAID.includes(errNo)) return { kind: 'paid', busiCode }
  return { kind: errNo === CANCELLED ? 'cancelled' : 'failed', errMsg: result.errMsg }
}

/** Hands a pay order to the host's Alipay or WeChat Pay and waits until the shopper is back. */
export function payThroughHost(payCode: string | undefined, payOrder: PayOrderReply) {
  const {
    busiCode,
    sign = '',
    partnerid = '',
    prepayid = '',
    noncestr = '',
    timestamp = '',
    packageStr = ''
  } = payOrder
  const isAlipay = payCode === 'ALI_APP'
  return new Promise<PayOutcome>((resolve) => {
    const hear = (answer: HostRecord<HostPayResult>) => resolve(readHostAnswer(answer, busiCode))
    if (isAlipay) NativeInterface.aliPay(sign, hear)
    else NativeInterface.wechatPay(partnerid, prepayid, noncestr, timestamp, packageStr, sign, hear)
    // A host that can't pay has shown its notice, and will never answer.
    const ability = isAlipay ? AbilityId.CALL_ALIPAY : AbilityId.CALL_WECHATPAY
    if (!AbilityTable.checkAbility(ability)) resolve({ kind: 'notStarted' })
  })
}

/** What the shopper is told about a payment that the host didn't complete. */
export function reasonOf({ kind, errMsg }: Exclude<PayOutcome, { kind: 'paid' }>, isGroup: boolean) {
  if (kind === 'notStarted') return undefined
  return kind === 'cancelled' && !isGroup ? '已取消支付' : errMsg || '支付失败'
}
