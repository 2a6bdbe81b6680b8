import type { BesideCode, ResultPage } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'
import type { ShareInfo } from '../../kit/modal/ShareUtil'
import type { OrderRecord } from '../../orders/orderRecords'

// Group purchases as the campaign service tells them. Amounts are yuan, times are milliseconds.

/** One group size of a product: a campaign of its own. */
export interface GroupPurchaseCampaignOption {
  campaignId: number
  currentPrice: number
  groupPersonCount: number
}

/** What an option has beyond id, price and size is read from the first one only. */
export interface GroupPurchaseCampaign extends GroupPurchaseCampaignOption {
  name: string
  mainImg?: string[] | null
  rule?: string[] | null
  originalPrice: number
  beginTime: number
  /** Without one the campaign has no end. */
  endTime?: number | null
  /** One of `groupTypes`. */
  grouponType: string
}

export interface GroupPurchaseProductReply {
  currentTime: number
  /** People in groups that are still open. */
  spellingPersonCount?: number
  allParticipatePersonCount?: number
  grouponDefinitionList?: GroupPurchaseCampaign[] | null
  prodInfo?: { skuId: number; deliveryFeeStr?: string } | null
  shareInfo?: ShareInfo | null
  /** One of `audiences`. */
  targetUserGroup?: number
  /** Who may open a group: one of `audiences`. */
  chiefTargetUserGroup?: number
}

export interface GroupMemberInfo {
  creatorHeadImg?: string
  /** This member has opened the group. */
  creatorFlag?: boolean
}

export interface OngoingGroupRecord {
  groupId: number
  creatorHeadImg?: string
  creatorName?: string
  lackNum: number
  /** Until the group closes, at the moment of the reply. */
  restTime: number
}

export interface LotteryWinner {
  userId: Id
  userHeadImg?: string
  userName?: string
  prizeName?: string
}

export interface GroupInfo {
  campaignId: number
  /** A key of `groupPurchaseStatus`. */
  groupStatus: number
  remainingNumber: number
  endTime: number
  successTime?: number | null
}

interface SpecificGroupReply {
  currentTime: number
  groupInfo?: GroupInfo | null
  memberInfoList?: GroupMemberInfo[] | null
}

export type RecommendedCampaign = Pick<
  GroupPurchaseCampaign,
  'campaignId' | 'name' | 'mainImg' | 'currentPrice' | 'originalPrice'
>

type GroupDefinition = Pick<GroupPurchaseCampaign, 'grouponType' | 'rule'>

export interface GroupPurchaseGroup extends SpecificGroupReply {
  /** The user has opened this group. */
  creatorFlag?: boolean
  lotteryId?: Id | null
  prodInfo?: { name: string } | null
  shareInfoBean?: ShareInfo | null
  grouponDefinition?: GroupDefinition | null
  recommendList?: RecommendedCampaign[] | null
}

export interface GroupPurchaseUserOrder extends SpecificGroupReply {
  /** When the order was shipped. */
  sentTime?: number | null
  grouponDefinition?: GroupDefinition | null
  orderInfo?: OrderRecord | null
}

export interface GroupPurchaseOrderItem {
  groupId: Id
  orderCode: string
  createdTime?: number | null
  /** The state of the user's own place: 1 unpaid, 2 under way, 3 succeeded, 4 failed. */
  userGroupStatus?: number
  mainImg?: string
  skuName?: string
  price?: number | null
  deliveryFee?: number | null
  grouponType?: string
}

export interface PreCheckReply {
  /** One of `queueFlagConfig`. */
  queueFlag?: number
}

declare global {
  interface ApiResults {
    GROUP_PURCHASE_PRODUCT_DETAIL: BesideCode<GroupPurchaseProductReply>
    GROUP_PURCHASE_DETAIL: BesideCode<GroupPurchaseGroup>
    SPECIFIC_GROUP_PURCHASE_INFO: BesideCode<SpecificGroupReply>
    GROUP_PURCHASE_ORDER_DETAIL_BY_USER: BesideCode<GroupPurchaseUserOrder>
    VALID_CREATE_GROUP: BesideCode<PreCheckReply>
    VALID_JOIN_GROUP: BesideCode<PreCheckReply>
    /** One of `queueResultConfig`. */
    GROUP_PURCHASE_CHECK_QUEUE: string | null
    /** How many people are ahead. */
    QUEUE: number | string | null
    CURRENT_GROUP_PURCHASE_LIST: OngoingGroupRecord[] | null
    LOTTERY_WINNER_LIST: ResultPage<LotteryWinner> | null
    MY_GROUP_PURCHASE_LIST: ResultPage<GroupPurchaseOrderItem> | null
  }
}
