import { action, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { type Id, sameId } from '../../foundation/util/ids'
import { Toast } from '../../shell/overlay/Toast'
import { askOrder } from '../core/askOrder'
import type { EvaluableItem } from './CommentProductListHandler'
import type { CommentSubmitData } from './CommentSubmitHandler'
import { linesOf } from './orderLines'
import { evaluateType, type OrderEvaluateRecord, type splitEvaluations } from './records'

declare global {
  interface ApiResults {
    QUERY_ORDEREVALUATE_INFO: OrderEvaluateRecord[] | null
  }
}

export interface EvaluatedLine {
  orderId: Id
  skuId: Id
  skuInfoData: EvaluableItem
}

const FAILED = '您的评价失败'

/** One line of an order, and what its buyer has written about it. */
export class CommentFormStore extends BaseStore {
  @observableRef accessor skuInfoData: EvaluableItem | undefined
  @observableRef accessor firstComment: OrderEvaluateRecord | undefined
  @observableRef accessor addComment: OrderEvaluateRecord[] = []
  /** Without a value until the first query. */
  @observable accessor isLoading: boolean | undefined

  constructor(private readonly handler: { initResponseData: typeof splitEvaluations }) {
    super()
  }

  /** What the next evaluation is. */
  get isAdditional() {
    return this.firstComment ? evaluateType.APPENDED : evaluateType.FIRST
  }

  /** The line that was given; where something of it is missing, the order's first. Nothing, if there is none. */
  async getOrderData(orderCode: string | undefined, { orderId, skuId, skuInfoData }: Partial<EvaluatedLine>) {
    if (orderId && skuId && skuInfoData) return this.choose({ orderId, skuId, skuInfoData })
    if (!orderCode) return undefined
    const { result, error } = await askOrder(orderCode)
    if (error) this._handleError(error)
    const lines = linesOf(result?.baseInfo)
    // A link that names its goods must not lead to the evaluation of others.
    const line = skuId ? lines.find((one) => sameId(one.skuId, skuId)) : lines[0]
    if (!result || !line) return undefined
    return this.choose({ orderId: result.baseInfo.orderId, skuId: line.skuId, skuInfoData: line })
  }

  /**
   * Answers whether the line has had both of its evaluations, and nothing after a failure. With `onlyIfOpen` those are
   * then not kept.
   */
  @action async getCommentData(orderId?: Id, skuId?: Id, { onlyIfOpen = false } = {}) {
    this.isLoading = true
    const call = httpClient.get(ApiCatalog.QUERY_ORDEREVALUATE_INFO, { orderId, skuId }, { check: checkRecords })
    const { ok, result, error } = await outcomeOf(call)
    // A line that hasn't been evaluated yet may have no list at all.
    const records = result ?? (ok && onlyIfOpen ? [] : undefined)
    const isComplete = records && records.length >= 2
    if (!records) this._handleError(error ?? 'no result')
    this.finish(isComplete && onlyIfOpen ? undefined : records)
    return isComplete
  }

  /** Answers whether it was taken. The buyer has read the answer by then. */
  async submitComment(data: CommentSubmitData) {
    const call = httpClient.post(ApiCatalog.SUBMIT_COMMENT, null, data)
    const { kind, result, error } = await outcomeOfChange('orders', call)
    if (result) {
      this._cleanError()
      Toast.show('您已成功评价')
      return true
    }
    if (kind === 'noReply') this._handleError(error)
    Toast.show((typeof error === 'string' && error) || FAILED)
    return false
  }

  @action private choose(line: EvaluatedLine) {
    this.skuInfoData = line.skuInfoData
    return line
  }

  @action private finish(records?: OrderEvaluateRecord[]) {
    this.isLoading = false
    if (!records) return
    const { firstComment, addComment } = this.handler.initResponseData(records)
    this.firstComment = firstComment
    this.addComment = addComment
    this._cleanError()
  }
}
