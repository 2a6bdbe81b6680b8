/** The state of a SKU on the server. */
export const skuStatusConfig = {
  UNKNOWN: -100,
  SYNCHRONIZED_WAREHOUSE: -3,
  PENDING: -2,
  FORBIDDEN: -1,
  PRESALE: 0,
  NORMAL: 1,
  WAREHOUSE: 2,
  SELLOUT: 3,
  DRAFT: 4
} as const

export const categoryStatusConfig = { UNKNOWN: -100, UNPUBLISHED: 0, PUBLISHED: 1, OFFLINE: 7, DELETED: -1 } as const

/** What led the page to ask about saving. */
export const operateTypeConfig = { SAVE_BTN: 1, RETURN: 2, SHARE: 3, COPY: 4 } as const

/** What a SKU row reports. */
export const skuChangeConfig = { REDUCE: 'reduce', ADD: 'add', QUALITY_CHANGE: 'change', CHECK: 'check' } as const

export type SkuChangeType = (typeof skuChangeConfig)[keyof typeof skuChangeConfig]

export interface SkuChange {
  skuId: number
  type: SkuChangeType
  /** The row's value after the change. */
  quantity: number
  /** Whether the row is ticked after the change. */
  status?: boolean
}
