/*
 * Turns a group purchase record into its state and into the line of text on its card.
 */
import { readable } from '../../foundation/util/unreadable'
import type { GroupPurchaseItemStatus } from '../../layout/store/widgetStores'

type GroupPurchaseItemState = 'NOT_STARTED' | 'BEGIN' | 'END'

/** Judged by the time of the record's stamp: a countdown that ends doesn't change it. */
export function groupStateOf(status?: GroupPurchaseItemStatus): GroupPurchaseItemState {
  // Both edges are outside: from 100 to 200, a stamp of 100 is not started and 200 is ended.
  if (!status?.beginTime || status.stampedAt <= status.beginTime) return 'NOT_STARTED'
  return status.stampedAt < (status.endTime ?? Infinity) ? 'BEGIN' : 'END'
}

const TEN_THOUSAND = 10_000

/** "3人团·已拼120件" */
export function groupInfoText(stamp: string, status?: GroupPurchaseItemStatus) {
  const joined = status?.joinedCounts ?? 0
  const count = joined < TEN_THOUSAND ? joined : readable`${Math.trunc(joined / TEN_THOUSAND)}万+`
  // A count of 0 leaves false here, which the filter drops, so the stamp stands without a dot.
  const progress = groupStateOf(status) === 'NOT_STARTED' ? '即将开团' : joined > 0 && readable`已拼${count}件`
  return [stamp, progress].filter(Boolean).join('·')
}
