import { noteState } from '../../foundation/stores/changes'
import type { Id } from '../../foundation/util/ids'
import type { GroupState } from './detail/groupView'
import { groupPurchaseStatus, groupPurchaseStatusType } from './GroupPurchaseEnums'

/** Other people fill groups. Tells the lists how many places are left, or false where the group isn't open any more. */
export function noteGroup(groupId: Id, { groupStatus, groupRemainNumber }: GroupState) {
  const isOpen = groupPurchaseStatus[groupStatus]?.type === groupPurchaseStatusType.GOING_ON
  noteState('groups', groupId, isOpen && groupRemainNumber)
}
