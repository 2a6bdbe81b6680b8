/*
 * Offers a coupon's product and starts its purchase. The page's own store loads the product, the
 * stock for the current address and the coupon's state; the render turns these into notices and
 * one buy button. Address and region choices go back to the store, which asks for stock again if
 * the address has changed. The coupon arrives in the props, so its end is judged here, while its
 * use by an order is judged in the store.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { whenChanged } from '../../../foundation/stores/changes'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import type { Id } from '../../../foundation/util/ids'
import { serverNow } from '../../../foundation/util/serverNow'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { addressStore } from '../../../orders/address/addressStore'
import type { AddressRecord, DivisionItem } from '../../../orders/address/addressTypes'
import { RegionPickerModal } from '../../../orders/address/RegionPickerModal'
import { askAboutProduct } from '../../../product/campaign/askAboutProduct'
import { CampaignFrame } from '../../../product/campaign/CampaignFrame'
import { CampaignPlaceholder } from '../../../product/campaign/CampaignPlaceholder'
import { ProductInfo } from '../../../product/campaign/ProductInfo'
import { BarNotice, ServiceBar } from '../../../product/campaign/ServiceBar'
import { SpecDeliverySection } from '../../../product/components/delivery/SpecDeliverySection'
import { ProductDescContent } from '../../../product/components/ProductDescContent'
import { SectionCard } from '../../../product/components/SectionCard'
import { BasePage } from '../../../shell/page/BasePage'
import type { ReportPage } from '../../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import type { CouponData } from '../../records/couponRecords'
import { CouponDetailsStore, priceAfterCoupon } from './CouponDetailsStore'
import { CouponBox, PriceBand } from './CouponOffer'

const TITLE = '商品详情'

/** The one product that an unlimited coupon is for, at its price with the coupon. */
@observer
class CouponDetailsPage extends BasePage<{ skuId?: Id; couponData?: CouponData }> {
  private readonly store = new CouponDetailsStore()
  private readonly regionPicker = createRef<RegionPickerModal>()

  override onLoad() {
    super.onLoad()
    // Only the product waits for the interactions; the coupon's state is asked for at once.
    this.afterInteractions(this.fetchData)
    this.checkCoupon()
    // An order placed elsewhere can use up the coupon, and the props don't tell. Without this the
    // button would stay enabled after such an order.
    whenChanged(['orders', 'coupons'], this.schedule, this.checkCoupon)
  }

  /**
   * The address list may have been edited on another page, so it and the stock are asked for
   * again, followed by the requests that the store noted as missed.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.store.initAddressData()
    this.store.askAgain()
  }

  /**
   * A silent refresh that fails leaves the shown product in place and skips the store's error
   * handling. The result tells whether a product came.
   */
  override onOutdated() {
    this.checkCoupon()
    return this.store.fetchData(this.skuId, { silent: true })
  }

  autoShowStatistics(report: ReportPage) {
    report({ coupon_id: this.props.couponData?.couponDefId, spu_id: '', sku_id: this.skuId })
  }

  autoHideStatistics(report: ReportPage) {
    this.autoShowStatistics(report)
  }

  /**
   * The coupon's SKU goes before the route's: with 7 in the coupon and 9 in the route, 7 is
   * loaded.
   */
  private get skuId() {
    return this.props.couponData?.skuId ?? this.props.skuId
  }

  private readonly fetchData = () => this.store.fetchData(this.skuId)

  private readonly checkCoupon = () => this.store.checkCoupon(this.props.couponData?.instanceId)

  private readonly selectArea = (levels: DivisionItem[]) => {
    this.store.updateRegion(levels)
    this.regionPicker.current?.hide()
  }

