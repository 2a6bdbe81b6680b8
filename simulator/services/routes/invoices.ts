/*
 * Lists finished orders by whether they have an invoice, takes applications, shows an invoice and
 * delivers its PDF. An invoice holds the request it was made from and its order, and its state is
 * worked out when asked for. Number and delivery details appear only once that state is issued.
 * The address from documentOf is both what the detail hands out and what the download route
 * answers, so the two stay in step.
 */
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { invoiceModels, invoiceStates } from '../../../src/orders/invoices/invoiceRecords'
import { people } from '../../people'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed, succeedWithPage } from '../route'
import { applyForInvoice, type Invoice, invoicesOf, numbersOf, stateOfInvoice } from '../shop/invoices'
import { orderRecordOf } from '../shop/orderRecords'
import { orderOf, ordersInTab } from '../shop/orders'
import { invoicePdf } from '../web/invoicePdf'

/**
 * Used with an id to build a link and, unchanged, as the pattern of the download route.
 */
const documentOf = (applyId: string) => `/services/documents/invoices/${applyId}.pdf`
const isElectronic = ({ request }: Invoice) => request.model === invoiceModels.ELECTRONIC
const typeDescOf = (invoice: Invoice) => (isElectronic(invoice) ? '电子普通发票' : '增值税专用发票')

/** Finished orders: with an invoice for `invoiceStatus` 1, else those without. */
function list(request: ServiceRequest) {
  const who = signedIn(request)
  const entries = ordersInTab(who, orderStatusTypes.ORDER_DONE).map((order) => {
    // Invoices are matched by identity, so both sides must hold the same order object, not a copy.
    const invoices = invoicesOf(who).filter((invoice) => invoice.order === order)
    const invoiceItemIdList = invoices.map(({ applyId }) => applyId)
    // An order may have several invoices; the description is that of the first, or undefined when
    // there are none.
    return { order: orderRecordOf(order), invoiceItemIdList, invoiceTypeDesc: invoices.map(typeDescOf)[0] }
  })
  const wantsIssued = request.query.invoiceStatus === '1'
  return succeedWithPage(
    entries.filter(({ invoiceItemIdList }) => invoiceItemIdList.length > 0 === wantsIssued),
    request
  )
}

function apply(request: ServiceRequest) {
  // Only the first of the order ids is used, and the order is looked up for the signed-in shopper.
  applyForInvoice(orderOf(signedIn(request), request.body.orderIds?.[0]), request.body)
  return succeed(undefined, { desc: '发票申请已提交' })
}

/**
 * An electronic invoice is delivered as a link to its PDF, any other by courier with a parcel
 * number made from its id: 12 gives SH7512.
 */
const deliveryOf = (invoice: Invoice) =>
  isElectronic(invoice)
    ? { invioceUrl: documentOf(String(invoice.applyId)) }
    : { expressComplany: '四海快递', expressNo: `SH75${invoice.applyId}` }

function detail(asked: ServiceRequest, id = '') {
  // The search covers only the shopper's own invoices, so another person's id gets the same
  // refusal as an unknown one.
  const invoice = invoicesOf(signedIn(asked)).find(({ applyId }) => applyId === Number(id))
  if (!invoice) throw new Refusal('发票不存在')
  const { applyId, request } = invoice
  const { invoiceType, header, email, phone, bank, bankAmount } = request
  const status = stateOfInvoice(invoice)
  // Before the invoice is issued the condition is false, and spreading false adds no fields.
  // Several fields are renamed on the way out, such as taxCode to taxCoder, so the request cannot
  // simply be passed on.
  return succeed({
    ...{ status, invoiceType, header, email, phone, bank, bankAmount },
    ...(status === invoiceStates.ISSUED && { ...numbersOf(invoice), ...deliveryOf(invoice) }),
    code: `FP${applyId}`,
    invoiceModel: request.model,
    taxCoder: request.taxCode,
    regAddress: request.address,
    receiver: request.recieveName,
    mobile: request.recievePhone,
    address: request.recieveAddress
  })
}

/** A PDF reader sends no token. */
function download(_request: ServiceRequest, id = '') {
  // With no user to start from, the invoices of all people are searched for the id. An unknown id
  // gets a plain 404, as the reader expects a document and not a refusal record.
  const invoice = people.flatMap(invoicesOf).find(({ applyId }) => applyId === Number(id))
  return invoice ? invoicePdf(invoice) : { status: 404, headers: {}, text: '' }
}

export const routes: Route[] = [
  serve(api.INVOICE_LIST, list),
  serve(api.INVOICE_APPLY, apply),
  serve(api.INVOICE_DETAIL, detail),
  serve(documentOf, download)
]
