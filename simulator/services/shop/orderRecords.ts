/*
 * Translates an order of this simulated shop into the record that the app's order pages read. Each
 * line and gift becomes a SKU record, and the order's own fields are then joined by those for a
 * pre-sale, a deal, a recharge and the receiver. Nothing here changes the order. Several values
 * depend on the clock as well as on the order's status, so the same order can give another record
 * later.
 */
import { checkoutOrderType } from '../../../src/checkout/purchase'
import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import {
  goodsTypes,
  PRE_SALE_ORDER_TIP,
  shippingStatus,
  orderStatusTypes as status,
  statusType
} from '../../../src/foundation/enums/OrderEnums'
import { priceProtectStatus, virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import type { OrderRecord, OrderSkuRecord } from '../../../src/orders/orderRecords'
import type { Good } from '../samples/goods'
import { clock, DAY } from '../world'
import { dealFields } from './dealPhases'
import { evaluateStatusOf } from './evaluations'
import { isMemberCard, isVirtual } from './goods'
import { perPiece, times } from './money'
import { coinPriceOf } from './orderSteps'
import { type Order, preSaleOfOrder } from './orders'
import { rechargeOf } from './partnerRights'
import { refundStatusOf } from './refunds'

const virtualTypes: Record<number, number | undefined> = {
  [virtualTypeConfig.WARRANTY_CARD]: goodsTypes.EXT_WARRANTY,
  [virtualTypeConfig.MEMBER_CARD]: goodsTypes.VIP_CARD,
  [virtualTypeConfig.POINT_CARD]: goodsTypes.POINT_CARD,
  [virtualTypeConfig.CALLS_CARD]: goodsTypes.TELEPHONE_CHARGE
}

/**
 * A virtual good whose subtype isn't in the table counts as SERVICE.
 */
const goodsTypeOf = (good: Good) =>
  isVirtual(good) ? (virtualTypes[good.subType ?? 0] ?? goodsTypes.SERVICE) : goodsTypes.PHYSICAL

const campaignOrderTypes: Record<string, number | undefined> = {
  [CampaignTypeEnums.PRE_SALE]: checkoutOrderType.PRESALE,
  [CampaignTypeEnums.GROUP_PURCHASE]: checkoutOrderType.GROUP_BUY,
  [CampaignTypeEnums.SUPER_GROUPON]: checkoutOrderType.GROUP_BUY,
  [CampaignTypeEnums.GROUP_PURCHASE_LOTTERY]: checkoutOrderType.GROUP_BUY,
  [CampaignTypeEnums.SECKILL]: checkoutOrderType.SECKILL
}

/**
 * The first match wins: member cards alone, then a campaign paid in coins, then the type of the
 * campaign. The last two look at the first line only, so its campaign speaks for the whole order.
 */
export function checkoutTypeOf({ lines }: Pick<Order, 'lines'>) {
  if (lines.every(({ sku }) => isMemberCard(sku))) return checkoutOrderType.PLUS_MEMBER
  if (lines[0]?.campaign?.coins) return checkoutOrderType.THIRD_CHARGE_ORDER
  return campaignOrderTypes[lines[0]?.campaign?.type ?? ''] ?? checkoutOrderType.ORDINARY
}

/**
 * A status that isn't listed, such as ORDER_WAIT_DELIVERY, reads as TO_BE_HANDLED in `skuRecord`.
 */
const expressStatuses: Record<number, number | undefined> = {
  [status.ORDER_CLOSE]: shippingStatus.CANCELED,
  [status.ORDER_PREPARING]: shippingStatus.OUT_OF_WAREHOUSE,
  [status.ORDER_WAIT_CONFIRM]: shippingStatus.DELIVERED,
  [status.ORDER_DONE]: shippingStatus.RECEIVED
}

/** The shop's own table has no words for these. */
const preSaleStatusTexts: Record<number, string | undefined> = {
  [status.ORDER_DEPOSIT_PAID]: '已付定金',
  [status.ORDER_BALANCE_TO_BE_PAID]: '待付尾款',
  [status.ORDER_TRADEDEADLINE]: '交易截止'
}

function protectionOf(order: Order, { protectDays }: Good) {
  if (!protectDays) return undefined
  const { WAIT_WORK, WORKING, NOT_WORKING } = priceProtectStatus
  // A pre-sale is protected from the payment of its balance, which is the second one, and not from
  // the deposit. With `protectDays` 7 the state is WORKING for exactly 7 days after that payment,
  // and NOT_WORKING from then on. Until it is made the state is WAIT_WORK.
  const paidAt = order.payments[preSaleOfOrder(order) ? 1 : 0]?.time
  const state = paidAt === undefined ? WAIT_WORK : clock.now() < paidAt + protectDays * DAY ? WORKING : NOT_WORKING
  return { priceProtectDays: protectDays, status: state, priceProtectDesc: '价保期内商品降价，可申请退还差价' }
}

/**
 * `paid` is for the whole line and is divided by `quantity`, which must not be 0. The price of one
 * piece is rounded to the fen: 100 yuan for 3 pieces gives 33.33, so multiplying back need not
 * give `paid` again.
 */
function skuRecord(order: Order, good: Good, quantity: number, paid: number): OrderSkuRecord {
  return {
    skuId: good.skuId,
    name: good.name,
    imgUrl: good.img,
    specifications: Object.values(good.specs),
    quantity,
    paymentPrice: perPiece(paid, quantity),
    originalPrice: good.price,
    sumPrice: times(good.price, quantity),
    type: goodsTypeOf(good),
    refundStatus: refundStatusOf(order, good),
    priceProtectionInfo: protectionOf(order, good),
    expressStatus: expressStatuses[order.status] ?? shippingStatus.TO_BE_HANDLED,
    evaluateStatus: evaluateStatusOf(order, good)
  }
}

function preSaleTip(order: Order, balanceFrom: number) {
  if (order.status === status.ORDER_WAIT_PAY) return PRE_SALE_ORDER_TIP.DEPOSIT_AMOUNT_WAIT_PAY
  if (order.status === status.ORDER_TRADEDEADLINE) return PRE_SALE_ORDER_TIP.BALANCE_AMOUNT_N0_PAY_REFUND
  if (order.status !== status.ORDER_DEPOSIT_PAID && order.status !== status.ORDER_BALANCE_TO_BE_PAID) return undefined
  const { BALANCE_AMOUNT_WAIT_PAY_NO_START, BALANCE_AMOUNT_WAIT_PAY } = PRE_SALE_ORDER_TIP
  // The clock decides here, not the status: the tip of an order with a paid deposit changes by
  // itself once `balanceFrom` is reached.
  return clock.now() < balanceFrom ? BALANCE_AMOUNT_WAIT_PAY_NO_START : BALANCE_AMOUNT_WAIT_PAY
}

function preSaleFields(order: Order): Partial<OrderRecord> {
  const preSale = preSaleOfOrder(order)
  if (!preSale) return {}
  // The payments stand in the order they were made, so this is undefined until the balance is
  // paid, and the three fields taken from it stay empty.
  const balance = order.payments[1]
  return {
    presaleOrderTip: preSaleTip(order, preSale.balanceFrom),
    depositAmount: order.depositAmount,
    balanceAmount: order.balanceAmount,
    estimateBalanceAmount: order.balanceAmount,
    balancePayStartTime: preSale.balanceFrom,
    balancePayEndTime: preSale.balanceUntil,
    balancePayTime: balance?.time,
    balancePayTypeDesc: balance?.method,
    balanceTransactionNo: balance?.transactionNo
  }
}

/** An order as the order service tells it, with its lines under the names of both list and detail. */
export function orderRecordOf(order: Order): OrderRecord {
  const { orderId, orderCode, createdTime, updatedTime, remark, receiver } = order
  const { paymentPrice, prodPrice, deliveryFee, installFee, annualMembershipFee, discountDeliveryFee } = order
  const { vipDiscount, couponDiscount, campaignDiscount, giftGoodsDiscount } = order
  const [payment] = order.payments
  const bought = order.lines.map(({ sku, quantity, paid }) => skuRecord(order, sku, quantity, paid))
  // A member card that comes with other goods stands apart from them.
  const rights = bought.length > 1 ? bought.filter(({ type }) => type === goodsTypes.VIP_CARD) : []
  // Picks by identity among the records just made. A card bought alone isn't in `rights`, so it
  // stays an ordinary line.
  const lines = bought.filter((line) => !rights.includes(line))
  // One physical line makes the whole order PHYSICAL: an air conditioner with a cleaning service
  // is an order that gets shipped.
  const isShipped = lines.some(({ type }) => type === goodsTypes.PHYSICAL)
  // Coins that are part of the price take the place of coins used as a discount, which show only
  // when that price is 0. `payTime` and its neighbours tell the first payment, for a pre-sale the
  // deposit. A gift is a single piece for which 0 was paid.
  return {
    ...{ orderId, orderCode, createdTime, updatedTime, remark },
    ...{ paymentPrice, prodPrice, deliveryFee, installFee, annualMembershipFee, discountDeliveryFee },
    ...{ vipDiscount, couponDiscount, campaignDiscount, giftGoodsDiscount },
    virtualCurrencyDiscount: coinPriceOf(order) || order.virtualCurrencyDiscount,
    packageDiscount: order.packageDiscount,
    ...preSaleFields(order),
    ...dealFields(order),
    orderType: isShipped ? goodsTypes.PHYSICAL : (lines[0]?.type ?? goodsTypes.UNKNOWN),
    orderTypeEnum: checkoutTypeOf(order),
    thirdOrderInfo: rechargeOf(order),
    displayStatus: order.status,
    displayStatusDesc: statusType.getValue(order.status) ?? preSaleStatusTexts[order.status],
    evaluateStatus: evaluateStatusOf(order),
    payTime: payment?.time,
    payTypeDesc: payment?.method,
    transactionNo: payment?.transactionNo,
    linkmanName: receiver?.name,
    linkmanPhone: receiver?.phone,
    division: receiver?.divisionCode,
    fullDivisionName: receiver?.fullDivisionName,
    address: receiver?.address,
    skuInfoList: lines,
    orderSkuInfoList: lines,
    equalitySkuList: rights,
    giftInfoList: order.gifts.map((gift) => skuRecord(order, gift, 1, 0))
  }
}
