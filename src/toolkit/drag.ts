import { listenToFingers } from './fingers'

/** A finger that has moved this far, and more along than across, is dragging. */
const TAKEN = 8

export interface DragHandlers {
  /** Whether a finger that comes down here may drag. */
  accepts: (press: PointerEvent) => boolean
  /** How far the finger has moved since its drag began; never negative. */
  onMove: (distance: number) => void
  /** The drag is over: the finger has let go, or the system has taken it away. The speed is in points per millisecond. */
  onEnd: (isReleased: boolean, speed: number) => void
}

/** A finger's place, measured along a direction and across it. */
const places = {
  down: ({ clientX, clientY }: PointerEvent) => ({ along: clientY, across: clientX }),
  right: ({ clientX, clientY }: PointerEvent) => ({ along: clientX, across: clientY }),
  left: ({ clientX, clientY }: PointerEvent) => ({ along: -clientX, across: clientY })
}

/** Reports fingers that draw an element in one direction. While one does, nothing below it scrolls or is pressed. */
export function followDrag(box: HTMLElement, direction: keyof typeof places, handlers: DragHandlers) {
  const placeOf = places[direction]
  let start: { along: number; across: number; time: number } | undefined
  /** Where the drag began. */
  let taken: number | undefined

  const press = (event: PointerEvent) => {
    if (event.isPrimary && handlers.accepts(event)) start = { ...placeOf(event), time: event.timeStamp }
  }
  const move = (event: PointerEvent) => {
    // A mouse that was let go beside the element comes back without having said so.
    if (taken === undefined && event.pointerType === 'mouse' && !event.buttons) start = undefined
    if (!start || !event.isPrimary) return
    const { along, across } = placeOf(event)
    if (taken === undefined) {
      const distance = along - start.along
      if (distance < -TAKEN || Math.abs(across - start.across) > Math.max(TAKEN, distance)) start = undefined
      if (!start || distance < TAKEN) return
      taken = along
      box.setPointerCapture(event.pointerId)
    }
    handlers.onMove(Math.max(0, along - taken))
  }
  const end = (event: PointerEvent) => {
    if (!event.isPrimary) return
    const dragged = taken === undefined ? undefined : start
    taken = undefined
    start = undefined
    if (!dragged) return
    const speed = (placeOf(event).along - dragged.along) / (event.timeStamp - dragged.time)
    handlers.onEnd(event.type === 'pointerup', speed)
  }
  const stop = listenToFingers(box, { press, move, end, holds: () => taken !== undefined })
  return () => {
    if (taken !== undefined) handlers.onEnd(false, 0)
    stop()
  }
}
