export const portParams = {
  /** Asks for the reminder of the daily sign-in. */
  trigger: 1,
  /** Asks for the sign-in page. */
  signType: 2,
  /** Whether the reminder is on. */
  settingType: { NOT_SET: -1, SET_UP: 1 }
} as const

/** What a day of the sign-in rewards. Some days give two things. */
export const signDayType = {
  COMMON: 1,
  DOUBLE: 2,
  SEVEN: 3,
  LOTTERY: 4,
  SEVEN_LOTTERY: 5,
  DOUBLE_LOTTERY: 6
} as const
