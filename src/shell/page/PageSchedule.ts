/**
 * What a page has put off: for a time, or until it shows again. The page calls `resume` when it is back and `end` when it
 * goes, so that nothing of it outlives the page.
 */
export class PageSchedule {
  private readonly stops: (() => void)[] = []
  private readonly dueAtShow: (() => void)[] = []
  private isOver = false

  constructor(private readonly isShown: () => boolean) {}

  /** Answers the way to cancel it. */
  after(milliseconds: number, run: () => void) {
    const timer = setTimeout(run, milliseconds)
    const cancel = () => clearTimeout(timer)
    this.keep(cancel)
    return cancel
  }

  whenShown(run: () => void) {
    if (this.isShown()) run()
    else this.dueAtShow.push(run)
  }

  /** Takes the way to stop something. */
  keep(stop: () => void) {
    if (this.isOver) stop()
    else this.stops.push(stop)
  }

  resume() {
    for (const run of this.dueAtShow.splice(0)) this.whenShown(run)
  }

  end() {
    this.isOver = true
    for (const stop of this.stops.splice(0)) stop()
  }
}
