/*
 * Plays the cash register and the wallet behind it. The register checks that an order can be paid,
 * createPayOrder records a payment and hands out a ticket, the wallet returns that ticket to
 * transfer, and payResult tells the shop how it went. The shared payOrders list ties these steps
 * together: busiCode identifies a payment for the shop, ticket for the wallet. The order itself is
 * paid in transfer, not when the payment is created.
 */
import { type PayMethodGroup, payInfoStatus } from '../../../src/checkout/payment/payRecords'
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { toFen } from '../shop/money'
import { payOrder } from '../shop/orderSteps'
import { allOrders, amountDue, type Order, orderOf } from '../shop/orders'
import { clock, sample } from '../world'

interface PayOrder {
  busiCode: string
  order: Order
  /** As the customer reads it. */
  method: string
  /** What the payment app gets, or what is scanned. */
  ticket?: string
  /**
   * Fixed when the payment is created, in the unit of the order's prices. It is turned into fen
   * just for the result.
   */
  amount: number
  isPaid: boolean
}

/**
 * A request must name a code together with the payType listed beside it here; the group's name
 * becomes the payment's method.
 */
const methods: PayMethodGroup[] = [
  {
    payTypeName: '微信支付',
    payMethodResps: [
      { payType: 0, payMethodCode: 'WX_NATIVE' },
      { payType: 0, payMethodCode: 'WX_APP' }
    ]
  },
  {
    payTypeName: '支付宝',
    payMethodResps: [
      { payType: 1, payMethodCode: 'ALI_QR' },
      { payType: 1, payMethodCode: 'ALI_APP' }
    ]
  }
]

/** The sample orders' payments are there from the start, as "PAY-" and the order's code. */
export const payOrders = sample((): PayOrder[] =>
  allOrders().map((order) => ({
    busiCode: `PAY-${order.orderCode}`,
    order,
    method: order.payments[0]?.method ?? '微信支付',
    amount: order.payments[0]?.amount ?? amountDue(order),
    isPaid: order.payments.length > 0
  }))
)

function payableOrder(request: ServiceRequest, orderCode: string) {
  const order = orderOf(signedIn(request), orderCode)
  const { ORDER_WAIT_PAY, ORDER_BALANCE_TO_BE_PAID, ORDER_CLOSE, ORDER_TRADEDEADLINE } = orderStatusTypes
  const isClosed = order.status === ORDER_CLOSE || order.status === ORDER_TRADEDEADLINE
  // With nothing left to pay, an order passes whatever its status, unless it is closed. That lets
  // a free order go through the register as well.
  const isFree = amountDue(order) === 0 && !isClosed
  if (isFree || order.status === ORDER_WAIT_PAY || order.status === ORDER_BALANCE_TO_BE_PAID) return order
  throw new Refusal(isClosed ? '订单已关闭' : '订单已支付，请勿重复支付')
}

/** What each way to pay hands over, and which of it comes back to the wallet. */
function handOver(payCode: string, busiCode: string, amount: number) {
  if (payCode === 'ALI_APP') {
    // The signed text itself serves as the ticket. An amount of 99.5 is written as 99.50.
    const sign = `out_trade_no=${busiCode}&total_amount=${amount.toFixed(2)}`
    return { ticket: sign, fields: { sign } }
  }
  if (payCode === 'WX_APP') {
    const prepayid = `wx-${busiCode}`
    // The clock counts milliseconds; the field takes whole seconds as text.
    const timestamp = String(Math.floor(clock.now() / 1000))
    const signed = { partnerid: '1900000001', noncestr: busiCode, timestamp, packageStr: 'Sign=WXPay', sign: 'sample' }
    return { ticket: prepayid, fields: { ...signed, prepayid } }
  }
  // Any other code is paid by scanning, and the address in the QR code is the ticket that comes
  // back.
  const qrCodeUrl = `https://wallet.example/${payCode}/${busiCode}`
  return { ticket: qrCodeUrl, fields: { qrCodeUrl } }
}

function createPayOrder(request: ServiceRequest) {
  // An absent body ends in the refusal below instead of a TypeError.
  const { orderCode, payCode, payType } = request.body ?? {}
  const method = methods.find(({ payMethodResps }) =>
    payMethodResps?.some((entry) => entry.payMethodCode === payCode && entry.payType === payType)
  )
  if (!method) throw new Refusal('请选择支付方式')
  const order = payableOrder(request, orderCode)
  // The length of the list keeps repeated attempts for one order apart: with six payments recorded
  // the next code ends in -6, the one after it in -7.
  const busiCode = `PAY-${order.orderCode}-${payOrders.current.length}`
  const amount = amountDue(order)
  const { ticket, fields } = handOver(payCode, busiCode, amount)
  payOrders.current.push({ busiCode, order, method: method.payTypeName, ticket, amount, isPaid: false })
  return succeed({ busiCode, ...fields })
}

function payResult(request: ServiceRequest) {
  const { userId } = signedIn(request)
  const found = payOrders.current.find(({ busiCode }) => busiCode === request.body.busiCode)
  // An unknown code and another customer's payment get the same refusal, as the optional chaining
  // gives undefined for the first.
  if (found?.order.userId !== userId) throw new Refusal('支付单不存在')
  const status = found.isPaid ? payInfoStatus.PAY_SUCCESS : payInfoStatus.WAIT_PAY
  return succeed({ payInfoStatus: status, respAmount: found.isPaid ? toFen(found.amount) : 0 })
}

/** What WeChat and Alipay do once the customer has agreed. */
function transfer({ body }: ServiceRequest) {
  // Sample payments have no ticket. Without the first test, a request lacking one would match the
  // first of them.
  const found = payOrders.current.find(({ ticket }) => ticket && ticket === body?.ticket)
  // A ticket works once, so a repeated request can't pay the order again.
  if (!found || found.isPaid) throw new Refusal('支付单已失效')
  // A payment of zero skips payOrder and is merely marked as paid. The mark comes last, so a step
  // that throws leaves the payment open.
  if (found.amount) payOrder(found.order, found.method)
  found.isPaid = true
  return succeed()
}

export const routes: Route[] = [
  serve(api.ACCESS_TO_CASH_REGISTER, (request, orderCode = '') => {
    const order = payableOrder(request, orderCode)
    const now = clock.now()
    // The amounts and times travel beside the data, which stays undefined. An order without a
    // deadline reports the present moment instead.
    return succeed(undefined, { now, orderExpiredTime: order.deadline ?? now, paymentPrice: amountDue(order) })
  }),
  serve(api.GET_PAYTYPE, () => succeed(methods)),
  serve(api.CREAT_PAYORDER, createPayOrder),
  serve(api.GET_PAYRESULT, payResult),
  serve('/services/wallet/pay', transfer)
]
