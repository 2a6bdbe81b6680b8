import { useEffect, useRef } from 'react'
import type { CountDownTimes } from './useCountDown'

const SECOND = 1000

/**
 * Calls `onTimerEnd` when the server's clock has reached `endTime`, once for each reply. A countdown won't do: it rounds
 * down and ends up to a second early, when the server would still answer as before.
 */
export function useDeadline({ endTime, serviceTime, localTime, onTimerEnd }: CountDownTimes) {
  const latest = useRef(onTimerEnd)
  latest.current = onTimerEnd
  useEffect(() => {
    if (!endTime || !serviceTime || !localTime || !(endTime > serviceTime)) return
    let timer: ReturnType<typeof setTimeout>
    // Every second, because a long timer stands still while the phone sleeps.
    const check = () => {
      const left = endTime - serviceTime - (Date.now() - localTime)
      if (left > 0) timer = setTimeout(check, Math.min(left, SECOND))
      else latest.current?.()
    }
    check()
    return () => clearTimeout(timer)
  }, [endTime, serviceTime, localTime])
}
