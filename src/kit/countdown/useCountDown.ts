import { useLayoutEffect, useRef, useState } from 'react'
import { CountDownUtil, type TimeData } from '../../foundation/util/CountDownUtil'
import { serverNow, whenSetBack } from '../../foundation/util/serverNow'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { usePageStep } from '../../shell/usePageStep'

export interface CountDownTimes {
  /** On the server's clock. Without it there is nothing to count. */
  endTime?: number
  /**
   * Called once when the end has come. When that was so from the start, or when the shopper comes back, it is called a
   * second later: the page may be loading by itself, and would otherwise load twice.
   */
  onTimerEnd?: () => void
}

/** What is left, drawn anew every second while the page can be seen. */
export function useCountDown({ endTime, onTimerEnd }: CountDownTimes) {
  const [left, setLeft] = useState<TimeData>()
  const [isHidden, setHidden] = useState(false)
  const latest = useRef(onTimerEnd)
  latest.current = onTimerEnd
  const toldEnd = useRef<number>(undefined)
  usePageStep(PageLifeEnums.ON_HIDE, () => setHidden(true))
  usePageStep(PageLifeEnums.ON_LATER_SHOW, () => setHidden(false))

  // Before the first picture, which would show no digits.
  useLayoutEffect(() => {
    if (!endTime) return
    let clock = serverNow
    const engine = new CountDownUtil(() => clock())
    const start = () => {
      if (isHidden) return
      let hasBegun = false
      engine.initTimer(endTime, (time) => {
        setLeft(time)
        if (!time.isEnd) toldEnd.current = undefined
        else if (hasBegun && toldEnd.current !== endTime) {
          toldEnd.current = endTime
          latest.current?.()
        }
        hasBegun = true
      })
    }
    start()
    // Ended too early, it counts on by the slower clock: by the other it would end again, and load its page, every second.
    const correction = whenSetBack((slowerClock) => {
      if (toldEnd.current !== endTime || slowerClock() >= endTime) return
      clock = slowerClock
      toldEnd.current = undefined
      start()
    })
    return () => {
      engine.clearTimer()
      correction.remove()
    }
  }, [endTime, isHidden])

  return left
}