  /**
   * The store decides whether the settlement opens or a toast says why not. The click is reported
   * in both cases.
   */
  private readonly buy = () => {
    const { couponData } = this.props
    const { sku, spu } = this.store.productMsg ?? {}
    this.store.submitOperationFun(couponData)
    const value = { coupon_id: couponData?.couponDefId, sku_id: sku?.skuId, spu_id: spu?.spuId }
    reportClick(categoryConf.COUPON_DETAIL_BUY, value)
  }

  private readonly onlineService = oneAtATime(async () => {
    const { skuId, price, name, specificationImg } = this.store.productMsg?.sku ?? {}
    const isOpen = await askAboutProduct({ skuId, price, title: name, thumbImageUrl: specificationImg })
    // Counted only if the conversation has opened, not at each tap.
    if (isOpen) reportClick(categoryConf.COUPON_DETAIL_SERVICE, {})
  })

  /**
   * A coupon without an end counts as `Infinity` and never ends; one whose end equals the present
   * moment has ended. Time passing triggers no render, so `onTimerEnd` of the coupon box forces
   * one, and the button is then disabled.
   */
  private get hasCouponEnded() {
    return (this.props.couponData?.couponInvalidTime ?? Infinity) <= serverNow()
  }

  private renderFooter() {
    const { hasStock, status, isCouponSpent } = this.store
    // One obstacle is enough. With stock, no disabled text and an unspent coupon that ended an
    // hour ago, this is false. That case has no notice here; the countdown in the coupon box shows
    // it.
    const canBuy = hasStock && !status.disabledText && !isCouponSpent && !this.hasCouponEnded
    return (
      <>
        {!hasStock && <BarNotice text="该商品暂时无货" />}
        {isCouponSpent && <BarNotice text="该优惠券已使用" />}
        <BarNotice text={status.disabledText} tone={status.onsell ? 'light' : 'dark'} />
        <ServiceBar onlineService={this.onlineService}>
          <GradientButton desc="立即购买" enable={canBuy} onPress={this.buy} />
        </ServiceBar>
      </>
    )
  }

  override renderPageContent() {
    const { store } = this
    const { couponData } = this.props
    // Covers both the first load and its failure: `isLoading` starts as true, and once it is false
    // without a product the placeholder offers a retry. After one success a failed refresh doesn't
    // lead back here, because `productMsg` is kept.
    if (!store.productMsg)
      return <CampaignPlaceholder title={TITLE} hasFailed={!store.isLoading} onRetry={this.fetchData} />
    const { spu, sku, serviceTime } = store.productMsg
    // The SPU may be missing from the reply; its fields are then undefined while the SKU is still
    // shown.
    const { images, videoUrl, videoTime, spuId, desc } = spu ?? {}
    return (
      <CampaignFrame
        header={<NavigationBar noLine title={TITLE} style={{ backgroundColor: Colors.white }} />}
        media={{ items: images?.map((url) => ({ url })), videoUrl, videoTime, spuId, skuId: sku.skuId }}
        footer={this.renderFooter()}
      >
        <PriceBand price={sku.price} couponAfterPrice={priceAfterCoupon(sku.price, couponData?.couponAmount)} />
        <CouponBox coupon={couponData} onTimerEnd={() => this.forceUpdate()} />
        <ProductInfo name={sku.name} desc={desc} />
        <SectionCard>
          <SpecDeliverySection<AddressRecord>
            isHideDescribe
            defaultAddress={store.currentAddress}
            addressList={addressStore.addressList}
            hasStock={store.hasStock}
            disabledText={store.status.disabledText}
            presentSkuId={sku.skuId}
            presentSpuId={spuId}
            serviceTime={serviceTime}
            onAddressChange={store.updateAddress}
            openAddrPicker={() => this.regionPicker.current?.show()}
          />
        </SectionCard>
        <ProductDescContent list={store.productDescriptionArr} />
        <RegionPickerModal ref={this.regionPicker} title="选择地区" onSelect={this.selectArea} />
      </CampaignFrame>
    )
  }
}

export default defineScene(CouponDetailsPage, { own: ['couponData'] })
