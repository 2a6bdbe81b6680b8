/*
 * Loads a coupon pack, has the handler turn it into hour tabs, and keeps those tabs in step with
 * the server's time. A load fetches the pack, then asks which coupons a signed-in user holds, then
 * builds the tabs and starts a one-second interval if they can still change. A tick may swap in
 * new tabs, go back to the question about held coupons, or end the clock. Loads and rebuilds call
 * stop first, so at most one interval runs and an overtaken reply is dropped.
 */
import { action, compareStructural, observable, observableRef, runInAction } from 'mobx'
import { latestGuard } from '../../../foundation/stores/latest'
import { serverNow } from '../../../foundation/util/serverNow'
import { loginStore } from '../../../shell/login/loginStore'
import { CouponClaimStore } from '../CouponClaimStore'
import { fetchPackInfo } from '../packInfo'
import { CouponTimingHandler, type CouponTimingTab, status } from './CouponTimingHandler'

const SECOND = 1000
const wholeSecond = () => Math.trunc(serverNow() / SECOND) * SECOND

/** The hour tabs of one widget, and the clock that moves them on. */
export class CouponTimingStore extends CouponClaimStore {
  @observable accessor dataValid = false
  @observableRef accessor ruleList: string[] = []
  @observableRef accessor nowShowList: CouponTimingTab[] = []
  @observable accessor currentIndex = 0

  private readonly handler = new CouponTimingHandler()
  private readonly begin = latestGuard()
  private timer?: ReturnType<typeof setInterval>

  get couponList() {
    return this.nowShowList[this.currentIndex]?.itemList ?? []
  }

  /** Answers false after a failure. */
  async reLoad(couponPackId?: number) {
    const isLatest = this.stop()
    const { ok, result } = await fetchPackInfo(couponPackId)
    // A newer load or a stop has taken over, which is not a failure, hence true.
    if (!isLatest()) return true
    const pack = this.handler.getCouponPackUiObj(result)
    runInAction(() => {
      // Stays true after the first success, so a failed reload leaves the widget on show.
      this.dataValid ||= ok
      this.ruleList = pack?.ruleList ?? this.ruleList
    })
    // Without a new pack the tabs are rebuilt from what the handler holds, because the stop above
    // has ended their clock.
    if (pack) await this.updateCoupons()
    else if (this.dataValid) this.getNowActiveTimeList()
    return ok
  }

  /** Stops the clock, and drops the replies that would start it again. */
  stop() {
    clearInterval(this.timer)
    return this.begin()
  }

  @action chooseTab(index: number) {
    this.currentIndex = index
  }

  async earnCoupon(couponDefId: number) {
    const answer = await this.claim(couponDefId)
    if (answer === 'claimed') this.markReceived(couponDefId)
    return answer
  }

  @action private markReceived(couponDefId: number) {
    // The handler needs the mark too: a rebuild takes its tabs from there and would lose one set
    // only on nowShowList.
    this.handler.updateCouponPackUI({ [couponDefId]: 1 })
    // Only the reference is observed, so the change has to come as a new array.
    this.nowShowList = this.nowShowList.map((tab) => ({
      ...tab,
      itemList: tab.itemList.map((one) =>
        one.couponDefId === couponDefId ? { ...one, itemStatus: status.RECEIVED } : one
      )
    }))
  }

  private async updateCoupons() {
    const isLatest = this.stop()
    const login = await loginStore.checkLogin({ quiet: true })
    const held = login?.isLogin && (await this.askHeld(this.handler.getCouponReceivedParams()))
    if (!isLatest()) return
    if (held) this.handler.updateCouponPackUI(held)
    this.getNowActiveTimeList()
  }

  @action private getNowActiveTimeList() {
    const now = wholeSecond()
    this.nowShowList = this.handler.getNowSelctList(now)
    this.currentIndex = 0
    // couponList already reads the new tabs at index 0 here, so both assignments must come first.
    const canChange = this.nowShowList.length > 1 || this.handler.checkCouponListBeoverdue(this.couponList, now)
    if (canChange) this.timer = setInterval(() => this.tick(), SECOND)
  }

  @action private tick() {
    const { tabs, next } = this.handler.getTick(this.nowShowList, wholeSecond())
    // Observers are woken only if the contents differ, though this runs each second.
    if (!compareStructural(tabs, this.nowShowList)) this.nowShowList = tabs
    if (next === 'rebuild') void this.updateCoupons()
    if (next === 'stop') this.stop()
  }
}
