import { action, observable, runInAction, when } from 'mobx'
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import { DetailsCouponHandler } from '../../coupons/records/DetailsCouponHandler'
import { couponType } from '../../foundation/enums/CouponEnums'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { ShortWait } from '../../foundation/stores/ShortWait'
import type { RequestOptions } from '../../foundation/types'
import { addressStore } from '../../orders/address/addressStore'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import type { Identity } from '../handlers/product'
import { pageViewType } from '../tables'
import { DetailsCouponStore } from './DetailsCouponStore'
import { DetailsStore } from './DetailsStore'
import { EstimatedBuyPriceStore } from './EstimatedBuyPriceStore'
import type { KeptReplies } from './KeptReplies'

const { queryCouponTypeConfig } = DetailsCouponConfig

/** What stood around a SKU when its shopper last saw it. */
interface OffersCopy {
  identity: Identity
  replies: Record<string, unknown>
}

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

  constructor(fromPage?: string, fromLayoutId?: number) {
    this.detailsStore = new DetailsStore(fromPage, fromLayoutId)
    this.estimatedBuyPriceStore = new EstimatedBuyPriceStore(this.detailsStore, this.detailsCouponStore)
    if (identityStore.isKnown) this.showIdentity()
  }

  /** All that follows the product's reply. None of it waits for the rest, and the text only for what stands above it. */
  async loadAroundProduct() {
    const { detailsStore: store, copyKey } = this
    this.offersFor = loginStore.userInfo?.userCode
    // First what the text waits for: a browser sends only a few requests at a time.
    const offers = [this.initCouponData(), this.initPreSaleProductInfo()]
    const identity = this.getUserIdentity()
    const above = store.identity ? offers : [...offers, identity]
    const below = [identity.then(() => this.loadMemberCard()), store.setWelfareList(), store.initAdvertisingInfo()]
    this.initAddressData()
    this.loadDescription()
    await Promise.all(above)
    this.wait.end()
    await Promise.all(below)
    if (copyKey.join() === this.copyKey.join()) this.keepCopy()
  }

  /** On a slow phone its replies would hold up the text. */
  private async loadDescription() {
    await when(() => this.wait.isOver)
    const store = this.detailsStore
    store.getArticleInfo()
    store.productDescription()
    store.getProductExtraDescImg()
  }

  /** The offers that the shopper has seen stand there until they have been asked for again. */
  async showCopy() {
    const { copyKey, detailsStore: store } = this
    const { presentSku } = store
    // Here too a copy is at hand, while the rest waits for the server's word about the product.
    if (!store.isTrueData) addressStore.fetchList()
    const copy = await storageUtil.load<OffersCopy>(copyKey, () => undefined)
    if (copy?.replies && presentSku && !this.wait.isOver) this.applyCopy(presentSku, copy)
  }

  @action private applyCopy(skuId: number, { identity, replies }: OffersCopy) {
    this.detailsStore.identity ??= identity
    if (replies.preSales) this.detailsStore.missedPreSales.add(skuId)
    for (const [name, kept] of Object.entries(this.repliesToKeep)) if (!kept.get(skuId)) kept.put(skuId, replies[name])
    this.wait.end()
  }

  private keepCopy() {
    const { presentSku, identity } = this.detailsStore
    const replies = Object.entries(this.repliesToKeep).map(([name, kept]) => [name, kept.get(presentSku)])
    storageUtil.cache(this.copyKey, { identity, replies: Object.fromEntries(replies) })
  }

  private get copyKey() {
    const { GOODS_DETAIL_OFFERS } = StorageUtilKeys
    return [GOODS_DETAIL_OFFERS, loginStore.userInfo?.userCode ?? '', this.detailsStore.presentSku ?? '']
  }

  private get repliesToKeep(): Record<string, Pick<KeptReplies<unknown>, 'get' | 'put'>> {
    const { preSales, plusCards, welfare, ads } = this.detailsStore
    const { plans, summaries } = this.detailsCouponStore
    return { preSales, plusCards, welfare, ads, plans, summaries }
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
    this.wait.settle()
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
