import { action, actionBound, compareStructural, observable, observableRef, reaction, runInAction } from 'mobx'
import { latestGuard } from '../../foundation/stores/latest'
import { PATIENCE, ShortWait } from '../../foundation/stores/ShortWait'
import { pause } from '../../foundation/util/pause'
import { addressStore } from '../../orders/address/addressStore'
import type { AddressRecord } from '../../orders/address/addressTypes'
import { loginStore } from '../../shell/login/loginStore'
import { whenNextUser } from '../../shell/login/whenNextUser'
import { checkoutOrderType } from '../purchase'
import { InvoiceWish } from './InvoiceWish'
import type { SettlementProps } from './settlementProps'
import { selectCouponTypeConfig } from './store/CheckoutMemberHandler'
import { GroupPurchaseOrderPreviewStore } from './store/GroupPurchaseOrderPreviewStore'
import { type CouponArgument, type CouponChoice, idsOf, isCardCoupon, NONE } from './store/lines'

/** What the page does about a reply. */
interface SettlementListener {
  /** An init has been answered. */
  onInit(): void
  /** The order has been priced anew, and may have turned out restricted. `isNewAddress` at an address's first time. */
  onPriced(isNewAddress: boolean): void
}

/** The shopper's own choice, also of none, goes before the best one while all of it can be used. */
const ownOr = (best: CouponChoice[], own: CouponChoice[] | undefined, canUse: (id: number) => boolean) =>
  own && idsOf(own).every(canUse) ? own : best

/**
 * Owns every choice of the order form. Each one that costs or saves money is followed by a preview, and the order can't
 * be paid until that has come: what the shopper sees is what is ordered.
 */
export class Settlement {
  readonly store: GroupPurchaseOrderPreviewStore
  readonly invoice = new InvoiceWish()

  /** The first amounts are there. */
  @observable accessor isCouponInit = false
  /** The form waits for the offers between them. */
  readonly wait = new ShortWait()
  @observableRef accessor selectCouponList: CouponChoice[] = []
  @observableRef accessor selectGiftCouponList: CouponChoice[] = []
  @observableRef accessor delayDeliverySelectedTime: Date | null = null
  /** The pre-sale agreement is accepted. */
  @observable accessor preSaleRuleType = false
  @observableRef private accessor selectedAddress: Partial<AddressRecord> | null = null
  @observable private accessor changesUnderWay = 0
  /** What the shopper has chosen in place of the best coupons and of the first gift. */
  private ownCoupons?: CouponChoice[]
  private ownGifts?: CouponChoice[]
  /** The shopper may choose coupons before the best ones are known. */
  private readonly beginChoice = latestGuard()

  constructor(
    readonly purchase: SettlementProps,
    private readonly listener: SettlementListener
  ) {
    this.store = new GroupPurchaseOrderPreviewStore(purchase.purchaseList)
    // A region that was picked at a product has no id.
    if (purchase.initialAddress?.id) this.selectedAddress = purchase.initialAddress
    if (purchase.isEstimated) {
      this.store.changeLanCoinSelect(true)
      this.store.coupons.isEstimated = true
    }
  }

  get hasOrderCode() {
    return Boolean(this.purchase.orderCode)
  }

  get isPreSale() {
    return this.store.order.orderTypeEnum === checkoutOrderType.PRESALE
  }

  get isThirdParty() {
    return this.store.order.orderTypeEnum === checkoutOrderType.THIRD_CHARGE_ORDER
  }

  get currentDefalutAddress() {
    return addressStore.inUse(this.selectedAddress)
  }

  get addressFields() {
    return this.store.getAddressInfoWithAddressSupport(this.currentDefalutAddress)
  }

  get lacksAddress() {
    return this.store.order.showAddress && !this.hasOrderCode && !this.currentDefalutAddress
  }

  /** The chosen coupons allow a gift coupon beside them. */
  get nowSelectCouponType() {
    return !this.store.coupons.excludesPromotions(this.selectCouponList)
  }

  get canPay() {
    const { errorMsg, order, purchaseList } = this.store
    const hasGoods = this.hasOrderCode || purchaseList.length > 0
    const isPriced = this.isCouponInit && !this.changesUnderWay && !errorMsg
    return hasGoods && isPriced && !order.exceptionCode && !this.lacksAddress
  }

