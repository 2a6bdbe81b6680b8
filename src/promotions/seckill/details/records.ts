// What the seckill service answers. Money is yuan, and times are milliseconds on its clock.

export interface SecKillProduct {
  imgList?: string[] | null
  videoUrl?: string
  /** Seconds. */
  videoTime?: number | string
  originalPrice?: number | string
  price?: number | string
  skuId?: number
  spuId?: number
  skuName?: string
  desc?: string
  stock?: number
  /** 1 is the shop itself, anything else a brand. */
  goodsTitle?: number | string | null
  deliveryFee?: number | null
}

/** The shopper's own state in a campaign. */
interface SecKillQualification {
  /** 1 and 2: the shopper has won the right to buy, and has not paid yet. */
  hasSubmitQualification?: number
  qualificationExpiredTime?: number
  /** The order that has been made of it. */
  orderCode?: string | null
  instanceId?: number
}

export interface SecKillCampaign extends SecKillQualification {
  campaignId: number
  campaignName?: string
  commodity?: SecKillProduct | null
  interestNum?: number
  currentTime?: number
  /** When the campaign began or begins. Where it has several rounds, that may be long before `startTime`. */
  beginTime?: number
  /** When buying opens and closes. */
  startTime?: number
  /** Without one the sale has no end. */
  endTime?: number | null
  rules?: string[] | null
  shareInfo?: { shareTitle?: string; shareDesc?: string; shareImg?: string } | null
  /** One of userTag. */
  targetUserScope?: number
  /** The round, for which the settlement asks the qualification. */
  idx?: number
}
