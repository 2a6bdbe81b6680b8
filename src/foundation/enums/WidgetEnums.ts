export const LinkConfig = {
  CONTENT: '2'
} as const

/** What an entry of an anchored tab bar loads below it. */
export const linkExtendsType = {
  SPECIAL_PAGE: 'SpecialPage',
  GUESS_LIKE: 'guessLike',
  CONTENT: 'content'
} as const

/** How the products of a seckill widget were chosen. */
export const seckillProductSource = {
  MANUAL: '1',
  AUTOMATIC: '2'
} as const

export const twoRowImagesClickArea = {
  BANNER: 'BANNER',
  BLANK: 'BLANK',
  PRODUCT_IMG: 'PRODUCT_IMG'
} as const

export const contentListStyle = {
  COMMON: 1,
  LIST: 2,
  CARD: 3
} as const

/** With or without a product. */
export const focusTypeEnum = {
  COMMODITY_MODEL: 1,
  NON_COMMERCIAL_MODE: 2
} as const

export const PlusVipTypeEnum = {
  COMMODITY_MODEL: 1,
  GOODS_MODE: 2,
  PICTURE_MODE: 3
} as const

/** The top bar of a layout page: plain, or changing its colour or its picture while the page scrolls. */
export const actionBarTypeEnum = {
  NORMAL: 0,
  BGCOLOR: 1,
  BGIMAGE: 2
} as const

export const TaskStatus = {
  NOTSTART: 3,
  LOADING: 4,
  END: 5
} as const

/** What a task rewards. */
export const prizeType = {
  LOTTERY: 1,
  SEND_LANCOIN: 2
} as const

export const LancoinLotteryStatus = {
  DRAFT: 0,
  NOT_STARTED: 1,
  DOING: 2,
  TO_BE_AWARDED: 3,
  AWARDED: 4
} as const

/** Whether the shopper may join. */
export const LancoinLotteryHandInType = {
  PARTICIPATE: 1,
  BAN: 2
} as const

/** Whether the shopper has joined. */
export const LancoinLotteryJoinInType = {
  PARTICIPATED: 1,
  NOT_PARTICIPATING: 0
} as const

/** Where a confirmation was asked for. */
export const lancoinLotteryConfirmType = {
  UNSTART_BUTTON: 1,
  UNSTART_WARNING_BAR: 2,
  UNSTART_CONFIRM: 3,
  LANCOIN_CONFIRM: 4
} as const

/** The places for help codes. */
export const lancoinLotteryAllHelpCodeNum = [0, 1, 2, 3] as const

export const TaskType = {
  SHOPPING: 1,
  BINDING_NEW_EQUIPMENT: 2,
  CONSUMPTION_INTEGRAL: 3,
  BROWSE_PAGE: 4,
  BROWSE_VENUE: 5,
  BROWSE_DISCOVERY: 6,
  WECHAT_OFFICIAL_ACCOUNT: 7,
  ADD_COUNTDOWN_DAY: 8,
  ENTERPRISE_WECHAT: 9,
  SHOPPING_LANCOIN: 10,
  AUTH_PARTNER_ACCOUNT: 11,
  BROWSE_PLUGIN_EQUIPMENT: 12,
  INVITE_FAMILY_MEMBER: 13
} as const
