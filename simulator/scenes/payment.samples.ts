/*
 * Openings of the payment result. The two codes are those of the paid and the unpaid order, places
 * 1 and 0, in the order samples.
 */
import type { SceneSample } from './samples'

const paymentOf = (orderCode: string) => ({ orderCode, busiCode: `PAY-${orderCode}` })

export const samples: SceneSample[] = [
  { scene: 'PaymentResultPage', user: '10001', params: paymentOf('LD8801000101'), shows: '支付成功' },
  { scene: 'PaymentResultPage', name: 'waiting', user: '10001', params: paymentOf('LD8801000100'), shows: '待支付' }
]
