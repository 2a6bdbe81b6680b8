import { MathUtil } from '../../foundation/util/MathUtil'
import { shortCount } from '../../foundation/util/NumberUtil'
import { readable } from '../../foundation/util/unreadable'
import type { SalesVolume } from './viewModels'

/** "满299减50" and what the discount is called; its name alone for less than a yuan. */
export function fullReductionTags(fullPrice?: number, reducedPrice?: number, name?: string) {
  if (!fullPrice || !reducedPrice || !name) return []
  const reduction = Math.trunc(MathUtil.subtract(fullPrice, reducedPrice))
  return reduction < 1 ? [name] : [readable`满${Math.trunc(fullPrice)}减${reduction}`, name]
}

/** How many were sold, with a mark for what sells by the hundred thousand. */
export function salesVolume(sold?: number): SalesVolume {
  return sold ? { num: shortCount(sold), hotIcon: sold >= 100000 } : {}
}
