/*
 * Shows the delivery address on an order form and lets the shopper change it. Rendering asks
 * addressStore which address is in use, then draws a full row, a low row, or a box that invites
 * adding or choosing one. A press goes through choose to chooseAddress, which receives
 * updateShowAddress as its callback. The block doesn't store the new address itself: it tells the
 * owner, who passes it back as initialAddress.
 */
import { observer } from 'mobx-react'
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StringUtil } from '../../foundation/util/StringUtil'
import { sameByJson } from '../../foundation/util/values'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import add from '../../sources/icons/add-circle.svg'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import { AddressRow, COMPACT_HEIGHT, IconDescRow } from './AddressRow'
import { addressStore } from './addressStore'
import { type AddressRecord, AddressType } from './addressTypes'
import { chooseAddress } from './chooseAddress'
import { maskBlockPhone } from './phoneMasks'

/** An order's own address has no id and no type. */
export type ShownAddress = Partial<AddressRecord>

interface OrderAddressBlockProps {
  /** The address in use. Without it the user's default address shows. */
  initialAddress?: ShownAddress | null
  /**
   * Without it a shown address can't be pressed, and updateShowAddress reports nothing.
   */
  canChangeAddress?: boolean
  onAddressChange?: (address: AddressRecord) => void
  /** One low line, without name and phone. */
  isMini?: boolean
  /** The order exists already: its balance is being paid. */
  hasOrderCode?: boolean
  /** The address of that order, which can't be changed any more. */
  preSaleAddress?: string | null
  /**
   * Drawn in the full form only; the low row has no place for it.
   */
  tips?: string
  style?: StyleProp<ViewStyle>
}

/**
 * Missing text, or text that is empty after filterSpace, becomes two dashes, so the line never
 * looks blank.
 */
const trimmed = (text?: string | null) => StringUtil.filterSpace(text ?? '') || '--'

/** Where an order goes, at the top of its form. It leads to the choice of another address, or to adding the first. */
@observer
export class OrderAddressBlock extends Component<OrderAddressBlockProps> {
  /**
   * An arrow function, since it is handed on as a bare callback and still needs this. The new
   * address is compared with initialAddress, so choosing the one that the order already has
   * doesn't trigger onAddressChange again.
   */
  readonly updateShowAddress = (address: AddressRecord) => {
    const { canChangeAddress, initialAddress, onAddressChange } = this.props
    if (canChangeAddress && !sameByJson(address, initialAddress)) onAddressChange?.(address)
  }

  /**
   * The id lets the choice start from the address on show. The add box has none to pass.
   */
  private choose(selectedId?: number) {
    reportClick(categoryConf.SETTLE_ADDRESS)
    chooseAddress(this.updateShowAddress, selectedId)
  }

  override render() {
    const { initialAddress, canChangeAddress, isMini, hasOrderCode, preSaleAddress, tips, style } = this.props
    const shown = addressStore.inUse(initialAddress)
    // An order that exists already is not offered the add box. With no address to show, its row
    // appears with dashes instead: the name as "--" and the description as "-- --".
    if (!shown && !hasOrderCode) return this.renderAddBox()

    const { id, name, phone, type, fullDivisionName, address } = shown ?? {}
    // Takes both an existing order and a non-empty address. With either one missing,
    // canChangeAddress alone decides whether the block can be pressed.
    const fixedAddress = hasOrderCode && preSaleAddress
    const canChoose = canChangeAddress && !fixedAddress
    const desc = `${trimmed(fullDivisionName)} ${trimmed(address)}`
    // In the low row the fixed address replaces the description that is built from the address in
    // use.
    const content = isMini ? (
      <IconDescRow icon={pictures.orderAddress} desc={fixedAddress || desc} />
    ) : (
      <View style={styles.full}>
        <AddressRow
          type="address"
          icon={pictures.orderAddress}
          iconSize={56}
          title={name || '--'}
          phone={maskBlockPhone(phone)}
          isDefault={type === AddressType.DEFAULT}
          desc={desc}
          tips={tips}
        />
        {canChoose && <Image source={arrow} style={styles.arrow} />}
      </View>
    )
    // The same canChoose governs the arrow and the press, so an arrow doesn't appear on a block
    // that can't be pressed.
    return (
      <TouchableOpacity disabled={!canChoose} style={[styles.block, style]} onPress={() => this.choose(id)}>
        {content}
      </TouchableOpacity>
    )
  }

  private renderAddBox() {
    // The low style comes after addBox in the list, so its height of 116 wins over 148. The
    // caller's style comes last and can override both.
    const { isMini, style } = this.props
    return (
      <TouchableOpacity
        style={[styles.block, styles.addBox, isMini && styles.low, style]}
        onPress={() => this.choose()}
      >
        <Image source={add} style={styles.addIcon} />
        <Text numberOfLines={2} style={styles.addText}>
          {addressStore.isEmpty ? '添加收货地址' : '选择收货地址'}
        </Text>
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  block: { backgroundColor: Colors.white },
  full: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: getPt(12),
    paddingVertical: getPt(32),
    paddingHorizontal: getPt(24)
  },
  arrow: { width: getPt(28), height: getPt(28) },
  addBox: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(12), height: getPt(148) },
  low: { height: COMPACT_HEIGHT },
  addIcon: { width: getPt(40), height: getPt(40), tintColor: Colors.brand },
  addText: { fontSize: FontSizes.f28, color: Colors.brand }
})
