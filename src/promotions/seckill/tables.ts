/**
 * Holds the numbers by which the seckill code tells tabs, campaign states, buttons and audiences
 * apart; `as const` keeps them as literal types.
 */
export const secKillTabType = { SECKILL_DETAIL: 0, SECKILL_STRATEGY: 1 } as const

export const actStatus = { NO_BEGIN: 0, BEGIN: 1, END: 2 } as const

export const buttonType = {
  ONLY_NEW: 0,
  ONLY_MEMBER: 1,
  WILL_BEGIN: 2,
  BUY: 3,
  SELLOUT: 4,
  UN_PAY: 5,
  END: 6
} as const

/** Whom a campaign is for. */
export const userTag = { ALL_USER: 1, NEW_USER: 2, MEMBER: 3 } as const
