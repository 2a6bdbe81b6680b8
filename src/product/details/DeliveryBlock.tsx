/*
 * Joins the chosen specification, the delivery row and the guarantees in one card, and connects
 * the sheets that they open. The sections don't know each other: each gets callbacks, and those
 * reach the next one through refs kept here. From the addresses a shopper can go to the guarantees
 * and back again, and from the guarantees to the price protection rules. Address and region
 * changes go to the details store, from which the delivery row is then drawn again.
 */
import { observer } from 'mobx-react'
import { useRef } from 'react'
import { PriceProtectPopup } from '../../coupons/priceProtect/PriceProtectPopup'
import { placeKey } from '../../foundation/enums/ProductEnums'
import { addressStore } from '../../orders/address/addressStore'
import type { AddressRecord, DivisionItem } from '../../orders/address/addressTypes'
import { RegionPickerModal } from '../../orders/address/RegionPickerModal'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { SpecDeliverySection } from '../components/delivery/SpecDeliverySection'
import { SectionCard } from '../components/SectionCard'
import { DetailsBusinessDialog } from '../components/service/DetailsBusinessDialog'
import { protectionTimeOf } from '../handlers/DetailsBusinessCardHandler'
import { SelectedSpecRow } from '../sections/SelectedSpecRow'
import { desKey } from '../tables'
import type { PartProps } from './partProps'
import { reportPress } from './statistics'

type Props = PartProps & { openSkuSheet: () => void }

/** What is chosen, where it goes and with which guarantees, and the sheets that lead from one to another. */
export const DeliveryBlock = observer(function DeliveryBlock({ stores, uiObj, openSkuSheet }: Props) {
  const store = stores.detailsStore
  const { presentSku, spuId } = store
  const { addressUiObj, goodsUiObj } = uiObj
  // Null while addressUiObj.isShow is false, as the delivery row isn't mounted then; the way back
  // from the guarantees does nothing in that case.
  const delivery = useRef<SpecDeliverySection<AddressRecord>>(null)
  const service = useRef<DetailsBusinessDialog>(null)
  const regionPicker = useRef<RegionPickerModal>(null)
  const protection = useRef<PriceProtectPopup>(null)

  // Takes the chosen division levels as they come from the picker. The picker is told to hide
  // before the store gets the region.
  const selectArea = (levels: DivisionItem[]) => {
    regionPicker.current?.hide()
    store.updateRegion(levels)
  }

  const openGuarantees = () => {
    // Reported in addition to the opening itself, which otherShowDialog reports under a category
    // of its own.
    reportPress(store, categoryConf.PRODUCTDETAILS_ADDRESS_SERVICE)
    service.current?.otherShowDialog()
  }

  const pressGuarantee = (key?: string) => {
    reportPress(store, categoryConf.CLICK_PRICE_PROTECTION_RULE)
    // A press on another guarantee has been reported by now, and that is all it does.
    if (key !== desKey.PRICE_PROTECT) return
    // The guarantees are closed first, so that the price protection popup doesn't have to share
    // the screen with them.
    service.current?.hideDetailsBusinessDialog()
    // Taken from the goods of the latest render. The dialog looks this callback up at the press,
    // so the terms belong to the SKU on show even if it drew nothing new meanwhile.
    const terms = { priceProtectTime: protectionTimeOf(goodsUiObj), protectDesc: goodsUiObj.protectDesc }
    protection.current?.show(terms, { skuId: presentSku, spuId })
  }

  return (
    <>
      <SectionCard>
        <SelectedSpecRow {...uiObj.sizeUiObj} count={store.count} onItemPress={openSkuSheet} />
        {addressUiObj.isShow && (
          <SpecDeliverySection<AddressRecord>
            ref={delivery}
            {...addressUiObj}
            serviceTime={addressUiObj.timeStamp}
            defaultAddress={store.currentAddress}
            addressList={addressStore.addressList}
            hasStock={store.hasStock}
            disabledText={uiObj.buttonConfig.disabledText}
            presentSkuId={presentSku}
            presentSpuId={spuId}
            onAddressChange={store.updateAddress}
            openAddrPicker={() => regionPicker.current?.show()}
            openBusinessDialog={openGuarantees}
          />
        )}
        <DetailsBusinessDialog
          ref={service}
          {...goodsUiObj}
          serviceTime={goodsUiObj.timeStamp}
          presentSku={presentSku}
          spuId={spuId}
          openAddressFrom={() => delivery.current?.showDeliverAddressFrom()}
          freeBuyDesPress={pressGuarantee}
        />
      </SectionCard>
      <RegionPickerModal ref={regionPicker} title="选择地区" onSelect={selectArea} />
      <PriceProtectPopup
        ref={protection}
        placeKey={placeKey.DETAIL_PAGE}
        onDismiss={() => protection.current?.hideBurying()}
      />
    </>
  )
})
