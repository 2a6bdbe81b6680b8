// For a newer request that asks for something else, another product or another filter, take `latestGuard`.
// For the same asked again, as by a pull, take `ReplyOrder`: what comes shows until something newer has come.

/**
 * Lets only the latest reply win. Each request begins with a call; the test that it gets tells whether no newer one has
 * begun since:
 *
 *     private readonly begin = latestGuard()
 *
 *     const isLatest = this.begin()
 *     const reply = await httpClient.get(…)
 *     if (isLatest()) this.show(reply)
 */
export function latestGuard() {
  let newest = 0
  return () => {
    const mine = ++newest
    return () => mine === newest
  }
}

/** Lets replies through in the order in which they were asked for: one that a newer one has overtaken is dropped. */
export class ReplyOrder {
  private asked = 0
  private applied = 0

  /**
   * Answers a test to make when the reply is there. A yes counts it as applied, unless it is a failure: a good reply that
   * was asked for before is still welcome then.
   */
  ask() {
    const mine = ++this.asked
    return (isGood = true) => {
      if (mine < this.applied) return false
      if (isGood) this.applied = mine
      return true
    }
  }

  /** After a change: the replies that are on their way show how things were. */
  dropAll() {
    this.applied = ++this.asked
  }
}
