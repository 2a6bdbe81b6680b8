import { orderStatusTypes as status } from '../../foundation/enums/OrderEnums'
import { askOrder } from '../../orders/core/askOrder'

type PayState = 'due' | 'paid' | 'closed'

/** A paid deposit is "paid": the balance can't be paid before the shopper has confirmed it. */
const payStates: Record<number, PayState | undefined> = {
  [status.ORDER_WAIT_PAY]: 'due',
  [status.ORDER_BALANCE_TO_BE_PAID]: 'due',
  [status.ORDER_DEPOSIT_PAID]: 'paid',
  [status.ORDER_WAIT_DELIVERY]: 'paid',
  [status.ORDER_PREPARING]: 'paid',
  [status.ORDER_WAIT_CONFIRM]: 'paid',
  [status.ORDER_DONE]: 'paid',
  [status.ORDER_REFUND_AFTER]: 'paid',
  [status.ORDER_CLOSE]: 'closed',
  [status.ORDER_TRADEDEADLINE]: 'closed'
}

/** What the order itself says, asked without a word to the shopper. Nothing where it can't be read. */
export async function askPayState(orderCode: string) {
  const { result } = await askOrder(orderCode, { silent: true })
  return payStates[Number(result?.baseInfo.displayStatus)]
}
