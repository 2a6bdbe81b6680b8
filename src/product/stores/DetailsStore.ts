import { actionBound, compareStructural, computed, observable, observableRef, runInAction } from 'mobx'
import type { Outcome } from '../../foundation/net/outcome'
import type { RequestOptions } from '../../foundation/types'
import { type Id, sameId } from '../../foundation/util/ids'
import type { DivisionItem } from '../../orders/address/addressTypes'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { DeliveryChoice, type DeliveryTarget } from '../campaign/DeliveryChoice'
import { adPlatform, DetailsAdHandler } from '../handlers/DetailsAdHandler'
import { DetailsHandler } from '../handlers/DetailsHandler'
import { findSku, type Identity, type Product } from '../handlers/product'
import type {
  AdSlotReply,
  ArticleEntry,
  CouponPlanCoupon,
  DescriptionTab,
  PlusCardInfo,
  PreSaleInfo,
  ProfitEntry,
  SkuTradeInfo,
  WelfareItem
} from '../records'
import { pageViewType } from '../tables'
import { KeptReplies } from './KeptReplies'
import { ProductStore } from './ProductStore'
import { NETWORK_FAILURE, productServices, regionStock } from './productServices'

const adHandler = new DetailsAdHandler()

/**
 * What a product's page knows: the product, the shopper's choices, and the replies that follow the product. The view
 * models are derived from these, so none can stand for another SKU than the one that would be bought.
 */
export class DetailsStore extends ProductStore {
  @observableRef accessor productExtraImgsArr: string[] = []
  @observableRef accessor identity: Identity | undefined
  @observable private accessor chosenCount = 1
  @observableRef private accessor description: DescriptionTab[] = []
  @observableRef private accessor profits: ProfitEntry[] | undefined

  private readonly delivery = new DeliveryChoice()
  private readonly coupons = observable.map<number, CouponPlanCoupon>([], { deep: false })
  private readonly stocks = new KeptReplies<boolean>()
  /** A balance may have been paid since one of the missed came: it is asked for again before a purchase. */
  private readonly preSales = new KeptReplies<PreSaleInfo>()
  private readonly missedPreSales = observable.set<number>()
  private readonly plusCards = new KeptReplies<PlusCardInfo>()
  private readonly welfare = new KeptReplies<WelfareItem[]>()
  private readonly articles = new KeptReplies<ArticleEntry[]>()
  private readonly ads = new KeptReplies<AdSlotReply[]>()

  /** The decisions about the SKU on show. None before there is a product. */
  @computed({ requiresReaction: false }) get detailsHandler() {
    const sku = this.product && findSku(this.product, this.presentSku)
    return this.product && sku && this.handlerOf(this.product, sku)
  }

  @computed({ equals: compareStructural, requiresReaction: false }) get uiObj() {
    return this.detailsHandler?.getUiObj()
  }

  get detailsViewType() {
    return this.detailsHandler?.detailsViewType
  }

  /** A pre-sale is bought piece by piece. */
  get count() {
    return this.detailsViewType === pageViewType.PRE_SALE_GOODS ? 1 : this.chosenCount
  }

  get currentAddress() {
    return this.delivery.current
  }

  /** There is stock until the service says that this SKU doesn't reach this region. */
  get hasStock() {
    return this.stocks.get(this.stockKey) ?? true
  }

  get sizeDialogSkuList() {
    const { product } = this
    return product?.skuTradeInfos.map((sku) => this.handlerOf(product, sku).getSkuChoice()) ?? []
  }

  get adUiObj() {
    return adHandler.handleAdInfo(this.ads.get(this.presentSku), adPlatform.APP)
  }

  /** What the shopper earns by sharing the SKU. */
  get profit() {
    return this.profits?.find(({ skuId }) => sameId(skuId, this.presentSku))?.profit ?? 0
  }

  get topImageInfo() {
    return this.uiObj?.headImgUiObj.topImgs.map((url) => ({ url })) ?? []
  }

  get productImageInfo() {
    return this.product?.skuTradeInfos.map((sku) => ({ url: sku.specificationImg, name: sku.specification })) ?? []
  }

  getCheckQueryPlanOptions() {
    return this.detailsHandler?.getCheckQueryPlanOptions(this.count) ?? {}
  }

  /** Answers whether another SKU is on show now. */
  @actionBound updateSelectedSkuItem(skuId?: Id) {
    const sku = this.product && findSku(this.product, skuId)
    if (!sku || sameId(skuId, this.presentSku)) return false
    this.presentSku = sku.skuId
    if (!this.uiObj?.buttonConfig.disabledText) this.fetchStock()
    if (!this.ads.get(this.presentSku)) this.initAdvertisingInfo()
    return true
  }

  @actionBound updateCount(count: number) {
    this.chosenCount = count
  }

  readonly updateAddress = (address: DeliveryTarget) => this.changeAddress(() => this.delivery.choose(address))

  readonly updateRegion = (levels: DivisionItem[]) => this.changeAddress(() => this.delivery.chooseRegion(levels))

  @actionBound setUserIdentity(isPlus: boolean, isNew: boolean) {
    this.identity = { isPlus, isNew }
  }

  /** The coupon that lowers the price of the SKU on show, or that none does. */
  @actionBound setCouponInfo(coupon?: CouponPlanCoupon) {
    if (this.presentSku === undefined) return
    if (coupon?.couponAmount) this.coupons.set(this.presentSku, coupon)
    else this.coupons.delete(this.presentSku)
  }

