import { platformDetector } from '../../foundation/bridge/platformDetector'
import type { AddressRecord, ServerAddress } from './addressTypes'

/** As a selected id: nothing is chosen, and the first address doesn't stand in. */
const NOTHING_CHOSEN = -100

export function toRecord(sent: ServerAddress): AddressRecord {
  const { id, name, phone, newFullDivisionName, address, divisionCode, status, type } = sent
  const fullDivisionName = newFullDivisionName || sent.fullDivisionName
  return { id, name, phone, fullDivisionName, newFullDivisionName, address, divisionCode, status, type }
}

/** Turns the service's addresses into the shop's records, and marks a chosen one. */
export class AddressListSelectHandler {
  readonly logicObj = { addressList: [] as ServerAddress[] }
  readonly uiObj = { addressList: [] as AddressRecord[] }
  private selectId?: number | string

  getInitData(list?: ServerAddress[] | null, selectedId?: number | string) {
    if (!list?.length) return []
    this.logicObj.addressList = list
    this.uiObj.addressList = list.map(toRecord)
    if (selectedId) this.setSelectId(selectedId)
    return this.uiObj.addressList
  }

  /** Earlier marks stay. */
  setSelectId(id: number | string) {
    this.selectId = id
    const { addressList } = this.uiObj
    const standIn = Number(id) === NOTHING_CHOSEN ? undefined : addressList[0]
    const chosen = addressList.find((record) => record.id === Number(id)) ?? standIn
    if (chosen) chosen.selectType = true
  }

  getSelectId() {
    return this.selectId
  }

  /** The mini-program hands a record to its form inside a page address. */
  getEditAddressData(id: number) {
    const record = this.getSelectAddressData(id)
    const { platform, platformType } = platformDetector
    return record && platform === platformType.MINI ? encodeURIComponent(JSON.stringify(record)) : record
  }

  getSelectAddressData(id: number) {
    return this.logicObj.addressList.find((record) => record.id === id)
  }
}
