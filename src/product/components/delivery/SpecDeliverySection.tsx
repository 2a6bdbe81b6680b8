/*
 * Draws the delivery row of a product: where it would go, a word on stock, and service notes
 * beneath. The handler turns the service terms among the props into notes for the row and,
 * separately, into a list for the address sheet. A press is reported first, then leads to the
 * sheet if addresses are known and otherwise to the picker that the parent supplies. The parent
 * can also open the sheet through a ref, and that way reports no click here.
 */
import { observer } from 'mobx-react'
import { Component } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { addressStore } from '../../../orders/address/addressStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../../toolkit'
import { DetailsBusinessCardHandler } from '../../handlers/DetailsBusinessCardHandler'
import type { ServiceTerms } from '../../records'
import { InfoRow, LINE_HEIGHT } from '../InfoRow'
import { NoteLine } from '../NoteLine'
import { type AddressChoice, DeliveryAddressDialog, type DeliveryPlace } from './DeliveryAddressDialog'

interface SpecDeliverySectionProps<Address> extends AddressChoice<Address>, Omit<ServiceTerms, 'deliveryFee'> {
  hasStock?: boolean
  /** Why the goods can't be bought at all; with it there is no stock. */
  disabledText?: string
  /** The street follows the region. */
  isFullAddress?: boolean
  showStock?: boolean
  /** Stands in for an address, once it is known that there is none. */
  holderDesc?: string
  serviceTime?: number
  presentSkuId?: Id | null
  presentSpuId?: Id | null
}

/** Where the goods would go, and whether they are to be had there. */
@observer
export class SpecDeliverySection<Address extends DeliveryPlace = DeliveryPlace> extends Component<
  SpecDeliverySectionProps<Address>
> {
  private readonly handler = new DetailsBusinessCardHandler()

  /**
   * Public because the parent calls it through a ref to lead the shopper back to the addresses.
   * The sheet's element is made from the props of this moment, so it must be built anew at each
   * opening, as here.
   */
  showDeliverAddressFrom() {
    const businessDesList = this.handler.getSendToDialogDesList(this.props, this.props.serviceTime)
    showModal(<DeliveryAddressDialog {...this.props} businessDesList={businessDesList} />, {
      position: 'bottom',
      backgroundHide: true
    })
  }

  private readonly chooseAddress = () => {
    const { presentSkuId, presentSpuId, addressList } = this.props
    reportClick(categoryConf.DETAIL_SWITCH_ADDRESS, { sku_id: presentSkuId, spu_id: presentSpuId })
    // A missing list counts as an empty one. Without openAddrPicker the press then ends with the
    // report.
    if (addressList?.length) this.showDeliverAddressFrom()
    else this.props.openAddrPicker?.()
  }

  private get addressText() {
    // The default stands in only for an undefined holderDesc; an empty string passed in stays
    // empty.
    const { defaultAddress: place, isFullAddress, holderDesc = '北京市 东城区' } = this.props
    const region = place?.newFullDivisionName || place?.fullDivisionName || ''
    const street = (isFullAddress && place?.address) || ''
    // The + binds before the ||, so the placeholder needs both region and street to be empty.
    // Until the address store is ready the text stays blank, as it isn't known yet that there is
    // no address.
    return region + street || (addressStore.isInited ? holderDesc : '')
  }

  private renderStock() {
    const { defaultAddress, showStock = true, hasStock = true, disabledText } = this.props
    if (!showStock || !defaultAddress?.fullDivisionName) return null
    // The reason against buying outweighs the stock: hasStock true with a disabledText still gives
    // 无货.
    const isInStock = hasStock && !disabledText
    return <Text style={[styles.text, isInStock ? styles.inStock : styles.noStock]}>{isInStock ? '有货' : '无货'}</Text>
  }

  override render() {
    // isHideDescribe empties only the notes of the row; the list for the sheet is built without a
    // look at it here.
    const notes = this.props.isHideDescribe ? [] : this.handler.getSendToDesList(this.props)
    return (
      <InfoRow label="送至" onPress={this.chooseAddress}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.text, styles.address]}>
            {this.addressText}
          </Text>
          {this.renderStock()}
        </View>
        {notes.map(({ iconText, desc }) => (
          <NoteLine key={iconText} tone="service" tag={iconText} text={desc} />
        ))}
      </InfoRow>
    )
  }
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: getPt(16), minHeight: LINE_HEIGHT },
  text: { fontSize: getPt(26), lineHeight: LINE_HEIGHT },
  address: { flexShrink: 1, color: Colors.text.titleGray },
  inStock: { color: Colors.priceRed },
  noStock: { color: Colors.text.tipsGray }
})
