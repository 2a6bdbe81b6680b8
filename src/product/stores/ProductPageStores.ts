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
  /** Whose coupons and savings have been loaded. */
  private offersFor?: string

  constructor(fromPage?: string, fromLayoutId?: number) {
    this.detailsStore = new DetailsStore(fromPage, fromLayoutId)
    this.estimatedBuyPriceStore = new EstimatedBuyPriceStore(this.detailsStore, this.detailsCouponStore)
  }

  /** All that follows the product's reply. Nothing waits for the rest. */
  loadAroundProduct() {
    const store = this.detailsStore
    this.offersFor = loginStore.userInfo?.userCode
    this.getUserIdentity().then(() => this.getPlusOrderInfo())
    this.initAddressData()
    store.setWelfareList()
    this.initCouponData()
    this.initPreSaleProductInfo()
    store.getArticleInfo()
    store.productDescription()
    store.getProductExtraDescImg()
    store.initAdvertisingInfo()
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
    await identityStore.getNewbieType()
    await identityStore.getPlusMemberType()
    this.showIdentity()
  }

  private showIdentity() {
    this.detailsStore.setUserIdentity(Boolean(identityStore.isPlusMember), identityStore.isNewbie)
  }

  private getPlusOrderInfo() {
    if (identityStore.isPlusMember === false) this.detailsStore.getPlusOrderInfo()
  }

  /** The address in use may have been changed or deleted elsewhere. */
  private async initAddressData() {
    await addressStore.fetchList()
    await this.detailsStore.fetchStock()
  }

  initCouponData() {
    const handler = this.detailsStore.detailsHandler
    if (!handler?.allowCoupon || handler.isFetchPreData) return
    this.detailsCouponStore.isIncomplete = false
    const isPreSale = handler.detailsViewType === pageViewType.PRE_SALE_GOODS
    this.detailsCouponStore.queryCouponPlan(this.detailsStore.getCheckQueryPlanOptions(), queryCouponTypeConfig.OTHER)
    this.detailsCouponStore.fetchCouponList(
      handler.facts.sku.skuId,
      isPreSale ? couponType.COUPON_SATISFY_DISCOUNT : ''
    )
  }

  private async initPreSaleProductInfo(options?: RequestOptions) {
    if (await this.detailsStore.getPreSaleProductInfo(options)) this.initCouponData()
  }
}
