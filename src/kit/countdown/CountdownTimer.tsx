import type { ReactNode } from 'react'
import { serverNow } from '../../foundation/util/serverNow'
import { type Duration, formatMillisecond } from '../../foundation/util/time'
import { useCountDown } from './useCountDown'

interface CountdownTimerProps {
  /** On the server's clock. */
  endTime: number
  /** Draws what is left. */
  onInterval: (left: Duration) => ReactNode
  /** Called one second after the end: by then the service has noticed it too. */
  onTimeEnd?: () => void
}

const SECOND = 1000

/** A countdown that its owner draws. In the last second there is nothing to see. */
export function CountdownTimer({ endTime, onInterval, onTimeEnd }: CountdownTimerProps) {
  useCountDown({ endTime: endTime + SECOND, onTimerEnd: onTimeEnd })
  const seconds = Math.ceil((endTime - serverNow()) / SECOND)
  return seconds > 1 ? onInterval(formatMillisecond(seconds * SECOND)) : null
}
