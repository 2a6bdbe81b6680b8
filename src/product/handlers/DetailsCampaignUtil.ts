/*
 * Names a SKU's campaigns, words its state of sale and finds the campaign to buy a quantity under.
 * Campaign types are compared as strings throughout, since replies may carry them as numbers. The
 * class keeps no state.
 */
import { discountSteps } from '../../checkout/cart/model/campaignTexts'
import { CampaignTypeEnums as types } from '../../foundation/enums/CampaignTypeEnums'
import { productStatus } from '../../foundation/enums/ProductEnums'
import { listOf } from '../../foundation/util/readers'
import { readInteger } from '../../foundation/util/time'
import type { SkuCampaignInfo, SkuTradeInfo } from '../records'
import type { CampaignEntry } from '../viewModels'

/**
 * Types without an entry here get an empty tag.
 */
const tags: Record<string, string> = {
  [types.FULL_FOLD]: '多买优惠',
  [types.FULL_FOLD_DISCOUNT]: '满折',
  [types.FULL_RETURN]: '满额返券',
  [types.FULL_RETURN_RECEIVED]: '满额返券',
  [types.MARK_DOWN]: '直降',
  [types.BUY_COUNT_GIFT]: '买赠',
  [types.BUY_MONEY_GIFT]: '买赠'
}

export const NO_CAMPAIGN = -1

type WithCampaigns = Pick<SkuTradeInfo, 'skuCampaignInfos'>

export const isOfType = ({ campaignType }: Pick<SkuCampaignInfo, 'campaignType'>, ...kinds: string[]) =>
  kinds.includes(String(campaignType))

export const campaignsOf = (sku: WithCampaigns) => listOf(sku.skuCampaignInfos)

/** The words for a SKU's campaigns and its state of sale. */
export class DetailsCampaignUtil {
  campaignTypeToText(type?: string | number | null) {
    return tags[String(type)] ?? ''
  }

  cmpDesc(campaign: SkuCampaignInfo): CampaignEntry {
    const { campaignId, campaignType, campaignName } = campaign
    const hasSteps = isOfType(campaign, types.FULL_FOLD, types.FULL_FOLD_DISCOUNT)
    const desc = hasSteps ? discountSteps(campaign.campaignDetails) : campaignName
    return { tag: this.campaignTypeToText(campaignType), desc, campaignId, campaignType, campaignName }
  }

  /**
   * The status is looked at before the stock, so goods that are both withdrawn and out of stock
   * read '已下架'. A missing `disabledText` tells callers that the SKU can be bought.
   */
  getStatus({ status, stock }: Pick<SkuTradeInfo, 'status' | 'stock'>) {
    if (status === productStatus.SALE_OUT) return { buttonText: '已下架', disabledText: '该商品已下架', onsell: false }
    if (status === productStatus.OUT_STOCK || stock <= 0)
      return { buttonText: '已售罄', disabledText: '该商品已售罄, 正在补货中~', onsell: true }
    return { onsell: true }
  }

  /** The campaign whose step takes most off this many pieces. */
  getSpecialOffer(sku: WithCampaigns, quantity: number) {
    // A factor of 1 is the full price, so a step has to be below it to count. On a tie the earlier
    // step stays. With 0.9 from 2 pieces in one campaign and 0.85 from 3 in another, 2 pieces
    // choose the first and 3 the second. A single piece skips the search and yields `NO_CAMPAIGN`.
    let best = { campaignId: NO_CAMPAIGN, factor: 1 }
    for (const { campaignId, campaignDetails } of quantity > 1 ? campaignsOf(sku) : [])
      for (const step of campaignDetails ?? [])
        if (quantity >= readInteger(step.satisyCount ?? '') && step.discount && step.discount < best.factor)
          best = { campaignId, factor: step.discount }
    return { campaignId: best.campaignId }
  }
}
