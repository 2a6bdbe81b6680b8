import type { Subscription } from '../../toolkit/events'

/**
 * What a page has put off, for a time or until it shows again, and what has to end with it: listeners, reactions, timers.
 */
export class PageSchedule {
  private readonly stops = new Set<() => void>()
  private readonly dueAtShow: (() => void)[] = []
  private isOver = false

  constructor(private readonly isShown: () => boolean) {}

  /** Answers the way to cancel it. */
  after(milliseconds: number, run: () => void) {
    const cancel = () => {
      clearTimeout(timer)
      this.stops.delete(cancel)
    }
    const timer = setTimeout(() => {
      cancel()
      run()
    }, milliseconds)
    this.keep(cancel)
    return cancel
  }

  whenShown(run: () => void) {
    if (this.isShown()) run()
    else this.dueAtShow.push(run)
  }

  /** Takes the way to stop something. The answer forgets it, for what has ended by itself. */
  keep(given: (() => void) | Subscription) {
    const stop = typeof given === 'function' ? given : () => given.remove()
    if (this.isOver) stop()
    else this.stops.add(stop)
    return () => void this.stops.delete(stop)
  }

  resume() {
    for (const run of this.dueAtShow.splice(0)) this.whenShown(run)
  }

  end() {
    this.isOver = true
    for (const stop of this.stops) stop()
    this.stops.clear()
  }
}
