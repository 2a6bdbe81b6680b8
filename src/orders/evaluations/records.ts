import { checkRecords, checkTexts } from '../../foundation/net/checks'
import type { StarEntry } from './stars'

interface EvaluateReply {
  id?: number | string
  content?: string
}

/** What a buyer wrote at one time. */
export interface EvaluateText {
  id: number | string
  /** Begins with the date as "YYYY-MM-DD". */
  createdTime?: string | null
  content?: string
  /** Addresses of pictures. */
  details?: string[] | null
  /** The first is the shop's. */
  replys?: EvaluateReply[] | null
}

/** An evaluation as other shoppers read it. */
export interface ProdEvaluate extends EvaluateText {
  userIcon?: string
  userName?: string
  prodSpecification?: string
  appendEvaluates?: EvaluateText[] | null
  score?: number
  /** One of userTagType. */
  tagType?: number
  tagName?: string
  /** One of orderType. */
  order?: number
  /** Not from the service: `CommentListHandler` adds it. */
  starArr?: StarEntry[]
}

/** For the `check` of a request that answers with these. */
export function checkEvaluations(evaluations?: ProdEvaluate[] | null) {
  checkRecords(evaluations ?? [])
  for (const evaluation of evaluations ?? [])
    for (const { createdTime, details, replys } of [evaluation, ...(evaluation.appendEvaluates ?? [])]) {
      checkTexts([createdTime ?? ''])
      checkTexts(details ?? [])
      checkRecords(replys ?? [])
    }
}

export interface EvaluateStatistics {
  total?: number
  highNum?: number
  midNum?: number
  lowNum?: number
  appendNum?: number
  photoNum?: number
  /** The share of good evaluations in percent. */
  favourRate?: number | null
  score?: number
  prodEvaluates?: ProdEvaluate[] | null
}

export const evaluateType = { FIRST: 0, APPENDED: 1 } as const

/** An evaluation as its writer reads it. Only the first one names the goods. */
export interface OrderEvaluateRecord extends EvaluateText {
  /** One of evaluateType. */
  type: number
  score?: number
  createdTimeStamp?: number
  skuImg?: string
  skuName?: string
  prodSpecification?: string
}

export const splitEvaluations = (records: OrderEvaluateRecord[]) => ({
  firstComment: records.findLast(({ type }) => type === evaluateType.FIRST),
  addComment: records.filter(({ type }) => type === evaluateType.APPENDED)
})
