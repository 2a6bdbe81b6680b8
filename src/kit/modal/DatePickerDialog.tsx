/*
 * Lets the user turn up to three wheels to a day within a range and hands the result over as a
 * `Date`. `show` stores the range and a starting day, and each draw computes the wheels' columns
 * from these two. A wheel that settles updates the chosen day, which is then reported to
 * `onDateChange`. Button answers and change reports go through one shared throttle, `read`, and a
 * flag keeps a report from replacing an answer that still waits.
 */
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from '../../toolkit'
import { WheelView, type WheelViewRef } from '../../toolkit/WheelView'
import { TrailingThrottle } from '../controls/TrailingThrottle'
import { AbstractDialog, type AbstractDialogProps } from './AbstractDialog'
import { CloseButton } from './CloseButton'
import { DialogTitle } from './DialogTitle'
import { clampDay, type DateRange, type Day, dateColumns, dateOf, dayOf } from './dateColumns'

type Part = keyof Day

/**
 * The order here is the order of the wheels on the screen, and the keys are the values that `type`
 * accepts.
 */
const partsOf = {
  yy: ['year'],
  mm: ['month'],
  dd: ['day'],
  yymm: ['year', 'month'],
  yymmdd: ['year', 'month', 'day'],
  mmdd: ['month', 'day']
} as const satisfies Record<string, Part[]>

interface DatePickerDialogProps {
  /** Which wheels there are. The rest of the date is that of the range's first day. */
  type?: keyof typeof partsOf
  title?: string
  titleStyle?: StyleProp<TextStyle>
  /** A red note under the title. */
  limit?: string
  limitStyle?: StyleProp<TextStyle>
  getUnitDesc?: () => { unitY?: string; unitM?: string; unitD?: string }
  onDateChange?: (date: Date) => void
}

interface DatePickerDialogState {
  range: DateRange
  chosen: Day
}

/** Lets the user choose a day from a range. Its close button calls `onPress` without arguments. */
export class DatePickerDialog extends AbstractDialog<DatePickerDialogProps, DatePickerDialogState, Date> {
  private readonly wheels = {
    year: createRef<WheelViewRef>(),
    month: createRef<WheelViewRef>(),
    day: createRef<WheelViewRef>()
  }

  /** A button's result still waits, and no change may take its place. */
  private isAnswering = false

  /**
   * Until `show` brings a range, both of its ends are the present moment, so the columns can be
   * computed from the start.
   */
  constructor(props: AbstractDialogProps<Date> & DatePickerDialogProps) {
    super(props)
    const now = new Date()
    this.state = { ...this.state, range: { begin: now, end: now }, chosen: dayOf(now) }
  }

  override componentWillUnmount() {
    // Whatever still waits gives way to nothing.
    this.read(() => {})
  }

  /**
   * The flag goes up before the read, so a wheel that settles meanwhile updates the state but
   * reports nothing. It comes down before the callback, so even a callback that throws doesn't
   * leave `onDateChange` silent.
   */
  override returnObjWhileBtnPress(_index: number, callback: (date: Date) => void) {
    this.isAnswering = true
    this.read((date) => {
      this.isAnswering = false
      callback(date)
    })
  }

  /** Offers the days from the first to the last time and stands on `initTime`, or on the first day. */
  override show(beginTime: number | Date, endTime: number | Date, initTime: number | Date = beginTime) {
    // The two ends may come in either order.
    const [begin, end] = [new Date(Math.min(+beginTime, +endTime)), new Date(Math.max(+beginTime, +endTime))]
    // Wheel by wheel, the last day of the month before would become the last of this one.
    const nearest = new Date(Math.min(Math.max(+initTime, +begin), +end))
    // Parts without a wheel come from the first day, which can lead out of the range again. With
    // 'yymm', a range from 15 March to 10 June and an `initTime` of 20 June, the nearest day is 10
    // June, but month June with day 15 makes 15 June, past the end. Hence the second clamp.
    const chosen = clampDay({ begin, end }, { ...dayOf(begin), ...this.pick(dayOf(nearest)) })
    // The window opens only after the range and the day are in the state, so its wheels start from
    // the new columns.
    this.setState({ range: { begin, end }, chosen }, () => super.show())
  }

