/*
 * Desk steps for the open groups that the customer has ordered in: another shopper joins, or the
 * group expires.
 */
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { addMember, expireGroup, type Group, groupOrdersOf, isOpen, stranger } from '../shop/groups'

function stepsOf(group: Group): DeskStep[] {
  const subject = `拼团${group.groupId} ${group.offer.good.name}`
  // The number is worked out on the click, so it changes with every member who joins.
  const join = () => addMember(group, stranger(group.groupId + group.members.length))
  return [
    { actor: '其他顾客', subject, action: '参团', run: join },
    { actor: '拼团', subject, action: '到期', run: () => expireGroup(group) }
  ]
}

/**
 * Two orders in one group would give its buttons twice, hence the Set.
 */
export const steps = (who: Who) =>
  [...new Set(groupOrdersOf(who).map(({ group }) => group))].filter(isOpen).flatMap(stepsOf)
