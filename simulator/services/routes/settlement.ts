/*
 * Runs the checkout: it previews an order, places it, and handles the balance of a pre-sale order.
 * Preview and creation read the purchases and price them with the same functions, but a preview
 * reports problems as tips while creation refuses. A pre-sale is paid in two parts, so its order
 * comes back here later to have the balance previewed and then submitted. Both balance steps go
 * through one check of the order's state. Orders, coupons and prices belong to the shop modules;
 * this code reads requests and shapes the answers.
 */
import type { CreateOrderRequest } from '../../../src/checkout/settlement/OrderPlacer'
import {
  type OrderPreviewRequest,
  type PreSalePreviewRequest,
  RESTRICTED_AREA,
  type SkuInfo
} from '../../../src/checkout/settlement/store/records'
import type { PreviewCouponRecord } from '../../../src/coupons/records/CheckoutCouponHandler'
import { couponType } from '../../../src/foundation/enums/CouponEnums'
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { priceProtectStatus } from '../../../src/foundation/enums/ProductEnums'
import { api, portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { regionNameOf } from '../samples/divisions'
import type { Good } from '../samples/goods'
import { findCampaign } from '../shop/campaigns'
import { type Coupon, couponOf, unusedCouponsOf } from '../shop/coupons'
import { isMember, type Who } from '../shop/customers'
import { isMemberCard, reducedPriceOf, skuOf } from '../shop/goods'
import { type PricedLine, takesCoupons } from '../shop/linePrices'
import { minus, plus } from '../shop/money'
import { checkoutTypeOf } from '../shop/orderRecords'
import { confirmBalance, placeOrder, priceBalance } from '../shop/orderSteps'
import { amountDue, needsAddress, type OrderNotes, orderOf, preSaleOfOrder } from '../shop/orders'
import { fromLockedStock } from '../shop/partnerRights'
import { priceLines, usableCoupons } from '../shop/pricing'
import { isGiftCoupon, readPurchases } from '../shop/purchases'
import { clock, DAY } from '../world'
import { addCardGift } from './memberOffer'

/**
 * Renames the shop's coupon fields to those the checkout page reads. The gift picture is looked up
 * only when the coupon names a gift SKU.
 */
const couponRecordOf = (coupon: Coupon): PreviewCouponRecord => ({
  id: coupon.couponId,
  cmpnId: coupon.cmpnId,
  type: coupon.type,
  name: coupon.name,
  beginTime: coupon.beginTime,
  endTime: coupon.endTime,
  applyUser: coupon.audience,
  targetSkuId: coupon.skuIds,
  excludeTargetId: coupon.excludedSkuIds,
  stackable: coupon.stackable,
  attrs: {
    satisfyAmount: coupon.satisfyAmount,
    reduceAmount: coupon.couponAmount,
    giftGoodsImg: coupon.giftSkuId ? skuOf(coupon.giftSkuId).img : undefined
  }
})

/**
 * Serves both order lines and gifts, so a field added here appears on both.
 */
const goodsOf = ({ skuId, name, img, specs, price }: Good, quantity: number) => ({
  skuId,
  name,
  imgUrl: img,
  specifications: Object.values(specs),
  originalPrice: price,
  quantity
})

function skuInfoOf(line: PricedLine): SkuInfo {
  const { sku, quantity, campaign, unitPrice } = line
  const reduced = reducedPriceOf(sku)
  // The end of a reduction is shown only if this line really gets it: it takes coupons, its unit
  // price is no higher than the reduced price, and the reduction is worded as 满减. A price of 3000
  // reduced to 2700 then shows a discount of 300. Otherwise the spread below adds nothing.
  const endsSoon = reduced && takesCoupons(line) && unitPrice <= reduced && sku.reduction?.includes('满减')
  return {
    ...goodsOf(sku, quantity),
    type: sku.type,
    skuCampaignTagList: campaign ? [{ campaignType: campaign.type }] : [],
    ...(endsSoon && { preferentialDiscount: minus(sku.price, reduced), preferentialEndTime: sku.reducedUntil }),
    priceProtectionInfo: sku.protectDays
      ? {
          status: priceProtectStatus.WAIT_WORK,
          priceProtectDays: sku.protectDays,
          priceProtectDesc: `支付后${sku.protectDays}天内商品降价，可申请补偿差价。`
        }
      : null
  }
}

/** The member card beside other goods is a fee, not a line. */
function shownLines(lines: PricedLine[]) {
  const wares = lines.filter(({ sku }) => !isMemberCard(sku))
  // A member card bought alone stays visible, since the list would otherwise be empty.
  return wares.length ? wares : lines
}

function preview(request: ServiceRequest) {
  const who = signedIn(request)
  const { purchases, useVirtualCurrency: useCoins, divisionCode }: OrderPreviewRequest = request.body
  const { lines, coupons } = readPurchases(who, purchases)
  const quote = priceLines(who, lines, { coupons, useCoins, divisionCode })
  // Whatever is not named here lands in amounts and is sent to the page, so a new field of the
  // quote shows up in baseInfo unless it is taken out on this line.
  const { lines: priced, gifts, goodsAmount: _, usableCoins, problems, ...amounts } = quote
  // Only the first line is asked for pre-sale terms.
  const preSale = priced[0]?.campaign?.preSale
  // A region problem gets its own exception code besides being listed among the tips.
  const restriction = problems.find(({ kind }) => kind === 'region')
  const usable = usableCoupons(who, lines)
  const now = clock.now()
  // The order of the spreads matters: the pre-sale part comes last because it replaces
  // campaignDiscount and paymentPrice from the quote. The page then asks for the deposit alone.
  // The discount is still worked out from the full price: goods 1000 plus delivery 20, with 900 to
  // pay, make 120.
  const baseInfo = {
    ...amounts,
    discount: minus(
      plus(quote.prodPrice, quote.deliveryFee, quote.installFee, quote.annualMembershipFee),
      quote.paymentPrice
    ),
    orderTypeEnum: checkoutTypeOf(quote),
    skuInfoList: shownLines(priced).map(skuInfoOf),
    giftInfoList: gifts.map((gift) => goodsOf(gift, 1)),
    ...(preSale && {
      // What the deposit is worth.
      campaignDiscount: plus(amounts.campaignDiscount, amounts.depositAmount),
      paymentPrice: amounts.depositAmount,
      balancePayStartTime: preSale.balanceFrom,
      balancePayEndTime: preSale.balanceUntil
    })
  }
  // Problems do not fail the request. They set submitAble to 0 and pass their texts on as tips, so
  // the page can still show the order.
  return succeed(
    { baseInfo, showAddress: needsAddress(priced), delayBeginTime: now + 2 * DAY, delayEndTime: now + 60 * DAY },
    {
      now,
      submitAble: problems.length ? 0 : 1,
      tips: problems.map(({ text }) => text),
      userIdentity: isMember(who) ? 1 : 0,
      virtualCurrencyAmount: usableCoins,
      exceptionCode: restriction && RESTRICTED_AREA,
      exceptionMsg: restriction?.text,
      coupons: usable.filter((coupon) => !isGiftCoupon(coupon)).map(couponRecordOf),
      giftCoupons: usable.filter(({ type }) => type === couponType.COUPON_GIFT2).map(couponRecordOf)
    }
  )
}

function receiverOf({ name, phone, address, divisionCode }: CreateOrderRequest) {
  // An incomplete address counts as none and is not refused here.
  if (!name || !phone || !address || !divisionCode) return undefined
  const fullDivisionName = regionNameOf(divisionCode)
  // An address may hold a division code that has no region name; such an order stops here, before
  // anything is placed.
  if (!fullDivisionName) throw new Refusal('收货地址的地区信息已变更，请更新后再下单')
  return { name, phone, address, divisionCode, fullDivisionName }
}

/**
 * Brings optional fields of the request into the form the order keeps: null becomes undefined, the
 * delivery date becomes milliseconds, the recharge account becomes text. An invoice is kept only
 * if a type was chosen, whatever its other fields hold.
 */
function notesOf(body: CreateOrderRequest): OrderNotes {
  const { invoiceType, invoiceTitle, companyName, taxPayerType, taxPayerId, invoiceEmail, invoiceAddress } = body
  const typeDesc = invoiceType === 2 ? '增值税专用发票' : '电子普通发票'
  const title = invoiceTitle ?? companyName ?? ''
  const invoice = { typeDesc, title, invoiceType, taxPayerType, taxPayerId, invoiceEmail, invoiceAddress }
  return {
    remark: body.remark,
    invoice: invoiceType ? invoice : undefined,
    delayDeliverTime: body.delayDeliverTime ? new Date(body.delayDeliverTime).getTime() : undefined,
    instanceId: body.instanceId ?? undefined,
    rechargeAccount: body.rechargeAccount ? String(body.rechargeAccount) : undefined
  }
}

function createOrder(request: ServiceRequest) {
  const who = signedIn(request)
  const body: CreateOrderRequest = request.body
  const { lines, coupons } = readPurchases(who, body.purchases)
  // 603 sends the shopper back to choose other goods.
  const unavailable = priceLines(who, lines).problems[0]
  if (unavailable) throw new Refusal(unavailable.text, 603)
  const choices = { coupons, useCoins: body.useVirtualCurrency, fromCart: body.fromCart === 1 }
  // Address and notes are read before placeOrder runs, so a refused address leaves no order
  // behind.
  const wish = { lines, ...choices, receiver: receiverOf(body), ...notesOf(body) }
  // The order is placed inside the callback, under the campaign of the first line.
  const order = fromLockedStock(who, lines[0]?.campaignId, () => placeOrder(who, wish))
  // Comes after placing because it needs the finished order, and before the amount due is read for
  // the answer.
  addCardGift(order)
  return succeed(undefined, { orderCode: order.orderCode, paymentPrice: amountDue(order) })
}

/**
 * Shared gate of both balance steps. It takes only the first coupon of the list, and the request
 * must carry a list, even an empty one.
 */
function readBalance(who: Who, { orderCode, couponIdList: [couponId] }: PreSalePreviewRequest) {
  const order = orderOf(who, orderCode)
  const preSale = preSaleOfOrder(order)
  // Exactly one payment means that the deposit is paid and the balance is not.
  if (!preSale || order.payments.length !== 1) throw new Refusal('该订单没有待支付的尾款')
  // Once the balance has been submitted its price is settled, so a coupon sent along is ignored.
  const isFixed = order.status === orderStatusTypes.ORDER_BALANCE_TO_BE_PAID
  return { order, preSale, isFixed, coupon: couponId && !isFixed ? couponOf(who, couponId) : undefined }
}

function previewBalance(request: ServiceRequest) {
  const who = signedIn(request)
  const { order, preSale, isFixed, coupon } = readBalance(who, request.body)
  const { balanceAmount, couponDiscount } = priceBalance(order, coupon)
  const { prodPrice, deliveryFee, installFee, depositAmount, campaignDiscount, receiver, invoice } = order
  // Each unused coupon is tried on the order, and those without a problem are offered, largest
  // amount first. A fixed balance offers none.
  const usable = unusedCouponsOf(who)
    .filter((held) => !isFixed && !priceBalance(order, held).problem)
    .sort((a, b) => b.couponAmount - a.couponAmount)
  // The estimate is the balance before the coupon: 1800 to pay after a coupon of 200 gives 2000.
  const baseInfo = {
    ...{ prodPrice, deliveryFee, installFee, depositAmount, couponDiscount },
    // What the deposit is worth.
    campaignDiscount: plus(campaignDiscount, depositAmount),
    orderTypeEnum: checkoutTypeOf(order),
    skuInfoList: order.lines.map(skuInfoOf),
    paymentPrice: balanceAmount,
    estimateBalanceAmount: plus(balanceAmount, couponDiscount),
    balancePayStartTime: preSale.balanceFrom,
    balancePayEndTime: preSale.balanceUntil,
    fullDivisionName: receiver?.fullDivisionName,
    address: receiver?.address,
    linkmanName: receiver?.name,
    linkmanPhone: receiver?.phone
  }
  const fixed = { delayDeliverTime: order.delayDeliverTime, invoiceTypeDesc: invoice?.typeDesc }
  return succeed({ baseInfo, ...fixed, invoiceTitle: invoice?.title }, { coupons: usable.map(couponRecordOf) })
}

function submitBalance(request: ServiceRequest) {
  const { order, isFixed, coupon } = readBalance(signedIn(request), request.body)
  // Previewing a fixed balance is allowed, submitting it again is not. The code 4001 lets the page
  // tell this refusal from others.
  if (isFixed) throw new Refusal('尾款已提交，请继续支付', 4001)
  confirmBalance(order, coupon)
  return succeed()
}

function campaignTypes({ query }: ServiceRequest) {
  // Unknown ids become empty lists, which flatMap drops, so the answer holds known campaigns only.
  const known = (query.defIds ?? '').split(',').flatMap((id) => findCampaign(id) ?? [])
  return succeed(Object.fromEntries(known.map(({ campaignId, type }) => [campaignId, type])))
}

export const routes: Route[] = [
  serve(api.GROUP_PURCHASE_ORDER_PREVIEW, preview),
  serve(portable.PURCHASE_SCHEME_ORDER_INIT, preview),
  serve(api.CREAT_ORDER, createOrder),
  serve(api.PREASALE_ORDER_PREVIEW, previewBalance),
  serve(api.BALANCE_SUBMIT, submitBalance),
  serve(api.QUERY_CAMPAIGN_TYPE, campaignTypes)
]
