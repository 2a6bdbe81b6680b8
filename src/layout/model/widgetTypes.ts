export const widgetTypeConfig = {
  FOCUS_CAROUSEL: 7,
  COUPON: 24,
  COUPON_PACK: 27,
  GUESSLIKE: 28,
  COUPON_UNLIMITED: 29,
  DYNAMIC_VIEW: 30,
  BANNER: 31,
  GROUP_PURCHASE: 32,
  FLASH_SELL: 33,
  PICTURE: 34,
  TOP_RANK: 35,
  PRODUCT: 36,
  SEC_KILL: 39,
  NAVIGATION: 41,
  ACTIVITY: 42,
  TAG_BAR: 43,
  NEWBIE: 44,
  UPGRADE_PLUS_VIP: 45,
  PLUS_VIP: 46,
  ANCHOR_BAR: 47,
  BRAND_ENDORSEMENT: 48,
  LAYOUT_BANNER: 49,
  COUNT_DOWN: 50,
  TAB_PRODUCT: 51,
  VIDEO: 52,
  PLUS_USER_CARD: 53,
  DEVICE: 54,
  CONTENT: 55,
  CATEGORY: 56,
  LOTTERY_DRAW: 57,
  LAN_COIN_EXCHANGE: 58,
  COUPON_TIMING: 59,
  EQUITY_EXCHANGE: 60,
  SECKILL_PRODUCT: 61,
  MYLANCOIN: 62,
  IMAGE_LINKAGE: 63,
  TWO_ROW_IMAGES: 64,
  TASK: 66,
  LANCOIN_LOTTERY: 67,
  EGG_MACHINE: 68
} as const

/** Widgets that load data of their own, and load it again on every reload of their page. */
export const refreshableWidget: ReadonlySet<number> = new Set([
  widgetTypeConfig.SEC_KILL,
  widgetTypeConfig.COUPON,
  widgetTypeConfig.COUPON_PACK,
  widgetTypeConfig.GUESSLIKE,
  widgetTypeConfig.CONTENT,
  widgetTypeConfig.COUPON_UNLIMITED,
  widgetTypeConfig.LAN_COIN_EXCHANGE,
  widgetTypeConfig.LOTTERY_DRAW,
  widgetTypeConfig.COUPON_TIMING,
  widgetTypeConfig.EQUITY_EXCHANGE,
  widgetTypeConfig.SECKILL_PRODUCT,
  widgetTypeConfig.TASK,
  widgetTypeConfig.LANCOIN_LOTTERY,
  widgetTypeConfig.EGG_MACHINE
])

/** Widgets that are never shown from the stored copy of a layout. */
export const unCacheableWidget: ReadonlySet<number> = new Set([
  ...refreshableWidget,
  widgetTypeConfig.TAG_BAR,
  widgetTypeConfig.IMAGE_LINKAGE
])

/** How a coupon pack is shown. */
export const couponPackTypeConf = { TILE: 1, POPUP: 2 } as const

/** Whether a video starts by itself. */
export const videoTypeConf = { MANUAL: 1, AUTO: 2 } as const