  async fetchStock() {
    const { presentSku } = this
    const divisionCode = this.currentAddress?.divisionCode
    if (!presentSku || !divisionCode || this.detailsHandler?.isVirtual) return
    await this.stocks.load(this.stockKey, async () => {
      const outcome = await productServices.stock(presentSku, divisionCode)
      const { result } = this.heed(outcome, this.fetchStock)
      return regionStock[Number.parseInt(String(result?.code), 10)]
    })
  }

  /** Answers whether the SKU on show has got its pre-sale's record. The one before stays until then. */
  async getPreSaleProductInfo(options?: RequestOptions) {
    const { presentSku } = this
    const campaignId = this.detailsHandler?.preSale?.campaign.campaignId
    if (!presentSku || !campaignId) return false
    const isKept = await this.preSales.load(presentSku, async () => {
      const { result, envelope } = await productServices.preSale(presentSku, campaignId, options)
      if (envelope?.result === null) Toast.show('活动异常，请联系客服！')
      runInAction(() => (result ? this.missedPreSales.delete(presentSku) : this.missedPreSales.add(presentSku)))
      // Without a result the record that is there stays.
      return result ?? undefined
    })
    return isKept && presentSku === this.presentSku
  }

  /** The shopper is told what the member card would save them on the SKU. */
  get mayGetPlusCard() {
    const { identity, detailsHandler: handler } = this
    return identity?.isPlus === false && !handler?.isVirtual && this.detailsViewType !== pageViewType.NEW_PRICE_GOODS
  }

  async getPlusOrderInfo() {
    if (!this.mayGetPlusCard) return
    await this.keep(this.plusCards, async (skuId) => {
      const { ok, result } = await productServices.memberOffer(skuId)
      if (!ok) this.missed(this.getPlusOrderInfo)
      return result
    })
  }

  setWelfareList() {
    return this.keep(this.welfare, async (skuId) => {
      const { ok, result, error } = await productServices.welfare(skuId)
      if (!ok) this._handleError(error, this.setWelfareList)
      return result
    })
  }

  getArticleInfo() {
    return this.keep(this.articles, async (skuId) => {
      const outcome = await productServices.articles(skuId)
      if (outcome.kind !== 'refusal') return this.heed(outcome, this.getArticleInfo).result
      this.missed(this.getArticleInfo)
      return undefined
    })
  }

  initAdvertisingInfo() {
    return this.keep(this.ads, async (skuId) => {
      const { ok, result } = this.heed(await productServices.ads(skuId), this.initAdvertisingInfo)
      return ok ? (result ?? []) : undefined
    })
  }

  async productDescription() {
    if (!this.presentSku) return
    const outcome = await productServices.description(this.presentSku, this.spuId)
    const { result } = this.heed(outcome, this.productDescription)
    runInAction(() => {
      if (result?.length) this.description = result
    })
  }

  async getProductExtraDescImg() {
    const { ok, result, error } = await productServices.extraPictures()
    if (!ok) return this._handleError(error, this.getProductExtraDescImg)
    runInAction(() => {
      this.productExtraImgsArr = result?.imgUrls ?? []
    })
  }

  async getProfits() {
    const answer = await loginStore.checkLogin()
    if (!answer?.isLogin) return this.updateProfits(undefined)
    if (this.profits || !this.product) return
    const { kind, result, error } = await productServices.profits(this.product.skuTradeInfos.map(({ skuId }) => skuId))
    if (result) this.updateProfits(result)
    if (kind === 'noReply') this._handleError(error)
  }

  @actionBound private updateProfits(profits?: ProfitEntry[]) {
    this.profits = profits
  }

  private changeAddress(change: () => void) {
    const before = this.currentAddress
    change()
    if (this.currentAddress !== before) this.fetchStock()
  }

  private get stockKey() {
    return `${this.presentSku} ${this.currentAddress?.divisionCode}`
  }

  private handlerOf(product: Product, sku: SkuTradeInfo) {
    const preSaleInfo = this.preSales.get(sku.skuId)
    return new DetailsHandler({
      product,
      sku,
      now: Math.max(product.timeStamp, preSaleInfo?.currentTimeStamp ?? 0),
      identity: this.identity,
      preSaleInfo,
      isPreSaleMissed: this.missedPreSales.has(sku.skuId),
      coupon: this.coupons.get(sku.skuId),
      plusCard: this.plusCards.get(sku.skuId),
      welfare: this.welfare.get(sku.skuId),
      articles: this.articles.get(sku.skuId),
      description: this.description
    })
  }

  /** Asks about the SKU on show, and keeps the answer under it. */
  private async keep<Value>(replies: KeptReplies<Value>, ask: (skuId: number) => Promise<Value | null | undefined>) {
    const { presentSku } = this
    if (presentSku) await replies.load(presentSku, () => ask(presentSku))
  }

  /** Notes that a load has failed, and tells the shopper of a failure on the way. */
  private heed<Ended extends Outcome<unknown>>(outcome: Ended, load: () => unknown) {
    if (!outcome.ok) this._handleError(outcome.error, load)
    if (outcome.kind === 'noReply') Toast.show(NETWORK_FAILURE)
    return outcome
  }
}
