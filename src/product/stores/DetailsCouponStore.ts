/*
 * Loads and keeps the coupons of a product's page: those recommended for a SKU, those the shopper
 * holds, the short texts beside the price, and the plan for the best coupon. Replies pass through
 * the handler and are stored with the SKU they were asked for, and the getters compare that with
 * the present SKU, so a late reply doesn't show under another one. Receiving a coupon updates the
 * recommended list in place of a new load. Failures mark the store as incomplete.
 */
import { actionBound, observable, observableRef, runInAction } from 'mobx'
import type { CouponPage, CouponRecord, CouponViewItem } from '../../coupons/records/couponRecords'
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import type {
  CouponListResult,
  CouponPlan,
  CouponPlanOptions,
  CouponPlanResult,
  DetailsCouponHandler
} from '../../coupons/records/DetailsCouponHandler'
import { injected } from '../../foundation/inject/points'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkAmounts } from '../../foundation/net/checkAmounts'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import { latestGuard } from '../../foundation/stores/latest'
import { type Id, sameId } from '../../foundation/util/ids'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { KeptReplies } from './KeptReplies'

/**
 * Ties each endpoint's name to the type of its result. Each may be null.
 */
declare global {
  interface ApiResults {
    GET_DETAILPAGE_COUPON: CouponPage | null
    GET_DETAILPAGE_RECOMMEND_COUPON: CouponRecord[] | null
    GET_DETAILPAGE_COUPON_RECOMMEND: CouponPlan[] | null
  }
}

const { queryCouponStatusConfig, queryCouponTypeConfig, receiveCouponTypeConfig } = DetailsCouponConfig

const PAGE_SIZE = 10

function checkCoupons(result: unknown) {
  checkRecords(result)
  checkAmounts(result)
}

type Summary = Pick<CouponListResult, 'showCouponList' | 'showReceiveCouponIcon'>
type OfSku<Value> = { skuId: Id; value: Value }
type StockChange = (coupon: CouponViewItem) => Partial<CouponViewItem>

/**
 * Works out what changes when the shopper gets one: a stock of 3 becomes 2, while 1 becomes 0 and
 * also closes the coupon. An unknown stock stays unknown.
 */
const takeOne: StockChange = (coupon) => {
  if (coupon.stock == null) return {}
  const stock = coupon.stock - 1
  return stock > 0 ? { stock } : { stock: 0, robClear: true, disabled: true }
}

/** What a refusal says about a coupon: it isn't for this shopper (any more), or none is left. */
const changeByCode: Record<number, StockChange | undefined> = {
  // The stock stays as it was; only the coupon is closed.
  915: () => ({ disabled: true }),
  1203: () => ({ stock: 0, disabled: true })
}

const serverTimeOf = (envelope: object) => (envelope as { currentTime?: number }).currentTime

/** The coupons of a product's page. Each shows only while the SKU that it was asked for does. */
export class DetailsCouponStore extends BaseListStore<CouponViewItem> {
  override readonly listAdapter = new ListAdapter<CouponViewItem>(this)

  /**
   * Follows the login state found by the latest load of held coupons.
   */
  @observable accessor canLoadUserCoupon = true
  /** A load has failed since all were last asked for. */
  isIncomplete = false
  /**
   * A count rather than a flag, since loads overlap and the first to finish must not end the
   * loading state for the others.
   */
  @observable private accessor requests = 0
  /** The SKU that the pages of held coupons belong to. */
  @observable private accessor heldSkuId: Id | undefined
  /**
   * Observed by reference: a change shows when the whole value is replaced, not when a coupon
   * inside is altered.
   */
  @observableRef private accessor recommended: OfSku<CouponViewItem[]> | undefined

  private readonly plans = new KeptReplies<CouponPlanResult>()
  /** The short texts beside the price. */
  private readonly summaries = new KeptReplies<Summary>()
  /**
   * Waits here until fetchCouponList has both replies and puts it in the place of the older
   * summary.
   */
  private newestSummary: OfSku<Summary> | undefined
  private readonly beginRecommended = latestGuard()

  /**
   * The SKU comes as a function, so each getter asks for the present one at the time it is read.
   */
  constructor(
    readonly detailsCouponHandler: DetailsCouponHandler,
    private readonly presentSku: () => Id | undefined
  ) {
    super()
  }

