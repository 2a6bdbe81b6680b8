import { actionBound, observable } from 'mobx'
import { isFridge } from '../../foundation/bridge/callHost'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { askInBox } from '../../foundation/util/askInBox'
import { serverNow } from '../../foundation/util/serverNow'
import { identityStore } from '../../shell/identity/identityStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { openOrders } from '../payment/afterPayment'
import { showPayPopup } from '../payment/PayPopup'
import type { CashierReply, PayAnswer, PayHandOff } from '../payment/payRecords'
import type { QrPayInfo } from '../payment/QrPayStore'
import { checkoutOrderType, middleType } from '../purchase'
import {
  type CreateOrderReply,
  NOTHING_TO_PAY,
  OrderPlacer,
  type OrderWish,
  type Placement,
  payAsShown
} from './OrderPlacer'
import type { Settlement } from './Settlement'
import type { SettlementDialogs } from './SettlementDialogs'
import { getBuryingGoodsInfo, idsOf } from './store/lines'

declare global {
  interface ApiResults {
    /** 1: the shopper may order. */
    SNAPPEDPIMMEDIATELY: { resultCode: number } | null
    /** The id under which the stock is locked. */
    DIFFERENT_RIGHT_LOCKSTOCK: number
  }
}

/** The order as it stands can't be had. */
const CHANGE_THE_ORDER = 603
/** The balance has been fixed before, and only waits for its payment. */
const BALANCE_SUBMITTED = 4001

/** For so long the service keeps a seckill for who has won it. */
const SECKILL_LASTS = 5 * 60_000

const STOPPED: Placement = { kind: 'stopped' }

/** What a submission needs of its page. */
interface SubmissionScreen {
  dialogs: Pick<SettlementDialogs, 'showMessageBox' | 'showErrorMessageBox'>
  isOnTop(): boolean
  /** At once, or when the shopper is back on the page. */
  whenOnTop(run: () => void): void
  askForPreSaleRule(): void
  payThroughHost(handOff: PayHandOff): Promise<PayAnswer> | undefined
  payByCode(order: QrPayInfo): void
}

/** From the press on "去支付" to the payment: one at a time, and never again once it is paid. */
export class Submission {
  @observable private accessor isPaid = false
  private isQualified: boolean
  /** When a seckill that was won is lost again. */
  private lapsesAt: number
  private readonly placer = new OrderPlacer({
    isOnTop: () => this.screen.isOnTop(),
    seeOrders: () => this.onCancelPay(),
    orderAgain: () => this.goToPay(),
    onPaid: () => this.onPaid()
  })

  constructor(
    private readonly settlement: Settlement,
    private readonly screen: SubmissionScreen
  ) {
    const { hasSubmitQualification: held, qualificationExpiredTime = 0, middlePageType } = settlement.purchase
    this.lapsesAt = qualificationExpiredTime
    // Only the seckill service knows a 2.
    this.isQualified = held === 1 || (held === 2 && middlePageType === middleType.SECKILL)
  }

  /** Nothing may change the order meanwhile. */
  get isBusy() {
    return this.goToPay.isRunning || this.pay.isRunning || this.isPaid
  }

  get hasOrdered() {
    return this.placer.hasOrdered
  }

  readonly goToPay = oneAtATime(async () => {
    const { settlement, screen } = this
    if (this.isPaid || this.pay.isRunning || !settlement.canPay || !(await this.qualify())) return
    // Winning a seckill takes its time, and the page may have changed meanwhile.
    if (!settlement.canPay || !screen.isOnTop()) return
    const { orderCode } = settlement.purchase
    if (!orderCode && settlement.isPreSale && !settlement.preSaleRuleType) return screen.askForPreSaleRule()

    const { baseInfoPaymentPrice } = settlement.store.order
    const placement = await (orderCode ? this.submitBalance(orderCode) : this.createOrder())
    if (placement.kind === 'refused') this.showRefusal(placement)
    else if (placement.kind === 'payable' && screen.isOnTop()) {
      const pay = () => this.pay(placement.order, placement.cashier)
      await payAsShown(baseInfoPaymentPrice, placement.order.paymentPrice, { pay, seeOrders: this.onCancelPay })
    }
  })

  /** Runs whether the selector, the popup or the code was used. A payment app may tell of it late. */
  @actionBound onPaid() {
    this.isPaid = true
    if (this.settlement.store.offer.isChosen) identityStore.awaitMembership()
    else identityStore.getPlusMemberType(true)
  }

  /** The order stays unpaid, and the shopper goes to where it can be paid later. */
  readonly onCancelPay = () => openOrders(this.settlement.store.order.orderTypeEnum === checkoutOrderType.GROUP_BUY)