  async load() {
    if (!this.hasOrderCode) await this.loadAddresses()
    await this.onRefresh()
  }

  /** The copy on the device may be older than an address that was chosen elsewhere. */
  private async loadAddresses() {
    await addressStore.fetchList()
    const id = this.selectedAddress?.id
    if (id && !addressStore.getAddressById(id)) await addressStore.fetchList(true)
  }

  readonly onRefresh = () => this.change(() => (this.hasOrderCode ? this.getFetchPerSaleOrder() : this.getData()))

  /**
   * The addresses change without being chosen too: when they are edited or deleted, or the first one is added, on any page
   * above this one. Answers the way to stop.
   */
  followAddresses() {
    const onAddressChange = () => {
      if (!this.isCouponInit || this.hasOrderCode) return
      this.change(() => this.reprice(this.store.orderCurrentCoupons, { isNewAddress: true }))
    }
    const end = () => {
      for (const stop of stops) stop()
    }
    const stops = [
      reaction(() => this.invoiceAddress, this.invoice.sendTo, { equals: compareStructural }),
      reaction(() => this.currentDefalutAddress, onAddressChange, { equals: compareStructural }),
      // The last user's addresses go before their form does, which has no price to ask for in the next one's name.
      whenNextUser(end)
    ]
    return end
  }

  /** A paper invoice travels with the goods, or to an address of its own while that exists. */
  private get invoiceAddress() {
    return addressStore.getAddressById(this.invoice.ownAddressId) ?? this.currentDefalutAddress
  }

  @actionBound updateAddress(address: AddressRecord) {
    this.selectedAddress = address
  }

  @actionBound onCouponManualSelected(chosen: CouponChoice[]) {
    const { coupons, offer } = this.store
    this.ownCoupons = chosen
    if (this.hasOrderCode) return this.change(() => this.previewBalanceWith(chosen))
    if (offer.isChosen && coupons.excludesPromotions(chosen)) offer.toggle()
    return this.change(() => this.onCouponSelected(chosen))
  }

  readonly checkOrCancelOpenCard = () =>
    this.change(() => {
      this.ownCoupons = undefined
      return this.onCouponSelected(this.store.checkOrCancelOpenCard())
    })

  readonly giftCouponSelect = (chosen: CouponChoice[]) => {
    // To look at gifts that the coupons exclude is not to choose none.
    if (this.nowSelectCouponType || idsOf(chosen).length) this.ownGifts = chosen
    return this.change(() => this.previewWithGift(chosen))
  }

  readonly onCoinsChange = (isOn: boolean) =>
    this.change(() => {
      this.store.changeLanCoinSelect(isOn)
      return this.reprice(this.store.orderCurrentCoupons)
    })

  readonly onMemberCoinsChange = () =>
    this.change(() => {
      this.store.changeMemberLanCoinSelect()
      return this.reprice(this.store.orderCurrentCoupons)
    })

  @actionBound onDeliverySelected(day: Date | null) {
    this.delayDeliverySelectedTime = day
  }

  @actionBound acceptPreSaleRule(isAccepted: boolean) {
    this.preSaleRuleType = isAccepted
  }

  private async change(work: () => Promise<unknown>) {
    runInAction(() => this.changesUnderWay++)
    try {
      await work()
    } finally {
      runInAction(() => this.changesUnderWay--)
    }
  }

  private async getData() {
    const { store } = this
    const { campaignId = null, couponData } = this.purchase
    const isLatest = this.beginChoice()
    const userCode = (await loginStore.checkLogin())?.userInfo.userCode
    this.dropCoupons()
    if (couponData) store.addUnlimitedCoupon(couponData)
    if (!(await store.fetchOrderInitData({ userCode, campaignId, buyAnnualMembership: false, ...this.addressFields })))
      return
    this.markInitialized()
    this.listener.onInit()
    this.listener.onPriced(true)
    const coupons = store.checkAfterInit(couponData)
    coupons.then(this.wait.end)
    // Whether the member card is offered must not hold up the purchase.
    const best = (await Promise.race([coupons, pause(PATIENCE)])) ?? store.couponsWithOffer
    // The coupons of a pre-sale are used on its balance.
    if (isLatest()) await this.onCouponSelected(this.isPreSale ? [] : this.ownCouponsOr(best))
    // From here on the order can be paid, and the pay methods stand in what has waited.
    this.wait.end()
  }

