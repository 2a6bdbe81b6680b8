import { actionBound, observable } from 'mobx'

/** So long a text may wait for what belongs above it, in milliseconds. */
export const PATIENCE = 1000

/** For a text that late offers or ads would push away: it shows once they are there, or its page ends the wait. */
export class ShortWait {
  @observable accessor isOver = false

  @actionBound end() {
    this.isOver = true
  }
}
