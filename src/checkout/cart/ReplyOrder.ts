/** Lets replies through in the order in which they were asked for: one that a later one has overtaken is dropped. */
export class ReplyOrder {
  private asked = 0
  private applied = 0

  /** Answers a test to make when the reply is there. A yes counts it as applied. */
  ask() {
    const mine = ++this.asked
    return () => {
      this.applied = Math.max(this.applied, mine)
      return this.applied === mine
    }
  }

  dropAll() {
    this.applied = ++this.asked
  }
}
