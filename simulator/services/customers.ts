import { IdentityTypes, PlusMemberType } from '../../src/foundation/enums/IdentityEnums'
import type { Person } from '../people'
import { sample } from './route'

/** What the shop knows about one customer. Buying, joining and collecting coins change it. */
export interface Customer {
  hasBought: boolean
  /** One of IdentityTypes. */
  membership: number
  /** One of PlusMemberType, for members. */
  grade?: number
  /** End of the membership, milliseconds since the epoch. */
  expireTime?: number
  coins: number
  coinsToday: number
}

const DAY = 24 * 60 * 60 * 1000

const newcomer = (): Customer => ({
  hasBought: false,
  membership: IdentityTypes.NON_MEMBERS,
  coins: 0,
  coinsToday: 0
})

const customers = sample(
  () =>
    new Map<string, Customer>([
      [
        '10001',
        {
          hasBought: true,
          membership: IdentityTypes.ZODA,
          grade: PlusMemberType.YEAR_CARD_PLUS_MEMBER,
          expireTime: Date.now() + 200 * DAY,
          coins: 3680,
          coinsToday: 25
        }
      ],
      ['10002', { ...newcomer(), hasBought: true, coins: 120 }]
    ])
)

/** Whoever isn't known yet is a newcomer. The answer may be changed; a reset of the services brings back the samples. */
export function customerOf({ userId }: Person) {
  const known = customers.current.get(userId) ?? newcomer()
  customers.current.set(userId, known)
  return known
}