  /** A seckill has to be won first, and a partner's stock locked. */
  private async qualify() {
    if (this.isQualified) return true
    const { middlePageType, idx, campaignId } = this.settlement.purchase
    if (middlePageType === middleType.SECKILL && idx) this.isQualified = await this.getSnapUp(campaignId ?? '', idx)
    else if (this.settlement.isThirdParty) this.isQualified = await this.getDifferentIndistry(campaignId)
    else return true
    this.lapsesAt = serverNow() + SECKILL_LASTS
    return this.isQualified
  }

  private async getSnapUp(campaignId: number | string, idx: number) {
    const address = ApiCatalog.SNAPPEDPIMMEDIATELY(campaignId, idx)
    const { kind, result, desc } = await outcomeOf(httpClient.post(address, null, {}, { encrypt: true }))
    if (result?.resultCode === 1) return true
    if (kind !== 'noReply') this.screen.dialogs.showErrorMessageBox(desc)
    return false
  }

  private async getDifferentIndistry(campaignId?: number | string | null) {
    const lock = await outcomeOf(
      httpClient.get(ApiCatalog.DIFFERENT_RIGHT_LOCKSTOCK, { campaignId }, { encrypt: true })
    )
    if (lock.ok) this.settlement.store.setDifferenIndustry(lock.result)
    else if (lock.kind === 'refusal') this.screen.dialogs.showErrorMessageBox(lock.desc)
    return lock.ok
  }

  private async submitBalance(orderCode: string): Promise<Placement> {
    const { store, selectCouponList } = this.settlement
    const { kind, code, desc } = await store.preSaleSumbit(orderCode, idsOf(selectCouponList))
    if (kind === 'noReply') return STOPPED
    if (kind === 'refusal' && code !== BALANCE_SUBMITTED) return { kind: 'refused', code, desc }
    return this.placer.awaitCashier({ orderCode, paymentPrice: store.order.baseInfoPaymentPrice })
  }

  private async createOrder() {
    const { store, lacksAddress } = this.settlement
    if (!store.order.orderCanSubmit) {
      askInBox(myAlert, store.order.submitTips).then(this.settlement.onRefresh)
      return STOPPED
    }
    if (lacksAddress) {
      myAlert('请输入地址')
      return STOPPED
    }
    const { wish } = this
    if (store.order.hasLapsed && !this.placer.hasPlaced(wish)) {
      // The shopper sees the new price before anything is ordered at it.
      this.settlement.onRefresh()
      return STOPPED
    }
    return this.placer.place(wish, ({ orderCode }) =>
      reportClick(categoryConf.SETTLE_TO_PAY, {
        order_id: orderCode,
        goods_info: getBuryingGoodsInfo(store.purchaseList)
      })
    )
  }

  private get wish(): OrderWish {
    const { store, purchase, invoice, addressFields, benefits, delayDeliverySelectedTime } = this.settlement
    const { campaignId = null, instanceId = null, fromCart = 0, rechargeAccount } = purchase
    return {
      purchases: store.withCard(),
      ...addressFields,
      campaignId,
      instanceId,
      delayDeliverTime: delayDeliverySelectedTime,
      fromCart,
      saler: store.order.saler,
      remark: '',
      ...benefits,
      rechargeAccount: rechargeAccount || '',
      ...invoice.orderFields
    }
  }

  /** What has run out since the form was priced, a coupon or a won seckill, would have every further press refused. */
  private showRefusal({ code, desc }: { code: number; desc?: string }) {
    if (code === CHANGE_THE_ORDER) return this.screen.dialogs.showMessageBox(desc)
    Toast.show(desc || '支付失败，请联系客服')
    if (!this.settlement.isThirdParty && serverNow() >= this.lapsesAt) this.isQualified = false
    this.screen.whenOnTop(this.settlement.onRefresh)
  }

  private readonly pay = oneAtATime(async (order: CreateOrderReply, { orderExpiredTime }: CashierReply) => {
    const { screen, settlement } = this
    if (isFridge) {
      if (Number(order.paymentPrice)) return screen.payByCode({ ...order, orderExpiredTime })
      this.onPaid()
      Toast.show(NOTHING_TO_PAY)
      return this.onCancelPay()
    }
    const { campaignId = null, instanceId = null } = settlement.purchase
    const orderType = settlement.store.order.orderTypeEnum
    const { orderCode, paymentPrice } = order
    const handOff = { orderCode, campaignId, instanceId, orderType, paymentPrice }
    const answer = await screen.payThroughHost(handOff)
    if (answer && !answer.paid) {
      // The payment app may answer before the host has brought the shop back to the front.
      screen.whenOnTop(() => {
        if (this.isPaid) return
        showPayPopup({
          ...handOff,
          orderExpiredTime,
          giveUpToPay: this.onCancelPay,
          onPaid: this.onPaid
        })
        Toast.show(answer.reason ?? '')
      })
    }
  })
}
