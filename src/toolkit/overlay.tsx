import {
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useRef,
  useSyncExternalStore
} from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import { getShowingRoot, onBackKey } from './backKey'
import { ErrorBoundary } from './ErrorBoundary'
import { useModalFocus } from './modalFocus'

/** The shop view that a component is drawn in, and its layer above every screen. */
export const RootContext = createContext<{ id?: string; layer: HTMLElement } | undefined>(undefined)

const useRoot = () => useContext(RootContext)?.id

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

/** A layer over the whole shop view, above all that was opened before it. */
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

interface OpenOverlay {
  id: number
  root?: string
  element: ReactNode
}

let overlays: OpenOverlay[] = []
let lastId = 0
const listeners = new Set<() => void>()

function setOverlays(next: OpenOverlay[]) {
  overlays = next
  for (const listener of listeners) listener()
}

const closeOverlay = (id: number) => setOverlays(overlays.filter((overlay) => overlay.id !== id))

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Draws an element above every screen of the showing shop view, for code that has no screen of its own. */
export function openOverlay(element: ReactNode) {
  const id = ++lastId
  setOverlays([...overlays, { id, root: getShowingRoot(), element }])
  return {
    update: (next: ReactNode) =>
      setOverlays(overlays.map((overlay) => (overlay.id === id ? { ...overlay, element: next } : overlay))),
    close: () => closeOverlay(id)
  }
}

export function OverlayOutlet() {
  const root = useRoot()
  const open = useSyncExternalStore(subscribe, () => overlays)
  return open
    .filter((overlay) => overlay.root === root)
    .map((overlay) => (
      <ModalWindow key={overlay.id} transparent>
        <ErrorBoundary onError={() => closeOverlay(overlay.id)}>{overlay.element}</ErrorBoundary>
      </ModalWindow>
    ))
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'auto', outlineStyle: 'none' } as object,
  opaque: { backgroundColor: '#fff' },
  passable: { pointerEvents: 'box-none' }
})
