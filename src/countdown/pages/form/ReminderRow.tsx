/*
 * Lets the user choose when to be reminded of the day, and keeps the way to that choice shut while
 * it can't be kept. A press on the row leads to one of three answers: a request to switch
 * notifications on, the picker, or a toast for a day that has passed. The form store holds the
 * state that decides between them and takes the confirmed choice. The row itself keeps just a
 * handle on the picker, which it shows and hides by hand.
 */
import { observer } from 'mobx-react'
import { useRef } from 'react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { ask } from '../../../kit/modal/ask'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { tipType } from '../../model/CountDownFormHandler'
import type { ReminderChoice } from '../../model/CountdownFormStore'
import { ChoiceRow } from './FormRow'
import { CONFIRM, type FormPartProps } from './formPart'
import { RemindTimePicker } from './RemindTimePicker'

const tabKeys = {
  [tipType.NO_TIP]: categoryConf.CLCIK_COUNTDOWN_REMIND_TIME_NO,
  [tipType.TOADY_TIP]: categoryConf.CLCIK_COUNTDOWN_REMIND_TIME_TODAY,
  [tipType.BEFORE_TIP]: categoryConf.CLIKC_COUNTDOWN_REMIND_TIME_BEFORE
}

/** A reminder comes as a notification of the host, so those have to be switched on before one can be chosen. */
export const ReminderRow = observer(function ReminderRow({ form, report }: FormPartProps) {
  const picker = useRef<RemindTimePicker>(null)

  // The answer has three outcomes: true for the yes button, false for a refusal, and anything else
  // for a dialog closed without either. The press ends here, so the picker needs another press on
  // the row.
  const askForNotifications = async () => {
    report(categoryConf.POP_COUNTDOWN_FROM_REMIND_PREMISSIN, 'pop')
    const isWanted = await ask('提醒功能需开启通知权限才能正常使用哟', { title: '开启通知权限', yes: '开启' })
    if (isWanted) {
      NativeInterface.goToMessageCenterSetting()
      report(categoryConf.CLICK_COUNTDOWN_REMIND_PREMISSIN_SURE)
    } else if (isWanted === false) report(categoryConf.CLICK_COUNTDOWN_REMIND_PREMISSIN_CANCEL)
    else report(categoryConf.CLOSE_COUNTDOWN_FROM_REMIND_PREMISSIN, 'close')
  }
  // The order of the checks matters: without notifications neither the window nor the date is
  // looked at. A date without a window gets the toast.
  const open = () => {
    report(categoryConf.CLICK_COUNTDOWN_FROM_REMIND)
    form.clearTimeError()
    if (!form.mainSwitch) askForNotifications()
    else if (form.window) {
      report(categoryConf.POP_COUNTDOWN_FROM_REMIND_TIME, 'pop')
      picker.current?.show()
    } else if (form.date) Toast.show('过去的日子无法提醒')
  }
  // CONFIRM without a choice returns early, so the picker stays open for another try.
  const close = (button: number, choice?: ReminderChoice) => {
    if (button !== CONFIRM) report(categoryConf.CLIKC_COUNTDOWN_REMIND_TIME_CANCEL)
    else if (choice) {
      form.chooseReminder(choice)
      report(categoryConf.CLIKC_COUNTDOWN_REMIND_TIME_SURE)
    } else return
    picker.current?.hide()
  }
  return (
    <>
      <ChoiceRow label="提醒时间" value={form.reminderText} isWrong={form.selectTimeError} onPress={open} />
      <RemindTimePicker
        ref={picker}
        window={form.window}
        nowSelectTypeChange={(kind) => report(tabKeys[kind])}
        onPress={close}
      />
    </>
  )
})
