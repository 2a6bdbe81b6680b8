/*
 * Lists the group purchases of the sample shop, with the campaign type and the rules that belong
 * to each kind of group. `offer` fills in common values and lets each entry replace them. Sample
 * group orders pick their offers from `groupOffers` by key, so a renamed entry has to be renamed
 * there too.
 */
import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import { audiences, groupTypes } from '../../../src/promotions/group/GroupPurchaseEnums'
import { type Good, goods } from './goods'
import type { Offer } from './offers'

const { COMMON, SUPER, YIFEN } = groupTypes

export type GroupType = (typeof groupTypes)[keyof typeof groupTypes]

/** One group size of a product. The offers of one good stand together on its page. */
export interface GroupOffer extends Offer {
  groupType: GroupType
  /**
   * Counts the opener as well: the wall panel's group of 8 is full with 7 others.
   */
  people: number
  /** Who may open a group: one of `audiences`. */
  openers: number
  /** So many want it that they have to queue. */
  isCrowded?: boolean
}

export const campaignTypeOf = {
  [COMMON]: CampaignTypeEnums.GROUP_PURCHASE,
  [SUPER]: CampaignTypeEnums.SUPER_GROUPON,
  [YIFEN]: CampaignTypeEnums.GROUP_PURCHASE_LOTTERY
}

/**
 * The pair is group size, then price: `[2, 259]` is two people at 259 yuan.
 */
const offer = (campaignId: number, good: Good, [people, price]: [number, number], more: Partial<GroupOffer>) => {
  const usual = { hours: [-2, 10], count: 200, sold: 86, groupType: COMMON, openers: audiences.ANYONE } as const
  // `more` comes last, so it wins. The cast keeps the compiler from asking for missing fields.
  return { campaignId, good, people, price, ...usual, ...more } as GroupOffer
}

/**
 * Shared by the three group sizes, so that they run over the same hours. Larger groups pay less:
 * 259, 245 and 229.5.
 */
const humidifier: Partial<GroupOffer> = { hours: [-96, 80], count: 20_000 }

export const groupOffers = {
  humidifier: offer(6101, goods.humidifier, [2, 259], { ...humidifier, sold: 12_480 }),
  humidifierForThree: offer(6111, goods.humidifier, [3, 245], { ...humidifier, sold: 930 }),
  humidifierForFive: offer(6112, goods.humidifier, [5, 229.5], { ...humidifier, sold: 415 }),
  fan: offer(6102, goods.fan, [3, 299], { groupType: SUPER, hours: [-240, 10], count: 2000, sold: 862 }),
  camera: offer(6103, goods.camera, [5, 139], { hours: [3, 75], sold: 0 }),
  smartScreen: offer(6104, goods.smartScreen, [3, 449], { hours: [-72, -1], sold: 173 }),
  dehumidifier: offer(6105, goods.dehumidifier, [3, 849], { hours: [-30, 130], openers: audiences.MEMBERS }),
  waterDispenser: offer(6106, goods.waterDispenser, [2, 999], { sold: 47, isCrowded: true }),
  wallPanel: offer(6107, goods.wallPanel, [8, 0.01], { groupType: YIFEN, hours: [-48, 96], count: 5000, sold: 2316 }),
  coffeeMachine: offer(6108, goods.coffeeMachine, [5, 0.01], { groupType: YIFEN, hours: [-400, -100], sold: 185 }),
  sterilizer: offer(6109, goods.sterilizer, [2, 799], { hours: [-20, 100], sold: 0, openers: audiences.NEWCOMERS })
}

const waiting = '支付开团或参团后，邀请好友一起购买；开团后24小时内达到成团人数，即为拼团成功。'
const shipping = '拼团成功后，商品将在48小时内发货；超时未成团的，货款将在1至3个工作日内原路退回。'
const noCoupons = '拼团商品每单限购1件，不与优惠券、会员价同享。'

/**
 * Lottery groups leave out the shipping rule, as their payments are all returned.
 */
export const groupRules: Record<GroupType, string[]> = {
  [COMMON]: [waiting, shipping, noCoupons],
  [SUPER]: [waiting, shipping, '每位用户只能参加一次他人的超级拼团，开团次数不限。', noCoupons],
  [YIFEN]: [
    waiting,
    '成团后每位团员获得一次抽奖机会，中奖名单在活动结束后公布。',
    '活动结束后，支付的款项将全部原路退回。'
  ]
}
