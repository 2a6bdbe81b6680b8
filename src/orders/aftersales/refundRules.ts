// What the refund form asks for, and what it demands.

import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { reasonForGoodsArr, reasonForNoGoodsArr, refundReasonArr } from '../core/reasons'
import { RETURN } from './refundRecords'

export const RECEIVED = 2
export const NOT_RECEIVED = -1

export const CHOOSE = '请选择'
export const REMARK_HINT = '选填，60个字以内'
export const REMARK_LENGTH = 60
export const MAX_PICTURES = 6

export const isUnshipped = (orderStatus?: number | null) =>
  orderStatus === orderStatusTypes.ORDER_WAIT_DELIVERY || orderStatus === orderStatusTypes.ORDER_PREPARING

/** Nothing where only the shopper knows whether the goods have come. */
export function fixedGoodsStatus(serviceType: number, orderStatus?: number | null) {
  if (serviceType === RETURN) return RECEIVED
  return isUnshipped(orderStatus) ? NOT_RECEIVED : undefined
}

export function reasonsFor(orderStatus?: number | null, goodsStatus?: number) {
  if (isUnshipped(orderStatus)) return refundReasonArr
  return goodsStatus === RECEIVED ? reasonForGoodsArr : reasonForNoGoodsArr
}

/** Not as described, incomplete, damaged, wrong goods: a picture can prove these. */
export const needsPicture = (reason: number) => [10, 11, 12, 14].includes(reason)
