/*
 * Turns a SKU's campaigns and the shopper's welfare offers into sorted lines for the page, and
 * builds the request for its advertisements. Campaigns are filtered, described and then ordered by
 * rank. Welfare items take their look from a table keyed by type, are joined by a fixed gift for
 * newcomers and are ordered by index. The inputs are only read, since sorting works on new arrays.
 */
import { CampaignTypeEnums as types } from '../../foundation/enums/CampaignTypeEnums'
import type { SkuTradeInfo, WelfareItem } from '../records'
import { advertisingCategories, welfareIconList, welfareToActionId, welfareType } from '../tables'
import type { CampaignEntry, WelfareEntry } from '../viewModels'
import { campaignsOf, DetailsCampaignUtil, isOfType } from './DetailsCampaignUtil'

const campaignUtil = new DetailsCampaignUtil()

/**
 * A lower rank comes first. The sort is stable, so campaigns of equal rank keep the order in which
 * they came.
 */
function rankOf(campaign: CampaignEntry) {
  if (isOfType(campaign, types.FULL_FOLD)) return 0
  return isOfType(campaign, types.BUY_COUNT_GIFT, types.BUY_MONEY_GIFT, types.FULL_RETURN) ? 1 : 2
}

/** The campaigns that get a line. The others show in the price. */
export const campaignLines = (sku: SkuTradeInfo) =>
  campaignsOf(sku)
    .filter((campaign) => !isOfType(campaign, types.NEW_USER, types.MARK_DOWN, types.PRE_SALE))
    .map((campaign) => campaignUtil.cmpDesc(campaign))
    .sort((a, b) => rankOf(a) - rankOf(b))

export const NEWCOMER_LAYOUT = 10825

/**
 * One object serves every list, so a change made to it in one place would show in all of them.
 */
const newcomerGift: WelfareEntry = {
  tag: '新人礼',
  desc: '新人享大额红包，首单低至5折起',
  orderIndex: 0,
  iconUrl: welfareIconList.NEW_GIFT_ICON,
  campaignType: welfareType.NEW_GIFT,
  campaignId: 0,
  textColor: '#EE3333',
  jumpObj: { actionID: welfareToActionId.NEW_GIFT_ACTION, layoutId: NEWCOMER_LAYOUT }
}

const welfareKinds: Record<number, Pick<WelfareEntry, 'desc' | 'orderIndex' | 'iconUrl'> & { actionID?: number }> = {
  [welfareType.SECONDS_KILL]: {
    desc: '本商品限时秒杀中，大家都在抢',
    orderIndex: 1,
    iconUrl: welfareIconList.SECONDS_KILL_ICON,
    actionID: welfareToActionId.SECONDS_KILL_ACTION
  },
  [welfareType.SPELL_GROUP]: {
    desc: '超低价拼团中，数量有限先到先得',
    orderIndex: 2,
    iconUrl: welfareIconList.SPELL_GROUP_ICON,
    actionID: welfareToActionId.SPELL_GROUP_ACTION
  },
  [welfareType.BARGAIN]: {
    desc: '奖品0元拿，邀请好友一起砍',
    orderIndex: 3,
    iconUrl: welfareIconList.BARGAIN_ICON,
    actionID: welfareToActionId.BARGAIN_ACTION
  }
}

function welfareLine({ campaignId, campaignType, campaignTypeDes: tag }: WelfareItem): WelfareEntry {
  // A type that the table does not know uses its tag as the text and has no action. Its index of
  // −1 puts it ahead of even the newcomer's gift at 0.
  const { actionID, ...look } = welfareKinds[campaignType] ?? { desc: tag, orderIndex: -1, iconUrl: '' }
  return { ...look, tag, campaignId, campaignType, textColor: '#2C2C2C', jumpObj: { campaignId, actionID } }
}

export const welfareLines = (items: WelfareItem[], isNewcomer: boolean) =>
  [...(isNewcomer ? [newcomerGift] : []), ...items.map(welfareLine)].sort((a, b) => a.orderIndex - b.orderIndex)

/** The body that asks for both advertisements of a SKU. */
export const getAdParameter = (skuId: number) => ({
  adPosition: Object.values(advertisingCategories).map((adType) => ({ adType, adParam: { skuId } }))
})
