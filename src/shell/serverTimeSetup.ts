/*
 * Gives TimeUtil a request for the server's timestamp as its source of time, and turns a failed
 * request into a rejected promise.
 */
import { ApiCatalog } from '../foundation/net/ApiCatalog'
import { httpClient } from '../foundation/net/httpClient'
import { outcomeOf } from '../foundation/net/outcome'
import type { RequestOptions } from '../foundation/types'
import { TimeUtil } from '../foundation/util/TimeUtil'

declare global {
  interface ApiResults {
    GET_TIMESTAMP: number
  }
}

async function askServer(options?: RequestOptions) {
  const { ok, result, error } = await outcomeOf(httpClient.get(ApiCatalog.GET_TIMESTAMP, null, options))
  // Thrown again, so that a failure isn't answered as if it were a timestamp.
  if (!ok) throw error
  return result
}

/** Countdowns follow the server's clock, not the phone's. */
export const serverTimeSetup = { init: () => TimeUtil.injectTimestampFunc(askServer) }
