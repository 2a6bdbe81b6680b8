/** No browser keeps fewer entries. Once there are so many, a new one may push out the oldest. */
const MOST_ENTRIES = 50

interface Page {
  /** Only pages of the shop's origin tell it. */
  address?: string
  /** The entry by which the frame came to it. */
  place: number
}

/** The browser's one history, as the frames have left it: its length, and the entry that it stands at. */
const browser = { length: 0, place: 0 }

/** Where a frame stands in its own history. The browser has one for all frames, and tells only its length. */
export class FrameHistory {
  /** The pages from the first to the present one. */
  private trail: Page[] = []
  private isReturning = false
  /** On the way back over what other frames have left. */
  private isPassing = false
  /** A new page then takes the place of those ahead, and the history may stay as long as it was. */
  private hasReturned = false

  constructor() {
    this.layGuard()
  }

  /** A step back too many leads to the entry before this one, and not to the page before the shop. */
  private layGuard() {
    history.pushState(history.state, '')
    browser.length = history.length
    browser.place = history.length - 1
  }

  get canGoBack() {
    return this.trail.length > 1
  }

  /** The frame shows another page, or the same one anew. */
  move(address?: string) {
    const { trail, isReturning, hasReturned } = this
    const last = trail.length - 1
    const isNew = history.length !== browser.length
    const known = isNew || !address ? -1 : trail.findLastIndex((page) => page.address === address)
    browser.length = history.length
    this.isReturning = false
    if (isReturning) {
      browser.place--
      this.stand(last - 1, address, true)
    } else if (known >= 0) {
      browser.place -= last - known
      this.stand(known, address, hasReturned || known < last)
    } else if (isNew || hasReturned || browser.length >= MOST_ENTRIES) {
      browser.place = browser.length - 1
      this.stand(last + 1, address)
    } else this.stand(last, address)
  }

  private stand(index: number, address?: string, hasReturned = false) {
    const before = this.trail.slice(0, Math.max(0, index))
    const { place } = this.trail[before.length] ?? browser
    this.trail = [...before, { address, place }]
    this.hasReturned = hasReturned
  }

  back() {
    const { place } = this.trail.at(-1) ?? browser
    this.isPassing = !this.isReturning && place !== browser.place
    this.isReturning = true
    if (!this.isPassing) return history.back()
    // Frames that have gone since have left entries over this one's. A new one cuts off those ahead: its place is known.
    this.layGuard()
    history.go(Math.min(place - browser.place, -1))
    browser.place = place
  }

  /** The browser has stepped back over a guard. Answers whether the frame was at its first page all along. */
  meetGuard() {
    if (!this.isReturning) return false
    if (this.isPassing) {
      this.isPassing = false
      history.back()
      return false
    }
    this.isReturning = false
    this.layGuard()
    this.trail = [{ ...this.trail.at(-1), place: browser.place }]
    return true
  }
}
