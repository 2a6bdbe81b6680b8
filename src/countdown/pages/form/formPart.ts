import type { CountdownFormStore } from '../../model/CountdownFormStore'

/** What the page hands to each row that has a dialog of its own. */
export interface FormPartProps {
  form: CountdownFormStore
  /** Reports under the name of the form, which differs for a new day and an edited one. */
  report: (key: string, action?: 'click' | 'pop' | 'close') => void
}

/** The place of "确认" among a dialog's buttons. */
export const CONFIRM = 1
