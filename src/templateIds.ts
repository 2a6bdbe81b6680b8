// WeChat's ids of the templates for subscribed messages. New campaigns and the start of a treasure hunt share one.

export const ORDER_DELIVERY = 'template-order-delivery'
export const ORDER_EVALUATE = 'template-order-evaluate'
export const NEW_ACTIVITIES = 'template-campaign-start'
export const COUPON_RECEIVE = 'template-coupon-receive'
export const COUPON_BE_EXPIRE = 'template-coupon-expire'
export const LANCOIN_SIGN_IN = 'template-sign-in'
export const LANCOIN_LOTTERY = 'template-hunt-draw'
export const TOPIC_BATTLE_LOTTERY = 'template-topic-draw'
export const SUCCESSFUL_CROSS_INDUSTRY_RECHARGE = 'template-partner-recharge'
export const LANCOIN_LOTTERY_UNSTART = 'template-campaign-start'
