import { appConf } from '../../foundation/bridge/appConf'
import { codeStore } from '../../foundation/stores/codeStore'
import type { Id } from '../../foundation/util/ids'
import { loginStore } from '../../shell/login/loginStore'

/** The mini-program's entrance. Shares name it without the leading "/". */
const ENTRY_PAGE = 'pages/entryPage/entryPage'
const MINI_PROGRAM_TYPE = 1
const CODE_SIDE = 318

/** An action id, then its parameters. */
type SharedAction = Record<string, Id>

export interface ShareCode {
  sharePath: string
  /** Under which `codeStore` fetches and holds the picture of the code. */
  codeKey: string
}

/** What opens a product's page. */
export function productAction(skuId?: Id | null, spuId?: Id | null): SharedAction {
  if (skuId) return { actionID: 102016, skuId }
  return spuId ? { actionID: 102001, spuId } : {}
}

/** The mini-program's way to an action, in the name of whoever is signed in. */
export async function prepareShareCode(action: SharedAction): Promise<ShareCode> {
  const answer = await loginStore.checkLogin({ quiet: true })
  const sharer = answer?.isLogin ? answer.userInfo : undefined
  const scene = codeStore.createScene({
    sharedBy: sharer?.userCode ?? '',
    sharedUserId: sharer?.userId ?? '',
    sourceChannel: appConf.sourceChannel,
    ...action
  })
  return {
    sharePath: `${ENTRY_PAGE}?${scene}`,
    codeKey: codeStore.createMiniCodeKey(MINI_PROGRAM_TYPE, ENTRY_PAGE, scene, CODE_SIDE, CODE_SIDE)
  }
}
