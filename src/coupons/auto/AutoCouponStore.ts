/*
 * Asks the service for a coupon that suits the user and the screen, and claims it on request.
 * `fetchAutoCoupon` settles the login first, since both the daily mark and the owner depend on it,
 * then fills the observable fields through `offer`. `earnCoupon` needs the id left there and works
 * even after `resetSuccess` has hidden the coupon. The mark in storage outlives the store, so a
 * remounted screen does not ask again.
 */
import { actionBound, computed, observable } from 'mobx'
import { couponUserIdentity } from '../../foundation/enums/CouponEnums'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { DAY } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'
import { loginStore } from '../../shell/login/loginStore'
import type { CouponRecord } from '../records/couponRecords'
import { hasThreshold, reductionText } from '../records/couponTexts'
import { isGift } from '../records/HeldCouponHandler'

declare global {
  interface PortableApiResults {
    /**
     * Null when the service has no coupon to recommend.
     */
    COUPON_RECOMMEND_BY_IDENTITY: CouponRecord | null
  }
}

const pageTypeEnums = { SHOPPING_CART: 1, WHOLE: 2, SEARCHPAGE: 3 } as const

/** By the statistics name of the screen. */
const pageTypes: Record<string, number> = {
  shoppingcart: pageTypeEnums.SHOPPING_CART,
  'tab-class': pageTypeEnums.WHOLE,
  'search-result': pageTypeEnums.SEARCHPAGE
}

/** The one coupon that a screen offers by itself, once a day for each user. */
export class AutoCouponStore extends PortableBaseStore {
  /** The definition to receive. */
  @observable accessor couponId: number | undefined
  /** One of `couponUserIdentity`. */
  @observable accessor userIdentity: string = couponUserIdentity.ALL
  @observable accessor amount: number | string = 0
  @observable accessor name = ''
  @observable accessor rule = ''
  /** There is a coupon to show. */
  @observable accessor success = false
  /** The `userCode` of the shopper whom the service chose it for. */
  private owner?: string

  constructor(private readonly scene: string) {
    super()
  }

  /** Another user, or the visitor after a sign-out, is none of those whom the coupon is for. */
  @computed get isOffered() {
    // For a visitor's offer both sides are undefined, so it holds until somebody signs in. `owner`
    // is not observable; changes are noticed through `success` and the login.
    return this.success && this.owner === loginStore.userInfo?.userCode
  }

  private get dailyMark() {
    // A visitor on the cart screen gets the parts AUTO_COUPON, 'visitor' and 'shoppingcart'. An
    // empty user id counts as a visitor too.
    return [StorageKeyEnums.AUTO_COUPON, loginStore.userInfo?.userId || 'visitor', this.scene]
  }

  async fetchAutoCoupon(page: string) {
    const login = await loginStore.checkLogin()
    // Taken once after the login check, so the mark is written for the user who was asked about,
    // even if another signs in meanwhile.
    const key = this.dailyMark
    // A failed read counts as not asked yet.
    const hasAsked = await injected.storage.get({ key, invalidFunc: () => false }).catch(() => false)
    if (hasAsked) return
    const { ok, kind, result, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.COUPON_RECOMMEND_BY_IDENTITY,
        queryString: { pageType: pageTypes[page] }
      })
    )
    if (kind === 'noReply') this._handleError(error)
    // A refusal or a missing reply leaves without a mark, so the next visit asks again.
    if (!ok) return
    // A null result becomes an empty record, for which `offer` only clears the id. The mark is
    // still set below, because "no coupon" is an answer for the day as well.
    this.offer(result ?? {}, login?.userInfo.userCode)
    await injected.storage.set({ key, content: true, during: DAY }).catch(this._handleError)
  }

  /** Without an answer the coupon may still be there, so the shopper's day begins anew. */
  async earnCoupon(callback?: (isReceived: boolean) => void) {
    if (!this.couponId) return
    // Kept from before the request, as the user may have changed by the time the mark is removed.
    const key = this.dailyMark
    const { ok, kind, error } = await outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON(this.couponId),
        method: 'post',
        queryString: { token: loginStore.userInfo?.token },
        others: { autoDataInBody: true, needEncrypt: true, modalLoading: true }
      })
    )
    if (ok) injected.hint.toast('领取成功')
    if (kind === 'noReply') {
      this._handleError(error)
      await injected.storage.remove(key).catch(this._handleError)
    }
    // Success gives true and a missing reply gives false. After a refusal the caller hears
    // nothing.
    if (kind !== 'refusal') callback?.(ok)
  }

  @actionBound resetSuccess() {
    // `couponId` must stay, since the popup closes the banner first and claims afterwards.
    this.success = false
  }

  /**
   * A threshold decides first, then the gift kind. A coupon of 50 with neither reads 无门槛50.
   */
  getDesc(coupon: CouponRecord) {
    if (hasThreshold(coupon)) return reductionText(coupon)
    return isGift(coupon) ? '任意金额可用' : readable`无门槛${coupon.couponAmount}`
  }

  getRules(excluded?: number[] | null) {
    // A missing list and the single entry -1 both stand for no exclusions, while a list such as
    // [12] gives the text for some products only.
    return !excluded || (excluded.length === 1 && excluded[0] === -1) ? '全部商品可用,特殊除外' : '部分商品可用'
  }

  /**
   * Runs as one action, so observers see the owner and all texts together with `success`.
   */
  @actionBound private offer(coupon: CouponRecord, owner?: string) {
    this.owner = owner
    this.couponId = coupon.cmpnId
    if (!coupon.cmpnId) return
    // Made a string so that it can be looked up among the identity tags.
    this.userIdentity = String(coupon.receiveUser ?? couponUserIdentity.ALL)
    this.amount = coupon.couponAmount ?? 0
    this.name = this.getDesc(coupon)
    this.rule = this.getRules(coupon.excludeTargetId)
    this.success = true
  }
}
