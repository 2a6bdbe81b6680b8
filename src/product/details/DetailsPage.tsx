import { when } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { shoppingCartCountStore } from '../../checkout/cart/shoppingCartCountStore'
import { audienceRefusal } from '../../coupons/records/audience'
import type { CouponViewItem } from '../../coupons/records/couponRecords'
import { DetailsCouponConfig } from '../../coupons/records/DetailsCouponConfig'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { whenChanged } from '../../foundation/stores/changes'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { PATIENCE } from '../../foundation/stores/ShortWait'
import type { RequestOptions } from '../../foundation/types'
import { type Id, sameId } from '../../foundation/util/ids'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { productStaffGroupId } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { factsFor } from '../../shell/identity/audience'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { adAttributionReporter } from '../../shell/statistics/adAttributionReporter'
import { exposurePage } from '../../shell/statistics/exposure'
import { WaitingPageReport } from '../../shell/statistics/WaitingPageReport'
import type { ProductIds } from '../components/productIds'
import type { DetailsHandler } from '../handlers/DetailsHandler'
import type { BuyMessage } from '../handlers/preSale'
import { ProductPageStores } from '../stores/ProductPageStores'
import { addToCart, buyNow } from '../stores/purchase'
import { type OperationType, operationType } from '../tables'
import { DetailsPlaceholder } from './DetailsPlaceholder'
import { DetailsView } from './DetailsView'
import { reportDevMark } from './statistics'

interface DetailsPageProps extends ProductIds {
  /** 1: it was opened from the results of a search. */
  fromPage?: number
  /** The article or video that led here. */
  contentId?: Id
  /** The screen below, and its layout if it has one. The router sets them. */
  __metaLastPage?: string
  __metaLayoutId?: number
}

const FROM_SEARCH = 1
const ATTRIBUTION_DELAY = 250
/** So long a purchase waits for the product's reply, and a price for its shopper, in milliseconds. */
const LONGEST_WAIT = 3000
/** So long a known product's text waits for what belongs above it: hardly longer than the page takes to slide in. */
const SHORT_PATIENCE = 500

/** One product: what it is, what it costs this shopper, and the way into the cart or the settlement. */
class DetailsPage extends BasePage<DetailsPageProps> {
  override readonly reloadsAtShow = true
  private readonly stores = new ProductPageStores(this.props.__metaLastPage, this.props.__metaLayoutId)
  private readonly store = this.stores.detailsStore
  private readonly detailRef = createRef<DetailsView>()
  private readonly messageDialog = createRef<MyMessageDialog>()
  private readonly pageReport = new WaitingPageReport(() => this.productIds)

  override onLoad() {
    super.onLoad()
    reportDevMark('onLoad')
    this.getDetailData()
    shoppingCartCountStore.getCount()
    const attribute = () => adAttributionReporter.handleLogReport(BehaviorList.REPORT_CLICK_DETAIL)
    this.schedule.after(ATTRIBUTION_DELAY, attribute)
    this.schedule.keep(this.stores.estimatedBuyPriceStore.followBestCoupon())
    this.schedule.keep(when(() => this.store.isDataInit, this.showTextSoon))
    whenChanged(['orders', 'coupons'], this.schedule, () => this.stores.initCouponData())
  }

  override onLaterShow() {
    super.onLaterShow()
    shoppingCartCountStore.getCount()
    if (this.store.hasFailed) this.getDetailData()
    else if (this.store.isTrueData) {
      this.stores.refreshShopper()
      this.stores.askAgain()
    }
  }

  override onOutdated() {
    return this.loadProduct({ silent: true })
  }

  override onHide() {
    super.onHide()
    this.detailRef.current?.pauserVideo()
  }

  autoShowStatistics(report: ReportPage) {
    reportDevMark('show')
    this.pageReport.onShow(report)
  }

  autoHideStatistics(report: ReportPage) {
    reportDevMark('hide')
    this.pageReport.onHide(report)
  }

  private get productIds() {
    const { presentSku, spuId } = this.store
    return presentSku && spuId ? { sku_id: presentSku, spu_id: spuId } : undefined
  }

  private readonly getDetailData = () => this.loadProduct()

  private async loadProduct(options?: RequestOptions) {
    const { skuId, spuId } = this.props
    const hasProduct = await this.store.fetchData({ skuId, spuId }, options)
    if (!hasProduct || this.prePageLife === PageLifeEnums.ON_UN_LOAD) return false
    reportDevMark('loaded')
    this.pageReport.onLoaded()
    this.stores.loadAroundProduct()
    // Not earlier: a page that waits for its product is idle, and the product would then wait for this code.
    this.schedule.keep(prefetchScenes(['GroupPurchaseOrderPreview', 'ShoppingCartPage']))
    return true
  }

