import { actionBound, observableRef } from 'mobx'
import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import type { BesideCode } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'
import { stringify } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'
import { type CampaignCondition, type CampaignInfo, CampaignProductStore, pageOptions } from './ProductListStore'

interface RebateRule {
  /** One of CampaignTypeEnums: the coupon comes for a payment, or for a confirmed receipt. */
  type: string
  /** Yuan to spend, and yuan of the coupon. */
  satisfyAmount: number
  rewardAmount: number
  /** Without one the campaign has no end. */
  endTime?: number | null
  /** The last moment to confirm the receipt. */
  completeOrderTime?: number | null
  /** Days from then until the coupon arrives. The service spells it so. */
  competeOrderDays?: number
}

type RebateInfo = CampaignInfo & RebateRule & { currentTime: number }

declare global {
  interface ApiResults {
    GET_REBATE_BY_PRICE_LIST: BesideCode<RebateInfo>
  }
}

export function ruleText(rule: RebateRule) {
  const { type, satisfyAmount, rewardAmount, endTime, completeOrderTime, competeOrderDays } = rule
  const before = (time?: number | null) => (time ? `请在${stringify(time)}前` : '请')
  const offer = readable`满额返券：以下商品，满${satisfyAmount}元返${rewardAmount}元优惠券；\n\r`
  if (String(type) === CampaignTypeEnums.FULL_RETURN) return readable`${offer}（${before(endTime)}确认支付）`
  if (String(type) !== CampaignTypeEnums.FULL_RETURN_RECEIVED) return ''
  return readable`${offer}（${before(completeOrderTime ?? endTime)}确认收货，优惠券${competeOrderDays}天后到账）`
}

/** The goods of a campaign that gives a coupon back. */
export class RebateByPriceStore extends CampaignProductStore {
  @observableRef accessor campaignRuleObj: RebateInfo | undefined

  get discountSettingText() {
    return this.campaignRuleObj ? ruleText(this.campaignRuleObj) : ''
  }

  fetchData(campaignId: Id, condition: CampaignCondition) {
    this.noteRequest(condition)
    const url = ApiCatalog.GET_REBATE_BY_PRICE_LIST(campaignId)
    return this.listAdapter.fetchDataList(url, this.pageSize, condition, this.listPicker, pageOptions)
  }

  /** The service finds the campaign by the goods: the line doesn't name it. */
  addShoppingCart(skuId: number) {
    return this.followAdding(this.sendOnePiece(skuId), '添加购物车成功')
  }

  @actionBound private listPicker(reply: RebateInfo) {
    this.campaignRuleObj = reply
    return this.takePage(reply)
  }
}
