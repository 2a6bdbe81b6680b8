/*
 * Words campaigns for the shopper, as a short tag and as a rule in one line. Both go by the
 * campaign type, and the two gift campaigns are worded only for the mini-program.
 */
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
  // Elsewhere a gift type falls through to the tags, which have no entry for it, and so gets
  // undefined.
  return giftUnits[type] && on === platform.WX_MINI ? '买赠' : tags[type]
}

export interface DescribedCampaign {
  campaignType: number | string
  campaignId?: CampaignId
  campaignName?: string
  campaignDetails?: CartCampaignPromotion[] | null
}

type DiscountStep = Pick<CartCampaignPromotion, 'satisyCount' | 'discount'>

function stepText({ satisyCount, discount }: DiscountStep) {
  const tenths = Number(discount) * 10
  // Long fractions are cut: 0.8888 becomes 8.888, five characters, and reads 8.89, while 0.85
  // stays 8.5.
  return readable`满${satisyCount}件总价${String(tenths).length > 4 ? tenths.toFixed(2) : tenths}折`
}

/**
 * Serves the order only; as numbers, "10" comes after "2".
 */
const piecesOf = ({ satisyCount }: DiscountStep) => Math.trunc(Number(satisyCount))

/** "满2件总价9折，满3件总价8.5折". */
export const discountSteps = (steps?: DiscountStep[] | null) =>
  (steps ?? [])
    .filter(({ discount }) => Number(discount))
    .sort((a, b) => piecesOf(a) - piecesOf(b))
    .map(stepText)
    .join('，')

/** The rule of a campaign in one line. */
export function campaignRule({ campaignType, campaignName, campaignDetails }: DescribedCampaign, on: Platform) {
  // The type may arrive as a number, which would never strictly equal the texts compared below.
  const type = String(campaignType)
  if (type === FULL_FOLD || type === FULL_FOLD_DISCOUNT) return discountSteps(campaignDetails)
  if (!giftUnits[type]) return campaignName
  // The first step with a count speaks for the whole campaign: a count of 2 and one gift read
  // "满2件送1份赠品". Without such a step the rule is empty.
  const tier = on === platform.WX_MINI && campaignDetails?.find(({ satisyCount }) => satisyCount)
  return tier ? readable`满${tier.satisyCount}${giftUnits[type]}送${tier.giftCount}份赠品` : ''
}
