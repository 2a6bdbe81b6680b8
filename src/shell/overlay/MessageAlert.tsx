import { useEffect, useRef } from 'react'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { installWithView } from '../frontView'

type OnDismiss = (fromBackground: boolean) => void

/** The message dialog that code without a screen of its own shows through `svAlert`. */
export function MessageAlert({ identifier }: { identifier?: string }) {
  const dialog = useRef<MyMessageDialog>(null)
  const onDismiss = useRef<OnDismiss>(undefined)

  useEffect(() => {
    const show: typeof svAlert.show = (title, message, icon, buttons, dismissed) => {
      onDismiss.current = dismissed
      dialog.current?.show(title, message, icon, buttons)
    }
    const alert = { show, hide: () => dialog.current?.hide() }
    return installWithView(identifier, () => {
      globalThis.svAlert = alert
    })
  }, [identifier])

  const tell = (fromBackground: boolean) => {
    const dismissed = onDismiss.current
    // It may show the next message, which brings its own.
    onDismiss.current = undefined
    dismissed?.(fromBackground)
  }
  return <MyMessageDialog ref={dialog} onDismiss={({ isBackgroundPress }) => tell(isBackgroundPress)} />
}
