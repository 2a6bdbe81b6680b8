const DURATION = 300

const easeOut = (time: number) => 1 - (1 - time) ** 3

/** Scrolls smoothly to a place that may still move on the way. A finger or the wheel takes over. Answers how to stop. */
export function glide(scroller: HTMLElement, offset: 'scrollTop' | 'scrollLeft', findPlace: () => number) {
  const from = scroller[offset]
  const start = performance.now()
  let frame = requestAnimationFrame(function move(now) {
    const time = Math.min((now - start) / DURATION, 1)
    scroller[offset] = from + (findPlace() - from) * easeOut(time)
    if (time < 1) frame = requestAnimationFrame(move)
    else stop()
  })
  const stop = () => {
    cancelAnimationFrame(frame)
    scroller.removeEventListener('pointerdown', stop)
    scroller.removeEventListener('wheel', stop)
  }
  scroller.addEventListener('pointerdown', stop)
  scroller.addEventListener('wheel', stop, { passive: true })
  return stop
}
