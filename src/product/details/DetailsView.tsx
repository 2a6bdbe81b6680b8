/*
 * Lays out a loaded product and connects its blocks with the sheets, the share panel and the
 * picture viewer. Data comes from the stores through `uiObj`, and presses go either to a sheet by
 * its ref or to callbacks of `DetailsPage`. Scrolling drives the navigation bar and pauses the
 * video. The pictures and the footer are drawn at once, while the text between them waits for
 * `stores.wait` to be over. The view itself keeps just the title, the favour rate and the pictures
 * being viewed.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import type { CouponViewItem } from '../../coupons/records/couponRecords'
import { appConf } from '../../foundation/bridge/appConf'
import type { OneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { ImageViewerModal, type ViewedImage } from '../../kit/images/ImageViewerModal'
import { DataErrorLayouts } from '../../kit/status/DataErrorLayouts'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposureContainer } from '../../shell/statistics/exposure'
import { Animated, type ScrollEvent, ScrollView, StyleSheet, View } from '../../toolkit'
import { Delayed } from '../../toolkit/Delayed'
import { TextSkeleton } from '../components/DetailsSkeleton'
import { ProductMediaSwiper } from '../components/ProductMediaSwiper'
import { ScreenFringeSpacer } from '../components/ScreenFringeSpacer'
import { DetailsNavigationBar } from '../sections/DetailsNavigationBar'
import type { PromotionDialog } from '../sections/promotions/PromotionDialog'
import type { ProductPageStores } from '../stores/ProductPageStores'
import type { OperationType } from '../tables'
import type { HeadImgUiObj } from '../viewModels'
import { ContentBlocks } from './ContentBlocks'
import { DeliveryBlock } from './DeliveryBlock'
import { DetailsFooter } from './DetailsFooter'
import type { DetailsSpecificationModal } from './DetailsSpecificationModal'
import { OfferBlocks } from './OfferBlocks'
import { ProductShare } from './ProductShare'
import type { OpenOffers } from './partProps'
import { OffersSheet, SkuSheet } from './sheets'
import { reportPress } from './statistics'

/**
 * Made once at module level: a component type created during a render would be new each time, and
 * React would mount the whole scroll content afresh.
 */
const Body = exposureContainer(ScrollView)

/** How far the page is scrolled when the title shows, and when the video has left the screen. */
const TITLE_FROM = Math.round(getPt(375) / 2)
const VIDEO_GONE = getPt(750)

/** In milliseconds. Without it price and title would wait on a slow phone for all that stands below them. */
const HEAD_START = 50

interface DetailsViewProps {
  stores: ProductPageStores
  contentId?: Id
  submitOperationFun: OneAtATime<[OperationType], void>
  onCouponReceive: (coupon: CouponViewItem) => void
  onlineService: () => void
  reload: () => void
}

interface DetailsViewState {
  titleBarTitle: string
  /** The share of good evaluations, in percent. */
  favourRate: number
  /**
   * Missing until the first picture is pressed; spreading undefined in `render` then adds no props
   * to the viewer.
   */
  viewed?: { images: ViewedImage[]; index: number }
}

/** The product's screen from top to bottom, and the sheets that rise over it. It decides nothing about prices or stock. */
@observer
export class DetailsView extends Component<DetailsViewProps, DetailsViewState> {
  override state: DetailsViewState = { titleBarTitle: '', favourRate: 0 }

  /**
   * Carries the scroll position to the navigation bar outside React state, so following the finger
   * needs no render of this view.
   */
  private readonly scrolled = new Animated.Value(0)
  private readonly swiper = createRef<ProductMediaSwiper>()
  private readonly viewer = createRef<ImageViewerModal>()
  private readonly offersSheet = createRef<PromotionDialog>()
  private readonly skuSheet = createRef<DetailsSpecificationModal>()
  private readonly share = createRef<ProductShare>()

  /**
   * Called by `DetailsPage` when the page hides, and by `followScroll`. Without pictures there is
   * no swiper, and the call does nothing.
   */
  pauserVideo() {
    this.swiper.current?.pausedVideo()
  }

  private get store() {
    return this.props.stores.detailsStore
  }

