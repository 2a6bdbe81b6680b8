/*
 * Turns a refund record into what its detail page says and offers. `refundItemStatus` picks the
 * state by the phase of the refund, then by its service type, and for an agreed return by where
 * the goods are. Most states are constants shared by all refunds, so a caller must not change what
 * it gets. Only the refused, closed and fallback states are built anew for each call.
 */
import { readable } from '../../foundation/util/unreadable'
import { closingRoles, dealPhases, REFUND_ONLY, type RefundRecord, serviceTypeOf } from './refundRecords'

/** What the detail says and offers. A flag that is left out is off. */
interface RefundState {
  refundOrderStatusDesc: string
  statusIcon?: 'waiting' | 'success' | 'closed'
  itemStatusDesc: string[]
  itemTips?: string[]
  canCancelRefund?: boolean
  canResetRefund?: boolean
  /** Return address and "填写物流". */
  refundOrderNeedReturnGoods?: boolean
  /** The waybill of the return. */
  sendBackItems?: boolean
  /** Time of the payment, and the picture of the way there. */
  succeedImage?: boolean
  /** Time of the closing. */
  closeRefund?: boolean
}

export const unknownState: RefundState = { refundOrderStatusDesc: '--', itemStatusDesc: [] }

const waitingTips = [
  '商家同意或者超时未处理，系统将退款给您。',
  '如果商家拒绝，您可以修改退款申请后再次发起，商家会重新处理'
]

const waitingForRefund: RefundState = {
  refundOrderStatusDesc: '请等待商家处理',
  statusIcon: 'waiting',
  itemStatusDesc: ['你已成功发起退款申请，请耐心等待商家处理'],
  itemTips: waitingTips,
  canCancelRefund: true,
  canResetRefund: true
}

/**
 * Keeps the buttons and texts of the plain refund and only adds a tip about the return address.
 */
const waitingForReturn: RefundState = {
  ...waitingForRefund,
  itemTips: [...waitingTips, '如商家超时未处理，退货申请将达成，请按系统给出的退货地址寄回商品。']
}

const toSendBack: RefundState = {
  refundOrderStatusDesc: '请退货并写物流信息',
  statusIcon: 'waiting',
  itemStatusDesc: ['商家已同意，请尽早退货并填写物流信息'],
  itemTips: [
    '请将货物退到指定仓库地址。',
    '未与商家协商一致，请勿使用平邮或到付，以免商家拒签货物。',
    '请填写真实物流信息，逾期未填写，退货申请将撤销。'
  ],
  refundOrderNeedReturnGoods: true
}

const sentBack: RefundState = {
  refundOrderStatusDesc: '请等待商家收货并退款',
  statusIcon: 'waiting',
  itemStatusDesc: ['如果商家收到货并验货无误，将操作退款给您'],
  itemTips: ['如果商家拒绝退款，需要你修改退货申请', '如果商家超时未处理，将自动退款给您。'],
  sendBackItems: true
}

const refunded: RefundState = {
  refundOrderStatusDesc: '退款成功',
  statusIcon: 'success',
  itemStatusDesc: ['退款金额'],
  itemTips: ['退款金额将原路返回到原来的支付账户，预计到账时间1-3个工作日请注意查收'],
  succeedImage: true
}

const exchanged: RefundState = {
  refundOrderStatusDesc: '退款单转换货单',
  statusIcon: 'closed',
  itemStatusDesc: ['退款工单已经转化为换货工单'],
  itemTips: [
    '经客服处理，已将退款工单转化为换货工单，本工单关闭处理。',
    '可在退款/售后列表中查找最新的工单或者联系在线客服处理。'
  ],
  closeRefund: true
}

/**
 * Without a reason an empty string is filled in, so the word undefined is never passed on.
 */
const refused = (reason?: string): RefundState => ({
  refundOrderStatusDesc: '商家已拒绝',
  statusIcon: 'closed',
  itemStatusDesc: [readable`拒绝原因: ${reason ?? ''}`],
  itemTips: [
    '您可以修改退货申请后再次发起，商家会重新处理',
    '如果你逾期为处理，本次申请将自动撤销，撤销后若超出 保障期，将无法再次发起售后申请'
  ],
  canCancelRefund: true,
  canResetRefund: true
})

/**
 * A role that is missing or unknown ends in 无法识别. The service type matters only where the buyer
 * has closed the application.
 */
function closeReason(role: number | undefined, isRefundOnly: boolean) {
  const applyAgain = '如问题还没解决，您可以重新发起申请'
  if (role === closingRoles.SYSTEM) return ['因您超时未处理，本次申请关闭', applyAgain]
  if (role === closingRoles.MERCHANT) return ['商家不同意本次售后服务申请，本次退款申请关闭', applyAgain]
  if (role !== closingRoles.BUYER) return ['无法识别']
  return isRefundOnly
    ? ['你已撤销了本次退款申请', '建议您和商家确认发货时间，避免后续产生误会']
    : ['因您撤销了退款申请，退款已关闭', '交易将正常进行，请关注交易超时']
}

/** By where the goods of an agreed return are. */
const returnStages: Record<number, RefundState | undefined> = {
  2: toSendBack,
  3: sentBack,
  4: sentBack,
  5: sentBack,
  9: sentBack
}

export function refundItemStatus(refund: Partial<RefundRecord>): RefundState {
  const { dealPhase, refundGoodsStatus = 0 } = refund
  const isRefundOnly = serviceTypeOf(refund) === REFUND_ONLY
  // The three final answers come first because they hold for every service type.
  if (dealPhase === dealPhases.REFUNDED) return refunded
  if (dealPhase === dealPhases.REFUSED) return refused(refund.approveDisagreeReason)
  if (dealPhase === dealPhases.CLOSED) {
    const itemStatusDesc = closeReason(refund.cancelOptorRoleTypeModel, isRefundOnly)
    return { refundOrderStatusDesc: '退款关闭', statusIcon: 'closed', itemStatusDesc, closeRefund: true }
  }
  // Must stay ahead of the phases below: a refund without a return shows the plain waiting state
  // in any phase that is left, even `RETURNING`.
  if (isRefundOnly) return waitingForRefund
  if (dealPhase === dealPhases.WAITING) return waitingForReturn
  if (dealPhase === dealPhases.EXCHANGED) return exchanged
  // Phase 6 with goods status 3 gives `sentBack`. Status 1, or a missing one, which counts as 0,
  // has no entry and falls through.
  const stage = dealPhase === dealPhases.RETURNING ? returnStages[refundGoodsStatus] : undefined
  // Also reached by an unknown or missing phase. The copy leaves the shared constant as it is;
  // cancelling is off, while changing the application stays possible.
  return stage ?? { ...waitingForReturn, canCancelRefund: false }
}
