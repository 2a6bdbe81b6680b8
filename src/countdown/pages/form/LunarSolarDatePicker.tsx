/*
 * Lets the user pick a date on three wheels, by the solar or the lunar calendar. The state is a
 * single `DateWheels` value, and the functions of `dateWheels` compute each next one from it.
 * Before a button press or a change of calendar is handled, the places are read from the wheel
 * views themselves, since the state may lag behind a wheel in motion.
 */
import { createRef } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { serverNow } from '../../../foundation/util/serverNow'
import { AbstractDialog, type AbstractDialogProps } from '../../../kit/modal/AbstractDialog'
import { StyleSheet, View } from '../../../toolkit'
import { WheelView, type WheelViewRef } from '../../../toolkit/WheelView'
import { type CalendarKind, CalendarPickerUtil } from '../../model/CalendarPickerUtil'
import {
  type ConfirmedDate,
  confirmDateWheels,
  type DateWheels,
  solarWheelsAt,
  switchCalendar,
  turnDateWheels
} from '../../model/dateWheels'
import type { SolarDate } from '../../model/solarDate'
import { PickerTabs } from './PickerTabs'

interface LunarSolarDatePickerProps {
  /** Read once, when the picker is placed. */
  defaultDate: SolarDate
  /** A tab was pressed. */
  lunarValChange: (calendar: CalendarKind) => void
}

/**
 * In the order of the tab titles in `renderContent`, as a tab's place is looked up here and the
 * selected tab is found by `indexOf`.
 */
const calendars: CalendarKind[] = ['solar', 'lunar']
const { getValArr } = CalendarPickerUtil

/**
 * Turns the wheels into three columns, where `place` names both the index in `DateWheels` and the
 * ref in `views`. A lunar year is joined with the `ganzhiArr` entry at the same position, so both
 * lists have to run in parallel. Lunar months get their suffix in the text, because the wheels
 * show no unit on that calendar.
 */
function columnsOf({ lunarType, years, months, days, ganzhiArr }: DateWheels) {
  const isLunar = lunarType === 'lunar'
  const yearNames = isLunar ? years.map((year, place) => `${year} ${ganzhiArr[place]}`) : years
  return [
    { place: 'yearIndex', data: getValArr(yearNames), unit: '年' },
    { place: 'monthIndex', data: getValArr(months, isLunar ? '月' : ''), unit: '月' },
    { place: 'dayIndex', data: getValArr(days), unit: '日' }
  ] as const
}

/** Year, month and day on either calendar. It hands the date over with any button, and reopens where it was left. */
export class LunarSolarDatePicker extends AbstractDialog<
  LunarSolarDatePickerProps,
  { wheels: DateWheels },
  ConfirmedDate | undefined
> {
  static override defaultProps = { ...AbstractDialog.defaultProps, canBackgroundDismiss: false }

  /**
   * Read once from the server's clock, so both calendars are built around the same year however
   * long the picker lives. Field initializers run right after `super`, so the constructor can
   * already use it.
   */
  private readonly thisYear = new Date(serverNow()).getFullYear()
  private readonly views = {
    yearIndex: createRef<WheelViewRef>(),
    monthIndex: createRef<WheelViewRef>(),
    dayIndex: createRef<WheelViewRef>()
  }

  constructor(props: AbstractDialogProps<ConfirmedDate | undefined> & LunarSolarDatePickerProps) {
    super(props)
    // Spreads the state set by the base dialog first; replacing it whole would lose what the
    // dialog keeps there.
    this.state = { ...this.state, wheels: solarWheelsAt(props.defaultDate, this.thisYear) }
  }

  /**
   * Converts from the places on screen, so a turn that hasn't reached the state yet isn't lost
   * with the old calendar.
   */
  setLunar(calendar: CalendarKind) {
    this.setState({ wheels: switchCalendar(this.shownWheels, calendar, this.thisYear) })
  }

  /**
   * Reads the wheels once and uses that value for both the state and the callback, so the picker
   * reopens on the date it handed over. The button's index is ignored; the receiver decides
   * whether the date counts.
   */
  override returnObjWhileBtnPress(_index: number, callback: (date: ConfirmedDate | undefined) => void) {
    const wheels = this.shownWheels
    this.setState({ wheels })
    callback(confirmDateWheels(wheels))
  }

  /** A wheel may still turn: what counts is what the user sees. */
  private get shownWheels() {
    const { yearIndex, monthIndex, dayIndex } = this.views
    return turnDateWheels(this.state.wheels, {
      yearIndex: yearIndex.current?.getActive(),
      monthIndex: monthIndex.current?.getActive(),
      dayIndex: dayIndex.current?.getActive()
    })
  }

  /**
   * Also runs for the tab already selected, which is reported again.
   */
  private readonly pressTab = (place: number) => {
    const calendar = calendars[place] ?? 'solar'
    this.props.lunarValChange(calendar)
    this.setLunar(calendar)
  }

  /**
   * Each wheel updates through a function of the latest state, so two wheels that settle at nearly
   * the same time don't undo each other.
   */
  override renderContent() {
    const { wheels } = this.state
    return (
      <>
        <PickerTabs titles={['阳历', '阴历']} selected={calendars.indexOf(wheels.lunarType)} onPress={this.pressTab} />
        {/* New wheels for the other calendar: one that still turned would carry its place over. */}
        <View key={wheels.lunarType} style={styles.wheels}>
          {columnsOf(wheels).map(({ place, data, unit }) => (
            <WheelView
              key={place}
              ref={this.views[place]}
              data={data}
              activeIndex={wheels[place]}
              unit={wheels.lunarType === 'solar' ? unit : undefined}
              style={styles.wheel}
              onActiveChange={(index) =>
                this.setState((state) => ({ wheels: turnDateWheels(state.wheels, { [place]: index }) }))
              }
            />
          ))}
        </View>
      </>
    )
  }
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignSelf: 'stretch', marginVertical: getPt(32), paddingHorizontal: getPt(40) },
  wheel: { flex: 1 }
})
