/*
 * Turns an order as it was sent into the strings and rows that the list's card and the detail page
 * draw. goodsLinesOf serves both, and analysisOrderData adds status, prices and payment for the
 * detail. The functions keep no state.
 */
import { listOf } from '../../foundation/util/readers'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { readable } from '../../foundation/util/unreadable'
import { joinSpecs } from '../../orders/core/joinSpecs'
import done from '../../sources/orders/done.svg'
import logistics from '../../sources/orders/in-transit.svg'
import paid from '../../sources/orders/shipping.svg'
import { asSent, timeAsSent } from '../asSent'
import type { PromotedOrder } from './PromotionOrderListStore'

export interface OrderInfoRow {
  key: string
  value: string
}

/** The goods, as an order's goods line takes them. One SKU may stand on two lines, so the key has the position. */
export const goodsLinesOf = (order: PromotedOrder) =>
  listOf(order.skuInfoList).map((sku, place) => ({
    key: `${sku.skuId}-${place}`,
    img: sku.imgUrl,
    name: asSent(sku.name, ''),
    attrs: joinSpecs(sku.specifications),
    price: readable`¥${asSent(sku.originPrice)}`,
    count: `x${asSent(sku.quantity)}`
  }))

/**
 * Label, sign and field, in the order of the rows. The const assertion keeps the field names
 * literal, so order[amount] is type-checked.
 */
const priceLines = [
  ['商品总价', '￥', 'prodPrice'],
  ['运费', '+￥', 'deliveryFee'],
  ['优惠金额', '-￥', 'discount'],
  ['安装费用', '+￥', 'installFee'],
  ['实付款', '￥', 'paymentPrice']
] as const

function orderPriceOf(order: PromotedOrder): OrderInfoRow[] {
  // prodPrice decides for all the rows: undefined gives NaN, which fails the test just as -1 does.
  const isPriced = Number(order.prodPrice) >= 0
  return priceLines.map(([key, sign, amount]) => ({ key, value: isPriced ? sign + asSent(order[amount], '0') : '--' }))
}

/**
 * The time depends on the order code: without one it reads '--', even if createdTime was sent.
 */
const orderPaymentOf = ({ orderCode, createdTime }: PromotedOrder): OrderInfoRow[] => [
  { key: '订单编号', value: asSent(orderCode) },
  { key: '下单时间', value: orderCode ? timeAsSent(createdTime, TimeFormatter.stringify) : '--' }
]

const statusIcons = new Map([
  ['已发货', logistics],
  ['已签收', done]
])

/** All that the detail shows of an order. */
export function analysisOrderData(order: PromotedOrder) {
  // The icon is looked up by the phase as sent and only the text is replaced. '交付分仓发货' isn't in
  // the map, so it gets the paid icon, as '已支付' does.
  const phase = asSent(order.dealPhaseDesc, '')
  return {
    statusIcon: statusIcons.get(phase) ?? paid,
    dealPhaseDesc: phase === '交付分仓发货' ? '已支付' : phase,
    orderSkuList: goodsLinesOf(order),
    orderPrice: orderPriceOf(order),
    orderPayment: orderPaymentOf(order)
  }
}
