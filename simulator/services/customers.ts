import { IdentityTypes, PlusMemberType } from '../../src/foundation/enums/IdentityEnums'
import { MemberUpgradePopupType } from '../../src/foundation/enums/PlusEnums'
import type { MemberUpgradePopupInfo } from '../../src/storefront/home/MemberUpgradePopupStore'
import type { Person } from '../people'
import { clock, DAY, sample } from './world'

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
  /** Number of pieces in the cart. */
  inCart: number
  /** What purchases in the brand's other shops have earned, until the customer has read of it. */
  upgrade?: Omit<MemberUpgradePopupInfo, 'status'>
  /** Devices that the smart-home service has found and the app doesn't know yet. */
  devicesToAdd: string[]
}

const newcomer = (): Customer => ({
  hasBought: false,
  membership: IdentityTypes.NON_MEMBERS,
  coins: 0,
  coinsToday: 0,
  inCart: 0,
  devicesToAdd: []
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
          expireTime: clock.fromStart(200 * DAY),
          coins: 3680,
          coinsToday: 25,
          inCart: 6,
          devicesToAdd: ['小扫 X3 扫拖机器人']
        }
      ],
      [
        '10002',
        {
          ...newcomer(),
          hasBought: true,
          coins: 120,
          inCart: 2,
          upgrade: { type: MemberUpgradePopupType.SHOW_COIN_PLUS, amount: 5399, returnPercentage: 1, points: 54 }
        }
      ]
    ])
)

/** Whoever isn't known yet is a newcomer. The answer may be changed; a reset of the services brings back the samples. */
export function customerOf({ userId }: Person) {
  const known = customers.current.get(userId) ?? newcomer()
  customers.current.set(userId, known)
  return known
}
