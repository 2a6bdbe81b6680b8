export const pageParam = {
  /** Set by a page to make its widgets fetch the shopper's identity again. */
  FORCE_FETCH_IDENTITY: 'FORCE_FETCH_IDENTITY'
} as const
