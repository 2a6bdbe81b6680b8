/*
 * Shows one saved address as a card with name, masked phone, an optional default tag and the
 * place, and with an edit button at its end. It keeps no state: the owner decides whether the row
 * is checked, and the presses go back through onChoose and onEdit. The address list page passes
 * onChoose only in choose mode, so the same row serves for managing and for choosing.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { CheckBox } from '../../kit/controls/CheckBox'
import editIcon from '../../sources/icons/edit.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { DefaultAddressTag } from './AddressRow'
import { type AddressRecord, AddressType } from './addressTypes'
import { maskListPhone } from './phoneMasks'

interface AddressItemProps {
  record: AddressRecord
  /**
   * Has no visible effect without onChoose, since the check box is then left out.
   */
  isChecked: boolean
  /** Without it the row has no check box, and a press does nothing. */
  onChoose?: () => void
  onEdit: () => void
}

/** One row of the address list. */
export function AddressItem({ record, isChecked, onChoose, onEdit }: AddressItemProps) {
  // The phone goes through maskListPhone before it is drawn, so the record itself keeps the full
  // number for the form and the caller.
  const { name, phone, type, fullDivisionName, address } = record
  return (
    <TouchableOpacity style={styles.row} onPress={onChoose}>
      {onChoose && <CheckBox checked={isChecked} onSelect={onChoose} />}
      <View style={styles.lines}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={[styles.text, styles.name]}>
            {name}
          </Text>
          <Text style={styles.text}>{maskListPhone(phone)}</Text>
          {type === AddressType.DEFAULT && <DefaultAddressTag />}
        </View>
        <Text numberOfLines={2} style={styles.place}>{readable`${fullDivisionName} ${address}`}</Text>
      </View>
      <TouchableOpacity accessibilityLabel={readable`编辑${name}的地址`} hitSlop={getPt(30)} onPress={onEdit}>
        <Image source={editIcon} style={styles.edit} />
      </TouchableOpacity>
    </TouchableOpacity>
  )
}

/**
 * The name has a fixed width, not a maximum, so the phones of successive rows start at the same
 * place. A longer name is cut at one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(28),
    marginTop: getPt(16),
    marginHorizontal: getPt(24),
    padding: getPt(32),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  lines: { flex: 1, gap: getPt(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  text: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  name: { width: getPt(140), fontWeight: 'bold' },
  place: { fontSize: FontSizes.f24, lineHeight: getPt(36), color: Colors.text.contentGrayLight },
  edit: { width: getPt(40), height: getPt(40), tintColor: Colors.gray }
})
