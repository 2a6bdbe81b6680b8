import { couponUserIdentity } from '../../foundation/enums/CouponEnums'
import type { Audience } from '../../shell/identity/audience'

interface Shopper {
  isNewbie: boolean
  isPlusMember: boolean
}

/** What the shopper would have to be for an offer to new users (2) or to members (3). Nothing, when they are. */
function unmetAudience(audience: Audience, { isNewbie, isPlusMember }: Shopper) {
  const code = String(audience)
  if (code === couponUserIdentity.NO_CONSUMPTION && !isNewbie) return 'newcomer'
  if (code === couponUserIdentity.PLUS_CONSUMPTION && !isPlusMember) return 'member'
  return undefined
}

/** For a coupon that brings no words of its own: a press must not end in silence. */
const refusals = { newcomer: '该券仅限新用户专享', member: '该券仅限ZODA会员专享' }

/** What to tell a shopper who is not of a coupon's audience. Nothing, when they are. */
export function audienceRefusal(audience: Audience, ownText: string | undefined, shopper: Shopper) {
  const unmet = unmetAudience(audience, shopper)
  return unmet && (ownText || refusals[unmet])
}
