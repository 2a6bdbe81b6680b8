/*
 * Turns pages of refund records into card rows and gathers them. concatList maps a page to rows,
 * then starts over on page 1 or appends on a later page, so pages have to arrive in order. Missing
 * input is answered by throwing a plain string, not an Error.
 */
import { statusTypeNew, submitType } from '../../foundation/enums/RefundEnums'
import { Colors } from '../../foundation/theme/Colors'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { goodsEntryOf, type RefundGoodsEntry, totalCountOf } from './refundGoods'
import { linesOf, type RefundPage, type RefundRecord, serviceTypeOf } from './refundRecords'

export interface RefundListRow {
  key: string
  itemList: RefundGoodsEntry[]
  totalCount: number
  refundType?: number
  refundTypeDesc: string
  applyTime: string
  refundStatusDesc: string
  refundStatusColor: string
  refundOrderId: string
  dealPhase: number
}

const UNKNOWN = '无法识别'
/**
 * Typed as unknown[] so that includes also accepts a missing status. Statuses in this list are
 * drawn grey; others, unknown ones too, get the brand colour.
 */
const ENDED: unknown[] = [
  statusTypeNew.ORDER_SUCCESS.key,
  statusTypeNew.ORDER_CLOSE.key,
  statusTypeNew.ORDER_REJECT.key
]

function rowOf(refund: RefundRecord): RefundListRow {
  const itemList = linesOf(refund).map(goodsEntryOf)
  const refundType = serviceTypeOf(refund)
  const status = refund.refundAfterSaleStatus
  return {
    key: refund.code,
    itemList,
    totalCount: totalCountOf(itemList),
    refundType,
    refundTypeDesc: submitType.getValue(refundType) ?? UNKNOWN,
    applyTime: TimeUtil.stringifyData(refund.createdTime),
    refundStatusDesc: statusTypeNew.getValue(status) ?? UNKNOWN,
    refundStatusColor: ENDED.includes(status) ? Colors.color_666666 : Colors.brand,
    refundOrderId: refund.code,
    dealPhase: refund.dealPhase
  }
}

/** The cards of the refund list. */
export class RefundListHandler {
  /** The rows of all pages so far; before the first, an empty one. */
  uiObj: Partial<RefundListRow>[] = [{}]

  /** Answers with the rows of this page only. */
  concatList(result?: RefundPage | null) {
    if (!result) throw 'concatList方法请传入合法的result'
    const rows = this._setList(result.list)
    // Ten rows of page 1 replace whatever was there, the empty starting row included; ten more of
    // page 2 make twenty. A reload from page 1 therefore doubles nothing.
    this.uiObj = result.nowPage === 1 ? rows : [...this.uiObj, ...rows]
    return rows
  }

  getList() {
    return this.uiObj
  }

  _setList(list?: RefundRecord[] | null) {
    if (!Array.isArray(list)) throw 'setList方法请输入合法的list'
    return list.map(rowOf)
  }
}
