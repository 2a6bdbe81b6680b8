import { observer } from 'mobx-react'
import { useRef } from 'react'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import type { ConfirmedDate } from '../../model/dateWheels'
import { ChoiceRow } from './FormRow'
import { CONFIRM, type FormPartProps } from './formPart'
import { LunarSolarDatePicker } from './LunarSolarDatePicker'

const tabKeys = {
  solar: categoryConf.CLICK_COUNTDOWN_DEADLINE_SOLAR,
  lunar: categoryConf.CLICK_COUNTDOWN_DEADLINE_LUNAR
}

export const DateRow = observer(function DateRow({ form, report }: FormPartProps) {
  const picker = useRef<LunarSolarDatePicker>(null)

  const open = () => {
    if (form.disableEdit) return Toast.show('系统预设事件无法编辑此项')
    report(categoryConf.CLICK_COUNTDOWN_FROM_DEADLINE)
    if (!picker.current) return
    picker.current.show()
    report(categoryConf.POP_COUNTDOWN_FROM_DEADLINE, 'pop')
    form.clearTimeError()
  }
  const close = (button: number, date?: ConfirmedDate) => {
    if (button === CONFIRM && date) form.chooseDate(date)
    picker.current?.hide()
    report(categoryConf.CLOSE_COUNTDOWN_FROM_DEADLINE, 'close')
  }
  return (
    <>
      <ChoiceRow label="目标日" value={form.dateText} isLocked={form.disableEdit} onPress={open} />
      {form.date && (
        <LunarSolarDatePicker
          ref={picker}
          defaultDate={form.date.solar}
          lunarValChange={(calendar) => report(tabKeys[calendar])}
          onPress={close}
        />
      )}
    </>
  )
})
