import { useEffect, useState } from 'react'
import type { ViewProps } from '../../toolkit'
import { type KeyboardFrame, keyboard } from '../../toolkit/keyboard'
import { screen } from '../../toolkit/screen'
import { BottomPanel } from './BottomPanel'

interface PanelOnKeyboardProps extends ViewProps {
  /** How much of the panel's foot may go behind the keyboard. */
  hiddenFoot?: number
  /** The keyboard can go while its field keeps the focus, and some fields hand over their text only when they are left. */
  leavesField?: boolean
}

/** A bottom panel that rises with the soft keyboard. Where the system shrinks the window instead, nothing is covered. */
export function PanelOnKeyboard({
  hiddenFoot = screen.bottomInset,
  leavesField,
  style,
  ...rest
}: PanelOnKeyboardProps) {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const follow = (frame: KeyboardFrame) => {
      setHeight(frame.height)
      if (leavesField && !frame.height) keyboard.dismiss()
    }
    const subscriptions = [keyboard.onShow(follow), keyboard.onHide(follow)]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [leavesField])
  return <BottomPanel {...rest} style={[style, { marginBottom: Math.max(0, height - hiddenFoot) }]} />
}
