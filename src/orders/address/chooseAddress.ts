import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { addressStore } from './addressStore'
import type { AddressRecord } from './addressTypes'

/**
 * Lets the shopper say where something goes. Who has no address yet adds the first one; where the addresses couldn't be
 * loaded, their list has a retry.
 */
export function chooseAddress(take: (address: AddressRecord) => void, selectedId?: number) {
  if (addressStore.isEmpty)
    NavigationHelper.open('AddOrEditAddressPage', { isAdd: true, choseAddress: true, onEndEditing: take })
  else NavigationHelper.open('AddressManagerPage', { selectedId, choseAddress: true, onSelectAddress: take })
}
