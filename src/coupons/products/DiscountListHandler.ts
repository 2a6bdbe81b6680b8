/*
 * Works out the texts and sums of a quantity discount. `getUIObj` takes the campaign's reply,
 * remembers its steps and sets the description; `getBottomBarInfo` then measures the cart lines
 * against those steps. Before the first call of `getUIObj` there are no steps, and the text about
 * the saving stays empty. Results are written into one `uiObj` that is returned again each time,
 * so callers share it.
 */
import { campaignRule, platform } from '../../checkout/cart/model/campaignTexts'
import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { MathUtil } from '../../foundation/util/MathUtil'
import { twoDecimals } from '../../foundation/util/money'
import { readable } from '../../foundation/util/unreadable'
import { directions } from '../../kit/bars/sortSelectors'
import { CAMPAIGN_STATUS, isOver, type Prices, priceOf } from './productRows'

/** From so many pieces on, this part of their price is paid. The service spells it so. */
export interface DiscountStep {
  satisyCount: number
  discount: number
}

export interface DiscountCampaign {
  /** One of CAMPAIGN_STATUS. */
  status: number
  discountSettings?: DiscountStep[] | null
}

export interface CampaignCartLine {
  selected: number | boolean
  quantity: number
  skuInfoBean?: Prices
}

const { DRAFT, WAITING, VALID } = CAMPAIGN_STATUS

function promotionText(status: number, campaignDetails: DiscountStep[]) {
  if (status === DRAFT || status === WAITING) return '活动预热'
  // An unknown status gets no text, although `getDiscountText` counts it as invalid.
  if (status !== VALID) return isOver(status) ? '活动已结束' : ''
  return readable`限时促销：${campaignRule({ campaignType: CampaignTypeEnums.FULL_FOLD, campaignDetails }, platform.APP)}`
}

function savingText(steps: DiscountStep[], pieces: number, sum: number) {
  // Sorted as a copy, since the array also belongs to the store. With the highest step first,
  // `find` meets the best one reached: for steps at 2 and 5 pieces, 6 pieces get the step at 5.
  const highestFirst = [...steps].sort((a, b) => b.satisyCount - a.satisyCount)
  const lowest = highestFirst.at(-1)
  if (!lowest) return ''
  if (pieces === 0) return '快去选购商品参加促销活动吧'
  const reached = highestFirst.find(({ satisyCount }) => pieces >= satisyCount)
  // Not even the lowest step is reached, so that is the one to aim at: with 1 piece and a step at
  // 2, one more is asked for.
  if (!reached) return readable`再买${lowest.satisyCount - pieces}件，可享受满减优惠`
  // `discount` is the part still paid, so 0.85 on a sum of 19.99 saves 0.15 of it, 2.9985. The
  // next line rounds that to whole cents: 299.85 becomes 300, hence 3.
  const saving = MathUtil.multiply(sum, MathUtil.subtract(1, reached.discount))
  return readable`可立减￥${twoDecimals(Math.round(MathUtil.multiply(saving, 100)) / 100)}`
}

/** What a quantity discount says about itself, and about the pieces in the cart. */
export class DiscountListHandler {
  readonly logicObj = { discountSettings: [] as DiscountStep[] }
  readonly uiObj = {
    nav: {
      selectedNav: 0,
      selectedSort: directions.DESC,
      list: [
        { name: 'default', text: '最新' },
        { name: 'price', text: '价格' }
      ]
    },
    discountDesc: '',
    /** Once set it stays. */
    isInvalid: false,
    bottomBar: { sum: 0, discountText: '' }
  }

  getNavList() {
    return this.uiObj.nav
  }

  getUIObj({ status, discountSettings }: DiscountCampaign) {
    this.getDiscountText(status, discountSettings ?? [])
    this.logicObj.discountSettings = discountSettings ?? []
    return this.uiObj
  }

  getDiscountText(status: number, steps: DiscountStep[]) {
    if (status !== DRAFT && status !== WAITING && status !== VALID) this.uiObj.isInvalid = true
    this.uiObj.discountDesc = promotionText(status, steps)
    return this.uiObj.discountDesc
  }

  getBottomBarInfo(lines: CampaignCartLine[]) {
    const selected = lines.filter((line) => line.selected)
    // `Number` keeps a quantity that comes as text from being joined to the count instead of
    // added.
    const pieces = selected.reduce((count, { quantity }) => count + Number(quantity), 0)
    // A line without a known price adds 0 to the sum, though its pieces still count towards the
    // steps.
    const sum = selected
      .map(({ skuInfoBean, quantity }) => MathUtil.multiply(priceOf(skuInfoBean ?? {}) ?? 0, quantity))
      .reduce((total, amount) => MathUtil.add(total, amount), 0)
    this.uiObj.bottomBar = { sum, discountText: savingText(this.logicObj.discountSettings, pieces, sum) }
    return this.uiObj.bottomBar
  }
}
