/*
 * Answers which invoices a customer has and how far each has got. Some are derived anew from the
 * finished orders at each call, the others sit in a list per customer that applications are pushed
 * to. Since a derived invoice doesn't last between calls, a decision about it is kept apart, under
 * the application's id. Without a decision the clock alone tells whether it has been issued.
 */
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import {
  type InvoiceApplyRequest,
  invoiceKinds,
  invoiceModels,
  invoiceStates
} from '../../../src/orders/invoices/invoiceRecords'
import { Refusal } from '../route'
import { type Good, goods } from '../samples/goods'
import { specialGoods } from '../samples/specialGoods'
import { clock, HOUR } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import { type Order, ordersOf } from './orders'

export interface Invoice {
  applyId: number
  order: Order
  time: number
  request: Partial<InvoiceApplyRequest>
}

/**
 * Counted from the application: one made at 10:00 is ISSUING until 11:00 and ISSUED from then on,
 * unless a decision says otherwise.
 */
const TIME_TO_ISSUE = HOUR
/** An order counts the kinds in another way. */
const VAT_SPECIAL_IN_ORDER = 2

/**
 * The id follows from the order's, so order 2000001 gives 52000001 each time its invoice is
 * rebuilt, and a decision stored under that id still finds it.
 */
const invoiceFor = (order: Order, time: number, request: Invoice['request']): Invoice => ({
  applyId: 50_000_000 + order.orderId,
  order,
  time,
  request
})

const company = { header: '上海云栖设计有限公司', taxCode: '91310115MA1K3XQ77D' }

/**
 * Each good has to be the first line of one of the member's orders, because the lookup below
 * compares only `lines[0]`.
 */
const samples: [Good, Invoice['request']][] = [
  [
    goods.speaker,
    {
      model: invoiceModels.ELECTRONIC,
      invoiceType: invoiceKinds.PERSONAL,
      header: '林晓雨',
      email: 'xiaoyu@example.com'
    }
  ],
  [
    specialGoods.cleaning,
    { ...company, model: invoiceModels.ELECTRONIC, invoiceType: invoiceKinds.COMPANY, email: 'finance@example.com' }
  ],
  [
    goods.dishwasher,
    {
      ...company,
      model: invoiceModels.PAPER,
      invoiceType: invoiceKinds.VAT_SPECIAL,
      address: '上海市浦东新区云栖路88号',
      phone: '021-55550188',
      bank: '浦江银行张江支行',
      bankAmount: '310066661018800021',
      recieveName: '林晓雨',
      recievePhone: '13800010001',
      recieveAddress: '上海市浦东新区云栖路88号6楼财务部'
    }
  ]
]

const appliedLater = perCustomer((who) =>
  (who.userId === shoppers.member.userId ? samples : []).map(([{ skuId }, request]) => {
    const order = ordersOf(who).find(({ lines }) => lines[0]?.sku.skuId === skuId) as Order
    return invoiceFor(order, order.updatedTime, request)
  })
)

/** An invoice that was asked for with the order is applied for when the order is finished. */
function wishedWith(order: Order) {
  const { status, updatedTime, invoice } = order
  if (!invoice || status !== orderStatusTypes.ORDER_DONE) return []
  const isVat = invoice.invoiceType === VAT_SPECIAL_IN_ORDER
  // Any truthy `taxPayerType` makes an electronic invoice a company's. For a VAT special one it
  // has no effect.
  const electronicKind = invoice.taxPayerType ? invoiceKinds.COMPANY : invoiceKinds.PERSONAL
  const text = (key: string) => (invoice[key] as string | undefined) ?? null
  return invoiceFor(order, updatedTime, {
    model: isVat ? invoiceModels.PAPER : invoiceModels.ELECTRONIC,
    invoiceType: isVat ? invoiceKinds.VAT_SPECIAL : electronicKind,
    header: invoice.title,
    taxCode: text('taxPayerId'),
    email: text('invoiceEmail'),
    recieveAddress: text('invoiceAddress')
  })
}

export const invoicesOf = (who: Who) => [...ordersOf(who).flatMap(wishedWith), ...appliedLater(who)]

export function applyForInvoice(order: Order, request: InvoiceApplyRequest) {
  if (order.status !== orderStatusTypes.ORDER_DONE) throw new Refusal('订单完成后才能申请发票')
  // Compares objects, so `order` must be the one that `ordersOf` holds and not a copy. This also
  // refuses a finished order whose invoice was already wished for at checkout.
  if (invoicesOf(order).some((other) => other.order === order)) throw new Refusal('该订单已申请过发票')
  if (!request.header) throw new Refusal('请填写发票抬头')
  appliedLater(order).push(invoiceFor(order, clock.now(), request))
}

/** What the accounts have decided before the wait was over, by the application's id. */
const decisions = perCustomer(() => new Map<number, number>())

export const decideInvoice = ({ order, applyId }: Invoice, state: number) => decisions(order).set(applyId, state)

/** One of invoiceStates. */
export const stateOfInvoice = ({ order, applyId, time }: Invoice) =>
  decisions(order).get(applyId) ?? (clock.now() >= time + TIME_TO_ISSUE ? invoiceStates.ISSUED : invoiceStates.ISSUING)

export const numbersOf = ({ applyId }: Invoice) => ({ invoiceNo: String(applyId), invoiceCode: '031002000111' })
