/*
 * Holds the price and the texts of one coupon, and sends the claim that pays for it. A load goes
 * from fetchData to `show`, which sets the price, texts and flags in one action; a claim goes from
 * submitExchange through sendOnce to `claim`. Both use the same loading flag and the same error,
 * so a claim without a reply looks like a failed load until a good load clears it.
 */
import { action, observable, observableRef } from 'mobx'
import { injected } from '../../../foundation/inject/points'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../../foundation/stores/changes'
import { latestGuard } from '../../../foundation/stores/latest'
import { sendOnce } from '../../../foundation/stores/sendOnce'
import type { RequestOptions } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { Toast } from '../../../shell/overlay/Toast'
import { secondExchange } from '../secondExchange'
import { type CouponExchangeDetail, type ExchangeTipSection, tipsOf } from './exchangeRules'

declare global {
  interface ApiResults {
    GET_LANCOIN_EXDETAIL: CouponExchangeDetail | null
  }
}

export class LanCoinExchangeStore extends BaseStore {
  /**
   * True from the start, because the page puts off its first request until the interactions are
   * over.
   */
  @observable accessor isLoading = true
  /** The first request for the detail has ended, however it did. */
  @observable accessor isInitData = false
  @observable accessor redeemPoint = 0
  @observableRef accessor exChangeTips: ExchangeTipSection[] = []

  private readonly begin = latestGuard()

  /** Answers whether the price is there. A silent load leaves the button on the screen, and keeps no error. */
  async fetchData(defId: Id, options?: RequestOptions) {
    const isLatest = this.begin()
    if (!options?.silent) this.setLoading(true)
    const call = httpClient.get(ApiCatalog.GET_LANCOIN_EXDETAIL(defId), null, { modalLoading: false, ...options })
    const { result, error } = await outcomeOf(call)
    // A load overtaken by a newer one writes nothing and answers false.
    return isLatest() && this.show(result, error, options)
  }

  async submitExchange(defId: Id, { onSuccess, exchangeAgain }: { onSuccess: () => void; exchangeAgain: () => void }) {
    this.setLoading(true)
    const outcome = await sendOnce([`coupon ${defId}`], () => this.claim(defId), secondExchange(exchangeAgain))
    // Reset before the outcome is looked at, so the button also comes back when there is none.
    this.setLoading(false)
    if (!outcome) return
    // A claim without a reply may have been booked, so it becomes an error of the page. A refusal
    // only shows the service's words, such as a coupon that has run out.
    const { kind, ok, desc, error } = outcome
    if (ok) onSuccess()
    else if (kind === 'noReply') this._handleError(error)
    else Toast.show(desc || '接口错误，请联系客服')
  }

  private claim(defId: Id) {
    return outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON(defId),
        method: 'post',
        queryString: { defId },
        others: { autoDataInBody: true, needEncrypt: true }
      })
    )
  }

  @action private show(detail: CouponExchangeDetail | null | undefined, error: unknown, options?: RequestOptions) {
    // A missing price must become NaN, which fails the test below. Number(null) would be 0 and
    // pass as a free coupon. A real 0 is accepted, and '18' becomes 18.
    const price = Number(detail?.redeemPoint ?? Number.NaN)
    if (detail && price >= 0) {
      this.redeemPoint = price
      this.exChangeTips = tipsOf(detail)
      this._cleanError()
    } else if (options?.silent) return false
    else this._handleError(error ?? new Error('a coupon without a price'))
    this.isLoading = false
    this.isInitData = true
    return !this.errorMsg
  }

  /**
   * An action of its own, since the code after an await no longer runs inside one.
   */
  @action private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}
