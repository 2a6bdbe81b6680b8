/*
 * Turns the service's reply into the flat, fully filled record that the group page draws.
 * `groupStateOf` renames the part shared with order pages, and `readGroup` lays it over the
 * previous view and the defaults.
 */
import type { Id } from '../../../foundation/util/ids'
import { listOf, textsOf } from '../../../foundation/util/readers'
import type { ShareInfo } from '../../../kit/modal/ShareUtil'
import { groupTypes } from '../GroupPurchaseEnums'
import type { GroupInfo, GroupMemberInfo, GroupPurchaseGroup, RecommendedCampaign } from '../groupRecords'

/** How a group stands, for its own page and for that of an order in it. */
export interface GroupState {
  campaignId: number
  groupStatus: number
  groupRemainNumber: number
  groupPayEndTime: number
  groupSuccTime: number | null
}

/**
 * The lowest layer in `readGroup`: it gives every state field a value even when a first reply has
 * no `groupInfo`.
 */
export const unknownGroupState: GroupState = {
  campaignId: 0,
  groupStatus: 0,
  groupRemainNumber: 0,
  groupPayEndTime: 0,
  groupSuccTime: null
}

export const groupStateOf = (info: GroupInfo): GroupState => ({
  campaignId: info.campaignId,
  groupStatus: info.groupStatus,
  groupRemainNumber: info.remainingNumber,
  groupPayEndTime: info.endTime,
  groupSuccTime: info.successTime ?? null
})

export interface GroupView extends GroupState {
  currentServerTime: number
  creatorFlag: boolean
  lotteryId: Id | null
  shareObj: ShareInfo | null
  productName: string
  groupType: string
  groupRule: string[]
  groupMemberList: GroupMemberInfo[]
  recommendList: RecommendedCampaign[]
}

/** What a reply leaves out stays as it was. */
export function readGroup(reply: GroupPurchaseGroup, before: GroupView | null): GroupView {
  // Later spreads win: defaults, then the previous view, then the reply. Without `groupInfo`, a
  // group that lacked 2 people still lacks 2. `creatorFlag`, `lotteryId` and `shareObj` come from
  // this reply alone and fall to false or null when absent.
  const { groupInfo, prodInfo, grouponDefinition: definition } = reply
  // Rules and type are taken together, and only if there is rule text. A definition without any
  // leaves both as they were, which is `COMMON` on a first load.
  const groupRule = textsOf(definition?.rule)
  return {
    ...unknownGroupState,
    groupType: groupTypes.COMMON,
    groupRule: [],
    ...before,
    ...(groupInfo && groupStateOf(groupInfo)),
    ...(definition && groupRule.length > 0 && { groupRule, groupType: definition.grouponType }),
    currentServerTime: reply.currentTime,
    creatorFlag: Boolean(reply.creatorFlag),
    lotteryId: reply.lotteryId ?? null,
    shareObj: reply.shareInfoBean ?? null,
    productName: prodInfo?.name ?? before?.productName ?? '',
    groupMemberList: listOf(reply.memberInfoList ?? before?.groupMemberList),
    recommendList: listOf(reply.recommendList ?? before?.recommendList)
  }
}
