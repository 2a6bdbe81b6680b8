import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { BesideCode } from '../../foundation/net/results'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { sendOnce } from '../../foundation/stores/sendOnce'
import type { RequestOptions } from '../../foundation/types'
import { askInBox } from '../../foundation/util/askInBox'
import { pause } from '../../foundation/util/pause'
import { readable } from '../../foundation/util/unreadable'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { AdMarkUtil } from '../../shell/statistics/AdMarkUtil'
import { openSettledOrder, payingPlace } from '../payment/afterPayment'
import { askPayState } from '../payment/askPayState'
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
  /** Its `paymentPrice` is the amount that is due. */
  order: CreateOrderReply
  cashier: CashierReply
}

export type Placement =
  | Payable
  /** Also a success that names no order: there is nothing to pay, and its words would mislead. */
  | { kind: 'refused'; code: number; desc?: string }
  /** The line failed, or the cashier, which may have refused. The shopper has been told. */
  | { kind: 'stopped'; isRefused?: boolean }

const COVERED = { modalLoading: true }
/** The action that opens the shopper's orders. */
const ORDER_LIST = 102006

const isOrderCode = (code: unknown) => Boolean(code) && (typeof code === 'string' || typeof code === 'number')

/** For so long a cashier may refuse a new order only because it hasn't heard of it yet. */
const PATIENCE = 5000
const PAUSE = 500

async function readCashier(order: CreateOrderReply, options: RequestOptions = COVERED): Promise<Placement> {
  const cashier = await outcomeOf(httpClient.get(ApiCatalog.ACCESS_TO_CASH_REGISTER(order.orderCode), null, options))
  if (!cashier.ok) return { kind: 'stopped', isRefused: cashier.kind === 'refusal' }
  const paymentPrice = cashier.envelope.paymentPrice ?? order.paymentPrice
  return { kind: 'payable', order: { ...order, paymentPrice }, cashier: cashier.envelope }
}

/** Such an order is done as soon as it is made. */
export const NOTHING_TO_PAY = '订单已提交，无需支付'

/** What the shopper can do when there may be an order already. */
export interface WaysOut {
  /** The page is there to go on with the payment. */
  isOnTop: () => boolean
  seeOrders: () => void
  /** Submits once more. */
  orderAgain: () => void
  /** The order was paid elsewhere. */
  onPaid: () => void
}

const toFen = (yuan: number) => Math.round(Number(yuan) * 100)

/**
 * A campaign may have ended since the form was priced, and the order costs more. Services that reckon with fractions send
 * 899.9999999 for 900.
 */
export function payAsShown(
  shown: number,
  due: number,
  { seeOrders, pay }: { seeOrders: () => void; pay: () => unknown }
) {
  if (toFen(due) === toFen(shown)) return pay()
  const message = readable`价格已变化：页面显示¥${shown}，订单实际需支付¥${due}，是否继续支付？`
  askInBox(myAlert, message, { yes: '继续支付', no: '查看订单' }).then((wantsToPay) =>
    wantsToPay ? pay() : seeOrders()
  )
}

/** Creates the order of one page and reads its cashier. One wish makes one order, however often it is submitted. */
export class OrderPlacer {
  private readonly placed = new Map<string, CreateOrderReply>()

  constructor(private readonly waysOut: WaysOut) {}

  get hasOrdered() {
    return this.placed.size > 0
  }

  hasPlaced(wish: OrderWish) {
    return this.placed.has(JSON.stringify(wish))
  }

  async place(wish: OrderWish, onCreated?: (order: CreateOrderReply) => void): Promise<Placement> {
    const key = JSON.stringify(wish)
    const userCode = loginStore.userInfo?.userCode
    const known = this.placed.get(key)
    if (known) {
      const placement = this.tellWhoLeft(await readCashier(known), userCode)
      if (placement.kind === 'stopped' && placement.isRefused) await this.followRefusal(key, known)
      return placement
    }

    const body: CreateOrderRequest = {
      ...wish,
      sourceChannel: appConf.sourceChannel,
      randomCode: AdMarkUtil.getAdRandom(),
      promotionSourceId: AdMarkUtil.getAdChannel()
    }
    const { seeOrders, orderAgain } = this.waysOut
    const outcome = await sendOnce(
      wish.purchases.map(({ skuId }) => `order ${skuId}`),
      () => outcomeOfChange('orders', httpClient.post(ApiCatalog.CREAT_ORDER, null, body, COVERED)),
      {
        message: '之前提交的订单没有收到结果，可能已经生成。请先查看订单，以免重复下单',
        look: { text: '查看订单', open: seeOrders },
        again: { text: '继续提交', send: orderAgain },
        isClear: ({ kind, ok, envelope }) => kind !== 'noReply' && (!ok || isOrderCode(envelope.orderCode))
      }
    )
    if (!outcome || outcome.kind === 'noReply') return { kind: 'stopped' }
    if (!outcome.ok) return { kind: 'refused', code: outcome.code, desc: outcome.desc }
    if (!isOrderCode(outcome.envelope.orderCode)) return { kind: 'refused', code: outcome.code }
    const order = { orderCode: outcome.envelope.orderCode, paymentPrice: outcome.envelope.paymentPrice }
    this.placed.set(key, order)
    onCreated?.(order)
    return this.tellWhoLeft(await this.awaitCashier(order), userCode)
  }

  /** The cashier learns of a new order, or of a balance, a little later than the service that took it. */
  async awaitCashier(order: CreateOrderReply) {
    const uncover = showGlobalLoading(false)
    const placement = await this.readNewCashier(order)
    uncover()
    return placement
  }

  /** The shopper reads of a refusal only when it has lasted. */
  private async readNewCashier(order: CreateOrderReply, end = Date.now() + PATIENCE): Promise<Placement> {
    const isLast = Date.now() >= end
    const placement = await readCashier(order, { showToast: isLast })
    const isRefused = placement.kind === 'stopped' && placement.isRefused
    if (!isRefused || isLast || !this.waysOut.isOnTop()) return placement
    await pause(PAUSE)
    return this.readNewCashier(order, end)
  }

  /** Whoever has left the page meanwhile wouldn't know that there is something to pay. */
  private tellWhoLeft(placement: Placement, userCode?: string) {
    if (!this.waysOut.isOnTop() && userCode === loginStore.userInfo?.userCode) {
      // They may be on a tab, above which only the host opens screens.
      askInBox(myAlert, '您的订单已经生成，可以在“我的订单”中付款', { yes: '查看订单', no: '知道了' }).then(
        (wantsToSee) => wantsToSee && RouterMapper.jump({ actionID: ORDER_LIST })
      )
    }
    return placement
  }

  /** A cashier that is only busy has said so, and the next press asks it again. */
  private async followRefusal(key: string, { orderCode }: CreateOrderReply) {
    const uncover = showGlobalLoading(false)
    const state = await askPayState(orderCode)
    uncover()
    if (!this.waysOut.isOnTop()) return
    if (state === 'closed') this.askForAnother(key)
    if (state !== 'paid') return
    this.waysOut.onPaid()
    Toast.show('该订单已支付过')
    openSettledOrder(orderCode, payingPlace())
  }

  /** Its time has run out, or it was cancelled elsewhere. */
  private async askForAnother(key: string) {
    const { seeOrders, orderAgain } = this.waysOut
    const message = '之前提交的订单已不能支付。请先查看订单，或重新提交一个新订单'
    if (await askInBox(myAlert, message, { yes: '查看订单', no: '继续提交' })) return seeOrders()
    this.placed.delete(key)
    orderAgain()
  }
}
