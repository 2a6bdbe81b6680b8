/*
 * Draws the address of an order and, where it may be changed, lets the shopper pick another. The
 * card keeps the choice in its state, and `addressStore.inUse` settles from it which address
 * shows. Form and address list both hand their result to `choose`; the state change redraws the
 * card, and `tell` then reports the shown address to the owner.
 */
import { observer } from 'mobx-react'
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { textOf } from '../../foundation/util/readers'
import { sameByJson } from '../../foundation/util/values'
import { pictures } from '../../settings'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { AddressRow } from '../address/AddressRow'
import { addressStore } from '../address/addressStore'
import type { ShownAddress } from '../address/OrderAddressBlock'
import { maskOrderPhone } from '../address/phoneMasks'

interface AddressCardProps {
  /** Without one the user's default address shows. */
  initialAddress?: ShownAddress | null
  canChangeAddress?: boolean
  onAddressChange?: (address: ShownAddress) => void
  style?: StyleProp<ViewStyle>
}

/**
 * Drops line-break marks from the text; if nothing is left, `--` stands in for it.
 */
const clean = (text?: string) => textOf(text).replaceAll('↵', '') || '--'

/** Where an order goes, in its detail. */
@observer
export class AddressCard extends Component<AddressCardProps, { chosen?: ShownAddress | null }> {
  /**
   * Reads the prop only once; `componentDidUpdate` brings in later changes.
   */
  override state = { chosen: this.props.initialAddress }

  /**
   * The list is fetched only when it is needed to find an address. `tell` runs here too, since an
   * address that is already known may cause no update.
   */
  override componentDidMount() {
    if (this.props.canChangeAddress && !this.props.initialAddress) addressStore.fetchList()
    this.tell()
  }

  override componentDidUpdate(before: AddressCardProps) {
    const { initialAddress } = this.props
    // Compared by content: an owner that passes an equal address in a new object must not undo the
    // shopper's choice.
    if (!sameByJson(initialAddress, before.initialAddress)) this.choose(initialAddress)
    this.tell()
  }

  private get shown() {
    return addressStore.inUse(this.state.chosen)
  }

  /**
   * Runs after mounting and after each update, so the owner may hear the same address again. While
   * the store is loading it stays silent, as the shown address may still change.
   */
  private tell() {
    if (this.props.canChangeAddress && this.shown && !addressStore.isLoading) this.props.onAddressChange?.(this.shown)
  }

  /**
   * An arrow field keeps `this` when other pages call it back.
   */
  private readonly choose = (chosen?: ShownAddress | null) => this.setState({ chosen })

  private readonly openForm = () =>
    NavigationHelper.open('AddOrEditAddressPage', { isAdd: true, onEndEditing: this.choose })

  private readonly openList = () => NavigationHelper.open('AddressManagerPage', { onSelectAddress: this.choose })

  override render() {
    const { canChangeAddress, style } = this.props
    // Draws nothing while loading, so the hint that there is no address doesn't flash up first.
    if (addressStore.isLoading) return null
    if (!this.shown)
      return (
        <TouchableOpacity style={style} onPress={this.openForm}>
          <Image source={pictures.addressStrip} style={styles.strip} />
          <Text numberOfLines={2} style={styles.none}>
            暂无默认地址
          </Text>
          <Image source={pictures.addressStrip} style={styles.strip} />
        </TouchableOpacity>
      )
    const { name, phone, fullDivisionName, address } = this.shown
    // With a fixed address the same row shows, but a tap does nothing.
    return (
      <TouchableOpacity disabled={!canChangeAddress} style={style} onPress={this.openList}>
        <AddressRow
          icon={pictures.orderAddress}
          iconSize={56}
          title={`${clean(name)}  ${maskOrderPhone(phone)}`}
          desc={`${clean(fullDivisionName)} ${clean(address)}`}
        />
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  strip: { width: '100%', height: getPt(10) },
  none: { marginLeft: getPt(30), fontSize: FontSizes.f28, lineHeight: getPt(100), color: Colors.text.titleGray }
})
