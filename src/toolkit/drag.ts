/** A finger that has moved this far, and more along than across, is dragging. */
const TAKEN = 8

export interface DragHandlers {
  /** Whether a finger that comes down here may drag. */
  accepts: (press: PointerEvent) => boolean
  /** How far the finger has moved since its drag began; never negative. */
  onMove: (distance: number) => void
  /** The drag is over: the finger has let go, or the system has taken it away. */
  onEnd: (isReleased: boolean) => void
}

/** Reports fingers that draw an element downwards. While one does, nothing below it scrolls or is pressed. */
export function followDrag(box: HTMLElement, handlers: DragHandlers) {
  let start: { x: number; y: number } | undefined
  let isTaken = false

  const press = (event: PointerEvent) => {
    if (event.isPrimary && handlers.accepts(event)) start = { x: event.clientX, y: event.clientY }
  }
  const move = (event: PointerEvent) => {
    if (!start || !event.isPrimary) return
    const distance = event.clientY - start.y
    if (!isTaken) {
      const aside = Math.abs(event.clientX - start.x)
      if (distance < -TAKEN || aside > Math.max(TAKEN, distance)) start = undefined
      if (!start || distance < TAKEN) return
      isTaken = true
      start.y = event.clientY
      box.setPointerCapture(event.pointerId)
    }
    handlers.onMove(Math.max(0, event.clientY - start.y))
  }
  const end = (event: PointerEvent) => {
    if (!event.isPrimary) return
    if (isTaken) handlers.onEnd(event.type === 'pointerup')
    start = undefined
    isTaken = false
  }
  // The browser would take the finger for itself and scroll.
  const hold = (event: TouchEvent) => {
    if (isTaken) event.preventDefault()
  }

  box.addEventListener('pointerdown', press)
  box.addEventListener('pointermove', move)
  box.addEventListener('pointerup', end)
  box.addEventListener('pointercancel', end)
  box.addEventListener('touchmove', hold, { passive: false })
  return () => {
    if (isTaken) handlers.onEnd(false)
    box.removeEventListener('pointerdown', press)
    box.removeEventListener('pointermove', move)
    box.removeEventListener('pointerup', end)
    box.removeEventListener('pointercancel', end)
    box.removeEventListener('touchmove', hold)
  }
}
