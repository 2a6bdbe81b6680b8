/**
 * Holds the codes for kinds of products, their sale states and price protection. Each scale stands
 * alone: 2 is a virtual product here but a sold-out one in productStatus.
 */
export const productTypeConfig = {
  UNKNOWN: -100,
  REAL_PRODUCT: 1,
  VIRTUAL_PRODUCT: 2,
  E_CARD_STAMPS: 3,
  COMBINED_PRODUCT: 4
} as const

export const virtualTypeConfig = {
  UNKNOWN: -100,
  SERVICE: 1,
  WARRANTY_CARD: 2,
  MEMBER_CARD: 3,
  POINT_CARD: 4,
  CALLS_CARD: 5,
  VIDEO_MEMBER_CARD: 6,
  LIFE_CARD: 7
} as const

/** A block of a description. */
export const productDescContentType = {
  TEXT: 1,
  PICTURE: 2
} as const

/** Where the price protection dialog was opened. */
export const placeKey = {
  DETAIL_PAGE: 1,
  PREVIEW: 2,
  ORDER_LIST: 3,
  ORDER_DETAIL: 4
} as const

/**
 * 0 is still waiting, while the negative codes are distinct outcomes, so keep them apart.
 */
export const priceProtectStatus = {
  WAIT_WORK: 0,
  WORKING: 1,
  NOT_WORKING: -1,
  APPLIED: -4,
  AFTERSALE: -5
} as const

/** What an order recharges elsewhere. */
export const thirdOrderInfo = {
  MOBILE_RECHARGE: 1,
  ACCOUNT_RECHARGE: 2,
  CARD_RECHARGE: 3
} as const

/**
 * PRE_SALE is 0 and thus falsy, yet a real state.
 */
export const productStatus = {
  FAILURE: -1,
  TIMING_SALE: -2,
  PRE_SALE: 0,
  HOT_SALE: 1,
  SALE_OUT: 2,
  OUT_STOCK: 3
} as const
