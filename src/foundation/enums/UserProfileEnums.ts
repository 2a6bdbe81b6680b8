/**
 * Numbers the birthday change and the birthday field separately, 0 and 5.
 */
export const ActionType = {
  MODIFY_BIRTHDAY: 0
} as const

export const UserInfoType = {
  BIRTHDAY: 5
} as const
