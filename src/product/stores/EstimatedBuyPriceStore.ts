import { reaction } from 'mobx'
import { EstimatedBuyPriceHandler } from '../handlers/EstimatedBuyPriceHandler'
import type { DetailsCouponStore } from './DetailsCouponStore'
import type { DetailsStore } from './DetailsStore'

/** What the SKU on show will cost this shopper. It follows from the product and its coupon plan, and keeps nothing. */
export class EstimatedBuyPriceStore {
  constructor(
    private readonly details: DetailsStore,
    private readonly coupons: DetailsCouponStore
  ) {}

  get bestCoupon() {
    return this.plan?.bestCoupon
  }

  get estimatedBuyPrice() {
    return this.handler.estimatedBuyPrice
  }

  get attractPrice() {
    return this.handler.attractPrice
  }

  get isCouponPriceBest() {
    return this.handler.isCouponPriceBest
  }

  get estimatedBalance() {
    return this.handler.estimatedBalance
  }

  get reductions() {
    return this.handler.reductions
  }

  get formulaList() {
    return this.handler.getFormulaList()
  }

  /** Hands the best coupon to the product whenever it lowers the price. The answer stops that. */
  followBestCoupon() {
    return reaction(
      () => {
        const lowersPrice = this.bestCoupon?.compatibleCoupon || this.isCouponPriceBest
        return { skuId: this.details.presentSku, coupon: lowersPrice ? this.bestCoupon : undefined }
      },
      ({ coupon }) => this.details.setCouponInfo(coupon),
      { equals: (a, b) => a.skuId === b.skuId && a.coupon === b.coupon }
    )
  }

  /** A plan may be older than a pre-sale that allows no coupons. */
  private get plan() {
    return this.details.detailsHandler?.allowCoupon ? this.coupons : undefined
  }

  private get handler() {
    const { uiObj, detailsViewType, identity } = this.details
    const { bestCoupon, attractCoupon } = this.plan ?? {}
    const factors = { oriPrice: 0, ...uiObj?.priceUiObj, detailsViewType, identity, bestCoupon, attractCoupon }
    return new EstimatedBuyPriceHandler(factors)
  }
}
