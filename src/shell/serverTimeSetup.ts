import { ApiCatalog } from '../foundation/net/ApiCatalog'
import { httpClient } from '../foundation/net/httpClient'
import type { ServerReply } from '../foundation/types'
import { TimeUtil } from '../foundation/util/TimeUtil'

async function askServer() {
  const reply = await httpClient.get<ServerReply<number>>(ApiCatalog.GET_TIMESTAMP)
  if (reply?.mobBaseRes?.code !== 100) throw reply
  return reply.mobBaseRes.result
}

/** Countdowns follow the server's clock, not the phone's. */
export const serverTimeSetup = { init: () => TimeUtil.injectTimestampFunc(askServer) }
