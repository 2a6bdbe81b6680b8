/*
 * Desk steps that change a customer's standing: identities for those who aren't members yet, and
 * growth up to the next grade.
 */
import { IdentityTypes } from '../../../src/foundation/enums/IdentityEnums'
import type { DeskStep } from '../deskSteps'
import { customerOf, isMember, type Who } from '../shop/customers'
import { grades, growthOf, reachNextGrade } from '../shop/growth'

const identities = [
  ['邀请免费升级', IdentityTypes.TOBE_PLUS],
  ['升为澜朵会员', IdentityTypes.TOVRA_MEMBER]
] as const

/**
 * Leaves out the identity the customer already has, and offers none to a member, whose membership
 * would be overwritten.
 */
function identitySteps(who: Who): DeskStep[] {
  const customer = customerOf(who)
  return identities
    .filter(([, membership]) => !isMember(who) && membership !== customer.membership)
    .map(([action, membership]) => ({
      actor: '商家',
      subject: '会员身份（兑换码 PLUS365、PLUS30）',
      action,
      run: () => Object.assign(customer, { membership })
    }))
}

function gradeSteps(who: Who): DeskStep[] {
  // Without an entry for a next grade there is nothing to reach, and no step.
  const next = grades[growthOf(who).nextGrade]
  return next
    ? [{ actor: '粉丝', subject: `成长值升至${next.gradeName}会员`, action: '消费', run: () => reachNextGrade(who) }]
    : []
}

export const steps = (who: Who) => [...identitySteps(who), ...gradeSteps(who)]
