import { useEffect, useRef } from 'react'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { closeWindow, seenWindow, showWindow } from '../../toolkit/windowLayer'

/** The message dialog that code without a screen of its own shows through `svAlert`. */
function MessageAlert({ words }: { words: Parameters<typeof svAlert.show> }) {
  const dialog = useRef<MyMessageDialog>(null)
  useEffect(() => {
    const [title, message, icon, buttons] = words
    dialog.current?.show(title, message, icon, buttons)
  }, [words])
  return <MyMessageDialog ref={dialog} onDismiss={({ isBackgroundPress }) => dismiss(isBackgroundPress)} />
}

function dismiss(fromBackground: boolean) {
  const alert = seenWindow(MessageAlert)
  if (!alert) return
  // Who hears of it may show the next message.
  closeWindow(alert)
  const [, , , , onDismiss] = alert.element.props.words
  onDismiss?.(fromBackground)
}

globalThis.svAlert = {
  show: (...words) => void showWindow(<MessageAlert words={words} />),
  hide: () => dismiss(false)
}
