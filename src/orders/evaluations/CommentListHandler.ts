/*
 * Turns a product's evaluation statistics into rating tabs and gives evaluations their star
 * entries. Codes, labels and count fields sit together in one fixed table, from which every set of
 * tabs is built anew. The stars go onto copies, so the records passed in stay unchanged.
 */
import type { EvaluateStatistics, ProdEvaluate } from './records'
import { getStarInfo } from './stars'

/** Which evaluations a list asks for. */
export const rating = { ALL: 0, HIGH: 1, MIDDLE: 2, LOW: 3, APPENDED: 4, WITH_PHOTO: 5 } as const

export interface CommentTabItem {
  /** One of rating. */
  status: number
  text: string
  num: number
  selected: boolean
}

/**
 * The tabs keep this order, which isn't that of the codes: 追评 with code 4 comes before 差评 with
 * code 3.
 */
const tabs = [
  { status: rating.ALL, text: '全部', count: 'total' },
  { status: rating.HIGH, text: '好评', count: 'highNum' },
  { status: rating.MIDDLE, text: '中评', count: 'midNum' },
  { status: rating.APPENDED, text: '追评', count: 'appendNum' },
  { status: rating.LOW, text: '差评', count: 'lowNum' },
  { status: rating.WITH_PHOTO, text: '有图', count: 'photoNum' }
] as const

const tabsOf = (statistics: EvaluateStatistics): CommentTabItem[] =>
  tabs.map(({ status, text, count }) => ({
    status,
    text,
    num: statistics[count] ?? 0,
    selected: status === rating.ALL
  }))

const withStars = (comment: ProdEvaluate): ProdEvaluate => ({ ...comment, starArr: getStarInfo(comment.score) })

/** The tabs and the stars of a product's evaluations. */
export class CommentListHandler {
  uiObj: { tabList: CommentTabItem[]; evaluateds?: EvaluateStatistics } = { tabList: tabsOf({}) }

  initTabList(evaluateds: EvaluateStatistics) {
    this.uiObj = { tabList: tabsOf(evaluateds), evaluateds }
    return this.uiObj
  }

  /** Empty places stay empty. */
  getCommentItem(comments?: (ProdEvaluate | null | undefined)[] | null) {
    // Null, undefined and an empty list give undefined. A list such as [a, null] keeps its length,
    // so positions still match the input.
    return comments?.length ? comments.map((comment) => comment && withStars(comment)) : undefined
  }

  getCommentList(comments: ProdEvaluate[]) {
    return comments.map(withStars)
  }
}
