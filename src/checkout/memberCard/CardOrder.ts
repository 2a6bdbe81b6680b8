/*
 * Holds the state of buying one year card and decides when it can be paid. `getData` loads the
 * order and then previews its price, a coupon choice previews it again, and `place` sends the
 * purchases from the same store. The amounts live in `store`, while this class adds the chosen
 * coupons, the count of running previews and the paid mark.
 */
import { action, actionBound, observable, observableRef, runInAction } from 'mobx'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { OrderPlacer, type WaysOut } from '../settlement/OrderPlacer'
import { GroupPurchaseOrderPreviewStore, type PreviewWish } from '../settlement/store/GroupPurchaseOrderPreviewStore'
import { type CouponArgument, type CouponChoice, NONE } from '../settlement/store/lines'

/**
 * Goes with the first load, each preview and the order itself, so that all three are about the
 * same kind of purchase.
 */
const CARD_ALONE = { buyAnnualMembership: true, directPurchaseMember: true }
const NO_ADDRESS = { name: null, phone: null, address: null, divisionCode: null }

/** The order of one year card. It can't be paid while its price is being worked out, nor a second time. */
export class CardOrder {
  readonly store: GroupPurchaseOrderPreviewStore
  /** The first amounts are there. */
  @observable accessor isCouponInit = false
  @observableRef accessor selectCouponList: CouponChoice[] = []
  @observable accessor isPaid = false
  /**
   * A count and not a flag, because previews can overlap: if two coupon choices follow quickly,
   * the first to end leaves 1 and paying stays blocked.
   */
  @observable private accessor previewsUnderWay = 0
  private readonly placer: OrderPlacer

  constructor(skuId: number, waysOut: WaysOut) {
    this.placer = new OrderPlacer(waysOut)
    this.store = new GroupPurchaseOrderPreviewStore([{ skuId, quantity: 1, campaignId: NONE, instanceId: NONE }])
  }

  get canPay() {
    const { errorMsg, order } = this.store
    return this.isCouponInit && !this.previewsUnderWay && !this.isPaid && !errorMsg && !order.exceptionCode
  }

  async getData() {
    const { store } = this
    const userCode = (await loginStore.checkLogin())?.userInfo.userCode
    // A coupon that has run out meanwhile would have every retry refused.
    if (this.selectCouponList.length) this.takeCoupons([])
    // Without the initial data there is nothing to price, so no preview starts and `isCouponInit`
    // stays as it was.
    if (!(await store.fetchOrderInitData({ userCode, campaignId: NONE, campaignInfoList: [], ...CARD_ALONE }))) return
    await this.preview(store.orderCurrentCoupons, { campaignId: NONE, instanceId: null })
  }

  @actionBound onCouponManualSelected(chosen: CouponChoice[]) {
    this.takeCoupons(chosen)
    // The argument is empty because `takeCoupons` has already put the choice into the purchases.
    return this.preview([])
  }

  place() {
    const { store } = this
    const useVirtualCurrency = store.getIsUseVirtualCurrency()
    return this.placer.place({
      purchases: store.withCard(),
      saler: store.order.saler,
      useVirtualCurrency,
      ...CARD_ALONE
    })
  }

  @actionBound onPaid() {
    this.isPaid = true
    identityStore.awaitMembership()
  }

  @action private takeCoupons(chosen: CouponChoice[]) {
    this.selectCouponList = chosen
    this.store.addCouponInPurchases(chosen)
  }

  @action private async preview(coupon: CouponArgument, more?: Partial<PreviewWish>) {
    // Set before the request ends, so the page can show the loaded order. The count raised next
    // still keeps `canPay` false.
    this.isCouponInit = true
    this.previewsUnderWay++
    await this.store.fetchPreviewDataWithCoupon({ ...more, ...NO_ADDRESS, ...CARD_ALONE }, { coupon })
    // Code after an `await` is no longer inside the action, hence the wrapper.
    runInAction(() => this.previewsUnderWay--)
  }
}
