import { actionBound, observableRef } from 'mobx'
import { addressStore } from '../../orders/address/addressStore'
import type { AddressRecord, DivisionItem } from '../../orders/address/addressTypes'

/** A saved address, or a region that was only picked and has neither id nor street. */
export type DeliveryTarget = Partial<AddressRecord>

/** Where the goods of a page would go. */
export class DeliveryChoice {
  @observableRef private accessor chosen: DeliveryTarget | null = null

  get current(): DeliveryTarget | null {
    return addressStore.inUse(this.chosen)
  }

  @actionBound choose(target: DeliveryTarget) {
    this.chosen = target
  }

  /** From province, city and district. The district of the present address changes nothing. */
  chooseRegion(levels: DivisionItem[]) {
    const divisionCode = levels.at(-1)?.divisionCode
    if (!divisionCode || divisionCode === this.current?.divisionCode) return
    this.choose({ fullDivisionName: levels.map(({ divisionName }) => `${divisionName} `).join(''), divisionCode })
  }
}
