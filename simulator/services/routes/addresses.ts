/*
 * Lists, adds, changes and removes the addresses of a signed-in shopper, translating between the
 * stored record and the shop's format on the way in and out. The tree of regions is open to
 * visitors too.
 */
import { AddressStatus, AddressType, type ServerAddress } from '../../../src/orders/address/addressTypes'
import { portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { divisionTree, regionNameOf } from '../samples/divisions'
import { type Address, addAddress, addressesOf, changeAddress, removeAddress } from '../shop/addresses'

const toWire = ({ isDefault, ...address }: Address): ServerAddress => ({
  ...address,
  newFullDivisionName: regionNameOf(address.divisionCode) ?? '',
  type: isDefault ? AddressType.DEFAULT : AddressType.OTHER,
  status: AddressStatus.IN_USE
})

/**
 * Checks before anything is stored: an empty name, phone or address is refused, and so is a
 * division code without a region.
 */
function fromWire({ name, phone, divisionCode, address, type }: ServerAddress) {
  const fullDivisionName = regionNameOf(divisionCode)
  if (!name || !phone || !address) throw new Refusal('收货信息不完整')
  if (!fullDivisionName) throw new Refusal('所在地区不存在')
  return { name, phone, divisionCode, fullDivisionName, address, isDefault: type === AddressType.DEFAULT }
}

/**
 * Removal comes through the same endpoint, marked by its status. It needs only the id, so it skips
 * the checks of fromWire.
 */
function edit(request: ServiceRequest) {
  const { body } = request
  if (body.status === AddressStatus.DELETED) removeAddress(signedIn(request), body.id)
  else changeAddress(signedIn(request), body.id, fromWire(body))
  return succeed(true)
}

export const routes: Route[] = [
  serve(portable.ADDRESS_LIST_MS, (request) => succeed(addressesOf(signedIn(request)).map(toWire))),
  serve(portable.ADD_ADDRESS_MS, (request) => succeed(toWire(addAddress(signedIn(request), fromWire(request.body))))),
  serve(portable.EDIT_ADDRESS_MS, edit),
  serve(portable.ADDRESS_LIST_TREE_MS, () => succeed(divisionTree).mobBaseRes)
]
