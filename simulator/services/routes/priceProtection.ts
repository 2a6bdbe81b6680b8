/*
 * Handles price protection for goods already bought: the state of a claim, the claim itself, the
 * customer's applications and the current price. Applying and asking for the state share statusOf,
 * so a claim is accepted exactly when the state would be reported as WORKING.
 */
import type { PriceProtectApplyRequest } from '../../../src/coupons/priceProtect/applications'
import { priceProtectStatus } from '../../../src/foundation/enums/ProductEnums'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import type { Who } from '../shop/customers'
import { type Id, reducedPriceOf, skuOf } from '../shop/goods'
import { orderOf } from '../shop/orders'
import { applicationFor, applicationsOf, isUnderReview } from '../shop/priceProtection'
import { clock, DAY } from '../world'

/**
 * The number comparison lets an id from the query, which is text, find its line. A product outside
 * the order is refused.
 */
function boughtLine(who: Who, orderCode: string, skuId: Id) {
  const order = orderOf(who, orderCode)
  const line = order.lines.find(({ sku }) => sku.skuId === Number(skuId))
  if (!line) throw new Refusal('订单中没有该商品')
  return { order, line }
}

function statusOf(who: Who, orderCode: string, skuId: Id) {
  const { order, line } = boughtLine(who, orderCode, skuId)
  // Only applications under review block a new one, and each is recognised by its first product.
  const hasApplied = applicationsOf(who).some(
    (one) => one.orderCode === orderCode && one.productList[0]?.skuId === line.sku.skuId && isUnderReview(one)
  )
  if (hasApplied) return priceProtectStatus.APPLIED
  // The last payment counts, so with a deposit and a balance the days run from the balance.
  const paidAt = order.payments.at(-1)?.time
  if (paidAt === undefined) return priceProtectStatus.WAIT_WORK
  // With 7 protected days the window closes 7 * DAY after payment, and that very moment is already
  // outside. Without protectDays it has no length.
  const endsAt = paidAt + (line.sku.protectDays ?? 0) * DAY
  return clock.now() < endsAt ? priceProtectStatus.WORKING : priceProtectStatus.NOT_WORKING
}

function apply(request: ServiceRequest) {
  const who = signedIn(request)
  const claim: PriceProtectApplyRequest = request.body
  const { orderCode, skuId } = claim
  if (statusOf(who, orderCode, skuId) !== priceProtectStatus.WORKING) throw new Refusal('该商品当前不可申请价保')
  const { order, line } = boughtLine(who, orderCode, skuId)
  // Added at the front, so that the newest application leads the list.
  applicationsOf(who).unshift(applicationFor(order, line, clock.now(), claim))
  return succeed()
}

export const routes: Route[] = [
  serve(api.ORDER_PRICE_PROTECT_APPLY, apply),
  serve(api.ORDER_PRICE_PROTECT_APPLY_LIST, (request) => succeedWithPage(applicationsOf(signedIn(request)), request)),
  serve(api.QUERT_APPLY_STATUS, (request) =>
    succeed(statusOf(signedIn(request), request.query.orderCode ?? '', request.query.skuId ?? ''))
  ),
  serve(api.QUERT_SKUPRICE, ({ query }) => {
    const sku = skuOf(query.skuId ?? '')
    return succeed(reducedPriceOf(sku) ?? sku.price)
  })
]
