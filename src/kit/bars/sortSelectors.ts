export const directions = { ASC: 'asc', DESC: 'desc', UNDEFINED: 'undefined' } as const

export type SortDirection = 'asc' | 'desc'

/** An entry of a sort bar. */
export interface SortSelector {
  tag: string
  /** "showPanel" opens the filter panel, "common" has one direction, all others turn theirs over. */
  type?: string
  defaultDirection?: SortDirection
  /** The field to sort by, where its bar reports one. */
  key?: string
}
