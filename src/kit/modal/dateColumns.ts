import { pad2 } from '../../foundation/util/time'
import type { WheelEntry } from '../../toolkit/WheelView'

/** A day as the wheels show it; the month counts from 1. */
export interface Day {
  year: number
  month: number
  day: number
}

export interface DateRange {
  begin: Date
  end: Date
}

interface DateEntry extends WheelEntry {
  source: number
}

export const dayOf = (date: Date): Day => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate()
})

const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate()

/** The first and the last number of each wheel. The months are those of the day's year, the days those of its month. */
function bounds({ begin, end }: DateRange, { year, month }: Day) {
  const [first, last] = [dayOf(begin), dayOf(end)]
  const isFirstYear = year === first.year
  const isLastYear = year === last.year
  return {
    year: [first.year, last.year],
    month: [isFirstYear ? first.month : 1, isLastYear ? last.month : 12],
    day: [
      isFirstYear && month === first.month ? first.day : 1,
      isLastYear && month === last.month ? last.day : daysIn(year, month)
    ]
  } as const
}

/** The same day in the range: what the range or the month doesn't have becomes the nearest that it has. */
export function clampDay(range: DateRange, wanted: Day): Day {
  const day = { ...wanted }
  for (const part of ['year', 'month', 'day'] as const) {
    const [least, most] = bounds(range, day)[part]
    day[part] = Math.min(Math.max(day[part], least), most)
  }
  return day
}

const columns = new Map<string, DateEntry[]>()

/** The same numbers are the same list, so that a wheel whose numbers stay isn't drawn again. */
function column([first, last]: readonly [number, number]) {
  const key = `${first}-${last}`
  const known = columns.get(key)
  if (known) return known
  const made = Array.from({ length: last - first + 1 }, (_none, place) => {
    const source = first + place
    return { key: String(source), value: pad2(source), source }
  })
  columns.set(key, made)
  return made
}

export function dateColumns(range: DateRange, chosen: Day) {
  const { year, month, day } = bounds(range, chosen)
  return { year: column(year), month: column(month), day: column(day) }
}

/** The chosen day at the time of day of `begin`, which also gives the parts that nobody chose. A month alone is its first day. */
export function dateOf(begin: Date, chosen: Partial<Day>) {
  const first = dayOf(begin)
  const { year = first.year, month = first.month, day = chosen.month ? 1 : first.day } = chosen
  const date = new Date(begin)
  date.setFullYear(year, month - 1, Math.min(day, daysIn(year, month)))
  return date
}
