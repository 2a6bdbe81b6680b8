import {
  type CalendarColumns,
  type CalendarKind,
  CalendarPickerUtil,
  type ColumnsRequest,
  type PickedDate
} from './CalendarPickerUtil'
import type { SolarDate } from './solarDate'

interface DatePickerValue extends PickedDate {
  lunarType: CalendarKind
  /** The name of a lunar year. */
  ganzhi: string
}

export interface ConfirmedDate extends DatePickerValue {
  solarYear: number
  solarMonth: number
  solarDay: number
}

/** What the wheels of the date picker hold, and where they stand. */
export interface DateWheels extends CalendarColumns {
  lunarType: CalendarKind
}

type DatePlaces = Partial<Pick<DateWheels, 'yearIndex' | 'monthIndex' | 'dayIndex'>>

const YEARS_AROUND = 20

/** The years on offer reach as far as the date that is shown. */
const requestFor = (date: PickedDate, thisYear: number): ColumnsRequest => ({
  ...date,
  firstYear: Math.min(thisYear - YEARS_AROUND, date.year),
  lastYear: Math.max(thisYear + YEARS_AROUND, date.year),
  format: 'word'
})

export const solarWheelsAt = (date: SolarDate, thisYear: number): DateWheels => ({
  ...CalendarPickerUtil.solarColumns(date, requestFor(date, thisYear)),
  lunarType: 'solar'
})

function lunarWheelsAt(date: SolarDate, thisYear: number): DateWheels | undefined {
  const lunar = CalendarPickerUtil.toLunarNames(date)
  const columns = lunar && CalendarPickerUtil.calendarLunar(requestFor(lunar, thisYear))
  return columns && { ...columns, lunarType: 'lunar' }
}

function valueOfWheels({ lunarType, years, months, days, ganzhiArr, ...places }: DateWheels): DatePickerValue {
  return {
    lunarType,
    year: years[places.yearIndex] ?? 0,
    month: months[places.monthIndex] ?? 1,
    day: days[places.dayIndex] ?? 1,
    ganzhi: ganzhiArr[places.yearIndex] ?? ''
  }
}

const solarDateOfWheels = (wheels: DateWheels) => CalendarPickerUtil.toSolar(wheels.lunarType, valueOfWheels(wheels))

/** The same day on the other calendar, where that has it. */
export function switchCalendar(wheels: DateWheels, lunarType: CalendarKind, thisYear: number): DateWheels {
  const solar = lunarType !== wheels.lunarType && solarDateOfWheels(wheels)
  return (solar && (lunarType === 'lunar' ? lunarWheelsAt : solarWheelsAt)(solar, thisYear)) || wheels
}

/** The date that the wheels show, on both calendars. Nothing for a lunar date beyond the tables. */
export function confirmDateWheels(wheels: DateWheels): ConfirmedDate | undefined {
  const solar = solarDateOfWheels(wheels)
  return solar && { ...valueOfWheels(wheels), solarYear: solar.year, solarMonth: solar.month, solarDay: solar.day }
}

/** The other wheels keep their places, whatever stands there now. A place past the end becomes the last one. */
export function turnDateWheels(wheels: DateWheels, places: DatePlaces): DateWheels {
  const { lunarType, years } = wheels
  const { yearIndex = wheels.yearIndex, monthIndex = wheels.monthIndex, dayIndex = wheels.dayIndex } = places
  const request = { firstYear: years[0] ?? 0, lastYear: years.at(-1) ?? 0, year: years[yearIndex] ?? 0, day: 1 }
  const columnsOf = (month: PickedDate['month'] = 1) =>
    CalendarPickerUtil.init(lunarType, { ...request, month, format: 'word' }) ?? wheels
  const { months } = columnsOf()
  const columns = columnsOf(months[monthIndex] ?? months.at(-1))
  return { ...columns, lunarType, dayIndex: Math.min(dayIndex, columns.days.length - 1) }
}
