import type { PaySignature } from '../../foundation/inject/points'
import type { BesideCode } from '../../foundation/net/results'

/** What the cashier says about an order that waits for its payment. */
export interface CashierReply {
  /** On the server's clock. */
  orderExpiredTime: number
  /** Yuan. */
  paymentPrice: number
}

export interface PayMethodEntry {
  /** 0 is WeChat Pay. */
  payType?: number
  payMethodCode: string
}

/** A way to pay with its variants, of which the second is the one for apps. */
export interface PayMethodGroup {
  payTypeName: string
  payMethodResps?: PayMethodEntry[] | null
}

export interface PayOrderRequest {
  sourceChannel?: number
  payType?: number
  payCode?: string
  orderCode?: string
  instanceId?: number | string | null
  orderType?: number | null
}

export interface PayOrderReply extends PaySignature {
  /** Names the pay order when its result is asked for. */
  busiCode: string
  qrCodeUrl?: string
}

export const payInfoStatus = { WAIT_PAY: 0, PAY_FAIL: -100, PAY_SUCCESS: 100 } as const

export interface PayResultReply {
  /** One that the table doesn't know is still in progress. */
  payInfoStatus: number
  /** Fen. */
  respAmount?: number | null
}

/** The status may come as a text. */
export const saysPaid = (result?: PayResultReply | null) => Number(result?.payInfoStatus) === payInfoStatus.PAY_SUCCESS

/** An order that a page hands to the payment. */
export interface PayHandOff {
  orderCode: string
  campaignId?: number | string | null
  isStaticInstanceId?: boolean
  /** The group of a group purchase. */
  instanceId?: number | string | null
  orderType?: number | null
  /** Yuan, as the shopper has been told: the result shows it before the pay service has answered. */
  paymentPrice?: number | string
}

/** Without a reason the shopper has been told already. */
export type PayAnswer = { paid: true } | { paid: false; reason?: string; mayFollow?: boolean }

declare global {
  interface ApiResults {
    ACCESS_TO_CASH_REGISTER: BesideCode<CashierReply>
    GET_PAYTYPE: PayMethodGroup[] | null
    CREAT_PAYORDER: PayOrderReply | null
    GET_PAYRESULT: PayResultReply | null
  }
}
