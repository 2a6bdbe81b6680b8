/** How the proof of a user's name stands. */
export const statusConf = { UNKNOWN: '-100', APPROVED: 1, APPROVING: 2, REJECTED: 3 } as const

/** One of `statusConf`, or whatever else the service has sent. */
export type AuthenticationStatus = number | string

export const idTypeConf = { UNKNOWN: '-100', IDCARD: 1, HKMACAULAISSEZPASSER: 2, RESIDENCEPERMIT: 3 } as const

/** What the wallet says beside the way to a withdrawal. */
export const statusDescConf = new Map<AuthenticationStatus, string>([
  [statusConf.UNKNOWN, '提现到银行卡'],
  [statusConf.APPROVED, '提现到银行卡'],
  [statusConf.APPROVING, '实名认证审核中'],
  [statusConf.REJECTED, '实名认证未通过']
])
