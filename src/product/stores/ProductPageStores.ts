import { observable, runInAction, when } from 'mobx'
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import { DetailsCouponHandler } from '../../coupons/records/DetailsCouponHandler'
import { couponType } from '../../foundation/enums/CouponEnums'
import { ShortWait } from '../../foundation/stores/ShortWait'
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
  /** The text waits for the offers that decide where the title stands. */
  readonly wait = new ShortWait()
  /** Whether the member card is offered isn't known yet. */
  @observable accessor awaitsCard = true
  /** Whose coupons and savings have been loaded. */
  private offersFor?: string
  /** What was asked for beside the product's reply, behind its stored copy. */
  private early?: { question: string; coupons: Promise<unknown> }

  constructor(fromPage?: string, fromLayoutId?: number) {
    this.detailsStore = new DetailsStore(fromPage, fromLayoutId)
    this.estimatedBuyPriceStore = new EstimatedBuyPriceStore(this.detailsStore, this.detailsCouponStore)
    if (identityStore.isKnown) this.showIdentity()
  }

  /** All that follows the product's reply. None of it waits for the rest, and the text only for what stands above it. */
  async loadAroundProduct() {
    const { detailsStore: store } = this
    this.offersFor = loginStore.userInfo?.userCode
    // First what the text waits for: a browser sends only a few requests at a time.
    const offers = [this.loadCoupons(), this.initPreSaleProductInfo()]
    this.early = undefined
    const identity = this.getUserIdentity()
    const above = store.identity ? offers : [...offers, identity]
    const below = [identity.then(() => this.loadMemberCard()), store.setWelfareList()]
    this.initAddressData()
    this.loadDescription()
    await Promise.all(above)
    this.wait.end()
    await Promise.all(below)
  }

  /** The coupons can be asked for beside the product itself, so the text needn't wait for two replies in a row. */
  async loadAroundCopy() {
    const { detailsHandler, identity } = this.detailsStore
    // They have a copy of their own on the device.
    addressStore.fetchList()
    const shopper = identity ?? this.getUserIdentity()
    // A pre-sale that is over by now has no record.
    if (detailsHandler?.isFetchPreData) return
    await Promise.all([this.loadCoupons(), shopper])
    this.wait.end()
  }

  /** The line of advertising is asked for too. It stands below the title, so nobody waits for it. */
  private async loadCoupons() {
    const store = this.detailsStore
    const question = JSON.stringify([loginStore.userInfo?.userCode, store.getCheckQueryPlanOptions()])
    const isAsked = this.early?.question === question
    if (!isAsked) {
      this.early = { question, coupons: this.initCouponData() }
      store.initAdvertisingInfo()
    }
    await this.early?.coupons
    if (isAsked && this.detailsCouponStore.isIncomplete) await this.initCouponData()
  }

  /** On a slow phone its replies would hold up the text. */
  private async loadDescription() {
    await when(() => this.wait.isOver)
    const store = this.detailsStore
    store.getArticleInfo()
    store.productDescription()
    store.getProductExtraDescImg()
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

  private async loadMemberCard() {
    await this.getPlusOrderInfo()
    runInAction(() => {
      this.awaitsCard = false
    })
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
