/*
 * Builds the rows of label and value for an order's prices, invoice and payments. Price rows come
 * in two runs: the opening ones appear only for amounts above zero, the closing ones depend on the
 * order's type and, for a pre-sale, on how far its payment has come. Price rows that don't apply
 * stand in the arrays as false until priceRows drops them, so the order in the arrays is the order
 * on the page.
 */
import { checkoutOrderType } from '../../checkout/purchase'
import { PRE_SALE_ORDER_TIP, orderStatusTypes as status } from '../../foundation/enums/OrderEnums'
import { stringify } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'
import { OrderTypeUtil } from '../core/OrderTypeUtil'
import type { OrderDetailReply, OrderRecord } from '../orderRecords'

export interface OrderInfoRow {
  key: string
  value: string
  /** A bold row. */
  fontWeight?: boolean
  canCopy?: boolean
}

type Order = Partial<OrderRecord>

const UNKNOWN = '--'

/**
 * A missing amount is written as 0, which is why 活动优惠 can read -¥0.
 */
const row = (key: string, sign: string, amount?: number): OrderInfoRow => ({ key, value: `${sign}${amount ?? 0}` })
const due = (key: string, amount?: number): OrderInfoRow => ({ ...row(key, '¥', amount), fontWeight: true })
/**
 * A missing amount becomes NaN and fails the comparison just as 0 does, so both give false instead
 * of a row.
 */
const ifAny = (key: string, sign: string, amount?: number) => Number(amount) > 0 && row(key, sign, amount)

const { isRecharge } = OrderTypeUtil
const isPreSale = (order: Order) => order.orderTypeEnum === checkoutOrderType.PRESALE

/**
 * The same field is money off for most orders, -¥50, but an amount of coins for a recharge, -50澜币.
 */
function coinRow(order: Order) {
  const coins = order.virtualCurrencyDiscount
  if (!isRecharge(order)) return ifAny('澜币抵扣', '-¥', coins)
  return Number(coins) > 0 && { key: '兑换扣减澜币', value: readable`-${coins}澜币` }
}

const openingRows = (order: Order) => [
  !isRecharge(order) && ifAny('商品总价', '¥', order.prodPrice),
  ifAny('运费', '+¥', order.deliveryFee),
  ifAny('安装费', '+¥', order.installFee),
  ifAny('会员年费', '+¥', order.annualMembershipFee),
  ifAny('会员优惠', '-¥', order.vipDiscount),
  ifAny('商品优惠券', '-¥', order.couponDiscount),
  ifAny('赠品优惠', '-¥', order.giftGoodsDiscount),
  ifAny('运费券', '-¥', order.discountDeliveryFee),
  coinRow(order),
  ifAny('定金', '¥', order.depositAmount)
]

/**
 * Orders other than pre-sales end at the first return. A pre-sale of status 7 with its deposit
 * paid shows the estimate of ¥75 and ¥70 still due; at status 8 the row 尾款 with ¥70 replaces the
 * estimate.
 */
function closingRows(order: Order) {
  const campaign = row('活动优惠', '-¥', order.campaignDiscount)
  const total = due('应付总额', order.paymentPrice)
  if (!isPreSale(order)) return [!isRecharge(order) && campaign, row('套购优惠', '-¥', order.packageDiscount), total]

  const isIn = (...statuses: unknown[]) => statuses.includes(order.displayStatus)
  const isPaid = isIn(status.ORDER_WAIT_DELIVERY, status.ORDER_PREPARING, status.ORDER_WAIT_CONFIRM, status.ORDER_DONE)
  const isConfirmed = isIn(status.ORDER_BALANCE_TO_BE_PAID)
  const isClosed = isIn(status.ORDER_CLOSE)
  // A closed pre-sale is treated like one at its start, and transactionNo then tells the two
  // apart: with a number the deposit was paid and the balance rows appear, without one the deposit
  // is shown as due.
  const isAtStart = isClosed || order.presaleOrderTip === PRE_SALE_ORDER_TIP.DEPOSIT_AMOUNT_WAIT_PAY
  const isEstimated =
    isIn(status.ORDER_DEPOSIT_PAID, status.ORDER_TRADEDEADLINE) || (isAtStart && Boolean(order.transactionNo))
  return [
    isPaid && campaign,
    (Boolean(order.balanceTransactionNo) || isConfirmed) && !isClosed && row('尾款', '¥', order.balanceAmount),
    isEstimated && row('尾款预估', '¥', order.estimateBalanceAmount),
    (isEstimated || isConfirmed) && due('应付尾款', order.balanceAmount),
    isAtStart && !order.transactionNo && due('应付定金', order.depositAmount),
    isPaid && total
  ]
}

export function priceRows(order: Order): OrderInfoRow[] {
  const rows = [...openingRows(order), ...closingRows(order)].filter((one) => one !== false)
  // A missing or negative prodPrice hides every amount, not just its own, while the rows already
  // chosen keep their labels. A price of 0 counts as known.
  return (order.prodPrice ?? -1) < 0 ? rows.map((one) => ({ ...one, value: UNKNOWN })) : rows
}

/**
 * One known fact is enough for both rows; the other stays blank.
 */
export function invoiceRows({ invoiceTitle, invoiceTypeDesc }: Partial<OrderDetailReply>): OrderInfoRow[] {
  if (!invoiceTitle && !invoiceTypeDesc) return []
  return [
    { key: '发票类型', value: invoiceTypeDesc ?? '' },
    { key: '发票抬头', value: invoiceTitle ?? '' }
  ]
}

export function paymentRows(order: Order): OrderInfoRow[] {
  const { orderCode, payTypeDesc, transactionNo, balanceTransactionNo, createdTime } = order
  // Without an order number, three labels with "--" hold the place of the facts.
  if (!orderCode) return ['订单编号', '支付交易号', '下单时间'].map((key) => ({ key, value: UNKNOWN }))
  // The longer names are used only once a pre-sale has a balance number; until then its deposit is
  // listed like any other payment.
  const payments =
    isPreSale(order) && balanceTransactionNo
      ? {
          支付方式: [payTypeDesc, order.balancePayTypeDesc].filter(Boolean).join(' 、'),
          定金支付交易单号: transactionNo,
          尾款支付交易号: balanceTransactionNo
        }
      : { 支付方式: payTypeDesc, 支付交易号: transactionNo }
  // Object.entries keeps the order in which these keys were written, so the time comes last. Facts
  // without a value are dropped below.
  const facts = Object.entries({ ...payments, 下单时间: createdTime ? stringify(createdTime) : '' })
  return [
    { key: '订单编号', value: orderCode, canCopy: true },
    ...facts.flatMap(([key, value]) => (value ? { key, value } : []))
  ]
}
