/*
 * Serves the membership grades, which are the same for all, and the signed-in shopper's own growth
 * and paged growth ledger.
 */
import { api } from '../catalog'
import { type Route, serve, signedIn, succeed, succeedWithPage } from '../route'
import { grades, growthLedgerOf, growthOf } from '../shop/growth'

export const routes: Route[] = [
  serve(api.GET_MEMBER_RIGHTS, (request) => succeed(growthOf(signedIn(request)))),
  serve(api.GET_MEMBER_GRADE, () => succeed(grades)),
  serve(api.GET_RROWTH_VALUE, (request) =>
    succeedWithPage(growthLedgerOf(signedIn(request)), request, { page: 'page' })
  )
]
