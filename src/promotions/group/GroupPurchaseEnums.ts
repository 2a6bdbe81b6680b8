/** `YIFEN` is the group for one cent, whose members take part in a lottery. */
export const groupTypes = { COMMON: '01', SUPER: '02', YIFEN: '03' } as const

/** Whom a campaign is for, and who may open a group in it. */
export const audiences = { ANYONE: 1, NEWCOMERS: 2, MEMBERS: 3 } as const

export const groupPurchaseStatusType = {
  FAIL: 'FAIL',
  SUCCESS: 'SUCCESS',
  GOING_ON: 'GOING_ON',
  /** The group opens once its opener has paid. */
  WAIT_PAY: 'WAIT_PAY'
} as const

type StatusType = keyof typeof groupPurchaseStatusType

/** By the service's code. */
export const groupPurchaseStatus: Record<number, { type: StatusType } | undefined> = {
  [-1]: { type: 'FAIL' },
  0: { type: 'GOING_ON' },
  1: { type: 'SUCCESS' },
  2: { type: 'WAIT_PAY' }
}

export const GroupPurchaseEnums = {
  groupPurchaseStatusType,
  groupPurchaseStatus,
  groupTypes: { COMMON: groupTypes.COMMON, SUPER: groupTypes.SUPER, '1_FEN': groupTypes.YIFEN }
} as const