  private ownCouponsOr(best: CouponChoice[]) {
    const { coupons, offer } = this.store
    return ownOr(best, this.ownCoupons, (id) => (id === NONE ? offer.isChosen : coupons.has(id)))
  }

  /** A coupon that has run out or been spent meanwhile would have an init refused every time. */
  @action private dropCoupons() {
    if (idsOf([...this.selectCouponList, ...this.selectGiftCouponList]).length) this.store.addCouponInPurchases([])
    this.selectCouponList = []
    this.selectGiftCouponList = []
  }

  @action private async onCouponSelected(chosen: CouponChoice[]) {
    const { store } = this
    const { COMMON, MEMBER } = selectCouponTypeConfig
    this.beginChoice()
    this.selectCouponList = chosen
    this.selectGiftCouponList = []
    store.coupons.setCurrentCouponType(chosen.some(isCardCoupon) ? MEMBER : COMMON)
    const { orderAvailableCoupons, giftCouponList } = store.coupons
    const hasChoices = orderAvailableCoupons.length > 0 || giftCouponList.length > 0 || store.offer.isShown
    // An init knows nothing of coins that were ticked before it, and the first one nothing of the address.
    if (!hasChoices && !store.getIsUseVirtualCurrency() && !store.order.showAddress) return
    store.addCouponInPurchases(chosen)
    await this.reprice([])
  }

  private async reprice(coupon: CouponArgument, { isNewAddress = false } = {}) {
    if (!(await this.preview(coupon))) return
    this.listener.onPriced(isNewAddress)
    await this.goSelectGiftCouponList()
  }

  /** The first gift of the new list is taken, where one is allowed and the shopper hasn't chosen another. */
  @action private async goSelectGiftCouponList() {
    const list = this.nowSelectCouponType && !this.isPreSale ? this.store.coupons.giftCouponList : []
    const chosen = ownOr(list.slice(0, 1), this.ownGifts, (wanted) => list.some(({ id }) => id === wanted))
    // A gift that the new list no longer has must leave the lines too.
    if (idsOf([...chosen, ...this.selectGiftCouponList]).length) await this.previewWithGift(chosen)
  }

  @action private previewWithGift(chosen: CouponChoice[]) {
    this.selectGiftCouponList = chosen
    this.store.addGiftCouponInPurchases(chosen)
    return this.preview([], { reloadsGiftCoupons: false })
  }

  private async preview(coupon: CouponArgument, options?: { reloadsGiftCoupons: boolean }): Promise<boolean> {
    const { store } = this
    const { campaignId = null, instanceId = null } = this.purchase
    const isStaticInstanceId = Boolean(campaignId) || this.purchase.isStaticInstanceId
    const wish = { campaignId, instanceId, ...this.benefits, ...this.addressFields }
    if (!(await store.fetchPreviewDataWithCoupon(wish, { coupon, isStaticInstanceId, ...options }))) return false
    // Only this reply has made the ticked coins usable again, so its price is without them.
    const lacksCoins = !wish.useVirtualCurrency && store.getIsUseVirtualCurrency()
    return lacksCoins ? this.preview(coupon, options) : true
  }

  /** Whether coins are used and the member card is bought, named as previews and the order name it. */
  get benefits() {
    const { store } = this
    return {
      useVirtualCurrency: store.getIsUseVirtualCurrency(),
      buyAnnualMembership: store.offer.handler.getBuyAnnualMembership()
    }
  }

  /** Like an init it starts without coupons. */
  private async getFetchPerSaleOrder() {
    if (!(await this.previewBalanceWith([]))) return
    this.markInitialized()
    this.wait.end()
    const chosen = this.ownCouponsOr(this.store.coupons.selectProductCoupon())
    if (idsOf(chosen).length) await this.previewBalanceWith(chosen)
  }

  /** Without a coupon that can no longer be used: the submission would be refused every time. */
  @action private async previewBalanceWith(chosen: CouponChoice[]): Promise<boolean> {
    const { store } = this
    this.selectCouponList = chosen
    if (!(await store.fetchPreSaleData(this.purchase.orderCode ?? '', idsOf(chosen)))) return false
    const usable = chosen.filter(({ id }) => store.coupons.has(id))
    return usable.length === idsOf(chosen).length || this.previewBalanceWith(usable)
  }

  @action private markInitialized() {
    this.isCouponInit = true
  }
}
