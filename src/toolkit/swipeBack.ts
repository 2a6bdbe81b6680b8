import { type RefObject, useEffect, useRef, useState } from 'react'
import { followDrag } from './drag'
import { isInWindow } from './windowLayer'

export const HOME = 'translateX(0)'
/** A covered screen moves a little out of the way. */
export const COVERED = 'translateX(-25%)'

/** As wide as a thumb that comes from beside the screen. */
export const EDGE = 24
/** Points per millisecond of a flick. */
const FLICK = 0.4

const slide: KeyframeAnimationOptions = { duration: 250, easing: 'cubic-bezier(0.25, 0.8, 0.35, 1)', fill: 'both' }

/** Asking the browser for a screen's animations would make it style a new screen on the spot. */
const movements = new WeakMap<HTMLElement, Animation>()

/** Where a finger or an earlier slide has left the screen. A new one isn't asked: it would be styled on the spot. */
function placeOf(screen: HTMLElement) {
  if (!screen.style.transform && !movements.has(screen)) return undefined
  const { transform } = getComputedStyle(screen)
  return transform === 'none' ? undefined : transform
}

export function moveScreen(screen: HTMLElement, from: string, to: string) {
  const start = placeOf(screen) || from
  restScreen(screen)
  const movement = screen.animate([{ transform: start }, { transform: to }], slide)
  movements.set(screen, movement)
  return movement
}

export function restScreen(screen: HTMLElement) {
  screen.style.transform = ''
  movements.get(screen)?.cancel()
  movements.delete(screen)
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
    const screens = () => [...stack.children].slice(-2) as [HTMLElement, HTMLElement]
    let distance = 0

    const stop = followDrag(stack, 'right', {
      accepts: ({ clientX, target }) => clientX - stack.getBoundingClientRect().left < EDGE && !isInWindow(target),
      onMove: (moved) => {
        distance = moved
        setDragged(true)
        const [below, above] = screens()
        above.style.transform = `translateX(${distance}px)`
        below.style.transform = `translateX(${-25 * (1 - distance / stack.clientWidth)}%)`
      },
      onEnd: (isReleased, speed) => {
        if (isReleased && (speed > FLICK || distance > stack.clientWidth / 2)) return latest.current?.()
        const [below, above] = screens()
        moveScreen(below, COVERED, COVERED)
        moveScreen(above, HOME, HOME).onfinish = () => {
          restScreen(above)
          restScreen(below)
          setDragged(false)
        }
      }
    })
    return () => {
      stop()
      setDragged(false)
    }
  }, [isOffered, place])

  return isDragged
}
