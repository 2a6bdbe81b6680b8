import { StringUtil } from '../../foundation/util/StringUtil'
import { type AddressRecord, AddressType, type NewAddress } from './addressTypes'

/** What stands in the address form. */
export interface AddressDraft {
  name: string
  phone: string
  address: string
  divisionCode: string
  /** The region's name. */
  divisionDetail: string
  isDefault: boolean
  /** The region line was pressed, and no other region has been chosen since. */
  isChooseArea: boolean
}

export const draftOf = (record?: AddressRecord | null): AddressDraft => ({
  name: record?.name ?? '',
  phone: record?.phone ?? '',
  address: record?.address ?? '',
  divisionCode: record?.divisionCode ?? '',
  divisionDetail: record?.fullDivisionName ?? '',
  isDefault: record?.type === AddressType.DEFAULT,
  isChooseArea: false
})

/** Without emoji, also those of a field that hasn't been left yet. */
export const toNewAddress = (draft: AddressDraft): NewAddress => ({
  name: StringUtil.removeEmoji(draft.name),
  phone: StringUtil.removeEmoji(draft.phone),
  divisionCode: draft.divisionCode,
  fullDivisionName: draft.divisionDetail,
  address: StringUtil.removeEmoji(draft.address),
  type: draft.isDefault ? AddressType.DEFAULT : AddressType.OTHER
})

export function canSave(draft: AddressDraft) {
  const { name, phone, address, divisionCode } = toNewAddress(draft)
  return [name, phone, address, divisionCode].every((text) => text.trim() !== '')
}

/** Whether leaving would lose something. The default switch doesn't count. */
export function hasChanges(draft: AddressDraft, record?: AddressRecord | null) {
  const saved = draftOf(record)
  const isRetyped = (['name', 'phone', 'address'] as const).some((field) => draft[field] !== saved[field])
  return isRetyped || (!draft.isChooseArea && draft.divisionCode !== saved.divisionCode)
}
