import type { LancoinLotteryConfirmDetail } from './confirmDetails'
import type { LancoinLotteryStore } from './LancoinLotteryStore'

/** What joining and the reminder need of their widget. */
export interface HuntStage {
  readonly store: LancoinLotteryStore
  /** Opens the confirm dialog, unless the shopper has left the page. `onAnswer` hears whether the right button was pressed. */
  confirm(detail: LancoinLotteryConfirmDetail, onAnswer: (isAccepted: boolean) => void): void
  /** Reports a click, with the names of widget and page. */
  report(key: string, value: Record<string, unknown>): void
}

/** The statistics' number for a button of the confirm dialog. */
export const buttonNumber = (isAccepted: boolean) => (isAccepted ? 2 : 1)
