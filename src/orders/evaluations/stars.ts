export interface StarEntry {
  /** Its place in the row, from 0. */
  key: number
  selected: boolean
}

const STARS = 5

/** A score as a row of stars. Part of a star doesn't light it, and without a score there is no row. */
export function getStarInfo(score?: number | null): StarEntry[] {
  const lit = Math.floor(score ?? Number.NaN)
  if (!Number.isFinite(lit)) return []
  return Array.from({ length: Math.max(lit, STARS) }, (_star, key) => ({ key, selected: key < lit }))
}
