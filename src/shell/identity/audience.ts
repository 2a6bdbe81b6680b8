import { couponUserIdentity } from '../../foundation/enums/CouponEnums'
import type { IdentityFact } from './identityStore'

/** Whom an offer is for, in one code for all: coupons send it as a text, groups, seckills and lotteries as a number. */
export type Audience = string | number | null | undefined

const deciding: Partial<Record<string, IdentityFact>> = {
  [couponUserIdentity.NO_CONSUMPTION]: 'newbie',
  [couponUserIdentity.PLUS_CONSUMPTION]: 'membership'
}

/** What `identityStore.known` has to tell about a shopper before an offer to this audience is theirs, or refused. */
export function factsFor(audience: Audience) {
  const fact = deciding[String(audience)]
  return fact ? [fact] : []
}