  get isCouponLoading() {
    return this.requests > 0 || Boolean(this.isLoading)
  }

  get showCouponList() {
    return this.summaries.get(this.presentSku())?.showCouponList
  }

  get showReceiveCouponIcon() {
    return this.summaries.get(this.presentSku())?.showReceiveCouponIcon ?? false
  }

  get recommendCouponList() {
    return this.ofPresentSku(this.recommended) ?? []
  }

  /**
   * Pages loaded for another SKU, or before a logout was noticed, stay in dataList but don't show.
   */
  get couponListDetailList() {
    return this.canLoadUserCoupon && this.isPresent(this.heldSkuId) ? this.dataList : []
  }

  /** Those to receive, then the shopper's own. */
  get coupons() {
    return this.detailsCouponHandler.getCouponUIList(this.recommendCouponList, this.couponListDetailList)
  }

  get bestCoupon() {
    return this.plans.get(this.presentSku())?.bestCoupon
  }

  get attractCoupon() {
    return this.plans.get(this.presentSku())?.attractCoupon
  }

  /**
   * Goes on only from held coupons that are showing; otherwise there is no page of the present SKU
   * to continue.
   */
  override loadMore() {
    return this.couponListDetailList.length > 0 ? super.loadMore() : undefined
  }

  /**
   * Both lists load side by side. The summary is then stored under its own SKU, which need not be
   * the one asked for here.
   */
  async fetchCouponList(skuId: Id, couponType = '') {
    await Promise.all([this.fetchRecommendCouponList(skuId, couponType), this.fetchUserCouponList(skuId)])
    const { newestSummary } = this
    if (newestSummary) this.summaries.put(newestSummary.skuId, newestSummary.value)
  }

  async fetchUserCouponList(skuId: Id) {
    const isLogin = Boolean((await loginStore.checkLogin())?.isLogin)
    runInAction(() => {
      this.canLoadUserCoupon = isLogin
    })
    // Checked after the wait for the login, during which the shopper may have chosen another SKU.
    if (!isLogin || !this.isPresent(skuId)) return
    // The shopper may have received one since the last load began.
    this.listAdapter.drop()
    await this.listAdapter.fetchDataList(
      ApiCatalog.GET_DETAILPAGE_COUPON,
      PAGE_SIZE,
      { skuId },
      (reply) => {
        // The handler sums up one SKU at a time, and would drop the present one's coupons for these.
        if (!this.isPresent(skuId)) return []
        const list = this.detailsCouponHandler.handleUserCouponList(reply.result, serverTimeOf(reply), skuId)
        // Set together with the list it describes, as couponListDetailList relies on the two
        // matching.
        this.heldSkuId = skuId
        if (list) this.setResponseInfo(skuId, list)
        return list?.couponList
      },
      { check: checkAmounts }
    )
    if (this.listError) this.isIncomplete = true
  }

  async fetchRecommendCouponList(skuId: Id, couponType: string) {
    if (!this.isPresent(skuId)) return
    // Taken before the request, so that any later call makes this one outdated.
    const isLatest = this.beginRecommended()
    const call = httpClient.get(
      ApiCatalog.GET_DETAILPAGE_RECOMMEND_COUPON,
      { skuId, couponType },
      { check: checkCoupons }
    )
    const { result, envelope, error } = await this.whileLoading(outcomeOf(call))
    // An empty array is a valid answer and passes; a missing result counts as a failure even when
    // an envelope arrived.
    if (!result) return this.miss(error ?? envelope)
    // Two ways to be too late: a newer call for the same SKU, perhaps with another couponType, or
    // a change of SKU.
    if (!isLatest() || !this.isPresent(skuId)) return
    const list = this.detailsCouponHandler.handleRecommendCouponList(result, serverTimeOf(envelope), skuId)
    if (!list) return
    // One action for both, so observers don't see the new coupons with the old summary.
    runInAction(() => {
      this.recommended = { skuId, value: list.couponList }
      this.setResponseInfo(skuId, list)
    })
  }

