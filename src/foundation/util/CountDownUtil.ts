import { serverNow } from './serverNow'
import { pad2, readInteger } from './time'

/** What is left. Texts have at least two digits. */
export interface TimeData {
  isEnd: boolean
  day: number
  /** All hours, days included. */
  h: string
  m: string
  s: string
  /** Hours within the day. */
  dayAfterH: string
}

type OnInterval = (time: TimeData) => void

const SECOND = 1000

/** A second that has begun counts as left, so the end is told when it has come. */
function timeDataOf(milliseconds: number): TimeData {
  const seconds = Math.ceil(milliseconds / SECOND)
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60)]
  return {
    isEnd: seconds === 0,
    day: Math.floor(hours / 24),
    h: pad2(hours),
    m: pad2(minutes % 60),
    s: pad2(seconds % 60),
    dayAfterH: pad2(hours % 24)
  }
}

/**
 * Counts down on the server's clock, or on another one, and reckons anew every second: timers rest while a phone sleeps.
 * One instance never runs two timers; its owner clears it.
 */
export class CountDownUtil {
  private timer?: ReturnType<typeof setTimeout>
  private endTime = 0
  private onInterval?: OnInterval

  constructor(private readonly now = serverNow) {}

  /** What is left is told at once, then every second until the end. One that is over from the start is told twice. */
  initTimer(endTime: number | string, onInterval: OnInterval) {
    // A missing time counts as over.
    this.endTime = readInteger(endTime) || 0
    this.onInterval = onInterval
    this.refreshTimer()
  }

  /** Counts on from this moment. Does nothing before the first start. */
  refreshTimer(onInterval = this.onInterval) {
    this.clearTimer()
    if (this.onInterval && onInterval) this.tick(onInterval, true)
  }

  clearTimer() {
    clearTimeout(this.timer)
  }

  private tick(onInterval: OnInterval, isFirst = false) {
    const left = Math.max(0, this.endTime - this.now())
    // Started before the report, whose listener may clear it or start anew.
    if (left > 0 || isFirst) this.timer = setTimeout(() => this.tick(onInterval), left % SECOND || SECOND)
    onInterval(timeDataOf(left))
  }
}
