import { useLayoutEffect, useRef, useState } from 'react'
import { CountDownUtil, type TimeData } from '../../foundation/util/CountDownUtil'

export interface CountDownTimes {
  /** On the server's clock. Without it there is nothing to count. */
  endTime?: number
  /**
   * Called once when the end has come. When that was so from the start, it comes a second later: the page may be loading
   * because of that end, and would otherwise load again at once.
   */
  onTimerEnd?: () => void
}

/** What is left, drawn anew every second. */
export function useCountDown({ endTime, onTimerEnd }: CountDownTimes) {
  const [left, setLeft] = useState<TimeData>()
  const latest = useRef(onTimerEnd)
  latest.current = onTimerEnd

  // Before the first picture, which would show no digits.
  useLayoutEffect(() => {
    const engine = new CountDownUtil()
    let hasBegun = false
    engine.initTimer(endTime ?? 0, (time) => {
      setLeft(time)
      if (time.isEnd && hasBegun && endTime) latest.current?.()
      hasBegun = true
    })
    return () => engine.clearTimer()
  }, [endTime])

  return left
}