  /** A pre-sale's record has no copy, so its text waits as long as a new product's. */
  private readonly showTextSoon = () => {
    const { store, stores } = this
    const isKnown = !store.isTrueData && !store.detailsHandler?.isFetchPreData
    if (!store.isTrueData) stores.loadAroundCopy()
    // Who starts the app here isn't known at once, and would read another price than theirs.
    const showText = () => void this.schedule.keep(when(() => Boolean(store.identity), stores.wait.end))
    this.schedule.after(isKnown ? SHORT_PATIENCE : PATIENCE, showText)
    this.schedule.after(LONGEST_WAIT, stores.wait.end)
  }

  /** Answers the user, after the host's login page if need be. The page knows their own prices by then. */
  private async signIn() {
    const knowsShopper = loginStore.isLogin && this.store.identity
    const user = await loginStore.signIn()
    if (user && !knowsShopper) await this.stores.refreshShopper()
    return user
  }

  /** What the stored copy promises may be over. Answers whether the shopper is still here. */
  private async awaitProduct() {
    if (this.store.isTrueData || !this.store.isLoading) return true
    const reply = when(() => !this.store.isLoading, { timeout: LONGEST_WAIT })
    this.schedule.keep(reply.cancel)
    const uncover = showGlobalLoading(false)
    // Without a reply the purchase goes on with the copy.
    await reply.catch(() => {})
    uncover()
    return this.isOnTop
  }

  private readonly submitOperationFun = oneAtATime(async (type: OperationType) => {
    const shown = this.store.detailsHandler
    const user = await this.signIn()
    if (!user) return
    // The cart says itself what its goods cost.
    if (type === operationType.BUY_NOW && !(await this.awaitProduct())) return
    await this.stores.checkNewcomerPrice()
    // What one shopper wants isn't put into the cart of the next.
    if (user.userCode !== loginStore.userInfo?.userCode) return
    // The product may have come without the SKU of its stored copy, and shows another one.
    if (!sameId(shown?.facts.sku.skuId, this.store.presentSku)) return Toast.show('没有相应sku数据')
    if (type === operationType.BUY_NOW) await this.buy(shown)
    else if (await addToCart(this.store)) shoppingCartCountStore.getCount({ afresh: true })
  })

  private async buy(shown?: DetailsHandler) {
    await this.stores.prepareBuying()
    const { action, message, needsReload } = await buyNow(this.store, shown)
    if (!this.isOnTop) return
    if (message) this.showBuyMessage(message, needsReload)
    else RouterMapper.jump(action)
  }

  private async showBuyMessage({ desc, btnDesc }: BuyMessage, needsReload?: boolean) {
    if (!(await this.messageDialog.current?.ask(desc, { yes: btnDesc, no: null }))) return
    reportDevMark('buyMessage')
    if (needsReload) this.getDetailData()
  }

  private readonly onCouponReceive = oneAtATime(async (coupon: CouponViewItem) => {
    if (!(await this.signIn())) return
    const shopper = await identityStore.known(...factsFor(coupon.receiveUser))
    if (!shopper) return
    const refusal = audienceRefusal(coupon.receiveUser, coupon.receiveFail, shopper)
    if (refusal) return Toast.show(refusal)
    const coupons = this.stores.detailsCouponStore
    if (coupon.disabled || !coupon.cmpnId || !(await coupons.receiveCoupon(coupon.cmpnId))) return
    const { COUPON_SHADOW } = DetailsCouponConfig.receiveCouponTypeConfig
    Toast.show(coupons.detailsCouponHandler.getReceiveCouponToast(COUPON_SHADOW))
  })

  private readonly onlineService = oneAtATime(async () => {
    const user = await this.signIn()
    const sku = this.store.detailsHandler?.facts.sku
    if (!user || !sku) return
    NativeInterface.openQYShopDetails({
      price: String((identityStore.isNewbie && sku.newPrice) || sku.price),
      title: sku.name,
      thumbImageUrl: sku.specificationImg,
      actionID: '102016',
      skuId: String(sku.skuId),
      userId: String(user.userId ?? null),
      staffGroupId: productStaffGroupId
    })
  })

  override renderPageContent() {
    if (!this.store.isDataInit)
      return (
        <DetailsPlaceholder
          isLoading={this.store.isLoading}
          showsSpinner={this.store.isLoading || this.stores.detailsCouponStore.isCouponLoading}
          isFromSearch={Number(this.props.fromPage) === FROM_SEARCH}
          isUnanswered={this.store.isUnanswered}
          onRetry={this.getDetailData}
        />
      )
    return (
      <>
        <DetailsView
          ref={this.detailRef}
          stores={this.stores}
          contentId={this.props.contentId}
          submitOperationFun={this.submitOperationFun}
          onCouponReceive={this.onCouponReceive}
          onlineService={this.onlineService}
          reload={this.getDetailData}
        />
        <MyMessageDialog ref={this.messageDialog} canBackgroundDismiss={false} />
      </>
    )
  }
}

export default defineScene(observer(exposurePage(DetailsPage)))