  override renderContent() {
    const { title, titleStyle, limit, limitStyle, getUnitDesc } = this.props
    const { range, chosen } = this.state
    const columns = dateColumns(range, chosen)
    // Each unit falls back separately, and only when it is undefined; an empty string is passed
    // on.
    const { unitY = '年', unitM = '月', unitD = '日' } = getUnitDesc?.() ?? {}
    const units = { year: unitY, month: unitM, day: unitD }
    return (
      <>
        {title ? (
          <View style={styles.besideClose}>
            <DialogTitle title={title} titleStyle={titleStyle} />
          </View>
        ) : null}
        {limit ? <Text style={[styles.limit, limitStyle]}>{limit}</Text> : null}
        <View style={styles.wheels}>
          {this.parts.map((part) => (
            <WheelView
              key={part}
              ref={this.wheels[part]}
              data={columns[part]}
              activeIndex={columns[part].findIndex(({ source }) => source === chosen[part])}
              unit={units[part]}
              style={styles.wheel}
              onActiveChange={this.settle[part]}
            />
          ))}
        </View>
        <CloseButton onPress={this.close} />
      </>
    )
  }

  private get parts(): readonly Part[] {
    return partsOf[this.props.type ?? 'yymmdd']
  }

  private pick(day: Day): Partial<Day> {
    return Object.fromEntries(this.parts.map((part) => [part, day[part]]))
  }

  /**
   * An owner that sets `onPress` has to close the dialog itself.
   */
  private readonly close = () => {
    const press = this.props.onPress as (() => void) | undefined
    if (press) press()
    else this.hide()
  }

  private readonly takeFrom = (part: Part) => (index: number) =>
    this.setState(
      ({ range, chosen }) => {
        // The index is looked up in columns made from the newest state. One past the end, such as
        // 30 in a column of 30 entries, leaves the part as it was.
        const number = dateColumns(range, chosen)[part][index]?.source ?? chosen[part]
        return { chosen: clampDay(range, { ...chosen, [part]: number }) }
      },
      () => {
        if (!this.isAnswering) this.read((date) => this.props.onDateChange?.(date))
      }
    )

  /**
   * Has to stay below `takeFrom`, because fields are set in the order they are written.
   */
  private readonly settle = { year: this.takeFrom('year'), month: this.takeFrom('month'), day: this.takeFrom('day') }

  /**
   * The date is read when the throttle lets a call through, not when the call is made.
   */
  private readonly read = TrailingThrottle.throttle(300, (take: (date: Date) => void) => take(this.getDate()), {
    toggleLastArg: true
  })

  /** Asks the wheels themselves: one may still turn. */
  private getDate() {
    const { range, chosen } = this.state
    const columns = dateColumns(range, chosen)
    const shown = { ...chosen }
    for (const part of this.parts) {
      const index = this.wheels[part].current?.getActive()
      // Index 0 is a valid row, hence the comparison with undefined; a wheel that isn't mounted
      // leaves its part as chosen.
      if (index !== undefined) shown[part] = columns[part][index]?.source ?? chosen[part]
    }
    return dateOf(range.begin, this.pick(clampDay(range, shown)))
  }
}

const styles = StyleSheet.create({
  besideClose: { paddingHorizontal: getPt(36) },
  limit: {
    marginTop: getPt(16),
    paddingHorizontal: getPt(60),
    fontSize: FontSizes.f24,
    textAlign: 'center',
    color: Colors.priceRed
  },
  wheels: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    marginVertical: getPt(32),
    paddingHorizontal: getPt(40)
  },
  wheel: { flex: 1 }
})
