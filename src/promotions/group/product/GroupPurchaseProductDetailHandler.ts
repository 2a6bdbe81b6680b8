/*
 * Reduces a product reply to plain state and hands out copies of it for drawing. The state lies in
 * two objects, one for decisions and one for display, which are filled together and merged into
 * one view model. The campaign that the page was opened with has to be set before a reply is
 * handled, because the current option is picked by it. The first campaign in the reply supplies
 * the texts, times and status, while the whole list supplies the sizes and the lowest price. Lists
 * of groups and winners are converted without touching that state.
 */
import { checkTexts } from '../../../foundation/net/checks'
import { sameId } from '../../../foundation/util/ids'
import { stringify } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'
import type { ShareInfo } from '../../../kit/modal/ShareUtil'
import type { DescriptionTab } from '../../../product/records'
import { audiences, groupTypes } from '../GroupPurchaseEnums'
import type {
  GroupPurchaseCampaign,
  GroupPurchaseCampaignOption,
  GroupPurchaseProductReply,
  LotteryWinner,
  OngoingGroupRecord
} from '../groupRecords'
import { campaignStatusConfig, createCodeConfig, joinCodeConfig, queueFlagConfig, queueResultConfig } from './tables'

const { UN_START, HAS_START, HAS_END } = campaignStatusConfig

interface LogicObj {
  /** The one that the page was opened with. */
  campaignId: number | null
  campaignType: string | null
  campaignStatus: number | null
  productSkuId: number | null
  shareInfo: ShareInfo | null
  targetUserGroup: number
  chiefTargetUserGroup: number
}

interface UiObj {
  grouponDefinitionList: GroupPurchaseCampaignOption[]
  currentCampaign: GroupPurchaseCampaignOption | null
  mainImg: string[]
  productName: string
  originalPrice: number | null
  /**
   * The key is the text with its index appended, so two equal rules still get different keys.
   */
  rule: { text: string; key: string }[]
  lowestPrice: number | null
  lowestPriceGroupPersonCount: number
  productDeliveryFeeStr: string | null
  spellingPersonCount: number
  allParticipatePersonCount: number
  groupNotice: string
  activityTime: string
  /** With `hasCount` the button counts down to the start. */
  bottomGroupButton: { hasCount: boolean; disable: boolean } | null
  beginTime: number | null
  /** Title and link of the groups section. */
  groupLeft: string | null
  groupRight: string | null
}

/**
 * The two halves share no field name, so merging them by spread loses nothing. A new field must
 * keep it that way.
 */
export type GroupPurchaseViewModel = UiObj & LogicObj

/**
 * The start belongs to the running time and the end does not. With a beginTime of 1 and an endTime
 * of null, a now of 2 gives HAS_START, since a missing end counts as infinitely late.
 */
function statusAt(now: number, { beginTime, endTime }: GroupPurchaseCampaign) {
  if (now < beginTime) return UN_START
  return now < (endTime ?? Infinity) ? HAS_START : HAS_END
}

/**
 * A COMMON campaign shows how many people are in groups and loses its link once it has ended.
 * Other types keep the link, and an ended YIFEN one changes its title to the list of winners.
 */
function sectionTitles(type: string, hasEnded: boolean, spellingPersonCount: number) {
  if (type === groupTypes.COMMON)
    return { groupLeft: readable`${spellingPersonCount}人在拼团`, groupRight: hasEnded ? null : '查看更多' }
  return { groupLeft: type === groupTypes.YIFEN && hasEnded ? '中奖名单' : '我的拼团', groupRight: '查看更多' }
}

/**
 * Cuts a campaign down to what the choice of a size needs, so the options do not carry rules and
 * pictures along.
 */
const optionOf = ({ campaignId, currentPrice, groupPersonCount }: GroupPurchaseCampaignOption) => ({
  campaignId,
  currentPrice,
  groupPersonCount
})

/** Turns the reply about a product in a group purchase into what its page draws. */
export class GroupPurchaseProductDetailHandler {
  static readonly campaignTypeConfig = groupTypes
  static readonly campaignStatusConfig = campaignStatusConfig
  static readonly queueFlagConfig = queueFlagConfig
  static readonly queueResultConfig = queueResultConfig
  static readonly createCodeConfig = createCodeConfig
  static readonly joinCodeConfig = joinCodeConfig

  /**
   * Private and changed in place. getLogicObj and getUIObj give clones, whereas getShareInfo
   * returns the held object itself.
   */
  private readonly logicObj: LogicObj = {
    campaignId: null,
    campaignType: null,
    campaignStatus: null,
    productSkuId: null,
    shareInfo: null,
    targetUserGroup: audiences.ANYONE,
    chiefTargetUserGroup: audiences.ANYONE
  }

  private readonly uiObj: UiObj = {
    grouponDefinitionList: [],
    currentCampaign: null,
    mainImg: [],
    productName: '',
    originalPrice: null,
    rule: [],
    lowestPrice: null,
    lowestPriceGroupPersonCount: 0,
    productDeliveryFeeStr: null,
    spellingPersonCount: 0,
    allParticipatePersonCount: 0,
    groupNotice: '',
    activityTime: '',
    bottomGroupButton: null,
    beginTime: null,
    groupLeft: null,
    groupRight: null
  }

  setCampaignId(campaignId: number) {
    this.logicObj.campaignId = campaignId
  }

