import { reaction } from 'mobx'
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import { DetailsCouponHandler } from '../../coupons/records/DetailsCouponHandler'
import { couponType } from '../../foundation/enums/CouponEnums'
import { addressStore } from '../../orders/address/addressStore'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { EstimatedBuyPriceHandler } from '../handlers/EstimatedBuyPriceHandler'
import { pageViewType } from '../tables'
import { DetailsCouponStore } from './DetailsCouponStore'
import { DetailsStore } from './DetailsStore'

const { queryCouponTypeConfig } = DetailsCouponConfig

/** The stores of one product page: what is loaded when, and how product and coupons make the estimated price. */
export class ProductPageStores {
  readonly detailsStore: DetailsStore
  readonly detailsCouponStore = new DetailsCouponStore(new DetailsCouponHandler(), () => this.detailsStore.presentSku)
  /** Whose coupons and savings have been loaded. */
  private offersFor?: string

  constructor(fromPage?: string, fromLayoutId?: number) {
    this.detailsStore = new DetailsStore(fromPage, fromLayoutId)
  }

  get estimate() {
    const { uiObj, detailsViewType, identity } = this.detailsStore
    const { bestCoupon, attractCoupon } = this.detailsCouponStore
    const factors = { oriPrice: 0, ...uiObj?.priceUiObj, detailsViewType, identity, bestCoupon, attractCoupon }
    return new EstimatedBuyPriceHandler(factors)
  }

  /** Hands the best coupon to the product whenever it lowers the price. The answer stops that. */
  followBestCoupon() {
    return reaction(() => {
      const { bestCoupon } = this.detailsCouponStore
      return bestCoupon?.compatibleCoupon || this.estimate.isCouponPriceBest ? bestCoupon : undefined
    }, this.detailsStore.setCouponInfo)
  }

  /** All that follows the product's reply. Nothing waits for the rest. */
  loadAroundProduct() {
    const store = this.detailsStore
    this.offersFor = loginStore.userInfo?.userCode
    this.getUserIdentity().then(() => this.getPlusOrderInfo())
    this.initAddressData().then((isNew) => (isNew ? undefined : store.fetchStock()))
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

  updateSelectedSkuItem(skuId: number) {
    const store = this.detailsStore
    if (!store.updateSelectedSkuItem(skuId)) return
    this.getPlusOrderInfo()
    store.setWelfareList()
    store.getArticleInfo()
    if (store.detailsHandler?.isFetchPreData) this.initPreSaleProductInfo()
    else this.initCouponData()
  }

  /** Receives the best coupon for the chosen count, where the shopper doesn't hold it yet. */
  async prepareCouponForBuying() {
    const { detailsHandler, count } = this.detailsStore
    if (!detailsHandler?.allowCoupon) return
    const options = detailsHandler.getCheckQueryPlanOptions(count)
    await this.detailsCouponStore.queryCouponPlan(options, queryCouponTypeConfig.BUY)
  }

  private async getUserIdentity() {
    await identityStore.getNewbieType()
    await identityStore.getPlusMemberType()
    this.detailsStore.setUserIdentity(identityStore.isPlusMember, identityStore.isNewbie)
  }

  private getPlusOrderInfo() {
    if (!identityStore.isPlusMember) this.detailsStore.getPlusOrderInfo()
  }

  /** A saved address is looked up anew, a picked region stays. Answers whether the address is another record now. */
  private async initAddressData() {
    await addressStore.fetchList()
    const current = this.detailsStore.currentAddress
    if (current && !('id' in current)) return false
    const address = current ? addressStore.addressListObj[current.id] : addressStore.defaultAddress
    return this.detailsStore.updateAddress(address ?? undefined)
  }

  private initCouponData() {
    const { detailsHandler: handler, count } = this.detailsStore
    if (!handler?.allowCoupon || handler.isFetchPreData) return
    const isPreSale = handler.detailsViewType === pageViewType.PRE_SALE_GOODS
    this.detailsCouponStore.queryCouponPlan(handler.getCheckQueryPlanOptions(count), queryCouponTypeConfig.OTHER)
    this.detailsCouponStore.fetchCouponList(
      handler.facts.sku.skuId,
      isPreSale ? couponType.COUPON_SATISFY_DISCOUNT : ''
    )
  }

  private async initPreSaleProductInfo() {
    if (await this.detailsStore.getPreSaleProductInfo()) this.initCouponData()
  }
}
