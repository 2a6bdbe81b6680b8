/*
 * Pairs the codes of refunds with the texts shown for them, through EnumsMap. The state of a
 * refund, the way of its goods and the list of refunds have separate scales, so a key must be
 * looked up in the map it belongs to.
 */
import { EnumsUtil } from '../util/EnumsUtil'

/** The service that the shopper applies for. */
export const submitType = EnumsUtil.EnumsMap.of({
  REFUND_ONLY: { key: 9, value: '仅退款' },
  RETURN: { key: 3, value: '退货退款' }
})

/**
 * Keys 1 and 6 share one text, so only the key tells them apart. The numbers differ from
 * statusTypeNew: success is 5 here and 2 there, and 6 means closed there.
 */
export const statusType = EnumsUtil.EnumsMap.of({
  ORDER_REJECT: { key: -2, value: '已拒绝退款' },
  ORDER_CLOSE: { key: -1, value: '退款关闭' },
  ORDER_WAIT_AUDIT: { key: 1, value: '退款待处理' },
  ORDER_SUCCESS: { key: 5, value: '退款成功' },
  ORDER_REFUNDING: { key: 6, value: '退款待处理' }
})

/** Where the goods are that go back. */
export const returnStatusType = EnumsUtil.EnumsMap.of({
  UNKNOWN: { key: -100, value: '无法识别' },
  DEALING: { key: 0, value: '系统处理中' },
  ITEM_NO_NEED: { key: 1, value: '无需退回' },
  ITEM_WAIT: { key: 2, value: '待买家退回' },
  ITEM_RETURNING: { key: 4, value: '待商家收货' },
  ITEM_RETURN: { key: 5, value: '退货已入库' }
})

/** What the list of refunds shows. */
export const statusTypeNew = EnumsUtil.EnumsMap.of({
  UNKNOWN: { key: -100, value: '退款待处理' },
  ORDER_PENDING: { key: 1, value: '退款待处理' },
  ORDER_SUCCESS: { key: 2, value: '退款成功' },
  ORDER_ITEM_WAIT_BACK: { key: 3, value: '待买家退回' },
  ORDER_ITEM_RETURNING: { key: 4, value: '待商家收货' },
  ORDER_ITEM_STOCKED: { key: 5, value: '退货已入库' },
  ORDER_CLOSE: { key: 6, value: '退款关闭' },
  ORDER_REJECT: { key: 7, value: '拒绝退款' },
  ORDER_CHANGE_TO_EXCHANGE: { key: 8, value: '退货转换货' }
})

/** Whether an order accepts an application. */
export const refundSupportType = {
  NOT_ALLOWED: -1,
  ALLOWED: 1
} as const
