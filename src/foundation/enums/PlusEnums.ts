/** The member's contact at customer service. */
export const plusCustomerService = {
  NO_QUALIFICATION: -1,
  UN_DISTRIBUT: 0,
  HAVE_BEEN_ADDED: 1,
  HAVE_NOT_ADD: 2,
  HAVE_DELETE: 3
} as const

/** Whether the popup that offers an upgrade is due. */
export const sarvoMemberUpgradeStatus = {
  NOT_NEED_SHOW: -1,
  NEED_SHOW: 0,
  HAS_SHOWN: 1
} as const

/** The page that asks for that popup. */
export const sarvoMemberPopupType = {
  HOME: 1,
  MINE: 2
} as const

/** What purchases in the brand's other shops have earned: coins, a membership or both. */
export const MemberUpgradePopupType = { SHOW_COIN_PLUS: 1, SHOW_COIN: 2, SHOW_PLUS: 3 } as const
