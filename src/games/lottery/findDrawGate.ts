import type { Id } from '../../foundation/util/ids'
import { pause } from '../../foundation/util/pause'
import { factsFor } from '../../shell/identity/audience'
import { identityStore } from '../../shell/identity/identityStore'
import type { ChanceCount } from './ChanceCount'
import { type DrawFacts, drawGate } from './drawGate'

type CampaignFacts = Omit<DrawFacts, 'isNewbie' | 'isPlusMember'>

/** So long, in milliseconds, a press waits to hear what the shopper may have got elsewhere since the last reply. */
const PATIENCE = 5000

const hear = (news: Promise<unknown>) => Promise.race([news, pause(PATIENCE)])

/**
 * How a signed-in shopper comes to a draw, by their chances and by who they are. Nothing where a service couldn't say
 * one of them: the shopper has read so by then.
 */
export async function findDrawGate(chances: ChanceCount, defId: Id, campaign: () => CampaignFacts) {
  if (!chances.isCurrent) await chances.read(defId)
  if (!chances.isCurrent) return undefined
  const facts = factsFor(campaign().targetUser)
  // Nobody is refused who has become a member meanwhile.
  if (facts.includes('membership') && identityStore.isPlusMember === false)
    await hear(identityStore.recheckMembership())
  const shopper = await identityStore.known(...facts)
  const gate = () => shopper && drawGate({ ...campaign(), ...shopper })
  // A task may have granted a chance.
  if (gate()?.way === 'buy') await hear(chances.read(defId, { silent: true }))
  return gate()
}
