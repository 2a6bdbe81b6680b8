/*
 * Estimates what a shopper pays for one piece and lists the terms that explain the figure. A base
 * price is picked first, then a coupon either comes off that base or, if it is not compatible,
 * comes off the regular price and competes with the base. One comparison settles the price, the
 * formula's terms and whether the saving shows, so the three stay in step. Everything is derived
 * from the factors at each read, so the order of calls does not matter. A pre-sale has its own
 * formula, and its balance is worked out apart from the estimate.
 */
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import { MathUtil } from '../../foundation/util/MathUtil'
import { readable } from '../../foundation/util/unreadable'
import type { CouponPlanCoupon } from '../records'
import { type PageViewType, pageViewType } from '../tables'
import type { FormulaItem, PriceUiObj } from '../viewModels'
import type { Identity } from './product'

const { formulaConfig } = DetailsCouponConfig

type Prices = 'preferentialPrice' | 'preferentialDesc' | 'newPrice' | 'plusPrice' | 'balance' | 'promotion'

export interface PriceFactors extends Pick<PriceUiObj, 'oriPrice' | Prices> {
  detailsViewType?: PageViewType
  /** Nothing is estimated until it is known. */
  identity?: Identity
  bestCoupon?: CouponPlanCoupon
  /** A coupon that has not begun yet. */
  attractCoupon?: CouponPlanCoupon
}

/**
 * Keeps a missing amount missing instead of turning it into 0, and drops the fraction without
 * rounding: 199.9 becomes 199.
 */
const wholeYuan = (amount?: number) => (amount == null ? undefined : Math.trunc(amount))

/** What one piece will cost after the special price, the member's price and a coupon. */
export class EstimatedBuyPriceHandler {
  constructor(private readonly factors: PriceFactors) {}

  get estimatedBuyPrice() {
    return this.getBuyPrice(this.factors.bestCoupon)
  }

  get attractPrice() {
    const { attractCoupon } = this.factors
    return attractCoupon?.couponAmount ? this.getBuyPrice(attractCoupon) : undefined
  }

  get isCouponPriceBest() {
    return this.isEstimated && this.winsAlone(this.factors.bestCoupon)
  }

  get estimatedBalance() {
    const { balance, bestCoupon } = this.factors
    // An incompatible or empty coupon leaves the balance as it came, and a missing balance stays
    // undefined.
    if (balance === undefined || !bestCoupon?.compatibleCoupon || !bestCoupon.couponAmount) return balance
    return Math.max(0, MathUtil.subtract(balance, bestCoupon.couponAmount))
  }

  /** What the special price saves, where it counts. */
  get reductions() {
    const { oriPrice, preferentialPrice } = this.factors
    if (!preferentialPrice || this.memberPrice || this.hasNewcomerPrice || this.isPreSale) return undefined
    // Only the regular price loses its fraction here; the saving keeps its own.
    return { price: Math.trunc(oriPrice), reduction: this.saving, couponShow: !this.isCouponPriceBest }
  }

  getBuyPrice(coupon?: CouponPlanCoupon) {
    if (!this.isEstimated) return undefined
    const { oriPrice } = this.factors
    const price = this.priceBeforeCoupon
    // Without a coupon, a price equal to the regular one is no news, so it counts as no estimate.
    if (!coupon?.couponAmount) return price === oriPrice ? undefined : price
    if (coupon.compatibleCoupon) return Math.max(0, MathUtil.subtract(price, coupon.couponAmount))
    // An incompatible coupon that does not win is ignored. With 2299 regular and 1999 special, 400
    // off gives 1899, but 200 off would give 2099, so 1999 stays.
    return this.winsAlone(coupon) ? Math.max(0, MathUtil.subtract(oriPrice, coupon.couponAmount)) : price
  }

  getFormulaList(): FormulaItem[] {
    const { oriPrice, promotion = 0, preferentialPrice, preferentialDesc, bestCoupon } = this.factors
    const { couponAmount, satisfyAmount, compatibleCoupon } = bestCoupon ?? {}
    const regular = { desc: formulaConfig.ORIGIN_PRICE_DESC, price: oriPrice }
    const coupon = couponAmount
      ? [{ desc: formulaConfig.COUPON_AMOUNT_DESC, price: couponAmount, addedPrice: wholeYuan(satisfyAmount) }]
      : []
    // This has to come before the newcomer check, which would otherwise empty the formula of a
    // pre-sale.
    if (this.isPreSale)
      return [
        regular,
        { desc: formulaConfig.PRE_SALE_PROMOTION, price: promotion },
        ...(compatibleCoupon ? coupon : [])
      ]
    if (this.hasNewcomerPrice) return []

    const { memberPrice } = this
    const first = memberPrice ? { desc: formulaConfig.PLUS_PRICE_DESC, price: memberPrice } : regular
    const desc = preferentialDesc ? readable`${preferentialDesc}优惠` : formulaConfig.PREFERENTIAL_PRICE_DESC
    const special = { desc, price: this.saving, addedPrice: wholeYuan(oriPrice) }
    const ownSpecial = preferentialPrice ? [special] : []
    // The special term stays even without a special price, then with a saving of 0.
    if (!couponAmount) return [first, special]
    // A member's price replaces the special one, so listing both would count a saving twice: 1899
    // − 100 = 1799.
    if (compatibleCoupon) return [first, ...(memberPrice ? [] : ownSpecial), ...coupon]
    return [first, ...(this.isCouponPriceBest ? coupon : ownSpecial)]
  }

  private get isPreSale() {
    return this.factors.detailsViewType === pageViewType.PRE_SALE_GOODS
  }

  /** It allows no other offer, so there is nothing to estimate. */
  private get hasNewcomerPrice() {
    // Compared with undefined because a newcomer's price of 0 is still an offer.
    return Boolean(this.factors.identity?.isNew) && this.factors.newPrice !== undefined
  }

  private get isEstimated() {
    return Boolean(this.factors.identity) && !this.hasNewcomerPrice
  }

  private get memberPrice() {
    const { identity, plusPrice } = this.factors
    return identity?.isPlus && !this.hasNewcomerPrice ? plusPrice : undefined
  }

  private get priceBeforeCoupon() {
    // This is an order of precedence, not a search for the lowest price. A price of 0 counts as
    // missing and falls through to the next.
    return this.memberPrice || this.factors.preferentialPrice || this.factors.oriPrice
  }

  private get saving() {
    const { oriPrice, preferentialPrice } = this.factors
    return preferentialPrice ? MathUtil.subtract(oriPrice, preferentialPrice) : 0
  }

  /** A coupon that holds only on the regular price competes with the special or the member's price. */
  private winsAlone(coupon?: CouponPlanCoupon) {
    if (!coupon?.couponAmount || coupon.compatibleCoupon) return false
    // Strictly less, so the special or member's price wins a tie. The difference may be negative
    // here; getBuyPrice raises the result to 0.
    return MathUtil.subtract(this.factors.oriPrice, coupon.couponAmount) < this.priceBeforeCoupon
  }
}
