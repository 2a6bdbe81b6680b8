/*
 * Decides who gets to see a widget or a popup, by audience key and by login. Audience keys map to
 * lists of identity numbers built once at load, and both checks are static and keep no state.
 */
import { IdentityTypes } from '../../foundation/enums/IdentityEnums'

export const VisibleIslogin = { HAS_LOGIN: 1, DONT_LOGIN: 2 } as const

const VisibleIdentityTypesKeys = { NEW_KEY: 0, NON_PLUS_KEY: 1, PLUS_KEY: 2, ALL: 100 } as const

const { VISITOR, NEW, INVALIDATED_PLUS, TOBE_PLUS, NON_MEMBERS, TOVRA_MEMBER, ZODA, PRE_PLUS } = IdentityTypes

const audiences = new Map<string, number[]>([
  [String(VisibleIdentityTypesKeys.NEW_KEY), [NEW, VISITOR]],
  [String(VisibleIdentityTypesKeys.NON_PLUS_KEY), [VISITOR, INVALIDATED_PLUS, TOBE_PLUS, NON_MEMBERS, TOVRA_MEMBER]],
  [String(VisibleIdentityTypesKeys.PLUS_KEY), [ZODA, PRE_PLUS]],
  [String(VisibleIdentityTypesKeys.ALL), Object.values(IdentityTypes)]
])

/** For whom a widget or a popup is meant. */
export class WidgetVisibleHandler {
  /** Without a key everybody sees it, with an unknown one nobody. */
  static getWidgetVisible(key?: string, newbieType?: number, plusMemberType?: number) {
    // The key "0" is a non-empty text, so it passes this line and is looked up.
    if (!key) return true
    // One matching identity is enough, whichever of the two arguments brings it.
    return audiences.get(key)?.some((identity) => identity === newbieType || identity === plusMemberType) ?? false
  }

  static getWidgetHasNeedLoginIsShow(isLogin: boolean, loginType: number = VisibleIslogin.DONT_LOGIN) {
    return loginType === VisibleIslogin.DONT_LOGIN || (loginType === VisibleIslogin.HAS_LOGIN && isLogin)
  }
}
