/** Answers whether the service has accepted it. */
type Change = () => Promise<boolean>

/**
 * Sends changes one after the other. Side by side they could reach the service in one order and come back in another,
 * and leave two different carts.
 */
export class ChangeQueue {
  private last: Promise<unknown> = Promise.resolve()
  private readonly open = new Set<Promise<boolean>>()
  private readonly newest = new Map<string, Change>()

  /** Of the changes that wait with the same `subject` only the newest is sent. */
  add(change: Change, subject?: string) {
    if (subject) this.newest.set(subject, change)
    const outcome: Promise<boolean> = this.last.then(() => {
      if (!this.open.has(outcome)) return false
      return subject && this.newest.get(subject) !== change ? true : change()
    })
    const close = () => this.open.delete(outcome)
    this.open.add(outcome)
    this.last = outcome.then(close, close)
    return outcome
  }

  /** What still waits is never sent, and later changes don't wait for the one that is under way. */
  abandon() {
    this.open.clear()
    this.last = Promise.resolve()
  }

  /** Waits until nothing is under way, and answers whether all that was has been accepted. */
  async settled(): Promise<boolean> {
    if (!this.open.size) return true
    const outcomes = await Promise.all(this.open)
    return outcomes.every(Boolean) && this.settled()
  }
}
