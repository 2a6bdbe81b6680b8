import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { BesideCode } from '../../foundation/net/results'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { readable } from '../../foundation/util/unreadable'
import { AdMarkUtil } from '../../shell/statistics/AdMarkUtil'
import type { CashierReply } from '../payment/payRecords'
import type { PurchaseItem } from '../purchase'
import type { InvoiceOrderFields } from './InvoiceWish'
import type { AddressFields } from './store/records'

/** What the shopper wants to order. */
export interface OrderWish extends Partial<AddressFields>, InvoiceOrderFields {
  purchases: PurchaseItem[]
  campaignId?: number | string | null
  instanceId?: number | null
  delayDeliverTime?: Date | null
  fromCart?: number
  saler: unknown
  remark?: string
  useVirtualCurrency: boolean
  buyAnnualMembership: boolean
  directPurchaseMember?: boolean
  rechargeAccount?: number | string
}

export interface CreateOrderRequest extends OrderWish {
  sourceChannel: number
  /** The advertisement that brought the shopper. */
  randomCode?: string
  promotionSourceId?: string
}

export interface CreateOrderReply {
  orderCode: string
  /** Yuan. */
  paymentPrice: number
}

declare global {
  interface ApiResults {
    CREAT_ORDER: BesideCode<CreateOrderReply>
  }
}

interface Payable {
  kind: 'payable'
  /** With the amount that is due. */
  order: CreateOrderReply
  cashier: CashierReply
}

export type Placement =
  | Payable
  /** Also a success that names no order: there is nothing to pay, and its words would mislead. */
  | { kind: 'refused'; code: number; desc?: string }
  /** The line failed, or the cashier. The shopper has been told. */
  | { kind: 'stopped' }

const COVERED = { modalLoading: true }

const isOrderCode = (code: unknown) => Boolean(code) && (typeof code === 'string' || typeof code === 'number')

export async function readCashier(order: CreateOrderReply): Promise<Placement> {
  const cashier = await outcomeOf(httpClient.get(ApiCatalog.ACCESS_TO_CASH_REGISTER(order.orderCode), null, COVERED))
  if (!cashier.ok) return { kind: 'stopped' }
  const paymentPrice = cashier.envelope.paymentPrice ?? order.paymentPrice
  return { kind: 'payable', order: { ...order, paymentPrice }, cashier: cashier.envelope }
}

/** What the shopper can do when nobody knows whether there is an order. */
export interface WaysOut {
  seeOrders: () => void
  /** Submits once more. */
  orderAgain: () => void
}

/** A campaign may have ended since the form was priced, and the order costs more. */
export function payAsShown(
  shown: number,
  due: number,
  { seeOrders, pay }: { seeOrders: () => void; pay: () => unknown }
) {
  if (Number(due) === shown) return pay()
  const message = readable`价格已变化：页面显示¥${shown}，订单实际需支付¥${due}，是否继续支付？`
  myAlert(message, null, '继续支付', pay, '查看订单', seeOrders)
}

/** Creates the order of one page and reads its cashier. One wish makes one order, however often it is submitted. */
export class OrderPlacer {
  private readonly placed = new Map<string, CreateOrderReply>()
  /** A creation that was never answered may have made an order, and the next would make another. */
  private isInDoubt = false

  constructor(private readonly waysOut: WaysOut) {}

  get hasOrdered() {
    return this.placed.size > 0
  }

  hasPlaced(wish: OrderWish) {
    return this.placed.has(JSON.stringify(wish))
  }

  async place(wish: OrderWish, onCreated?: (order: CreateOrderReply) => void): Promise<Placement> {
    const key = JSON.stringify(wish)
    const known = this.placed.get(key)
    if (known) return readCashier(known)
    if (this.isInDoubt) {
      this.askFirst()
      return { kind: 'stopped' }
    }

    const body: CreateOrderRequest = {
      ...wish,
      sourceChannel: appConf.sourceChannel,
      randomCode: AdMarkUtil.getAdRandom(),
      promotionSourceId: AdMarkUtil.getAdChannel()
    }
    const outcome = await outcomeOfChange('orders', httpClient.post(ApiCatalog.CREAT_ORDER, null, body, COVERED))
    this.isInDoubt = outcome.kind === 'noReply'
    if (outcome.kind === 'noReply') return { kind: 'stopped' }
    if (!outcome.ok) return { kind: 'refused', code: outcome.code, desc: outcome.desc }
    if (!isOrderCode(outcome.envelope.orderCode)) return { kind: 'refused', code: outcome.code }
    const order = { orderCode: outcome.envelope.orderCode, paymentPrice: outcome.envelope.paymentPrice }
    this.placed.set(key, order)
    onCreated?.(order)
    return readCashier(order)
  }

  private askFirst() {
    const { seeOrders, orderAgain } = this.waysOut
    const goOn = () => {
      this.isInDoubt = false
      orderAgain()
    }
    const message = '刚才提交的订单没有收到结果，可能已经生成。请先查看订单，以免重复下单'
    myAlert(message, null, '查看订单', seeOrders, '继续提交', goOn)
  }
}
