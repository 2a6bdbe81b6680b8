/** No browser keeps fewer entries. Once there are so many, a new one may push out the oldest. */
const MOST_ENTRIES = 50

let frames = 0

/**
 * Where a frame stands in its own history. The browser has one history for all frames and tells only its length, but
 * pages of the shop's origin tell their addresses too.
 */
export class FrameHistory {
  private readonly id = ++frames
  /** The pages from the first to the present one. */
  private trail: (string | undefined)[] = []
  private length = 0
  private isReturning = false
  /** A new page then takes the place of those ahead, and the history may stay as long as it was. */
  private hasReturned = false

  constructor() {
    this.layGuard()
  }

  /** A step back too many leads to this entry, and not to the page before the shop. */
  private layGuard() {
    history.pushState({ ...history.state, frame: this.id }, '')
    this.length = history.length
  }

  get canGoBack() {
    return this.trail.length > 1
  }

  /** The frame shows another page, or the same one anew. */
  move(address?: string) {
    const { trail, isReturning, hasReturned } = this
    const isNew = history.length !== this.length
    const known = address === undefined ? -1 : trail.lastIndexOf(address)
    this.length = history.length
    this.isReturning = false
    if (isReturning) this.stand(trail.slice(0, -2), address, true)
    else if (known >= 0 && !isNew) this.stand(trail.slice(0, known), address, hasReturned || known < trail.length - 1)
    else if (isNew || hasReturned || this.length >= MOST_ENTRIES) this.stand(trail, address)
    else this.stand(trail.slice(0, -1), address)
  }

  private stand(before: (string | undefined)[], address: string | undefined, hasReturned = false) {
    this.trail = [...before, address]
    this.hasReturned = hasReturned
  }

  back() {
    this.isReturning = true
    history.back()
  }

  /** The browser has stepped back over a guard. Answers whether the frame was at its first page all along. */
  meetGuard() {
    if (!this.isReturning) return false
    // That was the guard of a frame that was opened over this one.
    if (history.state?.frame === this.id) {
      history.back()
      return false
    }
    this.isReturning = false
    this.stand([], this.trail.at(-1))
    this.layGuard()
    return true
  }
}
