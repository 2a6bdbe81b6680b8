import { action, observable, observableRef } from 'mobx'
import { appConf } from '../../../foundation/bridge/appConf'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkAmounts } from '../../../foundation/net/checkAmounts'
import { httpClient } from '../../../foundation/net/httpClient'
import { type Outcome, outcomeOf } from '../../../foundation/net/outcome'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../../foundation/stores/changes'
import { latestGuard } from '../../../foundation/stores/latest'
import { CloneUtil } from '../../../foundation/util/CloneUtil'
import { identityStore } from '../../../shell/identity/identityStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import type { PurchaseItem } from '../../purchase'
import {
  type CouponArgument,
  type CouponChoice,
  couponIdsOf,
  NONE,
  withCoupons,
  withGiftCoupons,
  withInstanceIds,
  withLockedStock,
  withOwnCampaigns
} from './lines'
import { MemberOffer } from './MemberOffer'
import { OrderCoupons } from './OrderCoupons'
import { PreviewedOrder } from './PreviewedOrder'
import type { AddressFields, BalanceResult, OrderPreviewRequest, PreSalePreviewRequest, PreviewResult } from './records'

/** The unlimited coupon that a purchase was started from. */
export interface UnlimitedCoupon {
  instanceId?: number
  couponAmount?: number | string
}

/** A request without its lines, which are the store's. */
export type PreviewWish = Omit<OrderPreviewRequest, 'purchases' | 'sourceChannel'>

interface PreviewOptions {
  coupon: CouponArgument
  /** The lines keep their instance ids. */
  isStaticInstanceId?: boolean
  /** False keeps the list that the shopper has just chosen from. */
  reloadsGiftCoupons?: boolean
}

const COVERED = { modalLoading: true }
const PREVIEW = { ...COVERED, check: checkPreview }

/** A form that doesn't say what is to be paid has failed. One without any amounts has only nothing new to say. */
function checkPreview(result: unknown) {
  checkAmounts(result)
  const { baseInfo } = result as PreviewResult
  // An absent one would pass for 0 as a number.
  if (baseInfo && !(Number.parseFloat(String(baseInfo.paymentPrice)) >= 0)) throw new TypeError('No amount to pay')
}

const unlimitedChoice = ({ instanceId }: UnlimitedCoupon): CouponChoice => ({ id: instanceId, cmpnId: NONE })

/**
 * One settlement's talk with the order service. An init brings coupons and first amounts, then a preview follows every
 * change; the balance of a pre-sale has a preview of its own. Each answers whether its reply is now on the screen: one
 * that a newer request has overtaken is dropped.
 */
export class GroupPurchaseOrderPreviewStore extends BaseStore {
  readonly order = new PreviewedOrder()
  readonly coupons = new OrderCoupons()
  readonly offer = new MemberOffer()

  /** Until the first reply, whatever it says. */
  @observable accessor isLoading = true
  /** The coin tick without the card, and the one with it. */
  @observable accessor useLanCoin = false
  @observable accessor useMemberCoin = true
  /** What was fixed with the deposit of a pre-sale. */
  @observableRef accessor balance: BalanceResult | null = null

  purchaseList: PurchaseItem[]
  /** The coupons of the last successful preview. */
  orderCurrentCoupons: CouponArgument = null
  private readonly begin = latestGuard()
  private isOver = false

  constructor(private readonly wanted: PurchaseItem[] = []) {
    super()
    this.purchaseList = withOwnCampaigns(CloneUtil.clone(wanted))
  }

  /** The page has gone. A reply that is still due asks for more, whose loading mark would block the next screen. */
  readonly end = () => {
    this.isOver = true
  }

  async fetchOrderInitData(wish: PreviewWish) {
    if (this.isOver) return false
    const isLatest = this.begin()
    // Until it is answered the form takes no press: its preview would overtake this one, and the coupons be lost.
    const uncover = showGlobalLoading(false)
    const outcome = await this.ask({ ...wish, purchases: this.purchaseList }).finally(uncover)
    if (!isLatest()) return false
    const { ok, envelope, result } = outcome
    if (!ok || !result) return this.fail(outcome)
    return this.show(() => {
      this.order.showInit({ ...envelope, result }, { hadAddress: Boolean(wish.divisionCode) })
      this.coupons.classifiedCoupons(envelope.coupons)
      if (result.baseInfo) this.coupons.showGiftCoupons(envelope.giftCoupons)
    })
  }

  async fetchPreviewDataWithCoupon(wish: PreviewWish, options: PreviewOptions) {
    if (this.isOver) return false
    const { coupon, isStaticInstanceId, reloadsGiftCoupons = true } = options
    const isLatest = this.begin()
    const lines = isStaticInstanceId ? this.purchaseList : withInstanceIds(this.purchaseList, coupon)
    const outcome = await this.ask({ ...wish, purchases: this.withCard(lines), coupons: couponIdsOf(coupon) })
    if (!isLatest()) return false
    const { ok, envelope, result } = outcome
    if (!ok || !result) return this.fail(outcome)
    return this.show(() => {
      const { coupons, offer, useMemberCoin } = this
      this.purchaseList = lines
      this.orderCurrentCoupons = coupon
      this.order.showPreview({ ...envelope, result })
      if (reloadsGiftCoupons) coupons.showGiftCoupons(envelope.giftCoupons)
      if (!result.baseInfo) return
      coupons.selctGiftCouponList = result.baseInfo.giftInfoList ?? []
      offer.memberDiscount = offer.handler.countMemberDiscount(
        coupons.currentCouponType,
        useMemberCoin,
        result.baseInfo
      )
    })
  }

