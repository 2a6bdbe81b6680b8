/*
 * Lets the user choose between no reminder, one on the day and one on the day before, with an hour
 * and a minute for the last two. The `window` prop says which times are possible, and from it the
 * state derives separate wheels for each kind. The selected tab decides which wheels are shown,
 * turned and handed over. A kind without wheels shows a picture and a note instead.
 */
import { createRef } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { AbstractDialog, type AbstractDialogProps } from '../../../kit/modal/AbstractDialog'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { WheelView, type WheelViewRef } from '../../../toolkit/WheelView'
import { CalendarPickerUtil } from '../../model/CalendarPickerUtil'
import { type ReminderWindow, type TipType, tipType } from '../../model/CountDownFormHandler'
import { type ReminderChoice, reminderNames } from '../../model/CountdownFormStore'
import {
  hoursOf,
  minutesOf,
  type TimePlaces,
  type TimeWheels,
  timeOfWheels,
  timeWheelsFrom,
  turnTimeWheels
} from '../../model/timeWheels'
import { CONFIRM } from './formPart'
import { PickerTabs } from './PickerTabs'

interface RemindTimePickerProps {
  /** The times that a reminder of the chosen date can have. */
  window?: ReminderWindow
  /** A tab was pressed. */
  nowSelectTypeChange: (kind: TipType) => void
}

/**
 * `nowSelectType` is the tab on show. A missing entry in `wheels` means that this kind has no time
 * to choose.
 */
interface RemindTimePickerState {
  nowSelectType: TipType
  /** The wheels of each kind of reminder that the date can have. */
  wheels: Partial<Record<TipType, TimeWheels>>
}

const { NO_TIP, TOADY_TIP, BEFORE_TIP } = tipType
/**
 * The tab order. `pressTab` looks a place up here, but `renderContent` passes the kind itself as
 * the selected place, so each kind's value has to equal its position in this list.
 */
const kinds = [NO_TIP, TOADY_TIP, BEFORE_TIP]

/** The kind and the time of a reminder. Its buttons hand over nothing while the tab shows one that isn't possible. */
export class RemindTimePicker extends AbstractDialog<
  RemindTimePickerProps,
  RemindTimePickerState,
  ReminderChoice | undefined
> {
  static override defaultProps = { ...AbstractDialog.defaultProps, canBackgroundDismiss: false }

  private readonly hourWheel = createRef<WheelViewRef>()
  private readonly minuteWheel = createRef<WheelViewRef>()

  constructor(props: AbstractDialogProps<ReminderChoice | undefined> & RemindTimePickerProps) {
    super(props)
    // The wheels start empty; if there is a `window`, they are derived before the first render.
    this.state = { ...this.state, nowSelectType: TOADY_TIP, wheels: {} }
  }

  /**
   * React calls this before every render, also after a `setState`, so the current wheels are
   * passed along for `timeWheelsFrom` to build on. Without a `window` the state stays as it is. A
   * falsy `afterSelectTime.type` leaves the day before without wheels.
   */
  static getDerivedStateFromProps({ window }: RemindTimePickerProps, { wheels }: RemindTimePickerState) {
    if (!window) return null
    const { nowSelectTime, afterSelectTime } = window
    const dayBefore = afterSelectTime.type ? timeWheelsFrom(afterSelectTime, wheels[BEFORE_TIP]) : undefined
    return { wheels: { [TOADY_TIP]: timeWheelsFrom(nowSelectTime, wheels[TOADY_TIP]), [BEFORE_TIP]: dayBefore } }
  }

  /**
   * Dims only the confirm button, and only if the tab needs a time but has no wheels. Turning the
   * reminder off needs no time, so it can be confirmed without any.
   */
  override isButtonDimmed(index: number) {
    const { nowSelectType, wheels } = this.state
    return index === CONFIRM && nowSelectType !== NO_TIP && !wheels[nowSelectType]
  }

  /**
   * Hands over one of three results: only the kind for no reminder, `undefined` for a kind without
   * wheels, or else the kind together with its time.
   */
  override returnObjWhileBtnPress(_index: number, callback: (choice: ReminderChoice | undefined) => void) {
    const { nowSelectType: kind, wheels } = this.state
    const shown = wheels[kind]
    if (!shown) return callback(kind === NO_TIP ? { kind } : undefined)
    // A wheel may still turn: what counts is what the user sees.
    const places = {
      hourIndex: this.hourWheel.current?.getActive(),
      minuteIndex: this.minuteWheel.current?.getActive()
    }
    // Stores the places for the next opening. The callback's time is computed separately from the
    // same places, because `setState` may not have taken effect by the next line.
    this.turn(places)
    callback({ kind, ...timeOfWheels(turnTimeWheels(shown, places)) })
  }

  /**
   * Changes only the wheels of the selected kind and keeps the others. Working from the latest
   * state lets an hour and a minute that change together both count, and a kind without wheels
   * stays without them.
   */
  private turn(places: TimePlaces) {
    this.setState(({ nowSelectType, wheels }) => {
      const shown = wheels[nowSelectType]
      return { wheels: { ...wheels, [nowSelectType]: shown && turnTimeWheels(shown, places) } }
    })
  }

  private readonly pressTab = (place: number) => {
    const nowSelectType = kinds[place] ?? NO_TIP
    this.props.nowSelectTypeChange(nowSelectType)
    this.setState({ nowSelectType })
  }

  /**
   * The key gives each kind freshly mounted wheels, so one still turning can't carry its place
   * over to the other tab. The minute list is computed from the same `TimeWheels` as the hour, so
   * it is worked out anew after every turn.
   */
  private renderWheels(wheels: TimeWheels) {
    return (
      <View key={this.state.nowSelectType} style={[styles.body, styles.wheels]}>
        <WheelView
          ref={this.hourWheel}
          data={CalendarPickerUtil.getValArr(hoursOf(wheels))}
          activeIndex={wheels.hourIndex}
          unit="时"
          style={styles.wheel}
          onActiveChange={(hourIndex) => this.turn({ hourIndex })}
        />
        <WheelView
          ref={this.minuteWheel}
          data={CalendarPickerUtil.getValArr(minutesOf(wheels))}
          activeIndex={wheels.minuteIndex}
          unit="分"
          style={styles.wheel}
          onActiveChange={(minuteIndex) => this.turn({ minuteIndex })}
        />
      </View>
    )
  }

  override renderContent() {
    const { nowSelectType, wheels } = this.state
    // Undefined for no reminder, and for a kind the date can't have; the note below tells the two
    // apart.
    const shown = wheels[nowSelectType]
    return (
      <>
        <PickerTabs
          titles={kinds.map((kind) => reminderNames[kind])}
          selected={nowSelectType}
          onPress={this.pressTab}
        />
        {shown ? (
          this.renderWheels(shown)
        ) : (
          <View style={styles.body}>
            <Image source={pictures.countdownNoReminder} style={styles.picture} />
            <Text style={styles.note}>
              {nowSelectType === NO_TIP ? '确定后当前事件将关闭消息提醒' : '今天的日子无法提前一天提醒'}
            </Text>
          </View>
        )}
      </>
    )
  }
}

/**
 * The wheels and the note share the height of `body`, so the dialog's content doesn't jump when
 * the tab changes.
 */
const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', height: getPt(504) },
  wheels: { flexDirection: 'row', paddingHorizontal: getPt(66) },
  wheel: { flex: 1 },
  picture: { width: getPt(240), height: getPt(240) },
  note: { marginTop: getPt(28), fontSize: getPt(28), color: Colors.text.tipsGray }
})
