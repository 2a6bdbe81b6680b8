import { identityStore } from '../../shell/identity/identityStore'
import { userIdentityConfig } from './LotteryEnums'

/** Brings up to date what decides whether the shopper belongs to a campaign's audience. */
export async function refreshAudience(targetUser?: number, force = false) {
  if (targetUser === userIdentityConfig.NO_CONSUMPTION) await identityStore.getNewbieType()
  if (targetUser === userIdentityConfig.PLUS_CONSUMPTION) await identityStore.getPlusMemberType(force)
}
