import { type RefObject, useEffect, useRef, useState } from 'react'

export const HOME = 'translateX(0)'
/** A covered screen moves a little out of the way. */
export const COVERED = 'translateX(-25%)'

/** As wide as a thumb that comes from beside the screen. */
export const EDGE = 24
const TAKEN = 8
/** Points per millisecond of a flick. */
const FLICK = 0.4

const slide: KeyframeAnimationOptions = { duration: 250, easing: 'cubic-bezier(0.25, 0.8, 0.35, 1)', fill: 'both' }

/** Starts from wherever a finger or an earlier slide has left the screen. */
export function moveScreen(screen: HTMLElement, from: string, to: string) {
  const { transform } = getComputedStyle(screen)
  restScreen(screen)
  return screen.animate([{ transform: transform && transform !== 'none' ? transform : from }, { transform: to }], slide)
}

export function restScreen(screen: HTMLElement) {
  screen.style.transform = ''
  for (const animation of screen.getAnimations()) animation.cancel()
}

/** Lets a finger drag the top screen from the left edge. Answers whether one does, for the screen below must show. */
export function useSwipeBack(place: RefObject<HTMLElement | null>, onSwipeBack?: () => void) {
  const [isDragged, setDragged] = useState(false)
  const latest = useRef(onSwipeBack)
  latest.current = onSwipeBack
  const isOffered = Boolean(onSwipeBack)

  useEffect(() => {
    const stack = place.current
    if (!stack || !isOffered) return
    let start: PointerEvent | undefined
    let isTaken = false
    const screens = () => [...stack.children].slice(-2) as [HTMLElement, HTMLElement]

    const press = (event: PointerEvent) => {
      if (event.isPrimary && event.clientX - stack.getBoundingClientRect().left < EDGE) start = event
    }
    const drag = (event: PointerEvent) => {
      if (!start) return
      const distance = Math.max(0, event.clientX - start.clientX)
      if (!isTaken) {
        if (Math.abs(event.clientY - start.clientY) > Math.max(TAKEN, distance)) start = undefined
        if (!start || distance < TAKEN) return
        isTaken = true
        // From here on the screen below the finger gets no press out of it.
        stack.setPointerCapture(event.pointerId)
        setDragged(true)
      }
      const [below, above] = screens()
      above.style.transform = `translateX(${distance}px)`
      below.style.transform = `translateX(${-25 * (1 - distance / stack.clientWidth)}%)`
    }
    const release = (event: PointerEvent) => {
      if (start && isTaken) {
        const distance = event.clientX - start.clientX
        const isFlick = distance / (event.timeStamp - start.timeStamp) > FLICK
        if (event.type === 'pointerup' && (isFlick || distance > stack.clientWidth / 2)) latest.current?.()
        else {
          const [below, above] = screens()
          moveScreen(below, COVERED, COVERED)
          moveScreen(above, HOME, HOME).onfinish = () => {
            restScreen(above)
            restScreen(below)
            setDragged(false)
          }
        }
      }
      start = undefined
      isTaken = false
    }
    // Lists below the finger would scroll with it.
    const hold = (event: TouchEvent) => {
      if (isTaken) event.preventDefault()
    }

    stack.addEventListener('pointerdown', press, true)
    stack.addEventListener('pointermove', drag)
    stack.addEventListener('pointerup', release)
    stack.addEventListener('pointercancel', release)
    stack.addEventListener('touchmove', hold, { passive: false })
    return () => {
      stack.removeEventListener('pointerdown', press, true)
      stack.removeEventListener('pointermove', drag)
      stack.removeEventListener('pointerup', release)
      stack.removeEventListener('pointercancel', release)
      stack.removeEventListener('touchmove', hold)
      setDragged(false)
    }
  }, [isOffered, place])

  return isDragged
}
