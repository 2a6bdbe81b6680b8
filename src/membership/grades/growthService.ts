/*
 * Requests a member's growth value and the list of grades, and types their replies. Each request
 * hands `httpClient` a check of the reply and passes the call through `outcomeOf`.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ResultPage } from '../../foundation/net/results'

export interface GrowthInfo {
  /** 0 to 3. */
  grade: number
  growthValue: number
  /** -1 at the highest grade. */
  nextGrade: number
  /** Where the next grade begins. */
  nextGrowthValue: number
}

export interface GradeInfo {
  grade: number
  gradeName: string
  /** The growth value at which it begins. */
  gradeValue: number
}

export interface GrowthValueDetail {
  eventName: string
  eventTime: number
  /** Gained above 0, lost below. */
  growthValue: number
}

/**
 * Merges these replies into the shared interface. Each may be null, so callers have to allow for
 * that.
 */
declare global {
  interface ApiResults {
    GET_MEMBER_RIGHTS: GrowthInfo | null
    GET_MEMBER_GRADE: GradeInfo[] | null
    GET_RROWTH_VALUE: ResultPage<GrowthValueDetail> | null
  }
}

/**
 * Only the growth value is tested: 0 passes, a numeric string throws, and a wrong `grade` goes
 * through unnoticed.
 */
function checkGrowth(result: unknown) {
  if (typeof (result as Partial<GrowthInfo>).growthValue !== 'number') throw new TypeError('No growth value')
}

export const fetchRightsInfo = () =>
  outcomeOf(httpClient.get(ApiCatalog.GET_MEMBER_RIGHTS, { platform: 1, readNext: true }, { check: checkGrowth }))

export const fetchGradeInfo = () =>
  outcomeOf(httpClient.get(ApiCatalog.GET_MEMBER_GRADE, { platform: 1 }, { check: checkRecords }))
