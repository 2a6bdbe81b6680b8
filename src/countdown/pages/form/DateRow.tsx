/*
 * Shows the target day and opens the date picker for it. The form store holds the date, and the
 * popup hands a confirmed one straight to `chooseDate`.
 */
import { observer } from 'mobx-react'
import { useRef } from 'react'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { DatePickerPopup } from './DatePickerPopup'
import { ChoiceRow } from './FormRow'
import type { FormPartProps } from './formPart'

const tabKeys = {
  solar: categoryConf.CLICK_COUNTDOWN_DEADLINE_SOLAR,
  lunar: categoryConf.CLICK_COUNTDOWN_DEADLINE_LUNAR
}

export const DateRow = observer(function DateRow({ form, report }: FormPartProps) {
  const picker = useRef<DatePickerPopup>(null)

  const open = () => {
    // A locked row still takes the press, but only to explain itself; nothing is reported.
    if (form.disableEdit) return Toast.show('系统预设事件无法编辑此项')
    report(categoryConf.CLICK_COUNTDOWN_FROM_DEADLINE)
    // The popup is rendered only once the form has a date. Until then the press is reported, but
    // nothing opens.
    if (!picker.current) return
    picker.current.showPicker()
    report(categoryConf.POP_COUNTDOWN_FROM_DEADLINE, 'pop')
    form.clearTimeError()
  }
  return (
    <>
      <ChoiceRow label="目标日" value={form.dateText} isLocked={form.disableEdit} onPress={open} />
      {form.date && (
        <DatePickerPopup
          ref={picker}
          defaultDate={form.date.solar}
          lunarValChange={(calendar) => report(tabKeys[calendar])}
          valueChange={form.chooseDate}
          popHide={() => report(categoryConf.CLOSE_COUNTDOWN_FROM_DEADLINE, 'close')}
        />
      )}
    </>
  )
})
