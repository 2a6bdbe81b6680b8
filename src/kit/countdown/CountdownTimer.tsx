import { Component, type ReactNode } from 'react'
import { type Duration, formatMillisecond } from '../../foundation/util/time'

interface CountdownTimerProps {
  /** What is left from now on. */
  milliseconds: number
  /** Draws what is left. */
  onInterval: (left: Duration) => ReactNode
  /** Seconds between two ticks. */
  interval?: number
  /** Called one second after the end was noticed. */
  onTimeEnd?: () => void
  /** Stored data tell an old duration, which must not count. */
  dataIsCached?: boolean
}

const SECOND = 1000

/** Counts a duration on the phone's clock; its owner draws it. In the last second there is nothing to see. */
export class CountdownTimer extends Component<CountdownTimerProps, { remaining: number }> {
  /** Ticks, and at the end waits to tell it. */
  private timer?: ReturnType<typeof setTimeout>
  private end?: number

  constructor(props: CountdownTimerProps) {
    super(props)
    const { milliseconds = 0, dataIsCached } = props
    this.state = { remaining: dataIsCached ? 0 : milliseconds }
    if (!dataIsCached) this.end = Date.now() + milliseconds
  }

  override componentDidMount() {
    this.start()
  }

  override componentDidUpdate(previous: CountdownTimerProps) {
    const { milliseconds } = this.props
    if (!(milliseconds > 0) || milliseconds === previous.milliseconds) return
    this.setState({ remaining: milliseconds })
    this.end = Date.now() + milliseconds
    this.start()
  }

  override componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private start() {
    clearTimeout(this.timer)
    this.timer = setInterval(() => this.tick(), (this.props.interval ?? 1) * SECOND)
  }

  private tick() {
    const remaining = this.end === undefined ? -1 : this.end - Date.now()
    if (remaining >= 0) return this.setState({ remaining })
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.props.onTimeEnd?.(), SECOND)
  }

  override render() {
    const { milliseconds, onInterval } = this.props
    const { remaining } = this.state
    if (!(milliseconds > 0) || remaining <= SECOND) return null
    return onInterval(formatMillisecond(remaining)) ?? null
  }
}
