import { timeText } from '../../../foundation/util/timeText'
import type { PointsEntry } from '../points'

export type CoinLine = PointsEntry | { showDate: true; name: string }

export const isMonthTitle = (line: CoinLine) => 'showDate' in line

/** Each month's title with its entries after it, the months in the order in which they first occur. */
export function handleLancoinListByMonth(entries: readonly PointsEntry[]): CoinLine[] {
  const months = new Map<string, PointsEntry[]>()
  for (const entry of entries) {
    const name = timeText(entry.date, 'YYYY年M月')
    const month = months.get(name) ?? []
    month.push(entry)
    months.set(name, month)
  }
  return [...months].flatMap(([name, month]) => (name ? [{ showDate: true, name }, ...month] : month))
}

export const timeOf = ({ date }: PointsEntry) => timeText(date, 'YYYY.MM.DD hh:mm:ss')
