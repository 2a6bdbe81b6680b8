interface FingerHandlers {
  press: (event: PointerEvent) => void
  move: (event: PointerEvent) => void
  /** For a finger that lets go, and for one that the system takes away. */
  end: (event: PointerEvent) => void
  /** Whether the finger is taken. The browser would scroll with it, or run a fling of its own, unseen, and take the next tap for the wish to stop that. */
  holds: () => boolean
}

/** Hears the fingers on an element. Answers the way to stop. */
export function listenToFingers(box: HTMLElement, { press, move, end, holds }: FingerHandlers) {
  const hold = (event: TouchEvent) => {
    if (holds() && event.cancelable) event.preventDefault()
  }
  const over = new AbortController()
  const { signal } = over
  box.addEventListener('pointerdown', press, { signal })
  box.addEventListener('pointermove', move, { signal })
  box.addEventListener('pointerup', end, { signal })
  box.addEventListener('pointercancel', end, { signal })
  box.addEventListener('touchmove', hold, { signal, passive: false })
  return () => over.abort()
}