  /**
   * Runs for each scroll event, so it sets state only when the title changes. If `getPt(375)` gave
   * 375, `TITLE_FROM` would be 188: at 187 the title is empty, at 188 it appears, and further
   * scrolling causes no more renders.
   */
  private readonly followScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    this.scrolled.setValue(y)
    if (y >= VIDEO_GONE) this.pauserVideo()
    const titleBarTitle = y >= TITLE_FROM ? '商品详情' : ''
    if (titleBarTitle !== this.state.titleBarTitle) this.setState({ titleBarTitle })
  }

  /**
   * Shows the viewer in the callback of `setState`, when it has been rendered with the new
   * pictures and index. Shown earlier, it could open with those of the press before.
   */
  private viewPictures(images: ViewedImage[], index: number) {
    this.setState({ viewed: { images, index } }, () => this.viewer.current?.show())
  }

  private readonly viewSkuPictures = (index: number) => this.viewPictures(this.store.productImageInfo, index)

  /**
   * `from` decides just what is reported; the same sheet opens for each value. Values other than
   * `activity` are sent along as the pressed tab.
   */
  private readonly openOffers: OpenOffers = (from) => {
    this.offersSheet.current?.show()
    if (from === 'activity') reportPress(this.store, categoryConf.DETAIL_PRODUCT_ACTIVITY)
    else reportPress(this.store, categoryConf.PRODUCTDETAIL_COUPON, { click_tab: from })
  }

  /** Not while a confirm is under way: it is for the SKU and count on show, and a second one would be dropped unseen. */
  private readonly openSkuSheet = (type?: OperationType) => {
    // `submitOperationFun` is shared with the page, so `isRunning` also covers its waits for login
    // and for the product.
    if (!this.props.submitOperationFun.isRunning) this.skuSheet.current?.show(type)
  }

  /**
   * Takes no arguments on purpose, so that whatever a block's press hands over can't be mistaken
   * for an operation type. The sheet then opens without a single fixed button.
   */
  private readonly openWholeSkuSheet = () => this.openSkuSheet()
  /**
   * The rate is reported by `ContentBlocks` and needed by `SkuSheet`. Being siblings, they share
   * it through this view's state; it is 0 until the first report.
   */
  private readonly setFavourRate = (favourRate: number) => this.setState({ favourRate })

  /**
   * Devices low on memory get the pictures without the video. A pressed item's index is looked up
   * in `topImageInfo`, so that list must keep the order of `topImgs`.
   */
  private renderMedia({ topImgs, videoUrl, videoTime }: HeadImgUiObj) {
    if (topImgs.length === 0) return null
    return (
      <ProductMediaSwiper
        ref={this.swiper}
        items={topImgs.map((img, key) => ({ key, img }))}
        interval={3500}
        videoUrl={appConf.isLowMemoryDevice ? undefined : videoUrl}
        duration={videoTime}
        spuId={this.store.spuId}
        skuId={this.store.presentSku}
        onItemPress={({ index }) => this.viewPictures(this.store.topImageInfo, index)}
      />
    )
  }

  /**
   * The wait is ended by `DetailsPage`: `SHORT_PATIENCE` after a known product's copy is there,
   * provided the shopper's identity is known, and after `LONGEST_WAIT` in any case. Until then
   * `TextSkeleton` holds the place of the offers, so that no price for another kind of shopper
   * shows. A failed load adds its notice to the content on show instead of replacing it.
   */
  override render() {
    const { stores, contentId, submitOperationFun, onCouponReceive, onlineService, reload } = this.props
    const { uiObj, spuId, presentSku } = this.store
    // Keeps the blocks below from handling a missing `uiObj` themselves.
    if (!uiObj) return null
    // Handed to nearly every block and sheet, so that they all draw from the same `uiObj` in one
    // render.
    const part = { stores, uiObj }
    return (
      <View style={styles.page}>
        <ScreenFringeSpacer />
        <DetailsNavigationBar
          spuId={spuId}
          skuId={presentSku}
          animated={this.scrolled}
          titleBarTitle={this.state.titleBarTitle}
          onShareButton={() => this.share.current?.open()}
        />
        <Body bounces={false} style={styles.fill} onScroll={this.followScroll}>
          {this.renderMedia(uiObj.headImgUiObj)}
          {stores.wait.isOver ? (
            <>
              <OfferBlocks {...part} openOffers={this.openOffers} />
              <Delayed by={HEAD_START}>
                <DeliveryBlock {...part} openSkuSheet={this.openWholeSkuSheet} />
                <ContentBlocks {...part} contentId={contentId} setFavourRate={this.setFavourRate} />
              </Delayed>
            </>
          ) : (
            <TextSkeleton />
          )}
        </Body>
        {this.store.hasFailed && <DataErrorLayouts refreshData={reload} />}
        <DetailsFooter {...part} openSkuSheet={this.openSkuSheet} onlineService={onlineService} />
        <OffersSheet {...part} sheet={this.offersSheet} onCouponReceive={onCouponReceive} />
        <SkuSheet
          {...part}
          sheet={this.skuSheet}
          favourRate={this.state.favourRate}
          openImageViewer={this.viewSkuPictures}
          submitOperationFun={submitOperationFun}
        />
        <ProductShare ref={this.share} {...part} />
        <ImageViewerModal ref={this.viewer} {...this.state.viewed} onPress={() => this.viewer.current?.hide()} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  fill: { flex: 1 }
})
