import { codeStore } from '../../foundation/stores/codeStore'
import type { Id } from '../../foundation/util/ids'
import { UrlUtil } from '../../foundation/util/UrlUtil'
import { ENTRY_PAGE } from '../../shell/action/miniProgramPaths'
import { loginStore } from '../../shell/login/loginStore'

const MINI_PROGRAM_TYPE = 1
const CODE_SIDE = 318

/** The `source` of a content that was opened by a share. */
export const FROM_SHARE = 3

/** What the entrance is told, in this order. A field without a value is left out. */
export type ShareScene = Record<string, Id | null | undefined>

export interface ShareCode {
  sharePath: string
  /** By this key `codeStore` fetches and holds the picture of the code. */
  codeKey: string
}

export type Sharer = { sharedBy?: Id; sharedUserId?: Id }

/** Whoever is signed in now. A visitor has neither field. */
export async function askSharer(): Promise<Sharer> {
  const answer = await loginStore.checkLogin({ quiet: true })
  return answer?.isLogin ? { sharedBy: answer.userInfo.userCode, sharedUserId: answer.userInfo.userId } : {}
}

/** The two ways into the mini-program: the path of a card, and the code on a poster. */
export function shareCodeOf(fields: ShareScene): ShareCode {
  const given = Object.entries(fields).filter(([, value]) => value != null)
  const scene = codeStore.createScene(Object.fromEntries(given.map(([name, value]) => [name, UrlUtil.encode(value)])))
  return {
    sharePath: `${ENTRY_PAGE}?${scene}`,
    codeKey: codeStore.createMiniCodeKey(MINI_PROGRAM_TYPE, ENTRY_PAGE, scene, CODE_SIDE, CODE_SIDE)
  }
}
