/*
 * Tells the app who the signed-in shopper is as a member: status, grade, coins and whether they
 * have bought before. It also answers the popup query, where the popup type chooses between a
 * birthday greeting and a membership upgrade. Membership data comes from the customer record and
 * the coins from their own ledger functions, so the base info joins several sources.
 */
import { sarvoMemberPopupType, sarvoMemberUpgradeStatus as status } from '../../../src/foundation/enums/PlusEnums'
import { portable } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { BIRTHDAY_GIFT_LAYOUT, takeBirthdayGreeting } from '../shop/birthdays'
import { coinsEarnedToday, coinsOf } from '../shop/coins'
import { customerOf } from '../shop/customers'

function membership(request: ServiceRequest) {
  const user = signedIn(request)
  const { nickName, headImg } = user
  const { membership, grade, expireTime } = customerOf(user)
  return succeed({
    status: membership,
    grade,
    expireTime,
    points: coinsOf(user),
    getPointsToday: coinsEarnedToday(user),
    nickName,
    headImg
  })
}

/** Due until the shopper has read it once. */
function membershipUpgrade(request: ServiceRequest) {
  const user = signedIn(request)
  const { upgrade } = customerOf(user)
  // The status stands after the spread so that it replaces any the upgrade record has. Without an
  // upgrade the answer is still a full record, with type 0 and nothing to show.
  return succeed(upgrade ? { ...upgrade, status: status.NEED_SHOW } : { type: 0, status: status.NOT_NEED_SHOW })
}

function birthdayGreeting(request: ServiceRequest) {
  // The answer to this one call decides the status; the layout is sent in both cases.
  const isDue = takeBirthdayGreeting(signedIn(request))
  return succeed({ type: 0, status: isDue ? status.NEED_SHOW : status.NOT_NEED_SHOW, layoutId: BIRTHDAY_GIFT_LAYOUT })
}

export const routes: Route[] = [
  serve(portable.QUERY_SAR_VO_MEMBER_POPUPS, (request) =>
    Number(request.query.popupType) === sarvoMemberPopupType.MINE
      ? birthdayGreeting(request)
      : membershipUpgrade(request)
  ),
  serve(portable.GET_MEMBERSHIP_BASE_INFO, membership),
  serve(portable.USER_TAG_LIST_QUERY, (request) => succeed(customerOf(signedIn(request)).hasBought))
]
