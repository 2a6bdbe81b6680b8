/*
 * Shows the virtual card information twice: for a recharge with its account, and for a card inside
 * an order's detail.
 */
import { VirtualCardInfo } from '../../src/checkout/virtual/VirtualCardInfo'
import type { Samples } from './Gallery'

const card = { productType: 3, orderCode: 'LD8801000101', thirdOrderStatus: '01', thirdCardAccount: '1' }

export default {
  'A recharge': () => <VirtualCardInfo productType={5} rechargeAccount="13800010001" />,
  'A card in an order’s detail': () => <VirtualCardInfo isOrderDetail {...card} />
} satisfies Samples