  handleGroupInit(reply: GroupPurchaseProductReply): GroupPurchaseViewModel {
    const { logicObj, uiObj } = this
    logicObj.shareInfo = reply.shareInfo ?? null
    logicObj.targetUserGroup = reply.targetUserGroup ?? audiences.ANYONE
    logicObj.chiefTargetUserGroup = reply.chiefTargetUserGroup ?? audiences.ANYONE
    // Must be set before takeCampaign runs, because the section title is built from this count.
    uiObj.spellingPersonCount = reply.spellingPersonCount ?? 0
    uiObj.allParticipatePersonCount = reply.allParticipatePersonCount ?? 0
    // A reply without prodInfo leaves an earlier SKU in place. On a fresh handler it stays null,
    // which the page treats as a product that cannot be ordered.
    if (reply.prodInfo) {
      logicObj.productSkuId = reply.prodInfo.skuId
      uiObj.productDeliveryFeeStr = reply.prodInfo.deliveryFeeStr ?? null
    }
    const campaigns = reply.grouponDefinitionList ?? []
    // With an empty list the campaign fields keep their former values, so a fresh handler returns
    // a null currentCampaign.
    if (campaigns[0]) {
      this.takeCampaign(campaigns[0], reply.currentTime)
      this.takeOptions(campaigns.map(optionOf))
    }
    // The copy keeps later changes in the handler out of a view model already handed over, and the
    // other way round.
    return structuredClone({ ...uiObj, ...logicObj })
  }

  /** Answers whether it is another option than before. */
  setCurrentCampaign(option: GroupPurchaseCampaignOption) {
    // Before a first option is set the current id is undefined, so a first option counts as a
    // change.
    if (option.campaignId === this.getCurrentCampaignId()) return false
    this.uiObj.currentCampaign = option
    return true
  }

  getCurrentCampaignId() {
    return this.uiObj.currentCampaign?.campaignId
  }

  getProductSkuId() {
    return this.logicObj.productSkuId
  }

  getShareInfo() {
    return this.logicObj.shareInfo
  }

  getLogicObj() {
    return structuredClone(this.logicObj)
  }

  getUIObj() {
    return structuredClone(this.uiObj)
  }

  /**
   * Takes the pictures of the first tab and ignores further ones. A missing result, tab or picture
   * list gives an empty array.
   */
  handleProductImg({ result }: { result?: DescriptionTab[] | null }) {
    return result?.[0]?.imgs ?? []
  }

  /** A group whose time is over gets no end: that would load the list again and again. */
  handleGroupList(list: OngoingGroupRecord[], now: number) {
    // With now at 10000, a restTime of 1500 gives an end of 11500, and a restTime of 0 gives
    // undefined.
    return list.map((group) => ({ ...group, endTime: group.restTime > 0 ? now + group.restTime : undefined }))
  }

  /**
   * The index in the key keeps rows apart when one user has won more than once.
   */
  handleWinList(list: LotteryWinner[]) {
    return list.map(({ userHeadImg, userName, prizeName, userId }, index) => ({
      userHeadImg,
      userName,
      prizeName,
      key: `${userId}${index}`
    }))
  }

  private takeCampaign(campaign: GroupPurchaseCampaign, now: number) {
    const { beginTime, endTime, grouponType } = campaign
    const status = statusAt(now, campaign)
    // Runs before the campaign's fields are written, so a throw here leaves the former ones
    // standing.
    checkTexts(campaign.mainImg ?? [])
    this.logicObj.campaignStatus = status
    this.logicObj.campaignType = grouponType
    // The button has three states: before the start it counts and is disabled, while running it is
    // enabled without a count, and after the end it is disabled without one.
    Object.assign(this.uiObj, {
      productName: campaign.name,
      mainImg: campaign.mainImg ?? [],
      originalPrice: campaign.originalPrice,
      rule: (campaign.rule ?? []).map((text, index) => ({ text, key: `${text}${index}` })),
      bottomGroupButton: { hasCount: status === UN_START, disable: status !== HAS_START },
      beginTime,
      activityTime: endTime
        ? readable`${stringify(beginTime)} 至 ${stringify(endTime)}`
        : readable`${stringify(beginTime)}起`,
      groupNotice: grouponType === groupTypes.YIFEN ? '好友拼团·人满抽奖·活动结束退款' : '好友拼团·人满发货·人不满退款',
      ...sectionTitles(grouponType, status === HAS_END, this.uiObj.spellingPersonCount)
    } satisfies Partial<UiObj>)
  }

  /**
   * Needs at least one option, since reduce without a start value throws on an empty array; the
   * caller checks that. The strict comparison lets the earlier of two equally cheap options win.
   */
  private takeOptions(options: GroupPurchaseCampaignOption[]) {
    const cheapest = options.reduce((best, option) => (option.currentPrice < best.currentPrice ? option : best))
    const opened = options.find(({ campaignId }) => sameId(campaignId, this.logicObj.campaignId))
    this.uiObj.grouponDefinitionList = options
    this.uiObj.lowestPrice = cheapest.currentPrice
    this.uiObj.lowestPriceGroupPersonCount = cheapest.groupPersonCount
    // Falls back to the first option when the opened campaign is not in the list. This replaces an
    // option that setCurrentCampaign had put there.
    this.uiObj.currentCampaign = opened ?? options[0] ?? null
  }
}
