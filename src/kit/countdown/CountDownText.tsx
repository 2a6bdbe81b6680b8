/*
 * Draws the time left as one line of text. Each value from useCountDown passes through timeText,
 * and without an end time the line stays empty, prefix included.
 */
import type { TimeData } from '../../foundation/util/CountDownUtil'
import { readable } from '../../foundation/util/unreadable'
import { type StyleProp, Text, type TextStyle } from '../../toolkit'
import { type CountDownTimes, useCountDown } from './useCountDown'

interface CountDownTextProps extends CountDownTimes {
  /** Leaves out the "剩 " before the time. */
  getTimeOnly?: boolean
  style?: StyleProp<TextStyle>
}

/**
 * Only one unit level is shown: 25 hours left read "1 天", without the remaining hour.
 */
const timeText = ({ day, h, m, s }: TimeData) => (day > 0 ? readable`${day} 天` : `${h}:${m}:${s}`)

/** "剩 3 天", and on the last day "剩 05:04:03". */
export function CountDownText({ getTimeOnly = false, style, ...times }: CountDownTextProps) {
  const left = useCountDown(times)
  return (
    <Text numberOfLines={1} style={style}>
      {left ? `${getTimeOnly ? '' : '剩 '}${timeText(left)}` : ''}
    </Text>
  )
}
