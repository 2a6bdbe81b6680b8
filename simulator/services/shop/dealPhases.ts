/*
 * Translates an order's status into the phase codes that group purchase screens read, and works
 * out the discount from the order's prices. A closed order needs more than its status: its
 * payments and the reason for closing decide the phase.
 */
import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { type DealPhaseType, LegacyOrderEnums } from '../../../src/promotions/group/orders/LegacyOrderEnums'
import { minus, plus } from './money'
import type { Order } from './orders'

const phases: Record<number, DealPhaseType | undefined> = {
  [status.ORDER_WAIT_PAY]: 'SUBMITED',
  [status.ORDER_WAIT_DELIVERY]: 'PAYED',
  [status.ORDER_PREPARING]: 'WAITING_DELIVER',
  [status.ORDER_WAIT_CONFIRM]: 'DELIVERED',
  [status.ORDER_DONE]: 'RECEIVED'
}

function phaseOf(order: Order): DealPhaseType {
  if (order.status !== status.ORDER_CLOSE) return phases[order.status] ?? 'UNKNOWN'
  // A payment outweighs the closing reason, so this has to be asked first.
  if (order.payments.length > 0) return 'REFUNDED'
  return order.closedReason === '超时未支付' ? 'PAY_EXPIRED' : 'CANCELED'
}

/** What the screens of a group purchase read of an order, beyond what all others do. */
export function dealFields(order: Order) {
  const dealPhase = LegacyOrderEnums.getOrderStatusCode(phaseOf(order))
  // Goods 300, delivery 20 and installation 0 with 290 to pay give a discount of 30.
  const discount = minus(plus(order.prodPrice, order.deliveryFee, order.installFee), order.paymentPrice)
  return { dealPhase, dealPhaseDesc: LegacyOrderEnums.getOrderStatusInfo(dealPhase)?.desc, discount }
}
