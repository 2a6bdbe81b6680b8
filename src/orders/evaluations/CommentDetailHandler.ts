/*
 * Splits the stored evaluations of an order line into the first and the appended ones, and writes
 * readable times on the appended ones.
 */
import { TimeFormatUtil } from '../../foundation/util/TimeFormatUtil'
import { type OrderEvaluateRecord, splitEvaluations } from './records'

function withTime(record: OrderEvaluateRecord): OrderEvaluateRecord {
  // Without a timestamp, the record keeps the createdTime it came with.
  if (!record.createdTimeStamp) return record
  return { ...record, createdTime: TimeFormatUtil.formatTime(record.createdTimeStamp, 'YYYY-MM-DD hh:mm:ss') }
}

/** What a buyer has written about one item of an order. */
export class CommentDetailHandler {
  initResponseData(records: OrderEvaluateRecord[]) {
    const { firstComment, addComment } = splitEvaluations(records)
    return { firstComment, addComment: addComment.map(withTime) }
  }
}
