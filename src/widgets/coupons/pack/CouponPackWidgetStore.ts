/*
 * Loads a pack, claims it and keeps the state that the widget observes. A load prefers the stored
 * copy of a claimed pack and asks for the pack itself only when there is none; the handler shapes
 * the answers and show publishes them. Loads and updates of the held counts share one guard, so an
 * answer that a newer request has overtaken is dropped. A claim signs the user in, waits for the
 * running load, sends the request if it is still needed and then refreshes the counts.
 */
import { action, observable, observableRef } from 'mobx'
import { appConf } from '../../../foundation/bridge/appConf'
import { injected } from '../../../foundation/inject/points'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../../foundation/stores/changes'
import { latestGuard } from '../../../foundation/stores/latest'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import type { UserInfo } from '../../../foundation/types'
import type { CouponPackView } from '../../../layout/model/viewModels'
import { loginStore } from '../../../shell/login/loginStore'
import { Toast } from '../../../shell/overlay/Toast'
import { fetchHeldCoupons } from '../heldCoupons'
import { fetchPackInfo } from '../packInfo'
import { type CouponPackCoupon, CouponPackHandler } from './CouponPackHandler'
import { couponPackStore } from './CouponPackMemoryStore'

export interface CouponPackUiObj {
  coupons: CouponPackCoupon[]
  ruleList: string[]
  /** Absent until the first answer. */
  hasReceived?: boolean
}

const ALREADY_CLAIMED = 1213

/** Loads and claims the pack of one widget. What it shows stays until an answer replaces it. */
export class CouponPackWidgetStore extends BaseStore {
  /**
   * Tracked by reference: only a new object is noticed, so show replaces it whole.
   */
  @observableRef accessor uiObj: CouponPackUiObj = { coupons: [], ruleList: [] }
  /**
   * Turns false only when a request got no reply while there were no coupons to show.
   */
  @observable accessor dataValid = true

  private readonly handler = new CouponPackHandler()
  private couponPackId?: number
  private loading?: Promise<void>
  private readonly begin = latestGuard()

  /** Answers false after a failure. */
  async reLoad(itemList?: CouponPackView['itemList'], couponPackId?: number) {
    this.couponPackId = couponPackId
    this.handler.setInitLogicObj(itemList, couponPackId)
    this._cleanError()
    // Kept so that a claim can wait for the same load.
    this.loading = this.getCouponPackInfo()
    await this.loading
    return !this.errorMsg
  }

  /** The press that claims. Answers whether the pack is the user's now, be it since long. */
  async getCouponPackReceived() {
    const user = await loginStore.signIn()
    return Boolean(user && (await this.claim(user.userId)))
  }

  private readonly claim = oneAtATime(async (userId: UserInfo['userId']) => {
    const stored = await couponPackStore.getCurrentCouponPackInfo(this.handler.getCurrentCouponPackKey())
    // Who has just signed in may have claimed the pack before.
    await this.loading
    const coupons = this.handler.checkCouponsStatus(stored?.couponDefList)
    // The stored copy proves that every coupon is held, so no request is needed.
    if (coupons?.length) {
      this.show({ coupons, hasReceived: true })
      return true
    }
    if (!this.uiObj.coupons.length) {
      Toast.show('差一点就领到了，刷新试试吧~')
      return false
    }
    if (!this.uiObj.hasReceived && !(await this.receiveCoupons())) return false
    // Somebody else may have signed in while the claim was on its way.
    if ((await couponPackStore.getUserInfo())?.userId !== userId) return false
    // Awaited, since the widget reads the coupons for its dialog as soon as this answers.
    await this.updateCoupons()
    return true
  })

  private async getCouponPackInfo() {
    const { handler } = this
    const isLatest = this.begin()
    // Key and user are taken before the requests: a reload may change the pack meanwhile, and
    // saveCurrentCouponPack compares this user with the one signed in by then.
    const key = handler.getCurrentCouponPackKey()
    const [user, stored] = await Promise.all([
      couponPackStore.getUserInfo(),
      couponPackStore.getCurrentCouponPackInfo(key)
    ])
    if (!isLatest()) return
    const kept = handler.getStoreCouponPackUiObj(stored)
    if (kept) {
      this.show(kept)
      // Once every coupon is held, the stored counts are used as they are and not asked for again.
      if (!handler.checkCouponsStatus(stored?.couponDefList)) await this.updateCoupons()
      return
    }

    const { kind, result, error } = await fetchPackInfo(this.couponPackId, handler.getConfigurationCouponList())
    if (!isLatest()) return
    // Only a missing reply can hide the tile; a refusal leaves dataValid alone.
    if (kind === 'noReply') return this.fail(error)
    if (kind === 'refusal') return this._handleError(error)
    const pack = handler.getCouponPackUiObj(result)
    if (!pack) return
    // storeInfo is set only for a claimed pack. It is saved at once with unknown counts, and
    // updateCoupons saves it again when they are known.
    const { storeInfo, ...uiObj } = pack
    this.show(uiObj)
    if (!uiObj.coupons.length) console.warn(`None of the configured coupons is in the pack ${this.couponPackId}`)
    else if (storeInfo)
      await Promise.all([couponPackStore.saveCurrentCouponPack(key, storeInfo, user?.userId), this.updateCoupons()])
  }

  /** The client tells the user of a refusal, also of "already claimed". */
  private async receiveCoupons() {
    const time = await outcomeOf(httpClient.get(ApiCatalog.GET_TIMESTAMP))
    if (!time.result) return false
    const { ok, code } = await outcomeOfChange(
      'coupons',
      injected.http.fetch({
        url: PortableApiCatalog.GET_COUPON_PACK_RECEIVE,
        method: 'post',
        body: { did: appConf.did, packId: Number(this.couponPackId), sourceChannel: appConf.sourceChannel },
        others: { needEncrypt: true }
      })
    )
    // A pack claimed earlier counts as success, so the claim goes on to the held counts.
    return ok || code === ALREADY_CLAIMED
  }

  /**
   * To be called only for a claimed pack, because it sets hasReceived whatever the counts are.
   * Without an answer it changes nothing.
   */
  private async updateCoupons() {
    const { handler } = this
    const isLatest = this.begin()
    const key = handler.getCurrentCouponPackKey()
    const [user, { result }] = await Promise.all([
      couponPackStore.getUserInfo(),
      fetchHeldCoupons(handler.getCouponReceivedParams())
    ])
    const updated = isLatest() && handler.updateCouponPackUI(result)
    if (!updated) return
    this.show({ coupons: updated.coupons, hasReceived: true })
    await couponPackStore.saveCurrentCouponPack(key, updated.storeInfo, user?.userId)
  }

  @action private show(changes: Partial<CouponPackUiObj>) {
    // Merging keeps what the changes leave out, such as ruleList when only coupons are given.
    this.uiObj = { ...this.uiObj, ...changes }
    this.dataValid = true
  }

  @action private fail(error: unknown) {
    this.dataValid = this.uiObj.coupons.length > 0
    this._handleError(error)
  }
}
