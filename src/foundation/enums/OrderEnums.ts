/*
 * Holds the codes of orders, their goods, shipping, after-sales cases and evaluations, with the
 * texts shown for some of them. The tables of texts use the codes as keys, so a code is looked up
 * directly: afterStateObj[14] gives '部分售后成功'. Several scales reuse the same numbers, so a code
 * means something only together with its own scale.
 */
import { EnumsUtil } from '../util/EnumsUtil'

/**
 * The positive codes rise from waiting for payment (1) to done (100). The negative ones stand
 * outside that order, so a comparison by size must rule them out first.
 */
export const orderStatusTypes = {
  ORDER_UNKNOWN: -100,
  ORDER_CLOSE: -1,
  ORDER_WAIT_PAY: 1,
  ORDER_DEPOSIT_PAID: 7,
  ORDER_BALANCE_TO_BE_PAID: 8,
  ORDER_WAIT_DELIVERY: 9,
  ORDER_PREPARING: 20,
  ORDER_WAIT_CONFIRM: 22,
  ORDER_DONE: 100,
  ORDER_TRADEDEADLINE: -2,
  ORDER_REFUND_AFTER: -4
} as const

/**
 * Names seven of the eleven states. The codes 7, 8, -2 and -4 have no text here, so code that
 * shows a status has to cover them itself. The refund enums export another statusType with other
 * keys.
 */
export const statusType = EnumsUtil.EnumsMap.of({
  ORDER_UNKNOWN: { key: orderStatusTypes.ORDER_UNKNOWN, value: '无法识别' },
  ORDER_CLOSE: { key: orderStatusTypes.ORDER_CLOSE, value: '订单关闭' },
  ORDER_WAIT_PAY: { key: orderStatusTypes.ORDER_WAIT_PAY, value: '待支付' },
  ORDER_WAIT_DELIVERY: { key: orderStatusTypes.ORDER_WAIT_DELIVERY, value: '待发货' },
  ORDER_PREPARING: { key: orderStatusTypes.ORDER_PREPARING, value: '出库中' },
  ORDER_WAIT_CONFIRM: { key: orderStatusTypes.ORDER_WAIT_CONFIRM, value: '待收货' },
  ORDER_DONE: { key: orderStatusTypes.ORDER_DONE, value: '交易完成' }
})

/**
 * TO_BE_HANDLED is 0, a real state that a truth test would take for a missing one.
 */
export const shippingStatus = {
  UNKNOWN: -100,
  CANCELED: -1,
  TO_BE_HANDLED: 0,
  OUT_OF_WAREHOUSE: 1,
  DELIVERED: 2,
  RECEIVED: 3
} as const

export const orderTypes = {
  UNKNOWN: -100,
  PHYSICAL_ORDER: 1,
  SERVICE_ORDER: 21,
  EXT_WARRANTY_ORDER: 22,
  VIP_CARD_ORDER: 23,
  POINT_CARD_ORDER: 24,
  TELEPHONE_CHARGE_ORDER: 25
} as const

/**
 * The numbers match those of orderTypes pair by pair, such as 22 for an extended warranty in both,
 * but nothing in the code ties them; a change to one set doesn't reach the other.
 */
export const goodsTypes = {
  UNKNOWN: -100,
  PHYSICAL: 1,
  SERVICE: 21,
  EXT_WARRANTY: 22,
  VIP_CARD: 23,
  POINT_CARD: 24,
  TELEPHONE_CHARGE: 25
} as const

/**
 * The five kinds from 21 to 25 share one text, so the text can't tell them apart. A number outside
 * the table gives undefined.
 */
export const goodsTypeDesc: Record<number, string> = {
  [goodsTypes.UNKNOWN]: '',
  [goodsTypes.PHYSICAL]: '',
  [goodsTypes.SERVICE]: '服务商品',
  [goodsTypes.EXT_WARRANTY]: '服务商品',
  [goodsTypes.VIP_CARD]: '服务商品',
  [goodsTypes.POINT_CARD]: '服务商品',
  [goodsTypes.TELEPHONE_CHARGE]: '服务商品'
}

/** Shipped goods, or services and other goods that nobody ships. */
export const packageTypes = {
  PHYSICAL_PACKAGE: 1,
  VIRTUAL_PACKAGE: 2
} as const

/** The state of a recharge elsewhere. */
export const thirdOrderStatus = {
  UNKOWN: '-100',
  PORCESSING_BG: '00',
  SUCCESS: '01',
  PROCESSING: '02',
  FAILURE: '03',
  PROCESS_BY_HAND: '04'
} as const

/** The after-sales case of an order line. */
export const afterState = {
  REFUNDOF: 1,
  RARTIALREFUNDSUCCESSFUL: 4,
  REFUNDSUCCESSFUL: 5,
  INAFTERSTATE: 11,
  PARTIALAFTERSALESUCCESS: 14,
  AFTERSALESUCCESS: 15,
  NOAFTER: -1,
  ACCIDENT: -100
} as const

/**
 * Each code of afterState has an entry. The after-sales codes lie ten above their refund
 * counterparts: 1 and 11 are under way, 4 and 14 partly done, 5 and 15 done.
 */
export const afterStateObj: Record<number, string> = {
  [afterState.REFUNDOF]: '退款中',
  [afterState.RARTIALREFUNDSUCCESSFUL]: '部分退款成功',
  [afterState.REFUNDSUCCESSFUL]: '退款成功',
  [afterState.INAFTERSTATE]: '售后中',
  [afterState.PARTIALAFTERSALESUCCESS]: '部分售后成功',
  [afterState.AFTERSALESUCCESS]: '售后成功',
  [afterState.NOAFTER]: '',
  [afterState.ACCIDENT]: '无法识别'
}

/** The after-sales button of an order line, before and after its receipt. */
export const BACK_STATUS = ['申请退款', '申请售后'] as const

/** The same button for goods that nobody ships. */
export const virtualGoodsBtnDesc = { DEFAULT: '查看服务' } as const

/** What an order line offers for its evaluation. */
export const evaluateState = {
  IMMEDIATEEVALUATION: 0,
  ADDITIONALEVALUATTION: 1,
  SEEEVALUATION: 2,
  NONOPERATIONAL: -1
} as const

/**
 * IMMEDIATEEVALUATION is 0, so check for the constant before the lookup, not for truth.
 */
export const evaluateStateObj: Record<number, string> = {
  [evaluateState.IMMEDIATEEVALUATION]: '立即评价',
  [evaluateState.ADDITIONALEVALUATTION]: '追加评价',
  [evaluateState.SEEEVALUATION]: '查看评价',
  [evaluateState.NONOPERATIONAL]: ''
}

/** How far a pre-sale order is paid. */
export const PRE_SALE_ORDER_TIP = {
  DEPOSIT_AMOUNT_WAIT_PAY: 1,
  BALANCE_AMOUNT_WAIT_PAY_NO_START: 2,
  BALANCE_AMOUNT_WAIT_PAY: 3,
  BALANCE_AMOUNT_N0_PAY_REFUND: 4,
  BALANCE_AMOUNT_N0_PAY_REFUND_SUCCESS: 5
} as const
