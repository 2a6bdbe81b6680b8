/*
 * Stacks the blocks that make the offer for the SKU on show: price, promotions, title, text
 * advertisement, PLUS card, then activities and welfare. Everything is read from the page's stores
 * and from the ready-made uiObj, so the blocks hold no state of their own. The page's
 * detailsViewType decides which price section is drawn and whether the promotion row appears. Taps
 * leave through two doors: openOffers, given by the parent, opens the sheet of offers, and
 * openMemberCenterBy goes to the member centre with a statistics key naming the place that was
 * pressed.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { StyleSheet, View } from '../../toolkit'
import { TextAd } from '../components/Advertisements'
import { SectionCard } from '../components/SectionCard'
import { PlusUpgradeSection } from '../sections/PlusUpgradeSection'
import { ProductTitleSection } from '../sections/ProductTitleSection'
import { NewcomerPriceSection } from '../sections/prices/NewcomerPriceSection'
import { OrdinaryPriceSection } from '../sections/prices/OrdinaryPriceSection'
import { PreSalePriceSection } from '../sections/prices/PreSalePriceSection'
import { StraightDownPriceSection } from '../sections/prices/StraightDownPriceSection'
import { ActivitySection, hasActivities } from '../sections/promotions/ActivitySection'
import { PromotionSection } from '../sections/promotions/PromotionSection'
import { WelfareSection } from '../sections/WelfareSection'
import { pageViewType } from '../tables'
import type { OpenOffers, PartProps } from './partProps'
import { openMemberCenterBy } from './statistics'

type Props = PartProps & { openOffers: OpenOffers }

/**
 * Being an observer itself, it redraws on the estimate and view type it reads, without OfferBlocks
 * having to read the estimated price for it.
 */
const PriceSection = observer(function PriceSection({ stores, uiObj: { priceUiObj }, openOffers }: Props) {
  const { detailsStore: store, estimatedBuyPriceStore: estimate } = stores
  // Shared by the straight-down and the ordinary section. The newcomer and pre-sale sections get
  // no such handler, so a price label there leads nowhere from here.
  const onPriceLabelPress = () => openMemberCenterBy(store, categoryConf.DETAIL_PLUS_PRICE)
  switch (store.detailsViewType) {
    case pageViewType.NEW_PRICE_GOODS:
      return <NewcomerPriceSection {...priceUiObj} />
    case pageViewType.PRE_SALE_GOODS:
      return <PreSalePriceSection {...priceUiObj} />
    case pageViewType.STRAIGHT_DOWN_GOODS:
      // The estimated price and its formula are passed beside priceUiObj and after it, so they win
      // over fields of the same name.
      return (
        <StraightDownPriceSection
          {...priceUiObj}
          afterPrice={estimate.estimatedBuyPrice}
          formulaList={estimate.formulaList}
          onPriceLabelPress={onPriceLabelPress}
          onShowPromotionSection={openOffers}
        />
      )
    // A view type without a case of its own is priced as an ordinary product, so a new type still
    // shows a price before it gets its own section.
    default:
      return <OrdinaryPriceSection {...priceUiObj} onPriceLabelPress={onPriceLabelPress} />
  }
})

/** What the SKU is called, what it costs this shopper, and what could make it cheaper. */
export const OfferBlocks = observer(function OfferBlocks(props: Props) {
  const { stores, uiObj, openOffers } = props
  const { detailsStore: store, detailsCouponStore: coupons } = stores
  const { promotionUiObj, plusCardUiObj, activityUiObj, welfareUiObj } = uiObj
  // The title is drawn when both name and description are non-empty; with a name but no
  // description the whole section is left out, market label included.
  const { productName, productDesc, marketLabelText } = uiObj.titleAndDecUiObj
  // A newcomer price stands alone: the row of coupons and promotions is not drawn beside it.
  const hasOffers = store.detailsViewType !== pageViewType.NEW_PRICE_GOODS
  // Spread into the PLUS and welfare sections, which both need to know the SKU and its SPU.
  const ids = { skuId: store.presentSku, spuId: store.spuId }
  return (
    <>
      <View style={styles.head}>
        <PriceSection {...props} />
        {hasOffers && (
          <PromotionSection
            {...promotionUiObj}
            showCouponList={coupons.showCouponList}
            showReceiveCouponIcon={coupons.showReceiveCouponIcon}
            couponShow={stores.estimatedBuyPriceStore.reductions?.couponShow}
            onShowPromotionSection={openOffers}
          />
        )}
        {productName && productDesc ? (
          <ProductTitleSection productTitle={productName} productDesc={productDesc} marketLabelText={marketLabelText} />
        ) : null}
        <TextAd adInfo={store.adUiObj} />
      </View>
      {plusCardUiObj.isShow ? (
        <PlusUpgradeSection
          {...plusCardUiObj}
          {...ids}
          showCommonText={store.detailsViewType === pageViewType.PRE_SALE_GOODS}
          onUpgradeLabelPress={() => openMemberCenterBy(store, categoryConf.DETAIL_PLUS_UPGRADE)}
        />
      ) : (
        stores.awaitsCard && store.mayGetPlusCard && <View style={styles.cardRoom} />
      )}
      <SectionCard>
        {activityUiObj.isShow && hasActivities(activityUiObj) && (
          <ActivitySection {...activityUiObj} onShowPromotionSection={openOffers} />
        )}
        {welfareUiObj.isShow && <WelfareSection {...ids} welfareList={welfareUiObj.welfareList} />}
      </SectionCard>
    </>
  )
})

/**
 * While the card is awaited and this shopper may get one, cardRoom keeps an empty space in its
 * place, so the blocks below don't jump when it arrives. The hidden overflow of head cuts its
 * children to the rounded lower corners.
 */
const styles = StyleSheet.create({
  cardRoom: { height: getPt(164) },
  head: {
    borderBottomLeftRadius: getPt(24),
    borderBottomRightRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.white
  }
})
