import { outcomeOf } from '../../foundation/net/outcome'
import type { ServerReply } from '../../foundation/types'

/** The result of a call, for a load in which a refusal and a reply that can't be shaped end alike: both throw. */
export async function resultOf<Reply extends ServerReply>(call: Promise<Reply | null | undefined>) {
  const outcome = await outcomeOf(call)
  if (!outcome.ok) throw '数据错误'
  return outcome.result
}
