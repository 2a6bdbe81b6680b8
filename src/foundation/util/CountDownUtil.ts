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

/** Counts down on the server's clock. One instance never runs two timers; its owner clears it. */
export class CountDownUtil {
  timer?: ReturnType<typeof setInterval>
  endTime?: number
  /** The server's time in its last reply, and the phone's at that moment. */
  serviceTime?: number
  localTime?: number
  onInterval?: OnInterval

  initTimer(
    endTime: number | string,
    serviceTime: number | string,
    localTime: number | string,
    onInterval: OnInterval
  ) {
    this.endTime = readInteger(endTime)
    this.serviceTime = readInteger(serviceTime)
    this.localTime = readInteger(localTime)
    this.onInterval = onInterval
    this.countTime(this.endTime - this.getCurrentServiceTime(), onInterval)
  }

  /** Counts on from this moment. Does nothing before the first start. */
  refreshTimer(onInterval = this.onInterval) {
    if (!this.endTime || !this.serviceTime || !this.localTime) return
    this.countTime(this.endTime - this.getCurrentServiceTime(), onInterval)
  }

  getCurrentServiceTime() {
    const { serviceTime = 0, localTime = 0 } = this
    return serviceTime + Date.now() - localTime
  }

  clearTimer() {
    clearInterval(this.timer)
    this.timer = undefined
  }

  private countTime(milliseconds: number, onInterval?: OnInterval) {
    this.clearTimer()
    // A missing time counts as over.
    let seconds = Math.floor(milliseconds / 1000) || 0
    // Started before the first report, whose listener may clear it or start anew.
    this.timer = setInterval(() => {
      if (seconds > 0) seconds--
      if (seconds <= 0) this.clearTimer()
      onInterval?.(this.getTimeData(seconds))
    }, 1000)
    onInterval?.(this.getTimeData(seconds))
  }

  private getTimeData(seconds: number): TimeData {
    const left = Math.max(seconds, 0)
    const [hours, minutes] = [Math.floor(left / 3600), Math.floor(left / 60)]
    return {
      isEnd: left === 0,
      day: Math.floor(hours / 24),
      h: pad2(hours),
      m: pad2(minutes % 60),
      s: pad2(left % 60),
      dayAfterH: pad2(hours % 24)
    }
  }
}
