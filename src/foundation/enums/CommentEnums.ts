/** The badge of a reviewer. */
export const userTagType = {
  COMMON: 1,
  ZODA: 2
} as const

/** How a review is placed: plain, featured, on top, or both. */
export const orderType = {
  COMMON: 0,
  CHOICENESS: 1,
  STICK: 2,
  STICK_AND_CHOICENESS: 3
} as const
