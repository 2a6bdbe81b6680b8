export const DetailsCouponConfig = {
  /** The shopper's own coupons, and those on offer. */
  couponTypeConfig: { COUPON_CODE: 'coupon', COUPON_ID: 'recommend' },
  /** What a coupon plan comes to. */
  queryCouponStatusConfig: {
    UNKNOWN: 0,
    BUY_HAS_PLAN_UN_RECEIVED: 1,
    BUY_HAS_PLAN_RECEIVED: 2,
    BUY_NO_PLAN: 3,
    OTHER_HAS_AFTER_PRICE: 4,
    OTHER_NO_AFTER_PRICE: 5
  },
  /** A plan is asked for to show the price, or before a purchase. */
  queryCouponTypeConfig: { OTHER: 1, BUY: 2 },
  /** A coupon is received from the sheet, or by itself before a purchase. */
  receiveCouponTypeConfig: { COUPON_SHADOW: 1, BUY: 2 },
  toastConfig: {
    COUPON_SHADOW_RECEIVED: '领取成功',
    BUY_RECEIVED: '已成功为您领取1张优惠券',
    BUY_HAS_PLAN_RECEIVED: '你已享有最佳优惠，请及时下单'
  },
  /** The terms of the estimated price. */
  formulaConfig: {
    ORIGIN_PRICE_DESC: '厂商建议零售价',
    PLUS_PRICE_DESC: '会员价',
    PREFERENTIAL_PRICE_DESC: '限时特惠',
    COUPON_AMOUNT_DESC: '优惠券',
    PRE_SALE_PROMOTION: '预售优惠'
  }
} as const
