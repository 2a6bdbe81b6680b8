/*
 * Loads a coupon's product and works out whether it can be bought with that coupon at the chosen
 * address. `fetchData` comes first: a new SKU sets off its description and the addresses, and the
 * addresses lead to the stock. `DeliveryChoice` holds the address, and a change of it asks for
 * stock again. Failed coupon checks and descriptions are handed to `missed` for a later repeat.
 * `submitOperationFun` tests the collected state once more before it opens the settlement.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { couponStatus } from '../../../foundation/enums/CouponEnums'
import { productStatus } from '../../../foundation/enums/ProductEnums'
import { injected } from '../../../foundation/inject/points'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkRecords, checkTexts } from '../../../foundation/net/checks'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { latestGuard } from '../../../foundation/stores/latest'
import type { RequestOptions } from '../../../foundation/types'
import { type Id, sameId } from '../../../foundation/util/ids'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { addressStore } from '../../../orders/address/addressStore'
import type { DivisionItem } from '../../../orders/address/addressTypes'
import { DeliveryChoice, type DeliveryTarget } from '../../../product/campaign/DeliveryChoice'
import { DetailsCampaignUtil } from '../../../product/handlers/DetailsCampaignUtil'
import type { DescriptionTab, ProductDetailReply, SkuTradeInfo, SpuTradeInfo } from '../../../product/records'
import { NETWORK_FAILURE, productServices, regionStock } from '../../../product/stores/productServices'
import { Toast } from '../../../shell/overlay/Toast'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import type { CouponData } from '../../records/couponRecords'

const campaignUtil = new DetailsCampaignUtil()

/** Nothing without a price or an amount. */
export function priceAfterCoupon(price?: number | string, amount?: number | string) {
  // An amount of 0 gives nothing too, so 299 less 0 is undefined and not 299. Numeric texts such
  // as '50.1' pass.
  if (!Number(price) || !Number(amount)) return undefined
  return Math.max(0, MathUtil.subtract(price, amount))
}

/** The coupon holds for its own SKU only, whichever the service would rather sell. */
function skuToShow({ skuTradeInfos, bestSkuId }: ProductDetailReply, couponSkuId?: Id) {
  const find = (skuId?: Id | null) => skuTradeInfos?.find((sku) => sameId(sku.skuId, skuId))
  // With SKUs 5 and 6 and 5 as the best, a coupon for 6 gets 6 and a coupon for 9 gets 5. If the
  // best SKU is named but absent, nothing is found, and `fetchData` treats that as a failure. The
  // first SKU serves only when no best one is named.
  return find(couponSkuId) ?? (bestSkuId ? find(bestSkuId) : skuTradeInfos?.[0])
}

function checkProduct({ spuTradeInfo, skuTradeInfos }: ProductDetailReply) {
  checkRecords(skuTradeInfos)
  checkTexts(spuTradeInfo?.images ?? [])
}

interface ShownProduct {
  spu?: SpuTradeInfo | null
  sku: SkuTradeInfo
  /** The server's time in its reply, and the phone's when that arrived. */
  serviceTime: number
}

/** The product of an unlimited coupon, and whether it can be had where the shopper lives. */
export class CouponDetailsStore extends BaseStore {
  @observable accessor isLoading = true
  /**
   * Only a replacement of the whole object is observed, not a change inside it.
   */
  @observableRef accessor productMsg: ShownProduct | undefined = undefined
  @observableRef accessor productDescriptionArr: DescriptionTab[] = []
  /** The SKU can be sold in the district of `currentAddress`. */
  @observable accessor hasStock = true

  /** The coupon has been used up by an order, of which the page that offered it knows nothing. */
  @observable accessor isCouponSpent = false

  private readonly delivery = new DeliveryChoice()
  /**
   * Two guards, so that a stock request doesn't outdate a coupon check, or the reverse.
   */
  private readonly beginStock = latestGuard()
  private readonly beginCheck = latestGuard()

  get currentAddress() {
    return this.delivery.current
  }

  /** Why the SKU can't be bought anywhere, if so. */
  get status(): { disabledText?: string; onsell: boolean } {
    return this.productMsg ? campaignUtil.getStatus(this.productMsg.sku) : { onsell: true }
  }

