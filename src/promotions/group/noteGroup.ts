import { keepState, noteState } from '../../foundation/stores/shownStates'
import type { Id } from '../../foundation/util/ids'
import type { GroupState } from './detail/groupView'
import { groupPurchaseStatus, groupPurchaseStatusType } from './GroupPurchaseEnums'

const placesOf = (groupId: Id) => `places of ${groupId}`

/** For a list that shows a group as open. */
export function keepOpenGroup(groupId: Id, placesLeft?: number) {
  keepState('groups', groupId, groupPurchaseStatusType.GOING_ON)
  keepState('groups', placesOf(groupId), placesLeft)
}

/** Other people open, fill and end groups: tells the screens that show this one otherwise. */
export function noteGroup(groupId: Id, { groupStatus, groupRemainNumber }: GroupState) {
  noteState('groups', groupId, groupPurchaseStatus[groupStatus]?.type)
  noteState('groups', placesOf(groupId), groupRemainNumber)
}
