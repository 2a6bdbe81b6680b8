import { reaction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ResultPage } from '../../foundation/net/results'
import type { Query } from '../../foundation/types'
import { loginStore } from '../../shell/login/loginStore'

/** The two accounts that the behaviour service keeps for a user. */
export const pointsType = { COINS: 1, UNLIMITED_COUPONS: 2 } as const

/** One movement of an account. */
export interface PointsEntry {
  name: string
  date?: number
  /** Below 0 for what was spent. */
  points: number
  /** The order of coins. Of the other account: the coupon that was bought, or the plan that gave the money. */
  orderId?: string
  expiredDate?: number
}

declare global {
  interface ApiResults {
    MEMBER_GET_POINTS_BALANCE: number | string | null
    MEMBER_GET_POINTS_DETAIL: ResultPage<PointsEntry> | null
  }
}

const currentUser = () => loginStore.userInfo?.userCode

/** A sign-out is such a change too. */
export const whenUserChanges = (forget: () => void) => reaction(currentUser, forget)

export function checkBalance(result: unknown) {
  if (typeof result === 'object' || Number.isNaN(Number(result))) throw new TypeError('No balance')
}

export type BalanceOutcome = NonNullable<Awaited<ReturnType<typeof askBalance>>>

/** Answers nothing when the user who asked has gone meanwhile. */
export async function askBalance(query?: Query) {
  await loginStore.checkLogin({ quiet: true })
  const asker = currentUser()
  const outcome = await outcomeOf(httpClient.get(ApiCatalog.MEMBER_GET_POINTS_BALANCE, query, { check: checkBalance }))
  return asker === currentUser() ? outcome : undefined
}
