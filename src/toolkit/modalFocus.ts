import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'

const REACHED_BY_TAB = 'a[href], button, input, textarea, select, [tabindex]:not([tabindex="-1"])'

/** Brings the keyboard into a window, keeps it there while the window is open, and back to where it was. */
export function useModalFocus(place: RefObject<View | null>, isOpen: boolean) {
  useEffect(() => {
    const box = place.current as unknown as HTMLElement | null
    if (!box || !isOpen) return
    const before = document.activeElement
    // A field that asked for the keyboard keeps it.
    if (!box.contains(before)) box.focus({ preventScroll: true })

    const turnAround = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return
      const stops = [...box.querySelectorAll<HTMLElement>(REACHED_BY_TAB)]
      const [edge, other] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]]
      const { activeElement } = document
      if (activeElement !== edge && !(event.shiftKey && activeElement === box)) return
      event.preventDefault()
      other?.focus()
    }
    box.addEventListener('keydown', turnAround)
    return () => {
      box.removeEventListener('keydown', turnAround)
      const { activeElement } = document
      const isFree = !activeElement || activeElement === document.body || box.contains(activeElement)
      if (isFree && before instanceof HTMLElement) before.focus({ preventScroll: true })
    }
  }, [place, isOpen])
}
