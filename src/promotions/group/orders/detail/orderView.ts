/*
 * Turns the replies for an order into one flat view and words its headline. `readGroupOrder` lays
 * each reply over the view before it; `getOrderDealStatusDesc` then combines the group's status
 * with the order's phase. Both are pure, so the store keeps the state.
 */
import { readable } from '../../../../foundation/util/unreadable'
import type { OrderRecord, OrderSkuRecord } from '../../../../orders/orderRecords'
import { type GroupState, groupStateOf, unknownGroupState } from '../../detail/groupView'
import { groupPurchaseStatus, groupTypes } from '../../GroupPurchaseEnums'
import type { GroupMemberInfo, GroupPurchaseUserOrder } from '../../groupRecords'
import { timeLine } from '../../groupTexts'
import { type DealPhaseType, LegacyOrderEnums, UNKNOWN_PHASE } from '../LegacyOrderEnums'

/**
 * In milliseconds. An order created at 08:04:09 can be paid until 08:09:09, which is also the time
 * shown for a failed group.
 */
const TIME_TO_PAY = 5 * 60 * 1000

interface OrderFields {
  orderDealStatus: number
  orderReceiveInfo: { name: string; phone: string; division: string; address: string }
  orderSkuList: OrderSkuRecord[]
  orderPaymentPrice?: number
  orderDeliveryFee?: number
  payTime: number
  endTime4Pay: number
  /** Values by their labels, in the order in which they are shown. */
  orderDetailInfo: Record<string, string>
}

export interface GroupOrderView extends GroupState, OrderFields {
  currentServerTime: number
  orderSentTime: number
  groupType: string
  ruleList: string[]
  groupMemberList: GroupMemberInfo[]
}

/**
 * Called with an empty record, it supplies the defaults. A field missing from a real record gets
 * its default as well, so an order in a reply replaces all the earlier order fields and isn't
 * merged one by one.
 */
const orderFieldsOf = (order: Partial<OrderRecord>): OrderFields => ({
  orderDealStatus: order.dealPhase ?? UNKNOWN_PHASE,
  orderReceiveInfo: {
    name: order.linkmanName ?? '',
    phone: order.linkmanPhone ?? '',
    division: order.fullDivisionName ?? '',
    address: order.address ?? ''
  },
  orderSkuList: Array.isArray(order.skuInfoList) ? order.skuInfoList : [],
  orderPaymentPrice: order.paymentPrice,
  orderDeliveryFee: order.deliveryFee,
  payTime: order.payTime ?? 0,
  endTime4Pay: order.createdTime ? order.createdTime + TIME_TO_PAY : 0,
  orderDetailInfo: {
    '订单编号：': order.orderCode ?? '',
    '下单时间：': timeLine('', order.createdTime),
    '支付方式：': order.payTypeDesc ?? ''
  }
})

/** What a reply leaves out stays as it was. */
export function readGroupOrder(reply: GroupPurchaseUserOrder, before: GroupOrderView | null): GroupOrderView {
  const { groupInfo, orderInfo, grouponDefinition: definition } = reply
  // Later spreads win: defaults, then the previous view, then the reply. An empty rule list counts
  // as left out, and members are taken only from a reply that also has the order. The sending time
  // isn't carried over: without one it is 0.
  return {
    ...unknownGroupState,
    ...orderFieldsOf({}),
    ...before,
    ...(groupInfo && groupStateOf(groupInfo)),
    ...(orderInfo && orderFieldsOf(orderInfo)),
    currentServerTime: reply.currentTime,
    orderSentTime: reply.sentTime ?? 0,
    groupType: definition?.grouponType ?? before?.groupType ?? groupTypes.COMMON,
    ruleList: definition?.rule?.length ? definition.rule : (before?.ruleList ?? []),
    groupMemberList: (orderInfo && reply.memberInfoList) ?? before?.groupMemberList ?? []
  }
}

type Titles = Partial<Record<DealPhaseType, string>>

/**
 * Phases without an entry, such as RECEIVED, get the shipped title in `successDesc`.
 */
const successTitles: Titles = {
  PAYED: '拼团成功，待发货',
  WAITING_DELIVER: '拼团成功，待发货',
  REFUNDING: '拼团成功，退款中',
  DRAWBACK: '拼团成功，已退款',
  REFUNDED: '拼团成功，已退款'
}

const failureTitles: Titles = {
  PAY_EXPIRED: '拼团失败：支付失败',
  REFUNDING: '拼团失败，退款中',
  REFUNDED: '拼团失败，已退款'
}

interface OrderStatusDesc {
  title: string
  hint?: string
  /** The time left to pay takes the place of the hint. */
  countsDown?: boolean
}

function successDesc(phase: DealPhaseType, order: GroupOrderView): OrderStatusDesc {
  if (phase === 'DELIVERED') return { title: '拼团成功，已发货', hint: timeLine('发货时间：', order.orderSentTime) }
  // Only a paid order awaits the lottery; at WAITING_DELIVER the same group type already reads as
  // awaiting delivery.
  const awaitsLottery = phase === 'PAYED' && order.groupType === groupTypes.YIFEN
  const title = awaitsLottery ? '拼团成功，待抽奖' : (successTitles[phase] ?? '拼团成功，已发货')
  return { title, hint: timeLine('拼团时间：', order.groupSuccTime) }
}

/** What the state of the group and the phase of the order come to together. */
export function getOrderDealStatusDesc(order: GroupOrderView): OrderStatusDesc {
  // A code missing from the table, such as 55, takes both defaults, so the title is never empty.
  const { type: phase = 'UNKNOWN', desc = '无法识别' } =
    LegacyOrderEnums.getOrderStatusInfo(order.orderDealStatus) ?? {}
  // The group decides first and the phase only refines it: REFUNDING reads differently in a
  // complete group and in a failed one. A group that waits for payment counts down only while the
  // order is unpaid, and otherwise shows the phase's own text.
  switch (groupPurchaseStatus[order.groupStatus]?.type) {
    case 'GOING_ON':
      return {
        title: phase === 'PAYED' ? readable`拼团中，还差${order.groupRemainNumber}人` : '拼团中',
        hint: '邀请好友拼团，提高成功率！'
      }
    case 'SUCCESS':
      return successDesc(phase, order)
    case 'FAIL':
      return { title: failureTitles[phase] ?? '拼团失败', hint: timeLine('失败时间：', order.endTime4Pay) }
    case 'WAIT_PAY':
      return phase === 'SUBMITED' ? { title: '待支付，离成功开团只差一步', countsDown: true } : { title: desc }
    default:
      return { title: desc }
  }
}