  /** Before a purchase it ends when the purchase may go on, which it always may. */
  async queryCouponPlan(options: CouponPlanOptions, type: number) {
    const { skuId } = options
    if (!skuId) return
    if (type === queryCouponTypeConfig.BUY) await this.receiveBest(await this.askPlan(options, type))
    else await this.plans.load(skuId, () => this.askPlan(options, type))
  }

  /** Answers whether the shopper has got it. */
  async receiveCoupon(cmpnId: Id) {
    const call = injected.http.fetch({
      url: PortableApiCatalog.GET_COUPON(cmpnId),
      method: 'post',
      others: { autoDataInBody: true, needEncrypt: true }
    })
    const { result, code } = await this.whileLoading(outcomeOfChange('coupons', call))
    // A refusal with code 1203 sets the stock to 0 and disables the coupon; a code without an
    // entry leaves the list as it is.
    const change = result ? takeOne : changeByCode[Number(code)]
    if (change) this.minusCouponStock(cmpnId, change)
    return Boolean(result)
  }

  private async receiveBest(plan?: CouponPlanResult) {
    if (plan?.toastContent) Toast.show(plan.toastContent)
    // Receives just a best coupon that the shopper doesn't have yet. If that fails, no success
    // toast follows and the purchase still goes on.
    if (plan?.bestCouponStatus !== queryCouponStatusConfig.BUY_HAS_PLAN_UN_RECEIVED || !plan.couponId) return
    if (await this.receiveCoupon(plan.couponId))
      Toast.show(this.detailsCouponHandler.getReceiveCouponToast(receiveCouponTypeConfig.BUY))
  }

  private async askPlan(options: CouponPlanOptions, type: number) {
    const { shouldQuery, queryCount, ...query } = this.detailsCouponHandler.shouldQueryCouponPlan(options, type)
    // A price or count of 0 ends here without a request.
    if (!shouldQuery || !query.price || !queryCount) return undefined
    const { ok, result, error } = await outcomeOf(
      httpClient.get(
        ApiCatalog.GET_DETAILPAGE_COUPON_RECOMMEND,
        { ...query, quantity: queryCount },
        { modalLoading: type === queryCouponTypeConfig.BUY, check: checkCoupons }
      )
    )
    // A failure gives no plan, which receiveBest accepts. An empty but successful reply still goes
    // to the handler.
    if (!ok) this.miss(error)
    return ok ? this.detailsCouponHandler.handleCouponPlan(result, type) : undefined
  }

  private miss(error: unknown) {
    this.isIncomplete = true
    this._handleError(error)
  }

  /**
   * Copies the list and the coupon concerned, because the field is observed by reference. Held
   * coupons are not touched.
   */
  @actionBound private minusCouponStock(cmpnId: Id, change: StockChange) {
    if (!this.recommended) return
    const value = this.recommended.value.map((one) => (sameId(one.cmpnId, cmpnId) ? { ...one, ...change(one) } : one))
    this.recommended = { ...this.recommended, value }
  }

  private setResponseInfo(skuId: Id, list: CouponListResult) {
    const { showCouponList, showReceiveCouponIcon, refreshShowCouponList } = list
    // The handler decides whether the short texts are to change; if not, the present ones stay.
    if (!refreshShowCouponList) return
    const value = { showCouponList, showReceiveCouponIcon }
    this.newestSummary = { skuId, value }
    // Where there is one already, it stays until all coupons are known: the line would go and come back.
    if (!this.summaries.get(skuId)) this.summaries.put(skuId, value)
  }

  /**
   * The count goes down only once the work resolves, so callers pass promises wrapped by outcomeOf
   * or outcomeOfChange, which deliver a failure as a value. A rejection would leave the store
   * loading.
   */
  private async whileLoading<Result>(work: Promise<Result>) {
    runInAction(() => this.requests++)
    const result = await work
    runInAction(() => this.requests--)
    return result
  }

  private isPresent(skuId?: Id) {
    return sameId(skuId, this.presentSku())
  }

  /**
   * Gives undefined for a value kept for another SKU, which the getter turns into an empty list.
   */
  private ofPresentSku<Value>(kept?: OfSku<Value>) {
    return this.isPresent(kept?.skuId) ? kept?.value : undefined
  }
}
