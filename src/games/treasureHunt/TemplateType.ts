import { TemplateID } from '../../settings'

/** The subscription service's message type for each template id. Where two templates share an id, the later one holds. */
export const TemplateType: Record<string, number | undefined> = Object.fromEntries([
  [TemplateID.ORDER_DELIVERY, 1],
  [TemplateID.ORDER_EVALUATE, 2],
  [TemplateID.NEW_ACTIVITIES, 3],
  [TemplateID.COUPON_RECEIVE, 4],
  [TemplateID.COUPON_BE_EXPIRE, 5],
  [TemplateID.LANCOIN_LOTTERY, 6],
  [TemplateID.TOPIC_BATTLE_LOTTERY, 7],
  [TemplateID.SUCCESSFUL_CROSS_INDUSTRY_RECHARGE, 8],
  [TemplateID.LANCOIN_LOTTERY_UNSTART, 9]
])
