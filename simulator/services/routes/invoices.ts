import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { perCustomer, type Who } from '../shop/customers'
import { orderRecordOf } from '../shop/orderRecords'
import { type Order, orderOf, ordersOf } from '../shop/orders'
import { clock, HOUR } from '../world'

interface Application {
  applyId: number
  orderId: number
  time: number
  /** As it was sent. */
  request: ServiceRequest['body']
}

const TIME_TO_ISSUE = HOUR
const models = { PAPER: 1, ELECTRONIC: 2 }
const kinds = { PERSONAL: 1, COMPANY: 2, VAT_SPECIAL: 3 }
/** An order counts the kinds in another way. */
const VAT_SPECIAL_IN_ORDER = 2

const appliedLater = perCustomer((): Application[] => [])

const applicationFor = (orderId: number, time: number, request: Application['request']): Application => ({
  applyId: 50_000_000 + orderId,
  orderId,
  time,
  request
})

/** An invoice that was asked for with the order is applied for when the order is finished. */
function wishedWith({ orderId, status, updatedTime, invoice }: Order) {
  if (!invoice || status !== orderStatusTypes.ORDER_DONE) return []
  const isVat = invoice.invoiceType === VAT_SPECIAL_IN_ORDER
  const electronicKind = invoice.taxPayerType ? kinds.COMPANY : kinds.PERSONAL
  return applicationFor(orderId, updatedTime, {
    model: isVat ? models.PAPER : models.ELECTRONIC,
    invoiceType: isVat ? kinds.VAT_SPECIAL : electronicKind,
    header: invoice.title,
    taxCode: invoice.taxPayerId,
    email: invoice.invoiceEmail,
    recieveAddress: invoice.invoiceAddress
  })
}

const applicationsOf = (who: Who) => [...ordersOf(who).flatMap(wishedWith), ...appliedLater(who)]

const typeDescOf = ({ request }: Application) =>
  request.model === models.ELECTRONIC ? '电子普通发票' : '增值税专用发票'

/** Finished orders: with an invoice for `invoiceStatus` 1, else those without. */
function list(request: ServiceRequest) {
  const who = signedIn(request)
  const entries = ordersOf(who)
    .filter(({ status }) => status === orderStatusTypes.ORDER_DONE)
    .map((order) => {
      const applications = applicationsOf(who).filter(({ orderId }) => orderId === order.orderId)
      const invoiceItemIdList = applications.map(({ applyId }) => applyId)
      return { order: orderRecordOf(order), invoiceItemIdList, invoiceTypeDesc: applications.map(typeDescOf)[0] }
    })
  const wantsIssued = request.query.invoiceStatus === '1'
  return succeedWithPage(
    entries.filter(({ invoiceItemIdList }) => invoiceItemIdList.length > 0 === wantsIssued),
    request
  )
}

function apply(request: ServiceRequest) {
  const who = signedIn(request)
  const { body } = request
  const { orderId, status } = orderOf(who, body.orderIds?.[0])
  if (status !== orderStatusTypes.ORDER_DONE) throw new Refusal('订单完成后才能申请发票')
  if (applicationsOf(who).some((other) => other.orderId === orderId)) throw new Refusal('该订单已申请过发票')
  if (!body.header) throw new Refusal('请填写发票抬头')
  appliedLater(who).push(applicationFor(orderId, clock.now(), body))
  return succeed(undefined, { desc: '发票申请已提交' })
}

function detail(asked: ServiceRequest, id = '') {
  const application = applicationsOf(signedIn(asked)).find(({ applyId }) => applyId === Number(id))
  if (!application) throw new Refusal('发票不存在')
  const { applyId, time, request } = application
  const { invoiceType, header, email, phone, bank, bankAmount } = request
  const isIssued = clock.now() >= time + TIME_TO_ISSUE
  return succeed({
    ...{ invoiceType, header, email, phone, bank, bankAmount },
    ...(isIssued && { invoiceNo: String(applyId), invoiceCode: '031002000111' }),
    code: `FP${applyId}`,
    status: isIssued ? 1 : 0,
    invoiceModel: request.model,
    taxCoder: request.taxCode,
    regAddress: request.address,
    receiver: request.recieveName,
    mobile: request.recievePhone,
    address: request.recieveAddress
  })
}

export const routes: Route[] = [
  serve(api.INVOICE_LIST, list),
  serve(api.INVOICE_APPLY, apply),
  serve(api.INVOICE_DETAIL, detail)
]
