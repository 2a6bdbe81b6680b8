export interface Reason {
  key: string
  value: string
}

const listOf = (table: Record<string, string>): Reason[] =>
  Object.entries(table).map(([key, value]) => ({ key, value }))

/** Why an unpaid order is cancelled. */
export const cancelReason: Record<string, string> = {
  1: '我不想买了',
  2: '有更优惠的购买方式',
  3: '商品缺货',
  4: '收货人信息有误',
  10: '其他原因'
}
export const cancelReasonArr = listOf(cancelReason)

/** For goods that have not been shipped. */
export const refundReason: Record<string, string> = {
  1: '拍错/多拍/不想要',
  2: '协商一致退款',
  3: '缺货',
  4: '未按照约定时间发货',
  5: '其他'
}
export const refundReasonArr = listOf(refundReason)

/** For goods that were shipped and have not arrived. */
export const reasonForNoGoodsArr = listOf({
  1: '不喜欢/不想要',
  2: '协商一致退款',
  3: '缺货',
  4: '未按照约定时间发货',
  5: '空包裹',
  6: '快递/物流一直没送达',
  7: '快递/物流一直无跟踪记录',
  8: '货物破损已拒签'
})

/** For goods that have arrived. */
export const reasonForGoodsArr = listOf({
  9: '退运费',
  10: '商品描述尺寸/颜色/尺寸等和实物不符',
  11: '少件/漏发',
  12: '包装/商品破损/污渍',
  13: '发票问题',
  14: '卖家发错货',
  100: '其他'
})

/** Where the goods are. */
const logisticsReason: Record<string, string> = { 2: '已经收到货', '-1': '未收到货' }
export const logisticsReasonArr = listOf(logisticsReason)
