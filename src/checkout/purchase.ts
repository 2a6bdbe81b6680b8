/** A campaign or a coupon on a purchase line. An id of -1 means none. */
export interface PurchaseCampaignInfo {
  campaignId: number | string
  instanceId: number
  /** Absent for the line's own campaign. */
  instanceType?: 'COUPON' | 'GIFTCOUPON'
}

/** One line to buy. Further fields that a caller leaves on it reach the order service unchanged. */
export interface PurchaseItem {
  skuId: number
  quantity: number
  /** -1, 0 and null mean none. Rights for coins plus cash give it as a text. */
  campaignId?: number | string | null
  /** A group, a seckill, a coupon or a stock lock. -1 and null mean none. */
  instanceId?: number | null
  campaignInfoList?: PurchaseCampaignInfo[]
}

/** The order service's `orderTypeEnum`. */
export const checkoutOrderType = {
  ORDINARY: 0,
  PRESALE: 1,
  GROUP_BUY: 2,
  SECKILL: 3,
  BARGIN: 4,
  OTHER_CAMPAIGN: 5,
  PLUS_MEMBER: 12,
  /** A partner's recharge or card, paid with coins plus cash. */
  THIRD_CHARGE_ORDER: 13
} as const

/** The step through which a purchase reached the settlement. */
export const middleType = { SECKILL: '1', DIFFERENT_INDUSTRY: '2' } as const
