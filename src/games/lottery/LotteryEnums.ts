export const prizeTypeConfig = {
  NOTHING: 0,
  COUPON: 2,
  /** One more draw. */
  PRIZE_OPPORTUNITY: 4,
  SYSTEM_POINTS: 5,
  REDEEN_CODE: 6
} as const

/** Who may draw. */
export const userIdentityConfig = { UNKNOWN: -100, ALL: 1, NO_CONSUMPTION: 2, PLUS_CONSUMPTION: 3 } as const

/** The turntable works its state out from the server's time. */
export const campaignStatusConfig = { UN_START: 0, IN_PROGRESS: 1, END: 2 } as const

/** The egg machine takes its state from the service. `LOWER`: taken down. */
export const eggCampaignStatusConfig = { DRAFT: 0, UN_START: 1, IN_PROGRESS: 2, LOWER: 3, END: 4 } as const

/** The reply code of a draw when no prize is left. */
export const PRIZES_EXHAUSTED = 1200
