import type { Id } from '../../foundation/util/ids'
import { pause } from '../../foundation/util/pause'
import { factsFor } from '../../shell/identity/audience'
import { identityStore } from '../../shell/identity/identityStore'
import type { ChanceCount } from './ChanceCount'
import { type DrawFacts, drawGate } from './drawGate'

type CampaignFacts = Omit<DrawFacts, 'isNewbie' | 'isPlusMember'>

/** A task may have granted a chance since the last count. So long, in milliseconds, the question for coins waits for it. */
const PATIENCE = 5000

/**
 * How a signed-in shopper comes to a draw, by their chances and by who they are. Nothing where a service couldn't say
 * one of them: the shopper has read so by then.
 */
export async function findDrawGate(chances: ChanceCount, defId: Id, campaign: () => CampaignFacts) {
  if (!chances.isCurrent) await chances.read(defId)
  if (!chances.isCurrent) return undefined
  const shopper = await identityStore.known(...factsFor(campaign().targetUser))
  const gate = () => shopper && drawGate({ ...campaign(), ...shopper })
  if (gate()?.way === 'buy') await Promise.race([chances.read(defId, { silent: true }), pause(PATIENCE)])
  return gate()
}
