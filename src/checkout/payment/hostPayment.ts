import { AbilityId } from '../../foundation/bridge/AbilityId'
import { AbilityTable } from '../../foundation/bridge/AbilityTable'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
import { pause } from '../../foundation/util/pause'
import { isCovered } from '../../shell/frontView'
import { appState } from '../../toolkit/appState'
import { deviceEvents } from '../../toolkit/events'
import type { HostPayResult, HostRecord } from '../../toolkit/hostModules'
import { type PayOrderReply, payInfoStatus, saysPaid } from './payRecords'
import { askPayResult } from './payService'

/** How an attempt to pay ended. Why one was `notStarted` the shopper has been told. */
export interface PayOutcome {
  kind: 'paid' | 'cancelled' | 'failed' | 'unreadable' | 'notStarted'
  errMsg?: string
  /** The pay service may still hear of the payment. */
  mayFollow?: boolean
}

const PAID = ['0', '9000']
const CANCELLED = '-2'

/** How long the shop waits for the payment app's answer while the shopper looks at the shop. */
const PATIENCE = 3000
/** And then for the pay service's. */
const LAST_PATIENCE = 1000
/** It may hear of a payment after the shopper is back, so it is asked again after each of these. */
export const LATER = [3000, 5000, 10_000, 30_000]

function readHostAnswer(answer: HostRecord<HostPayResult>): PayOutcome {
  const result = parseHostRecord(answer)
  if (!result) return { kind: 'unreadable' }
  const errNo = String(result.errNo)
  if (PAID.includes(errNo)) return { kind: 'paid' }
  return { kind: errNo === CANCELLED ? 'cancelled' : 'failed', errMsg: result.errMsg }
}

/** Calls once the shop has been in front for that long. Answers the way to stop it. */
function whenInFrontFor(milliseconds: number, run: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const follow = () => {
    clearTimeout(timer)
    if (appState.current === 'active' && !isCovered(NativeInterface.getIdentifier()))
      timer = setTimeout(run, milliseconds)
  }
  const subscriptions = [
    appState.addListener(follow),
    deviceEvents.addListener(EventNames.RN_VIEW_WILL_DISAPPEAR, follow),
    deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, follow)
  ]
  follow()
  return () => {
    clearTimeout(timer)
    for (const subscription of subscriptions) subscription.remove()
  }
}

/** A field without a value would reach the payment app as the word "null". */
const text = (field?: string | null) => field ?? ''

/**
 * Hands a pay order to the host's Alipay or WeChat Pay and waits until the shopper is back. Some payment apps say nothing
 * to who returns by the task switcher, or report a failure when only their line to the bank was lost: so the pay service
 * is asked before the attempt ends. `onPaid` is called for a payment that is told later, too.
 */
export function payThroughHost(payCode: string | undefined, payOrder: PayOrderReply, onPaid: () => void) {
  const isAlipay = payCode === 'ALI_APP'
  const { sign, partnerid, prepayid, noncestr, timestamp, packageStr } = payOrder
  return new Promise<PayOutcome>((resolve) => {
    const end = (outcome: PayOutcome) => {
      stopWaiting()
      if (outcome.kind === 'paid') onPaid()
      resolve(outcome)
    }
    /** Answers whether the pay service knows how the payment has ended. */
    const askPayService = async (unpaid: PayOutcome = { kind: 'failed' }) => {
      const { result } = await askPayResult(payOrder.busiCode, { silent: true })
      const hasFailed = Number(result?.payInfoStatus) === payInfoStatus.PAY_FAIL
      if (saysPaid(result)) end({ kind: 'paid' })
      else if (hasFailed) end(unpaid)
      return saysPaid(result) || hasFailed
    }
    const endUnpaid = async (told?: PayOutcome) => {
      stopWaiting()
      if (await Promise.race([askPayService(told), pause(LAST_PATIENCE)])) return
      end({ ...(told ?? { kind: 'failed', errMsg: '暂未收到支付结果' }), mayFollow: true })
      for (const time of LATER) {
        await pause(time)
        if (await askPayService()) return
      }
    }
    const stopWaiting = whenInFrontFor(PATIENCE, endUnpaid)
    const hear = (answer: HostRecord<HostPayResult>) => {
      const outcome = readHostAnswer(answer)
      if (outcome.kind === 'paid' || outcome.kind === 'cancelled') end(outcome)
      else endUnpaid(outcome)
    }
    if (isAlipay) NativeInterface.aliPay(text(sign), hear)
    else
      NativeInterface.wechatPay(
        text(partnerid),
        text(prepayid),
        text(noncestr),
        text(timestamp),
        text(packageStr),
        text(sign),
        hear
      )
    // A host that can't pay has shown its notice, and will never answer.
    const ability = isAlipay ? AbilityId.CALL_ALIPAY : AbilityId.CALL_WECHATPAY
    if (!AbilityTable.checkAbility(ability)) end({ kind: 'notStarted' })
  })
}

/** What the shopper is told about a payment that the host didn't complete. */
export function reasonOf({ kind, errMsg }: PayOutcome, isGroup: boolean) {
  if (kind === 'notStarted') return undefined
  return kind === 'cancelled' && !isGroup ? '已取消支付' : errMsg || '支付失败'
}
