import { actionBound, observable } from 'mobx'

/** So long a text may wait for what belongs above it, in milliseconds. */
export const PATIENCE = 300

/**
 * For a text that late offers or ads would push away. It shows once they are there, or after `PATIENCE`; what comes after
 * that stands below it:
 *
 *     {wait.isOver && (
 *       <>
 *         {!wait.isLate && offers}
 *         {text}
 *         {wait.isLate && offers}
 *       </>
 *     )}
 */
export class ShortWait {
  @observable accessor isOver = false
  @observable accessor isLate = false

  /** All is there, or was never to come. */
  @actionBound end() {
    this.isOver = true
  }

  @actionBound giveUp() {
    this.isLate ||= !this.isOver
    this.isOver = true
  }

  /** The text is out of sight, or gives way to another: what came late may take its place. */
  @actionBound settle() {
    this.isLate = false
    this.isOver = true
  }
}
