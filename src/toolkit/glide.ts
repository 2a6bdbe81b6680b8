const DURATION = 300

const easeOut = (time: number) => 1 - (1 - time) ** 3

/** Scrolls smoothly to a place that may still move on the way. A finger or the wheel takes over. Answers how to stop. */
export function glide(scroller: HTMLElement, findPlace: () => number, onEnd: () => void) {
  const from = scroller.scrollTop
  const start = performance.now()
  let place = from
  let hasLanded = false
  const stop = () => {
    cancelAnimationFrame(frame)
    scroller.removeEventListener('pointerdown', stop)
    scroller.removeEventListener('wheel', stop)
    onEnd()
  }
  const move = (now: number) => {
    const time = Math.min(Math.max(now - start, 0) / DURATION, 1)
    const target = findPlace()
    // What came into view with the last step may have moved the place once more.
    if (hasLanded && target === place) return stop()
    hasLanded = time === 1
    place = target
    scroller.scrollTop = from + (target - from) * easeOut(time)
    frame = requestAnimationFrame(move)
  }
  let frame = requestAnimationFrame(move)
  scroller.addEventListener('pointerdown', stop)
  scroller.addEventListener('wheel', stop, { passive: true })
  return stop
}
