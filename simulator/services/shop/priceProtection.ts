/*
 * Builds applications for the difference after a price has dropped, and settles them.
 * `applicationFor` makes a record that is under review, and `payDifference` or `refuseDifference`
 * then changes that same record. The sample member starts with three of them, everyone else with
 * an empty list.
 */
import {
  type PriceProtectApplyRecord,
  type PriceProtectApplyRequest,
  PriceProtectApplyStatus as Status
} from '../../../src/coupons/priceProtect/applications'
import { type Good, goods } from '../samples/goods'
import { DAY, sample } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import { perPiece } from './money'
import { type Order, type OrderLine, ordersOf } from './orders'

type Claim = Pick<PriceProtectApplyRequest, 'applyAmount' | 'remark' | 'receiptAccount' | 'receiptAccountName'>

/**
 * Raised before it is used, so the first code is JB260000001. The samples draw from it too.
 */
const lastNumber = sample(() => 0)

/**
 * Returns the record without adding it to the customer's list.
 */
export function applicationFor(
  order: Order,
  line: OrderLine,
  createTime: number,
  claim: Claim
): PriceProtectApplyRecord {
  const { sku, quantity, paid } = line
  const { applyAmount, remark, receiptAccount, receiptAccountName } = claim
  return {
    ...{ createTime, remark, receiptAccount, receiptAccountName },
    code: `JB${260_000_000 + ++lastNumber.current}`,
    orderCode: order.orderCode,
    status: Status.UN_CS_AUDIT,
    estimateAmount: applyAmount,
    productList: [
      { skuId: sku.skuId, name: sku.name, imgUrl: sku.img, paymentPrice: perPiece(paid, quantity), quantity }
    ]
  }
}

export const isUnderReview = ({ status }: PriceProtectApplyRecord) => status === Status.UN_CS_AUDIT

/**
 * Pays the estimate in full. The status isn't checked here, so ask `isUnderReview` first. The
 * record is changed in place, and whoever holds it sees the result.
 */
export const payDifference = (application: PriceProtectApplyRecord) =>
  Object.assign(application, { status: Status.FINISHED, actualAmount: application.estimateAmount })

export const refuseDifference = (application: PriceProtectApplyRecord) =>
  Object.assign(application, { status: Status.CS_AUDIT_NOTPASS, auditDisagreeReason: '截图中未显示当前活动价' })

/**
 * The customer must have an order with this product on its first line, or reading `order.lines`
 * throws.
 */
function sampleApplication(who: Who, { skuId }: Good, daysAfter: number, applyAmount: number) {
  const order = ordersOf(who).find(({ lines }) => lines[0]?.sku.skuId === skuId) as Order
  const claim = { applyAmount, remark: '活动降价', receiptAccount: '13800010001', receiptAccountName: '林晓雨' }
  return applicationFor(order, order.lines[0] as OrderLine, order.createdTime + daysAfter * DAY, claim)
}

/**
 * Both dishwasher entries concern the same order: refused on day 7, then paid on day 9. The later
 * one stands first.
 */
const memberApplications = (who: Who) => [
  sampleApplication(who, goods.familyAircon, 2, 150),
  payDifference(sampleApplication(who, goods.dishwasher, 9, 200)),
  refuseDifference(sampleApplication(who, goods.dishwasher, 7, 200))
]

/** The newest first. */
export const applicationsOf = perCustomer((who) =>
  who.userId === shoppers.member.userId ? memberApplications(who) : []
)
