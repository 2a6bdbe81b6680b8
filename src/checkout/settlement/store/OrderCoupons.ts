import { action, observable, observableRef } from 'mobx'
import {
  CheckoutCouponHandler,
  type CheckoutCouponItem,
  type PreviewCouponRecord
} from '../../../coupons/records/CheckoutCouponHandler'
import { couponType } from '../../../foundation/enums/CouponEnums'
import { type CouponChoice, idsOf } from './lines'
import type { GiftGoods } from './records'

export const isCarriageCoupon = ({ type }: CouponChoice) => type === couponType.COUPON_DELIVERY_FEE

const isGoodsCoupon = ({ type }: CouponChoice) =>
  type === couponType.COUPON_DISCOUNT || type === couponType.COUPON_SATISFY_DISCOUNT

/** The best coupon that goes together with promotions: the service names the better ones first. */
export const firstStackable = <Coupon extends Pick<PreviewCouponRecord, 'type' | 'stackable'>>(coupons: Coupon[]) =>
  coupons.find((coupon) => coupon.stackable && isGoodsCoupon(coupon))

/** The coupons that an order can use, in the order in which the service names them. */
export class OrderCoupons {
  private readonly handler = new CheckoutCouponHandler()
  @observableRef accessor orderAvailableCoupons: CheckoutCouponItem[] = []
  @observableRef accessor giftCouponList: CheckoutCouponItem[] = []
  /** The goods that the gift coupon in force brings. */
  @observableRef accessor selctGiftCouponList: GiftGoods[] = []
  /** One of selectCouponTypeConfig; 0 until the first choice. */
  @observable accessor currentCouponType = 0
  /** The amount that has led to the form was estimated with `firstStackable`. */
  isEstimated = false

  get carriageCoupons() {
    return this.orderAvailableCoupons.filter(isCarriageCoupon)
  }

  get goodsCoupons() {
    return this.orderAvailableCoupons.filter(isGoodsCoupon)
  }

  /** True when the difference matters: some goods coupon is not stackable, and takes the place of promotions. */
  get stackable() {
    return this.handler.getCouponListHaveStackable(this.goodsCoupons)
  }

  has(couponId?: number) {
    return this.orderAvailableCoupons.some(({ id }) => id === couponId)
  }

  excludesPromotions(chosen: CouponChoice[]) {
    return this.handler.getSelectCouponIfStackable(idsOf(chosen), this.goodsCoupons)
  }

  @action classifiedCoupons(records?: PreviewCouponRecord[] | null) {
    const coupons = this.handler.getCouponList(records)
    this.orderAvailableCoupons = coupons.filter((coupon) => isCarriageCoupon(coupon) || isGoodsCoupon(coupon))
  }

  @action showGiftCoupons(records?: PreviewCouponRecord[] | null) {
    this.giftCouponList = this.handler.getCouponList(records)
  }

  @action setCurrentCouponType(mode: number) {
    this.currentCouponType = mode
  }

  /** The service names the best one first. Giving up the promotions for it is left to the shopper. */
  selectProductCoupon(): CouponChoice[] {
    const coupon = firstStackable(this.isEstimated ? this.goodsCoupons : this.goodsCoupons.slice(0, 1))
    return coupon ? [coupon] : []
  }
}
