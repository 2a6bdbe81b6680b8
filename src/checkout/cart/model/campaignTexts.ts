import { CampaignTypeEnums } from '../../../foundation/enums/CampaignTypeEnums'
import { readable } from '../../../foundation/util/unreadable'
import type { CampaignId, CartCampaignPromotion } from '../cartReply'

/** Only the mini-program gives gifts through the cart. */
export const platform = { APP: 'app', WX_MINI: 'wx_mini' } as const
export type Platform = (typeof platform)[keyof typeof platform]

const { NEW_USER, FULL_FOLD, FULL_FOLD_DISCOUNT, FULL_RETURN, MARK_DOWN, BUY_COUNT_GIFT, BUY_MONEY_GIFT } =
  CampaignTypeEnums

const tags: Record<string, string> = {
  [NEW_USER]: '新人',
  [FULL_FOLD]: '满折',
  [FULL_FOLD_DISCOUNT]: '满折',
  [FULL_RETURN]: '满返',
  [MARK_DOWN]: '直降'
}

/** What the threshold of a gift campaign counts. */
const giftUnits: Record<string, string> = { [BUY_COUNT_GIFT]: '件', [BUY_MONEY_GIFT]: '元' }

export function campaignTag(type: number | string, on: Platform): string | undefined {
  return giftUnits[type] && on === platform.WX_MINI ? '买赠' : tags[type]
}

export interface DescribedCampaign {
  campaignType: number | string
  campaignId?: CampaignId
  campaignName?: string
  campaignDetails?: CartCampaignPromotion[] | null
}

function stepText({ satisyCount, discount }: CartCampaignPromotion) {
  const tenths = Number(discount) * 10
  return readable`满${satisyCount}件总价${String(tenths).length > 4 ? tenths.toFixed(2) : tenths}折`
}

const piecesOf = ({ satisyCount }: CartCampaignPromotion) => Math.trunc(Number(satisyCount))

/** The rule of a campaign in one line. */
export function campaignRule({ campaignType, campaignName, campaignDetails }: DescribedCampaign, on: Platform) {
  const type = String(campaignType)
  const tiers = campaignDetails ?? []
  if (type === FULL_FOLD || type === FULL_FOLD_DISCOUNT)
    return tiers
      .filter(({ discount }) => Number(discount))
      .sort((a, b) => piecesOf(a) - piecesOf(b))
      .map(stepText)
      .join('，')
  if (!giftUnits[type]) return campaignName
  const tier = on === platform.WX_MINI && tiers.find(({ satisyCount }) => satisyCount)
  return tier ? readable`满${tier.satisyCount}${giftUnits[type]}送${tier.giftCount}份赠品` : ''
}
