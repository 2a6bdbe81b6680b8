import { numbersFrom } from './CalendarPickerUtil'
import type { TimeOfDay } from './solarDate'

/** An hour wheel and a minute wheel that offer nothing before the earliest time. */
export interface TimeWheels {
  earliest: TimeOfDay
  hourIndex: number
  minuteIndex: number
}

export type TimePlaces = Partial<Pick<TimeWheels, 'hourIndex' | 'minuteIndex'>>

/** Wheels that have this bound already stay where they are. New ones stand on the earliest time. */
export function timeWheelsFrom({ hours, minutes }: TimeOfDay, before?: TimeWheels): TimeWheels {
  if (before?.earliest.hours === hours && before.earliest.minutes === minutes) return before
  return { earliest: { hours, minutes }, hourIndex: 0, minuteIndex: 0 }
}

const firstMinute = ({ earliest, hourIndex }: TimeWheels) => (hourIndex === 0 ? earliest.minutes : 0)

export const hoursOf = ({ earliest }: TimeWheels) => numbersFrom(earliest.hours, 23)
export const minutesOf = (wheels: TimeWheels) => numbersFrom(firstMinute(wheels), 59)

export const timeOfWheels = (wheels: TimeWheels): TimeOfDay => ({
  hours: wheels.earliest.hours + wheels.hourIndex,
  minutes: firstMinute(wheels) + wheels.minuteIndex
})

/** The minute wheel keeps its place, except when the hour wheel comes back to the earliest hour. */
export function turnTimeWheels(wheels: TimeWheels, places: TimePlaces): TimeWheels {
  const { hourIndex = wheels.hourIndex, minuteIndex = wheels.minuteIndex } = places
  const isBackAtFirst = hourIndex === 0 && wheels.hourIndex !== 0
  return { ...wheels, hourIndex, minuteIndex: isBackAtFirst ? 0 : minuteIndex }
}
