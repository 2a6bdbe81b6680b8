import { appConf } from '../../foundation/bridge/appConf'
import type { Id } from '../../foundation/util/ids'
import { askSharer, type ShareCode, shareCodeOf } from '../../kit/poster/shareCode'

export type { ShareCode }

/** An action id, then its parameters. */
type SharedAction = Record<string, Id>

/** What opens a product's page. */
export function productAction(skuId?: Id | null, spuId?: Id | null): SharedAction {
  if (skuId) return { actionID: 102016, skuId }
  return spuId ? { actionID: 102001, spuId } : {}
}

/** The mini-program's way to an action, in the name of whoever is signed in. */
export async function prepareShareCode(action: SharedAction): Promise<ShareCode> {
  const { sharedBy = '', sharedUserId = '' } = await askSharer()
  return shareCodeOf({ sharedBy, sharedUserId, sourceChannel: appConf.sourceChannel, ...action })
}
