import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { Flat } from '../../foundation/net/results'

/** How many coupons of each kind the user holds, by the kind's id. -1: none, and they have run out. */
export type HeldCoupons = Record<string, number>

declare global {
  interface ApiResults {
    GET_RECEIVED_LIST: Flat<HeldCoupons | null>
  }
}

/** `defIds` are joined with commas. */
export const fetchHeldCoupons = (defIds: string | null) =>
  outcomeOf(httpClient.get(ApiCatalog.GET_RECEIVED_LIST, { defIds }))
