/*
 * Works out what one campaign makes of the lines that have joined it: its texts, its gifts and the
 * amount taken off. Platform and campaign type pick an evaluator, whose partial result is laid
 * over the defaults. Discounts and gifts are earned by selected lines alone. A type without an
 * evaluator gets no tag, and buildCart puts its lines among the plain ones.
 */
import { CampaignTypeEnums } from '../../../foundation/enums/CampaignTypeEnums'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { NumberUtil } from '../../../foundation/util/NumberUtil'
import { readable } from '../../../foundation/util/unreadable'
import type { CartCampaignInfo, CartCampaignPromotion, ChosenGift } from '../cartReply'
import { campaignTag, type Platform, platform } from './campaignTexts'
import { type CampaignResult, type CartGift, isSelected, type ValidCommodity } from './viewModel'

interface CampaignLines {
  campaingn: CartCampaignInfo
  items: ValidCommodity[]
}

type Evaluator = (group: CampaignLines) => Partial<CampaignResult>

export const BUY_MORE = '去凑单'

export const piecesOf = (lines: ValidCommodity[]) => lines.reduce((sum, { quantity }) => sum + quantity, 0)

/**
 * The caller names the price, because campaigns add up showPrice and free delivery adds up price.
 */
export const amountOf = (lines: ValidCommodity[], price: 'price' | 'showPrice') =>
  lines.reduce((sum, line) => MathUtil.add(sum, MathUtil.multiply(line[price], line.quantity)), 0)

function tierText({ satisyCount, discount }: CartCampaignPromotion) {
  return readable`满${satisyCount}件总价${NumberUtil.retainDecimal(MathUtil.multiply(discount ?? 0, 10), 2)}折`
}

const pieceDiscount: Evaluator = ({ campaingn, items }) => {
  // Steps without a usable count are dropped. The rest run from most pieces to fewest, so find
  // meets the highest step reached first and the last one is the lowest: with steps at 2 and 3,
  // four pieces get the step at 3.
  const tiers = (campaingn.campaignPromotions ?? [])
    .filter(({ satisyCount }) => Number(satisyCount))
    .sort((a, b) => Number(b.satisyCount) - Number(a.satisyCount))
  const reachedBy = (lines: ValidCommodity[]) => tiers.find(({ satisyCount }) => piecesOf(lines) >= Number(satisyCount))
  const selected = items.filter(isSelected)
  const lowest = tiers.at(-1)
  if (!lowest) return { rightText: selected.length ? undefined : BUY_MORE }
  // With nothing selected, the text advertises the step that all the lines together would reach,
  // or else the lowest.
  if (!selected.length) return { name: tierText(reachedBy(items) ?? lowest), rightText: BUY_MORE }
  const tier = reachedBy(selected)
  if (!tier) return { name: tierText(lowest), rightText: BUY_MORE }

  // Three pieces at 50 make 150; a discount of 0.9 leaves 135 to pay, so 15 is saved. A step
  // without a discount counts as 1 and saves nothing.
  const amount = amountOf(selected, 'showPrice')
  const paid = MathUtil.multiply(amount, tier.discount ?? 1)
  const saved = NumberUtil.retainDecimal(MathUtil.subtract(amount, paid), 2, false)
  return { name: readable`已满${tier.satisyCount}件，已减${saved}元`, rightText: '再逛逛', groupDiscount: saved }
}

function giftOf(chosen: ChosenGift, hide: boolean): CartGift {
  const { name, skuId, spuId, mainImg } = chosen.detailsBean
  const state = { quantity: chosen.skuNum, isInvalid: chosen.status === 1, hide, originData: chosen }
  return { type: 'gift', tag: '赠品', name, skuId, spuId, pic: mainImg, ...state }
}

const gift =
  (nameOf: (threshold: number) => string, measure: (selected: ValidCommodity[]) => number): Evaluator =>
  ({ campaingn: { campaignPromotions, skuDetailBeans }, items }) => {
    const tier = campaignPromotions?.[0]
    const threshold = tier?.satisfyAmount ?? 0
    // Without a step the threshold is 0, so nothing is short. With a threshold of 3 and two pieces
    // selected, chosen gifts stay in the result but are marked hide, and the button asks for more
    // goods.
    const isShort = measure(items.filter(isSelected)) < threshold
    const choice = skuDetailBeans ? '换赠品' : '选赠品'
    return {
      name: tier ? nameOf(threshold) : '买送赠品',
      rightText: isShort ? BUY_MORE : choice,
      gifts: (skuDetailBeans ?? []).map((chosen) => giftOf(chosen, isShort))
    }
  }

const everywhere: Record<string, Evaluator> = {
  [CampaignTypeEnums.NEW_USER]: () => ({ name: '新人专享', rightText: '', isNew: true }),
  [CampaignTypeEnums.FULL_FOLD]: pieceDiscount
}

/**
 * In the app a gift campaign finds no evaluator and ends in the warning.
 */
const evaluators: Record<Platform, Record<string, Evaluator>> = {
  [platform.APP]: everywhere,
  [platform.WX_MINI]: {
    ...everywhere,
    [CampaignTypeEnums.BUY_COUNT_GIFT]: gift((pieces) => readable`买${pieces}件送赠品`, piecesOf),
    [CampaignTypeEnums.BUY_MONEY_GIFT]: gift(
      (yuan) => readable`满${yuan}元送赠品`,
      (selected) => amountOf(selected, 'showPrice')
    )
  }
}

/** The texts and the discount of the lines that have joined one campaign. */
export function CartCampaignEvaluator(group: CampaignLines, on: Platform): CampaignResult {
  const type = group.campaingn.campaignType
  const evaluate = evaluators[on][type]
  if (evaluate) return { tag: campaignTag(type, on), groupDiscount: 0, isNew: false, ...evaluate(group) }
  console.warn(`没有这个活动类型 => ${type}`)
  return { groupDiscount: 0 }
}
