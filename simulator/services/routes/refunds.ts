/*
 * Handles refunds from the check whether an order can be refunded, through applying, to changing,
 * withdrawing and sending goods back. Requests about an existing refund pass through onRefund,
 * which checks the owner, finds the refund, does the work and answers with the record as it then
 * stands. recordOf translates the shop's refund into the form the pages expect, and wishOf turns a
 * request's body into a checked wish.
 */
import { statusTypeNew } from '../../../src/foundation/enums/RefundEnums'
import { dealPhases, type RefundRecord } from '../../../src/orders/aftersales/refundRecords'
import { reasonForGoodsArr, reasonForNoGoodsArr, refundReasonArr } from '../../../src/orders/core/reasons'
import { api } from '../catalog'
import { pageOf, Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { type Order, type OrderLine, orderOf } from '../shop/orders'
import {
  applyForRefund,
  changeRefund,
  isToSend,
  itemIdOf,
  openLines,
  pricesOf,
  type Refund,
  type RefundWish,
  refundableLines,
  refundOf,
  refundOfLine,
  refundsOf,
  sendBack,
  withdrawRefund
} from '../shop/refunds'

/**
 * The ids follow the order of the names, from 301 to 306. Inserting a name in the middle would
 * shift the ids after it.
 */
const companies = ['迅达速运', '四海快递', '安捷物流', '云帆快递', '百川快运', '邮政包裹'].map((name, index) => ({
  id: 301 + index,
  deliveryCompany: name
}))

const warehouse = {
  fullDivisionName: '广东省 佛山市 顺德区',
  address: '临港路18号 澜朵售后仓 3号库',
  linkmanName: '澜朵售后部',
  linkmanPhone: '0757-0000000'
}

/**
 * Serves twice: as the text in a record, and in wishOf as the test of whether a reason is allowed
 * for this order.
 */
function reasonText(order: Order, { goodsStatus, reason }: RefundWish) {
  const afterShipping = goodsStatus === 2 ? reasonForGoodsArr : reasonForNoGoodsArr
  // The permitted reasons depend on how far the order is. Before shipping goodsStatus plays no
  // part; afterwards 2 picks the list for goods that have arrived and anything else the other one.
  // The same number can thus be valid in one list and unknown in another.
  const reasons = order.shippedTime ? afterShipping : refundReasonArr
  return reasons.find(({ key }) => Number(key) === reason)?.value
}

/**
 * Translates the shop's phases into the list's states. recordOf overrides this while the goods
 * still have to be sent.
 */
const listStatuses: Record<number, { key: number }> = {
  [dealPhases.WAITING]: statusTypeNew.ORDER_PENDING,
  [dealPhases.RETURNING]: statusTypeNew.ORDER_ITEM_RETURNING,
  [dealPhases.REFUNDED]: statusTypeNew.ORDER_SUCCESS,
  [dealPhases.CLOSED]: statusTypeNew.ORDER_CLOSE,
  [dealPhases.REFUSED]: statusTypeNew.ORDER_REJECT,
  [dealPhases.EXCHANGED]: statusTypeNew.ORDER_CHANGE_TO_EXCHANGE
}

const goodsOf = ({ sku, quantity }: OrderLine) => ({
  skuId: sku.skuId,
  quantity,
  productUrl: sku.img,
  specification: Object.values(sku.specs)
})

function recordOf(refund: Refund): RefundRecord {
  const { code, order, lines, phase, createdTime, updatedTime } = refund
  const prices = lines.map((line) => pricesOf(order, line))
  // Delivery is refunded with the goods: lines of 100 plus 10 and 50 plus 0 make 160.
  const amount = prices.reduce((sum, { paymentPrice, deliveryPrice }) => sum + paymentPrice + deliveryPrice, 0)
  // Some fields exist only in certain phases, since spreading false adds nothing. The warehouse
  // address appears while goods are returning, and the payment fields once refunded. The one
  // updatedTime is read as the time of payment or of closing, depending on the phase.
  return {
    code,
    createdTime,
    orderCode: order.orderCode,
    dealPhase: phase,
    serviceType: refund.serviceType,
    userApplyServiceType: refund.serviceType,
    refundGoodsStatus: refund.returnStatus,
    refundAfterSaleStatus: (isToSend(refund) ? statusTypeNew.ORDER_ITEM_WAIT_BACK : listStatuses[phase])?.key,
    refundReasonDesc: reasonText(order, refund),
    refundShouldAmount: amount,
    approveDisagreeReason: refund.refusedBecause,
    cancelOptorRoleTypeModel: refund.closedBy,
    refundExpressCompanyName: refund.shipment?.company,
    refundExpressSn: refund.shipment?.waybill,
    ...(phase === dealPhases.RETURNING && { csWarehouseInfo: warehouse }),
    ...(phase === dealPhases.REFUNDED && {
      refundPayStatus: 5,
      serviceTotalFree: amount,
      refundSucPaytime: updatedTime
    }),
    ...((phase === dealPhases.CLOSED || phase === dealPhases.EXCHANGED) && { cancelTime: updatedTime }),
    purchaseList: lines.map((line) => ({
      ...goodsOf(line),
      id: itemIdOf(order, line),
      orderSkuId: line.sku.skuId,
      skuName: line.sku.name,
      skuItemList: [{ vmOrderSkuItemId: itemIdOf(order, line) }]
    }))
  }
}

function wishOf(order: Order, { body }: ServiceRequest) {
  const wish: RefundWish = {
    serviceType: body.userApplyServiceType,
    goodsStatus: body.userApplyGoodsStatus,
    reason: body.refundReason,
    description: body.refundDescription,
    pictureIds: body.refundReasonImgTempFileIdList
  }
  // Checked before anything is stored, so a wrong reason leaves no half-made refund behind.
  if (!reasonText(order, wish)) throw new Refusal('退款原因不正确')
  return wish
}

const orderInQuery = (request: ServiceRequest) => orderOf(signedIn(request), request.query.orderCode ?? '')

function refundable(request: ServiceRequest) {
  const order = orderInQuery(request)
  // A line that already has a refund carries its code as serviceOrderId; for others the field is
  // undefined.
  const skuList = refundableLines(order).map((line) => {
    const item = { vmOrderSkuItemId: itemIdOf(order, line), serviceOrderId: refundOfLine(order, line)?.code }
    return { ...goodsOf(line), name: line.sku.name, skuItemList: [{ ...item, ...pricesOf(order, line) }] }
  })
  return succeed({ skuList })
}

function apply(request: ServiceRequest) {
  const order = orderOf(signedIn(request), request.body.orderCode)
  // One application can produce several refunds, so the answer is a list of codes. wishOf runs
  // first, as an argument, and its refusal stops the application.
  const made = applyForRefund(order, request.body.vmOrderSkuItemIdList, wishOf(order, request))
  return succeed(made.map(({ code }) => ({ code, orderCode: order.orderCode })))
}

/** The address names the user too. */
function ownerOf(request: ServiceRequest, userCode?: string) {
  // The customer comes from the sign-in, and the code in the address must agree with it. Another
  // customer's address is refused with 403.
  const who = signedIn(request)
  if (who.userCode !== userCode) throw new Refusal('无权查看该售后单', 403)
  return who
}

function list(request: ServiceRequest, userCode?: string) {
  // The order number may come under either name, and orderCode takes precedence. With neither, all
  // of the customer's refunds are listed.
  const number = request.query.orderCode ?? request.query.externalOrderNo
  const own = refundsOf(ownerOf(request, userCode)).filter(({ order }) => !number || order.orderCode === number)
  return succeed({ ...pageOf(own.map(recordOf), request), nowPage: Number(request.query.pageNum) })
}

/** Does something to the refund in the address, and answers with it as it is afterwards. */
const onRefund =
  (work?: (refund: Refund, request: ServiceRequest) => void) =>
  (request: ServiceRequest, userCode?: string, code = '') => {
    // Ownership is checked before the refund is looked up, so every route built on onRefund gets
    // that check without asking for it.
    const refund = refundOf(ownerOf(request, userCode), code)
    // The work has to alter this very object, because the record is made from it afterwards.
    // Without work, as for the details route, the refund is just shown.
    work?.(refund, request)
    return succeed(recordOf(refund))
  }

/**
 * The reason is tested against the refund's own order, not one named in the request.
 */
const change = (refund: Refund, request: ServiceRequest) => changeRefund(refund, wishOf(refund.order, request))

function noteShipment(refund: Refund, { body }: ServiceRequest) {
  // Only the first entry of the list is read, and it supplies the waybill for the whole refund.
  const [{ refundExpressCompanyId, refundExpressSn: waybill }] = body.skuItemExpressInfoList
  // The comparison is strict, so the id must arrive as the number 301 and not as text. No match is
  // refused before sendBack is reached.
  const company = companies.find(({ id }) => id === refundExpressCompanyId)?.deliveryCompany
  if (!company) throw new Refusal('物流公司不存在')
  sendBack(refund, { company, waybill, remark: body.refundGoodRemark, pictureIds: body.refundGoodImagIdList })
}

export const routes: Route[] = [
  serve(api.REFUND_VALIDATE, (request) => succeed(openLines(orderInQuery(request)).length > 0)),
  serve(api.GRT_REFUNDORDER_LIST, refundable),
  serve(api.SUBMIT_REFUND_REQUEST, apply),
  serve(api.USER_REFUND_LIST, list),
  serve(api.USER_REFUND_DETAILS, onRefund()),
  serve(api.SUBMIT_RESETREFUND_REQUEST, onRefund(change)),
  serve(api.CANCEL_REFUND_REQUEST, onRefund(withdrawRefund)),
  serve(api.POST_REFUND_EXPRESS_INFO, onRefund(noteShipment)),
  serve(api.GET_EXPRESS, () => succeed(companies))
]