  /** Answers whether the product has come. What belongs to it is asked for only once. */
  async fetchData(skuId?: Id, options?: RequestOptions) {
    this.setLoading(true)
    const { result, error, envelope } = await outcomeOf(
      httpClient.get(ApiCatalog.PRODUCT_DETAIL, { skuId, plateForm: 2 }, { check: checkProduct, ...options })
    )
    const sku = result && skuToShow(result, skuId)
    if (result && sku) {
      // Compared before the assignment below, after which the two would always be equal. A refresh
      // with the same SKU thus skips the description and the addresses.
      const isOther = this.productMsg?.sku.skuId !== sku.skuId
      runInAction(() => {
        this.productMsg = { spu: result.spuTradeInfo, sku, serviceTime: result.timeStamp }
      })
      if (isOther) {
        this.productDescription(sku.skuId)
        this.initAddressData()
      }
    } else if (!options?.silent) this._handleError(error ?? envelope)
    // Also reached after a failure, which is how the page learns to offer a retry.
    this.setLoading(false)
    return Boolean(sku)
  }

  async checkCoupon(instanceId?: Id): Promise<void> {
    if (!instanceId) return
    const isLatest = this.beginCheck()
    const url = PortableApiCatalog.GET_COUPON_STATUS(instanceId)
    const { result } = await outcomeOf(injected.http.fetch({ url, others: { silent: true } }))
    // An answer overtaken by a newer check is dropped before its failure could be noted for a
    // repeat.
    if (!isLatest()) return
    // The last known state stays until the repeated check has an answer.
    if (!result) return this.missed(() => this.checkCoupon(instanceId))
    runInAction(() => {
      this.isCouponSpent = result.status === couponStatus.COUPON_USE
    })
  }

  /**
   * The order matters: the stock is asked for the current address, which may depend on the list.
   */
  async initAddressData() {
    await addressStore.fetchList()
    await this.fetchStock()
  }

  /**
   * Arrow fields, as the page hands `updateAddress` over without its store.
   */
  readonly updateAddress = (address: DeliveryTarget) => this.changeAddress(() => this.delivery.choose(address))

  readonly updateRegion = (levels: DivisionItem[]) => this.changeAddress(() => this.delivery.chooseRegion(levels))

  submitOperationFun(couponData?: CouponData) {
    const sku = this.productMsg?.sku
    if (!sku) return
    // A missing status counts as on sale, and a missing stock figure doesn't block; only an exact
    // 0 does. The toast prefers the SKU's own reason and otherwise names the region.
    if (!this.hasStock || (sku.status ?? productStatus.HOT_SALE) !== productStatus.HOT_SALE || sku.stock === 0)
      return Toast.show(this.status.disabledText ?? '该商品在该地区无货')
    NavigationHelper.open('GroupPurchaseOrderPreview', {
      purchaseList: [{ skuId: sku.skuId, quantity: 1, instanceId: -1 }],
      isStaticInstanceId: true,
      title: '提交订单',
      fromCart: 0,
      initialAddress: this.currentAddress,
      couponData
    })
  }

  /**
   * Compared by identity: choosing the district already in use keeps the same object and costs no
   * request.
   */
  private changeAddress(change: () => void) {
    const before = this.currentAddress
    change()
    if (this.currentAddress !== before) this.fetchStock()
  }

  private async productDescription(skuId: number) {
    const { ok, kind, result } = await productServices.description(skuId)
    // Every failure is kept for a repeat, but only a missing reply is told to the shopper. An
    // empty description leaves the list as it was.
    if (!ok) this.missed(() => this.productDescription(skuId))
    if (kind === 'noReply') Toast.show(NETWORK_FAILURE)
    if (!result?.length) return
    runInAction(() => {
      this.productDescriptionArr = result
    })
  }

  private async fetchStock() {
    const [sku, divisionCode] = [this.productMsg?.sku, this.currentAddress?.divisionCode]
    if (!sku || !divisionCode) return
    // If district A is picked and then B, a late answer for A must not overwrite the one for B.
    const isLatest = this.beginStock()
    const { kind, result } = await productServices.stock(sku.skuId, divisionCode)
    if (!isLatest()) return
    if (kind === 'noReply') Toast.show(NETWORK_FAILURE)
    runInAction(() => {
      // Without a result the code becomes `NaN`, which finds no entry, so the previous value
      // stays. The same goes for a code that the table lacks.
      this.hasStock = regionStock[Number(result?.code)] ?? this.hasStock
    })
  }

  @action private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}
