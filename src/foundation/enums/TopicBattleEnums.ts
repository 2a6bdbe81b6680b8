export const topicCampaignStatus = {
  DELETE: -1,
  DRAFT: 0,
  NOT_START: 1,
  GOING: 2,
  END: 3
} as const

/** The side that somebody took. */
export const sideEnum = {
  NOT: 0,
  PROS: 1,
  CONS: 2
} as const

/** Where the shopper stands in a battle. */
export const playerStatusEnum = {
  NOT_IN: 0,
  WIN_HAS_CHANCE: 1,
  WIN_HAS_USE_CHANCE: 2,
  LOSE: 3,
  NOT_COMMENT: 4,
  END: 5
} as const

/** The shopper's chance in the lottery. */
export const campaignChanceEnum = {
  HAS: 1,
  NOT: 0,
  USED: -1
} as const

/** Whether the shopper's side won. */
export const standInStatusEnum = {
  UNKNOWN: -1,
  LOSE: 0,
  WIN: 1
} as const

export const lotteryCampaignStatus = {
  GOING: 0,
  END: 1
} as const

/** Which side won. */
export const battleResultEnums = {
  PROS: 1,
  CONS: 2,
  BOTH: 3
} as const
