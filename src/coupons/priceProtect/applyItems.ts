/*
 * Turns an application record into the flat item that its card draws. `applyItemOf` copies the
 * plain figures, formats the time and lays the look chosen by `lookOf` over a default colour.
 */
import { Colors } from '../../foundation/theme/Colors'
import { timeText } from '../../foundation/util/timeText'
import { readable } from '../../foundation/util/unreadable'
import { type PriceProtectApplyRecord, PriceProtectApplyStatus as Status } from './applications'

interface StatusLook {
  statusText: string
  statusTextColor?: string
  /** A seal stands in the place of the label, and the amount that was paid is told. */
  isFinished?: boolean
  tip?: string
}

/**
 * Several statuses share one look: 10, 20 and 31 are all 审核中 in red, and both 21 and 5 count as
 * finished.
 */
function lookOf({ status, auditDisagreeReason }: PriceProtectApplyRecord): StatusLook {
  switch (status) {
    case Status.UN_CS_AUDIT:
    case Status.UN_ACCOUNTANT_AUDIT:
    case Status.AUDITING:
      return {
        statusText: '审核中',
        statusTextColor: Colors.priceRed,
        tip: '若审核通过将按你选择的收款方式退回，请留意支付方通知'
      }
    case Status.ACCOUNTANT_AUDIT_PASS:
    case Status.FINISHED:
      return {
        statusText: '已完结',
        isFinished: true,
        tip: '金额将按你选择的收款方式退回，请留意支付方通知。如有疑问请咨询客服'
      }
    case Status.CANCLED:
      return { statusText: '已取消', tip: '抱歉~经过沟通确认，该价保申请不符合条件，您可尝试重新申请。' }
    case Status.CS_AUDIT_NOTPASS:
    case Status.ACCOUNTANT_AUDIT_NOTPASS:
    case Status.NOT_PASS:
      return {
        statusText: '不通过',
        tip: readable`抱歉~审核不通过，可尝试重新申请。原因：${auditDisagreeReason ?? ''}`
      }
    // A status that is not listed gets an empty label and no tip, so the card still has a text to
    // draw.
    default:
      return { statusText: status === Status.UNKNOWN ? '无法识别' : '' }
  }
}

export type PriceProtectApplyItem = ReturnType<typeof applyItemOf>

/** An application as its card shows it. */
export function applyItemOf(record: PriceProtectApplyRecord) {
  const { code, createTime, estimateAmount, actualAmount, productList } = record
  // `lookOf` comes last so that its colour wins: status 10 turns red, while status 5 brings no
  // colour key and keeps the grey. `product` is undefined for an empty or absent list.
  return {
    ...{ code, estimateAmount, actualAmount },
    product: productList?.[0],
    time: timeText(createTime, 'YYYY-MM-DD hh:mm:ss'),
    statusTextColor: Colors.text.contentGrayLight as string,
    ...lookOf(record)
  }
}
