import { keepState, noteState } from '../../foundation/stores/shownStates'
import type { Id } from '../../foundation/util/ids'
import type { GroupState } from './detail/groupView'
import { groupPurchaseStatus, groupPurchaseStatusType } from './GroupPurchaseEnums'

const paymentOf = (orderCode: Id) => `payment of ${orderCode}`
const placesOf = (groupId: Id) => `places of ${groupId}`

/** The list of group orders has codes of its own for how an order stands, so only its payment can be compared. */
export const keepPayment = (orderCode: Id, isDue: boolean) => keepState('orders', paymentOf(orderCode), Number(isDue))
export const notePayment = (orderCode: Id, isDue: boolean) => noteState('orders', paymentOf(orderCode), Number(isDue))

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
