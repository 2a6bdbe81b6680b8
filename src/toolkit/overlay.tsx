import { type ReactNode, type RefObject, useContext, useEffect, useRef } from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import { onBackKey } from './backKey'
import { useModalFocus } from './modalFocus'
import { closeWindow, isCovered, openWindow, RootContext } from './windowLayer'

export interface ModalWindowProps {
  visible?: boolean
  /** Without it the window has a white ground. */
  transparent?: boolean
  /** Touches reach what lies below, except where the content takes them. */
  passesTouches?: boolean
  onShow?: () => void
  /** The back key while this window is on top. Without it the key goes on to what lies below. */
  onRequestClose?: () => void
  children?: ReactNode
}

function dropSecondTap(event: MouseEvent) {
  if (event.detail > 1) event.stopPropagation()
}

/** The first tap of a double tap opens or closes the window; the second must not press what has come under the finger. */
function useFirstTap(place: RefObject<View | null>, isOpen: boolean) {
  useEffect(() => {
    const box = place.current as unknown as HTMLElement | null
    if (!box || !isOpen) return
    let isUntouched = true
    const filter = (event: MouseEvent) => {
      if (isUntouched && event.detail > 1) event.stopPropagation()
      else isUntouched = false
    }
    box.addEventListener('click', filter, true)
    return () => {
      box.removeEventListener('click', filter, true)
      if (!isUntouched) document.addEventListener('click', dropSecondTap, { capture: true, once: true })
    }
  }, [place, isOpen])
}

/**
 * A layer over the whole screen that it is drawn in, above all that was opened there before it. It hides while another
 * screen lies above, and comes back as it was.
 */
export function ModalWindow(props: ModalWindowProps) {
  const { visible = true, transparent, passesTouches, onShow, onRequestClose, children } = props
  const root = useContext(RootContext)
  const latest = useRef({ onShow, onRequestClose })
  latest.current = { onShow, onRequestClose }
  const hearsBackKey = Boolean(onRequestClose)
  const box = useRef<View>(null)
  useModalFocus(box, visible && !passesTouches)
  useFirstTap(box, visible)

  useEffect(() => {
    if (visible) latest.current.onShow?.()
  }, [visible])

  useEffect(() => {
    if (!visible || !hearsBackKey) return
    const close = () => {
      if (isCovered(box.current as unknown as HTMLElement | null)) return false
      latest.current.onRequestClose?.()
      return true
    }
    return onBackKey(close, 'overlay', root?.id)
  }, [visible, hearsBackKey, root?.id])

  if (!visible) return null
  const content = (
    <View
      ref={box}
      {...(!passesTouches && { role: 'dialog', 'aria-modal': true, tabIndex: -1 })}
      style={[styles.window, !transparent && styles.opaque, passesTouches && styles.passable]}
    >
      {children}
    </View>
  )
  return root ? createPortal(content, root.layer) : content
}

/** Draws an element above the screen on top, for code that has no screen of its own. Answers the way to close it. */
export function openOverlay(content: ReactNode, onRequestClose?: () => void) {
  const window = openWindow(
    <ModalWindow transparent onRequestClose={onRequestClose}>
      {content}
    </ModalWindow>
  )
  return () => closeWindow(window)
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'auto', outlineStyle: 'none' } as object,
  opaque: { backgroundColor: '#fff' },
  passable: { pointerEvents: 'box-none' }
})
