/*
 * Answers two points calls for the signed-in customer: one for a balance, one for the entries
 * behind it. The query's pointsType picks the account for both, so '2' reads the unlimited balance
 * and a missing value falls through to the coins. The entries go through pageOf and leave with the
 * simulated clock's time beside them.
 */
import type { PointsEntry } from '../../../src/membership/coins/points'
import { api } from '../catalog'
import { pageOf, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { coinsOf, ledgerOf } from '../shop/coins'
import { balanceEntriesOf, balanceOf, movements } from '../shop/unlimitedBalance'
import { clock } from '../world'

/** Any other account is that of the coins. */
const isUnlimited = ({ query }: ServiceRequest) => query.pointsType === '2'

/** A type that is neither income nor spending asks for both. */
function coinEntries(request: ServiceRequest): PointsEntry[] {
  const type = Number(request.query.type)
  // A missing type becomes NaN, equals neither movement, and so lets both directions through.
  const isOneWay = type === movements.income || type === movements.spending
  // The sign of the points is compared with the type itself, so an entry of -30 matches a type of
  // -1.
  return ledgerOf(signedIn(request))
    .filter(({ points }) => !isOneWay || Math.sign(points) === type)
    .map(({ name, date, points, orderCode }) => ({ name, date, points, orderId: orderCode }))
}

/**
 * Here the type must match exactly: without one, NaN equals nothing and the list is empty.
 */
const unlimitedEntries = (request: ServiceRequest): PointsEntry[] =>
  balanceEntriesOf(signedIn(request)).filter(({ type }) => type === Number(request.query.type))

export const routes: Route[] = [
  serve(api.MEMBER_GET_POINTS_BALANCE, (request) =>
    succeed((isUnlimited(request) ? balanceOf : coinsOf)(signedIn(request)))
  ),
  serve(api.MEMBER_GET_POINTS_DETAIL, (request) => {
    const entries = isUnlimited(request) ? unlimitedEntries(request) : coinEntries(request)
    return succeed(pageOf(entries, request), { currentTime: clock.now() })
  })
]
