import type { Id } from '../../foundation/util/ids'
import { factsFor } from '../../shell/identity/audience'
import { identityStore } from '../../shell/identity/identityStore'
import type { ChanceCount } from './ChanceCount'
import { type DrawFacts, drawGate } from './drawGate'

type CampaignFacts = Omit<DrawFacts, 'isNewbie' | 'isPlusMember'>

/**
 * How a signed-in shopper comes to a draw, by their chances and by who they are. Nothing where a service couldn't say
 * one of them: the shopper has read so by then.
 */
export async function findDrawGate(chances: ChanceCount, defId: Id, campaign: () => CampaignFacts) {
  if (!chances.isCurrent) await chances.read(defId)
  if (!chances.isCurrent) return undefined
  const shopper = await identityStore.known(...factsFor(campaign().targetUser))
  return shopper && drawGate({ ...campaign(), ...shopper })
}
