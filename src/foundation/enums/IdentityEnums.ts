/** Two things on one scale: whether the shopper has bought before, and the state of the paid membership. */
export const IdentityTypes = {
  VISITOR: -10,
  NEW: -11,
  NORMAL: -12,
  NON_MEMBERS: 5,
  ZODA: 1,
  PRE_PLUS: 2,
  INVALIDATED_PLUS: 3,
  TOBE_PLUS: -2,
  TOVRA_MEMBER: 6
} as const

/** How a shopper came to the paid membership. */
export const PlusMemberType = {
  HISTORY_PLUS_MEMBER: 0,
  YEAR_CARD_PLUS_MEMBER: 1,
  SERVER_PLUS_MEMBER: 2,
  EXPERIENCE_PLUS_MEMBER: 3,
  PLUS_COMMON: -100
} as const

export const GradeName: Record<number, string> = {
  [PlusMemberType.HISTORY_PLUS_MEMBER]: '历史会员',
  [PlusMemberType.YEAR_CARD_PLUS_MEMBER]: '年卡会员',
  [PlusMemberType.SERVER_PLUS_MEMBER]: '发放会员',
  [PlusMemberType.EXPERIENCE_PLUS_MEMBER]: '体验会员'
}

export const UserGradeType = {
  ORDIARY_USER: 1,
  TOVRA_USER: 2,
  PLUS_USER: 3
} as const

export const UserGradeName: Record<number, string> = {
  [UserGradeType.ORDIARY_USER]: '普通用户',
  [UserGradeType.TOVRA_USER]: '澜朵会员',
  [UserGradeType.PLUS_USER]: 'PLUS会员'
}

/** Seconds for which a fetched membership is used again. */
export const FetchTimer = 60
