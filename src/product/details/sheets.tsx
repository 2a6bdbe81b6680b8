/*
 * Connects the two sheets of the product page, offers and options, to the page's stores. Both are
 * opened from outside through the ref passed as sheet, and both take their estimate from
 * estimateOf. Data flows down as props, and presses come back through handlers that report to
 * statistics first and then act. The dialogs below thus need no knowledge of stores or statistics
 * keys.
 */
import { observer } from 'mobx-react'
import type { Ref } from 'react'
import type { CouponViewItem } from '../../coupons/records/couponRecords'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { coinLine } from '../sections/promotions/Activities'
import { PromotionDialog } from '../sections/promotions/PromotionDialog'
import type { ProductPageStores } from '../stores/ProductPageStores'
import { type OperationType, pageViewType } from '../tables'
import { DetailsSpecificationModal } from './DetailsSpecificationModal'
import type { PartProps } from './partProps'
import { openMemberCenterBy, reportOperation, reportPress } from './statistics'

/** What both sheets estimate: the balance of a pre-sale, or the price of a reduced piece. */
function estimateOf({ detailsStore: { detailsViewType }, estimatedBuyPriceStore: estimate }: ProductPageStores) {
  // The shopper has yet to pay the balance in a pre-sale, so that is the figure estimated, not the
  // price of a piece.
  if (detailsViewType === pageViewType.PRE_SALE_GOODS)
    return { estimatedText: '尾款', estimatedPrice: estimate.estimatedBalance }
  if (detailsViewType === pageViewType.STRAIGHT_DOWN_GOODS)
    return { estimatedText: '单价', estimatedPrice: estimate.estimatedBuyPrice }
  // No fields at all for other view types: spread into a sheet, this leaves both props undefined,
  // and SkuHeader then draws no estimate.
  return {}
}

/**
 * Maps the coin line that was pressed to its statistics key. A line added to coinLine needs an
 * entry here before it can lead to the member centre.
 */
const coinKeys = {
  [coinLine.FEEDBACK]: categoryConf.DETAIL_PRODUCT_MYCOUPON_FEEDBACK,
  [coinLine.DEDUCTION]: categoryConf.DETAIL_PRODUCT_MYCOUPON_DEDUCTION
}

interface OffersSheetProps extends PartProps {
  /**
   * Gives the parent the dialog itself, on which it calls to open or close.
   */
  sheet: Ref<PromotionDialog>
  /**
   * Does the actual receiving; this component just reports the press before it.
   */
  onCouponReceive: (coupon: CouponViewItem) => void
}

export const OffersSheet = observer(function OffersSheet({ stores, uiObj, sheet, onCouponReceive }: OffersSheetProps) {
  // Reading the stores inside the observer redraws the open sheet when coupons are loaded or the
  // estimate changes.
  const { detailsStore: store, detailsCouponStore: coupons, estimatedBuyPriceStore: estimate } = stores
  const { activityUiObj, promotionUiObj, priceUiObj } = uiObj
  return (
    <PromotionDialog
      ref={sheet}
      {...promotionUiObj}
      {...estimateOf(stores)}
      promotionList={activityUiObj.cmps}
      feedbackCoins={activityUiObj.feedbackCoins}
      showActivity={store.detailsViewType !== pageViewType.PRE_SALE_GOODS}
      startTime={priceUiObj.startTime}
      endTime={priceUiObj.endTime}
      formulaList={estimate.formulaList}
      couponShow={estimate.reductions?.couponShow}
      coupons={coupons.coupons}
      isLoadingMore={coupons.status === 'loadingMore'}
      onLoadMore={() => coupons.loadMore()}
      handleCoupon={(coupon) => {
        // Reported ahead of the handler, so the press counts even if receiving the coupon fails.
        reportPress(store, categoryConf.COUPON_DETAIL_ORDER, { coupon_id: coupon.cmpnId })
        onCouponReceive(coupon)
      }}
      goPlusMemberCenter={(line) => openMemberCenterBy(store, coinKeys[line])}
    />
  )
})

interface SkuSheetProps extends PartProps {
  sheet: Ref<DetailsSpecificationModal>
  /**
   * Passed on untouched through rest, like openImageViewer.
   */
  favourRate: number
  openImageViewer: (index: number) => void
  submitOperationFun: (type: OperationType) => void
}

export const SkuSheet = observer(function SkuSheet({
  stores,
  uiObj,
  sheet,
  submitOperationFun,
  ...rest
}: SkuSheetProps) {
  // Single props stand after the spreads, so SKU, count and button texts from here win over equal
  // names in sizeDialogUiObj. updateCount is handed over as a bare function and must work without
  // the store in front of it.
  const store = stores.detailsStore
  return (
    <DetailsSpecificationModal
      ref={sheet}
      {...rest}
      {...uiObj.sizeDialogUiObj}
      {...estimateOf(stores)}
      skuList={store.sizeDialogSkuList}
      skuId={store.presentSku}
      count={store.count}
      canChooseCount={store.detailsViewType !== pageViewType.PRE_SALE_GOODS}
      buttonText={uiObj.buttonConfig.buttonText}
      disabledText={uiObj.buttonConfig.disabledText}
      updateCount={store.updateCount}
      updateSelectedSkuItem={(skuId) => {
        // Comes before the switch: the store still holds the old SKU at this moment, and
        // switch_sku_id names the new one.
        reportPress(store, categoryConf.DETAIL_SWITCH_SKU, { switch_sku_id: skuId })
        stores.updateSelectedSkuItem(skuId)
      }}
      submitOperationFun={(type) => {
        // The word 'sheet' tells statistics that the operation was confirmed here. The parent's
        // function then carries it out.
        reportOperation(store, type, 'sheet')
        submitOperationFun(type)
      }}
    />
  )
})
