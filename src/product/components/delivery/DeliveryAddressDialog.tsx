/*
 * Offers a list of addresses in a sheet, with the delivery guarantees below them and a button for
 * choosing another place. It keeps no selection of its own: the mark follows from the props, and a
 * press hands the choice to a callback and then closes the sheet. All handlers except the sheet's
 * own close go through `closingAfter`, which keeps that order in one place.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { type Id, sameId } from '../../../foundation/util/ids'
import { BaseImage } from '../../../kit/images/BaseImage'
import locationIcon from '../../../sources/icons/location.svg'
import selectedIcon from '../../../sources/icons/selected.svg'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { GuaranteeEntry } from '../../viewModels'
import { Arrow } from '../InfoRow'
import { Sheet, SheetButton } from '../Sheet'
import { Guarantees, WorryFreeBadge } from '../service/Guarantees'

/** What is shown of a delivery address. A region that was only picked has neither id nor street. */
export interface DeliveryPlace {
  id?: Id
  fullDivisionName?: string
  /**
   * Not read by the rows here, which show `fullDivisionName`.
   */
  newFullDivisionName?: string | null
  address?: string
}

/**
 * Generic, so that `onAddressChange` gives back the caller's own address type and not just the
 * fields shown here.
 */
export interface AddressChoice<Address> {
  addressList?: readonly Address[] | null
  /** The address in use. */
  defaultAddress?: DeliveryPlace | null
  /** Leaves out the notes on delivery and the guarantees. */
  isHideDescribe?: boolean
  /**
   * Also called when the pressed address is the one already in use.
   */
  onAddressChange?(address: Address): void
  /** The shopper wants another address or region. */
  openAddrPicker?(): void
  openBusinessDialog?(): void
}

/**
 * Spaces are taken out of the region but not the street: '杭州市 西湖区' and '文三路 2号' read 杭州市西湖区文三路 2号.
 * The column for the check mark is there even when empty, so the text wraps at the same width in
 * chosen and other rows.
 */
function AddressRow({ place, isChosen, onPress }: { place: DeliveryPlace; isChosen: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity role="radio" aria-checked={isChosen} style={styles.address} onPress={onPress}>
      <BaseImage source={locationIcon} size={getPt(36)} style={{ tintColor: isChosen ? Colors.brand : Colors.gray }} />
      <Text style={[styles.addressText, isChosen && styles.chosen]}>
        {place.fullDivisionName?.replace(/\s/g, '')}
        {place.address}
      </Text>
      <View style={styles.check}>{isChosen && <BaseImage source={selectedIcon} size={getPt(36)} />}</View>
    </TouchableOpacity>
  )
}

/** The shopper's addresses to choose from. It is content for `showModal`, and every press closes it. */
export function DeliveryAddressDialog<Address extends DeliveryPlace>(
  props: AddressChoice<Address> & { businessDesList: GuaranteeEntry[] }
) {
  const { addressList, defaultAddress, businessDesList, isHideDescribe } = props
  // The first address stands in only when there is no address in use. A picked region without an
  // id still counts as one, so the id is then undefined and not that of the first address.
  const selectId = (defaultAddress ?? addressList?.[0])?.id
  // Builds a press handler. A callback that was not given is skipped and the sheet still closes;
  // one that throws leaves it open.
  const closingAfter = (action?: () => void) => () => {
    action?.()
    hideModal()
  }
  return (
    <Sheet fitsContent title="配送至" onClose={() => hideModal()}>
      <ScrollView style={styles.scroller}>
        {addressList?.map((address) => (
          <AddressRow
            key={address.id}
            place={address}
            isChosen={sameId(address.id, selectId)}
            onPress={closingAfter(() => props.onAddressChange?.(address))}
          />
        ))}
        {businessDesList.length > 0 && !isHideDescribe && (
          <TouchableOpacity style={styles.services} onPress={closingAfter(props.openBusinessDialog)}>
            <View style={styles.serviceLines}>
              <WorryFreeBadge />
              <Guarantees entries={businessDesList} />
            </View>
            <Arrow />
          </TouchableOpacity>
        )}
      </ScrollView>
      <SheetButton text="选择其他配送地址" onPress={closingAfter(props.openAddrPicker)} />
    </Sheet>
  )
}

/**
 * The scrolling part has a fixed height and the button stands outside it, so a long list doesn't
 * push the button away.
 */
const styles = StyleSheet.create({
  scroller: { height: getPt(910), paddingHorizontal: getPt(32) },
  address: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), paddingVertical: getPt(26) },
  addressText: { flex: 1, fontSize: getPt(28), lineHeight: getPt(40), color: Colors.text.contentGray },
  chosen: { fontWeight: '500', color: Colors.text.titleGray },
  check: { width: getPt(36) },
  services: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(16),
    marginVertical: getPt(24),
    padding: getPt(24),
    borderRadius: getPt(16),
    backgroundColor: Colors.background
  },
  serviceLines: { flex: 1, gap: getPt(18) }
})
