/*
 * Desk steps for a distributor: the review of their identity and the payment of an open
 * withdrawal. Each half reads the present record and offers only what fits its state, so the steps
 * have to be asked for again after one has run.
 */
import { statusConf } from '../../../src/distribution/wallet/authenticationStatus'
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import {
  BLURRED_PHOTO,
  distributorOf,
  NO_APPLICATION,
  openWithdrawalOf,
  reviewIdentity,
  withdrawalStatus
} from '../shop/distributors'

function reviewSteps(who: Who): DeskStep[] {
  const distributor = distributorOf(who)
  const { status, realName } = distributor.identity
  if (status === NO_APPLICATION.status) return []
  const isRunning = status === statusConf.APPROVING
  // A running review can be passed or rejected; a decided one can be reopened or withdrawn.
  // Withdrawing replaces the whole identity with NO_APPLICATION, after which the check above
  // leaves no step.
  const possible = [
    [isRunning, '通过', () => reviewIdentity(who, statusConf.APPROVED)],
    [isRunning, '驳回', () => reviewIdentity(who, statusConf.REJECTED, BLURRED_PHOTO)],
    [!isRunning, '复审', () => reviewIdentity(who, statusConf.APPROVING)],
    [!isRunning, '撤销', () => Object.assign(distributor, { identity: NO_APPLICATION })]
  ] as const
  return possible.flatMap(([can, action, run]) =>
    can ? { actor: '审核员', subject: `实名认证 ${realName}`, action, run } : []
  )
}

const endings = [
  ['打款', withdrawalStatus.PAID],
  ['退回', withdrawalStatus.FAILED]
] as const

function paymentSteps(who: Who): DeskStep[] {
  const withdrawal = openWithdrawalOf(who)
  if (!withdrawal) return []
  const subject = `提现 ${withdrawal.amount} 元`
  // Both endings act on the withdrawal found now, even if another has been opened by the time of
  // the click.
  return endings.map(([action, status]) => ({
    actor: '财务',
    subject,
    action,
    run: () => Object.assign(withdrawal, { status })
  }))
}

export const steps = (who: Who) => [...reviewSteps(who), ...paymentSteps(who)]
