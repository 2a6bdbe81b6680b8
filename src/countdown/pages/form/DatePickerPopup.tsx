import { Component, createRef } from 'react'
import type { CalendarKind } from '../../model/CalendarPickerUtil'
import type { ConfirmedDate } from '../../model/dateWheels'
import type { SolarDate } from '../../model/solarDate'
import { CONFIRM } from './formPart'
import { LunarSolarDatePicker } from './LunarSolarDatePicker'

interface DatePickerPopupProps {
  defaultDate: SolarDate
  /** A date was confirmed. */
  valueChange: (date: ConfirmedDate) => void
  /** A tab was pressed. */
  lunarValChange: (calendar: CalendarKind) => void
  /** It was closed with one of its buttons. */
  popHide: () => void
}

/** Holds the date picker, and closes it at either button. */
export class DatePickerPopup extends Component<DatePickerPopupProps> {
  private readonly picker = createRef<LunarSolarDatePicker>()

  showPicker() {
    this.picker.current?.show()
  }

  private readonly close = (button: number, date?: ConfirmedDate) => {
    if (button === CONFIRM && date) this.props.valueChange(date)
    this.picker.current?.hide()
    this.props.popHide()
  }

  override render() {
    const { defaultDate, lunarValChange } = this.props
    return (
      <LunarSolarDatePicker
        ref={this.picker}
        defaultDate={defaultDate}
        lunarValChange={lunarValChange}
        onPress={this.close}
      />
    )
  }
}
