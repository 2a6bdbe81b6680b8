import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { DAY, HOUR } from '../world'
import { type GroupOffer, groupOffers } from './groupOffers'

/** A group that the sample member has opened, and how far her order in it has got. */
export interface GroupOrderSample {
  groupId: number
  offer: GroupOffer
  age: number
  /** Those who have come after her. */
  others: number
  /** One of orderStatusTypes. */
  reached: number
}

const { dehumidifier, humidifierForFive, wallPanel, smartScreen, fan, coffeeMachine } = groupOffers

export const groupOrderSamples: GroupOrderSample[] = [
  { groupId: 8201, offer: dehumidifier, age: 0, others: 0, reached: status.ORDER_WAIT_PAY },
  { groupId: 8202, offer: humidifierForFive, age: 2 * HOUR, others: 2, reached: status.ORDER_WAIT_DELIVERY },
  { groupId: 8203, offer: wallPanel, age: 20 * HOUR, others: 7, reached: status.ORDER_WAIT_DELIVERY },
  { groupId: 8204, offer: smartScreen, age: 2 * DAY, others: 1, reached: status.ORDER_CLOSE },
  { groupId: 8205, offer: fan, age: 3 * DAY, others: 2, reached: status.ORDER_WAIT_CONFIRM },
  { groupId: 8206, offer: coffeeMachine, age: 8 * DAY, others: 4, reached: status.ORDER_CLOSE }
]
