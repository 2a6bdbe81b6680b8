import { pictures } from '../settings'

type ValueOf<Table> = Table[keyof Table]

/** How a SKU is shown. It selects the price section, the promotion rows, the coupon plan and the way into the cart. */
export const pageViewType = {
  ORDINARY_GOODS: 0,
  PRE_SALE_GOODS: 1,
  STRAIGHT_DOWN_GOODS: 2,
  NEW_PRICE_GOODS: 3
} as const
export type PageViewType = ValueOf<typeof pageViewType>

/** The phases of a pre-sale, in their order. */
export const preProductStatus = {
  ORDINARY_GOODS: 0,
  DEPOSIT: 1,
  END_DEPOSIT_WITHOUT_BALANCE: 2,
  BALANCE: 3,
  END_BALANCE: 4
} as const
export type PreProductStatus = ValueOf<typeof preProductStatus>

/** The moment that the countdown of each phase runs to. */
export const PreCountdownDec: Partial<Record<PreProductStatus, string>> = {
  [preProductStatus.ORDINARY_GOODS]: '定金开始',
  [preProductStatus.DEPOSIT]: '定金结束',
  [preProductStatus.END_DEPOSIT_WITHOUT_BALANCE]: '尾款开始',
  [preProductStatus.BALANCE]: '尾款结束'
}

/** The kinds of a buy-now decision. */
export const buyNowActionBtn = { REFRESH: 0, JUMP_PAGE: 1, ERROR_STATUS: 2 } as const

/** What the shopper reads when a pre-sale has moved on since the page was loaded. */
export const buyNowRefreshDec = {
  NOTSTART: { desc: '该商品刚上新了预售活动，去看看吧~', btnDesc: '立即前往' },
  BALANCE_START: { desc: '很遗憾，已过定金付款时间', btnDesc: '我知道了' },
  BALANCE_END: { desc: '很遗憾，已过尾款付款时间', btnDesc: '我知道了' }
} as const

/** Action ids: where buy now leads. */
export const buyNowBtn = { ORDER_CONFIRMATION: 102002, ORDER_LIST: 102006 } as const

/** How far one of the user's pre-sale orders is paid. The service's names sound a step earlier than they mean. */
export const OrderGoodsPaymentStatus = {
  TO_PAY_DEPOSIT: 0,
  /** The deposit is paid and the balance is open. */
  HAVE_TO_PAY_DEPOSIT: 1,
  HAVE_BEEN_CONFIRMED_FOR_PAYMENT: 2,
  /** The balance is paid. */
  HAVE_TO_PAY_BALANCE_PAYMENT: 3
} as const

export const welfareType = { NEW_GIFT: 0, SECONDS_KILL: 1006, SPELL_GROUP: 1015, BARGAIN: 100801 } as const

export const welfareIconList = {
  NEW_GIFT_ICON: pictures.welfareNewcomer,
  SECONDS_KILL_ICON: pictures.welfareSeckill,
  SPELL_GROUP_ICON: pictures.welfareGroup,
  BARGAIN_ICON: pictures.welfareBargain
}

export const welfareToActionId = {
  NEW_GIFT_ACTION: 102008,
  SECONDS_KILL_ACTION: 105000,
  SPELL_GROUP_ACTION: 101002,
  BARGAIN_ACTION: 115001
} as const

/** The places of advertisements: under the title, and above the description. */
export const advertisingCategories = { TEXT_ADS: 5, PIC_ADS: 6 } as const

/** How the product's load ended: well, without a product, or without the SKU that was to be shown. */
export const errorTypeEnum = { NORMAL: 0, INTERFACE: 1, DATA_ERROR: 2 } as const
export type ErrorType = ValueOf<typeof errorTypeEnum>

/** Keys of the guarantees that lead somewhere. */
export const desKey = { PRICE_PROTECT: 'price_protect' } as const

/** What the shopper wants of the chosen SKU. */
export const operationType = { ADD_TO_CART: 1, BUY_NOW: 2 } as const
export type OperationType = ValueOf<typeof operationType>
