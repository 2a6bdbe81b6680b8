/*
 * Shows the devices a day is synced to, lets the user choose them in a dialog, and explains the
 * row in a hint bubble. Ticks in the dialog are provisional: they go to the form store at once,
 * but count only after `confirmDevices`, and are dropped when the dialog is dismissed. The hint
 * has its own state in `useHint`, apart from the form.
 */
import { observer } from 'mobx-react'
import { useEffect, useRef, useState } from 'react'
import { StorageUtilKeys } from '../../../foundation/storage/storageKeys'
import { getPt } from '../../../foundation/theme/Theme'
import { HintBubble } from '../../../kit/controls/HintBubble'
import { pictures } from '../../../settings'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { Image, StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { isFirstShow } from '../../model/shownOnce'
import { ChoiceRow } from './FormRow'
import { CONFIRM, type FormPartProps } from './formPart'
import { SyncDevicePickerDialog } from './SyncDevicePickerDialog'

const EXPLANATION_TIME = 5000

/** At the first visit the hint points at the row's arrow; when it was asked for, at the question mark. */
const hintLooks = {
  firstVisit: { pointer: { side: 'top', fromRight: getPt(43) }, style: { right: 0 } },
  explanation: { pointer: { side: 'top', fromLeft: getPt(172) }, style: { left: 0 } }
} as const

/**
 * Keeps at most one hint visible. The first-visit hint stays until it is closed or replaced, while
 * the explanation also ends by its timer.
 */
function useHint(report: FormPartProps['report']) {
  const [hint, setHint] = useState<keyof typeof hintLooks>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    isFirstShow(StorageUtilKeys.COUNT_DOWN_DAY_FORM_TIP).then((isFirst) => {
      // The answer comes later, so the user may already have opened the explanation; `??` keeps
      // that one on screen.
      if (isFirst) setHint((shown) => shown ?? 'firstVisit')
    })
    return () => clearTimeout(timer.current)
  }, [])

  // Serves both the timer and the close button. Clearing the timer keeps an explanation closed by
  // hand from being reported as closed a second time.
  const endExplanation = () => {
    clearTimeout(timer.current)
    setHint(undefined)
    report(categoryConf.CLOSE_COUNTDOWN_DEV_EXPLANATION, 'close')
  }
  const explain = () => {
    report(categoryConf.POP_COUNTDOWN_FORM_DEV_TIP, 'pop')
    // A second press starts the time afresh: pressed at 0 and again at 3 seconds, the hint closes
    // at 8, not at 5.
    clearTimeout(timer.current)
    setHint('explanation')
    timer.current = setTimeout(endExplanation, EXPLANATION_TIME)
  }
  // Closing the first-visit hint only hides it; the close report belongs to the explanation.
  return { hint, explain, closeHint: hint === 'explanation' ? endExplanation : () => setHint(undefined) }
}

export const DeviceRow = observer(function DeviceRow({ form, report }: FormPartProps) {
  const dialog = useRef<SyncDevicePickerDialog>(null)
  const { hint, explain, closeHint } = useHint(report)
  const { devList = [] } = form

  // Without devices no dialog opens, yet the press is still reported.
  const open = () => {
    if (devList.length > 0) {
      dialog.current?.show()
      report(categoryConf.POP_COUNTDOWN_FROM_DEVICE, 'pop')
    }
    report(categoryConf.CLICK_COUNTDOWN_FROM_DEVICE)
  }
  const close = (button: number) => {
    // Has to come before `hide`, because the dismissal that follows drops the ticks.
    if (button === CONFIRM) form.confirmDevices()
    dialog.current?.hide()
    report(button === CONFIRM ? categoryConf.CLIKC_COUNTDOWN_DEVICE_SURE : categoryConf.CLIKC_COUNTDOWN_DEVICE_CANCEL)
  }
  const afterClose = () => {
    form.dropDeviceTicks()
    report(categoryConf.CLOSE_COUNTDOWN_FORM_DEVICE, 'close')
  }
  const mark = (
    <TouchableOpacity accessibilityLabel="同步设备说明" hitSlop={getPt(20)} onPress={explain}>
      <Image source={pictures.countdownHelp} style={styles.mark} />
    </TouchableOpacity>
  )
  return (
    <View>
      <ChoiceRow label="同步设备" mark={mark} value={form.deviceText} onPress={open} />
      {hint && (
        <HintBubble
          text="这里可选择将倒数日同步到冰箱大屏幕展示哦！"
          pointer={hintLooks[hint].pointer}
          style={[styles.hint, hintLooks[hint].style]}
          onClose={closeHint}
        />
      )}
      <SyncDevicePickerDialog
        ref={dialog}
        devList={devList}
        selectDevList={form.selectDevList}
        checkPress={form.tickDevice}
        onPress={close}
        onDismiss={afterClose}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  mark: { width: getPt(32), height: getPt(32) },
  hint: { position: 'absolute', top: getPt(82) }
})
