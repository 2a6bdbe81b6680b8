import type { Who } from './shop/customers'

/** What somebody behind the shop can do now to a record of the customer. The desk shows it as a button. */
export interface DeskStep {
  /** Who does it, like "仓库". */
  actor: string
  /** Names the record, and tells it from the actor's others. */
  subject: string
  action: string
  run: () => void
}

const files = import.meta.glob<{ steps: (who: Who) => DeskStep[] }>(['./desk/*.ts', '!**/*.test.ts'], { eager: true })

export const deskStepsOf = (who: Who) => Object.values(files).flatMap(({ steps }) => steps(who))
