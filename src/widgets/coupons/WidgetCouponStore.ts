import { action, observableRef } from 'mobx'
import { latestGuard } from '../../foundation/stores/latest'
import type { CouponView } from '../../layout/model/viewModels'
import { loginStore } from '../../shell/login/loginStore'
import { CouponClaimStore } from './CouponClaimStore'

export type CouponWidgetItem = CouponView['itemList'][number]

/** Which coupons of a coupon widget the user holds. */
export class WidgetCouponStore extends CouponClaimStore {
  /** Empty until the marks are known. */
  @observableRef accessor dataList: CouponWidgetItem[] = []
  /** The layout's own records. The marks are written on them, and stay there until a user's next answer. */
  private items: CouponWidgetItem[] = []
  private readonly begin = latestGuard()

  /** Answers false after a failure. */
  async getCouponDetails(items: CouponWidgetItem[], couponIds: number[]) {
    const isLatest = this.begin()
    if (!(await loginStore.checkLogin({ quiet: true }))?.isLogin) {
      this.show(items)
      return true
    }
    const held = await this.askHeld(couponIds.join(','))
    if (!isLatest()) return true
    if (!held) return false
    for (const item of items) item.hasReceived = Number(held[item.couponId]) > 0
    this.show(items)
    return true
  }

  async earnCoupon(couponId: number) {
    if ((await this.claim(couponId, { redeemCode: couponId })) !== 'claimed') return
    for (const item of this.items) item.hasReceived ||= item.couponId === couponId
    this.show(this.items)
  }

  @action private show(items: CouponWidgetItem[]) {
    this.items = items
    this.dataList = items.map((item) => ({ ...item }))
  }
}
