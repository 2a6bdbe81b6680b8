/*
 * Lists the order's goods, turning each entry of the priced order into the props of
 * OrderGoodsItem. It changes nothing itself: the end of a timer and a press on price protection
 * are passed up to the parent.
 */
import { observer } from 'mobx-react'
import { CampaignTypeEnums } from '../../../foundation/enums/CampaignTypeEnums'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { joinSpecs } from '../../../orders/core/joinSpecs'
import { OrderGoodsItem } from '../../../orders/core/OrderGoodsItem'
import { ErrorBoundary } from '../../../toolkit/ErrorBoundary'
import { MySectionBox, SECTION_INSET } from '../rows/parts'
import type { Settlement } from '../Settlement'
import type { OrderSkuViewItem } from '../store/previewTexts'

export interface GoodsSectionProps {
  /**
   * The same callback goes to each item and isn't told which one ended, so it has to cope with
   * more than one call.
   */
  settlement: Settlement
  /** A reduction has run out. */
  onTimerEnd: () => void
  onPriceProtectPress: (sku: OrderSkuViewItem) => void
}

const spacing = { gap: getPt(32) }

export const GoodsSection = observer(({ settlement, onTimerEnd, onPriceProtectPress }: GoodsSectionProps) => {
  const { orderSkuList, baseInfoPaymentPrice, userIdentity, serviceTime } = settlement.store.order
  // False for an ordinary order, so the `||` below falls back to each item's original price. For a
  // third-party order with 500 points and a payment of 20 it reads "500澜币+¥20", and that
  // order-level text stands on each item.
  const coinsPlusCash =
    settlement.isThirdParty && readable`${settlement.purchase.plusPoints}澜币+¥${baseInfoPaymentPrice}`
  // The index in the key keeps two entries with the same skuId apart. Each item has its own
  // ErrorBoundary, so one that fails to render doesn't take the rest of the list with it.
  return (
    <MySectionBox padding={SECTION_INSET} style={spacing}>
      {orderSkuList.map((sku, index) => (
        <ErrorBoundary key={`${sku.skuId}-${index}`}>
          <OrderGoodsItem
            img={{ uri: sku.imgUrl }}
            name={sku.name}
            count={readable`x${sku.quantity}`}
            price={coinsPlusCash || readable`¥${sku.originalPrice}`}
            attrs={joinSpecs(sku.specifications)}
            newUser={sku.skuCampaignTagList?.some(({ campaignType }) => campaignType === CampaignTypeEnums.NEW_USER)}
            showPlusUpgradeMessage={sku.vipUpgradeProd && userIdentity !== 1}
            serviceTime={serviceTime}
            endTime={sku.preferentialEndTime}
            preferentialDiscount={sku.preferentialDiscount}
            theme="red"
            priceProtectTitle={sku.priceProtectTitle}
            priceProtectTitleColor={sku.priceProtectTitleColor}
            onTimerEnd={onTimerEnd}
            onPriceProtectPress={() => onPriceProtectPress(sku)}
          />
        </ErrorBoundary>
      ))}
    </MySectionBox>
  )
})