  async fetchPreSaleData(orderCode: string, couponIdList: number[]) {
    if (this.isOver) return false
    const isLatest = this.begin()
    await this.findMemberLevel()
    const body = this.balanceRequest(orderCode, couponIdList)
    const outcome = await outcomeOf(httpClient.post(ApiCatalog.PREASALE_ORDER_PREVIEW, null, body, PREVIEW))
    if (!isLatest()) return false
    const { ok, envelope, result } = outcome
    if (!ok || !result) return this.fail(outcome)
    return this.show(() => {
      this.balance = result
      this.order.showBalance(result)
      this.coupons.classifiedCoupons(envelope.coupons)
    })
  }

  /** Fixes the balance with these coupons, so that it can be paid. */
  preSaleSumbit(orderCode: string, couponIdList: number[]) {
    const body = this.balanceRequest(orderCode, couponIdList)
    return outcomeOfChange('orders', httpClient.post(ApiCatalog.BALANCE_SUBMIT, null, body, COVERED))
  }

  /** The coupons to start with. On the way it finds out whether the card is offered. */
  async checkAfterInit(couponData?: UnlimitedCoupon) {
    if (this.offer.handler.checkIsUnLimit(couponData)) return [unlimitedChoice(couponData)]
    await this.offer.load(this.wanted, this.order)
    return this.couponsWithOffer
  }

  /** Takes or drops the card, and answers the coupons that go with that. */
  @action checkOrCancelOpenCard() {
    const { offer } = this
    offer.toggle()
    reportClick(offer.isChosen ? categoryConf.SETTLE_OPEN_CARD_SELECT : categoryConf.SETTLE_OPEN_CARD_CANCEL)
    return this.couponsWithOffer
  }

  get couponsWithOffer() {
    const { offer, coupons } = this
    return offer.isChosen ? [offer.handler.getMemberCouponParams()] : coupons.selectProductCoupon()
  }

  addCouponInPurchases(coupons: CouponChoice[]) {
    this.purchaseList = withCoupons(this.purchaseList, coupons)
  }

  addUnlimitedCoupon(couponData: UnlimitedCoupon) {
    this.addCouponInPurchases([unlimitedChoice(couponData)])
  }

  addGiftCouponInPurchases(coupons: CouponChoice[]) {
    this.purchaseList = withGiftCoupons(this.purchaseList, coupons)
  }

  /** The lines are bought from the stock that has been locked under this id. */
  setDifferenIndustry(instanceId: number) {
    this.purchaseList = withLockedStock(this.purchaseList, instanceId)
  }

  /** The lines, and the card while it is chosen. */
  withCard(lines = this.purchaseList) {
    return [...lines, ...this.offer.handler.getVirtualProductPurchases()]
  }

  @action changeLanCoinSelect(isOn: boolean) {
    this.useLanCoin = isOn
  }

  @action changeMemberLanCoinSelect() {
    this.useMemberCoin = !this.useMemberCoin
  }

  getIsUseVirtualCurrency() {
    if (this.offer.isChosen) return this.useMemberCoin && typeof this.offer.info.availableCoins === 'number'
    return this.useLanCoin && this.order.virtualCurrencyAmount > 0
  }

  getAddressInfoWithAddressSupport(given?: Partial<AddressFields> | null): AddressFields {
    const { name = null, phone = null, address = null, divisionCode = null } = (this.order.showAddress && given) || {}
    return { name, phone, address, divisionCode }
  }

  private get identity() {
    return this.offer.handler.getIdentityParam(identityStore.plusMemberLevel)
  }

  /** By it the order is priced: a member would pay more after one failed reply, so the service is asked once more. */
  private async findMemberLevel() {
    await identityStore.getPlusMemberType()
    await identityStore.known('membership')
  }

  private async ask(request: Omit<OrderPreviewRequest, 'sourceChannel'>) {
    await this.findMemberLevel()
    const body = { ...request, sourceChannel: appConf.sourceChannel, identity: this.identity }
    // The page may have gone meanwhile: then the next screen shows nothing of this.
    const options = { ...PREVIEW, silent: this.isOver }
    return outcomeOf(httpClient.put(ApiCatalog.GROUP_PURCHASE_ORDER_PREVIEW(), null, body, options))
  }

  private balanceRequest(orderCode: string, couponIdList: number[]): PreSalePreviewRequest {
    return { orderCode, couponIdList, identity: this.identity, sourceChannel: appConf.sourceChannel }
  }

  /** A reply that can't be read to its end is a failure: half of it must not be paid for. */
  @action private show(apply: () => void) {
    this.isLoading = false
    try {
      apply()
    } catch (error) {
      console.error('Unreadable reply:', error)
      this._handleError(error)
      return false
    }
    this._cleanError()
    return true
  }

  /** A success without a result is a failure too. */
  @action private fail({ error, envelope }: Outcome<unknown>) {
    this.isLoading = false
    this._handleError(error ?? envelope)
    return false
  }
}
