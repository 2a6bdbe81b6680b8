/*
 * Desk steps for the merchant's side of each refund of the customer.
 */
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import {
  agreeToRefund,
  exchangeInstead,
  isSent,
  isWaiting,
  receiveReturn,
  refundsOf,
  refuseRefund
} from '../shop/refunds'

/**
 * Pairs a condition with what it allows. A waiting refund can be agreed to or refused; one sent
 * back can be refunded or turned into an exchange.
 */
const answers = [
  [isWaiting, '同意', agreeToRefund],
  [isWaiting, '拒绝', refuseRefund],
  [isSent, '收货退款', receiveReturn],
  [isSent, '转为换货', exchangeInstead]
] as const

export const steps = (who: Who) =>
  refundsOf(who).flatMap((refund) =>
    answers.flatMap(([isPossible, action, take]): DeskStep[] => {
      const subject = `${refund.code} ${refund.lines[0]?.sku.name}`
      return isPossible(refund) ? [{ actor: '商家', subject, action, run: () => take(refund) }] : []
    })
  )
