import { IdentityTypes, PlusMemberType } from '../../../src/foundation/enums/IdentityEnums'
import { MemberUpgradePopupType } from '../../../src/foundation/enums/PlusEnums'
import type { MemberUpgradePopupInfo } from '../../../src/storefront/home/MemberUpgradePopupStore'
import { people } from '../../people'
import { clock, DAY, sample, whenTimePasses } from '../world'

export interface Who {
  userId: string
}

/** The people who can sign in, by what they are to the shop. */
export const shoppers = {
  member: { userId: '10001' },
  regular: { userId: '10002' },
  newcomer: { userId: '10003' }
} satisfies Record<string, Who>

/** What a service keeps for each customer of a world: `const wishesOf = perCustomer((): Wish[] => [])`. */
export function perCustomer<Data>(make: (who: Who) => Data) {
  const held = sample(() => new Map<string, Data>())
  return ({ userId }: Who) => {
    if (!held.current.has(userId)) held.current.set(userId, make({ userId }))
    return held.current.get(userId) as Data
  }
}

export interface Customer {
  /** Has paid an order. */
  hasBought: boolean
  /** One of IdentityTypes. */
  membership: number
  /** One of PlusMemberType, for members. */
  grade?: number
  /** End of the membership. */
  expireTime?: number
  /** What purchases in the brand's other shops have earned, until the customer has read of it. */
  upgrade?: Omit<MemberUpgradePopupInfo, 'status'>
  /** Devices that the smart-home service has found and the app doesn't know yet. */
  devicesToAdd: string[]
}

export const customerOf = perCustomer(({ userId }): Customer => {
  const newcomer = { hasBought: false, membership: IdentityTypes.NON_MEMBERS, devicesToAdd: [] }
  const samples: Record<string, Partial<Customer>> = {
    [shoppers.member.userId]: {
      hasBought: true,
      membership: IdentityTypes.ZODA,
      grade: PlusMemberType.YEAR_CARD_PLUS_MEMBER,
      expireTime: clock.fromStart(200 * DAY),
      devicesToAdd: ['小扫 X3 扫拖机器人']
    },
    [shoppers.regular.userId]: {
      hasBought: true,
      upgrade: { type: MemberUpgradePopupType.SHOW_COIN_PLUS, amount: 5399, returnPercentage: 1, points: 54 }
    }
  }
  return { ...newcomer, ...samples[userId] }
})

export const isMember = (who?: Who) => who !== undefined && customerOf(who).membership === IdentityTypes.ZODA

/** A membership that still runs is made longer. */
export function grantMembership(who: Who, days = 365, grade: number = PlusMemberType.YEAR_CARD_PLUS_MEMBER) {
  const customer = customerOf(who)
  const expireTime = Math.max(customer.expireTime ?? 0, clock.now()) + days * DAY
  Object.assign(customer, { membership: IdentityTypes.ZODA, grade, expireTime })
}

whenTimePasses((now) => {
  for (const customer of people.filter(isMember).map(customerOf))
    if (now >= (customer.expireTime ?? Infinity)) customer.membership = IdentityTypes.INVALIDATED_PLUS
})
