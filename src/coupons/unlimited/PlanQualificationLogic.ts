import type { Outcome } from '../../foundation/net/outcome'
import type { MobBaseRes } from '../../foundation/types'

export const planIdState = { UNUSED: 0, ACTIVATED: 1, DISQUALIFICATION: -1, HAVEEXPIRED: -99 } as const

export interface PlanQualification {
  /** One of planIdState. */
  code: number
  /** Yuan. */
  balanceAmount?: number
  planId?: number
  userId?: string
}

/** Reads the replies about a plan, which grants money to the balance. */
export class PlanQualificationLogic {
  /** Only a plan that waits for its activation is shown. */
  QualificationCheck(outcome: Outcome<MobBaseRes<PlanQualification | null>>) {
    const result = this.getData(outcome)
    return result ? { show: result.code === planIdState.UNUSED, balanceAmount: result.balanceAmount ?? 0 } : undefined
  }

  getData<Result>(outcome: Outcome<MobBaseRes<Result>>) {
    return outcome.ok ? outcome.envelope.result : undefined
  }
}
