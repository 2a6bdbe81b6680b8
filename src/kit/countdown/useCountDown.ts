import { useLayoutEffect, useRef, useState } from 'react'
import { CountDownUtil, type TimeData } from '../../foundation/util/CountDownUtil'
import { TimeUtil } from '../../foundation/util/TimeUtil'

export interface CountDownTimes {
  /** The end, on the server's clock. */
  endTime?: number
  /** The server's time in the reply that brought the end, and the phone's when it arrived. */
  serviceTime?: number
  localTime?: number
  /** Called for every tick at the end; one that was over from the start has two. */
  onTimerEnd?: () => void
}

/** What is left. A new end starts anew; after a while in the background the server's clock is asked again. */
export function useCountDown(times: CountDownTimes) {
  const [left, setLeft] = useState<TimeData>()
  const latest = useRef(times)
  latest.current = times
  const { endTime = 0 } = times

  // Before the first picture, which would show no digits.
  useLayoutEffect(() => {
    const engine = new CountDownUtil()
    const start = (serviceTime: number, localTime: number) =>
      engine.initTimer(endTime, serviceTime, localTime, (time) => {
        setLeft(time)
        if (time.isEnd) latest.current.onTimerEnd?.()
      })
    start(latest.current.serviceTime ?? 0, latest.current.localTime ?? 0)
    const subscription = TimeUtil.addListener(TimeUtil.keys.SHOWN_ONLY, start)
    return () => {
      engine.clearTimer()
      subscription.remove()
    }
  }, [endTime])

  return left
}
