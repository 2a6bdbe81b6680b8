import { actionBound, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { AlarmUtil } from '../../foundation/net/errorAlarm'
import { hostAddressOf } from '../../foundation/net/hostAddresses'
import { staleWhileRevalidate } from '../../foundation/storage/staleWhileRevalidate'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import type { RequestOptions } from '../../foundation/types'
import type { ProductIds } from '../components/productIds'
import { checkProduct, chooseSku, isUsable, type Product } from '../handlers/product'
import type { ProductDetailReply } from '../records'
import { type ErrorType, errorTypeEnum } from '../tables'
import { productServices } from './productServices'

const keyOf = ({ skuId, spuId }: ProductIds) =>
  skuId ? [StorageUtilKeys.GOODS_DETAIL_SKU, skuId] : [StorageUtilKeys.GOODS_DETAIL_SPU, spuId ?? '']

const addressOf = (skuId: ProductIds['skuId']) =>
  `${hostAddressOf(ApiCatalog.PRODUCT_DETAIL)}skuId=${skuId ?? ''}&plateForm=2`

/** Loads a product, the stored copy first, and knows which of its SKUs is on show. */
export class ProductStore extends BaseStore {
  @observable accessor isLoading = true
  /** There has been a product without error. It stays on show whatever fails later. */
  @observable accessor isDataInit = false
  /** The server has answered; a stored copy doesn't count. */
  @observable accessor isTrueData = false
  @observable accessor errorType: ErrorType = errorTypeEnum.NORMAL
  /** The last reply was lost on its way: the product may well be there. */
  @observable accessor isUnanswered = false
  @observableRef accessor product: Product | undefined
  @observable accessor presentSku: number | undefined

  private readonly begin = latestGuard()

  /** Where the shopper came from is only told in alarms. */
  constructor(
    private readonly fromPage?: string,
    private readonly fromLayoutId?: number
  ) {
    super()
  }

  get spuId() {
    return this.product?.spuTradeInfo.spuId
  }

  get timeStamp() {
    return this.product?.timeStamp ?? 0
  }

  /** What shows is a copy, or what was there before: the server's last answer didn't bring the product. */
  get hasFailed() {
    return !this.isLoading && this.errorType === errorTypeEnum.INTERFACE
  }

  /**
   * Answers whether a product shows when this load ends, unless a newer one has begun. A silent load that fails keeps no
   * error, and answers false.
   */
  @actionBound async fetchData(ids: ProductIds, options?: RequestOptions) {
    const isLatest = this.begin()
    let isLost = false
    this.isLoading = true
    try {
      const apply = (reply: ProductDetailReply, isStored: boolean) => this.setDetailsData(reply, isStored, ids)
      await staleWhileRevalidate(keyOf(ids), () => this.ask(ids, isLatest, options), apply, isLatest)
    } catch (error) {
      isLost = Boolean(options?.silent)
      if (isLatest() && !isLost) this.fail(error, ids)
    }
    if (!isLatest()) return false
    runInAction(() => {
      this.isLoading = false
    })
    return this.isDataInit && !isLost
  }

  private async ask(ids: ProductIds, isLatest: () => boolean, options?: RequestOptions) {
    const { kind, result, error, envelope } = await productServices.product(ids, options)
    if (isLatest())
      runInAction(() => {
        this.isUnanswered = kind === 'noReply'
      })
    if (!result) throw error ?? envelope
    return result
  }

  @actionBound private setDetailsData(reply: ProductDetailReply, isStored: boolean, { skuId }: ProductIds) {
    // At a reload the copy is what shows already, and its time would set the countdowns back.
    if (isStored && this.product) return
    if (!isUsable(reply)) throw new Error('The reply has no product or no SKU')
    const { errorType, errorMsg } = checkProduct(reply, skuId)
    if (errorMsg) this.alarm('商品详情页', errorMsg, addressOf(skuId))
    // What nobody has seen is nobody's choice.
    const shown = this.isDataInit ? this.presentSku : undefined
    this.product = reply
    this.presentSku = chooseSku(reply, shown, skuId).skuId
    this.errorType = errorType
    this.isDataInit ||= errorType === errorTypeEnum.NORMAL
    this.isTrueData ||= !isStored
  }

  @actionBound private fail(error: unknown, { skuId, spuId }: ProductIds) {
    this.errorType = errorTypeEnum.INTERFACE
    const url = `${addressOf(skuId)}&spuId=${spuId ?? ''}`
    this.alarm('app/stores/details/detailsStore', '接口异常，商品详情页初始化失败', url)
    this._handleError(error)
  }

  private alarm(page: string, errorMsg: string, url: string) {
    AlarmUtil.report({ data: { page, lastPage: this.fromPage, layoutId: this.fromLayoutId, errorMsg, url } })
  }
}
