import { actionBound, observable } from 'mobx'
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import { DetailsCouponHandler } from '../../coupons/records/DetailsCouponHandler'
import { couponType } from '../../foundation/enums/CouponEnums'
import type { RequestOptions } from '../../foundation/types'
import { addressStore } from '../../orders/address/addressStore'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { pageViewType } from '../tables'
import { DetailsCouponStore } from './DetailsCouponStore'
import { DetailsStore } from './DetailsStore'
import { EstimatedBuyPriceStore } from './EstimatedBuyPriceStore'

const { queryCouponTypeConfig } = DetailsCouponConfig

/** The stores of one product page, and what they load when. */
export class ProductPageStores {
  readonly detailsStore: DetailsStore
  readonly detailsCouponStore = new DetailsCouponStore(new DetailsCouponHandler(), () => this.detailsStore.presentSku)
  readonly estimatedBuyPriceStore: EstimatedBuyPriceStore
  /** The offers have come that decide where the title stands. Until then nothing is there to read. */
  @observable accessor isSettled = false
  /** Some of them took too long, and the text shows without: there is room for them above the title. */
  @observable accessor isLate = false
  /** Whose coupons and savings have been loaded. */
  private offersFor?: string

  constructor(fromPage?: string, fromLayoutId?: number) {
    this.detailsStore = new DetailsStore(fromPage, fromLayoutId)
    this.estimatedBuyPriceStore = new EstimatedBuyPriceStore(this.detailsStore, this.detailsCouponStore)
    if (identityStore.isKnown) this.showIdentity()
  }

  @actionBound settle() {
    this.isSettled = true
    this.isLate = false
  }

  @actionBound stopWaiting() {
    if (this.isSettled) return
    this.isSettled = true
    this.isLate = true
  }

  /** All that follows the product's reply. None of it waits for the rest, and the page only for what stands around its title. */
  async loadAroundProduct() {
    const store = this.detailsStore
    this.offersFor = loginStore.userInfo?.userCode
    const offers = Promise.all([
      this.getUserIdentity().then(() => this.getPlusOrderInfo()),
      this.initAddressData(),
      store.setWelfareList(),
      this.initCouponData(),
      store.getPreSaleProductInfo().then((isNew) => (isNew ? this.initCouponData() : undefined)),
      store.initAdvertisingInfo()
    ])
    store.getArticleInfo()
    store.productDescription()
    store.getProductExtraDescImg()
    await offers
    if (!this.isSettled) this.settle()
  }

  /** What the shopper may have changed elsewhere: who they are, a balance that they paid, their addresses. */
  async refreshShopper() {
    this.initAddressData()
    await Promise.all([this.getUserIdentity(), this.initPreSaleProductInfo()])
    if (this.offersFor === loginStore.userInfo?.userCode) return
    this.offersFor = loginStore.userInfo?.userCode
    this.getPlusOrderInfo()
    this.initCouponData()
  }

  /** For what failed around the product. */
  askAgain() {
    this.detailsStore.askAgain()
    // Count, price and shopper may be others by now.
    if (this.detailsCouponStore.isIncomplete) this.initCouponData()
  }

  updateSelectedSkuItem(skuId: number) {
    const store = this.detailsStore
    if (!store.updateSelectedSkuItem(skuId)) return
    this.getPlusOrderInfo()
    store.setWelfareList()
    store.getArticleInfo()
    this.initCouponData()
    // Also where its record is known: a balance may have been paid while another SKU was on show.
    this.initPreSaleProductInfo()
  }

  /**
   * Asks again for a pre-sale's record if the last request for it has failed: the one that is there may be a visitor's, or
   * name a balance that is paid. Then receives the best coupon for the chosen count, where the shopper doesn't hold it yet.
   */
  async prepareBuying() {
    const store = this.detailsStore
    if (store.detailsHandler?.isFetchPreData || store.detailsHandler?.facts.isPreSaleMissed)
      await this.initPreSaleProductInfo({ modalLoading: true })
    if (!store.detailsHandler?.allowCoupon) return
    await this.detailsCouponStore.queryCouponPlan(store.getCheckQueryPlanOptions(), queryCouponTypeConfig.BUY)
  }

  /**
   * The newcomer's price may be on show only because nobody could say who the shopper is. Who turns out to be none gets
   * their own from here on; who stays unknown buys all the same, and the settlement says what they pay.
   */
  async checkNewcomerPrice() {
    if (this.detailsStore.detailsViewType !== pageViewType.NEW_PRICE_GOODS) return
    await identityStore.known('newbie')
    this.showIdentity()
  }

  private async getUserIdentity() {
    await Promise.all([identityStore.getNewbieType(), identityStore.getPlusMemberType()])
    this.showIdentity()
  }

  private showIdentity() {
    this.detailsStore.setUserIdentity(Boolean(identityStore.isPlusMember), identityStore.isNewbie)
  }

  private getPlusOrderInfo() {
    return identityStore.isPlusMember === false ? this.detailsStore.getPlusOrderInfo() : undefined
  }

  /** The address in use may have been changed or deleted elsewhere. */
  private async initAddressData() {
    await addressStore.fetchList()
    this.detailsStore.fetchStock()
  }

  async initCouponData() {
    const { detailsCouponStore: coupons, detailsStore: store } = this
    const handler = store.detailsHandler
    if (!handler?.allowCoupon || handler.isFetchPreData) return
    coupons.isIncomplete = false
    const isPreSale = handler.detailsViewType === pageViewType.PRE_SALE_GOODS
    await Promise.all([
      coupons.queryCouponPlan(store.getCheckQueryPlanOptions(), queryCouponTypeConfig.OTHER),
      coupons.fetchCouponList(handler.facts.sku.skuId, isPreSale ? couponType.COUPON_SATISFY_DISCOUNT : '')
    ])
  }

  private async initPreSaleProductInfo(options?: RequestOptions) {
    if (await this.detailsStore.getPreSaleProductInfo(options)) this.initCouponData()
  }
}
