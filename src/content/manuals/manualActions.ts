export const manualActions = { HOME: 120007, SEARCH: 120008, MANUAL: 120009, BOOK_SERVICE: 116008 } as const

/** A manual's `from` when it was opened in the list of purchases. */
export const FROM_MANUALS_HOME = 1

/** The `type` by which the statistics of pages and searches tell manuals from other contents. */
export const OF_MANUALS = 3

export const SEARCH_HINT = '输入产品名称查询电子说明书'
