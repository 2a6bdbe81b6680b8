// The package has types, but its table of exports doesn't lead to them.
declare module 'solarlunar' {
  const tables: {
    lYearDays(lunarYear: number): number
    leapMonth(lunarYear: number): number
    leapDays(lunarYear: number): number
    monthDays(lunarYear: number, month: number): number
    solarDays(year: number, month: number): number
  }
  export default tables
}
