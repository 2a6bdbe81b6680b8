import { useLayoutEffect, useRef, useState } from 'react'
import { CountDownUtil, type TimeData } from '../../foundation/util/CountDownUtil'
import { TimeUtil } from '../../foundation/util/TimeUtil'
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
    if (isHidden || !endTime) return
    const engine = new CountDownUtil()
    const start = () => {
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
    // A phone's clock that was set ahead looks like a sleep, after which all had ended, until the server has been asked.
    const correction = TimeUtil.addListener(TimeUtil.keys.SHOWN_ONLY, start)
    return () => {
      engine.clearTimer()
      correction.remove()
    }
  }, [endTime, isHidden])

  return left
}
